/*
 * Draws the deer in separate pieces and hands them out as one array through All. The builders here
 * ask the shared deer for a canvas, giving a three-step name such as side/fore/far and four
 * numbers that bound it, then fill that canvas and return it. Pieces named side/ keep their place
 * on the standing animal, with y running negative upwards, while the hoof, tail, nose and mouths,
 * named any/, are drawn around an origin of their own.
 */
using static Animals.Creature;
using static Animals.Dye;
using static Animals.Strokes;
using static DrawingKit.Kit;

namespace Animals;

/// <summary>A fawn with long legs, blossoms on its antler buds and stars among its spots. It sings on the stage.</summary>
static class Deer
{
    /// <summary>
    /// Reading this property runs the builders again, so a caller that needs the set twice should
    /// keep the array. Hind legs differ from fore legs in their x and in the 10 added to the thigh.
    /// </summary>
    public static Drawing[] All =>
    [
        Body(), Leg("fore", -58, 0), Leg("fore-far", -58, 0), Leg("hind", 92, 10), Leg("hind-far", 92, 10), Hoof(), Tail(), Head(), Ear("near"), Ear("far"), Buds(), Nose(), .. Mouths(),
        Bunny.Bush("any/bush/roses", deer, 206, 180), .. deer.Basics(20, 20, 150), .. Eyes.Of("deer", 25, 33, "coat", 11),
    ];

    private static readonly Creature deer = new("deer");

    private static Drawing Body()
    {
        var art = deer.Part("side/body/plain", -120, -330, 150, -110);
        // The first tuple has decimals, which makes the whole array one of doubles. With nine
        // spots, i % 4 == 1 holds at indexes 1 and 5: (44, -222, 7) becomes a star of size 10.5,
        // while the other seven spots stay ovals, a little flatter than wide.
        Touch[] spots = [.. new[] { (20.0, -232.0, 6.0), (44, -222, 7), (70, -230, 6), (94, -216, 7), (34, -204, 5), (62, -202, 6), (88, -194, 5), (6, -214, 5), (112, -196, 5) }
            .Select((s, i) => i % 4 == 1 ? Dab(Star(s.Item1, s.Item2, s.Item3 * 1.5), "#fff4dc", .95) : Dab(Oval(s.Item1, s.Item2, s.Item3, s.Item3 * .86), "#fff4dc", .95))];
        art.Form(Blob((-84, -320), (-50, -318), (-34, -280), (-14, -246), (30, -242), (80, -250), (116, -238), (134, -204), (126, -166), (96, -146), (40, -138), (-16, -142), (-58, -156), (-82, -190), (-88, -236), (-96, -284)), Skin, 3.8,
            [Shade(Blob((-80, -160), (0, -156), (80, -160), (126, -190), (150, -220), (150, -110), (-90, -110)), .9, 9), Shade(Blob((-110, -300), (-90, -270), (-40, -280), (-30, -340), (-110, -340)), .8, 8),
                Dab(Blob((-100, -260), (-78, -250), (-66, -200), (-50, -160), (-90, -160)), Dyed("belly"), 1, 6), .. spots, Gloss(Oval(84, -240, 26, 5), .8, 3)]);
        return art;
    }

    private static Drawing Leg(string name, double x, double thigh)
    {
        // The suffix picks the variant: fore-far becomes side/fore/far, and fore becomes
        // side/fore/plain.
        var far = name.EndsWith("far");
        var art = deer.Part($"side/{name.Replace("-far", "")}/{(far ? "far" : "plain")}", x - 50, -240, x + 50, -6);
        // The thigh widens the outline at y -206 and -166 and nowhere else: the hind leg at 92
        // spans 60 to 124 there, the fore leg at -58 spans -80 to -36.
        Shape leg = Blob((x, -228), (x + 22 + thigh, -206), (x + 22 + thigh, -166), (x + 14, -128), (x + 11, -92), (x + 10, -50), (x + 12, -14), (x, -10), (x - 12, -14), (x - 10, -50), (x - 10, -92), (x - 15, -128), (x - 22 - thigh, -166), (x - 22 - thigh, -206));
        Touch[] touches = [Shade(Blob((x + 4, -150), (x + 50, -170), (x + 40, 0), (x, 0), (x + 3, -90)), far ? .3 : .85, 4, far ? Dyed("coat-dark") : Creature.Shade)];
        // The far leg takes the shade colour as its ground. Creature.Shade, with its qualifier, is
        // that paint, whereas plain Shade(...) makes a touch.
        if (far) art.Form(leg, Skin with { Paint = Creature.Shade }, 3.8, touches);
        else Limb(art, leg, -220, -150, Skin, 3.8, touches);
        return art;
    }

    private static Drawing Hoof()
    {
        var art = deer.Part("any/hoof/plain", -24, -18, 24, 18);
        art.Form("M-13 -12H13L18 8Q19 13 13 13H-13Q-19 13 -18 8Z", Coat("hoof"), 3.6, Glint("M-11 -6L-14 6", 3.4), Crease("M0 -2V14", 2.6, .6, .4));
        return art;
    }

