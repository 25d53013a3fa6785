namespace Engine;

/// <summary>
/// Loads and leaves scenes by name. What is asked for happens in its order at the beginning of the next frame, never inside
/// the step that asks.
/// </summary>
public static class SceneLoader
{
    private sealed class State
    {
        public readonly Dictionary<string, Func<IReadOnlyList<SceneObject>>> Defined = [];
        public readonly List<SceneOperation> Asked = [];
        public Action<Scene, bool>? Loaded;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>A scene was loaded and everything in it is created and enabled; true when it was added to others.</summary>
    public static event Action<Scene, bool> Loaded
    {
        add => state.Value.Loaded += value;
        remove => state.Value.Loaded -= value;
    }

    /// <summary>Leaves all scenes for this one.</summary>
    public static SceneOperation Load(string name) => Ask(new SceneOperation(name, SceneOperation.Kind.Single));

    /// <summary>Adds a scene to those that are there. The active scene stays active.</summary>
    public static SceneOperation LoadAdditive(string name) => Ask(new SceneOperation(name, SceneOperation.Kind.Additive));

    /// <summary>Prepares a scene beside the running game. Hold <see cref="SceneOperation.MayActivate"/> back to choose the moment it appears.</summary>
    public static SceneOperation LoadInBackground(string name, bool isAdditive = false, bool mayActivate = true) =>
        Ask(new SceneOperation(name, isAdditive ? SceneOperation.Kind.Additive : SceneOperation.Kind.Single) { IsInBackground = true, MayActivate = mayActivate });

    /// <summary>Begins to read what a scene needs, beside everything else. The answer holds it.</summary>
    /// <param name="isSeen">It is the first picture: its textures are worked out too.</param>
    internal static SceneOperation ReadAhead(string name, bool isSeen)
    {
        SceneOperation reading = new(name, SceneOperation.Kind.Additive) { WorksPicturesOut = isSeen };
        reading.Prepare();
        return reading;
    }

    public static SceneOperation Unload(Scene scene) => Ask(new SceneOperation(scene.Name, SceneOperation.Kind.Leave) { Scene = scene });

    /// <summary>A scene that is made by code instead of being read: it is asked for the roots, as drafts, each time the scene is loaded.</summary>
    public static void Define(string name, Func<IReadOnlyList<SceneObject>> make) => state.Value.Defined[name] = make;

    /// <summary>Once a frame, before anything steps: carries out what was asked for.</summary>
    internal static void GoOn()
    {
        List<SceneOperation> asked = state.Value.Asked;
        int count = asked.Count; // what a new scene's creation asks for comes in the next frame
        for (int i = 0; i < count; i++)
        {
            SceneOperation operation = asked[i];
            try
            {
                if (operation.IsInBackground && !operation.Prepare()) continue; // others need not wait for it
                if (!operation.IsCancelled) Carry(operation);
            }
            catch (Exception exception) { Log.Exception(exception, $"scene {operation.Name}"); }
            operation.Finish();
        }
        asked.RemoveAll(static operation => operation.IsDone);
    }

    /// <summary>The built scene with this name, wherever it lies, or at this path.</summary>
    internal static SceneFile FindFile(string name)
    {
        string file = name + ".scene", end = "/" + file;
        AssetEntry? entry = Assets.Stores.SelectMany(static store => store.Entries)
            .FirstOrDefault(one => one.File.Name == file || one.File.Name.EndsWith(end, StringComparison.Ordinal));
        return entry is not null && Assets.Load(entry) is SceneFile scene ? scene : throw new FileNotFoundException($"There is no scene '{name}'");
    }

    internal static bool IsDefined(string name) => state.Value.Defined.ContainsKey(name);

    private static SceneOperation Ask(SceneOperation operation)
    {
        state.Value.Asked.Add(operation);
        return operation;
    }

    private static void Carry(SceneOperation operation)
    {
        if (operation.What == SceneOperation.Kind.Leave)
        {
            Leave(operation.Scene!);
            return;
        }
        IReadOnlyList<SceneObject> roots = state.Value.Defined.TryGetValue(operation.Name, out Func<IReadOnlyList<SceneObject>>? make)
            ? make()
            : operation.Drafts ?? FindFile(operation.Name).Data.Make();
        bool isAdditive = operation.What == SceneOperation.Kind.Additive;
        if (!isAdditive)
            foreach (Scene old in SceneTree.Scenes.Skip(1).ToArray()) Leave(old);
        Scene scene = new(Path.GetFileName(operation.Name)); // it may be asked for by its path
        operation.Scene = scene;
        SceneTree.Add(scene);
        EventLog.Write("scene", ("name", scene.Name), ("phase", "loaded"));
        if (!isAdditive || SceneTree.Active == SceneTree.Lasting) SceneTree.Active = scene;
        Life.Enter(roots, scene);
        state.Value.Loaded?.Invoke(scene, isAdditive);
    }

    private static void Leave(Scene scene)
    {
        if (!scene.IsLoaded) return;
        for (int i = 0; i < 3 && scene.Roots.Count > 0; i++) // what a last step leaves behind goes too, but not for ever
            foreach (Transform root in scene.Roots.ToArray()) root.Object.DestroyNow();
        SceneTree.Remove(scene);
        EventLog.Write("scene", ("name", scene.Name), ("phase", "left"));
    }
}
