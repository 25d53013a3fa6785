namespace ContentBuild.Pictures;

/// <summary>Lays pictures beside each other on as few pages as they need, with room between them.</summary>
public static class Packer
{
    public const int LARGEST = 4096;
    /// <summary>Pixels of a page. It is loaded while something moves, and the graphics card makes room for it within one frame.</summary>
    public const int MOST_PIXELS = 3 << 20;
    /// <summary>Pixels round each picture that repeat its edge. Neighbours in the game then meet without a seam, also where the page is shown at a quarter of its size.</summary>
    public const int ROOM = 4;

    /// <returns>The size of each page.</returns>
    public static IReadOnlyList<(int Width, int Height)> Pack(IEnumerable<Piece> pieces)
    {
        Piece[] left = [.. pieces.OrderByDescending(static piece => piece.Height).ThenByDescending(static piece => piece.Width).ThenBy(static piece => piece.Path, StringComparer.Ordinal)];
        List<(int, int)> pages = [];
        while (left.Length > 0)
        {
            (int width, int height, Piece[] rest) = Enumerable.Range(1, 16).Select(step => Fill(left, step * LARGEST / 16))
                .MinBy(page => (page.Left.Length, (long)page.Width * page.Height));
            if (rest.Length == left.Length) throw new InvalidDataException($"{left[0].Path} is larger than a page");
            Fill(left, width);
            foreach (Piece piece in left.Except(rest)) piece.Page = pages.Count;
            pages.Add((width, height));
            left = rest;
        }
        return pages;
    }

    /// <summary>Lowest free place first, along a skyline of the heights reached so far.</summary>
    private static (int Width, int Height, Piece[] Left) Fill(Piece[] pieces, int width)
    {
        List<(int X, int Y, int Width)> line = [(0, 0, width)];
        List<Piece> rest = [];
        int height = 0, highest = Math.Min(LARGEST, MOST_PIXELS / width);
        foreach (Piece piece in pieces)
        {
            int wide = piece.Width + 2 * ROOM, high = piece.Height + 2 * ROOM;
            (int at, int y) = (-1, int.MaxValue);
            for (int i = 0; i < line.Count; i++)
            {
                if (line[i].X + wide > width) break;
                int top = 0;
                for (int j = i; j < line.Count && line[j].X < line[i].X + wide; j++) top = Math.Max(top, line[j].Y);
                if (top < y) (at, y) = (i, top);
            }
            if (at < 0 || y + high > highest)
            {
                rest.Add(piece);
                continue;
            }
            int x = line[at].X;
            (piece.X, piece.Y) = (x + ROOM, y + ROOM);
            height = Math.Max(height, y + high);

            while (at < line.Count && line[at].X + line[at].Width <= x + wide) line.RemoveAt(at);
            if (at < line.Count && line[at].X < x + wide) line[at] = (x + wide, line[at].Y, line[at].X + line[at].Width - x - wide);
            line.Insert(at, (x, y + high, wide));
        }
        return (width, height, [.. rest]);
    }
}
