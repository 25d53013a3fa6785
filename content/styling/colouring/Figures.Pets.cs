/*
 * Builds a cat and a pony as sequences of regions, each a colour and an action that draws with a
 * pen. Regions run from back to front, and later ones hide the rough ends of earlier ones, so
 * their order is part of the picture. Cat and Pony lay their paths through one matrix and hand
 * Eyes a matrix for each eye. A region with a null colour draws only lines, ink and lights, never
 * an area. The sequences are lazy, and a pen is needed only when an action runs.
 */
using SkiaSharp;
using static DrawingKit.Kit;

namespace World;

/// <summary>Cat and pony are drawn for colouring: large soft areas, few lines inside.</summary>
static partial class Figures
{
    /// <summary>Of outlines and of what is drawn inside them.</summary>
    private const double OUTLINE = 4.4, INSIDE = 3.4;

    /// <summary>She sits, seen from the front, 390 high at size 1.</summary>
    public static IEnumerable<(Color?, Action<Pen>)> Cat(double x, double y, double size)
    {
        // Paths use the figure's own units: 0, 0 is the middle between the paws, and upwards is
        // negative. With size .5 at 100, 200 the point 124, -276 lands on 162, 62. Only shapes are
        // scaled; line widths reach the pen unchanged.
        SKMatrix at = SKMatrix.CreateScaleTranslation((float)size, (float)size, (float)x, (float)y);
        Color coat = "#ffc98a", stripes = "#f09a52", light = "#fff3e2", pink = "#ffb0c4";

        yield return (coat, pen => pen.Area(On("M62 -58C120 -64 150 -92 142 -136C136 -170 150 -204 184 -204C222 -204 236 -166 226 -116C214 -50 156 -4 84 -4Z")));
        // The tip repeats the tail's curve from 142, -136 to 226, -116, so these points must
        // change in both paths.
        yield return (stripes, pen => pen.Area(On("M142 -136C136 -170 150 -204 184 -204C222 -204 236 -166 226 -116Q186 -138 142 -136Z")));
        yield return (coat, pen =>
        {
            pen.Area(On("M-50 -190C-84 -150 -104 -84 -98 -30C-96 -8 -60 0 0 0S96 -8 98 -30C104 -84 84 -150 50 -190Z"));
            foreach (int side in Sides) pen.Line(On($"M{side * 58} -96C{side * 84} -86 {side * 98} -62 {side * 96} -34"), INSIDE);
        });
        yield return (light, pen => pen.Area(On("M-44 -190C-58 -150 -52 -118 -36 -98L-24 -108L-13 -86L0 -100L13 -86L24 -108L36 -98C52 -118 58 -150 44 -190Z"), INSIDE));
        yield return (coat, pen =>
        {
            // The front legs end in a straight edge at -24, which the paws of the next region
            // cover.
            foreach (int side in Sides) pen.Area(On($"M{side * 4} -84C{side * 16} -96 {side * 36} -96 {side * 42} -84C{side * 46} -60 {side * 42} -40 {side * 46} -24H{side * 4}Z"));
        });
        yield return (light, pen =>
        {
            foreach (int side in Sides)
            {
                pen.Area(On($"M{side * 60} -12C{side * 56} -34 {side * 86} -42 {side * 104} -28C{side * 122} -10 {side * 112} 8 {side * 90} 8H{side * 70}C{side * 60} 8 {side * 58} -2 {side * 60} -12Z"));
                pen.Area(On($"M{side * 2} -14C{side * 2} -34 {side * 50} -36 {side * 54} -12C{side * 56} 6 {side * 44} 10 {side * 28} 10C{side * 10} 10 {side * 2} 4 {side * 2} -14Z"));
                pen.Line(On($"M{side * 20} 8V-6M{side * 36} 8V-6M{side * 82} 6V-6M{side * 97} 4V-8"), INSIDE);
            }
        });
        // In the middle the collar spans -170 to -146. The head, drawn later, comes down to -166,
        // so only the lower 20 units stay in sight there.
        yield return ("#7fc4f0", pen => pen.Area(On("M-62 -194Q0 -146 62 -194L56 -168Q0 -124 -56 -168Z")));
        yield return ("#ffd75a", pen => { pen.Area(On(Oval(0, -136, 17))); pen.Line(On("M-15 -139H15M0 -132V-121"), INSIDE); });

        yield return (coat, pen =>
        {
            // Each ear closes with a straight line that lies inside the head's outline and
            // vanishes when the head is drawn.
            foreach (int side in Sides) pen.Area(On($"M{side * 34} -344C{side * 52} -374 {side * 82} -400 {side * 104} -402C{side * 120} -396 {side * 128} -340 {side * 122} -280Z"));
        });
        yield return (pink, pen =>
        {
            foreach (int side in Sides) pen.Area(On($"M{side * 62} -344C{side * 74} -362 {side * 88} -374 {side * 98} -376C{side * 106} -366 {side * 108} -334 {side * 106} -300Z"), INSIDE);
        });
        yield return (coat, pen => pen.Area(On("M0 -358C62 -358 112 -328 124 -276L146 -262L130 -248L144 -228L122 -222C104 -184 56 -166 0 -166S-104 -184 -122 -222L-144 -228L-130 -248L-146 -262L-124 -276C-112 -328 -62 -358 0 -358Z")));
        yield return (stripes, pen =>
        {
            pen.Area(On("M-11 -357C-12 -330 -8 -312 0 -304C8 -312 12 -330 11 -357Q0 -359 -11 -357Z"), INSIDE);
            foreach (int side in Sides) pen.Area(On($"M{side * 28} -354C{side * 26} -338 {side * 28} -326 {side * 34} -318C{side * 42} -326 {side * 48} -336 {side * 48} -349Z"), INSIDE);
        });
        yield return (light, pen => pen.Area(On("M0 -232C26 -238 46 -224 44 -204C42 -184 20 -178 0 -182C-20 -178 -42 -184 -44 -204C-46 -224 -26 -238 0 -232Z"), INSIDE));
        yield return (pink, pen =>
        {
            foreach (int side in Sides) pen.Area(On(Oval(side * 86, -214, 18, 12)), 2.8);
        });
        // An iterator cannot return another sequence as a whole, so these regions are passed on
        // one by one, after the head that would cover them.
        foreach ((Color?, Action<Pen>) region in Eyes("#7fd06f", 30, 36, (At(-54, -262), 1), (At(54, -262), 1))) yield return region;
        yield return ("#ff7f9c", pen => pen.Area(On("M-12 -226Q0 -233 12 -226Q10 -213 0 -209Q-10 -213 -12 -226Z"), INSIDE));
        yield return (null, pen => pen.Line(On("M0 -208V-202C-2 -192 -18 -190 -23 -200M0 -202C2 -192 18 -190 23 -200"), INSIDE));

        // PreConcat moves first and applies the figure's matrix afterwards, so dx and dy are in
        // figure units. With size 2 at 300, 600 the eye at -54, -262 lands on 192, 76.
        SKMatrix At(float dx, float dy) => at.PreConcat(SKMatrix.CreateTranslation(dx, dy));
        Shape On(Shape shape) => Laid(shape, at);
    }

