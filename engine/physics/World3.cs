namespace Engine;

/// <summary>The room's world: creatures, balls and toys between floor and walls.</summary>
public static class World3
{
    public static readonly Vector3 Gravity = new(0, -9.81f, 0);

    private static readonly PerRun<Room> room = new();

    internal static Room Room => room.Value;

    /// <summary>Finds the solid colliders that a sphere touches, and says how many.</summary>
    /// <param name="layers">One bit for each layer of objects that counts.</param>
    /// <param name="found">Takes as many as fit in.</param>
    public static int QuerySphere(Vector3 center, float radius, int layers, Span<Collider3> found)
    {
        int count = 0;
        foreach (Collider3 collider in Room.Colliders)
        {
            if (count == found.Length) break;
            if (collider.isTrigger || (layers >> collider.Object.Layer & 1) == 0) continue;
            collider.Refresh();
            if (collider.GapTo(center, radius, out _) <= 0) found[count++] = collider;
        }
        return count;
    }

    /// <summary>The first collider on a straight way.</summary>
    /// <param name="way">As long as the ray reaches.</param>
    /// <param name="distance">From the start to where it is met.</param>
    public static Collider3? CastRay(Vector3 from, Vector3 way, int layers, out float distance, bool withTriggers = false)
    {
        Collider3? first = null;
        float nearest = 2;
        foreach (Collider3 collider in Room.Colliders)
        {
            if (collider.isTrigger && !withTriggers || (layers >> collider.Object.Layer & 1) == 0) continue;
            collider.Refresh();
            float part = collider.Meet(from, way);
            if (part <= 1 && part < nearest) (nearest, first) = (part, collider);
        }
        distance = MathF.Min(nearest, 1) * way.Length();
        return first;
    }
}
