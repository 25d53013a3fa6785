using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Brings components to life, calls their steps and takes them away again, always in the same order:
/// a type's declared number first, then the tree. Whatever a step does to other objects, the rest goes on.
/// </summary>
internal static class Life
{
    private sealed class State
    {
        public readonly StepList Starting = new(Steps.Start), Fixed = new(Steps.Fixed), Frame = new(Steps.Frame), Late = new(Steps.Late), Seen = new(Steps.Seen), Cameras = new(Steps.Camera);
        public readonly List<(IDestroyable Thing, double At)> Doomed = [];
        public readonly Stack<List<Component>> Spare = [];
    }

    private static readonly PerRun<State> state = new();

    // ---- coming to life

    /// <summary>Gives a finished tree its place in a scene and runs the creation and enabling steps in it.</summary>
    public static void Enter(SceneObject root, Scene scene)
    {
        scene.Roots.Add(root.Transform);
        SceneTree.MarkReordered();
        Rehome(root, scene);
    }

    /// <summary>Several trees at once, as a loading scene does: everything is created before anything is enabled.</summary>
    public static void Enter(IReadOnlyList<SceneObject> roots, Scene scene)
    {
        foreach (SceneObject root in roots)
        {
            scene.Roots.Add(root.Transform);
            SetScene(root, scene);
        }
        SceneTree.MarkReordered();
        List<Component> woken = Borrow();
        foreach (SceneObject root in roots)
            if (root.Active) MarkActive(root, woken);
        Awaken(woken);
    }

    public static void Move(SceneObject root, Scene scene)
    {
        root.Scene!.Roots.Remove(root.Transform);
        scene.Roots.Add(root.Transform);
        SceneTree.MarkReordered();
        SetScene(root, scene);
    }

    /// <summary>After a change of parent or scene: the tree's scene and activity follow its new home.</summary>
    public static void Rehome(SceneObject root, Scene? scene)
    {
        SetScene(root, scene);
        bool isActive = scene is not null && root.Active && (root.Transform.Parent.OrNone?.Object.ActiveInHierarchy ?? true);
        if (isActive != root.ActiveInHierarchy) SetActive(root, isActive);
    }

    private static void SetScene(SceneObject at, Scene? scene)
    {
        if (at.Scene == scene) return;
        at.Scene = scene;
        for (int i = 0; i < at.Transform.ChildCount; i++) SetScene(at.Transform[i].Object, scene);
    }

    public static void SetActive(SceneObject root, bool isActive)
    {
        List<Component> concerned = Borrow();
        if (isActive)
        {
            MarkActive(root, concerned);
            Awaken(concerned);
        }
        else
        {
            MarkInactive(root, concerned);
            PutInOrder(concerned);
            foreach (Component component in concerned)
            {
                if (component.Object.ActiveInHierarchy) continue; // a step before this one switched it on again
                if (component.IsEffective) Disable(component);
                Routines.StopAll(component);
            }
            Return(concerned);
        }
    }

    /// <summary>A component that was added to a living object.</summary>
    public static void Awaken(Component component)
    {
        List<Component> one = Borrow();
        one.Add(component);
        Awaken(one);
    }

    private static void Awaken(List<Component> woken)
    {
        PutInOrder(woken);
        foreach (Component component in woken)
        {
            if (component.IsCreated || component.IsDestroyed || !component.Object.ActiveInHierarchy) continue;
            component.IsCreated = true;
            try { component.OnCreated(); }
            catch (Exception exception) { Log.Exception(exception, component); }
        }
        foreach (Component component in woken)
            if (component.Enabled && !component.IsEffective && !component.IsDestroyed && component.IsCreated && component.Object.ActiveInHierarchy) Enable(component);
        Return(woken);
    }

    private static void MarkActive(SceneObject at, List<Component> woken)
    {
        at.ActiveInHierarchy = true;
        woken.AddRange(at.Components);
        for (int i = 0; i < at.Transform.ChildCount; i++)
            if (at.Transform[i].Object is { Active: true } child) MarkActive(child, woken);
    }

    private static void MarkInactive(SceneObject at, List<Component> concerned)
    {
        if (!at.ActiveInHierarchy) return;
        at.ActiveInHierarchy = false;
        concerned.AddRange(at.Components);
        for (int i = 0; i < at.Transform.ChildCount; i++) MarkInactive(at.Transform[i].Object, concerned);
    }

    public static void Switch(Component component, bool isOn)
    {
        if (isOn && !component.IsEffective) Enable(component);
        else if (!isOn && component.IsEffective) Disable(component);
    }

    private static void Enable(Component component)
    {
        component.IsEffective = true;
        State now = state.Value;
        if (!component.IsStarted) now.Starting.Add(component);
        if (component.Type.HasFixedStep) now.Fixed.Add(component);
        if (component.Type.HasFrame) now.Frame.Add(component);
        if (component.Type.HasLateFrame) now.Late.Add(component);
        if (component.Type.IsSeen) now.Seen.Add(component);
        if (component.Type.IsCamera) now.Cameras.Add(component);
        if (component.Type.IsCanvasPart) Interface.MarkChanged();
        try { component.OnEnabled(); }
        catch (Exception exception) { Log.Exception(exception, component); }
    }

