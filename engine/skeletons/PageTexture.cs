using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>A texture that is filled piece by piece. It keeps reduced copies of itself, so that small figures do not flicker.</summary>
internal sealed class PageTexture(int width, int height) : Texture(width, height)
{
    /// <summary>Each has half the width and height of the one before.</summary>
    public const int COPIES = 3;

    /// <summary>Puts premultiplied pixels into a part of it, counted from the upper left.</summary>
    /// <param name="copy">0 is the whole size. The place counts in the copy's own pixels.</param>
    public void Write(int copy, int left, int top, int width, int height, uint[] pixels) =>
        OnCard.SetData(copy, new Rectangle(left, top, width, height), pixels, 0, width * height);

    private protected override Texture2D Create(GraphicsDevice device) => new(device, Width, Height, mipmap: true, SurfaceFormat.Color);
}
