/// <summary>Finds the toy over which a creature is carried and lets that one alone swell.</summary>
public sealed class HoverFeedbackController : Component
{
    private const float OVERLAP_SIZE = 0.5f;
    private const int MOST_AT_A_PLACE = 32;

    private sealed class State
    {
        public HoverFeedbackController? Instance;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>How things swell: from 0 to 1 in time and size.</summary>
    public Curve animationCurve = new(Ease.InOutSine);

    private readonly List<HoverFeedback> hoverFeedbackComponents = [];
    private readonly Collider2[] found = new Collider2[MOST_AT_A_PLACE];
    private HoverFeedback? activeHoverFeedback;

    /// <summary>The one of the scene that is played, or none.</summary>
    public static HoverFeedbackController? Instance => state.Value.Instance.OrNone;

    public Curve AnimationCurve => animationCurve;

    public override void OnCreated() => state.Value.Instance = this;

    public override void OnDestroyed()
    {
        if (ReferenceEquals(state.Value.Instance, this)) state.Value.Instance = null;
    }

    public void AddNewHoverFeedback(HoverFeedback hover) => hoverFeedbackComponents.Add(hover);

    /// <summary>The creature was taken or let go.</summary>
    public void StopActiveHover()
    {
        if (activeHoverFeedback.IsAlive) activeHoverFeedback.Hovering = false;
        activeHoverFeedback = null;
    }

    /// <summary>The highlight of an object, if it is known here.</summary>
    public HoverFeedback? TryMatchInstance(int id)
    {
        foreach (HoverFeedback each in hoverFeedbackComponents)
            if (each.IsAlive && each.Object.Id == id && each.Object.ActiveInHierarchy) return each;
        return null;
    }

    public override void OnFrame()
    {
        if (InputManager.Instance is not { IsDraggingCreature: true } input) return;
        IDragableCreature creature = input.CreatureBeingDragged[0];
        HoverFeedback? below = creature.HasHoverFeedback ? FindBelow(creature.Touch?.Pos ?? creature.Position) : null; // she will be offered to what the finger points at
        if (ReferenceEquals(below, activeHoverFeedback)) return;
        StopActiveHover();
        activeHoverFeedback = below;
        if (below.IsAlive && below.Likes(creature)) below.Hovering = true;
    }

    private HoverFeedback? FindBelow(Vector3 place)
    {
        int count = World2.QueryBox(new Vector2(place.X, place.Y), new Vector2(OVERLAP_SIZE), -1, found);
        HoverFeedback? below = null;
        for (int i = 0; i < count && !below.IsAlive; i++)
            if (TryMatchInstance(found[i].Object.Id) is { CanHover: true } free) below = free;
        found.AsSpan(0, count).Clear();
        return below;
    }
}
