using System.Globalization;

namespace KamoKIDS.PerformanceMonitor;

/// <summary>A band of a graph's ground, for the values up to its own. Many values can share a low band, and few a high one.</summary>
/// <param name="indicatorColor">What stands for the values in this band.</param>
/// <param name="size">Its height.</param>
public sealed record GraphVerticalSection(Color color, Color indicatorColor, int size, int value);

/// <summary>A value over the last seconds, in front of bands that say how good it was.</summary>
public sealed class Graph : Component
{
    /// <summary>From the lowest band up.</summary>
    public GraphVerticalSection[] sections = [];
    public BackgroundRenderer backgroundRenderer = null!;
    public UILineRenderer lineRenderer = null!;
    /// <summary>Where each band ends, beside it.</summary>
    public Label[] verticalLegend = [];
    /// <summary>How long ago it was, from the left to now.</summary>
    public Label[] horizontalLegend = [];
    public float secondsToSave = 60;
    /// <summary>The colour follows the highest of the last values, not the lowest.</summary>
    public bool useMaxValueForIndicator;

    public void Init()
    {
        backgroundRenderer.sections = sections;
        lineRenderer.Init(sections, secondsToSave);
        int height = 0, total = sections.Sum(static section => section.size);
        for (int i = 0; i < verticalLegend.Length; i++)
        {
            height += sections[i].size;
            Place(verticalLegend[i], new Vector2(0, (float)height / total), sections[i].value.ToString(CultureInfo.InvariantCulture));
        }
        for (int i = 0; i < horizontalLegend.Length; i++)
        {
            float steps = horizontalLegend.Length - 1;
            Place(horizontalLegend[i], new Vector2(i / steps, 0), string.Create(CultureInfo.InvariantCulture, $"-{(int)(secondsToSave - i * secondsToSave / steps)}s"));
        }
    }

    private static void Place(Label label, Vector2 share, string text)
    {
        label.RectTransform.AnchorMin = label.RectTransform.AnchorMax = share;
        label.Text = text;
    }

    public void AddValue(float value) => lineRenderer.AddValue(value);
    public Color GetColorForIndicator() => useMaxValueForIndicator ? lineRenderer.MaxValueColor : lineRenderer.MinValueColor;
}
