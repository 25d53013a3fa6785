/// <summary>What a small repeating movement is doing. Scene data holds these names.</summary>
public enum LerpState
{
    Neutral = 0,
    /// <summary>There and back.</summary>
    Lerp = 1,
    /// <summary>Waits before it starts.</summary>
    Delay = 2,
    /// <summary>There and back, each time to another place.</summary>
    Random = 3,
    /// <summary>Glides to a value and stays.</summary>
    CustomScale = 4,
    /// <summary>Once along a curve.</summary>
    ScaleToCurve = 5,
    /// <summary>Along a curve, again and again.</summary>
    LoopToCurve = 6,
}
