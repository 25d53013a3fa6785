/// <summary>The curves along which parts of the interface move. They are asked for by what they look like.</summary>
public sealed class AnimationCurvesAsset : Asset
{
    public required IReadOnlyDictionary<AnimationCurves, Curve> AnimationCurves { get; init; }

    public Curve GetCurveByType(AnimationCurves type) => AnimationCurves[type];
}

public enum AnimationCurves
{
    /// <summary>Shoots past the end and swings in.</summary>
    Spring = 0,
    /// <summary>Thumps twice, as a loudspeaker does, and rests.</summary>
    BoomBox = 1,
    /// <summary>Dips first, then springs.</summary>
    CustomSpring = 2,
}
