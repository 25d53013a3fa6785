using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Keeps all canvases of the run in step with window, cameras and fingers.</summary>
public static class Interface
{
    private sealed class State
    {
        public readonly List<Canvas> Canvases = [], FromFront = [];
        public int Changes, Order;
        public IFocusable? Focus;
        public long TabbedIn = -1;
        public readonly List<Hit> Hits = [];

        public State()
        {
            GameLoop.AddBeforeFrame(new Begin());
            GameLoop.AddBeforeDrawing(new End());
        }
    }

    private static readonly PerRun<State> state = new();

    /// <summary>What gets the keys, or none.</summary>
    public static IFocusable? Focus => state.Value.Focus;

    /// <summary>The tab key of this frame has done its work: what was typed is not for who has the focus now.</summary>
    internal static bool HasTabbed => state.Value.TabbedIn == Clock.Frame;

    /// <summary>Every effective canvas, the foremost first.</summary>
    internal static ReadOnlySpan<Canvas> FromFront
    {
        get
        {
            State now = state.Value;
            _ = SceneTree.Order;
            now.FromFront.Clear();
            now.FromFront.AddRange(now.Canvases);
            Span<Canvas> canvases = CollectionsMarshal.AsSpan(now.FromFront);
            canvases.Sort(static (a, b) => Compare(b, a));
            return canvases;
        }
    }

    /// <summary>Grows whenever a canvas has to look anew at who belongs to it.</summary>
    internal static int Version
    {
        get
        {
            State now = state.Value;
            if (now.Order == SceneTree.Order) return now.Changes;
            now.Order = SceneTree.Order;
            return ++now.Changes;
        }
    }

    internal static void MarkChanged() => state.Value.Changes++;
    internal static void Add(Canvas canvas) => state.Value.Canvases.Add(canvas);
    internal static void Remove(Canvas canvas) => state.Value.Canvases.Remove(canvas);

    /// <summary>Gives the keys to somebody else, or to nobody.</summary>
    public static void SetFocus(IFocusable? next)
    {
        State now = state.Value;
        if (ReferenceEquals(now.Focus, next)) return;
        IFocusable? last = now.Focus;
        now.Focus = next;
        last?.OnFocusLost();
        next?.OnFocusGained();
    }

    /// <summary>A press outside what has the focus takes it away.</summary>
    internal static void MoveFocus(SceneObject? pressed)
    {
        if (Focus is Component focused && Pointers.Find<IFocusable>(pressed) != focused.Object) SetFocus(null);
    }

    /// <summary>Goes on if the tab key was typed, with or without the shift key.</summary>
    internal static bool TryTab()
    {
        int key = Touches.Typed.AsSpan().IndexOfAny(Key.TAB, Key.BACK_TAB);
        if (key < 0) return false;
        FocusNext(isBack: Touches.Typed[key] == Key.BACK_TAB);
        return true;
    }

    /// <summary>Gives the keys to what comes next on the foremost page that takes any, and after the last to the first, or the other way round.</summary>
    internal static void FocusNext(bool isBack)
    {
        foreach (Canvas canvas in FromFront.ToArray())
        {
            IFocusable[] stops = [.. canvas.Root.GetComponentsInChildren<IFocusable>().Where(IsInReach)];
            if (stops.Length == 0) continue;
            state.Value.TabbedIn = Clock.Frame;
            int last = Array.IndexOf(stops, Focus);
            IFocusable next = isBack ? stops[last > 0 ? last - 1 : ^1] : stops[(last + 1) % stops.Length];
            SetFocus(next);
            if (next is TextInput field) field.Select(0, field.Text.Length);
            return;
        }
    }

    /// <summary>A finger could get at it, too: nothing lies over its middle.</summary>
    private static bool IsInReach(IFocusable stop)
    {
        if (!stop.IsUsable || stop is not Component component) return false;
        List<Hit> hits = state.Value.Hits;
        hits.Clear();
        Pointers.RaycastCanvases(Canvases.PixelsOf((RectTransform)component.Transform).Center, hits);
        return hits.Count > 0 && Pointers.Find<IFocusable>(hits[0].Object) == component.Object;
    }

    /// <summary>In the order of drawing: cameras before the window itself, then layer, order and tree.</summary>
    private static int Compare(Canvas a, Canvas b)
    {
        if (a.IsOverlay != b.IsOverlay) return a.IsOverlay ? 1 : -1;
        int eyes = (a.OnlyFor.OrNone?.order ?? 0).CompareTo(b.OnlyFor.OrNone?.order ?? 0);
        if (eyes != 0) return eyes;
        int layers = a.SeenLayer.CompareTo(b.SeenLayer);
        if (layers != 0) return layers;
        return a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Object.TreeOrder.CompareTo(b.Object.TreeOrder);
    }

    /// <summary>Gives all canvases the size that the window has now.</summary>
    internal static void Fit()
    {
        List<Canvas> canvases = state.Value.Canvases;
        for (int i = 0; i < canvases.Count; i++) canvases[i].Fit();
    }

    /// <summary>Before anything steps: the window's size, then what fingers do.</summary>
    private sealed class Begin : IFrameSystem
    {
        public int Order => 0;

        public void Step()
        {
            Fit();
            Pointers.Step();
            if (Focus is null) TryTab();
        }
    }

    /// <summary>After everything has stepped: what changed is laid out.</summary>
    private sealed class End : IFrameSystem
    {
        public int Order => 0;

        public void Step()
        {
            Fit();
            List<Canvas> canvases = state.Value.Canvases;
            for (int i = 0; i < canvases.Count; i++) canvases[i].Follow();
            Layouts.LayOutNow();
        }
    }
}

/// <summary>Something that keys are written into, or that they press.</summary>
public interface IFocusable
{
    bool IsUsable { get; }
    void OnFocusGained();
    void OnFocusLost();
}
