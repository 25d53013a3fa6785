/*
 * Sizes and places the active children of its object along one line. Arrange in the base class
 * asks PreferredSize for each axis that fits its content, then hands the final size to Place.
 * Place walks the children twice, first to add up sizes and parts, then to put each one down; both
 * walks use SizeOf and PartOf with the same room, so the sums match what is placed. Axis 0 is x
 * and 1 is y, which lets the same code serve rows and columns.
 */
namespace Engine;

/// <summary>Puts things next to each other, or below each other. Where a row has too little room, a text that may shrink gets what is left.</summary>
public sealed class LineLayout : Layout
{
    /// <summary>A column instead of a row.</summary>
    [Data] public bool IsVertical { get; set => Change(ref field, value); }
    /// <summary>The last one comes first.</summary>
    [Data] public bool IsReversed { get; set => Change(ref field, value); }
    /// <summary>Its children share the room along the line that is left over.</summary>
    [Data] public bool SharesRoom { get; set => Change(ref field, value); }
    /// <summary>All are as wide as the column, or as high as the row.</summary>
    [Data] public bool FillsAcross { get; set => Change(ref field, value); }

    private Vector2 Edges => new(Padding.X + Padding.Z, Padding.Y + Padding.W);

    public override Vector2 PreferredSize(float width)
    {
        int along = IsVertical ? 1 : 0, across = 1 - along;
        float length = 0, breadth = 0, room = width - Edges.X;
        int place = 0;
        bool isFirst = true;
        while (Next(ref place) is { IsDestroyed: false } child)
        {
            Vector2 size = Layouts.PreferredSize(child, room);
            length += size[along] + (isFirst ? 0 : Spacing[along]);
            breadth = MathF.Max(breadth, size[across]);
            // A row's room shrinks child by child, so a wrapping text is measured in what those
            // before it leave: of 300, a child of 100 and a gap of 10 leave 190.
            if (!IsVertical) room -= size.X + Spacing.X;
            isFirst = false;
        }
        return (IsVertical ? new Vector2(breadth, length) : new Vector2(length, breadth)) + Edges;
    }

    protected override void Place(Vector2 size)
    {
        int along = IsVertical ? 1 : 0, across = 1 - along;
        Vector2 room = size - Edges;
        float used = 0, parts = 0;
        int count = 0, place = 0;
        RectTransform? yielding = null;
        while (Next(ref place) is { IsDestroyed: false } child)
        {
            used += SizeOf(child, room)[along];
            parts += PartOf(child, along);
            count++;
            // Only one text gives way, the last such in the row.
            if (!IsVertical && child.Object.GetComponent<Label>() is { IsDestroyed: false, Overflow: TextOverflow.Shrink }) yielding = child;
        }
        if (count == 0) return;
        used += Spacing[along] * (count - 1);
        float free = room[along] - used, at = 0, missing = 0;
        // That text bears the whole shortage. Without one, free stays negative, and a centred line
        // sticks out at both ends.
        if (yielding.IsAlive && free < 0) (missing, free) = (-free, 0);
        if (parts <= 0 || free <= 0) at = free * AlignShare[along];
        place = 0;
        while (Next(ref place) is { IsDestroyed: false } child)
        {
            Vector2 own = SizeOf(child, room);
            if (child == yielding) own.X = MathF.Max(0, own.X - missing);
            // With 50 free and parts 1 and 4, the children grow by 10 and 40.
            if (parts > 0 && free > 0) own[along] += free * PartOf(child, along) / parts;
            Vector2 corner = default;
            float offset = IsReversed ? room[along] - at - own[along] : at;
            // Columns fill from the top, but y counts from the bottom.
            corner[along] = IsVertical ? room.Y - offset - own.Y : offset;
            float beside = (room[across] - own[across]) * AlignShare[across];
            corner[across] = IsVertical ? beside : room.Y - beside - own.Y;
            Put(child, corner + new Vector2(Padding.X, Padding.Y), own);
            at += own[along] + Spacing[along];
        }
    }

    private Vector2 SizeOf(RectTransform child, Vector2 room)
    {
        Vector2 size = Layouts.PreferredSize(child, IsVertical ? room.X : float.PositiveInfinity);
        int across = IsVertical ? 0 : 1;
        if (FillsAcross || PartOf(child, across) > 0) size[across] = room[across];
        // A text that does not wrap reports its full length, so it is cut to the column here.
        if (IsVertical && size.X > room.X && child.Object.GetComponent<Label>().IsAlive) size.X = room.X;
        return size;
    }

    private float PartOf(RectTransform child, int axis)
    {
        // A part of 0 or less falls through to SharesRoom, which counts only along the line.
        if (child.Object.GetComponent<LayoutElement>() is { IsEffective: true } element && (axis == 0 ? element.FlexibleWidth : element.FlexibleHeight) is > 0 and float part) return part;
        return SharesRoom && axis == (IsVertical ? 1 : 0) ? 1 : 0;
    }
}
