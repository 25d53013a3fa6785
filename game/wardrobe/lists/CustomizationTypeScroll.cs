/// <summary>The tabs beside a list of things to wear.</summary>
public abstract class CustomizationTypeScroll<TType, TButton> : CustomizationScrollBase where TType : struct, Enum where TButton : CustomizationItemTypeButton<TType>
{
    public CustomizationItemButtonType buttonHeightType;

    /// <summary>The tabs there are, in their order.</summary>
    public IEnumerable<TButton> TypeButtons => scroll.Cells.Cast<TButton>();
    public Action? OnInitComplete { get; set; }

    protected abstract IReadOnlyList<CustomizationTypeButtonData<TType>> Tabs { get; }
    /// <summary>Part of the keys of the tabs' badges.</summary>
    protected virtual string TypeId => "";

    public void Init() => Show(OnInitComplete);
    public void ScaleButtonsIn(int itemCount) => ScaleIn(TypeButtons.Select(static tab => tab.customScalingObject!.Transform), itemCount);

    public override int GetItemCount() => Tabs.Count;
    public override float GetInitialContentSize() => TryGetCellHeightByType(buttonHeightType) * Math.Min(scroll.minimumElementCount, Tabs.Count);

    public override float SetCell(IListCell cell, int index)
    {
        TButton button = (TButton)cell;
        button.OnClick = OnTypeClick;
        button.SetData(Tabs[index], TypeId);
        button.Interactable = !IsOpen(Tabs[index].Types);
        return TryGetCellHeightByType(buttonHeightType);
    }

    /// <summary>The list shows what belongs to this tab.</summary>
    protected abstract bool IsOpen(IReadOnlyList<TType> types);
    protected abstract void OnTypeClick(IReadOnlyList<TType> types);
}
