/// <summary>The volleyball court: princess and horse play a short rally.</summary>
public sealed class HorseRanchVolleyballMultipurposeToy : MultipurposeToyBase
{
    private const float ARC = 1.6f, BEFORE = 0.2f;
    /// <summary>So many seconds before a hit a player moves for the ball.</summary>
    internal const float SWING = 0.2f;

    /// <summary>Where they hit it: she with her hands, a horse with its nose.</summary>
    private static readonly Vector3 hands = new(1.1f, 2.3f, -BEFORE), nose = new(1.7f, 3.1f, -BEFORE);

    /// <summary>When the ball is hit, in turns, the one who was dropped here first; then it falls, and is gone as it touches the floor.</summary>
    internal static readonly float[] Hits = [0, 1, 1.5f, 2.5f, 3.5f, 4.5f, 5, 6, 6.5f, 8];

    public Transform volleyballBall = null!;
    public Transform volleyballAnimationPositionLeft = null!, volleyballAnimationPositionRight = null!;
    /// <summary>Fly off the ball wherever it is hit.</summary>
    public ParticleSystem ballParticles = null!;

    private float time = -1;
    private int lastHit;

    public override void OnStarted()
    {
        base.OnStarted();
        volleyballBall.Object.Active = false;
    }

    protected override void BeginVisit()
    {
        (time, lastHit) = (0, -1);
        volleyballBall.Object.Active = true;
        TryTrackToyEvent(AnalyticsEventGroups.HorseRanch, "horse_ranch", "volleyball_multipurpose_toy");
    }

    protected override void HasStartedRemoving()
    {
        time = -1;
        RoomBase.Instance.SpawnStarParticles(volleyballBall.WorldPosition);
        volleyballBall.Object.Active = false;
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (time < 0) return;
        time += Clock.FrameTime;
        int hit = 0;
        while (hit < Hits.Length - 2 && time >= Hits[hit + 1]) hit++;
        float start = MathF.Max(Hits[hit], SWING), share = Math.Clamp((time - start) / (Hits[hit + 1] - start), 0, 1); // it comes with the first hit, and waits for the hands
        bool isFirst = hit % 2 == 0, isLast = hit == Hits.Length - 2;
        Vector3 from = PlaceOfHit(isFirst), to = PlaceOfHit(!isFirst);
        if (isLast) to.Y = volleyballAnimationPositionLeft.WorldPosition.Y;
        volleyballBall.WorldPosition = MathHelper.Parabola(from, to, ARC, share);
        if (hit == lastHit) return;
        lastHit = hit;
        ballParticles.Play();
    }

    private Vector3 PlaceOfHit(bool isFirst)
    {
        bool isLeft = MainDirection == Direction.Right == isFirst;
        Vector3 reach = Creature is HorseBehaviour == isFirst ? nose : hands;
        if (!isLeft) reach.X = -reach.X;
        return (isLeft ? volleyballAnimationPositionLeft : volleyballAnimationPositionRight).WorldPosition + reach;
    }
}

/// <summary>A player hits the ball whenever it is there.</summary>
public abstract class RanchVolleyballToyAnimationHandler<T> : CreatureMultipurposeToyHandler<T> where T : CreatureBehaviourBase
{
    private const float LAST_REST = 2;

    protected override IEnumerator<Wait> PlayAnimations(T creature, bool isFirst, Action onComplete)
    {
        float[] hits = HorseRanchVolleyballMultipurposeToy.Hits;
        float now = 0;
        if (!isFirst) Idle(creature);
        for (int hit = isFirst ? 0 : 1; hit < hits.Length - 1; hit += 2)
        {
            if (hit > 0) yield return Wait.Seconds(hits[hit] - now - HorseRanchVolleyballMultipurposeToy.SWING);
            Hit(creature, isSecondKind: hit is >= 2 and <= 5);
            if (hit > 0) yield return Wait.Seconds(HorseRanchVolleyballMultipurposeToy.SWING);
            now = hits[hit];
            MinigameSounds.JumperFallDown.Play();
        }
        yield return Wait.Seconds(LAST_REST);
        onComplete(); // the one who was fetched has hit last but one, and ends the game
    }

    protected abstract void Idle(T creature);
    protected abstract void Hit(T creature, bool isSecondKind);
}

public sealed class RanchVolleyballToyHorseAnimationHandler : RanchVolleyballToyAnimationHandler<HorseBehaviour>
{
    protected override void Idle(HorseBehaviour creature) => creature.Loop(creature.AnimationsData.VolleyballIdle0);

    protected override void Hit(HorseBehaviour creature, bool isSecondKind)
    {
        creature.PlayAnimation(isSecondKind ? creature.AnimationsData.VolleyballHit1 : creature.AnimationsData.VolleyballHit0, loop: false);
        creature.AddToPlaySequence(creature.AnimationsData.VolleyballIdle0, loop: true);
    }
}

public sealed class RanchVolleyballToyPrincessAnimationHandler : RanchVolleyballToyAnimationHandler<PrincessBehaviour>
{
    protected override void Idle(PrincessBehaviour creature) => creature.Loop(creature.AnimationsData.VolleyballIdleDirectional0.GetDirectionAnimation(creature.CurrentDirection));

    protected override void Hit(PrincessBehaviour creature, bool isSecondKind)
    {
        creature.PlayAnimation(creature.AnimationsData.VolleyballHitDirectional0.GetDirectionAnimation(creature.CurrentDirection), loop: false);
        creature.AddToPlaySequence(creature.AnimationsData.VolleyballIdleDirectional0.GetDirectionAnimation(creature.CurrentDirection), loop: true);
    }
}
