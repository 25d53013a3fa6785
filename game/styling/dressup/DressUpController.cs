/*
 * Runs the dressing stage from arrival to departure. OnEnabled binds the buttons, then the Start
 * routine takes the princess from the journey, loads her saved items, shows her and lifts the
 * black cover before the controls appear. After that, public methods buy, unlock and list clothes,
 * while changes to what she wears end in FinishLook. These paths share CurrentPrincess and
 * princessClothesManager, which are ready only once Start has filled them. She leaves by the home
 * button, which sets IsLeaving and plays a goodbye, or by the back key, which calls Save directly.
 */
using KamoKIDS;

/// <summary>A princess on a stage, and everything that she can wear. Each tap changes her at once; at home she keeps it on.</summary>
public sealed partial class DressUpController : StylingActivity
{
    private const float FADE_IN_OUT_DURATION = 0.8f, CATEGORY_FADE_TIME = 0.15f, CATEGORY_FADE = 0.1f, COVER_DELAY = 0.15f;
    private const string FIRST_DRESS_UP_KEY = "FirstDressUp";

    public PrincessDressUpType princessDressUpType;
    /// <summary>Comes when nobody was chosen.</summary>
    public PrincessType defaultPrincessSkin = PrincessType.baroque;
    /// <summary>Part of the keys of the tabs' badges.</summary>
    public string dressUpSceneId = "";
    public SkeletonRenderer princessSkeleton = null!;
    public PrincessAnimationsList princessAnimations = null!;
    public PrincessClothesManager princessClothesManager = null!;
    public AvatarCustomizationItemManager avatarItemManager = null!;
    public DressUpAnimationsController dressUpAnimationsController = null!;
    /// <summary>Shown only while she is dressed.</summary>
    public List<SceneObject> uiObjects = [];
    public Button btnHome = null!, btnRemoveAllClothes = null!;
    public ClothesPanelController clothesPanel = null!;
    public WatchAdPopup getCoinsPopup = null!;
    public DefaultClothesDisplay defaultClothesDisplay = null!;
    public RewardsData rewards = null!;
    /// <summary>For testers. There may be none.</summary>
    public Button? cheatButton;

    public string DressUpSceneId => dressUpSceneId;
    /// <summary>
    /// Stays at the enum's default until Start sets it from the journey.
    /// </summary>
    public PrincessType CurrentPrincess { get; private set; }
    public PrincessClothesManager PrincessClothesManager => princessClothesManager;

    protected override Scenes Home => princessDressUpType == PrincessDressUpType.Ranch ? Scenes.HorseRanch : base.Home;
    private bool IsAvatar => CurrentPrincess == PrincessType.avatar;

    // ---- she comes

    public override void OnCreated() => ClothSkinsCacheManager.Instance.SetClothesFolder(princessDressUpType);

    public override void OnEnabled()
    {
        // The controls stay hidden until the fade at the end of Start, because a tap before that
        // would meet a princess whose items are not loaded.
        foreach (SceneObject part in uiObjects) part.Active = false;
        coinsBar.OnCoinsBarClick?.Add(OnCoinsBarClick);
        btnHome.Clicked.Add(OnHomeClick);
        btnRemoveAllClothes.Clicked.Add(OnRemoveAllClothesClick);
        // The back key does not pass through OnHomeClick, so the look and the statistics are saved
        // from here.
        Transition.OnLeavingByBackKey.Add(Save);
        if (cheatButton.IsAlive) cheatButton.Clicked.Add(CheatPutOnRandomClothes);
        DebugConsole.OnShow += TrySetCheatButtonVisibility;
        DebugConsole.OnHide += TrySetCheatButtonVisibility;
        // The console may already be open, and then OnShow would not tell of it.
        TrySetCheatButtonVisibility();
    }

    /// <summary>
    /// Mirrors OnEnabled: whatever is bound there has to be released here, or a second enabling
    /// would bind it twice.
    /// </summary>
    public override void OnDisabled()
    {
        coinsBar.OnCoinsBarClick?.Remove(OnCoinsBarClick);
        btnHome.Clicked.Remove(OnHomeClick);
        btnRemoveAllClothes.Clicked.Remove(OnRemoveAllClothesClick);
        Transition.OrNone?.OnLeavingByBackKey.Remove(Save);
        if (cheatButton.IsAlive) cheatButton.Clicked.Remove(CheatPutOnRandomClothes);
        // These events are static, so a handler left on them would keep this controller in memory
        // and still be called after it is gone.
        DebugConsole.OnShow -= TrySetCheatButtonVisibility;
        DebugConsole.OnHide -= TrySetCheatButtonVisibility;
    }