    private static Drawing Tail()
    {
        var art = deer.Part("any/tail/plain", -14, -40, 40, 16);
        art.Form("M-8 6C-6 -16 8 -34 26 -34C34 -24 28 -4 8 10Q-2 14 -8 6Z", Skin, 3.6, Dab("M0 12C12 0 20 -16 22 -34L44 -30L20 16Z", "#ffffff", 1, 3));
        return art;
    }

    private static Drawing Head()
    {
        var art = deer.Part("side/head/plain", -200, -420, -10, -270);
        art.Form(Blob((-92, -412), (-46, -402), (-22, -370), (-26, -336), (-50, -308), (-86, -292), (-124, -282), (-158, -286), (-174, -304), (-168, -328), (-154, -344), (-154, -372), (-134, -402)), Skin, 3.8,
            Shade(Blob((-10, -390), (0, -290), (-90, -270), (-170, -276), (-130, -288), (-60, -308), (-32, -338), (-30, -372)), .9, 7),
            Dab(Blob((-180, -306), (-150, -326), (-118, -312), (-112, -286), (-150, -274)), Dyed("belly"), 1, 6), Dab(Star(-104, -384, 9), "#fff4dc"), Gloss(Oval(-60, -396, 24, 6), .8, 3));
        return art;
    }

    private static Drawing Ear(string side)
    {
        // Any word but near gives the far ear, which has its own box and outline instead of a
        // mirrored copy.
        var near = side == "near";
        var art = near ? deer.Part("side/ear/near", -50, -450, 60, -350) : deer.Part("side/ear/far", -230, -450, -120, -350);
        Shape ear = near ? Blob((-36, -394), (-10, -420), (26, -430), (48, -420), (40, -396), (14, -374), (-22, -366)) : Blob((-138, -394), (-160, -424), (-192, -436), (-212, -426), (-204, -400), (-180, -380), (-148, -372));
        art.Form(ear, Skin, 3.8, Dab(near ? Blob((-18, -392), (6, -410), (36, -418), (24, -394), (0, -380)) : Blob((-154, -396), (-172, -416), (-200, -424), (-190, -402), (-166, -386)), Dyed("ear"), 1, 2));
        return art;
    }

    private static Drawing Buds()
    {
        var art = deer.Part("side/buds/blossoms", -160, -480, -30, -390);
        foreach (var (x, y, tipX, tipY, color) in new[] { (-124.0, -402.0, -136.0, -444.0, "#ff9fc4"), (-66, -406, -56, -450, "#fff0f4") })
        {
            // The control point is the exact middle of base and tip, (-130, -423) for the first
            // bud, so the stem comes out straight.
            art.Cord($"M{x} {y}Q{(x + tipX) / 2} {(y + tipY) / 2} {tipX} {tipY}", 9, "#c98a5c", 15, "#7a3f4c");
            // Five petals stand 72 degrees apart, and the gold centre is drawn after them to cover
            // the place where they meet.
            for (var i = 0; i < 5; i++)
            {
                var (px, py) = Around(tipX, tipY, 9, i * 72 - 90);
                art.Form(Oval(px, py, 7.4), color, 2.6);
            }
            art.Form(Oval(tipX, tipY, 5.4), Gold, 2.2);
        }
        return art;
    }

    private static Drawing Nose()
    {
        var nose = deer.Part("any/nose/plain", -18, -12, 18, 12);
        nose.Form("M-13 -5Q0 -11 12 -5Q10 6 0 8Q-11 6 -13 -5Z", new(Dyed("nose")) { Paint = Dyed("nose"), Outline = Dyed("nose-line") }, 2.6, Gloss(Oval(-4, -4, 4, 2), .9, .6));
        return nose;
    }

    /// <summary>
    /// An iterator: no mouth is made until someone walks through it, which the spread in All does.
    /// </summary>
    private static IEnumerable<Drawing> Mouths()
    {
        var ink = Dyed("nose-line");
        foreach (var mouth in new[] { "smile", "open", "o", "sleep" })
        {
            var art = deer.Part($"any/mouth/{mouth}", -22, -8, 22, 24);
            // The two open mouths are filled shapes with a tongue; the other two are bare strokes,
            // with smile as the fallback.
            if (mouth is "open" or "o") art.Form(mouth == "o" ? Oval(1, 6, 7, 8) : "M-12 0Q0 6 14 -1Q13 16 1 17Q-11 16 -12 0Z", new("#8f2a4a") { Paint = "#8f2a4a", Outline = ink }, 3, Dab(Oval(1, 17, 7, 5), "#ff8fa2"));
            else art.Line(mouth == "sleep" ? "M-7 3Q1 8 10 2" : "M-13 0Q0 9 14 -1", 3.2, ink);
            yield return art;
        }
    }
}