    private static void Disable(Component component)
    {
        component.IsEffective = false;
        if (component.Type.IsCanvasPart) Interface.MarkChanged();
        try { component.OnDisabled(); }
        catch (Exception exception) { Log.Exception(exception, component); }
    }

    // ---- steps

    /// <summary>Starts what has not started yet, and what comes up while it does.</summary>
    public static void Start()
    {
        StepList starting = state.Value.Starting;
        while (starting.HasNew)
        {
            foreach (Component component in starting.Begin())
            {
                if (!component.IsEffective || component.IsStarted) continue;
                component.IsStarted = true;
                try { component.OnStarted(); }
                catch (Exception exception) { Log.Exception(exception, component); }
            }
        }
    }

    public static void FixedStep()
    {
        foreach (Component component in state.Value.Fixed.Begin())
        {
            if (!component.IsEffective || !component.IsStarted) continue;
            try { component.OnFixedStep(); }
            catch (Exception exception) { Log.Exception(exception, component); }
        }
    }

    public static void Frame() => Frame(state.Value.Frame.Begin());

    /// <summary>Starts whoever came up since the frame's steps began, and gives it its own: nothing is drawn before that.</summary>
    /// <returns>Somebody did.</returns>
    public static bool Welcome()
    {
        State now = state.Value;
        if (!now.Starting.HasNew && !now.Frame.HasNew) return false;
        Start();
        Frame(now.Frame.BeginNew());
        Start();
        return true;
    }

    private static void Frame(ReadOnlySpan<Component> components)
    {
        foreach (Component component in components)
        {
            if (!component.IsEffective || !component.IsStarted) continue;
            try { component.OnFrame(); }
            catch (Exception exception) { Log.Exception(exception, component); }
        }
    }

    public static void LateFrame()
    {
        foreach (Component component in state.Value.Late.Begin())
        {
            if (!component.IsEffective || !component.IsStarted) continue;
            try { component.OnLateFrame(); }
            catch (Exception exception) { Log.Exception(exception, component); }
        }
    }

    /// <summary>Every effective renderer in tree order, groups before what else their object has.</summary>
    public static ReadOnlySpan<Component> Seen() => state.Value.Seen.Begin();

    /// <summary>Every effective camera, in the order in which they draw.</summary>
    public static ReadOnlySpan<Component> Cameras() => state.Value.Cameras.Begin();

    /// <summary>Where nobody draws, nobody goes through these lists: they still let go of who has gone.</summary>
    public static void ForgetUnseen()
    {
        state.Value.Seen.Forget();
        state.Value.Cameras.Forget();
    }

    /// <summary>Tells every created component on an active object something that concerns the whole program.</summary>
    public static void Tell(Action<Component> news)
    {
        List<Component> all = Borrow();
        foreach (Scene scene in SceneTree.Scenes)
            foreach (Transform root in scene.Roots) root.Object.Collect(all, withInactive: false);
        PutInOrder(all);
        foreach (Component component in all)
        {
            if (!component.IsCreated || component.IsDestroyed) continue;
            try { news(component); }
            catch (Exception exception) { Log.Exception(exception, component); }
        }
        Return(all);
    }

    // ---- going

    public static void DestroyLater(IDestroyable thing, double after = 0) => state.Value.Doomed.Add((thing, Clock.ExactGameTime + after));

    /// <summary>At the end of a frame: takes away what was to go by now.</summary>
    public static void Bury()
    {
        List<(IDestroyable Thing, double At)> doomed = state.Value.Doomed;
        for (int i = 0; i < doomed.Count; i++) // what a destroyed step dooms in turn goes in the same frame
        {
            (IDestroyable thing, double at) = doomed[i];
            if (at > Clock.ExactGameTime + 1e-6) continue;
            if (thing is SceneObject whole) Destroy(whole);
            else if (thing is Component part) Destroy(part);
            doomed[i] = (thing, double.NegativeInfinity);
        }
        doomed.RemoveAll(static entry => double.IsNegativeInfinity(entry.At));
    }

    public static void Destroy(SceneObject root)
    {
        if (root.IsDestroyed) return;
        List<Component> parts = Borrow();
        root.Collect(parts, withInactive: true);
        if (root.Scene is not null)
        {
            PutInOrder(parts);
            foreach (Component component in parts)
                if (component.IsEffective) Disable(component);
            foreach (Component component in parts) End(component);
        }
        if (root.IsDestroyed) // one of those steps destroyed it already
        {
            Return(parts);
            return;
        }
        if (root.Transform.Parent.OrNone is { } parent) parent.Forget(root.Transform);
        else root.Scene?.Roots.Remove(root.Transform);
        MarkGone(root);
        Return(parts);
    }

