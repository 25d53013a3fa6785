/// <summary>Tabs and a list of what the horse can wear. It asks the dress-up for whatever the player taps.</summary>
public sealed class HorseDressUpCustomizationPanel : Component
{
    private const float BUTTON_SCALE_IN_DURATION = 0.075f, REMAINING_ITEM_SCALE_IN_TIME = 0.1f, SCALE_IN_TIME = 0.35f;
    private const int SCALE_IN_ITEM_COUNT = 6;

    public HorseDressUpCustomizationItemTypeScroll typeScroll = null!;
    public HorseDressUpCustomizationItemScroll itemScroll = null!;
    public HorseDressUpController customizationManager = null!;

    /// <summary>The slots whose things are listed.</summary>
    public IReadOnlyList<HorseDressUpCustomizationItemType> CurrentTypes { get; private set; } = [];

    /// <summary>Opens the first tab.</summary>
    public void Open()
    {
        CurrentTypes = typeScroll.DataHolder.ButtonData[0].Types;
        typeScroll.OnInitComplete = () => ScaleInButtons([.. typeScroll.TypeButtons.Select(static tab => tab.Transform)]);
        itemScroll.OnDataReload = () => ScaleInButtons([.. itemScroll.Buttons.Select(static button => button.ContentParentTransform)]);
        typeScroll.Init();
        LoadClothType();
    }

    private static void ScaleInButtons(IReadOnlyList<Transform> buttons)
    {
        for (int i = 0; i < buttons.Count; i++)
        {
            buttons[i].LocalScale = Vector3.Zero;
            Tween.Scale(buttons[i], 1, SCALE_IN_TIME).With(Ease.OutBack).After(i < SCALE_IN_ITEM_COUNT - 1 ? i * BUTTON_SCALE_IN_DURATION : REMAINING_ITEM_SCALE_IN_TIME);
        }
    }

    /// <summary>Lists what there is for the open tab; what the horse wears of it is the chosen one.</summary>
    private void LoadClothType()
    {
        List<HorseSingleClothData> items = customizationManager.ItemsOf(CurrentTypes);
        itemScroll.InitWithData(items, customizationManager.WornOf(CurrentTypes));
    }

    public void OnClothTypeClick(IReadOnlyList<HorseDressUpCustomizationItemType> types)
    {
        if (types == CurrentTypes) return;
        CurrentTypes = types;
        foreach (HorseDressUpCustomizationItemTypeButton tab in typeScroll.TypeButtons) tab.Interactable = tab.Types != types;
        LoadClothType();
    }

    public void OnClothClick(HorseSingleClothData data, bool isUnlocked)
    {
        if (data.IsRemoveEntry) customizationManager.RemoveCloth(data);
        else if (isUnlocked) customizationManager.HandleClothChange(data);
        else if (data.UnlockType == CustomizationItemUnlockType.Ad && AdServices.RewardedAdsEnabled()) customizationManager.TryShowAd(data);
        else if (data.UnlockType is CustomizationItemUnlockType.Coins or CustomizationItemUnlockType.Ad) customizationManager.TryBuyCloth(data);
        ShowWorn();
    }

    public void ShowWorn() => itemScroll.Choose(customizationManager.WornOf(CurrentTypes));

    /// <summary>It is the player's now, and goes on at once.</summary>
    public void UnlockCloth(HorseSingleClothData data)
    {
        foreach (HorseDressUpCustomizationItemButton button in itemScroll.Buttons)
            if (button.IsSameButton(data)) button.Unlock();
        PlayerDataManager.Instance.UnlockHorseClothingItem(data.Type, data.Name);
        customizationManager.HandleClothChange(data);
        ShowWorn();
    }
}
