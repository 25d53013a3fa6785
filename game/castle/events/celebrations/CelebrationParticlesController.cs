/// <summary>Confetti over a party, and the sparkles in which somebody's clothes change.</summary>
public sealed class CelebrationParticlesController : Component
{
    public enum ParticleState { Running = 0, Stopped = 1 }

    /// <summary>How an emitter is set up in the scene.</summary>
    private readonly record struct ParticleData(Vector2 InitialSpeed, float StartTime, float EmissionRate);

    /// <summary>Pieces a second, by which the first emitter gives more each second.</summary>
    private const float GROWTH = 12;
    /// <summary>
    /// Factors on the values from the scene: CALM for speed and rate, SLOW_FALL for the lifetime,
    /// WILD for the rate alone. An emitter set to 40 pieces a second starts at 20 and jumps to 80
    /// in Intensify.
    /// </summary>
    private const float CALM = 0.5f, SLOW_FALL = 1.9f, WILD = 2;
    private const float HAT_HEIGHT = 2.1f, MASK_HEIGHT = 1.1f;

    public ParticleSystem[] confetti = [];
    /// <summary>The first one is copied when all of them play.</summary>
    public List<ParticlesController> hatParticles = [];
    public ParticleSystem intensifyConfetti = null!;
    public Transform hatParticlesContainer = null!;

    /// <summary>
    /// Entry i belongs to confetti[i]. Initialize has to fill it before anything plays, because the
    /// emitters are set up by index from here.
    /// </summary>
    private ParticleData[] particlesData = [];

    public ParticleState CurrentState { get; private set; } = ParticleState.Stopped;

    /// <summary>
    /// Read before a party changes the emitters. Later settings start from these values and not
    /// from the current ones, so CALM and WILD do not pile up from one party to the next.
    /// </summary>
    public void Initialize() => particlesData = [.. confetti.Select(static one => new ParticleData(one.startSpeed, one.lifetime.X, one.rate))];

    private static void SetParticleData(ParticleSystem particles, Vector2 initialSpeed, float startLifetime, float emissionRate) =>
        (particles.startSpeed, particles.lifetime, particles.rate) = (initialSpeed, new Vector2(startLifetime), emissionRate);

    /// <summary>It begins to fall, slowly.</summary>
    public void PlayConfettiParticles(float xOffset)
    {
        for (int i = 0; i < confetti.Length; i++)
        {
            ParticleData data = particlesData[i];
            MoveTo(confetti[i], xOffset);
            confetti[i].Object.Active = true;
            SetParticleData(confetti[i], data.InitialSpeed * CALM, data.StartTime * SLOW_FALL, data.EmissionRate * CALM);
            confetti[i].Play();
        }
        MoveTo(intensifyConfetti, xOffset);
        CurrentState = ParticleState.Running;
    }

    private static void MoveTo(ParticleSystem particles, float x) => particles.Transform.WorldPosition = particles.Transform.WorldPosition with { X = x };

    /// <summary>More and more of it, and a burst at once.</summary>
    public void Intensify()
    {
        if (CurrentState != ParticleState.Running) return;
        for (int i = 0; i < confetti.Length; i++) SetParticleData(confetti[i], particlesData[i].InitialSpeed, particlesData[i].StartTime, particlesData[i].EmissionRate * WILD);
        intensifyConfetti.Object.Active = true;
        intensifyConfetti.Play();
        // A second call would otherwise leave two Grow routines running, and the rates would climb
        // twice as fast.
        StopRoutines();
        StartRoutine(Grow());
    }

    private IEnumerator<Wait> Grow()
    {
        yield return Wait.NextFrame;
        while (CurrentState == ParticleState.Running)
        {
            // Frame time keeps the growth the same at any frame rate. The first emitter gains 12
            // pieces a second each second, the second 24, the third 36, until the state is
            // Stopped.
            for (int i = 0; i < confetti.Length; i++) confetti[i].rate += GROWTH * (i + 1) * Clock.FrameTime;
            yield return Wait.NextFrame;
        }
    }

    public void StopConfettiParticles()
    {
        foreach (ParticleSystem one in confetti) one.Stop();
        intensifyConfetti.Stop();
        // Grow ends when it next checks this, and Intensify does nothing until confetti is played
        // again.
        CurrentState = ParticleState.Stopped;
    }

    public void PlayHatParticles(PrincessBehaviour princess) => PlayClothParticles(princess, HAT_HEIGHT);
    public void PlayMaskParticles(PrincessBehaviour princess) => PlayClothParticles(princess, MASK_HEIGHT);

    public void PlayClothParticles(PrincessBehaviour princess, float yOffset)
    {
        ParticlesController? burst = hatParticles.Find(static one => !one.Object.Active);
        // With none inactive, the first is copied and the copy stays in the list for later bursts,
        // so the scene must supply at least one.
        if (!burst.IsAlive) hatParticles.Add(burst = hatParticles[0].Object.Copy(hatParticlesContainer).GetComponent<ParticlesController>()!);
        burst.Transform.WorldPosition = princess.Position + new Vector3(0, yOffset, 0);
        burst.Play();
    }
}
