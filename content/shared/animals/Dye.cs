using static DrawingKit.Kit;

namespace Animals;

/// <summary>
/// Colours that a kind's style sheet fills in. While drawing they are colours nobody else uses; in the file stands their name: {{coat}}.
/// "-light", "-shade", "-dark" and "-line" behind a name are worked out from it.
/// </summary>
static class Dye
{
    /// <summary>Families are drawn side by side.</summary>
    private static readonly Lock gate = new();
    private static readonly Dictionary<string, Color> known = [];

    public static Color Dyed(string name)
    {
        lock (gate)
        {
            if (!known.TryGetValue(name, out var color)) known[name] = color = new(1, (byte)(known.Count + 1), 254);
            return color;
        }
    }

    /// <summary>A form's material in a colour of the style sheet.</summary>
    public static Material Coat(string name) => new(Dyed(name))
    {
        Shade = Dyed(name + "-dark"),
        Outline = Dyed(name + "-line"),
        Paint = Blend.Slant(.2, 0, .84, 1, (0, Dyed(name + "-light")), (.42, Dyed(name)), (1, Dyed(name + "-shade"))),
    };

    /// <summary>Puts the names in place of the colours that stood for them.</summary>
    public static string WithNames(string svg)
    {
        foreach (var (name, color) in known) svg = svg.Replace($"{color}", $"{{{{{name}}}}}", StringComparison.Ordinal);
        return svg;
    }
}
