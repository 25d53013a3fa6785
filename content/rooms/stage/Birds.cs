/*
 * Draws two kinds of bird, a small round one and a swan, as separate parts instead of whole
 * animals. All gathers the parts, made by Part on one of two shared Creature objects, and adds the
 * basics and eyes that other types supply. Body, wings, tail, neck, head and crown are drawn in
 * the creature's common frame, with y falling upwards from the ground, so they fit only while
 * their outlines overlap. Foot and beak are drawn around an origin of their own. Both creatures
 * face left.
 */
using static Animals.Creature;
using static Animals.Dye;
using static Animals.Strokes;
using static DrawingKit.Kit;

namespace Animals;

/// <summary>The winged singers: three round birds and the swans with their little crowns.</summary>
static class Birds
{
    /// <summary>
    /// Every read builds the whole set again. Beaks serves both creatures and differs only in size;
    /// wings, tails and bodies have separate methods for bird and swan.
    /// </summary>
    public static Drawing[] All =>
    [
        BirdBody(), Wing(bird, "near"), Wing(bird, "far"), BirdTail(), Feet(), .. Beaks(bird, 1), .. Crests(), .. bird.Basics(11, 6, 46), .. Eyes.Of("bird", 13, 17, "coat", 0),
        SwanBody(), Neck(), SwanHead(), SwanWing("near"), SwanWing("far"), SwanTail(), SwanCrown(), Water(), .. Beaks(swan, 1.5), .. swan.Basics(12, 20, 110), .. Eyes.Of("swan", 14, 19, "coat", 7),
    ];

    private static readonly Creature bird = new("bird"), swan = new("swan");

    private static Drawing BirdBody()
    {
        // The four numbers are the left, top, right and bottom of the sheet, here with room around
        // a body that spans -46 to 50 and -122 to -12. A larger outline needs wider bounds.
        var art = bird.Part("side/body/plain", -64, -130, 70, -4);
        art.Form(Blob((-14, -122), (16, -118), (36, -98), (50, -66), (46, -34), (22, -14), (-10, -12), (-36, -28), (-46, -56), (-46, -88), (-36, -110)), Skin, 3.4,
            Shade(Blob((-50, -34), (-10, -22), (30, -36), (44, -80), (70, -80), (60, 0), (-50, 0)), .9, 6), Dab(Blob((-60, -60), (-34, -66), (-12, -46), (-12, -16), (-40, -10), (-64, -30)), Dyed("belly"), 1, 5), Gloss(Oval(8, -110, 12, 4), .9, 2));
        return art;
    }

    private static Drawing Wing(Creature creature, string side)
    {
        var art = creature.Part($"side/wing/{side}", -14, -92, 84, -18);
        var feathers = Plain("wing");
        // Both sides share one outline. Any side but "near" gets a copy of the feathers with only
        // the paint changed, so the far wing stays darker and keeps the other settings.
        art.Form("M-4 -68C8 -86 36 -84 54 -66C66 -54 74 -42 78 -32C68 -30 62 -32 56 -34C60 -28 60 -26 58 -24C48 -24 42 -26 38 -30C38 -26 38 -24 36 -22C14 -24 -8 -42 -4 -68Z", side == "near" ? feathers : feathers with { Paint = Dyed("wing-shade") }, 3.4,
            Crease("M20 -52Q36 -50 48 -38M12 -44Q24 -40 32 -30", 2.8, .7, .5), Glint("M4 -68Q18 -80 38 -72", 4.4, .8, 1));
        return art;
    }

    private static Drawing BirdTail()
    {
        var art = bird.Part("side/tail/plain", 20, -76, 100, -20);
        // The feathers go from the lowest to the highest, so upper ones overlap lower ones, and
        // the middle one reaches farthest, to x 94. They share a root around x 30, well inside the
        // body, which hides the joint.
        foreach (var (tip, y) in new[] { (88.0, -34.0), (94, -48), (88, -62) })
            art.Form($"M30 -50C50 {y - 12} {tip - 14} {y - 12} {tip} {y}C{tip - 14} {y + 8} 52 {y + 8} 32 -36Z", Plain("wing"), 3.2);
        return art;
    }

