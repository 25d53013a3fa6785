using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>What hair is made of: pointed locks that overlap, plaits, curls, buns. A lock's points are x, y and its width there.</summary>
static class Locks
{
    /// <summary>From the hair's own colour down to that of its tips.</summary>
    public static Paint Flowing(double top = -600, double foot = -250) => Between(0, top, 0, foot, (0, Hair), (.3, Hair), (1, HairTip));

    /// <summary>The same outwards from a point.</summary>
    public static Paint Radiant(double x, double y, double near, double far) => Around(x, y, far, far, (0, Hair), (near / far, Hair), (1, HairTip));

    /// <summary>One lock, shaded along one edge, with a streak of light on the other.</summary>
    /// <param name="shaded">-1: its left edge lies in the shade, 1: its right one.</param>
    public static Stroke Lock(double line, int shaded, Paint paint, params ReadOnlySpan<(double X, double Y, double Width)> points) =>
        Lock(line, shaded, paint, Hair, points);

    public static Stroke Lock(int shaded, Paint paint, params ReadOnlySpan<(double X, double Y, double Width)> points) => Lock(3, shaded, paint, Hair, points);

    /// <param name="tones">The colour whose shade and light it has.</param>
    public static Stroke Lock(double line, int shaded, Paint paint, Dye tones, params ReadOnlySpan<(double X, double Y, double Width)> points)
    {
        List<Stroke> inside = [Brush(tones.Shade, .75, Beside(points, .55 * shaded, .55))];
        var streak = Beside(points, -.38 * shaded, .24);
        streak = streak[(int)(streak.Length * .12)..((int)(streak.Length * .62) + 1)];
        if (streak.Length > 3)
        {
            streak[0].Width = streak[^1].Width = .5;
            inside.Add(Brush(tones.Light, .7, streak));
        }
        return Form(Strand(points), paint, Hair.Line, line, inside);
    }

    /// <summary>The same lock on both sides of her head.</summary>
    public static Stroke[] Pair(double line, Paint paint, params (double X, double Y, double Width)[] right) =>
        [.. Sides.Select(s => Lock(line, s, paint, Mirror(right, s)))];

    public static Stroke[] Pair(Paint paint, params (double X, double Y, double Width)[] right) => Pair(3.4, paint, right);

    public static (double X, double Y, double Width)[] Mirror((double X, double Y, double Width)[] right, int side) =>
    [
        .. right.Select(p => (side * p.X, p.Y, p.Width)),
    ];

    /// <summary>Hair in the shade behind the fringe.</summary>
    public static Stroke Hairline(params ReadOnlySpan<Knot> points) => Form(Blob(points), Hair.Shade, Hair.Line, 3);

    /// <summary>The head of hair behind the neck, seen from the front.</summary>
    public static Stroke Nape(params ReadOnlySpan<Knot> half) => Form(Even(half), Hair.Dark, Hair.Line, 4.5);

    /// <summary>A short one that leaves the neck free.</summary>
    public static Stroke ShortNape() => Nape((0, -604), (70, -592), (112, -548), (121, -470), (108, -410), (70, -372), (0, -372));

    public static Stroke SideNape(params ReadOnlySpan<Knot> points) => Form(Blob(points), Hair.Dark, Hair.Line, 4.5);

    public static Stroke ShortSideNape() => SideNape((0, -600), (70, -588), (114, -540), (124, -460), (108, -400), (60, -378), (0, -400));

    public static Stroke Shine(double opacity, params ReadOnlySpan<(double X, double Y, double Width)> points) => Brush(Hair.Light, opacity, points);
    public static Stroke Furrow(double opacity, params ReadOnlySpan<(double X, double Y, double Width)> points) => Brush(Hair.Line, opacity, points);

    /// <summary>The top of the head with its outline, which thins out where the locks below take over.</summary>
    /// <param name="parting">Where the hair parts.</param>
    /// <param name="rise">How much higher than usual it stands.</param>
    public static Stroke[] Top(Paint paint, double parting = 0, double rise = 0)
    {
        Knot[] outline =
        [
            Corner(-122, -508), (-118, -540), (-96, -581 - rise * .6), (-54, -608 - rise), (0, -616 - rise * .8),
            (54, -608 - rise), (96, -581 - rise * .6), (118, -540), Corner(122, -508),
        ];
        return Top(paint, outline, [.. outline, (104, -546), (76, -574), (30, -594), Corner(parting, -598 - rise * .8), (-30, -594), (-76, -574), (-104, -546)],
            Sides.Select(s => Shine(.8, (s * 24, -603 - rise, .5), (s * 66, -596 - rise * .8, 8), (s * 104, -556 - rise * .4, .5))), .12);
    }

