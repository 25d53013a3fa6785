/*
 * Draws glasses, earrings and necklaces as named parts, each a list of strokes in which a later
 * stroke lies over an earlier one. All joins three generators: glasses and earrings are made once,
 * necklaces once for each neck in Collars.Necks. Glasses hand a lens shape to Jewellery.Glasses,
 * earrings are drawn round the lobe, and necklaces take their places from the neck they are given.
 * Nothing is kept between calls, so each reading of All builds the parts anew.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Prints;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Glasses, earrings and necklaces.</summary>
static class Trinkets
{
    public static IEnumerable<Part> All => [.. Glasses(), .. Earrings(), .. Collars.Necks.SelectMany(Necklaces)];

    /// <summary>
    /// Each lens is a function of its place x and of narrow, a factor on its width. A shape made
    /// round 0,0 is scaled first and only then moved, so that narrowing changes the lens and not
    /// its place. Cat and butterfly are lopsided: for x below 0 a negative factor mirrors them, so
    /// that their tips point outward on both sides.
    /// </summary>
    private static IEnumerable<Part> Glasses()
    {
        var dusk = Between(0, -490, 0, -404, (0, Gem.Dark), (1, Deco));
        return
        [
            .. Jewellery.Glasses("star", (x, narrow) => Star(0, 0, 56, 31).Scaled(narrow, 1).Moved(x, -444)),
            .. Jewellery.Glasses("cat",
                (x, narrow) =>
                    Blob(Corner(-44, -26), (-8, -30), (26, -32), Corner(52, -44), (46, 6), (16, 34), (-24, 32), (-46, 8)).Scaled(x < 0 ? -narrow : narrow, 1)
                    .Moved(x, -446)),
            .. Jewellery.Glasses("flower", (x, narrow) => Bloom.Scaled(narrow, 1).Moved(x, -446), Deco, .28),
            .. Jewellery.Glasses("sun",
                (x, narrow) => Blob(.7, (-42, -32), (42, -32), (46, 0), (28, 34), (-28, 34), (-46, 0)).Scaled(narrow, 1).Moved(x, -446), dusk, .5),
            .. Jewellery.Glasses("tinted", (x, narrow) => Oval(x, -446, 45 * narrow, 36), Between(0, -486, 0, -410, (0, Deco), (1, Trim)), .5),
            .. Jewellery.Glasses("butterfly",
                (x, narrow) =>
                    Blob((-42, -8), (-40, -36), (-16, -40), Corner(2, -24), (22, -44), (54, -42), (52, -10), Corner(42, 0), (44, 26), (18, 34), Corner(2, 20),
                        (-16, 32), (-36, 22)).Scaled(x < 0 ? -narrow : narrow, 1)
                        .Moved(x, -446),
                Trim, .4),
            .. Jewellery.Glasses("goggles",
                (x, narrow) => Blob(.8, (-48, -34), (48, -34), (54, 0), (46, 36), (-46, 36), (-54, 0)).Scaled(narrow, 1).Moved(x, -446),
                Between(0, -480, 0, -410, (0, Trim), (1, WHITE)), .34),
        ];
    }

    /// <summary>Five round petals in one line.</summary>
    private static Outline Bloom
    {
        get
        {
            List<Knot> points = [];
            // The turns are -90, -18, 54, 126 and 198; 270 would repeat the first petal. Each
            // petal starts with a notch at radius 38, half a step (36 degrees) before its middle,
            // then swells through 52 and 55 and back to 52.
            for (var turn = -90; turn < 270; turn += 72) points.AddRange(
                [Corner(Around(0, 0, 38, turn - 36)), Around(0, 0, 52, turn - 20), Around(0, 0, 55, turn), Around(0, 0, 52, turn + 20)]);
            return Blob([.. points]);
        }
    }

    /// <summary>They hang from the lobe at 0,0.</summary>
    private static IEnumerable<Part> Earrings()
    {
        // Where the hook comes first the pendant lies over it; in the hoop and the cherries it
        // comes last of the larger shapes and covers them.
        Stroke hook = Form(Oval(0, 2, 4.5), Deco, 2.6);
        yield return new("any/earring/hoop") { Line(Oval(0, 21, 15, 17), 8, Deco.Line), Line(Oval(0, 21, 15, 17), 4, Deco), hook, Dot(0, 38, 4.4, Gem) };
        yield return new("any/earring/star") { hook, Form(Star(0, 21, 15, 7), Deco, 3, Dab(Star(-1, 20, 9, 4), Deco.Light)) };
        yield return new("any/earring/heart") { hook, Form(Heart(0, 20, 13), Gem, 3, Glint(-5, 16, 3, 2, -30)) };
        yield return new("any/earring/cherries") { Cherries(15).Select(stroke => stroke.Moved(-2, 18)), hook };
        yield return new("any/earring/butterfly") { hook, Butterfly(16).Select(stroke => stroke.Moved(0, 20)) };
        yield return new("any/earring/feather")
        {
            hook,
            Form(Blob(Corner(0, 8), (9, 24), (5, 44), Corner(0, 52), (-7, 42), (-9, 24)), Main, 2.8,
                Brush(Main.Light, .9, (0, 12, 1), (0, 30, 2.4), (0, 48, .5))),
            Dot(0, 10, 3.4, Gem),
        };
    }

    private static IEnumerable<Part> Necklaces(Collars.Neck neck)
    {
        // beads on a bow round the neck, from one side to the other
        (double X, double Y) Bead(int i, int count, double wide, double sag)
        {
            // share runs from 0 to 1, so that both ends get a bead. count must be at least 2: with
            // 1 this is 0 / 0, which gives NaN.
            var share = (double)i / (count - 1);
            // With count 11, wide 27 and sag 24, bead 0 lies at -27 * Width + Chest, -348 and bead
            // 5, at share .5, lies at Chest, -324.
            return ((-wide + 2 * wide * share) * neck.Width + neck.Chest, -348 + sag * Sin(PI * share));
        }
        string at = $"{neck.View}/collar/";
        // Pendants are shifted half as far again as the bow of beads, whose middle is at Chest;
        // with a Chest of 0 both hang at 0.
        var x = neck.Chest * 1.5;

        yield return new(at + "candy")
        {
            from i in Enumerable.Range(0, 11) let bead = Bead(i, 11, 27, 24)
            select Form(Oval(bead.X, bead.Y, 5.6, 6.2), (i % 4) switch { 0 => Gem, 1 => Trim, 2 => Main, _ => Deco }, 2.2),
        };
        yield return new(at + "choker")
        {
            Band($"M{neck.At(-19)} -350C{neck.At(-10)} -341 {neck.At(10)} -341 {neck.At(19)} -350", 7, Main, 2),
            Ornament(x, -332, Dab(Heart(0, 0, 9), Main.Line), Dab(Heart(0, 0, 6.4), Gem)),
        };
        // All dark dots are laid down before the light ones. At a Width of 1 the beads near the
        // middle are about 3.7 apart but 5.6 across, so a dark dot drawn later would cover part of
        // its light neighbour.
        yield return new(at + "locket")
        {
            from i in Enumerable.Range(0, 15) let bead = Bead(i, 15, 26, 28) select Dab(Oval(bead.X, bead.Y, 2.8), Deco.Line),
            from i in Enumerable.Range(0, 15) let bead = Bead(i, 15, 26, 28) select Dab(Oval(bead.X, bead.Y, 1.8), Deco),
            Form(Heart(x, -310, 12), Deco, 3, Dab(Heart(x, -311, 6.5), Gem)),
        };
        yield return new(at + "garland")
        {
            from i in Enumerable.Range(0, 8) let bead = Bead(i, 8, 36, 38)
            from stroke in Flower(bead.X, bead.Y - 2, 10.5, (i % 3) switch { 0 => Main, 1 => Gem, _ => Trim })
            select stroke,
        };
        // The cord is drawn twice on one path, 4 wide and then 2, which leaves a dark edge of 1 on
        // either side; change both paths together.
        yield return new(at + "shell")
        {
            Line($"M{neck.At(-25)} -348Q{x} -300 {neck.At(25)} -348", 4, Main.Line), Line($"M{neck.At(-25)} -348Q{x} -300 {neck.At(25)} -348", 2, Main),
            Form(Blob(Corner(x, -306), (x - 13, -318), (x - 10, -328), (x, -332), (x + 10, -328), (x + 13, -318)), Trim, 2.8,
                from rib in new[] { -6, 0, 6 } select Line(Straight(x, -307, x + rib, -332), 1.8, Trim.Shade)),
            Sides.Select(s => Form(Oval(x + s * 17 * neck.Width, -328, 4.4), "#fffaf4", Trim.Line, 2)),
        };
        yield return new(at + "star")
        {
            Line($"M{neck.At(-25)} -348Q{x} -296 {neck.At(25)} -348", 4, Deco.Line), Line($"M{neck.At(-25)} -348Q{x} -296 {neck.At(25)} -348", 2, Deco),
            Form(Star(x, -312, 14, 6.6), Deco, 3, Dab(Oval(x, -311, 4), Gem)),
        };
        yield return new(at + "bandana")
        {
            Form(Blob((neck.At(-28), -351), (neck.At(0), -340), (neck.At(28), -351), (neck.At(33), -334), Corner(x + 4, -296), (neck.At(-33), -334)), Main, 3.2,
                from dot in Places((-20, -338), (-6, -332), (8, -336), (22, -340), (0, -318), (-9, -322), (10, -322))
                select Dot(neck.At(dot.X) + neck.Chest * .3, dot.Y, 2.6, Trim)),
        };
    }
}
