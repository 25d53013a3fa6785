namespace Engine;

public enum ForceKind
{
    /// <summary>Acts for one fixed step; heavier things take longer.</summary>
    Continuous,
    /// <summary>Acts for one fixed step, whatever the mass.</summary>
    Acceleration,
    /// <summary>At once; heavier things take less of it.</summary>
    Impulse,
    /// <summary>At once, whatever the mass.</summary>
    VelocityChange,
}

/// <summary>Lets its object fall, fly and bump in the room's world, with all colliders on and below it.</summary>
public sealed class Body3 : Body
{
    public float angularDamping = 0.05f;
    public bool usesGravity = true;
    public bool detectsCollisions = true;
    /// <summary>It never turns.</summary>
    public bool isUpright = true;

    internal Vector3 Force, Acceleration;
    /// <summary>Its speed before this step's gravity: what a bump gives back.</summary>
    internal Vector3 Incoming;

    public Vector3 Velocity { get; set; }
    /// <summary>In radians a second about each axis.</summary>
    public Vector3 AngularVelocity { get; set; }

    internal float Lightness => isKinematic ? 0 : 1 / mass;

    public void AddForce(Vector3 force, ForceKind kind = ForceKind.Continuous)
    {
        if (isKinematic) return;
        switch (kind)
        {
            case ForceKind.Continuous: Force += force; break;
            case ForceKind.Acceleration: Acceleration += force; break;
            case ForceKind.Impulse: Velocity += force / mass; break;
            case ForceKind.VelocityChange: Velocity += force; break;
        }
    }

    public override void OnEnabled() => World3.Room.Join(this);

    public override void OnDisabled()
    {
        World3.Room.Leave(this);
        Stop();
    }

    internal void Stop() => Force = Acceleration = Velocity = AngularVelocity = Moved = default;

    internal void TakeSpeed(float seconds)
    {
        Incoming = Velocity;
        if (isKinematic)
        {
            Stop();
            return;
        }
        Velocity += ((usesGravity ? World3.Gravity : default) + Acceleration + Force / mass) * seconds;
        Velocity *= MathF.Max(0, 1 - damping * seconds);
        AngularVelocity = isUpright ? default : AngularVelocity * MathF.Max(0, 1 - angularDamping * seconds);
        Force = Acceleration = default;
    }

    /// <summary>The speed of a point that it carries.</summary>
    internal Vector3 SpeedAt(Vector3 arm) => isUpright ? Velocity : Velocity + Vector3.Cross(AngularVelocity, arm);

    internal void Push(Vector3 impulse, Vector3 arm)
    {
        if (isKinematic) return;
        Velocity += impulse / mass;
        if (!isUpright) AngularVelocity += Vector3.Cross(arm, impulse) * (2.5f / (mass * arm.LengthSquared())); // as a solid sphere
    }

    internal void GoOn(float seconds)
    {
        Move(Velocity * seconds);
        if (isUpright || AngularVelocity == default) return;
        Quaternion turn = Transform.WorldRotation, change = new Quaternion(AngularVelocity * (seconds / 2), 0) * turn;
        Transform.WorldRotation = Quaternion.Normalize(turn + change);
    }
}

/// <summary>Pulls a body to its object, as a finger does that holds something on a rubber band.</summary>
public sealed class SpringJoint : Component
{
    /// <summary>What hangs on it; none while nothing does.</summary>
    public Body3? body;
    public float stiffness = 200;
    public float damper = 8;

    public override void OnEnabled() => World3.Room.Springs.Add(this);
    public override void OnDisabled() => World3.Room.Springs.Remove(this);

    /// <summary>Worked out from where the body will be, so that it cannot swing up, however stiff.</summary>
    internal void Pull(float seconds)
    {
        if (!body.IsAlive || body.isKinematic || !body.IsEffective) return;
        float pull = stiffness * seconds / body.mass;
        body.Velocity = (body.Velocity + pull * (Position - body.Position)) / (1 + damper * seconds / body.mass + pull * seconds);
    }
}
