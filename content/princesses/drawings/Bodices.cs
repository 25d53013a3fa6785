/*
 * Builds the upper parts of dresses, each a fabric outline with shading, a pattern, a border and
 * something at the waist. Most variants go through Bodice, which lets Cut close a neckline into an
 * outline and draws everything on that; Shells takes the same path by hand because its shells are
 * outlined forms of their own. Both end by handing the outline to the part's own Bodice method. Up
 * is negative y, and a neckline has to run from low x to high x, because Cut carries on from its
 * last knot down the right side and back up the left.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>The upper half of a dress, from the neckline down to the belt. Drawn from the front; the side view is made from it.</summary>
static class Bodices
{
    /// <summary>
    /// The list is built anew on each read, so hold on to the result if it is needed often. Leaving
    /// out waist gives a belt, while an empty list gives none, as for "plain" or "sash".
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. Bodice("sweetheart", HeartNeck, [.. Sides.Select(s => Brush(Main.Line, .4, (s * 12, -314, 2), (s * 10, -280, 2.5), (s * 12, -240, 2)))]),
        .. Bodice("flame", VeeNeck,
        [
            Dab("M-34 -236C-30 -262 -22 -268 -20 -284C-12 -270 -10 -276 -4 -300C4 -280 6 -272 14 -286C16 -268 30 -264 34 -236Z", Deco),
            Dab("M-22 -236C-18 -252 -12 -256 -10 -264C-4 -256 0 -262 2 -274C8 -260 16 -254 20 -236Z", Trim),
        ]),
        .. Bodice("laced", StraightNeck,
        [
            Dab(Facet((-13, -322), (13, -322), (9, -236), (-9, -236)), Trim),
            .. from y in new[] { -308, -293, -278, -263, -249 } select Line($"M-9 {y}L9 {y + 10}M9 {y}L-9 {y + 10}", 2.6, Deco.Line),
        ], Trim),
        .. Bodice("buttons", RoundNeck,
            [.. new[] { -304, -286, -268, -252 }.SelectMany<int, Stroke>(y => [Dot(0, y, 4.6, Deco.Line), Dot(0, y, 3.4, Deco)])], Trim),
        .. Bodice("scales", StraightNeck, [.. Scales()], hasEdge: false),
        .. Shells(),
        .. Bodice("crystal", HighNeck,
            [Dab(Facet((0, -322), (14, -290), (0, -244), (-14, -290)), Trim), Dab(Facet((0, -322), (14, -290), (0, -244)), Trim.Shade, .8)], Trim),
        .. Bodice("night", HeartNeck, [.. Stars(-90, (-20, -290, 5), (10, -270, 6), (22, -302, 4.5), (-8, -256, 4), (-4, -312, 4))]),
        .. Bodice("plain", StraightNeck, [], hasEdge: false, waist: []),
        .. Bodice("sash", HeartNeck,
            [
                Dab(Facet((-60, -272), (60, -272), (60, -230), (-60, -230)), Gem, .9),
                Dab(Facet((-60, -272), (60, -272), (60, -266), (-60, -266)), Gem.Light, .8),
            ],
            Trim, waist: []),
        .. Bodice("vest", VeeNeck,
        [
            Dab(Facet((-14, -350), (14, -350), (8, -236), (-8, -236)), Trim),
            .. Sides.Select(s => Line(Straight(s * 15, -346, s * 8, -236), 2.4, Deco.Light)),
            .. from y in new[] { -300, -280, -262 } select Dot(0, y, 2.8, Deco),
        ], waist: []),
        .. Bodice("wrap", VeeNeck,
        [
            Dab(Facet((30, -346), (46, -336), (-10, -236), (-30, -236)), Trim), Line("M31 -344L-24 -240", 4, Deco),
            Dab(Facet((-32, -346), (-20, -346), (6, -300), (-4, -290)), Trim),
        ]),
        .. Bodice("spots", StraightNeck,
            [
                .. from spot in Spots((-24, -296, 5), (4, -284, 6), (24, -304, 4.5), (-12, -262, 5), (18, -258, 4))
                   select Dot(spot.X, spot.Y, spot.Size, Main.Dark),
            ],
            Trim, 9, waist: []),
        .. Bodice("cyber", HighNeck, [Line("M-50 -292L0 -276L50 -292", 4.5, Gem), Line("M-50 -280L0 -264L50 -280", 3.5, Deco)], Gem),
        .. Bodice("frill", StraightNeck, [.. from x in new[] { -24, -8, 8, 24 } select Brush(Trim, .85, (x, -318, 1), (x * .84, -240, 3))], Trim, 8),
    ];

    // necklines, from the viewer's left to the right
    public static readonly Knot[]
        HeartNeck = [(-43, -316), (-22, -326), Corner(0, -312), (22, -326), (43, -316)],
        StraightNeck = [(-42, -322), (0, -317), (42, -322)],
        HighNeck = [(-45, -330), (-30, -343), (-17, -350), Corner(-16, -362), (0, -357), Corner(16, -362), (17, -350), (30, -343), (45, -330)],
        VeeNeck = [(-46, -330), Corner(-30, -343), Corner(0, -308), Corner(30, -343), (46, -330)],
        RoundNeck = [(-46, -330), Corner(-28, -344), (0, -322), Corner(28, -344), (46, -330)];

    /// <summary>From the neckline down to the belt.</summary>
    public static Outline Cut(Knot[] neckline) => Blob([.. neckline, (40, -290), (32, -270), (34, -244), (0, -236), (-34, -244), (-32, -270), (-40, -290)]);

    /// <param name="edge">Colour of the border at the neck.</param>
    /// <param name="waist">What lies on the waist; a belt unless given.</param>
    public static IEnumerable<Part> Bodice(string name, Knot[] neckline, Stroke[] pattern, Dye? edge = null, double edgeWidth = 5, bool hasEdge = true,
        IEnumerable<Stroke>? waist = null)
    {
        // The same outline serves twice, for the filled form here and for the call at the end, so
        // both keep to one shape.
        var cut = Cut(neckline);
        // The tint darkens the sides to round the body: counted from -44 to 44, the stops .35 and
        // .65 fall at x -13.2 and 13.2, and between them the fabric stays clear. The pattern comes
        // last in the list, so it lies over tint and highlight and is not darkened by them.
        var part = new Part($"bodice/{name}")
        {
            Form(cut, Main, 3.5,
            [
                Tint(Between(-44, 0, 44, 0, (0, Main.Shade.Veil(.9)), (.35, Main.Shade.Veil(0)), (.65, Main.Shade.Veil(0)), (1, Main.Shade.Veil(.9)))),
                Dab(Oval(-14, -302, 8, 11, 20), Main.Light, .55), .. pattern,
            ]),
        };
        // The border reuses the neckline's knots, so it follows the top of the cut exactly.
        // Without an edge dye it falls back to Deco; with hasEdge false, edge and edgeWidth have
        // no effect.
        if (hasEdge) part.Add(Line(Curve(neckline), edgeWidth, edge ?? Deco));
        // Only null brings the belt. An empty sequence is not null and therefore leaves the waist
        // bare.
        part.Add(waist ?? Belt());
        // Not a recursion: this Bodice is called on the part and takes an outline, not a name and
        // a neckline.
        return part.Bodice(cut);
    }

    /// <summary>
    /// Five rows of nine arcs, each 14 wide, so neighbours meet end to end. Odd rows shift by 7,
    /// half a scale: row 0 spans x -63 to 63 and row 1 spans -56 to 70, both wider than the cut, so
    /// the shift leaves no gap at the sides. An arc sags 6.75 at its middle, which keeps it above
    /// the next row, 12 further down.
    /// </summary>
    private static IEnumerable<Stroke> Scales() =>
        from row in Enumerable.Range(0, 5)
        from i in Enumerable.Range(-4, 9)
        let x = i * 14 + (row % 2 == 1 ? 7 : 0)
        let y = -290 + row * 12
        select Line($"M{x - 7} {y}C{x - 6} {y + 9} {x + 6} {y + 9} {x + 7} {y}", 2.4, Main.Shade, .9);

    /// <summary>Two shells over a scaly bodice.</summary>
    private static IEnumerable<Part> Shells()
    {
        var cut = Cut(StraightNeck);
        // Multiplying x by s makes both shells from one set of knots. The ribs of a shell share
        // their foot at x 18 and fan out upwards: rib -1.4 ends at x 6, rib 1.8 at x 38.
        return new Part("bodice/shells")
        {
            Form(cut, Main, 3.5, [.. Scales(), Skirts.Roundness(44)]),
            from s in Sides
            select Form(Blob((s * 3, -296), (s * 2, -312), (s * 10, -328), (s * 26, -332), (s * 40, -322), (s * 43, -306), (s * 33, -292), (s * 18, -287)),
                Trim, 3.2,
                from rib in new[] { -1.4, -.3, .8, 1.8 }
                select Brush(Trim.Shade, 1, (s * 18, -289, 1), (s * (18 + rib * 6), -308, 2), (s * (20 + rib * 10), -330, 2.4))),
            Belt(),
        }.Bodice(cut);
    }
}
