/*
 * Draws what a princess wears on her back: wings, tails and capes, as parts named by view, layer
 * and item. Wings are drawn once per value s from Wings.Halves, which mirrors x and angles, so a
 * wing is described for one half only. Tails have the same shape in both views, and the view only
 * enters their name. Cape handles both views itself and also yields a collar part for each entry
 * of Collars.Necks, which is why it stands outside the loop over views in All.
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

/// <summary>Wings, tails and capes. A cape has a collar of its own ("shawl") that lies in front of the shoulders.</summary>
static class BackWear
{
    /// <summary>
    /// Bird colours are listed from the longest feather row to the shortest, and three are required
    /// because Bird looks up rows 0 to 2. The royal cape's print returns nothing, so its cloth
    /// stays plain and only the ermine decorates it.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. new[] { "front", "side" }.SelectMany<string, Part>(view =>
        [
            Hearts(view), Bee(view), Bat(view), Leaves(view), Crystal(view), FoxTail(view), UnicornTail(view), DinosaurTail(view),
            Bird(view, "parrot", [Main, Trim, Gem], []), Bird(view, "owl", [Main, Main, Trim], [Trim]), Bird(view, "dove", [Main, Main, Main.Light], []),
            Bird(view, "pheasant", [Main, Trim, Main], [Deco, Gem]),
        ]),
        .. Cape("hero", StarPrint, false), .. Cape("hood", HeartPrint, false), .. Cape("royal", size => [], true), .. Cape("night", MoonPrint, false),
    ];

    /// <summary>Two hearts lying on their sides.</summary>
    private static Part Hearts(string view) => new($"{view}/back/hearts")
    {
        Wings.Halves(view).SelectMany<int, Stroke>(s =>
        [
            Form(Heart(0, 0, 84).Turned(s * 104).Moved(s * 98, -234), Trim, 4, Dab(Heart(0, 0, 56).Turned(s * 104).Moved(s * 102, -236), Trim.Light, .7)),
            Form(Heart(0, 0, 116).Turned(s * 60).Moved(s * 124, -366), Main, 4.2, Dab(Heart(0, 0, 82).Turned(s * 60).Moved(s * 130, -370), Main.Light, .6),
                Dab(Oval(s * 184, -420, 20, 10, s * 50), WHITE, .75)),
        ]),
    };

    /// <summary>
    /// Points are given for one half without s, as Wings.Wing receives s itself. The smaller lower
    /// wing comes first, and each inner list is one vein, tapering at both ends.
    /// </summary>
    private static Part Bee(string view) => new($"{view}/back/bee")
    {
        Wings.Halves(view).SelectMany<int, Stroke>(s =>
        [
            Wings.Wing(s, .8, Gem, [(18, -288), (89, -283), (157, -241), (147, -203), (89, -213), (33, -258)],
                [[(25, -281, .5), (89, -255, 4), (137, -222, .5)]]),
            Wings.Wing(s, .8, Gem, [(15, -307), (56, -385), (142, -430), (208, -409), (203, -345), (127, -295), (58, -288)],
            [
                [(23, -305, .5), (107, -361, 5), (185, -394, .5)], [(23, -300, .5), (114, -326, 4), (190, -354, .5)],
            ]),
        ]),
    };

    /// <summary>
    /// Four of the outline's corners are repeated as tips for the bones, so change them in both
    /// places. A bone's middle point is the midpoint pushed 6 outwards and 8 up: for tip (122,
    /// -463) that is (77, -395.5) instead of (71, -387.5), which gives the bone its bend.
    /// </summary>
    private static Part Bat(string view) => new($"{view}/back/bat")
    {
        Wings.Halves(view).SelectMany<int, Stroke>(s =>
        [
            Form(Blob(Wings.Turned(s, (18, -324), (64, -399), Corner(122, -463), (178, -453), Corner(241, -413), (203, -378), Corner(211, -331), (163, -340),
                Corner(142, -293), (107, -309), Corner(71, -267), (38, -281))), Main, 4.2,
                [
                    Tint(Around(s * 30, -310, 180, 180, (0, Main.Dark.Veil(.7)), (.6, Main.Veil(0)), (1, Gem.Veil(.8)))),
                    .. Stars(-90, (s * 112, -392, 8), (s * 140, -360, 6), (s * 82, -350, 6)),
                ]),
            .. from tip in Places((122, -463), (241, -413), (211, -331), (142, -293))
               select Brush(Main.Line, .8, (s * 20, -312, 3), (s * (tip.X * .5 + 16), (tip.Y - 312) * .5 - 8, 3), (s * tip.X, tip.Y, .5)),
        ]),
    };

    /// <summary>
    /// Subtracting s times the turn from 90 mirrors the angle about the vertical: a turn of 58
    /// gives 32 for s = 1 and 148 for s = -1. Longer leaves turn further, so the largest points up
    /// and out.
    /// </summary>
    private static Part Leaves(string view) => new($"{view}/back/leaves")
    {
        Wings.Halves(view).SelectMany<int, Stroke>(s =>
        [
            Leaf(s * 14, -284, 170, 82, 90 - s * 58, Trim), Leaf(s * 14, -294, 206, 92, 90 - s * 88, Main),
            Leaf(s * 14, -304, 246, 108, 90 - s * 120, Main), .. Ornament(s * 176, -390, Daisy(15)), .. Ornament(s * 168, -296, Daisy(13)),
        ]),
    };

    /// <summary>Cut like glass.</summary>
    private static Part Crystal(string view) => new($"{view}/back/crystal")
    {
        from s in Wings.Halves(view)
        from shard in new (double Length, double Turn, Dye Color)[] { (170, 58, Trim), (205, 80, Gem), (236, 102, Main), (240, 124, Trim), (190, 146, Main) }
        let at = Along(s * 12, -302, 90 - s * shard.Turn)
        let l = shard.Length
        select Sheer(.88,
            Form(Facet(at(0, -4), at(l * .62, -l * .14), at(l, 0), at(l * .62, l * .14), at(0, 4)), shard.Color, 3.6,
                Dab(Facet(at(0, -4), at(l * .62, -l * .14), at(l, 0), at(l * .5, 0)), WHITE, .6),
                Dab(Facet(at(0, 4), at(l * .62, l * .14), at(l * .5, 0)), shard.Color.Shade, .6))),
    };

    /// <summary>
    /// Shade follows the tail, with each point moved right and down by a fifth of its width: (124,
    /// -196, 62) becomes (136.4, -183.6, 27.9). As shift and width both scale, the shade narrows
    /// with the tail towards its tip.
    /// </summary>
    private static Part Tail(string view, string name, Dye color, (double X, double Y, double Width)[] way, params IEnumerable<Stroke> details) =>
        new($"{view}/back/{name}")
        {
            Form(Strand(way), color, 4.2, [Brush(color.Shade, .8, [.. way.Select(p => (p.X + p.Width * .2, p.Y + p.Width * .2, p.Width * .45))]), .. details]),
        };

    /// <summary>
    /// The way is a line of centre points with widths, swelling to 70 and then closing to a point.
    /// </summary>
    private static Part FoxTail(string view)
    {
        (double X, double Y, double Width)[] way = [(14, -212, 18), (66, -184, 36), (124, -196, 62), (150, -256, 70), (140, -318, 46), (156, -362, .5)];
        // The zigzag patch colours the tip. It reaches up to y -400 although the tail ends at
        // -362, so it relies on Form keeping details inside the outline.
        return Tail(view, "fox-tail", Main, way,
            Dab(Blob((84, -318), Corner(112, -296), (128, -310), Corner(146, -292), (162, -308), Corner(190, -296), (190, -400), (100, -400)), Trim),
            Brush(Main.Light, .8, (92, -190, .5), (112, -232, 8), (112, -276, .5)));
    }

    private static Part UnicornTail(string view)
    {
        // One colour for each strand. The count of 4 below is written separately, so a shorter
        // list would fail on its index.
        Dye[] colors = [Main, Trim, Gem, Deco];
        // The strands share a root and drift apart with i: the tips go from (146, -70) to (182,
        // -58). The slice [2..9] trims the light streak at both ends and needs at least nine
        // points from Beside.
        return new($"{view}/back/unicorn-tail")
        {
            from i in Enumerable.Range(0, 4)
            let strand = new (double X, double Y, double Width)[]
            {
                (14, -214, 12), (70 + i * 9, -236 + i * 12, 26), (124 + i * 8, -190 + i * 12, 28), (112 + i * 14, -120 + i * 8, 24),
                (146 + i * 12, -70 + i * 4, .5),
            }
            select Form(Strand(strand), colors[i], 3.6, Brush(colors[i].Shade, .7, Beside(strand, .5, .5)),
                Brush(colors[i].Light, .8, [.. Beside(strand, -.4, .26)[2..9]])),
        };
    }

    /// <summary>
    /// Thickest at the body, 54 wide, and narrowing steadily to the tip.
    /// </summary>
    private static Part DinosaurTail(string view)
    {
        (double X, double Y, double Width)[] way = [(8, -206, 54), (60, -150, 48), (110, -96, 36), (158, -74, 22), (192, -92, .5)];
        // Spikes come before the tail so that it hides their bases. A spike of size 36 is 36 wide
        // and rises 28.8 before it is turned to the slope of the tail. Shade is moved left and
        // down here, towards the underside of a tail that falls to the right.
        return new($"{view}/back/dino-tail")
        {
            from spike in Spots((54, -192, 36), (98, -142, 30), (138, -106, 24), (168, -98, 16))
            select Form(Blob(Corner(-spike.Size * .5, 8), Corner(0, -spike.Size * .8), Corner(spike.Size * .5, 8)).Turned(44).Moved(spike.X, spike.Y),
                Deco, 3.6),
            Form(Strand(way), Main, 4.2,
            [
                Brush(Main.Shade, .8, [.. way.Select(p => (p.X - p.Width * .16, p.Y + p.Width * .26, p.Width * .4))]),
                .. from spot in Spots((48, -172, 8), (84, -134, 7), (118, -98, 6)) select Dab(Oval(spot.X, spot.Y, spot.Size), Main.Light, .7),
            ]),
        };
    }

    /// <summary>Feathers in rows; each row has a colour.</summary>
    /// <param name="eyes">Spots at the tips, from the outside inwards.</param>
    private static Part Bird(string view, string name, Dye[] rows, Dye[] eyes)
    {
        var part = new Part($"{view}/back/{name}");
        foreach (var s in Wings.Halves(view))
        {
            // Rows go from long to short, so the shorter feathers lie over the roots of the longer
            // ones. A count must be at least 2, since the steps below divide by count - 1.
            foreach (var (row, count, length, width) in new[] { (0, 7, 242.0, 46.0), (1, 6, 182, 42), (2, 4, 112, 36) })
                for (var i = 0; i < count; i++)
                {
                    // Feathers fan from 52 to 132 degrees while growing from 76% to 100% of the
                    // row's length: the first row starts at 183.92 and ends at 242. The 80.0 keeps
                    // the division from dropping fractions.
                    double turn = 52 + i * 80.0 / (count - 1), l = length * (.76 + .24 * i / (count - 1)), w = width;
                    // From here a feather is described by distance along and across its own axis,
                    // and at turns that into drawing positions.
                    var at = Along(s * 12, -300, 90 - s * turn);
                    // This point and the tip set the direction of the tint, so the shading runs
                    // along the feather whatever its angle.
                    var (x1, y1) = at(20, 0);
                    var (x2, y2) = at(l, 0);
                    // Widest at 84% of the length, with both edges matching. Eye spots share one
                    // centre and shrink by .14 of the width each, 13.8 then 7.36 for a width of
                    // 46, so a fourth would have a negative size.
                    part.Add(Form(Blob(at(0, -5), at(l * .5, -w * .42), at(l * .84, -w * .5), at(l, 0), at(l * .84, w * .5), at(l * .5, w * .42), at(0, 5)),
                        rows[row], 3.6,
                    [
                        Tint(Between(x1, y1, x2, y2, (0, rows[row].Shade.Veil(.9)), (.6, rows[row].Veil(0)), (1, rows[row].Light.Veil(.6)))),
                        Brush(rows[row].Shade, .9, at.Thick(l * .3, 0, 3), at.Thick(l * .94, 0, .5)),
                        .. eyes.Select((eye, ring) => Dab(Oval(at(l * .82, 0).X, at(l * .82, 0).Y, w * (.3 - ring * .14)), eye)),
                    ]));
                }
        }
        return part;
    }

    /// <param name="isErmine">White fur with black tips along the edges.</param>
    private static IEnumerable<Part> Cape(string name, Print print, bool isErmine)
    {
        // The hem has to span x -124 to 124 at height -58, where the two edges of the cape below
        // meet it.
        var hem = Skirts.Scallops(124, -58, 5, 10, 16);
        // Joined in order: left edge down, hem across, right edge up and over the neck. Each piece
        // begins where the last one ended.
        var back = ((Outline)"M-40 -336C-64 -300 -92 -200 -124 -58").Then(hem).Then("M124 -58C92 -200 64 -300 40 -336C16 -346 -16 -346 -40 -336Z");
        var side = Blob(Corner(-6, -338), (30, -342), (62, -300), (106, -180), Corner(146, -52), (100, -40), Corner(52, -50), (26, -160), (10, -260));
        foreach (var (view, cut) in new[] { ("front", back), ("side", side) })
        {
            var foot = cut.Box.Bottom;
            // Folds are set by their x at the hem and draw together towards the neck: 96 in front
            // passes 67.2 and ends at 28.8. Ermine in front follows a curve; 14884 is 122 squared,
            // so the tufts hang 22 lower in the middle than at the ends.
            yield return new($"{view}/back/cape-{name}")
            {
                Form(cut, Main, 4.5,
                    [Tint(Between(0, -340, 0, -50, (0, Main.Shade), (.6, Main), (1, Main.Light))), ..
                        from x in view == "front" ? new[] { -96, -60, 60, 96 } : [60, 86, 112]
                        select Brush(Main.Shade, .8, (x * .3 + (view == "front" ? 0 : 12), -330, .5), (x * .7, -200, 7), (x, -50, 12)),
                    .. from spot in view == "front"
                        ? Places((-98, -96), (98, -96), (-74, -160), (74, -160), (-56, -90), (56, -90))
                        : Places((112, -92), (84, -120), (78, -74), (60, -176))
                       from stroke in Ornament(spot.X, spot.Y, print(12))
                       select stroke]),
                isErmine
                    ? Ermine(
                        view == "front" ? [.. from i in Enumerable.Range(0, 14) let x = -122 + i * 18.8 select (x, -56 + 22 * (1 - x * x / 14884), 12.0)] :
                        [
                            .. from i in Enumerable.Range(0, 6) select (54.0 + i * 18, -46.0 - Abs(i - 2) * 1.5, 12.0),
                        ])
                    : [],
            };
        }
        // Collars follow the necks instead of the two cuts above, as each neck brings its own
        // view, chest position and mapping of x.
        foreach (var neck in Collars.Necks)
        {
            var x = neck.Chest;
            // Ermine lays nine tufts in an arc that dips from -334 at the ends to -308 in the
            // middle. The name "hood" decides the collar colour and swaps the jewel for a bow, so
            // renaming that cape changes its look.
            yield return new($"{neck.View}/shawl/cape-{name}")
            {
                isErmine
                    ? Ermine([.. from i in Enumerable.Range(0, 9) let share = i / 8.0 select (neck.At(-48 + 96 * share), -334 + 26 * Sin(PI * share), 12.0)])
                    :
                    [
                        Form(
                            Blob((neck.At(-50), -326), (neck.At(-30), -350), (neck.At(0), -338), (neck.At(30), -350), (neck.At(50), -326), (neck.At(34), -312),
                                (x, -316), (neck.At(-34), -312)),
                            name == "hood" ? Main : Trim, 3.4,
                            Brush((name == "hood" ? Main : Trim).Shade, .8, (neck.At(-40), -318, .5), (x, -321, 5), (neck.At(40), -318, .5))),
                    ],
                name == "hood" ? Bow(x, -314, 15, Trim) : Jewel(x, -314, 8),
            };
        }
    }

    /// <summary>
    /// Merges the tufts into one white outline with a soft shadow low in each. Every second tuft,
    /// starting with the second, gets a dark tip: nine tufts give four. These colours are fixed and
    /// don't follow the dyes.
    /// </summary>
    private static Stroke[] Ermine((double X, double Y, double Size)[] tufts) =>
    [
        Form(tufts.Aggregate(new Outline(), (edge, tuft) => edge + Oval(tuft.X, tuft.Y, tuft.Size)), WHITE, "#8a7a9c", 3.6,
            tufts.Select(tuft => Dab(Oval(tuft.X + 1, tuft.Y + tuft.Size * .55, tuft.Size * .8, tuft.Size * .45), "#dcd4ec"))),
        .. tufts.Where((_, i) => i % 2 == 1).Select(
            tuft => Dab(Blob(Corner(tuft.X, tuft.Y - 6), (tuft.X + 3, tuft.Y + 2), (tuft.X, tuft.Y + 5), (tuft.X - 3, tuft.Y + 2)), "#4a3a5a")),
    ];
}
