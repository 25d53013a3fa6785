namespace Engine;

/// <summary>A part of the interface that fingers use. Its looks follow what is done to it.</summary>
public abstract class Control : Component
{
    /// <summary>What takes the colours below; its own graphic unless set.</summary>
    public Graphic? graphic;
    public Color normalColor = Color.White, pressedColor = new(0.85f, 0.85f, 0.85f), disabledColor = new(0.8f, 0.8f, 0.8f, 0.5f);
    /// <summary>Its size while a finger holds it; 1 for no change.</summary>
    public float pressedScale = 1;

    [Data] public bool Interactable { get; set; } = true;

    /// <summary>It can be used, and no group above it forbids that.</summary>
    public bool IsUsable => Interactable && IsEffective;
}
