/// <summary>The tray with the things of one kind.</summary>
public sealed class NailActivityScroll : Component, IListSource
{
    private const float SCROLL_BUTTONS_SCALE_IN_DELAY = 0.05f, BUTTON_SCALE_IN_DURATION = 0.35f, HOP_SIZE = 1.15f, HOP_TIME = 0.12f;

    /// <summary>Free room beside the tray, and within its ends.</summary>
    private const float MARGIN = 615, ENDS = 94;

    public RecyclingList scrollRecyclable = null!;
    /// <summary>Seen only while the tray is too short for everything.</summary>
    public SceneObject back = null!, further = null!;
    public NailActivityData things = null!;

    private IReadOnlyList<NailActivityItemData> items = [];
    /// <summary>What is chosen, and what the last tap has put back.</summary>
    private string? selectedButtonItemName, putBack;

    public NailActivitySelectableItemType SelectedItemType { get; private set; }
    /// <summary>Whether the hand wears it already.</summary>
    [NotData] public Func<NailActivityItemData, bool> isItemApplied = static _ => false;
    public event Action<NailActivityItemButton>? OnItemClick;

    /// <summary>As drawn: how wide a cell is, how much smaller its picture, and how far it stands below the middle.</summary>
    private (float Width, float Size, float Below) Cell => SelectedItemType switch
    {
        NailActivitySelectableItemType.NailColors => (84, 0.84f, 18),
        NailActivitySelectableItemType.NailPatterns => (94, 0.33f, 2),
        NailActivitySelectableItemType.NailGems => (96, 0.95f, 4),
        NailActivitySelectableItemType.Rings => (114, 0.5f, -8),
        _ => (138, 0.72f, 2),
    };

    public override void OnEnabled() => Screen.Resized += Fit;
    public override void OnDisabled() => Screen.Resized -= Fit;

    /// <summary>The tray is no longer than what lies on it.</summary>
    private void Fit()
    {
        RectTransform tray = (RectTransform)Transform;
        float window = ((RectTransform)tray.Parent!).Size.X, needed = items.Count * Cell.Width * Image.DRAWN_PIXEL + ENDS;
        back.Active = further.Active = needed > window - MARGIN;
        tray.SizeDelta = tray.SizeDelta with { X = MathF.Min(needed - window, -MARGIN) };
    }

    public void InitOrReloadData(NailActivitySelectableItemType type)
    {
        if (type != SelectedItemType) selectedButtonItemName = null;
        SelectedItemType = type;
        items = things.ItemsOf(type);
        Fit();
        scrollRecyclable.Initialize(this);
        StartRoutine(ScaleInButtons());
    }

    /// <summary>The tray is put away.</summary>
    public void ResetSelectedItemType() => (SelectedItemType, selectedButtonItemName) = (NailActivitySelectableItemType.None, null);

    private IEnumerator<Wait> ScaleInButtons()
    {
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        float delay = 0;
        foreach (IListCell cell in scrollRecyclable.Cells)
        {
            Transform button = ((NailActivityItemButton)cell).button.Transform;
            button.LocalScale = Vector3.Zero;
            Tween.Scale(button, 1, BUTTON_SCALE_IN_DURATION).With(Ease.OutBack).After(delay);
            delay += SCROLL_BUTTONS_SCALE_IN_DELAY;
        }
    }

    /// <summary>One thing after the other hops: choose one of us.</summary>
    public void Hop()
    {
        float delay = 0;
        foreach (IListCell cell in scrollRecyclable.Cells)
        {
            Transform button = ((NailActivityItemButton)cell).button.Transform;
            Tween.CancelAll(button);
            button.LocalScale = Vector3.One;
            Tween.Scale(button, HOP_SIZE, HOP_TIME).With(Ease.OutSine).PingPong(1).After(delay);
            delay += SCROLL_BUTTONS_SCALE_IN_DELAY;
        }
    }

    /// <summary>The chosen thing comes forward; one that was chosen already goes back. A second quick tap changes nothing.</summary>
    /// <returns>Whether it is chosen now.</returns>
    public bool TrySwitchItemSelection(NailActivityItemButton button)
    {
        string name = button.Data.Name;
        bool isChosen = name != (Pointers.IsHasty ? putBack : selectedButtonItemName);
        selectedButtonItemName = isChosen ? name : null;
        putBack = isChosen ? null : name;
        foreach (IListCell cell in scrollRecyclable.Cells)
        {
            NailActivityItemButton each = (NailActivityItemButton)cell;
            each.Choose(isChosen && each == button);
        }
        return isChosen;
    }

    public void TryDeselectSelectedButton()
    {
        selectedButtonItemName = null;
        foreach (IListCell cell in scrollRecyclable.Cells) ((NailActivityItemButton)cell).Choose(false);
    }

    /// <summary>The open bottle is without its brush while the child paints with it.</summary>
    public void LendBrush(bool isTaken)
    {
        foreach (IListCell cell in scrollRecyclable.Cells)
        {
            NailActivityItemButton each = (NailActivityItemButton)cell;
            each.cork.Object.Active = !isTaken || each.Data.Name != selectedButtonItemName;
        }
    }

    public static bool IsItemUnlocked(NailActivityItemData data) => data.LockType == NailItemLockTypes.Free || PlayerDataManager.Instance.IsNailItemUnlocked(data.ItemType, data.Name);

    // ---- what the list asks

    public float GetInitialContentSize() => 0;
    public int GetItemCount() => items.Count;
    public bool UseOldLogic() => true;

    public float SetCell(IListCell cell, int index)
    {
        NailActivityItemButton button = (NailActivityItemButton)cell;
        NailActivityItemData item = items[index];
        (float width, float size, float below) = Cell;
        if (selectedButtonItemName is null && isItemApplied(item)) selectedButtonItemName = item.Name;
        button.OnClick -= Tell;
        button.OnClick += Tell;
        button.SetData(item, IsItemUnlocked(item), item.Name == selectedButtonItemName, width * Image.DRAWN_PIXEL, size, new Vector2(0, -below * Image.DRAWN_PIXEL));
        return width * Image.DRAWN_PIXEL;
    }

    private void Tell(NailActivityItemButton button) => OnItemClick?.Invoke(button);
}