    /// <summary>A pony looks to the left, unless its width is negative, and is 600 high at size 1.</summary>
    public static IEnumerable<(Color?, Action<Pen>)> Pony(double x, double y, double wide, double high, Color coat, Color far, Color hair, Color hooves, Color saddle, Color iris)
    {
        // A negative width mirrors the pony around x: at -1 the muzzle's -256 lands 256 to the
        // right. The height has its own factor and stays upright.
        SKMatrix at = SKMatrix.CreateScaleTranslation((float)wide, (float)high, (float)x, (float)y);

        yield return (hair, pen =>
        {
            pen.Area(On("M186 -262C236 -322 330 -296 338 -206C344 -140 304 -104 334 -44C290 -36 262 -58 256 -88C250 -60 262 -40 276 -22C226 -24 196 -70 206 -128C214 -176 206 -202 178 -206Z"));
            pen.Line(On("M218 -262C272 -250 276 -186 258 -140M238 -206C250 -170 240 -130 256 -88"), INSIDE);
        });
        yield return (far, pen =>
        {
            pen.Area(On("M-34 -150C-24 -110 -30 -80 -28 -44H28C30 -90 34 -110 30 -150Z"));
            pen.Area(On("M74 -150C84 -110 74 -80 78 -44H134C134 -90 140 -110 134 -150Z"));
        });
        yield return (hooves, pen =>
        {
            // left is the left edge of a leg's lower end. The leg spans -28 to 28 and its hoof -32
            // to 32, 4 more on either side. These hooves end at -6, those of the near legs at 0,
            // which sets them farther back.
            foreach (int left in new[] { -28, 78 }) pen.Area(On($"M{left - 4} -48H{left + 60}C{left + 60} -30 {left + 68} -16 {left + 70} -6H{left - 14}C{left - 12} -16 {left - 4} -30 {left - 4} -48Z"));
        });
        yield return (coat, pen =>
        {
            pen.Area(On("M-118 -300C-70 -288 -20 -290 60 -290C140 -294 196 -272 208 -212C216 -168 200 -128 196 -100C192 -78 194 -60 194 -42H126C126 -70 118 -96 108 -112C60 -100 0 -100 -40 -110C-46 -90 -50 -66 -48 -42H-116C-114 -80 -118 -110 -128 -150C-146 -210 -146 -262 -118 -300Z"));
            pen.Line(On("M108 -112C100 -128 102 -146 112 -160M-40 -110C-34 -124 -36 -140 -44 -152"), INSIDE);
        });
        yield return (hooves, pen =>
        {
            foreach (int left in new[] { -116, 126 }) pen.Area(On($"M{left - 4} -46H{left + 72}C{left + 72} -28 {left + 80} -12 {left + 82} 0H{left - 16}C{left - 14} -12 {left - 4} -28 {left - 4} -46Z"));
        });
        yield return (saddle, pen =>
        {
            pen.Area(On("M-20 -296C20 -304 90 -304 142 -292C152 -250 152 -204 146 -158Q60 -138 -22 -158C-28 -210 -28 -254 -20 -296Z"));
            pen.Line(On("M-22 -176Q60 -156 148 -176"), INSIDE);
        });
        yield return ("#ffd75a", pen => pen.Area(On(Heart(100, -224, 20)), INSIDE));

        yield return (hair, pen =>
        {
            pen.Area(On("M-6 -570C74 -586 122 -530 108 -474C144 -446 140 -396 110 -372C132 -334 116 -290 80 -278C88 -252 70 -226 34 -220C-20 -214 -40 -260 -36 -300L-30 -480Z"));
            pen.Line(On("M108 -474C98 -456 82 -446 66 -446M110 -372C98 -358 80 -352 62 -356M80 -278C66 -270 52 -272 40 -280"), INSIDE);
        });
        yield return (coat, pen =>
        {
            pen.Area(On("M16 -546C18 -590 40 -622 60 -628C76 -606 78 -566 62 -530Z"));
            pen.Area(On("M-146 -540C-156 -582 -146 -616 -132 -628C-112 -614 -92 -582 -90 -552Z"));
            // The neck is filled with line width 0, because a full outline would draw a seam
            // across the chest. The next line draws only its two sides, and the head then covers
            // their upper ends.
            pen.Area(On("M-130 -330C-146 -290 -146 -260 -134 -220C-90 -190 -30 -204 -4 -250C8 -290 20 -320 26 -372Z"), 0);
            pen.Line(On("M-128 -326C-146 -290 -146 -260 -136 -222M20 -360C16 -320 8 -290 -2 -256"), OUTLINE);
            pen.Area(On("M-50 -566C26 -566 72 -512 70 -446C68 -380 18 -336 -56 -330C-90 -308 -132 -292 -176 -294C-236 -296 -264 -334 -256 -374C-250 -404 -226 -420 -206 -436C-210 -510 -140 -566 -50 -566Z"));
        });
        // The muzzle uses the head's own curve from -176, -294 to -256, -374. Keep the numbers
        // equal, or the outlines part.
        yield return ("#fff3e6", pen => pen.Area(On("M-206 -400C-164 -404 -126 -376 -122 -340C-120 -322 -128 -308 -140 -300C-152 -296 -164 -294 -176 -294C-236 -296 -264 -334 -256 -374C-252 -390 -232 -398 -206 -400Z"), INSIDE));
        yield return ("#ffb0c4", pen => pen.Area(On(Oval(-24, -376, 24, 16)), 2.8));
        // The far eye gets .66 of the width: 37 becomes 24.4.
        foreach ((Color?, Action<Pen>) region in Eyes(iris, 37, 46, (At(-176, -456), .66f), (At(-62, -452), 1))) yield return region;
        yield return (null, pen =>
        {
            pen.Ink(On(Oval(-222, -360, 5, 8) + Oval(-184, -364, 5, 8)));
            pen.Line(On("M-228 -330C-212 -312 -172 -310 -154 -332M-158 -338Q-152 -334 -148 -326"), INSIDE);
        });
        yield return (hair, pen =>
        {
            // The forelock comes last, over the root of the left ear. Its tips end near -508, just
            // above the eyes.
            pen.Area(On("M30 -560C8 -606 -62 -622 -104 -590C-150 -590 -186 -556 -188 -508C-166 -510 -148 -520 -138 -532C-126 -510 -104 -504 -84 -508C-86 -520 -84 -532 -78 -542C-54 -514 -18 -506 10 -514C4 -524 0 -534 0 -544C12 -536 24 -538 30 -560Z"));
            pen.Line(On("M-138 -532C-128 -552 -112 -562 -96 -564M-78 -542C-62 -562 -42 -570 -22 -568"), INSIDE);
        });

        SKMatrix At(float dx, float dy) => at.PreConcat(SKMatrix.CreateTranslation(dx, dy));
        Shape On(Shape shape) => Laid(shape, at);
    }

