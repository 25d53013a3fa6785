/*
 * Paints the floor strip along the bottom of 720-high tiles for the main room. All pairs a ground
 * painter with a light painter, and Floor runs them inside one clip in a fixed order: ground,
 * brass strips, shading, light. Boards and Tiles lay their grounds here, while the carpet and the
 * lights come from other classes that draw in the same tile coordinates.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The floors of the main room, each with the light that falls on it. They go on across the ends of their tiles.</summary>
static class Floors
{
    private const int TILE = Walls.TILE, FLOOR = Walls.FLOOR;

    private static readonly Color[]
        honey = ["#f2b070", "#eaa261", "#f7bd7f", "#e79a5c", "#f3b377", "#fbc68a"],
        chestnut = ["#d98f63", "#cf8259", "#e29b6c", "#c87a57", "#dc9468", "#e8a677"];

    /// <summary>
    /// Reading this paints the whole set anew. The three honey floors share palette and seed and
    /// have no sills, so their boards run on from one tile to the next.
    /// </summary>
    public static Drawing[] All =>
    [
        Floor("tile1", "Honey boards in the sun", art => Boards(art, honey), art => Daylight.ThroughWindows(art, Walls.SunWindows), hasSill: false),
        Floor("tile2", "Honey boards before the hearth", art => Boards(art, honey), Daylight.FromHearth, hasSill: false),
        Floor("tile7", "Honey boards behind the balcony", art => Boards(art, honey), Daylight.FromBalcony, hasSill: false),
        Floor("tile8", "Chestnut boards in the library", art => Boards(art, chestnut), art => Daylight.ThroughWindows(art, Library.Window)),
        Floor("tile9", "Clay tiles in the winter garden", art => Tiles(art, 128, "#f6bd98", "#fbe3c4", "#f2ac88"), art => Daylight.ThroughWindows(art, WinterGarden.Windows)),
        Floor("tile10", "Mint and cream tiles in the bath", art => Tiles(art, 80, "#a9e2d6", "#fdf0dd", "#bdeade"), Bath.Light),
        Floor("tile13", "Soft carpet under the stars", NightNursery.Carpet, NightNursery.Light),
        Floor("tile14", "Marble in the hall of stairs", art => Tiles(art, 128, "#fbdccf", "#f3b6bd", "#fff0e0"), StairHall.Light),
    ];

    private static Drawing Floor(string member, string title, Action<Drawing> ground, Action<Drawing> light, bool hasSill = true)
    {
        // The clip below lasts until the return, so ground and light may paint past the floor's
        // edges. The light goes last, or the two shading bands would dull it.
        var art = new Drawing(Walls.FOLDER + member, TILE, 720, title);
        using Drawing.Scope trimmed = art.Inside($"M0 {FLOOR}H{TILE}V720H0Z");
        ground(art);
        if (hasSill)
            foreach (int end in new[] { 0, TILE }) Sill(art, end);
        art.Dab($"M0 {FLOOR}H{TILE}V{FLOOR + 60}H0Z", Blend.Down((0, "#6a2458".Veil(.55)), (.4, "#6a2458".Veil(.2)), (1, "#6a2458".Veil(0))));
        art.Dab($"M0 560H{TILE}V720H0Z", Blend.Down((0, "#a03a3c".Veil(0)), (1, "#a03a3c".Veil(.3))));
        light(art);
        return art;
    }

    /// <summary>Half of a brass strip, where another floor begins.</summary>
    private static void Sill(Drawing art, int end)
    {
        art.Dab($"M{end - 15} {FLOOR}H{end + 15}V720H{end - 15}Z", "#5b2350", .3, 3);
        // The strip is centred on the tile's end, so the clip keeps 9 of its 18 units and the
        // neighbour's half carries on the same blend.
        art.Dab($"M{end - 9} {FLOOR}H{end + 9}V720H{end - 9}Z", Blend.Between(end - 9, 0, end + 9, 0, (0, "#b5633c"), (.25, "#ffe9a8"), (.7, "#f0ac4a"), (1, "#a8502f")));
    }

    /// <summary>They grow wider towards the viewer.</summary>
    private static void Boards(Drawing art, Color[] wood)
    {
        art.Dab($"M0 {FLOOR}H{TILE}V720H0Z", wood[3].Mix("#a8483c", .35));
        var dice = new Dice(5);
        for (double y = FLOOR, height = 19; y < 722; y += height, height *= 1.085)
        {
            // The row's cuts run from first to first + TILE, exactly one tile long, so the pattern
            // closes on itself.
            var first = dice.Between(0, 200);
            List<int> cuts = [first];
            while (cuts[^1] - first < TILE - 240) cuts.Add(cuts[^1] + dice.Between(190, 380));
            // The loop can step past the end or leave a stub. A last cut with under 150 left is
            // dropped, and the board before it grows to less than 380 + 150 = 530.
            if (first + TILE - cuts[^1] < 150) cuts.RemoveAt(cuts.Count - 1);
            cuts.Add(first + TILE);
            foreach ((int from, int to) in cuts.Zip(cuts.Skip(1))) Board(from, to, y, height);
        }

        void Board(double from, double to, double y, double height)
        {
            // Colour and grain are rolled before the copies are drawn: a board crossing the right
            // end returns at the left, moved by TILE, and both parts must match.
            Color color = dice.Pick(wood);
            double grain = dice.Share(), length = to - from;
            foreach (var shift in new[] { 0, -TILE })
            {
                double x = from + shift, veinY = y + height * (.35 + .3 * grain);
                if (x + length <= 0 || x >= TILE) continue;
                art.Dab(Box(x + 1, y + 1, length - 2, height - 2, 3.5),
                    Blend.Down((0, color.Mix("#fff0c0", .35)), (.25, color), (1, color.Mix("#a8483c", .2))));
                // Heights begin 19, 20.6, 22.4, so the two farthest rows get no vein.
                if (height > 22)
                    art.Line($"M{x + 24} {veinY}Q{x + length * .4} {veinY - 4 + 8 * grain} {x + length * (.45 + .4 * grain)} {veinY + 1}",
                        1.6, "#b5633c", .35);
            }
        }
    }

    /// <summary>Two colours in turn, some of the first a little lighter.</summary>
    private static void Tiles(Drawing art, int width, Color first, Color second, Color lighter)
    {
        art.Dab($"M0 {FLOOR}H{TILE}V720H0Z", first.Mix("#8a4a78", .45));
        var dice = new Dice(width);
        int row = 0;
        // The width has to divide TILE evenly: whole-number division drops a remainder and would
        // leave bare ground at the right. A width of 128 starts with rows about 30.5 high, each
        // 14% higher than the last.
        for (double y = FLOOR, height = width / 4.2; y < 722; y += height, height *= 1 + width / 900.0, row++)
            for (int i = 0; i < TILE / width; i++)
            {
                Color color = (i + row) % 2 == 0 ? dice.Pick(first, first, lighter) : second;
                art.Dab(Box(i * width + 1, y + 1, width - 2, height - 2, 4), Blend.Slant(0, 0, .8, 1, (0, color.Mix(White, .4)), (.35, color), (1, color.Mix("#b5637c", .16))));
            }
    }
}
