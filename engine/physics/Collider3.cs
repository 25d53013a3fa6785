namespace Engine;

/// <summary>
/// A shape of the room's world. Spheres touch everything, the others only spheres, and one of the two must belong to a
/// <see cref="Body3"/>: on its own object or on a parent.
/// </summary>
public abstract class Collider3 : Collider
{
    /// <summary>How much of its speed a thing keeps when it bumps here, 0 to 1; of two the higher counts.</summary>
    public float bounce;
    public float friction = 0.4f;

    /// <summary>What carries it, if that is switched on.</summary>
    internal Body3? Body { get; private set; }
    internal bool IsMoving => Body is { isKinematic: false };

    public override void OnEnabled() => World3.Room.Join(this);
    public override void OnDisabled() => World3.Room.Leave(this);

    internal sealed override void FindBody() => Body = FindBody<Body3>();

    /// <summary>The gap between it and a sphere, negative where they overlap.</summary>
    /// <param name="normal">Points from it to the sphere.</param>
    internal abstract float GapTo(Vector3 center, float radius, out Vector3 normal);

    /// <summary>The part of the way after which a ray meets it; above 1 if it does not.</summary>
    internal abstract float Meet(Vector3 from, Vector3 way);
}

public sealed class SphereCollider : Collider3
{
    private Vector3 center;
    private float radius = 0.5f;

    [Data] public Vector3 Center { get => center; set => Set(ref center, value); }
    /// <summary>Grows with the largest of its object's scales.</summary>
    [Data] public float Radius { get => radius; set => Set(ref radius, value); }

    internal Vector3 Middle { get; private set; }
    internal float Reach { get; private set; }

    private protected override void Place(in Matrix4x4 world)
    {
        Middle = Vector3.Transform(center, world);
        float x = world.X.LengthSquared(), y = world.Y.LengthSquared(), z = world.Z.LengthSquared();
        Reach = radius * MathF.Sqrt(MathF.Max(x, MathF.Max(y, z)));
        (Left, Right) = (Middle.X - Reach, Middle.X + Reach);
    }

    internal override float GapTo(Vector3 center, float radius, out Vector3 normal)
    {
        Vector3 way = center - Middle;
        float length = way.Length();
        normal = length > 1e-4f ? way / length : new Vector3(MathF.Cos(Number * 2.4f), 0, MathF.Sin(Number * 2.4f)); // one inside the other: apart somewhere
        return length - radius - Reach;
    }

    internal override float Meet(Vector3 from, Vector3 way)
    {
        Vector3 away = from - Middle;
        float outside = away.LengthSquared() - Reach * Reach;
        if (outside <= 0) return 0;
        float square = way.LengthSquared(), along = Vector3.Dot(away, way), root = along * along - square * outside;
        return root >= 0 && along < 0 ? (-along - MathF.Sqrt(root)) / square : 2;
    }
}

public sealed class BoxCollider : Collider3
{
    private Vector3 center, size = Vector3.One;
    private Vector3 middle, right, up, forward, half;

    [Data] public Vector3 Center { get => center; set => Set(ref center, value); }
    [Data] public Vector3 Size { get => size; set => Set(ref size, value); }

    private protected override void Place(in Matrix4x4 world)
    {
        middle = Vector3.Transform(center, world);
        Quaternion turn = Transform.WorldRotation;
        (right, up, forward) = (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitY, turn), Vector3.Transform(Vector3.UnitZ, turn));
        half = Vector3.Abs(size) * new Vector3(world.X.AsVector3().Length(), world.Y.AsVector3().Length(), world.Z.AsVector3().Length()) / 2;
        float reach = MathF.Abs(right.X) * half.X + MathF.Abs(up.X) * half.Y + MathF.Abs(forward.X) * half.Z;
        (Left, Right) = (middle.X - reach, middle.X + reach);
    }

    private Vector3 ToOwn(Vector3 way) => new(Vector3.Dot(way, right), Vector3.Dot(way, up), Vector3.Dot(way, forward));

    internal override float GapTo(Vector3 center, float radius, out Vector3 normal)
    {
        Vector3 at = ToOwn(center - middle), beyond = at - Vector3.Clamp(at, -half, half);
        float gap = beyond.Length();
        if (gap > 1e-6f)
        {
            beyond /= gap;
            normal = right * beyond.X + up * beyond.Y + forward * beyond.Z;
            return gap - radius;
        }
        Vector3 depth = half - Vector3.Abs(at); // its centre is inside: out through the nearest face
        (normal, gap) = depth.Y <= depth.X && depth.Y <= depth.Z ? (at.Y < 0 ? -up : up, depth.Y)
            : depth.X <= depth.Z ? (at.X < 0 ? -right : right, depth.X)
            : (at.Z < 0 ? -forward : forward, depth.Z);
        return -gap - radius;
    }

    internal override float Meet(Vector3 from, Vector3 way)
    {
        Vector3 start = ToOwn(from - middle), step = ToOwn(way);
        float enter = 0, leave = 1;
        for (int axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(step[axis]) < 1e-9f)
            {
                if (MathF.Abs(start[axis]) > half[axis]) return 2;
                continue;
            }
            float a = (-half[axis] - start[axis]) / step[axis], b = (half[axis] - start[axis]) / step[axis];
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }
        return enter <= leave ? enter : 2;
    }
}

/// <summary>Everything below its object is solid, however deep and far: floors, slopes and walls that nothing can get through.</summary>
public sealed class HalfSpaceCollider : Collider3
{
    private Vector3 middle, up;

    private protected override void Place(in Matrix4x4 world)
    {
        middle = world.Translation;
        up = Transform.Up;
    }

    internal override float GapTo(Vector3 center, float radius, out Vector3 normal)
    {
        normal = up;
        return Vector3.Dot(center - middle, up) - radius;
    }

    internal override float Meet(Vector3 from, Vector3 way)
    {
        float height = Vector3.Dot(from - middle, up), fall = -Vector3.Dot(way, up);
        return height <= 0 ? 0 : fall > 0 ? height / fall : 2;
    }
}
