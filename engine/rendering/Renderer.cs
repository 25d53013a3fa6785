namespace Engine;

/// <summary>A component that is seen in the world. Switched off, it is not.</summary>
public abstract class Renderer : Component
{
    /// <summary>Layer before order, order before depth.</summary>
    public int sortingLayer;
    public int sortingOrder;

    /// <summary>The only camera that sees it. Otherwise every camera does that shows its object's layer.</summary>
    public virtual Camera? OnlyFor => null;

    /// <summary>Drawn over all cameras, in pixels of the screen from the lower left.</summary>
    public virtual bool IsOverlay => false;

    /// <summary>Leaves its triangles for one camera.</summary>
    public abstract void Draw(DrawList list);
}
