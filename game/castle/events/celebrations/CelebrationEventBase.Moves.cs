/// <summary>Lets princesses dance and cheer as they like.</summary>
public abstract partial class CelebrationEventBase
{
    /// <param name="setAnimation">A lead-in replaces what she does now.</param>
    /// <param name="tryFill">Repeats the move until the time is used up.</param>
    private TrackEntry? AddRandomAnimation(PrincessBehaviour princess, bool setAnimation, bool tryFill, AnimationTrack track, ref float time)
    {
        CelebrationAnimation move = celebrationAnimations.GetRandomAnimation();
        SpineAnimationsController animations = princess.SpineAnimationsController;
        if (move is { StartAnimation: { } start, EndAnimation: { } end })
        {
            if (setAnimation) animations.PlayAnimation(start, (int)track, loop: false);
            else animations.AddToPlaySequence(start, (int)track, loop: false);
            time -= start.Duration + end.Duration;
        }
        TrackEntry? last = null;
        if (!tryFill || time > 0)
            do
            {
                last = animations.AddToPlaySequence(move.Animation, (int)track, loop: false);
                if (move.SoundType != CelebrationSounds.None) last.Started += _ => soundController.PlaySound(move.SoundType, princess.Position.X, playRandom: true);
                time -= move.Animation.Duration;
            } while (tryFill && time > 0);
        return move.EndAnimation is { } ending ? animations.AddToPlaySequence(ending, (int)AnimationTrack.Movement, loop: false) : last;
    }

    private TrackEntry? AddRandomBirthdayAnimation(PrincessBehaviour princess, bool setAnimation, AnimationTrack track)
    {
        float time = 0;
        return AddRandomAnimation(princess, setAnimation, tryFill: false, track, ref time);
    }

    protected void FillWithAnimations(PrincessBehaviour princess, float time, AnimationTrack track)
    {
        while (time > 0) AddRandomAnimation(princess, setAnimation: false, tryFill: true, track, ref time);
    }

    /// <summary>One move after the other, as long as it holds and she is there.</summary>
    protected IEnumerator<Wait> PlayAnimationWhile(PrincessBehaviour princess, Func<bool> condition, AnimationTrack track)
    {
        if (!princess.IsAlive || !condition()) yield break;
        TrackEntry? current = AddRandomBirthdayAnimation(princess, setAnimation: true, track), next = AddRandomBirthdayAnimation(princess, setAnimation: false, track);
        while (princess.IsAlive && condition())
        {
            if (current is not { IsDone: false })
            {
                current = next;
                next = AddRandomBirthdayAnimation(princess, setAnimation: false, track);
            }
            yield return Wait.NextFrame;
        }
    }
}
