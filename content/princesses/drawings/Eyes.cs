/*
 * Draws one eye as separate parts to be laid over each other: the white, an iris, a lid with its
 * eye shadow, and lashes. The states open, half, sad, closed and happy each occur in LashLines,
 * Lids and LidShapes and end the part's name, so a new state needs an entry in all three.
 * Coordinates start near the middle of the eye, with the inner corner about x = 30 and the outer
 * about -34.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>
/// The viewer's left eye in its layers: white, iris, lid, lashes. The rig mirrors it for the other side.
/// Each lid has its lashes and its eye shadow, so that all of them close together.
/// </summary>
static class Eyes
{
    public static IEnumerable<Part> All => [White(), .. Irises(), .. Lashes(), .. Lids(), .. Shadows()];

    private static Part White()
    {
        Outline eye = "M-30 6C-31 -16 -17 -35 4 -35C22 -35 31 -19 29 3C27 22 15 34 -2 34C-19 34 -29 24 -30 6Z";
        // The tint takes its colour from the Eye dye and fades out from y = -36 to 2, like a
        // shadow that the upper lid throws on the white.
        return new("any/eye/open") { Form(eye, "#fffdfb", "#fffdfb", 0, Tint(Between(0, -36, 0, 2, (0, Eye.Dark.Veil(.55)), (1, Eye.Dark.Veil(0))))) };
    }

    /// <summary>
    /// The flake is three lines through (-8, -10), each joining a point at radius 11 to the one
    /// opposite, which makes six arms 60 degrees apart.
    /// </summary>
    private static IEnumerable<Part> Irises() =>
    [
        Iris("round", [Dab(Oval(-8.5, -11, 9, 11, 12), WHITE)]), Iris("heart", [Dab(Heart(-8, -9, 12, -12), WHITE)]),
        Iris("star", [Dab(Star(-8, -10, 14, 6.6, -80), WHITE)]),
        Iris("flake", from turn in new[] { 30, 90, 150 }
                      let a = Around(-8, -10, 11, turn)
                      let b = Around(-8, -10, 11, turn + 180)
                      select Line(Straight(b.X, b.Y, a.X, a.Y), 4.4, WHITE)),
    ];

    /// <summary>An iris with a light of its own shape in it.</summary>
    /// <param name="inside">What lies deeper in the eye, in place of the round pupil.</param>
    public static Part Iris(string name, IEnumerable<Stroke> light, params IEnumerable<Stroke> inside)
    {
        var ring = Oval(0, 0, 26.5, 34);
        // Copied to an array because it is asked for its length and then spread: a lazy sequence
        // would otherwise run twice. Empty means the round pupil.
        Stroke[] pupil = [.. inside];
        // The colour lightens downwards but stays dark for the first .35, to y = -32 + 64 * .35 =
        // -9.6. The ring's line comes after the pupil, and the lights come last, so that nothing
        // covers them.
        return new($"any/iris/{name}")
        {
            Form(ring, Eye, Eye, 0,
            [
                Tint(Between(0, -32, 0, 32, (0, Eye.Dark), (.35, Eye.Dark), (.62, Eye), (1, Eye.Light))), Dab(Oval(0, 21, 17, 9.5), Eye.Light, .8),
                .. pupil.Length > 0 ? pupil : [Dab(Oval(0, 1, 12, 16), Eye.Line)], Line(ring, 6, Eye.Line, .85),
            ]),
            light, Dab(Oval(10.5, 14, 4.8), WHITE, .95), Dab(Oval(-11, 14, 2.6), WHITE, .75),
        };
    }

    /// <summary>The edge of a lid, from the inner to the outer corner.</summary>
    /// <param name="IsShut">Lashes point down.</param>
    public sealed record LashLine(string Name, bool IsShut, params (double X, double Y, double Width)[] Line);

    /// <summary>
    /// The third number is the thickness, thin at both corners and thick between them. The y values
    /// make the state: the open edge rises to -35.5, while the closed one hangs down to 24.
    /// </summary>
    public static LashLine[] LashLines { get; } =
    [
        new("open", false, (30, 0, 1.5), (25, -20, 5), (6, -35.5, 7.5), (-15, -29, 9), (-29, -8, 8.5), (-33, 6, 2)),
        new("closed", true, (30, 10, 1), (18, 20, 5), (0, 24, 7), (-20, 19, 7.5), (-34, 7, 2)),
        new("happy", false, (30, 14, 1.5), (20, -3, 6), (0, -14, 8), (-20, -4, 8), (-32, 13, 2)),
        new("half", false, (30, 2, 1.5), (22, -8, 5), (2, -13, 7.5), (-19, -8, 8.5), (-34, 6, 2)),
        new("sad", false, (30, -8, 1.5), (24, -25, 5), (8, -33, 7.5), (-14, -21, 9), (-30, -1, 8), (-35, 10, 2)),
    ];

    private static IEnumerable<Part> Lashes() => LashLines.Select(line => new Part($"any/lash/{line.Name}") { OwnLashes(line) });

    /// <summary>The edge, two long lashes at the outer corner, and a thin line below the eye.</summary>
    public static IEnumerable<Stroke> OwnLashes(LashLine line)
    {
        var lower = Brush(Lash, .6, (-28, 17, .5), (-20, 29, 2.6), (-4, 34, 2.4), (10, 32, .5));
        // Open and closed have two long lashes, the others one; closed and happy leave out the
        // line below. The last arm serves sad and any unknown name, and its new[] gives the switch
        // a type, which the bracket lists lack.
        return
        [
            Brush(Lash, 1, line.Line),
            .. line.Name switch
            {
                "open" => [Brush(Lash, 1, (-24, -20, 7), (-36, -25, 4.5), (-43, -33, .5)), Brush(Lash, 1, (-29, -9, 7), (-40, -12, 4), (-47, -18, .5)), lower],
                "closed" => [Brush(Lash, 1, (-18, 20, 6), (-26, 28, 4), (-30, 35, .5)), Brush(Lash, 1, (-28, 13, 6), (-38, 18, 4), (-44, 24, .5))],
                "happy" => [Brush(Lash, 1, (-23, -2, 6), (-36, -6, 4), (-42, -12, .5))],
                "half" => [Brush(Lash, 1, (-24, -6, 7), (-37, -8, 4.5), (-45, -15, .5)), lower],
                _ => new[] { Brush(Lash, 1, (-26, -8, 7), (-38, -7, 4.5), (-46, -11, .5)), lower },
            },
        ];
    }

    /// <summary>Hides an iris that looks aside, too.</summary>
    private static readonly Outline wholeLid = "M-36 2C-36 -24 -22 -44 2 -44C26 -44 36 -24 36 2C36 26 16 41.5 0 41.5C-16 41.5 -36 26 -36 2Z";

    private static IEnumerable<Part> Lids()
    {
        yield return new("any/lid/open")
        {
            Dab("M-33 4C-31 -17 -17 -33 4 -33C21 -33 30 -19 31 2C37 -20 27 -45 4 -45C-20 -45 -38 -24 -33 4Z", Skin),
            Brush(Skin.Shade, 1, (25, -31, .5), (8, -46, 2.6), (-14, -42, 2.8), (-30, -26, .5)),
        };
        yield return new("any/lid/happy") { Dab(wholeLid, Skin) };
        // The skin comes first and hides the eye; the second dab only shades it, from nothing at y
        // = -8 to .6 at 26, close to the lashes.
        yield return new("any/lid/closed")
        {
            Dab(wholeLid, Skin),
            Dab("M-34 8C-26 20 -14 26 0 26C16 26 27 18 31 8C29 -6 20 -8 0 -8C-18 -8 -31 -6 -34 8Z",
                Between(0, -8, 0, 26, (0, Skin.Shade.Veil(0)), (1, Skin.Shade.Veil(.6)))),
        };
        yield return Lowered("half", "M-34 6C-34 -20 -18 -39 4 -39C25 -39 34 -20 33 2C18 -14 -14 -16 -34 6Z", -3);
        yield return Lowered("sad", "M-35 10C-38 -20 -18 -40 4 -40C25 -40 34 -22 32 -6C26 -26 14 -34 4 -32C-12 -27 -24 -10 -35 10Z", -14);

        // Fills one outline twice, with skin and then with shade that reaches its full .6 at brim.
        // That is a height near the lid's lower edge: -3 for half, and -14 for sad, whose lid ends
        // higher.
        static Part Lowered(string name, Outline lid, double brim) => new($"any/lid/{name}")
        {
            Dab(lid, Skin), Dab(lid, Between(0, -34, 0, brim, (0, Skin.Shade.Veil(0)), (1, Skin.Shade.Veil(.6)))),
        };
    }

    /// <summary>Where eye shadow lies on a lid, from the fold to the lashes.</summary>
    public sealed record Lid(string Name, Outline Outline, double Top, double Brim);

    public static Lid[] LidShapes { get; } =
    [
        new("open", "M-40 0C-43 -28 -24 -53 4 -53C28 -53 42 -30 34 -8C33 -24 20 -36 5 -36C-14 -36 -27 -22 -32 4Z", -50, -28),
        new("half", "M-40 4C-43 -26 -24 -50 4 -50C28 -50 42 -28 34 -2C20 -14 -14 -18 -34 6Z", -48, -4),
        new("sad", "M-42 6C-43 -24 -24 -50 4 -50C28 -50 42 -30 34 -10C28 -28 14 -35 5 -33C-12 -28 -24 -10 -34 8Z", -48, -20),
        new("closed", "M-38 6C-40 -22 -22 -36 4 -36C26 -36 38 -18 33 8C22 22 -14 30 -38 6Z", -34, 18),
        new("happy", "M-36 10C-40 -20 -22 -36 4 -36C28 -36 40 -16 34 12C20 -18 -16 -20 -36 10Z", -34, 0),
    ];

    private static IEnumerable<Part> Shadows() =>
        from lid in LidShapes
        select new Part($"any/eyeshadow/soft/{lid.Name}")
        {
            // Clear at Top and strongest at Brim, next to the lashes: on the closed lid it deepens
            // from y = -34 to 18, on the open one from -50 to -28.
            Dab(lid.Outline, Between(0, lid.Top, 0, lid.Brim, (0, Eyeshadow.Veil(0)), (1, Eyeshadow.Veil(.85)))),
        };
}
