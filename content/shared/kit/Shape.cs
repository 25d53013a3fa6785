using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;

namespace DrawingKit;

/// <summary>
/// An outline in the path letters of SVG: "M0 0H40V20Z". A computed one is written <c>$"M{x} {y}H{x + 40}"</c>;
/// give its variable the type <c>Shape</c>, not <c>var</c>, and the numbers stay short.
/// </summary>
[InterpolatedStringHandler]
public sealed class Shape(int letters, int numbers)
{
    private readonly StringBuilder path = new(letters + 5 * numbers);

    /// <summary>Outlines that lie inside others are holes.</summary>
    internal bool HasHoles { get; private init; }

    public static implicit operator Shape(string path)
    {
        var shape = new Shape(path.Length, 0);
        shape.AppendLiteral(path);
        return shape;
    }

    public static Shape operator +(Shape first, Shape second) => $"{first}{second}";

    public Shape Without(Shape hole)
    {
        var shape = new Shape(0, 0) { HasHoles = true };
        shape.AppendFormatted(this);
        shape.AppendFormatted(hole);
        return shape;
    }

    public void AppendLiteral(string text) => path.Append(text);
    public void AppendFormatted(Shape part) => path.Append(part.path);

    public void AppendFormatted(double number)
    {
        string text = number.ToString("F1", CultureInfo.InvariantCulture);
        path.Append(text.EndsWith(".0") ? text[..^2] : text);
    }

    public override string ToString() => path.ToString();
}
