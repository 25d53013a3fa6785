using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>One picture of a page as a texture of its own, cut out when it is first drawn. It has no reduced copies: some drivers stop for a tenth of a second before their first.</summary>
internal sealed class CutTexture(Sprite sprite) : Texture((int)sprite.Size.X, (int)sprite.Size.Y)
{
    /// <summary>The same where there is no graphics card to cut it.</summary>
    public static Texture ByHand(Sprite sprite)
    {
        int width = (int)sprite.Size.X, height = (int)sprite.Size.Y;
        return Of(width, height, cut =>
        {
            byte[] page = sprite.Texture.OwnPixels;
            for (int y = 0; y < height; y++)
                page.AsSpan((((int)sprite.Corner.Y + y) * sprite.Texture.Width + (int)sprite.Corner.X) * 4, width * 4).CopyTo(cut[(y * width * 4)..]);
        });
    }

    private protected override Texture2D Create(GraphicsDevice device)
    {
        RenderTarget2D cut = new(device, Width, Height, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
        Texture page = sprite.Texture;
        Drawing.Painter.Clear(cut, Color.Clear);
        Drawing.Painter.Cover(cut, new Paint { Picture = page, Tint = Color.White, Part = new Rect(sprite.Corner.X / page.Width, sprite.Corner.Y / page.Height, sprite.Size.X / page.Width, sprite.Size.Y / page.Height) });
        return cut;
    }
}
