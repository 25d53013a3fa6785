/*
 * Draws the bar and everything that lies on it as separate pictures meant to be stacked: eight
 * highlight frames, the ordinary disc with its outline, Play in two sizes with glow and shine, and
 * a waiting ring. The pictures agree through numbers rather than through calls. The highlight
 * takes its width from LEFT and WIDTH and its colours from violet like the bar, the outline
 * repeats the disc's centre, and the shine repeats the measures of the big Play.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The title menu's bar at the right edge of the screen.</summary>
static class MenuBar
{
    /// <summary>
    /// The coloured part is 160 - 24 = 136 wide; the 24 on the left are room for the shadow.
    /// </summary>
    private const double LEFT = 24, WIDTH = 160;
    private static readonly (double, Color)[] violet = [(0, "#8f5fd6"), (.45, "#7545ba"), (1, "#532b92")];

    public static Drawing[] All => [Bar(), .. Enumerable.Range(0, 8).Select(Highlight), Disc(), Play(big: true), Play(big: false), PlayGlow(), PlayShine(), Outline(), WaitingRing()];

    private static Drawing Bar()
    {
        var art = new Drawing("ui/nav-bar", WIDTH, 720);
        // Runs 20 past the top and the bottom, so the soft ends of the blur fall outside the
        // picture and the shadow stays even along the whole bar.
        art.Dab($"M{LEFT} -20H{WIDTH}V740H{LEFT}Z", "#2f1048", .45, 8);
        art.Dab($"M{LEFT} 0H{WIDTH}V720H{LEFT}Z", Blend.Between(LEFT, 0, WIDTH, 0, violet));
        art.Cord($"M{LEFT} 0V720", 4, "#ffd56e", 7, "#7a3a2c");
        return art;
    }

    /// <summary>Frame 0 swells round Play, frame 7 hugs an ordinary button; the ends melt into the bar.</summary>
    private static Drawing Highlight(int frame)
    {
        // Here edge is 300 - 136 = 164, so the part from there to the right is as wide as the
        // bar's and the gradient matches it. The swell reaches from y = 8 to 432.
        const double width = 300, height = 440, edge = width - (WIDTH - LEFT), middle = height / 2, half = 212;
        var art = new Drawing($"ui/nav-highlight-{frame}", width, height);
        // Frames run from 0 to 7, so the 8 in All and this divisor belong together.
        var t = frame / 7.0;
        // Eases the steps at both ends: frame 1 comes to about .055 instead of .143, while 0 and 1
        // stay as they are.
        t = t * t * (3 - 2 * t);

        Shape Swell(double inwards)
        {
            // The tip stands 104 left of the edge in frame 0 and 30 in frame 7. Only the tip
            // follows inwards; the ends stay on the edge.
            double tip = edge - 104 + 74 * t + inwards, shoulder = half * (.46 + .1 * t), neck = half * (.6 - .06 * t);
            // The outer control points lie straight above or below the ends and the inner ones
            // straight above or below the tip. So the curve leaves the edge upright, without a
            // corner, and its halves meet smoothly.
            return $"M{edge} {middle - half}C{edge} {middle - shoulder} {tip} {middle - neck} {tip} {middle}" +
                   $"C{tip} {middle + neck} {edge} {middle + shoulder} {edge} {middle + half}";
        }
        // Goes on from the curve's end at (164, 432), out to the right side and back up, which
        // closes the body.
        Shape body = Swell(0) + $"H{width}V{middle - half}Z";
        art.Dab(Swell(0) + "Z", "#2f1048", .45, 8);
        art.Dab(body, Blend.Between(edge, 0, width, 0, violet));
        // Keeps the pink light and the shine within the body; both are painted larger than it or
        // up to its rim.
        using (art.Inside(body))
        {
            art.Dab($"M0 0H{width}V{height}H0Z",
                Blend.Around(edge + 16, middle, 190 - 50 * t, 205 - 60 * t, (0, "#ff9fc4"), (.45, "#f0609f".Veil(.95)), (1, "#f0609f".Veil(0))));
            Color shine = "#ffe3f0";
            art.Line(Swell(6), 4,
                Blend.Between(0, middle - half, 0, middle + half, (0, shine.Veil(0)), (.3, shine.Veil(.9)), (.7, shine.Veil(.9)), (1, shine.Veil(0))), blur: .8);
        }
        // cut level, so that the line goes on in the bar's own
        using (art.Inside($"M0 {middle - half}H{width}V{middle + half}H0Z")) art.Cord(Swell(0), 4, "#ffd56e", 7, "#7a3a2c");
        return art;
    }

    private static Drawing Disc()
    {
        var art = new Drawing("ui/nav-disc", 108, 112, "Ordinary button of the bar; tinted");
        // The shadow lies 6 below the disc, which is why the picture is 4 higher than wide.
        art.Dab(Oval(54, 58, 45), "#2f1048", .45, 4);
        art.Form(Oval(54, 52, 45), new(White) { Sun = 0, Dusk = .12 }, 4, "#4a2380",
            Gloss(Oval(44, 30, 26, 14), 1, 5), Shade(Oval(64, 92, 46, 22), .75, 9, "#c9a6e0"));
        return art;
    }

    private static Drawing Play(bool big)
    {
        // Big gives a picture 220 wide with its centre at 110, small one 118 wide with its centre
        // at 59. The small radius equals the disc's 45, but the disc's centre is at 54.
        double radius = big ? 84 : 45, margin = big ? 26 : 14, size = 2 * (radius + margin), c = size / 2;
        var art = new Drawing($"ui/nav-play-{(big ? "big" : "small")}", size, size + 8);
        art.Dab(Oval(c, c + 10, radius), "#2f1048", .45, 5);
        art.Flat(Oval(c, c + (big ? 8 : 6), radius), "#b04a1c", 4.5, "#6a2430");
        art.Form(Oval(c, c, radius), "#ffc93c", 4.5, "#6a2430",
            Glint(Oval(c, c, radius - 3), 5, .9, 1.5, "#fff6c0"),
            Shade(Oval(c + radius * .3, c + radius * .8, radius * .8, radius * .4), .6, radius * .12, "#f27a2c"));

        var r = radius * .78;
        art.Form(Oval(c, c, r), new("#2fc2a4") { Sun = .4, Dusk = .3 }, 3.6, "#0f5a64",
            Gloss(Oval(c, c - r * .52, r * .62, r * .28), .7, radius * .035), Dab(Oval(c, c + r * .95, r * .8, r * .4), "#9affd0", .5, radius * .1));
        // Reaches .52 r to the right but only .3 r to the left, which brings the triangle's centre
        // of mass almost onto c.
        Shape arrow = Polygon(r * .17, (c - r * .3, c - r * .46), (c + r * .52, c), (c - r * .3, c + r * .46));
        using (art.Place(0, r * .09)) using (art.Fade(.45)) art.Flat(arrow, "#0f5a64", r * .1, "#0f5a64");
        art.Flat(arrow, "#fffaf0", r * .1, "#fffaf0");
        // Twelve beads, from 15 to 345 degrees; for the small one the condition fails at once and
        // none are drawn.
        for (var turn = 15; big && turn < 360; turn += 30)
        {
            (double x, double y) = Around(c, c, radius * .89, turn);
            art.Flat(Oval(x, y, 3.4), "#fffbe0", 1.8, "#c9702a");
        }
        return art;
    }

    private static Drawing PlayGlow()
    {
        var art = new Drawing("ui/nav-play-glow", 300, 300);
        art.Dab(Oval(150, 150, 148), Blend.Round((0, "#fff6b8".Veil(.95)), (.5, "#ffe48a".Veil(.6)), (1, "#ffd56e".Veil(0))));
        return art;
    }

    /// <summary>A gleam that runs round the golden rim.</summary>
    private static Drawing PlayShine()
    {
        // Same size and centre as the big Play. The band from 68.5 to 81 lies within its golden
        // rim, which runs from 84 x .78 = 65.5 to 84.
        const double size = 220, middle = size / 2, inner = 68.5, outer = 81, length = 96;
        var art = new Drawing("ui/nav-play-shine", size, size);
        (double startX, double startY) = Around(middle, middle, outer, 0);
        (double endX, double endY) = Around(middle, middle, outer, length);
        (double backX, double backY) = Around(middle, middle, inner, length);
        (double homeX, double homeY) = Around(middle, middle, inner, 0);
        Color gleam = "#fffbe0";
        // Out along the outer arc, back along the inner one, hence the opposite sweep flags. The
        // large-arc flags are 0, so length must stay below 180 degrees.
        art.Dab($"M{startX} {startY}A{outer} {outer} 0 0 1 {endX} {endY}L{backX} {backY}A{inner} {inner} 0 0 0 {homeX} {homeY}Z",
            Blend.Between(startX, startY, endX, endY, (0, gleam.Veil(0)), (.7, gleam.Veil(.85)), (1, gleam.Veil(0))));
        return art;
    }

    /// <summary>Round an ordinary button that has news.</summary>
    private static Drawing Outline()
    {
        var art = new Drawing("ui/nav-outline", 108, 112);
        // A wide soft ring under the crisp one; both share the disc's centre and lie just outside
        // its radius of 45.
        art.Line(Oval(54, 52, 48.5), 8, "#ffe48a", .8, 2);
        art.Line(Oval(54, 52, 48), 5, "#ffc93c");
        return art;
    }

    /// <summary>A rainbow that closes upon itself; it turns while a page is on its way.</summary>
    private static Drawing WaitingRing()
    {
        const double size = 224, middle = size / 2, radius = 101;
        const int parts = 72;
        Color[] colors = ["#ff7fb4", "#ffc93c", "#4fd0bc", "#8f7cf0"];
        var art = new Drawing("ui/waiting-ring", size, size);
        // Laid first and wider than the colours, so it shows as a dark edge on both sides.
        art.Line(Oval(middle, middle, radius), 15, "#4a2380");
        for (var i = 0; i < parts; i++)
        {
            // The whole part picks a colour, the rest mixes in the next: i = 63 gives 3.5, halfway
            // from the fourth colour back to the first. The remainder in the next line is what
            // closes the ring, and the cast prevents a division in whole numbers.
            double place = i * (double)colors.Length / parts;
            Color color = colors[(int)place].Mix(colors[((int)place + 1) % colors.Length], place % 1);
            ((double x, double y), (double toX, double toY)) = (Around(middle, middle, radius, i * 360.0 / parts), Around(middle, middle, radius, (i + 1) * 360.0 / parts));
            art.Line($"M{x} {y}L{toX} {toY}", 9, color);
        }
        return art;
    }
}
