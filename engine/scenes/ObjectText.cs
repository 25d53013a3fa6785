using System.Numerics;

namespace Engine;

/// <summary>An object of scene text with all that templates and overrides gave it.</summary>
internal sealed class ObjectText(DataText origin, ObjectText? parent)
{
    private readonly List<(string File, string Name)> names = [];
    private Type? transformType;

    public DataText Origin => origin;
    public ObjectText? Parent => parent;
    public List<ObjectText> Children { get; } = [];
    public List<ComponentText> Components { get; } = [];
    public ComponentText Transform { get; private set; } = new(typeof(Transform), origin);
    public string Name => names[^1].Name;
    public string Tag { get; set; } = "";
    public int Layer { get; set; }
    public bool Active { get; set; } = true;

    public string Path => parent is null ? Name : $"{parent.Path}/{Name}";

    /// <summary>What a file calls it. Who uses a template may rename its root; inside the template it keeps its name.</summary>
    public string NameIn(string file)
    {
        for (int i = names.Count - 1; i >= 0; i--)
            if (names[i].File == file) return names[i].Name;
        return Name;
    }

    public IEnumerable<string> AllNames => names.Select(static entry => entry.Name).Distinct();

    public void Call(string name, string file)
    {
        if (name.Length == 0 || name.Contains('/')) throw origin.Error($"'{name}' is no name for an object: it must have letters and no '/'");
        names.Add((file, name));
    }

    /// <summary>Parts of the interface have a rectangle, and so has everything below them.</summary>
    public void SettleTransform()
    {
        bool isRect = parent?.Transform.Type == typeof(RectTransform) || Components.Exists(static component => component.Type.IsAssignableTo(typeof(ICanvasPart)));
        Type type = transformType ?? (isRect ? typeof(RectTransform) : typeof(Transform));
        ComponentText settled = new(type, Transform.At);
        foreach ((string name, DataText value) in Transform.Members) settled.Members[name] = value;
        Transform = settled;
        foreach (ObjectText child in Children) child.SettleTransform();
    }

    public void ChooseTransform(Type type) => transformType = type;

    /// <summary>Whether a path as this file writes it leads here.</summary>
    public bool IsNamed(ReadOnlySpan<char> path, string file)
    {
        for (ObjectText? at = this; at is not null; at = at.Parent)
        {
            string name = at.NameIn(file);
            if (!path.EndsWith(name)) return false;
            if (path.Length == name.Length) return true;
            if (path[path.Length - name.Length - 1] != '/') return false;
            path = path[..(path.Length - name.Length - 1)];
        }
        return false;
    }
}

/// <summary>A component of scene text: its type, and the fields that are set. What was written last counts.</summary>
internal sealed class ComponentText(Type type, DataText at)
{
    public Type Type => type;
    public DataText At => at;
    public Dictionary<string, DataText> Members { get; } = [];
}
