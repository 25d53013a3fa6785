/// <summary>The nail salon: polish, patterns and gems for five nails, rings and a tattoo for the hand, and a photo to remember it by.</summary>
[StepOrder(-550)] // the back key is hers before it leads out of the salon
public sealed class NailActivityController : StylingActivity
{
    private const float FADE_IN_OUT_DURATION_FOR_SCENE_CHANGE = 0.8f, BEFORE_PHOTO = 0.15f, BEFORE_LEAVING = 0.3f, COVER_DELAY = 0.15f;
    private const float WIPING_TIME = 0.75f, WIPING_VOLUME = 0.15f, WIPING_PITCH = 1.15f, SPARKLE_GAP = 0.12f, WIPES = 3;
    /// <summary>How far the pad goes over a nail, and over the hand.</summary>
    private static readonly Vector2 overNail = new(130, 190), overHand = new(480, 330);
    private const string FIRST_TIME_NAILS_KEY = "FirstNails", NAIL_ACTIVITY_EVENT_GROUP_NAME = "nail_activity";

    public MirrorReactionController mirror = null!;
    public HandUIController handUI = null!;
    public NailDrawingController drawing = null!;
    public NailActivityScroll scroll = null!;
    public NailActivityPhotoMaker photoMaker = null!;
    public RewardsData rewards = null!;
    /// <summary>Comes when nobody was chosen.</summary>
    public PrincessType defaultDressUpSkin = PrincessType.unicorn;
    /// <summary>Keeps fingers off while something happens by itself.</summary>
    public SceneObject inputBlocker = null!;
    public TakePhotoPopUp takePhotoPopUp = null!;
    public Button buttonCleanPad = null!, buttonCleanHand = null!, buttonHome = null!, buttonCompleteFinger = null!, buttonTakePicture = null!;
    /// <summary>Shown only while the child is at work.</summary>
    public SceneObject uiObjects = null!;
    public NailMinigameButton nailCategoryButton = null!;
    public List<NailMinigameButton> categories = [], subcategories = [];
    public SceneObject nailSubcategoryButtonParent = null!, scrollPanel = null!;
    public UIParticleSpawner cleaningParticles = null!;
    public RectTransform wipingPad = null!;

    /// <summary>
    /// The open tab decides which buttons show, what the pad wipes, and whether back leads to the
    /// hand or out. ShowCategory alone changes it.
    /// </summary>
    private NailActivitySelectableItemType currentItemTypeOpened = NailActivitySelectableItemType.Nails;
    private SkinColorType skin;
    /// <summary>
    /// Cleared when a photo is taken and set again by each change handUI reports, so an unchanged
    /// hand is not offered for a photo twice.
    /// </summary>
    private bool shouldTakePhotoBeforeLeaving = true;

    private bool IsFingerShown => currentItemTypeOpened is NailActivitySelectableItemType.NailColors or NailActivitySelectableItemType.NailPatterns or NailActivitySelectableItemType.NailGems;

    // ---- she comes

    public override void OnEnabled()
    {
        coinsBar.OnCoinsBarClick?.Add(WatchAdPopup.Offer);
        buttonHome.Clicked.Add(TryGoHome);
        buttonCompleteFinger.Clicked.Add(OnFingerCompleteClick);
        buttonCleanPad.Clicked.Add(OnCleanPadClicked);
        buttonCleanHand.Clicked.Add(OnCleanPadClicked);
        buttonTakePicture.Clicked.Add(OnTakePictureClicked);
        takePhotoPopUp.OnLeaveButtonClick += OnHomeClick;
        takePhotoPopUp.OnTakePhotoButtonClick += OnTakePhotoClick;
        handUI.OnFingerSelected += OnFingerSelected;
        handUI.Changed += OnHandChanged;
        drawing.IsDry += OnDryStroke;
        drawing.BrushTaken += scroll.LendBrush;
        scroll.OnItemClick += OnItemButtonClick;
        foreach (NailMinigameButton category in categories.Concat(subcategories)) category.OnClick += UpdateUiByButtonCategory;
        Transition.OnLeavingByBackKey.Add(Save);
    }

