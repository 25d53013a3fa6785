namespace Engine;

public enum ScrollLimit
{
    /// <summary>It can be drawn over the end and springs back.</summary>
    Elastic,
    Hard,
    None,
}

/// <summary>
/// A window onto something larger that fingers move. One inside another keeps only the drags that begin along its own axis; the
/// others go to the outer one.
/// </summary>
public sealed class ScrollView : Component, IDrag, IScroll, IPointerDown
{
    /// <summary>The share of its speed that the content keeps over a second.</summary>
    private const float KEPT_SPEED = 0.135f;
    private const float SPRING_TIME = 0.1f, WHEEL_STEP = 120, STILL = 5;

    private Vector2 startedAt, grabbedAt, velocity, springing;
    private Vector2 lastPosition;
    private ScrollView? outer;
    private bool isPassedOn;

    /// <summary>What is moved. It lies in the window.</summary>
    [Data] public RectTransform? Content { get; set; }
    /// <summary>The window; its own rectangle unless set.</summary>
    public RectTransform? window;
    public bool isHorizontal, isVertical = true;
    public ScrollLimit limit;
    /// <summary>It glides on when it is let go.</summary>
    public bool hasInertia = true;
    public ScrollBar? horizontalBar, verticalBar;

    /// <summary>The normalised position, each time the content has moved.</summary>
    [Data] public Signal<Vector2> Moved { get; private set; } = new();
    /// <summary>A finger came down that may draw it, or something in it.</summary>
    public Signal Touched { get; } = new();

    public bool IsDragging { get; private set; }

    public RectTransform RectTransform => (RectTransform)Transform;
    private RectTransform Window => window.OrNone ?? RectTransform;

    /// <summary>Which part is seen: x from 0 at the left to 1, y from 0 at the bottom to 1 at the top.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            (Rect seen, Rect whole) = (Window.Rect, Whole);
            return new Vector2(Share(0, 0), Share(1, 1));

