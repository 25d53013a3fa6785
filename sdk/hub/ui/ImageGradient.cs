namespace KamoKIDS.Subscription.UI;

/// <summary>Gives the four corners of a plain picture colours of their own, in place of the picture's.</summary>
public sealed class ImageGradient : MeshEffect
{
    public Color topLeftColor = Color.White, topRightColor = Color.Black, bottomLeftColor = Color.White, bottomRightColor = Color.Black;

    public override void Change(Span<Vertex> points, Color shade)
    {
        ReadOnlySpan<Color> corners = [bottomLeftColor, topLeftColor, topRightColor, bottomRightColor];
        for (int i = 0; i < Math.Min(points.Length, corners.Length); i++) points[i].Color = (corners[i] * shade).Premultiplied;
    }
}
