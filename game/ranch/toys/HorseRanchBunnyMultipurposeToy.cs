/// <summary>The hutch, before which two bunnies sleep. They wake up for every visitor.</summary>
public sealed class HorseRanchBunnyMultipurposeToy : MultipurposeToyBase
{
    /// <summary>They wake up quickly when somebody comes.</summary>
    private const float WAKING_SPEED = 2;

    public SkeletonRenderer bunnyLeft = null!, bunnyRight = null!;
    public RanchBunnyToySo ranchBunnySo = null!;

    /// <summary>
    /// Index 0 is the left bunny and 1 the right one; Play relies on this order. The places are
    /// filled in OnStarted, so nothing may wake the bunnies before that.
    /// </summary>
    private readonly SpineAnimationsController[] bunnies = new SpineAnimationsController[2];
    private bool areAwake;

    /// <summary>
    /// The clip's length at its raised speed: a clip of 1.6 seconds takes 0.8. WakeUp has to play
    /// it at the same WAKING_SPEED, or visitors begin to play too early or too late.
    /// </summary>
    public float WakingTime => ranchBunnySo.SleepEnd.RefAni.Duration / WAKING_SPEED;
    /// <summary>On which side the bunny sits that plays with all who came; the other one looks on.</summary>
    public Direction PlayingSide { get; private set; }

    public override void OnStarted()
    {
        base.OnStarted();
        bunnies[0] = new SpineAnimationsController(bunnyLeft.Skeleton);
        bunnies[1] = new SpineAnimationsController(bunnyRight.Skeleton);
        foreach (SpineAnimationsController bunny in bunnies) bunny.Loop(ranchBunnySo.SleepIdle);
    }

    protected override void BeginVisit() => TryTrackToyEvent(AnalyticsEventGroups.HorseRanch, "horse_ranch", "bunny_multipurpose_toy");

    public void WakeUp()
    {
        // Each visitor's handler calls this, but only the first call draws a side and starts the
        // clips. Later visitors therefore turn to the same bunny and do not startle the pair
        // again.
        if (areAwake) return;
        areAwake = true;
        PlayingSide = Chance.Happens(0.5f) ? Direction.Left : Direction.Right;
        foreach (SpineAnimationsController bunny in bunnies)
        {
            bunny.PlayAnimation(ranchBunnySo.SleepEnd, loop: false).TimeScale = WAKING_SPEED;
            bunny.AddToPlaySequence(ranchBunnySo.Idles[0], loop: true);
        }
    }

    /// <returns>Seconds for which it is worth watching.</returns>
    public float Play()
    {
        AniTrackRef idle = Chance.Pick(ranchBunnySo.Idles);
        // The bunny on PlayingSide gets the interaction and the other one a random idle. Both
        // loop, so they go on until FallAsleep or another Play replaces them.
        bunnies[PlayingSide == Direction.Left ? 0 : 1].Loop(ranchBunnySo.Interaction);
        bunnies[PlayingSide == Direction.Left ? 1 : 0].Loop(idle);
        // With an interaction of 3 seconds and an idle of 2, the visit goes on for 5 seconds.
        return ranchBunnySo.Interaction.RefAni.Duration + idle.RefAni.Duration;
    }

    public void FallAsleep()
    {
        // Handlers call this when they are cancelled, perhaps more than once for one visit; a
        // repeated call must not restart the falling asleep. Clearing the flag also lets the next
        // WakeUp draw a new side.
        if (!areAwake) return;
        areAwake = false;
        foreach (SpineAnimationsController bunny in bunnies)
        {
            bunny.PlayAnimation(ranchBunnySo.SleepStart, loop: false);
            bunny.AddToPlaySequence(ranchBunnySo.SleepIdle, loop: true);
        }
    }
}

public sealed class RanchBunnyToySo : Asset
{
    /// <summary>
    /// Must hold at least one clip: WakeUp takes the first, and Play picks one at random.
    /// </summary>
    public required IReadOnlyList<AniTrackRef> Idles { get; init; }
    public required AniTrackRef Interaction { get; init; }
    public required AniTrackRef SleepStart { get; init; }
    public required AniTrackRef SleepIdle { get; init; }
    public required AniTrackRef SleepEnd { get; init; }
}

/// <summary>A visitor waits for the bunnies to wake up and plays with one of them.</summary>
public abstract class RanchBunnyToyAnimationHandler<T> : CreatureMultipurposeToyHandler<T> where T : CreatureBehaviourBase
{
    public HorseRanchBunnyMultipurposeToy toy = null!;

    protected override IEnumerator<Wait> PlayAnimations(T creature, bool isFirst, Action onComplete)
    {
        // Has to come before Greet, because it settles the PlayingSide that is passed on there.
        toy.WakeUp();
        Greet(creature, toy.PlayingSide);
        yield return Wait.Seconds(toy.WakingTime);
        PlayWithBunny(creature, toy.PlayingSide);
        // A later guest is done here and just keeps its loop. Only the first one plays the sound,
        // starts the bunnies and reports the end, so each of these happens once for a visit.
        if (!isFirst) yield break;
        SoundController.Instance.OrNone?.PlayMainHorseSound(HorseRanchSoundType.RabbitInteraction);
        yield return Wait.Seconds(toy.Play());
        onComplete();
    }

    protected abstract void Greet(T creature, Direction side);
    protected abstract void PlayWithBunny(T creature, Direction side);

    public override void TryCancelAnimations() => toy.FallAsleep();
}

public sealed class RanchBunnyToyHorseAnimationHandler : RanchBunnyToyAnimationHandler<HorseBehaviour>
{
    /// <summary>
    /// A horse leaves the side unused and shows the same clips wherever the playing bunny sits.
    /// </summary>
    protected override void Greet(HorseBehaviour creature, Direction side) => creature.Loop(creature.AnimationsData.MapIdle1);
    protected override void PlayWithBunny(HorseBehaviour creature, Direction side) => creature.Loop(creature.AnimationsData.MapIdle3);
}

public sealed class RanchBunnyToyPrincessAnimationHandler : RanchBunnyToyAnimationHandler<PrincessBehaviour>
{
    protected override void Greet(PrincessBehaviour creature, Direction side) => creature.Loop(creature.AnimationsData.MapIdleDirectional.GetDirectionAnimation(side));

    protected override void PlayWithBunny(PrincessBehaviour creature, Direction side)
    {
        creature.Loop(creature.AnimationsData.BunnyInteraction.GetDirectionAnimation(side));
        creature.Loop(creature.AnimationsData.Happy2);
    }
}
