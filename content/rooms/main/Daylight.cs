/*
 * Paints sunlight, firelight and lantern light for the room. ThroughWindows, FromHearth and
 * FromBalcony add to a drawing the caller hands in, while SunInAir makes one of its own, offered
 * through All. The three floor methods work alike: they take points of a window as it stands in
 * the wall, send them through a local OnFloor that flips, flattens and slants them, and fill the
 * resulting polygon.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Light that falls into the room: on the floor under everything that stands, in the air over the figures.</summary>
static class Daylight
{
    private const int TILE = Walls.TILE, FLOOR = Walls.FLOOR;

    public static Drawing[] All => [SunInAir()];

    /// <summary>Each pane lies on the floor upside down, flattened, and leans with the sun.</summary>
    public static void ThroughWindows(Drawing art, params Arch[] windows)
    {
        foreach (Arch window in windows)
        {
            (double x, double _, double width, double foot) = window;
            // The arch's round part is centred half a width below its top. With top 100, width 120
            // and foot 300, middle is 160, low 210.4 and hub 28.2.
            double middle = window.Top + width * .5, low = middle + (foot - middle) * .36, hub = width * .235, third = width / 6, half = width / 2;
            Pane("#fff2a8", (x - half + 6, low + 7), (x + half - 6, low + 7), (x + half - 6, foot - 4), (x - half + 6, foot - 4));
            foreach ((double left, double right) in new[] { (x - half + 6, x - third - 7), (x - third + 7, x + third - 7), (x + third + 7, x + half - 6) })
                Pane("#fff2a8", (left, middle + 7), (right, middle + 7), (right, low - 7), (left, low - 7));

            (double X, double Y)[] edge = window.Edge(80);
            // Seven panes share the half circle, 25.7 degrees apiece, less 1.6 at either side for
            // the bars: the first runs from 181.6 to about 204.1, the next starts at about 207.3.
            // Walls.Glass must hold at least seven colours.
            for (var i = 0; i < 7; i++)
            {
                double from = 180 + 180 * i / 7.0 + 1.6, to = from + 180 / 7.0 - 3.2;
                IEnumerable<(double X, double Y)> rim = edge.Where(point => point.Y < middle && Direction(point) is var turn && turn >= from && turn <= to);
                // The inner corners run back from the end angle to the start, and the rim then
                // leads forward again. This relies on Edge giving its points in rising angle;
                // otherwise the outline would cross itself.
                Pane(Walls.Glass[i].Mix(White, .12),
                    [Around(x, middle, hub * 1.06, to), Around(x, middle, hub * 1.06, (from + to) / 2), Around(x, middle, hub * 1.06, from), .. rim]);
            }
            Pane("#ffe58a", [.. Enumerable.Range(0, 13).Select(i => Around(x, middle - 5, hub * .92, 180 + i * 15))]);

            // Adding 360 turns the negative angles above the middle into 180 to 360, the range
            // that from and to use.
            double Direction((double X, double Y) point) => Atan2(point.Y - middle, point.X - x) * 180 / PI + 360;

            // Corners are given upright and laid down by OnFloor: a point at the foot lands at
            // FLOOR + 10, one 100 higher lands 66 further down and 36 further right.
            void Pane(Color color, params (double X, double Y)[] corners) => art.Dab(Polygon(5, [.. corners.Select(OnFloor)]), color, .62, 2.5);

            (double, double) OnFloor((double X, double Y) point) =>
                (x + 10 + (point.X - x) * 1.1 + (foot - point.Y) * .36, FLOOR + 10 + (foot - point.Y) * .66);
        }
    }

    private static Drawing SunInAir()
    {
        var art = new Drawing("rooms/main/background/atmospheric_light", TILE, 720, "Shafts of sun and dust, over the figures");
        using Drawing.Scope group = art.Group("shafts");
        // Each shaft is clear at both ends of its gradient, so it has no hard edge at the window
        // or near the floor.
        foreach ((double x, double _, double width, double foot) in Walls.SunWindows)
            art.Dab($"M{x - width * .46} {foot - 40}L{x + width * .46} {foot - 40}L{x + width * .5 + 210} 700L{x - width * .4 + 110} 700Z",
                Blend.Between(x, foot - 60, x + 120, 690, (0, "#fff4c4".Veil(0)), (.3, "#fff4c4".Veil(.2)), (.6, "#fff0c0".Veil(.1)), (1, "#fff0c0".Veil(0))),
                blur: 14);
        var dice = new Dice(3);
        Paint dust = Blend.Round((0, "#fffbe0".Veil(.95)), (.25, "#fff6c8".Veil(.5)), (1, "#fff0b0".Veil(0)));
        for (var i = 0; i < 38; i++)
            art.Dab(Oval(dice.Between(60, TILE - 20), dice.Between(200, 620), dice.Pick(4, 5, 7, 9)), dust, dice.Pick(.5, .75, 1));
        return art;
    }

    /// <summary>The glow of the fire and of the round window.</summary>
    public static void FromHearth(Drawing art)
    {
        art.Dab(Oval(640, 470, 330, 130), Blend.Round((0, "#ffd98a".Veil(.85)), (.4, "#ffb566".Veil(.45)), (1, "#ff9a4a".Veil(0))));
        art.Dab(Oval(640, 462, 150, 46), "#fff0b0", .5, 12);

        // Petals span 40 of their 45 degrees, which leaves a bar of 5 between them. With i % 4
        // opposite petals share a colour.
        for (var i = 0; i < 8; i++)
            art.Dab(Polygon(5, OnFloor(48, i * 45 - 20), OnFloor(86, i * 45 - 20), OnFloor(88, i * 45), OnFloor(86, i * 45 + 20), OnFloor(48, i * 45 + 20)),
                Walls.Glass[i % 4].Mix(White, .2), .42, 2.5);
        art.Dab(Blob([.. Enumerable.Range(0, 12).Select(i => OnFloor(42, i * 30))]), "#fff2b0", .5, 2.5);

        static (double, double) OnFloor(double reach, double turn)
        {
            (double x, double y) = Around(0, 0, reach, turn);
            // The height is turned over: y = 88 lands at FLOOR + 58, and y = -88 lands 88 further
            // down and 52.8 to the right.
            return (Walls.RoundWindow.X + 14 + x * 1.1 + (88 - y) * .3, FLOOR + 58 + (88 - y) * .5);
        }
    }

    /// <summary>Sun through the open arch, and lantern light.</summary>
    public static void FromBalcony(Drawing art)
    {
        Arch open = Walls.Balcony;
        Cast("#fff2b0", .42, 4, open.Grow(-12, up: -30).Edge(60));
        // Railing shadows go over the patch of light, so they follow it. The posts end at 426,
        // inside the lower rail's 420 to 434, and begin where the upper rail stops.
        for (var x = 196; x < 620; x += 33)
            Cast("#b5633c", .28, 2.5, (x - 5, 342), (x - 11, 384), (x - 5, 426), (x + 5, 426), (x + 11, 384), (x + 5, 342));
        foreach ((int top, int foot) in new[] { (322, 342), (420, 434) }) Cast("#b5633c", .28, 2.5, (186, top), (598, top), (598, foot), (186, foot));
        foreach (var lantern in new[] { 812, 1148 })
            art.Dab(Oval(lantern + 16, FLOOR + 34, 120, 34), Blend.Round((0, "#ffe7a0".Veil(.6)), (1, "#ffd98a".Veil(0))));

        void Cast(Color color, double strength, double blur, params (double X, double Y)[] corners) =>
            art.Dab(Polygon(4, [.. corners.Select(OnFloor)]), color, strength, blur);

        (double, double) OnFloor((double X, double Y) point) =>
            (open.X + 6 + (point.X - open.X) * 1.05 + (open.Foot - point.Y) * .5, FLOOR + 2 + (open.Foot - point.Y) * .55);
    }
}
