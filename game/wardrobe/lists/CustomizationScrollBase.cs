/// <summary>A column of buttons in a place where one dresses up: things to wear, or the tabs of their kinds.</summary>
public abstract class CustomizationScrollBase : Component, IListSource
{
    private const float SCROLL_SPEED_MULTIPLIER = 1000, DEFAULT_BUTTON_SIZE = 100, SCALE_IN_TIME = 0.35f, SCALE_IN_GAP = 0.075f, REMAINING_ITEM_SCALE_IN_DELAY = 0.1f;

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

    /// <summary>Buttons pop in, one after another.</summary>
    /// <param name="itemCount">From this one on they come together.</param>
    protected static void ScaleIn(IEnumerable<Transform> buttons, int itemCount)
    {
        foreach ((int i, Transform button) in buttons.Index())
        {
            Tween.CancelAll(button.Object);
            button.LocalScale = Vector3.Zero;
            Tween.Scale(button, 1, SCALE_IN_TIME).With(Ease.OutBounce).After(i + 1 < itemCount ? i * SCALE_IN_GAP : REMAINING_ITEM_SCALE_IN_DELAY);
        }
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
