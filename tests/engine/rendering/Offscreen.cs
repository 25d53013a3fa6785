using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Tests;

/// <summary>A graphics device without a display, one for the whole process: a second one would crash it.</summary>
public static class Offscreen
{
    private static readonly Lazy<Game> window = new(() =>
    {
        Environment.SetEnvironmentVariable("SDL_VIDEODRIVER", "offscreen");
        Game game = new();
        _ = new GraphicsDeviceManager(game) { GraphicsProfile = GraphicsProfile.HiDef, PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8 };
        game.RunOneFrame();
        Drawing.Attach(game.GraphicsDevice);
        return game;
    });

    /// <summary>Begins a run whose frames can be drawn.</summary>
    public static void Begin(int width = 64, int height = 64)
    {
        Engine.Run.Begin(new RunOptions { IsStepped = true, HasWindow = true, Width = width, Height = height });
        _ = window.Value;
    }
}
