using System.Globalization;

namespace Engine;

/// <summary>Red, green, blue and opacity from 0 to 1, not multiplied with each other: opacity 0 is invisible whatever the colour.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(1, 1, 1, 0);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>#RRGGBB or #RRGGBBAA.</summary>
    public static Color Parse(ReadOnlySpan<char> text)
    {
        if (text is not ['#', .. { Length: 6 or 8 } digits] || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint bits))
            throw new FormatException($"'{text}' is no colour: write #RRGGBB or #RRGGBBAA");
        if (digits.Length == 6) bits = bits << 8 | 255;
        return new Color((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
    }

    public static Color Lerp(Color from, Color to, float t) => new(
        float.Lerp(from.R, to.R, t), float.Lerp(from.G, to.G, t), float.Lerp(from.B, to.B, t), float.Lerp(from.A, to.A, t));

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>As the batcher's vertices want it: each part multiplied with the opacity, red in the lowest byte.</summary>
    public uint Premultiplied
    {
        get
        {
            float a = Math.Clamp(A, 0, 1);
            return Byte(R * a) | Byte(G * a) << 8 | Byte(B * a) << 16 | Byte(a) << 24;

            static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
        }
    }
}
