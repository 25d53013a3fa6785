namespace Engine;

/// <summary>
/// A sheet of interface over the game. Without a camera its world units are the window's pixels from the lower left;
/// with one it lies in the world, in front of that camera, and fills its view.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>Higher ones are drawn later and hit first.</summary>
    [Data] public int Order { get; set; }
    /// <summary>How far in front of its camera it lies.</summary>
    public float distance = 5;
    /// <summary>The size at which its parts are drawn. It is enlarged or reduced to the window.</summary>
    public Vector2 referenceSize = new(2048, 1536);
    /// <summary>1: the height always fits the reference size, 0: the width does, between: something of both.</summary>
    public float matchHeight = 1;

    /// <summary>A canvas of its own, in the active scene.</summary>
    public static Canvas Create(string name, int order = 0)
    {
        SceneObject root = SceneObject.Draft(name, new RectTransform());
        Canvas canvas = root.AddComponent<Canvas>();
        canvas.Order = order;
        root.Transform.SetParent(null, keepsPlace: false);
        return canvas;
    }
}
