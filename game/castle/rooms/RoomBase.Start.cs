/// <summary>The order in which the room comes to life. Each step finds done what stands before it.</summary>
public partial class RoomBase
{
    private const string KMC_CAT_SAVE = "tKMCCatSaveState";
    private const float PAINTING_STARS_DELAY = 1.3f, CAKE_DELAY = 1, PREVIEW_WIDTH = 2, CAT_HOUSE_WIDTH = 2, CAT_HOUSE_FRONT = 0.5f;

    /// <summary>Princesses and the cat stroll between these depths.</summary>
    public const float STROLL_FRONT = -2, STROLL_BACK = 1.85f;

    public BirthdayController? bdayController;
    public TrashManager? trashManager;
    public GiftsManager? giftsManager;
    public ItemsDisplayBase? itemsDisplay;
    public ShopController? shopController;
    public GamesManager? gamesManager;
    public EggRewardsController? eggRewardsController;
    public List<Painting> paintings = [];
    public Template? kMCCatPrefab;
    public Vector3 initialKMCCatPos;
    public SubscriptionCatHouseObject? subscriptionCatHouseObject;

    private readonly List<UnlockableItem> items = [];

    public IReadOnlyList<UnlockableItem> Items => items;
    /// <summary>Who was away for an activity, or None.</summary>
    protected PrincessType comesBack;
    /// <summary>Who came here with the player, from an activity or another room, or None.</summary>
    protected PrincessType companion;

    public KMCCatBehaviour? KMCCat { get; private set; }
    /// <summary>Under which name the room's litter is saved.</summary>
    public virtual string TrashLoadName => "TrashList";

    /// <summary>Every room's first steps, before its own.</summary>
    protected void SetUp()
    {
        TempDataManager journey = TempDataManager.Instance;
        journey.RoomVisitCounter++;
        ScaleByZ.ResetOffsets();
        TimeInRoom = 0;
        ToggleMusic(MusicController.IsMusicEnabled);
        ToggleSFX(SoundController.IsSFXEnabled);
        // She comes back from an activity.
        comesBack = journey.PrincessSelectedForActivity;
        companion = journey.UsedPrincessToMoveBetweenRooms ? journey.PrincessSelectedForMovingBetweenRooms : comesBack;
        if (comesBack != PrincessType.None)
        {
            PrincessManager.Wake(comesBack); // if she slept when the player chose her
            PrincessBalancer.Instance.TryToAddToRoomPrincesses(comesBack);
        }
        journey.PrincessSelectedForActivity = PrincessType.None;
    }

