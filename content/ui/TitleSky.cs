/*
 * Paints what floats or turns above the title's meadow: clouds, sunbeams, balloons, butterflies, a
 * soap bubble and a Ferris wheel in parts. Apart from the butterflies, the pictures are built
 * around a point 0, 0 inside them, given by a negative left and top, by which they can be placed
 * or turned. A butterfly is a sheet of frames instead, whose grid follows from the four constants.
 * Wheel, stand and gondolas are separate pictures, so that one can turn while the others stay
 * upright. All collects them, and the name passed to a factory becomes part of the path.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What moves over the title's meadow.</summary>
static class TitleSky
{
    /// <summary>
    /// The sheet is 60 * 4 = 240 wide and 52 * 8 / 4 = 104 high, which is two rows. The frames must
    /// be a multiple of the columns: six frames would give a height of 78 and cut the second row in
    /// half. Code that plays the sheet has to use the same grid.
    /// </summary>
    private const int BUTTERFLY_FRAMES = 8, BUTTERFLY_COLUMNS = 4, CELL_WIDTH = 60, CELL_HEIGHT = 52;

    /// <summary>Outlines of what is far away.</summary>
    private static Color Far => "#8a5fa8";

    public static Drawing[] All =>
        [Cloud(), CloudShadow(), Sunbeams(), Balloon("pink", "#ff6f96"), Balloon("blue", "#5f9bf0"), Butterfly("violet", "#a07cf0", "#ffcf6a"), Butterfly("orange", "#ff9a4a", "#fff0b0"), Bubble(),
            Wheel(), WheelStand(), Gondola("rose", Rose), Gondola("sky", Sky), Gondola("honey", Honey)];

    private static Drawing Cloud()
    {
        // The point 0, 0 lies 100 below the upper edge and 40 above the lower one, so the cloud
        // has most of its room above the point where it is placed.
        var art = new Drawing("ui/title/cloud", 260, 140, "Title: a cloud", left: -130, top: -100);
        Outdoors.Cloud(art, 0, 0, 1, 1, White, "#f0b4d4");
        return art;
    }

    /// <summary>What a cloud lets fall on the meadow.</summary>
    private static Drawing CloudShadow()
    {
        var art = new Drawing("ui/title/cloud-shadow", 340, 70, "Title: the shadow of a cloud", left: -170, top: -35);
        art.Dab("M-140 4C-130 -16 -84 -14 -66 -13C-40 -26 20 -24 40 -13C84 -18 134 -10 138 4C120 22 60 15 20 20C-40 22 -120 22 -140 4Z", "#0f5f6a", .34, 9);
        return art;
    }

    /// <summary>The sun and its beams. Soft enough to be shown much larger: they reach over the whole sky.</summary>
    private static Drawing Sunbeams()
    {
        const int reach = 190;
        var art = new Drawing("ui/title/sunbeams", 2 * reach, 2 * reach, "Title: beams of the sun", left: -reach, top: -reach);
        // Painted before the fade begins, so the sun keeps its full strength and the beams alone
        // are dimmed to .28. That scope lasts until the method returns; anything added below is
        // dimmed as well.
        art.Dab(Oval(0, 0, 82), Blend.Around(0, 0, 82, 82, (0, "#fff8d0"), (.35, "#fff0b8".Veil(.7)), (1, "#fff0b8".Veil(0))));
        using Drawing.Scope faded = art.Fade(.28);
        // Fourteen beams, about 25.7 degrees apart and 11 wide; beam 1 runs from 25.7 to 36.7. The
        // divisor is 14.0 because whole numbers would cut 25.7 to 25 and make the gaps uneven.
        for (var i = 0; i < 14; i++)
        {
            ((double X, double Y) from, (double X, double Y) to) = (Around(0, 0, reach, i * 360 / 14.0), Around(0, 0, reach, i * 360 / 14.0 + 11));
            art.Dab($"M0 0L{from.X} {from.Y}L{to.X} {to.Y}Z", Blend.Around(0, 0, reach, reach, (0, "#fffbe0".Veil(.95)), (.6, "#fffbe0".Veil(.4)), (1, "#fffbe0".Veil(0))));
        }
        return art;
    }

    private static Drawing Balloon(string name, Color color)
    {
        var art = new Drawing($"ui/title/balloon-{name}", 70, 118, $"Title: {name} balloon", left: -35, top: -44);
        using Drawing.Scope _ = art.Place(0, 0);
        Outdoors.Balloon(art, 0, 0, 1, color);
        return art;
    }

    /// <summary>A sheet of frames, row by row: the wings close and open again.</summary>
    private static Drawing Butterfly(string name, Color wing, Color spot)
    {
        var art = new Drawing($"ui/title/butterfly-{name}", CELL_WIDTH * BUTTERFLY_COLUMNS, CELL_HEIGHT * BUTTERFLY_FRAMES / BUTTERFLY_COLUMNS, $"Title: {name} butterfly, {BUTTERFLY_FRAMES} frames");
        // Each frame is painted around the middle of its cell. Frame 5 is in column 5 % 4 = 1 and
        // row 5 / 4 = 1, so its middle is at (90, 78). The row relies on the division of whole
        // numbers.
        for (var frame = 0; frame < BUTTERFLY_FRAMES; frame++)
        {
            // Goes from 1 in frame 0 through .67 in frame 2 to .34 in frame 4 and back. A frame 8
            // would equal frame 0, so the sheet repeats without a jerk, and the wings keep some
            // width even when closed.
            double open = .34 + .66 * (.5 + .5 * Cos(frame * 2 * PI / BUTTERFLY_FRAMES));
            using Drawing.Scope cell = art.Place((frame % BUTTERFLY_COLUMNS + .5) * CELL_WIDTH, (frame / BUTTERFLY_COLUMNS + .5) * CELL_HEIGHT, turn: 12);
            // A wing is drawn once, to the right. The scale across is side * open, so it folds
            // towards the body, and the negative side mirrors it; its height stays the same.
            foreach (int side in Sides)
            {
                using Drawing.Scope half = art.Place(0, 0, scale: side * open, scaleY: 1);
                art.Form("M1 -2C6 -22 24 -24 25 -12C26 -3 14 3 1 2Z", wing, 2, Ink, Dab(Oval(16, -12, 5, 4), spot), Gloss(Oval(9, -13, 4, 3), .6, 2));
                art.Form("M1 1C14 2 21 8 17 15C12 21 4 15 1 5Z", wing, 2, Ink, Dab(Oval(11, 10, 3, 3), spot));
            }
            // Covers the seam at x 0 where both wings begin, and therefore follows them.
            art.Dab(Oval(0, 0, 2.4, 10), Ink);
            art.Line("M-1 -9Q-3 -16 -7 -18M1 -9Q3 -16 7 -18", 1.4, Ink);
        }
        return art;
    }

    private static Drawing Bubble()
    {
        var art = new Drawing("ui/title/bubble", 56, 56, "Title: a soap bubble to pop", left: -28, top: -28);
        // Nearly clear in the middle and densest at the rim, from .05 to .75, so that the sky
        // shows through.
        art.Dab(Oval(0, 0, 25), Blend.Round((0, "#ffffff".Veil(.05)), (.72, "#d8f4ff".Veil(.16)), (.9, "#ffc4ec".Veil(.55)), (1, "#b9a4ff".Veil(.75))));
        art.Line("M-17 -6Q-14 -16 -5 -19", 4, White, .95, .6);
        art.Dab(Oval(12, 12, 4, 3), White, .7, 1);
        return art;
    }

    /// <summary>The fair behind the hills. Pale, for it is far away.</summary>
    private static Drawing Wheel()
    {
        const int rim = 66, arms = 8;
        var art = new Drawing("ui/title/wheel", 160, 160, "Title: the Ferris wheel, which turns", left: -80, top: -80);
        // The spokes come first, for the rim and the hub then cover their ends.
        for (var i = 0; i < arms; i++)
        {
            (double X, double Y) end = Around(0, 0, rim, i * 360.0 / arms);
            art.Cord($"M0 0L{end.X} {end.Y}", 2.4, Cream, 1.2, Far);
        }
        art.Cord(Oval(0, 0, rim - 16), 2.6, Lilac.Color.Sunlit(.3), 1.2, Far);
        art.Cord(Oval(0, 0, rim), 6, Rose.Color.Sunlit(.25), 1.5, Far);
        // Three lamps for each spoke, 15 degrees apart. Every third one falls on the end of a
        // spoke, as lamp 3 does at 45 degrees, and that one is golden.
        for (var i = 0; i < 3 * arms; i++)
        {
            (double X, double Y) lamp = Around(0, 0, rim, i * 360.0 / arms / 3);
            art.Dab(Oval(lamp.X, lamp.Y, 1.9), i % 3 == 0 ? Gold : Sun);
        }
        art.Form(Oval(0, 0, 12), Gold, 1.5, Far, Gloss(Oval(-3, -5, 5, 3)));
        art.Dab(Heart(0, 1, 10), Raspberry);
        return art;
    }

    private static Drawing WheelStand()
    {
        var art = new Drawing("ui/title/wheel-stand", 120, 116, "Title: what the Ferris wheel stands on", left: -60, top: -8);
        // Both legs start at 0, 0, the point about which the wheel is drawn, so wheel and stand
        // fit when they are put in the same place.
        art.Cord("M0 0L-34 96M0 0L34 96M-20 56H20", 5.5, Lilac, 1.5, Far);
        art.Form(Box(-46, 92, 92, 12, 4), Cream, 1.5, Far, Line("M-46 98H46", 3, Lilac));
        return art;
    }

    /// <summary>Held where it hangs.</summary>
    private static Drawing Gondola(string name, Material color)
    {
        var art = new Drawing($"ui/title/gondola-{name}", 40, 42, $"Title: {name} gondola of the Ferris wheel", left: -20, top: -6);
        // The bars run from y 9 to 22 and are painted first: the roof, which ends at 11, and the
        // tub, which starts at 19, hide their ends.
        art.Line("M-9 9V22M9 9V22", 1.6, Far);
        art.Form("M-14 11C-12 -4 12 -4 14 11Q0 7 -14 11Z", color, 1.4, Far, Dab("M-4 -4L-5 12H5L4 -4Z", Cream));
        art.Form("M-13 19H13C13 31 6 33 0 33C-6 33 -13 31 -13 19Z", color, 1.4, Far, Line("M-14 21H14", 3, Cream), Gloss(Oval(-5, 25, 3, 2), .7, 1));
        return art;
    }
}
