/*
 * Draws the bunny as named parts, gathered in All with the Basics and Eyes.Of sets, and offers a
 * rose bush that other creatures can use too. Body, arms, head, ears and bow share one coordinate
 * system, while feet, tail, nose and mouths are drawn round their own origin. Near and far limbs
 * keep the same shape and differ in material, but the two ears have their own outlines. Bush takes
 * its creature, name and size from the caller, and All asks for one 120 by 104.
 */
using static Animals.Creature;
using static Animals.Dye;
using static Animals.Strokes;
using static DrawingKit.Kit;

namespace Animals;

/// <summary>Bunnies are eggs with ears. Two sleep in the hutch, a third sings behind a bush.</summary>
static class Bunny
{
    /// <summary>
    /// Reading this draws the whole set afresh, bush included. The strings given to Arm and Foot
    /// end up as the last piece of the part name.
    /// </summary>
    public static Drawing[] All =>
    [
        Body(), Arm("plain"), Arm("far"), Foot("plain"), Foot("far"), Tail(), Head(), Ear("near"), Ear("far"), Nose(), .. Mouths(), Bow(), Bush("any/bush/roses", bunny, 120, 104), .. bunny.Basics(17, 20, 92), .. Eyes.Of("bunny", 19, 25, "coat", 7),
    ];

    private static readonly Creature bunny = new("bunny");

    private static Drawing Body()
    {
        var art = bunny.Part("side/body/plain", -60, -140, 110, 6);
        art.Form(Blob((-22, -126), (18, -130), (58, -108), (84, -70), (88, -32), (66, -5), (20, 0), (-20, -4), (-40, -32), (-46, -76)), Skin, 3.6,
            Shade(Blob((-50, -20), (10, -14), (60, -24), (80, -60), (70, -110), (110, -110), (110, 20), (-50, 20)), .9, 8),
            Shade(Blob((-50, -104), (10, -104), (40, -120), (20, -150), (-60, -150)), .8, 7),
            Dab(Blob((-50, -88), (-26, -92), (-12, -60), (-16, -20), (-30, 6), (-60, 0)), Dyed("belly"), 1, 5));
        // the bent thigh
        art.Line("M58 -66C34 -72 14 -54 16 -30C17 -20 22 -12 28 -8", 3.6, Blend.Between(0, -72, 0, -44, (0, Outline.Veil(.1)), (1, Outline)));
        // A soft, pale stroke just inside the thigh curve. The thigh line itself fades in from a
        // veiled outline at y -72 to the full one at y -44, so it grows out of the body instead of
        // starting with a hard end.
        art.Line("M56 -58C38 -62 24 -50 24 -34", 7, Dyed("coat-light"), .7, 3);
        return art;
    }

    /// <summary>
    /// The far side copies Skin and swaps the paint, keeping its outline and shade. Creature.Shade
    /// is the colour; plain Shade(...) in this class is the call that makes a touch.
    /// </summary>
    private static Material Fur(string side) => side == "far" ? Skin with { Paint = Creature.Shade } : Skin;

    private static Drawing Arm(string side)
    {
        var art = bunny.Part($"side/arm/{side}", -62, -112, 10, -34);
        // The far arm gets a fresh material with a darker shade rather than the one from Fur. The
        // levels -96 and -76 bracket the shoulder, where the spine starts at y -94, and must move
        // with it.
        Limb(art, Along(24, 20, (-14, -94), (-20, -74), (-34, -54)), -96, -76, side == "far" ? new(Creature.Shade) { Outline = Outline, Shade = Dyed("coat-dark") } : Skin, 3.4, Shade(Oval(-16, -56, 8, 12), .7, 3));
        return art;
    }

    private static Drawing Foot(string side)
    {
        var art = bunny.Part($"any/foot/{side}", -46, -22, 40, 16);
        art.Form(Blob((-36, -2), (-22, -13), (4, -14), (28, -8), (32, 4), (18, 11), (-22, 11), (-36, 8)), Fur(side), 3.4, Shade(Oval(8, 10, 32, 7), .8, 3), Crease("M-28 1V8M-19 -1V7", 2.6, .7, .4, Outline));
        return art;
    }

