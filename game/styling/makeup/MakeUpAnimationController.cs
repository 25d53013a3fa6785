/// <summary>Moves the princess in the make-up mirror: she holds still for the brush, looks at what became of it, and has fun in between.</summary>
public sealed class MakeUpAnimationController : Component
{
    private const float ANIM_MIX_DURATION = 0.35f, PAGE_REACTION_ANIM_TIME = 30;
    private const int PAGE_REACTION_ANIM_COUNT_TO_PLAY_INITIALLY = 3;

    public MakeUpAnimationsData animationsData = null!;
    public SkeletonRenderer princess = null!;

    private MakeUpAnimationWithSound? previousAnim;
    private Tween delayedSound;
    private PlayedSound? said;
    private int reactions, lastReaction;
    private double lastReactionTime;
    private bool skippedReaction;

    private Tracks Tracks => princess.Tracks;
    private static int Movement => (int)AnimationTrack.Movement;

    // ---- holding still

    /// <summary>She turns the side to the brush that is painted.</summary>
    public void PlayMakeUpAnimation(MakeUpType type, FaceDirection side)
    {
        CancelAnimDelayedSounds();
        MakeUpTypeAnimations pose = animationsData.MakeUpTypeAnimations.First(one => one.Type == type);
        ClipReference clip = side == FaceDirection.Right ? pose.Right : pose.Left;
        if (clip.Clip.Track != Movement) Tracks.Set(Movement, animationsData.IdleAnimations[0].Animation, isLoop: true, ANIM_MIX_DURATION);
        Tracks.Set(clip.Clip.Track, clip, isLoop: true, ANIM_MIX_DURATION);
    }

    public void ClearEmotion() => Tracks.Set((int)AnimationTrack.Emotion, null, mix: ANIM_MIX_DURATION);

    // ---- in between

    public void PlayInspectAnimation(FaceDirection side)
    {
        bool isRight = side == FaceDirection.Front ? Chance.Range(0, 2) == 1 : side == FaceDirection.Right;
        PlayOnce(animationsData.AnimationInspectList[isRight ? 1 : 0]);
    }

    public void PlayIdleAnimation()
    {
        MakeUpAnimationWithSound first = Chance.Pick(animationsData.IdleAnimations);
        Tracks.Set(Movement, first.Animation, mix: ANIM_MIX_DURATION);
        QueueIdle();
    }

    /// <summary>One idle always waits behind what plays, and brings the next.</summary>
    private void QueueIdle()
    {
        MakeUpAnimationWithSound next = Chance.Pick(animationsData.IdleAnimations);
        if (next == previousAnim) next = Chance.Pick(animationsData.IdleAnimations);
        previousAnim = next;
        Tracks.Queue(Movement, next.Animation, mix: ANIM_MIX_DURATION).Started += _ =>
        {
            PlayAnimSound(next);
            QueueIdle();
        };
    }

    /// <returns>Seconds that it takes.</returns>
    public float PlayWipeAnimation(bool useFadeAnim)
    {
        CancelAnimDelayedSounds();
        ClipReference wipe = useFadeAnim ? animationsData.WipeMakeUpFadeAnimation : animationsData.WipeMakeUpAnimation;
        Tracks.Set(Movement, wipe, mix: 0);
        return wipe.Duration;
    }

    /// <summary>The second page delights her at first, and later now and then.</summary>
    public void TryPlayIapPageReactionAnimation()
    {
        if (!skippedReaction && reactions >= PAGE_REACTION_ANIM_COUNT_TO_PLAY_INITIALLY && Clock.ExactGameTime - lastReactionTime < PAGE_REACTION_ANIM_TIME)
        {
            skippedReaction = true;
            return;
        }
        IReadOnlyList<MakeUpAnimationWithSound> all = animationsData.IapPageReactionAnimations;
        int next = reactions++ == 0 ? 0 : (lastReaction + Chance.Range(1, all.Count)) % all.Count;
        (lastReaction, lastReactionTime, skippedReaction) = (next, Clock.ExactGameTime, false);
        PlayOnce(all[next]);
    }

    /// <summary>A finger without a tool tickles her.</summary>
    public void PlayTouchedAnimation() => PlayOnce(animationsData.IapPageReactionAnimations[^1]);

    private void PlayOnce(MakeUpAnimationWithSound animation)
    {
        Tracks.Set(Movement, animation.Animation, mix: ANIM_MIX_DURATION);
        PlayAnimSound(animation);
        QueueIdle();
    }

    private void PlayAnimSound(MakeUpAnimationWithSound animation)
    {
        CancelAnimDelayedSounds();
        if (animation.Sound != PrincessSounds.None) delayedSound = Tween.Call(animation.Delay, () => animation.Sound.Say(ref said), this);
    }

    /// <summary>She says no more, and nothing that she was about to say.</summary>
    public void CancelAnimDelayedSounds()
    {
        delayedSound.Cancel();
        SoundPlays.Hush(ref said);
    }
}