    public override void OnStarted() => StartRoutine(Start());

    /// <summary>
    /// The order matters: the princess is chosen first, her items are loaded next, and only then is
    /// anything shown or computed from them. Black covers the stage throughout.
    /// </summary>
    private IEnumerator<Wait> Start()
    {
        if (princessDressUpType != PrincessDressUpType.Ranch)
            MusicController.Instance.OrNone?.PlayMusic(princessDressUpType == PrincessDressUpType.MainRoomYear2000 ? Track.DressUpYear2000 : Track.DressUp);
        if (princessDressUpType == PrincessDressUpType.MainRoomRegular) FirstVisitGift.TryGive(FIRST_DRESS_UP_KEY, rewards.FirstDressUpBonusCoins);
        TempDataManager journey = TempDataManager.Instance;
        // The default is written back to the journey as well, so that both agree on who she is.
        if (journey.PrincessSelectedForActivity == PrincessType.None) journey.PrincessSelectedForActivity = defaultPrincessSkin;
        CurrentPrincess = journey.PrincessSelectedForActivity;
        fade.Color = Color.Black;
        fade.Object.Active = true;
        while (AssetBundleLoader.Instance is { InitComplete: false }) yield return Wait.NextFrame;

        // Must come before the loop, IsInOwnDress and the remove button below, which depend on
        // what she wears.
        princessClothesManager.LoadItemsData(CurrentPrincess);
        foreach ((ClothType type, string name) in princessClothesManager.CurrentItems)
            if (type != ClothType.Outfit) PlayerDataManager.Instance.UnlockCloth(type, name); // costumes from the avatar's machine cost nothing, also after they came off here
        // The avatar has a second store of items, which FinishLook also writes, so it has to be
        // loaded before the first change.
        if (IsAvatar) avatarItemManager.LoadItemsData();
        PrincessLooks.Show(CurrentPrincess, princessSkeleton);
        princessAnimations.Init();
        dressUpAnimationsController.Begin(princessAnimations);
        princessAnimations.Actions.Loop(princessAnimations.AnimationsData.VFX);
        coinsBar.SetCoins(PlayerDataManager.Instance.Coins);
        defaultClothesDisplay.Init(CurrentPrincess, !IsInOwnDress, this);
        // The same condition as in FinishLook, but set at once without animation, since the stage
        // is still dark.
        btnRemoveAllClothes.Object.Active = princessClothesManager.CurrentItems.Count > 0 || Skins.PrincessContainsDefaultClothes(CurrentPrincess);
        TrackEntry();
        // The loading screen and the black cover stay until this wait is over.
        yield return Wait.For(SkeletonPages.Arrive());

        Transition.HideLoadingScreen(0, true);
        Fade(0, FADE_IN_OUT_DURATION, () =>
        {
            // She may be sent away during the 0.8 seconds of the fade; the controls must then stay
            // hidden.
            if (IsLeaving) return;
            foreach (SceneObject part in uiObjects) part.Active = true;
            dressUpAnimationsController.StartPlayIdles(instant: false);
        });
    }

    // ---- what costs something

    public bool TryBuyCloth(ClothData data)
    {
        // Payment comes first: if it fails, nothing is unlocked or reported and the caller gets
        // false.
        if (!TryPay(data.Price)) return false;
        // An item meant to be unlocked by an ad can be paid for as well, and is reported under a
        // category of its own.
        TrackBought(data, data.UnlockType == CustomizationItemUnlockType.Ad ? "bought_dress_up_item_with_nod_ads" : "bought_dress_up_item_with_coins");
        Unlock(data);
        return true;
    }

    /// <summary>
    /// The price is the caller's and is not added up from the parts. Each part is unlocked singly,
    /// so it can also be worn without the set.
    /// </summary>
    public bool TryBuyClothSet(ClothSetData set, int price)
    {
        if (!TryPay(price)) return false;
        foreach (ClothData part in set.SetParts) Unlock(part);
        return true;
    }

