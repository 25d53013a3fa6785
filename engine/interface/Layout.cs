namespace Engine;

/// <summary>Where things stand in a row, column or grid that has room left.</summary>
public enum ChildAlign { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight }

/// <summary>Puts the active children of its object in order. It does so once a frame, before drawing, and only when something changed.</summary>
public abstract class Layout : Component, ICanvasPart
{
    /// <summary>Room inside its edges: left, bottom, right and top.</summary>
    [Data] public Vector4 Padding { get; set => Change(ref field, value); }
    /// <summary>Between two neighbours.</summary>
    [Data] public Vector2 Spacing { get; set => Change(ref field, value); }
    [Data] public ChildAlign ChildAlign { get; set => Change(ref field, value); }
    /// <summary>Its own size follows from what it holds.</summary>
    [Data] public bool FitsWidth { get; set => Change(ref field, value); }
    [Data] public bool FitsHeight { get; set => Change(ref field, value); }

    public RectTransform RectTransform => (RectTransform)Transform;
    /// <summary>The size in which it last arranged its children.</summary>
    internal Vector2 ArrangedIn { get; private set; }

    public override void OnEnabled()
    {
        RectTransform.Layout = this;
        Layouts.Add(this);
    }

    public override void OnDisabled()
    {
        if (ReferenceEquals(RectTransform.Layout, this)) RectTransform.Layout = null;
        Layouts.Remove(this);
    }

    /// <summary>The size that its children and their gaps take where they may be this wide.</summary>
    public abstract Vector2 PreferredSize(float width);

    /// <summary>Gives every child its size and place.</summary>
    protected abstract void Place(Vector2 size);

    internal void Arrange()
    {
        if (FitsWidth) RectTransform.SetSize(0, PreferredSize(float.PositiveInfinity).X);
        if (FitsHeight) RectTransform.SetSize(1, PreferredSize(RectTransform.Size.X).Y);
        ArrangedIn = RectTransform.Size;
        Place(ArrangedIn);
        for (int i = 0; i < RectTransform.ChildCount; i++)
            if (RectTransform[i] is RectTransform { Layout: { IsEffective: true } inner }) inner.Arrange();
    }

    /// <summary>The next child from this place on that takes part, or none.</summary>
    protected RectTransform? Next(ref int place)
    {
        while (place < RectTransform.ChildCount)
            if (RectTransform[place++] is RectTransform { Object.ActiveInHierarchy: true } child && child.Object.GetComponent<LayoutElement>() is not { IsEffective: true, IsIgnored: true }) return child;
        return null;
    }

    /// <summary>Puts a child's lower left corner and size where they belong, counted from the lower left corner of the layout.</summary>
    protected static void Put(RectTransform child, Vector2 corner, Vector2 size)
    {
        child.AnchorMin = child.AnchorMax = Vector2.Zero;
        child.SizeDelta = size;
        child.AnchoredPosition = corner + size * child.Pivot;
    }

    /// <summary>0 for left or top, 0.5 for the middle, 1 for right or bottom.</summary>
    protected Vector2 AlignShare => new((int)ChildAlign % 3 / 2f, (int)ChildAlign / 3 / 2f);

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Layouts.MarkChanged();
    }
}

/// <summary>What a layout needs to know of one of its children, where its own size or text does not tell.</summary>
public sealed class LayoutElement : Component, ICanvasPart
{
    /// <summary>Below 0: what it shows decides.</summary>
    [Data] public float PreferredWidth { get; set => Change(ref field, value); } = -1;
    [Data] public float PreferredHeight { get; set => Change(ref field, value); } = -1;
    /// <summary>Its part of the room that is left over, beside the parts of its neighbours.</summary>
    [Data] public float FlexibleWidth { get; set => Change(ref field, value); }
    [Data] public float FlexibleHeight { get; set => Change(ref field, value); }
    /// <summary>The layout leaves it where it is.</summary>
    [Data] public bool IsIgnored { get; set => Change(ref field, value); }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Layouts.MarkChanged();
    }
}

/// <summary>Runs the layouts of a run, outer ones before those inside them.</summary>
public static class Layouts
{
    private const int MOST_PASSES = 4;

    private sealed class State
    {
        public readonly List<Layout> All = [];
        public readonly List<AspectFitter> Fitters = [];
        public int Changes = 1, Done, Version, Runs;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>How often anything had to be laid out.</summary>
    public static int Runs => state.Value.Runs;

    internal static void Add(Layout layout) => state.Value.All.Add(layout);
    internal static void Remove(Layout layout) => state.Value.All.Remove(layout);
    internal static void Add(AspectFitter fitter) => state.Value.Fitters.Add(fitter);
    internal static void Remove(AspectFitter fitter) => state.Value.Fitters.Remove(fitter);
    internal static void MarkChanged() => state.Value.Changes++;

    /// <summary>Lays out whatever changed, at once instead of before drawing: for code that reads sizes in the same step.</summary>
    public static void LayOutNow()
    {
        State now = state.Value;
        for (int pass = 0; pass < MOST_PASSES; pass++) // what one moves may give another a new size
        {
            bool hasFitted = false;
            for (int i = 0; i < now.Fitters.Count; i++) hasFitted |= now.Fitters[i].Fit();
            if (!NeedsLayout(now))
            {
                if (!hasFitted) return;
                continue;
            }
            now.Runs++;
            now.Version = Interface.Version;
            now.Done = now.Changes;
            for (int i = 0; i < now.All.Count; i++)
                if (now.All[i].Transform.Parent is not RectTransform { Layout.IsEffective: true }) now.All[i].Arrange();
            now.Done = now.Changes; // its own changes are not news
        }
    }

    private static bool NeedsLayout(State now)
    {
        if (now.All.Count == 0) return false;
        if (now.Done != now.Changes || now.Version != Interface.Version) return true;
        foreach (Layout layout in now.All)
            if (layout.RectTransform.Size != layout.ArrangedIn) return true;
        return false;
    }

    /// <summary>The room that something asks of a layout: what its layout element says, else what it holds or writes, else the size it has.</summary>
    public static Vector2 PreferredSize(RectTransform rect, float width)
    {
        LayoutElement? element = rect.Object.GetComponent<LayoutElement>();
        Vector2 asked = element is { IsEffective: true } ? new Vector2(element.PreferredWidth, element.PreferredHeight) : new Vector2(-1);
        if (asked.X >= 0 && asked.Y >= 0) return asked;
        float room = asked.X >= 0 ? MathF.Min(asked.X, width) : width;
        Vector2 own = rect.Layout is { IsEffective: true } inner ? inner.PreferredSize(room)
            : rect.Object.GetComponent<Label>() is { IsEffective: true } label ? label.PreferredSize(label.Wraps ? room : float.PositiveInfinity)
            : rect.Size;
        return new Vector2(asked.X >= 0 ? asked.X : own.X, asked.Y >= 0 ? asked.Y : own.Y);
    }
}
