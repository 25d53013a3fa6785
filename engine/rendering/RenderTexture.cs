using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>A texture that cameras draw into. It begins transparent, and what was drawn stays until somebody clears it.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    internal RenderTarget2D Target => (RenderTarget2D)OnCard;

    /// <summary>Fills it with one colour.</summary>
    public void Clear(Color color)
    {
        if (Drawing.IsOn) Drawing.Painter.Clear(Target, color);
        else MemoryMarshal.Cast<byte, uint>(OwnPixels.AsSpan()).Fill(color.Premultiplied);
    }

    /// <summary>Draws a picture over all of it.</summary>
    public void Draw(Texture picture, Blend blend = Blend.Cover) => Draw(picture, Color.White, blend);

    /// <summary>Draws a picture over all of it, in a tint.</summary>
    public void Draw(Texture picture, Color tint, Blend blend = Blend.Cover)
    {
        if (Drawing.IsOn) Drawing.Painter.Cover(Target, new Paint { Picture = picture, Tint = tint, Blend = blend });
        else HandPainter.Cover(this, picture, tint, blend);
    }

    private protected override Texture2D Create(GraphicsDevice device)
    {
        RenderTarget2D target = new(device, Width, Height, HasSmallCopies, SurfaceFormat.Color, DepthFormat.Depth24Stencil8, 0, RenderTargetUsage.PreserveContents);
        Drawing.Painter.Clear(target, Color.Clear);
        return target;
    }
}
