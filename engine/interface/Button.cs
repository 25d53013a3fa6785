namespace Engine;

/// <summary>Something that is pressed. It shrinks and darkens under the finger, and fades while it cannot be used.</summary>
public class Button : Control, IPointerClick
{
    /// <summary>Pressed and let go on the same button, without a drag in between.</summary>
    [Data] public Signal Clicked { get; private set; } = new();

    public void OnPointerClick(Pointer pointer) => Click();

    /// <summary>As if it had been tapped. Does nothing while it cannot be used.</summary>
    public void Click()
    {
        if (IsUsable) Clicked.Raise();
    }
}
