namespace Engine;

/// <summary>A sphere against something solid: what keeps them from going through each other and from sliding.</summary>
internal struct Bump
{
    /// <summary>A free sphere gives way to a sideways push by turning, too.</summary>
    private const float ROLLING = 3.5f;

    private readonly SphereCollider sphere;
    private readonly Collider3 other;
    private readonly Vector3 normal, arm, otherArm;
    private readonly float friction, bounceSpeed, massAlong, massAcross;

    /// <summary>The impulse along the normal so far, and the one across it.</summary>
    public float Push;
    public Vector3 Grip;

    /// <param name="normal">Points from the other one to the sphere.</param>
    /// <param name="quiet">Slower bumps do not bounce.</param>
    public Bump(SphereCollider sphere, Collider3 other, Vector3 normal, float quiet)
    {
        (this.sphere, this.other, this.normal) = (sphere, other, normal);
        arm = normal * -sphere.Reach;
        otherArm = other is SphereCollider ball ? normal * ball.Reach : default;
        friction = MathF.Sqrt(sphere.friction * other.friction);
        float light = sphere.Body is { } a ? a.Lightness : 0, otherLight = other.Body is { } b ? b.Lightness : 0;
        massAlong = 1 / (light + otherLight);
        massAcross = 1 / (light * (sphere.Body is { isUpright: false } ? ROLLING : 1) + otherLight * (other.Body is { isUpright: false } ? ROLLING : 1));
        float speed = Vector3.Dot((sphere.Body is { } c ? c.Incoming : default) - (other.Body is { } d ? d.Incoming : default), normal);
        bounceSpeed = speed < -quiet ? -speed * MathF.Max(sphere.bounce, other.bounce) : 0;
    }

    public void Start(float push, Vector3 grip)
    {
        Push = push;
        Grip = grip - normal * Vector3.Dot(grip, normal);
        Apply(normal * Push + Grip);
    }

    public void Solve()
    {
        Vector3 speed = (sphere.Body is { } a ? a.SpeedAt(arm) : default) - (other.Body is { } b ? b.SpeedAt(otherArm) : default);
        float along = Vector3.Dot(speed, normal), before = Push;
        Push = MathF.Max(0, Push + (bounceSpeed - along) * massAlong);
        Vector3 impulse = normal * (Push - before);
        if (friction > 0)
        {
            Vector3 grip = Grip - (speed - normal * along) * massAcross;
            float most = friction * Push, strength = grip.Length();
            if (strength > most) grip *= most / strength;
            impulse += grip - Grip;
            Grip = grip;
        }
        Apply(impulse);
    }

    /// <summary>Takes away a part of what they overlap. It changes places only: what rests stays at speed 0.</summary>
    public readonly void MoveApart(float slack)
    {
        const float SHARE = 0.4f, MOST = 0.2f;
        sphere.Refresh();
        other.Refresh();
        float depth = -other.GapTo(sphere.Middle, sphere.Reach, out Vector3 way) - slack;
        if (depth <= 0) return;
        Vector3 step = way * (MathF.Min(depth * SHARE, MOST) * massAlong);
        if (sphere.Body is { isKinematic: false } a) a.Transform.Move(step / a.mass);
        if (other.Body is { isKinematic: false } b) b.Transform.Move(-step / b.mass);
    }

    private readonly void Apply(Vector3 impulse)
    {
        if (sphere.Body is { } a) a.Push(impulse, arm);
        if (other.Body is { } b) b.Push(-impulse, otherArm);
    }
}
