/*
 * Draws eye shadow, lashes, lipstick, blush and a rosy nose as named Parts. For lids, lashes and
 * lips, a table of patterns is crossed with the shapes that Eyes and Mouths supply, and the
 * table's lambda turns one shape into strokes. The names are put together as
 * any/kind/pattern/shape, while cheeks and nose, which depend on no shape, stop after the pattern.
 * Colours such as Eyeshadow, Lash, Lips, Blush and Deco are passed on as dyes. Strokes are added
 * from the lowest layer to the topmost, so their order matters.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>
/// Make-up comes from tables: a pattern, painted on each shape a lid, a lash or a mouth can take. Its colours belong to the tool that is used,
/// so one pattern serves many tools. Main, Trim, Deco and Gem are the tool's too.
/// </summary>
static class MakeUp
{
    /// <summary>
    /// Each read runs the five generators again and builds new Parts, so keep the result rather
    /// than reading this repeatedly.
    /// </summary>
    public static IEnumerable<Part> All => [.. Shadows(), .. Lashes(), .. Lipsticks(), .. Blushes(), .. RosyNose()];

    // ---------- eye shadow ----------

    private delegate IEnumerable<Stroke> LidPattern(Eyes.Lid lid);

    /// <summary>
    /// The name goes into the Part's name, so two entries with the same one would yield Parts that
    /// can't be told apart. Most patterns lay Base first and put their ornaments over it; duo and
    /// rainbow fill the lid with a gradient instead.
    /// </summary>
    private static readonly (string Name, LidPattern Paint)[] lidPatterns =
    [
        ("glitter",
            lid => [Base(lid), .. Along(lid, 7, .45, (x, y, i) => Dab(Star(x, y, i % 2 == 0 ? 7.4 : 4.6, i % 2 == 0 ? 2.6 : 1.6, -90, false, 4), WHITE))]),
        ("duo", lid => [Tinted(lid, Between(-40, 0, 36, 0, (0, Deco), (.45, Deco.Veil(.85)), (.7, Eyeshadow), (1, Eyeshadow)))]),
        ("rainbow", lid => [Tinted(lid, Between(-40, 0, 36, 0, (0, "#ff7f9c"), (.25, "#ffc46b"), (.5, "#f4f08a"), (.72, "#8fe0a8"), (1, "#8fb8ff")))]),
        ("hearts", lid => [Base(lid), .. Along(lid, 5, .42, (x, y, _) => Dab(Heart(x, y, 5.4), Deco))]),
        ("dots", lid => [Base(lid), .. Along(lid, 7, .1, (x, y, i) => Dab(Oval(x, y - 3, i is 0 or 6 ? 2.4 : 3.4), Deco))]),
        ("wing",
            lid => [Base(lid), Brush(Eyeshadow, .95, (-20, lid.Top + 12, .5), (-38, (lid.Top + lid.Brim) / 2 + 4, 13), (-58, lid.Top + 6, .5)),
                Brush(Deco, 1, (-28, lid.Brim - 2, .5), (-44, (lid.Top + lid.Brim) / 2 + 6, 5), (-60, lid.Top + 10, .5))]),
        ("stars", lid => [Base(lid), .. Along(lid, 5, .42, (x, y, i) => Dab(Star(x, y, i == 2 ? 7.4 : 5.4), Deco))]),
    ];

    private static Stroke Tinted(Eyes.Lid lid, Paint paint) => Dab(lid.Outline, paint, .85);
    /// <summary>
    /// The gradient runs down the lid, from Veil(.25) at its top to Veil(.95) at the brim, so the
    /// colour is strongest next to the lashes.
    /// </summary>
    private static Stroke Base(Eyes.Lid lid) =>
        Dab(lid.Outline, Between(0, lid.Top, 0, lid.Brim, (0, Eyeshadow.Veil(.25)), (.4, Eyeshadow.Veil(.8)), (1, Eyeshadow.Veil(.95))));

    /// <summary>A row of small things on the lid, above the eye.</summary>
    /// <param name="depth">0 along its upper edge, 1 along the lashes.</param>
    private static IEnumerable<Stroke> Along(Eyes.Lid lid, int count, double depth, Func<double, double, int, Stroke> draw)
    {
        // height of the lashes in the middle and at the corners of the eye
        var (middle, corner) = lid.Name switch { "closed" => (22, 7), "happy" => (-17, 10), "half" => (-15, 4), _ => (-36, -4) };
        // Count has to be two or more: with one, the division by count - 1 gives NaN coordinates.
        for (var i = 0; i < count; i++)
        {
            // Share runs from -.86 to .86, which puts x between about -33 and 29, short of the
            // corners. Its square bends the row like the lid: with five things on an open lid, the
            // middle one has bend 0 and lies under lid.Top + 3, the first has bend .74 and a lash
            // height of -36 + 32 * .74, about -12. Depth then picks the height between the two
            // curves.
            double share = -.86 + 1.72 * i / (count - 1), bend = share * share, top = lid.Top + 3 + (-8 - lid.Top) * bend;
            yield return draw(-2 + share * 36, top + (middle + (corner - middle) * bend - top) * depth, i);
        }
    }

    /// <summary>
    /// One Part for each pair of pattern and lid shape, so a new lid shape is covered without
    /// touching the table.
    /// </summary>
    private static IEnumerable<Part> Shadows() =>
        from pattern in lidPatterns from lid in Eyes.LidShapes select new Part($"any/eyeshadow/{pattern.Name}/{lid.Name}") { pattern.Paint(lid) };

    // ---------- lashes ----------

    /// <summary>One lash: it stands at a place of the lid's edge and points away from the eye.</summary>
    /// <param name="share">From the inner corner, 0, to the outer one, 1.</param>
    private delegate IEnumerable<Stroke> LashPattern(double x, double y, double turn, double share);

    /// <summary>
    /// Lengths grow with share, so lashes get longer towards the outer corner: those of "long" go
    /// from 15 to 24. Stars and pearls are drawn round the origin and then moved to the end of
    /// their lash.
    /// </summary>
    private static readonly (string Name, int Count, LashPattern Paint)[] lashPatterns =
    [
        ("long", 8, (x, y, turn, share) => [Hair(x, y, turn, 15 + 9 * share, 5)]),
        ("doll", 6, (x, y, turn, share) => [Hair(x, y, turn, 19 + 5 * share, 7.4)]),
        ("stars", 5, (x, y, turn, share) => [Hair(x, y, turn, 16 + 7 * share, 4.6), Dab(Star(0, 0, 6.4).Moved(Around(x, y, 17 + 7 * share, turn)), Deco)]),
        ("feathers", 6, (x, y, turn, share) => [Leaf(x, y, 14 + 9 * share, 6.4, turn, Main, false)]),
        ("pearls", 7, (x, y, turn, share) => [Hair(x, y, turn, 13 + 7 * share, 4.6), Dab(Oval(0, 0, 3.6).Moved(Around(x, y, 13 + 7 * share, turn)), Deco)]),
    ];

    private static Stroke Hair(double x, double y, double turn, double length, double width)
    {
        // The middle is turned 5 degrees one way and the tip 5 the other, which curves the lash.
        // It also tapers: a length of 24 and a width of 5 give a middle 13.2 out and 3.3 wide, and
        // a tip of .5.
        var (mx, my) = Around(x, y, length * .55, turn + 5);
        var (tx, ty) = Around(x, y, length, turn - 5);
        return Brush(Lash, 1, (x, y, width), (mx, my, width * .66), (tx, ty, .5));
    }

    /// <summary>Put on over her own lashes, so her own are drawn too, in the colour of the mascara.</summary>
    private static IEnumerable<Part> Lashes()
    {
        foreach (var (name, count, paint) in lashPatterns)
            foreach (var lid in Eyes.LashLines)
            {
                // Her own lashes go in first, so that the pattern lies over them.
                var part = new Part($"any/lashes/{name}/{lid.Name}") { Eyes.OwnLashes(lid) };
                var edge = Fine(lid.Line, 6);
                for (var i = 0; i < count; i++)
                {
                    // The 1.0 forces a fractional division; with whole numbers share would stay 0
                    // until the last lash.
                    var share = i / (count - 1.0);
                    // Lashes stand only on the stretch from 30 to 92 percent of the edge, counted
                    // in points. With 61 points and a share of .5, .61 * 60 = 36.6 is cut to index
                    // 36.
                    var (x, y, _) = edge[(int)((.3 + .62 * share) * (edge.Length - 1))];
                    // away from a point inside the eye, or above a closed one
                    var turn = Atan2(y - (lid.IsShut ? -34 : lid.Name == "open" ? 8 : 30), x - 2) * 180 / PI;
                    // Lashes point down on a shut eye and up on the others, so the sign has to
                    // change for both to lean the same way, towards smaller x: straight down, 90,
                    // becomes 98, and straight up, -90, becomes -98.
                    part.Add(paint(x, y, turn + (lid.IsShut ? 8 : -8), share));
                }
                yield return part;
            }
    }

    // ---------- lips ----------

    private delegate IEnumerable<Stroke> LipPattern(Mouths.Lip lip, bool isUpper);

    /// <summary>
    /// A pattern is called separately for upper and lower lips. That lets duo give them different
    /// colours and hearts leave the upper one plain.
    /// </summary>
    private static readonly (string Name, LipPattern Paint)[] lipPatterns =
    [
        ("cream", (lip, _) => [Full(lip, Lips)]),
        ("gloss", (lip, isUpper) => [Full(lip, Lips), Shine(lip, isUpper, .95)]),
        ("glitter", (lip, isUpper) => [Full(lip, Lips), .. Sprinkled(lip, 3, (x, y, i) => Dab(Star(x, y, i == 1 ? 4 : 3, 1.2, -90, false, 4), WHITE))]),
        ("duo", (lip, isUpper) => [Full(lip, isUpper ? Lips : Deco), Shine(lip, isUpper, .7)]),
        ("blend", (lip, isUpper) => [Full(lip, Between(-26, 0, 26, 0, (0, Lips), (.5, Deco), (1, Lips))), Shine(lip, isUpper, .6)]),
        ("hearts", (lip, isUpper) => [Full(lip, Lips), .. isUpper ? [] : Sprinkled(lip, 3, (x, y, _) => Dab(Heart(x, y, 3), Deco))]),
    ];

    /// <summary>
    /// Widths below 1 are kept so that the ends stay pointed: .5 remains .5, whereas 4 grows to 7.
    /// </summary>
    private static Stroke Full(Mouths.Lip lip, Paint paint) =>
        Dab(Strand([.. lip.Points.Select(p => (p.X * 1.03, p.Y, p.Width < 1 ? p.Width : p.Width * 1.5 + 1))]), paint);

    private static Stroke Shine(Mouths.Lip lip, bool isUpper, double opacity)
    {
        // The highlight sits at the middle point of the lip, raised by a fifth of the lip's own
        // width, before Full thickens it.
        var (x, y, width) = lip.Points[lip.Points.Length / 2];
        return Dab(Oval(x - (isUpper ? 5 : 3), y - width * .2, isUpper ? 3 : 5, 1.5, isUpper ? -12 : 0), WHITE, opacity);
    }

    private static IEnumerable<Stroke> Sprinkled(Mouths.Lip lip, int count, Func<double, double, int, Stroke> draw)
    {
        var line = Fine(lip.Points, 8);
        // Spreads the things between 20 and 80 percent of the line, so three land at .2, .5 and
        // .8, clear of the corners. Count has to be at least two here as well.
        return from i in Enumerable.Range(0, count) let at = line[(int)((.2 + .6 * i / (count - 1)) * (line.Length - 1))] select draw(at.X, at.Y, i);
    }

    /// <summary>An open mouth has its lips round it. In a closed one they lie above and below its line.</summary>
    private static IEnumerable<Part> Lipsticks()
    {
        foreach (var (name, paint) in lipPatterns)
            foreach (var mouth in Mouths.Shapes)
            {
                var part = new Part($"any/lips/{name}/{mouth.Name}");
                // Having an upper lip is what marks a mouth as open. Its first upper lip and all
                // its lower ones are painted as they are.
                if (mouth.Upper.Length > 0)
                {
                    part.Add(paint(mouth.Upper[0], true));
                    part.Add(mouth.Lower.SelectMany(lip => paint(lip, false)));
                }
                else
                {
                    // A closed mouth has to have a line, from which the upper lip is made by
                    // narrowing it to 86 percent and raising it by 2.6.
                    var line = mouth.Line[0];
                    part.Add(paint(Wider(line, .86, -2.6, 1), true));
                    // A line of more than five points takes its lower lip from Mouths, so such a
                    // shape needs at least one entry in Lower. A shorter line is itself narrowed
                    // and moved down by 4.
                    part.Add(paint(line.Points.Length > 5 ? Wider(mouth.Lower[0], 1.5, -3, 1.5) : Wider(line, .72, 4, 1.1), false));
                    // Drawn last, or the lips would cover the line between them.
                    part.Add(Brush(Lips.Line, .9, Wider(line, .94, 0, .42).Points));
                }
                yield return part;
            }
    }

    /// <summary>
    /// X is scaled about 0, so lips have to be centred there. The end points get a width of .5
    /// whatever thick is, which Full then leaves alone.
    /// </summary>
    private static Mouths.Lip Wider(Mouths.Lip lip, double wide, double down, double thick) =>
        new([.. lip.Points.Select((p, i) => (p.X * wide, p.Y + down, i == 0 || i == lip.Points.Length - 1 ? .5 : p.Width * thick))]);

    // ---------- blush ----------

    private static Stroke Cloud(double strength = 1) => Cloud(0, 0, 25, 18, Blush, strength);

    /// <summary>
    /// The colour falls to nothing at the rim, so the oval shows no edge. A strength of .8 starts
    /// the centre at .68 and passes .4 halfway out.
    /// </summary>
    private static Stroke Cloud(double x, double y, double wide, double high, Dye color, double strength = 1) =>
        Dab(Oval(x, y, wide, high), Around(x, y, wide, high, (0, color.Veil(.85 * strength)), (.5, color.Veil(.5 * strength)), (1, color.Veil(0))));

    /// <summary>
    /// These are drawn round (0, 0), not at a cheek's place on the face.
    /// </summary>
    private static IEnumerable<Part> Blushes()
    {
        yield return new("any/cheek/fresh") { Cloud() };
        yield return new("any/cheek/heart") { Dab(Heart(0, 0, 17), Blush, .75), Glint(-6, -6, 4, 2.4, -30, .7) };
        yield return new("any/cheek/sparkle")
        {
            Cloud(),
            from spark in Spots((-10, -5, 5), (7, -8, 4), (2, 5, 6), (15, 3, 4), (-15, 6, 3.4))
            select Dab(Star(spark.X, spark.Y, spark.Size, spark.Size * .34, -90, false, 4), WHITE, .95),
        };
        // Thirteen points wind outwards from radius 2 to 15.8, .75 radians apart, which makes
        // nearly one and a half turns, slightly flattened. The first and last are thin to give
        // pointed ends.
        yield return new("any/cheek/swirl")
        {
            Dab(Strand([.. from i in Enumerable.Range(0, 13) let r = 2 + i * 1.15 select (Cos(i * .75) * r, Sin(i * .75) * r * .85, i is 0 or 12 ? .5 : 4.4)]),
                Blush, .8),
        };
        yield return new("any/cheek/freckles")
        {
            Cloud(.8),
            from dot in Spots((-12, -2, 2.4), (-3, -6, 2.6), (6, -1, 2.4), (14, -5, 2.2), (-6, 5, 2.4), (8, 7, 2.2))
            select Dab(Oval(dot.X, dot.Y, dot.Size), Deco),
        };
        yield return new("any/cheek/sunset") { Cloud(-6, -3, 18, 15, Deco), Cloud(9, 4, 18, 14, Blush) };
        yield return new("any/cheek/stars") { Cloud(.6), Dab(Star(-6, 0, 10), Deco), Dab(Star(10, -6, 6), Deco), Dab(Star(9, 8, 5), Deco) };
        // Five petals stand 72 degrees apart, beginning at the top. Their centres are about 8.7
        // from one another and their radius is 5.4, so neighbours overlap and form a closed flower
        // round the middle dot.
        yield return new("any/cheek/petals")
        {
            Cloud(.5), from i in Enumerable.Range(0, 5) let at = Around(0, 0, 7.4, i * 72 - 90) select Dab(Oval(at.X, at.Y, 5.4), Blush),
            Dab(Oval(0, 0, 3.6), Deco),
        };
    }

    /// <summary>Her nose with a touch of the same colour.</summary>
    private static IEnumerable<Part> RosyNose()
    {
        // The glow comes first, because the nose's line and its light spot would otherwise be
        // tinted by it.
        yield return new("any/nose/rosy")
        {
            Dab(Oval(0, -2, 13, 9), Around(0, -2, 13, 9, (0, Blush.Veil(.7)), (1, Blush.Veil(0)))), Brush(Skin.Line, .8, (-6, 1, .5), (-1, 5, 3.2), (6, 2, .5)),
            Dab(Oval(-1, -5, 4.5, 3.5), Skin.Light, .7),
        };
    }
}
