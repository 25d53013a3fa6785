namespace Engine;

/// <summary>Puts things of one size into rows, from the upper left. A last row that is not full stands where the whole does: left, right or in the middle.</summary>
public sealed class GridLayout : Layout
{
    [Data] public Vector2 CellSize { get; set => Change(ref field, value); } = new(100, 100);
    /// <summary>How many stand in a row; 0 for as many as fit.</summary>
    [Data] public int Columns { get; set => Change(ref field, value); }
    /// <summary>Cells take the whole width: somewhat more or less than they should have.</summary>
    [Data] public bool FillsAcross { get; set => Change(ref field, value); }

    public override Vector2 PreferredSize(float width)
    {
        int count = Count();
        int columns = Math.Min(ColumnsIn(width), Math.Max(1, count));
        return SizeOf(CellSize, columns, (count + columns - 1) / columns) + new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
    }

    protected override void Place(Vector2 size)
    {
        int count = Count(), columns = ColumnsIn(size.X), place = 0;
        if (count == 0) return;
        Vector2 cell = FillsAcross ? CellSize with { X = RoomIn(size.X) / columns - Spacing.X } : CellSize;
        columns = Math.Min(columns, count);
        Vector2 used = SizeOf(cell, columns, (count + columns - 1) / columns);
        Vector2 free = (size - new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W) - used) * AlignShare;
        for (int i = 0; Next(ref place) is { IsDestroyed: false } child; i++)
        {
            int inRow = Math.Min(columns, count - i / columns * columns);
            Vector2 step = new Vector2(i % columns + (columns - inRow) * AlignShare.X, i / columns) * (cell + Spacing);
            Put(child, new Vector2(Padding.X + free.X + step.X, size.Y - Padding.W - free.Y - step.Y - cell.Y), cell);
        }
    }

    private int Count()
    {
        int count = 0, place = 0;
        while (Next(ref place).IsAlive) count++;
        return count;
    }

    private int ColumnsIn(float width)
    {
        if (Columns > 0) return Columns;
        float columns = (RoomIn(width) + 0.01f) / (CellSize.X + Spacing.X) + (FillsAcross ? 0.5f : 0);
        return float.IsFinite(columns) ? Math.Max(1, (int)columns) : int.MaxValue / 2;
    }

    /// <summary>For cells, each with the gap behind it.</summary>
    private float RoomIn(float width) => width - Padding.X - Padding.Z + Spacing.X;

    private Vector2 SizeOf(Vector2 cell, int columns, int rows) => new Vector2(columns, rows) * (cell + Spacing) - Spacing * new Vector2(1, rows > 0 ? 1 : 0);
}
