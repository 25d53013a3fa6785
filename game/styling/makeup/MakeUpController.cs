/// <summary>
/// Runs a make-up visit as a small state machine that starts and ends at the tray. A click on an
/// unlocked tool leads from Idle to Painting, where the areas of its type are painted one by one
/// while a routine looks once a second how far the current one is. Finishing or cancelling leads
/// back through LeavePainting and ShowTray; wiping goes through RemovingMakeUp first and takes off
/// one type or all of them. The click handlers check MakeUpState before they act, so it has to
/// change before anything that waits. Save settles a painting or wiping that is still under way
/// before it reports and stores the visit.
/// </summary>
public enum MakeUpStates { Idle = 0, Painting = 1, RemovingMakeUp = 2 }

/// <summary>
/// A princess in the mirror. A tool from the tray paints one side of her face after the other; what is finished she keeps, and a pad
/// wipes everything off again.
/// </summary>
public sealed partial class MakeUpController : StylingActivity
{
    /// <summary>
    /// The hint threshold lies just below two looks of one second, so the hint is judged at the
    /// second look and rounding of the sum cannot push it to the third.
    /// </summary>
    private const float UPDATE_AREAS_INVOKE_TIME = 1, HINT_HIDE_THRESHOLD = 1.9f, FADE_TIME = 0.8f, BUTTON_IN_TIME = 0.55f, UNCOVER_DELAY = 0.5f;
    /// <summary>She takes a towel to her face, and rubs until it is clean under it.</summary>
    private const float CLEAN_SOUND_1 = 1.05f, CLEAN_SOUND_2 = 2.67f;
    private const string FIRST_TIME_MAKE_UP_KEY = "FirstTimeMakeUp";

    public PrincessType defaultDressUpSkin = PrincessType.baroque;
    public SkeletonRenderer princessSkeleton = null!;
    /// <summary>Keeps her hair out of her face.</summary>
    public string headbandSkin = "";
    public PrincessMakeUpsManager princessMakeUpsManager = null!;
    public RewardsData rewards = null!;
    public ParticleSystem makeupRemoveParticle = null!, finishParticle = null!;
    public MakeUpCamera makeUpCamera = null!;
    public MakeUpPanelController makeupPanelController = null!;
    public MakeUpBrush brush = null!;
    public MakeUpHint hint = null!;
    public Button homeButton = null!, cleanButton = null!, cancelButton = null!;
    public WatchAdPopup getCoinsPopup = null!;
    public MakeUpSoundController soundsController = null!;
    public MakeUpAnimationController animationController = null!;

    /// <summary>
    /// Areas of the active tool still to come. The one being painted has left this list and is held
    /// by the brush.
    /// </summary>
    private readonly List<MakeUpPaintArea> waitingAreas = [];
    /// <summary>
    /// activeTool keeps its value after painting, so it says something only together with
    /// MakeUpState. previousTool is what she wore of the same type when the tool was taken, or
    /// null.
    /// </summary>
    private MakeUpToolData? activeTool, previousTool;
    private Routine? watching;
    /// <summary>What the pad takes off.</summary>
    private IReadOnlyList<MakeUpType> wiped = [];

    public MakeUpStates MakeUpState { get; private set; }
    public PrincessType CurrentPrincess { get; private set; }

    // ---- she comes

    public override void OnEnabled()
    {
        coinsBar.OnCoinsBarClick?.Add(OnCoinsBarClick);
        homeButton.Clicked.Add(OnHomeClick);
        cancelButton.Clicked.Add(CancelMakeUpApplying);
        cleanButton.Clicked.Add(OnCleanClick);
        makeupPanelController.OnItemClick += OnToolClickEvent;
        brush.Painted += OnPainted;
        // The back key does not pass through OnHomeClick, so saving is hooked to it here.
        Transition.OnLeavingByBackKey.Add(Save);
    }

