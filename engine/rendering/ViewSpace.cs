/*
 * Turns a camera's matrix into four edge planes and tests boxes against them; depth is not looked
 * at.
 */
namespace Engine;

/// <summary>The part of the world that a camera's edges enclose.</summary>
internal readonly struct ViewSpace
{
    private readonly Vector4 left, right, bottom, top;

    public ViewSpace(in Matrix4x4 toView)
    {
        // Columns, as points multiply from the left: inside means -w <= x <= w, hence w + x >= 0.
        Vector4 x = new(toView.M11, toView.M21, toView.M31, toView.M41), y = new(toView.M12, toView.M22, toView.M32, toView.M42);
        Vector4 w = new(toView.M14, toView.M24, toView.M34, toView.M44);
        (left, right, bottom, top) = (w + x, w - x, w + y, w - y);
    }

    public bool Meets(Bounds box)
    {
        Vector4 center = new(box.Center, 1);
        Vector3 half = box.Extents;
        return IsBefore(left) && IsBefore(right) && IsBefore(bottom) && IsBefore(top);

        // Adds the reach of the corner furthest inwards, so only a box wholly outside this edge
        // fails.
        bool IsBefore(Vector4 edge) => Vector4.Dot(edge, center) + Vector3.Dot(Vector3.Abs(new Vector3(edge.X, edge.Y, edge.Z)), half) >= 0;
    }
}
