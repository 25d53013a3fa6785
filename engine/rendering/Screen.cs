namespace Engine;

/// <summary>The picture the player sees, in pixels. They count from the lower left. It fills a window of any shape, also one that changes its shape.</summary>
public static class Screen
{
    private sealed class State
    {
        public Vector2 Size = new(Run.Options.Width, Run.Options.Height);
        public Action? Resized;
    }

    private static readonly PerRun<State> state = new();

    public static int Width => (int)state.Value.Size.X;
    public static int Height => (int)state.Value.Size.Y;
    public static Vector2 Size => state.Value.Size;
    public static float Aspect => (float)Width / Height;

    /// <summary>After the size has changed, and with it that of all canvases.</summary>
    public static event Action Resized
    {
        add => state.Value.Resized += value;
        remove => state.Value.Resized -= value;
    }

    /// <summary>A point of the window, counted from its upper left corner, as a point of the picture.</summary>
    internal static Vector2 FromWindow(Vector2 point) => new(point.X, Height - point.Y);

    /// <summary>Called with the window's size by whoever owns it, or by a script without one.</summary>
    public static void Resize(int width, int height)
    {
        State now = state.Value;
        if (width <= 0 || height <= 0 || now.Size == new Vector2(width, height)) return;
        now.Size = new Vector2(width, height);
        Touches.CancelAll(); // something else lies under them now
        Interface.Fit();
        now.Resized?.Invoke();
    }
}
