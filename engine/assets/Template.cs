namespace Engine;

/// <summary>A tree of objects outside every scene, from which copies are made. Nothing runs in it.</summary>
public sealed class Template(SceneObject root) : Asset
{
    public SceneObject Root => root;

    /// <summary>A copy, created inside this call.</summary>
    public SceneObject Copy(Transform? parent = null, Action<SceneObject>? prepare = null) => root.Copy(parent, prepare);
    public SceneObject Copy(Vector3 position, Quaternion rotation, Transform? parent = null, Action<SceneObject>? prepare = null) =>
        root.Copy(position, rotation, parent, prepare);
}
