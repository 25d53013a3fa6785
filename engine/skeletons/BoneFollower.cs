namespace Engine;

/// <summary>Keeps its object on a bone of a figure: a rider on the saddle, a flower on its stem.</summary>
public sealed class BoneFollower : Component
{
    private int number = -1;
    private string found = "";

    public SkeletonRenderer carrier = null!;
    public string bone = "";
    /// <summary>It leans with the bone.</summary>
    public bool isTurned = true;

    public override void OnEnabled() => Skeletons.Add(this);
    public override void OnDisabled() => Skeletons.Remove(this);

    internal void Follow()
    {
        if (!carrier.IsAlive) return;
        if (found != bone) (found, number) = (bone, carrier.Skeleton.Data.Bone(bone));
        if (number < 0) return;
        Position = carrier.PositionOf(number);
        if (!isTurned) return;
        Vector2 right = new(carrier.Skeleton.World[number].M11, carrier.Skeleton.World[number].M12);
        float turn = -MathF.Atan2(right.Y, right.X) * (180 / MathF.PI);
        Transform.WorldRotation = carrier.Transform.WorldRotation * Angles.Turn(new Vector3(0, 0, carrier.Skeleton.IsFlipped ? -turn : turn));
    }
}
