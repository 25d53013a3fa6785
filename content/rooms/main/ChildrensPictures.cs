/*
 * Holds two crayon pictures as ready lists of touches, built once and shared by whoever reads
 * them. Each begins with its 200 by 200 sheet of paper, which must stay first or it would cover
 * the lines.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What hangs in the frames until a child has painted something: crayon lines as she would draw them.</summary>
static class ChildrensPictures
{
    public static Touch[] House { get; } =
    [
        Dab("M76 114H276V314H76Z", "#dff3fb"),
        Line("M96 256q40 -14 80 0t90 -4", 22, "#6fc27a"),
        Line(Oval(212, 184, 11), 7, "#ffb52e"),
        Line("M231 184h8M225 197l6 6M212 203v8M199 197l-6 6M193 184h-8M199 171l-6 -6M212 165v-8M225 171l6 -6", 4, "#ffb52e"),
        Line("M142 248v-38h40v38", 6, "#f0668f"), Line("M134 212l28 -28l28 28", 7, "#8a6ae0"), Line("M158 248v-16h10v16", 5, "#a8603c"),
    ];

    /// <summary>
    /// Coordinates are absolute, with the paper's corner at 230, 152; moving the picture means
    /// shifting every touch alike.
    /// </summary>
    public static Touch[] Cat { get; } =
    [
        Dab("M230 152H430V352H230Z", "#ffe9cf"),
        Dab(Oval(330, 260, 30, 26), "#ffb37e"), Line(Oval(330, 260, 30, 26), 5, "#d9713c"),
        Line("M304 246l-2 -24l20 8M356 246l2 -24l-20 8", 5, "#d9713c"),
        Dab(Oval(319, 255, 4) + Oval(341, 255, 4), "#4a2146"), Line("M324 268q3 5 6 0q3 5 6 0", 3.4, "#4a2146"),
        Line("M310 264h-20M350 264h20", 3, "#d9713c"),
    ];
}
