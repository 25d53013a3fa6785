using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>One picture of a page as a texture of its own, cut out when it is first drawn.</summary>
internal sealed class CutTexture(Sprite sprite) : Texture((int)sprite.Size.X, (int)sprite.Size.Y)
{
    private protected override Texture2D Create(GraphicsDevice device)
    {
        RenderTarget2D cut = new(device, Width, Height, true, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
        Texture page = sprite.Texture;
        Drawing.Painter.Clear(cut, Color.Clear);
        Drawing.Painter.Cover(cut, new Paint { Picture = page, Tint = Color.White, Part = new Rect(sprite.Corner.X / page.Width, sprite.Corner.Y / page.Height, sprite.Size.X / page.Width, sprite.Size.Y / page.Height) });
        return cut;
    }
}
