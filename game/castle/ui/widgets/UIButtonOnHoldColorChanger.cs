/// <summary>Colours a button while it is held.</summary>
public sealed class UIButtonOnHoldColorChanger : Component, IPointerDown, IPointerUp
{
    public Image _image = null!;
    public Color _onHoldColor = Color.White;

    private Color _defaultColor;

    public bool IsPointerDown { get; private set; }
    /// <summary>Every frame in which it is held.</summary>
    public Action? WhilePointerDown { get; set; }

    /// <summary>
    /// Read once at the start and put back at each release, so a colour that other code gives the
    /// image later is lost after the next hold.
    /// </summary>
    public override void OnStarted() => _defaultColor = _image.Color;

    public override void OnDisabled()
    {
        // A hold cut short by disabling ends here, which restores the colour and stops
        // WhilePointerDown. OnPointerUp does not use its argument, so null will do.
        if (IsPointerDown) OnPointerUp(null!);
    }

    public override void OnFrame()
    {
        if (IsPointerDown) WhilePointerDown?.Invoke();
    }

    public void OnPointerDown(Pointer pointer)
    {
        IsPointerDown = true;
        _image.Color = _onHoldColor;
    }

    public void OnPointerUp(Pointer pointer)
    {
        IsPointerDown = false;
        _image.Color = _defaultColor;
    }

    public void OnClicked() => _image.Color = _onHoldColor;
}
