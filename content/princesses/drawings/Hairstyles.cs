/*
 * Builds the hairstyles. Each style is an iterator that yields, for the front and then for the
 * side, the hair behind the body, the hair in front of the head and the shadow on the face; the
 * twin tails add a part of their own. Strokes next to the face are gathered first, because the
 * same ones go into the front hair and into Shadow, while nape, crown and ornaments cast none. A
 * lock's points are x, y and width, and a width of .5 lets it end in a point. Parts list their
 * strokes from back to front.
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
/// A style has hair behind the body and hair in front of the head, for both views, and the shadow it throws on the face.
/// The eyes, x ±17 to 92 and y -495 to -405, stay free.
/// </summary>
static class Hairstyles
{
    /// <summary>
    /// Spreading the iterators runs each of them to its end, and a second read builds all the
    /// shapes again. Bob is called twice: the two styles differ in name and beads alone.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. Waves(), .. Flames(), .. Clouds(), .. Braids(), .. Bob("bob", false), .. Bob("beaded-bob", true), .. Long(), .. Twirls(), .. Buns(), .. IceBraid(),
        .. Pony(), .. Flip(), .. Tower(),
    ];

    /// <summary>Long waves from a side parting.</summary>
    private static IEnumerable<Part> Waves()
    {
        var paint = Flowing();
        // The nape fills the space behind the neck, and the locks go over it from the middle
        // outwards. Pair is given the points of the right-hand side only, so an edit here changes
        // both sides.
        yield return new("front/hair-back/waves")
        {
            Nape((0, -604), (70, -592), (112, -548), (122, -470), (116, -400), (116, -300), (70, -236), (0, -236)),
            Pair(3.6, paint, (8, -380, 60), (16, -320, 56), (4, -262, 46), (20, -218, 22), (14, -196, .5)),
            Pair(3.6, paint, (52, -400, 60), (62, -330, 56), (46, -268, 50), (64, -216, 26), (52, -186, .5)),
            Pair(3.6, paint, (84, -480, 66), (90, -400, 62), (104, -334, 58), (90, -270, 50), (106, -216, 26), (94, -184, .5)),
            Pair(3.6, paint, (92, -560, .5), (112, -500, 44), (112, -420, 46), (132, -354, 48), (122, -292, 44), (138, -240, 24), (130, -206, .5)),
        };
        // The temples and the hairline come first, so the four locks from the parting at (-38,
        // -602) cover them. Of these, the tips between the temples stop at y -500, just above the
        // free zone of the eyes that begins at -495.
        Stroke[] fringe =
        [
            .. Pair(paint, (70, -580, .5), (108, -520, 40), (119, -450, 28), (115, -405, 24), (131, -360, 25), (123, -316, 15), (134, -286, .5)),
            Hairline((-104, -500), (-72, -548), (-38, -562), (10, -552), (60, -530), (104, -496), (100, -570), (0, -604), (-96, -570)),
            Lock(-1, paint, (-38, -602, .5), (-70, -566, 40), (-96, -520, 32), (-107, -474, 16), (-116, -436, .5)),
            Lock(1, paint, (-38, -602, .5), (-8, -566, 32), (14, -530, 24), (36, -500, .5)),
            Lock(1, paint, (-38, -602, .5), (16, -574, 46), (56, -534, 36), (86, -500, .5)),
            Lock(1, paint, (-38, -602, .5), (30, -594, 40), (84, -552, 46), (107, -498, 30), (117, -450, .5)),
        ];
        // The crown gets the same x, -38, as the roots of the locks. Both have to move together,
        // or the parting breaks.
        yield return new("front/hair-front/waves") { fringe, Top(paint, -38, 2) };
        yield return Shadow("front", "waves", fringe);

        // Seen from this angle the two sides are no mirror images, so the locks are placed one by
        // one instead of through Pair.
        yield return new("side/hair-back/waves")
        {
            SideNape((0, -600), (70, -588), (118, -540), (128, -460), (118, -380), (112, -280), (70, -240), (10, -260), (0, -380)),
            Lock(3.6, 1, paint, (14, -400, 50), (20, -330, 48), (8, -270, 40), (22, -222, 20), (12, -194, .5)),
            Lock(3.6, 1, paint, (52, -420, 60), (58, -340, 56), (44, -272, 48), (62, -218, 24), (50, -186, .5)),
            Lock(3.6, 1, paint, (90, -500, 66), (92, -410, 60), (108, -336, 56), (94, -272, 46), (112, -218, 24), (100, -186, .5)),
        };
        // Kept apart from the near locks because the outer locks have to be drawn between the two,
        // while both cast a shadow.
        Stroke[] temple = FarTemple(paint, Hairline((-92, -540), (-30, -556), (40, -540), (70, -500), (90, -560), (0, -600), (-80, -575)));
        // The first lock falls beside the ear. The other three share the root (-80, -584), which
        // is where the parting lies from this side.
        Stroke[] near =
        [
            Lock(3.4, 1, paint, (10, -600, .5), (48, -545, 52), (58, -490, 44), (52, -440, 30), (48, -400, 25), (62, -352, 25), (52, -308, 15), (62, -276, .5)),
            Lock(1, paint, (-80, -584, .5), (-62, -556, 26), (-42, -528, 20), (-22, -500, .5)),
            Lock(1, paint, (-80, -584, .5), (-36, -568, 44), (4, -534, 34), (34, -496, .5)),
            Lock(1, paint, (-80, -584, .5), (-20, -588, 40), (36, -552, 46), (58, -500, 30), (62, -448, .5)),
        ];
        // The order runs from far to near: the temple, the lock rooted at x 40, the one at 20, the
        // near locks and at last the crown. Each covers the edge of the one before.
        yield return new("side/hair-front/waves")
        {
            temple,
            Lock(3.6, 1, paint, (40, -600, .5), (104, -552, 56), (118, -480, 54), (112, -420, 50), (124, -366, 34), (116, -326, .5)),
            Lock(3.6, 1, paint, (20, -600, .5), (78, -548, 60), (90, -480, 56), (80, -420, 46), (92, -362, 32), (82, -316, .5)),
            near, SideTop(paint),
        };
        // The two outer locks hang behind the near ones and are left out of the shadow.
        yield return Shadow("side", "waves", [.. temple, .. near]);
    }

    /// <summary>From the side: the lock at the far temple and the shaded hair behind the fringe.</summary>
    private static Stroke[] FarTemple(Paint paint, Stroke hairline) =>
    [
        Lock(-1, paint, (-70, -588, .5), (-102, -556, 20), (-116, -505, 18), (-113, -465, .5)), hairline,
    ];

    /// <summary>Swept up, with glowing tips.</summary>
    private static IEnumerable<Part> Flames()
    {
        // The standing locks point away from the head in many directions, so their colour spreads
        // around a centre at (0, -470). The fringe hangs down and needs a gradient of its own,
        // from Hair at -590 to HairTip at -480.
        Paint paint = Radiant(0, -470, 92, 236), fringePaint = Between(0, -590, 0, -480, (0, Hair), (1, HairTip));
        // The three pairs climb: their tips reach -486, -584 and -690. The nape is drawn after
        // them here, so that it hides their roots.
        yield return new("front/hair-back/flames")
        {
            Pair(3.8, paint, (50, -380, .5), (92, -366, 48), (134, -398, 42), (150, -446, 24), (142, -486, .5)),
            Pair(3.8, paint, (90, -440, .5), (134, -444, 50), (162, -496, 38), (160, -548, 20), (172, -584, .5)),
            Pair(3.8, paint, (84, -500, .5), (130, -540, 58), (146, -600, 42), (136, -650, 22), (150, -690, .5)),
            Nape((0, -604), (70, -592), (112, -548), (121, -470), (112, -410), (70, -372), (0, -372)),
        };
        Stroke[] temples =
        [
            .. Pair(paint, (96, -560, .5), (118, -500, 30), (116, -450, 24), (106, -410, 16), (112, -376, .5)),
            Hairline((-112, -490), (-84, -536), (-36, -556), (30, -552), (84, -530), (112, -490), (118, -560), (70, -606), (0, -616),
                (-70, -606), (-118, -560)),
        ];
        // The three middle tips stop at -508, -506 and -498, above the eyes. The two that hang
        // down to -462 do so at x ±112, outside the eyes' zone.
        Stroke[] fringe =
        [
            Lock(3.2, -1, fringePaint, (-70, -566, 24), (-92, -530, 26), (-104, -494, 14), (-112, -462, .5)),
            Lock(3.2, 1, fringePaint, (70, -566, 24), (92, -530, 26), (104, -494, 14), (112, -462, .5)),
            Lock(3.2, -1, fringePaint, (-10, -580, 30), (-42, -544, 28), (-66, -508, .5)),
            Lock(3.2, 1, fringePaint, (40, -574, 30), (66, -542, 28), (82, -506, .5)),
            Lock(3.2, 1, fringePaint, (0, -590, 40), (18, -548, 32), (14, -498, .5)),
        ];
        // The upright locks go from the outside to the middle, right and left in turn, with each
        // pair taller than the last: -664 and -650, -712 and -696, -752 and -716. The unequal
        // heights keep the crown from looking mirrored. The fringe comes last and covers the
        // roots.
        yield return new("front/hair-front/flames")
        {
            temples,
            Lock(3.8, 1, paint, (94, -510, .5), (124, -560, 50), (116, -614, 36), (128, -664, .5)),
            Lock(3.8, -1, paint, (-94, -510, .5), (-124, -560, 50), (-118, -610, 34), (-132, -650, .5)),
            Lock(3.8, 1, paint, (60, -540, .5), (88, -600, 54), (72, -656, 38), (90, -712, .5)),
            Lock(3.8, -1, paint, (-62, -540, .5), (-90, -598, 54), (-76, -650, 36), (-92, -696, .5)),
            Lock(3.8, 1, paint, (22, -552, .5), (38, -620, 60), (14, -684, 42), (36, -752, .5)),
            Lock(3.8, -1, paint, (-26, -552, .5), (-36, -612, 56), (-32, -668, 36), (-48, -716, .5)),
            fringe,
        };
        // The flames above the head are left out, since only the temples and the fringe border the
        // face.
        yield return Shadow("front", "flames", [.. temples, .. fringe]);

        // Used for the two locks behind the body only, with the centre 10 further right; the front
        // hair gets the former paint back below. Strokes that are already built keep the paint
        // they were given.
        paint = Radiant(10, -470, 84, 236);
        yield return new("side/hair-back/flames")
        {
            Lock(3.8, 1, paint, (20, -390, .5), (72, -360, 46), (122, -370, 42), (152, -408, 26), (158, -450, .5)),
            Lock(3.8, 1, paint, (70, -420, .5), (124, -420, 52), (160, -456, 42), (176, -510, 24), (170, -556, .5)),
        };
        paint = Radiant(0, -470, 92, 236);
        // The change of colour ends 10 lower than in the front view. The fringe is longer too: its
        // lowest tip is at -420, against -462 there.
        fringePaint = Between(0, -590, 0, -470, (0, Hair), (1, HairTip));
        var back = BrushedBack(paint, 110, -590);
        Stroke[] sideFringe =
        [
            Lock(3.2, 1, fringePaint, (-90, -572, 14), (-110, -536, 18), (-116, -490, .5)),
            Lock(3.2, 1, fringePaint, (-60, -580, 24), (-84, -546, 24), (-92, -506, .5)),
            Lock(3.2, 1, fringePaint, (10, -570, 30), (34, -536, 28), (40, -496, .5)),
            Lock(3.2, 1, fringePaint, (-30, -584, 34), (-24, -546, 30), (-36, -500, .5)),
            Lock(3.2, 1, fringePaint, (40, -550, 22), (62, -510, 24), (62, -462, 14), (74, -420, .5)),
        ];
        // One lock comes before the brushed-back hair, which hides its root. The others grow over
        // that hair, and the fringe closes the front.
        yield return new("side/hair-front/flames")
        {
            Lock(3.8, 1, paint, (90, -430, .5), (134, -480, 58), (158, -540, 44), (154, -590, 24), (174, -632, .5)),
            back,
            Lock(3.8, 1, paint, (76, -520, .5), (122, -570, 56), (134, -624, 40), (128, -664, 20), (146, -704, .5)),
            Lock(3.8, 1, paint, (-90, -552, .5), (-100, -594, 38), (-84, -634, 28), (-98, -676, .5)),
            Lock(3.8, 1, paint, (50, -540, .5), (90, -606, 58), (82, -664, 40), (104, -720, .5)),
            Lock(3.8, 1, paint, (-40, -552, .5), (-44, -612, 54), (-26, -664, 36), (-40, -712, .5)),
            Lock(3.8, 1, paint, (14, -548, .5), (40, -620, 60), (26, -682, 42), (48, -748, .5)),
            sideFringe,
        };
        // From the side the brushed-back hair lies along the face as well, so it casts a shadow
        // together with the fringe.
        yield return Shadow("side", "flames", [back, .. sideFringe]);
    }

    /// <summary>Round curls with two puffs.</summary>
    private static IEnumerable<Part> Clouds()
    {
        // Builds a puff from circles in three layers that all scale with r: an outer ring, one
        // large circle that fills the middle, and a small ring on top. For r = 56 their sizes are
        // 28, 44.8 and 22.4.
        static (double, double, double)[] Puff(double x, double y, double r) =>
        [
            .. Ring(x, y, r, 9, r * .5, 20), (x, y, r * .8), .. Ring(x, y, r * .45, 5, r * .4),
        ];
        // The puffs come before the ring of curls around the head, so the ring covers their inner
        // edges: a puff at x 112 with r = 56 begins at 56, well inside the ring's 106.
        yield return new("front/hair-back/clouds") { Sides.Select(s => Curls(Puff(s * 112, -590, 56))), Curls(Ring(0, -480, 106, 16, 28, 11)) };
        // Each triple is x, y and radius, and the circles have to keep clear of the eyes. The one
        // at (112, -500, 17) reaches down to -483, but its inner edge is at x 95, beyond the
        // zone's 92.
        Stroke[] fringe =
        [
            Curls((-112, -500, 17), (-100, -530, 22), (-76, -558, 26), (-42, -574, 28), (0, -580, 30), (42, -574, 28), (76, -558, 26), (100, -530, 22),
                (112, -500, 17),
                (-60, -580, 26), (60, -580, 26), (-20, -596, 24), (22, -596, 24), (0, -560, 20), (-30, -556, 18), (30, -556, 18)),
            .. Sides.Select(s => Curls(3.4, (s * 113, -476, 11), (s * 117, -456, 9))),
        ];
        yield return new("front/hair-front/clouds")
        {
            fringe, Sides.SelectMany<int, Stroke>(s => [Form(Oval(s * 78, -588, 20, 9, s * 40), Gem, 3), Glint(s * 80, -591, 8, 3, s * 40, .7)]),
        };
        yield return Shadow("front", "clouds", fringe);

        // The far puff is the smaller one, 44 against 58, and lies behind the body. The near one
        // belongs to the front hair.
        yield return new("side/hair-back/clouds") { Curls(Puff(-46, -612, 44)), Curls(Ring(20, -480, 100, 16, 28, 11)) };
        var near = Curls((-104, -520, 15), (-90, -546, 20), (-62, -566, 25), (-26, -574, 27), (12, -568, 27), (42, -544, 25), (60, -510, 20), (66, -482, 14),
            (30, -590, 28), (66, -570, 30),
            (94, -540, 30), (90, -500, 26), (112, -490, 28), (114, -452, 26), (102, -418, 24), (80, -398, 19), (100, -462, 20), (-40, -590, 26),
            (-6, -596, 26));
        // The puff follows the curls and covers the ones at the near side; the tie comes last and
        // marks where it joins the head.
        yield return new("side/hair-front/clouds") { near, Curls(Puff(82, -606, 58)), Form(Oval(50, -572, 22, 9, 42), Gem, 3) };
        yield return Shadow("side", "clouds", [near]);
    }

    /// <summary>
    /// Two plaits from a middle parting. The front view shows both, and from the side only the near
    /// one is drawn.
    /// </summary>
    private static IEnumerable<Part> Braids()
    {
        var paint = Flowing();
        yield return new("front/hair-back/braids") { ShortNape() };
        // The outermost pair ends at (108, -416) with a width of 16 and not in a point, because it
        // runs into the plait, which starts at (±117, -430).
        Stroke[] fringe =
        [
            Hairline((-106, -500), (-76, -546), (0, -560), (76, -546), (106, -500), (100, -570), (0, -604), (-100, -570)),
            .. Pair(paint, (0, -600, .5), (62, -570, 44), (102, -510, 42), (112, -450, 34), (108, -416, 16)),
            .. Pair(paint, (0, -600, .5), (40, -566, 42), (76, -522, 30), (98, -484, .5)),
            Lock(1, paint, (0, -600, .5), (8, -566, 26), (30, -534, 20), (44, -502, .5)),
            Lock(-1, paint, (0, -600, .5), (-10, -566, 24), (-26, -538, 18), (-34, -508, .5)),
        ];
        // The plaits come before the fringe, so the locks that lead into them cover their upper
        // ends.
        yield return new("front/hair-front/braids")
        {
            Sides.SelectMany(s => Plait(40, Gem, (s * 117, -430), (s * 116, -386), (s * 98, -334), (s * 90, -276))), fringe, Top(paint),
        };
        yield return Shadow("front", "braids", fringe);

        yield return new("side/hair-back/braids") { ShortSideNape() };
        // The lock has the points of the one in FarTemple, but here brushed-back hair stands in
        // for the hairline. That hair is aimed at (96, -420), next to the first point of the plait
        // at (92, -420); the two have to move together.
        Stroke[] back = [Lock(-1, paint, (-70, -588, .5), (-102, -556, 20), (-116, -505, 18), (-113, -465, .5)), BrushedBack(paint, 96, -420)];
        Stroke[] near =
        [
            Lock(1, paint, (-76, -586, .5), (-50, -556, 28), (-30, -528, 20), (-14, -500, .5)),
            Lock(1, paint, (-76, -586, .5), (-20, -574, 42), (26, -540, 34), (52, -492, 20), (56, -450, .5)),
        ];
        // The plait lies over the hair that is swept back to it and under the near locks, so it
        // cannot join either array. It casts no shadow.
        yield return new("side/hair-front/braids") { back, Plait(42, Gem, (92, -420), (96, -376), (78, -326), (72, -270)), near, SideTop(paint) };
        yield return Shadow("side", "braids", [.. back, .. near]);
    }

    /// <summary>Straight, with a full fringe; the tips may end in beads.</summary>
    private static IEnumerable<Part> Bob(string name, bool hasBeads)
    {
        var paint = Flowing(-600, -330);
        // Darkens the last stretch of the hanging hair, from nothing at -400 to .8 at -336, where
        // the hair ends. The gradients are fixed in the figure's coordinates, so a change of the
        // hair's length must change them too.
        var shade = Tint(Between(0, -400, 0, -336, (0, Hair.Shade.Veil(0)), (1, Hair.Shade.Veil(.8))));
        // The same for the fringe, whose edge lies at about -500.
        var fringeShade = Tint(Between(0, -540, 0, -496, (0, Hair.Shade.Veil(0)), (1, Hair.Shade.Veil(.8))));
        // Range takes a start and a count, so i runs from -6 to 6 and gives 13 furrows. They
        // spread a little on the way down: the outer ones go from x ±120 to ±122.4.
        yield return new($"front/hair-back/{name}")
        {
            Form(Even((0, -604), (70, -592), (114, -548), (126, -470), (134, -400), Corner(136, -344), (90, -336), (0, -336)), Hair.Dark, Hair.Line, 4.5,
                from i in Enumerable.Range(-6, 13) select Furrow(.6, (i * 20, -420, 1), (i * 20.4, -336, 3))),
        };
        // Filled step by step instead of in an initializer, because some strokes also go into the
        // list for the shadow and others, the beads and the crown, do not.
        var part = new Part($"front/hair-front/{name}");
        List<Stroke> casting = [];
        foreach (var s in Sides)
        {
            // A side panel, mirrored by s. Its four furrows start 4 apart and end 8 apart, from x
            // 104 to 116 at the top and from 108 to 132 at the bottom, so the hair widens as it
            // falls.
            casting.Add(Form(Blob((s * 84, -570), (s * 122, -520), (s * 130, -440), Corner(s * 138, -346), (s * 122, -338), Corner(s * 102, -340),
                (s * 106, -400), (s * 106, -460), (s * 96, -500)), paint, Hair.Line, 4,
            [
                .. from i in Enumerable.Range(0, 4)
                   select Furrow(.5, (s * (104 + i * 4), -520, .5), (s * (108 + i * 6), -430, 3), (s * (108 + i * 8), -336, 2)),
                Shine(.8, (s * 116, -500, .5), (s * 122, -440, 7), (s * 124, -390, .5)), shade,
            ]));
            // The stroke just added to the shadow's list goes into the hair as well, so the shadow
            // has exactly the panel's shape.
            part.Add(casting[^1]);
            // Three beads per side at x 108, 119 and 130. They come right after their panel and
            // lie on its lower edge.
            if (hasBeads) part.Add(from i in Enumerable.Range(0, 3) select Form(Oval(s * (108 + i * 11), -356, 5.4, 7), Deco, 2.4));
        }
        // The lower edge zigzags between about -498 and -506, so its longest tips stay 3 above the
        // eyes' zone. The furrows draw together towards the crown: the one that ends at x 84
        // passes 72.24 and starts at 42.
        casting.Add(Form(Blob(Corner(-108, -498), (-104, -540), (-70, -590), (0, -606), (70, -590), (104, -540), Corner(108, -498), (84, -503),
            Corner(62, -498), (40, -506), Corner(20, -499), (0, -506),
                Corner(-20, -499), (-40, -506), Corner(-62, -498), (-84, -503)), paint, Hair.Line, 3.4,
        [
            .. from x in new[] { -84, -62, -42, -20, 0, 20, 42, 62, 84 } select Furrow(.5, (x * .5, -600, .5), (x * .86, -560, 3), (x, -498, 2)),
            fringeShade, Shine(.7, (-60, -584, .5), (-84, -556, 6), (-94, -526, .5)), Shine(.7, (20, -592, .5), (58, -576, 7), (84, -544, .5)),
        ]));
        // Added after both panels, so the fringe covers their upper inner edges; the crown then
        // covers the top of all three.
        part.Add(casting[^1]);
        part.Add(Top(paint));
        yield return part;
        yield return Shadow("front", name, casting);

        yield return new($"side/hair-back/{name}")
        {
            SideNape((0, -600), (70, -588), (118, -540), (130, -460), Corner(138, -350), (80, -338), (10, -344), (0, -420)),
        };
        // The near panel, from the fringe back past the ear. Its eight furrows start 6 apart and
        // end 12 apart, from x 46 to 130 at the lower edge.
        var near = Form(Blob((-20, -600), (60, -596), (114, -548), (130, -470), Corner(140, -352), (100, -336), Corner(40, -342), (46, -400), (52, -450),
            (42, -500)), paint, Hair.Line, 4,
        [
            .. from i in Enumerable.Range(0, 8) select Furrow(.5, (40 + i * 6, -570, .5), (54 + i * 10, -450, 3), (46 + i * 12, -336, 2.4)),
            Shine(.8, (66, -500, .5), (74, -440, 9), (72, -380, .5)), Shine(.7, (100, -520, .5), (112, -450, 7), (116, -390, .5)), shade,
        ]);
        // The fringe from the side has its middle near x -20, so the furrows shift to the left
        // towards the top: the one that ends at 42 starts at 1, and the one at -96 starts at -68.
        var fringe = Form(Blob(Corner(-114, -494), (-110, -540), (-84, -580), (-20, -604), (40, -580), (60, -530), Corner(56, -496), (34, -503),
            Corner(16, -498), (-8, -506), Corner(-28, -499), (-50, -506),
                Corner(-68, -499), (-92, -503)), paint, Hair.Line, 3.4,
        [
            .. from x in new[] { -96, -80, -64, -44, -22, 2, 24, 42 } select Furrow(.5, (x * .5 - 20, -600, .5), (x * .9 - 4, -560, 3), (x, -498, 2)),
            fringeShade, Shine(.7, (-70, -584, .5), (-92, -556, 5), (-102, -526, .5)), Shine(.7, (-20, -592, .5), (14, -576, 7), (36, -544, .5)),
        ]);
        // With no beads the range is empty and the query adds nothing. The seven beads run from x
        // 50 to 128 in a shallow arc: the middle one is at -357 and the outer two 1.8 lower.
        yield return new($"side/hair-front/{name}")
        {
            near, from i in Enumerable.Range(0, hasBeads ? 7 : 0) select Form(Oval(50 + i * 13, -357 + Abs(i - 3) * .6, 5.4, 7), Deco, 2.4),
            fringe, SideTop(paint),
        };
        yield return Shadow("side", name, [near, fringe]);
    }

    /// <summary>Straight down to the hem, with stars in it.</summary>
    private static IEnumerable<Part> Long()
    {
        // The paint is stretched to the length of this style, whose hair reaches down to about
        // -120.
        var paint = Flowing(-600, -130);
        yield return new("front/hair-back/long")
        {
            Nape((0, -604), (70, -594), (114, -548), (124, -470), (128, -300), (120, -170), (0, -170)),
            Pair(3.6, paint, (14, -400, 60), (18, -280, 60), (20, -180, 44), (8, -128, .5)),
            Pair(3.6, paint, (56, -420, 60), (62, -290, 58), (66, -180, 42), (54, -120, .5)),
            Pair(3.6, paint, (94, -540, .5), (106, -440, 50), (112, -300, 56), (112, -190, 42), (98, -118, .5)),
        };
        // The temple locks are the longest here, down to -250, and stay at x 112 or beyond below
        // the brow, clear of the eyes. The three pairs after the hairline all start at the middle
        // parting (0, -600), each shorter than the last.
        Stroke[] fringe =
        [
            .. Pair(paint, (74, -580, .5), (112, -510, 38), (120, -440, 28), (118, -380, 26), (120, -310, 20), (112, -250, .5)),
            Hairline((-106, -498), (-76, -544), (0, -560), (76, -544), (106, -498), (100, -570), (0, -604), (-100, -570)),
            .. Pair(paint, (0, -600, .5), (56, -572, 46), (92, -520, 34), (106, -470, 18), (112, -424, .5)),
            .. Pair(paint, (0, -600, .5), (34, -566, 40), (66, -524, 28), (90, -492, .5)),
            .. Pair(paint, (0, -600, .5), (12, -566, 26), (26, -534, 18), (42, -506, .5)),
        ];
        // The stars lie on top of the hair and are not in the fringe, so they cast no shadow. The
        // two at eye level, at x -104 and 112, end outside the zone of the eyes.
        yield return new("front/hair-front/long")
        {
            fringe, Top(paint), from star in Spots((-104, -420, 8), (112, -470, 9), (92, -560, 10)) select Form(Star(star.X, star.Y, star.Size), Deco, 2.6),
        };
        yield return Shadow("front", "long", fringe);

        yield return new("side/hair-back/long")
        {
            SideNape((0, -600), (70, -588), (118, -540), (128, -460), (128, -300), (118, -180), (10, -190), (0, -380)),
            Lock(3.6, 1, paint, (20, -400, 56), (24, -280, 56), (26, -180, 40), (14, -128, .5)),
            Lock(3.6, 1, paint, (58, -420, 60), (64, -290, 58), (68, -180, 42), (58, -118, .5)),
            Lock(3.6, 1, paint, (94, -500, 66), (102, -400, 62), (108, -290, 58), (108, -190, 42), (98, -114, .5)),
        };
        var temple = FarTemple(paint, Hairline((-96, -536), (-30, -556), (40, -540), (70, -500), (90, -560), (0, -600), (-80, -575)));
        Stroke[] near =
        [
            Lock(1, paint, (10, -600, .5), (48, -545, 52), (60, -490, 44), (58, -430, 32), (58, -370, 28), (60, -300, 20), (54, -240, .5)),
            Lock(1, paint, (-70, -588, .5), (-58, -560, 24), (-48, -532, 18), (-34, -504, .5)),
            Lock(1, paint, (-70, -588, .5), (-30, -572, 42), (6, -534, 32), (32, -496, .5)),
            Lock(1, paint, (-70, -588, .5), (-14, -588, 42), (36, -552, 44), (58, -500, 28), (60, -446, .5)),
        ];
        // Drawn from far to near, with the stars last. They have places of their own in this view,
        // as the hair that carries them has moved.
        yield return new("side/hair-front/long")
        {
            temple,
            Lock(3.6, 1, paint, (40, -600, .5), (104, -552, 56), (118, -480, 54), (116, -400, 50), (118, -320, 34), (112, -270, .5)),
            Lock(3.6, 1, paint, (20, -600, .5), (78, -548, 60), (90, -480, 56), (88, -400, 48), (90, -320, 32), (84, -264, .5)),
            near, SideTop(paint), from star in Spots((50, -470, 9), (70, -562, 10), (62, -380, 7)) select Form(Star(star.X, star.Y, star.Size), Deco, 2.6),
        };
        yield return Shadow("side", "long", [.. temple, .. near]);
    }

    /// <summary>Twin tails like soft ice cream. The tail itself is drawn once, for the viewer's left.</summary>
    private static IEnumerable<Part> Twirls()
    {
        // The tail spans about -570 to -355, so this gradient covers nearly all of it. Down to .3,
        // at y -497, it is plain Hair and only then changes to HairTip.
        var paint = Between(0, -560, 0, -350, (0, Hair), (.3, Hair), (1, HairTip));
        // The coils go from the lowest to the highest, so each overlaps the one under it. Their
        // points are in the tail's own frame, which Twirl converts.
        yield return new("both/tail/twirls")
        {
            Twirl((10, 112), (44, 96), (50, 128), (30, 160), (6, 172), (16, 150)),
            Twirl((-8, 78), (30, 58), (62, 76), (62, 112), (30, 132), (-2, 118)),
            Twirl((-22, 34), (22, 14), (66, 32), (74, 70), (40, 96), (-6, 92), (-28, 66)),
            Twirl((-12, -8), (24, -20), (58, 0), (64, 34), (30, 54), (-10, 44), (-26, 18)),
        };
        yield return new("front/hair-back/twirls") { ShortNape() };

        // Twirl reads this same variable, so the tail has to be built before the paint changes. A
        // call to Twirl after this line would get the colours of the fringe.
        paint = Flowing(-620, -430);
        // Seven locks fan out from the parting at (26, -602), three to the right and four to the
        // left. The crown below is given the same 26.
        Stroke[] fringe =
        [
            .. Pair(paint, (84, -570, 34), (112, -510, 28), (114, -460, 18), (106, -420, .5)),
            Hairline((-106, -496), (-76, -530), (0, -540), (76, -530), (106, -496), (100, -570), (0, -604), (-100, -570)),
            Lock(1, paint, (26, -602, .5), (84, -570, 44), (104, -520, 28), (110, -472, .5)),
            Lock(1, paint, (26, -602, .5), (60, -560, 34), (82, -522, 26), (90, -494, .5)),
            Lock(1, paint, (26, -602, .5), (34, -560, 34), (52, -522, 28), (56, -494, .5)),
            Lock(-1, paint, (26, -602, .5), (-50, -586, 46), (-92, -540, 38), (-110, -478, .5)),
            Lock(-1, paint, (26, -602, .5), (-24, -574, 48), (-64, -530, 38), (-86, -490, .5)),
            Lock(-1, paint, (26, -602, .5), (2, -568, 42), (-26, -528, 36), (-42, -490, .5)),
            Lock(-1, paint, (26, -602, .5), (18, -564, 32), (10, -524, 30), (8, -490, .5)),
        ];
        yield return new("front/hair-front/twirls") { fringe, Top(paint, 26) };
        yield return Shadow("front", "twirls", fringe);

        yield return new("side/hair-back/twirls") { ShortSideNape() };
        // The five locks that start at (-50, -600) carry the parting over to this view. The
        // brushed-back hair comes first and lies under them.
        Stroke[] near =
        [
            BrushedBack(paint, 84, -556),
            Lock(1, paint, (30, -560, 34), (58, -510, 26), (62, -460, 18), (52, -418, .5)),
            Lock(-1, paint, (-50, -600, .5), (-92, -574, 20), (-112, -530, 16), (-114, -484, .5)),
            Lock(-1, paint, (-50, -600, .5), (-72, -566, 26), (-92, -526, 22), (-94, -492, .5)),
            Lock(1, paint, (-50, -600, .5), (14, -580, 44), (48, -534, 34), (58, -480, .5)),
            Lock(1, paint, (-50, -600, .5), (-10, -572, 46), (16, -530, 36), (26, -490, .5)),
            Lock(1, paint, (-50, -600, .5), (-36, -568, 38), (-24, -526, 34), (-18, -490, .5)),
            Lock(1, paint, (-50, -600, .5), (-54, -564, 30), (-58, -524, 28), (-60, -490, .5)),
        ];
        yield return new("side/hair-front/twirls") { near, SideTop(paint) };
        yield return Shadow("side", "twirls", near);

        // One coil of the tail: a closed shape with its own shade, a furrow along its lower side
        // and a line of light, all placed by its bounding box so that they fit a coil of any size.
        Stroke Twirl(params Knot[] points)
        {
            // Converts from the tail's frame: 1.12 times as large, with x turned round, so a
            // greater x lies further to the left. The point (24, -20) lands at (-138.88, -570.4).
            var turn = Blob([.. points.Select(knot => new Knot(-112 - 1.12 * knot.X, -548 + 1.12 * knot.Y))]);
            var box = turn.Box;
            // Centre and half sizes of the coil. As x is turned round, w is Left minus Right and
            // so negative: x - w is the right edge, and the light begins at the upper right.
            double x = (box.Left + box.Right) / 2, y = (box.Top + box.Bottom) / 2, w = (box.Left - box.Right) / 2, h = (box.Bottom - box.Top) / 2;
            return Form(turn, paint, Hair.Line, 4,
                Tint(Between(x - w, y - h, x + w * .6, y + h, (0, Hair.Light.Veil(.5)), (.45, Hair.Veil(0)), (1, Hair.Shade.Veil(.95)))),
                Furrow(.4, (x - w * .9, y + h * .1, .5), (x, y + h * .5, 4), (x + w * .9, y - h * .1, .5)),
                Shine(.9, (x - w * .6, y - h * .3, .5), (x - w * .05, y - h * .55, 8), (x + w * .5, y - h * .45, .5)));
        }
    }

    /// <summary>
    /// Two buns, a middle parting and loose locks at the neck. In front both buns are behind the
    /// head; from the side the near one comes forward.
    /// </summary>
    private static IEnumerable<Part> Buns()
    {
        // The buns reach higher and the loose locks lower than the fringe, so the hair at the back
        // gets a paint with a longer range.
        Paint paint = Flowing(-640, -330), fringePaint = Flowing(-620, -400);
        // The nape comes last and covers the roots of the loose locks and the lower edge of the
        // buns.
        yield return new("front/hair-back/buns")
        {
            Sides.SelectMany<int, Stroke>(s =>
            [
                Bun(s * 84, -612, 44, paint), Lock(3.4, s, paint, (s * 98, -430, .5), (s * 112, -380, 26), (s * 100, -330, 20), (s * 112, -286, .5)),
            ]),
            ShortNape(),
        };
        // The temple locks start with a width of 34 and not in a point, as the crown hides their
        // upper ends. The hairline and the locks from (0, -602) follow and narrow the gap towards
        // the middle.
        Stroke[] fringe =
        [
            .. Pair(fringePaint, (84, -570, 34), (113, -510, 28), (116, -450, 20), (108, -396, 13), (114, -356, .5)),
            Hairline((-106, -496), (-76, -534), (0, -548), (76, -534), (106, -496), (100, -570), (0, -604), (-100, -570)),
            .. Pair(fringePaint, (0, -602, .5), (66, -576, 42), (102, -522, 28), (111, -470, .5)),
            .. Pair(fringePaint, (0, -602, .5), (44, -566, 36), (76, -524, 28), (88, -492, .5)),
            .. Pair(fringePaint, (0, -602, .5), (20, -564, 34), (38, -524, 28), (46, -492, .5)),
            Lock(1, fringePaint, (0, -602, .5), (-2, -564, 30), (2, -526, 26), (-4, -490, .5)),
        ];
        yield return new("front/hair-front/buns") { fringe, Top(fringePaint) };
        yield return Shadow("front", "buns", fringe);

        // The far bun is 34 in size against the near one's 44. Only one loose lock shows from this
        // side.
        yield return new("side/hair-back/buns")
        {
            Bun(-34, -616, 34, paint), Lock(3.4, 1, paint, (96, -430, .5), (110, -380, 26), (98, -330, 20), (112, -286, .5)), ShortSideNape(),
        };
        Stroke[] near =
        [
            BrushedBack(fringePaint, 76, -590),
            Lock(1, fringePaint, (30, -560, 34), (58, -510, 26), (62, -452, 18), (54, -400, 12), (62, -362, .5)),
            Lock(-1, fringePaint, (-60, -596, .5), (-96, -566, 20), (-112, -524, 16), (-114, -480, .5)),
            Lock(-1, fringePaint, (-60, -596, .5), (-76, -564, 26), (-92, -526, 22), (-94, -492, .5)),
            Lock(1, fringePaint, (-60, -596, .5), (8, -580, 44), (46, -536, 34), (58, -480, .5)),
            Lock(1, fringePaint, (-60, -596, .5), (-14, -572, 46), (14, -530, 36), (26, -490, .5)),
            Lock(1, fringePaint, (-60, -596, .5), (-40, -568, 38), (-24, -526, 34), (-18, -490, .5)),
            Lock(1, fringePaint, (-60, -596, .5), (-58, -564, 30), (-58, -524, 28), (-60, -490, .5)),
        ];
        // The near bun lies over the crown, so it takes the paint of the front hair that surrounds
        // it.
        yield return new("side/hair-front/buns") { near, SideTop(fringePaint), Bun(78, -612, 44, fringePaint) };
        yield return Shadow("side", "buns", near);
    }

    /// <summary>One thick braid over the shoulder.</summary>
    private static IEnumerable<Part> IceBraid()
    {
        var paint = Flowing(-620);
        yield return new("front/hair-back/icebraid") { Nape((0, -606), (72, -594), (116, -548), (126, -470), (112, -400), (70, -368), (0, -368)) };
        // The right temple lock ends with a width of 26 at (106, -404), because the braid takes
        // over beside it at (122, -404). Its counterpart on the left ends in a point. The four
        // locks from (-52, -604) lie over the hairline.
        Stroke[] fringe =
        [
            Lock(-1, paint, (-84, -570, 30), (-114, -510, 30), (-118, -450, 22), (-108, -404, 14), (-112, -366, .5)),
            Lock(1, paint, (84, -570, 34), (116, -510, 36), (120, -450, 34), (106, -404, 26)),
            Hairline((-106, -500), (-70, -552), (0, -566), (70, -552), (106, -500), (100, -576), (0, -610), (-100, -576)),
            Lock(-1, paint, (-52, -604, .5), (-86, -570, 34), (-104, -520, 24), (-110, -468, .5)),
            Lock(-1, paint, (-52, -604, .5), (-72, -560, 26), (-84, -522, 18), (-78, -496, .5)),
            Lock(1, paint, (-52, -604, .5), (-6, -586, 36), (50, -546, 36), (92, -500, 24), (112, -448, .5)),
            Lock(1, paint, (-52, -604, .5), (10, -602, 34), (74, -570, 42), (110, -514, 34), (118, -452, .5)),
        ];
        // The upper edge of the crown, from the left temple to the right. It is used below as it
        // stands and as the first half of the filled shape, so a change here keeps the two in
        // line.
        Knot[] outline = [Corner(-128, -478), (-126, -530), (-104, -588), (-52, -612), (20, -628), (84, -606), (120, -548), Corner(130, -478)];
        // The crown's shape runs along the outer edge to the right and comes back along an inner
        // edge 20 or so lower, which closes it into a band. The braid is first in the list, so the
        // temple lock covers its upper end.
        yield return new("front/hair-front/icebraid")
        {
            Plait(52, Deco, (122, -404), (116, -360), (90, -306), (80, -240)), fringe,
            Top(paint, outline, [.. outline, (112, -530), (76, -580), (20, -604), Corner(-52, -604), (-88, -576), (-112, -530)],
                [Shine(.8, (-10, -616, .5), (46, -612, 9), (96, -572, .5)), Shine(.8, (-70, -600, .5), (-96, -574, 6), (-112, -536, .5))], .15),
        };
        yield return Shadow("front", "icebraid", fringe);

        // From this side the braid hangs behind the body, after the nape and so on top of it.
        yield return new("side/hair-back/icebraid")
        {
            SideNape((0, -600), (70, -588), (116, -540), (126, -460), (110, -396), (60, -376), (0, -400)),
            Plait(56, Deco, (84, -420), (104, -360), (96, -300), (108, -230)),
        };
        // The brushed-back hair is aimed at (100, -420), level with the start of the braid at (84,
        // -420), so that it seems to run into it.
        Stroke[] near =
        [
            BrushedBack(paint, 100, -420),
            Lock(1, paint, (30, -566, 30), (58, -510, 24), (60, -456, 18), (50, -404, 12), (56, -366, .5)),
            Lock(-1, paint, (-84, -584, .5), (-106, -550, 16), (-115, -500, 14), (-112, -456, .5)),
            Lock(1, paint, (-84, -584, .5), (-50, -572, 34), (4, -546, 34), (44, -506, 22), (60, -456, .5)),
            Lock(1, paint, (-84, -584, .5), (-30, -596, 34), (34, -568, 44), (84, -516, 40), (104, -440, .5)),
        ];
        yield return new("side/hair-front/icebraid") { near, SideTop(paint, 8) };
        yield return Shadow("side", "icebraid", near);
    }

    /// <summary>A high pony tail in many colours.</summary>
    private static IEnumerable<Part> Pony()
    {
        yield return new("front/hair-back/pony")
        {
            Tail(20, -606, (84, -650, 66), (150, -600, 78), (168, -510, 80), (146, -420, 66), (166, -340, 0)), ShortNape(),
        };
        // Each lock has one flat dye instead of a gradient. Gem, Deco and Trim come back from the
        // tail, so fringe and tail look like the same strands.
        Stroke[] fringe =
        [
            .. Pair(Hair, (84, -570, 30), (112, -510, 24), (115, -460, 16), (122, -420, 10), (114, -390, .5)),
            Hairline((-106, -500), (-76, -548), (0, -562), (76, -548), (106, -500), (100, -570), (0, -604), (-100, -570)),
            Lock(-1, Hair, (-50, -600, .5), (-84, -566, 32), (-102, -520, 22), (-110, -472, .5)),
            Lock(1, Gem, (-50, -600, .5), (-16, -566, 32), (6, -530, 24), (26, -500, .5)),
            Lock(1, Deco, (-50, -600, .5), (10, -576, 40), (48, -538, 32), (76, -500, .5)),
            Lock(1, Trim, (-50, -600, .5), (24, -592, 38), (80, -556, 38), (104, -504, 26), (114, -456, .5)),
        ];
        // The band at (26, -614) covers the point where the tail leaves the head at (20, -606).
        // The crown parts at -50 like the locks.
        yield return new("front/hair-front/pony") { fringe, Top(Hair, -50), Form(Oval(26, -614, 17, 9, 12), Deco, 3.2) };
        yield return Shadow("front", "pony", fringe);

        // The tail starts at the back of the head here, at (76, -590), so the band in the front
        // hair moves along to (84, -592).
        yield return new("side/hair-back/pony") { Tail(76, -590, (128, -630, 60), (176, -570, 74), (180, -480, 78), (154, -390, 64), (176, -310, 0)) };
        Stroke[] near =
        [
            BrushedBack(Hair, 86, -586),
            Lock(1, Hair, (30, -560, 30), (58, -506, 24), (62, -456, 16), (70, -416, 10), (60, -386, .5)),
            Lock(-1, Hair, (-84, -580, .5), (-106, -546, 16), (-115, -500, 14), (-113, -460, .5)),
            Lock(1, Gem, (-84, -580, .5), (-62, -558, 26), (-46, -526, 20), (-30, -500, .5)),
            Lock(1, Deco, (-84, -580, .5), (-36, -572, 38), (0, -534, 30), (26, -498, .5)),
            Lock(1, Trim, (-84, -580, .5), (-20, -590, 36), (34, -552, 38), (56, -502, 26), (62, -452, .5)),
        ];
        yield return new("side/hair-front/pony") { near, SideTop(Hair), Form(Oval(84, -592, 11, 17, 40), Deco, 3.2) };
        yield return Shadow("side", "pony", near);

        // five strands side by side; the last point is where they spread
        static IEnumerable<Stroke> Tail(double x, double y, params (double X, double Y, double Width)[] way)
        {
            // One dye per strand; the loop below counts on there being five.
            Dye[] colors = [Hair, Gem, Deco, Trim, HairTip];
            for (var i = 0; i < 5; i++)
            {
                // Place of the strand across the tail: -.5, -.25, 0, .25 and .5. The divisor is
                // 4.0 because whole numbers would lose the fraction.
                var across = i / 4.0 - .5;
                // The last point gives only the place where the strands spread; its width is not
                // used. With no points at all this would throw.
                var tip = way[^1];
                (double, double, double)[] strand =
                [
                    (x + across * 16, y, .5), .. way[..^1].Select(p => (p.X + across * p.Width * 1.5, p.Y, p.Width * .62)),
                    (tip.X + across * 54, tip.Y - Abs(across) * 36, .5),
                ];
                // Neighbours overlap, and a later strand lies over the earlier one: at a width of
                // 66 they are 24.75 apart and 40.92 wide. At the end they spread to 27 on either
                // side, and the outer tips stop 18 higher than the middle one. The light covers
                // only points 3 to 8 of the line beside the strand, so that line needs at least
                // nine.
                yield return Form(Strand(strand), colors[i], Hair.Line, 3.4,
                    Brush(colors[i].Shade, .7, Beside(strand, .5, .5)),
                    Brush(colors[i].Light, .8, [.. Beside(strand, -.4, .8)[3..9].Select(p => (p.X, p.Y, p.Width * .3))]));
            }
        }
    }

    /// <summary>A wild bob with its tips turned out.</summary>
    private static IEnumerable<Part> Flip()
    {
        var paint = Flowing(-600, -330);
        // The last pair makes the flip: it bends from x 124 out to 152 and 182 while it drops only
        // 4 at the end.
        yield return new("front/hair-back/flip")
        {
            Nape((0, -604), (70, -592), (114, -548), (124, -470), (120, -400), (80, -352), (0, -352)),
            Pair(3.6, paint, (20, -400, 50), (30, -360, 40), (24, -326, .5)),
            Pair(3.6, paint, (60, -420, 56), (76, -364, 44), (92, -318, .5)),
            Pair(3.6, paint, (90, -520, .5), (118, -450, 56), (124, -392, 46), (152, -344, 26), (182, -340, .5)),
        };
        // The temple locks end with a short upward turn, from -364 to -366, at x 166. Six locks
        // fan out from the parting at (40, -602), and the crown takes the same 40.
        Stroke[] fringe =
        [
            .. Pair(paint, (76, -576, .5), (112, -510, 38), (120, -444, 30), (122, -396, 24), (142, -364, 14), (166, -366, .5)),
            Hairline((-106, -496), (-76, -530), (0, -544), (76, -530), (106, -496), (100, -570), (0, -604), (-100, -570)),
            Lock(1, paint, (40, -602, .5), (84, -566, 38), (104, -516, 26), (116, -462, .5)),
            Lock(1, paint, (40, -602, .5), (68, -556, 30), (84, -520, 20), (84, -494, .5)),
            Lock(-1, paint, (40, -602, .5), (-40, -588, 46), (-90, -544, 40), (-116, -470, .5)),
            Lock(-1, paint, (40, -602, .5), (-14, -572, 48), (-62, -528, 38), (-92, -486, .5)),
            Lock(-1, paint, (40, -602, .5), (14, -564, 40), (-18, -524, 32), (-46, -494, .5)),
            Lock(-1, paint, (40, -602, .5), (32, -560, 30), (22, -522, 24), (4, -492, .5)),
        ];
        yield return new("front/hair-front/flip") { fringe, Top(paint, 40) };
        yield return Shadow("front", "flip", fringe);

        yield return new("side/hair-back/flip")
        {
            Lock(3.6, 1, paint, (20, -400, 50), (30, -360, 40), (24, -326, .5)),
            Lock(3.6, 1, paint, (56, -420, 56), (70, -364, 44), (84, -316, .5)),
        };
        // Not from FarTemple, because lock and hairline both have slightly different points here.
        Stroke[] temple =
        [
            Lock(-1, paint, (-70, -588, .5), (-102, -556, 20), (-116, -505, 18), (-118, -465, .5)),
            Hairline((-96, -530), (-30, -546), (40, -534), (70, -500), (90, -560), (0, -600), (-80, -575)),
        ];
        // The first lock turns outwards at its foot, from x 60 to 98 while it falls from -390 to
        // -352. The other five start at (-40, -602).
        Stroke[] near =
        [
            Lock(1, paint, (10, -600, .5), (48, -545, 50), (60, -490, 42), (58, -430, 30), (60, -390, 24), (76, -358, 14), (98, -352, .5)),
            Lock(-1, paint, (-40, -602, .5), (-84, -572, 26), (-108, -526, 20), (-116, -478, .5)),
            Lock(-1, paint, (-40, -602, .5), (-62, -564, 30), (-82, -524, 24), (-90, -494, .5)),
            Lock(1, paint, (-40, -602, .5), (8, -580, 42), (44, -536, 36), (60, -476, .5)),
            Lock(1, paint, (-40, -602, .5), (-16, -570, 42), (10, -528, 34), (26, -492, .5)),
            Lock(1, paint, (-40, -602, .5), (-40, -564, 34), (-34, -524, 28), (-34, -494, .5)),
        ];
        // From far to near, as in the waves, and each of the outer locks ends in a turn to the
        // right like the tips in front.
        yield return new("side/hair-front/flip")
        {
            temple,
            Lock(3.6, 1, paint, (40, -600, .5), (104, -552, 56), (120, -480, 56), (116, -410, 50), (140, -356, 28), (174, -348, .5)),
            Lock(3.6, 1, paint, (20, -600, .5), (78, -548, 60), (90, -480, 58), (86, -410, 48), (102, -354, 28), (132, -334, .5)),
            near, SideTop(paint),
        };
        yield return Shadow("side", "flip", [.. temple, .. near]);
    }

    /// <summary>A heart-shaped tower with ringlets.</summary>
    private static IEnumerable<Part> Tower()
    {
        // The ringlets hang far below the tower, so they need a range that goes on to -300, where
        // the tower's ends at -480. Lobe uses the second paint, in both views.
        Paint ringlets = Flowing(-690, -300), paint = Flowing(-700, -480);
        yield return new("front/hair-back/tower") { ShortNape(), Sides.SelectMany(s => Ringlet(s * 88, -400, 5, 21, ringlets, s)) };
        // Both halves of the heart come from one set of points times s, first the left and then
        // the right. They cross by 4 on either side of the middle at the bottom, (4, -562), and
        // leave a gap of 8 at -636, which forms the notch.
        Stroke[] lobes = [.. from s in new[] { 1, -1 }
                             select Lobe([(s * 4, -562), (s * -40, -556), (s * -82, -536), (s * -108, -496), (s * -114, -470), (s * -134, -520),
                                 (s * -142, -590), (s * -122, -652), (s * -80, -684), (s * -34, -674), (s * -4, -636)],
                                 [
                                     [(s * -104, -500), (s * -124, -560), (s * -120, -616), (s * -96, -656)],
                                     [(s * -78, -538), (s * -102, -586), (s * -100, -630), (s * -76, -670)],
                                     [(s * -42, -556), (s * -70, -600), (s * -72, -640), (s * -52, -672)],
                                     [(s * -8, -562), (s * -36, -606), (s * -40, -640), (s * -26, -664)],
                                 ],
                                 [
                                     [(s * -128, -570), (s * -122, -630), (s * -88, -668)], [(s * -86, -566), (s * -90, -610), (s * -68, -648)],
                                     [(s * -34, -580), (s * -54, -616), (s * -50, -644)],
                                 ])];
        // The small curl before the ear is a dark stroke with a thinner one of Hair over it, 7
        // against 3.4 wide, so it gets an edge without a Form. It keeps to x 104 to 113, outside
        // the eyes. The ringlets come first, and the lobes cover their upper ends.
        yield return new("front/hair-front/tower")
        {
            Sides.SelectMany(s => Ringlet(s * 116, -440, 6, 19, ringlets, s)), lobes,
            Sides.SelectMany<int, Stroke>(s =>
            [
                Furrow(1, (s * 104, -492, .5), (s * 110, -470, 7), (s * 106, -446, 6), (s * 113, -430, .5)),
                Brush(Hair, 1, (s * 104, -488, .5), (s * 110, -470, 3.4), (s * 106, -448, 3), (s * 111, -436, .5)),
            ]),
        };
        // The tower passes a last argument that the other styles leave out. The ringlets and small
        // curls cast no shadow.
        yield return Shadow("front", "tower", lobes, 10);

        yield return new("side/hair-back/tower")
        {
            SideNape((0, -600), (70, -588), (114, -540), (122, -460), (106, -410), (70, -386), (0, -400)),
            new[] { 70, 102 }.SelectMany(x => Ringlet(x, -412, 6, 20, ringlets, 1)),
        };
        // From the side the halves differ and are written out: the far one is about 106 wide and
        // the near one about 182. The near one comes second and overlaps it, and it runs down
        // behind the cheek to -396. This is a new array, so the front part keeps its own strokes.
        lobes =
        [
            Lobe([(-30, -556), (-70, -552), (-100, -532), (-114, -500), (-126, -560), (-122, -628), (-86, -672), (-44, -668), (-20, -630)],
                [[(-102, -532), (-112, -590), (-86, -656)], [(-68, -552), (-82, -600), (-58, -656)]], [[(-114, -580), (-106, -630), (-78, -660)]]),
            Lobe([(0, -548), (42, -522), (58, -484), (64, -464), (78, -478), (92, -462), (88, -436), (70, -404), (96, -396), (126, -440), (146, -520),
                (142, -604), (104, -664), (48, -688), (-4, -672), (-34, -630), (-36, -580)],
                [
                    [(92, -414), (128, -490), (130, -580), (90, -660)], [(80, -478), (110, -540), (106, -604), (64, -672)],
                    [(46, -522), (80, -580), (76, -630), (38, -676)], [(4, -548), (30, -600), (28, -640), (6, -668)],
                ],
                [[(126, -540), (120, -610), (80, -658)], [(80, -540), (88, -596), (56, -650)], [(24, -576), (42, -616), (22, -654)]]),
        ];
        // A single ringlet shows in front, and it comes after the lobes so that it hangs over the
        // edge of the near one.
        yield return new("side/hair-front/tower") { lobes, Ringlet(62, -448, 6, 17, ringlets, 1) };
        yield return Shadow("side", "tower", lobes, 10);

        // one half of the heart, with furrows and lines of light that follow its form
        Stroke Lobe(Knot[] points, (double X, double Y)[][] furrows, (double X, double Y)[][] shine)
        {
            var lobe = Blob(points);
            // The light is placed from the bounding box, 8 left of and 14 above its middle, so
            // both halves are lit from the same side although their points are mirrored.
            var box = lobe.Box;
            // The tint comes before the furrows and lines of light, so it shades the lobe without
            // dulling them. Furrows are 5 wide at their middle points and lines of light 12.
            return Form(lobe, paint, Hair.Line, 4.4,
            [
                Tint(
                    Around((box.Left + box.Right) / 2 - 8, (box.Top + box.Bottom) / 2 - 14, 92, 92, (0, Hair.Light.Veil(.45)), (.5, Hair.Veil(0)),
                        (1, Hair.Shade.Veil(.9)))),
                .. furrows.Select(line => Furrow(.38, Pointed(line, 5))), .. shine.Select(line => Shine(.9, Pointed(line, 12))),
            ]);
        }
        // Adds widths to a plain line: .5 at the first and last point and the full width between
        // them. Three points and a width of 12 give .5, 12 and .5, so a line of only two points
        // stays thin all along.
        static (double, double, double)[] Pointed((double X, double Y)[] line, double width) =>
        [
            .. line.Select((p, i) => (p.X, p.Y, i == 0 || i == line.Length - 1 ? .5 : width)),
        ];
    }
}
