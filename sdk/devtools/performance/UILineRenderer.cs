/*
 * Keeps a fixed number of points as shares of the graph's height and draws them as a line. Init
 * must come first, as it sets the bands and makes the points. AddValue then shifts the points
 * left, turns the value into a height and picks the colours for the lowest and highest point, and
 * Draw joins neighbours with quads.
 */
namespace KamoKIDS.PerformanceMonitor;

/// <summary>The line of a graph: it moves left while values come in at the right.</summary>
public sealed class UILineRenderer : Graphic
{
    public int dataLength = 120;
    public float lineWidth = 3;
    /// <summary>How high the line is before the first value, as a share of the graph.</summary>
    public float startValue;

    private GraphVerticalSection[] sections = [];
    /// <summary>Shares of the graph's height.</summary>
    private float[] data = [];
    private float minTimeForElement;
    private double lastUpdated = double.NegativeInfinity;
    private int totalSectionsSize;

    public Color MinValueColor { get; private set; } = Color.White;
    public Color MaxValueColor { get; private set; } = Color.White;

    /// <param name="_sections">From the lowest up.</param>
    public void Init(GraphVerticalSection[] _sections, float _secondsToSave)
    {
        sections = _sections;
        totalSectionsSize = sections.Sum(static section => section.size);
        minTimeForElement = _secondsToSave / dataLength;
        data = new float[dataLength];
        data.AsSpan().Fill(startValue);
    }

    /// <summary>Those that come sooner than the line has points for are left out.</summary>
    public void AddValue(float value)
    {
        // With 60 s over 120 points a point stands for 0.5 s, so a value after 1.3 s fills two
        // points and one after 0.4 s is dropped. The first value fills all points but the
        // leftmost. Before Init there are no points and the result is -1, so nothing happens.
        int steps = (int)Math.Min((Clock.RealTime - lastUpdated) / minTimeForElement, data.Length - 1);
        if (steps < 1) return;
        lastUpdated = Clock.RealTime;
        data.AsSpan(steps).CopyTo(data);
        data.AsSpan(data.Length - steps).Fill(HeightOf(value));
        (float min, float max) = (1, 0);
        foreach (float height in data) (min, max) = (MathF.Min(min, height), MathF.Max(max, height));
        (MinValueColor, MaxValueColor) = (ColorOf(min), ColorOf(max));
    }

    /// <summary>
    /// Needs bands with rising values. With two bands of size 1 that end at 30 and 60, 45 gives 0.5
    /// + 0.5 * 15 / 30 = 0.75.
    /// </summary>
    private float HeightOf(float value)
    {
        float from = 0, low = 0;
        if (value <= 0) return 0;
        foreach (GraphVerticalSection section in sections)
        {
            float share = (float)section.size / totalSectionsSize;
            if (value < section.value) return low + share * (value - from) / (section.value - from);
            (from, low) = (section.value, low + share);
        }
        return 1;
    }

    /// <summary>
    /// A height right on a border takes the lower band's colour. White is for a graph without
    /// bands.
    /// </summary>
    private Color ColorOf(float height)
    {
        int top = 0;
        foreach (GraphVerticalSection section in sections)
        {
            top += section.size;
            if (top >= height * totalSectionsSize) return section.indicatorColor;
        }
        return Color.White;
    }

    public override void Draw(DrawList list, Color color)
    {
        Rect area = RectTransform.Rect;
        for (int i = 1; i < data.Length; i++)
        {
            // Each quad reaches half a line width past both of its points, so that neighbours
            // overlap where the line bends.
            Vector2 from = Place(i - 1), to = Place(i), way = Vector2.Normalize(to - from) * (lineWidth / 2), side = new(-way.Y, way.X);
            DrawSurface(list, from - way - side, from - way + side, to + way + side, to + way - side, color);
        }

        Vector2 Place(int point) => area.Min + area.Size * new Vector2((float)point / (data.Length - 1), data[point]);
    }
}
