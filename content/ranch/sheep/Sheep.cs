/*
 * Draws the sheep as separate named parts and gathers them in All, together with what Basics and
 * Eyes.Of supply. The private methods make their parts through the shared creature, giving a
 * slash-separated name and a box of left, top, right and bottom. Parts named side/ share one set
 * of body coordinates, with up as negative y, so head, cap, ears and flower line up without being
 * moved. Parts named any/ are drawn round their own origin and need placing by their user.
 */
using static Animals.Creature;
using static Animals.Dye;
using static Animals.Strokes;
using static DrawingKit.Kit;

namespace Animals;

/// <summary>A cloud on four short legs, with a flower behind the ear.</summary>
static class Sheep
{
    /// <summary>
    /// Each read runs the drawing methods again and returns a new array, so keep the result rather
    /// than reading this in a loop. The spreads flatten the mouth, basic and eye sets into the same
    /// list.
    /// </summary>
    public static Drawing[] All =>
    [
        Wool(), Leg("fore", -34), Leg("hind", 96), Hoof(), Tail(), Head(), Cap(), Ear("near"), Ear("far"), Nose(), .. Mouths(), Flower(), .. sheep.Basics(20, 34, 140), .. Eyes.Of("sheep", 22, 29, "coat", 9),
    ];

    private static readonly Creature sheep = new("sheep");
    /// <summary>
    /// Body, tail and cap share this one material, so a change here keeps the fleece matching;
    /// head, legs and ears use Skin instead.
    /// </summary>
    private static readonly Material wool = new(Dyed("wool")) { Shade = Dyed("wool-shade"), Outline = Dyed("wool-line"), Light = "#ffffff", Paint = Dyed("wool") };

    private static Drawing Wool()
    {
        var art = sheep.Part("side/body/plain", -110, -260, 190, -50);
        // Thirteen centres become 26 touches, a curled stroke and a small highlight for each. The
        // centre (-40, -196) starts its stroke at (-53, -192) and puts its highlight at (-44,
        // -207). The decimals in the first pair make the whole array doubles.
        Touch[] curls = [.. new[] { (-40.0, -196.0), (10, -214), (62, -204), (110, -190), (-58, -150), (-10, -168), (40, -170), (92, -152), (136, -150), (-30, -116), (24, -124), (74, -112), (120, -108) }
            .SelectMany(at => new[] { Line($"M{at.Item1 - 13} {at.Item2 + 4}a13 13 0 1 1 20 8a7 7 0 0 1 -10 -8", 3.6, Dyed("wool-shade"), .95), Dab(Oval(at.Item1 - 4, at.Item2 - 11, 8, 3), "#ffffff", .9, 1.4) })];
        art.Form(Fluff(38, -152, 112, 74, 13, 10), wool, 4,
            [Shade(Blob((-90, -110), (0, -96), (90, -104), (150, -150), (200, -150), (180, -50), (-90, -50)), .95, 10), Shade(Blob((-110, -190), (-40, -170), (-10, -200), (-30, -250), (-110, -250)), .8, 9), .. curls]);
        return art;
    }

    /// <summary>
    /// Outline, shade and box are offsets from x, so a leg moves by changing one number. For the
    /// hind leg x is 96: the box runs from 66 to 126 and the outline from 78 to 114. The hoof is a
    /// separate part.
    /// </summary>
    private static Drawing Leg(string name, double x)
    {
        var art = sheep.Part($"side/{name}/plain", x - 30, -130, x + 30, -6);
        art.Form(Blob((x, -122), (x + 18, -112), (x + 18, -70), (x + 15, -40), (x + 17, -12), (x, -8), (x - 17, -12), (x - 15, -40), (x - 18, -70), (x - 18, -112)), Skin, 3.8, Shade(Blob((x + 4, -130), (x + 30, -130), (x + 30, 0), (x, 0), (x + 6, -60)), .85, 4));
        return art;
    }

    private static Drawing Hoof()
    {
        var art = sheep.Part("any/hoof/plain", -30, -18, 30, 18);
        art.Form("M-18 -12H18L23 8Q24 13 18 13H-18Q-24 13 -23 8Z", Coat("hoof"), 3.6, Glint("M-16 -6L-19 6", 4), Crease("M0 -2V14", 2.8, .6, .4));
        return art;
    }

    private static Drawing Tail()
    {
        var art = sheep.Part("any/tail/plain", -34, -30, 34, 34);
        art.Form(Fluff(0, 0, 20, 17, 6, 20), wool, 3.8, Shade(Oval(8, 10, 20, 12), .9, 4));
        return art;
    }

