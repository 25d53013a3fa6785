/*
 * Draws the footwear as named parts: a bare foot, a pump and a boot, each once from the front and
 * once from the side. Each method yields its two parts from fixed coordinates, and All joins the
 * three sequences. The ground lies near y 5 and smaller y is higher up, so a taller shoe only
 * reaches further into negative y.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Shoes are drawn for the viewer's left foot; from the side the toes point left.</summary>
static class Shoes
{
    public static IEnumerable<Part> All => [.. Bare(), .. Pump(), .. Boot()];

    /// <summary>
    /// The skin is filled over the whole blob, but OpenBut is given a curve that stops near y -12
    /// or -14 on both sides. The line thus leaves the ankle open, and no stroke crosses the place
    /// where the leg goes on.
    /// </summary>
    private static IEnumerable<Part> Bare()
    {
        yield return new("front/shoe/bare")
        {
            Form(Blob((-31, -16), (-34, -6), (-35, 2), (-28, 5), (-16, 4), (-11, -2), (-12, -16), (-22, -20)), Skin, 3.4)
                .OpenBut(Curve((-32, -12), (-34, -6), (-35, 2), (-28, 5), (-16, 4), (-11, -2), (-12, -12))),
            from x in new[] { -28, -23, -18 } select Line(Straight(x, -1, x, 3), 1.8, Skin.Line, .6),
        };
        yield return new("side/shoe/bare")
        {
            Form(Blob((-9, -18), (-18, -10), (-36, -4), (-43, 1), (-38, 5), (-18, 5), (4, 5), (11, 0), (10, -18), (0, -22)), Skin, 3.4)
                .OpenBut(Curve((-10, -16), (-18, -10), (-36, -4), (-43, 1), (-38, 5), (-18, 5), (4, 5), (11, 0), (10, -14))),
            Line("M-37 1L-33 3", 1.8, Skin.Line, .6),
        };
    }

    private static IEnumerable<Part> Pump()
    {
        // The blob's upper edge dips from -20 at the corners to -9 in the middle, which makes the
        // opening of the shoe. The shade is wider than the shoe and relies on Form to cut it to
        // the outline.
        yield return new("front/shoe/pump")
        {
            Form(Blob((-34, -20), (-38, -9), (-38, 0), (-28, 5), (-16, 4), (-9, -2), (-11, -12), (-12, -20), (-16, -12), (-23, -9), (-30, -12)), Shoe, 3.5,
                Dab("M-45 -1C-30 4 -16 4 0 -3L0 10L-45 10Z", Shoe.Shade), Dab(Oval(-29, -5, 4, 2.6, -20), Shoe.Light, .95)),
        };
        yield return new("side/shoe/pump")
        {
            Form(Blob((-13, -22), (-22, -12), (-44, -6), (-50, 1), (-44, 5), (-20, 5), (-6, 4), (8, 5), (12, -6), (10, -22), (4, -12), (-6, -10)), Shoe, 3.5,
                Dab("M-60 1L20 1L20 10L-60 10Z", Shoe.Shade), Dab(Oval(-34, -3, 6, 2.4, -12), Shoe.Light, .95)),
        };
    }

    private static IEnumerable<Part> Boot()
    {
        // The coloured band at the top comes after the Form, so it covers the boot's upper edge.
        yield return new("front/shoe/boot")
        {
            Form(Blob((-36, -64), (-36, -30), (-39, -6), (-37, 3), (-26, 6), (-14, 4), (-9, -3), (-9, -30), (-8, -64), (-22, -58)), Shoe, 3.6,
                Dab("M-50 -2L0 -2L0 10L-50 10Z", Shoe.Shade), Brush(Shoe.Shade, .8, (-10, -64, 5), (-12, -30, 6), (-12, 0, 5)),
                Brush(Shoe.Light, .8, (-31, -52, .5), (-31, -30, 4), (-33, -10, .5))),
            Line("M-36 -63C-28 -57 -16 -57 -8 -63", 5, Deco),
        };
        yield return new("side/shoe/boot")
        {
            Form(Blob((-15, -64), (-15, -32), (-24, -14), (-44, -7), (-50, 1), (-44, 5), (-20, 5), (-6, 3), (0, 6), (11, 6), (12, -10), (14, -34), (16, -64),
                (0, -58)), Shoe, 3.6,
                Dab("M-60 1L20 1L20 10L-60 10Z", Shoe.Shade), Brush(Shoe.Shade, .8, (12, -60, 5), (10, -30, 6), (8, 0, 5)),
                Brush(Shoe.Light, .8, (-9, -54, .5), (-9, -32, 4), (-20, -12, 4), (-38, -3, .5))),
            Line("M-15 -63C-6 -57 8 -57 16 -63", 5, Deco),
        };
    }
}
