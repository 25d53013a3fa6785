/*
 * Holds the pixels of a painted picture with its pivot, border, scale and named places, and later
 * its spot on a page. Paint makes a piece from a drawing and trims it with the help of Filled;
 * Split floods the pixels to find separate islands and lets Cut copy each out. Pixel rows run
 * downwards while pivot and places count upwards, so the methods turn the y axis over. Pixels
 * holds four bytes for each pixel, with no gap between rows.
 */
using System.Numerics;
using SkiaSharp;

namespace ContentBuild.Pictures;

/// <summary>A painted picture on its way to a page.</summary>
public sealed class Piece
{
    /// <summary>Fewer pixels than this are no island.</summary>
    private const int SPECK = 100;

    /// <summary>
    /// PageMaker writes it as the sprite's name, and Packer orders pieces of equal size by it.
    /// </summary>
    public required string Path { get; init; }
    public int Width { get; private init; }
    public int Height { get; private init; }
    /// <summary>From the lower left (0, 0) to the upper right (1, 1).</summary>
    public Vector2 Pivot { get; private init; }
    /// <summary>Left, bottom, right and top, in pixels.</summary>
    public Vector4 Border { get; private init; }
    /// <summary>
    /// With a scale of 1.5 this is 80 * 1.5 = 120.
    /// </summary>
    public float PixelsPerUnit { get; private init; }
    /// <summary>In units from the pivot, upwards.</summary>
    public IReadOnlyList<(string Name, Vector2 At)> Places { get; private init; } = [];
    /// <summary>Red, green, blue and opacity, the colours multiplied with it.</summary>
    public required byte[] Pixels { get; init; }

    /// <summary>Where it lies on its page.</summary>
    public int X { get; set; }
    public int Y { get; set; }
    /// <summary>
    /// Counts from 0 in the list that Packer.Pack returns. Packer also changes X and Y while it
    /// tries out widths, so all three hold only once it has finished.
    /// </summary>
    public int Page { get; set; }

    /// <param name="isCut">Leaves the empty edge away.</param>
    public static Piece Paint(string path, SvgPicture picture, float scale, bool isCut)
    {
        using SKBitmap bitmap = picture.Paint(scale);
        // A picture with a border is not trimmed, because the border is measured from its outer
        // edges.
        SKRectI part = isCut && picture.Border == Vector4.Zero ? Filled(bitmap) : SKRectI.Create(bitmap.Width, bitmap.Height);
        byte[] pixels = new byte[part.Width * part.Height * 4];
        ReadOnlySpan<byte> all = bitmap.GetPixelSpan();
        // Copies row by row, since a row of the bitmap may be longer in memory than its pixels.
        for (int y = 0; y < part.Height; y++)
            all.Slice((part.Top + y) * bitmap.RowBytes + part.Left * 4, part.Width * 4).CopyTo(pixels.AsSpan(y * part.Width * 4));

        // The pivot in pixels from the upper left of the trimmed part. A pivot 50 from the left at
        // scale 1.5 is at 75; with 15 pixels trimmed it is at 60, the middle of a part 120 wide.
        Vector2 held = (picture.Pivot - new Vector2(picture.Left, picture.Top)) * scale - new Vector2(part.Left, part.Top);
        // The border changes from left, top, right, bottom to left, bottom, right, top. A place
        // 160 to the right of the pivot and 80 above it becomes (2, 1).
        return new Piece
        {
            Path = path,
            Pixels = pixels,
            Width = part.Width,
            Height = part.Height,
            Pivot = new Vector2(held.X / part.Width, 1 - held.Y / part.Height),
            Border = new Vector4(picture.Border.X, picture.Border.W, picture.Border.Z, picture.Border.Y) * scale,
            PixelsPerUnit = PageSource.DRAWN_UNIT * scale,
            Places = [.. picture.Places.Select(place => (place.Name, (place.At - picture.Pivot) * new Vector2(1, -1) / PageSource.DRAWN_UNIT))],
        };
    }

