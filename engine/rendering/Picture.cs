using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>What the player sees: draws a frame into the window or into a file.</summary>
public static class Picture
{
    [OutlivesRuns] private static GraphicsDevice? device;

    /// <summary>The window's graphics device; none without a window.</summary>
    internal static GraphicsDevice? Device { get => device; set => device = value; }

    /// <summary>Draws the living scenes through their cameras.</summary>
    internal static void Draw() => device?.Clear(new Microsoft.Xna.Framework.Color(0x5B, 0x4A, 0x8A));

    /// <summary>Draws the frame once more, in the window's size, and saves it as PNG.</summary>
    internal static void Save(string file)
    {
        if (device is null) throw new InvalidOperationException("A screenshot needs a window");
        using RenderTarget2D target = new(device, Screen.Width, Screen.Height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8);
        device.SetRenderTarget(target);
        Draw();
        device.SetRenderTarget(null);
        using FileStream stream = File.Create(file);
        target.SaveAsPng(stream, target.Width, target.Height);
    }
}
