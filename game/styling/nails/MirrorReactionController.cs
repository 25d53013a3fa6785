/// <summary>The princess in the mirror: she watches her hand, and is delighted now and then by what she sees.</summary>
public sealed class MirrorReactionController : Component
{
    private const float DELAY_AFTER_REACTION = 1;

    public SkeletonRenderer skeletonAnimation = null!;
    public NailPrincessAnimationsData mirrorAnimationData = null!;

    private readonly Choice idles = new(), reactions = new();
    private float timeTillAnimChange, delayAfterLastReaction = DELAY_AFTER_REACTION;
    private bool isReacting;

    /// <summary>What came last, and how often in a row.</summary>
    private sealed class Choice
    {
        public int Last, Repetitions = 1;
    }

    public void Begin() => Play(mirrorAnimationData.IdleAnimations, idles);

    public override void OnFrame()
    {
        if (timeTillAnimChange <= 0) return; // she has not come yet
        timeTillAnimChange -= Clock.FrameTime;
        if (!isReacting) delayAfterLastReaction -= Clock.FrameTime;
        if (timeTillAnimChange > 0) return;
        isReacting = false;
        Play(mirrorAnimationData.IdleAnimations, idles);
    }

    public void TrySetRandomReactionAnim()
    {
        if (isReacting || delayAfterLastReaction > 0 || timeTillAnimChange <= 0) return;
        isReacting = true;
        delayAfterLastReaction = DELAY_AFTER_REACTION;
        Play(mirrorAnimationData.ReactionAnimations, reactions);
    }

    private void Play(IReadOnlyList<SimpleAnimationData> all, Choice choice)
    {
        int next = NailPrincessAnimationsData.GetRandomIndex(all);
        if (next != choice.Last) (choice.Last, choice.Repetitions) = (next, 1);
        else if (choice.Repetitions < all[next].MaxRepetitions) choice.Repetitions++;
        else (next, choice.Repetitions) = (next == all.Count - 1 ? 0 : all.Count - 1, 1);
        SimpleAnimationData chosen = all[next];
        skeletonAnimation.Tracks.Loop((int)AnimationTrack.Movement, chosen.Animation);
        timeTillAnimChange = chosen.Animation.Clip.Length;
        if (chosen.SoundToPlay != PrincessSounds.None) SoundController.Instance.OrNone?.PlayPrincessSound(chosen.SoundToPlay);
    }
}

/// <summary>What she does in the mirror.</summary>
public sealed class NailPrincessAnimationsData : Asset
{
    public required IReadOnlyList<SimpleAnimationData> IdleAnimations { get; init => field = Checked(value); }
    public required IReadOnlyList<SimpleAnimationData> ReactionAnimations { get; init => field = Checked(value); }

    private static IReadOnlyList<SimpleAnimationData> Checked(IReadOnlyList<SimpleAnimationData> all) =>
        all.Sum(static one => one.ProbabilityCoef) > 0 ? all : throw new ContentError("at least one needs a chance");

    public static int GetRandomIndex(IReadOnlyList<SimpleAnimationData> all)
    {
        float left = Chance.Range(0, all.Sum(static one => one.ProbabilityCoef));
        int i = 0;
        while (i < all.Count - 1 && (left -= all[i].ProbabilityCoef) > 0) i++;
        return i;
    }
}

public sealed record SimpleAnimationData
{
    public required ClipReference Animation { get; init; }
    /// <summary>How often it may come in a row.</summary>
    public int MaxRepetitions { get; init; } = 1;
    /// <summary>Its chance, compared with the others.</summary>
    public float ProbabilityCoef { get; init; } = 1;
    public PrincessSounds SoundToPlay { get; init; } = PrincessSounds.None;
}
