namespace Engine;

/// <summary>Fades and locks everything on its object and below it as one. Groups within groups add up.</summary>
public sealed class CanvasGroup : Component, ICanvasPart
{
    public float alpha = 1;
    public bool interactable = true;
    /// <summary>Switched off, fingers reach through everything below it to what lies behind.</summary>
    public bool blocksInput = true;
    /// <summary>Switched off, it keeps fingers from what lies behind, but nothing below it hears of them: for what still grows or slides into place.</summary>
    public bool answers = true;
    /// <summary>It does not care for the groups above it.</summary>
    public bool ignoresParents;
}
