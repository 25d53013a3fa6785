/*
 * Paints the backdrops for dressing, making up and creating a princess, and a stage curtain. All
 * calls one builder for each picture; DressUp and MakeUp serve several rooms through their
 * parameters, while StageCurtain and Avatar make one each. Each builder works from back to front,
 * wall first and hangings last, so moving a call changes what covers what. The rooms also set
 * named marks for a figure or a face, whose places depend on the podium or mirror drawn beside
 * them.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Where princesses are dressed, made up and painted. Calm where the panels of the interface lie.</summary>
static class StylingRooms
{
    /// <summary>
    /// Each read builds all the drawings again, so a caller that needs them more than once should
    /// keep the array. The motif, podium and curtain are what set the dressing rooms apart, besides
    /// the two wall colours.
    /// </summary>
    public static Drawing[] All => [StageCurtain(), DressUp("dress-up", "#a98ae0", "#f4c4dc", Crown(0, 12, 28, 22, 3), Rose, Teal),
        DressUp("ranch-dress-up", "#e8a05c", "#ffe6b0", Heart(0, 0, 13), Mint, Raspberry), DressUp("y2k-dress-up", "#5a3fc0", "#f08fd8", Star(0, 0, 15), Sky, Lilac), MakeUp("make-up", isStarry: false), MakeUp("make-up-stars", isStarry: true), Avatar()];

    /// <summary>A walk-in wardrobe. She stands on the podium; the right third is kept for the clothes panel.</summary>
    private static Drawing DressUp(string name, string wallAbove, string wallBelow, Shape motif, Material podium, Material curtain)
    {
        var art = Interior.Room($"styling/{name}");
        art.Paper(wallAbove, wallBelow, motif, "#fff0dc", .4);
        art.Panels(366, new("#e8d0f4") { Shade = "#7f5ab8", Outline = "#9a6cb8" });
        art.Window(1060, 70, 210, 316);

        // niches with clothes on either side of the mirror
        foreach (var x in new[] { 116, 724 })
        {
            // The niches at 116 and 724 each stand 304 from the mirror's middle at 420.
            var niche = new Arch(x, 52, 196, 452);
            // The cream frame is the niche grown larger. The dark inside painted over it next
            // leaves just the rim.
            art.Form(niche.Grow(30, 18).Outline, Cream, 2.6, Shade(Oval(x + 116, 260, 20, 180), .4, 9), Glint($"M{x - 106} 440V170", 4));
            art.Form(niche.Outline, new("#7f5ab8") { Shade = "#3a1f7c", Sun = .15 }, 2.2, Shade($"M{x - 110} 40H{x + 110}V150Q{x} 110 {x - 110} 150Z", .5, 16));
            art.Line(niche.Outline, 5, "#f7b63a");
            art.Cord($"M{x - 88} 176H{x + 88}", 6, "#ffe08a", 11, "#8a4a2c");
            // x < 400 tells the left niche from the right, here and for the shoes.
            Material[] cloth = x < 400 ? [Rose, Mint, Gold, Lilac] : [Sky, Apricot, Raspberry, Teal];
            // Four dresses 41 apart, from x - 62 to x + 61, in scales .84 and .94 by turns. The
            // larger ones end near 180 + 204 * .94 = 372, above the shelf at 392. The index is
            // also the kind, which picks the trimming.
            for (var i = 0; i < 4; i++) Dress(art, x - 62 + i * 41, 180, .84 + i % 2 * .1, cloth[i], i);
            // The shelf goes in before the shoes that stand on it.
            art.Shelf(x - 92, 392, 184);
            foreach ((int dx, Material? color) in new[] { (-50, x < 400 ? Lilac : Rose), (0, Cream), (50, x < 400 ? Rose : Teal) }) Shoes(art, x + dx, 386, color);
        }

        // the tall mirror
        var mirror = new Arch(420, 92, 250, 452);
        // A shade set a little to the right lifts the mirror off the wall; it must lie under the
        // frame.
        art.Soft(434, 240, 210, 260, "#5a2f8c", .35);
        art.Form(mirror.Grow(40, 24, 8).Outline, Gold, 3.2, Shade(Oval(560, 280, 24, 200), .45, 10), Glint("M280 440V170", 5));
        art.Dab(mirror.Outline, Blend.Slant(0, 0, 1, 1, (0, "#f8feff"), (.45, "#c8ecf8"), (1, "#b8a8f0")));
        // The streaks and the pink glow reach past the glass, so they are clipped to it. The block
        // ends before the outline below, which would otherwise lose its outer half.
        using (art.Inside(mirror.Outline))
        {
            art.Dab("M320 20H410L270 460H180ZM440 20H462L322 460H300Z", White, .5);
            art.Soft(500, 440, 160, 120, "#f4a8cc", .5);
        }
        art.Line(mirror.Outline, 3, "#8a4a2c", .7);
        art.Form(Crown(420, 84, 74, 44, 5), Gold, 3, Glint("M398 76H440", 4));

        // The floor follows the things on the wall, and the window's light and the podium then lie
        // on it.
        art.Boards("#edb27c");
        art.WindowLight(960, 210);
        // Podium and mark share the mirror's x, so that she stands before the glass. Move all
        // three together.
        art.Podium(420, 590, 250, podium);
        art.Mark("at-princess", 420, 600);
        // Valance and drape hang nearest to the viewer and therefore come last.
        art.Valance(new("#ff8fb4") { Shade = "#a82a78" }, 36);
        art.Drape(0, -1, curtain, 96, 0, 500);
        return art;
    }

    /// <summary>Half of the curtain before a stage; the other half is its mirror image.</summary>
    private static Drawing StageCurtain()
    {
        // A drawing of its own size, 700 by 740, and not a room.
        var art = new Drawing("styling/stage-curtain", 700, 740);
        List<Touch> folds = [];
        // Ten folds from 40 to 634. Each crease ends at x - 6, so at 34, 100, 166 and so on, just
        // where two scallops of the hem below meet. Changing the step of 66 means redrawing that
        // hem.
        for (var x = 40; x < 700; x += 66)
        {
            folds.Add(Crease($"M{x} 0Q{x + 10} 360 {x - 6} 740", 18, .5, 7));
            folds.Add(Glint($"M{x + 30} 0Q{x + 38} 360 {x + 26} 700", 9, .35, 5));
        }
        // Top and left edge overshoot the drawing by 10 so that no gap shows there. The gold hem
        // is last in the list, after the folds it crosses.
        art.Form("M-10 -10H690Q676 360 694 726Q660 742 628 726Q594 742 562 726Q528 742 496 726Q462 742 430 726Q396 742 364 726Q330 742 298 726Q264 742 232 726Q198 742 166 726Q132 742 100 726Q66 742 34 726L-10 730Z",
            new("#ff6f9f") { Shade = "#94286c" }, 3, [.. folds, Line("M-10 700Q340 716 696 700", 9, Gold)]);
        return art;
    }

    /// <summary>
    /// Origin is the hanger, just under the rod, and the dress falls to about 204. An even kind
    /// gets one cream hem, an odd one two gold lines, and kind 1 a heart as well.
    /// </summary>
    private static void Dress(Drawing art, double x, double y, double size, Material cloth, int kind)
    {
        using Drawing.Scope _ = art.Place(x, y, scale: size);
        // The hanger goes first, so that the cloth hides what lies behind the shoulders.
        art.Line("M0 -4Q8 -14 0 -16M-20 16L0 2L20 16", 4, "#ffe08a");
        art.Form("M-17 12Q-8 22 0 18Q8 22 17 12L14 60Q42 130 44 196Q0 212 -44 196Q-42 130 -14 60Z", cloth, 2.6, Crease("M-8 70Q-22 130 -20 204M8 70Q22 130 20 204", 7, .4, 3), Shade(Oval(34, 160, 18, 60), .4, 7), Glint("M-12 24L-10 58Q-30 120 -32 180", 4),
            kind % 2 == 0 ? Line("M-48 180Q0 198 48 180", 8, Cream) : Line("M-48 168Q0 186 48 168M-48 186Q0 204 48 186", 5, Gold));
        art.Form(Box(-15, 52, 30, 9, 4), Gold, 2);
        if (kind == 1) art.Form(Heart(0, 34, 7), Raspberry, 1.8);
    }

    /// <summary>
    /// y is the line the soles stand on. Both shoes point right.
    /// </summary>
    private static void Shoes(Drawing art, double x, double y, Material color)
    {
        // The right shoe is drawn first, so the left one overlaps it.
        foreach (var dx in new[] { 8, -8 })
            art.Form($"M{x + dx - 16} {y}V{y - 22}Q{x + dx - 8} {y - 26} {x + dx - 2} {y - 14}Q{x + dx + 16} {y - 12} {x + dx + 18} {y}Z", color, 2.4, Glint($"M{x + dx - 12} {y - 16}V{y - 6}", 2.6));
    }

    /// <summary>Her face appears in the glass; tools lie on the table below.</summary>
    private static Drawing MakeUp(string name, bool isStarry)
    {
        var art = Interior.Room($"styling/{name}");
        // Starry or not decides drape and wallpaper; all that follows is the same for both rooms.
        Material drape = isStarry ? new("#ff8fc0") { Shade = "#94287c" } : new("#b37af0") { Shade = "#4a2a9c" };
        if (isStarry) art.Paper("#43359c", "#c084d4", Star(0, 0, 15), "#ffe9a0", .6, 590);
        else art.Paper("#f08fb4", "#ffd4c4", Heart(0, 0, 14), "#fff0e4", .5, 590);
        art.Drape(0, -1, drape, 210, 0, 640);
        art.Drape(1280, 1, drape, 210, 0, 640);

        // The middle of the mirror, from which frame, glass, bulbs and the face's mark are
        // measured. The group below also takes it as its pivot.
        const double x = 640, y = 306;
        art.Soft(x + 20, y + 16, 430, 390, "#8a2f7c", .5);
        using (art.Group("mirror", pivot: (x, y)))
        {
            Shape frame = Oval(x, y, 336, 292), glass = Oval(x, y, 286, 244);
            // The frame's radii are 336 and 292, the glass's 286 and 244, so a ring about 50 wide
            // is left for the bulbs.
            art.Form(frame, new("#ffb8cc") { Shade = "#a83a8c" }, 3.4, Line(frame, 18, Gold), Shade(Oval(x + 200, y + 200, 200, 130), .4, 30));
            using (art.Group("glass"))
            {
                art.Dab(glass, Blend.Slant(0, 0, 1, 1, (0, "#fdfaff"), (.45, "#d4ecfa"), (1, "#c4b0f2")));
                using (art.Inside(glass))
                {
                    // the room behind her, softly
                    art.Soft(x, y + 250, 330, 160, "#f7b0cc", .7);
                    art.Soft(x - 160, y - 120, 130, 160, "#fff6d8", .9);
                    art.Dab($"M{x - 130} {y - 260}H{x - 40}L{x - 190} {y + 260}H{x - 280}ZM{x} {y - 260}H{x + 20}L{x - 130} {y + 260}H{x - 150}Z", White, .4);
                }
            }
            // The mark sits outside the glass group but inside the mirror group, 40 below the
            // middle.
            art.Mark("at-face", x, y + 40);
            // Brown 12 wide under gold 7 wide leaves a brown edge of 2.5 on both sides.
            art.Line(glass, 12, "#8a4a2c");
            art.Line(glass, 7, "#f7b63a");
            // Eighteen bulbs on an ellipse halfway between glass and frame: (286 + 336) / 2 = 311
            // and (244 + 292) / 2 = 268. The shift of 10 degrees puts one at the top and one at
            // the bottom, but none at the far left and right.
            for (var turn = 0; turn < 360; turn += 20) art.Bulb(x + 311 * Cos((turn + 10) * PI / 180), y + 268 * Sin((turn + 10) * PI / 180), 14);
        }

        // the table's top
        art.Dab("M-200 560H1480V720H-200Z", "#8a3f8c", .25, 14);
        // The table runs well past 0 and 1280, as do the gold bar on its back edge and some of the
        // bottles.
        art.Form("M-220 580H1500V740H-220Z", new("#fff4ea") { Shade = "#b86a96", Outline = "#a0649c", Dusk = .16 }, 3,
            Gloss(Oval(300, 612, 260, 16), .9, 12), Shade(Oval(1100, 720, 360, 60), .3, 24));
        // a runner of lace for the tools
        Shape cloth = "M276 600H1004L1056 740H224Z";
        // Scallops from 276 to 276 + 28 * 26 = 1004, the exact upper edge of the cloth. They are
        // 30 wide at steps of 26, so they overlap. The cloth drawn later hides their inner halves.
        for (var i = 0; i <= 28; i++) art.Flat(Oval(276 + i * 26, 602, 15, 10), "#fffaf4", 2, "#d9a0bc");
        // The side scallops follow the slanting edge, which moves from 364 to 416 off the middle;
        // 366 and the step of 8.4 keep them close to it.
        foreach (var side in Sides)
            for (var i = 0; i < 7; i++) art.Flat(Oval(640 + side * (366 + i * 8.4), 614 + i * 20, 12, 13), "#fffaf4", 2, "#d9a0bc");
        art.Form(cloth, new("#ffc4d4") { Shade = "#b8508c", Dusk = .12 }, 0, Line(cloth, 22, "#fffaf4"), Gloss(Oval(470, 640, 170, 14), .7, 10));
        // The dots start 13 further right than the scallops, half a step, so they fall between
        // them.
        for (var i = 0; i < 27; i++) art.Dab(Oval(289 + i * 26, 602, 3.4, 2.4), "#ff9dba");
        art.GoldBar(-220, 572, 1720, 13, 2);
        // the middle stays free for tools
        foreach ((int bottleX, int bottleY, double size, int kind, Material? color) in new[]
        {
            (32, 640, 1.9, 1, Lilac), (98, 662, 1.5, 0, Rose), (-44, 654, 1.3, 2, Mint), (1256, 642, 1.9, 0, Teal), (1184, 664, 1.5, 2, Apricot), (1326, 652, 1.4, 1, Gold),
        })
        {
            // The shade goes under its bottle. Bottles later in the list cover earlier ones, and
            // they stay clear of the cloth, which spans 224 to 1056 at most.
            art.Soft(bottleX + 8, bottleY, 42, 9, "#5b2350", .5);
            art.Bottle(bottleX, bottleY, size, color, kind);
        }
        return art;
    }

    /// <summary>A stage that looks like the inside of a music box: here a new princess comes together.</summary>
    private static Drawing Avatar()
    {
        var art = Interior.Room("styling/avatar");
        art.Dab("M-200 0H1480V720H-200Z", Blend.Down((0, "#4a2f9c"), (.4, "#8a58c8"), (.63, "#e08cc0"), (1, "#b86ab8")));
        // One dice serves the stars and then the twinkles, so another number of stars would move
        // the twinkles too.
        var dice = new Dice(12);
        for (var i = 0; i < 60; i++) art.Dab(Oval(dice.Between(10, 1270), dice.Between(60, 430), dice.Between(1.4, 3)), "#fff6d8", dice.Between(.4, .9));
        for (var i = 0; i < 12; i++) art.Twinkle(dice.Between(20, 1260), dice.Between(60, 340), dice.Between(8, 15), "#fff3c0");

        // a castle far away in the night, over a sea of clouds
        Paint far = Blend.Down((0, "#a47ae0"), (1, "#f0a8d0"));
        art.Soft(960, 330, 210, 150, "#ffc8e4", .55);
        foreach ((int x, int top, int wide) in new[] { (868, 352, 40), (912, 306, 46), (960, 250, 56), (1010, 318, 46), (1054, 358, 38) })
        {
            // Towers reach down to 460, where clouds and floor hide their feet. wide is a whole
            // number and is halved as one, so keep it even or the tower shifts by half a unit.
            art.Dab(Box(x - wide / 2, top, wide, 460 - top, 3), far);
            // The roof overhangs the tower, .66 of its width to each side against .5, and peaks
            // 1.3 widths above the top: for the middle tower at 250 - 72.8 = 177.2.
            art.Dab($"M{x - wide * .66} {top + 4}Q{x} {top - wide * .2} {x} {top - wide * 1.3}Q{x} {top - wide * .2} {x + wide * .66} {top + 4}Z", "#8a5ad0");
            art.Dab(Box(x - 5, top + 20, 10, 17, 5), "#fff0b0");
        }
        // The wall has the towers' paint, so that they merge into one outline.
        art.Dab(Box(850, 396, 224, 70, 4), far);
        foreach ((int x, int y, double size) in new[] { (60, 458, 1.5), (240, 470, 1.2), (700, 470, 1.1), (830, 462, 1.3), (1010, 474, 1.2), (1160, 456, 1.6), (1330, 470, 1.4), (-120, 470, 1.4) })
            art.Cloud(x, y, size, "#ffd0e8", "#b884d8", 1);

        // the golden egg she steps out of
        art.Soft(450, 260, 400, 360, "#ffe0a8", .8);
        Shape egg = Egg(450, 84, 400, 450);
        // Both strokes go under the egg's fill, which hides their inner halves. Outside it 26 of
        // gold and 4 of brown remain.
        art.Line(egg, 60, "#8a4a2c");
        art.Line(egg, 52, Blend.Between(250, 40, 660, 520, (0, "#fff0b0"), (.4, "#f7b63a"), (1, "#c8663a")));
        art.Dab(egg, Blend.Between(0, 34, 0, 524, (0, "#8fd4f8"), (.5, "#c8b8ff"), (1, "#ffc4e0")));
        // The rays are 420 long and the clouds low, so both are cut to the egg.
        using (art.Inside(egg))
        {
            // Sixteen rays 22.5 degrees apart fill the circle. Each is 11 wide, which leaves gaps
            // of nearly the same size.
            for (var i = 0; i < 16; i++)
            {
                ((double X, double Y) from, (double X, double Y) to) = (Around(450, 310, 420, i * 22.5), Around(450, 310, 420, i * 22.5 + 11));
                art.Dab(Straight((450, 310), from, to) + "Z", Blend.Around(450, 310, 330, 330, (0, White.Veil(.9)), (1, White.Veil(.05))), .6);
            }
            art.Soft(450, 300, 180, 200, "#fffbe8", .9);
            art.Cloud(340, 480, .8, "#ffffff", "#d8b0f4", .95);
            art.Cloud(560, 496, .9, "#ffffff", "#d8b0f4", .95);
        }
        art.Line(egg, 4, "#8a4a2c", .8);
        for (var i = 0; i < 12; i++)
        {
            var turn = (i * 30 + 15) * PI / 180;
            // The egg is taller above its widest line than below, so pearls with a negative sine
            // use 244 instead of 200. Starting at 15 degrees leaves the top free for the crown.
            art.Pearl(450 + 199 * Cos(turn), 334 + (Sin(turn) < 0 ? 244 : 200) * Sin(turn), 10, i % 2 == 0 ? "#ff8fb0" : "#8fe0e8");
        }
        art.Form(Crown(450, 92, 104, 62, 7), Gold, 3.2, Glint("M418 80H480", 5));
        art.Jewel(450, 74, 11, "#ff5d92");

        // The floor is painted over the egg's foot, the lowest pearls and the clouds from 452
        // down, which makes the egg seem to stand behind it.
        art.Dab("M-200 452H1480V720H-200Z", Blend.Down((0, "#a45cc0"), (.3, "#c87ac8"), (1, "#7a3fa0")));
        // inlaid rays run out from under the podium, with a ring round it
        for (var i = 0; i < 24; i += 2)
        {
            ((double x, double y), (double toX, double toY)) = (Around(0, 0, 1400, i * 15), Around(0, 0, 1400, i * 15 + 15));
            // The points are worked out about 0, 0 so that y alone can be flattened by .36 before
            // the podium's middle is added. A ray straight down ends at 590 + 1400 * .36 = 1094.
            // The clip keeps upward rays off the wall.
            using (art.Inside("M-200 454H1480V720H-200Z")) art.Dab($"M450 590L{450 + x} {590 + y * .36}L{450 + toX} {590 + toY * .36}Z", Blend.Around(450, 590, 900, 330, (0, "#ffd0f0".Veil(.55)), (1, "#ffd0f0".Veil(.12))));
        }
        art.Line(Oval(450, 604, 400, 104), 9, "#ffd890", .55);
        art.Soft(450, 590, 520, 120, "#ffe9c8", .7);
        art.Podium(450, 588, 270, Lilac);
        // Nine bulbs from 0 to 180 degrees, so just along the near half of the podium.
        for (var i = 0; i < 9; i++) art.Bulb(450 + 292 * Cos((i * 22.5) * PI / 180), 624 + 70 * Sin((i * 22.5) * PI / 180), 8);
        art.Mark("at-princess", 450, 600);

        // lamps throw their light on her
        foreach ((int x, int lean) in new[] { (160, 210), (760, -230) })
        {
            // lean is how far the beam's foot lies to the side. The two feet are centred at 370
            // and 530, 80 to either side of the podium, and their light overlaps from 400 to 500.
            art.Dab($"M{x - 22} 104H{x + 22}L{x + lean + 130} 600H{x + lean - 130}Z", Blend.Down((0, "#fffbe0".Veil(.6)), (1, "#fffbe0".Veil(0))), blur: 6);
            // Covers the start of the beam. The lamp tilts towards the podium, by -15 degrees for
            // lean 210; 14.0 keeps the fraction for -230.
            using (art.Place(x, 92, -lean / 14.0)) art.Form("M-20 -30H20L30 16Q0 26 -30 16Z", Teal, 3, Line("M-34 12Q0 22 34 12", 7, Gold), Glint("M-12 -24L-18 6", 4));
        }
        // The hangings close the picture in front of the lamps, and the valance covers the upper
        // ends of the drapes.
        art.Drape(0, -1, Raspberry, 120, 0, 560);
        art.Drape(1280, 1, Raspberry, 150, 0, 560);
        art.Valance(Raspberry, 40);
        return art;
    }
}
