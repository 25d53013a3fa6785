namespace Engine;

/// <summary>All living objects: those that outlive scenes first, then the loaded scenes in the order they were loaded.</summary>
public static class SceneTree
{
    private sealed class State
    {
        public readonly List<Scene> Scenes = [new Scene("(lasting)")];
        public Scene? Active;
        public int LastId;
        public bool IsReordered = true;
        public int Order;
    }

    private static readonly PerRun<State> state = new();

    public static IReadOnlyList<Scene> Scenes => state.Value.Scenes;
    /// <summary>Home of the objects that survive scene changes.</summary>
    public static Scene Lasting => state.Value.Scenes[0];

    /// <summary>The scene in which new objects appear. Without a loaded scene they are lasting ones.</summary>
    public static Scene Active
    {
        get => state.Value.Active ?? Lasting;
        set => state.Value.Active = value;
    }

    internal static void Add(Scene scene) => state.Value.Scenes.Add(scene);

    internal static void Remove(Scene scene)
    {
        State now = state.Value;
        now.Scenes.Remove(scene);
        scene.IsLoaded = false;
        if (now.Active == scene) now.Active = now.Scenes.Count > 1 ? now.Scenes[^1] : null;
    }

    internal static int NextId() => Interlocked.Increment(ref state.Value.LastId);

    /// <summary>The order of siblings or parents changed, and with it the order of steps.</summary>
    internal static void MarkReordered() => state.Value.IsReordered = true;

    /// <summary>Numbers all objects in tree order if that order has changed; the answer grows each time it has.</summary>
    internal static int Order
    {
        get
        {
            State now = state.Value;
            if (!now.IsReordered) return now.Order;
            now.IsReordered = false;
            int next = 0;
            foreach (Scene scene in now.Scenes)
                foreach (Transform root in scene.Roots) Number(root, ref next);
            return ++now.Order;
        }
    }

    private static void Number(Transform at, ref int next)
    {
        at.Object.TreeOrder = next++;
        for (int i = 0; i < at.ChildCount; i++) Number(at[i], ref next);
        at.Object.TreeEnd = next;
    }

    internal static SceneObject? First<TArgument>(TArgument argument, Func<SceneObject, TArgument, bool> fits)
    {
        foreach (Scene scene in state.Value.Scenes)
            foreach (Transform root in scene.Roots)
                if (Search(root) is { } found) return found;
        return null;

        SceneObject? Search(Transform at)
        {
            if (fits(at.Object, argument)) return at.Object;
            for (int i = 0; i < at.ChildCount; i++)
                if (Search(at[i]) is { } found) return found;
            return null;
        }
    }

    internal static T? First<T>(bool withInactive) where T : class
    {
        foreach (Scene scene in state.Value.Scenes)
            foreach (Transform root in scene.Roots)
                if (root.Object.GetComponentInChildren<T>(withInactive) is { } found) return found;
        return null;
    }

    internal static List<T> All<T>(bool withInactive) where T : class
    {
        List<T> found = [];
        foreach (Scene scene in state.Value.Scenes)
            foreach (Transform root in scene.Roots) root.Object.Collect(found, withInactive);
        return found;
    }
}
