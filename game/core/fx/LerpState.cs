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
}
