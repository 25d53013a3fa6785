using System.Globalization;
using System.Text;

/// <summary>The room where one horse is dressed. Whatever it puts on is saved at once and seen on the ranch.</summary>
public sealed class HorseDressUpController : Component
{
    private const HorseType SELECTED_HORSE = HorseType.mint;
    private const string EVENT_GROUP_NAME = "ranch_horse_dress_up";
    private const float REACTION = 1 / 6f, SHOW_TIME = 0.55f, HIDE_TIME = 0.25f;

    public SkeletonRenderer horseSkeleton = null!;
    public HorseAnimationsList horseAnimationsList = null!;
    public HorseHairController horseHairController = null!;
    public HorseItemsManager horseItemsManager = null!;
    public Button btnHome = null!, btnRemoveAllClothes = null!;
    public HorseDressUpCustomizationPanel scrollPanel = null!;
    public CoinsBar coinsBar = null!;

    private SpineAnimationsController spineAnimationsController = null!;
    private bool isShowingAd, isLeaving;

    /// <summary>For each tab how often each of its things was put on, by the number in its name.</summary>
    private readonly List<int[]> triedItems = [];
    /// <summary>For each tab the number of what was put on last; 0 for nothing.</summary>
    private readonly List<int> finalItems = [];

    private IReadOnlyList<CustomizationTypeButtonData<HorseDressUpCustomizationItemType>> Categories => scrollPanel.typeScroll.DataHolder.ButtonData;

    public override void OnStarted()
    {
        TempDataManager journey = TempDataManager.Instance;
        HorseType horse = journey.HorseSelectedForActivity == HorseType.None ? SELECTED_HORSE : journey.HorseSelectedForActivity;
        spineAnimationsController = new SpineAnimationsController(horseSkeleton.Skeleton);
        horseItemsManager.LoadItemsData(horse);
        HorseSkinsManager.Instance.SetCustomizationSkin(horse, horseSkeleton);
        horseHairController.Init(horse, horseSkeleton);
        spineAnimationsController.Loop(horseAnimationsList.HorseAnimationsData.HairIdle);
        spineAnimationsController.Loop(horseAnimationsList.HorseAnimationsData.MapIdle4);
        coinsBar.SetCoins(PlayerDataManager.Instance.Coins);
        coinsBar.OnCoinsBarClick?.Add(WatchAdPopup.Offer);
        btnHome.Clicked.Add(OnHomeClick);
        btnRemoveAllClothes.Clicked.Add(OnRemoveAllClothesClick);
        btnRemoveAllClothes.Object.Active = horseItemsManager.SelectedItems.Count > 0;
        foreach (CustomizationTypeButtonData<HorseDressUpCustomizationItemType> category in Categories)
        {
            triedItems.Add(new int[ItemsOf(category.Types).Count(static item => !item.IsRemoveEntry)]);
            finalItems.Add(0);
        }
        scrollPanel.Open();
        ActivityEntryType entry = journey.EntryTypeToActivity;
        if (!AnalyticsWrapper.TryTrackFirstEntry(EVENT_GROUP_NAME, entry)) AnalyticsWrapper.TryTrackEntry(AnalyticsEventGroups.HorseDressUp, EVENT_GROUP_NAME, entry);
        journey.EntryTypeToActivity = ActivityEntryType.NotSpecified;
        SceneTransitionController.instance.HideLoadingScreen(0, true);
    }

    // ---- what there is and what is worn

    /// <summary>All there is for some slots, in the order of their list.</summary>
    public List<HorseSingleClothData> ItemsOf(IReadOnlyList<HorseDressUpCustomizationItemType> types) =>
        [.. (AssetBundleLoader.Instance.OrNone?.LoadAllAssetsFromBundle<HorseSingleClothData>(AssetBundleType.horseclothes) ?? []).Where(item => types.Contains(item.Type)).OrderBy(static item => item.Order)];

    public string? WornOf(IReadOnlyList<HorseDressUpCustomizationItemType> types)
    {
        foreach (HorseDressUpCustomizationItemType type in types)
            if (horseItemsManager.SelectedItems.TryGetValue(type, out string? name)) return name;
        return null;
    }

    // ---- dressing

