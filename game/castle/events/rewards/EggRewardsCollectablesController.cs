/// <summary>The stickers of a kind, by their number.</summary>
public sealed class EggRewardsClickableSticker
{
    public PrincessType animal;
    public List<CollectableSticker> stickers = [];
}

/// <summary>
/// Shows how many stickers the player has for a princess whose egg is still locked, and where more of them are. The stars have the bar first.
/// At the laid table it brings her stickers and points at eggs that wait in the room.
/// </summary>
public sealed class EggRewardsCollectablesController : Component
{
    /// <summary>No bubble hangs lower.</summary>
    private const float MIN_HINT_Y_POSITION = -3.5f;
    private const float HINT_POP_TIME = 0.4f, HINT_PULSE_TIME = 1, LOCKED_PULSE = 1.1f, UNLOCKED_PULSE = 1.2f;

    public CollectableStarsController? collectableStarsController;
    public StarsBar starsBar = null!;
    public List<EggRewardsClickableSticker> clickableStickers = [];
    /// <summary>Leads to an egg that is new and locked. Only where the laid table stands.</summary>
    public Button? newEggHintButton;
    public Image? newEggHintIcon;
    /// <summary>Her last sticker is there.</summary>
    public Image? unlockedEggHint, unlockedEggHintIcon;

    private LockedEggRewardPrincess? reward;
    private int stickerCount = -1;

    /// <summary>At the table the bar and the bubble are the table's.</summary>
    public event Action? OnBarClickInFoodGame;
    /// <summary>A sticker was taken.</summary>
    public event Action? OnBarUpdate;

    public bool DoesLockedEggExists => reward is not null;
    public PrincessType LockedAnimal => reward?.Type ?? PrincessType.None;
    /// <summary>It counts her stickers, and not the stars.</summary>
    private bool IsBarHers => DoesLockedEggExists && starsBar.IsEffective && starsBar.LockedAnimal == LockedAnimal;

    private static PlayerDataManager Player => PlayerDataManager.Instance;
    private static EggRewardsHintsController HintsPopup => (EggRewardsHintsController)PopupsManager.Instance!.GetPopup(Popups.EggRewardsHints);
    private static GamesManager Games => RoomBase.Instance.gamesManager!;

    public override void OnStarted()
    {
        newEggHintButton.OrNone?.Clicked.Add(OnCollectablesBarClick);
        HintsPopup.OnFoodMiniGameButtonClick.Add(OpenTable);
        HintsPopup.OnRunnerButtonClick.Add(OpenRunner);
        foreach (EggRewardsClickableSticker kind in clickableStickers)
            foreach (CollectableSticker sticker in kind.stickers) sticker.OnStickerClick += taken => OnStickerUnlock(kind, taken);
    }

    // ---- the bar

    public void Init(LockedEggRewardPrincess lockedAnimal)
    {
        reward = lockedAnimal;
        if (collectableStarsController is not { IsDestroyed: false, Object.Active: true }) UpdateBar();
    }

    /// <summary>The bar is free for the stickers.</summary>
    public void UpdateBar()
    {
        stickerCount = Player.GetUnlockedStickersCount(LockedAnimal);
        starsBar.Show(stickerCount, LockedAnimal, reward!.CollectableBarIcon);
        starsBar.OnBarClick.Remove(OnCollectablesBarClick);
        starsBar.OnBarClick.Add(OnCollectablesBarClick);
    }

    public void ChangeBarCount()
    {
        if (!IsBarHers || stickerCount == Player.GetUnlockedStickersCount(LockedAnimal)) return;
        stickerCount = Player.GetUnlockedStickersCount(LockedAnimal);
        starsBar.ChangeStars(stickerCount);
    }

    /// <summary>Her egg is free.</summary>
    public void HideStickerBar()
    {
        if (IsBarHers) starsBar.Hide();
        starsBar.OnBarClick.Remove(OnCollectablesBarClick);
        reward = null;
    }

    public override void OnDisabled() => starsBar.OnBarClick.Remove(OnCollectablesBarClick);

    private void OnCollectablesBarClick()
    {
        if (OnBarClickInFoodGame is null) Show(reward!);
        else
        {
            UISounds.ButtonClick.Play();
            OnBarClickInFoodGame();
        }
    }

