namespace Engine;

/// <summary>A part of a canvas that is seen: a picture or a text in the rectangle of its object.</summary>
public abstract class Graphic : Component, IColored
{
    private Color color = Color.White;

    /// <summary>Fingers can hit it. What is only decoration lets them through.</summary>
    public bool isHit = true;

    [Data]
    public Color Color
    {
        get => color;
        set => color = value;
    }

    public float Alpha
    {
        get => color.A;
        set => Color = color.WithAlpha(value);
    }

    public RectTransform Rect => (RectTransform)Transform;
}
