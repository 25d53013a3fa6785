/*
 * Draws the club cat as named parts, along with a ball of yarn, a loose thread and a spark, and
 * gathers them in All with the Basics and Eyes.Of sets. Body, legs, haunch, tail, head, ears and
 * collar lie in shared body coordinates, so their joins depend on matching numbers. Paw, nose,
 * mouths and toys are drawn round their own origin. Skin covers most of the coat, and the point
 * dye marks leg ends, tail tip and forehead.
 */
using static Animals.Creature;
using static Animals.Dye;
using static Animals.Strokes;
using static DrawingKit.Kit;

namespace Animals;

/// <summary>The club cat: cream with lilac ears, paws and tail, a heart on the forehead and a crown on the collar.</summary>
static class Cat
{
    /// <summary>
    /// Near and far legs are given the same x, so any offset between them has to come from whoever
    /// places the parts. The array is built anew on each read.
    /// </summary>
    public static Drawing[] All =>
    [
        Body(), Leg("fore", -46, 0), Leg("fore-far", -46, 0), Leg("hind", 92, 7), Leg("hind-far", 92, 7), Paw(), Haunch(), Tail(), Head(), Ear("near"), Ear("far"), Collar(), Nose(), .. Mouths(),
        .. Toys(), .. cat.Basics(19, 30, 120), .. Eyes.Of("cat", 23, 29, "coat", 9),
    ];

    private static readonly Creature cat = new("cat");
    /// <summary>
    /// Looked up once and used for touches; ears and paws reach the same dye by name, through
    /// Plain("point").
    /// </summary>
    private static readonly Color point = Dyed("point");

    private static Drawing Body()
    {
        var art = cat.Part("side/body/plain", -100, -190, 150, -40);
        art.Form(Blob((-58, -176), (-14, -164), (30, -158), (78, -162), (112, -150), (128, -118), (118, -82), (84, -62), (34, -55), (-20, -58), (-58, -76), (-78, -112), (-78, -150)), Skin, 3.8,
            Shade(Blob((-90, -80), (-20, -72), (60, -70), (110, -90), (130, -130), (150, -130), (130, -40), (-90, -40)), .9, 9),
            Shade(Blob((-90, -140), (-40, -134), (0, -150), (0, -190), (-100, -190)), .8, 9),
            Dab(Blob((-84, -130), (-64, -124), (-52, -100), (-58, -76), (-90, -80)), Dyed("belly"), 1, 6),
            Gloss(Oval(66, -150, 34, 7), .9, 4));
        return art;
    }

    /// <summary>
    /// The name carries two facts: "hind-far" becomes side/hind/far, while plain "hind" becomes
    /// side/hind/plain. The thigh value widens the upper leg and fades out below. With 7, the
    /// half-width is 31 at y -90 and 19.1 at y -58, but still 15 at y -34, so both pairs end in the
    /// same ankle.
    /// </summary>
    private static Drawing Leg(string name, double x, double thigh)
    {
        var far = name.EndsWith("far");
        var art = cat.Part($"side/{name.Replace("-far", "")}/{(far ? "far" : "plain")}", x - 50, -150, x + 50, -4);
        var fur = far ? Skin with { Paint = Creature.Shade } : Skin;
        Shape leg = Blob((x, -138), (x + 22 + thigh, -122), (x + 24 + thigh, -90), (x + 17 + thigh * .3, -58), (x + 15, -34), (x + 18, -10), (x, -6), (x - 18, -10), (x - 15, -34), (x - 17 - thigh * .3, -58), (x - 23 - thigh, -90), (x - 22 - thigh, -122));
        // The far leg is already painted in the shade colour, so its shading switches to the
        // darker coat dye at a lower strength. The second touch colours the lower leg from about y
        // -36 down.
        Touch[] touches = [Shade(Blob((x + 8, -70), (x + 50, -90), (x + 40, 0), (x - 6, 0), (x + 3, -36)), far ? .3 : .85, 5, far ? Dyed("coat-dark") : Creature.Shade), Dab(Blob((x - 30, -30), (x, -36), (x + 30, -30), (x + 30, 10), (x - 30, 10)), point, .9, 5)];
        // The far leg is drawn as an ordinary closed form. The near one goes through Limb, with
        // the levels -132 and -68 spanning its thigh; keep them in step with the outline if the
        // leg's height changes.
        if (far) art.Form(leg, fur, 3.8, touches);
        else Limb(art, leg, -132, -68, fur, 3.8, touches);
        return art;
    }

