namespace Engine;

/// <summary>Where particles begin and which way they set off. The system's own y axis is forward.</summary>
public enum EmitterShape
{
    Point,
    /// <summary>Anywhere in a circle, away from its middle.</summary>
    Circle,
    /// <summary>On a circle's edge, away from its middle.</summary>
    Ring,
    /// <summary>Anywhere in a rectangle, forward.</summary>
    Rectangle,
}

/// <summary>Several particles at once.</summary>
/// <param name="Time">Seconds after the system's beginning.</param>
/// <param name="From">At least so many.</param>
/// <param name="To">At most so many.</param>
public readonly record struct Burst(float Time, int From, int To);

/// <summary>What a particle system does once its last particle is gone.</summary>
public enum WhenFinished { Stay, SwitchOff, Destroy }
