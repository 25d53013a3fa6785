/// <summary>The shower over the horse. A tap turns it on for a moment.</summary>
public sealed class HorseFaucetBubbleSpawner : Component, IPointerClick
{
    /// <summary>Seconds from a tap until water comes.</summary>
    private const float VALVE_TIME = 0.25f;

    public SkeletonRenderer faucet = null!;
    public ClipReference idle = null!, on = null!, run = null!, off = null!;
    public ParticleSystem waterDropletParticleSystem = null!;
    /// <summary>How long the water runs.</summary>
    public float duration = 1.2f;

    public Action? OnToolClick { get; set; }

    public void OnPointerClick(Pointer pointer) => OnToolClick?.Invoke();

    public void PlayParticles()
    {
        StopRoutines();
        StartRoutine(Run());
    }

    private IEnumerator<Wait> Run()
    {
        waterDropletParticleSystem.Play();
        SoundController.Instance.OrNone?.PlayMinigameHorseSound(HorseRanchSoundType.Shower, _delay: VALVE_TIME, _customClipDuration: on.Duration + duration - VALVE_TIME, _ignoreSceneTransitionMuting: true);
        yield return Wait.For(faucet.Tracks.Set(on));
        faucet.Tracks.Loop(run);
        yield return Wait.Seconds(duration);
        waterDropletParticleSystem.Stop();
        yield return Wait.For(faucet.Tracks.Set(off));
        faucet.Tracks.Loop(idle);
    }
}
