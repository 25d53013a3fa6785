using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>A texture that is filled piece by piece. It keeps reduced copies of itself, so that small figures do not flicker.</summary>
internal sealed class PageTexture(int width, int height) : Texture(width, height)
{
    /// <summary>Each has half the width and height of the one before.</summary>
    public const int COPIES = 3;

    private protected override Texture2D Create(GraphicsDevice device) => new(device, Width, Height, mipmap: true, SurfaceFormat.Color);
}
