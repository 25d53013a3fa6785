/// <summary>The princess in the mirror: she watches her hand, and is delighted now and then by what she sees.</summary>
public sealed class MirrorReactionController : Component
{
    private const float DELAY_AFTER_REACTION = 1, FIRST_IDLE_TIME = 5;

    public SkeletonRenderer skeletonAnimation = null!;
    public NailPrincessAnimationsData mirrorAnimationData = null!;
    /// <summary>Sparkles on her dress, whatever she does.</summary>
    public ClipReference vfx = null!;

    private readonly Choice idles = new(), reactions = new();
    /// <summary>
    /// Stays 0 until Begin runs, and OnFrame and TrySetRandomReactionAnim both read that as not
    /// started yet. The pause starts full, so she gives no reaction in her first second.
    /// </summary>
    private float timeTillAnimChange, delayAfterLastReaction = DELAY_AFTER_REACTION;
    private bool isReacting;
    private PlayedSound? said;

    /// <summary>What came last, how often in a row, and how often it may.</summary>
    private sealed class Choice
    {
        public int Last, Repetitions = 1, Most = 2;
    }

    public void Begin()
    {
        skeletonAnimation.Tracks.Loop((int)AnimationTrack.Special, vfx);
        SimpleAnimationData first = mirrorAnimationData.IdleAnimations[0];
        // This first idle goes straight to Show, so its limit is copied by hand; Last 0 and
        // Repetitions 1 already describe it.
        idles.Most = first.MaxRepetitions;
        Show(first);
        // Must follow Show, which sets the timer to the clip's length and would overwrite these
        // five seconds.
        timeTillAnimChange = FIRST_IDLE_TIME;
        skeletonAnimation.GetComponent<ClickableFigure>()!.Clicked += TrySetRandomReactionAnim;
    }

    public override void OnFrame()
    {
        if (timeTillAnimChange <= 0) return; // she has not come yet
        timeTillAnimChange -= Clock.FrameTime;
        // Counts only between reactions, so the pause runs from the end of one and not from its
        // start.
        if (!isReacting) delayAfterLastReaction -= Clock.FrameTime;
        if (timeTillAnimChange > 0) return;
        isReacting = false;
        Play(mirrorAnimationData.IdleAnimations, idles);
    }

    public void TrySetRandomReactionAnim()
    {
        // A request that comes too early is dropped, not kept for later, so callers may ask at any
        // time.
        if (isReacting || delayAfterLastReaction > 0 || timeTillAnimChange <= 0) return;
        isReacting = true;
        delayAfterLastReaction = DELAY_AFTER_REACTION;
        Play(mirrorAnimationData.ReactionAnimations, reactions);
    }

    private void Play(IReadOnlyList<SimpleAnimationData> all, Choice choice)
    {
        int next = NailPrincessAnimationsData.GetRandomIndex(all);
        // With a limit of 2 and index 1 drawn three times running, the first draw starts the count
        // at 1, the second raises it to 2, and the third is replaced by the last entry, or by
        // entry 0 if 1 is the last. A list of one entry just repeats.
        if (next != choice.Last) (choice.Last, choice.Repetitions, choice.Most) = (next, 1, all[next].MaxRepetitions);
        else if (choice.Repetitions < choice.Most) choice.Repetitions++;
        else (next, choice.Repetitions) = (next == all.Count - 1 ? 0 : all.Count - 1, 1);
        Show(all[next]);
    }

    private void Show(SimpleAnimationData chosen)
    {
        skeletonAnimation.Tracks.Loop((int)AnimationTrack.Movement, chosen.Animation);
        timeTillAnimChange = chosen.Animation.Clip.Length;
        chosen.SoundToPlay.Say(ref said);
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
        // Takes each weight off the draw until nothing is left. With weights 1 and 3, a draw of
        // 0.5 ends at index 0, and one of 2.5 leaves 1.5 and goes on to index 1. The last index
        // needs no test, which also absorbs rounding.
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