    public static void Destroy(Component component)
    {
        if (component.IsDestroyed) return;
        if (component is Transform)
        {
            Destroy(component.Object);
            return;
        }
        if (component.IsEffective) Disable(component);
        End(component);
        component.IsDestroyed = true;
        component.Object.Forget(component);
    }

    private static void End(Component component)
    {
        Routines.StopAll(component);
        if (!component.IsCreated || component.IsDestroyed) return;
        component.IsCreated = false;
        try { component.OnDestroyed(); }
        catch (Exception exception) { Log.Exception(exception, component); }
    }

    private static void MarkGone(SceneObject at)
    {
        at.IsDestroyed = true;
        at.ActiveInHierarchy = false;
        foreach (Component component in at.Components)
        {
            component.IsDestroyed = true;
            component.IsEffective = false; // also if a last step added or enabled it
        }
        for (int i = 0; i < at.Transform.ChildCount; i++) MarkGone(at.Transform[i].Object);
    }

    // ---- order

    /// <summary>They come in tree order. The few whose type has a number move to their places.</summary>
    private static void PutInOrder(List<Component> components)
    {
        List<Component> numbered = Borrow();
        int early = 0, others = 0;
        for (int i = 0; i < components.Count; i++)
        {
            Component component = components[i];
            int order = component.Type.Order;
            if (order == 0)
            {
                components[others++] = component;
                continue;
            }
            if (order < 0) early++;
            int at = numbered.Count;
            while (at > 0 && numbered[at - 1].Type.Order > order) at--;
            numbered.Insert(at, component);
        }
        components.RemoveRange(others, numbered.Count);
        components.AddRange(CollectionsMarshal.AsSpan(numbered)[early..]);
        components.InsertRange(0, CollectionsMarshal.AsSpan(numbered)[..early]);
        Return(numbered);
    }

    private static List<Component> Borrow() => state.Value.Spare.TryPop(out List<Component>? list) ? list : [];

    private static void Return(List<Component> list)
    {
        list.Clear();
        state.Value.Spare.Push(list);
    }

    /// <summary>The components that have one kind of step, in the order of their steps.</summary>
    private sealed class StepList(Steps step)
    {
        private readonly List<Component> components = [], joining = [];
        private bool isSorted = true;
        private int sortedAt;

        public bool HasNew => joining.Count > 0;

        public void Add(Component component)
        {
            if ((component.Listed & step) != 0) return;
            component.Listed |= step;
            joining.Add(component);
        }

        /// <summary>Those whose turn it is now. Who joins while they step comes next time.</summary>
        public ReadOnlySpan<Component> Begin()
        {
            if (step == Steps.Start) components.Clear();
            Forget(components);
            if (joining.Count > 0)
            {
                if (step == Steps.Start)
                    foreach (Component component in joining) component.Listed &= ~step;
                components.AddRange(joining);
                joining.Clear();
                isSorted = false;
            }
            int order = SceneTree.Order;
            if (!isSorted || sortedAt != order) Sort();
            isSorted = true;
            sortedAt = order;
            return CollectionsMarshal.AsSpan(components);
        }

        /// <summary>Only those who have joined since the last time.</summary>
        public ReadOnlySpan<Component> BeginNew()
        {
            int known = components.Count;
            components.AddRange(joining);
            joining.Clear();
            isSorted = false;
            Span<Component> newcomers = CollectionsMarshal.AsSpan(components)[known..];
            _ = SceneTree.Order; // brings the places in the tree up to date
            newcomers.Sort(InSteps);
            return newcomers;
        }

        /// <summary>Lets go of those whose turn will not come.</summary>
        public void Forget()
        {
            Forget(components);
            Forget(joining);
        }

        private void Forget(List<Component> listed)
        {
            int kept = 0;
            for (int i = 0; i < listed.Count; i++)
            {
                if (listed[i].IsEffective) listed[kept++] = listed[i];
                else listed[i].Listed &= ~step;
            }
            listed.RemoveRange(kept, listed.Count - kept);
        }

        private void Sort() => CollectionsMarshal.AsSpan(components).Sort(step == Steps.Seen ? InTree : InSteps);

        private static int InSteps(Component a, Component b) =>
            a.Type.Order != b.Type.Order ? a.Type.Order.CompareTo(b.Type.Order) : InTree(a, b);

        private static int InTree(Component a, Component b)
        {
            if (a.Object.TreeOrder != b.Object.TreeOrder) return a.Object.TreeOrder.CompareTo(b.Object.TreeOrder);
            return a.Object == b.Object && a != b ? IndexOf(a).CompareTo(IndexOf(b)) : 0;

            static int IndexOf(Component component)
            {
                if (component is SortingGroup) return -1; // it holds what else its object shows
                IReadOnlyList<Component> all = component.Object.Components;
                for (int i = 0; i < all.Count; i++)
                    if (ReferenceEquals(all[i], component)) return i;
                return -1;
            }
        }
    }
}