    /// <summary>Its islands, each a picture that lies where it lay. Specks stay with the island before them.</summary>
    public IEnumerable<Piece> Split()
    {
        // 0 is empty or not yet visited, -1 belongs to the island being flooded, and a positive
        // number is a finished island, counted from 1.
        int[] islandAt = new int[Width * Height];
        List<SKRectI> islands = [];
        // A stack of its own, because recursion over a large picture could exhaust the call stack.
        Stack<int> next = [];
        for (int start = 0; start < islandAt.Length; start++)
        {
            if (!IsLand(start)) continue;
            SKRectI area = SKRectI.Empty;
            List<int> land = [];
            Visit(start);
            while (next.TryPop(out int at))
            {
                land.Add(at);
                int x = at % Width, y = at / Width;
                area.Union(SKRectI.Create(x, y, 1, 1));
                // Only the four direct neighbours count, so parts that touch at a corner are
                // separate. The checks on x keep the flood from running on into the next row.
                if (x > 0) Visit(at - 1);
                if (x < Width - 1) Visit(at + 1);
                if (y > 0) Visit(at - Width);
                if (y < Height - 1) Visit(at + Width);
            }
            // The first land opens an island however small it is. After that 100 pixels open a new
            // one, while 99 join the island found last, which need not be the nearest.
            if (land.Count >= SPECK || islands.Count == 0) islands.Add(area);
            else islands[^1] = SKRectI.Union(islands[^1], area);
            foreach (int at in land) islandAt[at] = islands.Count;
        }
        // With fewer than two islands the piece itself is returned, border and places included.
        // Otherwise the cuts are made as the caller asks for them, from the finished numbers.
        return islands.Count < 2 ? [this] : islands.Select((area, i) => Cut($"{Path}.{i + 1}", area, at => islandAt[at] == i + 1));

        bool IsLand(int at) => islandAt[at] == 0 && Pixels[at * 4 + 3] > 0;
        void Visit(int at)
        {
            if (!IsLand(at)) return;
            // Marked before it is pushed, so that no pixel gets onto the stack twice.
            islandAt[at] = -1;
            next.Push(at);
        }
    }

    /// <summary>
    /// Pixels of other islands inside the area stay transparent. Border and places are not carried
    /// over.
    /// </summary>
    private Piece Cut(string path, SKRectI area, Func<int, bool> isPart)
    {
        byte[] pixels = new byte[area.Width * area.Height * 4];
        for (int y = 0; y < area.Height; y++)
            for (int x = 0; x < area.Width; x++)
                if ((area.Top + y) * Width + area.Left + x is var at && isPart(at)) Pixels.AsSpan(at * 4, 4).CopyTo(pixels.AsSpan((y * area.Width + x) * 4));
        // Keeps the pivot at the same spot of the whole picture, even outside the cut: with a
        // pivot at pixel 100, an area from 150 that is 50 wide gets -1.
        Vector2 held = new Vector2(Pivot.X * Width, (1 - Pivot.Y) * Height) - new Vector2(area.Left, area.Top);
        return new Piece
        {
            Path = path, Pixels = pixels, Width = area.Width, Height = area.Height, PixelsPerUnit = PixelsPerUnit, Pivot = new Vector2(held.X / area.Width, 1 - held.Y / area.Height),
        };
    }

    /// <summary>The whole of a bitmap, held in its middle.</summary>
    public static Piece Of(string path, SKBitmap bitmap, float scale) => new()
    {
        Path = path,
        Pixels = bitmap.GetPixelSpan().ToArray(),
        Width = bitmap.Width,
        Height = bitmap.Height,
        Pivot = new Vector2(0.5f),
        PixelsPerUnit = PageSource.DRAWN_UNIT * scale,
    };

    private static SKRectI Filled(SKBitmap bitmap)
    {
        ReadOnlySpan<byte> pixels = bitmap.GetPixelSpan();
        // The edges start crossed over, so the first row with content sets them, and right stays 0
        // if there is none.
        int left = bitmap.Width, top = bitmap.Height, right = 0, bottom = 0;
        for (int y = 0; y < bitmap.Height; y++)
        {
            ReadOnlySpan<byte> row = pixels.Slice(y * bitmap.RowBytes, bitmap.Width * 4);
            // Turns a byte's index into a pixel's: byte 13 belongs to pixel 3. An empty row gives
            // -1, which the division makes 0, so the next line asks again before the value is
            // used.
            int first = row.IndexOfAnyExcept((byte)0) / 4;
            if (row.IndexOfAnyExcept((byte)0) < 0) continue;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept((byte)0) / 4 + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }
        // An empty picture becomes a single pixel, so that Paint does not divide by zero for the
        // pivot.
        return right > left ? new SKRectI(left, top, right, bottom) : SKRectI.Create(1, 1);
    }
}
