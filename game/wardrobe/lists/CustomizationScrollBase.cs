/// <summary>A column of buttons in a place where one dresses up: things to wear, or the tabs of their kinds.</summary>
public abstract class CustomizationScrollBase : Component, IListSource
{
    private const float SCROLL_SPEED_MULTIPLIER = 1000, DEFAULT_BUTTON_SIZE = 100;

    public RecyclingList scroll = null!;
    /// <summary>What the arrows move.</summary>
    public RectTransform content = null!;
    /// <summary>Held, they move the list on and back. Short lists have none.</summary>
    public HoldButton? scrollFurtherButton, scrollBackButton;
    public float scrollSpeed = 0.9f;
    public CustomizationItemButtonDataHolder itemButtonData = null!;

    public RecyclingList ScrollRect => scroll;
    /// <summary>It has shown something before.</summary>
    public bool IsInitialized { get; set; }
    public float CalculateScrollMoveDistance => scrollSpeed * Clock.FrameTime * SCROLL_SPEED_MULTIPLIER;

    public abstract float GetInitialContentSize();
    public abstract int GetItemCount();
    public abstract float SetCell(IListCell cell, int index);
    public virtual bool UseOldLogic() => false;

    public override void OnEnabled()
    {
        if (scrollFurtherButton.IsAlive) scrollFurtherButton.WhilePointerDown += OnScrollFurther;
        if (scrollBackButton.IsAlive) scrollBackButton.WhilePointerDown += OnScrollBack;
        scrollFurtherButton.OrNone?.Pressed.Add(OnArrowPressed);
        scrollBackButton.OrNone?.Pressed.Add(OnArrowPressed);
    }

    public override void OnDisabled()
    {
        if (scrollFurtherButton.IsAlive) scrollFurtherButton.WhilePointerDown -= OnScrollFurther;
        if (scrollBackButton.IsAlive) scrollBackButton.WhilePointerDown -= OnScrollBack;
        scrollFurtherButton.OrNone?.Pressed.Remove(OnArrowPressed);
        scrollBackButton.OrNone?.Pressed.Remove(OnArrowPressed);
    }

    private static void OnArrowPressed() => UISounds.ButtonClick.Play();

    public void OnScrollFurther() => content.AnchoredPosition += new Vector2(0, CalculateScrollMoveDistance);
    public void OnScrollBack() => content.AnchoredPosition -= new Vector2(0, CalculateScrollMoveDistance);

    /// <summary>Whether fingers can drag it.</summary>
    public void ToggleScroll(bool isEnabled) => scroll.scroll.isVertical = isEnabled;

    public float TryGetCellHeightByType(CustomizationItemButtonType type)
    {
        foreach (CustomizationItemButtonData layout in itemButtonData.ButtonData)
            if (layout.ButtonType == type) return layout.ButtonHeight;
        Log.Warning($"No data found for type: {type}", this);
        return DEFAULT_BUTTON_SIZE;
    }

    /// <summary>Shows the present entries from the first one on.</summary>
    /// <param name="shown">One frame later, when the buttons are there.</param>
    protected void Show(Action? shown)
    {
        if (scroll.IsInitialized) scroll.Reload();
        else scroll.Initialize(this);
        StartRoutine(Tell());

        IEnumerator<Wait> Tell()
        {
            yield return Wait.NextFrame;
            IsInitialized = true;
            shown?.Invoke();
        }
    }
}
