/// <summary>Finds the toy over which a creature is carried and lets that one alone swell.</summary>
public sealed class HoverFeedbackController : Component
{
    private const float OVERLAP_SIZE = 0.5f;
    private const int MOST_AT_A_PLACE = 32;
    /// <summary>Seconds for which the room waits with scrolling while something swells. Whoever goes on to the edge wants to get past it.</summary>
    private const float OFFER_TIME = 1.5f;

    /// <summary>The room that somebody takes up who hangs on a finger.</summary>
    private static readonly Vector2 BODY = new(1.2f, 3);

    private static readonly Current<HoverFeedbackController> current = new();

    /// <summary>How things swell: from 0 to 1 in time and size.</summary>
    public Curve animationCurve = new(Ease.InOutSine);

    private readonly List<HoverFeedback> hoverFeedbackComponents = [];
    private readonly Collider2[] found = new Collider2[MOST_AT_A_PLACE];
    private HoverFeedback? activeHoverFeedback;
    private float offeringTime;

    /// <summary>The one of the scene that is played, or none.</summary>
    public static HoverFeedbackController? Instance => current.Value;

    public Curve AnimationCurve => animationCurve;
    /// <summary>Something has begun to swell for a creature: the room stays where it is, so that the player can let go.</summary>
    public bool IsOffering => activeHoverFeedback.IsAlive && offeringTime < OFFER_TIME;

    public override void OnCreated() => current.Value = this;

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
        IDragableCreature? creature = InputManager.Instance is { IsDraggingCreature: true } input ? input.CreatureBeingDragged[0] : null;
        HoverFeedback? wanted = creature is null ? null : FindFor(creature);
        offeringTime += Clock.FrameTime;
        if (ReferenceEquals(wanted, activeHoverFeedback)) return;
        StopActiveHover(); // of a drag that has ended, too, however it did
        activeHoverFeedback = wanted;
        offeringTime = 0;
        if (wanted.IsAlive) wanted.Hovering = true;
    }

    /// <summary>The free thing that takes a creature if it is let go now: the one under the finger, or else where the creature hangs.</summary>
    public HoverFeedback? FindFor(IDragableCreature creature)
    {
        if (!creature.HasHoverFeedback || FindFriend(creature).IsAlive) return null;
        HoverFeedback? below = creature.Touch is { } finger ? FindNearest(creature, finger.Pos, new Vector2(OVERLAP_SIZE)) : null;
        return below.IsAlive ? below : FindNearest(creature, creature.Position + new Vector3(0, BODY.Y / 2, 0), BODY);
    }

    /// <summary>The friend on whom a creature is dropped if it is let go now: she comes before the toy that stands behind her.</summary>
    public CreatureBehaviourBase? FindFriend(IDragableCreature creature)
    {
        const float SEAT = 0.6f; // below the finger
        if (creature.Touch is not { } finger) return null;
        int count = World2.QueryPoint(new Vector2(finger.Pos.X, finger.Pos.Y - SEAT), -1, found);
        CreatureBehaviourBase? friend = null;
        foreach (Collider2 area in found.AsSpan(0, count))
        {
            if (area.Object.GetComponent<Collideable>().OrNone?.Touchable is not { IsDestroyed: false } thing) continue;
            if (thing is CreatureBehaviourBase other && !creature.Likes(other)) continue;
            friend = thing as CreatureBehaviourBase;
            break;
        }
        found.AsSpan(0, count).Clear();
        return friend;
    }

    private HoverFeedback? FindNearest(IDragableCreature creature, Vector3 place, Vector2 size)
    {
        int count = World2.QueryBox(new Vector2(place.X, place.Y), size, -1, found);
        HoverFeedback? nearest = null;
        float shortest = float.MaxValue;
        foreach (Collider2 area in found.AsSpan(0, count))
        {
            if (TryMatchInstance(area.Object.Id) is not { CanHover: true } free || !free.Likes(creature)) continue;
            if (area.Object.GetComponent<Collideable>() is { Touchable: UnlockableItem { IsFree: false } }) continue;
            float distance = MathF.Abs(area.Position.X - place.X);
            if (distance < shortest) (nearest, shortest) = (free, distance);
        }
        found.AsSpan(0, count).Clear();
        return nearest;
    }
}
