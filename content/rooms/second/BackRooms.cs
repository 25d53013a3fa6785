/*
 * Draws the back walls of three rooms and the floors that belong to them. Each room starts in
 * Begin, which makes the sheet and papers the wall around the windows; the room then adds its
 * pattern, the foot, the windows, its furnishings and finally the awning. What the rooms have in
 * common comes from Walls and TeaKitchen, while Shelf is shared within the class. A room and its
 * floor are given the same window fields, so the two keep matching when a window is moved.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What lies behind the tea kitchen: a studio, a room like the sea, and one to wash in. The same house, tiles of the same size.</summary>
static class BackRooms
{
    /// <summary>
    /// Taken over from Walls, so the sheets here keep the width of the other wall tiles.
    /// </summary>
    private const int TILE = Walls.TILE;
    private const string FOLDER = TeaKitchen.FOLDER;
    /// <summary>
    /// Has to stay above the materials: static fields are set in the order of the text, and glaze
    /// reads line for its Outline.
    /// </summary>
    private static readonly Color line = "#5f6aa8", castShadow = "#3f3a78";
    private static readonly Material glaze = new("#fffaf0") { Shade = "#6f84c0", Outline = line, Dusk = .16 }, wood = new("#8fb4e4") { Shade = "#3f4a9c", Outline = "#4a5a9c" };

    // Where nothing tall stands before them.
    private static readonly Arch studioWindow = new(880, 92, 300, 350), washWindow = new(880, 84, 260, 300);
    /// <summary>
    /// An array because this room has two windows. Begin, the wall pattern, the window drawing and
    /// the floor all read it, so don't change its elements at run time.
    /// </summary>
    private static readonly Arch[] seaWindows = [new(800, 108, 150, 350), new(1010, 76, 190, 350)];

    /// <summary>
    /// Builds three walls and three floors anew on each read.
    /// </summary>
    public static Drawing[] All =>
    [
        Studio(), SeaRoom(), WashRoom(),
        TeaKitchen.WoodenFloor("studio-floor", "Herringbone in the studio", studioWindow),
        TeaKitchen.TiledFloor("sea-floor", "Shells on the floor of the sea room", "#5fa8b8", ["#a8e4dc", "#98dad4", "#b8ece0"], "#ffd0dc", seaWindows),
        TeaKitchen.TiledFloor("wash-floor", "Tiles on the wash room's floor", "#8a9ccc", ["#f4f2fa", "#e8ecf8", "#fbf6f4"], "#ff9fbc", washWindow),
    ];

    private static Drawing Studio()
    {
        Drawing art = Begin("studio", "Studio", Blend.Down((0, "#b09ae0"), (.3, "#f0b8cc"), (.62, "#ffe0b8"), (1, "#fff2c8")), studioWindow);
        TeaKitchen.Stripes(art, studioWindow.Outline);
        TeaKitchen.Foot(art);
        TeaKitchen.GardenWindow(art, studioWindow, isKitchen: true);
        // what was painted yesterday hangs there to dry
        using (art.Group("line"))
        {
            // The heights in the table of pictures are worked out from this curve. At x 130 the
            // cord hangs at about 96.5 and the picture at 97, so a new curve needs new heights
            // there.
            Shape cord = "M60 84Q330 140 630 78";
            // The shadow is the same cord moved by 4 and 7, and must come first to lie beneath.
            using (art.Place(4, 7)) art.Line(cord, 3, castShadow, .25, 2);
            art.Line(cord, 3.4, "#a8602c");
            // The ends differ in height, 84 on the left and 78 on the right, and the knobs follow
            // them.
            foreach (var x in new[] { 60, 630 }) art.Knob(x, x == 60 ? 84 : 78, 8);
            // The written-out tuple type lets the names of the local functions become Action
            // values. Each row thus carries its own painter, called further down once the paper is
            // in place.
            foreach ((double x, double y, double turn, Action picture) in new (double, double, double, Action)[] { (130, 97, -5, Sunset), (246, 108, 3, Flower), (362, 109, -2, Cat), (478, 100, 5, Rainbow), (574, 88, -4, Crowned) })
                using (art.Place(x, y, turn))
                {
                    using (art.Place(5, 7)) art.Dab(Box(-40, 4, 80, 92, 3), castShadow, .28, 5);
                    art.Form(Box(-40, 2, 80, 92, 3), new("#fffaf2") { Outline = "#94628c", Dusk = .1 }, 2.4);
                    // The painters fill x -40 to 40 and y 0 to 92, more than this opening of 68 by
                    // 78. The clip trims them, which leaves a white border of 6 at the sides and 7
                    // above and below.
                    using (art.Inside(Box(-34, 9, 68, 78, 2))) picture();
                    // The peg comes last because it has to grip both cord and paper.
                    art.Form(Box(-5, -10, 10, 24, 3), Honey, 2.2);
                }
        }
        // Its y, 232, is also where the pots below end, so shelf and pots have to move together.
        Shelf(art, 1150, 232);
        foreach ((double dx, string color) in new[] { (-66.0, "#ff5d92"), (-22, "#ffd24a"), (22, "#5fb8f0"), (66, "#8fd88a") })
        {
            art.Form($"M{1150 + dx - 17} 194H{1150 + dx + 17}L{1150 + dx + 13} 232H{1150 + dx - 13}Z", glaze, 2.4, Dab(Heart(1150 + dx, 214, 7), color));
            // The handle starts at the rim, shifted by .4 of the lean, and ends at the full lean,
            // so the brushes fan out. For lean 10 it goes from 4 to 10.
            foreach ((double lean, double high) in new[] { (-9.0, 30.0), (1, 40), (10, 28) })
            {
                art.Line($"M{1150 + dx + lean * .4} 194L{1150 + dx + lean} {194 - high}", 4.4, "#a8602c");
                art.Form(Oval(1150 + dx + lean, 190 - high, 5, 8), color, 2);
            }
        }
        // The palette is described around 0, 0 and tilted as a whole, with its shadow, by 12
        // degrees.
        using (art.Place(1150, 122, -12))
        {
            using (art.Place(6, 8)) art.Dab(Oval(0, 0, 70, 44), castShadow, .3, 6);
            art.Form("M-70 0C-70 -34 -30 -46 10 -44C54 -42 74 -16 68 6C62 26 34 14 26 26C20 38 -4 46 -26 40C-54 34 -70 22 -70 0Z", Honey, 2.8, Gloss(Oval(-40, -22, 14, 7), .8, 3));
            foreach ((double x, double y, string color) in new[] { (-44.0, 2.0, "#ff5d92"), (-20, -24, "#ffd24a"), (14, -28, "#8fd88a"), (44, -14, "#5fb8f0"), (-28, 24, "#a98af0") }) art.Form(Oval(x, y, 12, 9), color, 2, Gloss(Oval(x - 4, y - 3, 3, 2), .95, .6));
            // The thumb hole is a painted oval and not a cut, so the wall doesn't show through.
            art.Flat(Oval(8, 8, 10, 8), "#ffe0c0", 2.2, Honey.Outline);
        }
        TeaKitchen.Awning(art, "#ffc24a");
        return art;

        // Like the other painters, it draws around x 0 with the paper's top near y 0, and relies
        // on the Place and the clip of the loop above. The hill comes last and hides the foot of
        // the sun.
        void Sunset()
        {
            art.Dab("M-40 0H40V92H-40Z", Blend.Down((0, "#a98af0"), (.6, "#ffb08a"), (1, "#ffe09a")));
            art.Dab(Oval(0, 58, 17), "#fff0a8");
            art.Dab("M-40 58Q-16 46 6 60T40 56V92H-40Z", "#7fc48a");
        }
        void Flower()
        {
            art.Dab("M-40 0H40V92H-40Z", "#d8f0ff");
            art.Line("M0 90V48", 5, "#5fb06a");
            art.Leaf(0, 74, 22, -30);
            // Six petals, 60 degrees apart, on a circle of radius 15 around 0, 40. Cos and Sin
            // take radians, hence PI / 3.
            for (var i = 0; i < 6; i++) art.Dab(Oval(15 * Cos(i * PI / 3), 40 + 15 * Sin(i * PI / 3), 10), "#ff7fa8");
            art.Dab(Oval(0, 40, 9), "#ffd24a");
        }
        void Cat()
        {
            art.Dab("M-40 0H40V92H-40Z", "#fff0c8");
            art.Dab("M-24 34L-20 14L-8 26H8L20 14L24 34Q28 66 0 66Q-28 66 -24 34Z", "#f0935c");
            art.Dab(Oval(-9, 42, 3.4, 5) + Oval(9, 42, 3.4, 5), Ink);
            art.Line("M-6 53Q-3 57 0 53Q3 57 6 53M-26 48H-14M14 48H26", 2.2, "#84402f");
        }
        void Rainbow()
        {
            art.Dab("M-40 0H40V92H-40Z", "#c8ecff");
            // The radii shrink by 7, which is also the width of the line, so the bands touch
            // without gaps: 32 covers 28.5 to 35.5 and 25 covers 21.5 to 28.5.
            foreach ((double r, string color) in new[] { (32.0, "#ff6f92"), (25, "#ffc24a"), (18, "#7fd88a"), (11, "#7fa4f0") }) art.Line($"M{-r} 72A{r} {r} 0 0 1 {r} 72", 7, color);
        }
        void Crowned()
        {
            art.Dab("M-40 0H40V92H-40Z", "#ffd8e6");
            art.Dab(Heart(0, 58, 22), "#ff5d92");
            art.Dab(Crown(0, 36, 36, 22, 2), "#ffc23a");
        }
    }

    private static Drawing SeaRoom()
    {
        Drawing art = Begin("sea-room", "Room like the sea", Blend.Down((0, "#5f8fd0"), (.3, "#7fc8dc"), (.66, "#b8ecdc"), (1, "#f4f8d8")), seaWindows);
        Shape openings = "";
        // Both windows are joined into one shape, as the wall is cut with a single one.
        foreach (Arch pane in seaWindows) openings += pane.Outline;
        // Waves on the wall, kept off the windows. One repeat is 80 long, and odd rows shift by
        // 40, so crests stand over troughs. The six rows run from y 96 to 326 and grow stronger
        // downwards, from .16 to .31.
        using (art.Inside(Walls.WallWithout(openings)))
            for (var row = 0; row < 6; row++)
                art.Line($"M{-80 + row % 2 * 40} {96 + row * 46}{Repeat(18, "q20 -16 40 0t40 0")}", 4, White, .16 + row * .03);
        TeaKitchen.Foot(art);
        foreach (Arch pane in seaWindows) TeaKitchen.GardenWindow(art, pane, isKitchen: false);
        // a net full of finds
        using (art.Group("net"))
        {
            Shape net = "M40 78Q330 300 640 78Q600 190 470 214Q330 246 190 210Q70 180 40 78Z";
            using (art.Place(6, 9)) art.Dab(net, castShadow, .12, 7);
            // Two sets of slanting lines, 46 apart, cross to form the mesh. They reach well past
            // the net on both sides so that its corners are filled, and the clip cuts them to
            // shape.
            using (art.Inside(net))
                for (var i = -8; i < 20; i++) art.Line($"M{i * 46} 60L{i * 46 + 210} 270M{i * 46} 270L{i * 46 + 210} 60", 2.6, "#fff3dc", .85);
            // Drawn after the mesh to cover the cut ends of its threads.
            art.Line("M40 78Q330 300 640 78M40 78Q70 180 190 210Q330 246 470 214Q600 190 640 78", 4.6, "#e0b080");
            foreach (var x in new[] { 40, 640 }) art.Knob(x, 78, 9);
            // The kind chooses a star (0), a shell (1) or a pearl for the rest. The turn depends
            // on the distance from the middle at 340: x 112 gives about 13.7 degrees, x 568 the
            // same the other way.
            foreach ((double x, double y, double r, int kind) in new[] { (112.0, 154.0, 24.0, 0), (204, 196, 26, 1), (300, 218, 22, 2), (396, 214, 25, 0), (488, 190, 24, 2), (568, 150, 22, 1) })
                using (art.Place(x, y, (x - 340) * -.06))
                {
                    // A plain disc serves as the shadow for every kind, so it doesn't follow the
                    // points of the star.
                    using (art.Place(5, 7)) art.Dab(Oval(0, 0, r), castShadow, .3, 5);
                    if (kind == 0) art.Form(Star(0, 0, r * 1.25, .55), "#ff9a6c", 2.8, Dab(Oval(0, -r * .5, 2.6) + Oval(r * .5, -r * .1, 2.6) + Oval(-r * .5, -r * .1, 2.6) + Oval(0, r * .2, 2.6), "#ffe0b8"));
                    else if (kind == 1) art.Form($"M0 {r}C{-r * 1.5} {r * .4} {-r * 1.3} {-r} 0 {-r}C{r * 1.3} {-r} {r * 1.5} {r * .4} 0 {r}Z", "#ffb3cf", 2.8, Line($"M0 {r}V{-r}M0 {r}L{-r * .7} {-r * .7}M0 {r}L{r * .7} {-r * .7}", 2.6, "#c0608c", .7), Gloss(Oval(-r * .5, -r * .4, 5, 4), .95, 1));
                    else
                    {
                        art.Form(Oval(0, 0, r), new("#fff6ff") { Shade = "#8a7ad0", Outline = "#7a6ab8" }, 2.6, Dab(Oval(r * .3, r * .3, r * .6), "#ffc4e0", .6, 5), Gloss(Oval(-r * .35, -r * .4, 7, 5), 1, 1.4));
                    }
                }
        }
        // High is the length to which the cord hangs. Glow, globe and cap are measured from it,
        // and the cap comes last to cover the joint.
        foreach ((double x, double high) in new[] { (1170.0, 96.0), (1226, 140) })
        {
            art.Line($"M{x} 20V{high}", 3, "#a8602c");
            art.Soft(x, high + 26, 70, 60, "#fff3b0", .75);
            art.Form(Oval(x, high + 24, 22), new("#ffe6f4") { Shade = "#b07ad0", Outline = "#94628c", Sun = .7 }, 2.6, Gloss(Oval(x - 8, high + 15, 6, 4), 1, 1));
            art.GoldBar(x - 13, high - 3, 26, 9);
        }
        TeaKitchen.Awning(art, "#5fd0c0");
        return art;
    }

    private static Drawing WashRoom()
    {
        Drawing art = Begin("wash-room", "Wash room", Blend.Down((0, "#8f9ae0"), (.4, "#c8d4f4"), (1, "#f0f0fa")), washWindow);
        // The clip leaves the window free of tiles.
        using (art.Inside(Walls.WallWithout(washWindow.Outline))) TeaKitchen.PorcelainTiles(art, 0, TILE + 4, 150);
        TeaKitchen.Foot(art);
        TeaKitchen.GardenWindow(art, washWindow, isKitchen: false);
        using (art.Group("laundry"))
        {
            Shape cord = "M50 70Q240 112 430 70";
            art.Line(cord, 3.4, "#a8602c");
            foreach (var x in new[] { 50, 430 }) art.Knob(x, 70, 8);
            // As with the pictures in the studio, y follows the cord, which is lowest at x 240
            // with 91. The turn is measured from that middle too: x 92 gives about -3 degrees.
            foreach ((double x, double y, string color, int kind) in new[] { (92.0, 79.0, "#ff9dba", 0), (146, 86, "#ffe09a", 0), (214, 91, "#8fe0cf", 1), (302, 88, "#c3a6f5", 2), (376, 80, "#7fb4f0", 0) })
                using (art.Place(x, y, (240 - x) * -.02))
                {
                    // Kind 0 is a sock, 1 a towel and the rest a shirt. Each hangs from y 0, so
                    // the peg fits them alike.
                    Shape cloth = kind == 0 ? "M-13 0H13V36Q14 46 2 54L-18 62Q-32 60 -28 48L-13 34Z" : kind == 1 ? "M-30 0H30V70Q0 78 -30 70Z" : "M-14 0Q0 10 14 0L38 14L28 34L20 28V70H-20V28L-28 34L-38 14Z";
                    using (art.Place(6, 9)) art.Dab(cloth, castShadow, .26, 5);
                    art.Form(cloth, color, 2.6, Shade(Oval(22, 44, 16, 40), .35, 7), kind == 0 ? Line("M-13 9H13M-13 17H13", 4, "#fffaf2") : Dab(Heart(0, 40, 10), "#fffaf2"));
                    art.Form(Box(-4, -9, 8, 18, 3), Honey, 2);
                }
        }
        // a mirror with lamps
        using (art.Place(590, 150))
        {
            using (art.Place(8, 10)) art.Dab(Oval(0, 0, 84, 96), castShadow, .3, 7);
            // The glass on top is 16 smaller in both radii, which leaves an even golden rim.
            art.Form(Oval(0, 0, 84, 96), Gold, 3.2, Glint("M-62 -52A78 88 0 0 1 10 -90", 6, .95, 2));
            art.Form(Oval(0, 0, 68, 80), new("#cfe8ff") { Shade = "#7f8ae8", Sun = .6 }, 2.8, Line("M22 -58L-34 44M42 -36L-6 52", 10, White, .6), Gloss(Oval(-28, -42, 18, 9), .9, 4));
            art.Form(Crown(0, -90, 50, 32, 4), Gold, 2.8, Glint("M-18 -94H18", 4, .9, 1));
            foreach (var side in Sides)
            {
                art.Soft(side * 108, -20, 44, 44, "#fff3b0", .8);
                art.Form(Oval(side * 108, -20, 16), new("#fff6c8") { Outline = "#c9803c", Sun = .7 }, 2.4);
                art.GoldBar(side * 108 - 9, -4, 18, 22);
            }
        }
        Shelf(art, 1140, 236);
        // High is the bottle's height above the shelf at 236; the cap overlaps its top by 2 so
        // that no gap shows.
        foreach ((double dx, double high, string color) in new[] { (-70.0, 46.0, "#ff9dba"), (-36, 60, "#8fe0cf"), (0, 40, "#ffe09a"), (70, 54, "#c3a6f5") })
        {
            art.Form(Box(1140 + dx - 14, 236 - high, 28, high, 9, 4), color, 2.6, Gloss(Oval(1140 + dx - 7, 246 - high, 3, 7), .95, 1), Dab(Heart(1140 + dx, 236 - high * .4, 6), "#fffaf2"));
            art.GoldBar(1140 + dx - 7, 227 - high, 14, 11);
        }
        // Folded towels, each 18 higher and 8 narrower than the one below, and all centred on
        // 1140. At a height of 19 they overlap by 1. The lowest ends at y 139, which is the y of
        // the shelf drawn next.
        foreach (var i in new[] { 0, 1, 2 }) art.Form(Box(1082 + i * 4, 120 - i * 18, 116 - i * 8, 19, 8), i == 1 ? "#ff9dba" : new Material("#fffaf2") { Outline = line, Dusk = .14 }, 2.4, Line($"M{1090 + i * 4} {130 - i * 18}H{1180 - i * 4}", 3, "#7fb4f0", .7));
        Shelf(art, 1140, 139);
        TeaKitchen.Awning(art, "#b79ae6");
        return art;
    }

    /// <summary>
    /// Gives back a sheet with nothing but the papered wall on it; the caller has to add the rest.
    /// The name serves for the path and for the plaster, and panes takes one window or several.
    /// </summary>
    private static Drawing Begin(string name, string title, Paint ground, params Arch[] panes)
    {
        var art = new Drawing(FOLDER + name, TILE, 720, title);
        Shape openings = "";
        foreach (Arch pane in panes) openings += pane.Outline;
        // Adds a blurred patch of light for each window, cut from the window's own arch after
        // growing it, so that the glow shows around the opening.
        Walls.Wallpaper(art, name + " plaster", ground, openings, [.. panes.Select(static pane => Dab(pane.Grow(96, 46, 34).Outline, "#fff6c0", .8, 22))]);
        return art;
    }

    /// <summary>
    /// Here x is the middle and y the upper edge of a board 208 wide. Things meant to stand on it
    /// should therefore end at y.
    /// </summary>
    private static void Shelf(Drawing art, double x, double y)
    {
        using (art.Place(5, 10)) art.Dab(Box(x - 104, y, 208, 14, 6), castShadow, .3, 5);
        art.Form(Box(x - 104, y, 208, 13, 6), wood, 2.6, Glint($"M{x - 96} {y + 4}H{x + 76}", 3, .9, .8));
    }
}
