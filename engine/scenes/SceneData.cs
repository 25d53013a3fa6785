namespace Engine;

/// <summary>A built scene or template, from which its objects can be made any number of times.</summary>
internal sealed class SceneData
{
    private readonly BuiltData built;
    private Setter[][]? setters;

    public SceneData(byte[] data)
    {
        built = new BuiltData(data);
        if (!MainThread.IsCurrent) Prepare(); // read beside the game, many new types do not hold up the frame that makes them
    }

    /// <summary>The assets it needs.</summary>
    public (Type Type, string Path)[] References => built.References;

    /// <summary>Looks up what its types have.</summary>
    private void Prepare()
    {
        foreach ((Type type, _) in built.Types)
            if (type.IsAssignableTo(typeof(Component))) ComponentType.Of(type);
        setters ??= [.. built.Types.Select(static one => one.Members.Select(name => new Setter(one.Type, name)).ToArray())];
    }

    /// <summary>Makes all objects as drafts and answers with the roots.</summary>
    /// <param name="made">Told of the roots before their fields are set, so that templates can refer to each other.</param>
    public List<SceneObject> Make(Action<List<SceneObject>>? made = null) => MakeStepByStep(made).Last()!;

    /// <summary>The same for those who cannot spend a frame on it: every step but the last answers with nothing.</summary>
    public IEnumerable<List<SceneObject>?> MakeStepByStep(Action<List<SceneObject>>? made = null)
    {
        DataReader from = built.Open();
        SceneObject[] objects = new SceneObject[from.ReadCount()];
        List<SceneObject> roots = [];
        List<(Component Component, int Type)> components = [];
        for (int i = 0; i < objects.Length; i++)
        {
            (string name, string tag, int layer, bool isActive) = (from.ReadText(), from.ReadText(), from.ReadCount(), from.ReadBoolean());
            int parent = from.ReadCount(), count = from.ReadCount();
            Transform transform = (Transform)Make(from.ReadCount());
            SceneObject one = objects[i] = SceneObject.Draft(name, transform);
            one.Tag = tag;
            one.Layer = layer;
            one.Active = isActive;
            for (int j = 1; j < count; j++) one.AddComponent(Make(from.ReadCount()));
            if (parent == 0) roots.Add(one);
            else objects[parent - 1].Transform.Adopt(transform);
            yield return null;
        }
        made?.Invoke(roots);

        from.Objects = objects;
        if (setters is null) Prepare();
        foreach ((Component component, int type) in components)
        {
            for (int left = from.ReadCount(); left > 0; left--) setters![type][from.ReadCount()].Set(component, from);
            yield return null;
        }
        yield return roots;

        Component Make(int type)
        {
            Component component = ComponentType.Make(built.Types[type].Type);
            components.Add((component, type));
            return component;
        }
    }

    private readonly struct Setter(Type type, string name)
    {
        private readonly DataMember member = DataType.Of(type).Find(name) ?? throw new InvalidDataException($"{type.Name} has no {name} any more: run the content build");
        private readonly DataKind kind = DataKind.Of(DataType.Of(type).Find(name)!.Type)!;

        public void Set(Component component, DataReader from) => member.Set(component, kind.Read(from));
    }
}
