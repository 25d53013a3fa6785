/*
 * Draws six neck ornaments, each once for the front view and once for the side view, as parts
 * named view/collar/kind. The property All hands each Neck to the drawing methods, which take the
 * view's name, width and middles from it, so that one set of numbers serves both views. What lies
 * round the neck is placed with At, and what hangs down is placed by Chest.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>What lies round the neck. What hangs down hangs in front of the chest, so from the side it is drawn further left.</summary>
static class Collars
{
    public static IEnumerable<Part> All => Necks.SelectMany<Neck, Part>(neck =>
    [
        Beads(neck), Pearls(neck), Scarf(neck), new($"{neck.View}/collar/bow") { Bow(neck.Chest * 2, -316, neck.View == "front" ? 17 : 13, Gem) },
        Bell(neck), Ruff(neck),
    ]);

    /// <summary>How wide the neck looks, where its middle is, and the middle of the chest.</summary>
    public sealed record Neck(string View, double Width, double Middle, double Chest)
    {
        /// <summary>
        /// Narrows first, then shifts: 30 stays 30 from the front and becomes 30 * .74 + 1 = 23.2
        /// from the side.
        /// </summary>
        public double At(double x) => x * Width + Middle;
    }

    public static Neck[] Necks { get; } = [new("front", 1, 0, 0), new("side", .74, 1, -9)];

    /// <summary>Four rows of beads as broad as the shoulders.</summary>
    private static Part Beads(Neck neck)
    {
        var part = new Part($"{neck.View}/collar/beads");
        var isLowest = true;
        (double, double, Dye, double)[] rows = [(50, -318, Deco, 10), (44, -325, Gem, 9), (37, -333, Trim, 9), (29, -341, Deco, 8)];
        // The rows run from the lowest to the highest, so each lies over the upper edge of the one
        // before. The first gets the broad edge, 10 + 6 = 16, the second 9 + 3 = 12.
        foreach (var (wide, y, color, thick) in rows)
        {
            Outline row = $"M{neck.At(-wide)} {y - 10}C{neck.At(-wide * .6)} {y + 18} {neck.At(wide * .6)} {y + 18} {neck.At(wide)} {y - 10}";
            part.Add([Line(row, thick + (isLowest ? 6 : 3), Deco.Line), Line(row, thick, color)]);
            isLowest = false;
        }
        return part;
    }

    private static Part Pearls(Neck neck) => new($"{neck.View}/collar/pearls")
    {
        Enumerable.Range(0, 9).SelectMany<int, Stroke>(i =>
        {
            // The pearls hang in an arc: y is -349 at both ends and -334 at i = 4. Dividing by 8.0
            // keeps x from being cut to whole numbers.
            double x = (-21 + 42 * i / 8.0) * neck.Width + neck.Chest, y = -349 + 15 * Sin(PI * i / 8);
            return [Dab(Oval(x, y, 4.6), Trim.Line), Dab(Oval(x, y, 3.4), WHITE)];
        }),
        Form(Heart(neck.Chest * 1.6, -327, 6.5), Gem, 2.4),
    };

    private static Part Scarf(Neck neck) => new($"{neck.View}/collar/scarf")
    {
        Form(Blob((neck.At(-26), -352), (neck.At(0), -340), (neck.At(26), -352), (neck.At(30), -336), (neck.At(8), -326), Corner(neck.At(0), -306),
            (neck.At(-8), -326), (neck.At(-30), -336)), Gem, 3.2,
            from dot in Places((-18, -338), (-6, -330), (8, -334), (20, -340), (1, -318)) select Dot(neck.At(dot.X), dot.Y, 2.3, WHITE, .95)),
    };

    private static Part Bell(Neck neck) => new($"{neck.View}/collar/bell")
    {
        Band($"M{neck.At(-19)} -350C{neck.At(-10)} -340 {neck.At(10)} -340 {neck.At(19)} -350", 6.5, Gem, 2.25),
        Form(Oval(neck.Chest, -334, 8), Deco, 2.8),
        Line($"M{neck.Chest - 6} -335L{neck.Chest + 6} -335M{neck.Chest} -333L{neck.Chest} -328", 2, Deco.Line),
    };

    private static Part Ruff(Neck neck)
    {
        var edge = new Outline();
        // Seven ovals go into one outline, so the ruff is a single Form. They sink from -338 at
        // the ends to -329 in the middle.
        for (var i = 0; i < 7; i++) edge += Oval(neck.At(-30 + 10 * i), -338 + 9 * Sin(PI * i / 6), 9.5);
        return new($"{neck.View}/collar/ruff") { Form(edge, Trim, 3.2, Dab(Oval(neck.Middle, -350, 40, 12), Trim.Shade, .8)) };
    }
}