    /// <summary>
    /// Takes back each subscription made in OnEnabled; one left out here would run its handler
    /// twice after the next enabling.
    /// </summary>
    public override void OnDisabled()
    {
        coinsBar.OnCoinsBarClick?.Remove(WatchAdPopup.Offer);
        buttonHome.Clicked.Remove(TryGoHome);
        buttonCompleteFinger.Clicked.Remove(OnFingerCompleteClick);
        buttonCleanPad.Clicked.Remove(OnCleanPadClicked);
        buttonCleanHand.Clicked.Remove(OnCleanPadClicked);
        buttonTakePicture.Clicked.Remove(OnTakePictureClicked);
        takePhotoPopUp.OnLeaveButtonClick -= OnHomeClick;
        takePhotoPopUp.OnTakePhotoButtonClick -= OnTakePhotoClick;
        handUI.OnFingerSelected -= OnFingerSelected;
        handUI.Changed -= OnHandChanged;
        drawing.IsDry -= OnDryStroke;
        drawing.BrushTaken -= scroll.LendBrush;
        scroll.OnItemClick -= OnItemButtonClick;
        foreach (NailMinigameButton category in categories.Concat(subcategories)) category.OnClick -= UpdateUiByButtonCategory;
        Transition.OrNone?.OnLeavingByBackKey.Remove(Save);
    }

    public override void OnStarted() => StartRoutine(Start());

    private IEnumerator<Wait> Start()
    {
        MusicController.Instance.OrNone?.PlayMusic(Track.Nails);
        FirstVisitGift.TryGive(FIRST_TIME_NAILS_KEY, rewards.FirstNailsBonusCoins);
        TempDataManager journey = TempDataManager.Instance;
        // Written back to the journey, not just used here, so whoever reads it later finds the
        // same princess.
        if (journey.PrincessSelectedForActivity == PrincessType.None) journey.PrincessSelectedForActivity = defaultDressUpSkin;
        PrincessType princess = journey.PrincessSelectedForActivity;
        // Hidden controls also silence the back key, since OnFrame returns while uiObjects is
        // inactive.
        uiObjects.Active = inputBlocker.Active = false;
        fade.Color = Color.Black;
        // Black covers the scene while the loop below waits for the loader. Without a loader the
        // pattern does not match and the wait is skipped.
        fade.Object.Active = true;
        while (AssetBundleLoader.Instance is { InitComplete: false }) yield return Wait.NextFrame;

        HandItemDataController.DeleteTemporaryFiles();
        PrincessLooks.Show(princess, mirror.skeletonAnimation);
        mirror.Begin();
        skin = PrincessLooks.SkinColorOf(princess);
        drawing.Init(skin);
        handUI.InitHandUI(skin);
        // Needed before a tray is first filled: its cells ask this to find what the hand already
        // wears.
        scroll.isItemApplied = handUI.IsItemApplied;
        ShowCategory(NailActivitySelectableItemType.Nails);
        coinsBar.SetCoins(PlayerDataManager.Instance.Coins);
        // The general entry is tracked only when the first-entry call returns false. Both read the
        // entry type, so it is reset after them.
        if (!AnalyticsWrapper.TryTrackFirstEntry(NAIL_ACTIVITY_EVENT_GROUP_NAME, journey.EntryTypeToActivity))
            AnalyticsWrapper.TryTrackEntry(AnalyticsEventGroups.NailActivity, NAIL_ACTIVITY_EVENT_GROUP_NAME, journey.EntryTypeToActivity);
        journey.EntryTypeToActivity = ActivityEntryType.NotSpecified;
        yield return Wait.For(SkeletonPages.Arrive());

        Transition.HideLoadingScreen(0, true);
        Fade(0, FADE_IN_OUT_DURATION_FOR_SCENE_CHANGE);
        // If leaving began during the waits above, the controls must stay hidden.
        uiObjects.Active = !IsLeaving;
    }

    // ---- tabs

    private void UpdateUiByButtonCategory(NailActivitySelectableItemType type)
    {
        UISounds.Pop.Play();
        ShowCategory(type);
    }

    /// <summary>
    /// Does the whole switch without a sound, so Start can open the hand quietly; taps come through
    /// UpdateUiByButtonCategory.
    /// </summary>
    private void ShowCategory(NailActivitySelectableItemType type)
    {
        if (type != NailActivitySelectableItemType.NailColors) drawing.TryStopPaintingNail();
        currentItemTypeOpened = type;
        bool isFinger = IsFingerShown, hasList = type != NailActivitySelectableItemType.Nails;
        foreach (NailMinigameButton category in categories)
        {
            // The nail button stays lit for polish, patterns and gems alike, because those three
            // live under it.
            category.SetButtonState(category.representedItem == type || isFinger && category == nailCategoryButton);
            // Only ever switches on: with a finger shown each main tab can be tapped, otherwise
            // the flag keeps its value.
            category.button.Interactable |= isFinger; // the way back to the hand
        }
        foreach (NailMinigameButton category in subcategories) category.SetButtonState(category.representedItem == type);
        // The pad appears with each finger tab, even before anything is chosen there; Clean hides
        // it and Choose brings it back.
        nailSubcategoryButtonParent.Active = buttonCompleteFinger.Object.Active = buttonCleanPad.Object.Active = isFinger;
        buttonTakePicture.Object.Active = buttonHome.Object.Active = !isFinger;
        buttonCleanHand.Object.Active = !hasList;
        handUI.areRingsLoose = type == NailActivitySelectableItemType.Rings;
        handUI.TrySetHandUIState(isFinger ? HandUIState.ShowingFinger : HandUIState.ShowingHand, showFingerSelection: !hasList);
        scrollPanel.Active = hasList;
        if (hasList) scroll.InitOrReloadData(type);
        else scroll.ResetSelectedItemType();
    }

