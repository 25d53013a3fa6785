/// <summary>How a princess moves while she is being dressed.</summary>
public sealed class DressUpAnimationsData : Asset
{
    public required IReadOnlyList<IdleAnimationData> IdleAnimations
    {
        get;
        init => field = value.Count > 1 && value.All(static idle => idle.ProbabilityCof > 0) ? value : throw new ContentError("no idle follows itself: there must be two, each with a chance above 0");
    }
    /// <summary>Between two of them.</summary>
    public required IReadOnlyList<ClipReference> IdleRequiredFillAnimations { get; init; }
    /// <summary>As she comes and as she leaves.</summary>
    public required ClipReference ByeAnimation { get; init; }
}

/// <param name="ProbabilityCof">How often it is chosen, compared with the others.</param>
public sealed record IdleAnimationData(ClipReference Animation, float ProbabilityCof);

/// <summary>How the doors of the wardrobe move.</summary>
public sealed class WardrobeAnimationsData : Asset
{
    public required ClipReference IdleToOpen { get; init; }
    public required ClipReference IdleOpen { get; init; }
    public required ClipReference OpenToClosedBoth { get; init; }
}
