/// <summary>Tells at once when a finger comes down on it, and when it is gone.</summary>
public sealed class RunnerTouchButton : Component, IPointerDown, IPointerUp
{
    private bool isHeld;

    [Data] public Signal Pressed { get; private set; } = new();
    [Data] public Signal Released { get; private set; } = new();

    public void OnPointerDown(Pointer pointer)
    {
        isHeld = true;
        Pressed.Raise();
    }

    public void OnPointerUp(Pointer pointer) => LetGo();
    public override void OnDisabled() => LetGo();

    private void LetGo()
    {
        if (!isHeld) return;
        isHeld = false;
        Released.Raise();
    }
}