    private bool TryPay(int price)
    {
        if (!coinsBar.TryPay(price)) return false;
        UISounds.ClothBuy.Play();
        return true;
    }

    /// <summary>
    /// PutOn wears the parts of a composite item one by one under their own types and names, so
    /// these are unlocked along with the whole. Only one level of parts is followed.
    /// </summary>
    private static void Unlock(ClothData data)
    {
        PlayerDataManager.Instance.UnlockCloth(data.Type, data.Name);
        foreach (ClothData part in data.GetClothData()) PlayerDataManager.Instance.UnlockCloth(part.Type, part.Name);
    }

    /// <param name="show">The player has it, and is still here.</param>
    public void TryShowAd(ClothData data, Action show) => TryShowAd(AdLocation.KEYWORD_DRESS_UP_ITEM, "dress_up", data.Name, () =>
    {
        TrackBought(data, "bought_dress_up_item_with_ad");
        Unlock(data);
    }, show);

    private void OnCoinsBarClick() => getCoinsPopup.TryShow();

    // ---- what the lists show

    /// <summary>Another tab: the list changes behind a breath of dark.</summary>
    public void ChangeClothType() => ChangeList(LoadSelectedType);
    public void OnSetButtonClick() => ChangeList(clothesPanel.LoadClothSets);

    /// <summary>
    /// The list is swapped in the callback, once the cover has reached 0.1 after 0.15 seconds;
    /// clearing takes another 0.15, so a change lasts about 0.3 seconds.
    /// </summary>
    private void ChangeList(Action change) => Fade(CATEGORY_FADE, CATEGORY_FADE_TIME, () =>
    {
        change();
        Fade(0, CATEGORY_FADE_TIME);
    });

    private void LoadSelectedType() => clothesPanel.LoadClothType(FindWorn(clothesPanel.CurrentTypes));

    /// <summary>The name of what is seen on her of these types, if it is anything. A look under another dress can be chosen anew.</summary>
    public string? FindWorn(IReadOnlyList<ClothType> types)
    {
        // Hidden items are passed over and the search goes on, so null can also mean that
        // something of these types is worn but covered.
        foreach ((ClothType type, string name) in princessClothesManager.CurrentItems)
            if (types.Contains(type) && !princessClothesManager.IsHidden(type)) return name;
        return null;
    }

    // ---- she goes

    private void OnHomeClick()
    {
        if (IsLeaving) return;
        // Set before anything else, so that a second tap returns above and a fade still running in
        // Start does not bring the controls back.
        IsLeaving = true;
        // FinishLook redraws and saves, which is needed here only when CoverSlip reports true.
        if (CoverSlip(CurrentPrincess)) FinishLook();
        btnHome.Interactable = false;
        foreach (SceneObject part in uiObjects) part.Active = false;
        fade.Object.Active = true; // nothing can be touched any more
        GlobalMessage.Instance.OrNone?.HideMessage();
        defaultClothesDisplay.Activate(false, changeVisual: false);
        UISounds.ClothApprove.Play();
        StartRoutine(JumpToExit(dressUpAnimationsController.SayBye()));
    }

    private IEnumerator<Wait> JumpToExit(TrackEntry bye)
    {
        // The happy clip and its sound wait for the goodbye, which they would otherwise cut into.
        yield return Wait.For(bye);
        princessAnimations.Actions.PlayAnimation(princessAnimations.AnimationsData.Happy, loop: false);
        PrincessSounds.AnimalHappy.Play();
        GoHome("DressUp", COVER_DELAY);
    }

    protected override void Save()
    {
        // Without this check, leaving during loading would report and save a look that was never
        // loaded for her.
        if (princessClothesManager.Princess != CurrentPrincess) return; // she has not even come
        TrackUsedClothes();
        TrackFinalClothes();
        if (CoverSlip(CurrentPrincess)) FinishLook();
        ClothSkinsCacheManager.Instance.CleanUnusedItemSkinsCache();
        // FinishLook saves too, but it runs only if CoverSlip returned true; this call covers the
        // other case.
        princessClothesManager.SaveSkinData();
    }
}