    /// <summary>
    /// Mirrors OnEnabled: a handler added there has to be removed here, or it would run twice after
    /// the next enabling. The transition may be gone by now, hence OrNone.
    /// </summary>
    public override void OnDisabled()
    {
        coinsBar.OnCoinsBarClick?.Remove(OnCoinsBarClick);
        homeButton.Clicked.Remove(OnHomeClick);
        cancelButton.Clicked.Remove(CancelMakeUpApplying);
        cleanButton.Clicked.Remove(OnCleanClick);
        makeupPanelController.OnItemClick -= OnToolClickEvent;
        brush.Painted -= OnPainted;
        Transition.OrNone?.OnLeavingByBackKey.Remove(Save);
        PrincessSkinsManager.Instance.RemoveCustomSkinFromCache(CurrentPrincess);
    }

    public override void OnStarted() => StartRoutine(Start());

    private IEnumerator<Wait> Start()
    {
        FirstVisitGift.TryGive(FIRST_TIME_MAKE_UP_KEY, rewards.FirstMakeUpBonusCoins);
        TempDataManager journey = TempDataManager.Instance;
        // The default is written back to the journey too, so whoever reads the selection later
        // finds the same princess.
        if (journey.PrincessSelectedForActivity == PrincessType.None) journey.PrincessSelectedForActivity = defaultDressUpSkin;
        CurrentPrincess = journey.PrincessSelectedForActivity;
        fade.Color = Color.Black;
        fade.Object.Active = true;
        while (AssetBundleLoader.Instance is { InitComplete: false }) yield return Wait.NextFrame;
        Task<List<MakeUpToolData>> tools = AssetBundleLoader.Instance!.LoadAllBeside<MakeUpToolData>(AssetBundleType.makeup);
        // Waiting here keeps tools.Result below from blocking the game. A load that failed throws
        // at that point.
        yield return Wait.Until(() => tools.IsCompleted);

        PrincessLooks.Show(CurrentPrincess, princessSkeleton);
        PrincessSkinsManager.Instance.SetMakeUpCustomizationSkin(CurrentPrincess, princessSkeleton, headbandSkin);
        princessMakeUpsManager.LoadItemsData(CurrentPrincess);
        animationController.PlayIdleAnimation();
        princessSkeleton.GetComponent<ClickableFigure>()!.Clicked += OnPrincessClick;
        yield return Wait.Breath;
        makeupPanelController.Init(tools.Result);
        coinsBar.SetCoins(PlayerDataManager.Instance.Coins);
        // Needs the items loaded above: the button shows only if she already wears something.
        ToggleCleanButton();
        cancelButton.Object.Active = false;
        TrackEntry();
        yield return Wait.For(SkeletonPages.Arrive());
        Transition.HideLoadingScreen(UNCOVER_DELAY, true); // stops every sound
        // Has to come after the loading screen is hidden, which would silence the music again.
        MusicController.Instance.OrNone?.PlayMusic(Track.MakeUp);
        soundsController.InitIapPageMusic(AudioMixer.Main.Time + MusicController.MAKE_UP_DELAY);
        Fade(0, FADE_TIME);
        yield return Wait.Until(static () => !Transition.FadeActive);
        makeupPanelController.ReloadCurrentTools();
    }

    private void OnPrincessClick()
    {
        if (MakeUpState == MakeUpStates.Idle && !IsLeaving) animationController.PlayTouchedAnimation();
    }

    // ---- taking a tool

    public void OnToolClickEvent(MakeUpTool tool, bool isUnlocked)
    {
        if (MakeUpState != MakeUpStates.Idle || IsLeaving) return;
        MakeUpToolData data = tool.Data!;
        // A tool that is free from the start is entered as owned when it is clicked, without
        // payment or a purchase event.
        if (data.UnlockType == CustomizationItemUnlockType.Unlocked) PlayerDataManager.Instance.UnlockMakeUpTool(data.Type, data.Name);
        if (isUnlocked) StartFacePaintEvent(tool);
        else if (data.UnlockType.Payment == Payment.Film) TryShowAd(tool);
        else TryBuyMakeUpTool(tool);
    }