    private static Drawing Paw()
    {
        var art = cat.Part("any/paw/plain", -34, -20, 34, 20);
        art.Form(Blob((-22, -6), (-8, -14), (10, -14), (22, -5), (23, 7), (12, 13), (-14, 13), (-27, 8)), Plain("point"), 3.6, Shade(Oval(14, 12, 18, 8), .8, 3), Crease("M-16 5V12M-5 6V13", 2.8, .7, .4, Dyed("point-line")));
        return art;
    }

    /// <summary>The bent thigh of a cat that sits or lies.</summary>
    private static Drawing Haunch()
    {
        // Two strokes without a fill, so the coat beneath stays visible. The outline starts fully
        // veiled at y -140 and reaches full strength at y -96, which lets the thigh rise softly
        // out of the body.
        var art = cat.Part("side/haunch/soft", 30, -150, 120, -50);
        art.Line("M92 -136C62 -138 46 -112 56 -84C60 -74 66 -68 72 -64", 3.8, Blend.Between(0, -140, 0, -96, (0, Outline.Veil(0)), (1, Outline)));
        art.Line("M94 -130C68 -130 54 -108 62 -84", 8, Dyed("coat-light"), .5, 4);
        return art;
    }

    private static Drawing Tail()
    {
        var art = cat.Part("side/tail/plain", 80, -320, 230, -90);
        // The shade follows a second, thinner spine a little to the right of the first, so a bend
        // in one needs the same bend in the other. The coloured tip begins around y -222 and is
        // drawn wider than the tail to cover its full breadth.
        art.Form(Along(28, 30, (104, -128), (146, -134), (170, -168), (168, -212), (178, -252), (206, -276)), Skin, 3.8,
            Shade(Along(14, 14, (112, -118), (156, -126), (182, -168), (180, -212), (190, -250), (212, -268)), .85, 4),
            Dab(Blob((150, -236), (176, -222), (210, -230), (240, -280), (200, -310), (150, -290)), point, 1, 5));
        return art;
    }

    private static Drawing Head()
    {
        var art = cat.Part("side/head/plain", -180, -270, 30, -115);
        art.Form(Blob((-78, -258), (-34, -250), (-4, -222), (4, -188), (16, -164), (-6, -152), (-32, -134), (-72, -126), (-110, -128), (-142, -142), (-160, -150), (-154, -172), (-156, -204), (-132, -242)), Skin, 3.8,
            Shade(Blob((20, -240), (30, -130), (-70, -110), (-160, -120), (-100, -134), (-36, -142), (-4, -170), (-6, -214)), .9, 7),
            Dab(Blob((-132, -150), (-96, -166), (-62, -150), (-66, -126), (-130, -126)), Dyed("belly"), 1, 5),
            Dab(Heart(-88, -232, 11), point), Gloss(Oval(-40, -242, 22, 6), .9, 3));
        return art;
    }

    private static Drawing Ear(string side)
    {
        var near = side == "near";
        // One formula serves both ears: x and y set the base, w its half-width, and lean pushes
        // the tip sideways. The near tip lands at (-20, -288) and the far one at x -130, so the
        // ears spread apart. The curves take 0.4 of the lean, which bends the sides along with the
        // tip.
        double x = near ? -36 : -118, y = -226, w = near ? 32 : 26, lean = near ? 16 : -12;
        var art = cat.Part($"side/ear/{side}", x - 46, y - 76, x + 46, y + 22);
        Shape ear = $"M{x - w} {y + 8}Q{x - w * .6 + lean * .4} {y - 40} {x + lean - 4} {y - 62}Q{x + lean} {y - 66} {x + lean + 4} {y - 62}Q{x + w * .8 + lean * .4} {y - 36} {x + w} {y + 12}Z";
        art.Form(ear, Plain("point"), 3.8,
            Dab($"M{x - w * .5} {y + 8}Q{x - w * .2 + lean * .4} {y - 26} {x + lean} {y - 44}Q{x + w * .4 + lean * .4} {y - 24} {x + w * .5} {y + 8}Z", Dyed("ear"), 1, 2),
            Crease($"M{x + w} {y}Q{x + w * .8 + lean * .4} {y - 34} {x + lean + 6} {y - 60}", 8, .8, 2));
        return art;
    }

