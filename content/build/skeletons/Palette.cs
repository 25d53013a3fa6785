using System.Globalization;

namespace ContentBuild.Skeletons;

/// <summary>The colours of one figure. From each base colour come a shade, a light, a dark and a line colour, unless its kind names its own.</summary>
sealed class Palette
{
    private const string UNKNOWN = "#ff00ff";

    private readonly Dictionary<string, string> colors = [];

    /// <param name="sheets">Later ones win.</param>
    public Palette(params Dictionary<string, string>[] sheets)
    {
        foreach ((string name, string value) in sheets.SelectMany(sheet => sheet)) colors[name] = value;
        if (colors.TryGetValue("hair", out string? hair)) colors.TryAdd("hair-tip", hair);
    }

    public string this[string name] => colors.TryGetValue(name, out string? color) ? color : colors[name] = Derive(name);

    private string Derive(string name)
    {
        int cut = name.LastIndexOf('-');
        if (cut < 0) return UNKNOWN;
        (float light, float chroma, float hue) = ToLch(this[name[..cut]]);
        bool isSkin = name.StartsWith("skin", StringComparison.Ordinal) && hue < 95; // blue or green skin is shaded like cloth
        float deep = hue < 105 ? 8 : 285; // the side of the colour wheel that shadows lean to
        if (chroma < 0.02f) hue = 300; // whites and greys get violet shadows
        return name[(cut + 1)..] switch
        {
            // shadows lean to red or violet (skin: to rose), lights to warm white, lines are a deep tint of the same colour
            "shade" => FromLch(light * 0.86f, chroma + 0.012f, Turn(hue, isSkin ? 20 : deep, 0.1f)),
            "light" => FromLch(light + (1 - light) * 0.5f, chroma * 0.72f, Turn(hue, 95, 0.08f)),
            "dark" => FromLch(light * 0.68f, chroma * 0.95f + (isSkin ? 0.05f : 0), Turn(hue, isSkin ? 22 : deep, isSkin ? 0.5f : 0.14f)),
            "line" => FromLch(isSkin ? light * 0.52f : MathF.Min(light * 0.5f, 0.36f), isSkin ? 0.085f : Math.Clamp(chroma * 0.5f + 0.03f, 0.055f, 0.085f),
                Turn(hue, isSkin ? 18 : deep, isSkin ? 0.6f : 0.2f)),
            _ => UNKNOWN,
        };
    }

    private static float Turn(float hue, float to, float part) => hue + ((to - hue + 540) % 360 - 180) * part;

    private static (float Light, float Chroma, float Hue) ToLch(string hex)
    {
        float r = Linear(1), g = Linear(3), b = Linear(5);
        float l = MathF.Cbrt(0.41222147f * r + 0.53633254f * g + 0.05144599f * b);
        float m = MathF.Cbrt(0.2119035f * r + 0.6806995f * g + 0.10739696f * b);
        float s = MathF.Cbrt(0.08830246f * r + 0.28171884f * g + 0.6299787f * b);
        float across = 1.9779985f * l - 2.4285922f * m + 0.4505937f * s;
        float along = 0.02590404f * l + 0.78277177f * m - 0.80867577f * s;
        return (0.21045426f * l + 0.7936178f * m - 0.004072047f * s, MathF.Sqrt(across * across + along * along), MathF.Atan2(along, across) * 180 / MathF.PI);

        float Linear(int at)
        {
            float value = int.Parse(hex.AsSpan(at, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture) / 255f;
            return value <= 0.04045f ? value / 12.92f : MathF.Pow((value + 0.055f) / 1.055f, 2.4f);
        }
    }

    private static string FromLch(float light, float chroma, float hue)
    {
        float across = chroma * MathF.Cos(hue * MathF.PI / 180), along = chroma * MathF.Sin(hue * MathF.PI / 180);
        float l = MathF.Pow(light + 0.39633778f * across + 0.21580376f * along, 3);
        float m = MathF.Pow(light - 0.105561346f * across - 0.06385417f * along, 3);
        float s = MathF.Pow(light - 0.08948418f * across - 1.2914855f * along, 3);
        return $"#{Byte(4.0767417f * l - 3.3077116f * m + 0.23096994f * s):x2}{Byte(-1.268438f * l + 2.6097574f * m - 0.34131938f * s):x2}{Byte(-0.0041960863f * l - 0.7034186f * m + 1.7076147f * s):x2}";

        static int Byte(float value)
        {
            value = value <= 0.0031308f ? value * 12.92f : 1.055f * MathF.Pow(value, 1 / 2.4f) - 0.055f;
            return (int)MathF.Round(Math.Clamp(value, 0, 1) * 255);
        }
    }
}
