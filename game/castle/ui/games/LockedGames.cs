/// <summary>One game of the list, and what it takes until it opens. The first rule that is set counts.</summary>
public sealed class LockedGames
{
    public GameListGame gameListGame = null!;
    public GamesList game = GamesList.None;
    /// <summary>Otherwise this room does not offer it, unless it is always open.</summary>
    public bool isEnabled = true;
    public bool isFullyUnlocked;

    /// <summary>One or two princesses must be grown up.</summary>
    public bool isUnlockedBySpecificPrincesses;
    public PrincessType lockItem, lockItemSecondOptional;

    /// <summary>A toy of the main room must stand there.</summary>
    public bool isUnlockedByJumperToy;
    public UnlockableItemType unlockableItemType;

    /// <summary>So many princesses must be grown up.</summary>
    public bool isUnlockedByPrincessAmount;
    public int princessCountToUnlock;

    /// <summary>The toy that so many princesses bring must be out of its gift box.</summary>
    public ToyUnlockableByPrincessData? toyUnlockedByPrincessAmount;

    /// <summary>What the bubble on the games button shows when the game is new.</summary>
    public Sprite? displaySprite;

    /// <summary>It was played, or seen open in the list.</summary>
    internal bool IsPlayed { get; set; }

    internal bool HasLockPrincesses => IsAdult(lockItem) && (lockItemSecondOptional == PrincessType.None || IsAdult(lockItemSecondOptional));
    internal int MissingPrincesses => (toyUnlockedByPrincessAmount.OrNone?.UnlockRequirement ?? princessCountToUnlock) - PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Adult);

    internal bool HasJumperToy => RoomBase.InstanceExists && RoomBase.Instance.itemsDisplay is ItemsDisplayMainRoom { IsDestroyed: false } items && items.IsJumperToyDataUnlocked(unlockableItemType);
    internal bool IsToyStillInItsBox => toyUnlockedByPrincessAmount.IsAlive && GamesManager.CheckIfPrincessAmountGiftExists(toyUnlockedByPrincessAmount.GiftboxType);

    /// <summary>The egg of the one princess who is still missing, when the other is there.</summary>
    internal Sprite? OnlyMissingEgg => lockItemSecondOptional == PrincessType.None || IsAdult(lockItem) == IsAdult(lockItemSecondOptional) ? null
        : ShopController.GetPrincessEggSprite(IsAdult(lockItem) ? lockItemSecondOptional : lockItem);

    private static bool IsAdult(PrincessType princess) => PrincessDataManager.Instance.PrincessExists(princess, PrincessLifeType.Adult);
}
