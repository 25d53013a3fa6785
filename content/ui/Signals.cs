/*
 * Paints the countdown plate, the hourglass, the speech bubbles, the pointing hand, the sparks and
 * the puff of cloud, and gathers them in All. Parts meant to move are put into named groups, many
 * with a pivot, so that names and pivots matter to whoever animates them. Hand, sparks and puff
 * start at a negative left and top, which puts the point 0, 0 inside the picture, where the effect
 * takes place. Sparks gives a whole array, which All spreads among the single pictures.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What tells the child "wait", "tap here" and "something happened": countdown, hand, sparks, a puff of cloud.</summary>
static class Signals
{
    /// <summary>
    /// The two bubbles share their paint and differ in outline, shade and glint, which are
    /// therefore passed in. Like a method, this property paints the whole set anew when read.
    /// </summary>
    public static Drawing[] All =>
    [
        TimePlate(), Hourglass(), Hand(), Poof(), .. Sparks(),
        Bubble("bubble", 180, 180, "M90 12C140 12 168 40 168 78C168 112 144 136 108 142L90 168L72 142C36 136 12 112 12 78C12 40 40 12 90 12Z", Oval(140, 118, 50, 40), "M30 62C36 38 58 24 84 22"),
        Bubble("bubble-wide", 330, 196, "M66 12H264C300 12 318 36 318 80C318 126 300 150 264 150H187L165 182L143 150H66C30 150 12 126 12 80C12 36 30 12 66 12Z",
            Oval(262, 132, 90, 34), "M28 66C31 40 46 24 78 23"),
    ];

    /// <summary>Carries digits above a groove for the time that has passed.</summary>
    private static Drawing TimePlate()
    {
        var art = new Drawing("ui/time-plate", 234, 103, "Plate of a countdown");
        art.Dab(Box(24, 15, 206, 80, 36), "#3a1458", .3, 4);
        art.Form(Box(24, 9, 206, 80, 36), new("#6a3a9e") { Sun = .05, Dusk = .2 }, 4, "#3a1458", Crease("M30 18H226", 14, .6, 5, "#2f1058"), Glint("M56 18H206", 4, .6, 2, "#c9a2f5"));
        // The plate's box drawn in by 4.4 on each side: 24 + 4.4 = 28.4 and 206 - 2 * 4.4 = 197.2.
        // It has to be worked out again when the plate changes.
        art.Line(Box(28.4, 13.4, 197.2, 71.2, 32), 3, "#ffdc8a");
        art.Flat(Box(57, 56.5, 153, 18, 9), "#3d1f6c", 3, "#2f1058");
        return art;
    }

    /// <summary>A sand glass of two hearts.</summary>
    private static Drawing Hourglass()
    {
        var art = new Drawing("ui/hourglass", 70, 100, "It takes a while");
        // DrawGlass reaches 38.5 up and down from its middle; times 1.25 that is 48.1 of the 50
        // there are. A larger scale would soon cut off the caps.
        using (art.Place(35, 50, scale: 1.25)) DrawGlass(art);
        return art;
    }

    /// <summary>Stands over things that have something to say; its tip points at them.</summary>
    private static Drawing Bubble(string name, int width, int height, Shape bubble, Shape shade, string glint)
    {
        var art = new Drawing($"ui/{name}", width, height, "Bubble");
        using (art.Place(0, 5)) art.Dab(bubble, "#3a1458", .3, 5);
        art.Form(bubble, new("#fffaf2") { Shade = "#b68ad0", Outline = "#7a4a9c", Dusk = .12 }, 4.4, Shade(shade, .3, 16), Glint(glint, 7, .95, 3));
        return art;
    }

    /// <summary>
    /// Paints around 0, 0 and leaves place and size to the caller. The pivot of the upper sand is
    /// at the neck and that of the lower sand at its floor, so that squeezing the groups in height
    /// lets one sink and the other grow from below.
    /// </summary>
    private static void DrawGlass(Drawing art)
    {
        Material glass = new("#e3f5ff") { Shade = "#6a7ae0", Outline = "#5a4a9c", Dusk = .12 }, sand = new("#ff8fb4") { Shade = "#b0307c" };
        Shape upper = "M0 2C-25 -13 -21 -31 -10 -31Q-3 -31 0 -25Q3 -31 10 -31C21 -31 25 -13 0 2Z",
            lower = "M0 -2C-25 13 -21 31 -10 31Q-3 31 0 25Q3 31 10 31C21 31 25 13 0 -2Z";
        foreach (Shape? half in new[] { upper, lower }) art.Form(half, glass, 3.2);
        // The two halves overlap between y -2 and 2. This spot covers the outlines that cross
        // there, so the neck looks open.
        art.Dab(Oval(0, 0, 2.4, 4), "#eef8ff");
        using (art.Group("sand-top", pivot: (0, -1))) art.Dab("M0 -1C-18 -11 -18 -18 -16 -21Q0 -16 16 -21C18 -18 18 -11 0 -1Z", sand);
        using (art.Group("grains", pivot: (0, 6))) art.Dab(Oval(0, 3, 1.4, 2.4) + Oval(0, 10, 1.5, 2.4) + Oval(0, 17, 1.4, 2.2), "#ff8fb4");
        using (art.Group("sand-bottom", pivot: (0, 28)))
            art.Dab("M-17 24C-14 18 -7 15 0 12C7 15 14 18 17 24C16 29 8 30 4 27Q0 23 -4 27C-8 30 -16 29 -17 24Z", sand);
        art.Line("M-13 -24C-15 -18 -12 -13 -8 -9M-13 18Q-14 22 -12 25", 3.2, White, .95);
        // Here Sides runs up and down instead of left and right. The caps come last, for they hide
        // the round ends of the glass at y -31 and 31.
        foreach (var side in Sides) art.Form(Box(-20, side * 34 - 4.5, 40, 9, 4.4), Gold, 2.8, Glint($"M-15 {side * 34 - 1.6}H12", 2, .95, .5));
    }

    /// <summary>Its finger points at 0,0.</summary>
    private static Drawing Hand()
    {
        var art = new Drawing("ui/hand/hand", 124, 130, "Tap here", left: -50, top: -36);
        // Both rings are painted alike, one upon the other, and differ in name alone; they come
        // apart when each is scaled in its own time. Their pivot is the finger's tip, so they
        // spread from the point that is tapped.
        for (var ring = 1; ring <= 2; ring++)
            using (art.Group($"ring-{ring}", pivot: (0, 0)))
            {
                art.Line(Oval(0, 0, 19), 7, "#a8305c", .35);
                art.Line(Oval(0, 0, 19), 4, White);
            }
        // The pivot lies in the cuff, so the hand nods from the wrist. When it turns, the tip
        // leaves 0, 0 while the rings stay there.
        using (art.Group("hand", pivot: (34, 78)))
        {
            Material glove = new("#fffaf2") { Shade = "#a07ad0", Outline = "#7a3f7c", Dusk = .16 };
            art.Form("M-7.6 5C-9 -4 5 -7 8 2L14 25C17 20 27 20 29 27C33 23 42 25 43 32C48 30 55 34 55 41L54 60C53 72 46 78 38 79H22" +
                "C14 78 10 73 6 66L-7 47C-12 39 -3 32 4 38L3 39Z",
                glove, 3.4, Shade(Oval(50, 66, 22, 22), .4, 6), Glint("M-3 4L6 33", 4.4, .9, 1.4));
            // Takes its colour from the glove, so the lines between the fingers follow when the
            // outline is changed.
            art.Line("M14 25L18 41M29 27L32 42M43 32L44 44M4 39L8 47", 3, glove.Outline, .75);
            art.Form(Box(14, 73, 38, 14, 6), new("#ff7fa8") { Shade = "#a0206c" }, 3.2, Glint("M20 77H44", 2.6, .9, .8));
            art.Dab(Heart(33, 80, 4.6), "#fff3f6");
        }
        return art;
    }

    /// <summary>White, so that each effect can give them its colour.</summary>
    private static Drawing[] Sparks()
    {
        // The blossom's petals stand 7 from the middle, 72 degrees apart, and are 5.4 in radius,
        // which leaves a small hole of 1.6 at the centre.
        return
        [
            Spark("twinkle", Star(0, 0, 15, .3, 4, .06)), Spark("star", Star(0, 0, 14, .54)), Spark("heart", Heart(0, 0, 12)),
                Spark("crown", Crown(0, 9, 25, 19, 2)),
            Spark("blossom", Oval(0, -7, 5.4) + Oval(6.7, -2, 5.4) + Oval(4.1, 5.7, 5.4) + Oval(-4.1, 5.7, 5.4) + Oval(-6.7, -2, 5.4)),
                Spark("ring", Oval(0, 0, 13).Without(Oval(0, 0, 8.6))),
            Spark("dot", Oval(0, 0, 8)), Spark("streak", "M-15 0Q2 -5 13 -4A4 4 0 0 1 13 4Q2 5 -15 0Z"),
        ];

        // Paints the shape twice: soft and half clear as a glow, then solid on top. Shapes are
        // built around 0, 0 and have 20 to each side, the glow included.
        static Drawing Spark(string name, Shape shape)
        {
            var art = new Drawing($"shared/spark/{name}", 40, 40, name, left: -20, top: -20);
            art.Dab(shape, White, .55, 2.6);
            art.Dab(shape, White);
            return art;
        }
    }

    /// <summary>Six pictures: it bursts, swells, and drifts apart.</summary>
    private static Drawing Poof()
    {
        var art = new Drawing("shared/poof/poof", 164, 160, "Puff of cloud", left: -82, top: -84);
        (double Spread, double Size)[] pictures = [(7, 15), (23, 22), (33, 25), (42, 20), (52, 13), (59, 7)];
        // The clouds lie on one another as puff-1 to puff-6, and just puff-3, the one with the
        // largest balls, is visible at first. An animation shows them in turn; without one, the
        // picture still holds a full cloud.
        using (art.Group("poof", pivot: (0, 0)))
            for (var i = 0; i < pictures.Length; i++)
                using (art.Group($"puff-{i + 1}", hidden: i != 2)) Puff(i, pictures[i].Spread, pictures[i].Size);
        return art;

        void Puff(int picture, double spread, double size)
        {
            Shape cloud = "", lights = "";
            // In pictures 1 and 2 the ring of balls is wider than a ball (23 against 22, 33
            // against 25), so the middle is filled in. Picture 0 closes by itself, and from
            // picture 3 on the cloud may break open.
            if (picture is 1 or 2) cloud += Oval(0, 0, spread);
            for (var i = 0; i < 7; i++)
            {
                // no two alike: each has its own way and weight, and a small one at its side
                (double x, double y) = Around(0, -picture * 1.6, spread * (1 + .16 * Sin(i * 2.6)), i * 51.4 - 90 + 9 * Sin(i * 4.1));
                // Between .64 and 1.08 of the size; ball 0 of the third picture is 25 * 1.08 = 27.
                // Sine and cosine of the index make the balls uneven, yet the same on each run.
                var ball = size * (.86 + .22 * Cos(i * 3.3));
                (double nearX, double nearY) = Around(x, y, ball * .8, i * 130);
                cloud += Oval(x, y, ball) + Oval(nearX, nearY, ball * .62);
                lights += Oval(x - ball * .3, y - ball * .36, ball * .38, ball * .3);
            }
            // The outline goes first: the fill painted next hides the lines inside, where balls
            // overlap, and leaves just the outer half of the stroke.
            art.Line(cloud, 5.6, "#8f7cc4");
            art.Dab(cloud, Blend.Between(0, -66, 0, 66, (0, White), (.55, "#fff3f8"), (1, "#dcc5f0")));
            art.Dab(lights, White, .95, 1.2);
            // Little stars fly in pictures 1 and 2 alone; the first picture and those after the
            // third end here.
            if (picture is > 2 or 0) return;
            for (var i = 0; i < 5; i++)
            {
                (double x, double y) = Around(0, 0, spread + size + 10, i * 72 - 54);
                art.Flat(Star(x, y, 9 - picture, .42, 4, .1), "#ffe98a", 1.8, "#e0903a");
            }
        }
    }
}
