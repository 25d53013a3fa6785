/*
 * Draws mane, fringe and tail for each hair style as separate drawings in the side coordinates of
 * the horse. All runs through the style names and calls Mane, Fringe and Tail for each; these
 * choose by name which strands to lay, and later strands cover earlier ones. Strands come as
 * locks, curls or plaits and start with a number from 1 to 5 that picks their colour. Tuft builds
 * the fans of locks for the tousled style in all three places.
 */
using static Animals.Dye;
using static DrawingKit.Kit;

namespace Animals;

/// <summary>Mane, fringe and tail in the four styles, and tousled as between two of them. Eyes stay free; the tail is narrow at its root, for bows.</summary>
static class HorseHair
{
    /// <summary>
    /// The band colour ties off every plait, so mane, fringe and tail match.
    /// </summary>
    private static readonly Color band = "#f7b63a", bow = "#ff7aa8";

    /// <summary>
    /// Gives three drawings per style. The name braids is not spelled out in the switches below but
    /// lands in their default case, and so would any name added here without cases of its own.
    /// </summary>
    public static Drawing[] All => [.. new[] { "straight", "wavy", "curly", "braids", "tousled" }.SelectMany(style => new[] { Mane(style), Fringe(style), Tail(style) })];

    private static Drawing Mane(string style)
    {
        // The box is given as width and height, then left and top: 310 by 420 from (-170, -610)
        // reaches to (140, -190). Strands have to stay inside it, including half their width.
        var art = new Drawing($"horse/parts/side/mane/{style}", 310, 420, style, -170, -610);
        switch (style)
        {
            case "tousled":
                // Three fans one below the other down the neck, each turned further round than the
                // one above; the lower ones lie on top.
                Tuft(art, -60, -480, 40, 130, -70, 110);
                Tuft(art, -54, -396, 40, 120, -50, 130);
                Tuft(art, -64, -320, 38, 104, -20, 160);
                break;
            case "straight":
                // The locks go from the back of the neck towards the face, so each one overlaps
                // the lock behind it.
                art.Lock(5, 50, (-70, -536), (-24, -484), (-4, -404), (4, -334), (14, -264));
                art.Lock(4, 50, (-82, -544), (-42, -480), (-22, -398), (-18, -318), (-14, -240));
                art.Lock(3, 50, (-94, -546), (-60, -470), (-46, -386), (-44, -306), (-44, -226));
                art.Lock(2, 48, (-102, -538), (-80, -450), (-72, -372), (-74, -300), (-76, -230));
                art.Lock(1, 44, (-118, -526), (-102, -434), (-96, -372), (-100, -310), (-108, -256));
                break;
            case "wavy":
                art.Lock(5, 56, (-70, -536), (-16, -500), (-6, -430), (18, -372), (4, -316), (26, -272));
                art.Lock(4, 56, (-82, -546), (-34, -486), (-30, -410), (-2, -350), (-18, -290), (4, -244));
                art.Lock(3, 56, (-94, -546), (-54, -476), (-56, -396), (-26, -336), (-46, -274), (-24, -226));
                art.Lock(2, 52, (-102, -538), (-78, -456), (-84, -380), (-56, -322), (-76, -264), (-56, -222));
                art.Lock(1, 46, (-118, -526), (-102, -440), (-110, -380), (-86, -324), (-106, -278), (-90, -242));
                break;
            case "curly":
                // The order is the stacking order, not a sorted one: curls listed later cover
                // their neighbours. The single 28.0 makes every radius in the array a double.
                foreach (var (color, x, y, radius) in new[] { (5, 4, -300, 28.0), (4, -22, -260, 26), (5, 2, -362, 32), (4, -8, -430, 35), (3, -34, -312, 32), (5, -30, -492, 36), (2, -56, -262, 28),
                    (1, -36, -376, 34), (2, -78, -318, 30), (4, -72, -534, 34), (1, -92, -270, 25), (3, -66, -446, 36), (2, -76, -384, 30) }) art.Curl(color, x, y, radius, color % 2 == 0);
                break;
            default:
                // Two loose locks cover the crown first, and the three plaits then start on top of
                // them, so no bare neck shows above the plaits.
                art.Lock(5, 60, (-60, -546), (-16, -500), (-4, -440), (-20, -380), (-44, -340));
                art.Lock(4, 56, (-90, -552), (-46, -510), (-32, -440), (-52, -370), (-82, -330));
                art.Plait(4, 5, 48, band, (-18, -448), (0, -396), (4, -330), (10, -268), (6, -226));
                art.Plait(2, 3, 50, band, (-44, -456), (-32, -390), (-30, -320), (-28, -254), (-32, -208));
                art.Plait(1, 2, 46, band, (-78, -446), (-74, -384), (-74, -318), (-74, -258), (-80, -218));
                break;
        }
        return art;
    }

