namespace Engine;

/// <summary>A component that is seen in the world.</summary>
public abstract class Renderer : Component
{
    /// <summary>Layer before order, order before depth.</summary>
    public int sortingLayer;
    public int sortingOrder;

    /// <summary>Leaves its triangles for one camera.</summary>
    public abstract void Draw(DrawList list);
}
