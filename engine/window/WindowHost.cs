using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;
using StbImageSharp;

namespace Engine;

/// <summary>The game's window. It and its graphics device can serve several runs, one after another.</summary>
[OutsideGame]
public sealed class WindowHost : Game
{
    private const int MOST_AHEAD = 2, MOST_AHEAD_STEPPED = 30, COVERED_FRAMES = 60; // frames
    /// <summary>How often a game that nobody sees looks whether it is wanted again.</summary>
    private static readonly TimeSpan minimisedFrame = TimeSpan.FromSeconds(0.05);

    [OutlivesRuns] private static WindowHost? current;

    private readonly GraphicsDeviceManager graphics;
    private readonly Stopwatch watch = new();
    private readonly bool isStepped;
    private bool isFirstShown;
    private FramesAhead ahead = null!;
    private TimeSpan shortestFrame;
    private Action begin = static () => { };
    private Func<double, bool> playFrame = static _ => false;

    public WindowHost(string title, int width, int height, bool isStepped)
    {
        DriverMemory.Prepare();
        current = this;
        this.isStepped = isStepped;
        graphics = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredBackBufferWidth = width,
            PreferredBackBufferHeight = height,
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
            HardwareModeSwitch = false,
            SynchronizeWithVerticalRetrace = !isStepped,
        };
        IsFixedTimeStep = false;
        IsMouseVisible = true;
        InactiveSleepTime = TimeSpan.Zero;
        Window.Title = title;
        Window.AllowUserResizing = true;
        Window.TextInput += OnText;
        Window.KeyDown += OnKey;
        Window.KeyUp += OnKeyUp;
    }

    internal static WindowHost? Current => current;

    /// <summary>Plays until the window is closed or <paramref name="playFrame"/> answers false. It is told the real seconds since its last call.</summary>
    /// <param name="isWatched">Somebody sits before it who can read a message.</param>
    public void Play(Action begin, Func<double, bool> playFrame, bool isWatched)
    {
        this.begin = begin;
        this.playFrame = playFrame;
        try { Run(); }
        catch (NoSuitableGraphicsDeviceException) when (isWatched)
        {
            // Started by a double click, the program would be gone without a word.
            WindowEvents.Tell(Window.Title, "This computer cannot draw the game. A new driver for its graphics card usually helps.");
            throw;
        }
    }

    /// <summary>The player or a script asks for another size.</summary>
    internal void Resize(int width, int height)
    {
        graphics.PreferredBackBufferWidth = width;
        graphics.PreferredBackBufferHeight = height;
        graphics.ApplyChanges();
    }

    protected override void Initialize()
    {
        base.Initialize();
        Drawing.Attach(GraphicsDevice);
        ahead = new FramesAhead(GraphicsDevice, isStepped ? MOST_AHEAD_STEPPED : MOST_AHEAD);
        WindowEvents.Watch();
        if (!isStepped)
        {
            shortestFrame = TimeSpan.FromSeconds(0.95 / WindowEvents.PicturesPerSecond);
            Covering.Watch(Window.Handle);
            ShowIcon();
            if (OperatingSystem.IsWindows())
            {
                // A window there is as many pixels large as it was asked for: on a fine display it would be a small one.
                (int width, int height, DisplayMode display) = (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight, GraphicsDevice.Adapter.CurrentDisplayMode);
                float finer = MathF.Min(WindowEvents.Dpi / 96, 0.9f * MathF.Min((float)display.Width / width, (float)display.Height / height));
                if (finer > 1) Resize((int)(width * finer), (int)(height * finer));
            }
        }
        begin();
        watch.Restart();
    }

    protected override void Draw(GameTime gameTime)
    {
        ahead.Wait();
        if ((GameLoop.IsMinimised && !isStepped ? minimisedFrame : shortestFrame) - watch.Elapsed is { Ticks: > 0 } rest) Thread.Sleep(rest); // the display does not hold the game back
        double seconds = watch.Elapsed.TotalSeconds;
        watch.Restart();
        PresentationParameters size = GraphicsDevice.PresentationParameters;
        Screen.Resize(size.BackBufferWidth, size.BackBufferHeight);
        WindowEvents.HandOver();
        if (!playFrame(seconds)) Exit();
        ahead.Mark();
    }

    /// <summary>Of a window that nobody sees, nothing is shown either. But only here does the card let go of what a covered game no longer needs.</summary>
    protected override void EndDraw()
    {
        if (!GameLoop.IsMinimised && (!Drawing.IsCovered || Clock.Frame % COVERED_FRAMES == 0)) base.EndDraw();
        if (isFirstShown) return;
        isFirstShown = true;
        if (!isStepped) DriverMemory.Begin(GraphicsDevice.Adapter.Description); // it would hold the first picture up
    }

    /// <summary>Windows only ever shows it small, and reduces large pictures badly.</summary>
    private void ShowIcon()
    {
        int size = OperatingSystem.IsWindows() ? 32 : 256;
        string file = Path.Combine(Assets.Folder, "app", "icon", $"{size}.png");
        if (File.Exists(file)) WindowEvents.ShowIcon(Window.Handle, ImageResult.FromMemory(File.ReadAllBytes(file), ColorComponents.RedGreenBlueAlpha).Data, size);
    }

    private static void OnText(object? sender, TextInputEventArgs typed)
    {
        if (typed.Key == Keys.Back) Type(Key.BACK);
        else if (typed.Key == Keys.Enter) Type(Key.ENTER);
        else if (typed.Key == Keys.Tab) Type(IsShiftHeld(Keyboard.GetState()) ? Key.BACK_TAB : Key.TAB);
        else if (!char.IsControl(typed.Character)) Touches.Type(typed.Character.ToString());
    }

    private void OnKey(object? sender, InputKeyEventArgs pressed)
    {
        if (PlayKeyOf(pressed.Key) is { } held) Touches.PressKey(held);
        KeyboardState keys = Keyboard.GetState();
        bool isAltHeld = keys.IsKeyDown(Keys.LeftAlt) || keys.IsKeyDown(Keys.RightAlt);
        if (pressed.Key == Keys.Escape) Touches.PressBack();
        else if (pressed.Key == Keys.F11 || (pressed.Key == Keys.Enter && isAltHeld)) graphics.ToggleFullScreen();
        else if (KeyOf(pressed.Key, keys) is { } key) Type(key);
    }

    private static void OnKeyUp(object? sender, InputKeyEventArgs released)
    {
        if (PlayKeyOf(released.Key) is { } held) Touches.ReleaseKey(held);
    }

    /// <summary>The keys with which one can play.</summary>
    private static char? PlayKeyOf(Keys key) => key switch
    {
        Keys.Space => ' ',
        Keys.Up => Key.UP,
        Keys.Down => Key.DOWN,
        Keys.Left => Key.LEFT,
        Keys.Right => Key.RIGHT,
        _ => null,
    };

    /// <summary>The keys that move the caret and use the clipboard.</summary>
    private static char? KeyOf(Keys pressed, KeyboardState keys)
    {
        bool isShiftHeld = IsShiftHeld(keys);
        bool isCommandHeld = OperatingSystem.IsMacOS() ? keys.IsKeyDown(Keys.LeftWindows) || keys.IsKeyDown(Keys.RightWindows) : keys.IsKeyDown(Keys.LeftControl) || keys.IsKeyDown(Keys.RightControl);
        return pressed switch
        {
            Keys.Delete => Key.DELETE,
            Keys.Left => isShiftHeld ? Key.SELECT_LEFT : Key.LEFT,
            Keys.Right => isShiftHeld ? Key.SELECT_RIGHT : Key.RIGHT,
            Keys.Home => Key.HOME,
            Keys.End => Key.END,
            Keys.A when isCommandHeld => Key.SELECT_ALL,
            Keys.C when isCommandHeld => Key.COPY,
            Keys.X when isCommandHeld => Key.CUT,
            Keys.V when isCommandHeld => Key.PASTE,
            _ => null,
        };
    }

    private static bool IsShiftHeld(KeyboardState keys) => keys.IsKeyDown(Keys.LeftShift) || keys.IsKeyDown(Keys.RightShift);
    private static void Type(char key) => Touches.Type(key.ToString());
}
