/*
 * Paints the pictures of what can be won or bought: coins, gifts, stars, a lock, badges and a few
 * figures. A factory method makes a Drawing from a path, a size and mostly a title, paints on it
 * from back to front and returns it; All runs the factories and gathers what they return. Later
 * paint covers earlier paint, so the order of calls inside a method is part of the picture.
 * DrawCoin, DrawBox and DrawLid paint on a drawing that is handed in, which lets several pictures
 * share them. DrawCoin is public because the runner's picture in GamePictures strews the same
 * coins.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What is won, bought or still locked, and the signs that point at it.</summary>
static class Rewards
{
    /// <summary>
    /// Each read runs the factories again and returns new drawings, so a caller who needs them
    /// twice does better to keep the array. StarOf stands here twice, because the won star and the
    /// empty one are two pictures with two paths. A new factory yields nothing until it is added to
    /// this list.
    /// </summary>
    public static Drawing[] All => [Coin(), Coins(), Gift(), GiftBox(), Rays(), Film(), HeartAgain(), StarOf(true), StarOf(false), Lock(), BadgeNew(), BadgeLive(), BadgeDot(), Arrow(), ChefHat(), Cat(), Moon()];

    /// <summary>On the eggs of princesses who are won in the runner's kitchen.</summary>
    private static Drawing ChefHat()
    {
        var art = new Drawing("ui/chef-hat", 130, 130, "Chef's hat");
        Material linen = new("#fff8ee") { Shade = "#b08ac4", Outline = "#6d2f78" };
        art.Dab(Oval(66, 116, 42, 7), "#3a1458", .25, 4);
        art.Form("M34 72C10 70 8 34 36 34C42 10 88 10 94 34C122 34 120 70 96 72L93 94H37Z", linen, 4.4,
            Shade(Oval(104, 66, 26, 22), .5, 8), Crease("M52 74Q49 58 52 46M78 74Q81 58 78 46M65 74V52", 3, .6, 1.5), Gloss(Oval(44, 34, 13, 8), .95, 3));
        // The band spans y 84 to 110 and hides the lower edge of the linen, which closes at y 94.
        // Painted earlier, it would lie behind the hat.
        art.Form(Box(33, 84, 64, 26, 9), Rose, 4.4, Glint("M42 92H82", 4, .8, 1.5));
        art.Dab(Heart(65, 97, 8), White);
        return art;
    }

    /// <summary>
    /// Laid out around x = 145, the middle of the 290 wide picture. What comes in pairs is written
    /// once as 145 + side * distance: with side at 1 an eye sits at x 193, with -1 at 97. To shift
    /// the cat, change 145 throughout.
    /// </summary>
    private static Drawing Cat()
    {
        var art = new Drawing("ui/cat", 290, 287, "The club cat");
        Material fur = new("#fff0dc") { Shade = "#c98a9c", Outline = "#6d3a6a" }, lilac = new("#c9a4f0") { Shade = "#7a4ab8", Outline = "#6d3a6a" };
        art.Dab(Oval(146, 268, 86, 13), "#3a1458", .25, 6);
        foreach (var side in Sides)
        {
            // Two points at the foot of the ear and one at its tip; for side 1 these are (183,
            // 92), (249, 26) and (257, 138). The added Z closes the triangle, so that its last
            // edge is drawn too.
            art.Form(Straight((145 + side * 38, 92), (145 + side * 104, 26), (145 + side * 112, 138)) + "Z", lilac, 6);
            art.Dab(Straight((145 + side * 62, 92), (145 + side * 94, 56), (145 + side * 98, 118)) + "Z", "#ffb3cf", .9, 4);
        }
        // The head has to follow the ears: both foot points of an ear lie inside this oval, which
        // hides where they join, and just the tips stand out.
        art.Form(Oval(145, 164, 118, 94), fur, 6, Shade(Oval(222, 220, 70, 46), .45, 16), Gloss(Oval(96, 102, 36, 15), .9, 6), Dab(Oval(70, 196, 20, 12) + Oval(220, 196, 20, 12), "#ff9fb8", .6, 6));
        art.Dab(Heart(145, 104, 17), "#c9a4f0");
        foreach (var side in Sides)
        {
            art.Form(Oval(145 + side * 48, 162, 22, 27), new("#4a2f7c") { Sun = .1, Dusk = .4 }, 4, "#3a1458", Dab(Oval(145 + side * 48, 174, 14, 10), "#7fd8e8", .8, 5));
            // The bases are 139 and 154 instead of 145, so the lights are shifted the same way in
            // both eyes and not mirrored. The eyes at 97 and 193 get their large light at 91 and
            // 187, as if one lamp shone on both.
            art.Dab(Oval(139 + side * 48, 151, 8) + Oval(154 + side * 48, 173, 4), White);
            art.Line($"M{145 + side * 74} 196L{145 + side * 132} 188M{145 + side * 74} 208L{145 + side * 128} 216", 4, "#b58aa8");
        }
        art.Dab(Heart(145, 192, 9), "#f0568a");
        art.Line("M145 200C145 214 126 216 122 206M145 200C145 214 164 216 168 206", 5, "#6d3a6a");
        art.Form(Crown(145, 76, 62, 40, 5), Gold, 4.4, Dab(Heart(145, 64, 7), "#f0568a"));
        return art;
    }

    /// <summary>Asleep, for it is time for a break.</summary>
    private static Drawing Moon()
    {
        var art = new Drawing("ui/moon-asleep", 240, 230, "The moon, asleep");
        Material light = new("#ffe08a") { Shade = "#e0783c", Light = "#fffbe0" }, cap = new("#a78af0") { Shade = "#5a2f9c" };
        art.Dab(Oval(112, 214, 70, 9), "#3a1458", .22, 6);
        // The arc of radius 84 takes the long way round the left, and the arc of radius 62 comes
        // back inside it, which leaves a crescent open to the right. The two ends are about 120.6
        // apart, so 62 is just above the half of that, 60.3; a smaller radius could not span them,
        // and SVG would enlarge it.
        art.Form("M148 52A84 84 0 1 0 181 168A62 62 0 0 1 148 52Z", light, 4.6, Shade(Oval(128, 204, 84, 34), .45, 12), Gloss(Oval(48, 108, 9, 22), .9, 4));
        art.Line("M50 130Q60 140 70 131M88 134Q98 144 108 135", 5, Ink);
        art.Line("M70 156Q80 166 92 157", 4.6, Ink);
        foreach ((int x, int y) in new[] { (46, 148), (112, 154) }) art.Dab(Oval(x, y, 10, 7), "#ff8fa8", .75, 3);
        art.Form("M30 92C30 34 84 2 132 12C180 20 214 56 212 104C190 84 168 76 146 74Q84 60 30 92Z", cap, 4.6,
            Line("M70 36Q92 52 98 76M112 16Q136 40 142 74M156 24Q180 48 184 84", 9, "#cdb8ff"), Shade(Oval(170, 84, 60, 26), .4, 9), Gloss(Oval(86, 32, 18, 8), .8, 4));
        // The bobble sits over the tip of the cap at (212, 104), and the brim painted after it
        // covers the cap's lower edge, so both must follow the cap.
        art.Form(Oval(212, 116, 19), Cream, 4, Shade(Oval(220, 126, 14, 12), .4, 5), Gloss(Oval(206, 108, 5, 4)));
        art.Form("M24 104C14 92 24 78 38 80C50 62 74 60 88 66C104 54 126 56 136 66C152 64 160 82 148 92C136 100 122 92 112 92C94 86 74 90 60 98C50 110 34 114 24 104Z", Cream, 4.2,
            Shade("M24 112Q86 80 152 100V84Q86 70 24 98Z", .3, 5), Gloss(Oval(56, 78, 12, 5), .9, 3));
        foreach ((int x, int y, int size) in new[] { (178, 146, 13), (208, 172, 9), (214, 206, 7) }) art.Flat(Star(x, y, size, .36, 4, .1), "#fff6c8", 2, "#f0a03c");
        return art;
    }

    /// <summary>
    /// With radius 42 around y 47, the lower disc of the coin ends at 47 + 4.2 + 42 = 93.2, and its
    /// edge still fits into the height of 100. A larger coin needs a larger picture.
    /// </summary>
    private static Drawing Coin()
    {
        var art = new Drawing("ui/coin", 96, 100, "Coin");
        DrawCoin(art, 48, 47, 42);
        art.Dab(Star(25, 23, 8, .35, 4, .1), White);
        return art;
    }

    /// <summary>
    /// Paints a coin whose face is centred on x, y. Lengths and line widths are fractions of the
    /// radius, so the coin looks alike at 42, 26 or 13. It reaches further down than y + radius,
    /// for the disc beneath it is shifted by a tenth: at radius 26 leave 2.6 more, and room for the
    /// edge.
    /// </summary>
    public static void DrawCoin(Drawing art, double x, double y, double radius)
    {
        var r = radius;
        // This darker disc lies a little lower than the face. The face painted next leaves just
        // its lower rim in sight, which reads as the thickness of the coin.
        art.Flat(Oval(x, y + r * .1, r), "#c4602a", r * .1, "#8a3a2a");
        art.Form(Oval(x, y, r), new("#ffc23a") { Sun = .5, Dusk = .2 }, r * .1, "#8a3a2a",
            Glint($"M{x - r} {y - r * .1}Q{x - r * .6} {y - r * .95} {x + r * .2} {y - r * .92}", r * .16, .95, r * .05, "#fffbe0"),
            Shade(Oval(x + r * .5, y + r * .6, r * .7, r * .45), .6, r * .14, "#ef8a2c"));
        art.Form(Oval(x, y, r * .7), new("#ffae2b") { Sun = .35, Dusk = .1 }, r * .05, "#d9792a",
            Crease(Oval(x, y - r * .08, r * .7), r * .1, .5, r * .05, "#b9582a"));
        // The dark crown comes first and .08 of the radius lower than the light one (.44 against
        // .36), so that it shows below it as a shadow. At radius 42 that is about 3.4.
        art.Dab(Crown(x, y + r * .44, r * .86, r * .68, r * .08), "#b9582a");
        art.Dab(Crown(x, y + r * .36, r * .86, r * .68, r * .08), "#fff0a8");
    }

    /// <summary>
    /// Box and lid share this paper, so the two parts match in both gift pictures.
    /// </summary>
    private static readonly Material paper = new("#a07cf2") { Shade = "#3d1f82" };
    /// <summary>
    /// Besides the ribbon, the curtains and the frill of Film are made of this silk; a new colour
    /// here changes them as well.
    /// </summary>
    private static readonly Material silk = new("#ff6f9f") { Shade = "#8a1f5c", Light = "#ffe0e6" };

    /// <summary>
    /// Has the size, the shadow and the parts of GiftBox, but no groups, so box and lid cannot be
    /// told apart once painted. A change in DrawBox or DrawLid shows in both pictures.
    /// </summary>
    private static Drawing Gift()
    {
        var art = new Drawing("ui/gift", 180, 190, "Gift");
        art.ContactShadow(92, 170, 72, 12, .45);
        DrawBox(art);
        DrawLid(art);
        return art;
    }

    /// <summary>For boxes that open: its lid stands apart.</summary>
    private static Drawing GiftBox()
    {
        var art = new Drawing("ui/gift-box", 180, 190, "Gift box");
        art.ContactShadow(92, 170, 72, 12, .45);
        // The first scope ends before the second begins, so the groups lie side by side and not
        // one in the other: what moves the box does not move the lid. Code that opens the gift has
        // to use these names.
        using (art.Group("box")) DrawBox(art);
        using (art.Group("lid")) DrawLid(art);
        return art;
    }

    /// <summary>
    /// The body begins at y 82 while the lid reaches down to y 90, so the two overlap by 8 and no
    /// gap shows between them. The crease at y 92 falls just below the lid, as its shadow.
    /// </summary>
    private static void DrawBox(Drawing art)
    {
        art.Form("M30 82H150L145 162Q144 170 136 170H44Q36 170 35 162Z", paper, 4,
            Crease("M28 92H152", 14, .6, 5), Crease("M150 80L145 172", 16, .45, 6), Glint("M42 96L46 166", 7, .7, 3, "#ece0ff"));
        foreach ((int x, int y) in new[] { (54, 116), (58, 148), (126, 116), (122, 148) }) art.Dab(Star(x, y, 7, softness: .25), "#ffe9a8", .95);
        art.Form("M76 82H104L103 170H77Z", silk, 3, Glint("M81 84V170", 4, .9, 1.4), Crease("M102 84V170", 6, .5, 2));
    }

    /// <summary>
    /// Call it after DrawBox, for the lid has to cover the upper edge of the body. The knot comes
    /// last and hides where the two loops of the bow begin at x 90.
    /// </summary>
    private static void DrawLid(Drawing art)
    {
        art.Form(Box(20, 60, 140, 30, 9), paper, 4, Glint("M26 67H154", 6, paint: "#efe4ff"), Crease("M22 90H158", 9, .6));
        art.Form("M74 60H106V90H74Z", silk, 3, Glint("M79 60V90", 4, .9, 1.4));
        foreach (var side in Sides)
        {
            // Turns a distance from the knot into an x on the side being painted: X(58) is 148 for
            // side 1 and 32 for side -1. One path thus gives both loops, while the y values stay
            // as they are.
            double X(double fromKnot) => 90 + side * fromKnot;
            art.Form($"M90 56C{X(8)} 26 {X(44)} 8 {X(58)} 26C{X(70)} 44 {X(36)} 60 90 58Z", silk, 3.6,
                Glint($"M{X(54)} 30C{X(40)} 22 {X(20)} 36 {X(10)} 50", 6, paint: "#ffe6ea"), Crease($"M{X(58)} 46Q{X(30)} 62 90 58", 8, .55));
            art.Line($"M{X(14)} 50Q{X(26)} 42 {X(38)} 40", 3, "#a82a68", .7);
        }
        art.Form(Box(77, 42, 26, 23, 10), silk, 3.4, Gloss(Oval(86, 49, 5, 4), .95, 1, White));
    }

    /// <summary>Turns slowly behind what was won.</summary>
    private static Drawing Rays()
    {
        // The rays end 196 from the middle of a picture that is 400 wide, so they can be turned
        // about that middle without being cut off.
        var art = new Drawing("ui/rays", 400, 400, "Rays of light");
        Shape rays = "";
        // A ray every 30 degrees, 14 degrees wide, which leaves gaps of 16. Ray 1, for example,
        // lies between 23 and 37 degrees.
        for (var i = 0; i < 12; i++)
        {
            ((double leftX, double leftY), (double rightX, double rightY)) = (Around(200, 200, 196, i * 30 - 7), Around(200, 200, 196, i * 30 + 7));
            // The wedges are joined into one shape, so that a single Dab paints them with one
            // gradient around the middle. It is clear at 196, where the wedges end, and their
            // outer edges therefore do not show.
            rays += $"M200 200L{leftX} {leftY}L{rightX} {rightY}Z";
        }
        art.Dab(rays, Blend.Around(200, 200, 196, 196, (0, "#ffc94f".Veil(.95)), (.6, "#ffd56e".Veil(.75)), (1, "#ffe9a8".Veil(0))), 1, 1.5);
        return art;
    }

    /// <summary>A handful, for what is worth more than one.</summary>
    private static Drawing Coins()
    {
        var art = new Drawing("ui/coins", 210, 150, "Coins");
        art.ContactShadow(106, 132, 84, 11, .4);
        // The list runs roughly from the coins at the back (y 40) to those in front (y 112 and
        // 114), and later ones cover earlier ones. Place moves the origin, so each coin is painted
        // at 0, 0 and tilted about its own middle.
        foreach ((int x, int y, int turn) in new[] { (105, 40, 6), (72, 60, -10), (138, 60, 12), (42, 96, -14), (168, 96, 12), (86, 88, -4), (126, 90, 8), (66, 112, 5), (106, 114, -5), (146, 112, 9) })
            using (art.Place(x, y, turn)) DrawCoin(art, 0, 0, 26);
        foreach ((int x, int y, int size) in new[] { (54, 28, 10), (164, 26, 8), (192, 64, 7) }) art.Flat(Star(x, y, size, .36, 4, .1), "#fff6c8", 2, "#f0a03c");
        return art;
    }

    /// <summary>One more life: a heart with an arrow that comes round again.</summary>
    private static Drawing HeartAgain()
    {
        var art = new Drawing("ui/heart-again", 220, 210, "Once more");
        art.ContactShadow(112, 196, 70, 10, .4);
        // The arc goes the long way round, from (176, 70) to (184, 126), and leaves a gap at the
        // right. The head painted after it lies over the start and hides the blunt end of the
        // cord.
        Shape way = "M176 70A76 76 0 1 0 184 126";
        art.Cord(way, 17, Blend.Between(30, 20, 190, 190, (0, "#7fe8d2"), (1, "#1fa8a0")), 25, "#0f5a64");
        art.Form(Polygon(5, (190, 28), (196, 92), (142, 74)), "#3fd0bc", 4, "#0f5a64", Glint("M184 40L188 78", 5, .7));
        art.Form(Heart(108, 102, 46), "#ff6f9c", 4.6, Shade(Oval(136, 128, 34, 34), .5, 12), Gloss(Oval(86, 80, 15, 10), .95, 3));
        art.Dab(Oval(72, 90, 4, 5), White, .9);
        return art;
    }

    /// <summary>A puppet theatre with a play sign on its stage: here is something to watch.</summary>
    private static Drawing Film()
    {
        var art = new Drawing("ui/film", 260, 220, "Something to watch");
        art.ContactShadow(132, 204, 104, 11, .4);
        art.Form(Box(14, 40, 232, 158, 20), Gold, 4, Glint(Box(19, 45, 222, 148, 16), 5, .8, 1.5), Crease("M16 196H244", 12, .5));
        art.Form(Box(30, 56, 200, 122, 10), new("#7a52d0") { Sun = .1, Dusk = .3 }, 3.4, Gloss(Oval(130, 120, 66, 46), .55, 18, "#ffd6ff"));
        art.Form(Oval(130, 122, 37), new("#2fc9b0") { Sun = .4 }, 4, "#0f5a64", Gloss(Oval(122, 102, 20, 9), .6, 2));
        // The average of the three corners is (129, 122), next to the disc's middle at (130, 122).
        // A triangle centred by its width instead would look pushed to one side.
        art.Flat(Polygon(5, (119, 104), (119, 140), (149, 122)), "#fffaf0", 3, "#fffaf0");
        // Repeats the box of the stage painted above. The curtains run from y 50 to 184 and are
        // cut at its edges, 56 and 178, so whoever changes one box must change the other.
        using (art.Inside(Box(30, 56, 200, 122, 10)))
            foreach (var side in Sides)
            {
                double X(double fromMiddle) => 130 + side * fromMiddle;
                art.Form($"M{X(30)} 50H{X(106)}V184H{X(72)}C{X(76)} 150 {X(92)} 128 {X(80)} 112C{X(66)} 96 {X(40)} 84 {X(30)} 50Z", silk, 3.4,
                    Crease($"M{X(56)} 54Q{X(72)} 92 {X(92)} 112", 7, .5, 2), Crease($"M{X(80)} 54Q{X(92)} 84 {X(100)} 108", 7, .5, 2), Glint($"M{X(44)} 54Q{X(58)} 88 {X(84)} 106", 5, .8, 2));
                art.Line($"M{X(80)} 113H{X(102)}", 7, "#ffd56e");
            }
        // Four scallops of 53 each, meeting at x 183, 130 and 77. It is painted after the clipping
        // has ended, for it hangs over the frame and hides the upper edge of the curtains.
        Shape frill = "M24 52H236V66Q228 82 210 82T183 66Q175 82 156.5 82T130 66Q122 82 103.5 82T77 66Q69 82 50 82T24 66Z";
        art.Form(frill, silk, 3.6, Glint("M28 57H232", 5, .9, 1.5), Crease("M24 70Q50 84 77 70T130 70T183 70T236 70", 7, .4, 3));
        art.Form(Crown(130, 50, 66, 42, 5), Gold, 3.8, Glint("M102 45H158", 4), Gloss(Heart(130, 38, 7), 1, 0, "#ff6f9c"));
        return art;
    }

    /// <summary>
    /// The flag chooses path and paint but not the shape: both stars have the same outline in the
    /// same place, so one can replace the other without a jump.
    /// </summary>
    private static Drawing StarOf(bool won)
    {
        var art = new Drawing(won ? "ui/star" : "ui/star-empty", 104, 104);
        Shape star = Star(52, 54, 45, .56, softness: .36);
        if (won)
        {
            art.Form(star, "#ffcf4a", 4.6, "#a8482a", Gloss(Oval(38, 34, 16, 12), .95, 5, "#fffdf0"), Shade(Oval(66, 80, 34, 18), .6, 9, "#f27a2c"));
            art.Dab(Oval(36, 40, 5, 3.5), White);
        }
        else art.Form(star, new("#8d72b8") { Sun = .05, Dusk = .1 }, 4.6, "#4a2a78", Crease(star, 10, .7, 3, "#3d1f6c"));
        return art;
    }

    private static Drawing Lock()
    {
        var art = new Drawing("ui/lock", 96, 112, "Lock");
        // The bow is painted first and ends at y 52, behind the body, which covers the two ends.
        // Its own group keeps it apart from the body, so it can be lifted alone.
        using (art.Group("bow"))
        {
            art.Cord("M28 52V34C28 8 68 8 68 34V52", 11, "#cdbbe0", 19, "#5a3a78");
            art.Line("M31 46V34C31 14 54 12 61 24", 3.6, White, .9);
        }
        using (art.Group("body"))
        {
            art.Form("M48 104C20 92 10 74 14 56C18 42 34 42 48 46C62 42 78 42 82 56C86 74 76 92 48 104Z", Gold, 4.2, "#8a3a2a",
                Glint("M20 56Q28 48 46 52", 7, .95, 2, "#fffbe0"), Shade(Oval(66, 92, 26, 16), .6, 7, "#d9603a"));
            // The first pair is the middle of the keyhole's round part, and the step of -8.5 leads
            // to its left edge. What follows is relative, so changing 48 64 moves the whole
            // keyhole.
            art.Dab("M48 64m-8.5 0a8.5 8.5 0 1 1 17 0q0 5 -4.5 7.5l3.5 15h-15l3.5 -15q-4.5 -2.5 -4.5 -7.5Z", "#6b2f5c");
        }
        return art;
    }

    private static Drawing BadgeNew()
    {
        var art = new Drawing("ui/badge-new", 120, 84, "Badge: new");
        var tips = new (double, double)[24];
        for (var i = 0; i < tips.Length; i++)
        {
            // Every second tip is drawn in to .86, which makes a burst of twelve points. Tip 0
            // lands at (114, 40), tip 1 at about (104.9, 47.8). The angle is in radians here,
            // whereas Around is given degrees.
            double turn = i * PI / 12, reach = i % 2 == 0 ? 1 : .86;
            tips[i] = (60 + 54 * reach * Cos(turn), 40 + 35 * reach * Sin(turn));
        }
        Shape burst = Polygon(5, tips);
        using (art.Place(0, 5)) art.Dab(burst, "#3a1458", .35, 2.5);
        art.Form(burst, "#ffcf3f", 3.8, "#a8482a", Gloss(Oval(46, 20, 34, 12), .9, 6, "#fffbe0"), Shade(Oval(76, 70, 44, 14), .6, 7, "#ff8a2c"));
        // The letters are strokes around 0, 0, set on the middle of the burst and tilted. Another
        // word needs new strokes, not another text.
        using (art.Place(60, 40, turn: -5))
            art.Cord("M-31 11V-11L-17 11V-11M5 -11H-7V11H5M-7 0H3M13 -11L18 11L24 -6L30 11L35 -11", 5.6, White, 11, "#b0206a");
        return art;
    }

    private static Drawing BadgeLive()
    {
        var art = new Drawing("ui/badge-live", 120, 60, "Badge: going on right now");
        // The corner radius is half of the height 42, which makes both ends half circles. The
        // middle is at (8 + 52, 6 + 21), the 60, 27 where the letters are placed below.
        Shape plate = Box(8, 6, 104, 42, 21);
        using (art.Place(0, 5)) art.Dab(plate, "#3a1458", .35, 2.5);
        art.Form(plate, "#ff4f7f", 3.8, "#8a1f4c", Gloss(Box(20, 10, 80, 12, 6), .5, 2));
        using (art.Place(60, 27)) art.Line("M-33 -10V10H-22M-12 -10V10M-3 -10L5 10L13 -10M33 -10H22V10H33M22 0H31", 5.6, White);
        return art;
    }

    private static Drawing BadgeDot()
    {
        var art = new Drawing("ui/badge-dot", 44, 44, "Badge: something waits here");
        art.Form(Oval(22, 21, 16), "#ff3f6f", 4, "#fff6e6", Gloss(Oval(17, 14, 7, 4.5), .8, 1));
        return art;
    }

    private static Drawing Arrow()
    {
        var art = new Drawing("ui/arrow", 100, 112, "Hint arrow");
        // Seven roundings for seven corners, in the same order: the tip at (50, 98) gets 11 and
        // the two inner corners get 5. A corner added or removed needs its rounding as well.
        Shape arrow = Polygon([9, 9, 5, 9, 11, 9, 5], (36, 8), (64, 8), (64, 50), (88, 50), (50, 98), (12, 50), (36, 50));
        using (art.Place(0, 6)) art.Dab(arrow, "#3a1458", .35, 3);
        art.Form(arrow, new("#ff6a9a") { Shade = "#a01f6c" }, 9, White,
            Glint("M42 14V54", 7, .9, 2.5, "#ffe6ea"), Crease("M62 10V56M86 54L52 96", 10, .5, 4));
        // Runs along the same outline as the white edge, which is 9 wide. Being 3 wide and painted
        // later, it leaves white on both sides.
        art.Line(arrow, 3, "#a01f6c");
        return art;
    }
}
