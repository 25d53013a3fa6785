/// <summary>Somebody who stands in the middle of an activity, and answers when she is touched.</summary>
public sealed class ClickableFigure : Component, IPointerClick
{
    public event Action? Clicked;

    public void OnPointerClick(Pointer pointer) => Clicked?.Invoke();
}
