/*
 * Holds one shape at a time and answers whether a point lies in it, whether two shapes overlap,
 * where a straight way meets it and how far it must rise to stand on another. An empty corner
 * array marks a circle; otherwise the corners form a closed outline, and loops pair each corner
 * with the one before it, starting from the last. SetCircle is complete in itself, but SetCorners
 * only hands out storage: the caller fills it and then calls Close, which derives the bounds that
 * the questions rely on.
 */
namespace Engine;

/// <summary>A circle or an outline of straight edges, where it lies in the flat world.</summary>
internal sealed class FlatShape
{
    private Vector2 middle;
    private float radius;
    private Vector2[] corners = [];

    public Vector2 Low { get; private set; }
    public Vector2 High { get; private set; }

    public void SetCircle(Vector2 middle, float radius)
    {
        (this.middle, this.radius, corners) = (middle, radius, []);
        (Low, High) = (middle - new Vector2(radius), middle + new Vector2(radius));
    }

    /// <summary>Room for its corners; <see cref="Close"/> follows.</summary>
    public Span<Vector2> SetCorners(int count)
    {
        // The array is kept while the count stays the same, so it still holds the old corners
        // until the caller overwrites each one.
        if (corners.Length != count) corners = new Vector2[count];
        return corners;
    }

    public void Close()
    {
        (Low, High) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (Vector2 corner in corners) (Low, High) = (Vector2.Min(Low, corner), Vector2.Max(High, corner));
    }

    private bool IsCircle => corners.Length == 0;

    /// <summary>Whether a point lies in it, for any outline that does not cross itself.</summary>
    public bool Contains(Vector2 point)
    {
        if (Vector2.Clamp(point, Low, High) != point) return false;
        if (IsCircle) return Vector2.DistanceSquared(point, middle) <= radius * radius;
        bool isInside = false;
        for (int i = 0, k = corners.Length - 1; i < corners.Length; k = i++)
        {
            Vector2 a = corners[i], b = corners[k];
            // An edge counts only if its ends lie on different sides of the point's height, so a
            // level edge never reaches the division and a corner shared by two edges is not
            // counted twice. An odd number of crossings to the right means inside.
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) isInside = !isInside;
        }
        return isInside;
    }

    public bool Overlaps(FlatShape other)
    {
        if (Low.X > other.High.X || other.Low.X > High.X || Low.Y > other.High.Y || other.Low.Y > High.Y) return false;
        if (IsCircle && other.IsCircle) return Vector2.Distance(middle, other.middle) <= radius + other.radius;
        // The other one is an outline here, so the swapped call cannot swap again.
        if (IsCircle) return other.Overlaps(this);
        // Catches one shape lying wholly within the other, where no edges meet.
        if (Contains(other.IsCircle ? other.middle : other.corners[0]) || other.Contains(corners[0])) return true;
        for (int i = 0, k = corners.Length - 1; i < corners.Length; k = i++)
            if (other.Meet(corners[k], corners[i] - corners[k]) <= 1) return true;
        return false;
    }

    /// <summary>The part of a way after which it meets the outline; above 1 if it does not.</summary>
    public float Meet(Vector2 from, Vector2 way)
    {
        if (IsCircle) return MeetCircle(from, way);
        float nearest = 2;
        for (int i = 0, k = corners.Length - 1; i < corners.Length; k = i++)
        {
            Vector2 start = corners[k] - from, edge = corners[i] - corners[k];
            float cross = Vector2.Cross(way, edge);
            if (cross == 0) continue;
            // Solves from + way * part = corners[k] + edge * alongEdge; parallel lines, with a
            // cross of zero, were skipped above.
            float part = Vector2.Cross(start, edge) / cross, alongEdge = Vector2.Cross(start, way) / cross;
            if (part >= 0 && part < nearest && alongEdge is >= 0 and <= 1) nearest = part;
        }
        return nearest;
    }

    private float MeetCircle(Vector2 from, Vector2 way)
    {
        Vector2 away = from - middle;
        float square = way.LengthSquared(), along = Vector2.Dot(away, way), root = along * along - square * (away.LengthSquared() - radius * radius);
        if (root < 0 || square == 0) return 2;
        // For radius 1 around the origin, from (-3, 0) along (4, 0), root is 16, enter 0.5 and
        // leave 1. A start inside makes enter negative, so leave counts.
        float enter = (-along - MathF.Sqrt(root)) / square, leave = (-along + MathF.Sqrt(root)) / square;
        return enter >= 0 ? enter : leave >= 0 ? leave : 2;
    }

    /// <summary>How far this shape must rise so that it stands on the other one. Neither may have notches.</summary>
    public float RiseOnto(FlatShape ground)
    {
        float left = MathF.Max(Low.X, ground.Low.X), right = MathF.Min(High.X, ground.High.X);
        float most = MathF.Max(RiseAt(left, ground), RiseAt(right, ground));
        // Between two outlines the rise changes evenly from corner to corner, so its peak lies at
        // a corner or at an end of the shared stretch. A negative result is a gap.
        foreach (Vector2 corner in corners)
            if (corner.X > left && corner.X < right) most = MathF.Max(most, RiseAt(corner.X, ground));
        foreach (Vector2 corner in ground.corners)
            if (corner.X > left && corner.X < right) most = MathF.Max(most, RiseAt(corner.X, ground));
        return most;
    }

    private float RiseAt(float x, FlatShape ground) => ground.HeightAt(x, isTop: true) - HeightAt(x, isTop: false);

    private float HeightAt(float x, bool isTop)
    {
        if (IsCircle)
        {
            // Rounding at the circle's rim can make the difference slightly negative, which would
            // give NaN without the lower limit.
            float half = MathF.Sqrt(MathF.Max(0, radius * radius - (x - middle.X) * (x - middle.X)));
            return isTop ? middle.Y + half : middle.Y - half;
        }
        float best = isTop ? float.MinValue : float.MaxValue;
        for (int i = 0, k = corners.Length - 1; i < corners.Length; k = i++)
        {
            (Vector2 a, Vector2 b) = corners[i].X < corners[k].X ? (corners[i], corners[k]) : (corners[k], corners[i]);
            if (x < a.X || x > b.X) continue;
            // An upright edge has no single height at x and would divide by almost zero, so its
            // upper or lower end is taken.
            bool isUpright = b.X - a.X < 1e-6f;
            float y = !isUpright ? a.Y + (b.Y - a.Y) * (x - a.X) / (b.X - a.X) : isTop ? MathF.Max(a.Y, b.Y) : MathF.Min(a.Y, b.Y);
            best = isTop ? MathF.Max(best, y) : MathF.Min(best, y);
        }
        return best;
    }
}
