/// <summary>How a princess moves while she is made up.</summary>
public sealed class MakeUpAnimationsData : Asset
{
    public required IReadOnlyList<MakeUpTypeAnimations> MakeUpTypeAnimations { get; init; }
    public required IReadOnlyList<MakeUpAnimationWithSound> IdleAnimations { get; init; }
    /// <summary>Wipes make-up of one type off, and all of it.</summary>
    public required ClipReference WipeMakeUpAnimation { get; init; }
    public required ClipReference WipeMakeUpFadeAnimation { get; init; }
    /// <summary>In the mirror, from either side.</summary>
    public required IReadOnlyList<MakeUpAnimationWithSound> AnimationInspectList { get; init; }
    /// <summary>What she thinks of the second page.</summary>
    public required IReadOnlyList<MakeUpAnimationWithSound> IapPageReactionAnimations { get; init; }
}

/// <summary>How she holds still for a tool that comes to her left or right side.</summary>
public sealed record MakeUpTypeAnimations(MakeUpType Type, ClipReference Left, ClipReference Right);

public sealed record MakeUpAnimationWithSound(ClipReference Animation, PrincessSounds Sound = PrincessSounds.None, float Delay = 0);
