namespace Engine;

/// <summary>One spark, bubble or leaf of a particle system. Game code may change it while it lives.</summary>
public struct Particle
{
    /// <summary>In the world, or within its system if that carries its particles along.</summary>
    public Vector3 Position;
    /// <summary>Units a second.</summary>
    public Vector3 Velocity;
    /// <summary>Its turn in degrees.</summary>
    public Vector3 Angles;
    /// <summary>Degrees a second.</summary>
    public float Spin;
    /// <summary>Its width before the curve over its life.</summary>
    public float Size;
    /// <summary>Its colour before the gradient over its life.</summary>
    public Color Color;
    /// <summary>Seconds from its beginning to its end.</summary>
    public float Lifetime;
    /// <summary>Seconds left. At 0 it is gone.</summary>
    public float Remaining;
    /// <summary>The picture it began with, as a number in its system's list.</summary>
    public int Picture;
    internal bool HasTrail;

    /// <summary>From 0 when it appears to 1 when it goes.</summary>
    public readonly float Age => Lifetime > 0 ? Math.Clamp(1 - Remaining / Lifetime, 0, 1) : 1;
}
