/*
 * Draws dresses, each as a skirt part and a bodice part that carry the same name. Reading All runs
 * the private builders and collects their parts. A builder fills a skirt outline with a print,
 * hands that outline to Skirt, and then either calls Bodices.Bodice for the upper half or draws it
 * by hand. Three skirt outlines are shared between dresses, the rest are cut where they are used.
 * Small motifs are drawn around zero and set in place by Ornament or scattered by Strewn. Strokes
 * are listed from back to front, so moving one changes what covers what.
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

/// <summary>Dresses: a skirt and a bodice of the same name that belong together.</summary>
static class Dresses
{
    /// <summary>
    /// Builds the parts anew on each read. The builders are private, so a dress that is missing
    /// from this list cannot be reached from outside.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. Melon(), .. Strawberry(), .. Ladybird(), .. Pineapple(), .. OverTheRainbow(), .. Planets(), .. WinterCoat(), .. Sunflowers(), .. Unicorn(),
        .. Bumblebee(), .. Picnic(), .. Fringes(), .. Prairie(), .. Rodeo(), .. Slip(), .. Disco(),
    ];

    /// <summary>
    /// The first two numbers are half the width and the height of the hem, and each hem path has to
    /// start and end at exactly these values. Between them the hem of Full sinks from -84 to -67.5
    /// and that of Round from -104 to -89; prints and trims below are placed by these heights.
    /// Several dresses share Full and Round, so a change here alters all of those.
    /// </summary>
    private static readonly Outline
        Full = Skirts.Cut(116, -84, "M-116 -84C-54 -62 54 -62 116 -84", .62, 52),
        Round = Skirts.Cut(104, -104, "M-104 -104C-50 -84 50 -84 104 -104", .84, 58),
        Gown = Skirts.Cut(128, -24, Skirts.Scallops(128, -24, 8, 12, 14), .55, 50);

    /// <summary>A slice of watermelon with the rind as its hem.</summary>
    private static IEnumerable<Part> Melon() =>
    [
        .. new Part("skirt/melon")
        {
            // The rind is built from wide lines that overlap. In the middle the pale one covers
            // -86 to -52 and the green one starts at -74, so 12 units of pale remain between flesh
            // and green. Swapping them would hide the green. The lines run out to 130 although the
            // skirt ends at 116, so their ends do not show.
            Form(Full, Gem, Trim.Line, 4.5,
            [
                .. Shadow(Full, Gem),
                .. from seed in Places((-70, -126), (-34, -112), (4, -108), (42, -114), (78, -128), (-46, -156), (-10, -148), (28, -152), (60, -166),
                    (-20, -190), (16, -194))
                   from stroke in Ornament(seed.X, seed.Y, Dab(Blob(Corner(0, -8), (5, 2), (0, 7), (-5, 2)), "#5a1f3a"))
                   select stroke,
                Line("M-130 -90C-60 -62 60 -62 130 -90", 34, "#f4ffe4"), Line("M-130 -82C-60 -54 60 -54 130 -82", 26, Trim),
                Line("M-130 -78C-60 -50 60 -50 130 -78", 7, Trim.Shade),
            ]),
        }.Skirt(Full),
        .. Bodices.Bodice("melon", Bodices.StraightNeck,
            [Tint(Trim), .. Banded(5, 9, Trim.Shade)(Bodices.Cut(Bodices.StraightNeck)), Roundness(Bodices.Cut(Bodices.StraightNeck), Trim)], Trim.Light, 7,
            waist: [.. Belt(Trim, 9), .. Bow(0, -240, 17, Trim)]),
    ];

    /// <summary>Seeds on red, green leaves at the waist.</summary>
    private static IEnumerable<Part> Strawberry() =>
    [
        .. new Part("skirt/strawberry")
        {
            // Tint, then seeds, then roundness over both. The five leaves come after the filled
            // skirt and so may hang freely over it. Their length is 46 - 8x², which is 46 in the
            // middle, 44 at .5 and 38 at the sides, and their angle fans out from 90 to 44 and
            // 136. They take the place of a belt, hence the empty waist of the bodice.
            Form(Round, Main, 4.5,
            [
                Tint(Between(0, -246, 0, -90, (0, Main.Shade.Veil(.5)), (.4, Main.Light.Veil(.35)), (1, Main.Veil(0)))),
                .. Strewn(size => [Dab(Blob(Corner(0, -size), (size * .6, size * .2), (0, size * .8), (-size * .6, size * .2)), Deco)], 6, 28, .36)(Round),
                Roundness(Round, Main), Dab(Oval(-44, -190, 14, 8, -30), WHITE, .6),
            ]),
            from x in new[] { -1, -.5, 0, .5, 1 } select Leaf(x * 30, -248, 46 - 8 * x * x, 22, 90 - x * 46, Trim),
        }.Skirt(Round),
        .. Bodices.Bodice("strawberry", Bodices.RoundNeck, [.. Ornament(0, -286, Dab(Heart(0, 0, 12), Deco))], Trim, 8, waist: []),
    ];

    /// <summary>Black dots on red, feelers not included.</summary>
    private static IEnumerable<Part> Ladybird() =>
    [
        .. new Part("skirt/ladybird")
        {
            // The dots are four mirrored pairs, so move them two at a time. The line between the
            // wings is drawn after the skirt, over its shading, and ends at -90, one unit above
            // the middle of the hem of Round.
            Form(Round, Main, 4.5,
            [
                Tint(Between(0, -246, 0, -90, (0, Main.Shade.Veil(.5)), (.4, Main.Light.Veil(.3)), (1, Main.Veil(0)))),
                .. from dot in Spots((-66, -136, 14), (-26, -118, 13), (26, -118, 13), (66, -136, 14), (-40, -172, 12), (40, -172, 12),
                    (-16, -206, 9), (16, -206, 9))
                   select Dot(dot.X, dot.Y, dot.Size, Trim),
                Roundness(Round, Main), Dab(Oval(-54, -194, 12, 7, -30), WHITE, .7),
            ]),
            Line("M0 -240L0 -90", 5, Trim),
        }.Skirt(Round),
        .. Bodices.Bodice("ladybird", Bodices.HeartNeck, [Tint(Trim), Skirts.Roundness(46, Trim), .. Ornament(0, -282, HeartPrint(10))], Main, 6,
            waist: [.. Belt(Trim, 10), .. Bow(0, -240, 18, Trim)]),
    ];

    /// <summary>Yellow diamonds and a collar of leaves.</summary>
    private static IEnumerable<Part> Pineapple()
    {
        // Nineteen steps of 24 give two crossing families of lines. At y -60 the outermost still
        // reach 136 on either side, well past the skirt's 104, so the net fills it to the edge.
        // The query is only run when it is spread into the skirt.
        var weave =
            from i in Enumerable.Range(-9, 19)
            from line in new[] { Straight(i * 24 - 60, -260, i * 24 + 80, -60), Straight(i * 24 + 60, -260, i * 24 - 80, -60) }
            select Line(line, 3, Deco);
        return
        [
            .. new Part("skirt/pineapple")
            {
                // The net lies over the yellow tint and under the dots and the roundness. Here the
                // belt belongs to the skirt part, since the bodice is drawn by hand and brings
                // none.
                Form(Round, Main, 4.5,
                [
                    Tint(Between(0, -246, 0, -90, (0, Main.Light.Veil(.5)), (1, Deco.Veil(.5)))), .. weave,
                    .. Strewn(size => [Dab(Oval(0, 0, size), Deco.Shade, .8)], 2.6, 20.6, .23)(Round), Roundness(Round, Main),
                ]),
                Belt(Trim, 8),
            }.Skirt(Round),
            .. new Part("bodice/pineapple")
            {
                // A finer net with the same slant as on the skirt: 70 across on a height of 100,
                // as there 140 on 200. Change both or the pattern breaks at the waist. The
                // collar's leaves run from the outside in, with 0 last, so the middle leaf lies
                // over its neighbours.
                Form(Bodices.Cut(Bodices.StraightNeck), Main, 3.5,
                [
                    .. from i in Enumerable.Range(-4, 9)
                       from line in new[] { Straight(i * 18 - 30, -330, i * 18 + 40, -230), Straight(i * 18 + 30, -330, i * 18 - 40, -230) }
                       select Line(line, 2.4, Deco),
                    Roundness(Bodices.Cut(Bodices.StraightNeck), Main),
                ]),
                from x in new[] { -1, 1, -.62, .62, -.24, .24, 0 } select Leaf(x * 40, -314 + 3 * Abs(x), 27, 15, 90 - x * 26, Trim),
            }.Bodice(Bodices.Cut(Bodices.StraightNeck)),
        ];
    }

    /// <summary>A rainbow from hip to hip above a hem of cloud.</summary>
    private static IEnumerable<Part> OverTheRainbow()
    {
        // From the outermost arc to the innermost. The position sets an arc's size, so the order
        // is the order of the rainbow.
        string[] colors = ["#ff8fa6", "#ffbf7a", "#ffe98a", "#9fe3a8", "#9cc7ff", "#c4a8f8"];
        // Nine puffs from x -112 to 112. As 12544 is 112 squared, the height goes from -78 at the
        // ends to -62 in the middle and follows the hem. Sizes alternate between 20 and 17,
        // beginning and ending with the larger.
        var puffs = Spots([.. from i in Enumerable.Range(0, 9) let x = -112.0 + i * 28 select (x, -78 + 16 * (1 - x * x / 12544), i % 2 == 0 ? 20.0 : 17)]);
        // The puffs hang below the hem, down to -42 in the middle. The outline passed to Skirt is
        // therefore Full plus a rectangle down to -30; Full alone would leave them out.
        return
        [
            .. new Part("skirt/rainbow")
            {
                // Each arc is 11 further in at its feet and 10.5 lower at its top than the one
                // before. At a width of 11.5 they overlap slightly, so the skirt does not shine
                // through. The puffs are added up into one outline first, so that the cloud gets
                // one edge and not nine circles.
                Form(Full, Main, 4.5,
                [
                    Tint(Between(0, -246, 0, -80, (0, Main.Shade.Veil(.5)), (.4, Main.Veil(0)), (1, Main.Light))),
                    .. colors.Select(
                        (color, i) => Line($"M{-92 + i * 11} -70C{-92 + i * 11} {-236 + i * 14} {92 - i * 11} {-236 + i * 14} {92 - i * 11} -70", 11.5, color)),
                    .. Shadow(Full, Main), .. Ornament(0, -112, StarPrint(12)),
                ]),
                Form(puffs.Aggregate(new Outline(), (edge, puff) => edge + Oval(puff.X, puff.Y, puff.Size)), WHITE, Main.Line, 4,
                    puffs.Select(puff => Dab(Oval(puff.X + 2, puff.Y + 9, puff.Size * .9, puff.Size * .6), Main.Light, .8))),
            }.Skirt(Full + Facet((-116, -100), (116, -100), (116, -30), (-116, -30))),
            .. Bodices.Bodice("rainbow", Bodices.HeartNeck, [.. Ornament(0, -276, Cloud(15)), .. Stars(-90, (-24, -300, 5), (24, -300, 5))], Deco, 5,
                waist: [.. Belt(Deco, 8)]),
        ];
    }

    /// <summary>Night sky with planets.</summary>
    private static IEnumerable<Part> Planets() =>
    [
        .. new Part("skirt/planets")
        {
            // The sky keeps its dark colour down to .45 of the way, about y -140, and only then
            // fades into Trim. The table names its types so that whole numbers count as doubles.
            // Planets come first, then stars, then sparks, and none of them is darkened by the
            // shadow, which is drawn before them.
            Form(Gown, Main, 4.5,
            [
                Tint(Between(0, -246, 0, -10, (0, Main), (.45, Main), (1, Trim))), .. Shadow(Gown, Main),
                .. from planet in new (double X, double Y, double Size, Dye Color, bool HasRing)[]
                {
                    (-58, -74, 20, Gem, true), (34, -110, 15, Deco, false), (74, -50, 13, Gem.Light, false), (-18, -150, 11, Deco, true),
                    (-2, -44, 10, Trim.Light, false),
                }
                   from stroke in Ornament(planet.X, planet.Y, Planet(planet.Size, planet.Color, planet.HasRing)) select stroke,
                .. Stars(-90, (-92, -44, 6), (-24, -96, 5), (64, -88, 6), (10, -180, 6), (30, -40, 5), (100, -30, 5), (-44, -126, 5), (46, -160, 4)),
                .. from spark in Places((-72, -110), (14, -76), (52, -66), (-36, -30), (-8, -200), (24, -140), (88, -74))
                   select Dot(spark.X, spark.Y, 2.4, WHITE),
            ]),
        }.Skirt(Gown),
        .. Bodices.Bodice("planets", Bodices.HighNeck,
            [.. Ornament(0, -288, Planet(12, Gem, true)), .. Stars(-90, (-26, -306, 4), (25, -268, 5), (-22, -262, 4))], Deco, 5, waist: [.. Belt(Deco, 8)]),
    ];

    /// <summary>
    /// All measures are multiples of r, so one drawing serves the skirt and the small planet on the
    /// chest: r 20 gives an outline of 2.8 and a ring 4 thick. The ring is a list of one curve
    /// filtered by the flag, which yields one line or none. It comes last, to cross in front of the
    /// ball, and is painted in Deco whatever colour the planet has.
    /// </summary>
    private static IEnumerable<Stroke> Planet(double r, Dye color, bool hasRing) =>
    [
        Form(Oval(0, 0, r), color, r * .14, Dab(Oval(-r * .3, -r * .4, r * .5, r * .3, -20), color.Light, .8),
            Line($"M{-r} {r * .3}Q0 {r * .6} {r} {r * .1}", r * .22, color.Shade, .7)),
        .. from ring in new[] { Curve((-r * .9, r * .24), (-r * 1.6, r * .62), (0, r * .46), (r * 1.6, -r * .5), (r * .9, -r * .34)) }
           where hasRing
           select Line(ring, r * .2, Deco),
    ];

    /// <summary>A warm coat with soft white edges.</summary>
    private static IEnumerable<Part> WinterCoat() =>
    [
        .. new Part("skirt/winter")
        {
            // Thirteen tufts, 18.6 apart and 12 in radius, overlap and so make a closed edge; they
            // follow the hem from about -80 to -64. The buttons stand at x 10, beside the seam. As
            // the fleece hangs over the hem, Skirt gets Full plus a rectangle, as with the
            // rainbow.
            Form(Full, Main, 4.5, [.. Shadow(Full, Main), Line("M0 -246L0 -70", 3, Main.Line, .8)]),
            Fleece([.. from i in Enumerable.Range(0, 13) let x = -112.0 + i * 18.6 select (x, -80 + 16 * (1 - x * x / 12544), 12.0)]),
            from y in new[] { -214, -180, -146 } from stroke in new[] { Dot(10, y, 6.5, Deco.Line), Dot(10, y, 4.8, Deco) } select stroke,
            Belt(Deco, 9),
        }.Skirt(Full + Facet((-116, -100), (116, -100), (116, -30), (-116, -30))),
        .. new Part("bodice/winter")
        {
            // The seam and the buttons keep the x of those on the skirt, 0 and 10, so that they
            // run on across the waist. The collar's nine tufts dip from -340 at the shoulders to
            // -324 in front; 1600 is the square of their greatest x, 40.
            Form(Bodices.Cut(Bodices.HighNeck), Main, 3.5,
            [
                .. Tops.Body(), Line("M0 -360L0 -236", 3, Main.Line, .8),
                .. from y in new[] { -300, -272 } from stroke in new[] { Dot(10, y, 6, Deco.Line), Dot(10, y, 4.4, Deco) } select stroke,
            ]),
            Fleece([.. from i in Enumerable.Range(0, 9) let x = -40.0 + i * 10 select (x, -340 + 16 * (1 - x * x / 1600), 9.5)]),
        }.Bodice(Bodices.Cut(Bodices.HighNeck)),
    ];

    /// <summary>
    /// Adds the tufts up from an empty outline, so one edge runs around the whole trim. Callers
    /// must set them closer than twice their size, or the trim falls apart into balls. Each shadow
    /// touches the bottom of its tuft: with size 12 it is centred 6 lower and is 6 high to either
    /// side.
    /// </summary>
    private static Stroke Fleece((double X, double Y, double Size)[] tufts) =>
        Form(tufts.Aggregate(new Outline(), (edge, tuft) => edge + Oval(tuft.X, tuft.Y, tuft.Size)), Trim, 3.4,
            tufts.Select(tuft => Dab(Oval(tuft.X + 1, tuft.Y + tuft.Size * .5, tuft.Size * .8, tuft.Size * .5), Trim.Shade, .55)));

    /// <summary>
    /// Ten petals at 36 degrees each close the circle. They reach from .28 to 1.04 of the size, and
    /// the disc of .44 drawn after them hides their inner ends. It takes only a size and draws
    /// around zero, which is the form Strewn expects, so it can be passed there by name.
    /// </summary>
    private static IEnumerable<Stroke> Sunflower(double size) =>
    [
        .. from i in Enumerable.Range(0, 10) let at = Around(0, 0, size * .66, i * 36) select Dab(Oval(at.X, at.Y, size * .38, size * .19, i * 36), Deco),
        Dab(Oval(0, 0, size * .44), "#8a4f2c"), Dab(Oval(-size * .08, -size * .1, size * .24), "#b5713f"),
    ];

    /// <summary>
    /// Uses the same flower twice: scattered over the skirt, and once at size 17 on the chest.
    /// </summary>
    private static IEnumerable<Part> Sunflowers() =>
    [
        .. new Part("skirt/sunflowers")
        {
            // The flowers come before the shadow and so sink into the folds. The green line ends
            // at 124, past the skirt's 116, and passes the middle at -78, about ten units above
            // the hem.
            Form(Full, Main, 4.5,
            [
                Tint(Between(0, -246, 0, -70, (0, Main.Shade.Veil(.5)), (.4, Main.Veil(0)), (1, Main.Light.Veil(.6)))), .. Strewn(Sunflower, 19, 52, .5)(Full),
                .. Shadow(Full, Main), Line("M-124 -96C-60 -72 60 -72 124 -96", 6, Trim),
            ]),
        }.Skirt(Full),
        .. Bodices.Bodice("sunflowers", Bodices.StraightNeck, [.. Ornament(0, -284, Sunflower(17))], Trim, 7,
            waist: [.. Belt(Trim, 9), .. Bow(0, -240, 17, Trim)]),
    ];

    /// <summary>Pastel tulle, and a sleeping unicorn on the chest.</summary>
    private static IEnumerable<Part> Unicorn()
    {
        // Takes width and hem once and gives them to both the cut and the scallops, so the two
        // cannot disagree.
        Outline Layer(double wide, double hem, int count) => Skirts.Cut(wide, hem, Skirts.Scallops(wide, hem, count, 14, 10), .74, 54);
        // From the longest layer to the shortest, with hems at -76, -108 and -140. Each later one
        // lies over the former and leaves its lower edge visible. The first is also the one handed
        // to Skirt as the outline of the whole, so the longest has to stay in front.
        var layers = new[] { (Color: Trim, Edge: Layer(122, -76, 8)), (Color: Gem, Edge: Layer(114, -108, 8)), (Color: Main, Edge: Layer(102, -140, 7)) };
        return
        [
            .. new Part("skirt/unicorn")
            {
                // Each tint ends at the bottom of its own layer, so that every hem becomes pale
                // and stands out against the next. The folds run to -90, beyond the hem of the
                // shortest layer, to serve all of them. The stars lie above -140 and so on the top
                // layer.
                from layer in layers
                select Form(layer.Edge, layer.Color, 4,
                [
                    Tint(Between(0, -200, 0, layer.Edge.Box.Bottom, (0, layer.Color.Shade.Veil(.6)), (.5, layer.Color.Veil(0)), (1, WHITE.Veil(.45)))),
                    .. Skirts.Folds([-26, -14, -2, 11, 24], -238, -90, 2.6, layer.Color.Shade, .45, 8),
                ]),
                Stars(-90, (-60, -160, 8), (-20, -182, 6), (18, -164, 9), (58, -176, 7)),
            }.Skirt(layers[0].Edge),
            .. Bodices.Bodice("unicorn", Bodices.HeartNeck, [.. Ornament(2, -284, Prints.Unicorn(18))], Deco, 5, waist: [.. Belt(Deco, 8)]),
        ];
    }

    /// <summary>
    /// Skirt and bodice meet at a belt, with the bow on top of it; the bee on the chest is drawn
    /// around zero.
    /// </summary>
    private static IEnumerable<Part> Bumblebee() =>
    [
        .. new Part("skirt/bumblebee")
        {
            // Three stripes, 46 apart and 21 wide, leave 25 of yellow between them. Their middles
            // lie 18 below the height they start at: -194, -148 and -102, the last just above the
            // hem. They run to 130 on each side, beyond the 104 of the skirt. Roundness comes
            // after them and bends them visibly around the body.
            Form(Round, Main, 4.5,
            [
                .. from i in Enumerable.Range(0, 3) select Line($"M-130 {-212 + i * 46}C-50 {-188 + i * 46} 50 {-188 + i * 46} 130 {-212 + i * 46}", 21, Trim),
                Dab(Oval(-44, -186, 14, 7, -30), WHITE, .55), Roundness(Round, Main),
            ]),
        }.Skirt(Round),
        .. Bodices.Bodice("bumblebee", Bodices.RoundNeck, [.. Ornament(0, -284, Bee(17))], Trim, 8, waist: [.. Belt(Trim, 9), .. Bow(0, -240, 17, Gem)]),
    ];

    /// <summary>Checks, an apron, a row of little hearts.</summary>
    private static IEnumerable<Part> Picnic()
    {
        // The check pattern, the filled shape and the final outline of the bodice all need this
        // one cut.
        var cut = Bodices.Cut(Bodices.RoundNeck);
        return
        [
            .. new Part("skirt/picnic")
            {
                // The checks are shaded with the skirt, while band and apron are laid on
                // afterwards. The hearts follow the apron's curved edge: the outer two sit at
                // -127.2, the middle one at -124.
                Form(Full, Main, 4.5, [.. Checked(Gem, 10, 12)(Full), .. Shadow(Full, Main)]), Band("M-112 -98C-56 -74 56 -74 112 -98", 8, Trim, 2),
                Form(Blob(Corner(-28, -240), (0, -234), Corner(28, -240), (50, -190), (58, -136), (36, -108), (0, -102), (-36, -108), (-58, -136),
                    (-50, -190)), Trim, 3.2,
                [
                    Brush(Trim.Shade, .7, (24, -236, 3), (44, -180, 7), (48, -116, 8)),
                    .. new[] { -32, 0, 32 }.SelectMany(x => Ornament(x, -124 - Abs(x) * .1, Dab(Heart(0, 0, 9), Gem))),
                ]),
            }.Skirt(Full),
            .. new Part("bodice/picnic")
            {
                // The checks are handed to Tops.Body instead of being listed beside it, and are
                // smaller than on the skirt, 6 and 9 against 10 and 12. The collar's halves start
                // one unit from the middle, which leaves a narrow slit. The bow follows the belt
                // because it is tied over it.
                Form(cut, Main, 3.5, Tops.Body(Main, Checked(Gem, 6, 9)(cut))),
                Sides.Select(s => Form(Blob((s * 1, -326), (s * 20, -342), (s * 40, -334), (s * 36, -314), (s * 16, -308)), Trim, 3)), Dot(0, -296, 4, Deco),
                Dot(0, -278, 4, Deco), Dot(0, -260, 4, Deco), Belt(Trim, 8), Bow(0, -240, 16, Gem),
            }.Bodice(cut),
        ];
    }

    /// <summary>Denim that ends in a long fringe.</summary>
    private static IEnumerable<Part> Fringes()
    {
        // A short cut whose hem lies at -116 in the middle, which leaves room for the fringe
        // below.
        var cut = Skirts.Cut(92, -128, "M-92 -128C-40 -112 40 -112 92 -128", .6, 52);
        return
        [
            .. new Part("skirt/fringes")
            {
                // The seventeen tassels come first, so that the skirt covers their upper ends,
                // which start 8 units above the curve they hang from. That curve follows the hem,
                // with 8464 as the square of 92. In the middle they end at -78, so the outline for
                // Skirt is extended down to -70.
                from i in Enumerable.Range(0, 17)
                let x = -88 + 11.0 * i
                let y = -130 + 12 * (1 - x * x / 8464)
                select Form(Blob(Corner(x - 5, y - 8), Corner(x + 5, y - 8), (x * 1.05 + 4, y + 14), Corner(x * 1.07, y + 40), (x * 1.05 - 4, y + 14)),
                    Deco, 2.6),
                Form(cut, Main, 4.5,
                [
                    .. Shadow(cut, Main), Line("M-100 -142C-40 -126 40 -126 100 -142", 2.4, Deco.Light), .. Ornament(-40, -172, HeartPrint(11)),
                    .. Ornament(40, -172, HeartPrint(11)), Line("M0 -240L0 -120", 2.4, Deco.Light),
                ]),
            }.Skirt(cut + Facet((-92, -140), (92, -140), (92, -70), (-92, -70))),
            .. Bodices.Bodice("fringes", Bodices.VeeNeck,
                [
                    Line("M-46 -300C-20 -282 20 -282 46 -300", 13, Deco),
                    .. from x in new[] { -32, -22, -12, -2, 8, 18, 28 } select Line(Straight(x + 2, -292, x + 3, -268), 5, Deco),
                    Line("M-46 -306C-20 -288 20 -288 46 -306", 2.4, Deco.Line),
                ],
                Deco.Light, 3, waist: [.. Belt(Trim, 10), Form(Star(0, -238, 14, 6.6), Deco, 2.8)]),
        ];
    }

    /// <summary>Small flowers, two frills.</summary>
    private static IEnumerable<Part> Prairie()
    {
        // The lower frill is wider and longer, and it is the one that sets the outline of the
        // whole skirt.
        var low = Skirts.Cut(118, -40, Skirts.Scallops(118, -40, 9, 10, 14), .55, 50);
        // The upper frill ends at -92, 52 above the lower one, and is used twice: as itself and as
        // its own shadow.
        var high = Skirts.Cut(104, -92, Skirts.Scallops(104, -92, 8, 10, 12), .58, 50);
        return
        [
            .. new Part("skirt/prairie")
            {
                // The upper frill's outline, moved down by 10, is painted on the lower one before
                // the upper is drawn. What peeks out below it looks like a cast shadow. Drawn
                // later it would darken the upper frill instead.
                Form(low, Trim, 4.5, [.. Strewn(Blossom, 8, 30, .4)(low), .. Shadow(low, Trim), Dab(high.Moved(0, 10), Trim.Shade, .8)]),
                Form(high, Main, 4, [.. Strewn(Blossom, 9, 36, .46)(high), .. Shadow(high, Main)]),
            }.Skirt(low),
            .. Bodices.Bodice("prairie", Bodices.RoundNeck,
                [
                    .. from y in new[] { -300, -282, -264 } select Dot(0, y, 3.6, Deco),
                    .. Sides.SelectMany<int, Stroke>(s => [.. Ornament(s * 22, -292, Blossom(7)), .. Ornament(s * 18, -264, Blossom(6))]),
                ],
                Trim, 9, waist: [.. Belt(Deco, 9)]),
        ];
    }

    /// <summary>Suede with stars, for the big show.</summary>
    private static IEnumerable<Part> Rodeo() =>
    [
        .. new Part("skirt/rodeo")
        {
            // The stars are strewn after the shadow and keep their full colour, then the braid
            // covers those that reach the hem. It is one curve drawn twice, 12 and 3 wide, which
            // leaves 4.5 of the darker band on each side of the bright line.
            Form(Full, Main, 4.5,
            [
                .. Shadow(Full, Main), .. Strewn(StarPrint, 10, 50, .5)(Full), Line("M-126 -102C-60 -78 60 -78 126 -102", 12, Trim),
                Line("M-126 -102C-60 -78 60 -78 126 -102", 3, Deco),
            ]),
        }.Skirt(Full),
        .. Bodices.Bodice("rodeo", Bodices.VeeNeck,
            [
                Dab(Facet((-60, -350), (60, -350), (44, -306), (0, -288), (-44, -306)), Trim), Line("M-50 -308L0 -288L50 -308", 3, Deco),
                .. Ornament(0, -268, StarPrint(10)),
            ],
            Deco, 4, waist: [.. Belt(Trim, 10), Form(Heart(0, -240, 11), Deco, 2.8)]),
    ];

    /// <summary>Thin straps, close to the body, three large butterflies.</summary>
    private static IEnumerable<Part> Slip()
    {
        // The narrowest cut here, 70 to either side, with a hem that sinks from -134 to only -125.
        var cut = Skirts.Cut(70, -134, "M-70 -134C-30 -122 30 -122 70 -134", .5, 50);
        return
        [
            .. new Part("skirt/slip")
            {
                // Butterflies before shadow, so they lie in the cloth and not on it. The border
                // runs 3 units above the hem and starts 2 units inside it, because it is drawn
                // after the filled shape and would otherwise stick out.
                Form(cut, Main, 4.5,
                [
                    Tint(Between(0, -246, 0, -120, (0, Main), (1, Trim))), .. Ornament(-26, -172, Butterfly(18)), .. Ornament(32, -200, Butterfly(13)),
                    .. Ornament(34, -150, Butterfly(11)), .. Shadow(cut, Main),
                ]),
                Line("M-68 -137C-30 -125 30 -125 68 -137", 5, Gem),
            }.Skirt(cut),
            .. new Part("bodice/slip")
            {
                // The straps are drawn first so that the bodice covers their lower ends. The
                // border uses the same neckline points as the cut and follows it when HeartNeck
                // changes. Band gives several strokes per strap, hence SelectMany.
                Sides.SelectMany(s => Band(Straight(s * 28, -318, s * 30, -342), 4, Gem, 2)), Form(Bodices.Cut(Bodices.HeartNeck), Main, 3.5, Tops.Body()),
                Line(Curve(Bodices.HeartNeck), 5, Gem), Ornament(0, -296, Butterfly(9)),
            }.Bodice(Bodices.Cut(Bodices.HeartNeck)),
        ];
    }

    /// <summary>Rows of little mirrors, like the ball under the ceiling.</summary>
    private static IEnumerable<Part> Disco()
    {
        // Used for the size of the mirror rows, for the filled skirt and for Skirt itself.
        var cut = Skirts.Cut(90, -126, "M-90 -126C-38 -110 38 -110 90 -126", .6, 52);
        var neck = Bodices.Cut(Bodices.StraightNeck);
        // Main and Main.Light appear twice, each four places apart. That distance matters for the
        // choice of colours below, which moves by 3 or 5 places between neighbours and so does not
        // put the same one side by side.
        Paint[] glass = [Main, WHITE, Main.Light, Trim, Main, Gem, Main.Light, Main.Shade];
        // Covers an outline with rows of nine tiles that narrow and widen with it. A step is the
        // height of a row and must be greater than 2.6, the gap between rows, or the tiles vanish.
        IEnumerable<Stroke> Mirrors(Outline body, double step)
        {
            // Gives a function from a height to half the width there; it is fetched once, before
            // the loops.
            var halfWidth = body.HalfWidth();
            // Goes on as long as a row begins above the bottom, so the last row may hang over.
            // Form takes the tiles as details of the same outline.
            for (var row = 0; body.Box.Top + row * step < body.Box.Bottom; row++)
                for (var i = -4; i <= 4; i++)
                {
                    // A tile takes its upper width just inside its top and its lower width at the
                    // next row, but at least 16 above the bottom, where a curved hem would give
                    // too small a value. At half width 80 the tiles are 18.8 apart and 15.8 wide.
                    // The outermost end at 1.04 of the half width and so reach the edge. The sag,
                    // 5 in the middle and -1.4 at the sides, bends the row.
                    double y = body.Box.Top + row * step,
                        top = halfWidth(y + 2) * .235, foot = halfWidth(Min(y + step, body.Box.Bottom - 16)) * .235, sag = 5 - i * i * .4;
                    // The 80 keeps the index from going negative: row 0 with i -4 gives 60, which
                    // is place 4. As a multiple of 8 it does not shift the pattern. The 8 is the
                    // length of the colour list and must change with it. One row down and one tile
                    // on makes 8, so colours repeat along that diagonal.
                    yield return Dab(
                        Facet(((i - .42) * top, y + sag), ((i + .42) * top, y + sag), ((i + .42) * foot, y + sag + step - 2.6),
                            ((i - .42) * foot, y + sag + step - 2.6)),
                        glass[(row * 3 + i * 5 + 80) % 8]);
                }
        }
        // A star with four points whose inner corners lie at a fifth of its size, which makes the
        // rays thin.
        Stroke Twinkle(double x, double y, double size) => Dab(Star(x, y, size, size * .2, -90, false, 4), WHITE);
        return
        [
            .. new Part("skirt/disco")
            {
                // The dark ground shows through the gaps as joints between the mirrors. Roundness
                // darkens the tiles towards the sides; the twinkles follow outside the form and
                // stay pure white.
                Form(cut, Main.Dark, Main.Line, 4.5, [.. Mirrors(cut, 17), Roundness(cut, Main)]), Twinkle(-44, -184, 20), Twinkle(38, -150, 16),
                Twinkle(14, -214, 12),
            }.Skirt(cut),
            .. new Part("bodice/disco")
            {
                // Smaller mirrors than on the skirt, 14 against 17. The first row sags, so dark
                // ground remains above it in the middle; the border along the neckline is drawn
                // over that edge.
                Form(neck, Main.Dark, Main.Line, 3.5, [.. Mirrors(neck, 14), Roundness(neck, Main)]), Twinkle(-18, -296, 14),
                Line(Curve(Bodices.StraightNeck), 5.5, Deco), Belt(Deco, 8),
            }.Bodice(neck),
        ];
    }
}