    private void OnFingerSelected(int finger) => UpdateUiByButtonCategory(NailActivitySelectableItemType.NailColors);
    private void OnFingerCompleteClick() => UpdateUiByButtonCategory(NailActivitySelectableItemType.Nails);
    private void OnHandChanged() => shouldTakePhotoBeforeLeaving = true;

    private void OnDryStroke()
    {
        // Hints at the tray only when it holds polish and nothing like a wipe or a photo is
        // running.
        if (currentItemTypeOpened == NailActivitySelectableItemType.NailColors && !inputBlocker.Active) scroll.Hop();
    }

    // ---- things

    private void OnItemButtonClick(NailActivityItemButton button)
    {
        // Three ways: what is unlocked is chosen at once, an ad item offers its film, and the rest
        // costs coins. If TryPay refuses, nothing is unlocked or put on.
        NailActivityItemData item = button.Data;
        if (button.IsUnlocked)
        {
            if (item.LockType == NailItemLockTypes.Free) PlayerDataManager.Instance.UnlockNailItem(item.ItemType, item.Name);
            Choose(button);
        }
        else if (item.Payment == Payment.Film) TryShowAd(button);
        else if (coinsBar.TryPay(item.Price))
        {
            UISounds.ClothBuy.Play();
            // An ad item gets here when its Payment is not Film just now, so the event tells that
            // it was paid with coins instead.
            Own(item, item.LockType == NailItemLockTypes.Ad ? "bought_nail_object_with_no_ads" : "bought_nail_object_with_coins");
            ShowOwned(button);
        }
    }

    private void TryShowAd(NailActivityItemButton button)
    {
        // Held apart from the button, because the list reuses its cells: the item tapped is the
        // one unlocked, even if the cell shows another when the film ends.
        NailActivityItemData item = button.Data;
        TryShowAd(AdLocation.KEYWORD_TOOL_UNLOCK, NAIL_ACTIVITY_EVENT_GROUP_NAME, item.Name, () => Own(item, "bought_nail_object_with_ad"), () =>
        {
            if (button.Data == item) ShowOwned(button); // another tab may have it by now
        });
    }

