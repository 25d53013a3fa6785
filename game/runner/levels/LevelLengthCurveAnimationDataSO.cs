/// <summary>Level lengths drawn as a curve from the shortest to the longest.</summary>
public sealed class LevelLengthCurveAnimationDataSO : Asset
{
    public required int LevelAmount { get; init; }
    public required int MinLevelLength { get; init; }
    public required int MaxLevelLength { get; init; }
    public required Curve Curve { get; init; }
}
