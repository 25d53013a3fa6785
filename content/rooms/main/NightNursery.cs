/*
 * Paints the night nursery's wall tile and a separate heap of cushions, and supplies the carpet
 * and the light for the floor below. Wall lays the sky first, then the panelling, window, moon,
 * cloud shelf and hanging figures, each helper adding to the same drawing. Carpet and Light are
 * called by Floors, in that order, within its clip. The window's place is shared by the wall and
 * the patch of light, and fixed seeds set the scatter of stars and carpet patches.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The bay for sleepy heads: painted stars, clouds to put things on, and a moon that shines.</summary>
static class NightNursery
{
    /// <summary>
    /// Wall cuts this circle out of the sky, Window fills it, and Light takes its X for the star on
    /// the floor.
    /// </summary>
    private static readonly (double X, double Y, double Radius) window = (640, 196, 118);

    public static Drawing[] All => [Wall(), Cushions()];

    private static Drawing Wall()
    {
        const int TILE = Walls.TILE;
        var art = new Drawing(Walls.FOLDER + "bg9", TILE, 720, "Night nursery");
        (double x, double y, double radius) = window;
        // The sky is clipped to leave the opening free, so the glass laid there later at .72 has
        // no painted sky behind it.
        Shape opening = Oval(x, y, radius);
        using (art.Group("sky"))
        using (art.Inside(Walls.WallWithout(opening)))
        {
            art.Dab($"M0 0H{TILE}V{Walls.FLOOR}H0Z", Blend.Down((0, "#6a62b8"), (.3, "#8f7fd0"), (.62, "#c79cd6"), (1, "#ffc4bc")));
            foreach ((int atX, int atY, int reach) in new[] { (220, 150, 170), (470, 300, 150), (860, 320, 190), (1060, 120, 170), (640, 200, 210) }) art.Dab(Oval(atX, atY, reach, reach * .5), "#e6b4ee", .35, 34);
            var dice = new Dice(8);
            for (int i = 0; i < 120; i++)
            {
                // Sizes 2.2 and 3 become dots, 4.5 and up become stars. A star rolls once more,
                // for its turn, before the opacity is rolled, so a change to the sizes moves the
                // rest of the sky too.
                double atX = dice.Between(20, TILE - 20), atY = dice.Between(40, 350), size = dice.Pick(2.2, 3, 4.5, 7, 9);
                art.Dab(size > 4 ? Star(atX, atY, size, softness: .25, turn: dice.Between(-110, -70)) : Oval(atX, atY, size * .6), "#fff0b8", dice.Between(.35, .85));
            }
            art.Dab(Oval(x, y, radius + 70), "#fff3c0", .5, 24);
            foreach ((int atX, int atY, double size) in new[] { (90, 346, 1.2), (300, 358, 1.5), (530, 352, 1.1), (760, 360, 1.5), (990, 350, 1.3), (1200, 358, 1.3) }) Cloud(art, atX, atY, size, .55);
        }
        Walls.Panelling(art);
        // The sky's clip must have ended by now, since it shuts out the very opening that this
        // call paints in.
        Window(art);
        Moon(art, 226, 160);
        CloudShelf(art, 1044, 236);
        // Each entry gives place, length of thread and kind. The ring around the window spans 640
        // ± 142, from 498 to 782, so 474 and 812 hang just outside it.
        foreach ((double at, double fall, int kind) in new[] { (360.0, 120.0, 0), (420, 176, 1), (474, 104, 2), (812, 108, 2), (868, 168, 0), (1170, 96, 1), (116, 92, 0) }) Hanging(art, at, fall, kind);
        return art;
    }

    private static void Cloud(Drawing art, double x, double y, double size, double opacity)
    {
        using Drawing.Scope place = art.Place(x, y, scale: size);
        using Drawing.Scope faded = art.Fade(opacity);
        // The parts are added into one shape, so a single blend runs down the whole cloud instead
        // of starting afresh in each puff.
        art.Dab(Oval(-46, 4, 30, 20) + Oval(-18, -12, 32, 28) + Oval(20, -8, 30, 26) + Oval(50, 5, 28, 18) + Box(-60, 0, 124, 24, 12), Blend.Down((0, White), (1, "#f3c9e4")));
    }

    private static void Window(Drawing art)
    {
        (double x, double y, double radius) = window;
        Shape opening = Oval(x, y, radius);
        using Drawing.Scope _ = art.Group("window");
        using (art.Place(7, 9)) art.Dab(Oval(x, y, radius + 26).Without(opening), Walls.CastShadow, .4, 7);
        using (art.Inside(opening))
        {
            Shape bars = "";
            string[] glass = ["#9fb8ff", "#c9a8f6", "#ffb6cf", "#ffd98a", "#a5e4e4"];
            for (int i = 0; i < 5; i++)
            {
                // Five steps of 72 degrees close the circle: tips lie at -90, -18, 54, 126 and
                // 198, and the notches between them 36 further on.
                double turn = -90 + i * 72;
                (double tipX, double tipY) = Around(x, y, radius * .78, turn);
                (double fromX, double fromY) = Around(x, y, radius * .38, turn - 36);
                (double toX, double toY) = Around(x, y, radius * .38, turn + 36);
                (double edgeX, double edgeY) = Around(x, y, radius * 1.1, turn);
                (double nextX, double nextY) = Around(x, y, radius * 1.5, turn + 36);
                (double lastX, double lastY) = Around(x, y, radius * 1.1, turn + 72);
                (double nextTipX, double nextTipY) = Around(x, y, radius * .78, turn + 72);
                // A pane fills the space between two tips, outside the star, and runs past the rim
                // for the clip to trim. The corner at 1.5 radii is needed: a straight edge between
                // the two at 1.1 would pass at 1.1 * cos 36° = .89 and leave a gap at the rim.
                art.Dab($"M{tipX} {tipY}L{edgeX} {edgeY}L{nextX} {nextY}L{lastX} {lastY}L{nextTipX} {nextTipY}L{toX} {toY}Z", glass[i], .72);
                bars += $"M{fromX} {fromY}L{tipX} {tipY}L{toX} {toY}M{tipX} {tipY}L{edgeX} {edgeY}";
            }
            // The bars are gathered over the five passes and drawn once here, so no later pane
            // covers them.
            art.Cord(bars, 4, Walls.Plaster, 8, Walls.Lead);
            // The clip hides the outer half of this line, leaving 7 of its 14 as shade inside the
            // rim.
            art.Line(opening, 14, "#5a3a8c", .35, 5);
        }
        art.Dab(Oval(x, y, radius + 24).Without(opening), Blend.Slant(.1, 0, .8, 1, (0, White), (.4, "#e9dcff"), (1, "#a583d0")));
        art.Line(Oval(x, y, radius + 24), 2.8, "#6a4a9c");
        art.Line(opening, 2.6, "#6a4a9c");
        // Twenty steps of 18 degrees give ten stars and ten dots in turn, set along the middle of
        // the ring, which is 24 wide.
        for (int i = 0; i < 20; i++)
        {
            (double atX, double atY) = Around(x, y, radius + 12, i * 18 + 9);
            art.Dab(i % 2 == 0 ? Star(atX, atY, 8, softness: .25) : Oval(atX, atY, 3), "#f9bb45");
        }
    }

    /// <summary>A lamp in the shape of the moon, asleep.</summary>
    private static void Moon(Drawing art, double x, double y)
    {
        using Drawing.Scope _ = art.Group("moon");
        art.Glow(x, y, 150, "#fff6c8", "#ffe9a8", .75);
        // The cord stops at y - 66, where the nightcap painted later hides its end.
        art.Line($"M{x + 12} 20V{y - 66}", 3, "#6a4a9c");
        art.Form($"M{x + 26} {y - 68}C{x - 30} {y - 76} {x - 74} {y - 38} {x - 72} {y + 6}C{x - 70} {y + 52} {x - 24} {y + 80} {x + 28} {y + 68}C{x - 10} {y + 52} {x - 22} {y + 28} {x - 20} {y}C{x - 20} {y - 28} {x - 8} {y - 54} {x + 26} {y - 68}Z",
            "#ffe08a", 3.2, "#a8642a", Gloss(Oval(x - 40, y - 26, 15, 22), .7, 6), Shade(Oval(x, y + 70, 50, 26), .4, 9, "#e08a4a"), Dab(Oval(x - 44, y + 20, 11, 7), "#ff9f8a", .6, 3));
        art.Line($"M{x - 46} {y + 2}q8 8 16 1", 3.4, Ink);
        art.Line($"M{x - 36} {y + 26}q6 5 11 0", 3, Ink);
        art.Form($"M{x - 32} {y - 66}C{x - 12} {y - 104} {x + 34} {y - 102} {x + 62} {y - 66}Q{x + 40} {y - 72} {x + 22} {y - 58}Q{x - 6} {y - 70} {x - 32} {y - 66}Z", Sky, 3, Gloss(Oval(x, y - 82, 16, 7), .6, 3), Dab(Star(x + 20, y - 78, 8), "#fff3c0"));
        art.Form(Oval(x + 64, y - 60, 9), Cream, 2.4);
    }

    private static void CloudShelf(Drawing art, double x, double y)
    {
        using Drawing.Scope _ = art.Group("cloud-shelf");
        // a bear, a book and a night light
        art.Form(Oval(x - 46, y - 30, 21, 24), "#d9a070", 2.6, Dab(Oval(x - 46, y - 24, 11, 13), "#f6d4a8"));
        // The ears come before the head, which covers their lower parts.
        foreach (int side in Sides) art.Form(Oval(x - 46 + side * 15, y - 74, 8), "#d9a070", 2.6, Dab(Oval(x - 46 + side * 15, y - 74, 4), "#f6b4a8"));
        art.Form(Oval(x - 46, y - 60, 20, 18), "#e0a878", 2.6, Gloss(Oval(x - 53, y - 68, 7, 4), .5, 2), Dab(Oval(x - 46, y - 54, 9, 7), "#f9deb8"));
        art.Dab(Oval(x - 53, y - 62, 2.4) + Oval(x - 39, y - 62, 2.4) + Oval(x - 46, y - 57, 3, 2), Ink);
        art.Form(Box(x - 14, y - 50, 12, 46, 3), Rose, 2.2);
        art.Form(Box(x - 2, y - 44, 13, 40, 3), Teal, 2.2);
        art.Glow(x + 44, y - 34, 56, "#fff6c8", "#ffdf9a");
        art.Form(Star(x + 44, y - 32, 28, softness: .3), "#ffe28a", 2.8, "#a8642a", Gloss(Oval(x + 36, y - 40, 8, 6), .9, 2));
        // Toys, then shadow, then cloud: the cloud hides the toys' feet, so they seem to sink in,
        // and leaves the shadow showing below it.
        art.Dab(Oval(x + 8, y + 26, 88, 20), Walls.CastShadow, .35, 8);
        // The points go round the outline in order, along the top from left to right and back
        // along the bottom. A new one has to go between its neighbours.
        art.Form(Blob((x - 84, y + 6), (x - 66, y - 10), (x - 30, y - 6), (x, y - 9), (x + 34, y - 6), (x + 70, y - 10), (x + 88, y + 8), (x + 68, y + 24), (x + 34, y + 20), (x, y + 28), (x - 36, y + 20), (x - 68, y + 24)),
            "#fffaf4", 2.8, "#8f78c0", Shade(Box(x - 90, y + 10, 180, 30, 8), .4, 7, "#b59adf"), Gloss(Oval(x - 40, y, 26, 6), .9, 3));
    }

    private static void Hanging(Drawing art, double x, double fall, int kind)
    {
        // The thread ends at fall, and the figures are centred 13 to 17 below, so they hang from
        // its end. A kind other than 0 or 1 gives a heart.
        art.Line($"M{x} 20V{fall}", 1.8, "#fff0d8", .85);
        art.Glow(x, fall + 14, 34, "#fff3c0", "#ffe39a", .6);
        if (kind == 0) art.Form(Star(x, fall + 15, 17, softness: .28), Gold, 2.4, Gloss(Oval(x - 5, fall + 10, 5, 3), .8, 1.5));
        else if (kind == 1) art.Form($"M{x + 8} {fall}C{x - 18} {fall - 2} {x - 22} {fall + 34} {x + 8} {fall + 34}C{x - 5} {fall + 26} {x - 5} {fall + 8} {x + 8} {fall}Z", "#ffe39a", 2.4, "#a8642a");
        else art.Form(Heart(x, fall + 13, 13), "#ff9fc0", 2.4, Gloss(Oval(x - 5, fall + 8, 4, 3), .8, 1.5));
    }

    public static void Carpet(Drawing art)
    {
        art.Dab($"M0 {Walls.FLOOR}H{Walls.TILE}V720H0Z", Blend.Between(0, Walls.FLOOR, 0, 720, (0, "#b49ade"), (.4, "#cdb2ea"), (1, "#e6c8ee")));
        var dice = new Dice(77);
        for (int i = 0; i < 26; i++)
        {
            // The reach is rolled first because it limits x: the patch then stays whole between
            // the tile's ends, with nothing to match on the next tile.
            double reach = dice.Between(60, 150), x = dice.Between(reach, Walls.TILE - reach), y = dice.Between(470, 710);
            art.Dab(Oval(x, y, reach, reach * .2), dice.Pick("#f6dcf6", "#a88cd8", "#dcc4f6"), .35, 12);
        }
        int row = 0;
        // Rows lie 38, 44.1, 51.1 and so on apart, and the figures grow by .13 a row, so the
        // carpet seems to come nearer. Other rows shift by 64, half the step of 128, and hearts
        // replace stars in rows 1, 4 and on, at columns 0, 3, 6 and 9.
        for (double y = Walls.FLOOR + 24, step = 38; y < 715; y += step, step *= 1.16, row++)
            for (int i = 0; i < 10; i++)
                using (art.Place(i * 128 + (row % 2 == 0 ? 34 : 98), y, scale: .62 + row * .13, scaleY: (.62 + row * .13) * .42))
                    art.Dab(row % 3 == 1 && i % 3 == 0 ? Heart(0, 0, 17) : Star(0, 0, 20, softness: .3), "#fff6dc", .8);
    }

    /// <summary>The star of the window and the moon's glow.</summary>
    public static void Light(Drawing art)
    {
        // This pool of light belongs to the moon, which Wall hangs at x = 226; move the two
        // together.
        art.Dab(Oval(250, 500, 230, 60), Blend.Round((0, "#fff3b8".Veil(.7)), (1, "#fff0b0".Veil(0))));
        // The height is squeezed to .42, as for the carpet's figures, to lay the star flat. Its
        // inner .48 is close to the window star's .38 / .78 = .49, and its turn of 90 is opposite
        // to the first tip at -90.
        using (art.Place(window.X + 84, Walls.FLOOR + 92, scale: 1, scaleY: .42))
        {
            art.Dab(Oval(0, 0, 150), "#ffe9d0", .32, 5);
            art.Dab(Star(0, 0, 120, inner: .48, softness: .06, turn: 90), "#fff8c8", .6, 4);
        }
    }

    private static Drawing Cushions()
    {
        var art = new Drawing(Walls.FOLDER + "fg9", 260, 130, "Heap of cushions for stories");
        art.ContactShadow(134, 114, 118, 13);
        // The two lower cushions come first, so the third, centred at 50, lies over their upper
        // edges. At a size of 1.15 the lower ones reach down to about 116, where the contact
        // shadow at 114 meets them.
        foreach ((double x, double y, double turn, double size, Material cloth) in new[] { (72.0, 84.0, -4.0, 1.15, Sky), (180, 86, 5, 1.15, Rose), (128, 50, -8, 1, Mint) })
            using (art.Place(x, y, turn, size))
                art.Form("M-54 -20Q0 -32 54 -20Q62 0 54 22Q0 34 -54 22Q-62 0 -54 -20Z", cloth, 2.8, Shade(Oval(36, 24, 50, 20), .45, 8), Gloss(Oval(-22, -12, 22, 7), .7, 4), Dab(Star(2, 2, 13, softness: .3), "#fff3c8", .95),
                    Line("M-50 -16Q0 -27 50 -16M-50 18Q0 29 50 18", 2, White, .6, 0, "4 4"));
        return art;
    }
}
