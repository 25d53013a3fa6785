/// <summary>
/// A gift beside the laid table. A few dishes open its lock; the egg in it then stands in the room, locked until the player wins what it needs.
/// There is one such egg at a time.
/// </summary>
public sealed class TableGift : Component
{
    private const int DISHES = 3;
    /// <summary>Seconds until the room is seen again.</summary>
    private const float BACK_IN_ROOM = 1.2f;

    public EggRewardsData rewardsData = null!;
    /// <summary>The box with the place where it waits.</summary>
    public Template template = null!;

    private SceneObject? gift;
    private EggGiftBox box = null!;
    private int dishesLeft;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <param name="exit">Where the egg leaves the screen.</param>
    public void Show(Vector3 exit)
    {
        gift.OrNone?.Destroy();
        gift = null;
        if (FindNext() is not { } princess) return;
        gift = template.Copy(Transform);
        box = gift.GetComponentInChildren<EggGiftBox>()!;
        box.Init(princess, isUnlocked: false, exit);
        box.OnGiftBoxClick += static (_, box) => box.PlayUnlockAnimation();
        dishesLeft = DISHES;
    }

    private LockedEggRewardPrincess? FindNext()
    {
        foreach ((PrincessType type, LockedEggRewardPrincess princess) in rewardsData.LockedPrincesses)
            if (!PrincessDataManager.Instance.PrincessExists(type)) return Player.EggRewardPrincessesData[type].IsEggUnlocked ? null : princess;
        return null;
    }

    public void CountDish()
    {
        if (!gift.IsAlive || --dishesLeft != 0) return;
        box.Unlock();
        Player.SetEggRewardPrincessUnlocked(box.LockedEggAnimal.Type); // hers even if the player leaves without a tap
    }

    public void Leave()
    {
        if (!gift.IsAlive) return;
        gift.Destroy();
        if (dishesLeft > 0) return;
        PrincessType won = box.LockedEggAnimal.Type;
        Tween.Call(BACK_IN_ROOM, () => RoomBase.Current.OrNone?.eggRewardsController.OrNone?.BringLockedEgg(won), this);
    }
}
