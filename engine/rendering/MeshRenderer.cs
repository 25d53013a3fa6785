/*
 * Turns a mesh into vertices of the draw list, moved into world space and coloured, each time Draw
 * is called.
 */
namespace Engine;

/// <summary>Shows a mesh with a material: a painting, a sky, the picture of another camera.</summary>
public sealed class MeshRenderer : Renderer
{
    [NotData] public Mesh mesh = Mesh.Quad;
    public Material? material;
    public Color color = Color.White;

    public override Bounds? Bounds => mesh.Bounds.In(Transform.World);

    public override void Draw(DrawList list)
    {
        if (!material.IsAlive || color.A <= 0) return;
        Matrix4x4 world = Transform.World;
        // Add gives back room for the points, which the loop below fills. The depth is taken at
        // the object's origin, so a large mesh sorts by that one place.
        Span<Vertex> points = list.Add(material, mesh.Points.Length, mesh.Triangles, sortingLayer, sortingOrder, list.Depth(world.Translation));
        uint shade = color.Premultiplied;
        for (int i = 0; i < points.Length; i++)
            points[i] = new Vertex(Vector3.Transform(mesh.Points[i], world), mesh.Colors is { } own ? (own[i] * color).Premultiplied : shade, mesh.Pictures[i], mesh.Pictures[i]);
    }
}
