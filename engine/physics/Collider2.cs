namespace Engine;

/// <summary>
/// A shape of the flat world, seen along the z axis: touch areas, hand-held tools, the runner's ground. It needs no body to report
/// what enters it.
/// </summary>
public abstract class Collider2 : Collider
{
    private Vector2 offset;

    [Data] public Vector2 Offset { get => offset; set => Set(ref offset, value); }

    internal FlatShape Shape { get; } = new();
    /// <summary>What carries it, if that is switched on.</summary>
    internal Body2? Body { get; private set; }
    internal bool IsMoving => Body is { isKinematic: false };

    /// <summary>The upright rectangle around it.</summary>
    public Rect Bounds
    {
        get
        {
            Refresh();
            return Rect.Between(Shape.Low, Shape.High);
        }
    }

    /// <summary>Whether a point lies in its shape, be it switched on or off.</summary>
    public bool Contains(Vector2 point)
    {
        Refresh();
        return Shape.Contains(point);
    }

    public override void OnEnabled() => World2.Flat.Join(this);
    public override void OnDisabled() => World2.Flat.Leave(this);

    internal sealed override void FindBody() => Body = FindBody<Body2>();

    private protected sealed override void Place(in Matrix4x4 world)
    {
        Place(world, Shape);
        (Left, Right) = (Shape.Low.X, Shape.High.X);
    }

    private protected abstract void Place(in Matrix4x4 world, FlatShape shape);

}

public sealed class CircleCollider : Collider2
{
    private float radius = 0.5f;

    /// <summary>Grows with the larger of its object's scales.</summary>
    [Data] public float Radius { get => radius; set => Set(ref radius, value); }

    private protected override void Place(in Matrix4x4 world, FlatShape shape)
    {
        float x = new Vector2(world.M11, world.M12).LengthSquared(), y = new Vector2(world.M21, world.M22).LengthSquared();
        shape.SetCircle(Vector2.Transform(Offset, world), radius * MathF.Sqrt(MathF.Max(x, y)));
    }
}

public sealed class RectCollider : Collider2
{
    private Vector2 size = Vector2.One;

    public RectCollider() => Shape.SetCorners(4); // now, and not in the frame in which it is first switched on

    [Data] public Vector2 Size { get => size; set => Set(ref size, value); }

    private protected override void Place(in Matrix4x4 world, FlatShape shape)
    {
        Vector2 half = size / 2;
        Span<Vector2> corners = shape.SetCorners(4);
        corners[0] = Vector2.Transform(Offset - half, world);
        corners[1] = Vector2.Transform(Offset + half with { Y = -half.Y }, world);
        corners[2] = Vector2.Transform(Offset + half, world);
        corners[3] = Vector2.Transform(Offset + half with { X = -half.X }, world);
        shape.Close();
    }
}

/// <summary>Any outline that does not cross itself. Notches count as outside; solid ones must have none.</summary>
public sealed class PolygonCollider : Collider2
{
    private Vector2[] points = [new(-0.5f, -0.5f), new(0.5f, -0.5f), new(0, 0.5f)];

    [Data] public Vector2[] Points { get => points; set => Set(ref points, value); }

    private protected override void Place(in Matrix4x4 world, FlatShape shape)
    {
        Span<Vector2> corners = shape.SetCorners(points.Length);
        for (int i = 0; i < points.Length; i++) corners[i] = Vector2.Transform(points[i] + Offset, world);
        shape.Close();
    }
}
