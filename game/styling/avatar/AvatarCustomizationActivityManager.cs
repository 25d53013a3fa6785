/*
 * Runs the screen where the avatar princess gets her features and clothes, from loading her items
 * to going home. Start loads both item managers, fills in missing basics and shows the egg on the
 * first visit or the tools on later ones; hatching leads to the same tools. Taps in the lists
 * arrive through OpenTab and OnItemClick, and a changed look ends in Refresh, which saves and
 * redraws it. A costume is noted in both princessClothesManager and
 * avatarCustomizationItemManager, so the two must be changed together.
 */
using System.Globalization;

/// <summary>Here the child makes a princess of her own, who then lives in the castle.</summary>
public sealed class AvatarCustomizationActivityManager : StylingActivity
{
    private const PrincessType AVATAR_PRINCESS = PrincessType.avatar;
    private const string AVATAR_PRINCESS_DEFAULT_SKIN = "Skin4", AVATAR_PRINCESS_DEFAULT_EYES = "Eyes17", AVATAR_PRINCESS_DEFAULT_EYEBROWS = "Eyebrows3";
    private const string FIRST_TIME_AVATAR_ENTRY_KEY = "FirstAvatarEntry", FIRST_COINS_KEY = "FirstAvatarEntryWithNoAds", REWARDED_AD_STRING = "avatar", AVATAR_ACTIVITY_EVENT_GROUP_NAME = "avatar_activity";
    private const int SCALE_IN_ITEM_COUNT = 6;
    private const float PANEL_SCALE_IN_DURATION = 0.25f, START_FADE_OUT_DURATION = 0.8f, TAB_FADE = 0.1f, TAB_FADE_DURATION = 0.15f, COVER_DELAY = 0.15f, EGG_SIZE = 0.69f, GROWING_TIME = 0.6f;

    public SkeletonRenderer princessSkeleton = null!;
    public PrincessAnimationsList princessAnimations = null!;
    public AvatarEgg avatarEgg = null!;
    public AvatarCustomizationItemManager avatarCustomizationItemManager = null!;
    public PrincessClothesManager princessClothesManager = null!;
    public DressUpAnimationsController dressUpAnimationsController = null!;
    public SceneObject uiObjects = null!;
    public Button btnHome = null!, btnRemoveAllClothes = null!;
    public ActivityCameraController cameraController = null!;
    public List<AvatarItemTypeCameraZoom> cameraZoomInDataForItemTypes = [];
    public RewardsData rewards = null!;
    public AvatarCustomizationItemTypeScroll typeScroll = null!;
    public AvatarCustomizationItemScroll itemScroll = null!;

    /// <summary>
    /// How often each item was put on during this visit, by name. PutOn counts, ReportVisit reads;
    /// taking things off is not counted.
    /// </summary>
    private readonly Dictionary<string, int> tried = [];
    /// <summary>
    /// Set once both managers are loaded and the defaults are in. Until then Save returns at once,
    /// so that leaving early does not write a look that was never loaded.
    /// </summary>
    private bool isReady;

    /// <summary>What the open tab lists.</summary>
    public IReadOnlyList<AvatarCustomizationItemType> CurrentTypes { get; private set; } = [];

    private static PrincessSkinsManager Skins => PrincessSkinsManager.Instance;
    private IReadOnlyDictionary<AvatarCustomizationItemType, string> Selection => avatarCustomizationItemManager.CurrentItems;

    // ---- she comes

    public override void OnEnabled()
    {
        uiObjects.Active = false;
        coinsBar.OnCoinsBarClick?.Add(WatchAdPopup.Offer);
        btnHome.Clicked.Add(OnHomeClick);
        btnRemoveAllClothes.Clicked.Add(OnRemoveAllClothesClick);
        avatarEgg.OnEggHatched += OnEggHatched;
        // These two callbacks are assigned and not added, so enabling again replaces them and
        // OnDisabled has nothing to remove.
        itemScroll.OnDataReload = () => itemScroll.ScaleButtonsIn(SCALE_IN_ITEM_COUNT);
        typeScroll.OnInitComplete = () => typeScroll.ScaleButtonsIn(SCALE_IN_ITEM_COUNT);
        // The back key does not pass through OnHomeClick, so saving has to be hooked in here as
        // well.
        Transition.OnLeavingByBackKey.Add(Save);
    }

