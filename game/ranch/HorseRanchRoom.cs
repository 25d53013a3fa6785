/// <summary>The ranch: a wide meadow where three horses live, with toys for horse and princess and the gates to the horses' rooms.</summary>
public sealed class HorseRanchRoom : RoomBase
{
    private const string HORSE_RANCH_EVENT_GROUP_NAME = "horse_ranch", EXIT_TRACKING_NAME = "exit_type", CATEGORY_GROUP_NAME = "button";

    public HorseManager horseManager = null!;
    public Transform horseSalonCameraPosition = null!, horseWashCameraPosition = null!, horseDressUpCameraPosition = null!, princessDressUpCameraPosition = null!;

    /// <summary>Who came here with the player.</summary>
    private PrincessType companion;

    public override string TrashLoadName => "TrashListHorseRanch";

    public override void OnStarted() => StartRoutine(Start());

    private IEnumerator<Wait> Start()
    {
        SetUp();
        TempDataManager journey = TempDataManager.Instance;
        companion = journey.UsedPrincessToMoveBetweenRooms ? journey.PrincessSelectedForMovingBetweenRooms : comesBack;
        yield return Wait.Breath;
        yield return Wait.For(GameStarted());
        yield return Wait.For(SkeletonPages.Arrive());
        SceneTransitionController.instance.HideLoadingScreen(0, true);
        TrackEntry();
    }

    protected override IEnumerator<Wait> GameStarted()
    {
        ExtendRoom(false);
        UiManager.ToggleUI(true);
        PrincessBalancer.Instance.ClearPrincessesInRoom();
        yield return Wait.For(LoadItems());
        SetCameraX(0, clamp: true); // a present waits where it lies
        foreach (HorseType type in HorseDataManager.All) HorseManager.InitHorse(type);
        if (!SceneTransitionController.instance.IsBackOnRanch) PrincessBalancer.Instance.TryAddSomePrincessesIntoHorseRanch();
        PrincessBalancer.Instance.OnMovedToNewRoom(roomID);
        yield return Wait.Breath;
        yield return Wait.For(LoadPrincesses());
        foreach (HorseType type in HorseDataManager.All)
        {
            horseManager.TrySpawnExistingHorse(type);
            yield return Wait.Breath;
        }
        StartAfterPrincessSpawn();
        HandleCameraLocation();
        WelcomeBack();
    }

    /// <summary>The player stands again where she went in.</summary>
    private void HandleCameraLocation()
    {
        Transform? gate = TempDataManager.Instance.LastSelectedGame switch
        {
            GamesList.HorseHairWash => horseWashCameraPosition,
            GamesList.HorseSalon => horseSalonCameraPosition,
            GamesList.HorseDressUp => horseDressUpCameraPosition,
            GamesList.HorsePrincessDressUp => princessDressUpCameraPosition,
            _ => null,
        };
        if (gate.IsAlive) SetCameraX(gate.WorldPosition.X, clamp: true);
        TempDataManager.Instance.LastSelectedGame = GamesList.None;
    }

    private static void TrackEntry()
    {
        ActivityEntryType entry = TempDataManager.Instance.EntryTypeToActivity;
        if (!AnalyticsWrapper.TryTrackFirstEntry(HORSE_RANCH_EVENT_GROUP_NAME, entry))
            AnalyticsWrapper.TryTrackEntry(AnalyticsEventGroups.HorseRanch, HORSE_RANCH_EVENT_GROUP_NAME, entry);
        TempDataManager.Instance.EntryTypeToActivity = ActivityEntryType.NotSpecified;
    }

    protected override void GoBackToMainRoom()
    {
        if (IsLeaving) return;
        AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.HorseRanch, HORSE_RANCH_EVENT_GROUP_NAME, EXIT_TRACKING_NAME, CATEGORY_GROUP_NAME);
        base.GoBackToMainRoom();
    }

    public override IReadOnlyList<CreatureBehaviourBase> GetCreaturesAbleToParticipate(CreatureType kind) =>
        kind == CreatureType.Horse ? horseManager.Horses : base.GetCreaturesAbleToParticipate(kind);

    /// <summary>The ranch never grows.</summary>
    public override (float Left, float Right) GetRoomWidth(bool includeRoomExtensions) => (ROOM_BOUND_PADDING - maxRoomSizeLeft, maxRoomSizeRight - ROOM_BOUND_PADDING);

    protected override void OnRoomExit()
    {
        // Who came with the player goes along again: the first princess of a game would be missed at home.
        TempDataManager journey = TempDataManager.Instance;
        if (journey.PrincessSelectedForActivity == PrincessType.None && !journey.UsedPrincessToMoveBetweenRooms) journey.PrincessSelectedForActivity = companion;
        horseManager.SaveAllHorsePositions();
        base.OnRoomExit();
    }
}