    private static Drawing Feet()
    {
        var art = bird.Part("any/foot/plain", -16, -14, 16, 10);
        // The same path is drawn twice, dark at 7 and orange at 3.4, which leaves a dark rim of
        // 1.8 on both sides. Edit both strings together.
        art.Line("M0 -12V2M0 2L-9 5M0 2L8 5M0 2L-1 7", 7, "#7a3a44");
        art.Line("M0 -12V2M0 2L-9 5M0 2L8 5M0 2L-1 7", 3.4, "#f7a03a");
        return art;
    }

    private static IEnumerable<Drawing> Beaks(Creature creature, double size)
    {
        var orange = new Material("#ffab3c") { Shade = "#d0582c", Light = "#fff0b8" };
        foreach (var open in new[] { false, true })
        {
            // The bounds grow with the size: at 1.5 the left edge is -42.5 and the beak's tip -33.
            // Outline widths do not grow, so the larger beak keeps the same line as the small one.
            var art = creature.Part($"any/mouth/{(open ? "open" : "smile")}", -34 * size / 1.2, -16 * size, 12 * size, 20 * size);
            double s = size;
            // The lower half comes first so that the upper half, drawn next, covers the hinge.
            // With the beak open, the upper tip also rises, from 3 to -1 times the size.
            if (open) art.Form($"M{2 * s} {1 * s}Q{-10 * s} {4 * s} {-17 * s} {11 * s}Q{-6 * s} {15 * s} {3 * s} {9 * s}Q{8 * s} {5 * s} {2 * s} {1 * s}Z", orange, 3, Dab($"M{4 * s} {1 * s}L{-10 * s} {6 * s}L{4 * s} {8 * s}Z", "#b8304c"));
            art.Form($"M{2 * s} {-8 * s}Q{-14 * s} {-8 * s} {-22 * s} {(open ? -1 : 3) * s}Q{-10 * s} {(open ? 4 : 7) * s} {2 * s} {5 * s}Q{9 * s} {-1 * s} {2 * s} {-8 * s}Z", orange, 3, Glint($"M{1 * s} {-4 * s}Q{-8 * s} {-5 * s} {-14 * s} {-1 * s}", 2.6 * s, .9, .8));
            yield return art;
        }
    }

    private static IEnumerable<Drawing> Crests()
    {
        foreach (var (name, angles, length) in new[] { ("tuft", new[] { -110.0, -85, -60 }, 26.0), ("curl", [-80, -50], 32), ("fan", [-130, -108, -86, -64, -42], 24) })
        {
            var art = bird.Part($"side/crest/{name}", -50, -170, 40, -100);
            foreach (var angle in angles)
            {
                // The tip lies at the given length and angle from a point on the head, with -90
                // pointing straight up. The middle point is at 60 percent of the length and 12
                // degrees further left, so the feather leans forward first and then curves back.
                // The root at y -114 is below the top of the head and leaves no gap.
                var (x, y) = Around(-4, -116, length, angle);
                var (mx, my) = Around(-4, -116, length * .6, angle - 12);
                art.Form(Along(9, name == "fan" ? 13 : 8, (-4, -114), (mx, my), (x, y)), Plain("wing"), 3);
            }
            yield return art;
        }
    }

    private static Drawing SwanBody()
    {
        var art = swan.Part("side/body/plain", -110, -140, 130, 8);
        art.Form(Blob((-70, -96), (-30, -104), (24, -100), (74, -106), (112, -124), (118, -90), (98, -40), (54, -8), (-6, 0), (-58, -10), (-90, -42), (-92, -76)), Skin, 3.8,
            Shade(Blob((-96, -40), (-40, -26), (40, -32), (90, -70), (120, -120), (130, -100), (120, 10), (-100, 10)), .95, 9), Gloss(Oval(-74, -64, 8, 18), .9, 4));
        return art;
    }

    private static Drawing Neck()
    {
        var art = swan.Part("side/neck/plain", -140, -270, -10, -50);
        // The neck narrows from 42 at the body to 26 at the head. Its first point lies inside the
        // body's outline and its last inside the head's, so moving either of those parts means
        // moving that end as well.
        Shape neck = Along(42, 26, (-56, -70), (-62, -104), (-84, -140), (-92, -180), (-80, -216), (-60, -236));
        // The shade follows the neck point by point along its right side, 22 units off at the
        // bottom and 10 at the top, as the neck thins. Bend the neck and these six points must
        // bend with it.
        Limb(art, neck, -74, -104, Skin, 3.8, Shade(Along(20, 12, (-34, -60), (-44, -104), (-68, -146), (-78, -184), (-68, -214), (-50, -230)), .8, 5));
        return art;
    }

