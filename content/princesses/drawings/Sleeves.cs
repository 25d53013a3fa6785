/*
 * Builds sleeves, bangles and gloves as Parts, named by view, place and kind. Most methods lay out
 * a closed outline with the arm at negative x and hand it to Form, with tints and brush strokes
 * that are cut at its edge. Bands and lines listed after the body lie over its hem. Colours come
 * from Main, Trim, Deco and Gem, and nothing is kept between calls.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Sleeves end above the elbow, "long" is what covers more of the arm. Drawn for the viewer's left arm, for both views.</summary>
static class Sleeves
{
    /// <summary>
    /// Each read calls the methods again and gives new parts. They are private, so a new sleeve is
    /// reached once it is listed here.
    /// </summary>
    public static IEnumerable<Part> All => [Puff(), Frill(), LeafPair(), PetalPair(), Flame(), Bell(), Sheer(), Bangles(), Gloves(), Shirt()];

    /// <summary>
    /// The light fades out at .5 and the shade starts from nothing at .6, so the colour changes
    /// where neither shows. Band puts a dark line of 5 + 2 * 2 = 9 under the Deco one of 5.
    /// </summary>
    private static Part Puff()
    {
        var puff = Blob((-28, -336), (-42, -346), (-60, -340), (-73, -320), (-74, -300), (-62, -288), (-48, -288), (-34, -298), (-27, -316));
        return new("both/sleeve/puff")
        {
            Form(puff, Main, 3.5,
                Tint(Around(-54, -322, 34, 34, (0, Main.Light.Veil(.7)), (.5, Main.Light.Veil(0)), (.6, Main.Shade.Veil(0)), (1, Main.Shade.Veil(.9)))),
                Brush(Main.Shade, 1, (-40, -340, .5), (-52, -318, 4), (-52, -292, .5)),
                Brush(Main.Shade, 1, (-52, -342, .5), (-66, -318, 4), (-64, -294, .5))),
            Band("M-71 -296C-62 -284 -44 -284 -33 -296", 5, Deco, 2),
        };
    }

    /// <summary>Off the shoulder.</summary>
    private static Part Frill() => new("both/sleeve/frill")
    {
        Form(Oval(-32, -318, 11, 12) + Oval(-46, -312, 13) + Oval(-60, -304, 12, 13) + Oval(-70, -296, 8, 10), Trim, 3.4,
            from bow in Places((-32, -318), (-46, -312), (-60, -304)) select Dab(Oval(bow.X, bow.Y - 12, 12, 9), Trim.Shade, .75)),
    };

    /// <summary>
    /// The Trim leaf comes first so that the Main one lies over it.
    /// </summary>
    private static Part LeafPair() => new("both/sleeve/leaf") { Leaf(-32, -338, 44, 26, 128, Trim), Leaf(-36, -342, 46, 28, 152, Main) };

    private static Part PetalPair() => new("both/sleeve/petal") { Petal(-38, -338, 40, 42, 34, Main), Petal(-34, -338, 34, 40, 6, Main) };

    /// <summary>
    /// The two strings are joined to one path before it becomes an Outline. The tint stays clear
    /// for the first .4 of its way, to about -52 -318, then grows to full Deco.
    /// </summary>
    private static Part Flame() => new("both/sleeve/flame")
    {
        Form("M-28 -334C-38 -348 -54 -344 -60 -334C-66 -322 -72 -314 -84 -308C-76 -304 -74 -300 -80 -288C-66 -290 -62 -290 -58 -278" +
            "C-52 -288 -46 -292 -36 -290C-30 -304 -26 -318 -28 -334Z", Main, 3.5,
            Tint(Between(-40, -340, -70, -284, (0, Main.Veil(0)), (.4, Main.Veil(0)), (1, Deco)))),
    };

    /// <summary>Long, opening towards the wrist.</summary>
    private static Part Bell()
    {
        // The hem runs from -104 -208 to -66 -210 and the Deco line repeats that curve by hand, so
        // change both together. The shade stroke runs on to y -180, where Form has already cut it.
        var bell = Blob((-30, -338), (-46, -335), (-60, -308), (-74, -274), (-96, -226), (-104, -208), (-92, -202), (-76, -203), (-66, -210), (-62, -238),
            (-48, -280), (-30, -314));
        return new("both/long/bell")
        {
            Form(bell, Main, 3.5,
                Tint(Between(-60, -330, -90, -190, (0, Main.Shade.Veil(.4)), (.4, Main.Veil(0)), (1, Trim.Veil(.9)))),
                Brush(Main.Shade, .7, (-36, -318, .5), (-54, -274, 7), (-70, -220, 10), (-74, -180, 10)),
                Brush(Main.Light, .7, (-56, -306, .5), (-74, -262, 5), (-92, -216, .5))),
            Line("M-103 -208C-92 -199 -78 -200 -66 -210", 5, Deco),
        };
    }

    /// <summary>Tight, down to the wrist.</summary>
    private static Part Sheer()
    {
        // In this class the bare name Sheer means this part and hides Stroke.Sheer. The body is
        // opaque.
        var sleeve = Blob((-33, -338), (-47, -334), (-60, -308), (-73, -276), (-84, -246), (-95, -220), (-86, -210), (-73, -215), (-64, -242), (-52, -268),
            (-42, -294), (-30, -318));
        return new("both/long/sheer")
        {
            Form(sleeve, Main, 3.4,
                Brush(Main.Shade, .8, (-32, -318, 6), (-46, -290, 8), (-56, -266, 8), (-68, -240, 7), (-80, -206, 6)),
                Brush(Main.Light, .8, (-46, -322, .5), (-66, -274, 4), (-82, -234, .5))),
            Line("M-94 -222C-88 -212 -80 -211 -74 -215", 5.5, Deco),
        };
    }

    /// <summary>
    /// Each ring is three lines on one path: for width 8, a dark one of 13, Deco at 8 and Gem at
    /// 2.8. The type arguments are written out because a collection expression gives the lambda no
    /// type to infer.
    /// </summary>
    private static Part Bangles() => new("both/long/bangles")
    {
        new[]
        {
            (Ring: Straight(-62, -296, -46, -288), Width: 8), (Ring: Straight(-92, -236, -71, -229), Width: 10),
        }.SelectMany<(Outline Ring, int Width), Stroke>(bangle =>
            [.. Band(bangle.Ring, bangle.Width, Deco), Line(bangle.Ring, bangle.Width * .35, Gem)]),
    };

    /// <summary>Up to the elbow, without fingers.</summary>
    private static Part Gloves() => new("both/long/gloves")
    {
        Form(Blob((-71, -280), (-82, -248), (-95, -222), (-86, -210), (-73, -214), (-64, -240), (-54, -268)), Trim, 3.4,
            Brush(Trim.Shade, .9, (-54, -266, 6), (-66, -238, 7), (-78, -206, 6))),
        Line("M-73 -278C-66 -270 -58 -266 -52 -268", 6, Deco),
    };

    /// <summary>Rolled up to the elbow.</summary>
    private static Part Shirt() => new("both/long/shirt")
    {
        Form(Blob((-31, -338), (-47, -336), (-62, -310), (-77, -278), (-66, -268), (-50, -264), (-42, -290), (-29, -316)), Trim, 3.5,
        [
            Brush(Trim.Shade, .8, (-34, -318, 6), (-48, -288, 8), (-56, -258, 8)),
            .. from i in Enumerable.Range(-1, 5) select Line(Straight(-80 + i * 12, -330, -40 + i * 12, -260), 2.4, Gem, .55),
        ]),
        Band("M-77 -279C-68 -268 -58 -264 -50 -265", 6, Trim, 2),
    };
}
