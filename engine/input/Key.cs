namespace Engine;

/// <summary>What stands in <see cref="Touches.Typed"/> and in <see cref="Touches.IsHeld"/> for keys that write no letter.</summary>
public static class Key
{
    public const char BACK = '\b', ENTER = '\n', TAB = '\t', DELETE = '\u007F', UP = '\uF700', DOWN = '\uF701', LEFT = '\uF702', RIGHT = '\uF703', HOME = '\uF729', END = '\uF72B';
    /// <summary>With the shift key held, the arrows change what is selected, and the tab key goes back.</summary>
    public const char SELECT_LEFT = '\uF712', SELECT_RIGHT = '\uF713', BACK_TAB = '\u0019';
    public const char SELECT_ALL = '\u0001';
    public const char COPY = '\u0003', PASTE = '\u0016', CUT = '\u0018';
}
