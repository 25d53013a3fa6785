/// <summary>The tea kitchen behind the great room. The first visit shows how princesses are fetched from elsewhere.</summary>
public sealed class SecondRoom : RoomBase
{
    private const float UNCOVER_DELAY = 0.5f, TUTORIAL_DELAY = 1;

    public TeleportTutorial teleportTutorial = null!;
    /// <summary>Nobody wanders into the stove.</summary>
    public RestricedArea kitchenArea = new();

    public TeleportTutorial TeleportTutorial => teleportTutorial;
    public RestricedArea KitchenArea => kitchenArea;
    public override string TrashLoadName => "TrashListSecondRoom";

    public override void OnCreated()
    {
        base.OnCreated();
        restricedAreas.Add(kitchenArea);
    }

    public override void OnStarted() => StartRoutine(Start());

    /// <summary>
    /// The loading screen goes only after GameStarted and SkeletonPages.Arrive have both finished,
    /// so items and princesses are loaded behind it.
    /// </summary>
    private IEnumerator<Wait> Start()
    {
        SetUp();
        yield return Wait.Breath;
        yield return Wait.For(GameStarted());
        yield return Wait.For(SkeletonPages.Arrive());
        SceneTransitionController.instance.HideLoadingScreen(UNCOVER_DELAY, false);
    }

    protected override IEnumerator<Wait> GameStarted()
    {
        PrincessBalancer balancer = PrincessBalancer.Instance;
        PlayerDataManager player = PlayerDataManager.Instance;
        foreach (Painting painting in paintings) Attempt(painting.Init);
        UiManager.ToggleUI(true);
        // On each visit just one of the two calls to OnMovedToNewRoom runs. Before the tutorial is
        // completed it comes here, ahead of TryStartTeleportingTutorial, which clears the list of
        // princesses in the room and enters its own. Called after that, it could disturb the
        // tutorial's choice. On later visits it waits for FirstTimePrincessesInit.
        if (!player.CompletedTeleportingTutorial) balancer.OnMovedToNewRoom(roomID);
        SoundController.Instance.OrNone?.FadeInSFX();
        yield return Wait.Breath;
        yield return Wait.For(LoadItems());
        balancer.FirstTimePrincessesInit();
        // Has to come before LoadPrincesses, because it decides who is in the room and saves where
        // she stands. It returns at once; its own routine waits for her to appear.
        teleportTutorial.TryStartTeleportingTutorial(TUTORIAL_DELAY, companion);
        if (player.CompletedTeleportingTutorial) balancer.OnMovedToNewRoom(roomID);
        yield return Wait.Breath;
        yield return Wait.For(LoadPrincesses());
        if (!teleportTutorial.IsRunning)
        {
            eggRewardsController.OrNone?.Init(); // it would send away whoever asks for friends
            WelcomeBack();
        }
        StartAfterPrincessSpawn();
        TryScrollToPaintings();
    }

    protected override void StartAfterPrincessSpawn()
    {
        base.StartAfterPrincessSpawn();
        // Follows the base method, so the tools are put away last. EndTutorial brings them back.
        if (teleportTutorial.IsRunning) teleportTutorial.HideTools();
    }

    /// <summary>Whoever hangs up pictures gets an easel, and who has an octopus a bed from the sea.</summary>
    public override bool ShouldLoadSpecialItem(SpecialUnlockableToyData data) => data.ToyType switch
    {
        SpecialUnlockableItems.Easel => IsAnyPaintingUnlocked || HasToy(SecondRoomUnlockableItemType.SmoothieMaker),
        SpecialUnlockableItems.MermaidBed => MergeDataManager.Instance.MergeGameLevel > 1 || HasToy(SecondRoomUnlockableItemType.Octopus),
        _ => false,
    };

    /// <summary>
    /// False as well when the room has no display of items, or one of another kind.
    /// </summary>
    private bool HasToy(SecondRoomUnlockableItemType type) => itemsDisplay.OrNone is ItemsDisplaySecondRoom toys && toys.IsMergeGameUnlockableItemUnlocked(type);
}
