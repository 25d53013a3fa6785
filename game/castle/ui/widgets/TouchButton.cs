/// <summary>For games: tells at once when a finger comes down on it or one of its keys does, and when it is gone.</summary>
public sealed class TouchButton : Component, IPointerDown, IPointerUp
{
    public enum PlayKey { Space, Up, Down, Left, Right }

    public List<PlayKey> keys = [];

    /// <summary>
    /// isHeld covers a hold by finger or key, while isKeyHeld marks one begun by a key. Without the
    /// second flag, OnFrame would end a finger's hold at once, as no key is down then.
    /// </summary>
    private bool isHeld, isKeyHeld;

    [Data] public Signal Pressed { get; private set; } = new();
    [Data] public Signal Released { get; private set; } = new();

    public void OnPointerDown(Pointer pointer) => Press();
    public void OnPointerUp(Pointer pointer) => LetGo();
    public override void OnDisabled() => LetGo();

    public override void OnFrame()
    {
        bool isPressed = false, isAnyHeld = false;
        foreach (PlayKey key in keys)
        {
            char sign = SignOf(key);
            isPressed |= Touches.IsPressed(sign);
            isAnyHeld |= Touches.IsHeld(sign);
        }
        if (isPressed)
        {
            // A key that comes down during a hold ends that hold first, so listeners get Released
            // and then Pressed. LetGo also clears isKeyHeld, which is why the flag is set last.
            LetGo();
            Press();
            isKeyHeld = true;
        }
        else if (isKeyHeld && !isAnyHeld) LetGo();
    }

    private void Press()
    {
        isHeld = true;
        Pressed.Raise();
    }

    private void LetGo()
    {
        isKeyHeld = false;
        if (!isHeld) return;
        // Cleared before the signal goes out, so a listener that disables the button does not
        // raise Released a second time.
        isHeld = false;
        Released.Raise();
    }

    private static char SignOf(PlayKey key) => key switch
    {
        PlayKey.Space => ' ',
        PlayKey.Up => Key.UP,
        PlayKey.Down => Key.DOWN,
        PlayKey.Left => Key.LEFT,
        _ => Key.RIGHT,
    };
}
