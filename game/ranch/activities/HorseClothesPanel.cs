/// <summary>A list of what the horse can wear. It asks the room for whatever the player taps.</summary>
public abstract class HorseClothesPanel : Component
{
    private const float APPEAR_TIME = 0.25f;
    protected const int SCALE_IN_ITEM_COUNT = 6;

    public HorseDressUpCustomizationItemScroll itemScroll = null!;
    public HorseDressingController customizationManager = null!;

    /// <summary>The slots whose things are listed.</summary>
    public abstract IReadOnlyList<HorseDressUpCustomizationItemType> CurrentTypes { get; }

    /// <summary>Is ready before the room is seen.</summary>
    public virtual void Open()
    {
        Transform.LocalScale = Vector3.Zero;
        SceneTransitionController.instance.OnScreenHidden += Appear;
        itemScroll.OnDataReload = () => itemScroll.ScaleButtonsIn(SCALE_IN_ITEM_COUNT);
        LoadClothType();
    }

    public override void OnDisabled() => SceneTransitionController.instance.OrNone?.OnScreenHidden -= Appear;

    /// <summary>Now the player sees it come.</summary>
    protected virtual void Appear()
    {
        Tween.Scale(Transform, 1, APPEAR_TIME);
        itemScroll.ScaleButtonsIn(SCALE_IN_ITEM_COUNT);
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
