namespace Engine;

/// <summary>A component that is seen in the world. Switched off, it is not.</summary>
public abstract class Renderer : Component
{
    /// <summary>Layer before order, order before depth.</summary>
    public int sortingLayer;
    public int sortingOrder;
    /// <summary>It is seen only inside this shape, if there is one.</summary>
    public SpriteMask? mask;

    private Action<bool>? visibilityChanged;
    private bool wasVisible;

    /// <summary>It came into some camera's view, or left all of them. Told before the frame is drawn.</summary>
    public event Action<bool> VisibilityChanged
    {
        add
        {
            if (visibilityChanged is null) Drawing.Watch(this);
            visibilityChanged += value;
        }
        remove => visibilityChanged -= value;
    }

    /// <summary>Some camera sees at least a corner of the box around it.</summary>
    public bool IsVisible => IsEffective && Drawing.IsVisible(this);

    /// <summary>The box around it in the world; with none it counts as seen everywhere.</summary>
    public virtual Bounds? Bounds => null;

    /// <summary>The only camera that sees it. Otherwise every camera does that shows its object's layer.</summary>
    public virtual Camera? OnlyFor => null;

    /// <summary>Drawn over all cameras, in pixels of the screen from the lower left.</summary>
    public virtual bool IsOverlay => false;

    /// <summary>Leaves its triangles for one camera.</summary>
    public abstract void Draw(DrawList list);

    /// <returns>Whether anybody still wants to know.</returns>
    internal bool TellVisibility()
    {
        bool isVisible = !IsDestroyed && IsVisible;
        if (isVisible != wasVisible) visibilityChanged?.Invoke(wasVisible = isVisible);
        return !IsDestroyed && visibilityChanged is not null;
    }
}
