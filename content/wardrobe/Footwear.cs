/*
 * Draws shoes as pairs of parts, one seen from the front and one from the side, under paths that
 * begin with front/shoe and side/shoe. All strings together the iterator methods, each of which
 * yields both views, and Feet makes the same pair from a drawing that is handed in. The views
 * share outlines kept in static fields, and Shine, BootShine, Sole and Sock take a flag for the
 * view. Strokes are listed from back to front, so changing their order changes what covers what. Y
 * grows downwards, so higher points have smaller numbers.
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

/// <summary>Shoes for every weather. Front: the viewer's left foot, x -38 to -9. Side: toes to the left, x -50 to 12; the ground is at 5.</summary>
static class Footwear
{
    /// <summary>
    /// The iterators run when this list is read, and they draw everything again at each read.
    /// CowboyBoots appears twice with different names, which keeps the paths of the two pairs
    /// apart.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. Ballet(), .. Sneaker(), .. Wellies(), .. Sandal(), .. BunnySlippers(), .. Skates(), .. StarBoots(), .. SnowBoots(),
        .. CowboyBoots("cowboy", StarPrint), .. CowboyBoots("heart", HeartPrint), .. RidingBoots(), .. GardenClogs(), .. Platforms(), .. MoonBoots(),
        .. JellyShoes(),
    ];

    /// <summary>Feet that belong to other clothes, drawn from the front. Shoes take their place.</summary>
    public static IEnumerable<Part> Feet(string name, params IEnumerable<Stroke> foot) => [new($"front/shoe/{name}") { foot }, new($"side/shoe/{name}") { Ornament(21, 0, foot) }];

    /// <summary>
    /// Outlines shared by several pairs: the sneakers and platforms use the low ones, the wellies,
    /// star boots and snow boots the high ones. A changed point shows in all of those, and their
    /// bands, cuffs and laces are placed by hand to fit. The other shoes bring their own shapes.
    /// </summary>
    private static readonly Outline
        frontShoe = Blob((-34, -20), (-39, -8), (-38, 1), (-27, 5), (-15, 4), (-8, -2), (-11, -13), (-12, -21), (-23, -24)),
        sideShoe = Blob((-12, -23), (-22, -13), (-43, -7), (-50, 1), (-44, 5), (-20, 5), (8, 5), (13, -4), (11, -23), (0, -26)),
        frontBoot = Blob((-38, -70), (-37, -34), (-40, -8), (-38, 2), (-26, 6), (-14, 5), (-7, -3), (-8, -34), (-6, -70), (-22, -64)),
        sideBoot = Blob((-17, -70), (-16, -34), (-25, -15), (-44, -8), (-51, 0), (-46, 5), (-20, 5), (10, 6), (14, -8), (15, -36), (18, -70), (0, -64));

    /// <summary>A sole under the shoe, thick or thin.</summary>
    private static Stroke Sole(bool isFront, double height, Dye color) => isFront
        ? Form(Blob(.5, (-40, 6 - height), (-7, 6 - height), (-6, 3), (-10, 7), (-37, 7), (-41, 3)), color, 3,
            Dab(Facet((-50, 3), (0, 3), (0, 12), (-50, 12)), color.Shade, .7))
        : Form(Blob(.5, (-51, 6 - height), (13, 6 - height), (15, 3), (11, 7), (-46, 7), (-53, 3)), color, 3,
            Dab(Facet((-60, 3), (20, 3), (20, 12), (-60, 12)), color.Shade, .7));

    /// <summary>
    /// Gloss for low shoes, with a light spot near the toes and shade along the far edge. The
    /// places are fixed numbers that do not follow an outline, so a new shoe should stay close to
    /// the shared shape or bring its own gloss.
    /// </summary>
    private static Stroke[] Shine(bool isFront) =>
        isFront ? [Dab(Oval(-30, -6, 4, 2.6, -20), Shoe.Light, .95), Brush(Shoe.Shade, .8, (-11, -20, 5), (-11, 0, 6))] :
        [
            Dab(Oval(-34, -3, 7, 2.6, -14), Shoe.Light, .95), Brush(Shoe.Shade, .8, (10, -22, 5), (8, 2, 6)),
        ];

    /// <summary>
    /// The same for boots, with strokes that run down the shaft. The third number of a point is the
    /// width of the brush there, so .5 lets a stroke fade to a tip. The shading begins at y -70,
    /// where the shared boots end; taller boots need more above it.
    /// </summary>
    private static Stroke[] BootShine(bool isFront) => isFront
        ? [Brush(Shoe.Shade, .8, (-9, -70, 6), (-11, -34, 7), (-10, 2, 6)), Brush(Shoe.Light, .8, (-32, -58, .5), (-32, -34, 5), (-34, -12, .5))]
        : [Brush(Shoe.Shade, .8, (14, -68, 6), (11, -34, 7), (9, 2, 6)), Brush(Shoe.Light, .8, (-10, -58, .5), (-10, -34, 5), (-22, -14, 4), (-40, -4, .5))];

    /// <summary>Satin with crossed ribbons.</summary>
    private static IEnumerable<Part> Ballet()
    {
        // The ribbons are drawn twice from the same path, 5.5 wide in the dark colour and then 3
        // wide in Trim, which leaves an edge of 1.25. Both strings must stay equal. The shoe comes
        // after them and covers the ends of the ribbons.
        yield return new("front/shoe/ballet")
        {
            Line("M-33 -52L-12 -34M-12 -52L-33 -34M-33 -34L-14 -18M-12 -34L-31 -18", 5.5, Trim.Line),
            Line("M-33 -52L-12 -34M-12 -52L-33 -34M-33 -34L-14 -18M-12 -34L-31 -18", 3, Trim),
            Form(Blob((-33, -16), (-38, -7), (-37, 1), (-27, 5), (-15, 4), (-9, -2), (-12, -16), (-17, -9), (-23, -7), (-29, -9)), Shoe, 3.4, Shine(true)),
            Bow(-23, -5, 9, Trim, false),
        };
        // Layered like the front view, but the ribbons wind round a leg at x -11 to 12, and the
        // bow sits forward on the toes at x -26.
        yield return new("side/shoe/ballet")
        {
            Line("M-10 -52L12 -34M10 -52L-11 -34M-11 -34L10 -18M12 -34L-10 -18", 5.5, Trim.Line),
            Line("M-10 -52L12 -34M10 -52L-11 -34M-11 -34L10 -18M12 -34L-10 -18", 3, Trim),
            Form(Blob((-14, -17), (-24, -10), (-44, -6), (-50, 1), (-44, 5), (-20, 5), (8, 5), (12, -6), (9, -20), (3, -9), (-6, -7)), Shoe, 3.4, Shine(false)),
            Bow(-26, -8, 8, Trim, false),
        };
    }

    /// <summary>
    /// The two views show different details: the tongue and its laces are seen only from the front,
    /// the star only from the side.
    /// </summary>
    private static IEnumerable<Part> Sneaker()
    {
        // The white toe cap is one of the shoe's inner strokes and reaches below it, down to y 10.
        // The sole goes on last, with its top edge at 6 - 5 = 1, and covers the seam between them.
        yield return new("front/shoe/sneaker")
        {
            Form(frontShoe, Shoe, 3.5, [.. Shine(true), Dab(Oval(-23, 2, 15, 8), WHITE)]),
            Form(Blob((-30, -24), (-23, -20), (-16, -24), (-16, -8), (-23, -5), (-30, -8)), Trim, 2.4, Line("M-30 -18L-16 -18M-30 -12L-16 -12", 2.4, Deco)),
            Sole(true, 5, Trim),
        };
        // The cap is centred at x -46, close to the tip at -50, so only its rear half shows as a
        // curve across the shoe. This sole is 6 high, so its top edge lies at 0.
        yield return new("side/shoe/sneaker")
        {
            Form(sideShoe, Shoe, 3.5, [.. Shine(false), Dab(Oval(-46, 0, 12, 10), WHITE)]), Line("M-10 -20L-18 -12M-17 -16L-25 -9M-24 -13L-31 -7", 3, Deco),
            Form(Star(-1, -9, 8, 4), Deco, 2.4), Sole(false, 6, Trim),
        };
    }

    /// <summary>For puddles; a duck on each.</summary>
    private static IEnumerable<Part> Wellies()
    {
        // The band runs from x -39 to -6 and dips in the middle like the mouth of the boot, whose
        // edge it covers. If the top of the shared outline changes, this path has to follow.
        yield return new("front/shoe/wellies")
        {
            Form(frontBoot, Shoe, 3.6, BootShine(true)), Band("M-39 -69C-30 -62 -14 -62 -6 -69", 7, Trim, 2), Ornament(-23, -38, Duck(9.5)),
            Sole(true, 4, Trim),
        };
        // The band is fitted to the side shaft, x -17 to 18, and the duck moves to x 0, the middle
        // of that shaft.
        yield return new("side/shoe/wellies")
        {
            Form(sideBoot, Shoe, 3.6, BootShine(false)), Band("M-17 -69C-8 -62 10 -62 18 -69", 7, Trim, 2), Ornament(0, -38, Duck(10)), Sole(false, 4, Trim),
        };
    }

    /// <summary>
    /// An open shoe needs a foot in it, so Sock is drawn first, then the sole under it, and the
    /// straps on top of both.
    /// </summary>
    private static IEnumerable<Part> Sandal()
    {
        // The daisy hides the middle of the toe strap: the curve from -37 to -9 with its pull at y
        // -14 passes through about -22.5, -7, and the flower sits at -23, -7. Move both together.
        yield return new("front/shoe/sandal")
        {
            Sock(true), Sole(true, 4, Shoe), Line("M-37 0Q-22 -14 -9 0", 8, Shoe.Line), Line("M-37 0Q-22 -14 -9 0", 4.4, Shoe),
            Band("M-34 -18Q-23 -12 -11 -18", 4, Shoe, 1.8), Ornament(-23, -7, Daisy(8)),
        };
        // The strap covers only the toes here. Its halfway point works out at exactly -29, -7,
        // which is where the daisy is put.
        yield return new("side/shoe/sandal")
        {
            Sock(false), Sole(false, 4, Shoe), Line("M-38 4Q-30 -12 -18 -8", 8, Shoe.Line), Line("M-38 4Q-30 -12 -18 -8", 4.4, Shoe),
            Band("M-12 -18Q0 -12 12 -18", 4, Shoe, 1.8), Ornament(-29, -7, Daisy(8)),
        };
    }

    /// <summary>Goes with every colour of skin.</summary>
    private static Stroke Sock(bool isFront) =>
        isFront
            ? Form(Blob((-33, -26), (-33, -12), (-34, 1), (-28, 4), (-16, 3), (-11, -2), (-11, -26), (-22, -22)), Slip, 3.2)
            : Form(Blob((-9, -18), (-18, -10), (-36, -5), (-42, 0), (-38, 4), (4, 4), (10, 0), (12, -26), (0, -22), (-11, -26)), Slip, 3.2);

    /// <summary>
    /// The ears, the face and the shading are placed by hand for each view, since the slippers use
    /// none of the shared shapes.
    /// </summary>
    private static IEnumerable<Part> BunnySlippers()
    {
        // The ears mirror each other about x -23, the middle of the foot, so their tips are at -36
        // and -10. They come before the slipper, which covers their roots at y -12. A lambda that
        // returns a list in brackets gives the compiler no type to infer, so SelectMany has its
        // types written out.
        yield return new("front/shoe/bunny")
        {
            Sides.SelectMany<int, Stroke>(s =>
            [
                Form(Strand((-23 + s * 7, -12, 9), (-23 + s * 11, -28, 10), (-23 + s * 13, -38, 5)), Shoe, 3),
                Brush(Gem, 1, (-23 + s * 8, -16, 3), (-23 + s * 11, -28, 4), (-23 + s * 12, -35, 1)),
            ]),
            Form(Blob((-23, -20), (-36, -16), (-42, -4), (-37, 5), (-23, 7), (-9, 5), (-4, -4), (-10, -16)), Shoe, 3.4,
                Brush(Shoe.Shade, .8, (-6, -12, 4), (-10, 6, 6), (-30, 8, 3))),
            Sides.Select(s => Dab(Oval(-23 + s * 8, -6, 2.4, 3.4), "#4a2a4a")), Dab(Oval(-23, -1, 2.6, 2), Gem),
        };
        // Only one ear and one eye are seen from here, and the ear leans back towards the heel.
        // The nose sits at the tip, x -53, and the round tail goes on last, over the edge of the
        // heel.
        yield return new("side/shoe/bunny")
        {
            Form(Strand((-24, -12, 10), (-10, -24, 11), (4, -30, 6)), Shoe, 3), Brush(Gem, 1, (-20, -15, 3), (-9, -23, 4.5), (1, -28, 1)),
            Form(Blob((-30, -20), (-48, -14), (-55, -3), (-48, 6), (-20, 7), (8, 6), (14, -3), (10, -12), (-6, -12)), Shoe, 3.4,
                Brush(Shoe.Shade, .8, (12, -8, 4), (4, 6, 6), (-40, 8, 3))),
            Dab(Oval(-42, -8, 2.4, 3.4), "#4a2a4a"), Dab(Oval(-53, -4, 2.6, 2.2), Gem), Form(Oval(13, -5, 6), Shoe, 2.8),
        };
    }

    /// <summary>
    /// These boots have outlines of their own because they must end higher, at y -8 in front and
    /// -12 at the side, to leave room for the plate and the wheels.
    /// </summary>
    private static IEnumerable<Part> Skates()
    {
        // Wheels first, then the plate, then the boot, so each hides the top of the one before.
        // The inner loop gives a wheel and at once its hub, which keeps the hub on top. The wheels
        // reach down to 8.5.
        yield return new("front/shoe/skates")
        {
            from x in new[] { -32, -14 } from stroke in new[] { Form(Oval(x, 1, 6.5, 7.5), Gem, 2.8), Dab(Oval(x, 0, 2.4), Gem.Light) } select stroke,
            Form(Blob(.5, (-37, -14), (-9, -14), (-9, -7), (-37, -7)), Trim, 2.6),
            Form(Blob((-36, -58), (-35, -32), (-38, -18), (-34, -10), (-22, -8), (-11, -10), (-8, -18), (-9, -32), (-8, -58), (-22, -54)), Shoe, 3.5,
                BootShine(true)),
            Line("M-29 -46L-16 -40M-16 -46L-29 -40M-29 -34L-16 -28M-16 -34L-29 -28", 2.6, Deco), Line("M-36 -57C-28 -52 -16 -52 -8 -57", 5, Trim),
        };
        // Seen from the side the wheels are full circles of radius 9 at x -37 and -2, ending at y
        // 8. The small Deco round stands just before the plate, at the toe.
        yield return new("side/shoe/skates")
        {
            from x in new[] { -37, -2 } from stroke in new[] { Form(Oval(x, -1, 9), Gem, 2.8), Dab(Oval(x, -1, 3.4), Gem.Light) } select stroke,
            Form(Blob(.5, (-48, -15), (12, -15), (12, -8), (-48, -8)), Trim, 2.6), Form(Oval(-52, -6, 5), Deco, 2.4),
            Form(Blob((-14, -60), (-14, -38), (-24, -26), (-42, -22), (-49, -15), (-44, -12), (-20, -12), (10, -12), (13, -20), (13, -38), (15, -60), (0, -56)),
                Shoe, 3.5, BootShine(false)),
            Line("M-12 -46L-2 -42M-13 -38L-2 -34M-20 -30L-9 -25", 3, Deco), Line("M-14 -59C-6 -54 8 -54 15 -59", 5, Trim), Ornament(4, -30, StarPrint(7)),
        };
    }

    /// <summary>
    /// Both views take their glitter from one local function, so a change to the pattern shows in
    /// each.
    /// </summary>
    private static IEnumerable<Part> StarBoots()
    {
        // Stars and white dots placed around x, the middle of the shaft. Their offsets go from -9
        // to 8: with -23 they lie between -32 and -15, inside the front shaft of -38 to -6.
        Stroke[] glitter(double x) =>
        [
            .. Stars(-90, (x - 8, -56, 5), (x + 6, -44, 4), (x - 4, -30, 5), (x + 7, -16, 4)),
            .. from dot in Places((-2, -50), (8, -60), (-9, -42), (2, -22), (-8, -14), (3, -36)) select Dab(Oval(x + dot.X, dot.Y, 1.8), WHITE),
        ];
        // The cuff is drawn after the boot and stands out 4 on each side, from -42 to -2 around a
        // shaft of -38 to -6, so it hides the upper edge.
        yield return new("front/shoe/star-boot")
        {
            Form(frontBoot, Shoe, 3.6, [.. BootShine(true), .. glitter(-23)]),
            Form(Blob((-42, -74), (-22, -66), (-2, -74), (-4, -62), (-22, -55), (-40, -62)), Trim, 3), Sole(true, 4, Trim),
        };
        // The glitter is centred at 1 here. The cuff again stands out 4 on each side, from -21 to
        // 22 around -17 to 18.
        yield return new("side/shoe/star-boot")
        {
            Form(sideBoot, Shoe, 3.6, [.. BootShine(false), .. glitter(1)]),
            Form(Blob((-21, -74), (0, -66), (22, -74), (20, -62), (0, -55), (-19, -62)), Trim, 3), Sole(false, 4, Trim),
        };
    }

    /// <summary>
    /// The creases go inside the boot's own form, while the fur, the flake and the sole are laid
    /// over it.
    /// </summary>
    private static IEnumerable<Part> SnowBoots()
    {
        // Six puffs from x - wide to x + wide, joined into one outline so that no lines show
        // between them. Their step is .4 of wide, 6.4 for a wide of 16, and a radius of 8 makes
        // them overlap. The first and the last stand 3 higher, as the mouth of the boot does at
        // its corners.
        Stroke Fur(double x, double wide) =>
            Form(Enumerable.Range(0, 6).Aggregate(new Outline(), (edge, i) => edge + Oval(x - wide + wide * .4 * i, -62 + (i is 0 or 5 ? -2 : 1), 8)), Trim,
                3.2, from i in Enumerable.Range(0, 6) select Dab(Oval(x - wide + wide * .4 * i, -57, 6, 4), Trim.Shade, .7));
        // The fur reaches from about y -72 to -53 and so covers the mouth of the boot; it has to
        // follow the boot in the list.
        yield return new("front/shoe/snow")
        {
            Form(frontBoot, Shoe, 3.6, [.. BootShine(true), Line("M-40 -44Q-22 -38 -4 -44M-40 -24Q-22 -18 -4 -24", 2.6, Shoe.Shade)]), Fur(-22.5, 16),
            Ornament(-23, -32, FlakePrint(8)), Sole(true, 5, Deco),
        };
        // Centred at 0 with a wide of 17, so the middles of the outer puffs fall on the edges of
        // the side shaft.
        yield return new("side/shoe/snow")
        {
            Form(sideBoot, Shoe, 3.6, [.. BootShine(false), Line("M-20 -44Q0 -38 20 -44M-24 -24Q0 -18 18 -24", 2.6, Shoe.Shade)]), Fur(0, 17),
            Ornament(0, -33, FlakePrint(8)), Sole(false, 5, Deco),
        };
    }

    /// <summary>Pointed, with a heel and a sewn picture.</summary>
    private static IEnumerable<Part> CowboyBoots(string name, Print print)
    {
        // The name only goes into the path, and the print decides the picture, which is asked for
        // at size 9. The Deco line repeats the V of the boot's mouth, just inside its corners at y
        // -76.
        yield return new($"front/shoe/{name}")
        {
            Form(Blob(Corner(-40, -76), (-37, -40), (-37, -12), (-33, 3), (-23, 6), (-13, 4), (-9, -10), (-9, -40), Corner(-5, -76), (-22, -62)), Shoe, 3.6,
            [
                .. BootShine(true), Line("M-36 -20Q-23 -34 -9 -20", 2.6, Deco),
            ]),
            Line("M-39 -74L-22 -61L-6 -74", 4.5, Deco), Ornament(-22.5, -44, print(9)),
        };
        // The heel is part of the outline: the bottom rises to 0 at x -2, drops to 6 and runs on
        // to x 12. That is why no separate sole is added, which would fill the gap before the
        // heel.
        yield return new($"side/shoe/{name}")
        {
            Form(Blob(Corner(-20, -76), (-16, -40), (-22, -18), (-42, -9), Corner(-54, 3), (-40, 6), (-14, 2), Corner(-2, 0), Corner(-1, 6), Corner(12, 6),
                (13, -10), (15, -40), Corner(20, -76), (0, -62)), Shoe, 3.6,
            [
                .. BootShine(false), Line("M-24 -14Q-6 -30 13 -20", 2.6, Deco),
            ]),
            Line("M-19 -74L0 -61L19 -74", 4.5, Deco), Ornament(0, -43, print(9.5)),
        };
    }

    /// <summary>
    /// The shafts go up to y -96, well above the shared boots, so both views have their own
    /// outlines.
    /// </summary>
    private static IEnumerable<Part> RidingBoots()
    {
        // BootShine starts its light at y -58, which would leave the upper shaft plain, so one
        // more light stroke runs from -88 to -40. The bands follow the form, the wide one over its
        // top and the narrow one round the ankle, with a dot on the strap.
        yield return new("front/shoe/riding")
        {
            Form(Blob((-39, -96), (-37, -50), (-39, -10), (-37, 2), (-26, 6), (-14, 5), (-8, -4), (-8, -50), (-5, -96), (-22, -91)), Shoe, 3.6,
            [
                .. BootShine(true), Brush(Shoe.Light, .8, (-33, -88, .5), (-33, -60, 4.5), (-33, -40, .5)),
            ]),
            Band("M-39 -92C-30 -86 -14 -86 -5 -92", 9, Trim, 2), Band("M-38 -18C-30 -13 -16 -13 -8 -18", 4, Trim, 1.8), Dot(-35, -16, 3, Deco),
        };
        // The notch before the heel is in the outline, between x -4 and -3. The ankle strap slopes
        // up from the instep at y -15 to the back at -19.
        yield return new("side/shoe/riding")
        {
            Form(
                Blob((-18, -96), (-16, -50), (-24, -16), (-44, -8), (-51, 0), (-46, 5), (-20, 5), Corner(-4, 3), Corner(-3, 6), (11, 6), (14, -8), (15, -50),
                    (19, -96), (0, -91)),
                Shoe, 3.6, BootShine(false)),
            Band("M-18 -92C-8 -86 10 -86 19 -92", 9, Trim, 2), Band("M-25 -15C-12 -10 4 -14 14 -19", 4, Trim, 1.8), Dot(-6, -13, 3.4, Deco),
        };
    }

    /// <summary>Light clogs with holes and a flower.</summary>
    private static IEnumerable<Part> GardenClogs()
    {
        // The holes stand 10 to each side of the daisy at x -23 and are drawn first, so the petals
        // lie over them. The sole is only 3 high, with its top edge at y 3.
        yield return new("front/shoe/clogs")
        {
            Form(Blob((-32, -18), (-40, -8), (-39, 2), (-27, 6), (-14, 5), (-6, -2), (-12, -18), (-22, -15)), Shoe, 3.6, Shine(true)),
            Places((-33, -4), (-13, -4)).Select(hole => Dab(Oval(hole.X, hole.Y, 2.4), Shoe.Line)), Ornament(-23, -5, Daisy(8.5)), Sole(true, 3, Trim),
        };
        // The strap behind the heel shows only from this side. The holes at -40 and -20 leave the
        // flower its place at -30, halfway between.
        yield return new("side/shoe/clogs")
        {
            Form(Blob((-10, -20), (-26, -16), (-46, -9), (-53, 0), (-46, 6), (8, 6), (12, 0), (8, -8), (-2, -10)), Shoe, 3.6, Shine(false)),
            Band("M-6 -14Q8 -24 12 -8", 4, Trim, 1.8), Places((-40, -4), (-20, -5)).Select(hole => Dab(Oval(hole.X, hole.Y, 2.4), Shoe.Line)),
            Ornament(-30, -9, Daisy(8)), Sole(false, 3, Trim),
        };
    }

    /// <summary>Soles as thick as a book.</summary>
    private static IEnumerable<Part> Platforms()
    {
        // The shared shoe is lifted by 9, so its lowest point goes from 5 to -4. The sole is 15
        // high and starts at 6 - 15 = -9, so it overlaps the shoe by 5 and leaves no gap. The Gem
        // stripe at -2 comes after the sole to stay visible.
        yield return new("front/shoe/platform")
        {
            Form(frontShoe.Moved(0, -9), Shoe, 3.5, Shine(true)), Band("M-36 -28Q-23 -22 -10 -28", 5, Deco, 2), Sole(true, 15, Trim),
            Line("M-40 -2L-7 -2", 3, Gem), Ornament(-23, -13, Dab(Heart(0, 0, 6), Deco)),
        };
        // The same lift of 9 with a sole of 16, whose top edge is at -10. The stripe runs from -51
        // to 13, the width of the sole's upper edge.
        yield return new("side/shoe/platform")
        {
            Form(sideShoe.Moved(0, -9), Shoe, 3.5, Shine(false)), Band("M-14 -28Q0 -22 12 -28", 5, Deco, 2), Sole(false, 16, Trim),
            Line("M-51 -2L13 -2", 3, Gem), Ornament(-28, -17, Dab(Heart(0, 0, 6), Deco)),
        };
    }

    /// <summary>
    /// Broader than the shared boots, with two wide straps that belong to the form's inner strokes.
    /// </summary>
    private static IEnumerable<Part> MoonBoots()
    {
        // The straps run from -46 to 0, a little past the widest points of the boot at -43 and -3,
        // so that they reach both edges.
        yield return new("front/shoe/moon")
        {
            Form(Blob((-40, -64), (-42, -34), (-43, -8), (-40, 3), (-26, 6), (-13, 5), (-4, -3), (-3, -34), (-4, -64), (-22, -58)), Shoe, 3.6,
            [
                .. BootShine(true), Line("M-46 -30L0 -30M-46 -14L0 -14", 9, Trim),
            ]),
            Line("M-30 -52L-16 -44M-16 -52L-30 -44", 2.8, Deco), Sole(true, 6, Gem),
        };
        // The lower strap starts at -56 because the toes reach out to -54 at that height; the
        // upper one only needs to cross the shaft and starts at -30.
        yield return new("side/shoe/moon")
        {
            Form(Blob((-20, -64), (-21, -34), (-32, -18), (-48, -10), (-54, 0), (-48, 5), (-20, 5), (12, 6), (17, -8), (18, -36), (19, -64), (0, -58)), Shoe,
                3.6,
            [
                .. BootShine(false), Line("M-30 -32L24 -32M-56 -14L24 -14", 9, Trim),
            ]),
            Line("M-16 -50L-4 -46M-17 -42L-5 -38", 3, Deco), Sole(false, 6, Gem),
        };
    }

    /// <summary>See-through, with glitter in them.</summary>
    private static IEnumerable<Part> JellyShoes()
    {
        // Sock has to come before the shoe, or there would be no foot to see through it. Sheer
        // wraps the shoe with its gloss and stars, while the strap and the heart stay outside it
        // and keep their full colour.
        yield return new("front/shoe/jelly")
        {
            Sock(true),
            Sheer(.82,
                Form(Blob((-34, -20), (-39, -7), (-38, 2), (-27, 6), (-14, 5), (-7, -2), (-11, -20), (-17, -10), (-29, -10)), Shoe, 3.2,
                [
                    .. Shine(true), .. Stars(-90, (-31, -2, 3.4), (-16, -3, 3.4)),
                ])),
            Band("M-34 -18Q-23 -12 -11 -18", 3.6, Shoe, 1.8), Ornament(-23, -6, Dab(Heart(0, 0, 6), Gem)),
        };
        // Built in the same order as the front. The longer shape takes three stars, and each
        // stands 1 higher or more than the one before it, towards the heel.
        yield return new("side/shoe/jelly")
        {
            Sock(false),
            Sheer(.82,
                Form(Blob((-12, -22), (-24, -11), (-44, -7), (-51, 1), (-44, 6), (8, 6), (13, -4), (11, -22), (4, -11), (-6, -9)), Shoe, 3.2,
                [
                    .. Shine(false), .. Stars(-90, (-38, -1, 3.4), (-18, -2, 3.4), (2, -4, 3.4)),
                ])),
            Band("M-12 -18Q0 -12 11 -18", 3.6, Shoe, 1.8), Ornament(-28, -7, Dab(Heart(0, 0, 6), Gem)),
        };
    }
}
