/*
 * Builds four everyday hairstyles, each for the front and the side view. A style yields six parts:
 * for each view the hair behind the head, the hair in front of it, and a shadow made from the same
 * strokes as the front hair. Afro is made of puffs and coils through Cloud and Coils, while the
 * others are laid from single locks that fan out from a shared parting. Coordinates are absolute
 * drawing positions with y growing downwards, so a parting, a hair band or a curl's start appears
 * in several places that must be moved together.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Everyday hair, beside the styles the kinds wear.</summary>
static class AvatarHair
{
    /// <summary>
    /// The spreads run each iterator to its end, and each read of the property builds the parts
    /// anew.
    /// </summary>
    public static IEnumerable<Part> All => [.. Afro(), .. Pixie(), .. Ringlets(), .. Ponytail()];

    /// <summary>Tight curls: one soft outline, and small bows of light and shade all over.</summary>
    private static Stroke Coils(double line, Outline edge, Paint paint, params (double X, double Y, double Size)[] coils) => Form(edge, paint, Hair.Line, line,
        coils.SelectMany<(double X, double Y, double Size), Stroke>(coil =>
        {
            // The third number is the coil's radius, and both bows scale with it. Coil (-50, -592,
            // 15) gets a shade bow dipping to y -578.5 and a light one rising to y -604, so the
            // light seems to fall from above.
            var (x, y, r) = coil;
            // A bare list has no type of its own, which is why SelectMany above names its type
            // arguments.
            return
            [
                Brush(Hair.Shade, .75, (x - r, y + r * .3, .5), (x - r * .3, y + r * .9, r * .3), (x + r * .8, y + r * .5, r * .26), (x + r, y - r * .3, .5)),
                Brush(Hair.Light, .75, (x - r * .9, y - r * .1, .5), (x - r * .3, y - r * .8, r * .24), (x + r * .5, y - r * .7, .5)),
            ];
        }));

    /// <summary>
    /// Adds one circle per puff to a single outline, starting from an empty one, so an empty list
    /// gives an empty outline instead of failing.
    /// </summary>
    private static Outline Cloud(params (double X, double Y, double Size)[] puffs) =>
        puffs.Aggregate(new Outline(), (edge, puff) => edge + Oval(puff.X, puff.Y, puff.Size));

    /// <summary>
    /// Front view first, then side. Each front layer is kept in a variable because its shadow needs
    /// the same stroke.
    /// </summary>
    private static IEnumerable<Part> Afro()
    {
        // Centred on the front view's head. The side view's front hair reuses it, but the side
        // view's back hair has a paint of its own, centred at x 26.
        var paint = Radiant(0, -500, 110, 190);
        // The ring gives only the puffs around the rim; the large circle of 120 added below fills
        // the middle.
        var halo = Ring(0, -500, 128, 17, 35, 6);
        (double X, double Y, double Size)[] coils = [.. Ring(0, -500, 138, 15, 15), .. Ring(0, -500, 112, 12, 15, 12)];
        yield return new("front/hair-back/afro") { Coils(4.5, Cloud([.. halo, (0, -500, 120)]), paint, coils) };
        (double, double, double)[] fringe =
        [
            (-108, -496, 17), (-96, -528, 22), (-70, -556, 25), (-36, -570, 26), (0, -574, 27), (36, -570, 26), (70, -556, 25), (96, -528, 22), (108, -496, 17),
            (-60, -592, 28), (0, -606, 32), (60, -592, 28), (-100, -566, 26), (100, -566, 26),
        ];
        // These coils are placed by hand to sit on the puffs of the fringe, so a puff that moves
        // should take its coil along.
        var front = Coils(3.6, Cloud(fringe), paint,
        [
            (-98, -524, 13), (-68, -550, 14), (-34, -564, 14), (2, -568, 14), (38, -564, 14), (72, -550, 14), (98, -522, 13), (-50, -592, 15), (-8, -602, 15),
            (34, -598, 15), (76, -580, 14), (-86, -574, 13),
        ]);
        yield return new("front/hair-front/afro") { front };
        yield return Shadow("front", "afro", [front]);

        // Seen from the side the mass sits 26 further right. The rim, the middle circle, the paint
        // and the coils each repeat that 26 and have to shift together.
        yield return new("side/hair-back/afro")
        {
            Coils(4.5, Cloud([.. Ring(26, -500, 124, 17, 35, 6), (26, -500, 118)]), Radiant(26, -500, 110, 190), [.. Ring(26, -500, 134, 15, 15)]),
        };
        (double, double, double)[] near =
        [
            (-102, -512, 15), (-88, -542, 20), (-58, -562, 24), (-22, -570, 26), (14, -562, 26), (42, -540, 24), (60, -506, 21), (68, -478, 15), (30, -594, 32),
            (-30, -598, 28), (78, -566, 34), (106, -524, 34), (116, -480, 32), (108, -438, 28), (88, -406, 22), (90, -470, 30),
        ];
        // Follows the puffs in near, which reach down to y -406 behind the face but stop much
        // higher in front of it.
        var side = Coils(3.6, Cloud(near), paint,
        [
            (-86, -538, 12), (-54, -558, 14), (-18, -566, 14), (18, -558, 14), (46, -534, 13), (62, -500, 12), (34, -594, 15), (-26, -598, 14), (80, -570, 15),
            (112, -530, 15), (92, -506, 14), (120, -484, 14), (100, -460, 14), (112, -436, 13), (88, -418, 12),
        ]);
        yield return new("side/hair-front/afro") { side };
        yield return Shadow("side", "afro", [side]);
    }

    /// <summary>Short, with a long fringe to one side.</summary>
    private static IEnumerable<Part> Pixie()
    {
        // The two numbers are heights and follow the length of the style: -620 to -400 here,
        // against -600 to -240 for the long ringlets.
        var paint = Flowing(-620, -400);
        yield return new("front/hair-back/pixie")
        {
            Nape((0, -606), (72, -594), (116, -548), (126, -470), (108, -402), (60, -366), (0, -366)),
            Pair(3.6, paint, (104, -450, 30), (112, -410, 24), (100, -372, .5)), Pair(3.6, paint, (70, -410, 30), (68, -376, 20), (56, -346, .5)),
        };
        // Five locks start at (62, -600) with width .5, which makes the side parting. To move it,
        // change all five and the 60 given to Top below.
        Stroke[] fringe =
        [
            .. Pair(paint, (84, -572, 30), (114, -516, 30), (118, -468, 22), (108, -428, .5)),
            Hairline((-106, -500), (-74, -548), (0, -560), (76, -546), (106, -500), (100, -574), (0, -608), (-100, -574)),
            Lock(-1, paint, (62, -600, .5), (92, -566, 34), (106, -520, 24), (112, -474, .5)),
            Lock(1, paint, (62, -600, .5), (70, -560, 30), (86, -526, 20), (84, -498, .5)),
            Lock(-1, paint, (62, -600, .5), (-10, -590, 48), (-76, -552, 46), (-112, -496, 26), (-118, -440, .5)),
            Lock(-1, paint, (62, -600, .5), (10, -572, 48), (-46, -536, 40), (-86, -486, .5)),
            Lock(-1, paint, (62, -600, .5), (36, -560, 40), (0, -526, 34), (-34, -494, .5)),
        ];
        yield return new("front/hair-front/pixie") { fringe, Top(paint, 60, 4) };
        // The shadow is cast by the fringe alone, without the strokes of Top.
        yield return Shadow("front", "pixie", fringe);

        yield return new("side/hair-back/pixie") { SideNape((0, -600), (70, -588), (114, -540), (124, -460), (108, -400), (64, -372), (0, -400)) };
        // The last four locks share the root (48, -604) and fan out from there; the locks before
        // them cover the back of the head and the ear side.
        Stroke[] near =
        [
            BrushedBack(paint, 96, -440), Lock(3.4, 1, paint, (84, -560, .5), (112, -500, 44), (116, -440, 36), (98, -386, .5)),
            Lock(3.4, 1, paint, (60, -560, .5), (86, -490, 40), (90, -430, 30), (72, -380, .5)),
            Lock(1, paint, (36, -560, 34), (62, -500, 28), (66, -450, 18), (58, -412, .5)),
            Lock(-1, paint, (48, -604, .5), (-40, -592, 40), (-98, -556, 30), (-118, -492, .5)),
            Lock(-1, paint, (48, -604, .5), (-16, -576, 46), (-68, -538, 36), (-92, -486, .5)),
            Lock(-1, paint, (48, -604, .5), (14, -566, 42), (-20, -530, 34), (-44, -492, .5)),
            Lock(1, paint, (48, -604, .5), (44, -560, 34), (56, -520, 24), (58, -474, .5)),
        ];
        yield return new("side/hair-front/pixie") { near, SideTop(paint, 4) };
        yield return Shadow("side", "pixie", near);
    }

    /// <summary>Long corkscrew curls.</summary>
    private static IEnumerable<Part> Ringlets()
    {
        // Curls and nape use the longer paint, while the fringe and crown use top, which ends
        // higher.
        Paint paint = Flowing(-600, -240), top = Flowing(-620, -300);
        // Each x is multiplied by the values in Sides to place curls on both halves. The middle
        // curl, at 62, starts at -380 instead of -390, so the row isn't level.
        yield return new("front/hair-back/ringlets")
        {
            Nape((0, -604), (70, -592), (114, -548), (126, -470), (122, -400), (110, -330), (60, -310), (0, -310)),
            from x in new[] { 22, 62, 102 } from s in Sides from turn in Ringlet(s * x, -390 + (x == 62 ? 10 : 0), 7, 27, paint, s, .03) select turn,
        };
        // The parting is at x -20, repeated in Top below. The pair ends 16 wide instead of
        // tapering to .5, because it runs out beside the front ringlets, which start at x 122.
        Stroke[] fringe =
        [
            Hairline((-106, -498), (-74, -546), (0, -560), (74, -546), (106, -498), (100, -572), (0, -606), (-100, -572)),
            .. Pair(top, (-20, -604, .5), (66, -574, 48), (106, -516, 40), (118, -452, 30), (116, -420, 16)),
            Lock(1, top, (-20, -604, .5), (38, -572, 44), (76, -532, 32), (94, -494, .5)),
            Lock(1, top, (-20, -604, .5), (8, -566, 34), (34, -532, 24), (46, -500, .5)),
            Lock(-1, top, (-20, -604, .5), (-56, -566, 38), (-82, -526, 28), (-92, -492, .5)),
            Lock(-1, top, (-20, -604, .5), (-30, -562, 28), (-42, -530, 20), (-40, -504, .5)),
        ];
        yield return new("front/hair-front/ringlets") { Sides.SelectMany(s => Ringlet(s * 122, -446, 8, 21, paint, s, .03)), fringe, Top(top, -20, 4) };
        yield return Shadow("front", "ringlets", fringe);

        // Only one direction is needed from the side, so the three curls pass a fixed 1 where the
        // front view passes s.
        yield return new("side/hair-back/ringlets")
        {
            SideNape((0, -600), (70, -588), (116, -540), (126, -460), (118, -380), (90, -320), (20, -330), (0, -400)),
            new[] { 30, 66, 102 }.SelectMany(x => Ringlet(x, -396, 7, 27, paint, 1, .03)),
        };
        // Two locks stop at full width, 40 and 36, near x 108 and 78. The ringlets added after
        // them take over there.
        Stroke[] near =
        [
            Lock(-1, top, (-70, -588, .5), (-102, -556, 20), (-116, -505, 18), (-113, -465, .5)),
            Hairline((-96, -536), (-30, -552), (40, -538), (70, -500), (90, -560), (0, -600), (-80, -575)),
            Lock(3.4, 1, top, (30, -602, .5), (98, -552, 60), (116, -480, 56), (108, -408, 40)),
            Lock(3.4, 1, top, (10, -602, .5), (66, -548, 58), (82, -480, 50), (78, -416, 36)),
            Lock(1, top, (-56, -600, .5), (20, -580, 46), (54, -530, 36), (64, -460, 20)),
            Lock(1, top, (-56, -600, .5), (-20, -570, 40), (8, -532, 30), (30, -494, .5)),
            Lock(-1, top, (-56, -600, .5), (-76, -562, 28), (-90, -524, 22), (-92, -490, .5)),
            Lock(1, top, (-56, -600, .5), (-46, -562, 28), (-36, -528, 22), (-32, -496, .5)),
        ];
        // The curls start at -424, a little above the blunt lock ends at -408 and -416, and come
        // last in the list so that they cover those ends.
        yield return new("side/hair-front/ringlets") { near, SideTop(top, 4), new[] { 108, 64 }.SelectMany(x => Ringlet(x, -424, 7, 22, paint, 1, .03)) };
        yield return Shadow("side", "ringlets", near);
    }

    /// <summary>High and swinging, with a bright band.</summary>
    private static IEnumerable<Part> Ponytail()
    {
        var paint = Flowing(-640, -330);
        // Both locks of the tail leave from (30, -618), where the band sits. The narrower one
        // comes second and lies within the curve of the first, giving the tail an inner strand.
        yield return new("front/hair-back/ponytail")
        {
            Lock(3.8, 1, paint, (30, -618, 20), (102, -654, 62), (160, -600, 72), (172, -510, 66), (150, -430, 50), (164, -366, .5)),
            Lock(3.8, 1, paint, (30, -618, 20), (78, -640, 50), (132, -590, 56), (146, -510, 50), (128, -440, 36), (140, -386, .5)), ShortNape(),
        };
        // Six locks fan out from the parting at (20, -604), three to each side; Top takes the same
        // 20.
        Stroke[] fringe =
        [
            .. Pair(paint, (84, -570, 30), (112, -510, 24), (115, -460, 16), (120, -420, 10), (112, -384, .5)),
            Hairline((-106, -500), (-76, -548), (0, -562), (76, -548), (106, -500), (100, -570), (0, -604), (-100, -570)),
            Lock(-1, paint, (20, -604, .5), (-60, -578, 44), (-98, -526, 30), (-110, -470, .5)),
            Lock(-1, paint, (20, -604, .5), (-34, -568, 42), (-66, -528, 30), (-82, -492, .5)),
            Lock(-1, paint, (20, -604, .5), (-6, -564, 36), (-28, -528, 26), (-38, -496, .5)),
            Lock(1, paint, (20, -604, .5), (28, -562, 34), (36, -526, 24), (34, -496, .5)),
            Lock(1, paint, (20, -604, .5), (58, -566, 36), (82, -526, 26), (88, -494, .5)),
            Lock(1, paint, (20, -604, .5), (78, -576, 40), (104, -522, 28), (112, -464, .5)),
        ];
        // The band's centre, (34, -616), has to stay on the root of the tail in the back part, or
        // the tail will look loose.
        yield return new("front/hair-front/ponytail")
        {
            fringe, Top(paint, 20), Form(Oval(34, -616, 24, 13, 14), Gem, 3.4, Brush(Gem.Shade, .9, (18, -616, .5), (34, -610, 5), (52, -610, .5))),
            Glint(26, -621, 5, 3, 10, .8),
        };
        yield return Shadow("front", "ponytail", fringe);

        // Root (84, -594) is also the centre of the band in the side view's front hair.
        yield return new("side/hair-back/ponytail")
        {
            Lock(3.8, 1, paint, (84, -594, 20), (134, -640, 56), (180, -580, 70), (184, -490, 66), (160, -400, 52), (178, -330, .5)),
            Lock(3.8, 1, paint, (84, -594, 20), (124, -616, 44), (154, -560, 54), (156, -480, 50), (138, -410, 36), (150, -360, .5)),
        };
        // BrushedBack is aimed at (86, -586), close to the band, so the hair appears gathered into
        // it. The last five locks form the fringe, from a root at (-30, -602).
        Stroke[] near =
        [
            BrushedBack(paint, 86, -586), Lock(1, paint, (30, -560, 30), (58, -506, 24), (62, -456, 16), (70, -416, 10), (60, -386, .5)),
            Lock(-1, paint, (-30, -602, .5), (-92, -566, 24), (-114, -520, 18), (-114, -470, .5)),
            Lock(-1, paint, (-30, -602, .5), (-66, -564, 30), (-84, -526, 24), (-90, -492, .5)),
            Lock(1, paint, (-30, -602, .5), (-34, -562, 34), (-36, -526, 26), (-38, -494, .5)),
            Lock(1, paint, (-30, -602, .5), (6, -568, 38), (24, -528, 28), (26, -494, .5)),
            Lock(1, paint, (-30, -602, .5), (26, -580, 40), (54, -530, 30), (60, -466, .5)),
        ];
        yield return new("side/hair-front/ponytail") { near, SideTop(paint), Form(Oval(84, -594, 13, 20, 40), Gem, 3.4), Glint(80, -602, 3, 5, 40, .8) };
        yield return Shadow("side", "ponytail", near);
    }
}
