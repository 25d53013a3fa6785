/*
 * Draws the trousers as named parts, in coordinates where y grows downward from the waist near
 * -250 to the shoe near 0. Each style makes its own leg or hem, often from Leg and LegForm, and
 * adds a seat from Waist, which cuts it with Seat and lets Bodice turn it into parts. The seat and
 * legs of one style end in the same name. Colours are the dyes Main, Trim, Deco and Gem, so a
 * style fixes the pattern and not the colour. Nothing is stored: All builds every part anew when
 * it is read.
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

/// <summary>
/// Trousers are a seat ("shorts") and two legs, drawn once for the viewer's left. Wide ones have a "hem" that hangs over the shoe;
/// short ones have a hem and no legs, so that her own are seen.
/// </summary>
static class Trousers
{
    /// <summary>
    /// A style is seen only if it is listed here; each method gives its legs and its seat together.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. Jeans(), .. Leggings(), .. Flared(), .. Harem(), .. Cargo(), .. Dungarees(), .. Shorts(), .. Breeches(), .. Tracksuit(), .. Wide(),
    ];

    /// <summary>Waist, hips and the beginning of the legs.</summary>
    public static Outline Seat(double foot = -190, double wide = 46) =>
        Blob(Corner(-35, -250), (0, -243), Corner(35, -250), (43, -234), (wide, -218), Corner(wide, foot), (22, foot + 7), Corner(0, foot + 4), (-22, foot + 7),
            Corner(-wide, foot), (-wide, -218), (-43, -234));

    /// <summary>A trouser leg, wider than the one in it.</summary>
    /// <param name="knee">How much wider at the knee, and at the hem.</param>
    public static Outline Leg(double knee = 3, double hem = 4, double foot = -20) =>
        Blob((-42, -216), (-46, -180), (-37 - knee, -118), (-33 - hem, -58), Corner(-32 - hem, foot), (-22, foot + 5), Corner(-12 + hem, foot), (-9 + hem, -58),
            (-8 + knee, -118), (0, -180), (2, -218));

    /// <summary>
    /// The order matters: the light streak lies under the pattern, the two shadows over it, so that
    /// stripes and stars darken with the cloth along the inner side and in the fold at the knee.
    /// </summary>
    public static Stroke LegForm(Outline leg, Dye cloth, params IEnumerable<Stroke> pattern) => Form(leg, cloth, 3.5,
    [
        Brush(cloth.Light, .65, (-36, -196, .5), (-33, -130, 5), (-31, -60, .5)), .. pattern,
        Brush(cloth.Line, .2, (2, -216, 12), (-6, -130, 11), (-7, -70, 10), (-9, -12, 9)),
        Brush(cloth.Line, .18, (-36, -116, .5), (-24, -110, 4), (-14, -113, .5)),
    ]);

    /// <summary>The seat with its waistband. Below it is open: there the legs go on.</summary>
    /// <param name="over">What lies on the waistband.</param>
    public static IEnumerable<Part> Waist(string name, Dye band, IEnumerable<Stroke> details, IEnumerable<Stroke> over, double wide = 46, double foot = -190)
    {
        // Seat takes foot first and wide second, the reverse of this method's own order. Both are
        // doubles, so a swap would still compile.
        var cut = Seat(foot, wide);
        // The outline is kept only along the two sides, from the waist down to 8 above foot, so no
        // line crosses where the legs go on. The behind factor is 1 down to y -214, .93 at -202
        // and .72 from -190 on. That span is fixed and fits the default foot of -190; with another
        // foot the narrowing would no longer end at the edge of the cloth.
        return new Part($"shorts/{name}")
        {
            Form(cut, Main, 3.5,
            [
                .. details, .. Sides.Select(s => Brush(Main.Line, .18, (s * 38, -256, 10), (s * 44, -226, 13), (s * 47, -196, .5))),
                Brush(Main.Line, .9, (0, -214, .5), (0, -200, 3.4), (0, foot + 8, 4.5)),
            ]).OpenBut(Curve((-wide, foot - 8), (-wide, -218), (-43, -234), (-35, -250)) + Curve((35, -250), (43, -234), (wide, -218), (wide, foot - 8))),
            Band("M-35 -246C-12 -238 12 -238 35 -246", 8, band, 2.2), over,
        }.Bodice(cut, .87, 2, behind: y => 1 - .28 * Pow(Clamp((y + 214) / 24, 0, 1), 2)); // there it runs into the leg, which is narrower
    }

    /// <summary>
    /// The seams end 46 from the middle, which is the default half width of the seat; change them
    /// together.
    /// </summary>
    private static Stroke[] Pockets => [.. Sides.Select(s => Line($"M{s * 16} -242Q{s * 22} -222 {s * 46} -222", 2.2, Deco.Light))];

    private static IEnumerable<Part> Jeans()
    {
        // The knee and hem values push both edges outward, so the leg widens by twice as much.
        // With knee 3 the knee runs from -40 to -5, which is 35 instead of 29; with hem 4 the foot
        // runs from -36 to -8, which is 28 instead of 20.
        var leg = Leg();
        Dye seam = Deco.Light;
        return
        [
            new("both/leg/jeans")
            {
                LegForm(leg, Main, Line("M-43 -216C-43 -160 -37 -110 -35 -20", 2.2, seam, .8)), Ornament(-23, -112, HeartPrint(10)),
                Band("M-38 -24C-28 -18 -16 -18 -7 -24", 8, Main.Light, 2),
            },
            .. Waist("jeans", Main, [.. Pockets, Line("M0 -242L0 -214Q-8 -212 -8 -220L-8 -240", 2, seam)],
            [
                Dot(0, -240, 4, Deco.Line), Dot(0, -240, 2.8, Deco),
            ]),
        ];
    }

    /// <summary>Tight, full of stars.</summary>
    private static IEnumerable<Part> Leggings()
    {
        // Zero for knee and hem leaves the leg at its narrowest here, and the seat is cut to 44
        // instead of 46 to go with it.
        var leg = Leg(0, 0, -18);
        var galaxy = Tint(Between(0, -216, 0, -18, (0, Main), (.5, Trim), (1, Gem)));
        return
        [
            new("both/leg/galaxy")
            {
                // The tint must come first in the pattern, or it would colour the stars and dots
                // as well.
                LegForm(leg, Main,
                [
                    galaxy, .. Stars(-90, (-30, -190, 5), (-14, -168, 4), (-30, -142, 4), (-18, -118, 6), (-28, -90, 4), (-16, -66, 5), (-27, -44, 4)),
                    .. from dot in Places((-20, -182), (-34, -160), (-12, -140), (-24, -76), (-18, -32)) select Dab(Oval(dot.X, dot.Y, 1.8), WHITE),
                ]),
            },
            .. Waist("galaxy", Main, Stars(-90, (-26, -222, 5), (12, -228, 4), (30, -212, 5)), [], 44),
        ];
    }

    /// <summary>Flared from the knee down, with a flower at the hem.</summary>
    private static IEnumerable<Part> Flared()
    {
        var leg = Leg(1, 2, -30);
        // The bell starts at -126, but its outline is kept only from -116 down. The open top lets
        // it run into the leg without a line across the knee, and the leg below, which ends at
        // -30, stays hidden under it.
        var bell = Blob((-35, -126), (-37, -80), (-46, -40), Corner(-56, -3), (-24, 6), Corner(8, -3), (-2, -40), (-8, -80), (-9, -126));
        return
        [
            new("both/leg/flared") { LegForm(leg, Main, Line("M-43 -216C-43 -160 -37 -110 -35 -20", 2.2, Deco.Light, .8)) },
            new("both/hem/flared")
            {
                Form(bell, Main, 3.5, Brush(Main.Shade, .8, (-10, -124, 6), (-4, -60, 9), (6, 0, 12)),
                    Brush(Main.Light, .65, (-32, -100, .5), (-40, -50, 5), (-48, -12, .5)), Brush(Main.Shade, .6, (-24, -70, .5), (-26, -34, 5), (-28, 6, 6)),
                    Line("M-60 -12C-36 -2 -12 -2 12 -12", 3, Deco.Light))
                    .OpenBut(Curve((-35, -116), (-37, -80), (-46, -40), (-56, -3), (-24, 6), (8, -3), (-2, -40), (-8, -80), (-9, -116))),
                Ornament(-24, -30, Blossom(12)),
            },
            .. Waist("flared", Gem, Pockets, Ornament(0, -239, Butterfly(10, Deco, Gem))),
        ];
    }

    /// <summary>Airy silk, gathered at the ankles.</summary>
    private static IEnumerable<Part> Harem()
    {
        var leg = Blob((-46, -218), (-52, -180), (-54, -130), (-54, -84), (-44, -40), Corner(-33, -26), (-22, -23), Corner(-11, -26), (-1, -46), (5, -90),
            (4, -140), (2, -180), (2, -218));
        return
        [
            new("both/leg/harem")
            {
                // The folds are bunched at the ankle: for x -42, -30 and -16 they lie at -46, -34
                // and -20 by the knee but at about -26, -22 and -18 at the foot. The last term
                // draws each x towards -22, keeping .3 of its distance from -29.
                LegForm(leg, Main,
                [
                    Tint(Between(0, -216, 0, -20, (0, Main), (.5, Main.Veil(0)), (1, Trim.Veil(.9)))),
                    .. from x in new[] { -42, -30, -16 } select Brush(Main.Shade, .6, (x * .8 - 8, -206, 1), (x - 4, -100, 5), (-22 + (x + 29) * .3, -30, 1)),
                ]),
                Band("M-34 -27C-26 -21 -18 -21 -10 -27", 7, Deco, 2.2),
            },
            .. Waist("harem", Deco, [.. from x in new[] { -26, -10, 10, 26 } select Brush(Main.Shade, .6, (x * .8, -240, 1), (x, -216, 4), (x * 1.1, -190, 5))],
                [.. from i in Enumerable.Range(-3, 7) select Dab(Oval(i * 9, -234 - Abs(i) * 1.4, 3), Gem), .. Jewel(0, -239, 6)], 47),
        ];
    }

    /// <summary>Big pockets, drawstrings at the ankle.</summary>
    private static IEnumerable<Part> Cargo()
    {
        var leg = Leg(7, 8, -22);
        return
        [
            new("both/leg/cargo")
            {
                // The pocket is a form of its own and not part of the leg's pattern, because it
                // sticks out: it reaches to -53, while the leg's outer edge at the knee is at -44.
                LegForm(leg, Main, Line("M-43 -216C-45 -160 -42 -110 -40 -20", 2, Main.Shade)),
                Form(Blob(Corner(-53, -146), Corner(-28, -142), Corner(-27, -108), Corner(-50, -110)), Main, 2.6,
                    Dab(Facet((-60, -150), (-20, -146), (-20, -132), (-60, -135)), Main.Shade, .8)),
                Dot(-40, -132, 3, Deco), Band("M-41 -26C-30 -19 -14 -19 -4 -26", 7, Trim, 2.2), Line("M-22 -22L-28 -8M-22 -22L-16 -7", 2.6, Deco),
            },
            .. Waist("cargo", Trim, [.. Sides.Select(s => Line($"M{s * 18} -242L{s * 34} -214", 2.4, Main.Line, .6))],
                [Line("M-6 -238L-12 -216M6 -238L10 -218", 2.8, Deco)], 46),
        ];
    }

    /// <summary>A bib with a pocket; the straps lie over any shirt.</summary>
    private static IEnumerable<Part> Dungarees()
    {
        // This one outline is the shirt's shape, the field for its bands and the cut given to
        // Bodice, so the three stay in step.
        var shirt = Blob((-46, -331), Corner(-27, -345), (0, -331), Corner(27, -345), (46, -331), (43, -302), (37, -272), Corner(38, -240), (0, -232),
            Corner(-38, -240), (-37, -272), (-43, -302));
        return
        [
            new("both/leg/dungarees")
            {
                LegForm(Leg(4, 6, -30), Main, Line("M-43 -216C-43 -160 -38 -110 -37 -20", 2.2, Deco.Light, .8)),
                Band("M-39 -34C-28 -27 -16 -27 -5 -34", 11, Trim, 2.2),
            },
            .. Waist("dungarees", Main, Pockets, []),
            .. new Part("bodice/dungarees")
            {
                // Layers from the body outward: shirt, neckline, straps, bib, pocket, buttons. The
                // straps start at -300, below the bib's top corners at -304, so the bib hides
                // their ends and the buttons at -299 sit over the join.
                Form(shirt, Trim, 3.5, Tops.Body(Trim, Banded(6, 8, Gem)(shirt))), Line("M-27 -345Q0 -322 27 -345", 5, Gem),
                Sides.SelectMany(s => Band($"M{s * 22} -300L{s * 29} -340", 8, Main, 2.2)),
                Form(Blob(Corner(-26, -304), (0, -300), Corner(26, -304), (30, -270), Corner(37, -238), (0, -230), Corner(-37, -238), (-30, -270)), Main, 3.2,
                    Brush(Main.Shade, .8, (28, -300, 6), (32, -262, 8), (36, -232, 8)), Line("M-24 -298Q0 -294 24 -298", 2, Deco.Light)),
                Form(Blob(Corner(-15, -286), Corner(15, -286), Corner(14, -266), (0, -258), Corner(-14, -266)), Main, 2.4), Ornament(0, -275, Daisy(8)),
                Sides.Select(s => Form(Oval(s * 22, -299, 4), Deco, 1.8)),
            }.Bodice(shirt),
        ];
    }

    /// <summary>Short and frilly, or short and sporty by their colours.</summary>
    private static IEnumerable<Part> Shorts()
    {
        // There is no leg part here. The hem starts at -214, well above the seat's lower edge at
        // -190, so the two overlap and leave no gap.
        return
        [
            .. Waist("short", Trim, Stars(-90, (-32, -222, 5), (-10, -216, 5), (14, -222, 5), (34, -212, 5), (-24, -198, 5), (24, -196, 5)),
                Bow(0, -238, 10, Gem), 46),
            new("both/hem/short")
            {
                Form(Blob((-42, -214), (-48, -190), Corner(-49, -168), (-24, -160), Corner(1, -168), (2, -190), (2, -212)), Main, 3.5,
                [
                    Brush(Main.Shade, .8, (0, -212, 10), (-2, -160, 12)), .. Stars(-90, (-38, -180, 5), (-16, -176, 5)),
                ]),
                Line("M-49 -170C-34 -161 -14 -161 1 -170", 5, Trim),
            },
        ];
    }

    /// <summary>For riding: leather at the knee.</summary>
    private static IEnumerable<Part> Breeches()
    {
        return
        [
            new("both/leg/breeches")
            {
                LegForm(Leg(1, 1, -18), Main, Dab(Blob((-10, -170), (4, -150), (2, -60), (-14, -60), (-18, -120)), Trim),
                    Line("M-12 -168C-20 -130 -18 -90 -14 -58", 2, Trim.Line, .7)),
            },
            .. Waist("breeches", Trim, [.. Sides.Select(s => Line(Straight(s * 20, -242, s * 40, -220), 2.4, Main.Line, .6))],
            [
                Form(Facet((-7, -246), (7, -246), (7, -233), (-7, -233)), Deco, 2.2), Dab(Facet((-3, -242), (3, -242), (3, -237), (-3, -237)), Trim),
            ]),
        ];
    }

    /// <summary>Its stripe runs down the outside: from the side it is in the middle.</summary>
    private static IEnumerable<Part> Tracksuit()
    {
        // Waist is built twice with different stripes. Take(1) keeps the first part of the one
        // with a stripe on each side, Skip(1) keeps the rest of the one with a single stripe. This
        // rests on the order in which Bodice gives its parts, with the front first; keeping both
        // lists whole would give every seat part twice.
        return
        [
            Leg("front", "M-42 -218C-42 -170 -36 -110 -34 -18"), Leg("side", "M-20 -218L-20 -18"),
            .. Hips(Straight(-36, -250, -42, -186), Straight(36, -250, 42, -186)).Take(1), .. Hips(Straight(21, -250, 27, -186)).Skip(1),
        ];

        // This local Leg hides the method of the class, so the outline has to be asked for as
        // Trousers.Leg.
        static Part Leg(string view, Outline stripe) => new($"{view}/leg/tracksuit")
        {
            LegForm(Trousers.Leg(5, 6), Main, Stripe(stripe)), Band("M-39 -24C-28 -18 -16 -18 -5 -24", 7, Trim, 2),
        };

        static IEnumerable<Part> Hips(params Outline[] stripes) =>
            Waist("tracksuit", Trim, stripes.SelectMany(Stripe), [Line("M-5 -238L-9 -220M5 -238L8 -221", 2.6, Deco)]);

        // The 5 wide line lies on the 13 wide one and leaves 4 of white on either side; the order
        // must stay.
        static Stroke[] Stripe(Outline stripe) => [Line(stripe, 13, WHITE), Line(stripe, 5, Gem)];
    }

    /// <summary>Wide and striped, swinging like a skirt.</summary>
    private static IEnumerable<Part> Wide()
    {
        var leg = Blob((-46, -218), (-50, -170), (-54, -100), Corner(-60, -14), (-26, -5), Corner(8, -14), (6, -100), (3, -170), (2, -218));
        return
        [
            new("both/hem/wide")
            {
                // The stripes fan out with the cloth. For x -48 a stripe runs from -42.8 at the
                // top to -57.8 at the bottom, for x 0 from -4.4 to 4.6, so the gap between stripes
                // grows from 9.6 to 15.6.
                LegForm(leg, Main,
                [
                    .. from x in new[] { -48, -36, -24, -12, 0 } select Line(Straight(-22 + (x + 22) * .8, -220, -24 + (x + 22) * 1.3, 0), 4, Trim),
                ]),
            },
            .. Waist("wide", Gem, [.. from x in new[] { -36, -24, -12, 0, 12, 24, 36 } select Line(Straight(x * .8, -250, x, -186), 4, Trim)],
                Bow(-10, -238, 13, Gem), 46),
        ];
    }
}
