/// <summary>The club's stable. Its doors open, and whoever comes is happy there for a while.</summary>
public sealed class KmcHorsesController : MultipurposeToyBase
{
    public ParticleSystem activeParticles = null!, idleParticles = null!;
    public SkeletonRenderer figure = null!;
    public ClipReference open = null!, close = null!, idle = null!;

    /// <summary>
    /// Keeps the looping hum from BeginVisit, so that EndRemove can stop it.
    /// </summary>
    private PlayedSound? particleSound;

    protected override void BeginVisit()
    {
        particleSound = SoundController.Instance.OrNone?.PlayInteractionSound(InteractionSounds.WandHold, 1, true, Position.X, _isLooping: true);
        activeParticles.Play();
        idleParticles.Stop();
        // Nothing is queued after the opening clip, so no idle follows until EndRemove sets the
        // closing one.
        figure.Tracks.Set(0, open);
        TryTrackToyEvent(AnalyticsEventGroups.HorseRanch, "horse_ranch", "kmc_horses_multipurpose_toy");
    }

    /// <summary>It hums and sparkles until the guest stands outside again, among stars.</summary>
    protected override void EndRemove()
    {
        SoundController.Instance.OrNone?.StopAudioSource(particleSound);
        // Stars appear one unit above the guest's position, and only if the toy is effective and
        // still has a guest. The cleaning up below runs in either case.
        if (IsEffective && Creature is { } guest) RoomBase.Instance.SpawnStarParticles(guest.Position + Vector3.UnitY);
        activeParticles.Stop();
        idleParticles.Play();
        figure.Tracks.Set(0, close);
        // Waits behind the closing clip on the same track, so the doors shut before the idle loop
        // begins.
        figure.Tracks.Queue(0, idle, isLoop: true);
        base.EndRemove();
    }
}

/// <summary>It enjoys itself until the time is over.</summary>
public sealed class RanchKmcToyHorseAnimationHandler : CreatureMultipurposeToyHandler<HorseBehaviour>
{
    /// <summary>
    /// Ends at once without calling onComplete, so the horse does not cut its stay short; the loop
    /// goes on until something else replaces it.
    /// </summary>
    protected override IEnumerator<Wait> PlayAnimations(HorseBehaviour creature, bool isFirst, Action onComplete)
    {
        creature.Loop(creature.AnimationsData.Happy2);
        yield break;
    }
}

public sealed class RanchKmcToyPrincessAnimationHandler : CreatureMultipurposeToyHandler<PrincessBehaviour>
{
    /// <summary>
    /// Like the horse, she never reports an end; she is turned to the right first and then set to
    /// her happy loop.
    /// </summary>
    protected override IEnumerator<Wait> PlayAnimations(PrincessBehaviour creature, bool isFirst, Action onComplete)
    {
        creature.Loop(creature.AnimationsData.MapIdleDirectional.Right);
        creature.Loop(creature.AnimationsData.Happy2);
        yield break;
    }
}
