namespace Engine;

/// <summary>The picture the player sees, in pixels. They count from the lower left.</summary>
public static class Screen
{
    private sealed class State
    {
        /// <summary>The game stays upright or lying as it was started.</summary>
        public readonly bool IsUpright = Run.Options.Height > Run.Options.Width;
        /// <summary>Its short side is never a larger part of the long one, unless it was started so.</summary>
        public readonly float MostAcross = MathF.Max(3 / 4f, Math.Min(Run.Options.Width, Run.Options.Height) / (float)Math.Max(Run.Options.Width, Run.Options.Height));
        public Vector2 Window, Size;
        public Action? Resized;

        public State() => Fit(Run.Options.Width, Run.Options.Height);

        /// <summary>In a window of another shape than the game's the whole picture stands between two bars.</summary>
        public void Fit(int width, int height)
        {
            Window = new Vector2(width, height);
            Size = IsUpright ? new Vector2(Math.Min(width, (int)(height * MostAcross)), height) : new Vector2(width, Math.Min(height, (int)(width * MostAcross)));
        }
    }

    private static readonly PerRun<State> state = new();

    public static int Width => (int)state.Value.Size.X;
    public static int Height => (int)state.Value.Size.Y;
    public static Vector2 Size => state.Value.Size;
    public static float Aspect => (float)Width / Height;

    internal static bool IsUpright => state.Value.IsUpright;
    internal static Vector2 WindowSize => state.Value.Window;
    /// <summary>How far the picture's lower left corner lies inside the window.</summary>
    internal static Vector2 Margin
    {
        get
        {
            Vector2 bars = (state.Value.Window - state.Value.Size) / 2;
            return new Vector2(MathF.Floor(bars.X), MathF.Floor(bars.Y));
        }
    }

    /// <summary>After the size has changed.</summary>
    public static event Action Resized
    {
        add => state.Value.Resized += value;
        remove => state.Value.Resized -= value;
    }

    /// <summary>The longest short side beside a long one.</summary>
    internal static int MostAcross(int longSide) => (int)(longSide * state.Value.MostAcross);

    /// <summary>A point of the window, counted from its upper left corner, as a point of the picture.</summary>
    internal static Vector2 FromWindow(Vector2 point) => new Vector2(point.X, state.Value.Window.Y - point.Y) - Margin;

    /// <summary>Called with the window's size by whoever owns it, or by a script without one.</summary>
    public static void Resize(int width, int height)
    {
        State now = state.Value;
        if (width <= 0 || height <= 0 || now.Window == new Vector2(width, height)) return;
        now.Fit(width, height);
        now.Resized?.Invoke();
    }
}