    /// <summary>Does what the room can open without. If it fails, the log says why, and what it could not read is set aside for the next start.</summary>
    protected void Attempt(Action step, params ReadOnlySpan<string> savedKeys)
    {
        try { step(); }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
            foreach (string key in savedKeys) SavedData.SetAside(key, exception.Message);
        }
    }

    protected virtual IEnumerator<Wait> GameStarted()
    {
        ExtendRoom(true);
        UiManager.ToggleUI(true);
        yield return Wait.Breath;
        princessesManager.InitFirstPrincess();
        yield return Wait.Breath;
        yield return Wait.For(LoadItems());
        PrincessBalancer.Instance.OnMovedToNewRoom(roomID);
        yield return Wait.Breath;
        yield return Wait.For(LoadPrincesses());
        Attempt(TrySpawnKMCCat, KMC_CAT_SAVE);
        Attempt(() => eggRewardsController.OrNone?.Init());
        yield return Wait.Breath;
        Attempt(() => itemsDisplay.OrNone?.TryGivePrincessItems());
        Attempt(() => runnerPromoEgg.OrNone?.TryUpdateEgg(useDelay: false));
        princessesManager.StepAsideFromEggs();
        princessesManager.LookAtFirstEgg();
        yield return Wait.Breath;
        StartAfterPrincessSpawn();
        WelcomeBack();
    }

    /// <summary>Who came with the player stands before her eyes.</summary>
    protected void WelcomeBack()
    {
        if (companion != PrincessType.None) princessesManager.MovePrincessOnScreen(companion, playParticles: false);
        else princessesManager.ShowSomebodyAtGift();
    }

    protected IEnumerator<Wait> LoadItems()
    {
        Attempt(() => bdayController.OrNone?.Initialize());
        foreach (UnlockableItem item in gameParent.GetComponentsInChildren<UnlockableItem>())
        {
            yield return Wait.Breath;
            AddItem(item);
        }
        yield return Wait.Breath;
        if (itemsDisplay.IsAlive) yield return Wait.For(itemsDisplay.DisplayOneByOne());
        Attempt(() => trashManager.OrNone?.Load(TrashLoadName), TrashLoadName); // it lies in front of the toys
        float lastGiftX = 0;
        bool hasGifts = false;
        Attempt(() => hasGifts = giftsManager.IsAlive && giftsManager.TryInitGifts(itemsDisplay, out lastGiftX), GiftsDataManager.GIFT_LIST_KEY);
        // Whoever comes next is placed and wanders within the width that the things give the room.
        ExtendRoom(false);
        if (hasGifts) camMovement.SetPosition(lastGiftX, clamp: true);
        yield return Wait.Breath;
        Attempt(() => gamesManager.OrNone?.RefreshUnlockedGameCount());
        yield return Wait.Breath;
    }

    internal void AddItem(UnlockableItem item)
    {
        items.Add(item);
        foreach (HoverFeedback highlight in item.Highlights) hoverFeedbackController.AddNewHoverFeedback(highlight);
        Attempt(() => OnItemLoaded(item));
    }

    /// <summary>An item has come into the room.</summary>
    protected virtual void OnItemLoaded(UnlockableItem item) => item.Init();

    /// <summary>A picture hangs here that the player has coloured.</summary>
    protected bool IsAnyPaintingUnlocked => paintings.Exists(static painting => painting.IsAlive);

    /// <summary>Whether a thing that comes in a way of its own stands in this room by now.</summary>
    public virtual bool ShouldLoadSpecialItem(SpecialUnlockableToyData data) => false;

    /// <summary>How far back somebody can stand at a place without being hidden by a toy, or standing between it and whoever sits there.</summary>
    public float GetDepthBeforeToys(float x)
    {
        const float GAP = 0.2f;
        float depth = float.MaxValue;
        foreach (UnlockableItem item in items)
            if (item.IsAlive && MathF.Abs(item.Position.X - x) < item.HidingWidth) depth = MathF.Min(depth, item.Position.Z - item.Reach - GAP);
        if (subscriptionCatHouseObject is { IsDestroyed: false } house && MathF.Abs(house.Position.X - x) < CAT_HOUSE_WIDTH) depth = MathF.Min(depth, house.Position.Z - CAT_HOUSE_FRONT - GAP);
        return IsBeforePreview(x) ? MathF.Min(depth, itemsDisplay!.Preview!.Position.Z - GAP) : depth;
    }

    /// <summary>Whether a straight way leads through a toy, neither before nor behind it.</summary>
    /// <param name="from">x and depth, as in the other.</param>
    public bool LeadsThroughToy(Vector2 from, Vector2 to)
    {
        foreach (UnlockableItem item in items)
            if (item.IsAlive && LeadsThrough(item.Position, item.HidingWidth, item.Front)) return true;
        if (subscriptionCatHouseObject is { IsDestroyed: false } house && LeadsThrough(house.Position, CAT_HOUSE_WIDTH, CAT_HOUSE_FRONT)) return true;
        return SeenPreview is { } box && LeadsThrough(box.Position, PREVIEW_WIDTH, front: 0);

        bool LeadsThrough(Vector3 toy, float width, float front)
        {
            float left = toy.X - width, right = toy.X + width;
            if (MathF.Max(from.X, to.X) <= left || MathF.Min(from.X, to.X) >= right) return false;
            float first = DepthAt(left), last = DepthAt(right);
            return MathF.Max(first, last) > toy.Z - front && MathF.Min(first, last) < toy.Z;
        }

        float DepthAt(float x) => float.Lerp(from.Y, to.Y, Math.Clamp((x - from.X) / (to.X - from.X), 0, 1));
    }

    /// <summary>Finds some depth to stroll to, before the toys there.</summary>
    /// <param name="from">x and depth, as in the other.</param>
    /// <returns>False if the straight way leads through a toy.</returns>
    public bool TryFindStroll(Vector2 from, float x, out Vector2 place)
    {
        place = new Vector2(x, Chance.Range(STROLL_FRONT, Math.Clamp(GetDepthBeforeToys(x), STROLL_FRONT, STROLL_BACK)));
        return !LeadsThroughToy(from, place);
    }

    /// <summary>Where somebody goes first who stands in a toy or shut in by toys: forward, until the way is free to both sides.</summary>
    public Vector2 GetWayOut(Vector2 from)
    {
        const float STEP = 0.5f;
        return new Vector2(from.X, MathF.Min(STROLL_FRONT, GetDepthBeforeToys(from.X) - STEP));
    }

    /// <summary>The glass with the next toy stands here.</summary>
    public bool IsBeforePreview(float x) => SeenPreview is { } box && MathF.Abs(box.Position.X - x) < PREVIEW_WIDTH;

    private JumperGiftBoxPreview? SeenPreview => itemsDisplay.OrNone?.Preview is { Object.ActiveInHierarchy: true } box ? box : null;

    private (float Min, float Max) GetItemsMinMax() => GetMinMax(items);
    private (float Min, float Max) GetPaintingsMinMax() => GetMinMax(paintings);

    private static (float Min, float Max) GetMinMax<T>(List<T> things) where T : Component
    {
        (float min, float max) = (0, 0);
        foreach (T thing in things)
            if (thing.IsAlive && thing.Object.Active) (min, max) = (MathF.Min(min, thing.Position.X), MathF.Max(max, thing.Position.X));
        return (min, max);
    }

    protected virtual IEnumerator<Wait> LoadPrincesses()
    {
        TempDataManager.Instance.PrincessSelectedForMovingBetweenRooms = PrincessType.None; // she has arrived, and is saved here like the others
        UiManager.CoinsBar.SetCoins(PlayerDataManager.Instance.Coins);
        Attempt(() => shopController.OrNone?.Initialize());
        yield return Wait.Breath;
        yield return Wait.For(princessesManager.LoadPrincesses());
        Attempt(() => itemsDisplay.OrNone?.TryInitBeds());
        Attempt(() => trashManager.OrNone?.SpawnRandomTrash(princessesManager.GetTrashCount()));
        PlayerDataManager.Instance.LastTime = PlayerClock.Now;
        ExtendRoom(true);
    }

    private void TrySpawnKMCCat()
    {
        if (!kMCCatPrefab.IsAlive || KMCCat.IsAlive) return;
        KMCCat = kMCCatPrefab.Copy(initialKMCCatPos, Quaternion.Identity, gameParent).GetComponent<KMCCatBehaviour>()!;
        KMCCat.Init(SavedDataHelper.GetFromJson<KMCCatSaveState>(KMC_CAT_SAVE), subscriptionCatHouseObject);
    }

    /// <summary>The cat leaves a stage to others and goes to its own corner, or beside the stage if that lies on it.</summary>
    public void TryMoveKMCCatToInitialPosition(Vector2 noWalkZoneBounds)
    {
        const float BESIDE = 2;
        if (KMCCat is not { IsDestroyed: false } cat || cat.Position.X <= noWalkZoneBounds.X || cat.Position.X >= noWalkZoneBounds.Y) return;
        float home = initialKMCCatPos.X;
        if (noWalkZoneBounds.X < home && home < noWalkZoneBounds.Y) home = noWalkZoneBounds.X - BESIDE;
        cat.House.OrNone?.Release(cat);
        cat.MoveCatToPos(home, initialKMCCatPos.Y + BESIDE, initialKMCCatPos.Z, playParticles: false, soundsEnabled: false);
    }

    protected virtual void StartAfterPrincessSpawn()
    {
        StartRoutine(KeepPlacesSaved());
        TryActivateFoodUI();
        MusicController.Instance.OrNone?.StopCurrentTrack();
        if (roomID == RoomID.Main) MusicController.Instance.OrNone?.PlayMusic(Track.Main);
        if (roomID == RoomID.HorseRanch) MusicController.Instance.OrNone?.PlayMusic(Track.HorseRanch);
        DelayAction(CAKE_DELAY, () => UiManager.FoodItemsManager.OrNone?.TryUnlockCake());
    }

    public void TryActivateFoodUI()
    {
        if (UiManager.FoodItemsManager is not { } food) return;
        food.ActivateFoodBoxUIElements(false);
        food.ActivateWandUI();
    }

    /// <summary>Shows the picture that the player has just coloured.</summary>
    protected void TryScrollToPaintings()
    {
        int index = TempDataManager.Instance.NewPaintingIndex;
        Painting? painting = paintings.Find(one => one.IsAlive && one.pictureIndex == index);
        if (index < 0 || !painting.IsAlive) return;
        TempDataManager.Instance.NewPaintingIndex = -1;
        camMovement.SetPosition(painting.Position.X, clamp: true);
        DelayAction(PAINTING_STARS_DELAY, () => SpawnStarParticles(painting.Position));
    }
}
