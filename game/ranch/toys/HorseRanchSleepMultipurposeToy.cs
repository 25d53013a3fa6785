/// <summary>A nest of cushions under a canopy: horses sleep there, princesses dance on it. A clock shows how long.</summary>
public sealed class HorseRanchSleepMultipurposeToy : MultipurposeToyBase
{
    public Timer timer = null!;

    public override void OnStarted()
    {
        base.OnStarted();
        // The clock stays hidden until BeginVisit shows it, and BeginEquip has set it by then.
        timer.Hide(onlyCollider: false);
    }

    protected override void BeginEquip()
    {
        DateTime now = PlayerClock.Now;
        // One reading of the clock serves for both values, so they lie exactly timeInToy apart:
        // with 90 seconds, 12:00:00 runs to 12:01:30.
        timer.SetTime(now.AddSeconds(timeInToy), now);
    }

    protected override void BeginVisit()
    {
        timer.Show();
        TryTrackToyEvent(AnalyticsEventGroups.HorseRanch, "horseRanchHorseToy", "sleep_multipurpose_toy");
    }

    protected override void HasStartedRemoving() => timer.Hide(onlyCollider: false);
}

/// <summary>A horse sleeps until the clock has run out.</summary>
public sealed class RanchSleepToyHorseAnimationHandler : CreatureMultipurposeToyHandler<HorseBehaviour>
{
    /// <summary>
    /// Never calls onComplete. The routine is over at once while the sleep clip loops on, so the
    /// end of the stay has to come from elsewhere.
    /// </summary>
    protected override IEnumerator<Wait> PlayAnimations(HorseBehaviour creature, bool isFirst, Action onComplete)
    {
        creature.Loop(creature.AnimationsData.MapSleep1);
        HorseRanchSoundType.MapSleep.PlayAt(creature.Position.X);
        yield break;
    }
}

public sealed class RanchSleepToyPrincessAnimationHandler : CreatureMultipurposeToyHandler<PrincessBehaviour>
{
    private const int ROUNDS = 4;

    protected override IEnumerator<Wait> PlayAnimations(PrincessBehaviour creature, bool isFirst, Action onComplete)
    {
        PrincessAnimationsData all = creature.AnimationsData;
        (SpineAni left, SpineAni right) = (all.PrincessDanceDirectional0.Left, all.PrincessDanceDirectional0.Right);
        // Rounds 0, 1 and 3 go left, turn, right; round 2 is mirrored. The turns alternate between
        // the two dances, and the first and last rounds use Happy2.
        for (int round = 0; round < ROUNDS; round++)
        {
            PrincessSounds.AnimalHappy.Play();
            SpineAni turn = round % 2 == 0 ? all.PrincessDance0 : all.PrincessDance1;
            creature.Loop(round is 0 or ROUNDS - 1 ? all.Happy2 : all.Happy);
            creature.PlayAnimation(round == 2 ? right : left, loop: false);
            creature.AddToPlaySequence(turn, loop: false);
            creature.AddToPlaySequence(round == 2 ? left : right, loop: false);
            // Left and right both occur in every round, so the sum holds for the mirrored one as
            // well.
            yield return Wait.Seconds(left.RefAni.Duration + turn.RefAni.Duration + right.RefAni.Duration);
        }
        // Unlike the horse, she ends her visit herself, after four rounds.
        onComplete();
    }
}