    private static Drawing Fringe(string style)
    {
        var art = new Drawing($"horse/parts/side/fringe/{style}", 270, 240, style, -300, -660);
        switch (style)
        {
            case "tousled":
                Tuft(art, -156, -556, 38, 92, -205, 20);
                break;
            case "straight":
                art.Lock(4, 46, (-140, -566), (-106, -566), (-80, -520), (-70, -456));
                art.Lock(2, 50, (-130, -574), (-206, -590), (-252, -556), (-268, -510));
                art.Lock(3, 44, (-134, -574), (-190, -578), (-224, -540), (-222, -488));
                art.Lock(1, 44, (-126, -570), (-164, -566), (-194, -532), (-198, -478));
                break;
            case "wavy":
                art.Lock(4, 46, (-140, -566), (-100, -566), (-86, -520), (-56, -492), (-62, -446));
                art.Lock(2, 54, (-126, -576), (-204, -594), (-238, -548), (-276, -534), (-276, -486));
                art.Lock(1, 50, (-124, -572), (-176, -570), (-192, -524), (-222, -500), (-208, -454));
                break;
            case "curly":
                // Here the last argument goes by place and not by an even colour as in the mane:
                // it is set for the three curls left of x -200.
                art.Curl(4, -84, -528, 28);
                art.Curl(2, -252, -526, 25, true);
                art.Curl(3, -110, -562, 30);
                art.Curl(1, -216, -552, 32, true);
                art.Curl(5, -166, -572, 35);
                art.Curl(2, -204, -506, 20, true);
                break;
            default:
                art.Lock(4, 46, (-140, -568), (-106, -566), (-80, -520), (-74, -466));
                art.Lock(2, 54, (-126, -576), (-200, -590), (-250, -550), (-268, -498));
                art.Plait(1, 3, 36, band, (-150, -574), (-196, -560), (-214, -520), (-212, -474), (-206, -446));
                break;
        }
        return art;
    }

    private static Drawing Tail(string style)
    {
        var art = new Drawing($"horse/parts/side/tail/{style}", 230, 340, style, 150, -330);
        switch (style)
        {
            case "tousled":
                // The lock leads from the root to the tuft, whose centre lies near its lower end
                // and so covers it.
                art.Lock(4, 50, (176, -256), (226, -258), (250, -210), (250, -150));
                Tuft(art, 244, -172, 42, 128, -60, 150);
                break;
            case "straight":
                // Every lock of this tail leaves from x 176 near height -256 and only spreads
                // further down. Keep that common start, since it is what makes the root narrow
                // enough for a bow.
                art.Lock(5, 54, (176, -256), (232, -256), (268, -196), (276, -114), (292, -40));
                art.Lock(4, 56, (176, -256), (226, -250), (252, -190), (254, -110), (260, -22));
                art.Lock(3, 54, (176, -254), (220, -244), (234, -184), (232, -110), (230, -14));
                art.Lock(2, 48, (176, -252), (210, -238), (218, -180), (212, -116), (202, -34));
                break;
            case "wavy":
                art.Lock(5, 62, (176, -256), (236, -262), (260, -200), (300, -140), (282, -78), (318, -30));
                art.Lock(4, 64, (176, -256), (226, -250), (242, -186), (274, -126), (252, -66), (284, -14));
                art.Lock(3, 60, (176, -254), (218, -244), (222, -180), (248, -118), (224, -62), (248, -14));
                art.Lock(1, 52, (176, -252), (208, -236), (204, -176), (224, -122), (200, -72), (216, -28));
                break;
            case "curly":
                // Curls alone would leave a gap at the rump, so a thin lock joins the root to
                // them.
                art.Lock(4, 36, (172, -256), (208, -262), (236, -236), (240, -206));
                foreach (var (color, x, y, radius) in new[] { (5, 268, -44, 26.0), (3, 236, -34, 25), (4, 288, -92, 30), (2, 214, -70, 26), (5, 250, -88, 32), (1, 284, -148, 32), (3, 216, -122, 28), (4, 246, -150, 34), (5, 268, -200, 30), (2, 226, -192, 30), (1, 254, -238, 25), (3, 220, -244, 20) })
                    art.Curl(color, x, y, radius, color % 2 == 0);
                break;
            default:
                art.Lock(5, 56, (176, -256), (224, -262), (256, -226), (250, -190));
                art.Plait(2, 4, 66, band, (236, -236), (262, -180), (262, -110), (248, -50), (244, -8));
                break;
        }
        return art;
    }

    /// <summary>Locks that stick out like the rays of a fan, from one angle to another.</summary>
    private static void Tuft(Drawing art, double x, double y, double width, double length, double from, double to)
    {
        // About one lock for every 26 degrees, plus one: from -70 to 110 gives 180 / 26, rounded
        // to 7, and so eight locks. The angles must lie more than 13 degrees apart, because count
        // is a divisor below.
        var count = (int)Round(Abs(to - from) / 26);
        // the outer ones lie behind
        for (var i = 0; i <= count; i++)
        {
            // Takes places from both ends in turn and finishes in the middle. With count 7 the
            // order is 0, 7, 1, 6, 2, 5, 3, 4, so each place comes up once.
            var place = i % 2 == 0 ? i / 2 : count - i / 2;
            var angle = from + (to - from) * place / count;
            // Every third lock, beginning with place 1, is a fifth shorter, which makes the rim of
            // the fan ragged.
            var reach = length * (place % 3 == 1 ? .8 : 1);
            // Colours step by two through the five, so neighbours differ; the height shifts the
            // start. At y -480 the shift is 12, and places 0 to 4 get 3, 5, 2, 4, 1. The first
            // point lies half a width behind the centre to hide the blunt ends, and the tip is
            // turned 18 degrees against the middle, which bends the lock.
            art.Lock(1 + (place * 2 + (int)Abs(y) / 40) % 5, width, Around(x, y, -width * .5, angle), Around(x, y, reach * .4, angle - 6), Around(x, y, reach, angle + 12));
        }
    }
}
