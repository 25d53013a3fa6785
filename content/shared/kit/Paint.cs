using static System.FormattableString;

namespace DrawingKit;

/// <summary>What a patch or line is coloured with: one colour, or a <see cref="Blend"/> of several.</summary>
public sealed class Paint
{
    private readonly Color color = Kit.White;
    private readonly string? blend;

    private Paint(Color color) => this.color = color;
    internal Paint(string blend) => this.blend = blend;

    /// <summary>Makes the same blend between other points.</summary>
    internal Func<Func<double, double, (double X, double Y)>, Paint>? Anew { private get; init; }

    /// <summary>A blend that lies between points of the picture goes along with them; all else stays as it is.</summary>
    public Paint Bent(Func<double, double, (double X, double Y)> place) => Anew?.Invoke(place) ?? this;

    public static implicit operator Paint(Color color) => new(color);
    public static implicit operator Paint(string hex) => (Color)hex;

    internal double Opacity => color.Opacity;

    /// <summary>What the picture calls this paint; a blend joins its definitions first.</summary>
    internal string In(Drawing drawing) => blend == null ? $"{color}" : $"url(#{drawing.Define(blend)})";
}

/// <summary>Paints that run from colour to colour. A stop is a place, from 0 to 1, and the colour there.</summary>
public static class Blend
{
    /// <summary>From the top of the painted shape to its foot.</summary>
    public static Paint Down(params ReadOnlySpan<(double At, Color Color)> stops) => Slant(0, 0, 0, 1, stops);

    /// <summary>Between two points of the painted shape, given as shares of its width and height.</summary>
    public static Paint Slant(double x1, double y1, double x2, double y2, params ReadOnlySpan<(double At, Color Color)> stops) =>
        Make("linearGradient", Invariant($"""x1="{x1}" y1="{y1}" x2="{x2}" y2="{y2}" """), stops);

    /// <summary>Between two points of the picture: shapes that share it look cut from one piece.</summary>
    public static Paint Between(double x1, double y1, double x2, double y2, params ReadOnlySpan<(double At, Color Color)> stops)
    {
        (double, Color)[] same = [.. stops];
        return new(Define("linearGradient", Invariant($"""gradientUnits="userSpaceOnUse" x1="{x1:0.#}" y1="{y1:0.#}" x2="{x2:0.#}" y2="{y2:0.#}" """), stops))
        {
            Anew = place =>
            {
                ((double fromX, double fromY), (double toX, double toY)) = (place(x1, y1), place(x2, y2));
                return Between(fromX, fromY, toX, toY, same);
            },
        };
    }

    /// <summary>From the middle of the painted shape outwards.</summary>
    public static Paint Round(params ReadOnlySpan<(double At, Color Color)> stops) => Round(.5, .5, .5, stops);

    /// <summary>Outwards from a point of the painted shape, all in shares of its size. (.35, .25, .8) makes a ball in the sun.</summary>
    public static Paint Round(double x, double y, double reach, params ReadOnlySpan<(double At, Color Color)> stops) =>
        Make("radialGradient", Invariant($"""cx="{x}" cy="{y}" r="{reach}" """), stops);

    /// <summary>Outwards from a point of the picture, as an ellipse.</summary>
    public static Paint Around(double x, double y, double rx, double ry, params ReadOnlySpan<(double At, Color Color)> stops) =>
        Make("radialGradient", Invariant($"""gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1" gradientTransform="translate({x:0.#} {y:0.#}) scale({rx:0.#} {ry:0.#})" """), stops);

    private static Paint Make(string kind, string attributes, ReadOnlySpan<(double At, Color Color)> stops) => new(Define(kind, attributes, stops));

    private static string Define(string kind, string attributes, ReadOnlySpan<(double At, Color Color)> stops)
    {
        string colors = "";
        foreach ((double at, Color color) in stops)
            colors += Invariant($"""<stop offset="{at:0.###}" stop-color="{color}" stop-opacity="{color.Opacity:0.###}"/>""");
        return $"""<{kind} id="*" {attributes.Trim()}>{colors}</{kind}>""";
    }
}
