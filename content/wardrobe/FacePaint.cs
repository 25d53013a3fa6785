/*
 * Builds the strokes for the painted faces and hands them out as named parts, one for the front
 * view and one for the side. All pairs a name with strokes, either written in place or made by one
 * of the face methods, and Painted turns that pair into the two parts. The face methods share
 * pieces such as Fur, Muzzle, Whiskers and Both, and later strokes lie over earlier ones, so the
 * order within a list matters. AreaOf is keyed by the same names, so a face that is added or
 * renamed in All may need a change there too. Nothing is stored: reading All builds the parts
 * again.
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
/// Painted faces. The face between fringe and chin is free from y -500 to -355; the eyes lie on top, at x ±51, y -449, 80 wide and high.
/// Drawn from the front; from the side the far half becomes narrow.
/// </summary>
static class FacePaint
{
    /// <summary>
    /// The names become part of the part names and are also the keys of AreaOf. A small face
    /// without an entry there falls back to the wide middle area, 96 to the sides.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. Painted("butterfly", Butterfly()), .. Painted("kitten", Cat()), .. Painted("tiger", Tiger()), .. Painted("bunny", Rabbit()),
        .. Painted("panda", Panda()), .. Painted("fox", Fox()), .. Painted("rainbow", RainbowBand()), .. Painted("flowers", Flowers()),
        .. Painted("snow", Snow()), .. Painted("mermaid", Scales()), .. Painted("hero", Mask()), .. Painted("night", Night()),
        .. Painted("sunflower",
        [
            .. Ornament(68, -404, Daisy(17)), .. Ornament(-68, -404, Daisy(17)), .. Ornament(92, -424, Daisy(9)), .. Ornament(-92, -424, Daisy(9)),
        ]),
        .. Painted("strawberries", [.. Ornament(68, -402, Strawberry(14)), .. Ornament(-68, -402, Strawberry(14))]),
        .. Painted("bees",
        [
            .. Ornament(76, -406, Bee(17)), .. Ornament(-72, -404, Daisy(16)), .. Ornament(-92, -424, Daisy(8)),
            .. from at in Places((54, -394), (45, -399), (38, -408)) select Dab(Oval(at.X, at.Y, 2.4), Trim),
        ]),
        .. Painted("moustache",
        [
            Form(Strand((-2, -402, 9), (-20, -396, 13), (-40, -402, 8), (-50, -414, .5)) + Strand((2, -402, 9), (20, -396, 13), (40, -402, 8), (50, -414, .5)),
                Main, 1.6),
        ]),
    ];

    /// <summary>What of a face a list shows of it: the middle, and how far it reaches to the sides. Small things on both cheeks are seen on one.</summary>
    public static (double X, double Y, double Wide) AreaOf(string name) => name switch
    {
        "sunflower" => (76, -411, 38), "strawberries" => (68, -402, 28), "bees" => (66, -403, 38), "moustache" => (0, -402, 62), "flowers" => (82, -424, 46), "mermaid" => (80, -410, 36),
        _ => (0, -434, 96),
    };

    /// <summary>
    /// The strokes are drawn for the front only; the side view bends the same ones, so they are
    /// gone through twice and must give the same result each time. Bending moves the middle to x
    /// -46, keeps .96 of the width where x is above 0 and .6 elsewhere: x 100 lands at 50, x -100
    /// at -106. Both rules give -46 at x 0, so shapes across the nose don't tear. Heights stay.
    /// </summary>
    private static IEnumerable<Part> Painted(string name, IEnumerable<Stroke> strokes) =>
    [
        new($"front/paint/{name}") { On(Faces.Front, 1, strokes) },
        new($"side/paint/{name}") { On(Faces.Side, 1, strokes.Select(stroke => stroke.Bent((x, y) => (-46 + x * (x > 0 ? .96 : .6), y)))) },
    ];

    /// <summary>
    /// Takes the shape for one side and joins it with its mirror image into a single outline, so
    /// one Form or Dab paints the pair alike.
    /// </summary>
    private static Outline Both(Outline right) => right + right.Mirrored();

    /// <summary>
    /// All four wings are one outline in one Form, with the spots as its details. Body and feelers
    /// follow so that they lie over the inner edges of the wings.
    /// </summary>
    private static IEnumerable<Stroke> Butterfly() =>
    [
        Form(Both(Blob((10, -462), (30, -498), (76, -508), (106, -486), (102, -446), (70, -424), (26, -434))) + Both(Blob((12, -432), (40, -426), (82, -420),
            (88, -396), (64, -380), (34, -396))), Main, 2.4,
            [
                Dab(Both(Oval(88, -484, 11, 8, -30)), Deco), Dab(Both(Oval(68, -400, 9, 7)), Deco), Dab(Both(Oval(102, -462, 6, 8)), Trim),
                Dab(Both(Oval(82, -416, 4)), Trim),
            ]),
        Line("M0 -470L0 -418", 5, Main.Line), Line("M0 -468Q-6 -486 -16 -492M0 -468Q6 -486 16 -492", 2.6, Main.Line),
    ];

    /// <summary>
    /// The two ovals reach 25 to each side of x -19 and 19, so they overlap by 12 and leave no gap
    /// under the nose.
    /// </summary>
    private static IEnumerable<Stroke> Muzzle(Paint fur) =>
    [
        Dab(Oval(-19, -391, 25, 20) + Oval(19, -391, 25, 20), fur), Form(Blob((-10, -415), (0, -418), (10, -415), (0, -403)), Gem, 1.8),
    ];

    /// <summary>
    /// In each pair the first number lowers the inner end and the second the tip, both from y -398;
    /// the middle takes their average. So (0, -8) runs from -398 over -402 to -406, and the three
    /// spread from 16 apart at the muzzle to 21 at the tips.
    /// </summary>
    private static IEnumerable<Stroke> Whiskers(Paint color) =>
        from s in Sides from whisker in Places((0, -8), (8, 2), (16, 13))
        select Brush(color, .95, (s * 48, -398 + whisker.X, .5), (s * 70, -398 + (whisker.X + whisker.Y) / 2, 3), (s * 98, -398 + whisker.Y, .5));

    /// <summary>From the fringe down to the mouth.</summary>
    private static Stroke Fur(Paint color) => Dab(Blob((0, -512), (80, -506), (106, -460), (96, -414), (62, -384), (0, -400), (-62, -384),
        (-96, -414), (-106, -460), (-80, -506)), color);

    /// <summary>
    /// Fur comes first, or it would cover the rest. Each forehead stripe starts 26 above its given
    /// point and narrows from 8 to .5 while drawing in to .8 of its x.
    /// </summary>
    private static IEnumerable<Stroke> Cat() =>
    [
        Fur(Main), .. from s in Sides
                      from stripe in Places((10, -474), (24, -482))
                      select Brush(Main.Shade, 1, (s * stripe.X, stripe.Y - 26, 8), (s * stripe.X * .8, stripe.Y, .5)),
        .. Muzzle(WHITE), .. Whiskers(Main.Line),
        .. from dot in Places((-26, -392), (-18, -385), (18, -385), (26, -392)) select Dab(Oval(dot.X, dot.Y, 2), Main.Line),
    ];

    /// <summary>
    /// Stripes run from a wide start to a thin end, mostly from the edge of the face inwards. The
    /// middle point is the average of both ends, lowered by 2 for a slight bow: (108, -452) to (90,
    /// -446) passes through (99, -447).
    /// </summary>
    private static IEnumerable<Stroke> Tiger() =>
    [
        Fur(Main), .. Muzzle(WHITE),
        .. from s in Sides
           from stripe in new (double X, double Y, double ToX, double ToY)[]
           {
               (108, -452, 90, -446), (104, -430, 84, -426), (92, -408, 72, -406), (14, -508, 8, -480),
           }
           select Brush(Trim, 1, (s * stripe.X, stripe.Y, 9), (s * (stripe.X + stripe.ToX) / 2, (stripe.Y + stripe.ToY) / 2 + 2, 6),
               (s * stripe.ToX, stripe.ToY, .5)),
        .. Whiskers(Trim),
    ];

    /// <summary>
    /// There is no Fur here, so the skin stays bare around the muzzle. The teeth come after the
    /// muzzle, which would hide them, and end at its lower edge, y -371.
    /// </summary>
    private static IEnumerable<Stroke> Rabbit() =>
    [
        .. Muzzle(WHITE), Form(Facet((-7, -383), (7, -383), (7, -371), (-7, -371)), WHITE, Main.Line, 1.6),
        .. Whiskers(Main.Line), .. Sides.Select(s => Dab(Oval(s * 74, -400, 14, 9), Gem, .6)),
    ];

    /// <summary>
    /// The last Form paints over the nose that Muzzle has already drawn in Gem, so it has to stay
    /// after it.
    /// </summary>
    private static IEnumerable<Stroke> Panda() =>
    [
        Fur(WHITE), .. Muzzle(WHITE), Dab(Both(Oval(56, -440, 45, 50, 24)), Main), Form(Blob((-10, -415), (0, -418), (10, -415), (0, -404)), Main, 1.6),
    ];

    /// <summary>
    /// Has its own base instead of Fur, because the chin runs down to a point at y -372 where Fur
    /// rises to -400. The white halves start at x 6, which leaves a strip of the base between them.
    /// </summary>
    private static IEnumerable<Stroke> Fox() =>
    [
        Dab(Blob((0, -512), (80, -506), (106, -460), (92, -410), (40, -394), (0, -372), (-40, -394), (-92, -410), (-106, -460), (-80, -506)), Main),
        Dab(Both(Blob(Corner(6, -402), (40, -412), Corner(100, -428), (84, -392), (44, -370), (8, -372))), WHITE),
        Form(Blob((-10, -415), (0, -418), (10, -415), (0, -404)), Trim, 1.6), .. Whiskers(Trim),
    ];

    /// <summary>
    /// Each arc hangs over both cheeks and rises to cross the nose.
    /// </summary>
    private static IEnumerable<Stroke> RainbowBand()
    {
        // Listed from top to bottom, since the index moves each arc down. These colors are fixed,
        // while the other faces take theirs from dyes such as Main and Trim.
        string[] colors = ["#ff7f9c", "#ffb86b", "#ffe97a", "#8fe0a0", "#8fc4ff"];
        // Arcs lie 6 apart but are 6.6 wide, so neighbours overlap by .6 and no skin shows between
        // them. The stars come last to cover the band.
        return
        [
            .. colors.Select(
                (color, i) => Line($"M-112 {-428 + i * 6}Q-60 {-396 + i * 6} 0 {-418 + i * 6}Q60 {-396 + i * 6} 112 {-428 + i * 6}", 6.6, color, .92)),
            .. Stars(-90, (-84, -434, 6), (84, -434, 6)),
        ];
    }

    /// <summary>
    /// Uneven on purpose of the layout: the twig and most flowers are on the right cheek, which
    /// AreaOf shows. Flowers follow twig and leaves to lie on top. The third number of each leaf
    /// goes to Leaf after the fixed 15 and 9.
    /// </summary>
    private static IEnumerable<Stroke> Flowers() =>
    [
        Line(Curve((104, -470), (100, -430), (82, -402), (56, -386)), 3.4, Deco),
        .. from leaf in Spots((102, -440, 150), (90, -414, 60), (70, -394, 170)) select Leaf(leaf.X, leaf.Y, 15, 9, leaf.Size, Deco),
        .. Flower(102, -462, 12, Main), .. Flower(96, -424, 14, Gem), .. Flower(72, -400, 13, Trim), .. Flower(50, -386, 9, Main),
        .. Flower(-88, -412, 13, Gem), .. Flower(-70, -398, 9, Main),
    ];

    /// <summary>
    /// The edge is one loop across the whole face, so its left points are written out by hand; move
    /// a point on one side and its partner must follow. Corner keeps the icicle tips sharp between
    /// rounded points.
    /// </summary>
    private static IEnumerable<Stroke> Snow() =>
    [
        Form(Blob(Corner(-112, -486), (-60, -500), (0, -470), (60, -500), Corner(112, -486), (108, -440), Corner(99, -396), (88, -409), Corner(74, -374), (58, -400),
            Corner(40, -384), (24, -416), (0, -434), (-24, -416), Corner(-40, -384), (-58, -400), Corner(-74, -374), (-88, -409), Corner(-99, -396), (-108, -440)),
            Main.Light, WHITE, 2.6),
        .. from flake in Spots((78, -402, 13), (-78, -402, 13), (96, -430, 8), (-96, -430, 8))
           from stroke in Ornament(flake.X, flake.Y, Line(Flake(0, 0, flake.Size), 2.8, WHITE))
           select stroke,
        .. from s in Sides from dot in Spots((54, -394, 2.6), (62, -386, 2), (100, -412, 2.4), (14, -474, 3), (6, -486, 2.4))
           select Dab(Oval(s * dot.X, dot.Y, dot.Size), WHITE),
    ];

    /// <summary>
    /// Rows shrink from 5 scales to 2, 14 on a cheek, starting at the outer edge. Scales are 14
    /// wide but 11 apart, so each overlaps its neighbour by 3; the third in the top row is at x 82,
    /// y -425.2. The highlight's -2 is not multiplied by s, so the light comes from the left on
    /// both cheeks.
    /// </summary>
    private static IEnumerable<Stroke> Scales() =>
        from s in Sides
        from row in Enumerable.Range(0, 4)
        from i in Enumerable.Range(0, 5 - row)
        let x = s * (104 - i * 11 - row * 4)
        let y = -430 + row * 11 + i * 2.4
        select Form($"M{x - 7} {y}C{x - 6} {y + 11} {x + 6} {y + 11} {x + 7} {y}Z", row % 2 == 0 ? Main : Trim, 1.3, Dab(Oval(x - 2, y + 2, 3, 2), WHITE, .6));

    /// <summary>Two wings of a mask and a star between them.</summary>
    private static IEnumerable<Stroke> Mask() =>
    [
        Form(
            Blob((0, -478), (50, -504), (108, -498), Corner(116, -512), (108, -440), (70, -402), (30, -404), (0, -428), (-30, -404), (-70, -402),
                (-108, -440), Corner(-116, -512), (-108, -498), (-50, -504)),
            Main, 2.4, Line(Both(Oval(51, -447, 47, 50)), 5, Deco)),
        .. Ornament(0, -462, StarPrint(9)),
    ];

    /// <summary>
    /// The outline is even, but the ornaments are not: the moon on the right cheek is balanced by
    /// the largest star at the same height on the left. The color runs from Main at y -500 to
    /// Main.Light at -386.
    /// </summary>
    private static IEnumerable<Stroke> Night() =>
    [
        Form(Blob(Corner(-114, -492), (-60, -504), (0, -478), (60, -504), Corner(114, -492), (110, -426), (76, -386), (36, -394), (0, -428), (-36, -394),
            (-76, -386), (-110, -426)), Between(0, -500, 0, -386, (0, Main), (1, Main.Light)), Deco, 2.6),
        .. Ornament(78, -402, MoonPrint(12)), .. Stars(-90, (-78, -402, 10), (-52, -396, 5), (-100, -424, 6), (52, -396, 5), (101, -428, 5), (0, -450, 7)),
        .. from dot in Places((-62, -398), (-92, -408), (94, -412), (60, -406), (10, -464), (-10, -464)) select Dab(Oval(dot.X, dot.Y, 2), WHITE),
    ];
}
