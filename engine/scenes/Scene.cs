namespace Engine;

/// <summary>A loaded scene: the roots of a tree of objects that go together when it is left.</summary>
public sealed class Scene(string name)
{
    internal readonly List<Transform> Roots = [];

    public string Name => name;
    public bool IsLoaded { get; internal set; } = true;
    public int RootCount => Roots.Count;
    public SceneObject Root(int index) => Roots[index].Object;

    public override string ToString() => name;
}
