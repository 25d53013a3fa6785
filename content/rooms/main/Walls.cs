/*
 * Paints the wall tiles of three bays, each in a plain and a winter form, and offers its parts to
 * other walls such as the hall of stairs. SunWall, HearthWall and BalconyWall work in the same
 * order: Wallpaper with the openings cut out, Panelling, the furnishings, and Snowed last if the
 * member's name ends in Winter. An outline ties the steps together: for a sun window, the same
 * Arch is cut from the paper, glazed by LeadedGlass and framed by StoneFrame. Random choices come
 * from dice seeded per wall, window or object.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The walls of the main room's first bays. Tiles join in any order; a column hides each joint.</summary>
static class Walls
{
    /// <summary>Width of a tile, and the line where wall meets floor.</summary>
    public const int TILE = 1280, FLOOR = 452;
    /// <summary>The drawings below it are named after the members of <c>BackgroundSprite</c>.</summary>
    public const string FOLDER = "rooms/main/background/";

    /// <summary>Window colours, from one end of the fan to the other.</summary>
    public static Color[] Glass { get; } = ["#ff8fb0", "#ffc95e", "#7fd6d8", "#b79cf2", "#7fd6d8", "#ffc95e", "#ff8fb0"];

    /// <summary>
    /// The numbers are middle, top, width and foot. The feet at 362 end just above the panelling,
    /// which starts at 364, so Panelling can run across the whole wall without a clip.
    /// </summary>
    public static Arch[] SunWindows { get; } = [new(222, 78, 204, 362), new(640, 50, 250, 362), new(1058, 78, 204, 362)];
    public static Arch Balcony { get; } = new(392, 62, 420, FLOOR);
    public static (double X, double Y, double Radius) RoundWindow { get; } = (1082, 206, 88);

    public static Color Lead { get; } = "#a8607e";
    public static Color Bronze { get; } = "#a8542a";
    public static Color CastShadow { get; } = "#5f2a70";
    /// <summary>
    /// Initializers run from top to bottom, so Lead must stay above Plaster, which reads it;
    /// otherwise Outline would be set from a value not yet made.
    /// </summary>
    public static Material Plaster { get; } = new("#fff0dc") { Shade = "#a4689c", Outline = Lead };
    private static readonly Paint apricot = Blend.Down((0, "#a873b8"), (.28, "#d48fb6"), (.62, "#f7b6a8"), (1, "#ffd3a6"));

    public static Drawing[] All => [SunWall("bg1"), SunWall("bg1Winter"), HearthWall("bg2"), HearthWall("bg2Winter"), BalconyWall("bg3"), BalconyWall("bg3Winter")];

    private static Drawing SunWall(string member)
    {
        var art = new Drawing(FOLDER + member, TILE, 720, "Main room, sun windows");
        Shape openings = "";
        foreach (Arch window in SunWindows) openings += window.Outline;
        Wallpaper(art, "wa", openings, [.. SunWindows.Select(window => Dab(window.Grow(90, up: 40, down: 30).Outline, "#fff0b0", .75, 22))]);
        Panelling(art);
        for (var i = 0; i < SunWindows.Length; i++)
        {
            Arch window = SunWindows[i];
            using Drawing.Scope _ = art.Group($"window-{i + 1}");
            using (art.Place(7, 8)) art.Dab(window.Grow(60, up: 40).Outline.Without(window.Outline), CastShadow, .35, 7);
            LeadedGlass(art, window);
            StoneFrame(art, window);
            Sill(art, window);
        }
        if (IsWinter(member)) Snowed(art, [.. SunWindows.Select(window => (window.X, window.Foot - 2, window.Width + 60))]);
        return art;
    }

    private static Drawing HearthWall(string member)
    {
        var art = new Drawing(FOLDER + member, TILE, 720, "Main room, hearth");
        (double x, double y, double radius) = RoundWindow;
        Wallpaper(art, "wb", Oval(x, y, radius), Dab(Oval(640, 360, 300, 200), "#ffcf8a", .75, 60), Dab(Oval(x, y, radius + 48), "#fff0b0", .75, 17));
        Panelling(art);
        Bunting(art, "bunting-left", 70, 60, 486, 74, sag: 34, flags: 9);
        Frame(art, "frame-1", 173, 216, 116, 86, oval: false, ChildrensPictures.House);
        Frame(art, "frame-2", 331, 252, 84, 76, oval: true, ChildrensPictures.Cat);
        Lantern(art, "lantern-left", 436, 196);
        Lantern(art, "lantern-right", 862, 196);

        using (art.Group("round-window"))
        {
            Shape opening = Oval(x, y, radius);
            using (art.Inside(opening))
            {
                Shape bars = Oval(x, y, 46);
                // Eight panes of 45 degrees round an open middle. Their outer edges are straight
                // chords, so the corners lie at 99: the chord's middle is then at 99 * cos(22.5
                // degrees), about 91.5, still beyond the radius of 88, and the clip trims them to
                // a circle.
                for (var i = 0; i < 8; i++)
                {
                    double from = i * 45 - 22.5, to = from + 45;
                    art.Dab(Straight(Around(x, y, 46, from), Around(x, y, 99, from), Around(x, y, 99, to), Around(x, y, 46, to)) + "Z", Glass[i % 4], .72);
                    bars += Straight(Around(x, y, 46, from), Around(x, y, 90, from));
                }
                art.Cord(bars, 3.4, Plaster, 7, Lead);
                art.Line(opening, 12, "#8a4a78", .35, 5);
            }
            var dice = new Dice(4);
            for (var i = 0; i < 16; i++)
            {
                // Sixteen stones of 22.5 degrees, each using 20.5 of them, which leaves a joint of
                // 2 degrees. The outer corners alternate between 115 and 119 from the centre.
                double from = i * 22.5 + 1, middle = from + 10.25, to = from + 20.5, outside = radius + 27 + i % 2 * 4;
                Stone(art, dice, [6, 30, 6, 6, 30, 6],
                    Around(x, y, radius, from), Around(x, y, radius + 1, middle), Around(x, y, radius, to),
                    Around(x, y, outside, to), Around(x, y, outside + 2, middle), Around(x, y, outside, from));
            }
            art.Cord(opening, 2, Lead, 6, Plaster);
        }
        using (art.Group("hearth")) Hearth(art);
        if (IsWinter(member)) Snowed(art, (x, y + radius - 6, 118));
        return art;
    }

    private static Drawing BalconyWall(string member)
    {
        var art = new Drawing(FOLDER + member, TILE, 720, "Main room, balcony and door");
        Arch open = Balcony with { Foot = FLOOR + 2 };
        // Wallpaper keeps out of the opening by itself, but Panelling runs over the full width, so
        // this outer clip is what keeps rails and quilt off the balcony. It ends 4 below FLOOR to
        // leave room for the thickness of the skirting's last line.
        using (art.Inside(WallWithout(open.Outline, FLOOR + 4)))
        {
            Wallpaper(art, "wc", open.Outline, Dab(new Arch(392, 20, 540, FLOOR + 20).Outline, "#fff0b0", .75, 34));
            Panelling(art);
        }
        using (art.Group("balcony"))
        {
            using (art.Inside(WallWithout(open.Outline)))
            using (art.Place(8, 8)) art.Dab(open.Grow(60, up: 40).Outline, CastShadow, .35, 8);
            // The rails run from 160 to 630, wider than the opening of 182 to 602; the clip cuts
            // them to it before the stones are set round it.
            using (art.Group("balustrade")) using (art.Inside(open.Outline)) Balustrade(art);
            StoneFrame(art, open, thickness: 30, stones: 13);
            art.Cord(open.Outline, 2, Lead, 7, Plaster);
        }
        using (art.Group("door")) Door(art, new(980, 138, 190, FLOOR));
        Bunting(art, "bunting", 668, 64, 1208, 78, sag: 26, flags: 11);
        Lantern(art, "lantern-left", 812, 196);
        Lantern(art, "lantern-right", 1148, 196);
        if (IsWinter(member)) Snowed(art, (392, 324, 440));
        return art;
    }

    private static bool IsWinter(string member) => member.EndsWith("Winter", StringComparison.Ordinal);

    /// <summary>A garland of fir with lights and bows below the cornice, and snow on what reaches outside.</summary>
    private static void Snowed(Drawing art, params (double X, double Y, double Width)[] ledges)
    {
        using Drawing.Scope _ = art.Group("winter");
        foreach ((double x, double y, double width) in ledges)
        {
            // The upper edge has six humps of width / 7 between two rounded corners, the lower
            // edge seven drips that lead back to left. The humps start 12 in, so width / 7 must
            // exceed 12 for the last corner to lie to their right; the narrowest ledge, 118, gives
            // 16.9.
            double left = x - width / 2, wave = width / 7;
            art.Flat($"M{left} {y + 5}Q{left - 6} {y - 9} {left + 12} {y - 9}{Repeat(6, $"q{wave / 2} -7 {wave} 0")}Q{left + width + 6} {y - 9} {left + width} {y + 5}{Repeat(7, $"q{-wave / 2} 9 {-wave} 0")}Z",
                Blend.Down((0, White), (.6, "#f1f6ff"), (1, "#c9dbf7")), 2, "#9fb2de");
        }
        const int SWAG = 160;
        // Nine bows of 160 run from -10 to 1430, past the tile's end. As 160 divides 1280, the
        // garland stands at the same height at x 0 and x 1280 and goes on in the next tile.
        // Ribbons sit where bows meet, from 150 to 1110; the one at 1270 would touch the end and
        // is left out.
        HangGarland(art, -10, SWAG, TILE / SWAG + 1, TILE);
        for (int x = SWAG - 10; x < TILE - 20; x += SWAG) TieGarland(art, x);
    }

    /// <summary>Fir with lights in it, in bows of this width.</summary>
    public static void HangGarland(Drawing art, int left, int swag, int count, int right)
    {
        Shape way = $"M{left} 34{Repeat(count, $"q{swag / 2} 64 {swag} 0")}";
        using (art.Place(5, 9)) art.Line(way, 22, CastShadow, .3, 6);
        art.Line(way, 18, "#2f7a5c");
        art.Line(way, 28, "#2f7a5c", stitches: "3 4");
        art.Line(way, 19, "#57a877", stitches: "2 5");
        art.Line(way, 7, "#a6dba0", .8, 0, "2 7");
        string[] lights = ["#ffd25a", "#ff86ab", "#8fe0ff", "#fff3c0"];
        for (int i = 0, x = left + 16; x < right; x += 24, i++)
        {
            // Finds the garland's height without asking the path: in a quadratic curve with its
            // control point 64 down in the middle, y grows by 2 * 64 * share * (1 - share).
            // Halfway that is 128 * .25 = 32, so y is 66, before i % 3 shifts it by -5, 0 or 5.
            double share = (x - left) % swag / (double)swag, y = 34 + 128 * share * (1 - share) + i % 3 * 5 - 5;
            art.Glow(x, y, 16, lights[i % 4], lights[i % 4], .5);
            art.Form(Oval(x, y, i % 3 == 0 ? 7 : 4.4), lights[i % 4], 1.8, Gloss(Oval(x - 1.5, y - 2, 2, 1.5), .9, .6));
        }
    }

    /// <summary>A ribbon where it is held.</summary>
    public static void TieGarland(Drawing art, int x)
    {
        foreach (int side in Sides)
        {
            art.Form($"M{x} 36L{x + side * 20} 72L{x + side * 9} 68L{x + side * 3} 78Z", Raspberry, 2.4);
            art.Form($"M{x} 36C{x + side * 10} 16 {x + side * 34} 16 {x + side * 32} 36C{x + side * 34} 54 {x + side * 12} 52 {x} 36Z", Raspberry, 2.4, Gloss(Oval(x + side * 18, 29, 8, 4), .7, 2));
        }
        art.Form(Oval(x, 36, 8), Gold, 2.4);
    }

    public static Shape WallWithout(Shape openings, double foot = FLOOR)
    {
        Shape wall = $"M0 0H{TILE}V{foot}H0Z";
        return wall.Without(openings);
    }

    /// <summary>Painted plaster with a faded pattern; the openings stay free.</summary>
    public static void Wallpaper(Drawing art, string seed, Shape openings, params Touch[] sunlight) => Wallpaper(art, seed, apricot, openings, sunlight);

    /// <summary>
    /// The scopes for group and clip stay open to the end of the method, so sunlight, marks and
    /// pattern all keep out of the openings.
    /// </summary>
    public static void Wallpaper(Drawing art, string seed, Paint ground, Shape openings, params Touch[] sunlight)
    {
        using Drawing.Scope group = art.Group("wall");
        using Drawing.Scope free = art.Inside(WallWithout(openings));
        art.Dab($"M0 0H{TILE}V{FLOOR}H0Z", ground);
        foreach (Touch light in sunlight) art.Add(light);

        // broad brush marks, clear of the tile's ends except for three that all tiles share
        Color[] marks = ["#ffe2b8", "#ffc7b4", "#c98ad0", "#e79ac4", "#ffd9c0"];
        var dice = new Dice(seed);
        for (var i = 0; i < 11; i++)
        {
            // The reach is drawn first because the range for x depends on it: with 170, x lies
            // between 240 and 1040, which keeps the mark and its soft edge inside the tile.
            var reach = dice.Between(90, 170);
            Mark(dice.Between(reach + 70, TILE - reach - 70), dice.Between(60, 340), reach, dice.Pick(marks));
        }
        // The same three marks sit at 0 and at 1280 with equal offsets, so the part cut off at one
        // end appears at the other.
        foreach (var end in new[] { 0, TILE })
        {
            Mark(end + 10, 110, 120, marks[1]);
            Mark(end - 20, 230, 150, marks[4]);
            Mark(end + 30, 320, 130, marks[0]);
        }

        Shape sprig = Crown(0, -9, 20, 14, 2) + Heart(0, -1, 4) +
            "M0 40C-3 30 -3 20 0 8C3 20 3 30 0 40ZM-3 30C-19 28 -23 16 -20 6C-9 9 -3 18 -3 30ZM3 30C19 28 23 16 20 6C9 9 3 18 3 30Z";
        Shape bud = "M0 -7C5 -2 5 3 0 8C-5 3 -5 -2 0 -7ZM-12 0C-8 -4 -5 -3 -4 0C-5 3 -8 4 -12 0ZM12 0C8 -4 5 -3 4 0C5 3 8 4 12 0Z";
        using Drawing.Scope pattern = art.Group("wallpaper");
        // Sprigs and buds alternate like a chessboard. x <= TILE puts a motif on both ends, half
        // of each showing, and as 1280 / 40 = 32 is even, both ends get the same kind.
        for (var row = 0; row < 6; row++)
            for (var x = 0; x <= TILE; x += 40)
                if (x / 40 % 2 == row % 2) art.Stamp(sprig, x, 58 + row * 56, Plaster, Max(.04, Strength(x, row)));
                else art.Stamp(bud, x, 72 + row * 56, Plaster, Max(.04, Strength(x - 40, row) * .9));

        // worn in places, the same at both ends of the tile
        static double Strength(double x, int row) => .125 + .07 * Sin(4 * PI * x / TILE + row * 1.1) + .05 * Sin(10 * PI * x / TILE + row * 2.3);

        void Mark(double x, double y, double reach, Color color) => art.Dab(Oval(x, y, reach, reach * .42), color, .34, 26);
    }

    /// <summary>Quilted panels between chair rail and skirting; lace under the cornice.</summary>
    public static void Panelling(Drawing art)
    {
        Paint wood = Blend.Down((0, "#fffaf0"), (.5, Cream), (1, "#e6b4c0"));
        using (art.Group("panelling"))
        {
            art.Dab($"M0 372H{TILE}V{FLOOR}H0Z", "#e9b0a8");
            using (art.Group("quilt")) using (art.Inside($"M0 378H{TILE}V436H0Z"))
            {
                Shape cushion = "M0 -13.6Q9 -6 19 0Q9 6 0 13.6Q-9 6 -19 0Q-9 -6 0 -13.6Z";
                Paint cloth = Blend.Slant(.2, 0, .7, 1, (0, "#fff4e2"), (.45, "#fddcc6"), (1, "#eab0ac"));
                // Odd rows are shifted by 20, half the spacing, so the cushions interlock. Rows
                // lie 14.5 apart, and the fifth, at 436, shows only its upper half above the clip.
                for (var row = 0; row < 5; row++)
                    for (var i = -1; i < 33; i++) art.Stamp(cushion, i * 40 + row % 2 * 20, 378 + row * 14.5, cloth);
                // Buttons sit where the points of cushions meet: at x 0, 40, 80 in the shifted
                // rows 392.5 and 421.5, at 20, 60, 100 in the row between.
                for (var i = 0; i < 33; i++)
                    foreach ((int x, double y) in new[] { (i * 40, 392.5), (i * 40, 421.5), (i * 40 + 20, 407) })
                        art.Flat(Oval(x, y, 2.6), "#ffd27a", 1.2, "#b8704a");
                art.Dab($"M0 378H{TILE}V394H0Z", Blend.Down((0, "#8a3f7c".Veil(.4)), (1, "#8a3f7c".Veil(0))));
            }
            art.Dab($"M0 364H{TILE}V379H0Z", wood);
            Level(379, 2.4, Lead);
            Level(365, 2, White);
            Level(372, 2.6, Gold.Color.Veil(.9));
            art.Dab($"M0 435H{TILE}V{FLOOR}H0Z", wood);
            Level(435, 2.2, Lead);
            Level(437.5, 1.6, White);
            Level(FLOOR, 3, "#7a3a52".Veil(.8));
        }
        using (art.Group("cornice"))
        {
            art.Dab($"M0 24H{TILE}V62H0Z", Blend.Down((0, "#4f2270".Veil(.5)), (1, "#4f2270".Veil(0))));
            // Runs right at y 20, then returns along 34 scallops of 40: 34 * 40 = 1360 is the tile
            // plus 40 on either side, so another width needs another count. The band painted after
            // it covers the straight edge.
            art.Flat($"M-40 20H{TILE + 40}V28{Repeat(34, "q-20 15 -40 0")}Z", "#fff0e0", 2.2, Lead);
            for (var x = 20; x < TILE; x += 40) art.Dab(Oval(x, 28.5, 2.6), "#e79ab0");
            art.Dab($"M0 0H{TILE}V22H0Z", Blend.Down((0, "#b983b8"), (.6, "#eabfcb"), (1, "#ffeedb")));
            Level(22, 2.2, Lead);
            Level(17.5, 3, Gold);
        }

        void Level(double y, double width, Paint paint) => art.Line($"M-9 {y}H{TILE + 9}", width, paint);
    }

    /// <summary>Clear panes below, above them a coloured fan round a crown.</summary>
    public static void LeadedGlass(Drawing art, Arch window)
    {
        // Must not exceed the number of colours in Glass, which is indexed by pane.
        const int panes = 7;
        (double x, double _, double width, double foot) = window;
        // middle is the height where the round head begins, half a width below the top, and the
        // centre of the fan. For the window at 640 that is 50 + 125 = 175, with a hub of 58.75.
        double middle = window.Top + width * .5, hub = width * .235;
        using (art.Inside(window.Outline))
        {
            Shape bars = $"M{x - hub} {middle}A{hub} {hub} 0 0 1 {x + hub} {middle}";
            for (var i = 0; i < panes; i++)
            {
                double from = 180 + 180.0 * i / panes, to = from + 180.0 / panes;
                // The wedges start at the centre and reach 1.3 widths, far past the arch; the clip
                // trims them outside, and the hub, painted after the loop, covers their points.
                art.Dab(Straight((x, middle), Around(x, middle, width * 1.3, from), Around(x, middle, width * 1.3, to)) + "Z",
                    Blend.Around(x, middle, width * .75, width * .75,
                        (0, Glass[i].Mix(White, .6).Veil(.75)), (.5, Glass[i].Veil(.72)), (1, Glass[i].Mix("#8a3fa0", .15).Veil(.8))));
                if (i > 0) bars += Straight(Around(x, middle, hub, from), Around(x, middle, width * 1.3, from));
            }
            art.Dab($"M{x - hub} {middle}A{hub} {hub} 0 0 1 {x + hub} {middle}Z",
                Blend.Around(x, middle, hub, hub, (0, "#fff9dc"), (1, "#ffdf8a")), .93);

            var low = middle + (foot - middle) * .36;
            double half = width / 2, sixth = width / 6;
            Shape grid = $"M{x - half} {middle}H{x + half}M{x - sixth} {middle}V{low}M{x + sixth} {middle}V{low}M{x - half} {low}H{x + half}";
            // All lead goes on before any plaster. If the bars were finished before the grid, the
            // grid's dark edge would cut across the light bars where they meet.
            art.Line(bars, 4.4, Lead);
            art.Line(grid, 8.5, Lead);
            art.Line(bars, 1.8, Plaster);
            art.Line(grid, 5, Plaster);
            foreach ((double from, double to, double wide) in new[] { (-.62, .02, .2), (-.1, .52, .1) })
                art.Dab($"M{x + width * from} {foot}L{x + width * to} {middle}H{x + width * (to + wide)}L{x + width * (from + wide)} {foot}Z",
                    White, .11);
            art.Line(window.Outline, 12, "#8a4a78", .35, 5);
        }
        art.Flat(Crown(x, middle - hub * .26, hub * .95, hub * .56), Blend.Down((0, "#ffd65e"), (1, "#ef8f3a")), 2.6, Bronze);
        art.Cord(window.Outline, 2, Lead, 7, Plaster);
    }

    public static void StoneFrame(Drawing art, Arch opening, double thickness = 26, int stones = 9)
    {
        // The left edge is sampled at six steps to a stone, from the foot up to the top of the
        // arch, and needs stones * 6 + 1 points: with nine stones the last one reads edge[54]. The
        // right side is built as its mirror image.
        const int steps = 6;
        (double X, double Y)[] edge = opening.LeftEdge(stones * steps);
        var dice = new Dice((int)opening.X);
        foreach (var side in Sides)
            for (var i = 0; i < stones; i++)
            {
                int from = i * steps, middle = from + steps / 2, to = from + steps;
                // Stones alternate in thickness. The last stone's outer corner is set on the
                // middle line, a quarter further out, so the two halves meet in a raised point.
                var thick = thickness + i % 2 * 5;
                (double, double) tip = i == stones - 1 ? (opening.X, opening.Top - thick * 1.25) : Outside(to, thick);
                (double X, double Y)[] corners = [edge[from], edge[middle], edge[to], tip, Outside(middle, thick), Outside(from, thick)];
                // Mirrors x about the middle, as in 2 * 640 - 515 = 765, and reverses the list,
                // because mirroring turns the direction round the stone about. The radii read the
                // same from both ends, so they still fit their corners.
                if (side > 0) corners = [.. corners.Reverse().Select(corner => (2 * opening.X - corner.X, corner.Y))];
                Stone(art, dice, [6, 30, 6, 6, 30, 6], corners);
            }

        (double, double) Outside(int i, double distance)
        {
            ((double X, double Y) before, (double X, double Y) after) = (edge[Max(0, i - 1)], edge[Min(edge.Length - 1, i + 1)]);
            // Takes the edge's direction from the neighbours, clamped at both ends, and steps off
            // at a right angle to it. On the straight jamb, going up, dx is 0 and dy negative, so
            // the point moves left by distance, away from the opening. The neighbours must differ,
            // or length is 0.
            double dx = after.X - before.X, dy = after.Y - before.Y, length = Sqrt(dx * dx + dy * dy);
            return (edge[i].X + dy / length * distance, edge[i].Y - dx / length * distance);
        }
    }

    private static void Stone(Drawing art, Dice dice, double[] radii, params (double X, double Y)[] corners)
    {
        Color color = dice.Pick("#ffeed6", "#fde2c8", "#f9d3c2", "#fff4e2", "#f3c9c6");
        art.Flat(Polygon(radii, corners),
            Blend.Slant(.1, 0, .7, 1, (0, color.Mix(White, .5)), (.35, color), (1, color.Mix("#b06a9c", .36))), 2, "#b5738c");
    }

    public static void Sill(Drawing art, Arch window)
    {
        (double x, double _, double width, double foot) = window;
        Shape sill = Box(x - width / 2 - 36, foot - 4, width + 72, 18, 7);
        using (art.Place(4, 9)) art.Dab(sill, CastShadow, .35, 5);
        art.Form(sill, Cream, 2.4, Lead,
            Crease($"M{x - width} {foot + 12}H{x + width}", 8, .6, 2, "#c67f9c"), Glint($"M{x - width} {foot - 2}H{x + width}", 5, .9, 1));
    }

    /// <summary>A gold frame. The game puts the child's own painting in place of the group "picture".</summary>
    public static void Frame(Drawing art, string name, double x, double y, double width, double height, bool oval, Touch[] picture)
    {
        double w = width / 2, h = height / 2;
        using Drawing.Scope _ = art.Group(name);
        Shape frame = oval ? Oval(x, y, w + 15, h + 15) : Box(x - w - 15, y - h - 15, width + 30, height + 30, 16);
        using (art.Place(7, 9)) art.Dab(frame, CastShadow, .4, 6);
        art.Line($"M{x - 18} {y - h - 12}L{x} {y - h - 34}L{x + 18} {y - h - 12}", 3, Bronze);
        art.Form(frame, Gold, 3, Bronze, Glint(frame, 8), Crease($"M{x - w - 10} {y + h + 12}H{x + w + 14}V{y - h}", 8, .6));
        // With oval false the condition fails at once and no beads are set; otherwise twelve go
        // on, from 15 to 345 degrees.
        for (var turn = 15; oval && turn < 360; turn += 30)
            art.Dab(Oval(x + (w + 8) * Cos(turn * PI / 180), y + (h + 8) * Sin(turn * PI / 180), 2.6), "#fff3c0");
        // The paper is 15 smaller on each side than the frame. The crown is painted outside this
        // group, so it stays when the picture is exchanged.
        using (art.Group(name + "-picture"))
        {
            Shape paper = oval ? Oval(x, y, w, h) : Box(x - w, y - h, width, height, 6);
            art.Form(paper, new("#fff7e8") { Sun = 0, Dusk = .08 }, 2.6, Bronze, picture);
        }
        art.Form(Crown(x, y - h - 8, 34, 22), Gold, 2.6, Bronze);
    }

    public static void Lantern(Drawing art, string name, double x, double y)
    {
        using Drawing.Scope _ = art.Group(name);
        art.Dab(Oval(x, y + 30, 128),
            Blend.Round((0, "#fff6c0".Veil(.95)), (.3, "#ffe79a".Veil(.55)), (.65, "#ffdc8a".Veil(.18)), (1, "#ffd070".Veil(0))));
        art.Cord($"M{x} {y - 34}C{x - 26} {y - 34} {x - 24} {y - 8} {x} {y - 8}", 3.4, Gold, 7, "#8a3f3a");
        art.Form($"M{x - 15} {y + 4}L{x - 20} {y + 46}H{x + 20}L{x + 15} {y + 4}Z", new("#ffe9a0") { Dusk = .12 }, 3, Bronze,
            Gloss(Oval(x, y + 28, 10, 14), .95));
        art.Dab($"M{x} {y + 16}q9 12 0 20q-9 -8 0 -20Z", "#ff9a3c");
        art.Form($"M{x - 23} {y + 6}Q{x} {y - 22} {x + 23} {y + 6}Z", Gold, 3, Bronze);
        art.Form(Box(x - 23, y + 44, 46, 9, 4), Gold, 3, Bronze);
    }

    public static void Bunting(Drawing art, string name, double x1, double y1, double x2, double y2, double sag, int flags)
    {
        using Drawing.Scope _ = art.Group(name);
        string[] colors = ["#ff86ab", "#ffd063", "#6fd0c4", "#a88cf0", "#ff9f7c"];
        // Each flag takes the middle 76 hundredths of its share of the string, from i + .12 to i +
        // .88, which leaves gaps. The string is painted after the flags and covers their upper
        // edges.
        for (var i = 0; i < flags; i++)
        {
            ((double X, double Y) a, (double X, double Y) b) = (On((i + .12) / flags), On((i + .88) / flags));
            double middle = (a.X + b.X) / 2, height = (a.Y + b.Y) / 2;
            art.Form(Polygon([2, 2, 6], a, b, (middle, height + 34)), colors[i % 5], 2.4,
                Glint($"M{a.X + 4} {a.Y + 2}L{middle} {height + 34}", 4, .6, 1));
            art.Dab(Heart(middle, height + 11, 5), "#fff6e6", .9);
        }
        // The string and On describe one curve and must change together. The control point lies 2
        // * sag below the middle of the chord, which lowers the curve's middle by sag; On gets the
        // same from 4 * sag * t * (1 - t), which is sag at t = .5.
        art.Line($"M{x1} {y1}Q{(x1 + x2) / 2} {(y1 + y2) / 2 + sag * 2} {x2} {y2}", 3.4, Lead);

        (double X, double Y) On(double t) => (x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + 4 * sag * t * (1 - t));
    }

    private static void Hearth(Drawing art)
    {
        // Only parts of the hearth are placed by x; many paths hold their own numbers around 640,
        // so changing it alone would pull the hearth apart.
        const double x = 640;
        art.Dab(Box(472, 200, 350, 256, 10), CastShadow, .45, 12);
        art.Form("M528 236C536 150 566 110 570 26H710C714 110 744 150 752 236Z", new("#ffe9d2") { Shade = Plaster.Shade }, 3, Lead,
            Crease("M736 236C736 150 706 110 700 26", 34, .55, 9), Glint("M542 230C546 150 578 110 582 30", 10, .9, 4),
            Crease("M520 232H760", 14, .5, 6));

        Shape shield = "M596 92Q640 74 684 92C688 150 666 178 640 194C614 178 592 150 596 92Z";
        art.Form(shield, "#2fa9a8", 3.4, "#17506c",
            Glint("M602 96Q640 80 678 96", 6, .8, 2, "#d5fff2"), Crease("M686 92C688 150 666 178 640 194", 14, .6, 5, Teal.Shade));
        // Scaling by .9 about a point means shifting by a tenth of it: (64, 13.5) belongs to (640,
        // 135), so the gold line is the shield shrunk towards its own middle.
        using (art.Place(64, 13.5, scale: .9)) art.Line(shield, 2.6, Gold);
        art.Form(Crown(x, 148, 50, 38, 4), Gold, 2.8, Glint("M618 143H662", 4, .9, 1.2));
        art.Flat(Heart(x, 163, 7), "#ff86ab", 2, "#a8305c");

        art.Form(Box(494, 262, 292, 190, 8), new("#fbdcc6") { Shade = Plaster.Shade }, 3, Lead,
            Shade(Box(744, 250, 60, 210, 4), .4, 10), Gloss(Box(490, 262, 16, 200, 4), .8, 5));
        var dice = new Dice(12);
        foreach (var side in Sides)
            for (var i = 0; i < 4; i++)
            {
                // Four blocks to a side, 45 apart and 43 high, so a joint of 2 shows. foot runs
                // 452, 407, 362, 317, and the outer ends alternate between 132 and 140 from the
                // middle.
                double near = x + side * 96, far = x + side * (i % 2 == 0 ? 132 : 140), foot = 452 - i * 45;
                Stone(art, dice, [8, 8, 8, 8], (near, foot), (near, foot - 43), (far, foot - 43), (far, foot));
            }
        Shape mouth = "M548 452V352C548 300 590 286 640 282C690 286 732 300 732 352V452Z";
        art.Form(mouth, "#6a2a4c", 3.4, "#7a3a52",
            Dab(Oval(x, 440, 100, 90), "#ff8a3c", .85, 24), Dab(Oval(x, 446, 66, 50), "#ffd25a", .9, 14), Crease(mouth, 16, .7, 6, "#2f1038"));
        // The list is the painting order: broad orange flames first, smaller and paler ones over
        // them, from one common foot at y 438.
        using (art.Group("fire"))
            foreach ((int shift, double size, string? color) in new[]
            {
                (-30, .8, "#ff8a3c"), (30, .85, "#ff8a3c"), (0, 1.15, "#ff7a3a"), (-14, .7, "#ffc84a"), (16, .72, "#ffc84a"), (0, .5, "#fff3b0"),
            })
                using (art.Place(x + shift, 438, scale: size))
                    art.Dab("M0 -92C10 -60 32 -50 28 -20C26 4 -26 4 -28 -20C-30 -44 -8 -52 0 -92Z", color, .95);
        foreach (var side in Sides)
            using (art.Place(x + side * 20, 441, turn: side * 8))
            {
                art.Form(Box(-46, -9, 92, 18, 9), "#a8603c", 3, Glint("M-40 -4H40", 4, .7, 1.5, "#ffd0a0"));
                art.Form(Oval(side * 40, 0, 7, 8.5), "#f0b98a", 2.4);
            }
        art.Form(Box(474, 240, 332, 26, 9), Plaster, 3, Glint("M480 247H800", 5, 1, 1.5), Crease("M474 264H806", 9, .6));
        art.Line("M482 255H798", 2.6, Gold);

        // on the mantelpiece
        art.Form("M522 240L514 214H542L534 240Z", "#ff9a6b", 2.6);
        foreach ((int turn, int length) in new[] { (-40, 24), (-14, 34), (12, 34), (38, 24) })
            using (art.Place(528, 216, turn))
                art.Form($"M0 0C-8 {-length * .4} -5 {-length * .85} 0 {-length}C5 {-length * .85} 8 {-length * .4} 0 0Z", "#6fcf86", 2.2);
        foreach ((int candle, int height) in new[] { (744, 34), (766, 24) })
        {
            var top = 240 - height;
            art.Glow(candle, top - 12, 22, "#fff3b0", "#ffdf8a");
            art.Form(Box(candle - 7, top, 14, height, 3), "#fff4ea", 2.4, "#a8688c", Glint($"M{candle - 3} {top}V240", 3, 1, .8));
            art.Flat($"M{candle} {top - 20}q7 10 0 17q-7 -7 0 -17Z", "#ff9a3c", 1.4, "#e0702c");
        }
    }

    private static void Balustrade(Drawing art)
    {
        art.Dab($"M170 426H620V{FLOOR + 4}H170Z", Blend.Down((0, "#ffe3cf"), (1, "#e2a9b4")));
        // Thirteen balusters, from 196 to 592. Both rails come after them and cover their ends.
        for (var x = 196; x < 620; x += 33)
            using (art.Place(x, 340))
                art.Form("M-6 0C-6 16 -13 26 -13 44C-13 64 -6 68 -6 86H6C6 68 13 64 13 44C13 26 6 16 6 0Z", Plaster, 2.6, Crease("M9 0V90", 7, .5, 2.5));
        art.Form(Box(160, 322, 470, 20, 7), Plaster, 2.8, Glint("M160 328H630", 4, 1, 1), Crease("M160 341H630", 7, .6, 2));
        art.Form(Box(160, 420, 470, 14, 5), Plaster, 2.8, Crease("M160 433H630", 5, .6, 2));
        foreach (var x in new[] { 262, 392, 522 })
        {
            // Seeded by its own x, each box keeps its planting whatever the others draw.
            var dice = new Dice(x);
            for (var i = 0; i < 9; i++)
                art.Flat(Oval(x - 40 + i * 10, 304 + dice.Between(-5, 6), 10), dice.Pick("#63bd7c", "#7fd08c", "#4faf8c"), 2, "#2f6f5c");
            for (var i = 0; i < 7; i++)
            {
                var petals = dice.Pick("#ff8fae", "#fff0f0", "#ffb37e", "#ffd25a");
                double blossomX = x - 38 + i * 12.5, blossomY = 296 + dice.Between(-7, 8);
                art.Form(Oval(blossomX, blossomY, 7.5), petals, 2.2);
                art.Dab(Oval(blossomX, blossomY, 2.4), "#ffae2b");
            }
            art.Form($"M{x - 52} 310H{x + 52}L{x + 45} 332H{x - 45}Z", "#e88a6c", 2.8,
                Glint($"M{x - 46} 315H{x + 46}", 4, .9, 1.4, "#ffd9b8"), Crease($"M{x - 44} 331H{x + 48}", 7, .5, 2.5, "#8a2f5c"));
        }
    }

    private static void Door(Drawing art, Arch opening)
    {
        const string dark = "#7a3a2c";
        (double x, double top, double width, double foot) = opening;
        Shape door = opening.Outline;
        using (art.Place(8, 6)) art.Dab(opening.Grow(40, up: 20).Outline, CastShadow, .4, 8);
        // Divides the door into six planks of width / 6: five dark seams between them and six
        // light lines, each 4 to the right of a plank's left edge. 6.0 keeps the division from
        // being cut to a whole number.
        art.Form(door, new("#e0894f") { Light = "#ffd9a0" }, 3, dark,
        [
            .. Enumerable.Range(1, 5).Select(i => Crease($"M{x + width * (i / 6.0 - .5)} {top - 10}V{foot}", 3, .6, .8, "#8a3f3a")),
            .. Enumerable.Range(0, 6).Select(i => Glint($"M{x + width * (i / 6.0 - .5) + 4} {top - 10}V{foot}", 3, .6, 1)),
            Gloss(Oval(x - 30, top + 110, 60, 90), .35, 20), Crease(door, 14, .6, 5, "#6a2430"),
        ]);
        art.Line($"M{x} {top + 4}V{foot}", 5, dark);
        foreach (var side in Sides)
        {
            // Measures from the door's middle towards the current side, so one set of numbers
            // draws both leaves: X(93) is 887 or 1073.
            double X(double fromMiddle) => x + side * fromMiddle;
            foreach (var y in new[] { top + 150, foot - 60 })
                art.Form($"M{X(93)} {y - 7}H{X(42)}Q{X(30)} {y - 20} {X(22)} {y - 6}L{X(12)} {y}L{X(22)} {y + 6}Q{X(30)} {y + 20} {X(42)} {y + 7}H{X(93)}Z",
                    Gold, 2.6,
                    Glint($"M{X(90)} {y - 3}H{X(30)}", 3, .9, 1));
            art.Form(Oval(X(17), top + 196, 8), Gold, 2.6, Gloss(Oval(X(17) - 2, top + 193, 3), 1, .5, "#fffbe0"));
            art.Cord(Oval(X(17), top + 210, 8.5), 2.4, Gold, 5.5, "#8a3a2a");
        }
        Shape pane = Heart(x, top + 92, 30);
        art.Form(pane, "#ffd98a", 3.4, dark, Gloss(Oval(x - 10, top + 80, 16, 12), .9, 4), Crease(pane, 8, .5, 3, "#e87a3c"));
        // The pane has just covered the middle line, so these bars draw it again across the heart
        // and add a cross bar.
        art.Line($"M{x} {top + 80}V{top + 118}M{x - 26} {top + 90}H{x + 26}", 3, dark);
        StoneFrame(art, opening);
        art.Line(door, 2.4, Lead);
        art.Form($"M{x - 112} {foot - 2}H{x + 112}L{x + 124} {foot + 14}H{x - 124}Z", "#fbdcc6", 2.8, Lead,
            Glint($"M{x - 112} {foot + 2}H{x + 112}", 4, 1, 1));
    }
}
