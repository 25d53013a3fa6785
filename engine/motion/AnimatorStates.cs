namespace Engine;

/// <summary>
/// What a prop or a part of the interface can be doing, and how it goes from one to the other:
/// <c>{"AnimatorStates": {"Start": "Closed", "States": {"Closed": {"On": {"PlayOpen": "Opening"}}, "Opening": {"Then": "Open",
/// "Keys": {"Lid: turn": [[0, 0], [0.4, 110]]}, "Events": [[0.1, "Pop"]]}, "Open": {}}}}</c>.
/// </summary>
public sealed class AnimatorStates : Asset
{
    /// <summary>The state it begins in; the first one unless said.</summary>
    public string? Start { get; init; }
    public required Dictionary<string, AnimatorState> States { get; init; }
    /// <summary>Like <see cref="AnimatorState.On"/>, from every state.</summary>
    public Dictionary<string, string> Always { get; init; } = [];
}

/// <summary>One state, with the clip that plays in it.</summary>
public sealed record AnimatorState
{
    /// <summary>
    /// Curves over seconds by what they move: <c>"at.x"</c>, <c>"turn"</c>, <c>"scale"</c>, <c>"active"</c> or any number of a component as in
    /// <c>"SpriteRenderer.color.a"</c>, on a child with its path before it: <c>"Lid/Knob: scale"</c>. What a state does not move stays as it is.
    /// </summary>
    public Dictionary<string, Curve> Keys { get; init; } = [];
    public List<AnimatorEvent> Events { get; init; } = [];
    /// <summary>In seconds; up to the last point of its curves unless said.</summary>
    public float Length { get => field > 0 ? field : LastPoint; init; }
    public float Speed { get; init; } = 1;
    public bool Loops { get; init; }
    /// <summary>The state that follows when the clip is over.</summary>
    public string? Then { get; init; }
    /// <summary>Where triggers lead from here, the first that is set.</summary>
    public Dictionary<string, string> On { get; init; } = [];

    private float LastPoint
    {
        get
        {
            float last = 0;
            foreach (Curve curve in Keys.Values) last = MathF.Max(last, curve.Length);
            foreach (AnimatorEvent happening in Events) last = MathF.Max(last, happening.At);
            return last;
        }
    }
}

/// <summary>Something that happens in a clip after this many seconds.</summary>
public sealed record AnimatorEvent(float At, string Name);
