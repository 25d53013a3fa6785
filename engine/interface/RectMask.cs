namespace Engine;

/// <summary>Nothing below its object shows or can be hit outside its rectangle.</summary>
public sealed class RectMask : Component, ICanvasPart
{
    /// <summary>How far inside the rectangle it cuts already: left, bottom, right and top.</summary>
    public Vector4 padding;

    internal Rect Area
    {
        get
        {
            Rect rect = ((RectTransform)Transform).Rect;
            return Rect.Between(rect.Min + new Vector2(padding.X, padding.Y), rect.Max - new Vector2(padding.Z, padding.W));
        }
    }
}
