public enum ItemState { None = 0, Returning = 1, Dragging = 2, Hidden = 3 }

/// <summary>A thing at the edge of the screen that the player drags into the room. Let go, it glides back to its slot; tapped, it hops there.</summary>
public class ItemBehaviour : Touchable
{
    /// <summary>The part of the screen's width at either side where the room scrolls along.</summary>
    private const float EDGE = 0.02f;
    private const int MOST_UNDER_IT = 16;
    /// <summary>How far a tap may wander, as a part of the screen's height.</summary>
    private const float TAP_REACH = 0.03f;
    /// <summary>In canvas units, and seconds for two hops, the second a small one.</summary>
    private const float HOP_HEIGHT = 46, HOP_TIME = 0.5f;
    /// <summary>How high the middle of a princess is, and how far around it something is held to her.</summary>
    private const float PRINCESS_MIDDLE = 2, HELD_TO_HER = 1.8f;
    private static readonly Vector2 reach = new(1, 1);

    public ItemType itemType;
    /// <summary>What is carried; nothing where it stays in its place.</summary>
    public RectTransform? picture;
    /// <summary>Where it rests.</summary>
    [NotData] public RectTransform? slot;

    protected ItemState state;
    /// <summary>Seconds of the way back.</summary>
    protected float timer;

    private readonly Collider2[] found = new Collider2[MOST_UNDER_IT];
    private Vector3 touchOffset;
    private Tween hopping;
    private float height;

    public ItemState State => state;
    protected Vector3 SlotPlace => slot.OrNone?.WorldPosition ?? Position;
    /// <summary>Where it is in the room.</summary>
    protected Vector3 WorldPoint => Camera.Main!.ScreenToWorld(new Vector2(Position.X, Position.Y), 0);

    /// <summary>Puts it away until it is needed.</summary>
    public virtual void Init()
    {
        MoveToSlot();
        Hide();
    }

    public void SetSlot(RectTransform _slot)
    {
        slot = _slot;
        if (state != ItemState.Dragging) MoveToSlot();
    }

    public virtual void Show()
    {
        Object.Active = true;
        MoveToSlot();
    }

    public virtual void Hide() => Object.Active = false;

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        EndHop();
        state = ItemState.Dragging;
        touchOffset = Position - new Vector3(touch.ScreenPos, 0);
        UISounds.Pop.Play();
    }

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        CancelInteraction(force);
    }

    /// <param name="force">It is back at once.</param>
    public virtual void CancelInteraction(bool force)
    {
        bool isTap = !force && activeTouch is { } finger && Vector2.Distance(finger.ScreenPos, firstTouchPos) < TAP_REACH * Screen.Height;
        (activeTouch, timer) = (null, 0);
        state = force || isTap ? ItemState.None : ItemState.Returning;
        if (isTap) hopping = Tween.Value(0, 1, HOP_TIME, Hop, this);
        if (state == ItemState.None) MoveToSlot();
    }

    /// <summary>It was let go where nobody takes it, or was only tapped. Who is busy there says so, and a hand shows who would like it.</summary>
    protected void Refuse()
    {
        Vector2 point = new(WorldPoint.X, WorldPoint.Y);
        foreach (PrincessBehaviour princess in RoomBase.Instance.PrincessesManager.Princesses)
        {
            if (!princess.IsEngaged || Vector2.Distance(point, new Vector2(princess.Position.X, princess.Position.Y + PRINCESS_MIDDLE)) > HELD_TO_HER) continue;
            princess.Decline();
            break;
        }
        CancelInteraction(false);
        ShowWay();
    }

    /// <summary>To the one in the middle of the view, of all who would take it.</summary>
    protected virtual void ShowWay()
    {
        RoomBase room = RoomBase.Instance;
        (PrincessBehaviour? nearest, float least) = (null, room.CameraMovement.CameraHalfWidth);
        foreach (PrincessBehaviour princess in room.PrincessesManager.Princesses)
            if (princess.CanEat() && MathF.Abs(princess.Position.X - room.GameCamera.Position.X) is var distance && distance < least) (nearest, least) = (princess, distance);
        if (nearest.IsAlive) ShowWayTo(nearest);
    }

    public void ShowWayTo(PrincessBehaviour princess) => ShowWayTo(princess.Transform, PRINCESS_MIDDLE);

    /// <summary>A hand takes it there.</summary>
    protected void ShowWayTo(Transform goal, float height = 0) => RoomBase.Instance.UiManager.FoodItemsManager.OrNone?.ShowWay(this, goal, height);

    /// <summary>It wants to be carried, and shows it.</summary>
    private void Hop(float share) => height = HOP_HEIGHT * (1 - 0.6f * share) * MathF.Abs(MathF.Sin(share * MathF.Tau));

    private void EndHop()
    {
        hopping.Cancel();
        height = 0;
    }

    public override void OnFrame()
    {
        if (state == ItemState.None) MoveToSlot(); // the slot moves with the window's edge
        if (state == ItemState.Returning) GlideBack();
        if (state != ItemState.Dragging) return;
        if (activeTouch is not { } finger)
        {
            state = ItemState.Returning;
            return;
        }
        Position = new Vector3(finger.ScreenPos, 0) + touchOffset;
        CameraMovement.Instance.OrNone?.ScrollAtEdge(finger, EDGE * Screen.Width);
        Drag(isReleased: !finger.Active);
    }

    /// <summary>One frame on a finger.</summary>
    protected virtual void Drag(bool isReleased)
    {
        if (isReleased) Refuse();
    }

    /// <summary>Stars fly from it.</summary>
    protected void PlayAttentionEffect()
    {
        RoomBase room = RoomBase.Instance;
        room.StarFXPrefab.Copy(WorldPoint, Quaternion.Identity, room.GameCamera.Transform);
    }

    /// <summary>What it is held over: of all that suit, the foremost one under it, or else the one nearest to it. Others may lie close by.</summary>
    protected T? FindUnderIt<T>(Func<T, bool> suits) where T : Component
    {
        Vector2 point = new(WorldPoint.X, WorldPoint.Y);
        int count = World2.QueryBox(point, reach, -1, found);
        (T? nearest, float least) = (null, float.PositiveInfinity);
        foreach (Collider2 area in found.AsSpan(0, count)) // the foremost first
        {
            if (!area.IsAlive || area.Object.GetComponentInParents<T>() is not { } thing || !suits(thing)) continue;
            float distance = area.Contains(point) ? 0 : Vector2.DistanceSquared(area.Bounds.Center, point);
            if (distance < least) (nearest, least) = (thing, distance);
        }
        found.AsSpan(0, count).Clear();
        return nearest;
    }

    /// <summary>Who would eat it, if it is food. She stops for it.</summary>
    protected PrincessBehaviour? FindEater()
    {
        if (FindUnderIt<PrincessBehaviour>(static princess => princess.CanEat()) is not { } eater) return null;
        if (eater.State == CreatureState.Walking) eater.SetState(CreatureState.StopForFood);
        return eater;
    }

    /// <summary>Eggs are in nobody's way while food is carried about.</summary>
    protected static void SetEggColliders(bool isActive)
    {
        if (RoomBase.InstanceExists) RoomBase.Instance.PrincessesManager.SetPrincessEggCollidersActive(isActive);
    }

    private void GlideBack()
    {
        timer += Clock.FrameTime;
        Position = Vector3.Lerp(Position, SlotPlace, MathF.Min(timer, 1));
        if (timer < 1) return;
        (timer, state) = (0, ItemState.None);
    }

    protected void MoveToSlot() => Position = SlotPlace with { Y = SlotPlace.Y + height * Transform.WorldScale.Y };
}