    private static Drawing Tail()
    {
        var art = bunny.Part("any/tail/plain", -28, -28, 28, 28);
        art.Form(Fluff(0, 0, 17, 16, 7, 12), Plain("belly"), 3.4, Shade(Oval(8, 10, 16, 10), .8, 4));
        return art;
    }

    private static Drawing Head()
    {
        var art = bunny.Part("side/head/plain", -120, -220, 60, -94);
        art.Form(Blob((-26, -212), (14, -206), (38, -180), (40, -152), (46, -134), (28, -124), (8, -112), (-30, -106), (-64, -108), (-90, -120), (-98, -138), (-90, -158), (-90, -182), (-66, -206)), Skin, 3.6,
            Shade(Blob((44, -200), (60, -110), (-30, -90), (-100, -100), (-60, -113), (6, -118), (32, -140), (34, -178)), .9, 6),
            Dab(Blob((-92, -126), (-62, -144), (-28, -130), (-30, -106), (-80, -104)), Dyed("belly"), 1, 5), Gloss(Oval(8, -198, 18, 5), .9, 3));
        return art;
    }

    private static Drawing Ear(string side)
    {
        var near = side == "near";
        var art = near ? bunny.Part("side/ear/near", -30, -312, 64, -180) : bunny.Part("side/ear/far", -100, -312, -10, -180);
        (double, double)[] spine = near ? [(8, -192), (16, -236), (30, -290)] : [(-54, -196), (-56, -238), (-50, -292)];
        Shape ear = near ? Blob((-8, -188), (-10, -230), (6, -280), (28, -302), (44, -284), (42, -240), (28, -190)) : Blob((-66, -192), (-76, -232), (-68, -280), (-52, -302), (-36, -282), (-34, -238), (-42, -192));
        art.Form(ear, Skin, 3.6, Dab(Along(near ? 17 : 14, 10, spine), Dyed("ear"), 1, 2), Crease(near ? "M30 -190C44 -230 46 -270 38 -296" : "M-40 -192C-30 -232 -32 -270 -42 -296", 7, .8, 2));
        return art;
    }

    private static Drawing Nose()
    {
        var nose = bunny.Part("any/nose/plain", -10, -8, 10, 8);
        nose.Form("M-6 -3Q0 -6 6 -3Q5 3 0 5Q-5 3 -6 -3Z", new(Dyed("nose")) { Paint = Dyed("nose"), Outline = Dyed("nose-line") }, 2.2);
        return nose;
    }

    /// <summary>
    /// Layers go from back to front: cavity, teeth, lip line. "open" gets all three, "smile" gets
    /// teeth and lip, and "sleep" gets a closed line alone.
    /// </summary>
    private static IEnumerable<Drawing> Mouths()
    {
        var ink = Dyed("nose-line");
        foreach (var mouth in new[] { "smile", "open", "sleep" })
        {
            var art = bunny.Part($"any/mouth/{mouth}", -18, -6, 18, 20);
            if (mouth == "open") art.Form("M-10 3Q0 7 11 2Q10 15 1 16Q-9 15 -10 3Z", new("#8f2a4a") { Paint = "#8f2a4a", Outline = ink }, 2.6, Dab(Oval(1, 16, 6, 4), "#ff8fa2"));
            // Drawn before the lip line so that the line covers the top edge of the teeth.
            if (mouth != "sleep") art.Form("M-3.6 4H4.4V10.6Q.4 12 -3.6 10.6Z", new("#ffffff") { Paint = "#ffffff", Outline = ink }, 1.8);
            art.Line(mouth == "sleep" ? "M-7 3Q-3 6 0 2Q3 6 7 3" : "M-10 2Q-5 7 0 1Q5 7 11 1", 2.8, ink);
            yield return art;
        }
    }