    private void TryBuyMakeUpTool(MakeUpTool tool)
    {
        MakeUpToolData data = tool.Data!;
        // A failed payment changes nothing but the animation of the lock. A successful one only
        // opens the tool; painting takes another click.
        if (!coinsBar.TryPay(data.Price))
        {
            tool.PlayCoinLockAnimation();
            return;
        }
        Own(data, AdServices.RewardedAdsEnabled() ? "bought_make_up_tool_with_coins" : "bought_make_up_tool_with_coins_no_ads");
        tool.UnlockTool();
    }

    private void TryShowAd(MakeUpTool tool)
    {
        MakeUpToolData data = tool.Data!;
        // The data is taken before the film starts, so the reward goes to the tool that was
        // clicked even if its button shows another one afterwards.
        TryShowAd(AdLocation.KEYWORD_TOOL_UNLOCK, "make_up", data.Name, () => Own(data, "bought_make_up_tool_with_ad"), () =>
        {
            if (tool.Data == data) tool.UnlockTool(); // another tab may have it by now
        });
    }

    /// <summary>
    /// Common end of both ways to pay. It reports and stores the ownership; opening the lock in the
    /// tray is left to the caller, because the button may have changed.
    /// </summary>
    private static void Own(MakeUpToolData data, string category)
    {
        Tell(category, data.Name);
        PlayerDataManager.Instance.UnlockMakeUpTool(data.Type, data.Name);
        UISounds.Buy.Play();
    }

    // ---- painting

    private void StartFacePaintEvent(MakeUpTool tool)
    {
        // Set first, so that another click on a tool is ignored from here on.
        MakeUpState = MakeUpStates.Painting;
        activeTool = tool.Data!;
        MakeUpType type = activeTool.Type;
        // Looked up before the new make-up is applied, because cancelling has to bring back what
        // was worn until now.
        previousTool = princessMakeUpsManager.CurrentItems.TryGetValue(type, out string? worn) ? makeupPanelController.GetToolData(type, worn) : null;
        princessMakeUpsManager.ApplyMakeUpSkin(activeTool);
        brush.Take(activeTool, tool.Transform.WorldPosition, makeupPanelController.CurrentMakeUpPage == MakeUpPage.Iap);
        waitingAreas.AddRange(princessMakeUpsManager.MakeUpAreas[type]);
        // Takes the first waiting area, so a type needs at least one. It also gives the brush the
        // area that the routine started below reads.
        BeginNextArea();

        MinigameSounds.MakeUpWhooshIn.Play();
        soundsController.PlayMakeUpSound(MakeUpSounds.ToolSelection);
        coinsBar.Object.Active = false;
        makeupPanelController.ShowMakeupSelectionPanel(false);
        ToggleButton(homeButton, false);
        ToggleButton(cancelButton, true);
        ToggleButton(cleanButton, true);
        makeUpCamera.CameraZoom(true);
        // Counted at the start. Cancelling takes it back, while wiping off half-way lets it stand.
        CountUse(activeTool, 1);
        watching = StartRoutine(UpdateActivePaintingAreas());
    }

    /// <summary>She turns to the side that comes next.</summary>
    private void BeginNextArea()
    {
        // Must not be called with an empty list. Moving the area from the list to the brush is
        // what lets the routine see when the last one is done.
        MakeUpPaintArea area = waitingAreas[0];
        waitingAreas.RemoveAt(0);
        brush.Area = area;
        hint.Show(area, brush.PictureOf(activeTool!));
        animationController.PlayMakeUpAnimation(activeTool!.Type, area.AreaSide);
    }

    private void OnPainted() => hint.Follow(isStuck: false);

