/*
 * Paints the rooms for washing, combing and dressing a horse, and the ripples that lie over its
 * hooves in the basin. Each room starts from Interior.Room and is built from back to front: wall,
 * things on the wall, floor, then what stands on the floor. A mark named at-horse gives the
 * horse's place, and basin, rug or podium is centred on the same x, so they have to be moved
 * together. Ripples is a drawing of its own, because it has to be laid over the horse and not
 * under it.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Where horses are washed, combed and dressed. The middle is the horse's; tools lie along the lower edge.</summary>
static class HorseRooms
{
    public static Drawing[] All => [Wash(), Salon(), DressUp(), Ripples()];

    public static Drawing Wash()
    {
        var art = Interior.Room("ranch/room/wash", beyond: 296);
        // a wall of glazed tiles
        art.Dab($"M{art.Left} 0H{art.Right}V460H{art.Left}Z", Blend.Down((0, "#8fdcec"), (1, "#c8f2ec")));
        // A fixed seed, so the wall comes out with the same tiles each time.
        var dice = new Dice(14);
        // Eight rows of 58 make 464, just past the wall's lower edge at 460. The columns cover a
        // fixed stretch, whatever Left and Right are, so a wider room needs more of them.
        for (var row = 0; row < 8; row++)
            for (var column = -7; column < 21; column++)
            {
                // Odd rows move by 43, half a step, which gives the bond of a brick wall.
                double x = column * 86 + row % 2 * 43, y = row * 58;
                art.Form(Box(x + 3, y + 3, 80, 52, 9), new Material(dice.Pick<Color>("#a4e6f0", "#b4ecf0", "#9cdcee", "#c0f0ec")) { Sun = .35, Dusk = .1 }, 1.4, "#7fc0dc", Glint($"M{x + 12} {y + 11}H{x + 50}", 4, .85, 1));
                // Hearts stand 11 columns apart and move 5 columns to the left with each row: row
                // 0 has them in columns 0 and 11, row 1 in -5, 6 and 17. Negative sums work too,
                // as -11 also leaves 0.
                if ((row * 5 + column) % 11 == 0) art.Dab(Heart(x + 43, y + 29, 11), "#ffb0c8", .9);
            }
        art.Soft(330, 170, 420, 280, "#f4fffc", .7);
        art.Window(250, 76, 220, 330);
        // shelf with soaps
        art.Shelf(880, 190, 330);
        foreach ((int x, int kind, Material? color) in new[] { (916, 0, Rose), (962, 1, Lilac), (1012, 2, Mint), (1064, 0, Gold), (1112, 1, Sky), (1166, 2, Apricot) }) art.Bottle(x, 184, 1.25, color, kind);
        // towels on their rail
        art.Cord("M900 272H1190", 7, "#f7b63a", 12, "#8a4a2c");
        // The towels begin at 266, above the rail at 272, and are painted after it, so they seem
        // to hang over it. The cream towel gets pink stripes, since cream ones would not show on
        // it.
        foreach ((int x, Material? color) in new[] { (930, Rose), (1020, Cream), (1110, Lilac) })
            art.Form(Box(x, 266, 66, 96, 6), color, 2.6, Line($"M{x} 342H{x + 66}M{x} 332H{x + 66}", 4, color == Cream ? "#ff9dba" : Cream), Crease($"M{x + 22} 270V356M{x + 46} 270V356", 6, .35, 3), Glint($"M{x + 9} 274V350", 5, .7));
        // The band sticks out 20 at either end to keep its end lines outside the room. The wave is
        // one arc of 40 and 59 more, each mirroring the one before: 2400 in all, which must not be
        // less than the width of the band.
        art.Form(Box(art.Left - 20, 408, art.Right - art.Left + 40, 48, 0), new("#5fc0dc") { Shade = "#2f5fa8" }, 2.2, Line($"M{art.Left - 20} 432q20 -22 40 0{Repeat(59, "t40 0")}", 5, "#fff6e8"), Crease($"M{art.Left - 20} 454H{art.Right + 20}", 12));
        art.GoldBar(art.Left - 20, 400, art.Right - art.Left + 40, 11, 1.9);
        art.Tiles("#e8fbf8", "#a4dff0");
        art.WindowLight(230, 240);
        // the round basin the horse stands in
        art.Soft(640, 552, 420, 60, "#2f5f9c", .55);
        // The side of the basin goes first, then the rim over its top, then the water, 342 by 52
        // inside a rim of 370 by 62, so a ring of the rim stays visible.
        art.Form("M270 508V530A370 64 0 0 0 1010 530V508Z", Cream, 3, Crease("M270 530A370 64 0 0 0 1010 530", 12), Line("M270 516A370 64 0 0 0 1010 516", 6, Gold));
        art.Form(Oval(640, 508, 370, 62), "#fffaf0", 2.8, "#8a4f86");
        art.Dab(Oval(640, 511, 342, 52), Blend.Down((0, "#4fb0dc"), (.4, "#7fd4ee"), (1, "#c4f4f6")));
        foreach ((int x, int y, int rx) in new[] { (420, 500, 60), (860, 512, 70), (620, 546, 90), (800, 486, 40) }) art.Line($"M{x - rx} {y}Q{x} {y - 8} {x + rx} {y}", 4, White, .8);
        art.Mark("at-horse", 640, 520);
        var foam = new Dice(9);
        for (var i = 0; i < 46; i++)
        {
            var turn = i * 360 / 46.0;
            // The foam sits on an oval of 346 by 54, a little wider than the water, so that it
            // hides the line where water and rim meet.
            double size = foam.Between(10, 22), x = 640 + 346 * Cos(turn * PI / 180), y = 512 + 54 * Sin(turn * PI / 180);
            // Between 200 and 340 degrees lies the far edge, where one in three stays: 26 is left
            // out, 27 at 211 degrees is kept. The size is drawn before this test, so leaving one
            // out does not change the sizes of the others.
            if (turn is > 200 and < 340 && i % 3 != 0) continue;
            art.Dab(Oval(x, y, size, size * .8), Blend.Round(.35, .28, .8, (0, White), (.6, "#f4fcff"), (1, "#a8d0f0")));
        }
        return art;
    }

    /// <summary>The water before the hooves of whoever stands in the basin: they are in it, not on it.</summary>
    private static Drawing Ripples()
    {
        // The frame is off centre, from -140 to 160 across and from -50 to 30 down. The hooves are
        // offsets from 0,0 and have to match the feet of the horse that is shown.
        var art = new Drawing("ranch/room/ripples", 300, 80, left: -140, top: -50);
        (int X, int Y)[] hooves = [(-62, -13), (49, -13), (-43, -8), (76, -8)];
        foreach ((int x, int y) in hooves)
        {
            // Fades into the same blue at no strength, so the patch melts into the basin without
            // an edge. Both arcs below run through the lower half, the side turned to the viewer.
            art.Dab(Oval(x, y, 38, 13), Blend.Round(.5, .5, .5, (0, "#86d8f0"), (.72, "#86d8f0"), (1, "#86d8f0".Veil(0))));
            art.Line($"M{x - 31} {y - 3}A31 9 0 0 0 {x + 31} {y - 3}", 3, White, .95);
            art.Line($"M{x - 44} {y}A44 14 0 0 0 {x + 44} {y}", 2, White, .55);
        }
        foreach ((int x, int y, int size) in new[] { (-92, 2, 9), (-80, 8, 6), (-14, 4, 8), (-2, 9, 5), (20, 0, 6), (114, 2, 9), (126, -3, 6), (42, 8, 7), (-104, -6, 5) })
            art.Dab(Oval(x, y, size, size * .8), Blend.Round(.35, .28, .8, (0, White), (.6, "#f4fcff"), (1, "#a8d0f0")));
        return art;
    }

    public static Drawing Salon()
    {
        var art = Interior.Room("ranch/room/salon");
        art.Paper("#d98fd0", "#ffc8cc", "M0 -16Q14 -16 14 -2V12H7V-2Q7 -9 0 -9Q-7 -9 -7 -2V12H-14V-2Q-14 -16 0 -16Z", "#fff0e4", .55);
        art.Panels(366, new("#fbd4d0") { Shade = "#b86a96", Outline = "#b0689c" });
        // the mirror, wide enough for a horse
        Shape mirror = Box(360, 92, 500, 276, 110, 26);
        art.Soft(620, 220, 330, 220, "#8a3f8c", .45);
        // Two lines along one outline make the frame: 48 dark under 41 gold leaves 3.5 of dark at
        // either side. The glass then covers the inner half, and the thin line painted later gives
        // it a dark inner edge again.
        art.Line(mirror, 48, "#8a4a2c");
        art.Line(mirror, 41, Blend.Between(340, 40, 880, 380, (0, "#ffe9a0"), (.4, "#f7b63a"), (1, "#d0703c")));
        art.Dab(mirror, Blend.Slant(0, 0, 1, 1, (0, "#f4fcff"), (.4, "#c4e8f6"), (1, "#b0a8ec")));
        // The streaks run from y 70 to 400, past the glass at 92 to 368, and need the clip to stay
        // off the frame.
        using (art.Inside(mirror))
        {
            art.Dab("M430 70H520L390 400H300ZM560 70H584L454 400H430Z", White, .55);
            art.Soft(760, 350, 180, 90, "#e89cc8", .5);
        }
        art.Line(Box(368, 100, 484, 260, 102, 20), 3, "#8a4a2c", .5);
        for (var i = 0; i < 5; i++) foreach (var side in Sides) art.Bulb(610 + side * 252, 196 + i * 38, 12);
        // Placed by hand in pairs around 610, the middle of the mirror: 384 and 836 are both 226
        // away. Keep the pairs when moving one.
        foreach ((int x, int y) in new[] { (384, 144), (426, 106), (488, 92), (549, 91), (610, 91), (671, 91), (732, 92), (794, 106), (836, 144) }) art.Bulb(x, y, 12);
        // ribbons and rosettes
        art.Cord("M936 96H1226", 6, "#f7b63a", 11, "#8a4a2c");
        foreach ((int x, int length, Material? color) in new[] { (956, 130, Rose), (990, 170, Teal), (1024, 146, Gold), (1058, 184, Lilac), (1092, 140, Apricot), (1126, 168, Sky), (1160, 132, Raspberry), (1194, 156, Mint) })
            art.Form($"M{x - 9} 90H{x + 9}Q{x + 2} {90 + length * .3} {x + 12} {90 + length * .6}T{x + 7} {90 + length}L{x} {78 + length}L{x - 10} {90 + length}Q{x + 2} {90 + length * .7} {x - 5} {90 + length * .5}T{x - 9} 90Z", color, 2.2, Glint($"M{x - 4} 96Q{x} {90 + length * .3} {x + 2} {90 + length * .6}", 3));
        art.Shelf(930, 318, 300);
        foreach ((int x, int kind, Material? color) in new[] { (962, 1, Rose), (1008, 0, Sky), (1058, 2, Lilac), (1110, 1, Gold), (1158, 0, Mint), (1202, 1, Apricot) }) art.Bottle(x, 312, 1.05, color, kind);
        art.Window(170, 92, 180, 320);
        art.Boards("#eebb88");
        art.WindowLight(150, 210);
        art.Rug(610, 534, 390, Rose);
        art.Mark("at-horse", 610, 540);
        art.Valance(new("#b86ad0") { Shade = "#5a2f8c" }, 44);
        art.Plant(1212, 530, 1.1, Teal);
        return art;
    }

    public static Drawing DressUp()
    {
        var art = Interior.Room("ranch/room/dress-up");
        // a panelled tack room
        art.Dab($"M{art.Left} 0H{art.Right}V460H{art.Left}Z", Blend.Down((0, "#9a84e4"), (1, "#d4c0f8")));
        // Each plank is 62 wide in a step of 64. Its grain starts at a height taken from x, so
        // neighbours differ; Abs is needed because the remainder is negative for planks left of 0,
        // as at -202, where it gives 52.
        for (var x = -202; x < 1490; x += 64)
            art.Form(Box(x, -10, 62, 470, 3), new(x / 64 % 2 == 0 ? "#bca8f4" : "#c6b4f8") { Sun = .25, Dusk = .16, Shade = "#5a3fa8" }, 1.6, "#8f78d0", Line($"M{x + 20} {30 + Abs(x % 150)}Q{x + 34} {120 + Abs(x % 150)} {x + 22} {230 + Abs(x % 90)}", 2.4, "#9a84dc", .45));
        art.Soft(260, 170, 420, 300, "#f6ecff", .7);
        // the open door shows the meadow
        var door = new Arch(210, 66, 240, 452);
        art.Form(door.Grow(40, 24).Outline, Cream, 2.6, Shade(Oval(340, 300, 24, 160), .4, 10));
        // The view is clipped to the opening and goes from far to near, the meadow hiding the foot
        // of the castle. The gold edge comes after the clip has closed, or half its width would be
        // cut off.
        using (art.Inside(door.Outline))
        {
            art.Dab("M80 50H340V460H80Z", Blend.Down((0, "#6fc4f0"), (.55, "#d4f0ec"), (.72, "#fff0cc")));
            art.Cloud(190, 190, .5);
            art.Dab(Oval(120, 380, 150, 60), "#a99be6");
            new Castle(art, haze: .15).Draw(240, 366, .28);
            art.Dab(Oval(220, 424, 220, 74), Blend.Down((0, "#a8e28a"), (1, "#55b88a")));
            art.Dab("M196 360Q250 390 180 410Q130 430 150 460H300Q240 430 260 400Q270 370 214 360Z", "#ffe3b4");
        }
        art.Line(door.Outline, 5, "#f7b63a");
        // saddles on their racks, hats, a row of horseshoes
        foreach ((int x, Material? color, Material? cloth) in new[] { (940, Rose, Sky), (1130, Teal, Apricot) })
        {
            // From back to front: shadow, rack, cloth, flap and seat, with the knob last. The
            // coordinates hang on x, so another saddle needs no more than another entry in the
            // list.
            art.Soft(x + 10, 236, 90, 40, "#5a3fa8", .4);
            art.Form(Box(x - 74, 232, 148, 14, 6), Honey, 2.6, Glint($"M{x - 64} 236H{x + 30}", 3));
            art.Form($"M{x - 66} 176Q{x} 160 {x + 66} 176L{x + 60} 238Q{x} 256 {x - 60} 238Z", cloth, 2.8, Line($"M{x - 70} 176L{x - 61} 239Q{x} 257 {x + 61} 239L{x + 70} 176", 15, Gold), Line($"M{x - 70} 176L{x - 61} 239Q{x} 257 {x + 61} 239L{x + 70} 176", 5, Cream), Shade(Oval(x + 50, 210, 24, 40), .4, 7));
            art.Form($"M{x - 24} 168H{x + 30}L{x + 24} 222Q{x + 2} 232 {x - 20} 222Z", color, 2.8, Shade(Oval(x + 24, 204, 12, 30), .45, 5), Line($"M{x - 17} 172L{x - 13} 216Q{x + 2} 223 {x + 18} 216L{x + 22} 172", 2, Cream, stitches: "5 5"));
            art.Form($"M{x - 62} 140C{x - 54} 130 {x - 44} 136 {x - 36} 148Q{x - 8} 166 {x + 24} 148C{x + 36} 128 {x + 58} 120 {x + 66} 134C{x + 70} 160 {x + 48} 182 {x + 4} 184C{x - 38} 184 {x - 62} 168 {x - 62} 140Z", color, 3, Shade(Oval(x + 44, 168, 30, 20), .45, 7), Gloss(Oval(x - 36, 156, 11, 5)), Glint($"M{x + 34} 144Q{x + 48} 128 {x + 58} 134", 4));
            art.Knob(x - 56, 132, 7);
        }
        for (var i = 0; i < 5; i++)
        {
            double x = 871 + i * 82;
            art.Cord($"M{x - 14} 82V62A14 14 0 0 1 {x + 14} 62V82", 7, "#f7b63a", 12, "#8a4a2c");
        }
        art.Shelf(850, 352, 370);
        foreach ((int x, int width, Material? color) in new[] { (900, 78, Apricot), (988, 64, Mint), (1076, 84, Rose), (1166, 66, Gold) })
        {
            art.Form(Box(x - width / 2.0, 300, width, 46, 5), color, 2.6, Line($"M{x} 300V346", 8, Cream), Shade(Oval(x + width * .4, 330, 14, 26), .4, 5));
            // The lid is 5 wider than the box on both sides and reaches down to 305, over the
            // upper edge of the box at 300.
            art.Form(Box(x - width / 2.0 - 5, 290, width + 10, 15, 5), color, 2.6, Glint($"M{x - width / 2.0} 294H{x}", 3));
            foreach (var side in Sides) art.Form($"M{x} 290Q{x + side * 10} 270 {x + side * 20} 276Q{x + side * 22} 288 {x} 290Z", Cream, 2.2);
        }
        art.Boards("#e0a070");
        art.WindowLight(120, 240);
        art.Podium(610, 582, 330, new("#8f78e0") { Shade = "#3f2a94" });
        art.Mark("at-horse", 610, 602);
        // bunting
        art.Line("M340 30Q590 110 830 24", 4, "#f7b63a");
        for (var i = 0; i < 9; i++)
        {
            // Follows the cord painted above: y is its curve with the control point at 110, hence
            // 2 * 110 = 220. The middle flag has t .5 and hangs at 585,68.5. x runs evenly and is
            // at most 2.5 off the curve. Change the cord and this line together.
            double t = (i + .5) / 9, x = 340 + 490 * t, y = 30 * (1 - t) * (1 - t) + 220 * t * (1 - t) + 24 * t * t;
            art.Form($"M{x - 20} {y}H{x + 20}L{x} {y + 40}Z", new[] { Rose, Gold, Teal, Apricot }[i % 4], 2.4, Glint($"M{x - 12} {y + 6}H{x + 6}", 3));
        }
        return art;
    }
}
