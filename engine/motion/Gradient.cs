/*
 * Finds a colour by its place among sorted stops, blending the two neighbours and holding the end
 * colours beyond them. The constructor demands at least one stop and places that never fall, and
 * the lookup relies on both. The JSON reader builds through the constructors, so scene text meets
 * the same checks.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Colours that flow into each other. In scene text: <c>[[0, "#FFD27F"], [1, "#FF8FB200"]]</c>, each with its place from 0 to 1.</summary>
[JsonConverter(typeof(GradientReader))]
public sealed class Gradient
{
    private readonly (float At, Color Color)[] stops;

    /// <param name="stops">In the order of their places.</param>
    public Gradient(params (float At, Color Color)[] stops)
    {
        if (stops.Length == 0) throw new FormatException("A gradient needs at least one colour");
        // Equal places pass and make a hard edge: with stops at 0, 0.5 and 0.5, place 0.5 gets the
        // last colour.
        for (int i = 1; i < stops.Length; i++)
            if (stops[i].At < stops[i - 1].At) throw new FormatException($"The gradient's colour at {stops[i].At} comes after the one at {stops[i - 1].At}");
        // Kept without a copy, so changing the array later would bypass the order check.
        this.stops = stops;
    }

    /// <summary>The same colour everywhere.</summary>
    public Gradient(Color color) : this((0, color)) { }

    public Color At(float place)
    {
        int next = 0;
        while (next < stops.Length && stops[next].At <= place) next++;
        if (next == 0) return stops[0].Color;
        if (next == stops.Length) return stops[^1].Color;
        (float start, Color from) = stops[next - 1];
        // Never divides by zero: start is at most place, the next stop beyond it. Stops at 0.2 and
        // 0.6 with place 0.3 give 0.25.
        return Color.Lerp(from, stops[next].Color, (place - start) / (stops[next].At - start));
    }
}

internal sealed class GradientReader : JsonConverter<Gradient>
{
    public override Gradient Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        using JsonDocument text = JsonDocument.ParseValue(ref reader);
        try
        {
            if (text.RootElement.ValueKind == JsonValueKind.String) return new Gradient(Color.Parse(text.RootElement.GetString()));
            return new Gradient([.. text.RootElement.EnumerateArray().Select(static stop => (stop[0].GetSingle(), Color.Parse(stop[1].GetString())))]);
        }
        catch (Exception exception) when (exception is not JsonException)
        {
            // Turns a FormatException from the constructor, or a wrong kind of element, into a
            // JsonException that quotes the text.
            throw new JsonException($"{text.RootElement} is no gradient: {exception.Message}", exception);
        }
    }

    public override void Write(Utf8JsonWriter writer, Gradient value, JsonSerializerOptions options) => throw new NotSupportedException();
}