    public override void OnDisabled()
    {
        coinsBar.OnCoinsBarClick?.Remove(WatchAdPopup.Offer);
        btnHome.Clicked.Remove(OnHomeClick);
        btnRemoveAllClothes.Clicked.Remove(OnRemoveAllClothesClick);
        avatarEgg.OnEggHatched -= OnEggHatched;
        // The transition controller may already be gone when the scene is taken down, hence
        // OrNone.
        Transition.OrNone?.OnLeavingByBackKey.Remove(Save);
    }

    public override void OnStarted() => StartRoutine(Start());

    private IEnumerator<Wait> Start()
    {
        MusicController.Instance.OrNone?.PlayMusic(Track.Avatar);
        FirstVisitGift.TryGive(FIRST_COINS_KEY, rewards.FirstAvatarBonusCoins);
        TempDataManager journey = TempDataManager.Instance;
        journey.PrincessSelectedForActivity = AVATAR_PRINCESS;
        fade.Color = Color.Black;
        while (AssetBundleLoader.Instance is { InitComplete: false }) yield return Wait.NextFrame;

        // Reached when the bundle loader is done, or at once where there is none. The clothes are
        // loaded before NoteCostume, which works from the clothes manager.
        princessClothesManager.LoadItemsData(AVATAR_PRINCESS);
        avatarCustomizationItemManager.LoadItemsData();
        avatarCustomizationItemManager.NoteCostume(princessClothesManager);
        SetDefault(AvatarCustomizationItemType.Skin, AVATAR_PRINCESS_DEFAULT_SKIN);
        SetDefault(AvatarCustomizationItemType.Eyes, AVATAR_PRINCESS_DEFAULT_EYES);
        SetDefault(AvatarCustomizationItemType.Eyebrows, AVATAR_PRINCESS_DEFAULT_EYEBROWS);
        avatarCustomizationItemManager.SelectedItemsUpdated();
        PrincessLooks.Dress(AVATAR_PRINCESS, princessSkeleton);
        princessAnimations.Init();
        coinsBar.SetCoins(PlayerDataManager.Instance.Coins);
        if (!AnalyticsWrapper.TryTrackFirstEntry(AVATAR_ACTIVITY_EVENT_GROUP_NAME, journey.EntryTypeToActivity))
            AnalyticsWrapper.TryTrackEntry(AnalyticsEventGroups.AvatarActivity, AVATAR_ACTIVITY_EVENT_GROUP_NAME, journey.EntryTypeToActivity);
        // Cleared only after both tracking calls above could read it, so the next visit does not
        // inherit this way of entry.
        journey.EntryTypeToActivity = ActivityEntryType.NotSpecified;
        isReady = true;
        // A missing entry counts as the first visit. The flag is cleared right away and not on
        // hatching, so whoever leaves with the egg still closed finds the tools next time.
        bool isFirst = SavedDataHelper.GetBool(FIRST_TIME_AVATAR_ENTRY_KEY, true);
        SavedDataHelper.SetBool(FIRST_TIME_AVATAR_ENTRY_KEY, false);
        avatarEgg.Object.Active = avatarEgg.tap.Object.Active = isFirst;
        // The cover stays until the skeleton's pages have arrived.
        yield return Wait.For(SkeletonPages.Arrive());

        Transition.HideLoadingScreen(0, true);
        Fade(0, START_FADE_OUT_DURATION);
        // Shrunk to fit the egg. OnEggHatched divides by the same EGG_SIZE: a scale of 1 becomes
        // 0.69, and 0.69 / 0.69 is 1 again.
        if (isFirst) princessSkeleton.Transform.LocalScale *= EGG_SIZE;
        else ShowTools();
    }

    /// <summary>
    /// Fills a type only while nothing is selected for it, so it must run after LoadItemsData;
    /// earlier, the default would be taken for a missing choice.
    /// </summary>
    private void SetDefault(AvatarCustomizationItemType type, string name)
    {
        if (!Selection.ContainsKey(type)) avatarCustomizationItemManager.RegisterAnEmptyItem(type, name);
    }

    private void OnEggHatched()
    {
        Tween.Scale(princessSkeleton.Transform, princessSkeleton.Transform.LocalScale / EGG_SIZE, GROWING_TIME).With(Ease.OutBack);
        ShowTools();
    }

