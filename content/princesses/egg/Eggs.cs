/*
 * Builds one drawing for each shell in Shells.All, as named groups painted from the back to the
 * front. Draw sets out the common parts and calls the shell's Back, Pattern and Tip for what
 * differs. The shell is painted once whole and once as two halves that start hidden, both through
 * Painted, so the two look alike. The zigzag in jags divides the halves, and the cracks repeat its
 * points as literals.
 */
using static DrawingKit.Kit;
using static World.Glaze;

namespace World;

/// <summary>What every egg is made of. A kind only brings its shell, what sits on the tip and what shows behind.</summary>
static class Eggs
{
    /// <summary>
    /// Each read runs Draw again for all shells, so keep the array when it is needed more than
    /// once.
    /// </summary>
    public static Drawing[] All => [.. Shells.All.Select(Draw)];

    /// <summary>The egg stands on 0,0 and is 124 high.</summary>
    public static Shape Body { get; } = Egg(0, -124, 96, 124);

    // where it breaks, from left to right
    private static readonly (double X, double Y)[] jags =
        [(-62, -58), (-45, -64), (-33, -55), (-20, -65), (-7, -56), (8, -66), (21, -56), (33, -65), (45, -57), (62, -62)];

    private static Drawing Draw(Shell shell)
    {
        // The canvas runs from x -96 to 96 and from y -174 to 16, which leaves 50 units over the
        // egg's top at -124 for what a Tip draws. Kind is part of the drawing's name, so two
        // shells must not share one.
        var art = new Drawing($"princesses/egg/{shell.Kind}", 192, 190, $"Egg: {shell.Kind}", left: -96, top: -174);
        using (art.Group("shadow", pivot: (4, -1))) art.ContactShadow(4, -1, 50, 8);
        using (art.Group("glow", pivot: (0, -60), hidden: true)) art.Glow(0, -62, 78, "#fff6c4", "#ffd25a");
        using (art.Group("egg", pivot: (0, 0)))
        {
            using (art.Group("back", pivot: (0, -50))) shell.Back?.Invoke(art);
            using (art.Group("shell"))
            {
                using (art.Group("whole"))
                {
                    Painted(art, shell);
                    // Tip stays outside Painted because the clip to Body there would cut off
                    // whatever rises over the shell.
                    shell.Tip(art);
                }
                using (art.Group("halves", hidden: true)) Halves(art, shell);
            }
            using (art.Group("cracks"))
            {
                Crack(art, 1, "M-9 -98L-1 -86L-9 -76L-20 -65L-33 -55M-20 -65L-7 -56L8 -66");
                // Stage 2 repeats the lines of stage 1 and runs on along the points of jags, such
                // as -45 -64 and 45 -57, so the crack agrees with the break only while both are
                // changed together.
                Crack(art, 2,
                    "M-9 -98L-1 -86L-9 -76L-20 -65L-33 -55L-45 -64M-20 -65L-7 -56L8 -66L21 -56L33 -65L45 -57M-7 -56L-2 -42L-10 -32M33 -65L28 -80" +
                        "L34 -90M21 -56L26 -42");
            }
            using (art.Group("locks", pivot: (0, -60), hidden: true)) Locks(art);
        }
        // where sparks fly: the chain, each lock, the middle
        foreach ((string? name, int x, int y) in new[] { ("at-lock-0", 0, -40), ("at-lock-1", -21, -26), ("at-lock-2", 21, -26), ("at-middle", 0, -62) })
            art.Mark(name, x, y);
        return art;
    }

    private static void Crack(Drawing art, int stage, Shape line)
    {
        using Drawing.Scope _ = art.Group($"crack-{stage}", hidden: true);
        using (art.Place(1.2, 1.8)) art.Line(line, 3.4, White, .75);
        art.Line(line, 2.8, "#5a2450");
    }

    /// <summary>The upper shell can lift like a lid: somebody looks out.</summary>
    private static void Halves(Drawing art, Shell shell)
    {
        // Painted first, so the two halves cover the eyes until the lid moves.
        using (art.Group("inside"))
        {
            using (art.Inside(Egg(0, -120, 90, 118)))
                art.Dab(Box(-50, -106, 100, 80, 10), Blend.Between(0, -100, 0, -40, (0, "#2a0f3c"), (1, "#6a2f6c")));
            using (art.Group("eyes", pivot: (0, -64)))
            {
                using (art.Group("open"))
                    foreach (var side in Sides) Eye(art, side * 15, -64, side, shell.Eye);
                using (art.Group("closed", hidden: true))
                    foreach (var side in Sides) art.Line($"M{side * 15 - 9} -66Q{side * 15} -59 {side * 15 + 9} -66", 3.4, "#ffd9c0");
            }
        }
        Shape rim = Straight(jags);
        using (art.Group("shell-bottom", pivot: (0, -30)))
        {
            using (art.Group("hollow", hidden: true)) Hollow(art);
            // The open zigzag is closed below the foot here and above the tip for the upper half,
            // so both clips share the break and leave no gap. Its ends at x -62 and 62 lie beyond
            // the shell, which reaches 48 to each side at most.
            using (art.Inside(rim + "L62 10H-62Z")) Painted(art, shell);
            using (art.Inside(Body)) Rim(art, rim, 1.6);
        }
        using (art.Group("shell-top", pivot: (0, -66)))
        {
            using (art.Inside(rim + "L62 -200H-62Z")) Painted(art, shell);
            using (art.Inside(Body)) Rim(art, rim, -1.6);
            shell.Tip(art);
        }
    }

