namespace Engine;

/// <summary>The picture the player sees, in pixels. They count from the lower left.</summary>
public static class Screen
{
    private sealed class State
    {
        public int Width = Run.Options.Width, Height = Run.Options.Height;
        public Action? Resized;
    }

    private static readonly PerRun<State> state = new();

    public static int Width => state.Value.Width;
    public static int Height => state.Value.Height;
    public static Vector2 Size => new(Width, Height);
    public static float Aspect => (float)Width / Height;

    /// <summary>After the size has changed.</summary>
    public static event Action Resized
    {
        add => state.Value.Resized += value;
        remove => state.Value.Resized -= value;
    }

    /// <summary>Called by whoever owns the window, or by a script without one.</summary>
    public static void Resize(int width, int height)
    {
        State now = state.Value;
        if (width <= 0 || height <= 0 || (width == now.Width && height == now.Height)) return;
        (now.Width, now.Height) = (width, height);
        now.Resized?.Invoke();
    }
}