    private void ShowTools()
    {
        // If she is already leaving, the tools stay hidden.
        uiObjects.Active = !IsLeaving;
        dressUpAnimationsController.Begin(princessAnimations);
        princessAnimations.Actions.Loop(princessAnimations.AnimationsData.VFX);
        dressUpAnimationsController.StartPlayIdles(instant: false);
        // Set before the lists are built: the type list compares its tabs with CurrentTypes, and
        // LoadItems reads it.
        CurrentTypes = typeScroll.buttonDataHolder.ButtonData[0].Types;
        foreach (CustomizationScrollBase list in (ReadOnlySpan<CustomizationScrollBase>)[typeScroll, itemScroll])
        {
            list.Transform.LocalScale = Vector3.Zero;
            Tween.Scale(list.Transform, 1, PANEL_SCALE_IN_DURATION);
        }
        typeScroll.Init();
        LoadItems();
        btnRemoveAllClothes.ToggleAnimated(WearsClothes);
    }

    private void ZoomCamera(AvatarCustomizationItemType type)
    {
        // A type without an entry leaves the camera where it is.
        if (cameraZoomInDataForItemTypes.Find(each => each.type == type) is { } zoom) cameraController.ZoomCamera(zoom.cameraPos.X, zoom.cameraPos.Y, zoom.cameraPos.Z, zoom.fieldOffView);
    }

    // ---- the lists

    public void OpenTab(IReadOnlyList<AvatarCustomizationItemType> types)
    {
        // Compares the list objects and not their contents, so tabs must pass on the very list
        // they hold.
        if (types == CurrentTypes) return;
        CurrentTypes = types;
        foreach (AvatarCustomizationItemTypeButton tab in typeScroll.TypeButtons) tab.Interactable = tab.Types != types;
        // The items are swapped when the screen has reached the slight dark of TAB_FADE. LoadItems
        // reads CurrentTypes only then, so it lists the tab chosen last. The camera follows the
        // first type of the tab alone.
        Fade(TAB_FADE, TAB_FADE_DURATION, () =>
        {
            LoadItems();
            ZoomCamera(types[0]);
            Fade(0, TAB_FADE_DURATION);
        });
    }

    /// <summary>
    /// The sort is stable: items with the same Order keep the sequence in which they were loaded.
    /// </summary>
    private void LoadItems() => itemScroll.InitWithData([.. AvatarSkinsCacheManager.Instance.LoadCustomizationItemsByTypes(CurrentTypes).OrderBy(static item => item.Order)], Worn);

    /// <summary>The chosen one of the open list. A costume under another dress, as older saved games have it, can be chosen anew.</summary>
    private string? Worn => CurrentTypes.Contains(AvatarCustomizationItemType.Costumes) && princessClothesManager.IsHidden(ClothType.Costume) ? null
        : CurrentTypes.Select(type => Selection.GetValueOrDefault(type)).FirstOrDefault(static name => name is not null);

    public void OnItemClick(CustomizationItemDataBase<AvatarCustomizationItemType> item, bool isUnlocked)
    {
        // Four cases: the entry that takes off, an item that is owned, one paid for with a film
        // and one paid for with coins. With any other payment nothing is put on.
        if (item.IsRemoveEntry) Remove(item.Type);
        else if (isUnlocked)
        {
            // Free items have no purchase that would record them, so using one does it.
            if (item.UnlockType == CustomizationItemUnlockType.Unlocked) PlayerDataManager.Instance.UnlockAvatarCustomizationItem(item.Type, item.Name);
            PutOn(item);
        }
        else if (item.UnlockType.Payment == Payment.Film) TryShowAd(item);
        else if (item.UnlockType.Payment == Payment.Coins) TryBuyItem(item);
        // Runs in all cases, also after a refused payment or while the film is still to come; Worn
        // then yields the old choice and the mark goes back to it.
        itemScroll.ShowAsWorn(Worn);
        // The tab keeps its badge as long as one item in the open list is still new.
        if (!itemScroll.ButtonData.Any(AvatarCustomizationItemButton.IsNew)) typeScroll.TypeButtons.FirstOrDefault(tab => tab.Types == CurrentTypes).OrNone?.ClearNotification();
    }

    private void TryBuyItem(CustomizationItemDataBase<AvatarCustomizationItemType> item)
    {
        // Without enough coins nothing is owned, reported or put on.
        if (!coinsBar.TryPay(item.Price)) return;
        UISounds.ClothBuy.Play();
        // An item of the Ad type can get here when its Payment is Coins; it is reported under a
        // category of its own.
        Own(item, item.UnlockType == CustomizationItemUnlockType.Ad ? "bought_avatar_item_with_no_ads" : "bought_avatar_item_with_coins");
        ShowOwned(item);
    }