    private static void Own(NailActivityItemData item, string category)
    {
        PlayerDataManager.Instance.UnlockNailItem(item.ItemType, item.Name);
        AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.NailActivity, NAIL_ACTIVITY_EVENT_GROUP_NAME, category, item.ItemType.ToString(), item.Name);
    }

    private void ShowOwned(NailActivityItemButton button)
    {
        button.ShowLock(isUnlocked: true);
        Choose(button);
    }

    /// <summary>On it goes; and off again, if it was chosen already.</summary>
    private void Choose(NailActivityItemButton button)
    {
        NailActivityItemData item = button.Data;
        // False means the tap took back the earlier choice, and each branch below undoes instead
        // of applies.
        bool isChosen = scroll.TrySwitchItemSelection(button);
        // The |= can only bring the pad back; taking a thing off does not hide it.
        buttonCleanPad.Object.Active |= isChosen && IsFingerShown;
        // Polish changes nothing on the nail yet, it only readies the brush. The early return also
        // skips the mirror's reaction.
        if (item is NailColorData polish)
        {
            if (isChosen) drawing.SetDrawingVariables(polish);
            else drawing.TryStopPaintingNail();
            return;
        }
        if (item is RingData ring)
        {
            if (isChosen) handUI.OpenRingSelection(ring);
            else handUI.CloseRingSelection();
        }
        else if (isChosen) handUI.ApplyItem(item);
        else handUI.RemoveItem(item.ItemType);
        if (isChosen) mirror.TrySetRandomReactionAnim();
    }

    /// <summary>Wipes off what the open tab has put on the nail, or everything from the hand. The pad beside the nail is away until something new is chosen.</summary>
    private void OnCleanPadClicked() => StartRoutine(Clean(currentItemTypeOpened));

    private IEnumerator<Wait> Clean(NailActivitySelectableItemType type)
    {
        // Blocks taps until the wipe is done and makes OnFrame ignore the back key, which keeps
        // the tab from being changed meanwhile.
        inputBlocker.Active = true;
        buttonCleanPad.Object.Active = false;
        drawing.TryStopPaintingNail();
        UISounds.ButtonClick.Play();
        SoundController sound = SoundController.Instance!;
        PlayedSound? wiping = sound.PlayMinigameSound(MinigameSounds.EraseLoop, WIPING_VOLUME, _isLooping: true, _customPitch: WIPING_PITCH);
        Vector2 reach = type == NailActivitySelectableItemType.Nails ? overHand : overNail;
        wipingPad.Object.Active = true;
        // Three full sways from top to bottom. On a nail the pad starts at (130, 190), is at
        // (-130, 0) halfway, and ends at (130, -190).
        Tween.Value(0, 1, WIPING_TIME, way => wipingPad.AnchoredPosition = reach * new Vector2(MathF.Cos(way * WIPES * MathF.Tau), 1 - 2 * way), wipingPad);
        // Runs at 0, 0.12 and so on to 0.72, seven bursts; their waits add up to about 0.84
        // seconds, so the 0.75 second movement is over before the pad is hidden.
        for (float time = 0; time < WIPING_TIME; time += SPARKLE_GAP)
        {
            cleaningParticles.SpawnParticlesAtLocation(wipingPad.WorldPosition, Color.White);
            yield return Wait.Seconds(SPARKLE_GAP);
        }
        wipingPad.Object.Active = false;
        // Taken off only now, when the pad has passed over it. The tray forgets the choice too, or
        // the next tap on the same thing would count as putting it back.
        scroll.TryDeselectSelectedButton();
        handUI.RemoveItem(type);
        sound.StopAudioSource(wiping);
        inputBlocker.Active = false;
    }

    // ---- photos

    private void OnTakePictureClicked() => StartRoutine(TakePhoto(leavesAfterwards: false));
    private void OnTakePhotoClick() => StartRoutine(TakePhoto(leavesAfterwards: true));

    private IEnumerator<Wait> TakePhoto(bool leavesAfterwards)
    {
        inputBlocker.Active = true;
        // Remembered so that the old state returns after the photo, instead of always switching
        // the choice on.
        bool canChooseNail = handUI.CanChooseNail;
        handUI.LetChooseNail(false);
        yield return Wait.Seconds(BEFORE_PHOTO);
        // Cleared before the photo, which is saved as soon as StartPhotoActions runs; a change
        // reported after this sets it again.
        shouldTakePhotoBeforeLeaving = false;
        yield return Wait.For(photoMaker.StartPhotoActions(handUI.Wears, skin));
        inputBlocker.Active = false;
        handUI.LetChooseNail(canChooseNail);
        if (leavesAfterwards) OnHomeClick();
    }

    // ---- she goes

    private bool HasUnseenHand => shouldTakePhotoBeforeLeaving && handUI.Wears.HasAnyDecorations();

    /// <summary>The back key does what the button for the way back does, so that nobody loses a hand unasked.</summary>
    public override void OnFrame()
    {
        // The order matters. On the hand with nothing unseen the key is left untaken, for whatever
        // handles it next. TakeBack comes before the blocker, so a press during a wipe or photo is
        // used up and does not lead out.
        if (!uiObjects.Active || !IsFingerShown && !HasUnseenHand || !Touches.TakeBack() || inputBlocker.Active) return;
        if (IsFingerShown) OnFingerCompleteClick();
        else TryGoHome();
    }

    /// <summary>
    /// An unphotographed hand with decorations opens the popup, whose two buttons lead to
    /// OnHomeClick, or to TakePhoto and then out.
    /// </summary>
    private void TryGoHome()
    {
        if (!HasUnseenHand)
        {
            OnHomeClick();
            return;
        }
        takePhotoPopUp.Object.Active = true;
        takePhotoPopUp.hand.ShowHand(skin);
        takePhotoPopUp.hand.ShowAll(handUI.Wears, drawing.PaintOf);
    }

    private void OnHomeClick()
    {
        // Home button, popup and photo all end here; the flag lets only the first through, so
        // Leave is started once.
        if (IsLeaving) return;
        IsLeaving = true;
        uiObjects.Active = false;
        handUI.LetChooseNail(false);
        GlobalMessage.Instance.OrNone?.HideMessage();
        UISounds.ClothApprove.Play();
        StartRoutine(Leave());
    }

    private IEnumerator<Wait> Leave()
    {
        mirror.TrySetRandomReactionAnim();
        yield return Wait.Seconds(BEFORE_LEAVING);
        GoHome(nameof(Scenes.NailActivity), COVER_DELAY);
    }

    /// <summary>Only photos are kept.</summary>
    protected override void Save() => HandItemDataController.DeleteTemporaryFiles();
}
