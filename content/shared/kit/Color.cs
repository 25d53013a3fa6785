using System.Globalization;

namespace DrawingKit;

/// <summary>A colour, written as "#f7b63a", and the tones the house light makes of it.</summary>
public readonly record struct Color(byte R, byte G, byte B, double Opacity = 1)
{
    public static implicit operator Color(string hex)
    {
        if (hex.Length == 4) hex = $"#{hex[1]}{hex[1]}{hex[2]}{hex[2]}{hex[3]}{hex[3]}";
        byte Part(int start) => byte.Parse(hex.AsSpan(start, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return new(Part(1), Part(3), Part(5));
    }

    /// <summary>Towards the sun: warm and pale, never white.</summary>
    public Color Sunlit(double share) => Mix(Kit.Sun, share);

    /// <summary>Away from the sun: towards plum, never grey.</summary>
    public Color Shaded(double share) => Mix(Multiply("#9a4a8c"), Math.Min(1, share * 1.25));

    /// <summary>The saturated dark of soft shade, folds and lower edges.</summary>
    public Color Deep => Multiply(this).Multiply("#e8a583").Mix("#0c2ff8", .25);

    /// <summary>The outline of a thing in this colour.</summary>
    public Color Outline => Multiply(this).Multiply("#b0608c").Mix(Kit.Ink, .42);

    public Color Mix(Color other, double share) => new(
        Byte(R + (other.R - R) * share), Byte(G + (other.G - G) * share), Byte(B + (other.B - B) * share));

    public Color Multiply(Color other) => new(
        Byte(R * other.R / 255.0), Byte(G * other.G / 255.0), Byte(B * other.B / 255.0));

    public Color Veil(double opacity) => this with { Opacity = opacity };

    public override string ToString() => $"#{R:x2}{G:x2}{B:x2}";

    private static byte Byte(double value) => (byte)Math.Clamp(Math.Round(value), 0, 255);
}

public static class ColorText
{
    extension(string hex)
    {
        /// <summary>The colour with this opacity, for a blend's stops.</summary>
        public Color Veil(double opacity) => ((Color)hex).Veil(opacity);
    }
}
