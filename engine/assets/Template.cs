namespace Engine;

/// <summary>A tree of objects outside every scene, from which copies are made. Nothing runs in it.</summary>
public sealed class Template : Asset
{
    private readonly SceneData? data;
    private SceneObject? root;

    public Template(SceneObject root) => this.root = root;
    internal Template(SceneData data) => this.data = data;

    public SceneObject Root
    {
        get
        {
            if (!root.IsAlive) data!.Make(made => root = made[0]);
            return root!;
        }
    }

    internal SceneData? Data => data;

    /// <summary>A copy, created inside this call.</summary>
    public SceneObject Copy(Transform? parent = null, Action<SceneObject>? prepare = null) => Root.Copy(parent, prepare);
    public SceneObject Copy(Vector3 position, Quaternion rotation, Transform? parent = null, Action<SceneObject>? prepare = null) =>
        Root.Copy(position, rotation, parent, prepare);
}
