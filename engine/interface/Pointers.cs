namespace Engine;

/// <summary>Tells canvases and world objects what fingers do to them.</summary>
public static class Pointers
{
    /// <summary>Seconds within which another tap at the same place still belongs to the first, and how far off it may be, as a part of the window's height.</summary>
    private const float NEXT_TAP = 0.3f, SAME_PLACE = 0.1f;

    private sealed class State
    {
        public readonly List<Pointer> Held = [], Spare = [];
        public readonly List<Hit> Hits = [];
        public readonly WorldRaycaster World = new();
        public float DragThreshold = 8;
        /// <summary>When a finger last came or went, and how long that was ago as the last one came down.</summary>
        public double LastNews = double.NegativeInfinity;
        public float CalmBeforePress = float.PositiveInfinity;
        public bool IsHasty;
        /// <summary>Where the present row of taps began, and what it is meant for.</summary>
        public Vector2 RowPlace;
        public SceneObject? RowTarget;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>The fingers that are down, and those lifted in this frame.</summary>
    public static IReadOnlyList<Pointer> Held => state.Value.Held;

    /// <summary>How many pixels a finger moves before that counts as a drag.</summary>
    public static float DragThreshold
    {
        get => state.Value.DragThreshold;
        set => state.Value.DragThreshold = value;
    }

    /// <summary>No finger has come or gone for a moment: what is tapped next is meant as it stands there now.</summary>
    public static bool IsCalm => Clock.RealTime - state.Value.LastNews >= NEXT_TAP;

    /// <summary>Seconds without any news of a finger before the last one came down.</summary>
    public static float CalmBeforePress => state.Value.CalmBeforePress;

    /// <summary>The last finger met the same thing right after another, as when a small child taps twice: what the first tap did must not be undone by it.</summary>
    public static bool IsHasty => state.Value.IsHasty;

    /// <summary>Everything under a pixel: the foremost canvas that has something there, or else the world.</summary>
    public static void Raycast(Vector2 pixel, List<Hit> hits)
    {
        RaycastCanvases(pixel, hits);
        if (hits.Count == 0) state.Value.World.Raycast(pixel, hits);
    }

    /// <summary>What the foremost canvas has under a pixel that has anything there.</summary>
    public static void RaycastCanvases(Vector2 pixel, List<Hit> hits)
    {
        foreach (Canvas canvas in Interface.FromFront)
        {
            canvas.Raycast(pixel, hits);
            if (hits.Count > 0) return;
        }
    }

    /// <summary>Once a frame, before anything else steps.</summary>
    internal static void Step()
    {
        State now = state.Value;
        for (int i = now.Held.Count - 1; i >= 0; i--)
        {
            if (Touches.TryGet(now.Held[i].Id, out Touch touch) && touch.Phase != TouchPhase.Began) continue;
            now.Spare.Add(now.Held[i]);
            now.Held.RemoveAt(i);
        }
        for (int i = 0; i < Touches.All.Count; i++)
        {
            Touch touch = Touches.All[i];
            if (touch.Phase == TouchPhase.Began)
            {
                Press(now, touch);
                continue;
            }
            Pointer? pointer = Get(touch.Id);
            if (pointer is null) continue;
            pointer.Movement = touch.Position - pointer.Position;
            pointer.Position = touch.Position;
            if (pointer.Movement != Vector2.Zero) Move(now, pointer);
            if (touch.IsOver) Release(now, pointer, touch.Phase == TouchPhase.Canceled);
        }
        if (Touches.Scroll != Vector2.Zero) Turn(now);
    }

    /// <summary>The finger with this touch's number.</summary>
    public static Pointer? Get(int id)
    {
        foreach (Pointer pointer in state.Value.Held)
            if (pointer.Id == id) return pointer;
        return null;
    }

    /// <summary>The nearest object from here upwards with an effective component of this kind.</summary>
    public static SceneObject? Find<T>(SceneObject? from) where T : class
    {
        for (Transform? at = from.OrNone?.Transform; at.IsAlive; at = at.Parent)
            foreach (Component component in at.Object.Components)
                if (component is T && component.IsEffective) return at.Object;
        return null;
    }

