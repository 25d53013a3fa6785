/// <summary>The lists of the wardrobe: what is in them, what is unlocked, and what a tap does.</summary>
public sealed class ClothesPanelController : Component
{
    private const int SCALE_IN_ITEM_COUNT = 7;
    private const float APPEAR_TIME = 0.25f;

    public ClothItemScroll clothesScroll = null!;
    public ClothSetScroll clothSetScroll = null!;
    public ClothTypeScroll clothTypesScroll = null!;
    public DressUpController dressUpController = null!;
    /// <summary>The tab that is open at first.</summary>
    public int firstTab;
    /// <summary>Falls when something for Christmas is chosen.</summary>
    public ParticleSystem snow = null!;

    /// <summary>What the open tab lists; nothing while it lists whole looks.</summary>
    public IReadOnlyList<ClothType> CurrentTypes { get; private set; } = [];

    /// <summary>The entries that take off what the open tab lists. Only the first is shown.</summary>
    private List<ClothData> takeOffs = [];

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public override void OnEnabled()
    {
        clothesScroll.OnDataReload += ScaleClothButtonsIn;
        clothSetScroll.OnDataReload += ScaleSetButtonsIn;
        clothTypesScroll.OnInitComplete += ScaleTabsIn;
        clothSetScroll.Object.Active = false;
        Transform.LocalScale = Vector3.Zero;
        Tween.Scale(Transform, 1, APPEAR_TIME).OnComplete(() =>
        {
            CurrentTypes = clothTypesScroll.buttonDataHolder.ButtonData[firstTab].Types;
            clothTypesScroll.Init();
            LoadClothType(dressUpController.FindWorn(CurrentTypes));
        });
    }

    public override void OnDisabled()
    {
        clothesScroll.OnDataReload -= ScaleClothButtonsIn;
        clothSetScroll.OnDataReload -= ScaleSetButtonsIn;
        clothTypesScroll.OnInitComplete -= ScaleTabsIn;
    }

    // ---- filling the lists

    /// <param name="itemName">What she wears of these.</param>
    public void LoadClothType(string? itemName)
    {
        List<ClothData> items = [.. ClothSkinsCacheManager.Instance.LoadRegularClothesByTypes(CurrentTypes).Where(IsListed).OrderBy(static cloth => cloth.Order)];
        takeOffs = items.FindAll(static cloth => cloth.IsRemoveEntry);
        items.RemoveAll(cloth => takeOffs.IndexOf(cloth) > 0); // one stands for all
        dressUpController.TrySetTrackingItemCount(CurrentTypes, CurrentTypes.Contains(ClothType.Outfit) ? PrincessData.GetPrincessTypeCount() - 1 : items.Count - 1);
        clothSetScroll.PutAway();
        clothesScroll.Object.Active = true;
        clothesScroll.InitWithData(items, itemName);
    }

    /// <summary>An outfit comes with its princess; hers waits on its stand.</summary>
    private bool IsListed(ClothData cloth) => !cloth.Disabled && !cloth.IsPartOfFusion
        && (cloth.UnlockType != CustomizationItemUnlockType.Special || Player.IsClothUnlocked(cloth.Type, cloth.Name))
        && (cloth.PrincessType == PrincessType.None || cloth.PrincessType != dressUpController.CurrentPrincess && PrincessDataManager.Instance.PrincessExistsAndIsUnlocked(cloth.PrincessType));

    /// <summary>Only what is won with princesses or at Christmas can be missing altogether; there is always something else to buy.</summary>
    public bool HasItems(IReadOnlyList<ClothType> types) => !types.Any(static type => type is ClothType.Outfit or ClothType.ChristmasSet)
        || ClothSkinsCacheManager.Instance.LoadRegularClothesByTypes(types).Any(cloth => !cloth.IsRemoveEntry && IsListed(cloth));

    public void LoadClothSets()
    {
        List<ClothSetData> sets = [ClothSetData.InitFromClothData(clothSetScroll.removeButtonData)];
        sets.AddRange(ClothSkinsCacheManager.Instance.LoadRegularClothSets().Where(static set => !set.SetParts.Any(IsMissingForAd)).OrderBy(static set => set.Order));
        clothesScroll.PutAway();
        clothSetScroll.Object.Active = true;
        clothSetScroll.InitWithData(sets, FindWornSet(sets));
    }

