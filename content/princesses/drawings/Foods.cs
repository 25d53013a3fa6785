/*
 * Draws the food and drink props as parts named any/prop/ plus a name. All lists them; a food that
 * can be bitten appears twice, and BothWays makes such a pair by calling one drawing method with
 * an empty suffix and again with -bitten, while cookies and apples have both names spelled out.
 * Inside a drawing the bite flag swaps outlines, moves details, lowers a liquid or, through Until,
 * drops strokes. Shiny lights round things from a Tones record. Strokes are listed from back to
 * front, and those nested in a Form belong inside its outline.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>What she eats and drinks, held like the other props. These have colours of their own. After the first bite she holds the one called <c>-bitten</c>.</summary>
static class Foods
{
    /// <summary>The colours of something round.</summary>
    public sealed record Tones(string Color, string Line, string Light, string Dark);

    /// <summary>
    /// Each read draws the whole list anew. A food that can be bitten needs both of its names here:
    /// a method that takes the suffix and the flag goes through BothWays, and any other is listed
    /// twice by hand.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        Cookie("cookie", false), Cookie("cookie-bitten", true), Apple("apple", red), Apple("apple-bitten", red, true),
        MagicApple("magic-apple", false), MagicApple("magic-apple-bitten", true),
        Cabbage(), Corn(), Bottle(), Juice(), Cup(), Plate(), Cake(), Spoon("spoon"), .. FullSpoons(), .. Potions(), .. Drinks(), .. Muffins(), .. BothWays(Pancakes), .. BothWays(IceCream),
        .. BothWays(IceFish), .. BothWays(Jelly), .. BothWays(Salad), .. BothWays(Strawberries),
    ];

    /// <summary>
    /// Suffix and flag have to stay in step, since the first only changes the name and the second
    /// only the drawing. The pair is built at once, so draw runs exactly twice per call.
    /// </summary>
    private static IEnumerable<Part> BothWays(Func<string, bool, Part> draw) => [draw("", false), draw("-bitten", true)];

    /// <summary>Gone with the first bite.</summary>
    private static IEnumerable<Stroke> Until(bool isBitten, params IEnumerable<Stroke> strokes) => isBitten ? [] : strokes;

    /// <summary>
    /// The apple in other tones. The stars go in as the pattern, which Apple draws last, so they
    /// lie over the skin, and they sit on the part that a bite leaves.
    /// </summary>
    private static Part MagicApple(string name, bool isBitten) => Apple(name, new("#b45ff0", "#43197a", "#e6b0ff", "#6a2fc0"), isBitten,
        from star in Spots((8, -22, 7), (14, -6, 5), (-4, -10, 5)) select Dab(Star(star.X, star.Y, star.Size, star.Size * .46), "#ffe27a"));

    /// <summary>
    /// Shared by the whole and the bitten apple, so that the two match.
    /// </summary>
    private static readonly Tones red = new("#ef4a4a", "#7a1626", "#ff9a86", "#b82238");
    /// <summary>
    /// Outline of the white plates: the empty one and those under the cake, the pancakes and the
    /// jelly.
    /// </summary>
    private const string CHINA = "#8f8fb8";

    /// <summary>A round thing lit from a point.</summary>
    public static Stroke Shiny(Outline outline, Tones tones, double x, double y, double reach, double line = 3.6,
        params IEnumerable<Stroke> inside) => Form(outline, tones.Color, tones.Line, line,
        [Tint(Around(x, y, reach, reach, (0, tones.Light.Veil(.95)), (.55, tones.Color.Veil(0)), (1, tones.Dark.Veil(.85)))), .. inside]);

    /// <summary>
    /// The bite is taken out of the left side, with a corner wherever two tooth marks meet. Two of
    /// the five crumbs depend on it: (-10, -20) and (-9, -6) lie in the gap or at its edge, so the
    /// bitten cookie has them at (-4, -15) and (8, -1) instead.
    /// </summary>
    private static Part Cookie(string name, bool isBitten) => new($"any/prop/{name}")
    {
        Form(isBitten ? Blob((-2, -36), (14, -30), (22, -14), (14, 3), (0, 8), (-14, 3), Corner(-20, -6), (-12, -8), Corner(-9, -15), (-4, -18),
            Corner(-5, -26), (-1, -28)) : Oval(0, -14, 22), "#e9b06a", "#7a4a26", 3.6,
            Tint(Around(-6, -22, 34, 34, (0, "#fbd693".Veil(.9)), (.6, "#e9b06a".Veil(0)), (1, "#b9783c".Veil(.9))))),
        from crumb in Places((4, -24), (11, -12), (2, -6), isBitten ? (-4, -15) : (-10, -20), isBitten ? (8, -1) : (-9, -6))
        select Dab(Oval(crumb.X, crumb.Y, 3.6, 3), "#6a3a26"),
    };

    /// <summary>
    /// The stem is a line of width 7 with one of width 3 on top, which leaves a dark rim of 2 on
    /// either side. A bite removes the left of the fruit, where the glint would sit, so a pale
    /// stroke along the cut replaces it. A null pattern adds nothing.
    /// </summary>
    private static Part Apple(string name, Tones skin, bool isBitten = false, IEnumerable<Stroke>? pattern = null) => new($"any/prop/{name}")
    {
        Line("M1 -40C2 -48 5 -52 9 -55", 7, "#5a3a1e"), Line("M1 -40C2 -48 5 -52 9 -55", 3, "#8a5a2c"),
        Form(Blob((6, -47), (18, -56), (28, -50), (18, -44)), "#7cc24a", "#3f7a2a", 2.8),
        Shiny(isBitten ? Blob((0, -38), (14, -43), (28, -32), (27, -10), (14, 6), (0, 3), (-12, 5), Corner(-21, -4), (-11, -8), Corner(-10, -19), (-4, -24),
            Corner(-7, -34))
            : Blob((0, -38), (14, -43), (28, -32), (27, -10), (14, 6), (0, 3), (-14, 6), (-27, -10), (-28, -32), (-14, -43)), skin, -9, -28, 40),
        isBitten ? Brush("#fff3cf", 1, (-20, -3, .5), (-9, -9, 4), (-8, -20, 4), (-5, -33, .5)) : Glint(-13, -28, 5, 8, 25, .85), pattern ?? [],
    };

    /// <summary>
    /// The outer leaves are one shape multiplied by s. They come after the head, so they wrap
    /// around its sides, and the veins come after both.
    /// </summary>
    private static Part Cabbage() => new("any/prop/cabbage")
    {
        Shiny(Blob((0, -46), (22, -42), (34, -20), (26, 4), (0, 10), (-26, 4), (-34, -20), (-22, -42)),
            new("#a6d85e", "#e0f5a8", "#5f9a34", "#3f6e24"), -6, -26, 42),
        Sides.Select(s => Form(Blob((s * 2, 8), (s * 30, 6), (s * 38, -16), (s * 30, -34), (s * 22, -18), (s * 10, -4)), "#8ccb4c", "#3f6e24", 3)),
        Brush("#e6f7b8", 1, (0, 4, 1), (-1, -16, 4), (3, -40, .5)), Brush("#e6f7b8", 1, (0, -12, .5), (-12, -26, 3), (-16, -36, .5)),
        Brush("#e6f7b8", 1, (0, -16, .5), (12, -28, 3), (18, -34, .5)),
    };

    /// <summary>
    /// Eight rows of four kernels, 9 apart. The two inner columns sit 2 lower, so the first row is
    /// at -64 outside and -62 inside, and the last at -1 and 1. Near the narrow tip the outer
    /// kernels fall beyond the cob, so the pattern counts on Form to cut off what leaves the
    /// outline. The husk leaves come last and cover the foot.
    /// </summary>
    private static Part Corn() => new("any/prop/corn")
    {
        Shiny(Blob((0, -66), (12, -54), (16, -28), (10, 2), (-10, 2), (-16, -28), (-12, -54)), new("#ffcf3f", "#ffe98a", "#e09a1c", "#8f5a12"), -5, -40, 40,
            3.6,
            from row in Enumerable.Range(0, 8)
            from x in new[] { -12, -4, 4, 12 }
            select Dab(Oval(x, -64 + 9 * row + (Abs(x) == 4 ? 2 : 0), 3.4, 3.8), "#fff0a0", .85)),
        Sides.Select(s => Form(Blob((s, 14), (s * 18, 4), (s * 26, -24), Corner(s * 22, -36), (s * 12, -14), (s * 2, 0)), "#8ccb4c", "#3f6e24", 3)),
    };

    /// <summary>
    /// The filling is drawn to x ±20 although the bottle ends at ±15; its sides are those of the
    /// outline, which therefore can change without it. The surface is at -18 with a band of 4 below
    /// it, and the three marks on the right are 8 apart.
    /// </summary>
    private static Part Bottle() => new("any/prop/bottle")
    {
        Form("M-15 12L-15 -26C-15 -34 -9 -36 -9 -42L9 -42C9 -36 15 -34 15 -26L15 12C15 16 -15 16 -15 12Z", "#f4fbff", "#6f8fb8", 3.6,
        [
            Dab("M-20 -18L20 -18L20 20L-20 20Z", WHITE), Dab("M-20 -18L20 -18L20 -14L-20 -14Z", "#e6eaf6"),
            .. from y in new[] { -8, 0, 8 } select Line(Straight(4, y, 14, y), 3, "#8fb0d8"),
        ]),
        Form("M-12 -42L12 -42L12 -50L-12 -50Z", "#ff9fc0", "#b3426f", 3.2),
        Form(Blob((-9, -50), (-5, -60), (0, -66), (5, -60), (9, -50)), "#ffd9b0", "#b07a4a", 3),
    };

    /// <summary>The carton that the player takes from the edge of the screen.</summary>
    private static Part Juice() => new("any/prop/juice")
    {
        Line("M8 -30L18 -62", 8, "#a8305c"), Line("M8 -30L18 -62", 4, "#ffe6f0"),
        Form("M-20 -32L-15 -40L21 -40L16 -32Z", "#a5dcff", "#1f4f98", 3.2),
        Form("M-20 -32L16 -32L16 14L-20 14Z", "#5fb8f5", "#1f4f98", 3.6, Dab("M-30 0C-20 -7 -12 -7 -2 0C8 7 20 7 30 0L30 30L-30 30Z", "#ffb04a"), Glint(-14, -16, 2.4, 11, 0, .75)),
        Form(Oval(0, -16, 10), "#ffd58a", "#f08a2c", 3.2), Line("M0 -23L0 -9M-6 -19.5L6 -12.5M-6 -12.5L6 -19.5", 2.4, "#ff9a3c"),
    };

    /// <summary>Held by its handle: the cup is in front of the hand.</summary>
    private static Part Cup()
    {
        // Kept in a variable because it is drawn twice, with width 9 and then 4, which leaves an
        // edge of 2.5 on both sides of the light core.
        Outline handle = "M-8 -26C8 -30 8 -8 -10 -10";
        // The handle comes before the body: both its ends, at x -8 and -10, lie inside the body,
        // which hides them.
        return new("any/prop/cup")
        {
            Line(handle, 9, "#8a5a9e"), Line(handle, 4, "#ffe6f2"),
            Shiny("M-48 -34C-46 -10 -40 0 -34 2L-18 2C-12 0 -6 -10 -4 -34Z", new("#fff4fa", WHITE, "#e2bfe0", "#8a5a9e"), -34, -26, 38, 3.4,
                Dab(Heart(-26, -15, 7), "#ff7fa8")),
            Form(Oval(-26, -34, 22, 5.5), "#c9824a", "#8a5a9e", 3),
        };
    }

    /// <summary>
    /// The inner oval is smaller and sits 1 higher, so the near rim looks wider than the far one:
    /// 5.4 against 3.4.
    /// </summary>
    private static Part Plate() => new("any/prop/plate") { Form(Oval(0, -4, 40, 10), WHITE, CHINA, 3.6, Dab(Oval(0, -5, 27, 5.6), "#e2e2f4")) };

    /// <summary>
    /// The two bands run to x ±40, past the slice's ±30, and end at its outline. The icing is drawn
    /// after the slice so that it hangs over the upper edge, and the cherry sits on the icing.
    /// </summary>
    private static Part Cake() => new("any/prop/cake")
    {
        Form(Oval(0, -2, 42, 9), WHITE, CHINA, 3.4),
        Form("M-30 -6L-26 -32L26 -26L30 -6Z", "#ffe0a8", "#8f5a30", 3.4, Dab("M-40 -22L40 -18L40 -13L-40 -17Z", "#ff9fc0"),
            Dab("M-40 -11L40 -9L40 -2L-40 -2Z", "#f0bd78", .8)),
        Form(Blob((-30, -30), (-16, -42), (8, -40), (30, -26), (20, -21), (10, -25), (0, -21), (-12, -27), (-22, -23)), "#ff9fc0", "#a83a66", 3.2),
        Form(Oval(-4, -46, 7), "#e8364a", "#8a1a2c", 2.8), Glint(-6, -48, 2, 1.6, 0, 1),
    };

    /// <summary>
    /// The load comes last, so it lies on the bowl of the spoon. Without any load this is the empty
    /// spoon.
    /// </summary>
    private static Part Spoon(string name, params IEnumerable<Stroke> load) => new($"any/prop/{name}")
    {
        Line("M0 14L0 -30", 8, "#7f87a8"), Line("M0 14L0 -30", 3.6, "#e6ebf7"),
        Form(Oval(0, -40, 9, 13), "#f0f4fb", "#7f87a8", 3.2, Dab(Oval(1, -38, 5, 8), "#c9d0e6")), load,
    };

    /// <summary>With a piece of what is on the plate.</summary>
    private static IEnumerable<Part> FullSpoons() =>
    [
        Spoon("spoon-pancakes", Shiny(Blob((-13, -40), (-9, -52), (6, -53), (13, -42), (7, -33), (-7, -33)), new("#f2b866", "#8a5426", "#ffdf9f", "#d08a3a"), -4, -48, 20, 3), Form(Oval(3, -50, 5.4), "#5a6ae8", "#2f3690", 2.4)),
        Spoon("spoon-jelly", Shiny(Blob((-13, -38), (-11, -52), (2, -58), (12, -51), (13, -38), (0, -33)), new("#a06ff0", "#3a1f7a", "#dcc0ff", "#5f34b0"), -4, -50, 20, 3)),
        Spoon("spoon-salad", Lettuce(-3, -44, "#8fd24e"), Form(Oval(5, -47, 6.4), "#ef4a4a", "#8a1a26", 2.6)),
        Spoon("spoon-strawberries", Form(Blob((0, -58), (12, -53), (8, -40), (0, -32), (-8, -40), (-12, -53)), "#f0405a", "#8a1a36", 3,
            from seed in Places((-5, -49), (4, -48), (0, -41)) select Dab(Oval(seed.X, seed.Y, 1.6, 2.2), "#ffe08a")), Dab(Star(0, -57, 8, 3.4), "#5fae4a")),
    ];

    /// <summary>
    /// The marks are centred on x = 4. In the butterfly the pairs from Places are not positions: X
    /// is an offset in height and Y the wing's second radius, so with s = 1 the wings sit at (11,
    /// -10) and (11, -2) with radii 7 by 6 and 7 by 4. The flower's five petals stand 72 degrees
    /// apart.
    /// </summary>
    private static IEnumerable<Part> Potions() =>
    [
        .. Potion("butterfly", new("#ff8fc0", "#8a2a66", "#ffd0e6", "#d94a90"),
            from s in Sides from wing in Places((-3, 6), (5, 4)) select Dab(Oval(s * 7 + 4, -7 + wing.X, 7, wing.Y, s * 30), "#fff3a8")),
        .. Potion("frog", new("#8fdc5e", "#2f6a2a", "#d6f7a8", "#4a9a34"),
            [Dab(Oval(4, -3, 11, 8), "#3f8a34"), .. Sides.Select(s => Dab(Oval(4 + s * 6, -10, 4.4), WHITE))]),
        .. Potion("flower", new("#b08af5", "#43309a", "#e0d0ff", "#6a4ac8"),
            [
                .. from turn in new[] { -90, -18, 54, 126, 198 } let petal = Around(4, -5, 7, turn) select Dab(Oval(petal.X, petal.Y, 4.6), "#ffd0e6"),
                Dab(Oval(4, -5, 4), "#ffcf4f"),
            ]),
    ];

    /// <summary>
    /// The mark is used for the full and again for the half-empty flask, so it has to be a sequence
    /// that can be read more than once. It stays where it is when the liquid sinks.
    /// </summary>
    private static IEnumerable<Part> Potion(string name, Tones tones, IEnumerable<Stroke> mark) => BothWays((bitten, isHalf) =>
    {
        // How far the surface has dropped. Its left end lies at sunk - 20, so it goes from -20 in
        // the full flask to -3 in the other.
        int sunk = isHalf ? 17 : 0;
        // The first liquid shape reaches down to 30, below the flask, so only its surface has to
        // move. The light band repeats that surface and returns 6 lower at either end, which keeps
        // its thickness at both levels. The tint follows the liquid, so it shades glass and liquid
        // alike.
        return new($"any/prop/potion-{name}{bitten}")
        {
            Form("M-8 -50L-8 -36C-26 -30 -31 -14 -27 0C-24 10 -12 12 0 12C12 12 24 10 27 0C31 -14 26 -30 8 -36L8 -50Z", "#f4fbff", tones.Line, 3.6,
                Dab($"M-40 {sunk - 20}C-20 {sunk - 26} 10 {sunk - 14} 40 {sunk - 22}L40 30L-40 30Z", tones.Color),
                Dab($"M-40 {sunk - 20}C-20 {sunk - 26} 10 {sunk - 14} 40 {sunk - 22}L40 {sunk - 16}C10 {sunk - 8} -20 {sunk - 20} -40 {sunk - 14}Z", tones.Light),
                Tint(Between(-28, 0, 30, 0, (0, WHITE.Veil(.5)), (.4, tones.Color.Veil(0)), (1, tones.Dark.Veil(.6))))),
            mark, Form("M-11 -50L11 -50L11 -58L-11 -58Z", "#c98a4a", tones.Line, 3), Glint(-15, -12, 3.4, 8, 15, .85),
        };
    });

    private static IEnumerable<Part> Drinks() =>
    [
        .. Glass("bubble-tea", "#e8b98f", "#fbe0c6", "#8a5a3a",
            from pearl in Places((-8, 6), (2, 8), (10, 3), (-3, -1), (7, -6), (-10, -5)) select Dab(Oval(pearl.X, pearl.Y, 4.4), "#5a3324")),
        .. Glass("lemonade", "#ffe66a", "#fff6b8", "#a8841c", [Dab(Oval(3, -6, 9), "#fffbe0"), Dab(Oval(3, -6, 6.5), "#ffd43f")]),
        .. Glass("cocktail", "#ffa85a", "#ffe08a", "#a83a56", [Dab("M-30 -6L30 -2L30 20L-30 20Z", "#ff5f8a", .85), Dab(Heart(2, -2, 7), "#fff0f6")]),
        .. Glass("frost-cocktail", "#9fdcff", "#e0f7ff", "#3f7fb8", [Line(Flake(0, -6, 9), 2.6, WHITE)]),
    ];

    /// <summary>
    /// As with the potions, the mark is read once for each of the two glasses and does not move
    /// with the level.
    /// </summary>
    private static IEnumerable<Part> Glass(string name, string drink, string foam, string line, IEnumerable<Stroke> mark) => BothWays((bitten, isHalf) =>
    {
        // Height of the surface. The rim is at -40, so a full glass ends 10 below it, and the
        // other one 18 lower still.
        int level = isHalf ? -12 : -30;
        // The straw comes first and stands behind the glass. Foam takes the top 5 units of the
        // drink, -30 to -25 or -12 to -7, and the mark is drawn over both. Drink and foam are
        // wider than the glass and end at its outline.
        return new($"any/prop/{name}{bitten}")
        {
            Line("M8 -30L18 -62", 8, "#c23a66"), Line("M8 -30L18 -62", 4, "#ffe6f0"),
            Form("M-20 -40L-15 10C-14 14 14 14 15 10L20 -40Z", "#f6fbff", line, 3.6,
            [
                Dab($"M-30 {level}L30 {level}L30 20L-30 20Z", drink), Dab($"M-30 {level}L30 {level}L30 {level + 5}L-30 {level + 5}Z", foam), .. mark, Glint(-12, -14, 3, 12, 4, .7),
            ]),
        };
    });

    /// <summary>
    /// Decorations are split by what the bite takes. With the hearts, those at (0, -58) and (-14,
    /// -30) are passed as first and vanish, while the one at (13, -33) is passed as rest and stays,
    /// because the bitten icing only begins at y -45 and is cut away on the left.
    /// </summary>
    private static IEnumerable<Part> Muffins() =>
    [
        .. Muffin("cupcake-hearts", "#ff9fc0", "#ffe0ec", "#a83a66",
            from heart in Spots((0, -58, 9), (-14, -30, 5)) select Form(Heart(heart.X, heart.Y, heart.Size), "#ff4f7f", "#9a1f48", 2.4),
            [Form(Heart(13, -33, 5), "#ff4f7f", "#9a1f48", 2.4)]),
        .. Muffin("cupcake-carriage", "#ffc94f", "#ffe9b0", "#9a6a1c", [Form(Oval(0, -58, 9), "#ff9a4f", "#9a4a1c", 2.6)],
            Sides.Select(s => Form(Oval(s * 17, 2, 7), "#fff0c0", "#9a6a1c", 2.6))),
        .. Muffin("bat-cake", "#7a5ac8", "#4a3a6e", "#2a1f48",
            [
                Form(Blob((0, -50), (10, -60), Corner(26, -62), (22, -50), (8, -44), (-8, -44), (-22, -50), Corner(-26, -62), (-10, -60)),
                    "#3a2a5a", "#1f1436", 2.4),
                .. Sides.Select(s => Dab(Oval(s * 4, -51, 2.2), "#ffe27a")),
            ], []),
        .. Muffin("unicorn-cake", "#c8b0ff", "#fff6fc", "#7a5aa8",
            [Form("M-5 -50L0 -78L6 -51Z", "#ffd95e", "#a8741c", 2.6), Dab(Oval(-16, -32, 4), "#ff9fc8"), Dab(Oval(-4, -28, 4), "#8fd8f5")], [Dab(Oval(10, -31, 4), "#ffe07a")]),
    ];

    /// <param name="first">Is gone with the first bite.</param>
    private static IEnumerable<Part> Muffin(string name, string cup, string icing, string line, IEnumerable<Stroke> first, IEnumerable<Stroke> rest) => BothWays((bitten, isBitten) => new($"any/prop/{name}{bitten}")
    {
        Form("M-22 -20L-15 10L15 10L22 -20Z", cup, line, 3.4, from x in new[] { -15, -5, 5, 15 } select Brush(WHITE, .6, (x, -22, 3), (x * .75, 12, 3))),
        Form(isBitten ? Blob((9, -45), (18, -38), (26, -26), (18, -15), (0, -12), (-18, -15), Corner(-27, -24), (-17, -23), Corner(-13, -31), (-6, -30), Corner(-3, -40), (3, -38))
            : Oval(0, -24, 27, 12) + Oval(0, -36, 19, 11) + Oval(1, -47, 10, 8), icing, line, 3.4, Until(isBitten, Glint(-10, -28, 12, 4, -10, .6), Glint(-7, -40, 7, 3, -10, .6))),
        Until(isBitten, first), rest,
    });

    /// <summary>
    /// Pancakes are listed from the bottom up, so each covers the one below. After the bite only
    /// the lowest, at -2, is left, the sauce is gone, and two berries lie at -10 and -8 where three
    /// had been at -32 to -37.
    /// </summary>
    private static Part Pancakes(string bitten, bool isBitten) => new($"any/prop/pancakes{bitten}")
    {
        Form(Oval(0, 4, 42, 9), WHITE, CHINA, 3.4),
        from y in isBitten ? [-2] : new[] { -2, -12, -22 } select Form(Oval(0, y, 32, 9), "#f2b866", "#8a5426", 3.2, Dab(Oval(0, y - 3, 26, 4), "#ffdf9f", .9)),
        Until(isBitten, Form(Blob((-16, -26), (0, -31), (18, -27), (23, -14), (17, -10), (13, -19), (4, -18), (-2, -9), (-8, -19)), "#6f7ff0", "#3a3fa0", 2.6)),
        from berry in isBitten ? Places((-10, -10), (12, -8)) : Places((-7, -33), (4, -37), (12, -32)) select Form(Oval(berry.X, berry.Y, 5.4), "#5a6ae8", "#2f3690", 2.4),
    };

    /// <summary>
    /// The lattice of the cone is three crosses: x = -26 gives one line from (-26, -24) to (-6, 30)
    /// and another from (-6, -24) to (-26, 30). The scoops follow and overlap the cone's rim. The
    /// bite takes the left side together with its eye, so only s = 1 is left.
    /// </summary>
    private static Part IceCream(string bitten, bool isBitten) => new($"any/prop/ice-cream{bitten}")
    {
        Form(Blob(.3, (-15, -18), (15, -18), (2, 24), (-2, 24)), "#eab06a", "#8a5426", 3.2,
            from x in new[] { -26, -12, 2 } select Line($"M{x} -24L{x + 20} 30M{x + 20} -24L{x} 30", 2.4, "#c07f3a")),
        Form(isBitten ? Blob((6, -44), (20, -40), (25, -27), (14, -14), (-12, -14), Corner(-25, -26), (-17, -29), Corner(-13, -37), (-5, -35), Corner(-2, -45))
            : Oval(-10, -28, 15) + Oval(10, -28, 15) + Oval(0, -43, 15), "#ffb0d0", "#a83a72", 3.4, [.. Until(isBitten, Glint(-6, -50, 6, 4, -30, .8)), Dab(Oval(0, -18, 28, 6), "#e87aa8", .6)]),
        (isBitten ? [1] : Sides).SelectMany<int, Stroke>(s => [Form(Oval(s * 8, -37, 6.4), WHITE, "#4a2a4a", 2.2), Dab(Oval(s * 8 + 1, -36, 3), "#2a1a2a")]),
    };

    /// <summary>Fish-shaped ice on a stick.</summary>
    private static Part IceFish(string bitten, bool isBitten) => new($"any/prop/ice-fish{bitten}")
    {
        Line("M0 0L0 24", 10, "#9a6a3a"), Line("M0 0L0 24", 5.4, "#f0cf9a"),
        Shiny(isBitten ? Blob(Corner(14, -48), (19, -32), (18, -20), (8, -4), Corner(16, 6), (0, 2), Corner(-16, 6), (-8, -4), (-19, -22), Corner(-18, -34), (-9, -32), Corner(-5, -41), (4, -38), Corner(7, -47))
            : Blob((0, -62), (17, -44), (19, -22), (8, -4), Corner(16, 6), (0, 2), Corner(-16, 6), (-8, -4), (-19, -22), (-17, -44)),
            new("#7fd6e8", "#d6f7ff", "#3f9fc0", "#256a8a"), -6, -40, 42),
        from y in new[] { -18, -28 } select Line($"M-10 {y}C-6 {y + 6} -2 {y + 6} 0 {y}C2 {y + 6} 6 {y + 6} 10 {y}", 2.6, WHITE, .9),
        Until(isBitten, Form(Oval(0, -44, 5.4), WHITE, "#1f4a66", 2.2), Dab(Oval(0, -43, 2.6), "#1f3a4a")),
    };

    /// <summary>
    /// The bite lowers the left side, so the eye moves by 6 to the right and 6 down, from (0, -23)
    /// to (6, -17). The pupil has to move by the same amount, as it always sits 1 right of and 1
    /// below the eye's centre.
    /// </summary>
    private static Part Jelly(string bitten, bool isBitten) => new($"any/prop/jelly{bitten}")
    {
        Form(Oval(0, 4, 36, 8), WHITE, CHINA, 3.4),
        Shiny(isBitten ? Blob((-26, 2), (-25, -14), Corner(-22, -26), (-12, -24), (-6, -30), Corner(2, -36), (16, -34), (24, -20), (26, 2), (0, 6))
            : Blob((-26, 2), (-24, -20), (-16, -36), (0, -40), (16, -36), (24, -20), (26, 2), (0, 6)), new("#a06ff0", "#dcc0ff", "#5f34b0", "#3a1f7a"),
            -7, -26, 40),
        Form(Oval(isBitten ? 6 : 0, isBitten ? -17 : -23, 9), WHITE, "#3a1f7a", 2.4), Dab(Oval(isBitten ? 7 : 1, isBitten ? -16 : -22, 4.4), "#2a1a3a"),
        Line("M-10 -5C-4 0 4 0 10 -5", 3, "#3a1f7a"),
    };

    /// <summary>
    /// One leaf of three and one tomato of two are left after the bite, and both lie deeper: the
    /// leaf sinks from -20 to -14, and the tomato goes from (12, -26) to (-8, -15). The bowl comes
    /// last and hides their lower parts.
    /// </summary>
    private static Part Salad(string bitten, bool isBitten) => new($"any/prop/salad{bitten}")
    {
        Until(isBitten, Lettuce(-18, -20, "#7cc24a"), Lettuce(0, -28, "#a6d85e")), Lettuce(18, isBitten ? -14 : -20, "#7cc24a"),
        Until(isBitten, Form(Oval(-8, -22, 7), "#ef4a4a", "#8a1a26", 2.6)),
        Form(Oval(isBitten ? -8 : 12, isBitten ? -15 : -26, 7), "#ef4a4a", "#8a1a26", 2.6),
        Shiny("M-34 -14C-30 10 -14 14 0 14C14 14 30 10 34 -14Z", new("#ffd27f", "#fff0c8", "#d9923a", "#8a5426"), -8, -10, 40, 3.4),
    };

    /// <summary>
    /// The outline is laid around (x, y): 15 to either side, 14 up and 12 down. The bowl and the
    /// loaded spoon share it.
    /// </summary>
    private static Stroke Lettuce(double x, double y, string color) =>
        Form(Blob((x - 15, y + 12), (x - 13, y - 6), (x - 4, y - 14), (x + 6, y - 12), (x + 15, y - 3), (x + 14, y + 12)), color, "#3f7a2a", 3);

    /// <summary>
    /// After the bite only the right berry is left. The glass comes after the berries, so they
    /// stand in it: a berry at -31 reaches down to -18, while the glass begins at -26.
    /// </summary>
    private static Part Strawberries(string bitten, bool isBitten) => new($"any/prop/strawberries{bitten}")
    {
        (isBitten ? Places((11, -31)) : Places((-11, -31), (11, -31), (0, -42))).SelectMany<(double X, double Y), Stroke>(berry =>
        {
            var (x, y) = berry;
            // A collection expression has no type of its own from which a result type could be
            // inferred, which is why SelectMany above names its type arguments.
            return
            [
                Form(Blob((x, y - 9), (x + 10, y - 6), (x + 6, y + 8), (x, y + 13), (x - 6, y + 8), (x - 10, y - 6)), "#f0405a", "#8a1a36", 2.8,
                    from seed in Places((-4, -1), (3, 0), (0, 5)) select Dab(Oval(x + seed.X, y + seed.Y, 1.5, 2), "#ffe08a")),
                Dab(Star(x, y - 9, 6, 2.6), "#5fae4a"),
            ];
        }),
        Form("M-24 -26C-20 -4 -8 0 -4 4L-4 10L-14 14L14 14L4 10L4 4C8 0 20 -4 24 -26Z", "#fff0f6", "#b35a86", 3.4,
            Dab("M-30 -22L30 -22L20 0L-20 0Z", "#ffc0d6"), Glint(-10, -16, 3, 7, -20)),
    };
}
