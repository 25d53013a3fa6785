/*
 * Draws a castle of towers, wall and gatehouse on the Drawing it is given. Draw sets up a scaled
 * group and paints from back to front, so the order of its calls decides what hides what. The
 * tower methods take the middle and the foot and derive nearly everything else from the width; y
 * is negative above the foot. They share Window for openings, and Hazy and Stone for colours that
 * fade with the distance. Draw also sets the thinnest line for its scale, which RoundTower reads.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>The castle whose towers are egg cups.</summary>
/// <param name="outline">Width of all outlines; none in the distance.</param>
/// <param name="haze">0 stands near, 1 melts into the sky.</param>
sealed class Castle(Drawing art, double outline = 0, double haze = 0)
{
    /// <summary>
    /// EggTower picks the pattern by this value. A new one needs its own branch in Decoration, or
    /// its egg stays plain.
    /// </summary>
    public enum Eggshell { Dots, Zigzag, Hearts }

    private static readonly Color line = "#9a5f9c", shade = "#9a62b4", wall = "#fff0dc";
    /// <summary>
    /// Least width of a flagpole, in units before scaling. Draw replaces it, and the value then
    /// stays until the next Draw; 1.6 serves a tower drawn without it.
    /// </summary>
    private double thinnest = 1.6;

    /// <summary>The whole castle, about 440 wide and 400 high at size 1; x is its middle, y its foot.</summary>
    public void Draw(double x, double y, double size)
    {
        using Drawing.Scope group = art.Group("castle");
        using Drawing.Scope place = art.Place(x, y, scale: size);
        // Undoes the scale of the group: at size .25 this is 6.4, which comes out as 1.6 in the
        // picture. size must not be 0.
        thinnest = 1.6 / size;
        // These two stand 40 higher than the rest and come first, so that the towers and the wall
        // drawn later cover their feet.
        RoundTower(-142, -40, 32, 150, "#9a7cf0");
        RoundTower(150, -40, 32, 138, "#ff86ab");
        EggTower(-88, 0, 54, 176, "#7fdccf", Eggshell.Zigzag);
        EggTower(100, 0, 56, 162, "#ffab88", Eggshell.Hearts);
        RoundTower(-44, 0, 28, 216, "#6fa8f5", windows: 2);
        RoundTower(58, 0, 26, 196, "#9a7cf0", windows: 2);
        EggTower(8, 0, 86, 206, "#ff94ba", Eggshell.Dots, windows: 1);

        // The wall runs from the middle of one bastion to the middle of the other, so both its
        // ends vanish behind them.
        art.Form(Battlements(-196, 212, 0, top: -88, tooth: 11, count: 23), Stone("#ffe6d0"), outline, line,
            Gloss(Oval(-100, -50, 90, 44), .8, 16, "#fff8e0"), Crease("M-196 -6H212", 22, .45, 9), Glint("M-196 -85H212", 4, .9, 1.2));
        Bricks();
        Gatehouse();
        foreach (var middle in new[] { -112, 128 })
        {
            // A banner with a notched foot: the corners hang at -36, the notch between them at
            // -44.
            art.Flat($"M{middle - 12} -70h24v34l-12 -8l-12 8Z", Hazy("#ff7fa8"), outline * .7, Hazy("#a8305c"));
            art.Dab(Crown(middle, -50, 13, 9, 1), "#ffe08a");
        }
        Bastion(-196, 0, 54, 118, "#ff86ab");
        Bastion(212, 0, 54, 112, "#6fa8f5");
    }

    /// <summary>A crowned egg in its cup. The measures are those of the stem.</summary>
    public void EggTower(double x, double foot, double width, double height, Color color, Eggshell shell, int windows = 2)
    {
        // The egg is 1.36 times as wide as the stem and sinks into the cup with .28 of its height.
        // For the middle tower, width 86 and height 206, the rim is at -206 and the top of the egg
        // at about -317.
        double w = width, eggWidth = w * 1.36, eggHeight = eggWidth * 1.32, rim = foot - height, top = rim - eggHeight * .72;
        // Shares of the egg: across, 0 is the middle and .5 the right side; down, 0 is the top and
        // 1 the bottom.
        double X(double share) => x + share * eggWidth;
        double Y(double share) => top + share * eggHeight;

        art.Form(Egg(x, top, eggWidth, eggHeight), Hazy(color), outline, line,
        [
            .. Decoration(),
            Shade(Oval(X(.42), Y(.62), eggWidth * .32, eggHeight * .6), .38, eggWidth * .1, "#7a3fb0"),
            Gloss(Oval(X(-.2), Y(.26), eggWidth * .12, eggHeight * .14), .9, eggWidth * .04),
        ]);

        double crown = eggWidth * .5, brow = Y(.13);
        art.Form(Crown(x, brow, crown, crown * .62, crown * .07), "#ffc63f", outline, "#a8542a",
            Glint($"M{x - crown * .4} {brow - crown * .08}H{x + crown * .4}", crown * .07, .9, crown * .02, "#fff6c4"));
        // One ball for each point of the crown; the outer ones sit at .72 of the height of the
        // middle one.
        foreach ((double side, double up) in new[] { (-.5, .72), (0, 1), (.5, .72) })
            art.Flat(Oval(x + side * crown, brow - crown * .62 * up - crown * .04, crown * .075), "#ff86ab", outline * .6, "#a8542a");

        // The cup is drawn after the egg to hide its lower end. Its rim is 1.48 widths across
        // against 1.36 for the egg; a narrower rim would let the egg show at the sides.
        art.Form($"M{x - w * .46} {foot}L{x - w * .4} {rim + w * .62}C{x - w * .4} {rim + w * .4} {x - w * .72} {rim + w * .32} {x - w * .74} {rim}" +
            $"H{x + w * .74}C{x + w * .72} {rim + w * .32} {x + w * .4} {rim + w * .4} {x + w * .4} {rim + w * .62}L{x + w * .46} {foot}Z",
            Stone(wall), outline, line,
            Crease($"M{x + w * .34} {rim - 4}V{foot}", w * .34, .5, w * .07), Glint($"M{x - w * .3} {rim + w * .5}V{foot}", w * .13, .85, w * .05),
            Glint($"M{x - w} {rim + w * .05}H{x + w}", w * .08, .9, w * .02),
            Crease($"M{x - w * .5} {rim + w * .6}H{x + w * .5}", w * .12, .4, w * .05));
        art.Line($"M{x - w * .735} {rim + w * .08}Q{x} {rim + w * .16} {x + w * .735} {rim + w * .08}", w * .07, Hazy("#ffc94f"));
        // Stops when the windows are used up or when less than half a width is left above the
        // foot, so a short stem gets fewer than asked for.
        for (var y = rim + w * .86; windows > 0 && y + w * .5 <= foot; y += w * .95, windows--) Window(x, y, w, .28);

        // Yields the pattern piece by piece. It goes into the list ahead of shade and gloss, so
        // that these lie over the pattern.
        IEnumerable<Touch> Decoration()
        {
            if (shell == Eggshell.Dots)
                foreach ((double across, double down, double size) in new[]
                {
                    (-.2, .28, .06), (.16, .2, .05), (.02, .42, .065), (.28, .44, .055), (-.32, .52, .055), (-.08, .6, .05), (.2, .62, .06),
                })
                    yield return Dab(Oval(X(across), Y(down), size * eggWidth * 1.2), White, .7);

            if (shell == Eggshell.Hearts)
                foreach ((double across, double down, double size) in new[] { (-.2, .3, .075), (.17, .26, .065), (.0, .47, .085), (.3, .5, .065), (-.31, .54, .065) })
                    yield return Dab(Heart(X(across), Y(down), size * eggWidth), White, .8);

            // Four repeats of two strokes, .15 wide each, run from -.6 to .6 and so begin and end
            // outside the egg, whose sides are at .5.
            if (shell == Eggshell.Zigzag)
                foreach ((double down, string? color) in new[] { (.42, "#ffffff"), (.56, "#ffe08a") })
                    yield return Line($"M{X(-.6)} {Y(down)}{Repeat(4, $"l{eggWidth * .15} {eggHeight * .07}l{eggWidth * .15} {-eggHeight * .07}")}", eggWidth * .05, color, .85);
        }
    }

    /// <summary>A slim tower with a pointed roof and a flag.</summary>
    public void RoundTower(double x, double foot, double width, double height, Color roof, int windows = 1)
    {
        // The roof is 1.7 widths high: width 32, foot -40 and height 150 put the eaves at -190 and
        // the tip at -244.4.
        double w = width, eaves = foot - height, roofHeight = w * 1.7, tip = eaves - roofHeight;
        art.Form($"M{x - w / 2} {foot}V{eaves}H{x + w / 2}V{foot}Z", Stone(wall), outline, line,
            Crease($"M{x + w * .36} {eaves}V{foot}", w * .34, .5, w * .07), Glint($"M{x - w * .34} {eaves}V{foot}", w * .13, .85, w * .05),
            Crease($"M{x - w} {eaves + w * .1}H{x + w}", w * .16, .5, w * .06));
        art.Form($"M{x - w * .74} {eaves + 2}Q{x - w * .2} {eaves - roofHeight * .3} {x} {tip}" +
            $"Q{x + w * .2} {eaves - roofHeight * .3} {x + w * .74} {eaves + 2}Q{x} {eaves + w * .22} {x - w * .74} {eaves + 2}Z",
            new(Hazy(roof)) { Shade = "#6a2f9a" }, outline, line,
            Crease($"M{x + w * .5} {eaves}Q{x + w * .12} {eaves - roofHeight * .4} {x} {tip}", w * .34, .4, w * .08),
            Glint($"M{x - w * .42} {eaves - 2}Q{x - w * .1} {eaves - roofHeight * .34} {x - 1} {eaves - roofHeight * .85}", w * .12, .7, w * .04));
        // Starts 2 below the tip to leave no gap. At width 32 the pole is 1.92 thick, unless
        // thinnest is more, as it is in a small castle.
        art.Line($"M{x} {tip + 2}v{-w * .5}", Max(thinnest, w * .06), Hazy("#c98a4a"));
        art.Dab($"M{x} {tip - w * .48}q{w * .3} {-w * .12} {w * .62} {w * .12}q{-w * .3} {w * .02} {-w * .62} {w * .2}Z", Hazy(roof));
        // Nothing here checks the foot, so the count must suit the height: two windows reach 1.93
        // widths below the eaves.
        for (var i = 0; i < windows; i++) Window(x, eaves + w * (.5 + i * .95), w, .3);
    }

    /// <summary>A corner tower with battlements; a round tower rises from it.</summary>
    private void Bastion(double x, double foot, double width, double height, Color roof)
    {
        // The inner tower starts at .55 of the height and adds .62, so its eaves stand at 1.17 of
        // it. It is drawn first, and the bastion's front hides its foot.
        double w = width, top = foot - height;
        RoundTower(x, foot - height * .55, w * .62, height * .62, roof);
        art.Form($"M{x - w / 2} {foot}V{top + w * .3}H{x + w / 2}V{foot}Z", Stone("#ffe6d0"), outline, line,
            Crease($"M{x + w * .36} {top}V{foot}", w * .34, .5, w * .08), Glint($"M{x - w * .34} {top}V{foot}", w * .13, .85, w * .05));
        // The teeth end exactly at top, as the gaps lie .12 widths lower and the teeth are .12
        // widths tall. The lower edge overlaps the body, which begins at .3.
        art.Form(Battlements(x - w * .6, x + w * .6, top + w * .42, top + w * .12, w * .12, 5), Stone(wall), outline, line,
            Crease($"M{x + w * .44} {top}V{foot}", w * .34, .5, w * .08), Crease($"M{x - w * .6} {top + w * .42}H{x + w * .6}", w * .1, .5, w * .04));
        Window(x, top + w * .68, w, .26);
    }

    /// <summary>
    /// Fixed numbers around x 8, the middle of the large egg tower behind it; moving one means
    /// moving the other.
    /// </summary>
    private void Gatehouse()
    {
        art.Form(Battlements(-44, 60, 0, top: -112, tooth: 10, count: 7), Stone(wall), outline, line,
            Crease("M54 0V-118", 18, .5, 6), Glint("M-38 0V-118", 6), Crease("M-50 -4H70", 14, .4, 6));
        Shape gate = "M-22 0V-46C-22 -62 -6 -68 8 -82C22 -68 38 -62 38 -46V0Z";
        art.Flat(gate, Hazy("#f3c0ae"), 9, Hazy("#f3c0ae"));
        art.Form(gate, new(Hazy("#c9784a")) { Shade = "#7a3a3a" }, Max(outline, 2), Hazy("#a85a4a"),
            Crease("M-12 0V-80M-2 0V-80M18 0V-80M28 0V-80", 2, .6, .4), Gloss(Oval(-4, -50, 16, 18), .5, 5, "#ffd9a0"),
            Crease("M8 0V-84", 2.6, .9, .3));
        art.Flat(Heart(8, -96, 8), "#ff7fa8", outline * .8, Hazy("#a8305c"));
    }

    private void Bricks()
    {
        var dice = new Dice(5);
        for (var i = 0; i < 30; i++)
        {
            // The widest brick, 23, at the rightmost place, 162, ends at 185, where the body of
            // the right bastion begins. Tops lie between -71 and -23, within the wall.
            double x = dice.Between(-166.0, 162.0), y = -dice.Pick(14, 26, 38, 50, 62) - 9, width = dice.Pick(15, 19, 23);
            // Leaves out the stretch behind the gatehouse.
            if (x is > -50 and < 50) continue;
            art.Dab(Box(x, y, width, 9, 3), Hazy(dice.Pick("#f6c9b6", "#fbd6bf", "#f0bfc0")), .8);
        }
    }

    /// <summary>
    /// y is the top of the opening. With tower 50 and share .3 the opening is 15 wide and 24 high,
    /// and the lit pane 9 wide and 16 high. share must be above .12, or no width is left for the
    /// pane.
    /// </summary>
    private void Window(double x, double y, double tower, double share)
    {
        double t = tower, width = t * share;
        art.Flat(Box(x - width / 2, y, width, width + t * .18, width / 2, t * .03), Hazy("#6f4aa8"), t * .05, Hazy("#fff6e6"));
        art.Dab(Box(x - width / 2 + t * .06, y + t * .1, width - t * .12, width + t * .02, width / 2 - t * .06, 1), "#ffdb7a");
    }

    /// <summary>
    /// top is the height of the gaps, and teeth rise above it. Even steps are teeth, so an odd
    /// count ends with one on both sides. From 0 to 50 with count 5, each step is 10 wide.
    /// </summary>
    private static Shape Battlements(double left, double right, double foot, double top, double tooth, int count)
    {
        Shape wall = $"M{left} {foot}";
        for (var i = 0; i < count; i++) wall += $"V{(i % 2 == 0 ? top - tooth : top)}H{left + (right - left) * (i + 1) / count}";
        return wall + $"V{foot}Z";
    }

    /// <summary>
    /// Haze counts half: .2 mixes in a share of .1, and even 1 passes no more than .5.
    /// </summary>
    private Color Hazy(Color color) => color.Mix("#d9c8f0", haze * .5);
    private Material Stone(Color color) => new(Hazy(color)) { Shade = shade };
}