    /// <summary>The first entry takes everything off.</summary>
    private string? FindWornSet(IEnumerable<ClothSetData> sets) => sets.Skip(1).FirstOrDefault(IsWorn).OrNone?.Name;

    private static bool IsMissingForAd(ClothData part) => part.UnlockType == CustomizationItemUnlockType.Ad && !Player.IsClothUnlocked(part.Type, part.Name);

    private bool IsWorn(ClothSetData set)
    {
        IReadOnlyDictionary<ClothType, string> worn = dressUpController.PrincessClothesManager.CurrentItems;
        return worn.Count == set.SetParts.Count && set.SetParts.All(part => worn.GetValueOrDefault(part.Type) == part.Name);
    }

    // ---- taps

    public void OnClothTypeClick(IReadOnlyList<ClothType> types)
    {
        if (types == CurrentTypes) return;
        CurrentTypes = types;
        foreach (DressUpItemTypeButton tab in clothTypesScroll.TypeButtons) tab.Interactable = tab.Types != types;
        if (types.Count == 0) dressUpController.OnSetButtonClick();
        else dressUpController.ChangeClothType();
    }

    public void OnClothClick(ClothData data, bool isUnlocked)
    {
        if (data.IsRemoveEntry) TakeOff();
        else if (isUnlocked) Wear(data);
        else if (data.UnlockType.Payment == Payment.Film) dressUpController.TryShowAd(data, () => WearNew(data));
        else if (data.UnlockType.Payment == Payment.Coins && dressUpController.TryBuyCloth(data)) WearNew(data);
    }

    private void TakeOff()
    {
        dressUpController.TakeOff(CurrentTypes, takeOffs);
        ShowWorn();
    }

    private void Wear(ClothData data)
    {
        if (data is { UnlockType: CustomizationItemUnlockType.Unlocked, Type: not ClothType.Outfit })
        {
            Player.UnlockCloth(data.Type, data.Name);
            foreach (ClothData part in data.GetClothData()) Player.UnlockCloth(part.Type, part.Name);
        }
        if (!clothesScroll.ButtonData.Any(static item => IsNew(NotificationLocation.ClothesItems, item.Name))) ClearTabBadge();
        if (data.IsChristmasParticlesEnabled) snow.Play();
        dressUpController.HandleClothChange(data);
        clothesScroll.ShowAsWorn(data.Name);
    }

    /// <summary>Bought, or won by an ad: she wears it at once.</summary>
    private void WearNew(ClothData data)
    {
        clothesScroll.Buttons.FirstOrDefault(button => button.IsSameButton(data)).OrNone?.Unlock();
        Wear(data);
    }

    /// <summary>She has changed without a tap on the list: its chosen button is that of what she wears now.</summary>
    public void ShowWorn()
    {
        clothesScroll.ShowAsWorn(dressUpController.FindWorn(CurrentTypes));
        clothSetScroll.ShowAsWorn(FindWornSet(clothSetScroll.ButtonData));
    }

    public void OnClothSetClick(ClothSetData set)
    {
        if (set.IsRemoveEntry)
        {
            dressUpController.OnRemoveAllClothesClick();
            return;
        }
        int price = set.Price;
        if (price > 0 && !dressUpController.TryBuyClothSet(set, price)) return;
        foreach (ClothSetButton button in clothSetScroll.Buttons) button.RefreshPrice();
        if (!clothSetScroll.ButtonData.Any(static one => IsNew(NotificationLocation.ClothesSets, one.Name))) ClearTabBadge();
        dressUpController.ApplySet(set);
        clothSetScroll.ShowAsWorn(set.Name);
    }

    // ---- badges

    private static bool IsNew(NotificationLocation place, string name) => NotificationDataManager.Instance.PendingNotificationExists($"{place}_{name}", NotificationType.Clothes);

    /// <summary>Nothing behind the open tab is new any more.</summary>
    private void ClearTabBadge() => clothTypesScroll.TypeButtons.FirstOrDefault(tab => tab.Types == CurrentTypes).OrNone?.ClearNotification();

    // ---- motion

    private void ScaleClothButtonsIn() => clothesScroll.ScaleButtonsIn(SCALE_IN_ITEM_COUNT);
    private void ScaleSetButtonsIn() => clothSetScroll.ScaleButtonsIn(SCALE_IN_ITEM_COUNT);
    private void ScaleTabsIn() => clothTypesScroll.ScaleButtonsIn(SCALE_IN_ITEM_COUNT);
}
