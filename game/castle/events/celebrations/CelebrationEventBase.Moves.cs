/// <summary>Lets princesses dance and cheer as they like.</summary>
public abstract partial class CelebrationEventBase
{
    /// <summary>Moves that fill the time from now on; the last of them may last longer.</summary>
    protected void FillWithAnimations(PrincessBehaviour princess, float time, AnimationTrack track)
    {
        princess.SpineAnimationsController.ClearTrack((int)track); // standing about lasts longer than the whole dance
        while (time > 0) AddRandomAnimation(princess, track, ref time);
    }

    /// <summary>One move, with what leads into it and out of it, repeated until the time is used up.</summary>
    private void AddRandomAnimation(PrincessBehaviour princess, AnimationTrack track, ref float time)
    {
        CelebrationAnimation move = celebrationAnimations.GetRandomAnimation();
        SpineAnimationsController animations = princess.SpineAnimationsController;
        if (move is { StartAnimation: { } start, EndAnimation: { } end })
        {
            animations.AddToPlaySequence(start, (int)track, loop: false);
            time -= start.Duration + end.Duration;
        }
        for (; time > 0; time -= move.Animation.Duration)
            animations.AddToPlaySequence(move.Animation, (int)track, loop: false).Started += entry =>
            {
                KeepTime(entry);
                PlayAnimationSound(move, princess);
            };
        if (move.EndAnimation is { } ending) animations.AddToPlaySequence(ending, (int)AnimationTrack.Movement, loop: false);
    }

    /// <summary>One move after the other, as long as it holds and she is there. The next one always waits already. A whole room does this at once: it costs no memory.</summary>
    protected IEnumerator<Wait> PlayAnimationWhile(PrincessBehaviour princess, Func<bool> condition, AnimationTrack track)
    {
        if (!princess.IsAlive || !condition()) yield break;
        Tracks tracks = princess.skeletonAnimation.Tracks;
        CelebrationAnimation next = celebrationAnimations.GetRandomAnimation();
        tracks.Loop((int)track, next.StartAnimation.OrNone ?? next.Animation);
        if (next.HasStartEnd) tracks.ThenLoop((int)track, next.Animation);
        TrackEntry? current = null;
        while (princess.IsAlive && condition())
        {
            TrackEntry? playing = tracks[(int)track];
            if (playing != current && playing?.Clip == next.Animation.Clip)
            {
                current = playing;
                KeepTime(playing);
                PlayAnimationSound(next, princess);
                if (next.EndAnimation is { } end) tracks.ThenLoop((int)track, end);
                next = celebrationAnimations.GetRandomAnimation();
                if (next.StartAnimation is { } start) tracks.ThenLoop((int)track, start);
                tracks.ThenLoop((int)track, next.Animation);
            }
            yield return Wait.NextFrame;
        }
    }

    /// <summary>She is a little faster or slower, so that her move ends on a beat of the music.</summary>
    private static void KeepTime(TrackEntry move)
    {
        if (MusicController.Instance.OrNone is { } music) move.TimeScale = (float)((move.End - move.Time) / music.GetTimeToBeat(move.End));
    }

    private void PlayAnimationSound(CelebrationAnimation move, PrincessBehaviour princess)
    {
        if (move.SoundType != CelebrationSounds.None) soundController.PlaySound(move.SoundType, princess.Position.X, playRandom: true);
    }
}
