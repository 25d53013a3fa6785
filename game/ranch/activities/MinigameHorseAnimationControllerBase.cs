using Utility;

/// <summary>A room where the player looks after one horse: it shows the horse, sells what is needed there and leads back to the ranch.</summary>
public abstract class MinigameHorseAnimationControllerBase : Singleton<MinigameHorseAnimationControllerBase>
{
    private const HorseType SELECTED_HORSE = HorseType.mint;

    public SkeletonRenderer horseSkeleton = null!;
    public HorseAnimationsList horseAnimationsList = null!;
    public HorseHairController horseHairController = null!;
    public Button btnHome = null!;
    public CoinsBar coinsBar = null!;

    private bool isShowingAd, isLeaving;
    private PlayedSound? neigh;

    /// <summary>Who came here.</summary>
    public HorseType Horse { get; private set; }
    protected HorseAnimationsData Animations => horseAnimationsList.HorseAnimationsData;
    protected SpineAnimationsController SpineAnimationsController { get; private set; } = null!;

    protected abstract Scenes Place { get; }
    /// <summary>What the statistics call this place.</summary>
    protected abstract (AnalyticsEventGroups Group, string Name) Event { get; }
    protected virtual UISounds LeavingSound => UISounds.ButtonExit;

    public sealed override void OnStarted() => StartRoutine(Start());

    private IEnumerator<Wait> Start()
    {
        TempDataManager journey = TempDataManager.Instance;
        Horse = journey.HorseSelectedForActivity == HorseType.None ? SELECTED_HORSE : journey.HorseSelectedForActivity;
        SpineAnimationsController = new SpineAnimationsController(horseSkeleton.Skeleton);
        coinsBar.SetCoins(PlayerDataManager.Instance.Coins);
        coinsBar.OnCoinsBarClick?.Add(WatchAdPopup.Offer);
        btnHome.Clicked.Add(OnHomeClick);
        horseSkeleton.GetComponent<ClickableFigure>()!.Clicked += BeGlad;
        horseSkeleton.Tracks.Happened += moment =>
        {
            if (moment == "land") PlayLanding();
        };
        yield return Wait.For(Read());
        Open();
        yield return Wait.Breath;
        horseHairController.Init(Horse, horseSkeleton.Skeleton);
        SpineAnimationsController.Loop(Animations.HairIdle);
        SpineAnimationsController.Loop(Animations.MapIdle4);
        ActivityEntryType entry = journey.EntryTypeToActivity;
        if (!AnalyticsWrapper.TryTrackFirstEntry(Event.Name, entry)) AnalyticsWrapper.TryTrackEntry(Event.Group, Event.Name, entry);
        journey.EntryTypeToActivity = ActivityEntryType.NotSpecified;
        SceneTransitionController.instance.OnLeavingByBackKey.Add(TrackVisit);
        SceneTransitionController.instance.HideLoadingScreen(0, true);
    }

    public override void OnDisabled() => SceneTransitionController.instance.OrNone?.OnLeavingByBackKey.Remove(TrackVisit);

    /// <summary>Has read beside the game what the room needs to open.</summary>
    protected virtual IEnumerator<Wait> Read() { yield break; }

    /// <summary>Prepares the room before it is seen; the horse must be dressed here.</summary>
    protected abstract void Open();

    /// <summary>The horse does something once, and then stands as before.</summary>
    protected void React(AniTrackRef reaction)
    {
        SpineAnimationsController.PlayAnimation(reaction, loop: false);
        SpineAnimationsController.AddToPlaySequence(Animations.MapIdle4, loop: true);
    }

    /// <summary>It likes what was done, or to be touched.</summary>
    protected void BeGlad()
    {
        HorseRanchSoundType.ReactionHappy.Say(horseSkeleton.Position.X, ref neigh);
        React(horseAnimationsList.GetRandomReactionAnimation());
    }

    /// <summary>What is heard as its hooves come down.</summary>
    protected virtual void PlayLanding() => HorseRanchSoundType.MapKick.PlayAt(horseSkeleton.Position.X);

    // ---- getting something new

    protected void ShowAd(AdLocationKeyword where, string action, string label, Action won)
    {
        if (isShowingAd) return;
        isShowingAd = true;
        AdViewer.TryPlayAdRewarded(where, wasWatched =>
        {
            isShowingAd = false;
            if (wasWatched) won();
        }, action, label);
    }

    /// <summary>The player tapped a tool that she cannot use yet.</summary>
    /// <param name="category">What the statistics call buying such a tool.</param>
    protected void Sell(HorseToolBase tool, string category, AdLocationKeyword adLocation, string adAction)
    {
        if (tool.Data.Payment == Payment.Film) ShowAd(adLocation, adAction, tool.TypeName, () => HandOver("_with_ad"));
        else if (coinsBar.TryPay(tool.Data.Price)) HandOver("_with_coins");
        else tool.PlayCoinLockAnimation();

        void HandOver(string way)
        {
            tool.UnlockTool();
            UISounds.Buy.Play();
            Track(category + way, tool.TypeName);
        }
    }

    // ---- leaving

    protected void Track(string category, string action, string? label = null) => AnalyticsWrapper.TryTrackEvent(Event.Group, Event.Name, category, action, label);

    /// <summary>How often each tool was used, zeros too.</summary>
    protected void TrackToolUse<TTool>(IReadOnlyDictionary<TTool, int> uses) where TTool : struct, Enum
    {
        foreach ((TTool tool, int count) in uses) AnalyticsWrapper.TryTrackEvent(Event.Group, Event.Name, "tool_use_count", tool.ToString(), null, count);
    }

    /// <summary>Tells the statistics what was done here.</summary>
    protected abstract void TrackVisit();

    private void OnHomeClick()
    {
        if (isLeaving) return;
        isLeaving = true;
        LeavingSound.Play();
        SceneTransitionController.instance.CoverAndThen(SaveAndExit);
        MusicController.Instance.OrNone?.StopCurrentTrack();
    }

    private void SaveAndExit()
    {
        TrackVisit();
        Scenes from = Place;
        AdViewer.TryPlayAdInterstitial(() => SceneTransitionController.instance.StartSceneLoad(Scenes.HorseRanch, from), from.ToString(), nameof(Scenes.HorseRanch));
    }
}
