using System.Runtime.InteropServices;

/// <summary>Fills areas of a picture with a colour, as a child does with a colouring page. Places count from the upper left corner.</summary>
public static class TextureExtension
{
    /// <summary>A pixel's place. No picture is wider or higher than it can say.</summary>
    public readonly record struct Point(short x, short y);

    private enum Ground : byte
    {
        Closed,
        /// <summary>Takes the colour, but does not lead it up or down.</summary>
        Edge,
        Open,
        Filled,
    }

    /// <summary>Another picture with the same content in another size.</summary>
    public static Texture ScaleTexture(this Texture source, int targetWidth, int targetHeight)
    {
        Texture scaled = new(source.Width, source.Height) { HasSmallCopies = true };
        scaled.WritePixels(source.ReadPixels());
        scaled.Resize(targetWidth, targetHeight);
        return scaled;
    }

    /// <summary>Fills what has the same colour as its start.</summary>
    public static void FloodFillArea(this Texture aTex, int aX, int aY, Color aFillColor)
    {
        if (!aTex.Has(aX, aY)) return;
        byte[] picture = aTex.ReadPixels();
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(picture.AsSpan());
        uint start = pixels[aY * aTex.Width + aX], fill = Straight(aFillColor);
        if (start == fill) return;
        Ground[] ground = new Ground[pixels.Length];
        for (int i = 0; i < ground.Length; i++) ground[i] = pixels[i] == start ? Ground.Open : Ground.Closed;
        aTex.Fill(picture, ground, aX, aY, fill);
    }

    /// <summary>Fills whatever lies within a line of one colour.</summary>
    public static void FloodFillBorder(this Texture aTex, int aX, int aY, Color aFillColor, Color aBorderColor)
    {
        if (!aTex.Has(aX, aY)) return;
        byte[] picture = aTex.ReadPixels();
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(picture.AsSpan());
        uint border = Straight(aBorderColor);
        Ground[] ground = new Ground[pixels.Length];
        for (int i = 0; i < ground.Length; i++) ground[i] = pixels[i] == border ? Ground.Closed : Ground.Open;
        aTex.Fill(picture, ground, aX, aY, Straight(aFillColor));
    }

    /// <summary>Fills what is light enough, up to the dark lines about it.</summary>
    /// <param name="greyScale">How light: 0 is black, 1 white.</param>
    /// <param name="points">The corners of what was filled; (10000, 10000) and (-10000, -10000) if nothing was.</param>
    /// <returns>A picture of the same size, white where it was filled and otherwise transparent, as <see cref="Texture.WritePixels"/> takes it.</returns>
    public static byte[] FloodFillBorderGrayScale(this Texture aTex, int aX, int aY, Color aFillColor, float greyScale, out Point[] points)
    {
        Point low = new(10000, 10000), high = new(-10000, -10000);
        byte[] picture = aTex.ReadPixels(), filled = new byte[picture.Length];
        Ground[] ground = new Ground[aTex.Width * aTex.Height];
        for (int i = 0; i < ground.Length; i++)
        {
            float grey = (0.299f * picture[4 * i] + 0.587f * picture[4 * i + 1] + 0.114f * picture[4 * i + 2]) / 255;
            ground[i] = grey > greyScale ? Ground.Open : grey == greyScale ? Ground.Edge : Ground.Closed;
        }
        if (aTex.Has(aX, aY)) aTex.Fill(picture, ground, aX, aY, Straight(aFillColor));
        for (int i = 0; i < ground.Length; i++)
        {
            if (ground[i] != Ground.Filled) continue;
            filled.AsSpan(4 * i, 4).Fill(255);
            short x = (short)(i % aTex.Width), y = (short)(i / aTex.Width);
            low = new Point(Math.Min(low.x, x), Math.Min(low.y, y));
            high = new Point(Math.Max(high.x, x), Math.Max(high.y, y));
        }
        points = [low, high];
        return filled;
    }

    private static bool Has(this Texture texture, int x, int y) => x >= 0 && y >= 0 && x < texture.Width && y < texture.Height;
    private static uint Straight(Color color) => color.WithAlpha(1).Premultiplied & 0x00FFFFFF | (uint)MathF.Round(Math.Clamp(color.A, 0, 1) * 255) << 24;

    /// <summary>Runs along each row as far as the ground allows, and looks above and below for more.</summary>
    private static void Fill(this Texture texture, byte[] picture, Ground[] ground, int startX, int startY, uint color)
    {
        int width = texture.Width, height = texture.Height;
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(picture.AsSpan());
        Queue<Point> open = new([new Point((short)startX, (short)startY)]);
        while (open.TryDequeue(out Point point))
        {
            int row = point.y * width;
            if (ground[row + point.x] is Ground.Closed or Ground.Filled) continue; // a line, or another way led here first
            for (int x = point.x; x < width && Take(row + x, pixels); x++) Look(x, point.y);
            for (int x = point.x - 1; x >= 0 && Take(row + x, pixels); x--) Look(x, point.y);
        }
        texture.WritePixels(picture);

        bool Take(int i, Span<uint> pixels)
        {
            if (ground[i] is Ground.Closed or Ground.Filled) return false;
            ground[i] = Ground.Filled;
            pixels[i] = color;
            return true;
        }

        void Look(int x, int y)
        {
            if (y + 1 < height && ground[(y + 1) * width + x] == Ground.Open) open.Enqueue(new Point((short)x, (short)(y + 1)));
            if (y > 0 && ground[(y - 1) * width + x] == Ground.Open) open.Enqueue(new Point((short)x, (short)(y - 1)));
        }
    }
}
