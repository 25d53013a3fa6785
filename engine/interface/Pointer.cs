namespace Engine;

/// <summary>A finger, or the mouse, from the moment it comes down until it is lifted, as interface and world objects are told of it.</summary>
public sealed class Pointer
{
    /// <summary>Who is told of the press, the click and the drag.</summary>
    internal SceneObject? PressTarget, ClickTarget, DragTarget;
    /// <summary>Where it came down on what it pressed, in that thing's own units.</summary>
    internal Vector2 PressSpot;

    /// <summary>The touch it belongs to.</summary>
    public int Id { get; internal set; }
    /// <summary>In pixels of the window from the lower left, as everything here.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }
    /// <summary>Since the last frame.</summary>
    public Vector2 Movement { get; internal set; }
    /// <summary>What the mouse wheel did, in notches: up and right count as more.</summary>
    public Vector2 Scroll { get; internal set; }
    /// <summary>The foremost thing where it came down, or none.</summary>
    public SceneObject? Pressed { get; internal set; }
    /// <summary>Everything that lay under it where it came down, foremost first.</summary>
    public List<Hit> Hits { get; } = [];
    /// <summary>The camera through which it met that; none for the window's own interface.</summary>
    public Camera? Camera { get; internal set; }
    /// <summary>It has moved too far for a click, and somebody is being told of its drag.</summary>
    public bool IsDragging { get; internal set; }
    /// <summary>One of several quick taps that meets something else than the first did: it is not meant for what lies there now, and nobody is told of it.</summary>
    public bool IsStray { get; internal set; }
    /// <summary>It was not lifted: the window lost the focus, or something took the press away.</summary>
    public bool IsCanceled { get; internal set; }
}

/// <summary>Answers fingers: told of them as below, or by somebody else who looks what lies under them.</summary>
public interface IFingerTarget;

// What a component can be told. The foremost thing under a finger that has such a component, or its nearest parent that has
// one, is told; so are all such components beside it.

public interface IPointerDown : IFingerTarget
{
    void OnPointerDown(Pointer pointer);
}

/// <summary>Told to whoever was told of the press, wherever the finger is lifted, and also when a drag takes the press away.</summary>
public interface IPointerUp
{
    void OnPointerUp(Pointer pointer);
}

/// <summary>Pressed and lifted on the same thing. A drag is never also a click.</summary>
public interface IPointerClick : IFingerTarget
{
    void OnPointerClick(Pointer pointer);
}

public interface IDrag
{
    /// <summary>A finger came down that may drag it.</summary>
    void OnDragReady(Pointer pointer) { }
    void OnDragBegin(Pointer pointer) { }
    void OnDrag(Pointer pointer);
    void OnDragEnd(Pointer pointer) { }
}

/// <summary>The mouse wheel was turned over it.</summary>
public interface IScroll
{
    void OnScroll(Pointer pointer);
}
