namespace Engine;

/// <summary>Place, turn and size of an object within its parent, and its place in the tree. x goes right, y up, z away from the viewer.</summary>
public class Transform : Component
{
    private readonly List<Transform> children = [];
    private Vector3 localPosition, localScale = Vector3.One;
    private Quaternion localRotation = Quaternion.Identity;
    private Matrix4x4 world = Matrix4x4.Identity;
    private bool isWorldStale = true;
    private int version;

    public Transform? Parent { get; private set; }
    public Transform Root => Parent.IsAlive ? Parent.Root : this;
    public int ChildCount => children.Count;
    public Transform this[int index] => children[index];
    /// <summary>Grows whenever its place in the world may have changed.</summary>
    public int Version
    {
        get
        {
            _ = World;
            return version;
        }
    }

    [Data]
    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set { if (localPosition != value) { localPosition = value; MarkMoved(); } }
    }

    [Data]
    public Quaternion LocalRotation
    {
        get => localRotation;
        set { if (localRotation != value) { localRotation = value; MarkMoved(); } }
    }

    [Data]
    public Vector3 LocalScale
    {
        get => localScale;
        set { if (localScale != value) { localScale = value; MarkMoved(); } }
    }

    /// <summary>In degrees from 0 to 360.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.Of(LocalRotation);
        set => LocalRotation = Angles.Turn(value);
    }

    /// <summary>Points of this object, as rows, to points of the world.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (isWorldStale)
            {
                isWorldStale = false;
                version++;
                world = LocalMatrix;
                if (Parent.IsAlive) world *= Parent.World;
            }
            return world;
        }
    }

    protected virtual Matrix4x4 LocalMatrix
    {
        get
        {
            Matrix4x4 matrix = Matrix4x4.CreateFromQuaternion(localRotation);
            matrix.M11 *= localScale.X; matrix.M12 *= localScale.X; matrix.M13 *= localScale.X;
            matrix.M21 *= localScale.Y; matrix.M22 *= localScale.Y; matrix.M23 *= localScale.Y;
            matrix.M31 *= localScale.Z; matrix.M32 *= localScale.Z; matrix.M33 *= localScale.Z;
            matrix.Translation = LocalPosition;
            return matrix;
        }
    }

    public Vector3 WorldPosition
    {
        get => World.Translation;
        set => LocalPosition = Parent.OrNone?.ToLocal(value) ?? value;
    }

    public Quaternion WorldRotation
    {
        get
        {
            Quaternion turn = localRotation;
            for (Transform? at = Parent; at.IsAlive; at = at.Parent) turn = at.localRotation * Mirror(turn, at.localScale);
            return turn;
        }
        set => LocalRotation = Parent.OrNone?.ToLocal(value) ?? value;
    }

    public Vector3 WorldAngles
    {
        get => Angles.Of(WorldRotation);
        set => WorldRotation = Angles.Turn(value);
    }

    /// <summary>The size its parents give it, exact as long as nothing lies askew in a stretched parent.</summary>
    public Vector3 WorldScale
    {
        get
        {
            Matrix4x4 m = World, own = Matrix4x4.CreateFromQuaternion(WorldRotation);
            return new Vector3(
                m.M11 * own.M11 + m.M12 * own.M12 + m.M13 * own.M13,
                m.M21 * own.M21 + m.M22 * own.M22 + m.M23 * own.M23,
                m.M31 * own.M31 + m.M32 * own.M32 + m.M33 * own.M33);
        }
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, WorldRotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, WorldRotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, WorldRotation);

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, World);

    /// <summary>A point of the world as this object sees it. Where a scale is 0 the answer is 0, never infinite.</summary>
    public Vector3 ToLocal(Vector3 point)
    {
        if (Parent.IsAlive) point = Parent.ToLocal(point);
        point = Vector3.Transform(point - LocalPosition, Quaternion.Inverse(localRotation));
        return new Vector3(Divide(point.X, localScale.X), Divide(point.Y, localScale.Y), Divide(point.Z, localScale.Z));
    }

    /// <summary>Moves it on by a way of the world. Where a parent is flat its own place stays as it is.</summary>
    public void Move(Vector3 way) => LocalPosition += Parent.OrNone?.ToLocalWay(way) ?? way;

    private Vector3 ToLocalWay(Vector3 way)
    {
        if (Parent.IsAlive) way = Parent.ToLocalWay(way);
        way = Vector3.Transform(way, Quaternion.Inverse(localRotation));
        return new Vector3(Divide(way.X, localScale.X), Divide(way.Y, localScale.Y), Divide(way.Z, localScale.Z));
    }

    public void Rotate(Vector3 degrees) => LocalRotation *= Angles.Turn(degrees);

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            List<Transform> siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            SceneTree.MarkReordered();
            Parent.OrNone?.OnChildrenChanged();
        }
    }

    private List<Transform> Siblings => Parent.IsAlive ? Parent.children : Object.Scene?.Roots ?? [this];

    /// <summary>Hangs it below another object, or below none.</summary>
    /// <param name="keepsPlace">It stays where it is in the world; otherwise it keeps its numbers and goes where they lead.</param>
    public void SetParent(Transform? parent, bool keepsPlace = true)
    {
        parent = parent.OrNone;
        if (ReferenceEquals(parent, Parent) && (parent.IsAlive || Object.Scene is not null)) return;
        for (Transform? above = parent; above.IsAlive; above = above.Parent)
            if (ReferenceEquals(above, this)) throw new InvalidOperationException($"{Object.Path} cannot hang below itself");

        (Vector3 place, Quaternion turn, Vector3 size) = keepsPlace ? (WorldPosition, WorldRotation, WorldScale) : default;
        Siblings.Remove(this);
        Transform? before = Parent.OrNone;
        Parent = parent;
        Scene? scene = parent.IsAlive ? parent.Object.Scene : Object.Scene ?? SceneTree.Active;
        (parent.IsAlive ? parent.children : scene!.Roots).Add(this);
        MarkMoved();
        if (keepsPlace)
        {
            WorldPosition = place;
            WorldRotation = turn;
            LocalScale = Vector3.One;
            Vector3 unit = WorldScale;
            LocalScale = new Vector3(Divide(size.X, unit.X), Divide(size.Y, unit.Y), Divide(size.Z, unit.Z));
        }
        SceneTree.MarkReordered();
        before.OrNone?.OnChildrenChanged();
        parent.OrNone?.OnChildrenChanged();
        Life.Rehome(Object, scene);
    }

    /// <summary>Hangs a child below this that is outside every scene yet, as they both are while a tree is built.</summary>
    internal void Adopt(Transform child)
    {
        child.Parent = this;
        children.Add(child);
        child.MarkMoved();
        OnChildrenChanged();
    }

    /// <summary>The child with this name, or the one that a path of names leads to, active or not.</summary>
    public Transform? FindChild(string path)
    {
        int slash = path.IndexOf('/');
        string name = slash < 0 ? path : path[..slash];
        foreach (Transform child in children)
            if (child.Object.Name == name) return slash < 0 ? child : child.FindChild(path[(slash + 1)..]);
        return null;
    }

    /// <summary>Its children were added, removed or put in another order.</summary>
    protected internal virtual void OnChildrenChanged() { }

    internal void Forget(Transform child)
    {
        children.Remove(child);
        OnChildrenChanged();
    }

    /// <summary>For a kind of transform that works out its place by other numbers.</summary>
    protected void MarkMoved()
    {
        if (isWorldStale) return; // then everything below it is stale too
        isWorldStale = true;
        foreach (Transform child in children) child.MarkMoved();
    }

    private Quaternion ToLocal(Quaternion turn)
    {
        if (Parent.IsAlive) turn = Parent.ToLocal(turn);
        return Mirror(Quaternion.Inverse(localRotation) * turn, localScale);
    }

    /// <summary>A turn as it looks inside something that is mirrored.</summary>
    private static Quaternion Mirror(Quaternion turn, Vector3 scale)
    {
        float x = scale.X < 0 ? -1 : 1, y = scale.Y < 0 ? -1 : 1, z = scale.Z < 0 ? -1 : 1;
        return new Quaternion(turn.X * y * z, turn.Y * x * z, turn.Z * x * y, turn.W);
    }

    private static float Divide(float value, float by) => MathF.Abs(by) < 1e-12f ? 0 : value / by;
}

/// <summary>Turns in degrees: first about z, then x, then y.</summary>
public static class Angles
{
    public static Quaternion Turn(Vector3 degrees)
    {
        Vector3 half = degrees * (MathF.PI / 180);
        return Quaternion.CreateFromYawPitchRoll(half.Y, half.X, half.Z);
    }

    /// <summary>The short way from one angle to another: above -180, at most 180.</summary>
    public static float Between(float from, float to)
    {
        float way = (to - from) % 360;
        return way > 180 ? way - 360 : way <= -180 ? way + 360 : way;
    }

    public static Vector3 Of(Quaternion q)
    {
        float sine = 2 * (q.W * q.X - q.Y * q.Z);
        float x, y, z;
        if (MathF.Abs(sine) > 0.99999f) // looking straight up or down: all of the turn is given to y
        {
            x = MathF.CopySign(MathF.PI / 2, sine);
            y = 2 * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            x = MathF.Asin(sine);
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Positive(x), Positive(y), Positive(z));

        static float Positive(float angle)
        {
            float degrees = angle * (180 / MathF.PI);
            return degrees < -1e-4f ? degrees + 360 : MathF.Max(0, degrees);
        }
    }
}