    public static Stroke[] SideTop(Paint paint, double rise = 0)
    {
        Knot[] outline =
        [
            Corner(-116, -516), (-109, -550), (-94, -576 - rise * .4), (-50, -602 - rise), (6, -614 - rise), (66, -598 - rise * .8), (110, -556 - rise * .3),
            Corner(125, -508),
        ];
        return Top(paint, outline, [.. outline, (104, -540), (76, -570), (20, -592), Corner(-78, -584), (-104, -552)],
            [Shine(.8, (-20, -600 - rise, .5), (30, -600 - rise, 8), (80, -570 - rise * .6, .5))], .12);
    }

    public static Stroke[] Top(Paint paint, Knot[] outline, Knot[] form, IEnumerable<Stroke> shine, double light)
    {
        var rim = outline.Select((knot, i) => (knot.X, knot.Y, Min(i, outline.Length - 1 - i) switch { 0 => .5, 1 => 8.1, _ => 9 }));
        return [Brush(Hair.Line, 1, [.. rim]), Form(Blob(form), paint, paint, 0, [Tint(Hair.Light, light), .. shine])];
    }

    private static readonly Knot[] sideHairline =
    [
        (-98, -536), (-62, -556), (0, -548), (42, -522), (58, -484), (64, -464), (78, -478), (92, -462), (88, -436), (70, -404),
    ];

    /// <summary>From the side: hair drawn back to one point. The ear shows.</summary>
    public static Stroke BrushedBack(Paint paint, double toX, double toY) => Form(
        Blob([.. sideHairline, (96, -396), (122, -440), (128, -500), (110, -560), (60, -602), (0, -612), (-56, -600), (-94, -572), (-108, -546)]), paint,
        Hair.Line, 4.5,
        [
            Tint(Between(-60, -560, 120, -440, (0, Hair.Light.Veil(.25)), (.5, Hair.Veil(0)), (1, Hair.Shade.Veil(.9)))),
            .. from root in Places((-86, -556), (-40, -552), (6, -544), (40, -520), (60, -480), (92, -440), (84, -404))
               select Furrow(.4, (root.X, root.Y, .5), ((root.X + toX) / 2 + 8, (root.Y + toY) / 2 - 10, 4), (toX, toY, .5)),
            Shine(.8, (-50, -578, .5), (0, -586, 9), (56, -570, .5)), Shine(.6, (-10, -562, .5), (30, -556, 7), (70, -545, .5)),
        ]);

    /// <summary>What the hair in front casts on the face: its shapes a little lower, cut to the head.</summary>
    public static Part Shadow(string view, string style, IEnumerable<Stroke> hair, double drop = 13) => new($"{view}/hair-shade/{style}")
    {
        On(view == "front" ? Faces.Front : Faces.Side, .42, hair.Select(stroke => stroke.Silhouette(Skin.Dark, drop))),
    };

    /// <summary>A heap of round curls, each lit from above, with one outline.</summary>
    public static Stroke Curls(double line, params (double X, double Y, double Size)[] curls) => Form(
        curls.Aggregate(new Outline(), (edge, curl) => edge + Oval(curl.X, curl.Y, curl.Size)), Hair, line,
        curls.SelectMany<(double X, double Y, double Size), Stroke>(curl =>
        {
            var (x, y, r) = curl;
            return
            [
                Dab(Oval(x, y, r), Around(x - r * .25, y - r * .35, r * 1.3, r * 1.3, (0, Hair.Light.Veil(.95)), (.5, Hair.Veil(.6)), (1, HairTip.Veil(.95)))),
                Line($"M{x - r * .55} {y + r * .3}C{x - r * .3} {y + r * .75} {x + r * .4} {y + r * .7} {x + r * .5} {y + r * .1}", 3, Hair.Shade, .8),
                Glint(x - r * .3, y - r * .42, r * .28, r * .17, -25, .75),
            ];
        }));

    public static Stroke Curls(params (double X, double Y, double Size)[] curls) => Curls(4.2, curls);

    /// <summary>Curls all round a point, large and small in turn.</summary>
    public static (double X, double Y, double Size)[] Ring(double x, double y, double radius, int count, double size, double turn = 0) =>
        [.. from i in Enumerable.Range(0, count)
            let at = Around(x, y, radius, turn + 360.0 / count * i)
            select (at.X, at.Y, size * (i % 2 == 1 ? 1 : 1.12))];

