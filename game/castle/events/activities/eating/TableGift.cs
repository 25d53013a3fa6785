/// <summary>
/// What feeding her brings. A few dishes open a gift beside the laid table; the egg in it then stands in the room, locked. There is one such
/// egg at a time, and while it waits, a long meal brings the sticker that frees it.
/// </summary>
public sealed class TableGift : Component
{
    private const int DISHES_FOR_GIFT = 3, DISHES_FOR_STICKER = 6;
    /// <summary>Seconds until the room is seen again.</summary>
    private const float BACK_IN_ROOM = 1.2f, APPEAR_TIME = 0.5f;
    /// <summary>The bubble hangs so many times as high as the gift lay.</summary>
    private const float BUBBLE_HEIGHT = 2.55f;

    public EggRewardsData rewardsData = null!;
    /// <summary>The box with the place where it waits.</summary>
    public Template template = null!;
    /// <summary>Stickers come from there.</summary>
    public Transform mouth = null!;

    private SceneObject? gift;
    private EggGiftBox? box;
    private LockedEggRewardPrincess? princess;
    private Transform exit = null!;
    private int dishesLeft;

    private static PlayerDataManager Player => PlayerDataManager.Instance;
    private static EggRewardsController Rewards => RoomBase.Instance.eggRewardsController!;
    private static EggRewardsCollectablesController Stickers => Rewards.collectablesController;

    /// <param name="exit">Where the egg leaves the screen.</param>
    public void Show(Transform exit)
    {
        this.exit = exit;
        princess = rewardsData.LockedPrincesses.Values.FirstOrDefault(static one => !PrincessDataManager.Instance.PrincessExists(one.Type));
        if (princess is null) return;
        Stickers.OnBarClickInFoodGame += Answer;
        Stickers.OnBarUpdate += CountSticker;
        dishesLeft = DISHES_FOR_STICKER;
        if (Player.EggRewardPrincessesData[princess.Type].IsEggUnlocked) return;
        dishesLeft = DISHES_FOR_GIFT;
        gift = template.Copy(Transform);
        box = gift.GetComponentInChildren<EggGiftBox>()!;
        box.Init(princess, isUnlocked: false, exit);
        box.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(box.Transform, 1, APPEAR_TIME).With(Ease.OutBack);
        box.OnGiftBoxClick += static (_, box) => box.PlayUnlockAnimation();
        box.OnHomeButtonReach += () => Stickers.ShowLockedEggHint(princess, BUBBLE_HEIGHT, box.Transform.LocalPosition.Y);
    }

    public void CountDish()
    {
        if (princess is null || --dishesLeft != 0) return;
        if (box.IsAlive)
        {
            box.Unlock();
            Player.SetEggRewardPrincessUnlocked(princess.Type); // hers even if the player leaves without a tap
        }
        else Stickers.SpawnClickableStickers(princess, Camera.Main!.WorldToScreen(mouth.WorldPosition) with { Z = 0 }, exit);
    }

    private void CountSticker()
    {
        Stickers.ChangeBarCount();
        if (HasAllStickers) Stickers.ShowUnlockedEggHint(princess!);
    }

    private bool HasAllStickers => Player.GetUnlockedStickersCount(princess!.Type) >= princess.RequiredStickerCount;

    /// <summary>The player asks for her egg: the bubble with a new one leads to it, and the bar of one that waits shows that it needs more.</summary>
    private void Answer()
    {
        if (box.IsAlive) ActivityManager.Instance.OrNone?.uiManager.End();
        else Stickers.starsBar.Flash();
    }

    public void Leave()
    {
        if (princess is null) return;
        Stickers.OnBarClickInFoodGame -= Answer;
        Stickers.OnBarUpdate -= CountSticker;
        Stickers.HideLockedEggHint();
        Stickers.HideUnlockedEggHint();
        Stickers.HideClickableStickers();
        PrincessType type = princess.Type;
        if (HasAllStickers) StartRoutine(BackInRoom(() => Rewards.FreeEgg(type)));
        else if (box.IsAlive && dishesLeft <= 0) StartRoutine(BackInRoom(() => Rewards.BringLockedEgg(type)));
        gift.OrNone?.Destroy();
        (gift, box, princess) = (null, null, null);
    }

    private static IEnumerator<Wait> BackInRoom(Action show)
    {
        yield return Wait.Seconds(BACK_IN_ROOM);
        yield return Wait.Until(static () => RoomBase.IsWatched);
        show();
    }
}
