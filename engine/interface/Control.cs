namespace Engine;

/// <summary>A part of the interface that fingers use. Its looks follow what is done to it.</summary>
public abstract class Control : Component, ICanvasPart, IPointerDown, IPointerUp
{
    /// <summary>Seconds from one look to the next.</summary>
    private const float CHANGE_TIME = 0.1f;

    private bool isPressed;
    private float pressure;
    private Color shown;
    private Vector3 restScale;

    /// <summary>What takes the colours below; the graphic on its own object unless set.</summary>
    public Graphic? graphic;
    public Color normalColor = Color.White, pressedColor = new(0.85f, 0.85f, 0.85f), disabledColor = new(0.8f, 0.8f, 0.8f, 0.5f);
    /// <summary>What its image shows meanwhile; such a picture takes no colour.</summary>
    public Sprite? pressedPicture, disabledPicture;
    /// <summary>Its size while a finger holds it; 1 for no change.</summary>
    public float pressedScale = 1;

    /// <summary>Switched off, it looks disabled and does nothing, but still keeps fingers from what lies behind.</summary>
    [Data] public bool Interactable { get; set; } = true;

    public RectTransform RectTransform => (RectTransform)Transform;
    /// <summary>It can be used, and no group above it forbids that.</summary>
    public bool IsUsable => Interactable && IsAllowed && IsEffective;
    /// <summary>A finger holds it and is still over it.</summary>
    public bool IsPressed => isPressed && IsUsable;
    /// <summary>No group above it says otherwise.</summary>
    internal bool IsAllowed { get; set; } = true;

    public override void OnCreated() => graphic = graphic.OrNone ?? GetComponent<Graphic>();

    public override void OnEnabled() => Show(Wanted);

    public override void OnDisabled()
    {
        isPressed = false;
        if (pressure > 0) Transform.LocalScale = restScale;
        pressure = 0;
        if (graphic.IsAlive) graphic.Shade = Color.White;
    }

    public virtual void OnPointerDown(Pointer pointer) => isPressed = true;
    public virtual void OnPointerUp(Pointer pointer) => isPressed = false;

    private Color Wanted => !Interactable || !IsAllowed ? disabledPicture.IsAlive ? Color.White : disabledColor
        : isPressed ? pressedPicture.IsAlive ? Color.White : pressedColor : normalColor;

    private Sprite? WantedPicture => !Interactable || !IsAllowed ? disabledPicture : isPressed ? pressedPicture : null;

    /// <summary>Once a frame: goes on towards the look that fits what is done to it.</summary>
    internal void Follow()
    {
        if ((pressedPicture.IsAlive || disabledPicture.IsAlive) && graphic is Image image) image.Override = WantedPicture;
        Color wanted = Wanted;
        float step = Clock.UnscaledFrameTime / CHANGE_TIME;
        if (shown != wanted) Show(new Color(Near(shown.R, wanted.R, step), Near(shown.G, wanted.G, step), Near(shown.B, wanted.B, step), Near(shown.A, wanted.A, step)));
        if (pressedScale == 1) return;
        float held = IsPressed ? 1 : 0;
        if (pressure == held) return;
        if (pressure == 0) restScale = Transform.LocalScale;
        pressure = Near(pressure, held, step);
        Transform.LocalScale = restScale * float.Lerp(1, pressedScale, pressure * (2 - pressure));
    }

    private void Show(Color color)
    {
        shown = color;
        if (graphic.IsAlive) graphic.Shade = color;
    }

    private static float Near(float from, float to, float step) => from < to ? MathF.Min(to, from + step) : MathF.Max(to, from - step);
}