    /// <summary>A braid from top to bottom, with a tuft at its end.</summary>
    public static IEnumerable<Stroke> Plait(double width, Dye ribbon, params ReadOnlySpan<(double X, double Y)> way)
    {
        var points = new (double X, double Y, double Width)[way.Length];
        for (var i = 0; i < way.Length; i++) points[i] = (way[i].X, way[i].Y, 0);
        var line = Fine(points, 6);
        var lengths = new double[line.Length];
        for (var i = 1; i < line.Length; i++) lengths[i] = lengths[i - 1] + Sqrt(Pow(line[i].X - line[i - 1].X, 2) + Pow(line[i].Y - line[i - 1].Y, 2));
        var step = width * .62;
        var count = (int)(lengths[^1] / step);
        var paint = Flowing();
        List<Stroke> plait = [];

        double w = width;
        var end = At(lengths[^1]);
        plait.Add(Form(Blob(end(-.2 * w, 0), end(-.42 * w, .5 * w), Corner(end(-.2 * w, .95 * w)), end(-.02 * w, .7 * w), Corner(end(.1 * w, 1.15 * w)),
            end(.36 * w, .6 * w), end(.2 * w, 0)), paint, Hair.Line, 3.4,
            Brush(Hair.Shade, .8, end.Thick(0, 0, .5), end.Thick(.08 * w, .5 * w, w * .14), end.Thick(.1 * w, w, .5))));

        // from below, so that each pair of strands lies over the next one
        for (var i = count; i >= 0; i--)
        {
            var at = At(Min(i * step, lengths[^1]));
            w = width * (1 - .25 * i / count);
            foreach (var s in i % 2 == 1 ? new[] { 1, -1 } : [-1, 1])
                plait.Add(Form(Blob(at(s * .08 * w, .46 * w), at(s * .5 * w, .12 * w), at(s * .5 * w, -.28 * w), at(s * .18 * w, -.42 * w),
                    at(s * -.16 * w, -.1 * w)), paint, Hair.Line, 3.2,
                    Brush(Hair.Shade, .8, at.Thick(s * .1 * w, .4 * w, .5), at.Thick(s * .42 * w, .08 * w, w * .2), at.Thick(s * .5 * w, -.2 * w, .5)),
                    Brush(Hair.Light, .8, at.Thick(s * .02 * w, .12 * w, .5), at.Thick(s * .22 * w, -.12 * w, w * .13), at.Thick(s * .3 * w, -.3 * w, .5))));
        }
        var (x, y) = end(0, 0);
        var turn = Atan2(end(1, 0).Y - y, end(1, 0).X - x) * 180 / PI;
        return [.. plait, Form(Oval(x, y, width * .34, width * .2, turn), ribbon, 3)];

        // a place across and down the plait, that far from its beginning
        Func<double, double, (double X, double Y)> At(double distance)
        {
            var i = Array.FindIndex(lengths, 1, length => length >= distance);
            if (i < 0) i = line.Length - 1;
            var (a, b) = (line[i - 1], line[i]);
            var share = (distance - lengths[i - 1]) / (lengths[i] - lengths[i - 1]);
            return Along(a.X + (b.X - a.X) * share, a.Y + (b.Y - a.Y) * share, Atan2(b.Y - a.Y, b.X - a.X) * 180 / PI - 90);
        }
    }

    public static Stroke Bun(double x, double y, double r, Paint paint) => Form(Oval(x, y, r), paint, Hair.Line, 4.2,
        Tint(Around(x - r * .3, y - r * .4, r * 1.5, r * 1.5, (0, Hair.Light.Veil(.7)), (.5, Hair.Veil(0)), (1, Hair.Shade))),
        Furrow(.55, (x + r * .1, y + r * .1, .5), (x - r * .4, y + r * .2, 3.4), (x - r * .3, y - r * .5, 4), (x + r * .4, y - r * .5, 4),
            (x + r * .65, y + r * .1, 4), (x + r * .2, y + r * .7, 4), (x - r * .6, y + r * .6, .5)),
        Glint(x - r * .38, y - r * .5, r * .26, r * .15, -35, .6));

    /// <summary>A corkscrew curl that hangs from a point; from below, so that each turn lies over the next one.</summary>
    /// <param name="taper">By how much each turn is smaller than the one above.</param>
    public static IEnumerable<Stroke> Ringlet(double x, double top, int turns, double size, Paint paint, int side, double taper = .09) =>
        from i in Enumerable.Range(0, turns).Reverse()
        let y = top + i * size * 1.15
        let r = size * (1 - taper * i)
        select Form(Blob((x - side * r, y - r * .2), (x - side * r * .2, y - r * .75), (x + side * r, y - r * .45), (x + side * r * .9, y + r * .35),
            (x, y + r * .85), (x - side * r * .9, y + r * .5)), paint, Hair.Line, 3.4,
            Brush(Hair.Shade, .85, (x - side * r * .9, y + r * .5, .5), (x + side * r * .1, y + r * .45, r * .36), (x + side * r, y - r * .2, .5)),
            Brush(Hair.Light, .9, (x - side * r * .7, y - r * .1, .5), (x, y - r * .32, r * .3), (x + side * r * .7, y - r * .3, .5)));
}