    public void HandleClothChange(HorseSingleClothData data)
    {
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ClothPutOn);
        horseItemsManager.AddItem(data);
        if (Chance.Happens(REACTION))
        {
            spineAnimationsController.PlayAnimation(horseAnimationsList.GetRandomReactionAnimation(), loop: false);
            spineAnimationsController.AddToPlaySequence(horseAnimationsList.HorseAnimationsData.MapIdle4, loop: true);
        }
        ShowRemoveAll(true);
        CountUse(data);
    }

    public void RemoveCloth(HorseSingleClothData data)
    {
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ClothTakeOff);
        horseItemsManager.TryRemoveItems(data.ItemsToRemoveOnEquip);
        finalItems[CategoryOf(data)] = 0;
        if (horseItemsManager.SelectedItems.Count == 0) ShowRemoveAll(false);
    }

    private void OnRemoveAllClothesClick()
    {
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ClothTakeOff);
        horseItemsManager.RemoveAllItems();
        for (int i = 0; i < finalItems.Count; i++) finalItems[i] = 0;
        scrollPanel.ShowWorn();
        ShowRemoveAll(false);
    }

    private void ShowRemoveAll(bool isShown)
    {
        SceneObject button = btnRemoveAllClothes.Object;
        if (button.Active == isShown) return;
        Tween.CancelAll(button);
        button.Active = true;
        button.Transform.LocalScale = isShown ? Vector3.Zero : Vector3.One;
        if (isShown) Tween.Scale(button.Transform, 1, SHOW_TIME).With(Ease.OutBounce);
        else Tween.Scale(button.Transform, 0, HIDE_TIME).OnComplete(() => button.Active = false);
    }

    // ---- getting something new

    public bool TryBuyCloth(HorseSingleClothData data)
    {
        if (PlayerDataManager.Instance.Coins < data.Price)
        {
            SoundController.Instance.OrNone?.PlayUISound(UISounds.NotEnough);
            coinsBar.CoinsNotEnough();
            return false;
        }
        coinsBar.RemoveCoins(data.Price);
        scrollPanel.UnlockCloth(data);
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ClothBuy);
        Track("bought_horse_dress_up_with_coins", data.Name);
        return true;
    }

    public void TryShowAd(HorseSingleClothData data)
    {
        if (isShowingAd) return;
        isShowingAd = true;
        AdViewer.TryPlayAdRewarded(AdLocation.KEYWORD_DRESS_UP_ITEM, wasWatched =>
        {
            isShowingAd = false;
            if (!wasWatched) return;
            Track("bought_horse_dress_up_cloth_with_ad", data.Name);
            scrollPanel.UnlockCloth(data);
        }, "horseDressUpClothItem", data.Name);
    }

    // ---- statistics

    private static void Track(string category, string action, string? label = null) =>
        AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.HorseDressUp, EVENT_GROUP_NAME, category, action, label);

    private int CategoryOf(HorseSingleClothData data)
    {
        for (int i = 0; i < Categories.Count; i++)
            if (Categories[i].Types.Contains(data.Type)) return i;
        return 0;
    }

    private void CountUse(HorseSingleClothData data)
    {
        int category = CategoryOf(data), number = NumberOf(data.Name);
        finalItems[category] = number;
        if (number > 0 && number <= triedItems[category].Length) triedItems[category][number - 1]++;
    }

    /// <summary>The digits of its name; -1 without any.</summary>
    private static int NumberOf(string name) =>
        int.TryParse([.. name.SkipWhile(static letter => !char.IsAsciiDigit(letter)).TakeWhile(char.IsAsciiDigit)], NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : -1;

    private void TrackVisit()
    {
        StringBuilder worn = new();
        for (int i = 0; i < Categories.Count; i++)
        {
            if (triedItems[i].Sum() > 0) Track("tried_custom_items", Categories[i].Name, string.Concat(triedItems[i].Select(static count => $"{count};")));
            worn.Append(CultureInfo.InvariantCulture, $"{i},{finalItems[i]};");
        }
        Track("final_custom_items", worn.ToString());
    }

    // ---- leaving

    private void OnHomeClick()
    {
        if (isLeaving) return;
        isLeaving = true;
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ClothApprove);
        SceneTransitionController.instance.OnScreenShown += SaveAndExit;
        SceneTransitionController.instance.ShowLoadingScreen(true, 0, Scenes.None);
        MusicController.Instance.OrNone?.StopCurrentTrack();
    }

    private void SaveAndExit()
    {
        SceneTransitionController.instance.OnScreenShown -= SaveAndExit;
        TrackVisit();
        AdViewer.TryPlayAdInterstitial(static () => SceneTransitionController.instance.StartSceneLoad(Scenes.HorseRanch, Scenes.HorseDressUp), nameof(Scenes.HorseDressUp), nameof(Scenes.HorseRanch));
    }
}
