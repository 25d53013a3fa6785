/*
 * Builds the drawings of the tops and of the sleeves that go with them. Most builders shape an
 * outline with Cut, from a neckline and a hem, fill it with the shading of Body and a print, lay
 * trims over it, and hand the part with the same outline to Bodice. Short tops make their outline
 * themselves. Arms yields the sleeves separately, drawn for one arm under both/ names. The
 * coordinates belong to one figure: x 0 is the middle of the body and y grows downwards, with the
 * neck near -340 and the hem near -227.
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

/// <summary>Tops for skirts and trousers. They hang over the waistband; their sleeves are parts of their own.</summary>
static class Tops
{
    /// <summary>
    /// Each builder returns a sequence, since Bodice does, so the results are spread into one list.
    /// The last argument of Tee is the size of its print, 14 if left out. The names become part
    /// names, and "cardigan" also changes the shape in Jacket.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. Tee("tee-heart", HeartPrint), .. Tee("tee-kitten", Kitten, 17), .. Tee("tee-rainbow", Rainbow, 19), .. Tee("tee-dino", Dinosaur, 17),
        .. Tee("tee-melon", Melon, 17), .. Hoodie(), .. Sailor(), .. Blouse(), .. Jumper(), .. Frilly(), .. Strappy(), .. Checkered(),
        .. Longsleeve("stripes", Banded(7, 9, Trim)),
        .. Longsleeve("turtleneck", Striped(15, .3, Main.Shade.Veil(.7)).With([.. Ornament(14, -300, HeartPrint(8))]), true),
        .. Longsleeve("hearts", Strewn(size => [Dab(Heart(0, 0, size), Trim)], 5, 22, .4)), .. Leotard(),
        .. Jacket("denim", DenimPatches), .. Jacket("cardigan", CardiganButtons), .. Jacket("varsity", VarsityTrim), .. Puffer(),
        .. Halter(), .. Tube(), .. BabyTee(),
        .. Arms(),
    ];

    // necklines, from the viewer's left to the right
    private static readonly Knot[]
        crew = [(-46, -331), Corner(-27, -345), (0, -331), Corner(27, -345), (46, -331)],
        scoop = [(-45, -330), Corner(-29, -342), (0, -316), Corner(29, -342), (45, -330)],
        turtle = [(-46, -331), (-29, -344), (-18, -349), Corner(-17, -361), (0, -357), Corner(17, -361), (18, -349), (29, -344), (46, -331)];

    /// <summary>From the neckline down over the hips.</summary>
    private static Outline Cut(Knot[] neckline, double hem = -227, double wide = 43) =>
        Blob([.. neckline, (43, -302), (37, -272), Corner(wide, hem), (0, hem + 9), Corner(-wide, hem), (-37, -272), (-43, -302)]);

    /// <summary>Cloth on a body: dark towards both sides, light on the chest, a fold at the waist.</summary>
    /// <param name="print">It covers the light, but not the shadow.</param>
    public static IEnumerable<Stroke> Body(Dye? cloth = null, params IEnumerable<Stroke> print)
    {
        // Without a cloth the shading follows Main, the dye that most cuts are filled with.
        var color = cloth ?? Main;
        // The order sets what covers what: light, then print, then shadow, so a print still looks
        // rounded. The shadow fades to nothing between x -15.8 and 14.1 and is a little stronger
        // on the right. The places are fixed to the torso, so these strokes belong inside a Form
        // with a body outline.
        return
        [
            Brush(color.Light, .6, (-24, -322, .5), (-25, -302, 7), (-25, -272, .5)), .. print,
            Tint(Between(-44, 0, 44, 0, (0, color.Line.Veil(.24)), (.32, color.Line.Veil(0)), (.66, color.Line.Veil(0)), (1, color.Line.Veil(.3)))),
            Brush(color.Line, .2, (36, -262, .5), (22, -256, 4.5), (8, -258, .5)), Brush(color.Line, .18, (-36, -256, .5), (-24, -250, 4), (-12, -251, .5)),
        ];
    }

    /// <summary>What hangs over trousers is wider there.</summary>
    public static double Hips(double y) => 1 + .19 * Clamp((y + 276) / 46, 0, 1);

    /// <summary>A ribbed border along the lower edge.</summary>
    private static Stroke[] Hem(double y, double wide, Dye color, double width = 9) =>
    [
        Line(HemLine(y, wide), width + 3, color.Line), Line(HemLine(y, wide), width, color),
    ];
    /// <summary>
    /// A curve that sags in the middle, as the hem in Cut does. Both control points lie 9 lower
    /// than the ends, which brings the middle down by three quarters of that: for y -231 it reaches
    /// -224.25. Hem draws it twice, the wider line first, for an edge of 1.5 on each side.
    /// </summary>
    private static Outline HemLine(double y, double wide) => $"M{-wide} {y}C{-wide * .4} {y + 9} {wide * .4} {y + 9} {wide} {y}";

    /// <summary>
    /// The print is a function of size, drawn on the middle of the chest.
    /// </summary>
    private static IEnumerable<Part> Tee(string name, Print print, double size = 14)
    {
        // Kept in a variable because Form and Bodice must get the same outline.
        var cut = Cut(crew);
        // Knots 1 to 3 of crew are the dip between its two corners, so the collar line relies on
        // their order in that array. Hips goes along as a function of height: it gives 1 down to y
        // -276, 1.095 at -253 and 1.19 from -230 on.
        return new Part($"bodice/{name}")
        {
            Form(cut, Main, 3.5, [.. Body(), Line(HemLine(-231, 44), 2.2, Main.Shade)]), Line(Curve(crew[1], crew[2], crew[3]), 5.5, Trim),
            Ornament(0, -288, print(size)),
        }.Bodice(cut, behind: Hips);
    }

    /// <summary>A soft hood round the neck, strings, and a pocket for both hands.</summary>
    private static IEnumerable<Part> Hoodie()
    {
        // A little longer and wider than the default cut of -227 and 43.
        var cut = Cut(crew, -224, 46);
        // Print and pocket are inner strokes of the cloth. The hood comes after the cloth to cover
        // the crew neckline, and the strings come last because they hang from under its edge over
        // the chest.
        return new Part("bodice/hoodie")
        {
            Form(cut, Main, 3.5,
            [
                .. Body(), .. Ornament(0, -292, Unicorn(16)),
                Form("M-26 -228L-22 -256L22 -256L26 -228Z", Main, 2, Brush(Main.Shade, .6, (-20, -252, .5), (0, -250, 4), (20, -252, .5))),
            ]),
            Hem(-229, 44, Main),
            Form(Blob((-44, -336), (-34, -350), (0, -340), (34, -350), (44, -336), (26, -326), (0, -321), (-26, -326)), Trim, 3.2,
                Brush(Trim.Shade, .8, (-36, -332, .5), (0, -325, 6), (36, -332, .5))),
            Sides.SelectMany<int, Stroke>(s => [Line(Straight(s * 11, -323, s * 12, -305), 3, WHITE), Dot(s * 12, -303, 2.6, Deco)]),
        }.Bodice(cut, behind: Hips);
    }

    private static IEnumerable<Part> Sailor()
    {
        var cut = Cut(crew);
        // The collar is a V drawn over the plain crew neckline, 18 deep at its point. Its white
        // stripe runs inside the lower edge, 7 above it in the middle, and the bow sits on the
        // point.
        return new Part("bodice/sailor")
        {
            Form(cut, Main, 3.5, [.. Body(), Line(HemLine(-232, 44), 4, Trim)]),
            Form(Blob((-46, -332), (-30, -347), Corner(0, -300), (30, -347), (46, -332), Corner(42, -304), Corner(0, -282), Corner(-42, -304)), Trim, 3.2,
                Line("M-38 -309L0 -289L38 -309", 2.6, WHITE)),
            Bow(0, -288, 15, Gem),
        }.Bodice(cut, behind: Hips);
    }

    /// <summary>A round collar, a row of buttons and a small bow.</summary>
    private static IEnumerable<Part> Blouse()
    {
        var cut = Cut(crew);
        // The buttons stand 18 apart and start at -304, clear of the bow. The collar is one half
        // drawn for each of Sides; the halves begin 1 from the middle, and the bow is drawn last
        // over the gap.
        return new Part("bodice/blouse")
        {
            Form(cut, Main, 3.5,
            [
                .. Body(), Line("M0 -330L0 -220", 2.2, Main.Shade),
                .. from y in new[] { -304, -286, -268, -250 } select Dot(0, y, 3.2, Deco),
            ]),
            Sides.Select(
                s => Form(Blob((s * 1, -332), (s * 20, -345), (s * 42, -337), (s * 38, -318), (s * 18, -312), (s * 3, -320)), Trim, 3,
                    Brush(Trim.Shade, .7, (s * 8, -318, .5), (s * 24, -317, 4), (s * 38, -326, .5)))),
            Bow(0, -322, 13, Gem),
        }.Bodice(cut, behind: Hips);
    }

    /// <summary>Thick wool with a strawberry and ribbed edges.</summary>
    private static IEnumerable<Part> Jumper()
    {
        // The turtle neckline rises to -361, so the cloth reaches up behind the separate collar.
        var cut = Cut(turtle, -225, 46);
        // The knitted rows leave out the stretch from -306 to -266, where the strawberry sits at
        // -286. The ribs of the collar run from -362 to -336, past its edge at both ends, so that
        // none stops short.
        return new Part("bodice/jumper")
        {
            Form(cut, Main, 3.5,
            [
                .. Body(),
                .. from y in new[] { -318, -306, -266, -254 } select Line(HemLine(y, 46), 2, Main.Shade, .7),
                .. Ornament(0, -286, Strawberry(18)),
            ]),
            Form(Blob((-22, -346), Corner(-20, -362), (0, -357), Corner(20, -362), (22, -346), (0, -338)), Main, 3,
                from x in new[] { -12, -4, 4, 12 } select Line(Straight(x, -362, x, -336), 2, Main.Shade)),
            Hem(-230, 43, Trim, 10),
        }.Bodice(cut, behind: Hips);
    }

    /// <summary>Bare shoulders, a deep frill strewn with flowers.</summary>
    private static IEnumerable<Part> Frilly()
    {
        // Lower than crew and without corners, as the frill covers this edge.
        Knot[] neckline = [(-46, -319), (-20, -315), (0, -313), (20, -315), (46, -319)];
        var cut = Cut(neckline);
        // The pieces are joined in order round the frill: the top edge with the right side, the
        // scallops, then the left side back to the start. The cast makes an Outline of the path
        // text so that Then can be called on it.
        var frill = ((Outline)"M-47 -321C-20 -312 20 -312 47 -321L52 -300").Then(Skirts.Scallops(52, -298, 6, 11, 8).Mirrored()).Then("M-52 -298L-47 -321Z");
        // The flowers follow the sag of the frill: y is -300 at x 0 and -304 at x 30 or -30.
        // Dividing by 900.0 keeps the fraction; for an x of 15 a whole-number division would give
        // 0 instead of .25. The folds spread downwards, from .9 to 1.04 of their x.
        return new Part("bodice/frilly")
        {
            Form(cut, Main, 3.5, Body()),
            Form(frill, Trim, 3.2,
            [
                Brush(Trim.Shade, .7, (-50, -300, .5), (0, -292, 5), (50, -300, .5)),
                .. from x in new[] { -34, -17, 0, 17, 34 } select Brush(Trim.Shade, .8, (x * .9, -316, .5), (x, -304, 3), (x * 1.04, -290, 2)),
            ]),
            from x in new[] { -30, 0, 30 } from stroke in Ornament(x, -304 + 4 * (1 - x * x / 900.0), Blossom(8)) select stroke,
        }.Bodice(cut, behind: Hips);
    }

    private static IEnumerable<Part> Strappy()
    {
        // Cut goes on from the last knot down the right side and comes back up to the first, so a
        // neckline must run from left to right or the outline crosses itself.
        Knot[] neckline = [(-40, -312), Corner(-31, -322), (0, -312), Corner(31, -322), (40, -312)];
        var cut = Cut(neckline);
        // The straps come first so that the cloth covers their lower ends. Banded returns a
        // function that needs the outline, hence the second call with cut.
        return new Part("bodice/strappy")
        {
            Sides.SelectMany(s => Band(Straight(s * 28, -318, s * 30, -342), 5, Trim, 2.2)),
            Form(cut, Main, 3.5, Body(Main, Banded(8, 10, Trim)(cut))), Line(Curve(neckline), 5, Trim), Bow(0, -311, 10, Gem, false),
        }.Bodice(cut, behind: Hips);
    }

    /// <summary>A checked shirt, tied in a knot above the belt.</summary>
    private static IEnumerable<Part> Checkered()
    {
        // Ends at -246 to leave room for the knot. The hem has to stay below -272, where Cut has
        // fixed knots at the waist.
        var cut = Cut(crew, -246, 36);
        // The two tails hang to -218, well below the hem, and the small oval comes last to cover
        // the place where they meet. The buttons end at -270, above the knot.
        return new Part("bodice/checkered")
        {
            Form(cut, Main, 3.5,
            [
                .. Body(Main, Checked(Trim, 7, 9)(cut)), Line("M0 -330L0 -250", 2.4, Main.Line, .7),
                .. from y in new[] { -306, -288, -270 } select Dot(0, y, 3, Deco),
            ]),
            Sides.Select(s => Form(Blob(Corner(0, -330), Corner(s * 26, -347), Corner(s * 34, -330), Corner(s * 14, -314)), Main, 3)),
            Form(Blob((0, -250), (-14, -236), Corner(-24, -218), Corner(-8, -224), (0, -242), Corner(8, -224), Corner(24, -218), (14, -236)), Main, 3,
                Dab(Oval(0, -226, 22, 6), Main.Shade, .7)),
            Form(Oval(0, -247, 8, 7), Main, 3),
        }.Bodice(cut, behind: Hips);
    }

    /// <summary>Thin, close to the body: worn alone or under a jacket.</summary>
    private static IEnumerable<Part> Longsleeve(string name, Fabric fabric, bool hasTurtleneck = false)
    {
        // Both necklines begin and end at the same knots, (-46, -331) and (46, -331), so Cut joins
        // either one to the same shoulders.
        var neckline = hasTurtleneck ? turtle : crew;
        // Narrower and shorter than the cut in Jacket, which has -226 and 46.
        var cut = Cut(neckline, -234, 40);
        // The turtleneck gets a crease below its collar, the other a border along the dip of crew.
        // The new[] gives the conditional a type, which the collection expression in the other
        // branch takes on.
        return new Part($"bodice/longsleeve-{name}")
        {
            Form(cut, Main, 3.5, Body(Main, fabric(cut))),
            hasTurtleneck ? [Line("M-19 -349C-8 -343 8 -343 19 -349", 2.4, Main.Shade)] : new[] { Line(Curve(crew[1], crew[2], crew[3]), 5, Trim) },
        }.Bodice(cut, behind: Hips);
    }

    /// <summary>A dancer's suit with a sparkling heart neckline and a little frill at the waist.</summary>
    private static IEnumerable<Part> Leotard()
    {
        // The corner at (0, -311) between two higher knots makes the notch of the heart.
        Knot[] neckline = [(-41, -314), Corner(-31, -324), (-15, -322), Corner(0, -311), (15, -322), Corner(31, -324), (41, -314)];
        var cut = Cut(neckline, -238, 37);
        // The straps lie under the cloth, as in Strappy. Each spark is a star drawn round the
        // origin at its own size, which Ornament then puts in place.
        return new Part("bodice/leotard")
        {
            Sides.SelectMany(s => Band(Straight(s * 29, -320, s * 30, -342), 4, Main, 2.2)),
            Form(cut, Main, 3.5,
            [
                .. Body(),
                .. from spark in Spots((-18, -296, 4), (12, -300, 3), (0, -282, 5), (22, -284, 3), (-10, -266, 3), (14, -262, 4), (-26, -276, 3))
                   from stroke in Ornament(spot(spark).X, spot(spark).Y, Dab(Star(0, 0, spark.Size, spark.Size * .4, -90, false, 4), WHITE, .95))
                   select stroke,
            ]),
            Line(Curve(neckline), 4.5, Deco), Jewel(0, -309, 6),
        }.Bodice(cut, behind: Hips);

        // Drops the size, which has already gone into the star.
        static (double X, double Y) spot((double X, double Y, double Size) s) => (s.X, s.Y);
    }

    /// <summary>Open over a shirt in the second colour.</summary>
    /// <param name="details">What makes it that jacket; drawn on its two halves.</param>
    private static IEnumerable<Part> Jacket(string name, IEnumerable<Stroke> details)
    {
        var cut = Cut(crew, -226, 46);
        // The name is compared as it stands, so renaming the cardigan in All would give it the
        // wide opening of the other jackets.
        var isCardigan = name == "cardigan";
        // The opening is not cut out: the shirt is a panel of Trim laid over the jacket's cloth.
        // At y -286 it is 26 wide, but only 6 for the cardigan, which so looks closed at its
        // button. The details come last, to lie over the panel's edges.
        return new Part($"bodice/{name}")
        {
            Form(cut, Main, 3.5, Body()),
            Form(Blob(Corner(-17, -347), (0, -333), Corner(17, -347), Corner(isCardigan ? 3 : 13, -286), Corner(12, -217), Corner(-12, -217),
                Corner(isCardigan ? -3 : -13, -286)), Trim, 3,
                Dab(Oval(0, -346, 26, 14), Trim.Shade, .7), Brush(Trim.Shade, .6, (10, -300, .5), (9, -260, 4), (11, -220, 3))),
            details,
        }.Bodice(cut, behind: Hips);
    }

    /// <summary>
    /// The seams at x 17 to 16 run just outside the shirt panel, whose edge there is 13 at most
    /// below the chest. The patches sit near x 30 for the same reason.
    /// </summary>
    private static IEnumerable<Stroke> DenimPatches =>
    [
        .. Sides.SelectMany<int, Stroke>(s =>
        [
            Form(Facet((s * 16, -348), (s * 36, -342), (s * 28, -318), (s * 14, -326)), Main, 2.8),
            Line($"M{s * 19} -300L{s * 38} -300L{s * 37} -284L{s * 28} -279L{s * 20} -284Z", 2, Deco.Light),
            Line(Straight(s * 17, -322, s * 16, -220), 2, Deco.Light),
        ]),
        .. Ornament(-30, -256, HeartPrint(8)), .. Ornament(31, -254, StarPrint(8)), .. Hem(-231, 44, Main, 7),
    ];

    /// <summary>
    /// The border follows the cardigan's panel in Jacket one unit further out, 18, 4 and 13 against
    /// 17, 3 and 12, so the two have to change together. The button covers the narrow place where
    /// the borders almost meet.
    /// </summary>
    private static IEnumerable<Stroke> CardiganButtons =>
    [
        .. Sides.SelectMany<int, Stroke>(s =>
        [
            Line($"M{s * 18} -346L{s * 4} -286L{s * 13} -218", 6, Main.Light), .. Ornament(s * 29, -262, Dab(Heart(0, 0, 6), Trim)),
            .. Ornament(s * 30, -298, Dab(Heart(0, 0, 5), Trim)),
        ]),
        Dot(0, -280, 4, Deco), .. Hem(-230, 44, Main.Light, 7),
    ];

    /// <summary>
    /// The bands keep close to the panel's edge in Jacket. The lower border is one path drawn three
    /// times, 12, 9 and 3 wide, each on top of the last: an edge of 1.5, then 3 of Trim on each
    /// side of the Deco stripe.
    /// </summary>
    private static IEnumerable<Stroke> VarsityTrim =>
    [
        .. Sides.SelectMany<int, Stroke>(s =>
        [
            .. Band($"M{s * 17} -346L{s * 14} -286L{s * 13} -226", 4, Deco, 1.6),
            .. from y in new[] { -300, -276, -252 } select Dot(s * 20, y, 2.4, WHITE),
        ]),
        .. Ornament(30, -296, StarPrint(9)), Line(HemLine(-230, 45), 12, Main.Line), Line(HemLine(-230, 45), 9, Trim), Line(HemLine(-230, 45), 3, Deco),
    ];

    /// <summary>A quilted waistcoat.</summary>
    private static IEnumerable<Part> Puffer()
    {
        var cut = Cut(turtle, -228, 47);
        return new Part("bodice/puffer")
        {
            Form(cut, Main, 3.5,
            [
                .. Body(),
                .. from y in new[] { -322, -300, -278, -256 }
                   from stroke in new[] { Line(HemLine(y, 50), 3, Main.Shade), Line(HemLine(y + 5, 34), 3, Main.Light, .7) }
                   select stroke,
                Line("M0 -360L0 -216", 4.5, Deco),
            ]),
            Form(Blob((-27, -344), (-24, -361), (0, -355), (24, -361), (27, -344), (0, -336)), Trim, 3.2), Ornament(24, -290, StarPrint(8)),
        }.Bodice(cut, behind: Hips);
    }

    /// <summary>Tied behind the neck, short, with a butterfly as large as the top.</summary>
    private static IEnumerable<Part> Halter()
    {
        Knot[] neckline = [(-38, -304), Corner(-16, -330), (0, -318), Corner(16, -330), (38, -304)];
        // Does not use Cut, whose fixed knots at x 43 would stand out beyond this neckline, which
        // ends at 38, and whose waist would lie too close to so high a hem.
        var cut = Blob([.. neckline, (35, -280), Corner(35, -249), (0, -241), Corner(-35, -249), (-35, -280)]);
        // The straps start below the neckline's peaks and are covered there by the cloth. The
        // border keeps the hem's half width of 35, so change both together.
        return new Part("bodice/halter")
        {
            Sides.SelectMany(s => Band(Curve((s * 15, -326), (s * 18, -338), (s * 17, -350)), 4.5, Main, 2)), Form(cut, Main, 3.5, Body()),
            Line(HemLine(-250, 35), 4.5, Deco), Ornament(0, -286, Butterfly(21)),
        }.Bodice(cut, behind: Hips);
    }

    private static IEnumerable<Part> Tube()
    {
        Knot[] neckline = [(-41, -316), (0, -310), (41, -316)];
        // The sides narrow straight from 41 to 35, without the shoulder knots that Cut would add.
        var cut = Blob([.. neckline, (37, -286), Corner(35, -249), (0, -241), Corner(-35, -249), (-37, -286)]);
        // The folds draw together towards the waist: the one at x 28 ends at 25.2. Both borders
        // come after the cloth and the bow after them, since it sits on the upper one.
        return new Part("bodice/tube")
        {
            Form(cut, Main, 3.5,
            [
                .. Body(),
                .. from x in new[] { -28, -14, 0, 14, 28 } select Brush(Main.Shade, .5, (x, -314, 1), (x * .92, -280, 3), (x * .9, -246, 1)),
                .. Stars(-90, (-22, -296, 5), (8, -300, 4), (24, -284, 5), (-6, -276, 4)),
            ]),
            Line(Curve(neckline), 5, Trim), Line(HemLine(-250, 35), 5, Trim), Bow(0, -310, 11, Gem, false),
        }.Bodice(cut, behind: Hips);
    }

    /// <summary>A shirt that has shrunk, with a smiling face.</summary>
    private static IEnumerable<Part> BabyTee()
    {
        // Has sides like those of Cut but a hem about 20 higher, so the knots are written out
        // here.
        var cut = Blob([.. scoop, (42, -302), (36, -276), Corner(36, -248), (0, -240), Corner(-36, -248), (-36, -276), (-42, -302)]);
        // As in Tee, the collar line takes knots 1 to 3, here those of scoop.
        return new Part("bodice/baby-tee")
        {
            Form(cut, Main, 3.5, Body()), Line(Curve(scoop[1], scoop[2], scoop[3]), 5, Trim), Line(HemLine(-249, 36), 5, Trim), Ornament(0, -286, Smiley(16)),
        }.Bodice(cut, behind: Hips);
    }

    /// <summary>A long sleeve for the viewer's left arm.</summary>
    public static Outline Arm { get; } = Blob((-30, -339), (-47, -337), (-62, -311), (-76, -277), (-88, -243), Corner(-98, -219), (-86, -208),
        Corner(-71, -214), (-62, -242), (-50, -268), (-39, -294), (-28, -318));

    /// <summary>
    /// Same order as in Body: light, print, then shadow along the inner side and a crease at the
    /// elbow. The places fit Arm, so a sleeve of another length needs its own shading, as the short
    /// ones have in Shade.
    /// </summary>
    public static IEnumerable<Stroke> ArmShade(Dye cloth, params IEnumerable<Stroke> print) =>
    [
        Brush(cloth.Light, .7, (-46, -324, .5), (-67, -276, 5), (-84, -236, .5)), .. print,
        Brush(cloth.Line, .2, (-31, -318, 6), (-45, -290, 9), (-55, -266, 9), (-67, -240, 8), (-78, -206, 7)),
        Brush(cloth.Line, .18, (-76, -280, .5), (-66, -276, 4), (-56, -272, .5)),
    ];

    /// <summary>
    /// An iterator, so the sleeves are made as they are asked for.
    /// </summary>
    private static IEnumerable<Part> Arms()
    {
        // Shared by the tee and striped sleeves. Both draw their cuff along its lower edge, from
        // (-75, -289) to (-47, -281), so the cuffs must move with it.
        var shortSleeve = Blob((-29, -337), (-45, -341), (-61, -326), (-71, -299), Corner(-75, -288), (-60, -281), Corner(-47, -280), (-38, -296), (-28, -316));
        yield return new("both/sleeve/tee") { Form(shortSleeve, Main, 3.5, Shade(Main)), Band("M-75 -289C-66 -281 -56 -279 -47 -281", 4, Trim, 1.8) };
        // The rings come before the shading, which would otherwise lie under them. Rings lays out
        // nine, enough for a long arm; from the fifth on, at y -270, they fall below this sleeve.
        yield return new("both/sleeve/striped")
        {
            Form(shortSleeve, Trim, 3.5, [.. Rings(Gem, 6), .. Shade(Trim)]), Band("M-75 -289C-66 -281 -56 -279 -47 -281", 4, Gem, 1.8),
        };
        yield return new("both/sleeve/cap")
        {
            Form(Blob((-29, -336), (-44, -342), (-60, -330), Corner(-68, -308), (-52, -304), Corner(-38, -310), (-28, -320)), Main, 3.4, Shade(Main)),
            Line("M-67 -309C-58 -303 -48 -304 -39 -310", 4, Trim),
        };

        (string, Dye, Dye, Fabric)[] longSleeves =
            [("jumper", Main, Trim, Plain), ("varsity", Trim, Main, Plain), ("stripes", Main, Main, _ => Rings(Trim, 7)), ("plain", Main, Main, Plain)];
        // One shape, Arm, in four variants: name, cloth, cuff and print. The names stripes and
        // plain also choose the thin cuff of 4 instead of 9, so a new entry gets the wide one
        // unless it is added there.
        foreach (var (name, cloth, cuff, pattern) in longSleeves)
            yield return new($"both/long/{name}")
            {
                Form(Arm, cloth, 3.5, ArmShade(cloth, pattern(Arm))),
                Band("M-97 -222C-89 -211 -80 -210 -72 -216", name is "stripes" or "plain" ? 4 : 9, cuff, 1.8),
            };
        // A sleeve rolled up to the elbow. The checks are rings crossed by two lines along the
        // arm, both at .55 so that the crossings look denser.
        yield return new("both/long/checkered")
        {
            Form(Blob((-30, -338), (-47, -337), (-62, -311), (-77, -279), (-65, -268), (-49, -265), (-40, -292), (-28, -316)), Main, 3.5,
            [
                .. Rings(Trim, 8, .55),
                .. from x in new[] { -50, -38 } select Line(Straight(x, -340, x - 26, -262), 7, Trim, .55),
                .. Shade(Main),
            ]),
            Band("M-77 -280C-68 -269 -58 -265 -50 -266", 7, Main, 2),
        };

        // The short counterpart of ArmShade, ending near y -278 and without a crease, as these
        // sleeves stop above the elbow.
        static IEnumerable<Stroke> Shade(Dye cloth) =>
            [Brush(cloth.Line, .2, (-32, -316, .5), (-44, -296, 7), (-50, -278, 6)), Brush(cloth.Light, .7, (-46, -328, .5), (-58, -312, 4), (-65, -296, .5))];

        // stripes round the hanging arm
        static IEnumerable<Stroke> Rings(Dye color, double width, double opacity = 1) =>
            from i in Enumerable.Range(0, 9)
            let x = -37 - i * 6.4
            let y = -330 + i * 15
            select Line($"M{x - 22} {y - 10}Q{x} {y + 6} {x + 22} {y + 8}", width, color, opacity);
    }
}