    /// <summary>
    /// OnItemClick refreshed the mark without waiting for the film, so it is set again once the
    /// item is on.
    /// </summary>
    private void TryShowAd(CustomizationItemDataBase<AvatarCustomizationItemType> item) => TryShowAd(AdLocation.KEYWORD_DRESS_UP_ITEM, REWARDED_AD_STRING, item.Name,
        () => Own(item, "bought_avatar_item_with_ad"), () =>
        {
            ShowOwned(item);
            itemScroll.ShowAsWorn(Worn);
        });

    /// <summary>
    /// Static because the ad's callback may call it after this component is gone; it must not touch
    /// anything in the scene.
    /// </summary>
    private static void Own(CustomizationItemDataBase<AvatarCustomizationItemType> item, string category)
    {
        Report(category, item.Name);
        PlayerDataManager.Instance.UnlockAvatarCustomizationItem(item.Type, item.Name);
    }

    private void ShowOwned(CustomizationItemDataBase<AvatarCustomizationItemType> item)
    {
        // Where no button matches, the item is put on all the same.
        foreach (AvatarCustomizationItemButton button in itemScroll.Buttons)
            if (button.IsSameButton(item)) button.Unlock();
        PutOn(item);
    }

    // ---- how she looks

    private void PutOn(CustomizationItemDataBase<AvatarCustomizationItemType> item)
    {
        UISounds.ClothPutOn.Play();
        SkinColorType color = SkinColorType.None;
        if (item is AvatarCostumeData costume)
        {
            // Checked before anything is taken off, so a costume without parts leaves her as she
            // was, and it is not counted as tried.
            if (costume.GetClothData().Count == 0)
            {
                Log.Warning($"No cloth data found for the selected item: {item.Name}");
                return;
            }
            // What is in the way goes first and the parts follow; the other way round, the removal
            // could take new parts off again.
            TakeOffOutfit();
            princessClothesManager.TryRemoveItems(costume.ClothesToRemoveOnEquip, ignoreCache: false);
            foreach (ClothData cloth in costume.GetClothData())
            {
                // Room is made before the part is registered, and only if its skin is found. The
                // part itself is added either way.
                if (ClothSkinsCacheManager.FindSkin(cloth.Name) is { } look) princessClothesManager.MakeRoom(cloth.Type, look);
                princessClothesManager.RegisterAnItem(cloth);
                princessClothesManager.AddItem(cloth);
            }
            // After its parts the costume itself is noted, by name only, under its own ClothType.
            princessClothesManager.RegisterAnEmptyItem(costume.ClothType, costume.Name);
        }
        else if (item is AvatarSkinData skin) color = skin.Skin;
        // Only this kind of data is both registered and added; anything else is merely noted as
        // selected.
        if (item is AvatarCustomizationItemData face)
        {
            avatarCustomizationItemManager.RegisterAnItem(face);
            avatarCustomizationItemManager.AddItem(face);
        }
        else avatarCustomizationItemManager.RegisterAnEmptyItem(item);
        Refresh(color);
        dressUpAnimationsController.PlayAnimationByCustomizationItem(item.Type);
        tried[item.Name] = tried.GetValueOrDefault(item.Name) + 1;
    }

    private void Remove(AvatarCustomizationItemType type)
    {
        UISounds.ClothTakeOff.Play();
        if (type == AvatarCustomizationItemType.Costumes)
        {
            // A costume is known to both managers, so both must forget it. Otherwise the list
            // would still mark it as worn.
            avatarCustomizationItemManager.UnRegisterAnItem(type);
            princessClothesManager.TryRemoveItem(ClothType.Costume, ignoreCache: false);
        }
        else avatarCustomizationItemManager.TryRemoveItem(type, ignoreCache: false);
        Refresh(SkinColorType.None);
    }

    private void OnRemoveAllClothesClick()
    {
        TakeOffOutfit();
        princessClothesManager.RemoveAllItems(ignoreCache: false);
        // Also clears the costume from the avatar's own selection, and brings the sound and the
        // single Refresh for everything taken off above.
        Remove(AvatarCustomizationItemType.Costumes);
        itemScroll.ShowAsWorn(Worn);
    }

    /// <summary>
    /// Does not call Refresh itself; both callers get there later.
    /// </summary>
    private void TakeOffOutfit()
    {
        Skins.TryRemoveAllPossibleAttachments(AVATAR_PRINCESS);
        princessClothesManager.UnRegisterAnItem(ClothType.Outfit);
    }

