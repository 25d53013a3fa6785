using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;

namespace Engine;

/// <summary>The game's window. It and its graphics device can serve several runs, one after another.</summary>
public sealed class WindowHost : Game
{
    [OutlivesRuns] private static WindowHost? current;

    private readonly GraphicsDeviceManager graphics;
    private readonly Stopwatch watch = new();
    private Action begin = static () => { };
    private Func<double, bool> playFrame = static _ => false;

    public WindowHost(string title, int width, int height, bool isStepped)
    {
        current = this;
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
    }

    internal static WindowHost? Current => current;

    /// <summary>Plays until the window is closed or <paramref name="playFrame"/> answers false. It is told the real seconds since its last call.</summary>
    public void Play(Action begin, Func<double, bool> playFrame)
    {
        this.begin = begin;
        this.playFrame = playFrame;
        Run();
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
        WindowEvents.Watch();
        begin();
        watch.Restart();
    }

    protected override void Draw(GameTime gameTime)
    {
        double seconds = watch.Elapsed.TotalSeconds;
        watch.Restart();
        PresentationParameters size = GraphicsDevice.PresentationParameters;
        Screen.Resize(size.BackBufferWidth, size.BackBufferHeight);
        WindowEvents.HandOver();
        if (!playFrame(seconds)) Exit();
    }

    private static void OnText(object? sender, TextInputEventArgs typed)
    {
        if (typed.Key == Keys.Back) Touches.Type("\b");
        else if (typed.Key == Keys.Enter) Touches.Type("\n");
        else if (!char.IsControl(typed.Character)) Touches.Type(typed.Character.ToString());
    }

    private void OnKey(object? sender, InputKeyEventArgs pressed)
    {
        KeyboardState keys = Keyboard.GetState();
        bool isAltHeld = keys.IsKeyDown(Keys.LeftAlt) || keys.IsKeyDown(Keys.RightAlt);
        if (pressed.Key == Keys.Escape) Touches.PressBack();
        else if (pressed.Key == Keys.F11 || (pressed.Key == Keys.Enter && isAltHeld)) graphics.ToggleFullScreen();
    }
}
