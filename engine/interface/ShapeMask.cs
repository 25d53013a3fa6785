namespace Engine;

/// <summary>
/// Everything below its object shows only inside a picture's shape, with smooth edges. The shape may grow from nothing to far
/// beyond the window, as the cover between two scenes does.
/// </summary>
public sealed class ShapeMask : Graphic
{
    public Sprite shape = null!;

    /// <summary>It is no picture itself: what lies below it is drawn through its shape.</summary>
    public override void Draw(DrawList list, Color color) { }

    internal void Close(DrawList list)
    {
        Span<Vertex> corners = list.CloseLayer(shape.Texture, 0, 0, 0);
        Vector2 corner = shape.Corner / shape.Texture.Size, size = shape.Size / shape.Texture.Size;
        Rect area = RectTransform.Rect;
        Matrix4x4 world = Transform.World;
        for (int i = 0; i < 4; i++)
        {
            Vector2 share = new(i / 2, i is 1 or 2 ? 1 : 0);
            corners[i] = new Vertex(Vector3.Transform(new Vector3(area.Min + area.Size * share, 0), world), uint.MaxValue, default, corner + size * new Vector2(share.X, 1 - share.Y));
        }
    }
}