            float Share(int axis, float whenAll)
            {
                float hidden = whole.Size[axis] - seen.Size[axis];
                return hidden <= 0.01f ? whenAll : (seen.Min[axis] - whole.Min[axis]) / hidden;
            }
        }
        set
        {
            if (!Content.IsAlive) return;
            (Rect seen, Rect whole) = (Window.Rect, Whole);
            Vector2 hidden = Vector2.Max(whole.Size - seen.Size, Vector2.Zero);
            Vector2 move = seen.Min - hidden * value - whole.Min;
            Content.AnchoredPosition += new Vector2(hidden.X > 0 ? move.X : 0, hidden.Y > 0 ? move.Y : 0);
            velocity = default;
        }
    }

    public void Stop() => velocity = springing = default;

    /// <summary>Moves the content at once. A finger that holds it goes on from there.</summary>
    public void Shift(Vector2 way)
    {
        if (!Content.IsAlive) return;
        Content.AnchoredPosition += way;
        startedAt += way;
        lastPosition += way;
    }

    public override void OnEnabled()
    {
        horizontalBar.OrNone?.Changed.Add(TakeHorizontal);
        verticalBar.OrNone?.Changed.Add(TakeVertical);
    }

    public override void OnDisabled()
    {
        horizontalBar.OrNone?.Changed.Remove(TakeHorizontal);
        verticalBar.OrNone?.Changed.Remove(TakeVertical);
        IsDragging = false;
        Stop();
    }

    public void OnPointerDown(Pointer pointer) => Stop();

    public void OnDragReady(Pointer pointer)
    {
        Stop();
        Touched.Raise();
        outer = Transform.Parent.OrNone?.Object.GetComponentInParents<ScrollView>();
        if (outer.IsAlive) outer.OnDragReady(pointer);
    }

    public void OnDragBegin(Pointer pointer)
    {
        Vector2 way = pointer.Position - pointer.PressPosition;
        bool isSideways = MathF.Abs(way.X) > MathF.Abs(way.Y);
        isPassedOn = outer.IsAlive && !(isSideways ? isHorizontal : isVertical);
        if (isPassedOn)
        {
            outer!.OnDragBegin(pointer);
            return;
        }
        Vector2 grabbed = pointer.PressPosition + way * MathF.Min(1, Pointers.DragThreshold / MathF.Max(way.Length(), 1)); // however far the first frame went, nothing jumps and nothing is lost
        if (!Content.IsAlive || !Canvases.TryLocate(grabbed, Window, out grabbedAt)) return;
        IsDragging = true;
        startedAt = lastPosition = Content.AnchoredPosition;
    }

    public void OnDrag(Pointer pointer)
    {
        if (isPassedOn && outer.IsAlive) outer.OnDrag(pointer);
        if (!IsDragging || !Content.IsAlive || !Canvases.TryLocate(pointer.Position, Window, out Vector2 point)) return;
        Vector2 wanted = startedAt + Allow(point - grabbedAt);
        if (limit != ScrollLimit.None)
        {
            Vector2 beyond = Beyond(wanted - Content.AnchoredPosition);
            wanted += beyond;
            if (limit == ScrollLimit.Elastic) wanted -= Stretch(beyond);
        }
        Content.AnchoredPosition = wanted;
    }

    public void OnDragEnd(Pointer pointer)
    {
        if (isPassedOn && outer.IsAlive) outer.OnDragEnd(pointer);
        isPassedOn = IsDragging = false;
    }

    public void OnScroll(Pointer pointer)
    {
        if (!Content.IsAlive) return;
        Vector2 turn = pointer.Scroll;
        if (turn.X == 0 && !isVertical && Transform.Parent.OrNone?.Object.GetComponentInParents<ScrollView>() is { isVertical: true } page)
        {
            page.OnScroll(pointer); // the wheel over a row turns the page
            return;
        }
        if (isHorizontal && !isVertical) turn = new Vector2(turn.X != 0 ? turn.X : -turn.Y, 0);
        Vector2 move = Allow(new Vector2(turn.X, -turn.Y) * WHEEL_STEP);
        Content.AnchoredPosition += move + (limit == ScrollLimit.None ? default : Beyond(move));
        Stop();
    }

    public override void OnLateFrame()
    {
        if (!Content.IsAlive) return;
        float time = Clock.UnscaledFrameTime;
        Vector2 position = Content.AnchoredPosition;
        if (IsDragging)
        {
            if (time > 0) velocity = Vector2.Lerp(velocity, (position - lastPosition) / time, 1 - MathF.Exp(-12 * time));
            if (!hasInertia) velocity = default;
        }
        else
        {
            Vector2 beyond = limit == ScrollLimit.None ? default : Beyond(default);
            position.X = Settle(position.X, beyond.X, ref velocity.X, ref springing.X, time);
            position.Y = Settle(position.Y, beyond.Y, ref velocity.Y, ref springing.Y, time);
            Content.AnchoredPosition = position;
        }
        if (position != lastPosition) Moved.Raise(NormalizedPosition);
        lastPosition = Content.AnchoredPosition;
        ShowBars();
    }

    /// <summary>One axis of free movement: back from beyond the end, or gliding on.</summary>
    private float Settle(float at, float beyond, ref float speed, ref float spring, float time)
    {
        if (beyond != 0)
        {
            speed = 0;
            return limit == ScrollLimit.Hard ? at + beyond : Smooth.Follow(at, at + beyond, ref spring, SPRING_TIME, time);
        }
        spring = 0;
        if (speed == 0) return at;
        float kept = MathF.Pow(KEPT_SPEED, time);
        at += speed * (1 - kept) / -MathF.Log(KEPT_SPEED); // the same way at every frame rate
        speed *= kept;
        if (MathF.Abs(speed) < STILL) speed = 0;
        return at;
    }

    private Vector2 Allow(Vector2 move) => new(isHorizontal ? move.X : 0, isVertical ? move.Y : 0);

    /// <summary>The content's rectangle as the window sees it.</summary>
    private Rect Whole
    {
        get
        {
            if (!Content.IsAlive) return Window.Rect;
            Rect own = Content.Rect;
            Vector2 scale = new(Content.LocalScale.X, Content.LocalScale.Y), place = new(Content.LocalPosition.X, Content.LocalPosition.Y);
            for (Transform? at = Content.Parent; at.IsAlive && at != Window; at = at.Parent) place += new Vector2(at.LocalPosition.X, at.LocalPosition.Y);
            return Rect.Between(place + own.Min * scale, place + own.Max * scale);
        }
    }

    /// <summary>How far the content would have to go back after a move so that it leaves no gap. What is smaller than the window stays at its upper left.</summary>
    private Vector2 Beyond(Vector2 move)
    {
        (Rect seen, Rect whole) = (Window.Rect, Whole);
        Vector2 low = whole.Min + move, high = whole.Max + move, back = default;
        if (isHorizontal) back.X = low.X > seen.X || whole.Width <= seen.Width ? seen.X - low.X : MathF.Max(0, seen.Max.X - high.X);
        if (isVertical) back.Y = high.Y < seen.Max.Y || whole.Height <= seen.Height ? seen.Max.Y - high.Y : MathF.Min(0, seen.Y - low.Y);
        return new Vector2(MathF.Abs(back.X) < 0.01f ? 0 : back.X, MathF.Abs(back.Y) < 0.01f ? 0 : back.Y);
    }

    /// <summary>The farther it is drawn over the end, the harder it goes.</summary>
    private Vector2 Stretch(Vector2 beyond)
    {
        Vector2 seen = Window.Size;
        return new Vector2(One(beyond.X, seen.X), One(beyond.Y, seen.Y));

        static float One(float over, float room) => room <= 0 ? 0 : (1 - 1 / (MathF.Abs(over) * 0.55f / room + 1)) * room * MathF.Sign(over);
    }

    private void ShowBars()
    {
        (Vector2 seen, Vector2 whole) = (Window.Size, Whole.Size);
        if (!horizontalBar.IsAlive && !verticalBar.IsAlive) return;
        Vector2 place = NormalizedPosition;
        horizontalBar.OrNone?.Show(place.X, seen.X / MathF.Max(whole.X, 1));
        verticalBar.OrNone?.Show(place.Y, seen.Y / MathF.Max(whole.Y, 1));
    }

    private void TakeHorizontal(float value) => NormalizedPosition = NormalizedPosition with { X = value };
    private void TakeVertical(float value) => NormalizedPosition = NormalizedPosition with { Y = value };
}
