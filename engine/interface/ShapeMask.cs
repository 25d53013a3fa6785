namespace Engine;

/// <summary>
/// Everything below its object shows only inside a picture's shape, with smooth edges. The shape may grow from nothing to far
/// beyond the window, as the cover between two scenes does.
/// </summary>
public sealed class ShapeMask : Graphic
{
    public Texture shape = null!;

    /// <summary>It is no picture itself: what lies below it is drawn through its shape.</summary>
    public override void Draw(DrawList list, Color color) { }

    internal void Close(DrawList list)
    {
        Span<Vertex> corners = list.CloseLayer(shape, 0, 0, 0);
        Rect area = RectTransform.Rect;
        Matrix4x4 world = Transform.World;
        corners[0].Position = Vector3.Transform(new Vector3(area.Min, 0), world);
        corners[1].Position = Vector3.Transform(new Vector3(area.X, area.Max.Y, 0), world);
        corners[2].Position = Vector3.Transform(new Vector3(area.Max, 0), world);
        corners[3].Position = Vector3.Transform(new Vector3(area.Max.X, area.Y, 0), world);
    }
}