    private static Drawing Collar()
    {
        var art = cat.Part("side/collar/crown", -110, -160, 20, -80);
        // Built from back to front: the band, a thin light on it, the crown, then the heart on the
        // crown. The cord's curve follows the neck between head and body, so it must move with
        // them.
        art.Cord("M-92 -142Q-74 -114 -30 -124Q-10 -130 -2 -146", 9, Raspberry, 15, Raspberry.Outline);
        art.Line("M-86 -138Q-70 -118 -32 -127Q-16 -132 -8 -142", 2.6, "#ffd0dc", .9);
        art.Form(Crown(-64, -92, 30, 24, 2.4), Gold, 3.2, Shade(Oval(-52, -98, 8, 12), .5, 3), Glint("M-73 -102L-71 -95", 3.4));
        art.Dab(Heart(-64, -98, 4), "#ff5d92");
        return art;
    }

    private static Drawing Nose()
    {
        var nose = cat.Part("any/nose/plain", -12, -9, 12, 9);
        nose.Form("M-8 -4Q0 -8 8 -4Q6 4 0 6Q-6 4 -8 -4Z", new(Dyed("nose")) { Paint = Dyed("nose"), Outline = Dyed("nose-line") }, 2.4, Gloss(Oval(-2, -3, 3, 1.4), .9, .5));
        return nose;
    }

    /// <summary>
    /// Whiskers come first in all variants. "open" adds a cavity and the lip line, "o" a round
    /// cavity alone, "lick" a tongue under the lip line, and "smile" and "sleep" a line alone.
    /// </summary>
    private static IEnumerable<Drawing> Mouths()
    {
        var ink = Dyed("nose-line");
        foreach (var mouth in new[] { "smile", "open", "o", "lick", "sleep" })
        {
            var art = cat.Part($"any/mouth/{mouth}", -36, -12, 36, 26);
            // whiskers belong to the mouth, so they twitch with it
            art.Line("M-24 -2L-33 -4M-24 4L-32 6M25 -3L35 -6M25 4L35 5", 2.6, Outline, .55);
            // "o" and "open" share colours and tongue. The tongue's centre lies at y 19, near the
            // bottom of the open mouth, so its upper half is what shows there.
            if (mouth is "open" or "o")
                art.Form(mouth == "o" ? Oval(0, 8, 6, 7) : "M-13 2Q0 8 14 1Q13 19 1 20Q-11 19 -13 2Z", new("#8f2a4a") { Paint = "#8f2a4a", Outline = ink }, 3, Dab(Oval(1, 19, 8, 6), "#ff8fa2"));
            if (mouth == "lick") art.Form("M-5 4H7V14A6 6 0 0 1 -5 14Z", new("#ff8fa2") { Paint = "#ff8fa2" }, 2.6, Crease("M1 6V13", 2, .5, .3));
            // Comes after the tongue and the cavity so that the lip covers their upper edges. "o"
            // is left out because a lip line would cross its round opening.
            if (mouth != "o") art.Line(mouth == "sleep" ? "M-9 3Q-4 7 0 2Q4 7 9 3" : "M-13 1Q-7 8 0 1Q7 8 14 0", 3, ink);
            yield return art;
        }
    }

    /// <summary>
    /// Yields three unrelated props, so the names differ in their middle piece as well as the last.
    /// </summary>
    private static IEnumerable<Drawing> Toys()
    {
        var yarn = cat.Part("any/toy/yarn", -40, -40, 40, 40);
        yarn.Form(Oval(0, 0, 30), Rose, 3.6, Line("M-26 -12Q0 -24 26 -8M-30 0Q0 -12 30 6M-26 14Q0 2 24 18M-10 -30Q-22 0 -6 30M8 -30Q-6 0 12 30", 3, "#c23a78", .6), Shade(Oval(14, 16, 22, 18), .5, 5), Gloss(Oval(-10, -13, 8, 5), .9, 2));
        yield return yarn;
        var thread = cat.Part("any/thread/yarn", -6, -12, 90, 14);
        // Starts at the origin and runs right to x 84, so placing the part sets where the thread
        // begins. Its edge borrows the outline of Rose, the ball's own material.
        thread.Cord("M0 0C20 -10 34 12 52 2S74 -4 84 4", 3.4, "#ff8fb4", 7, Rose.Outline);
        yield return thread;
        var star = cat.Part("any/spark/star", -16, -16, 16, 16);
        // Glow, large star and small white star share one centre and shrink from 15 to 12 to 8, so
        // the order matters: drawn last, the glow would veil the bright core.
        star.Glow(0, 0, 15, "#fff4c0", "#ffd45c", .8);
        star.Dab(Star(0, 0, 12, .32, 4, .2), "#fff8d8");
        star.Dab(Star(0, 0, 8, .4, 4, .2), "#ffffff");
        yield return star;
    }
}