    /// <summary>Tells all components of this kind on one object.</summary>
    public static void Tell<T>(SceneObject? target, Pointer pointer, Action<T, Pointer> news) where T : class
    {
        if (!target.IsAlive) return;
        for (int i = 0; i < target.Components.Count && target.IsAlive; i++)
        {
            Component component = target.Components[i];
            if (component is not T listener || !component.IsEffective) continue;
            try { news(listener, pointer); }
            catch (Exception exception) { Log.Exception(exception, component); }
        }
    }

    /// <summary>As if a finger had tapped its middle. Does nothing where something else lies over it.</summary>
    internal static void Tap(SceneObject target)
    {
        State now = state.Value;
        Pointer pointer = Take(now);
        pointer.Id = -1;
        pointer.Position = pointer.PressPosition = Canvases.PixelsOf((RectTransform)target.Transform).Center;
        pointer.Movement = default;
        pointer.IsDragging = pointer.IsCanceled = false;
        Meet(pointer);
        if (Find<IPointerClick>(pointer.Pressed) == target)
        {
            Tell<IPointerDown>(target, pointer, static (one, pointer) => one.OnPointerDown(pointer));
            Tell<IPointerUp>(target, pointer, static (one, pointer) => one.OnPointerUp(pointer));
            Tell<IPointerClick>(target, pointer, static (one, pointer) => one.OnPointerClick(pointer));
        }
        now.Spare.Add(pointer);
    }

    private static void Press(State now, Touch touch)
    {
        Pointer pointer = Take(now);
        now.Held.Add(pointer);
        pointer.Id = touch.Id;
        pointer.Position = pointer.PressPosition = touch.Position;
        pointer.Movement = default;
        pointer.IsDragging = pointer.IsCanceled = false;
        Meet(pointer);
        Interface.MoveFocus(pointer.Pressed);
        pointer.ClickTarget = Find<IPointerClick>(pointer.Pressed);
        pointer.PressTarget = Find<IPointerDown>(pointer.Pressed).OrNone ?? pointer.ClickTarget;
        pointer.IsStray = IsStray(now, pointer);
        if (pointer.IsStray || !Answers(pointer.Pressed))
        {
            pointer.PressTarget = pointer.ClickTarget = null;
            return;
        }
        if (pointer.Pressed.IsAlive && Canvases.Of(pointer.Pressed.Transform) is { IsDestroyed: false } canvas) canvas.TryLocate(touch.Position, pointer.Pressed.Transform, out pointer.PressSpot);
        pointer.DragTarget = Find<IDrag>(pointer.Pressed);
        Tell<IPointerDown>(pointer.PressTarget, pointer, static (one, pointer) => one.OnPointerDown(pointer));
        Tell<IDrag>(pointer.DragTarget, pointer, static (one, pointer) => one.OnDragReady(pointer));
    }

    /// <summary>
    /// Small children tap two and three times. All of it is meant for what the first tap met: if that has gone, neither what has come in
    /// its place nor the room behind it hears of the others.
    /// </summary>
    private static bool IsStray(State now, Pointer pointer)
    {
        now.CalmBeforePress = (float)(Clock.RealTime - now.LastNews);
        now.LastNews = Clock.RealTime;
        SceneObject? target = TargetOf(pointer.Pressed);
        bool isSoon = now.CalmBeforePress < NEXT_TAP, isSame = target.IsAlive && target == now.RowTarget;
        now.IsHasty = isSoon && isSame;
        if (isSoon && !isSame && Vector2.Distance(pointer.Position, now.RowPlace) < SAME_PLACE * Screen.Height)
        {
            now.Hits.Clear();
            Raycast(now.RowPlace, now.Hits);
            if (!ReferenceEquals(TargetOf(now.Hits.Count > 0 ? now.Hits[0].Object : null), now.RowTarget)) return true;
        }
        (now.RowPlace, now.RowTarget) = (pointer.Position, target);
        return false;
    }

