/// <summary>The castle's great room, where the player comes first and princesses live with their toys.</summary>
public sealed class MainRoom : RoomBase
{
    /// <summary>Saved under this: the games button is there.</summary>
    public const string GAMES_UNLOCKED_STRING = "GamesUnlocked";

    /// <summary>Has the stars of the portal's egg.</summary>
    public CollectableStarsController? starsController;

    private const string TUTORIAL_MODE_STRING = "tutorialMode", GAME_LAUNCHED_STRING = "gameLaunched";
    private const float UNCOVER_DELAY = 0.5f;

    public ChristmasEventController? christmas;
    /// <summary>Lies over the room for a while, once.</summary>
    public ChristmasScreenController? greeting;

    public override void OnStarted() => StartRoutine(Start());

    private IEnumerator<Wait> Start()
    {
        SetUp();
        yield return Wait.Breath;
        yield return Wait.For(GameStarted());
        PrincessDataManager princesses = PrincessDataManager.Instance;
        // Decided only after GameStarted has run to its end. The shop button goes away while there
        // is neither an unlocked baroque princess nor any adult; one of the two is enough to keep
        // it.
        if (!princesses.PrincessExistsAndIsUnlocked(PrincessType.baroque) && princesses.GetPrincessesCount(PrincessLifeType.Adult) == 0) UiManager.ToggleShopButton(false);
    }

    protected override IEnumerator<Wait> GameStarted()
    {
        TempDataManager.Instance.PrincessSelectedForActivity = PrincessType.None;
        TempDataManager.Instance.EntryTypeToActivity = ActivityEntryType.NotSpecified;
        if (Preferences.Get(GAME_LAUNCHED_STRING) != "1") Preferences.Set(GAME_LAUNCHED_STRING, "1");
        // A painting without a saved picture destroys itself in Init; one with a picture widens
        // the room to its own place and then loads the picture in the background.
        foreach (Painting painting in paintings) Attempt(painting.Init);
        Attempt(() => christmas.OrNone?.LoadGiftsData());
        yield return Wait.Breath;
        Attempt(() => christmas.OrNone?.Init());
        yield return Wait.Breath;
        SoundController.Instance.OrNone?.FadeInSFX();
        PrincessBalancer.Instance.ComeHomeFrom(RoomID.SecondRoom);
        // Somebody is kept at home only if no princess comes back and none was used to move
        // between the rooms.
        if (comesBack == PrincessType.None && !TempDataManager.Instance.UsedPrincessToMoveBetweenRooms) PrincessBalancer.Instance.KeepSomebodyAtHome();
        yield return Wait.Breath;
        yield return Wait.For(base.GameStarted());
        TryScrollToPaintings();
        yield return Wait.For(SkeletonPages.Arrive());
        // Comes last, so that the loading screen stays until the room's own start and the arrival
        // above are through.
        SceneTransitionController.instance.HideLoadingScreen(UNCOVER_DELAY, false);
    }

    /// <summary>
    /// DisplayOneByOne asks this for each special toy that is not there yet. Only the portal
    /// passes, once its state has left Unavailable; the ranch door is refused here and brought by
    /// ItemsDisplayMainRoom itself.
    /// </summary>
    public override bool ShouldLoadSpecialItem(SpecialUnlockableToyData data) => data.ToyType == SpecialUnlockableItems.PortalToy && ItemsDisplayMainRoom.IsPortalAvailable;

    public override bool IsCelebrating => base.IsCelebrating || christmas is { IsDestroyed: false, PartyController.IsWatched: true };
    protected override bool IsHidden => greeting.IsAlive;

    public override void LetGoFromParty(PrincessBehaviour princess)
    {
        base.LetGoFromParty(princess);
        christmas.OrNone?.PartyController.LetGo(princess);
    }

    public override (float Left, float Right) GetRoomWidth(bool includeRoomExtensions)
    {
        (float left, float right) = base.GetRoomWidth(includeRoomExtensions);
        // Without stars or decorations both ends are 0, which moves neither wall as long as the
        // room spans 0.
        Vector2 stars = starsController.OrNone?.GetMinMaxStars() ?? default, decorations = christmas.OrNone?.GetMinMaxDecorations() ?? default;
        float nextToy = itemsDisplay.OrNone?.Preview is { IsDestroyed: false, Object.Active: true } glass ? glass.Position.X : 0; // the player is to see what she can win
        // The outermost value wins on each side and loses its fraction towards zero. With a room
        // from -20 to 20, stars from -5 to 30.9, no decorations and the glass at -25.5, the result
        // is -25 to 30.
        return (MathF.Truncate(MathF.Min(MathF.Min(left, stars.X), MathF.Min(decorations.X, nextToy))), MathF.Truncate(MathF.Max(MathF.Max(right, stars.Y), MathF.Max(decorations.Y, nextToy))));
    }

    protected override void StartAfterPrincessSpawn()
    {
        // With nothing saved under this key the games button is hidden.
        UiManager.ToggleGamesButton(SavedDataHelper.GetBool(GAMES_UNLOCKED_STRING, false));
        base.StartAfterPrincessSpawn();
        TryCreateCoinGift();
        christmas.OrNone?.BringForgottenEgg();
    }

    protected override void OnMiniGamePlay()
    {
        base.OnMiniGamePlay();
        // Only the first mini-game gets past this: it ends the tutorial mode and saves 1, so later
        // ones leave TutorialMode as it is.
        if (SavedData.GetInt(TUTORIAL_MODE_STRING, 0) != 0) return;
        TempDataManager.Instance.TutorialMode = false;
        SavedData.SetInt(TUTORIAL_MODE_STRING, 1);
    }
}
