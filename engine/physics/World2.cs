namespace Engine;

/// <summary>
/// The flat world: what a finger can touch, and what mini-games run and fly in. Its questions see every shape where its object is at
/// this moment. What is nearer to the viewer comes first, then what is drawn later, then what is newer.
/// </summary>
public static class World2
{
    public static readonly Vector2 Gravity = new(0, -9.81f);
    private const int ALL = -1;

    private static readonly PerRun<Flat> flat = new();

    internal static Flat Flat => flat.Value;

    /// <summary>The foremost collider at a point.</summary>
    /// <param name="layers">One bit for each layer of objects that counts.</param>
    public static Collider2? At(Vector2 point, int layers = ALL)
    {
        Collider2 first = null!;
        return QueryPoint(point, layers, new Span<Collider2>(ref first)) > 0 ? first : null;
    }

    /// <summary>Finds the colliders at a point and says how many.</summary>
    /// <param name="found">Takes the foremost that fit in.</param>
    public static int QueryPoint(Vector2 point, int layers, Span<Collider2> found)
    {
        int count = 0;
        foreach (Collider2 collider in Flat.Colliders)
            if ((layers >> collider.Object.Layer & 1) != 0 && collider.Contains(point)) Insert(collider, found, ref count);
        return count;
    }

    public static int QueryBox(Vector2 center, Vector2 size, int layers, Span<Collider2> found)
    {
        FlatShape box = Flat.Probe;
        Vector2 low = center - size / 2, high = center + size / 2;
        Span<Vector2> corners = box.SetCorners(4);
        (corners[0], corners[1], corners[2], corners[3]) = (low, new Vector2(high.X, low.Y), high, new Vector2(low.X, high.Y));
        box.Close();
        return Query(box, layers, found);
    }

    /// <summary>The first solid collider on a straight way. One in which the way begins is met at once.</summary>
    /// <param name="way">As long as the ray reaches.</param>
    /// <param name="distance">From the start to where it is met.</param>
    public static Collider2? CastRay(Vector2 from, Vector2 way, int layers, out float distance)
    {
        Collider2? first = null;
        float nearest = 2;
        foreach (Collider2 collider in Flat.Colliders)
        {
            if (collider.isTrigger || (layers >> collider.Object.Layer & 1) == 0) continue;
            float part = collider.Contains(from) ? 0 : collider.Shape.Meet(from, way);
            if (part <= 1 && part < nearest) (nearest, first) = (part, collider);
        }
        distance = MathF.Min(nearest, 1) * way.Length();
        return first;
    }

    private static int Query(FlatShape shape, int layers, Span<Collider2> found)
    {
        int count = 0;
        foreach (Collider2 collider in Flat.Colliders)
        {
            if ((layers >> collider.Object.Layer & 1) == 0) continue;
            collider.Refresh();
            if (shape.Overlaps(collider.Shape)) Insert(collider, found, ref count);
        }
        return count;
    }

    private static void Insert(Collider2 collider, Span<Collider2> found, ref int count)
    {
        int at = count;
        while (at > 0 && IsBefore(collider, found[at - 1])) at--;
        if (at == found.Length) return;
        if (count < found.Length) count++;
        found[at..(count - 1)].CopyTo(found[(at + 1)..]);
        found[at] = collider;
    }

    private static bool IsBefore(Collider2 a, Collider2 b)
    {
        float depth = a.Position.Z - b.Position.Z;
        if (depth != 0) return depth < 0;
        (int Layer, int Order) drawn = DrawnIn(a), other = DrawnIn(b);
        return drawn != other ? drawn.CompareTo(other) > 0 : a.Number > b.Number;
    }

    private static (int Layer, int Order) DrawnIn(Collider2 collider) =>
        collider.GetComponentInParents<Renderer>() is { } renderer ? (renderer.sortingLayer, renderer.sortingOrder) : default;
}
