/*
 * Paints the scenery of the ranch as separate layers: sky, hills, three stretches with buildings,
 * trees and water, the meadow, the fence and a piece that closes the row. The layers other than
 * End are one TILE wide and are made to be set side by side, so whatever touches an edge has to go
 * on at the opposite one. The small painters for trees, well, mill and boathouse work on the
 * drawing handed to them, with their foot at the given point. Within a layer, things are painted
 * from far to near, and those nearer stand lower. Scattered things come from seeded dice and so
 * stay the same from run to run.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The ranch in tiles: sky, hills, one stretch after the other, then the meadow and its fence in front of their feet.</summary>
static class Ranch
{
    /// <summary>
    /// Taken from Landscape, so that the width of the layers and the helpers that carry things
    /// across the seam agree.
    /// </summary>
    private const int TILE = Landscape.TILE;

    public static Drawing[] All => [Sky(), Hills(), Stables(), Orchard(), Lake(), Meadow(), Fence(), End()];

    private static Drawing Sky()
    {
        var art = new Drawing("ranch/scenery/sky", TILE, 720);
        art.Air((0, "#43aee8"), (.22, "#8ad6f0"), (.4, "#d4f0ec"), (.52, "#fff0cc"), (.64, "#ffd8c0"));
        art.SoftAcross(330, 300, 420, 240, "#fff6c8", .95);
        // Across gives the places to paint a cloud at, so that one near an edge, like the one at
        // 1270, can go on at the other side of the tile.
        foreach ((int x, int y, double size) in new[] { (120, 110, 1), (430, 190, .7), (760, 90, .85), (1060, 180, 1.15), (1270, 70, .5) })
            foreach (var at in Landscape.Across(x, 180)) art.Cloud(at, y, size);
        return art;
    }

    private static Drawing Hills()
    {
        var art = new Drawing("ranch/scenery/hills", TILE, 720);
        art.Hill(306, [(26, 2, 0), (12, 3, 1.3)], "#a99ce8", "#f2d2e6", 110);
        art.Hill(342, [(14, 1, 2), (9, 4, 0)], "#86c6dc", "#c6ecd6", 90);
        // Castle and trees come between the second and the third range. The third is painted over
        // them and hides their feet wherever its ridge rises above them.
        new Castle(art, haze: .2).Draw(860, 356, .42);
        foreach ((int x, int y, double size, string? color) in new[]
        {
            (60, 362, .7, "#6fc0a0"), (96, 366, .85, "#ffa9bc"), (138, 364, .7, "#7fcfa0"), (330, 368, .8, "#7fcfa0"), (372, 370, .7, "#ffc59a"), (560, 366, .9, "#6fc0a0"),
            (602, 368, .7, "#ffa9bc"), (1010, 366, .8, "#7fcfa0"), (1050, 368, .95, "#6fc0a0"), (1200, 364, .8, "#ffc59a"),
        })
            art.Tree(x, y, size, color);
        art.Hill(372, [(8, 2, .4), (5, 3, 2)], "#97dd92", "#74cc98", 80, "#f6ffb8");
        // fields with furrows
        foreach ((int x, int width, string? color) in new[] { (180, 150, "#f3dc8c"), (690, 180, "#c8e88a"), (1130, 130, "#ffc9a8") })
            using (art.Inside(Oval(x, 404, width, 22)))
            {
                art.Dab(Oval(x, 404, width, 22), color, .85);
                // Twenty-five furrows, 13 apart at the top and 26 apart at the bottom, so they
                // seem to run into the distance. They go from 380 to 430, past the field's 382 to
                // 426, and the clip hides their ends.
                for (var i = -12; i < 13; i++) art.Line($"M{x + i * 13} 380L{x + i * 26} 430", 2.6, "#8fbf78", .5);
            }
        return art;
    }

    /// <summary>Home of the horses, with a windmill.</summary>
    private static Drawing Stables()
    {
        var art = new Drawing("ranch/scenery/stretch-stables", TILE, 720);
        // Building paints straight onto this drawing, so its calls and those on art share one
        // order of depth. The trees come first and stand behind the house.
        var paint = new Building(art);
        foreach ((int x, double size, string? color) in new[] { (40, 1.5, "#5fbf95"), (104, 1.2, "#7fcf8c"), (880, 1.5, "#6fc88c"), (1200, 1.6, "#5fbf95"), (1130, 1.2, "#ffb07a") }) art.Tree(x, 446, size, color);
        Windmill(art, 1010, 446);
        paint.House(470, 446, 430, 122, 104, "#ff86ab", "#fff0dc");
        // The doors stand 152 to either side of the gate at 470, which is also the middle of the
        // house.
        foreach (var x in new[] { 318, 622 }) paint.StableDoor(x, 446, 84, 92);
        paint.Gate(470, 446, 104, 118);
        // The towers stand 238 from the middle while the house ends at 215, so they cover its
        // corners. They must be painted after the house.
        paint.Tower(232, 446, 66, 176, "#9a7cf0");
        paint.Tower(708, 446, 66, 176, "#6fa8f5");
        foreach ((int x, int y, double size) in new[] { (780, 446, 1), (838, 448, .9), (808, 414, .8) }) HayRoll(art, x, y, size);
        art.Bush(160, 452, 1, "#55bd8a", "#ff9dba");
        art.Bush(394, 452, .55, "#55bd8a", "#fff0f0");
        art.Bush(548, 452, .55, "#55bd8a", "#ffc59a");
        return art;
    }

    private static Drawing Orchard()
    {
        var art = new Drawing("ranch/scenery/stretch-orchard", TILE, 720);
        foreach ((int x, double size) in new[] { (90, .85), (290, .95), (1000, .9), (1200, .85) }) AppleTree(art, x, 446, size);
        // The front row stands 6 lower than the one above and is painted later, so its crowns
        // overlap those behind.
        foreach ((int x, double size) in new[] { (190, 1.1), (400, 1.05), (900, 1.1), (1104, 1.1) }) AppleTree(art, x, 452, size);
        // egg-shaped beehives
        foreach ((int x, string? color) in new[] { (540, "#ffd27a"), (604, "#ffb98a"), (668, "#ffe0a0") })
        {
            art.Soft(x + 6, 448, 40, 8, "#1f6f6a", .5);
            art.Dab(Box(x - 25, 432, 50, 14, 4), "#b87a5a");
            Color straw = color;
            // Four bands, 14 apart. The control point of each lies 8 below its ends, so the bands
            // sag and the hive looks round.
            art.Form(Egg(x, 366, 50, 68), straw, 1.6, Line($"M{x - 30} 384Q{x} 392 {x + 30} 384M{x - 30} 398Q{x} 406 {x + 30} 398M{x - 30} 412Q{x} 420 {x + 30} 412M{x - 30} 426Q{x} 434 {x + 30} 426", 2.6, "#c98a4a", .6), Gloss(Oval(x - 10, 386, 6, 9), .8));
            art.Dab(Oval(x, 418, 7, 8), "#6d3f4a");
        }
        Well(art, 772, 450);
        foreach ((int x, string? petals) in new[] { (480, "#fff0f0"), (720, "#ff9dba"), (830, "#ffc59a") }) art.Bush(x, 454, .8, "#63c487", petals);
        return art;
    }

    private static Drawing Lake()
    {
        var art = new Drawing("ranch/scenery/stretch-lake", TILE, 720);
        // The radii shrink by 14 while the lines are 14.5 wide, so no gap opens between two
        // colours. The feet of the bows end at y 420, where the water painted later covers them.
        foreach ((int reach, string? color) in new[] { (238, "#ff9cb4"), (224, "#ffc48a"), (210, "#fff0a8"), (196, "#a8f0cc"), (182, "#9cc8ff") })
            art.Line($"M{640 - reach} 420A{reach} {reach} 0 0 1 {640 + reach} 420", 14.5, color, .5);
        foreach ((int x, double size, string? color) in new[] { (60, 1.5, "#6fc88c"), (126, 1.2, "#ffa9bc"), (1150, 1.4, "#5fbf95"), (1214, 1.6, "#6fc88c") }) art.Tree(x, 440, size, color);
        art.Dab("M180 440C240 400 420 384 640 384C880 384 1040 402 1110 440V470H180Z", Blend.Between(0, 384, 0, 460, (0, "#c4f2f4"), (.4, "#7fd6ea"), (1, "#3fb0d4")));
        // Repeats the upper edge of the water above; change both paths together.
        art.Line("M180 440C240 400 420 384 640 384C880 384 1040 402 1110 440", 6, "#f4fbd0", .8);
        foreach ((int x, int y, int width) in new[] { (330, 416, 70), (560, 402, 60), (720, 424, 90), (900, 410, 60), (450, 434, 80) }) art.Line($"M{x} {y}H{x + width}", 3, White, .8);
        // a bridge over the narrow end
        Paint planks = Blend.Down((0, "#ffd9a0"), (1, "#c9846a"));
        // Deck and handrail are each painted twice along one curve: 19 under 14 leaves a dark edge
        // of 2.5 on both sides, 9 under 5 leaves 2. The posts come last and reach from the deck to
        // the rail.
        art.Line("M842 436Q950 344 1066 436", 19, "#8a4a5c");
        art.Line("M842 436Q950 344 1066 436", 14, planks);
        art.Line("M846 396Q950 308 1062 396", 9, "#8a4a5c");
        art.Line("M846 396Q950 308 1062 396", 5, "#fff0dc");
        foreach ((int x, int y) in new[] { (852, 426), (900, 396), (953, 384), (1008, 396), (1056, 426) }) art.Cord($"M{x} {y}V{y - 36}", 5, "#fff0dc", 9, "#8a4a5c");
        Boathouse(art, 300, 430);
        foreach (var x in new[] { 220, 468, 500, 760, 1104 })
            for (var i = 0; i < 4; i++)
            {
                // Odd reeds are 12 taller. The second one leans from x + 9 at the foot to x + 8 at
                // its tip, at y 396; its brown head spans 382 to 404 and is centred on the same x,
                // so it covers the tip.
                art.Line($"M{x + i * 9} 450Q{x + i * 9 + 2} 424 {x + i * 11 - 3} {408 - i % 2 * 12}", 3.4, "#3f9f78");
                art.Dab(Box(x + i * 11 - 7, 394 - i % 2 * 12, 8, 22, 4), "#b8744a");
            }
        return art;
    }

    /// <summary>The floor all stand on: from y 430 down, with the riding track along its middle.</summary>
    private static Drawing Meadow()
    {
        var art = new Drawing("ranch/scenery/meadow", TILE, 720);
        // The loops below draw from these dice one after the other. One more draw in an early loop
        // changes each scattered thing that follows.
        var dice = new Dice(77);
        art.Hill(440, [(5, 2, 0), (3, 5, 1)], "#9be27e", "#3fb088", 270, "#fbffc0");
        foreach ((int x, int y, int rx, int ry) in new[] { (200, 476, 240, 22), (760, 470, 280, 20), (1150, 500, 200, 22), (480, 690, 260, 26) }) art.SoftAcross(x, y, rx, ry, "#f0fb98", .75);
        foreach ((int x, int y, int rx, int ry) in new[] { (420, 520, 220, 20), (1000, 700, 300, 30), (60, 700, 220, 26) }) art.SoftAcross(x, y, rx, ry, "#1f8f8a", .2);
        foreach ((int x, int y, int rx) in new[] { (180, 684, 230), (640, 700, 210), (1080, 680, 240) }) art.SoftAcross(x, y, rx, 26, "#b8ee7c", .8);

        // One and three whole waves fit into a TILE, so the height is the same at both edges and
        // the track joins up with the next tile. Other counts must be whole numbers too. The value
        // stays within 13 up or down.
        double Wave(double x, double shift) => 9 * Sin(2 * PI * x / TILE + shift) + 4 * Sin(2 * PI * 3 * x / TILE + shift);
        (double X, double Y)[] upper = Enumerable.Range(-1, 35).Select(i => (X: i * 40.0, Y: 546 + Wave(i * 40, 0))).ToArray();
        (double X, double Y)[] lower = Enumerable.Range(-1, 35).Select(i => (X: i * 40.0, Y: 642 + Wave(i * 40, 1.2))).Reverse().ToArray();
        // One closed outline: the upper edge from left to right, then the lower one, whose points
        // were reversed, from right to left. The points reach from -40 to 1320 so that the closing
        // sides fall outside the tile.
        Shape track = Curve(upper) + $"L{lower[0].X} {lower[0].Y}" + Curve(lower).Onwards() + "Z";
        art.Line(track, 9, "#3f9a70", .45);
        art.Dab(track, Blend.Between(0, 536, 0, 656, (0, "#fff0c8"), (.5, "#ffdfae"), (1, "#f0bd8c")));
        art.Line(Curve(upper), 5, "#d99a68", .55);
        art.Line(Curve([.. upper.Select(point => (point.X, point.Y + 7))]), 4, "#fffbe4", .7);
        foreach ((int x, int y, int rx) in new[] { (160, 580, 120), (620, 610, 160), (1060, 586, 130) }) art.SoftAcross(x, y, rx, 14, "#fffbe8", .9);
        // The prints alternate between two rows 16 apart. Their shift of .6 lies halfway between
        // the 0 of the upper edge and the 1.2 of the lower, so they follow the bends of the track.
        for (var i = 0; i < 26; i++)
        {
            // hoof prints
            double x = 26 + i * 49, y = 590 + i % 2 * 16 + Wave(x, .6);
            art.Line($"M{x - 6} {y + 3}Q{x - 7} {y - 5} {x} {y - 5}Q{x + 7} {y - 5} {x + 6} {y + 3}", 3, "#d9a070", .5);
        }
        // 560 is just below the deepest point of the upper edge, 546 + 13 = 559, so no speck has
        // its centre above the track.
        for (var i = 0; i < 30; i++)
        {
            double x = dice.Between(10, 1270), y = dice.Between(560, 634), size = dice.Between(2, 5);
            art.Dab(Oval(x, y, size * 1.6, size * .8), dice.Pick<Color>("#e8b888", "#fff8e4"), .8);
        }
        for (var i = 0; i < 120; i++)
        {
            // A third of the tufts goes behind the track, the rest before it. The wave lets the
            // track reach from 533 to 655, so the nearer ones start at 656.
            double x = dice.Between(14, 1266), y = i % 3 == 0 ? dice.Between(462, 534) : dice.Between(656, 716);
            // The size grows towards the viewer: about .48 at y 462 and 1.39 at y 716.
            art.Tuft(x, y, .4 + (y - 440) / 280, dice.Pick<Color>("#c9ee7a", "#3f9f78", "#a4e078", "#57b87e"));
        }
        for (var i = 0; i < 26; i++)
        {
            double x = dice.Between(20, 1260), y = i % 2 == 0 ? dice.Between(480, 534) : dice.Between(676, 716);
            art.Flower(x, y, .4 + (y - 440) / 300, dice.Pick<Color>("#ff8fb0", "#ffd9e4", "#ffb37e", "#b79cf2", "#fff0c0"));
        }
        return art;
    }

    private static Drawing Fence()
    {
        var art = new Drawing("ranch/scenery/fence", TILE, 100);
        art.Dab($"M0 74H{TILE}V94H0Z", Blend.Down((0, "#1f6f6a".Veil(0)), (.5, "#1f6f6a".Veil(.4)), (1, "#1f6f6a".Veil(0))));
        Material white = new("#fff4e4") { Shade = "#b07ab0", Outline = "#a0649c" };
        // The rails stick out 20 at both ends, so their end lines fall outside and the rails run
        // on through the seam. The with keeps the shade and outline of the posts and swaps the
        // paint alone.
        foreach (var y in new[] { 38, 60 })
            art.Form(Box(-20, y, TILE + 40, 10, 2), white with { Paint = Blend.Down((0, "#fffaf0"), (1, "#f0d4dc")) }, 1.9, Crease($"M-20 {y + 9}H{TILE + 20}", 3), Glint($"M-20 {y + 2.5}H{TILE + 20}", 2));
        // Runs up to and including TILE, so a post stands on either edge: each tile shows half of
        // it and its neighbour the other half. For that, TILE has to be a multiple of 160.
        for (var x = 0; x <= TILE; x += 160)
        {
            // Four pales between two posts; after the last post there are none.
            for (var i = 1; i < 5 && x < TILE; i++)
            {
                // The tops follow half a sine wave from post to post, so they rise towards the
                // middle: about 29.1, 27.2, 27.2 and 29.1.
                double at = x + i * 32, top = 32 - 5 * Sin(i * PI / 5);
                art.Form($"M{at - 7} 80V{top + 6}Q{at - 7} {top} {at} {top - 5}Q{at + 7} {top} {at + 7} {top + 6}V80Z", white, 1.9, Crease($"M{at + 5} {top}V82", 3), Glint($"M{at - 4} {top + 8}V74", 2));
                if (i is 2 or 3) art.Dab(Heart(at, top + 24, 3.6), "#ff8fb0");
            }
            art.Form(Box(x - 10, 20, 20, 66, 4), white, 2.2, Crease($"M{x + 7} 20V86", 5), Glint($"M{x - 5} 30V78", 2.6));
            art.GoldBar(x - 12, 23, 24, 8, 1.8);
            art.Knob(x, 14, 7.5);
        }
        return art;
    }

    /// <summary>Closes the ranch on the left; mirror it for the right. Its 0,0 stands on the last stretch's outer edge, in front of meadow and fence.</summary>
    private static Drawing End()
    {
        // Spans -160 to 260 across. The hedges painted last each start about where the one before
        // ends, at 446, 520 and 616, and end further left, so the post and the tree stay visible
        // behind them.
        var art = new Drawing("ranch/scenery/end", 420, 720, left: -160, top: 0);
        AppleTree(art, 52, 476, 1.6);
        // where the fence ends
        Material white = new("#fff4e4") { Shade = "#b07ab0", Outline = "#a0649c" };
        art.Soft(128, 478, 34, 9, "#1f6f6a", .5);
        art.Form(Box(104, 352, 36, 126, 6), white, 2.4, Crease("M135 356V476", 8), Glint("M111 366V466", 3.4), Dab(Heart(122, 400, 9), "#ff8fb0"));
        art.GoldBar(99, 350, 46, 12, 2.2);
        art.Knob(122, 336, 13);
        // three hedges, each nearer to the viewer
        foreach ((int top, int height, int right, int seed) in new[] { (446, 74, 92, 3), (520, 98, 74, 8), (616, 150, 50, 5) }) ClippedHedge(art, top, height, right, seed);
        return art;
    }

    /// <summary>It comes in from the left, cut as straight as a wall, with roses in it.</summary>
    private static void ClippedHedge(Drawing art, double top, double height, double right, int seed)
    {
        // Starts 40 outside the drawing, so the left end never shows. The details scale with the
        // height: 74 gives a size of .82 and 150 gives 1.67, which makes the nearest hedge the
        // coarsest.
        double left = art.Left - 40, depth = height * .2, size = height / 90;
        var dice = new Dice(seed);
        art.Soft(right - 30, top + height, 90, height * .14, "#1f6f6a", .6);
        Shape front = Box(left, top, right - left, height, 20 * size);
        art.Form(front, new("#58c184") { Paint = Blend.Between(0, top, 0, top + height, (0, "#7fd98c"), (.45, "#4fb883"), (1, "#2f8f80")), Shade = "#1f6f7c", Outline = "#2f8072" }, 2, Shade(Oval(right + 4, top + height * .6, 26 * size, height * .6), .45, 12));
        // Leaves near the edge reach past it, and the clip keeps the cut straight. The light upper
        // face comes after them, covers tips that stick up into it, and starts 10 higher so that
        // its rounded upper corners are clipped away.
        using (art.Inside(front))
        {
            for (var i = 0; i < 90; i++)
            {
                double x = dice.Between(left, right), y = dice.Between(top + depth, top + height), leaf = dice.Between(4, 7.0) * size;
                art.Line($"M{x - leaf} {y}Q{x} {y - leaf * 1.3} {x + leaf} {y}", 2.6 * size, dice.Pick<Color>("#a8ec94", "#2f8f7c", "#86dc92"), .7);
            }
            art.Dab(Box(left, top - 10, right - left, depth + 10, 12 * size), Blend.Between(0, top, 0, top + depth, (0, "#d4f79a"), (1, "#a0e68c")));
            art.Line($"M{left} {top + depth}H{right}", 2.4, "#4fae7c", .6);
        }
        Material[] colors = [Rose, Cream, Apricot];
        // From the right end inwards, 46 sizes apart, by turns at .46 and .72 of the height. The
        // seed also picks the first colour: 3 begins with Rose, 8 and 5 with Apricot.
        for (var i = 0; i < 5; i++) art.Rose(right - 26 * size - i * 46 * size, top + height * (i % 2 == 0 ? .46 : .72), .8 * size, colors[(i + seed) % 3]);
    }

    /// <summary>
    /// Swaps the leading M for an L, so that the curve carries on from the path before it instead
    /// of starting a new one. The text has to begin with that one letter; an empty one throws.
    /// </summary>
    private static Shape Onwards(this Shape curve) => "L" + curve.ToString()[1..];

    /// <summary>
    /// The scope makes x,y the ground point and scales what follows, so the coordinates below are
    /// relative. It lasts until the method ends.
    /// </summary>
    private static void HayRoll(Drawing art, double x, double y, double size)
    {
        using Drawing.Scope _ = art.Place(x, y, scale: size);
        art.Soft(8, 0, 40, 8, "#1f6f6a", .5);
        art.Form(Oval(0, -28, 30), new("#ffd87a") { Shade = "#b8603c" }, 1.8, Line(Curve((0, -28), (7, -32), (6, -20), (-8, -20), (-13, -32), (-2, -44), (15, -38), (18, -20), (2, -8), (-20, -16)), 3, "#c98a4a", .7), Gloss(Oval(-12, -42, 8, 5), .8));
    }

    private static void AppleTree(Drawing art, double x, double y, double size)
    {
        using Drawing.Scope _ = art.Place(x, y, scale: size);
        art.Soft(10, 0, 70, 12, "#1f6f6a", .55);
        art.Dab("M-13 2Q-7 -20 -9 -60H9Q7 -20 14 2Z", Blend.Slant(0, 0, 1, 0, (0, "#d9a07a"), (1, "#8a5a6c")));
        (double X, double Y, double Size)[] balls = [(-44, -82, 32), (44, -84, 32), (-26, -122, 34), (28, -122, 34), (0, -92, 42), (0, -144, 30)];
        // The crown is six balls, each lit from the upper left by its own blend. They hide the top
        // of the trunk, and the apples come after them.
        foreach ((double X, double Y, double Size) ball in balls)
            art.Dab(Oval(ball.X, ball.Y, ball.Size), Blend.Round(.34, .24, .8, (0, "#d8f79a"), (.5, "#6fcb82"), (1, "#2f9a84")));
        foreach ((int appleX, int appleY) in new[] { (-50, -78), (-18, -104), (34, -96), (10, -136), (52, -74), (-34, -130), (4, -74) })
        {
            art.Dab(Oval(appleX, appleY, 8), Blend.Round(.35, .3, .8, (0, "#ffc0b0"), (.5, "#f0486c"), (1, "#a82a5c")));
            art.Line($"M{appleX} {appleY - 7}l2 -5", 2, "#6d3f4a");
        }
    }

    private static void Well(Drawing art, double x, double y)
    {
        using Drawing.Scope _ = art.Place(x, y);
        art.Soft(8, 0, 60, 10, "#1f6f6a", .5);
        // The posts run from -110 to -30. The roof and the stone ring are painted later and cover
        // both ends.
        foreach (var side in Sides) art.Dab(Box(side * 34 - 4, -110, 8, 80, 3), "#b87a5a");
        art.Dab("M-52 -96L0 -142L52 -96Q0 -84 -52 -96Z", Blend.Slant(0, 0, 1, 1, (0, "#ffb0c8"), (1, "#d0608c")));
        art.Line("M0 -104V-58", 2.4, "#8a5a5c");
        art.Dab("M-9 -60H9L7 -44H-7Z", "#6fb7f2");
        art.Dab("M-42 -42H42L38 2H-38Z", Blend.Slant(0, 0, 1, 0, (0, "#fff3dc"), (.5, "#f0d0c8"), (1, "#b88ab0")));
        art.Line("M-40 -20H40M-18 -42V-20M16 -42V-20M0 -20V2M-30 -20V2M28 -20V2", 2, "#a878a8", .7);
        art.Dab(Oval(0, -42, 44, 9), "#fff6e4");
        // Smaller than the pale oval beneath it, which leaves a rim of 10 at the sides and 3.5 in
        // front.
        art.Dab(Oval(0, -42, 34, 5.5), "#5a3f8c");
    }

    private static void Windmill(Drawing art, double x, double y)
    {
        art.Soft(x + 10, y, 80, 12, "#1f6f6a", .5);
        art.Form($"M{x - 50} {y}L{x - 32} {y - 170}H{x + 32}L{x + 50} {y}Z", "#fff0dc", 1.6, Shade(Oval(x + 44, y - 70, 34, 110), .45, 12), Gloss(Oval(x - 20, y - 120, 9, 40), .7));
        art.Form($"M{x - 44} {y - 166}Q{x - 36} {y - 226} {x} {y - 234}Q{x + 36} {y - 226} {x + 44} {y - 166}Q{x} {y - 154} {x - 44} {y - 166}Z", "#ff86ab", 1.6, Shade(Oval(x + 34, y - 180, 24, 40), .45, 8), Gloss(Oval(x - 16, y - 208, 7, 12), .8));
        art.Dab(Box(x - 15, y - 52, 30, 52, 15, 1), "#b8607c");
        art.Dab(Box(x - 10, y - 112, 20, 26, 10, 2), "#ffd977");
        // Four sails, at 20, 110, 200 and 290 degrees. The pivot of the group and the place of
        // each sail are the same point, y - 176, and must stay so for the sails to turn about the
        // hub. The knob goes on after the group has closed: it covers the crossing of the beams
        // and does not turn with them.
        using (art.Group("sails", pivot: (x, y - 176)))
            for (var turn = 20; turn < 380; turn += 90)
                using (art.Place(x, y - 176, turn))
                {
                    art.Line("M0 0V-112", 6, "#b87a5a");
                    art.Flat("M4 -22H30L24 -110H4Z", "#fff8ec", 1.6, "#b07a9c");
                    art.Line("M4 -44H28M4 -66H27M4 -88H26", 2, "#d9a0bc");
                }
        art.Knob(x, y - 176, 9);
    }

    private static void Boathouse(Drawing art, double x, double y)
    {
        using Drawing.Scope _ = art.Place(x, y);
        // The posts reach 26 below the given point, into the water. Their tops are covered by the
        // floor, which is painted last.
        foreach (var post in new[] { -54, -18, 18, 54 }) art.Line($"M{post} -10V26", 7, "#9a6a6c");
        art.Form(Box(-60, -74, 120, 66, 4), "#ffd9b8", 1.6, Line("M-60 -58H60M-60 -42H60M-60 -26H60", 2, "#c98a8a", .5), Shade(Oval(60, -30, 30, 50), .4, 10));
        art.Form("M-78 -66L0 -122L78 -66L70 -56L0 -104L-70 -56Z", "#6fc8d8", 1.6, Glint("M-66 -64L0 -114L30 -92", 4));
        art.Dab(Box(-18, -54, 36, 46, 18, 1), "#7a5aa0");
        art.Dab(Heart(0, -82, 8), "#ff7aa0");
        art.Form(Box(-84, -12, 168, 11, 4), "#d99a6a", 1.6, Glint("M-78 -8H60", 2.6));
    }

    /// <summary>Walls, roofs and doors of the ranch: softer outlines than the toys in front.</summary>
    private sealed class Building(Drawing art)
    {
        private static readonly Color line = "#9a5f9c";

        /// <summary>
        /// As in the other methods here, x is the middle and y the ground, and the house grows
        /// upwards. For the stables, 446 with height 122 and roof 104 puts the eaves at 324 and the
        /// top of the roof at 220.
        /// </summary>
        public void House(double x, double y, double width, double height, double roofHeight, Color roof, Color wall)
        {
            double w = width / 2, eaves = y - height, top = eaves - roofHeight;
            art.Soft(x + 12, y, w * 1.06, 14, "#1f6f6a", .55);
            art.Form(Box(x - w, eaves, width, height, 4), new(wall) { Shade = "#9a62b4" }, 1.8, line, Line($"M{x - w} {y - height * .5}H{x + w}", 2, "#d0a0b4", .6), Crease($"M{x - w} {eaves + 4}H{x + w}", 20, .4, 8), Gloss(Oval(x - w * .5, y - height * .5, w * .3, 30), .7, 12));
            // The roof sticks out 22 on both sides and hangs 6 below the eaves, which hides the
            // upper edge of the wall. The gold beam painted next covers the roof's own upper edge.
            art.Form($"M{x - w - 22} {eaves + 6}L{x - w * .82} {top}Q{x - w * .8} {top - 6} {x - w * .76} {top - 6}H{x + w * .76}Q{x + w * .8} {top - 6} {x + w * .82} {top}L{x + w + 22} {eaves + 6}Q{x} {eaves + 16} {x - w - 22} {eaves + 6}Z", new(roof) { Shade = "#8a2f8c" }, 2, line,
                [.. Scales(), Shade(Oval(x + w * 1.05, eaves - 10, w * .42, roofHeight * .8), .42, 30), Gloss(Oval(x - w * .55, top + roofHeight * .3, w * .2, 16), .6, 8)]);
            art.Form(Box(x - w * .82, top - 12, w * 1.64, 13, 6), Gold, 1.8, Glint($"M{x - w * .78} {top - 8}H{x + w * .5}", 3));

            IEnumerable<Touch> Scales()
            {
                for (var row = 0; row < 4; row++)
                {
                    // Four rows share the height of the roof; odd ones move by 14, half a scale,
                    // so that the scales interlock.
                    double rowY = top + 18 + row * roofHeight / 4, left = x - w - 40 + row % 2 * 14;
                    // Four scales more than fit the width make up for the start 40 to the left and
                    // for the overhang. A width of 430 gives 19, or 532 in all: from 255 - 40 =
                    // 215 to 747, past the roof's end at 707.
                    yield return Line($"M{left} {rowY}{Repeat((int)(width / 28) + 4, "q14 16 28 0")}", 2.4, roof.Shaded(.35), .55);
                }
            }
        }

        public void Gate(double x, double y, double width, double height)
        {
            double w = width / 2;
            art.Form(Polygon(8, (x - w - 26, y - height * .9), (x, y - height - 74), (x + w + 26, y - height * .9), (x + w + 10, y - height * .86), (x + w + 10, y), (x - w - 10, y), (x - w - 10, y - height * .86)), new("#fff0dc") { Shade = "#9a62b4" }, 2, line);
            // The edge of the gable, painted twice along one path: 15 under 11 leaves 2 of outline
            // on both sides.
            art.Line(Straight((x - w - 26, y - height * .9), (x, y - height - 74), (x + w + 26, y - height * .9)), 15, line);
            art.Line(Straight((x - w - 26, y - height * .9), (x, y - height - 74), (x + w + 26, y - height * .9)), 11, "#ff86ab");
            art.Dab(Box(x - w, y - height, width, height, w * .9, 2), "#5d3a8c");
            art.Soft(x, y - height * .3, w * .9, height * .5, "#ffc46a", .75);
            // Two door leaves, each .62 of half the width and set 4 outside the opening, so a gap
            // stays between them. With width 104 a leaf is about 32 wide and the gap about 47.5,
            // where the warm light painted before shows.
            foreach (var side in Sides)
                art.Form(side < 0 ? Box(x - w - 4, y - height * .72, w * .62, height * .72, 4) : Box(x + w + 4 - w * .62, y - height * .72, w * .62, height * .72, 4), "#d98aa8", 2, line,
                    Line($"M{x + side * w - w * .6} {y - height * .7}L{x + side * w + w * .6} {y}M{x + side * w + w * .6} {y - height * .7}L{x + side * w - w * .6} {y}", 5, "#fff0dc"));
            art.Line($"M{x - 15} {y - height - 10}V{y - height - 22}A15 15 0 0 1 {x + 15} {y - height - 22}V{y - height - 10}", 10, line);
            art.Line($"M{x - 15} {y - height - 10}V{y - height - 22}A15 15 0 0 1 {x + 15} {y - height - 22}V{y - height - 10}", 6, "#f7b63a");
        }

        public void StableDoor(double x, double y, double width, double height)
        {
            double w = width / 2;
            // The frame is 7 larger at the sides and the top but not at the ground, where the door
            // meets the grass.
            art.Form(Box(x - w - 7, y - height - 7, width + 14, height + 7, w * .5, 2), "#fff8ec", 1.8, line);
            art.Dab(Box(x - w, y - height, width, height, w * .4, 2), "#5d3a8c");
            art.Soft(x - 4, y - height * .62, w * .8, height * .3, "#ffc46a", .6);
            // The closed lower leaf takes .52 of the height: at 92 that is about 48, and 44 stay
            // open above it with the light showing. It has to come after opening and light.
            art.Form(Box(x - w, y - height * .52, width, height * .52, 3), "#8fb8f0", 1.8, line, Line($"M{x - w} {y - height * .52}L{x + w} {y}M{x + w} {y - height * .52}L{x - w} {y}", 6, "#fff0dc"), Line(Box(x - w, y - height * .52, width, height * .52, 3), 11, "#fff0dc"));
            art.Dab(Heart(x, y - height * .24, 8), "#ff7aa0");
        }

        /// <summary>
        /// Borrows the round tower from Castle, painted on this same drawing, with an outline of
        /// 1.7 to suit the 1.6 to 2 used around it.
        /// </summary>
        public void Tower(double x, double y, double width, double height, Color roof) => new Castle(art, outline: 1.7).RoundTower(x, y, width, height, roof, windows: 2);
    }
}
