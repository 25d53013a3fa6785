/// <summary>Shows how many stickers the player has for a princess whose egg is still locked, and where more of them are. The stars have the bar first.</summary>
public sealed class EggRewardsCollectablesController : Component
{
    public CollectableStarsController? collectableStarsController;
    public StarsBar starsBar = null!;

    private LockedEggRewardPrincess? reward;

    public bool DoesLockedEggExists => reward is not null;
    public PrincessType LockedAnimal => reward?.Type ?? PrincessType.None;

    private static EggRewardsHintsController HintsPopup => (EggRewardsHintsController)PopupsManager.Instance!.GetPopup(Popups.EggRewardsHints);

    public void Init(LockedEggRewardPrincess lockedAnimal)
    {
        reward = lockedAnimal;
        if (collectableStarsController is not { IsDestroyed: false, Object.Active: true }) UpdateBar();
    }

    /// <summary>The bar is free for the stickers.</summary>
    public void UpdateBar()
    {
        starsBar.Show(PlayerDataManager.Instance.GetUnlockedStickersCount(LockedAnimal), LockedAnimal);
        starsBar.OnBarClick.Add(ShowHints);
    }

    public override void OnDisabled() => starsBar.OnBarClick.Remove(ShowHints);

    private void ShowHints() => Show(reward!);

    public void OnEggTouch(LockedEggRewardPrincess lockedAnimal)
    {
        if (lockedAnimal.Type == starsBar.LockedAnimal) starsBar.Flash();
        Show(lockedAnimal);
    }

    private static void Show(LockedEggRewardPrincess princess)
    {
        HintsPopup.SetPopup(princess.PopupLabel!, princess.LockIcon!);
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ButtonClick);
        PopupsManager.Instance!.ShowPopup(Popups.EggRewardsHints);
    }
}
