/// <summary>A list of what the horse can wear. It asks the room for whatever the player taps.</summary>
public abstract class HorseClothesPanel : Component
{
    private const float BUTTON_SCALE_IN_DURATION = 0.075f, REMAINING_ITEM_SCALE_IN_TIME = 0.1f, SCALE_IN_TIME = 0.35f;
    private const int SCALE_IN_ITEM_COUNT = 6;

    public HorseDressUpCustomizationItemScroll itemScroll = null!;
    public HorseDressingController customizationManager = null!;

    /// <summary>The slots whose things are listed.</summary>
    public abstract IReadOnlyList<HorseDressUpCustomizationItemType> CurrentTypes { get; }

    public virtual void Open()
    {
        itemScroll.OnDataReload = () => ScaleInButtons([.. itemScroll.Buttons.Select(static button => button.ContentParentTransform)]);
        LoadClothType();
    }

    protected static void ScaleInButtons(IReadOnlyList<Transform> buttons)
    {
        for (int i = 0; i < buttons.Count; i++)
        {
            buttons[i].LocalScale = Vector3.Zero;
            Tween.Scale(buttons[i], 1, SCALE_IN_TIME).With(Ease.OutBack).After(i < SCALE_IN_ITEM_COUNT - 1 ? i * BUTTON_SCALE_IN_DURATION : REMAINING_ITEM_SCALE_IN_TIME);
        }
    }

    /// <summary>Lists what there is, behind one entry that takes all of it off.</summary>
    protected void LoadClothType()
    {
        List<HorseSingleClothData> items = customizationManager.ItemsOf(CurrentTypes);
        HorseSingleClothData? first = items.Find(static item => item.IsRemoveEntry);
        items.RemoveAll(item => item.IsRemoveEntry && item != first);
        itemScroll.InitWithData(items, null);
    }

    public void OnClothClick(HorseSingleClothData data, bool isUnlocked)
    {
        if (data.IsRemoveEntry) customizationManager.RemoveClothes(CurrentTypes);
        else if (isUnlocked) customizationManager.HandleClothChange(data);
        else if (data.UnlockType.Payment == Payment.Film) customizationManager.TryShowAd(data, () => ShowOwned(data));
        else if (data.UnlockType.Payment == Payment.Coins && customizationManager.TryBuyCloth(data)) ShowOwned(data);
        ShowWorn();
    }

    /// <summary>What the horse wears stands in light.</summary>
    public void ShowWorn()
    {
        foreach (HorseDressUpCustomizationItemButton button in itemScroll.Buttons) button.Interactable = !button.Data.IsAlive || !customizationManager.IsWorn(button.Data);
    }

    private void ShowOwned(HorseSingleClothData data)
    {
        foreach (HorseDressUpCustomizationItemButton button in itemScroll.Buttons)
            if (button.IsSameButton(data)) button.Unlock();
        ShowWorn();
    }
}