    /// <summary>Large round eyes with one light and one lid; the iris is to be coloured.</summary>
    private static IEnumerable<(Color?, Action<Pen>)> Eyes(Color iris, double wide, double high, params (SKMatrix Place, float Narrow)[] eyes)
    {
        // The narrowing is applied first, around the eye's own middle, so iris, pupil and lights
        // shrink together and the eye stays in place.
        SKMatrix[] places = [.. eyes.Select(static eye => eye.Place.PreConcat(SKMatrix.CreateScale(eye.Narrow, 1)))];
        // Oval takes a middle and radii. For the cat's 30 by 36, round is 27.6 and low 2.16; the
        // iris, 30.96 in vertical radius, leaves 7.2 of white above and 2.9 below.
        double round = wide * .92, low = high * .06;
        yield return (null, pen =>
        {
            foreach (SKMatrix place in places)
            {
                pen.Light(Laid(Oval(0, 0, wide, high), place));
                pen.Line(Laid(Oval(0, 0, wide, high), place), INSIDE);
            }
        });
        yield return (iris, pen =>
        {
            // The irises of both eyes form one region, so they take their colour together.
            foreach (SKMatrix place in places) pen.Area(Laid(Oval(0, low, round, high * .86), place), 3);
        });
        yield return (null, pen =>
        {
            foreach (SKMatrix place in places)
            {
                pen.Ink(Laid(Oval(0, low, round * .56, high * .54), place));
                // Both lights have the same offsets in each eye, so a pair seems lit from one
                // side.
                pen.Light(Laid(Oval(-round * .3, low - high * .3, round * .34), place));
                pen.Light(Laid(Oval(round * .3, low + high * .36, round * .16), place));
                // The lid starts and ends on the edge of the white, as the squares of .98 and .2
                // add up to about 1. The flags 0 1 choose the shorter, clockwise arc, which runs
                // over the top.
                pen.Line(Laid($"M{-wide * .98} {-high * .2}A{wide} {high} 0 0 1 {wide * .98} {-high * .2}", place), 7);
            }
        });
    }
}
