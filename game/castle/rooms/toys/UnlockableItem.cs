/// <summary>Something in the room that the player can get and princesses can use.</summary>
public abstract class UnlockableItem : Touchable
{
    /// <summary>How far a finger may slip, in pixels to each side, and still tap.</summary>
    private const float SWIPE_DELTA = 30;

    public HoverFeedback? hoverFeedback;
    public Collideable? collideable;
    /// <summary>It stands as deep in the room as its height on the screen tells.</summary>
    public bool enableRoomScaleByZ = true;

    /// <summary>It would take somebody now.</summary>
    public virtual bool IsFree => true;
    public HoverFeedback? Hover => hoverFeedback.OrNone;
    /// <summary>Each of these swells while somebody is carried over it who could use it.</summary>
    public virtual IEnumerable<HoverFeedback> Highlights => Hover is { } own ? [own] : [];
    /// <summary>Whoever stands behind it within this distance from its middle is hardly seen, or stands between its parts.</summary>
    public virtual float HidingWidth => Front > 0 ? 2.8f : 1.8f;
    /// <summary>So far before its place its foremost part is drawn, such as the side of a tub that hides who bathes there.</summary>
    public float Front { get; private set; }
    /// <summary>So far before its place the foremost is drawn, be it a part or whoever sits there.</summary>
    public float Reach { get; private set; }

    public override void OnCreated()
    {
        foreach (SkeletonRenderer figure in Object.GetComponentsInChildren<SkeletonRenderer>())
            foreach (SkeletonPart part in figure.parts) Front = MathF.Max(Front, part.nearer);
        Reach = Front;
        foreach (ToyBase seat in Object.GetComponentsInChildren<ToyBase>()) Reach = MathF.Max(Reach, -seat.animalPosOffset.Z);
        if (enableRoomScaleByZ) Position = Position with { Z = RoomBase.GetZFromY(Position.Y) };
    }

    /// <summary>The room, or whatever scene it stands in, has loaded it.</summary>
    public virtual void Init() { }

    /// <summary>Where somebody who came from there stands afterwards: on the floor, and behind neither this nor another toy.</summary>
    protected Vector3 PlaceBefore(float x, float depth)
    {
        const float FRONT = -4, BACK = 1.5f, GAP = 0.2f;
        float before = HidingWidth > 0 ? Position.Z - Reach - GAP : BACK; // the walker hides nobody
        depth = MathF.Min(depth, MathF.Min(before, RoomBase.Current.OrNone?.GetDepthBeforeToys(x) ?? BACK));
        return RoomBase.OnFloor(x, Math.Clamp(depth, FRONT, BACK));
    }

    /// <summary>Ends the touch of a lifted finger: a tap counts, a swipe is forgotten.</summary>
    protected void CheckForTouchEnd()
    {
        if (activeTouch is not { Active: false } || !collideable.IsAlive) return;
        if (!HasSwipedOnItem() && !IsRoomCovered) OnTouchEnd(force: false);
        else activeTouch = null;
    }

    /// <summary>The finger has left the thing or slipped too far to mean a tap.</summary>
    protected bool HasSwipedOnItem()
    {
        if (activeTouch is null || Camera.Main is not { } eye) return false;
        Vector3 place = eye.ScreenToWorld(activeTouch.ScreenPos, 0);
        if (!IsAt(new Vector2(place.X, place.Y))) return true;
        Vector2 way = Vector2.Abs(activeTouch.ScreenPos - firstTouchPos);
        return way.X > SWIPE_DELTA || way.Y > SWIPE_DELTA;
    }

    /// <summary>Its own touch area lies there, whoever stands before it, or another part of it.</summary>
    private bool IsAt(Vector2 place) => collideable.IsAlive
        && (collideable.Object.GetComponent<Collider2>() is { IsDestroyed: false } area && area.Contains(place)
            || World2.At(place).OrNone?.Object.GetComponent<Collideable>() is { IsDestroyed: false } part && ReferenceEquals(part.Touchable, collideable.Touchable));
}