    private static Drawing Bow()
    {
        var art = bunny.Part("side/neck/bow", -60, -124, 20, -76);
        // The side factor multiplies the x offsets from the knot at -20, so opposite signs give
        // mirrored loops. With side 1 the loop's outer point lies at x 12, with -1 at x -52. The
        // gold knot comes afterwards and covers the point where the loops meet.
        foreach (var side in Sides) art.Form($"M-20 -100C{-20 + side * 10} -122 {-20 + side * 34} -120 {-20 + side * 32} -100C{-20 + side * 34} -82 {-20 + side * 10} -80 -20 -100Z", Raspberry, 3, Gloss(Oval(-20 + side * 20, -108, 7, 3), .9, 1.4));
        art.Form(Oval(-20, -100, 7), Gold, 2.6);
        return art;
    }

    /// <summary>Singers of the stage wait behind it.</summary>
    public static Drawing Bush(string name, Creature creature, double width, double height)
    {
        // Width counts from the middle to one side, so 120 gives a box from -130 to 130. Height is
        // measured up from the ground at y 0.
        var art = creature.Part(name, -width - 10, -height - 14, width + 10, 12);
        double w = width, h = height;
        var leaves = new Material("#7fcf8a") { Shade = "#1f6f6c", Light = "#e9ffc8", Outline = "#2f7a58" };
        var blend = Blend.Between(-w * .4, -h, w * .5, 0, (0, "#c4f0a0"), (.45, "#7fcf8a"), (1, "#3f9c7a"));
        Shape all = "";
        // Positions are fractions of width and height, but radii follow the height alone, so a
        // very wide, low bush would show gaps between its clumps. At 120 by 104 the first clump
        // stands at (-86.4, -31.2) with a vertical radius of 31.2, just touching the ground. The
        // tallest reaches exactly the full height.
        foreach (var (x, y, r) in new[] { (-.72, .3, .3), (-.4, .56, .36), (.02, .66, .34), (.42, .56, .38), (.74, .3, .3), (-.3, .34, .34), (.3, .34, .34), (0, .34, .34) }) all += Oval(x * w, -y * h, r * h * 1.05, r * h);
        // The stroke goes under the fill, which hides the edges where clumps overlap and leaves
        // one outline round the whole bush.
        art.Line(all, 7, leaves.Outline);
        art.Dab(all, blend);
        // Shade, lights and grass strokes are held to the leaf shape until this block closes. The
        // roses come after it, so they may overlap the edge.
        using (art.Inside(all))
        {
            art.Dab(Oval(w * .4, 0, w, h * .3), leaves.Shade, .4, 9);
            foreach (var (x, y) in new[] { (-.46, .74), (0, .86), (.4, .76) }) art.Dab(Oval(x * w, -y * h, h * .2, h * .07), leaves.Light, .8, 4);
            // The part name feeds the dice, so renaming a bush can rearrange its strokes. Adding a
            // roll, or swapping x and y below, shifts the later ones too.
            var dice = new Dice(name);
            for (var i = 0; i < 18; i++)
            {
                double x = dice.Between(-.8, .8) * w, y = -dice.Between(.1, .8) * h;
                art.Line($"M{x} {y}q6 -7 13 -2", 3.4, leaves.Shade, .45);
            }
        }
        // Places scale with the bush while rose sizes stay fixed, so a small bush looks more
        // crowded. The first rose lands at (-72, -27.04) for 120 by 104.
        foreach (var (x, y, size, color) in new[] { (-.6, .26, 15.0, "#ff9fc4"), (-.2, .5, 17, "#fff0f4"), (.24, .24, 16, "#ffb0a0"), (.6, .4, 15, "#ff8fb4"), (-.36, .12, 12, "#ffe08a"), (.02, .14, 13, "#ff9fc4") })
        {
            art.Form(Oval(x * w, -y * h, size), new(color), 3, Crease($"M{x * w - size * .5} {-y * h}a{size * .5} {size * .5} 0 1 1 {size * .6} {size * .4}a{size * .3} {size * .3} 0 0 1 -.1 -{size * .5}", 2.6, .6, .4), Gloss(Oval(x * w - size * .4, -y * h - size * .45, size * .24, size * .14), .9, 1));
        }
        return art;
    }
}