    /// <summary>
    /// Looks at clothes alone, so a face or hair does not bring up the button that takes everything
    /// off.
    /// </summary>
    private bool WearsClothes => princessClothesManager.CurrentItems.Count > 0;

    /// <summary>Her body, then what she wears, then her face and hair. The look is written at once: the game may end at any time.</summary>
    private void Refresh(SkinColorType color)
    {
        SaveLook();
        Skins.RefreshCustomizationSkin(AVATAR_PRINCESS, color);
        // Without a customization skin the clothes are skipped, while face and make-up are still
        // refreshed.
        if (Skins.GetPrincessCustomizationSkin(AVATAR_PRINCESS) is { } skin) princessClothesManager.RefreshSkinsFromCache(skin);
        AvatarSkinsManager.Instance.RefreshCustomizationSkin(Selection);
        MakeUpSkinsManager.Instance.TryInitPrincessFullMakeUp(AVATAR_PRINCESS);
        btnRemoveAllClothes.ToggleAnimated(WearsClothes);
    }

    // ---- she goes

    private void OnHomeClick()
    {
        if (IsLeaving) return;
        IsLeaving = true;
        // CoverSlip returns true only when it has just added her default clothes, which then have
        // to be saved and drawn.
        if (CoverSlip(AVATAR_PRINCESS)) Refresh(SkinColorType.None);
        uiObjects.Active = false;
        ZoomCamera(AvatarCustomizationItemType.Skin);
        fade.Object.Active = true; // nothing can be touched any more
        GlobalMessage.Instance.OrNone?.HideMessage();
        UISounds.ClothApprove.Play();
        StartRoutine(Leave(dressUpAnimationsController.SayBye()));
    }

    private IEnumerator<Wait> Leave(TrackEntry bye)
    {
        // GoHome waits for the end of the goodbye. If the back key has started a transition by
        // then, GoHome does nothing.
        yield return Wait.For(bye);
        princessAnimations.Actions.PlayAnimation(princessAnimations.AnimationsData.Happy, loop: false);
        PrincessSounds.AnimalHappy.Play();
        GoHome(nameof(Scenes.AvatarCustomization), COVER_DELAY);
    }

    protected override void Save()
    {
        if (!isReady) return;
        ReportVisit();
        SaveLook();
    }

    private void SaveLook()
    {
        princessClothesManager.SaveSkinData();
        avatarCustomizationItemManager.SaveSkinData();
    }

    // ---- statistics

    private static void Report(string category, string action, string? label = null) =>
        AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.AvatarActivity, AVATAR_ACTIVITY_EVENT_GROUP_NAME, category, action, label);

    private void ReportVisit()
    {
        string final = "";
        foreach ((int i, CustomizationTypeButtonData<AvatarCustomizationItemType> tab) in typeScroll.buttonDataHolder.ButtonData.Index())
        {
            // Sorted by the number in the name, so that Eyes2 comes before Eyes10 and a count's
            // place tells its item. Three items of which the second was tried three times give
            // "0;3;0;".
            int[] counts = [.. AvatarSkinsCacheManager.Instance.LoadCustomizationItemsByTypes(tab.Types).Where(static item => !item.IsRemoveEntry).OrderBy(static item => NumberOf(item.Name))
                .Select(item => tried.GetValueOrDefault(item.Name))];
            if (counts.Sum() > 0) Report("tried_custom_items", tab.Name, string.Concat(counts.Select(static count => $"{count};")));
            // Only a choice made in this visit counts. If tab 2 ends with a freshly chosen Eyes17
            // it adds "2,17;", and if its selection was not touched it adds "2,0;".
            string? last = tab.Types.Select(type => Selection.GetValueOrDefault(type)).FirstOrDefault(name => name is not null && tried.ContainsKey(name));
            final += $"{i},{(last is null ? 0 : NumberOf(last))};";
        }
        Report("final_custom_items", final);
    }

    /// <summary>
    /// Takes the first run of digits: "Eyes17" gives 17 and "Skin4" gives 4. A name without digits,
    /// or with a number too large for an int, gives 0.
    /// </summary>
    private static int NumberOf(string name) =>
        int.TryParse([.. name.SkipWhile(static letter => !char.IsAsciiDigit(letter)).TakeWhile(char.IsAsciiDigit)], NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
