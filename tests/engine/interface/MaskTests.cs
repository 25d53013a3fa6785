/*
 * Checks that nested masks cut together: a sheet far larger than the frame may show only where the
 * shape mask and the rectangular mask inside it both let it through.
 */
namespace Tests;

public sealed class MaskTests
{
    [Fact]
    public void What_lies_under_masks_shows_only_inside_them()
    {
        Offscreen.Begin();
        byte[] half = new byte[4 * 4 * 4]; // solid on its left
        for (int i = 0; i < 16; i++) half.AsSpan(i * 4, 4).Fill(i % 4 < 2 ? (byte)255 : (byte)0);
        Canvas canvas = Canvas.Create("Page");
        ShapeMask shape = canvas.Transform.Add<ShapeMask>("Shape", 0, 0, 1536, 1536);
        shape.shape = new Sprite(Texture.Of(4, 4, half));
        // At 24 units a pixel the window covers the upper 32 rows, so only the upper left quarter
        // stays lit.
        RectMask window = shape.Transform.Add<RectMask>("Window", 0, 384, 1536, 768);
        window.Transform.Add<Image>("Sheet", 0, 0, 15500, 15500);
        GameLoop.Step(0.02);
        RenderTexture picture = new(64, 64);
        Drawing.DrawFrame(picture);

        byte[] pixels = picture.ReadPixels();
        int At(int x, int y) => pixels[(y * 64 + x) * 4];
        Assert.Equal((255, 0, 0, 0), (At(8, 16), At(56, 16), At(8, 48), At(56, 48)));
    }
}
