using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Engine;

/// <summary>Shares out the room of a sheet, in rows from the top.</summary>
internal sealed class Shelves(int width, int height)
{
    private const int PIECE = 1 << 17; // pixels that are unpacked together
    private const float LEAST_FILLED = 0.7f; // a picture that is lower than its row by more goes elsewhere, while there is room

    private record struct Row(int Top, int Height, int Used);

    private List<Row> rows = [];

    public int FreeArea => width * height - rows.Sum(static row => row.Used * row.Height);

    /// <summary>Finds room for all of them, or takes none. The answer are pieces, each with so many of the next sizes side by side.</summary>
    /// <param name="sizes">The highest first.</param>
    public List<(Rectangle Part, int Count)>? TryLay(ReadOnlySpan<(int Width, int Height)> sizes)
    {
        List<Row> tried = [.. rows];
        List<(Rectangle, int)> pieces = [];
        while (!sizes.IsEmpty)
        {
            (int across, int down) = sizes[0];
            if ((Find(tried, across, down, LEAST_FILLED) ?? Open(tried, across, down) ?? Find(tried, across, down, 0)) is not { } at) return null;
            Row row = tried[at];
            int count = 1, most = Math.Min(width - row.Used, PIECE / down);
            for (; count < sizes.Length && across + sizes[count].Width <= most && sizes[count].Height >= row.Height * LEAST_FILLED; count++) across += sizes[count].Width;
            pieces.Add((new Rectangle(row.Used, row.Top, across, down), count));
            tried[at] = row with { Used = row.Used + across };
            sizes = sizes[count..];
        }
        rows = tried;
        return pieces;
    }

    /// <summary>The lowest row with room for a picture that fills at least this share of its height.</summary>
    private int? Find(List<Row> among, int across, int down, float leastFilled)
    {
        int best = -1;
        for (int i = 0; i < among.Count; i++)
        {
            Row row = among[i];
            if (row.Used + across <= width && row.Height >= down && down >= row.Height * leastFilled && (best < 0 || row.Height < among[best].Height)) best = i;
        }
        return best < 0 ? null : best;
    }

    private int? Open(List<Row> among, int across, int down)
    {
        int top = among.Count == 0 ? 0 : among[^1].Top + among[^1].Height;
        if (across > width || top + down > height) return null;
        among.Add(new Row(top, down, 0));
        return among.Count - 1;
    }
}