    public void OnEggTouch(LockedEggRewardPrincess lockedAnimal)
    {
        if (lockedAnimal.Type == starsBar.LockedAnimal) starsBar.Flash();
        Show(lockedAnimal);
    }

    private static void Show(LockedEggRewardPrincess princess)
    {
        HintsPopup.SetPopup(princess.PopupLabel!, princess.LockIcon!);
        UISounds.ButtonClick.Play();
        PopupsManager.Instance!.ShowPopup(Popups.EggRewardsHints);
    }

    private static void OpenTable()
    {
        HintsPopup.Close();
        Games.ShowGames(GamesList.EatingActivity);
        Games.GamesPopup.OrNone?.PlayEating();
    }

    private static void OpenRunner()
    {
        HintsPopup.Close();
        Games.ShowGames(GamesList.Runner); // it says who opens it
        if (Games.IsRunnerUnlocked()) Games.GamesPopup.OrNone?.PlayRunner();
    }

    // ---- stickers to take

    /// <summary>Those that she still lacks come out.</summary>
    /// <param name="stickerPosition">Where on the screen they come from.</param>
    /// <param name="exit">Where they fly to while the bar counts something else.</param>
    public void SpawnClickableStickers(LockedEggRewardPrincess lockedAnimal, Vector3 stickerPosition, Transform exit)
    {
        Transform target = IsBarHers ? starsBar.starsBar.Transform : exit;
        List<CollectableSticker> stickers = clickableStickers.Find(kind => kind.animal == lockedAnimal.Type)!.stickers;
        for (int i = 0; i < lockedAnimal.RequiredStickerCount; i++)
            if (!Player.IsEggRewardsStickerUnlocked(lockedAnimal.Type, i)) stickers[i].Init(lockedAnimal.CollectableBarIcon!, i, stickerPosition, target);
    }

    /// <summary>Those that nobody has taken are gone.</summary>
    public void HideClickableStickers()
    {
        foreach (EggRewardsClickableSticker kind in clickableStickers)
            foreach (CollectableSticker sticker in kind.stickers) sticker.Object.Active = false;
    }

    private void OnStickerUnlock(EggRewardsClickableSticker kind, CollectableSticker sticker)
    {
        if (Player.IsEggRewardsStickerUnlocked(kind.animal, sticker.Index)) return;
        Player.SetEggRewardsStickerUnlocked(kind.animal, sticker.Index, kind.stickers.Count);
        OnBarUpdate?.Invoke();
    }

    // ---- bubbles

    /// <summary>A bubble with her egg, which waits in the room.</summary>
    /// <param name="distanceFromEgg">So many times as high as the egg was.</param>
    public void ShowLockedEggHint(LockedEggRewardPrincess lockedAnimal, float distanceFromEgg, float eggPositionY)
    {
        Transform bubble = newEggHintButton!.Transform;
        bubble.LocalPosition = new Vector3(bubble.LocalPosition.X, MathF.Max(distanceFromEgg * eggPositionY, MIN_HINT_Y_POSITION), 0);
        if (!newEggHintButton.Object.Active && !unlockedEggHint!.Object.Active) PopHint(bubble, newEggHintIcon!, lockedAnimal, LOCKED_PULSE);
    }

    public void HideLockedEggHint() => newEggHintButton!.Object.Active = false;

    /// <summary>A bubble with her egg, which is free now.</summary>
    public void ShowUnlockedEggHint(LockedEggRewardPrincess unlockedAnimal)
    {
        HideLockedEggHint();
        if (!unlockedEggHint!.Object.Active) PopHint(unlockedEggHint.Transform, unlockedEggHintIcon!, unlockedAnimal, UNLOCKED_PULSE);
    }

    public void HideUnlockedEggHint() => unlockedEggHint!.Object.Active = false;

    private static void PopHint(Transform bubble, Image icon, LockedEggRewardPrincess princess, float scale)
    {
        icon.Sprite = princess.AnimalEgg;
        bubble.Object.Active = true;
        Tween.CancelAll(bubble);
        bubble.LocalScale = Vector3.Zero;
        Tween.Scale(bubble, 1, HINT_POP_TIME).OnComplete(() => Tween.Scale(bubble, scale, HINT_PULSE_TIME).PingPong());
    }
}
