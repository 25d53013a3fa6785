namespace Engine;

/// <summary>Something that takes a while and then is done.</summary>
public interface IOperation
{
    bool IsDone { get; }
}

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Wait
{
    internal enum Kind { NextFrame, Seconds, RealSeconds, EndOfFrame, Operation, Story, Condition, Breath }

    internal readonly Kind Reason;
    internal readonly float Length;
    internal readonly object? What;

    private Wait(Kind kind, float length = 0, object? what = null) => (Reason, Length, What) = (kind, length, what);

    public static Wait NextFrame => default;
    /// <summary>After everything else of this frame, drawing included.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);
    /// <summary>Seconds of game time.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);
    /// <summary>Seconds that the time scale does not change.</summary>
    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, seconds);
    /// <summary>Work behind the closed cover may pause here: it goes on in the next frame if this one has taken long, and else at once.</summary>
    public static Wait Breath => new(Kind.Breath);
    public static Wait For(IOperation operation) => new(Kind.Operation, what: operation);
    /// <summary>Another story, told by the same owner before this one goes on.</summary>
    public static Wait For(IEnumerator<Wait> story) => new(Kind.Story, what: story);
    public static Wait Until(Func<bool> condition) => new(Kind.Condition, what: condition);
}
