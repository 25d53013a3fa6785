/*
 * Draws the bare figure that clothes go on: torso from the front and the side, one arm, the hand
 * in several poses, the leg with its leggings and striped variants, and a ground shadow. Limbs
 * pair a closed outline for the fill with an open edge for the contour, so that no line crosses
 * where they meet the next piece. The two share most of their knots and have to be changed
 * together. Leg and LegEdge are built once and shared by the leg variants, and Hand draws glove as
 * well as skin, depending on the dye it gets.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Torso, arms, hands and legs. Arms and legs are drawn once, for the viewer's left.</summary>
static class Bodies
{
    /// <summary>
    /// Part names start with the view they serve, such as front, side or both, followed by the kind
    /// and the variant.
    /// </summary>
    public static IEnumerable<Part> All => [Front(), Side(), Arm(), .. Hands(), .. Legs(), Shadow()];

    /// <summary>Hip at -210, knee at -115, ankle at -22.</summary>
    public static Outline Leg { get; } = Blob((-42, -216), (-42, -180), (-35, -130), (-34, -112), (-35, -84), (-31, -40), (-31, -12), (-13, -12), (-13, -40),
        (-9, -84), (-10, -112), (-7, -130), (-1, -180), (0, -216));

    /// <summary>Open at the hip and, for the shoe, at the foot.</summary>
    public static Outline LegEdge { get; } = Curve((-42, -200), (-42, -180), (-35, -130), (-34, -112), (-35, -84), (-31, -40), (-31, -12)) +
        Curve((-13, -12), (-13, -40), (-9, -84), (-10, -112), (-7, -130), (-1, -180));

    /// <summary>
    /// Only the half with x of 0 or more is listed, from the middle line back to the middle line;
    /// Even supplies the other. The slip reaches to x 60 on both sides, well past the body's 46, so
    /// its own sides never show as an edge inside the torso. Its second dab is a band 5 high that
    /// shades the upper hem.
    /// </summary>
    private static Part Front() => new("front/body/plain")
    {
        Form(Even((0, -380), (17, -378), (17, -352), (30, -343), (46, -332), (44, -305), (33, -272), (36, -245), (45, -216), (40, -200), (0, -196)), Skin, 3.5,
            Dab(Oval(0, -366, 34, 22), Skin.Shade, .8), // under the chin
            Dab("M-60 -318C-30 -306 30 -306 60 -318L60 -180L-60 -180Z", Slip),
            Dab("M-60 -318C-30 -306 30 -306 60 -318L60 -313C30 -301 -30 -301 -60 -313Z", Slip.Shade)),
    };

    /// <summary>
    /// Front and back differ in profile, so all knots are given: down the side with positive x,
    /// then up the other.
    /// </summary>
    private static Part Side() => new("side/body/plain")
    {
        Form(Blob((0, -380), (15, -378), (16, -352), (30, -338), (33, -312), (24, -272), (30, -244), (37, -216), (32, -198), (0, -194),
                (-30, -198), (-33, -216), (-27, -246), (-25, -268), (-34, -300), (-29, -324), (-15, -345), (-14, -378)), Skin, 3.5,
            Dab(Oval(-4, -366, 32, 22), Skin.Shade, .8),
            Dab("M-60 -318C-30 -308 30 -308 60 -318L60 -180L-60 -180Z", Slip)),
    };

    /// <summary>Hangs slightly outwards: shoulder (-40, -326), elbow (-62, -274), wrist (-82, -222).</summary>
    private static Part Arm()
    {
        // The fill runs past the wrist to y -212, while the hands begin at about -226, so the two
        // overlap and no gap opens between them.
        var arm = Blob((-33, -338), (-47, -332), (-58, -308), (-71, -276), (-82, -246), (-91, -222), (-84, -212), (-75, -216), (-66, -242), (-54, -268),
            (-44, -294), (-30, -318));
        // Two separate curves, outer and inner side, leave the shoulder and the wrist without a
        // line. Between their ends they repeat the knots of the arm; move a knot in one and the
        // contour leaves the fill.
        var edge = Curve((-40, -337), (-50, -328), (-58, -308), (-71, -276), (-82, -246), (-91, -222)) +
            Curve((-75, -216), (-66, -242), (-54, -268), (-44, -294), (-36, -308));
        return new("both/arm/plain")
        {
            Form(arm, Skin, 3.5, Brush(Skin.Shade, .7, (-30, -318, 6), (-46, -290, 7), (-56, -266, 7), (-68, -240, 6), (-78, -212, 5))).OpenBut(edge),
        };
    }

    /// <summary>
    /// The pose goes into the part's name as well as into Hand, so a new entry in HandPoses yields
    /// a new part by itself.
    /// </summary>
    private static IEnumerable<Part> Hands() => from pose in HandPoses select new Part($"both/hand/{pose}") { Hand(pose, Skin) };

    /// <summary>
    /// "hold" has no case of its own in Hand and is drawn by the default branch, as a new pose
    /// would be until it gets a case.
    /// </summary>
    public static string[] HandPoses { get; } = ["relaxed", "open", "hold"];

    /// <summary>A hand, or the glove on it: around the wrist and open towards the arm.</summary>
    public static Stroke[] Hand(string pose, Dye color)
    {
        // Lines and creases take color.Line, not a skin tone, so a glove gets creases that match
        // its own dye.
        switch (pose)
        {
            case "relaxed":
                var palm = Blob((-92, -226), (-99, -210), (-105, -196), (-110, -180), (-106, -170), (-99, -170), (-92, -177), (-84, -190),
                    (-78, -206), (-75, -219));
                // The thumb is a plain dab after the palm, in the same dye, so it merges with the
                // palm; its contour comes from the second curve of the edge.
                var thumb = Blob((-79, -216), (-73, -204), (-72, -190), (-77, -182), (-83, -187), (-86, -204));
                var edge = Curve((-95, -218), (-99, -210), (-105, -196), (-110, -180), (-106, -170), (-99, -170), (-92, -177), (-84, -190), (-80, -200)) +
                    Curve((-77, -212), (-73, -204), (-72, -190), (-77, -182), (-83, -187), (-84, -192));
                return
                [
                    Form(palm, color, 3.5).OpenBut(edge),
                    Dab(thumb, color), Brush(color.Line, .6, (-104, -187, .5), (-101, -179, 2.2), (-99, -171, 2)),
                    Brush(color.Line, .5, (-80, -206, .5), (-83, -196, 2), (-82, -186, 1.5)),
                ];
            case "open": // for waving and falling
                // Each strand starts at the rim of the palm or inside it and tapers outwards, the
                // first from 9 to 6.5, so the fingers grow out of the hand.
                var fingers = Strand((-99, -204, 9), (-110, -192, 8), (-119, -182, 6.5)) + Strand((-99, -196, 9), (-106, -180, 8.5), (-110, -166, 7)) +
                    Strand((-91, -192, 9), (-93, -176, 8.5), (-94, -162, 7)) + Strand((-79, -204, 9), (-69, -194, 8), (-63, -184, 6.5));
                // The fingers are added to both the fill and the edge; in the edge only, they
                // would be lines without colour.
                return
                [
                    Form(Blob((-93, -222), (-101, -208), (-102, -194), (-92, -186), (-79, -192), (-75, -206), (-75, -217)) + fingers, color, 3.3)
                        .OpenBut(Curve((-95, -218), (-101, -208), (-102, -194), (-92, -186), (-79, -192), (-76, -204)) + fingers),
                ];
            // Also catches null and unknown names, which give a closed hand and no error.
            default: // closed around a handle
                // The order matters: the two brushes part the fingers, and the thumb comes last as
                // a form with its own, thinner line, so it lies across them.
                return
                [
                    Form(Blob((-93, -223), (-102, -212), (-107, -198), (-101, -185), (-88, -182), (-77, -190), (-74, -204), (-75, -217)), color, 3.4)
                        .OpenBut(Curve((-95, -219), (-102, -212), (-107, -198), (-101, -185), (-88, -182), (-77, -190), (-74, -204), (-76, -213))),
                    Brush(color.Line, .6, (-103, -203, .5), (-97.5, -200.5, 2.2), (-92, -200, .5)),
                    Brush(color.Line, .6, (-100, -193, .5), (-94.5, -191, 2.2), (-89, -191, .5)),
                    Form(Blob((-79, -214), (-75, -204), (-80, -195), (-91, -194), (-92, -201), (-86, -206)), color, 2.6),
                ];
        }
    }

    private static IEnumerable<Part> Legs()
    {
        yield return new("both/leg/plain")
        {
            Form(Leg, Skin, 3.5, Shade(Skin.Shade, .7), Brush(Skin.Shade, .9, (-28, -112, .5), (-22, -107, 3), (-16, -112, .5))).OpenBut(LegEdge),
        };
        // The fill is a shade of Main, so the contour's dye is passed separately.
        yield return new("both/leg/leggings") { Form(Leg, Main.Shade, Main.Line, 3.5, Shade(Main.Dark, .55)).OpenBut(LegEdge) };
        // Stripes start every 28 and are 14 high, so Gem and the Trim between them are equally
        // wide. The first spans -212 to -198, the eighth -16 to -2, just past the end of the leg
        // at -12. The shading follows the stripes in order to darken both colours.
        yield return new("both/leg/striped")
        {
            Form(Leg, Trim, 3.5,
            [
                .. from i in Enumerable.Range(0, 8)
                   let y = -212 + i * 28
                   select Dab($"M-50 {y}C-30 {y + 6} -14 {y + 6} 6 {y}L6 {y + 14}C-14 {y + 20} -30 {y + 20} -50 {y + 14}Z", Gem),
                Shade(Trim.Shade, .55),
            ]).OpenBut(LegEdge),
        };

        // Runs down the inner side of the leg, from the hip at -216 to below the ankle, narrowing
        // from 10 to 6.
        static Stroke Shade(Dye shade, double depth) => Brush(shade, depth, (-2, -216, 10), (-9, -130, 9), (-10, -80, 8), (-14, -10, 6));
    }

    /// <summary>
    /// Oval and gradient share centre and radii, so the veil reaches 0 exactly at the rim and the
    /// shadow has no hard border. It is centred on the origin, just below the feet.
    /// </summary>
    private static Part Shadow() => new("any/shadow/soft")
    {
        Dab(Oval(0, 0, 100, 15), Around(0, 0, 100, 15, (0, "#3b2a55".Veil(.34)), (.55, "#3b2a55".Veil(.22)), (1, "#3b2a55".Veil(0)))),
    };
}
