/*
 * Draws gloves over the hands, with one part for each pose in Bodies.HandPoses, under paths made
 * of the glove's name and the pose. All hands Pair a name, a dye, a cuff and a function for the
 * back of the hand, and Pair puts these together with the hand from Bodies.
 */
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Prints;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Gloves follow the hand: one picture for each of its poses. The cuff covers the wrist.</summary>
static class Gloves
{
    /// <summary>
    /// The decorations ignore the pose, so they must sit on the back of the hand, around -92, -200,
    /// and not on the fingers.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. Pair("lace", Main, [.. Enumerable.Range(0, 5).Select(i => Form(Oval(-97 + i * 5.6, -226 + i * 3, 4.6), Trim, 2))],
            pose => from dot in Places((-98, -200), (-90, -206), (-92, -194), (-84, -198)) select Dab(Oval(dot.X, dot.Y, 2), Trim)),
        .. Pair("mittens", Main, [.. Band("M-99 -228C-91 -219 -82 -216 -73 -219", 10, Trim, 2)], _ => Ornament(-92, -200, FlakePrint(7))),
        .. Pair("paws", Main, Fur,
            _ => [Dab(Oval(-90, -198, 7, 6), Gem), .. from toe in Places((-100, -203), (-94, -210), (-85, -209)) select Dab(Oval(toe.X, toe.Y, 3, 3.6), Gem)]),
        .. Pair("rubber", Main, [.. Band("M-100 -231C-91 -222 -82 -218 -72 -222", 7, Main.Light, 2)], _ => [Dab(Oval(-97, -206, 3, 6, 20), WHITE, .8)]),
        .. Pair("stars", Main, [.. Band("M-99 -228C-91 -219 -82 -216 -73 -219", 6, Deco, 2)],
            _ => Stars(-90, (-94, -204, 5), (-84, -196, 4), (-100, -194, 3.6))),
    ];

    /// <summary>
    /// Corners between the softer points make the edge of the cuff look tufted.
    /// </summary>
    private static Stroke[] Fur =>
    [
        Form(Blob(Corner(-104, -226), (-99, -236), (-92, -229), Corner(-88, -233), (-82, -226), Corner(-76, -229), (-70, -221), Corner(-73, -211), (-79, -214),
            Corner(-83, -208), (-89, -214), Corner(-96, -212), (-98, -220)), Trim, 2.6),
    ];

    /// <summary>
    /// The query is lazy, and back is called once for each pose as the parts are made. The cuff is
    /// one array that the poses share.
    /// </summary>
    private static IEnumerable<Part> Pair(string name, Dye color, Stroke[] cuff, Func<string, IEnumerable<Stroke>> back) =>
        from pose in Bodies.HandPoses
        select new Part($"both/glove/{name}/{pose}")
        {
            // The wrist comes first, so the hand covers its lower end. OpenBut gets only the two
            // side edges. The cuff goes on last, over the top of the wrist.
            Form(Blob((-99, -232), (-92, -226), (-76, -222), (-72, -208), (-78, -200), (-94, -204), (-102, -214)), color, 3)
                .OpenBut(Curve((-103, -212), (-99, -232)) + Curve((-72, -222), (-72, -208))),
            Bodies.Hand(pose, color), back(pose), cuff,
        };
}
