/// <summary>The list of things to wear. A family of things says what is unlocked and what a tap does.</summary>
public abstract class CustomizationItemScroll<TItem, TButton> : CustomizationScrollBase where TItem : class, ICustomizationItem where TButton : CustomizationItemButton<TItem>
{
    private const string NOTHING_WORN = "_";
    private const float FIT_TIME = 0.2f;

    private string itemName = NOTHING_WORN;
    private float fullLength;

    /// <summary>In the order in which they are listed.</summary>
    public IReadOnlyList<TItem> ButtonData { get; private set; } = [];
    /// <summary>The buttons there are, in the order of their items.</summary>
    public IEnumerable<TButton> Buttons => scroll.Cells.Cast<TButton>();
    /// <summary>The buttons show other things now.</summary>
    public Action? OnDataReload { get; set; }

    private RectTransform Tray => (RectTransform)Transform;

    public override void OnCreated() => fullLength = Tray.Size.Y;

    /// <param name="_itemName">What is worn of these; its button is the chosen one.</param>
    public void InitWithData(IReadOnlyList<TItem> _items, string? _itemName)
    {
        HashSet<Texture> before = PicturesOf(ButtonData), now = PicturesOf(_items);
        foreach (Texture page in now) page.Wake();
        ButtonData = _items;
        SetItemName(_itemName);
        Show(() =>
        {
            foreach (Texture page in before.Except(now)) page.Rest();
            FitTray();
            OnDataReload?.Invoke();
        });
    }

    /// <summary>It ends below the last thing, and has arrows if some are out of sight.</summary>
    private void FitTray()
    {
        float length = content.Size.Y + Tray.Size.Y - scroll.scroll.RectTransform.Size.Y;
        Tween.Size(Tray, Tray.Size with { Y = MathF.Min(length, fullLength) }, FIT_TIME).With(Ease.OutQuad);
        foreach (HoldButton? arrow in (ReadOnlySpan<HoldButton?>)[scrollFurtherButton, scrollBackButton])
            if (arrow.IsAlive) arrow.Object.Active = length > fullLength;
    }

    public void ScaleButtonsIn(int itemCount) => ScaleIn(Buttons.Select(static button => button.ContentParentTransform), itemCount);

    /// <summary>Another list takes its place until it is filled again.</summary>
    public void PutAway()
    {
        Object.Active = false;
        scroll.Clear();
        foreach (Texture page in PicturesOf(ButtonData)) page.Rest();
        ButtonData = [];
    }

    /// <summary>The pages with the pictures of these things. The sign for taking off is seen elsewhere too.</summary>
    private static HashSet<Texture> PicturesOf(IEnumerable<TItem> items) =>
        [.. items.Where(static item => !item.IsRemoveEntry).SelectMany(static item => new[] { item.Icon, item.FrontIcon, item.BackIcon }).Where(static picture => picture.IsAlive).Select(static picture => picture!.Texture)];

    /// <summary>Cells that are filled from now on know what is worn.</summary>
    public void SetItemName(string? _itemName) => itemName = _itemName ?? NOTHING_WORN;

    /// <summary>She has changed: the buttons that are there show it too.</summary>
    public void ShowAsWorn(string? _itemName)
    {
        SetItemName(_itemName);
        foreach (TButton button in Buttons) button.Interactable = button.Data?.Name != itemName;
    }

    public override int GetItemCount() => ButtonData.Count;

    public override float GetInitialContentSize()
    {
        float length = 0;
        for (int i = 0; i < Math.Min(scroll.minimumElementCount, ButtonData.Count); i++) length += TryGetCellHeightByType(ButtonData[i].ItemButtonType);
        return length;
    }

    public override float SetCell(IListCell cell, int index)
    {
        TButton button = (TButton)cell;
        TItem item = ButtonData[index];
        float height = TryGetCellHeightByType(item.ItemButtonType);
        button.OnClick = OnItemClick;
        button.SetData(item, height, IsUnlocked(item));
        button.Interactable = item.Name != itemName;
        return height;
    }

    protected abstract bool IsUnlocked(TItem item);
    protected abstract void OnItemClick(TItem item, bool isUnlocked);
}
