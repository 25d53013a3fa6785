/*
 * Stacks coloured bands from the bottom of the graph up, each taking its size's share of the sum
 * of all sizes.
 */
namespace KamoKIDS.PerformanceMonitor;

/// <summary>The bands behind a graph.</summary>
public sealed class BackgroundRenderer : Graphic
{
    [NotData] public GraphVerticalSection[] sections = [];

    public override void Draw(DrawList list, Color color)
    {
        Rect area = RectTransform.Rect;
        int total = 0;
        foreach (GraphVerticalSection section in sections) total += section.size;
        float low = area.Y;
        foreach (GraphVerticalSection section in sections)
        {
            // Sizes 1 and 3 in a height of 200 give bands of 50 and 150.
            float high = low + area.Height * section.size / total;
            DrawSurface(list, new Vector2(area.X, low), new Vector2(area.X, high), new Vector2(area.Max.X, high), new Vector2(area.Max.X, low), section.color * color);
            low = high;
        }
    }
}
