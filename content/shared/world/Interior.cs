/*
 * Paints rooms as extension methods on a Drawing: first wall and floor, then windows, cloth and
 * furniture. The caller sets the order, and what is painted later covers what came before; wall
 * paint runs 4 below FLOOR, so a floor should follow it. Some methods stretch to the drawing's own
 * Left and Right, others to the constants LEFT and RIGHT. Small pieces such as Bottle and Plant
 * are drawn around 0,0 inside a Place scope, which moves and scales them until it is disposed.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Walls, floors and furnishings of the rooms one works in. The floor begins at y 452, as in the castle.</summary>
static class Interior
{
    /// <summary>
    /// Moving FLOOR takes more than this number: the row heights in Boards and Tiles are fixed and
    /// fitted to the space from 452 to 720.
    /// </summary>
    public const int WIDTH = Landscape.TILE, FLOOR = 452;
    /// <summary>Rooms go on beyond the ordinary view, for wide windows.</summary>
    public const int LEFT = -200, RIGHT = WIDTH + 200;

    /// <summary>A room seen as a whole; 0,0 is the upper left corner of the ordinary view.</summary>
    /// <param name="beyond">How far it goes on at each side of that view.</param>
    public static Drawing Room(string name, int beyond = -LEFT) => new(name, WIDTH + 2 * beyond, 720, left: -beyond);

    extension(Drawing art)
    {
        /// <summary>Papered wall; the pattern fades where the light falls.</summary>
        public void Paper(Color top, Color low, Shape motif, Color ink, double strength = .5, double foot = FLOOR)
        {
            art.Dab($"M{art.Left} 0H{art.Right}V{foot + 4}H{art.Left}Z", Blend.Down((0, top), (1, low)));
            // With foot 452 this gives seven rows, the last at y 430.
            for (var row = 0; row < foot / 66; row++)
                for (int column = (int)Floor(art.Left / 100) - 1; column * 100 < art.Right + 100; column++)
                {
                    // Odd rows shift by half a column. Columns begin one before the left edge, so
                    // that the shift leaves no gap there.
                    double x = column * 100 + row % 2 * 50, y = 34 + row * 66;
                    // The factor swings between .35 and 1 in slow waves, so the motif thins out in
                    // places but does not vanish.
                    art.Stamp(motif, x, y, ink, strength * (.35 + .65 * Abs(Sin(x * .004 + y * .003))));
                }
            // Light at the left and shade at the right come after the motifs to lie over them.
            // Both places are fixed, whatever the width of the room.
            art.Soft(300, 180, 460, 300, low.Mix("#ffffff", .55), .7);
            art.Soft(1260, 460, 400, 330, low.Shaded(.35), .4);
        }

        /// <summary>Panels along the wall's foot.</summary>
        public void Panels(double top, Material material, int count = 10)
        {
            // Reaches 20 past both sides, which keeps the end outlines out of the picture. The
            // fields below need top to be less than FLOOR - 42, or they have no height.
            art.Form(Box(art.Left - 20, top, art.Right - art.Left + 40, FLOOR - top + 4, 0), material, 2.2, Crease($"M{art.Left} {FLOOR}H{art.Right}", 16, .45, 7));
            // Without the cast this would be whole-number division, and the fields would drift
            // from the true width.
            var width = (double)WIDTH / count;
            // Starts at a negative number when the room begins left of 0, so the fields keep their
            // places however far it goes on.
            for (var i = (int)Floor(art.Left / width); i * width < art.Right; i++)
                art.Form(Box(i * width + 12, top + 20, width - 24, FLOOR - top - 42, 9), material.Color.Sunlit(.25), 1.8, material.Outline.Mix(material.Color, .35),
                    Glint($"M{i * width + 20} {FLOOR - 34}V{top + 28}H{(i + 1) * width - 22}", 3, .8, 1), Crease($"M{(i + 1) * width - 14} {top + 30}V{FLOOR - 24}H{i * width + 20}", 4, .4, 2));
            art.GoldBar(art.Left - 20, top - 7, art.Right - art.Left + 40, 13, 1.9);
        }

        public void Boards(Color color)
        {
            // The number given to the dice depends on the red part of the colour, so two floors
            // with equal red start from the same one.
            var dice = new Dice(WIDTH + color.R);
            // Tied to points of the picture, so the blend runs from the wall at 452 to the front
            // at 720.
            art.Dab($"M{LEFT} {FLOOR}H{RIGHT}V720H{LEFT}Z", Blend.Between(0, FLOOR, 0, 720, (0, color.Shaded(.1)), (.3, color.Sunlit(.2)), (1, color.Shaded(.2))));
            var y = (double)FLOOR;
            // Rows deepen towards the viewer. Together they make 270, two more than the 268 there
            // are, so the last one runs just past the lower edge.
            foreach (var deep in new[] { 24, 30, 38, 48, 58, 72 })
            {
                // Each row starts up to 300 before LEFT, which staggers the joints, and goes on
                // until a board passes RIGHT.
                for (double x = dice.Between(LEFT - 300, LEFT); x < RIGHT;)
                {
                    // Nearer boards are longer: the factor is about .97 for the row 24 deep and
                    // 1.5 for the one 72 deep.
                    var length = dice.Between(230, 400) * (.7 + deep / 90.0);
                    // A faint tint, at most .35, so that the blend of the whole floor still shows
                    // through.
                    art.Dab(Box(x, y, length, deep, 2), dice.Pick(color.Sunlit(.45), color.Shaded(.3), color), dice.Between(.05, .35));
                    art.Line($"M{x} {y}V{y + deep}", 2.4, color.Shaded(.6), .6);
                    if (dice.Share() < .6) art.Line($"M{x + length * .2} {y + deep * .55}Q{x + length * .4} {y + deep * .35} {x + length * .66} {y + deep * .5}", 1.8, color.Shaded(.5), .35);
                    x += length;
                }
                art.Line($"M{LEFT} {y}H{RIGHT}", 2.4, color.Shaded(.6), .7);
                art.Line($"M{LEFT} {y + 3}H{RIGHT}", 2, color.Sunlit(.7), .5);
                y += deep;
            }
            // The wall's shadow on the floor, fading out over 40. It comes last to darken boards
            // and seams alike.
            art.Dab($"M{LEFT} {FLOOR}H{RIGHT}V{FLOOR + 40}H{LEFT}Z", Blend.Down((0, color.Shaded(.7).Veil(.5)), (1, color.Veil(0))));
        }

        /// <summary>Square tiles that run towards the wall.</summary>
        public void Tiles(Color light, Color dark)
        {
            // The light colour fills the whole floor, so the loop has to draw nothing but the dark
            // tiles.
            art.Dab($"M{art.Left} {FLOOR}H{art.Right}V720H{art.Left}Z", light);
            // Seven edges for six rows, whose depth grows from 22 at the wall to 78 in front. The
            // first must stay at the wall.
            double[] rows = [FLOOR, 474, 502, 538, 584, 642, 720];
            for (var row = 0; row < 6; row++)
                for (var column = -18; column < 18; column++)
                {
                    // Columns run below 0, where the remainder can be -1; comparing with 0 catches
                    // that, comparing with 1 would not.
                    if ((row + column) % 2 != 0) continue;
                    // All lines between columns aim at the point 640, 130. They stand 124 apart at
                    // y 720 and about 68 apart at the wall.
                    double Across(double line, double y) => 640 + line * 124 * (y - 130) / 590;
                    art.Dab(Straight((Across(column, rows[row]), rows[row]), (Across(column + 1, rows[row]), rows[row]), (Across(column + 1, rows[row + 1]), rows[row + 1]), (Across(column, rows[row + 1]), rows[row + 1])) + "Z", dark);
                }
            art.Dab($"M{art.Left} {FLOOR}H{art.Right}V720H{art.Left}Z", Blend.Down((0, dark.Shaded(.6).Veil(.5)), (.2, White.Veil(.12)), (.6, White.Veil(.05)), (1, dark.Shaded(.5).Veil(.35))));
        }

        /// <summary>Coloured light on the floor, leaning right.</summary>
        public void WindowLight(double x, double width)
        {
            // One colour for each quarter of the width; another number of panes means changing the
            // loop and the divisions by 4 too. Each patch leaves a gap of 5 at the top and shifts
            // about 120 to the right on its way down.
            Color[] panes = ["#ffe9a0", "#ff9fb8", "#a8e8f4", "#c8a8ff"];
            for (var i = 0; i < 4; i++)
                art.Dab($"M{x + i * width / 4} {FLOOR + 22}H{x + (i + 1) * width / 4 - 5}L{x + (i + 1) * width / 4 + 122} 672H{x + i * width / 4 + 120}Z",
                    Blend.Between(0, FLOOR, 0, 690, (0, "#fff6d0".Veil(.65)), (.6, panes[i].Veil(.42)), (1, panes[i].Veil(0))), blur: 3);
        }

        /// <summary>An arched window with the morning outside.</summary>
        public void Window(double x, double top, double width, double foot)
        {
            var glass = new Arch(x, top, width, foot);
            // The frame is 17 wider on each side, 20 higher and 6 lower than the glass.
            Arch frame = glass.Grow(34, 20, 6);
            art.Form(frame.Outline, new("#fff0dc") { Shade = "#a86ab0", Outline = "#a0649c" }, 2.2, Shade(Oval(x + width * .55, foot - 60, 20, 130), .4, 8), Glint($"M{x - width / 2 - 11} {foot}V{top + width * .56}", 4));
            // Hills and meadow are wider than the glass, so they are drawn inside its outline. The
            // scope closes before the bars and sill, which must not be cut.
            using (art.Inside(glass.Outline))
            {
                art.Dab(Box(x - width / 2, top, width, foot - top, 0), Blend.Down((0, "#7fcdf2"), (.5, "#d4f0ee"), (.75, "#fff0cc")));
                art.Cloud(x - width * .2, top + (foot - top) * .42, width / 420);
                art.Dab(Oval(x - width * .3, foot, width * .5, 56), "#a99be6");
                art.Dab(Oval(x + width * .35, foot + 6, width * .5, 54), "#86c3dc");
                // The castle is about 440 wide at size 1, so it takes some .58 of the glass. Its
                // foot stays above the sill, and the meadow painted next covers it.
                new Castle(art, haze: .2).Draw(x + width * .1, foot - 26, width / 760);
                art.Dab(Oval(x, foot + 14, width * .8, 48), Blend.Down((0, "#a8e28a"), (1, "#5fc08c")));
                art.Dab($"M{x - width * .1} {top}L{x - width * .5} {foot}H{x - width * .3}L{x + width * .1} {top}Z", White, .28);
            }
            art.Line(glass.Outline, 5, "#f7b63a");
            // The same bars are drawn twice, 9 wide in the dark colour and then 5.5 in the light
            // one, which leaves a dark edge of 1.75 on each side.
            art.Line($"M{x} {top + 4}V{foot}M{x - width / 2} {top + width * .62}H{x + width / 2}", 9, "#a0649c");
            art.Line($"M{x} {top + 4}V{foot}M{x - width / 2} {top + width * .62}H{x + width / 2}", 5.5, "#fff6e8");
            art.Form(Box(x - width / 2 - 30, foot, width + 60, 17, 7), new("#fff0dc") { Shade = "#a86ab0", Outline = "#a0649c" }, 2.2, Glint($"M{x - width / 2 - 20} {foot + 5}H{x + width / 2}", 3));
        }

        /// <summary>A drawn-back curtain; side -1 is tied to the left.</summary>
        public void Drape(double x, int side, Material cloth, double width = 150, double top = 0, double foot = 470)
        {
            // x is the side the cloth is tied to. The tie sits .58 of the way down, at 272.6 for
            // the default height.
            double s = side, w = width, tie = top + (foot - top) * .58;
            // Mirrors the drape by its side: for side -1 at x 0 and width 150, share .3 is 45; for
            // side 1 it is 45 left of x.
            double X(double share) => x - s * w * share;
            // Just the drapes exactly at the edges of the ordinary view get straight cloth beyond
            // it. That is drawn first, so that the drape covers the seam.
            if (x is 0 or WIDTH) art.Pleats(s < 0 ? LEFT : WIDTH, cloth, top, foot);
            art.Form($"M{X(0)} {top}H{X(1)}C{X(.98)} {top + (tie - top) * .5} {X(.7)} {tie - 40} {X(.3)} {tie}C{X(.44)} {tie + 50} {X(.5)} {foot - 60} {X(.52)} {foot}Q{X(.26)} {foot + 12} {X(0)} {foot}Z", cloth, 2.6,
                Crease($"M{X(.24)} {top}C{X(.24)} {top + 150} {X(.18)} {tie - 60} {X(.12)} {tie}M{X(.5)} {top}C{X(.5)} {top + 140} {X(.34)} {tie - 70} {X(.18)} {tie}M{X(.76)} {top}C{X(.74)} {top + 130} {X(.5)} {tie - 60} {X(.24)} {tie}M{X(.14)} {tie}L{X(.2)} {foot + 6}M{X(.22)} {tie}L{X(.38)} {foot + 6}", 8, .5, 4),
                Glint($"M{X(.34)} {top}C{X(.34)} {top + 150} {X(.24)} {tie - 60} {X(.15)} {tie}M{X(.63)} {top}C{X(.62)} {top + 130} {X(.42)} {tie - 60} {X(.2)} {tie}M{X(.16)} {tie + 6}L{X(.28)} {foot}", 6, .5, 3));
            // A bar starts at its left end, which is X(-.04) for side -1 and X(.38) for side 1,
            // hence Min. The width .42 is the distance between the two.
            art.GoldBar(Min(X(-.04), X(.38)), tie - 9, w * .42, 18, 2.4);
        }

        /// <summary>The same cloth hanging straight, beyond the ordinary view.</summary>
        private void Pleats(double x, Material cloth, double top, double foot)
        {
            // Four scallops of 52 lead back over the 208 of the top edge. Starting at x - 4 makes
            // it lap 4 under the drape on either side.
            art.Form($"M{x - 4} {top}h208V{foot}{Repeat(4, "q-26 12 -52 0")}Z", cloth, 2.6,
                Crease($"M{x + 20} {top}V{foot}m52 0V{top}m52 0V{foot}m52 0V{top}", 9, .5, 4), Glint($"M{x + 42} {top}V{foot}m52 0V{top}m52 0V{foot}", 6, .45, 3));
        }

        /// <summary>Scalloped cloth with a golden hem along the ceiling.</summary>
        public void Valance(Material cloth, double height = 54)
        {
            // Fourteen scallops of 128 cover 1792, which must equal WIDTH + 512 for the last to
            // end at -256. If WIDTH changes, their number here and in the creases must follow.
            Shape edge = $"M-276 -20H{WIDTH + 276}V{height * .5}H{WIDTH + 256}{Repeat(14, $"c0 {height * .8} -128 {height * .8} -128 0")}H-276Z";
            // The shadow on the wall, drawn before the cloth so that just the part below the hem
            // is seen.
            art.Dab($"M{LEFT} 0H{RIGHT}V{height + 40}H{LEFT}Z", Blend.Down((0, cloth.Color.Shaded(.6).Veil(.5)), (1, cloth.Color.Veil(0))));
            art.Form(edge, cloth, 2.4, Line(edge, 15, Gold), Line(edge, 6, "#fff0c0"), Crease($"M-256 0V60{Repeat(14, "m128 -60v60")}", 9, .4, 4));
            // A knob on each joint between scallops and at both outer ends, hence the same step of
            // 128.
            for (var x = -256; x <= WIDTH + 256; x += 128) art.Knob(x, height * .5 + 4, 7);
        }

        // x and y are the middle of the upper step's top face.
        public void Podium(double x, double y, double rx, Material color)
        {
            var ry = rx * .24;
            art.Soft(x + 16, y + 34, rx * 1.22, ry * 1.35, "#5b2350", .6);
            // The lower, wider step comes first because the upper one stands on it and hides its
            // middle.
            foreach ((int down, double grow) in new[] { (26, 1.12), (0, 1.0) })
            {
                double r = rx * grow, flat = ry * grow;
                // The side of the step. Its arc bulges downwards, and its straight upper edge
                // disappears under the oval drawn next.
                art.Form($"M{x - r} {y + down}V{y + down + 20}A{r} {flat} 0 0 0 {x + r} {y + down + 20}V{y + down}Z", color, 2.8, Crease($"M{x - r} {y + down + 18}A{r} {flat} 0 0 0 {x + r} {y + down + 18}", 8), Line($"M{x - r} {y + down + 9}A{r} {flat} 0 0 0 {x + r} {y + down + 9}", 5, Gold));
                art.Form(Oval(x, y + down, r, flat), new(color.Color.Mix("#ffffff", .5)) { Sun = .1, Dusk = .16 }, 2.4, color.Outline, Gloss(Oval(x - r * .4, y + down - flat * .3, r * .4, flat * .3), .7, 8));
            }
        }

        public void Shelf(double x, double y, double width)
        {
            art.Soft(x + width / 2, y + 24, width * .56, 20, "#5b2350", .35);
            // Brackets sit 24 from each end and are drawn before the board, which covers their
            // tops. The shelf should be wider than 48 to keep them apart.
            foreach (var at in new[] { x + 24, x + width - 24 }) art.Form($"M{at - 5} {y}H{at + 5}V{y + 26}Q{at} {y + 34} {at - 5} {y + 26}Z", Gold, 2);
            art.Form(Box(x, y - 6, width, 15, 6), new("#fff0dc") { Shade = "#a86ab0", Outline = "#a0649c" }, 2.4, Glint($"M{x + 8} {y - 2}H{x + width - 20}", 3));
        }

        // x and y are the middle of the base, and the bottle rises into negative y. Any kind other
        // than 0 and 1 gives the low jar with a lid.
        public void Bottle(double x, double y, double size, Material color, int kind = 0)
        {
            using Drawing.Scope _ = art.Place(x, y, scale: size);
            if (kind == 0)
            {
                art.Form(Box(-13, -40, 26, 40, 8, 5), color, 2.6, Dab(Box(-9, -26, 18, 14, 3), "#fff6e8"), Shade(Oval(12, -12, 8, 26), .4, 4), Glint("M-8 -34V-8", 3));
                // The stopper ends at -39, one inside the body that begins at -40, so no gap
                // shows.
                art.Form(Box(-7, -54, 14, 15, 4), Gold, 2.2);
            }
            else if (kind == 1)
            {
                art.Form("M-8 -42H8Q20 -30 18 -12Q16 0 0 0Q-16 0 -18 -12Q-20 -30 -8 -42Z", color, 2.6, Shade(Oval(12, -10, 10, 16), .4, 4), Gloss(Oval(-7, -24, 4, 7)));
                art.Form(Heart(0, -52, 11), Gold, 2.2, Gloss(Oval(-4, -55, 2.4, 2), .9, .5));
            }
            else
            {
                art.Form(Box(-19, -25, 38, 25, 6), color, 2.6, Dab(Heart(0, -11, 6), "#fff6e8"), Shade(Oval(16, -8, 8, 16), .4, 4));
                art.Form(Box(-21, -36, 42, 12, 5), Cream, 2.2, Glint("M-15 -32H6", 2.4));
            }
        }

        public void Bulb(double x, double y, double size = 12)
        {
            // The glow goes first to lie behind the bulb, and grows with its size.
            art.Glow(x, y, size * 2.7, "#fff6c4", "#ffd98a", .8);
            art.Form(Oval(x, y, size), new("#fff6cc") { Shade = "#f0a04a", Outline = "#c9824a" }, 2, Gloss(Oval(x - size * .3, y - size * .35, size * .4, size * .3), 1, .5));
        }

        public void Plant(double x, double y, double size, Material pot)
        {
            using Drawing.Scope _ = art.Place(x, y, scale: size);
            art.ContactShadow(6, 2, 44, 9);
            // Leaves go from the outermost to the nearly upright ones, which end up in front. All
            // turn about a point 6 below the rim, and the pot drawn last hides where they meet.
            foreach ((int turn, int length) in new[] { (-62, 84), (62, 82), (-36, 112), (36, 108), (-10, 128), (14, 122) })
                using (art.Place(0, -54, turn)) art.Form($"M0 0Q-20 {-length * .5} 0 {-length}Q20 {-length * .5} 0 0Z", "#63c487", 2.4, "#2f7a5c", Line($"M0 0V{-length + 14}", 2.4, "#2f8a6c", .6), Gloss(Oval(-5, -length * .56, 3, length * .16), .7, 1));
            art.Form("M-34 -60H34L26 -4Q0 6 -26 -4Z", pot, 3, Line("M-32 -36Q0 -26 32 -36", 7, Gold), Shade(Oval(26, -20, 16, 36), .45, 6), Glint("M-24 -52L-19 -14", 4));
        }

        public void Rug(double x, double y, double rx, Material color)
        {
            var ry = rx * .25;
            art.Dab(Oval(x + 8, y + 6, rx * 1.01, ry * 1.03), "#5b2350", .35, 4);
            art.Form(Oval(x, y, rx, ry), color, 2.8, Line(Oval(x, y, rx * .94, ry * .9), 7, Gold), Dab(Oval(x, y, rx * .76, ry * .72), color.Color.Sunlit(.55)), Gloss(Oval(x - rx * .4, y - ry * .4, rx * .3, ry * .2), .5, 10));
            // Fifteen dots, 24 degrees apart. The shares .85 and .81 lie midway between the inner
            // field (.76 and .72) and the golden line (.94 and .9), so they must move with those.
            for (var turn = 0; turn < 360; turn += 24) art.Dab(Oval(x + rx * .85 * Cos(turn * PI / 180), y + ry * .81 * Sin(turn * PI / 180), 9, 4.5), "#fff6e8", .9);
        }
    }
}
