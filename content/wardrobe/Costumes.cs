/*
 * Builds the vector parts of dressing-up costumes and the headgear that goes with them. Reading
 * All runs the private builders and gathers their parts; one-piece outfits go through Suit, the
 * others assemble a skirt and a bodice themselves. A part's name ends in the costume's name, so
 * its pieces can be told to belong together. Within a part the strokes are listed from back to
 * front, so their order is part of the drawing. Body pieces share one coordinate system, with y
 * negative upwards from the feet, while the any/crown pieces are drawn around their own zero
 * point. Colours come from the imported dyes, and the only state held here is two read-only
 * outlines.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Dressing up as somebody else.</summary>
static class Costumes
{
    /// <summary>
    /// Each read builds the parts afresh. Apart from Suit the builders are private, so a new
    /// costume reaches callers only when it is listed here. Builders that return a single part,
    /// such as TopHat, go in without the two dots; those that return a sequence need them.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. Astronaut(), .. Helmet("front", 0, 152), .. Helmet("side", 4, 168), .. Hero(), .. Pirate(), .. Knight(), KnightHelmet(), .. FireFighter(),
        .. FireHelmet(), .. Penguin(), PenguinHood(), .. Circus(), TopHat(), .. Baker(), .. IceCream(), Scoops(),
    ];

    /// <summary>
    /// Both outlines run from the left shoulder over the neck to the right and back along the hem,
    /// with each point mirrored at x 0. The suit reaches down to -192, over the hips, because no
    /// skirt hides its lower edge; the shirt stops at -223, where a skirt takes over. Suit uses the
    /// first for its callers, Pirate and Circus share the second, so a change to either shows in
    /// several costumes.
    /// </summary>
    private static readonly Outline
        suit = Blob((-47, -331), Corner(-27, -346), (0, -334), Corner(27, -346), (47, -331), (45, -302), (42, -272), (47, -226), Corner(47, -199), (0, -192),
            Corner(-47, -199), (-47, -226), (-42, -272), (-45, -302)),
        shirt = Blob((-46, -331), Corner(-27, -345), (0, -331), Corner(27, -345), (46, -331), (43, -302), (37, -272), Corner(40, -232), (0, -223),
            Corner(-40, -232), (-37, -272), (-43, -302));

    /// <summary>A suit from neck to ankle: its front, one sleeve, one leg.</summary>
    public static IEnumerable<Part> Suit(string name, IEnumerable<Stroke> front, IEnumerable<Stroke> sleeve, IEnumerable<Stroke> leg, double width = 6) =>
    [
        .. new Part($"bodice/{name}") { Form(suit, Main, 3.5, Tops.Body()), front }.Bodice(suit, behind: Tops.Hips),
        .. Trousers.Waist(name, Main, [], []),
        new($"both/long/{name}") { Form(Tops.Arm, Main, 3.5, Tops.ArmShade(Main)), sleeve },
        new($"both/leg/{name}") { Trousers.LegForm(Trousers.Leg(width, width + 1), Main), leg },
    ];

    /// <summary>White and padded, with buttons nobody may press.</summary>
    private static IEnumerable<Part> Astronaut() => Suit("astronaut",
        [
            Line("M-34 -330C-30 -290 -32 -250 -40 -200", 6, Trim), Line("M34 -330C30 -290 32 -250 40 -200", 6, Trim),
            Form(Blob(.5, (-22, -304), (22, -304), (24, -270), (-24, -270)), Trim.Light, Main.Line, 3),
            .. Spots((-12, -294, 4.6), (0, -294, 4.6), (12, -294, 4.6))
                .Select((button, i) => Form(Oval(button.X, button.Y, button.Size), i switch { 0 => Gem, 1 => Deco, _ => Trim }, 2)),
            Line("M-14 -280L14 -280", 3.4, Main.Line, .6), .. Band("M-40 -238C-14 -230 14 -230 40 -238", 7, Trim, 2.2),
            Form(Oval(0, -346, 34, 12), Main.Light, Main.Line, 3.4, Dab(Oval(0, -342, 34, 7), Main.Shade, .8)),
        ],
        [
            .. Band("M-78 -276C-70 -268 -60 -264 -50 -266", 6, Trim, 2), .. Band("M-98 -222C-89 -211 -80 -210 -71 -216", 8, Trim, 2),
            Form(Oval(-58, -312, 9), Gem, 2.4), Dab(Star(-58, -312, 6), WHITE),
        ],
        [.. Band("M-46 -118C-34 -110 -16 -110 -2 -118", 7, Trim, 2), .. Band("M-41 -26C-28 -19 -16 -19 -4 -26", 9, Trim, 2)], 9);

    /// <summary>A glass ball around the head. From the side it is wider: there her hair goes back, too.</summary>
    private static IEnumerable<Part> Helmet(string view, double x, double wide)
    {
        // Height of the glass ball's centre. The other heights are offsets from it, so the helmet
        // moves up or down by this number alone. With a half height of 158 the ball ends at -324,
        // a little below the collar that Astronaut draws at -346.
        const double y = -482;
        // The back and the front piece use this same outline, which keeps their rims on top of
        // each other. Only the half width and the centre differ by view: 152 around 0 from the
        // front, 168 around 4 from the side.
        var glass = Oval(x, y, wide, 158);
        return
        [
            new($"{view}/hat-back/helmet")
            {
                // The back pane is filled in full, whereas the crown piece lays only a .12 white
                // over the same oval; a stronger white there would hide the face. The neck ring
                // sits 144 below the centre, so it overlaps the lower rim of the glass and closes
                // it.
                Form(glass, Trim.Light, Main.Line, 4.5, Tint(Between(0, y - 158, 0, y + 152, (0, WHITE), (1, Trim.Light)))),
                Form(Oval(0, y + 144, 84, 18), Main, 4),
            },
            new($"{view}/crown/helmet")
            {
                Dab(glass, WHITE, .12), Line(glass, 11, Main.Line), Line(glass, 5.5, Main),
                Brush(WHITE, .8, (x - 116, y - 54, .5), (x - 92, y - 116, 17), (x - 40, y - 140, .5)),
                Brush(WHITE, .6, (x - 128, y - 12, .5), (x - 126, y - 32, 8), (x - 118, y - 42, .5)),
                Brush(WHITE, .5, (x + 122, y + 62, .5), (x + 96, y + 108, 9), (x + 64, y + 130, .5)),
                Sides.Select(s => Form(Oval(x + s * wide, y + 2, 12, 24), Gem, 3.6, Dab(Oval(x + s * (wide - 2), y - 6, 4, 9), Gem.Light))),
            },
        ];
    }

    /// <summary>
    /// The crest is drawn around zero and moved to the chest by Ornament. The belt curve starts at
    /// -238 and has its control points at -230, so its middle lies at -232, which is just where the
    /// star is placed: change one and the other must follow. There are no strokes for the leg, and
    /// width 0 makes Suit ask for Leg(0, 1), the closest cut of the suits.
    /// </summary>
    private static IEnumerable<Part> Hero() => Suit("hero",
        [
            .. Ornament(0, -290,
            [
                Form(Blob(Corner(-26, -18), (0, -26), Corner(26, -18), (20, 8), Corner(0, 26), (-20, 8)), Deco, 3), Dab(Star(0, -1, 13), Gem),
            ]),
            .. Band("M-38 -238C-14 -230 14 -230 38 -238", 10, Deco, 2.4), Form(Star(0, -232, 11), Gem, 2.6),
        ],
        [.. Band("M-82 -256C-74 -246 -66 -244 -58 -248", 5, Deco, 2)], [], 0);

    /// <summary>A striped shirt, a waistcoat, a wide belt; the skirt has seen storms.</summary>
    private static IEnumerable<Part> Pirate()
    {
        // Width 90 and hem -126 are given twice, once to the cut and once to its ragged edge. They
        // must agree, or the hem would not meet the sides of the skirt.
        var torn = Skirts.Cut(90, -126, Skirts.Tongues(90, -126, 7, 26, 8, 0, .05), .55, 50);
        return
        [
            .. new Part("skirt/pirate")
            {
                // The same outline is filled here and handed to Skirt below, so the drawing and
                // the shape that Skirt works with cannot drift apart. The patch comes after folds
                // and roundness and therefore stays evenly bright.
                Form(torn, Main, 4.5,
                [
                    .. Skirts.Folds([-24, -8, 10, 25], -240, -130, 1.5, Main.Shade, .6, 9), Skirts.Roundness(94),
                    Form(Blob(.5, (24, -180), (46, -176), (42, -154), (20, -158)), Gem, 2.4, Line("M26 -176L38 -160M40 -176L26 -160", 2, WHITE)),
                ]),
            }.Skirt(torn),
            .. new Part("bodice/pirate")
            {
                // Banded returns a function that is then applied to the shirt's outline. The
                // roundness follows the stripes so that it darkens them too. Waistcoat, belt and
                // buckle come after that. The buckle is a 24 by 20 plate with a 12 by 10 patch in
                // the belt's own brown on it, which leaves a frame 6 wide at the sides and 5 above
                // and below.
                Form(shirt, WHITE, Main.Line, 3.5, [.. Banded(7, 9, Gem)(shirt), Roundness(shirt, Gem)]),
                Sides.Select(
                    s => Form(
                        Blob(Corner(s * 30, -344), (s * 46, -331), (s * 43, -300), (s * 37, -272), Corner(s * 40, -234), Corner(s * 16, -228), (s * 18, -280)),
                        Main, 3.2, Line(Straight(s * 19, -330, s * 18, -226), 3, Deco))),
                Band("M-40 -240C-14 -231 14 -231 40 -240", 13, "#7a4a2f", "#3f2418"),
                Form(Blob(.4, (-12, -246), (12, -246), (12, -226), (-12, -226)), Deco, 2.8),
                Dab(Blob(.4, (-6, -241), (6, -241), (6, -231), (-6, -231)), "#7a4a2f"),
            }.Bodice(shirt),
        ];
    }

    /// <summary>Steel plates over a skirt of velvet; a heart on the breast.</summary>
    private static IEnumerable<Part> Knight()
    {
        // Kept in a variable because the drawn breastplate and the final call to Bodice need the
        // same outline.
        var cut = Bodices.Cut(Bodices.HighNeck);
        // The scallops repeat the cut's width and hem. The gold edge further down repeats them
        // once more with -121 for -116, so it follows each scallop 5 units above the hem; a change
        // of width or count has to be made in all three places.
        var velvet = Skirts.Cut(100, -116, Skirts.Scallops(100, -116, 5, 24, 8), .6, 52);
        // On the sleeve the three curved ridges go through ArmShade as part of the arm's shading,
        // while the elbow disc and the shoulder plate are separate shapes added afterwards. That
        // order lets the plate cover the top of the arm, and the knee disc cover the leg in the
        // same way.
        return
        [
            .. new Part("skirt/knight")
            {
                // The hip plates run from the outside in: -1, 1, -.5, .5 and 0 last, so each
                // overlaps its outer neighbour. At its widest the plate for .5 spans 8 to 42 and
                // the middle one -17 to 17, an overlap of 9. Each plate brings its rivet along at
                // once, so that a later plate can lie over both. Sorting the numbers would make
                // the overlap lopsided.
                Form(velvet, Gem, 4.5, [.. Shadow(velvet, Gem), Line(Skirts.Scallops(100, -121, 5, 24, 8), 7, Deco)]),
                from x in new[] { -1, 1, -.5, .5, 0 }
                let plate = Blob(.6, Corner(x * 28 - 11, -247), Corner(x * 28 + 11, -247), (x * 50 + 17, -206), Corner(x * 60, -170), (x * 50 - 17, -206))
                from stroke in new[]
                {
                    Form(plate, Main, 3.4, Brush(Main.Light, .9, (x * 30 - 5, -240, 3), (x * 46 - 8, -206, 6), (x * 56 - 3, -184, .5)),
                        Brush(Main.Shade, .8, (x * 30 + 9, -240, 4), (x * 52 + 14, -206, 8), (x * 60 + 2, -176, 2))),
                    Dot(x * 52, -199, 3.4, Deco),
                }
                select stroke,
            }.Skirt(velvet),
            .. new Part("bodice/knight")
            {
                // The two seams across the belly start at y - 4 and bend towards y + 8, so their
                // middles lie at y + 2, here -262 and -251. They are details of the plate itself,
                // while collar, heart and belt are added after it and lie on top.
                Form(cut, Main, 3.5,
                [
                    .. Tops.Body(), .. Sides.Select(s => Line($"M{s * 46} -318Q{s * 30} -288 0 -272", 3, Main.Line, .5)),
                    .. from y in new[] { -264, -253 } select Line($"M-44 {y - 4}Q0 {y + 8} 44 {y - 4}", 3, Main.Line, .55),
                ]),
                Band("M-17 -352Q0 -342 17 -352", 6, Deco, 2), Ornament(0, -297, Form(Heart(0, 0, 17), Gem, 3, Dab(Oval(-7, -7, 5, 4, -30), Gem.Light))),
                Belt(Deco, 9),
            }.Bodice(cut),
            new("both/long/knight")
            {
                Form(Tops.Arm, Main, 3.5, Tops.ArmShade(Main, Places((-66, -262), (-74, -245), (-81, -229))
                    .Select(at => Line($"M{at.X - 22} {at.Y - 10}Q{at.X} {at.Y + 6} {at.X + 22} {at.Y + 8}", 2.8, Main.Line, .55)))),
                Form(Oval(-67, -284, 13), Main, 3.2, Dab(Oval(-70, -288, 6, 5), Main.Light)),
                Form(Blob((-30, -338), (-48, -350), (-70, -334), Corner(-80, -304), (-56, -300), Corner(-32, -308)), Main, 3.6,
                    Dab(Oval(-56, -332, 12, 7, -40), Main.Light), Line("M-80 -309Q-56 -304 -33 -313", 6, Deco)),
            },
            new("both/leg/knight")
            {
                Trousers.LegForm(Trousers.Leg(5, 5), Main, Line("M-50 -66Q-22 -54 4 -66M-50 -46Q-22 -34 4 -46", 2.8, Main.Line, .55)),
                Form(Oval(-23, -112, 17, 14), Main, 3.2, Dab(Oval(-28, -116, 7, 5), Main.Light)),
            },
        ];
    }

    /// <summary>The visor is up: one wants to see who it is.</summary>
    private static Part KnightHelmet() => new("any/crown/knight")
    {
        Form(Strand((-4, -74, 12), (10, -122, 44), (64, -142, 50), (112, -108, 34), (128, -60, .5)), Gem, 4,
            Brush(Gem.Light, .85, (4, -92, 2), (20, -128, 9), (66, -150, 10), (104, -122, .5)),
            Brush(Gem.Shade, .8, (8, -84, 2), (36, -112, 8), (76, -122, 9), (112, -86, .5))),
        Form(Headwear.Beanie, Main, 4.4, Headwear.Roundness(124, Main), Dab(Oval(-52, -40, 24, 10, -34), WHITE, .7)),
        Form(Blob(Corner(-132, 34), (-104, -22), (-50, -46), (0, -52), (50, -46), (104, -22), Corner(132, 34), (74, 6), (0, -6), (-74, 6)), Main.Light,
            Main.Line, 4,
        [
            Headwear.Roundness(132, Main.Light),
            .. from x in new[] { -48, -24, 0, 24, 48 } select Line(Straight(x, -32 + x * x * .006, x * 1.04, -16 + x * x * .006), 5, Main.Line),
        ]),
        Line(Curve((-122, 56), (-78, 20), (0, 6), (78, 20), (122, 56)), 10, Deco.Line), Line(Curve((-122, 56), (-78, 20), (0, 6), (78, 20), (122, 56)), 5.5, Deco),
        Sides.Select(s => Form(Oval(s * 118, 28, 13), Deco, 3.4, Dab(Oval(s * 118 - 4, 24, 4), Deco.Light))), Jewel(0, -70, 10),
    };

    /// <summary>A coat with stripes that shine in the dark.</summary>
    private static IEnumerable<Part> FireFighter() => Suit("fire-fighter",
        [
            .. Glow("M-41 -268Q0 -258 41 -268"), .. Glow("M-46 -212Q0 -200 46 -212"), Line("M0 -340L0 -186", 3, Main.Line, .8),
            .. from y in new[] { -302, -284, -240 }
               from stroke in new[] { Form(Blob(.4, (-11, y - 5), (11, y - 5), (11, y + 5), (-11, y + 5)), Deco, 2.4), Dot(0, y, 2.2, Deco.Line) }
               select stroke,
            Form(Blob((-36, -336), (-28, -352), (0, -340), (28, -352), (36, -336), (0, -322)), Gem, 3.2, Brush(Gem.Shade, .8, (-30, -332, .5), (0, -325, 5), (30, -332, .5))),
            .. Ornament(27, -294, Form(Heart(0, 0, 9), Gem, 2.4)),
        ],
        [.. Glow("M-78 -274C-70 -266 -60 -262 -51 -264"), .. Glow("M-95 -225C-88 -215 -80 -213 -73 -217")],
        [.. Glow("M-43 -96C-32 -89 -16 -89 -3 -96")], 8);

    /// <summary>
    /// Draws one line three times, from wide to narrow. Of the 14 units 2 stay dark on either side
    /// of the coloured 10, and the white 3.4 forms the bright core. In any other order the wide
    /// line would bury the narrow ones. Callers pass path text, which turns into an Outline on the
    /// way in.
    /// </summary>
    private static Stroke[] Glow(Outline stripe) => [Line(stripe, 14, Trim.Line, .8), Line(stripe, 10, Trim), Line(stripe, 3.4, WHITE)];

    /// <summary>
    /// An iterator: nothing is drawn until All spreads it. It yields a brim behind the head and a
    /// crown before it, both under the name fire-helmet.
    /// </summary>
    private static IEnumerable<Part> FireHelmet()
    {
        // The half width 146 is close to the 150 of the front brim below, so the two halves read
        // as one brim around the head. Change them together.
        yield return Headwear.BackBrim("fire-helmet", 146, Main);
        // Dome, comb, front brim, badge and flame follow each other from back to front. The brim
        // hides the lower edge of the dome, and the badge reaches down to 22, over the brim, so it
        // has to come later. The flame is drawn around zero and moved to the badge.
        yield return new("any/crown/fire-helmet")
        {
            Form(Blob(Corner(-100, 14), (-94, -44), (-56, -84), (0, -98), (56, -84), (94, -44), Corner(100, 14), (0, 30)), Main, 4.4,
            [
                Headwear.Roundness(100, Main), Line("M-50 -90Q-70 -40 -66 24M50 -90Q70 -40 66 24", 4, Main.Line, .5), Dab(Oval(-46, -58, 18, 8, -40), WHITE, .7),
            ]),
            Form(Blob((-13, -58), (-12, -100), (0, -114), (12, -100), (13, -58)), Trim, 3.6),
            Form(Blob(Corner(-150, 34), (-104, 6), (0, 6), (104, 6), Corner(150, 34), (96, 42), (0, 46), (-96, 42)), Main, 4.4,
                Brush(Main.Light, .8, (-124, 28, .5), (0, 18, 7), (110, 24, .5)), Line("M-130 36Q0 50 130 36", 3, Main.Shade)),
            Form(Blob(Corner(-32, -54), (0, -64), Corner(32, -54), (30, -10), Corner(0, 22), (-30, -10)), Deco, 3.8, Dab(Oval(-12, -40, 10, 7, -30), Deco.Light)),
            Ornament(0, -22, Form("M0 -28C6 -14 20 -8 18 10C16 24 -16 24 -18 10C-19 0 -12 -2 -11 -12C-5 -10 -3 -16 0 -28Z", Gem, 2.6,
                Dab("M1 -6C4 2 10 4 8 13C6 20 -7 20 -8 13C-8 6 -1 4 1 -6Z", Trim))),
        };
    }

    /// <summary>As round as one that has just eaten.</summary>
    private static IEnumerable<Part> Penguin()
    {
        // The last two numbers, 1.16 and 62, are larger than in the other cuts of the wardrobe
        // here and give the body its belly. The hem starts at -136, as the second argument says,
        // and its curve sinks to -115 in the middle.
        var body = Skirts.Cut(74, -136, "M-74 -136C-56 -108 56 -108 74 -136", 1.16, 62);
        var cut = Bodices.Cut(Bodices.RoundNeck);
        // The wing has its own outline, with a sharp tip at (-112, -204), in place of the usual
        // Tops.Arm, but it borrows the usual arm shading. Legs without extra width and webbed feet
        // under the same name complete the bird.
        return
        [
            .. new Part("skirt/penguin")
            {
                // The light belly begins at -262, above the waist, and the patch on the bodice
                // ends at -226. The two overlap on purpose: a gap would show as a dark strip
                // across the middle. Roundness comes last, so the belly is shaded together with
                // the body.
                Form(body, Main, 4.5,
                [
                    Dab(Blob((0, -262), (34, -250), (56, -200), (50, -146), (0, -124), (-50, -146), (-56, -200), (-34, -250)), Trim),
                    Dab(Blob((-50, -150), (0, -140), (50, -150), (30, -120), (-30, -120)), Trim.Shade, .7), Roundness(body, Main),
                ]),
            }.Skirt(body),
            .. new Part("bodice/penguin")
            {
                // The light patch narrows from 30 at the waist to a round top at -322 and
                // continues the belly below. The belt belongs to this part and lies over the place
                // where the two patches meet.
                Form(cut, Main, 3.5, [.. Tops.Body(), Dab(Blob(Corner(-30, -226), (-27, -280), (-18, -312), (0, -322), (18, -312), (27, -280), Corner(30, -226)), Trim)]), Belt(Gem, 7),
            }.Bodice(cut),
            new("both/long/penguin")
            {
                Form(Blob((-30, -339), (-47, -337), (-64, -311), (-84, -277), (-101, -240), Corner(-112, -204), (-84, -204), (-64, -222), (-50, -260), (-39, -294), (-28, -318)),
                    Main, 3.5, Tops.ArmShade(Main)),
            },
            new("both/leg/penguin") { Trousers.LegForm(Trousers.Leg(0, 0), Deco) },
            .. Footwear.Feet("penguin",
                Form(Blob(Corner(-36, -24), (-52, -4), (-46, 8), Corner(-37, 3), (-25, 10), Corner(-15, 3), (-4, 8), (2, -4), Corner(-10, -24)), Deco, 3.6,
                    Dab(Oval(-32, -10, 8, 5, -20), Deco.Light), Brush(Deco.Shade, .8, (0, -16, 4), (2, -2, 6), (-8, 8, 4)))),
        ];
    }

    /// <summary>
    /// The pale face is two ovals joined into one shape: each is 46 wide to either side of its
    /// centre at 46 or -46, so they just touch at x 0. Moving them apart would split the face. Eyes
    /// and beak follow because they lie on top. The types of SelectMany are spelled out since a
    /// bracketed list has no type of its own to infer them from.
    /// </summary>
    private static Part PenguinHood() => new("any/crown/penguin")
    {
        Form(Strand((-2, -74, 10), (-10, -100, 14), (-34, -108, .5)) + Strand((4, -74, 10), (12, -104, 14), (36, -112, .5)), Main, 3.8),
        Form(Headwear.Beanie, Main, 4.4,
        [
            Headwear.Roundness(124, Main), Dab(Oval(-46, -8, 46, 42) + Oval(46, -8, 46, 42), Trim), .. Sides.Select(s => Dab(Oval(s * 72, 2, 13, 8), Gem, .75)),
        ]),
        Sides.SelectMany<int, Stroke>(s => [Dab(Oval(s * 38, -24, 10, 13), Main.Line), Glint(s * 38 - 4, -30, 4, 4.6)]),
        Form(Blob(Corner(-26, -10), (0, -22), Corner(26, -10), (12, 10), (0, 18), (-12, 10)), Deco, 3.8, Dab(Oval(-7, -10, 9, 4, -10), Deco.Light),
            Line("M-20 -6Q0 6 20 -6", 2.6, Deco.Line)),
    };

    /// <summary>She lets the lions dance.</summary>
    private static IEnumerable<Part> Circus()
    {
        // Seven scallops of the same width and hem as the cut. The gold line in the skirt repeats
        // them at -128, 6 units above the hem, and must change with them.
        var tent = Skirts.Cut(92, -122, Skirts.Scallops(92, -122, 7, 15, 10), .6, 50);
        // The shoulder fringe is six cords, first dark at 6.4 and then light at 3.6. The light
        // ones stop one unit earlier, at -309 against -308 for the first, which leaves a dark tip
        // on each. The shoulder piece comes last and hides their upper ends.
        return
        [
            .. new Part("skirt/circus")
            {
                // Stripes first, then roundness over them, then the gold hem. The coat tails are
                // separate shapes on top of the skirt. Their gold edge runs through three of the
                // tail's own corners and points, (12, -248), (40, -190) and (74, -128), so whoever
                // reshapes the tail must move the line as well.
                Form(tent, Trim, 4.5, [.. Striped(9, .5, Gem)(tent), Roundness(tent, Trim), Line(Skirts.Scallops(92, -128, 7, 15, 10), 7, Deco)]),
                Sides.Select(s => Form(
                    Blob(Corner(s * 12, -248), Corner(s * 36, -248), (s * 66, -206), (s * 104, -150), Corner(s * 128, -86), (s * 92, -100), Corner(s * 74, -128), (s * 40, -190)),
                    Main, 4, Brush(Main.Light, .7, (s * 34, -236, .5), (s * 66, -186, 6), (s * 96, -132, .5)), Line(Curve((s * 12, -248), (s * 40, -190), (s * 74, -128)), 7, Deco))),
            }.Skirt(tent),
            .. new Part("bodice/circus")
            {
                // From back to front: coat, pale front, lapels, cords, buttons, belt and bow.
                // Cords and buttons each list the heights -284, -268 and -252, and the two lists
                // must stay equal. A cord ends at x 26 and y - 4; the buttons sit at 27 and the
                // same height, so they cover the cord's ends.
                Form(shirt, Main, 3.5, [.. Tops.Body(), Dab(Blob(Corner(-24, -350), Corner(24, -350), (10, -296), Corner(0, -262), (-10, -296)), Trim),]),
                Sides.Select(s => Form(Blob(Corner(s * 16, -350), Corner(s * 34, -344), (s * 34, -316), Corner(s * 2, -262), (s * 10, -300)), Gem, 3)),
                from y in new[] { -284, -268, -252 }
                from stroke in new[] { Line($"M-26 {y - 4}Q0 {y + 6} 26 {y - 4}", 6.4, Deco.Line), Line($"M-26 {y - 4}Q0 {y + 6} 26 {y - 4}", 3.4, Deco) } select stroke,
                from y in new[] { -284, -268, -252 } from s in Sides select Form(Oval(s * 27, y - 4, 4.4), Deco, 2), Belt(Deco, 8), Bow(0, -326, 15, Gem),
            }.Bodice(shirt),
            new("both/long/circus")
            {
                Form(Tops.Arm, Main, 3.5, Tops.ArmShade(Main)), Band("M-97 -222C-89 -211 -80 -210 -72 -216", 9, Deco, 2),
                from i in Enumerable.Range(0, 6) select Line(Straight(-38 - i * 7, -328 + i * 3, -41 - i * 8, -308 + i * 4), 6.4, Deco.Line),
                from i in Enumerable.Range(0, 6) select Line(Straight(-38 - i * 7, -328 + i * 3, -41 - i * 8, -309 + i * 4), 3.6, Deco.Light),
                Form(Blob((-30, -340), (-50, -348), (-70, -336), (-80, -314), (-58, -318), (-34, -326)), Deco, 3.2, Dab(Oval(-54, -338, 11, 4, -14), Deco.Light)),
            },
        ];
    }

    /// <summary>
    /// Returns one part instead of a sequence, so All takes it without spreading.
    /// </summary>
    private static Part TopHat()
    {
        // The hat is drawn upright and centred, which keeps the numbers symmetrical and easy to
        // change. The coloured band reaches from -80 to 80 although the crown is only 70 wide at
        // most, so it leaves no gap at the edges.
        Stroke[] hat =
        [
            Form(Blob(Corner(-62, 4), (-56, -54), Corner(-70, -116), (0, -130), Corner(70, -116), (56, -54), Corner(62, 4), (0, 20)), Gem, 4.4,
                Headwear.Roundness(66, Gem), Dab("M-80 -30Q0 -10 80 -30L80 8Q0 28 -80 8Z", Main), Line("M-80 -30Q0 -10 80 -30", 5, Deco)),
            Form(Blob(Corner(-108, -8), (-60, 0), (0, 6), (60, 0), Corner(108, -8), (84, 22), (0, 34), (-84, 22)), Gem, 4.4, Brush(Gem.Light, .8, (-88, 6, .5), (0, 18, 6), (80, 6, .5))),
            .. Ornament(-34, -10, Form(Star(0, 0, 21, 10), Deco, 3.4, Dab(Star(-2, -2, 12, 6), Deco.Light))),
        ];
        // The tilt is applied to the finished strokes in one go, so brim, band and star stay fixed
        // to each other. A new ornament belongs in the array above; added here on its own it would
        // stand straight.
        return new("any/crown/top-hat") { hat.Select(stroke => stroke.Turned(9).Moved(20, -12)) };
    }

    /// <summary>Dots, a white apron, and a cake that is almost done.</summary>
    private static IEnumerable<Part> Baker()
    {
        // The width 110 and the hem -96 recur in the scallops, and again in the trim at -102,
        // which runs 6 units above the hem.
        var skirt = Skirts.Cut(110, -96, Skirts.Scallops(110, -96, 9, 12, 12), .7, 54);
        var cut = Bodices.Cut(Bodices.RoundNeck);
        return
        [
            .. new Part("skirt/baker")
            {
                // The dots come before the shadow, so they darken with the folds. Apron and cake
                // are separate shapes after it and stay clear of that shadow.
                Form(skirt, Main, 4.5, [.. Dotted(WHITE, 5, 24)(skirt), .. Shadow(skirt, Main), Line(Skirts.Scallops(110, -102, 9, 12, 12), 6, Trim)]),
                Form(Blob(Corner(-32, -246), (0, -238), Corner(32, -246), (58, -190), (66, -138), (40, -112), (0, -106), (-40, -112), (-66, -138), (-58, -190)), Trim, 3.4,
                    Brush(Trim.Shade, .8, (28, -238, 3), (50, -186, 7), (56, -120, 9)), Line(Curve((-58, -138), (-36, -119), (0, -114), (36, -119), (58, -138)), 3.4, Gem)),
                Ornament(0, -160, Cupcake),
            }.Skirt(skirt),
            .. new Part("bodice/baker")
            {
                // Two columns at x -7 and 17 and three rows make six buttons. Their middle is x 5,
                // not 0, because the coat closes to one side, along the seam near -16. Each button
                // is a dark dot with a smaller bright one on it, which leaves a rim.
                Form(cut, Trim, 3.5, [.. Tops.Body(Trim), Line("M-16 -332L-14 -240", 2.6, Trim.Line, .6)]),
                from y in new[] { -304, -284, -264 } from x in new[] { -7, 17 } from stroke in new[] { Dot(x, y, 4.8, Gem.Line), Dot(x, y, 3.4, Gem) } select stroke, Belt(Trim, 9),
            }.Bodice(cut),
        ];
    }

    /// <summary>
    /// Drawn around the rim of the paper case, which is at y 0: the case reaches down to 30, the
    /// cherry up to about -36. Placed at -160 by Baker it fills -196 to -130 and fits on the apron.
    /// The folds of the case go from x to .7 x because the case narrows downwards.
    /// </summary>
    private static Stroke[] Cupcake =>
    [
        Form(Blob(.4, Corner(-21, 0), Corner(21, 0), Corner(14, 27), (0, 30), Corner(-14, 27)), Deco, 3, from x in new[] { -11, 0, 11 } select Line(Straight(x, 0, x * .7, 30), 2.6, Deco.Shade)),
        Form(Oval(-13, -4, 13, 11) + Oval(13, -4, 13, 11) + Oval(0, -14, 16, 13), Main, 3, Dab(Oval(-8, -16, 6, 4, -20), WHITE, .8)), Form(Oval(0, -29, 7.4), Gem, 2.6, Dab(Oval(-2, -31, 2.4), WHITE)),
    ];

    /// <summary>Icing runs down a skirt of waffle.</summary>
    private static IEnumerable<Part> IceCream()
    {
        // The hem path starts and ends at the width and height given before it, and sinks from
        // -100 to -85 in the middle.
        var waffle = Skirts.Cut(108, -100, "M-108 -100C-52 -80 52 -80 108 -100", .8, 58);
        var cut = Bodices.Cut(Bodices.HeartNeck);
        // The points go along the waist, down the right side and back to the left in a row of high
        // and low places. The low ones, such as (38, -128) and (-58, -132), are the drips. Keep
        // new points in that order, or the outline crosses itself, and keep them above the hem at
        // -100 so that waffle remains visible below.
        var icing = Blob(Corner(-36, -250), (0, -242), Corner(36, -250), (66, -216), (92, -168), (82, -148), (70, -164), (58, -172), (48, -150), (38, -128), (26, -146), (18, -164),
            (6, -160), (-4, -142), (-16, -144), (-24, -164), (-36, -166), (-46, -140), (-58, -132), (-66, -154), (-76, -166), (-90, -152), (-92, -172), (-66, -216));
        return
        [
            .. new Part("skirt/ice-cream")
            {
                // Each i from -9 to 9 gives two slanting lines that mirror each other when i is 0:
                // -60 to 80 and 60 to -80. With steps of 25 they reach beyond 108 on both sides,
                // so the lattice has no empty corner. Roundness follows to shade the lattice; the
                // icing is a shape of its own and covers it.
                Form(waffle, Trim, 4.5,
                [
                    Tint(Between(0, -246, 0, -90, (0, Trim.Shade), (1, Trim.Light.Veil(.6)))),
                    .. from i in Enumerable.Range(-9, 19)
                       from line in new[] { Straight(i * 25 - 60, -260, i * 25 + 80, -60), Straight(i * 25 + 60, -260, i * 25 - 80, -60) }
                       select Line(line, 4, Trim.Line, .45),
                    Roundness(waffle, Trim), Line("M-112 -106C-52 -84 52 -84 112 -106", 9, Trim.Shade),
                ]),
                Form(icing, Main, 4, [Roundness(icing, Main), Dab(Oval(-40, -206, 13, 6, -50), WHITE, .75), .. Sprinkles((-22, -214), (12, -206), (42, -190), (-6, -178), (-50, -182), (66, -182), (30, -222))]),
            }.Skirt(waffle),
            .. Bodices.Bodice("ice-cream", Bodices.HeartNeck, [.. Sprinkles((-26, -300), (20, -304), (0, -288), (-18, -270), (22, -274), (4, -258))], Gem, 7, waist: [.. Belt(Gem, 9), .. Bow(0, -240, 17, Gem)]),
        ];
    }

    /// <summary>
    /// Position in the list decides the look, so equal input gives an equal picture. Each sprinkle
    /// turns 53 degrees further and takes the next of three colours: the third, with i 2, is turned
    /// by 106 and white. The count starts again at every call, and no places give no strokes. The
    /// cast to Paint gives the dyes and the plain white a common type.
    /// </summary>
    private static IEnumerable<Stroke> Sprinkles(params (double X, double Y)[] places) => places.SelectMany((at, i) =>
        Ornament(at.X, at.Y, Line(Straight(-4, 0, 4, 0).Turned(i * 53), 5, i % 3 == 0 ? Deco : i % 3 == 1 ? Gem : (Paint)WHITE)));

    /// <summary>Three scoops and a cherry.</summary>
    private static Part Scoops() => new("any/crown/scoops")
    {
        Headwear.PaddedBand(Trim),
        Band(Straight(38, -64, 66, -128), 13, Trim, 3), Scoop(-38, -40, 40, Gem), Scoop(40, -38, 38, Main), Scoop(0, -84, 40, Deco.Light),
        Line("M4 -128Q8 -148 24 -152", 4, Main.Line), Form(Oval(2, -122, 14), "#e8344f", "#8a1a3a", 3.4, Dab(Oval(-3, -127, 4, 3), WHITE)),
    };

    /// <summary>
    /// One big ball and three small ones are joined into a single outline, so no line runs between
    /// ball and drips. The measures grow with size: at 40 the middle drip sits 30.4 lower with a
    /// radius of 16 and ends at 46.4, that is 6.4 below the ball. It needs a Dye and not just a
    /// paint, because the shadow takes the flavour's Shade.
    /// </summary>
    private static Stroke[] Scoop(double x, double y, double size, Dye flavour) =>
    [
        Form(Oval(x, y, size) + Oval(x - size * .7, y + size * .62, size * .36) + Oval(x, y + size * .76, size * .4) + Oval(x + size * .7, y + size * .62, size * .36), flavour, 4,
            [Dab(Oval(x + size * .3, y + size * .4, size * .9, size * .6, -30), flavour.Shade, .55), Dab(Oval(x - size * .36, y - size * .42, size * .28, size * .16, -34), WHITE, .85)]),
    ];
}