    /// <summary>What a tap there is meant for, if that is a part of the interface.</summary>
    private static SceneObject? TargetOf(SceneObject? met) =>
        (met.OrNone?.GetComponentInParents<Canvas>()).IsAlive ? Find<IPointerClick>(met).OrNone ?? Find<IPointerDown>(met) : null;

    /// <summary>Nothing above it is still on its way.</summary>
    private static bool Answers(SceneObject? pressed)
    {
        for (Transform? at = pressed.OrNone?.Transform; at.IsAlive; at = at.Parent)
            if (at.Object.GetComponent<CanvasGroup>() is { answers: false }) return false;
        return true;
    }

    private static void Move(State now, Pointer pointer)
    {
        if (!pointer.IsDragging)
        {
            if (!pointer.DragTarget.IsAlive || Vector2.Distance(pointer.Position, pointer.PressPosition) < now.DragThreshold) return;
            pointer.IsDragging = true;
            pointer.ClickTarget = null;
            if (pointer.PressTarget != pointer.DragTarget) // a list takes the press away from its buttons
            {
                Tell<IPointerUp>(pointer.PressTarget, pointer, static (one, pointer) => one.OnPointerUp(pointer));
                pointer.PressTarget = null;
            }
            Tell<IDrag>(pointer.DragTarget, pointer, static (one, pointer) => one.OnDragBegin(pointer));
        }
        Tell<IDrag>(pointer.DragTarget, pointer, static (one, pointer) => one.OnDrag(pointer));
    }

    private static void Release(State now, Pointer pointer, bool isCanceled)
    {
        pointer.IsCanceled = isCanceled;
        now.LastNews = Clock.RealTime;
        Tell<IPointerUp>(pointer.PressTarget, pointer, static (one, pointer) => one.OnPointerUp(pointer));
        if (pointer.ClickTarget.IsAlive && !isCanceled)
        {
            now.Hits.Clear();
            Raycast(Followed(pointer), now.Hits);
            if (now.Hits.Count > 0 && Find<IPointerClick>(now.Hits[0].Object) == pointer.ClickTarget)
                Tell<IPointerClick>(pointer.ClickTarget, pointer, static (one, pointer) => one.OnPointerClick(pointer));
        }
        if (pointer.IsDragging) Tell<IDrag>(pointer.DragTarget, pointer, static (one, pointer) => one.OnDragEnd(pointer));
        pointer.IsDragging = false;
        pointer.PressTarget = pointer.ClickTarget = pointer.DragTarget = null;
    }

    /// <summary>Where the finger is on what it pressed. Buttons shrink, and draw their edges away from under a finger that rests there.</summary>
    private static Vector2 Followed(Pointer pointer) => pointer.Pressed.IsAlive && Canvases.Of(pointer.Pressed.Transform) is { IsDestroyed: false } canvas
        ? canvas.ToPixel(pointer.Pressed.Transform.ToWorld(new Vector3(pointer.PressSpot, 0))) + pointer.Position - pointer.PressPosition : pointer.Position;

    /// <summary>The mouse wheel turns what lies under the mouse.</summary>
    private static void Turn(State now)
    {
        Pointer pointer = Take(now);
        pointer.Id = -1;
        pointer.Position = pointer.PressPosition = Touches.ScrolledAt;
        pointer.Scroll = Touches.Scroll;
        Meet(pointer);
        Tell<IScroll>(Find<IScroll>(pointer.Pressed), pointer, static (one, pointer) => one.OnScroll(pointer));
        pointer.Scroll = default;
        now.Spare.Add(pointer);
    }

    private static void Meet(Pointer pointer)
    {
        pointer.Hits.Clear();
        Raycast(pointer.Position, pointer.Hits);
        pointer.Pressed = pointer.Hits.Count > 0 ? pointer.Hits[0].Object : null;
        Canvas? canvas = pointer.Pressed.OrNone?.GetComponentInParents<Canvas>();
        pointer.Camera = canvas.IsAlive ? canvas.Eye : Camera.Main;
    }

    private static Pointer Take(State now)
    {
        if (now.Spare.Count == 0) return new Pointer();
        Pointer pointer = now.Spare[^1];
        now.Spare.RemoveAt(now.Spare.Count - 1);
        return pointer;
    }
}
