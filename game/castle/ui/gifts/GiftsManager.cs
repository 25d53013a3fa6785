/// <summary>Puts the gift boxes into the room that wait to be opened.</summary>
public sealed class GiftsManager : Component
{
    private static readonly Vector3 ranchGiftPosition = new(-25.3f, 0.3f, 1.24f), coinsPosition = RoomBase.OnFloor(-1.2f, -4.1f);
    private const string FIRST_GIFT_COINS = "FirstGiftCoins";
    private const float FALL_GAP = 0.45f, BOX_WIDTH = 1, GAP = 1.8f;
    /// <summary>When a falling box meets the floor in its clip, and how loud.</summary>
    private const float LANDING_TIME = 0.3f, LANDING_VOLUME = 0.6f;

    public Transform giftsParent = null!;
    public Template giftTemplate = null!, coinsGiftTemplate = null!;
    public RewardsData rewardsData = null!;
    public bool overwriteGiftsPositionForHorseRanch;

    /// <summary>When the next box may fall.</summary>
    private double nextFall;
    /// <summary>Boxes that are still to fall where the player does not look, and where she looked before.</summary>
    private int fallsToShow;
    private float lookedAt;
    private bool isShowingFall, isAway;

    /// <summary>Coins that fly when an egg hatches.</summary>
    public int HatchReward => rewardsData.EggHatchRewardCoins;

    private static GiftsDataManager Saved => GiftsDataManager.Instance;

    /// <summary>Brings back the boxes that were left unopened.</summary>
    /// <returns>False when none wait anywhere.</returns>
    public bool TryInitGifts(ItemsDisplayBase? _itemsDisplay, out float _lastGiftX)
    {
        _lastGiftX = 0;
        foreach (GiftData gift in Saved.Gifts)
        {
            if (gift.scene != (int)TempDataManager.Instance.CurrentRoom || FindPlace(gift, _itemsDisplay) is not { } place) continue;
            _lastGiftX = Spawn(gift, place).Position.X;
        }
        return Saved.Gifts.Count > 0;
    }

    /// <summary>None while its toy is not to be had.</summary>
    private Vector3? FindPlace(GiftData gift, ItemsDisplayBase? display)
    {
        if (overwriteGiftsPositionForHorseRanch) return ranchGiftPosition;
        if (gift.Type == GiftboxType.Coins) return GetCoinsGiftPos();
        if (gift.Type == GiftboxType.Kitchen) return RoomBase.OnFloor(gift.x, gift.z);
        return display.OrNone?.FindLockedToy(gift) is { } toy ? GetItemLevelGiftPos(toy) : null;
    }

    /// <summary>A box for a toy that enough princesses bring, once. The caller saves the list.</summary>
    public bool TrySpawnGift(GiftboxType _type, ToyDataBase toyData)
    {
        if (_type != GiftboxType.ItemLevel && Saved.Gifts.Any(gift => gift.Type == _type)) return false;
        Vector3 place = GetItemLevelGiftPos(toyData);
        GiftData added = new(place.X, place.Z, _type, 0, (byte)Math.Max(0, Saved.LevelGiftIndex - 1), (int)TempDataManager.Instance.CurrentRoom);
        Saved.AddGift(added);
        Create(added, place);
        return true;
    }

    /// <summary>The first princess of a game brings a box of coins along.</summary>
    public void TryCreateFirstCoinsGift()
    {
        if (SavedData.GetInt(FIRST_GIFT_COINS, 0) != 0) return;
        CreateGiftWithDailyReward();
        SavedData.SetInt(FIRST_GIFT_COINS, 1);
    }

    public void CreateGiftWithDailyReward() => CreateCoinsGift(rewardsData.GiftBoxCoins);

    /// <summary>The coins go into the box that waits, or into a new one.</summary>
    public void CreateCoinsGift(int _coins)
    {
        Saved.AddOrIncreaseCoinsGift(_coins, out GiftData gift, out bool isNew).SaveGifts();
        if (isNew) Create(gift, overwriteGiftsPositionForHorseRanch ? ranchGiftPosition : GetCoinsGiftPos());
    }

    /// <summary>The box of a gift that has just been saved.</summary>
    public void CreateItemLevelGift(ToyDataBase toyData, GiftData gift) => Create(gift, GetItemLevelGiftPos(toyData));

    /// <summary>In the middle, before whatever could hide it: the Christmas tree and its calendar, too.</summary>
    public static Vector3 GetCoinsGiftPos() => coinsPosition;

    public static Vector3 GetItemLevelGiftPos(ToyDataBase toyData)
    {
        float depth = toyData.ToyPosition.Z + toyData.GiftZOffset;
        Vector3 place = new(toyData.ToyPosition.X + toyData.GiftXOffset, RoomBase.GetYFromZ(depth) + toyData.GiftYOffset, depth);
        return ChristmasEventDataManager.Instance.IsChristmasEventEnabled ? place + toyData.GiftPositionOffset : place;
    }

