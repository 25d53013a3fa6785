/*
 * Builds the pictures of the make-up tools as Parts made of strokes, under icon/ names for the
 * list and hand/ names for what is held. All feeds the pattern names to the builders, which choose
 * their paint by pattern and take small marks from Sprinkle. InHand leads from an icon's name to a
 * hand part by text alone, so its results must match the names that ShadowBrush, Wand, GlossWand
 * and PowderBrush give. Strokes added later lie over earlier ones, so their order inside a part
 * matters.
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
/// What she makes herself up with, as the list shows it: brush, mascara, lipstick, powder, paint pot.
/// The tip has the colour and the pattern of what it leaves behind.
/// </summary>
static class Tools
{
    /// <summary>
    /// Builds new parts on every read. The last row holds the parts that InHand can name, so its
    /// three eyeshadow patterns must cover what InHand returns: icon/eyeshadow-hearts splits into
    /// "eyeshadow" and "hearts" and gives hand/eyeshadow-soft, while duo and rainbow keep their own
    /// brush. A name without a match, such as icon/skin or icon/lipstick-cream, gives null.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. new[] { "soft", "glitter", "duo", "rainbow", "hearts", "dots", "wing", "stars" }.Select(Shadow),
        .. new[] { "default", "long", "doll", "stars", "feathers", "pearls" }.Select(Mascara),
        .. new[] { "cream", "gloss", "glitter", "duo", "blend", "hearts" }.Select(Lipstick),
        .. new[] { "fresh", "heart", "sparkle", "swirl", "freckles", "sunset", "stars", "petals" }.Select(Powder), Swatch(),
        .. new[] { "soft", "duo", "rainbow" }.Select(ShadowBrush), Wand(), GlossWand(), PowderBrush(),
    ];

    /// <summary>What of a tool she holds in her hand, if it is not all of it.</summary>
    public static string? InHand(string icon) => icon[(icon.IndexOf('/') + 1)..].Split('-') switch
    {
        ["eyeshadow", var pattern] => $"hand/eyeshadow-{(pattern is "duo" or "rainbow" ? pattern : "soft")}",
        ["mascara", _] => "hand/mascara",
        ["lipstick", "gloss"] => "hand/gloss",
        ["blush", _] => "hand/blush",
        _ => null,
    };

    /// <summary>
    /// Fixed colours for the tools themselves, each fill with the colour of its outline. What a
    /// tool leaves behind is painted with dyes such as Eyeshadow, Lips and Blush instead.
    /// </summary>
    private const string GOLD = "#f5c45a", GOLD_LINE = "#8a5a1c", SHELL = "#fff4ee", SHELL_LINE = "#a0607c", HANDLE = "#c39af2", HANDLE_LINE = "#5a3690";

    /// <summary>
    /// The gradient runs from side to side, light to dark, so a flat outline looks like a round
    /// metal sleeve.
    /// </summary>
    private static Stroke Metal(Outline outline, double line = 3) =>
        Form(outline, GOLD, GOLD_LINE, line, Tint(Slant(0, 0, 1, 0, (0, "#fff0b8"), (.4, GOLD), (1, "#d98f2c"))));

    /// <summary>
    /// Marks placed round the centre (x, y), with offsets and radii as fractions of size, so one
    /// pattern fits pot, lipstick and powder. With the eyeshadow's (0, 12, 26), the first glitter
    /// spark lands at (-13, 4.2) with a radius of 8.84. The petals stand 72 degrees apart, starting
    /// at the top; the swirl's 13 points widen from .08 to .74 of size and thin out at both ends. A
    /// pattern without a case, such as soft or duo, gives an empty list, so callers can spread the
    /// result unchecked.
    /// </summary>
    private static IEnumerable<Stroke> Sprinkle(string pattern, double x, double y, double size) => pattern switch
    {
        "glitter" or "sparkle" =>
            from spark in Spots((-.5, -.3, .34), (.3, -.5, .24), (.1, .2, .4), (.6, .1, .22), (-.3, .5, .26))
            select Dab(Star(x + spark.X * size, y + spark.Y * size, spark.Size * size, spark.Size * size * .34, -90, false, 4), WHITE),
        "hearts" or "heart" => [Dab(Heart(x, y, size * .55), pattern == "heart" ? WHITE : Deco)],
        "stars" => [Dab(Star(x, y, size * .7), Deco)],
        "dots" or "freckles" =>
            from dot in Places((-.5, -.2), (0, -.45), (.5, -.2), (-.25, .3), (.25, .3)) select Dab(Oval(x + dot.X * size, y + dot.Y * size, size * .15), Deco),
        "petals" =>
        [
            .. from i in Enumerable.Range(0, 5) let at = Around(x, y, size * .42, i * 72 - 90) select Dab(Oval(at.X, at.Y, size * .3), WHITE),
            Dab(Oval(x, y, size * .2), Deco),
        ],
        "swirl" =>
        [
            Dab(
                Strand(
                    [
                        .. from i in Enumerable.Range(0, 13) let r = size * (.08 + i * .055)
                           select (x + Cos(i * .75) * r, y + Sin(i * .75) * r, i is 0 or 12 ? .5 : size * .17),
                    ]),
                WHITE, .9),
        ],
        _ => [],
    };

    /// <summary>
    /// Fill and outline for one eyeshadow pattern, used by both the icon and the brush in her hand
    /// so that the two match. In duo, two stops share the place .5, which makes a hard edge between
    /// the colours instead of a blend. Rainbow has no single dye to take a line from, so it borrows
    /// SHELL_LINE.
    /// </summary>
    private static (Paint Paint, Paint Line) ShadowPaint(string pattern) => pattern switch
    {
        "duo" => (Slant(0, 0, 1, 0, (0, Deco), (.5, Deco), (.5, Eyeshadow), (1, Eyeshadow)), Eyeshadow.Line),
        "rainbow" => (Slant(0, 0, 1, 0, (0, "#ff7f9c"), (.25, "#ffc46b"), (.5, "#f4f08a"), (.75, "#8fe0a8"), (1, "#8fb8ff")), SHELL_LINE),
        _ => (Eyeshadow, Eyeshadow.Line),
    };

    /// <summary>A brush beside its little pot.</summary>
    private static Part Shadow(string pattern)
    {
        (Paint paint, Paint line) = ShadowPaint(pattern);
        // The pot comes first, then the brush from handle to tip, so the brush lies over the pot
        // and the metal covers the joint with the handle. Pan and tip share the paint, but only
        // the pan gets the sprinkled marks.
        return new($"icon/eyeshadow-{pattern}")
        {
            Form(Oval(0, 14, 46), SHELL, SHELL_LINE, 3.4, Dab(Oval(0, 24, 44, 38), "#f0d4dc", .6)),
            Form(Oval(0, 12, 33), paint, line, 2.6, [Tint(paint), .. Sprinkle(pattern, 0, 12, 26), Dab(Oval(-14, -4, 9, 5, -30), WHITE, .6)]),
            Form(Strand((62, 44, 9), (34, 2, 10), (18, -22, 8)), HANDLE, HANDLE_LINE, 3), Metal(Strand((20, -20, 11), (10, -34, 12))),
            Form(Blob((18, -38), (12, -62), Corner(-6, -74), (-8, -54), (2, -32)), paint, line, 3, Tint(paint)),
        };
    }

    /// <summary>
    /// Makes the open tube and the wand for every pattern, then adds the bristles and last the
    /// extras that tell the patterns apart.
    /// </summary>
    private static Part Mascara(string pattern)
    {
        // The wand is one path drawn twice, 8 wide in the dark line and 4 wide in gold, which
        // leaves a dark edge of 2 on each side.
        var part = new Part($"icon/mascara-{pattern}")
        {
            Form(Strand((30, 62, 24), (18, 10, 24)), Lash, 3.4, Brush(Lash.Light, .8, (22, 56, .5), (12, 16, 5), (12, 10, .5))),
            Metal(Strand((18, 12, 24), (16, 2, 23))), Line(Straight(14, 2, 0, -62), 8, Lash.Line), Line(Straight(14, 2, 0, -62), 4, GOLD),
        };
        // Nine slanted bristles from y -22 to -65.2. The factor .21 follows the slope of the wand,
        // which moves 14 across in 64 down, so x goes from about 9 to 0; move the wand's ends and
        // this formula has to change too.
        part.Add(
            from i in Enumerable.Range(0, 9) let y = -22 - i * 5.4 let x = 9.5 + (y + 20) * .21 select Line(Straight(x - 11, y + 3, x + 11, y - 3), 4, Lash));
        // In doll and long, the roots stand closer together than the tips, so the lashes fan out:
        // for long 7 apart against 9. The Abs term sets the outer roots lower along the curve of
        // the lid, at y 18 against 14.8 in the middle. The pearls name their type arguments
        // because a collection expression has no type to infer from.
        part.Add(pattern switch
        {
            "stars" => [Form(Star(-30, -30, 17), Deco, 3), Form(Star(-36, 6, 11), Deco, 3)],
            "feathers" => [Leaf(-12, 34, 56, 22, -122, Main, false), Leaf(-8, 40, 40, 17, -160, Main, false)],
            "pearls" =>
                Spots((-28, -34, 10), (-38, -8, 8), (-28, 16, 9))
                    .SelectMany<(double X, double Y, double Size), Stroke>(pearl =>
                    [
                        Form(Oval(pearl.X, pearl.Y, pearl.Size), Deco, 2.8), Glint(pearl.X - 3, pearl.Y - 3, 2.6, 2),
                    ]),
            "doll" =>
            [
                Brush(Lash, 1, (-50, 26, 2), (-32, 10, 9), (-12, 14, 6), (-2, 26, .5)),
                .. from i in Enumerable.Range(0, 4)
                   select Brush(Lash, 1, (-44 + i * 11, 14 + Abs(i - 1.5) * 2, 7), (-50 + i * 11, 2, 4), (-54 + i * 12, -10, .5)),
            ],
            "long" =>
            [
                Brush(Lash, 1, (-50, 26, 2), (-32, 10, 7), (-12, 14, 5), (-2, 26, .5)),
                .. from i in Enumerable.Range(0, 6)
                   select Brush(Lash, 1, (-45 + i * 7, 14 + Abs(i - 2.5) * 1.6, 5), (-52 + i * 8, -2, 3), (-58 + i * 9, -18, .5)),
            ],
            _ => [],
        });
        return part;
    }

    /// <summary>The bullet of a stick, or a bottle of gloss.</summary>
    private static Part Lipstick(string pattern)
    {
        // Duo doubles the stop at .5 for a hard edge, while blend runs softly down from Deco to
        // Lips.
        Paint paint = pattern switch
        {
            "duo" => Slant(0, 0, 1, 0, (0, Lips), (.5, Lips), (.5, Deco), (1, Deco)), "blend" => Down((0, Deco), (1, Lips)), _ => Lips,
        };
        // Gloss is a bottle rather than a stick, so it returns early. It is also the one lipstick
        // for which InHand names a separate part, the wand from GlossWand.
        if (pattern == "gloss")
            return new("icon/lipstick-gloss")
            {
                Form(Blob(.5, (-19, -6), (19, -6), (21, 58), (-21, 58)), Lips, 3.4, Dab(Blob(.5, (-21, 44), (21, 44), (21, 62), (-21, 62)), Lips.Shade, .8),
                    Brush(WHITE, .9, (-12, 0, .5), (-12, 24, 6), (-12, 44, .5)), Dab(Oval(8, 14, 3.4), WHITE, .7), Dab(Oval(4, 32, 2.4), WHITE, .7)),
                Metal(Blob(.5, (-15, -64), (15, -64), (16, -6), (-16, -6)), 3.4), Form(Heart(0, -34, 8), SHELL, GOLD_LINE, 2),
            };
        // Each piece overlaps the one before: the bullet reaches down to y 6, the metal covers it
        // from -4 to 20, and the case begins at 18. This hides the open ends.
        return new($"icon/lipstick-{pattern}")
        {
            Form(Blob(Corner(-14, 6), Corner(-14, -38), (-4, -60), Corner(14, -68), Corner(14, 6)), paint, Lips.Line, 3.4,
            [
                Tint(paint), Dab(Blob(Corner(-14, -38), (-2, -58), Corner(14, -68), (6, -46)), WHITE, .35),
                Brush(WHITE, .7, (-8, -30, .5), (-8, -14, 4), (-8, 0, .5)), .. Sprinkle(pattern, 2, -24, 15),
            ]),
            Metal(Blob(.5, (-18, -4), (18, -4), (18, 20), (-18, 20)), 3.4),
            Form(Blob(.5, (-23, 18), (23, 18), (23, 62), (-23, 62)), SHELL, SHELL_LINE, 3.4, Dab(Facet((8, 10), (30, 10), (30, 70), (8, 70)), "#f0cad6", .7)),
            Form(Heart(0, 40, 9), Lips, 2.2),
        };
    }

    /// <summary>A brush beside its powder.</summary>
    private static Part Powder(string pattern)
    {
        // Only sunset has its own paint, a diagonal blend; the other patterns differ by what
        // Sprinkle adds.
        Paint paint = pattern == "sunset" ? Slant(0, 0, 1, 1, (0, Deco), (1, Blush)) : Blush;
        // The brush is the one from PowderBrush, shrunk to four fifths, turned and moved aside, so
        // a change there shows here too. The marks are centred at x -22 rather than the pan's -16,
        // further from the brush.
        return new($"icon/blush-{pattern}")
        {
            Form(Oval(-16, 16, 52, 46), SHELL, SHELL_LINE, 3.4, Dab(Oval(-16, 30, 50, 36), "#f0d4dc", .7)),
            Form(Oval(-16, 12, 39, 33), paint, Blush.Line, 2.6, [Tint(paint), .. Sprinkle(pattern, -22, 12, 25), Dab(Oval(-34, -4, 10, 5, -30), WHITE, .5)]),
            PowderBrush().Select(static stroke => stroke.Bent(static (x, y) => (x * .8, y * .8)).Turned(16).Moved(42, -6)),
        };
    }

    // ---- in her hand, with the tip up

    private static Stroke Handle(double top, double width) => Handle(top, width, HANDLE, HANDLE_LINE);

    /// <summary>
    /// Runs from the end at y 88 up to top, widest 34 below top: with top 0 and width 13 it is 9.1,
    /// then 13, then 11.18 wide. Keep top under 38, or the highlight's middle point passes its
    /// first at y 72 and the stroke doubles back.
    /// </summary>
    private static Stroke Handle(double top, double width, Paint fill, Paint line) =>
        Form(Strand((0, 88, width * .7), (0, top + 34, width), (0, top, width * .86)), fill, line, 3.4, Brush(WHITE, .7, (-width * .36, 72, .5), (-width * .42, top + 34, 3), (-width * .36, top + 12, .5)));

    /// <summary>
    /// Needed only for the patterns that InHand keeps apart; the others share the soft brush.
    /// </summary>
    private static Part ShadowBrush(string pattern)
    {
        (Paint paint, Paint line) = ShadowPaint(pattern);
        // The metal spans y -16 to 8, so it covers the handle's top at 0, and the bristles start
        // at its upper edge.
        return new($"hand/eyeshadow-{pattern}")
        {
            Handle(0, 13), Metal(Blob(.5, (-12, -16), (12, -16), (14, 8), (-14, 8)), 3.4),
            Form(Blob((11, -16), (18, -42), (12, -64), Corner(0, -84), (-12, -64), (-18, -42), (-11, -16)), paint, line, 3.4, Tint(paint), Brush(WHITE, .6, (-8, -28, .5), (-9, -46, 4), (-4, -64, .5))),
        };
    }

    /// <summary>
    /// Eleven bristles from y -24 to -78, with a half width of 13 in the middle and 9 at both ends,
    /// so the brush bulges. Handle and metal come afterwards to cover the foot of the wand.
    /// </summary>
    private static Part Wand() => new("hand/mascara")
    {
        Line(Straight(0, 8, 0, -80), 8, Lash.Line), Line(Straight(0, 8, 0, -80), 4, GOLD),
        from i in Enumerable.Range(0, 11) let y = -24 - i * 5.4 let half = 13 - Abs(i - 5) * .8 select Line(Straight(-half, y + 3, half, y - 3), 4.4, Lash),
        Handle(16, 15, Lash, Lash.Line), Metal(Blob(.5, (-15, 4), (15, 4), (15, 22), (-15, 22)), 3.4),
    };

    /// <summary>
    /// The coloured tip goes over the upper end of the stem and the metal grip over its foot, so
    /// the stem shows only between them.
    /// </summary>
    private static Part GlossWand() => new("hand/gloss")
    {
        Line(Straight(0, 4, 0, -54), 10, SHELL_LINE), Line(Straight(0, 4, 0, -54), 5, SHELL),
        Form(Strand((0, -42, 8), (0, -62, 12), (0, -82, 7)), Lips, 3.4, Brush(WHITE, .8, (-4, -50, .5), (-4, -62, 3.4), (-2, -74, .5))),
        Metal(Blob(.5, (-15, 2), (15, 2), (17, 72), (-17, 72)), 3.4), Form(Heart(0, 38, 9), SHELL, GOLD_LINE, 2),
    };

    /// <summary>
    /// Also drawn small in the Powder icon. The oval of Blush is wider than the head and reaches
    /// above it, so it belongs among the inner strokes of the Form and not beside it.
    /// </summary>
    private static Part PowderBrush() => new("hand/blush")
    {
        Handle(14, 15), Metal(Blob(.5, (-16, -6), (16, -6), (17, 22), (-17, 22)), 3.4),
        Form(Blob((15, -6), (30, -36), (27, -66), (0, -84), (-27, -66), (-30, -36), (-15, -6)), WHITE, SHELL_LINE, 3.4,
            Dab(Oval(0, -74, 36, 32), Blush, .9), Brush(SHELL_LINE, .4, (-10, -12, .5), (-14, -34, 2.4), (-14, -52, .5)), Brush(SHELL_LINE, .4, (9, -12, .5), (13, -34, 2.4), (13, -50, .5)), Dab(Oval(-12, -66, 8, 5, -30), WHITE, .7)),
    };

    /// <summary>A skin colour.</summary>
    private static Part Swatch() => new("icon/skin")
    {
        Form(Oval(-48, 8, 9, 12) + Oval(48, 8, 9, 12), Skin, 3.2),
        Form(Blob((0, -54), (34, -46), (48, -14), (46, 12), (28, 38), (0, 52), (-28, 38), (-46, 12), (-48, -14), (-34, -46)), Skin, 3.4,
            Tint(Around(0, 0, 56, 56, (0, Skin.Veil(0)), (.6, Skin.Veil(0)), (1, Skin.Shade.Veil(.8))))),
        Sides.Select(s => Dab(Oval(s * 28, 14, 11, 8), Blush, .5)),
    };
}
