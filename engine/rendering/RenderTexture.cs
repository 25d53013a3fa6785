using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>A texture that cameras draw into. What was drawn stays until somebody clears it.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    internal RenderTarget2D Target => (RenderTarget2D)OnCard;

    private protected override Texture2D Create(GraphicsDevice device)
    {
        RenderTarget2D target = new(device, Width, Height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8, 0, RenderTargetUsage.PreserveContents);
        device.SetRenderTarget(target);
        device.Clear(Microsoft.Xna.Framework.Color.Transparent);
        device.SetRenderTarget(null);
        return target;
    }
}
