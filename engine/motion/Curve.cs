using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>
/// A line through points, drawn freely over time. In scene text: <c>[[0, 0], [0.3, 1.2], [1, 1]]</c>, each point with its time and
/// value and, where the smooth line is not wanted, its slope (or the slopes before and after it); or the name of an <see cref="Ease"/>.
/// </summary>
[JsonConverter(typeof(CurveReader))]
public sealed class Curve
{
    public static readonly Curve Linear = new((0, 0), (1, 1));

    private readonly CurvePoint[] points;
    private readonly Ease? ease;

    /// <summary>A smooth line through these points. It turns around only where they do.</summary>
    public Curve(params ReadOnlySpan<(float Time, float Value)> through)
    {
        points = new CurvePoint[through.Length];
        for (int i = 0; i < through.Length; i++) points[i] = new CurvePoint(through[i].Time, through[i].Value, float.NaN, float.NaN);
        Smoothen();
    }

    /// <param name="points">In the order of their times. A slope that is no number is chosen so that the line is smooth.</param>
    public Curve(CurvePoint[] points)
    {
        this.points = points;
        Smoothen();
    }

    public Curve(Ease ease)
    {
        points = Linear.points;
        this.ease = ease;
    }

    /// <summary>The time of its last point.</summary>
    public float Length => points[^1].Time;

    /// <summary>Its height at a time; before the first and after the last point it is flat.</summary>
    public float At(float time)
    {
        if (ease is { } shape) return shape.At(time);
        if (!(time > points[0].Time)) return points[0].Value;
        int next = 1;
        while (next < points.Length && points[next].Time <= time) next++;
        if (next == points.Length) return points[^1].Value;

        ref readonly CurvePoint a = ref points[next - 1], b = ref points[next];
        float length = b.Time - a.Time, t = (time - a.Time) / length, back = 1 - t;
        return a.Value * back * back * (1 + 2 * t) + b.Value * t * t * (1 + 2 * back)
            + length * t * back * (a.SlopeAfter * back - b.SlopeBefore * t);
    }

    private void Smoothen()
    {
        if (points.Length == 0) throw new FormatException("A curve needs at least one point");
        for (int i = 1; i < points.Length; i++)
            if (points[i].Time <= points[i - 1].Time) throw new FormatException($"The curve's point at {points[i].Time} comes after the one at {points[i - 1].Time}");
        for (int i = 0; i < points.Length; i++)
        {
            float slope = SmoothSlope(i);
            if (float.IsNaN(points[i].SlopeBefore)) points[i].SlopeBefore = slope;
            if (float.IsNaN(points[i].SlopeAfter)) points[i].SlopeAfter = slope;
        }
    }

    private float SmoothSlope(int at)
    {
        if (points.Length == 1) return 0;
        float before = at > 0 ? Rise(at - 1) : Rise(0), after = at < points.Length - 1 ? Rise(at) : Rise(at - 1);
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);

        float Rise(int from) => (points[from + 1].Value - points[from].Value) / (points[from + 1].Time - points[from].Time);
    }
}

/// <summary>A point of a curve, with the slopes at which the line comes in and goes out.</summary>
public record struct CurvePoint(float Time, float Value, float SlopeBefore, float SlopeAfter);

internal sealed class CurveReader : JsonConverter<Curve>
{
    public override Curve Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        using JsonDocument text = JsonDocument.ParseValue(ref reader);
        try
        {
            if (text.RootElement.ValueKind == JsonValueKind.String) return new Curve(Enum.Parse<Ease>(text.RootElement.GetString()!));
            List<CurvePoint> points = [];
            foreach (JsonElement point in text.RootElement.EnumerateArray())
            {
                float before = point.GetArrayLength() > 2 ? point[2].GetSingle() : float.NaN;
                points.Add(new CurvePoint(point[0].GetSingle(), point[1].GetSingle(), before, point.GetArrayLength() > 3 ? point[3].GetSingle() : before));
            }
            return new Curve([.. points]);
        }
        catch (Exception exception) when (exception is not JsonException)
        {
            throw new JsonException($"{text.RootElement} is no curve: {exception.Message}", exception);
        }
    }

    public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options) => throw new NotSupportedException();
}
