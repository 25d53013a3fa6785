using System.Globalization;
using System.Text;

/// <summary>A room where a horse can put something on. Whatever it wears is saved at once and seen on the ranch.</summary>
public abstract class HorseDressingController : MinigameHorseAnimationControllerBase
{
    public HorseItemsManager horseItemsManager = null!;
    public Button btnRemoveAllClothes = null!;
    public HorseClothesPanel scrollPanel = null!;

    /// <summary>For each category how often each of its things was put on, by the number in its name.</summary>
    private readonly List<int[]> triedItems = [];
    /// <summary>For each category the number of what was put on last; 0 for nothing.</summary>
    private readonly List<int> finalItems = [];
    private List<HorseSingleClothData> clothes = [];

    /// <summary>The kinds of things there are here, as the statistics count them.</summary>
    protected abstract IReadOnlyList<CustomizationTypeButtonData<HorseDressUpCustomizationItemType>> Categories { get; }
    /// <summary>What the statistics call getting something to wear, and what an ad is asked for.</summary>
    protected abstract (string WithCoins, string WithAd, string AdAction) ClothEvents { get; }

    private IEnumerable<HorseDressUpCustomizationItemType> Slots => Categories.SelectMany(static category => category.Types);

    protected override IEnumerator<Wait> Read()
    {
        Task<List<HorseSingleClothData>> reading = AssetBundleLoader.Instance!.LoadAllBeside<HorseSingleClothData>(AssetBundleType.horseclothes);
        yield return Wait.Until(() => reading.IsCompleted);
        clothes = reading.Result;
    }

    protected override void Open()
    {
        horseItemsManager.LoadItemsData(Horse);
        HorseSkinsManager.Instance.SetCustomizationSkin(Horse, horseSkeleton);
        btnRemoveAllClothes.Clicked.Add(OnRemoveAllClothesClick);
        btnRemoveAllClothes.Object.Active = IsDressed;
        foreach (CustomizationTypeButtonData<HorseDressUpCustomizationItemType> category in Categories)
        {
            triedItems.Add(new int[ItemsOf(category.Types).Count(static item => !item.IsRemoveEntry)]);
            finalItems.Add(0);
        }
        scrollPanel.Open();
    }

    // ---- what there is and what is worn

    /// <summary>All there is for some slots, in the order of their list.</summary>
    public List<HorseSingleClothData> ItemsOf(IReadOnlyList<HorseDressUpCustomizationItemType> types) =>
        [.. clothes.Where(item => types.Contains(item.Type)).OrderBy(static item => item.Order)];

    public bool IsWorn(HorseSingleClothData item) => horseItemsManager.SelectedItems.GetValueOrDefault(item.Type) == item.Name;

    private bool IsDressed => Slots.Any(horseItemsManager.SelectedItems.ContainsKey);

    // ---- dressing

    public virtual void HandleClothChange(HorseSingleClothData data)
    {
        UISounds.ClothPutOn.Play();
        horseItemsManager.AddItem(data);
        btnRemoveAllClothes.ToggleAnimated(true);
        CountUse(data);
    }

    public void RemoveClothes(IReadOnlyList<HorseDressUpCustomizationItemType> types)
    {
        UISounds.ClothTakeOff.Play();
        horseItemsManager.TryRemoveItems(types);
        for (int i = 0; i < finalItems.Count; i++)
            if (Categories[i].Types.Any(types.Contains)) finalItems[i] = 0;
        btnRemoveAllClothes.ToggleAnimated(IsDressed);
    }

    private void OnRemoveAllClothesClick()
    {
        RemoveClothes([.. Slots]);
        scrollPanel.ShowWorn();
    }

    // ---- getting something new

    public bool TryBuyCloth(HorseSingleClothData data)
    {
        if (!coinsBar.TryPay(data.Price)) return false;
        Own(data);
        UISounds.ClothBuy.Play();
        Track(ClothEvents.WithCoins, data.Name);
        return true;
    }

    public void TryShowAd(HorseSingleClothData data, Action show) => ShowAd(AdLocation.KEYWORD_DRESS_UP_ITEM, ClothEvents.AdAction, data.Name, () =>
    {
        Track(ClothEvents.WithAd, data.Name);
        Own(data);
        show();
    });

    /// <summary>It is the player's now, and goes on at once.</summary>
    private void Own(HorseSingleClothData data)
    {
        PlayerDataManager.Instance.UnlockHorseClothingItem(data.Type, data.Name);
        HandleClothChange(data);
    }

    // ---- statistics

    private void CountUse(HorseSingleClothData data)
    {
        int number = NumberOf(data.Name);
        for (int i = 0; i < finalItems.Count; i++)
        {
            if (!Categories[i].Types.Contains(data.Type)) continue;
            finalItems[i] = number;
            if (number > 0 && number <= triedItems[i].Length) triedItems[i][number - 1]++;
        }
    }

    /// <summary>The digits of its name; -1 without any.</summary>
    private static int NumberOf(string name) =>
        int.TryParse([.. name.SkipWhile(static letter => !char.IsAsciiDigit(letter)).TakeWhile(char.IsAsciiDigit)], NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : -1;

    protected override void TrackVisit()
    {
        StringBuilder worn = new();
        for (int i = 0; i < Categories.Count; i++)
        {
            if (triedItems[i].Sum() > 0) Track("tried_custom_items", Categories[i].Name, string.Concat(triedItems[i].Select(static count => $"{count};")));
            worn.Append(CultureInfo.InvariantCulture, $"{i},{finalItems[i]};");
        }
        Track("final_custom_items", worn.ToString());
    }
}
