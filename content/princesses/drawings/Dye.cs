using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>
/// A colour that the style sheet of a kind or of an item fills in: {{main}} in the file, and its tones {{main-shade}} and so on.
/// While drawing it is a colour nobody else uses.
/// </summary>
readonly record struct Dye(string Name)
{
    /// <summary>The same in every build, whatever is drawn first: else unchanged drawings would count as new.</summary>
    private static readonly Lazy<IReadOnlyDictionary<string, Color>> standIns = new(static () => typeof(Dyes).GetProperties().Select(static dye => (Dye)dye.GetValue(null)!)
        .SelectMany(static dye => dye.WithTones).SelectMany(static dye => dye.WithTones).DistinctBy(static dye => dye.Name)
        .Select(static (dye, i) => (dye.Name, new Color((byte)(1 + i / 255), (byte)(1 + i % 255), 254))).ToDictionary());

    public Dye Shade => new(Name + "-shade");
    public Dye Light => new(Name + "-light");
    public Dye Dark => new(Name + "-dark");
    public Dye Line => new(Name + "-line");

    private Dye[] WithTones => [this, Shade, Light, Dark, Line];

    public Color Veil(double opacity) => ((Color)this).Veil(opacity);

    public static implicit operator Color(Dye dye) => standIns.Value[dye.Name];

    public static implicit operator Paint(Dye dye) => (Color)dye;

    /// <summary>Puts the names in place of the colours that stood for them.</summary>
    public static string WithNames(string svg)
    {
        foreach (var (name, color) in standIns.Value) svg = svg.Replace($"{color}", $"{{{{{name}}}}}", StringComparison.Ordinal);
        return svg;
    }
}

/// <summary>The colours of a princess and of what she wears.</summary>
static class Dyes
{
    public static Dye Skin { get; } = new("skin");
    public static Dye Blush { get; } = new("blush");
    public static Dye Hair { get; } = new("hair");
    public static Dye HairTip { get; } = new("hair-tip");
    public static Dye Eye { get; } = new("eye");
    public static Dye Lash { get; } = new("lash");
    public static Dye Lips { get; } = new("lips");
    public static Dye Eyeshadow { get; } = new("eyeshadow");

    /// <summary>The slip under her clothes.</summary>
    public static Dye Slip { get; } = new("under");

    /// <summary>The cloth most of a dress is made of.</summary>
    public static Dye Main { get; } = new("main");

    /// <summary>The second cloth: layers, sleeves, borders.</summary>
    public static Dye Trim { get; } = new("trim");

    /// <summary>Belts, edges, patterns; mostly gold.</summary>
    public static Dye Deco { get; } = new("deco");

    /// <summary>The one colour that may stand out.</summary>
    public static Dye Gem { get; } = new("gem");
    public static Dye Shoe { get; } = new("shoe");

    public const string WHITE = "#ffffff";
}