    /// <summary>The far side of an empty shell.</summary>
    private static void Hollow(Drawing art)
    {
        Shape far = "M-47 -60L-38 -70L-26 -64L-13 -74L0 -66L13 -75L26 -65L37 -71L47 -60Q0 -36 -47 -60Z";
        art.Form(far, new("#c890c8") { Shade = "#5a2464", Outline = "#5a2450", Sun = .1 }, 3, Shade(Oval(4, -52, 44, 10), .6, 4));
        using (art.Inside(far)) art.Line("M-47 -60L-38 -70L-26 -64L-13 -74L0 -66L13 -75L26 -65L37 -71L47 -60", 6, "#fff3dc");
        art.Line(far, 2.6, "#5a2450");
    }

    // the thickness of the shell shows along the break
    private static void Rim(Drawing art, Shape line, double inward)
    {
        // Dark under pale, both moved into the half being drawn: 1.6 is down for the lower shell,
        // -1.6 is up for the upper one.
        using (art.Place(0, inward)) art.Line(line, 4.6, "#5a2450");
        using (art.Place(0, inward)) art.Line(line, 2.2, "#fff3dc");
    }

    private static void Eye(Drawing art, double x, double y, int side, Color iris)
    {
        art.Dab(Oval(x, y, 12, 13), "#fff8fa");
        art.Dab(Oval(x - side * .6, y + .5, 9.6, 11.4), Blend.Down((0, iris.Shaded(.7)), (.6, iris), (1, iris.Sunlit(.6))));
        art.Dab(Oval(x - side * .6, y, 4.8, 6), "#2a0f30");
        art.Dab(Oval(x - 3.6, y - 4, 3.8, 4.2) + Oval(x + 3.6, y + 5, 1.9), White);
    }

    // the chain bursts in the middle when both locks are off
    private static void Locks(Drawing art)
    {
        using (art.Group("chain-left", pivot: (-48, -50)))
            for (var i = -6; i <= 0; i++) Link(i);
        using (art.Group("chain-right", pivot: (48, -50)))
            for (var i = 1; i <= 6; i++) Link(i);
        HeartLock(art, "lock-1", -21, -38);
        HeartLock(art, "lock-2", 21, -38);

        void Link(int i)
        {
            // Thirteen links span the turns -86 to 86. The cosine is 1 at the front, where a link
            // is 6.6 wide and hangs 10 lower, and .07 at the ends, where Max holds the width at
            // 2.6.
            var turn = i * 86.0 / 6;
            (double front, (double x, double y)) = (Cos(turn * PI / 180), On(turn, -52));
            using (art.Place(x, y + 10 * front, Sin(turn * PI / 180) * -30))
                art.Cord(Oval(0, 0, Max(2.6, 6.6 * front), i % 2 == 0 ? 4.4 : 2.2), 2.3, "#ffe9b8", 5.2, "#7a3f4c");
        }
    }

    private static void HeartLock(Drawing art, string name, double x, double y)
    {
        using Drawing.Scope _ = art.Group(name, pivot: (x, y - 2));
        art.Cord($"M{x - 5} {y + 8}V{y + 1}Q{x - 5} {y - 5} {x} {y - 5}Q{x + 5} {y - 5} {x + 5} {y + 1}V{y + 8}", 2.8, "#e6d8f2", 6, "#5a3a78");
        art.Form(Heart(x, y + 16, 14), Gold, 2.8, "#8a3a2a", Glint($"M{x - 12} {y + 14}Q{x - 12} {y + 6} {x - 5} {y + 6}", 3, .95, 1, "#fffbe0"),
            Shade(Oval(x + 6, y + 24, 9, 8), .55, 3, "#d9603a"));
        art.Dab(Oval(x, y + 14, 3.2) + $"M{x - 1.4} {y + 15}H{x + 1.4}L{x + 2.6} {y + 22}H{x - 2.6}Z", "#6b2f5c");
    }

    private static void Painted(Drawing art, Shell shell)
    {
        art.Dab(Body, shell.Dress.Paint);
        using (art.Inside(Body))
        {
            shell.Pattern(art);
            art.Add(Shade(Oval(44, -40, 26, 62), .42, 11, shell.Dress.Shade));
            art.Add(Shade(Oval(6, 2, 50, 14), .35, 8, shell.Dress.Shade));
            art.Add(Gloss(Oval(-23, -84, 8, 18), .75, 5, White));
            art.Add(Glint("M-42 -34Q-36 -8 -12 -2", 4, .5, 2.5, "#ffd9bd"));
        }
        art.Line("M-17 -108C-25 -99 -30 -89 -32 -79", 5, White, .92);
        // The hair's outline gives way to the dress's between .3 and .6 of the way from -110 to
        // -20, thus from y -83 to -56. It is drawn outside the clip, so the line keeps its full
        // width.
        art.Line(Body, 3, Blend.Between(0, -110, 0, -20, (.3, shell.Hair.Outline), (.6, shell.Dress.Outline)));
    }
}
