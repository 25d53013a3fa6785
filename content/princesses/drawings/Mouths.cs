/*
 * Turns a table of mouth shapes into two parts each, the mouth and a plain pair of lips. All walks
 * Shapes and hands each entry to Mouth and to PlainLips, which both end the part's name with the
 * shape's name, so that lips and mouth can be matched. Mouth draws the closed line and the opening
 * with what is in it, while PlainLips draws just the strokes of the upper and lower lip. Over and
 * Under work out the points of the more regular lips from a few measures.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>The shapes of her mouth, for speech and moods. Lips are pictures of their own, so that lipstick can replace them.</summary>
static class Mouths
{
    /// <summary>
    /// Each walk through this builds the parts anew from the table.
    /// </summary>
    public static IEnumerable<Part> All => Shapes.SelectMany(shape => new[] { Mouth(shape), PlainLips(shape) });

    /// <summary>
    /// Points are x, y and the stroke's width there; y grows downwards.
    /// </summary>
    public sealed record Lip(params (double X, double Y, double Width)[] Points);

    /// <summary>An open mouth has an opening with teeth and tongue in it, a closed one is a line.</summary>
    public sealed record Shape(string Name, Lip[] Upper, Lip[] Lower)
    {
        /// <summary>
        /// Empty unless the mouth is closed, and then Mouth draws no line.
        /// </summary>
        public Lip[] Line { get; init; } = [];
        /// <summary>
        /// Null for a closed mouth. Mouth looks at Teeth and Tongue only when this is set.
        /// </summary>
        public Outline? Opening { get; init; }
        public Outline? Teeth { get; init; }
        public Outline? Tongue { get; init; }
    }

    /// <summary>
    /// Names go into the part names, and Mouth also tests for "tongue", so renaming an entry
    /// changes more than this table. For lips, Over(28, -10, 5) has its corners at -28 and 28, -10,
    /// swings down to -5 halfway and to -4 in the middle; a negative sag arches it upwards instead.
    /// </summary>
    public static Shape[] Shapes { get; } =
    [
        new("smile", [], [Under(8, 12, 1.5, 4)])
        {
            // The two short strokes cross the ends of the smile at -21, -5 and 21, -5, where the
            // long one has thinned to 1, and so mark the corners.
            Line =
            [
                new((-21, -5, 1), (-12, 3, 4), (0, 6, 4.6), (12, 3, 4), (21, -5, 1)), new((-24, -7, .5), (-21, -5, 3.4), (-18, -2, .5)),
                new((24, -7, .5), (21, -5, 3.4), (18, -2, .5)),
            ],
        },
        new("smile-open", [Over(28, -10, 5)], [Under(19, 15, 9)])
        {
            Opening = "M-25 -8C-12 -4 12 -4 25 -8C26 10 14 23 0 23C-14 23 -26 10 -25 -8Z", Teeth = "M-23 -10L23 -10L20 -1C10 3 -10 3 -20 -1Z",
            Tongue = Oval(0, 20, 14, 9),
        },
        new("open", [Over(22, -9, -3)], [Under(17, 19, 9)])
        {
            Opening = "M-20 -9C-8 -13 8 -13 20 -9C24 8 16 27 0 27C-16 27 -24 8 -20 -9Z", Teeth = "M-18 -12L18 -12L17 -5C8 -2 -8 -2 -17 -5Z",
            Tongue = Oval(0, 24, 13, 9),
        },
        new("aei", [Over(21, -4, -3)], [Under(15, 10)])
        {
            Opening = "M-19 -4C-8 -8 8 -8 19 -4C18 9 9 15 0 15C-9 15 -18 9 -19 -4Z", Teeth = "M-18 -8L18 -8L17 0C8 3 -8 3 -17 0Z", Tongue = Oval(0, 14, 11, 5),
        },
        new("cons", [Over(18, -2, -3)], [Under(13, 6, 5)])
        {
            Opening = "M-15 -2C-7 -5 7 -5 15 -2C14 7 8 10 0 10C-8 10 -14 7 -15 -2Z", Teeth = "M-15 -5L15 -5L13 4C6 6 -6 6 -13 4Z",
        },
        new("bmp", [new((-13, -2, .5), (-5, -5, 4.5), (0, -3, 3), (5, -5, 4.5), (13, -2, .5))],
            [Under(12, 4, 3, 6)]) { Line = [new((-15, 0, .5), (0, 2, 3.6), (15, 0, .5))] },
        new("fv", [Over(17, 0, -4)], [Under(14, 5, 3, 6.5)])
        {
            Opening = "M-14 0C-6 -4 6 -4 14 0C12 8 6 10 0 10C-6 10 -12 8 -14 0Z", Teeth = "M-13 -4L13 -4L11 5C5 7 -5 7 -11 5Z",
        },
        new("lth", [Over(19, -4, -3)], [Under(14, 11)])
        {
            Opening = "M-17 -4C-7 -8 7 -8 17 -4C17 10 9 16 0 16C-9 16 -17 10 -17 -4Z", Teeth = "M-16 -8L16 -8L15 -1C7 2 -7 2 -15 -1Z",
            Tongue = Oval(0, 6, 9, 7),
        },
        new("o", [new((-12, 0, .5), (-8, -9, 4), (0, -12, 4), (8, -9, 4), (12, 0, .5))],
        [
            new((-12, 4, .5), (-7, 14, 4.5), (0, 17, 5), (7, 14, 4.5), (12, 4, .5)),
        ])
        {
            // The opening reaches from 3 - 13 = -10 down to 16, just within the middles of the
            // lips at -12 and 17.
            Opening = Oval(0, 3, 10.5, 13), Tongue = Oval(0, 13, 8, 5),
        },
        new("quw", [new((-9, 0, .5), (-5, -6, 4.5), (0, -6, 3.4), (5, -6, 4.5), (9, 0, .5))],
            [new((-9, 2, .5), (0, 10, 6), (9, 2, .5))]) { Opening = Oval(0, 2, 5.5, 6.5) },
        new("sad", [], [Under(9, 8, 1, 4)]) { Line = [new((-18, 8, 1), (-9, 0, 4), (0, -2, 4.4), (9, 0, 4), (18, 8, 1))] },
        new("sad-open", [new((-21, 17, .5), (-14, -1, 4), (0, -9, 4.4), (14, -1, 4), (21, 17, .5))], [new((-14, 15, .5), (0, 13, 4.5), (14, 15, .5))])
        {
            // The foot of the opening arches up to about 12 in the middle, and the lower lip
            // follows it from 15 at the corners to 13.
            Opening = "M-18 16C-20 2 -10 -8 0 -8C10 -8 20 2 18 16C8 11 -8 11 -18 16Z", Tongue = Oval(0, 14, 11, 6),
        },
        new("tight", [], [Under(8, 8, 1, 3.4)]) { Line = [new((-17, 2, .5), (-9, -2, 3.8), (0, 2, 4), (9, -1, 3.8), (17, 3, .5))] },
        // full cheeks
        new("full", [new((-8, -1, .5), (0, -4, 4), (8, -1, .5))],
            [new((-7, 5, .5), (0, 8, 4.5), (7, 5, .5))]) { Line = [new((-9, 1, .5), (0, 3, 3.6), (9, 1, .5))] },
        new("sour", [], [new((-7, 10, .5), (0, 12, 3.4), (7, 10, .5))])
        {
            // A wavy line: it peaks at -1 three times and dips to 4 between.
            Line = [new((-14, 6, .5), (-10, -1, 3.4), (-5, 4, 3.4), (0, -1, 3.4), (5, 4, 3.4), (10, -1, 3.4), (14, 6, .5))],
        },
        new("tongue", [new((-25, -8, .5), (-12, -3, 4), (0, -1, 3.2), (12, -3, 4), (25, -8, .5))], [])
        {
            // No lower lip and no Tongue here: Mouth adds a tongue that hangs down to 31, well
            // past the opening's foot at 13.
            Opening = "M-22 -6C-10 2 10 2 22 -6C22 6 13 13 0 13C-13 13 -22 6 -22 -6Z", Teeth = "M-20 -9L20 -9L17 0C9 3 -9 3 -17 0Z",
        },
    ];

    // the upper lip swings from corner to corner, the lower one lies under the middle
    private static Lip Over(double width, double y, double sag) =>
        new((-width, y, .5), (-width * .5, y + sag, 4.2), (0, y + sag * 1.2, 3.36), (width * .5, y + sag, 4.2), (width, y, .5));
    /// <summary>
    /// Under(19, 15, 9) gives corners at height 15 and a middle at 15 + 9 = 24, 4.5 thick.
    /// </summary>
    private static Lip Under(double width, double y, double sag = 6, double thick = 4.5) => new((-width, y, .5), (0, y + sag, thick), (width, y, .5));

    private static Part Mouth(Shape shape)
    {
        var part = new Part($"any/mouth/{shape.Name}") { shape.Line.Select(line => Brush(Lips.Line, 1, line.Points)) };
        if (shape.Opening is { } opening)
        {
            // Tongue before teeth, so that the teeth lie in front.
            List<Stroke> inside = [];
            if (shape.Tongue != null) inside.Add(Dab(shape.Tongue, "#f2728b"));
            if (shape.Teeth != null) inside.Add(Dab(shape.Teeth, WHITE));
            // Fill and line share one colour and the line's width is 0; the lips, a part of their
            // own, mark the edge.
            part.Add(Form(opening, "#7d2440", "#7d2440", 0, inside));
        }
        // Must follow the opening, because this tongue lies over its lower edge.
        if (shape.Name == "tongue")
            part.Add(
                [
                    Form("M-10 5C-4 2 6 2 12 5C15 17 12 31 2 31C-9 31 -13 17 -10 5Z", "#f2728b", "#a83250", 2.6,
                        Brush("#d9506e", 1, (1, 8, .5), (1, 17, 3), (1, 24, .5))),
                ]);
        return part;
    }

    /// <summary>
    /// An empty Upper or Lower adds no stroke: "smile" has only a lower lip, "tongue" only an upper
    /// one.
    /// </summary>
    private static Part PlainLips(Shape shape) => new($"any/lips/plain/{shape.Name}")
    {
        shape.Upper.Select(lip => Brush(Lips, 1, lip.Points)),
        shape.Lower.Select(lip => Brush(Lips.Light, .9, lip.Points)),
    };
}
