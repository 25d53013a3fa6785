/// <summary>Particle systems that play together; afterwards their object switches itself off.</summary>
public sealed class ParticlesController : Component
{
    public bool disableOnComplete = true;
    public List<ParticleSystem> particles = [];

    /// <summary>Seconds still to go.</summary>
    private float duration;

    public IReadOnlyList<ParticleSystem> Particles => particles;
    public bool IsAnyPlaying => particles.Exists(static one => one.IsPlaying);

    public void Play()
    {
        Object.Active = true;
        foreach (ParticleSystem one in particles)
        {
            one.Play();
            // The longest system decides, and time left from an earlier call is never shortened:
            // with 1.5 seconds left, systems of 1 and 2 seconds make it 2.
            duration = MathF.Max(duration, one.duration);
        }
    }

    /// <summary>
    /// The countdown goes on, so the object still switches off when its time is up.
    /// </summary>
    public void Stop()
    {
        foreach (ParticleSystem one in particles) one.Stop();
    }

    public override void OnFrame()
    {
        // The time runs down only while disableOnComplete is set.
        if (disableOnComplete && (duration -= Clock.FrameTime) <= 0) Object.Active = false;
    }
}