    private IEnumerator<Wait> UpdateActivePaintingAreas()
    {
        float hintShowTimer = 0;
        while (true)
        {
            yield return Wait.Seconds(UPDATE_AREAS_INVOKE_TIME);
            // Read anew at each look, since BeginNextArea may have given the brush another area.
            MakeUpPaintArea area = brush.Area!;
            // This also fills the whole mask once enough is painted, so an area finished within
            // the first second counts as drawn below and closes the way back. Asking for IsDrawn
            // reads the mask's pixels again, which is why the button is checked before it.
            bool isComplete = area.CheckIfAreaIsCompleted();
            // What fades in covers the earlier make-up only bit by bit: the way back to that stays open.
            if (area.Mode != MakeUpApplyMode.FadeIn && cancelButton.Interactable && area.IsDrawn) ToggleButton(cancelButton, false);
            hintShowTimer += UPDATE_AREAS_INVOKE_TIME;
            if (!isComplete)
            {
                // Asked at each look, even when the answer is dropped, because the call moves its
                // own point of comparison. The answer thus covers the last second only: of 1000
                // transparent pixels, 900 or more left means stuck.
                bool isStuck = area.CheckLastFrameProgress();
                if (hintShowTimer < HINT_HIDE_THRESHOLD) continue;
                hintShowTimer = 0;
                hint.Follow(isStuck);
            }
            else if (waitingAreas.Count > 0) BeginNextArea();
            else
            {
                // Stops this very routine through LeavePainting.
                FinishMakeUp();
                yield break;
            }
        }
    }

    private void FinishMakeUp()
    {
        // Read before LeavePainting puts the brush away.
        FaceDirection side = brush.Area!.AreaSide;
        princessMakeUpsManager.Finish(activeTool!);
        // A later tool of the same type replaces the earlier one, so the report names the last
        // that was finished.
        results[activeTool!.Type] = activeTool.Name;
        LeavePainting();
        finishParticle.Play();
        animationController.PlayInspectAnimation(side);
        ShowTray();
    }

    /// <summary>Nothing was painted yet: what she wore before comes back.</summary>
    private void CancelMakeUpApplying()
    {
        // Save comes here too, even after painting has closed the cancel button, so this must work
        // on a face that is partly painted.
        if (MakeUpState != MakeUpStates.Painting) return;
        UISounds.ButtonClick.Play();
        CountUse(activeTool!, -1);
        // The unfinished make-up goes first, then the old item is registered and put on again. The
        // results stay as they are, since an earlier finished tool of this type is worn again.
        princessMakeUpsManager.WipeOff(activeTool!.Type);
        if (previousTool.IsAlive)
        {
            princessMakeUpsManager.RegisterAnItem(previousTool);
            princessMakeUpsManager.AddItem(previousTool);
        }
        LeavePainting();
        animationController.PlayIdleAnimation();
        ShowTray();
    }

    /// <summary>
    /// Shared by finishing, cancelling and wiping. It leaves MakeUpState and activeTool alone: the
    /// callers still need the tool and set the state themselves.
    /// </summary>
    private void LeavePainting()
    {
        // The routine is stopped first, so it cannot look at an area or call for the next one
        // after the brush is away.
        watching?.Stop();
        waitingAreas.Clear();
        hint.Hide();
        brush.PutAway();
        animationController.ClearEmotion();
        makeUpCamera.CameraZoom(false);
    }

    /// <summary>
    /// The way back to Idle from painting and from wiping. The face must be in its final shape by
    /// now, because it is saved here.
    /// </summary>
    private void ShowTray()
    {
        MakeUpState = MakeUpStates.Idle;
        princessMakeUpsManager.SaveSkinData(); // the game may end at any time
        coinsBar.Object.Active = true;
        makeupPanelController.ShowMakeupSelectionPanel(true);
        ToggleButton(homeButton, true);
        ToggleButton(cancelButton, false);
        ToggleCleanButton();
        MinigameSounds.MakeUpWhooshOut.Play();
    }

    // ---- wiping off

