/// <summary>A sheep that sleeps in the meadow. It wakes up to play with a princess.</summary>
public sealed class HorseRanchSheepToy : ToyBase
{
    public SkeletonRenderer skeletonAnim = null!;
    public AniTrackRef interaction = null!, idle = null!, sleepStart = null!, sleepIdle = null!, sleepEnd = null!;

    /// <summary>Stands behind it.</summary>
    public InGameAd? ad;

    private SpineAnimationsController spineAnimationsController = null!;
    /// <summary>
    /// Set while the sheep is up with a princess, and null otherwise; FallAsleep uses it to tell
    /// whether there is anything to end.
    /// </summary>
    private Routine? sheepInteractionSequence;

    public override bool GivesWay => IsFree;

    public override void OnStarted()
    {
        spineAnimationsController = new SpineAnimationsController(skeletonAnim.Skeleton);
        spineAnimationsController.Loop(sleepIdle);
        ad.OrNone?.TryEnableAd();
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        sheepInteractionSequence = StartRoutine(Play(princess!));
    }

    private IEnumerator<Wait> Play(PrincessBehaviour friend)
    {
        friend.Loop(friend.AnimationsData.MapIdleDirectional.Left);
        friend.Loop(friend.AnimationsData.Happy);
        SoundController.Instance.OrNone?.PlayMainHorseSound(HorseRanchSoundType.SheepSleepEnd);
        // Waking and one pass of idle each play to their end before the game begins. The
        // interaction then loops, but is given the length of a single pass.
        yield return Wait.For(spineAnimationsController.PlayAnimation(sleepEnd, loop: false));
        yield return Wait.For(spineAnimationsController.PlayAnimation(idle, loop: false));
        SoundController.Instance.OrNone?.PlayMainHorseSound(HorseRanchSoundType.SheepIdle);
        spineAnimationsController.Loop(interaction);
        friend.Loop(friend.AnimationsData.SheepInteraction.Left);
        friend.Loop(friend.AnimationsData.Happy2);
        yield return Wait.Seconds(interaction.RefAni.Duration);
        // The routine ends the visit itself, and through FallAsleep stops itself on the way.
        BeginRemove();
    }

    /// <summary>The sheep says when it has had enough.</summary>
    protected override void EquipedUpdate() { }

    public override void BeginRemove()
    {
        FallAsleep();
        base.BeginRemove();
    }

    protected override void EndRemove()
    {
        // If BeginRemove has already run, this does nothing. If the princess was lifted out early,
        // it is what stops the routine and puts the sheep to sleep.
        FallAsleep(); // she was taken out
        base.EndRemove();
    }

    private void FallAsleep()
    {
        // Both ways out of the toy come through here, and without this check the second would
        // start sleepStart over again.
        if (sheepInteractionSequence is null) return;
        sheepInteractionSequence.Stop();
        sheepInteractionSequence = null;
        spineAnimationsController.PlayAnimation(sleepStart, loop: false);
        spineAnimationsController.AddToPlaySequence(sleepIdle, loop: true);
    }
}
