/// <summary>The ranch: a wide meadow where three horses live, with toys for horse and princess and the gates to the horses' rooms.</summary>
public sealed class HorseRanchRoom : RoomBase
{
    private const string HORSE_RANCH_EVENT_GROUP_NAME = "horse_ranch", EXIT_TRACKING_NAME = "exit_type", CATEGORY_GROUP_NAME = "button";
    private const float LOOK_ROUND = 0.5f, ROUNDING = 0.01f;
    /// <summary>Who goes aside stops a little before the place that was free.</summary>
    private const float SHORT_OF_GOAL = 0.35f;
    /// <summary>What the player wants to see in full.</summary>
    private static readonly CreatureStates shownStates = new(CreatureState.InToy, CreatureState.Petting);

    public HorseManager horseManager = null!;
    public Transform horseSalonCameraPosition = null!, horseWashCameraPosition = null!, horseDressUpCameraPosition = null!, princessDressUpCameraPosition = null!;

    public override string TrashLoadName => "TrashListHorseRanch";

    public override void OnStarted() => StartRoutine(Start());

    private IEnumerator<Wait> Start()
    {
        SetUp();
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
        StartRoutine(KeepThemInView());
        StartAfterPrincessSpawn();
        HandleCameraLocation();
        WelcomeBack();
    }

    /// <summary>The player stands again where she went in, and before her the horse that she has cared for.</summary>
    private void HandleCameraLocation()
    {
        GamesList game = TempDataManager.Instance.LastSelectedGame;
        Transform? gate = game switch
        {
            GamesList.HorseHairWash => horseWashCameraPosition,
            GamesList.HorseSalon => horseSalonCameraPosition,
            GamesList.HorseDressUp => horseDressUpCameraPosition,
            GamesList.HorsePrincessDressUp => princessDressUpCameraPosition,
            _ => null,
        };
        if (gate.IsAlive) SetCameraX(gate.WorldPosition.X, clamp: true);
        if (game is GamesList.HorseHairWash or GamesList.HorseSalon or GamesList.HorseDressUp) horseManager.MoveHorseOnScreen(TempDataManager.Instance.HorseSelectedForActivity);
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

    // ---- toys in use, and horses being petted

    /// <summary>Nobody strolls past them: a horse before them would hide for seconds what the player wants to see.</summary>
    public override (float Left, float Right) GetStroll(CreatureBehaviourBase creature, float wallDistance)
    {
        (float left, float right) = base.GetStroll(creature, wallDistance);
        float place = Math.Clamp(creature.Position.X, left, right), toLeft = FindFreePlace(creature, place, side: -1), toRight = FindFreePlace(creature, place, side: 1);
        place = toLeft >= left && (place - toLeft < toRight - place || toRight > right) ? toLeft : MathF.Min(toRight, right);
        Narrow(PrincessesManager.Princesses);
        Narrow(horseManager.Horses);
        return (left, right);

        void Narrow(IReadOnlyList<CreatureBehaviourBase> all)
        {
            for (int i = 0; i < all.Count; i++)
            {
                if (!shownStates.Contains(all[i].State) || ReferenceEquals(all[i], creature)) continue;
                (float from, float to) = GetView(all[i], GetWidth(creature));
                if (from + to < 2 * place) left = Math.Clamp(to, left, place);
                else right = Math.Clamp(from, place, right);
            }
        }
    }

    /// <summary>From there on, the nearest place on one side where it hides none of them.</summary>
    private float FindFreePlace(CreatureBehaviourBase creature, float place, int side)
    {
        float before;
        do
        {
            before = place;
            Pass(PrincessesManager.Princesses);
            Pass(horseManager.Horses);
        }
        while (place != before);
        return place;

        void Pass(IReadOnlyList<CreatureBehaviourBase> all)
        {
            for (int i = 0; i < all.Count; i++)
            {
                if (!shownStates.Contains(all[i].State) || ReferenceEquals(all[i], creature)) continue;
                (float from, float to) = GetView(all[i], GetWidth(creature));
                if (place > from + ROUNDING && place < to - ROUNDING) place = side < 0 ? from : to;
            }
        }
    }

    /// <summary>Between which places somebody as wide as this would stand before it, or before the toy that it uses.</summary>
    private static (float From, float To) GetView(CreatureBehaviourBase shown, float width)
    {
        float own = GetWidth(shown);
        (float from, float to) = (shown.Position.X - own, shown.Position.X + own);
        UnlockableItem? toy = shown is PrincessBehaviour { toy: { } seat } ? seat : shown.MultipurposeToyBase;
        if (toy.OrNone?.Hover.OrNone?.GetComponent<Collider2>() is { Bounds: var area }) (from, to) = (MathF.Min(from, area.Min.X), MathF.Max(to, area.Max.X));
        return (from - width, to + width);
    }

    /// <summary>From its middle to where it hides others.</summary>
    private static float GetWidth(CreatureBehaviourBase creature) => creature.creatureType == CreatureType.Horse ? 2 : 0.7f;

    /// <summary>Whoever stands before them, or is on the way there, goes elsewhere.</summary>
    private IEnumerator<Wait> KeepThemInView()
    {
        while (true)
        {
            yield return Wait.Seconds(LOOK_ROUND);
            IReadOnlyList<PrincessBehaviour> princesses = PrincessesManager.Princesses;
            for (int i = 0; i < princesses.Count; i++)
                if (princesses[i].IsIdling && IsInTheWay(princesses[i])) princesses[i].ComeAlong();
            IReadOnlyList<HorseBehaviour> horses = horseManager.Horses;
            for (int i = 0; i < horses.Count; i++)
                if (horses[i].State is CreatureState.Walking or CreatureState.Waiting && IsInTheWay(horses[i])) horses[i].StrollElsewhere();
        }
    }

    private bool IsInTheWay(CreatureBehaviourBase creature)
    {
        (float left, float right) = GetStroll(creature, 0);
        return creature.PlaceToBe < left - SHORT_OF_GOAL || creature.PlaceToBe > right + SHORT_OF_GOAL;
    }

    /// <summary>The ranch never grows.</summary>
    public override (float Left, float Right) GetRoomWidth(bool includeRoomExtensions) => (ROOM_BOUND_PADDING - maxRoomSizeLeft, maxRoomSizeRight - ROOM_BOUND_PADDING);

    protected override void OnRoomExit()
    {
        // Who came with the player goes along again: the first princess of a game would be missed at home.
        TempDataManager journey = TempDataManager.Instance;
        if (journey.PrincessSelectedForActivity == PrincessType.None && !journey.UsedPrincessToMoveBetweenRooms) journey.PrincessSelectedForActivity = companion;
        base.OnRoomExit();
    }

    protected override void SavePlaces()
    {
        horseManager.SaveAllHorsePositions();
        base.SavePlaces();
    }
}