    private void OnCleanClick()
    {
        if (MakeUpState == MakeUpStates.RemovingMakeUp) return;
        UISounds.ButtonClick.Play();
        // In Idle the button is there only if she wears something, so there is something to see.
        // While painting, the masks are asked now, before LeavePainting and the wiping change
        // them.
        bool isAll = MakeUpState == MakeUpStates.Idle, isSeen = isAll || princessMakeUpsManager.MakeUpAreas[activeTool!.Type].Any(static area => area.IsDrawn);
        if (isAll)
        {
            timesRemovedMakeUpFully++;
            results.Clear();
            makeupPanelController.ShowMakeupSelectionPanel(false);
        }
        else
        {
            unfinished[(int)activeTool!.Type]++;
            // Wiping does not bring back the previous tool, so an earlier result of this type no
            // longer holds either.
            results.Remove(activeTool.Type);
            LeavePainting();
        }
        // Kept in a field so that Save can finish the wiping if she leaves before the routine gets
        // to it.
        wiped = isAll ? types : [activeTool!.Type];
        MakeUpState = MakeUpStates.RemovingMakeUp;
        ToggleButton(homeButton, false);
        ToggleButton(cancelButton, false);
        ToggleButton(cleanButton, false);
        StartRoutine(WaitAndRemoveMakeup(isAll, isSeen));
    }

    /// <param name="isSeen">Something was painted: it goes with a sound and sparks.</param>
    private IEnumerator<Wait> WaitAndRemoveMakeup(bool isAll, bool isSeen)
    {
        // The sounds are ordered ahead with the same times the waits use, so sparks and wiping
        // meet them. The last wait is what is left of the animation: with a length of 4 seconds it
        // is 1.33.
        float length = animationController.PlayWipeAnimation(useFadeAnim: isAll);
        if (isSeen)
        {
            soundsController.PlayMakeUpSound(MakeUpSounds.CleanMakeUp, 0.85f, CLEAN_SOUND_1);
            soundsController.PlayMakeUpSound(MakeUpSounds.CleanMakeUp2, 0.85f, CLEAN_SOUND_2);
        }
        yield return Wait.Seconds(CLEAN_SOUND_1);
        if (isSeen) makeupRemoveParticle.Play();
        yield return Wait.Seconds(CLEAN_SOUND_2 - CLEAN_SOUND_1);
        WipeOff();
        makeupRemoveParticle.Stop();
        yield return Wait.Seconds(length - CLEAN_SOUND_2);
        animationController.PlayIdleAnimation();
        ShowTray();
    }

    /// <summary>
    /// Can run a second time when she leaves after the wiping but before the animation ends, and
    /// wiping all includes types she does not wear. Taking off a type that is not there must
    /// therefore do no harm.
    /// </summary>
    private void WipeOff()
    {
        foreach (MakeUpType type in wiped) princessMakeUpsManager.WipeOff(type);
    }

    // ---- buttons

    /// <summary>There is something to wipe off.</summary>
    private void ToggleCleanButton() => ToggleButton(cleanButton, princessMakeUpsManager.CurrentItems.Count > 0);

    private static void ToggleButton(Button button, bool isShown)
    {
        // A scaling still under way would work against the new one.
        Tween.CancelAll(button);
        button.Interactable = isShown;
        // Only a hidden button grows from nothing; one already in view goes on from its present
        // size and does not blink.
        if (isShown && !button.Object.Active) button.Transform.LocalScale = Vector3.Zero;
        button.Object.Active = isShown;
        if (isShown) Tween.Scale(button.Transform, 1, BUTTON_IN_TIME).With(Ease.OutBounce);
    }

    private void OnCoinsBarClick()
    {
        UISounds.ButtonClick.Play();
        getCoinsPopup.TryShow();
    }

    // ---- she goes

    private void OnHomeClick()
    {
        if (IsLeaving || MakeUpState != MakeUpStates.Idle) return;
        // Blocks a second click on home as well as clicks on tools and on the princess while the
        // scene is being left.
        IsLeaving = true;
        homeButton.Interactable = false;
        UISounds.ButtonExit.Play();
        animationController.CancelAnimDelayedSounds();
        GoHome("MakeUp", 0);
    }

    /// <summary>What is not finished is not kept.</summary>
    protected override void Save()
    {
        if (princessMakeUpsManager.Princess != CurrentPrincess) return; // she has not even come
        if (MakeUpState == MakeUpStates.Painting) CancelMakeUpApplying();
        else if (MakeUpState == MakeUpStates.RemovingMakeUp) WipeOff();
        // Comes after cancelling or wiping, so that uses and results are reported as they finally
        // stand.
        TrackVisit();
        princessMakeUpsManager.SaveSkinData();
    }
}