    /// <summary>How deep in the room the box is that stands at a place or will fall there, if there is one; of two the one further back.</summary>
    public float? FindGiftDepth(float x)
    {
        float? depth = null;
        foreach (GiftData gift in Saved.Gifts)
            if (gift.scene == (int)TempDataManager.Instance.CurrentRoom && (gift.go.OrNone?.Transform.WorldPosition ?? FindPlace(gift, RoomBase.Instance.itemsDisplay)) is { } place && MathF.Abs(place.X - x) < GAP) depth = MathF.Max(depth ?? place.Z, place.Z);
        return depth;
    }

    /// <summary>The same place, or the nearest one where no egg hides it and no other box stands.</summary>
    private static Vector3 BesideEggs(Vector3 place)
    {
        const float STEP = 0.3f, FURTHEST = 5;
        for (float way = 0; MathF.Abs(way) <= FURTHEST; way = way > 0 ? -way : STEP - way)
            if (IsFree(place.X + way)) return place with { X = place.X + way };
        return place;
    }

    private static bool IsFree(float x) => !RoomBase.Instance.PrincessesManager.IsEggAround(x, GAP) && !Saved.Gifts.Any(other => other.go.IsAlive && MathF.Abs(other.go.Transform.WorldPosition.X - x) < GAP);

    private GiftboxBase Spawn(GiftData gift, Vector3 place)
    {
        place = BesideEggs(place);
        SceneObject copy = (gift.Type == GiftboxType.Coins ? coinsGiftTemplate : giftTemplate).Copy(place, Quaternion.Identity, giftsParent);
        GiftboxBase box = copy.GetComponent<GiftboxBase>()!;
        (box.giftData, box.type, gift.go) = (gift, gift.Type, copy);
        return box;
    }

    /// <summary>New boxes come so many seconds later. Their gifts are saved already.</summary>
    public void HoldBack(float seconds) => nextFall = Clock.ExactGameTime + seconds;

    /// <summary>Boxes are about to fall, or the camera shows where one does.</summary>
    public bool IsGiving => fallsToShow > 0 || Clock.ExactGameTime < nextFall;

    /// <summary>One box after the other, so that each is seen to fall.</summary>
    private void Create(GiftData gift, Vector3 place)
    {
        float wait = (float)(nextFall - Clock.ExactGameTime);
        nextFall = Math.Max(nextFall, Clock.ExactGameTime) + FALL_GAP;
        if (wait > 0) RoomBase.Instance.DelayAction(wait, () => Drop(gift, place));
        else Drop(gift, place);
    }

    private void Drop(GiftData gift, Vector3 place)
    {
        if (RoomBase.IsWatched && IsInView(place)) Fall(gift, place);
        else StartRoutine(ShowFall(gift, place));
    }

    private static bool IsInView(Vector3 place) => RoomBase.Instance.GameCamera.IsBetweenEdges(place, -BOX_WIDTH);

    /// <summary>Waits until the player can see it. Where she does not look, the camera goes there and comes back, unless a finger takes it elsewhere or has opened something there. It never leaves a party.</summary>
    private IEnumerator<Wait> ShowFall(GiftData gift, Vector3 place)
    {
        const float LOOK_TIME = 1.2f;
        RoomBase room = RoomBase.Instance;
        fallsToShow++;
        yield return Wait.Until(() => !isShowingFall && RoomBase.IsWatched && !room.CameraMovement.IsLed);
        isShowingFall = true;
        if (isAway || !IsInView(place))
        {
            if (!isAway) lookedAt = room.GameCamera.Position.X;
            isAway = true;
            room.ExtendRoom(false);
            bool isThere = false;
            room.CameraMovement.MoveCameraTo(place.X, () => isThere = true, onTaken: () => (isThere, isAway) = (true, false));
            yield return Wait.Until(() => isThere);
        }
        Fall(gift, place);
        yield return Wait.Seconds(isAway ? LOOK_TIME : FALL_GAP);
        isShowingFall = false;
        if (--fallsToShow > 0 || !isAway) yield break;
        isAway = false;
        if (RoomBase.IsWatched) room.CameraMovement.MoveCameraTo(lookedAt, onTaken: static () => { });
    }

    private void Fall(GiftData gift, Vector3 place)
    {
        Spawn(gift, place);
        InteractionSounds.GiftAppear.Play();
        SoundController.Instance.OrNone?.PlayInteractionSound(InteractionSounds.BoxDrop, LANDING_VOLUME, _isSpatial: true, _positionX: place.X, _delay: LANDING_TIME);
        RoomBase.Instance.ExtendRoom(false);
    }
}