    private static Drawing SwanHead()
    {
        var art = swan.Part("side/head/plain", -130, -292, -10, -190);
        art.Form(Blob((-62, -284), (-34, -276), (-20, -252), (-26, -224), (-48, -208), (-76, -206), (-98, -216), (-106, -236), (-102, -260), (-86, -278)), Skin, 3.8,
            Shade(Blob((-14, -270), (0, -200), (-70, -196), (-100, -204), (-60, -214), (-32, -230), (-26, -254)), .9, 5), Gloss(Oval(-54, -272, 14, 4), .9, 2));
        return art;
    }

    private static Drawing SwanWing(string side)
    {
        var art = swan.Part($"side/wing/{side}", -70, -190, 150, 10);
        var feathers = side == "near" ? Skin : Skin with { Paint = Creature.Shade };
        // Three long feathers fan out from one root, lowest first. The third number is the height
        // of the middle point and rises with the tip, so the curve stays even: a tip at -42 bends
        // through -26, one at -130 through -86. The far wing keeps the shape but has a weaker
        // glint, .2 instead of .9.
        foreach (var (x, y, bend) in new[] { (98.0, -42.0, -26.0), (122, -70, -46), (136, -100, -66), (134, -130, -86) })
            art.Form(Along(36, 20, (-12, -72), (50, bend), (x, y)), feathers, 3.6, Shade(Along(12, 10, (-12, -58), (50, bend + 14), (x + 4, y + 12)), .7, 4), Glint(Curve((30, bend - 10), (60, bend - 10), (x - 8, y - 7)), 4, side == "near" ? .9 : .2, 1.4));
        // The short feathers come after the loop because they cover the common root at (-12, -72).
        art.Form(Blob((-52, -70), (-34, -96), (0, -108), (36, -104), (44, -86), (30, -66), (14, -46), (-14, -36), (-42, -44)), feathers, 3.6, Crease("M-10 -66Q4 -62 10 -72M12 -82Q26 -78 30 -88M-30 -74Q-18 -70 -12 -80", 3, .8, .5), Gloss(Oval(-16, -96, 16, 4), side == "near" ? .9 : .2, 2));
        return art;
    }

    private static Drawing SwanTail()
    {
        var art = swan.Part("side/tail/plain", 70, -160, 150, -50);
        // The three feathers start from the same root inside the body. The higher the tip, the
        // less far it reaches back, and the later it is painted.
        foreach (var (x, y) in new[] { (142.0, -112.0), (138, -132), (126, -148) }) art.Form($"M80 -70C96 {y + 16} {x - 20} {y} {x} {y}C{x - 4} {y + 26} 110 -66 84 -54Z", Skin, 3.6);
        return art;
    }

    private static Drawing SwanCrown()
    {
        var art = swan.Part("side/crown/gold", -90, -320, -20, -266);
        // Inside this scope the crown is drawn around its own base, so moving the crown means
        // changing only these numbers. The base at y -276 is 8 below the top of the head, which
        // makes it sit in the feathers and not float above them.
        using (art.Place(-56, -276, 6))
        {
            art.Form(Crown(0, 0, 40, 30, 3), Gold, 3.2, Shade(Oval(16, -10, 10, 16), .5, 4), Glint("M-15 -14L-13 -4", 4));
            art.Dab(Heart(0, -9, 5), "#ff5d92");
        }
        return art;
    }

    /// <summary>The rings a swimming swan makes.</summary>
    private static Drawing Water()
    {
        var art = swan.Part("any/water/rings", -150, -24, 150, 26);
        // The colour fades to nothing at the rim, so the pool has no hard edge on whatever lies
        // behind it. It is centred on y 0, where the swan's body ends.
        art.Dab(Oval(0, 0, 140, 20), Blend.Round((0, "#6fd0e8".Veil(.75)), (.7, "#8fe0f0".Veil(.5)), (1, "#a8ecf6".Veil(0))));
        art.Line(Oval(0, 1, 112, 13), 3.4, "#ffffff", .8);
        // These broken arcs differ in length left and right, which keeps the rings from looking
        // like a perfect ellipse.
        art.Line("M-128 6Q-100 16 -60 18M70 18Q110 15 132 4", 3, "#ffffff", .65);
        return art;
    }
}
