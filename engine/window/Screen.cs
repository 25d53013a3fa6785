namespace Engine;

/// <summary>The size of what the player sees, in pixels. Without a window it has one all the same.</summary>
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

    public static event Action Resized
    {
        add => state.Value.Resized += value;
        remove => state.Value.Resized -= value;
    }

    /// <summary>Asks for another size; with a window the system may answer with a different one.</summary>
    internal static void Ask(int width, int height)
    {
        if (Run.Options.HasWindow) WindowHost.Current!.Resize(width, height);
        else Resize(width, height);
    }

    /// <summary>At the beginning of a frame: the window has this size now.</summary>
    internal static void Resize(int width, int height)
    {
        State now = state.Value;
        if (width < 1 || height < 1 || (width == now.Width && height == now.Height)) return;
        (now.Width, now.Height) = (width, height);
        now.Resized?.Invoke();
    }
}
