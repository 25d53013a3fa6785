namespace Engine;

/// <summary>Questions about rectangles on whatever canvas they lie.</summary>
public static class Canvases
{
    /// <summary>The canvas that something lies in.</summary>
    public static Canvas? Of(Transform part) => part.Object.GetComponentInParents<Canvas>();

    /// <summary>The point of a rectangle's own plane that lies under a pixel of the window.</summary>
    public static bool TryLocate(Vector2 pixel, RectTransform rect, out Vector2 point)
    {
        point = default;
        return Of(rect) is { IsDestroyed: false } canvas && canvas.TryLocate(pixel, rect, out point);
    }

    /// <summary>The rectangle of pixels that something covers.</summary>
    public static Rect PixelsOf(RectTransform rect)
    {
        if (Of(rect) is not { IsDestroyed: false } canvas) return default;
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        Vector2 low = canvas.ToPixel(corners[0]), high = low;
        foreach (Vector3 corner in corners)
        {
            Vector2 pixel = canvas.ToPixel(corner);
            (low, high) = (Vector2.Min(low, pixel), Vector2.Max(high, pixel));
        }
        return Rect.Between(low, high);
    }
}
