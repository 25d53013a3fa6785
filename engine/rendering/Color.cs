/*
 * Holds a colour as four floats and converts it from text and to vertex data. TryParse goes
 * through a number with red in the highest byte, while Premultiplied returns one with red in the
 * lowest, so the two are not interchangeable. Parts are not limited to 0 to 1 until Premultiplied
 * packs them.
 */
using System.Globalization;

namespace Engine;

/// <summary>Red, green, blue and opacity from 0 to 1, not multiplied with each other: opacity 0 is invisible whatever the colour.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    /// <summary>
    /// Clear is white, not black, so that a Lerp between it and White changes only the opacity.
    /// </summary>
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(1, 1, 1, 0);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>As web pages write colours: #RGB, #RGBA, #RRGGBB, #RRGGBBAA or a name.</summary>
    public static Color Parse(ReadOnlySpan<char> text) =>
        TryParse(text, out Color color) ? color : throw new FormatException($"'{text}' is no colour: write #RRGGBB or #RRGGBBAA");

    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        // Names match in lower case only. Zero marks "no name", which works because each named
        // colour is opaque and thus never 0.
        uint bits = text switch
        {
            "white" => 0xFFFFFFFF, "black" => 0x000000FF, "red" => 0xFF0000FF, "green" => 0x008000FF, "blue" => 0x0000FFFF,
            "yellow" => 0xFFFF00FF, "orange" => 0xFFA500FF, "purple" => 0x800080FF, "grey" or "gray" => 0x808080FF, "silver" => 0xC0C0C0FF,
            "cyan" or "aqua" => 0x00FFFFFF, "magenta" or "fuchsia" => 0xFF00FFFF, "lime" => 0x00FF00FF, "teal" => 0x008080FF,
            "navy" => 0x000080FF, "olive" => 0x808000FF, "maroon" => 0x800000FF, "brown" => 0xA52A2AFF, "pink" => 0xFFC0CBFF,
            _ => 0,
        };
        if (bits == 0)
        {
            // At most eight digits get through, so the number always fits into 32 bits.
            if (text is not ['#', .. { Length: 3 or 4 or 6 or 8 } digits] || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out bits))
            {
                color = default;
                return false;
            }
            // Gives each digit a byte of its own, then doubles it, as 0xF * 17 = 0xFF: #F80
            // becomes 0xFF8800, and the next line makes that 0xFF8800FF.
            if (digits.Length <= 4) bits = ((bits & 0xF000) << 12 | (bits & 0xF00) << 8 | (bits & 0xF0) << 4 | bits & 0xF) * 17;
            if (digits.Length is 3 or 6) bits = bits << 8 | 255;
        }
        color = new Color((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
        return true;
    }

    /// <summary>
    /// t is not clamped: beyond 0 to 1 it runs past the two colours.
    /// </summary>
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

            // Clamping keeps a part from spilling into its neighbour's byte; adding 0.5 rounds, so
            // 0.5 gives 128.
            static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
        }
    }
}