    private static Drawing Head()
    {
        var art = sheep.Part("side/head/plain", -180, -290, 0, -130);
        art.Form(Blob((-84, -280), (-40, -268), (-18, -234), (-22, -196), (-46, -168), (-82, -150), (-118, -146), (-146, -156), (-158, -178), (-150, -202), (-148, -236), (-126, -268)), Skin, 3.8,
            Shade(Blob((-10, -260), (10, -150), (-80, -130), (-160, -136), (-120, -150), (-56, -168), (-28, -200), (-26, -240)), .9, 7),
            Dab(Blob((-160, -178), (-124, -196), (-94, -176), (-100, -146), (-150, -144)), Dyed("nose"), 1, 6));
        return art;
    }

    /// <summary>
    /// Sits over the forehead as its own part, in the same coordinates as the head, so the two
    /// outlines must be changed together. The three curls are one path, restarted at each M.
    /// </summary>
    private static Drawing Cap()
    {
        var art = sheep.Part("side/cap/plain", -180, -330, 20, -190);
        art.Form(Blob((-148, -262), (-150, -282), (-130, -298), (-112, -296), (-98, -312), (-74, -310), (-60, -302), (-40, -304), (-24, -288), (-18, -272), (-2, -262), (0, -242), (-8, -228), (-4, -212), (-18, -200), (-28, -212), (-30, -230), (-46, -240), (-56, -254), (-76, -254), (-90, -264), (-104, -256), (-120, -262), (-132, -254)), wool, 3.8,
            Shade(Blob((-60, -250), (-20, -250), (0, -290), (30, -200), (-30, -190)), .8, 6), Line("M-106 -276a12 12 0 1 1 18 8M-60 -284a12 12 0 1 1 18 8M-26 -254a10 10 0 1 1 14 8", 3.4, Dyed("wool-shade")));
        return art;
    }

    private static Drawing Ear(string side)
    {
        // Anything but "near" gives the far ear, without an error. The two outlines are separate
        // point lists, not mirror images, so edit both.
        var near = side == "near";
        var art = near ? sheep.Part("side/ear/near", -40, -260, 50, -170) : sheep.Part("side/ear/far", -200, -260, -120, -180);
        Shape ear = near ? Blob((-20, -238), (8, -240), (32, -222), (36, -196), (18, -190), (-6, -204), (-22, -218)) : Blob((-136, -236), (-160, -238), (-182, -222), (-184, -200), (-168, -198), (-146, -210), (-136, -220));
        art.Form(ear, Skin, 3.6, Dab(near ? Blob((-4, -226), (14, -224), (26, -204), (14, -200), (0, -212)) : Blob((-150, -226), (-166, -222), (-174, -206), (-160, -208), (-148, -216)), Dyed("ear"), 1, 2));
        return art;
    }

    private static Drawing Nose()
    {
        var nose = sheep.Part("any/nose/plain", -14, -10, 14, 10);
        nose.Dab(Brush((-8, -3), (0, 4), (8, -4), 4), Dyed("nose-line"));
        return nose;
    }

    /// <summary>
    /// Runs lazily, as the spread in All walks through it. The name becomes the last piece of the
    /// part name.
    /// </summary>
    private static IEnumerable<Drawing> Mouths()
    {
        var ink = Dyed("nose-line");
        foreach (var mouth in new[] { "smile", "open", "chew", "sleep" })
        {
            var art = sheep.Part($"any/mouth/{mouth}", -24, -8, 24, 24);
            if (mouth == "open") art.Form("M-13 0Q0 6 15 -1Q14 17 1 18Q-12 17 -13 0Z", new("#8f2a4a") { Paint = "#8f2a4a", Outline = ink }, 3, Dab(Oval(1, 18, 8, 6), "#ff8fa2"));
            else art.Line(mouth switch { "chew" => "M-10 5Q-2 -2 4 3T14 1", "sleep" => "M-7 3Q1 8 10 2", _ => "M-13 0Q0 10 14 -1" }, 3.2, ink);
            yield return art;
        }
    }

    private static Drawing Flower()
    {
        var art = sheep.Part("side/flower/daisy", -50, -280, 10, -220);
        for (var i = 0; i < 7; i++)
        {
            // Dividing by 7.0 keeps the fraction, so the petals stand evenly at 0, 51.43, 102.86
            // degrees and on; whole-number division would round the angles. Petals of radius 8.5
            // at distance 13 reach inward to 4.5, where the gold centre of radius 8, drawn last,
            // meets them.
            var (x, y) = Around(-18, -252, 13, i * 360 / 7.0);
            art.Form(Oval(x, y, 8.5), new("#ff9fc4"), 2.8);
        }
        art.Form(Oval(-18, -252, 8), Gold, 2.6, Gloss(Oval(-21, -255, 3, 2), .9, .6));
        return art;
    }
}
