/*
 * Paints an undersea scene onto the Drawing handed to each override: backdrops, a strip of seabed
 * with things buried in it, the space above and below, and single objects drawn about an origin of
 * their own. Within a method the shapes go on from back to front, so the order of the calls
 * decides what hides what. Shells, corals, kelp and bubbles come from private helpers that take a
 * foot or centre point. Places and sizes come from fixed lists, from arithmetic on a loop index or
 * from dice, and the class keeps no state that changes between calls.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Coral gardens round a sunken palace, with sun from above.</summary>
sealed class UnderTheSea() : Act("under-the-sea")
{
    /// <summary>
    /// Shared by the buried stars, the fish's fins, the crab, the side corals and the star on the
    /// marble block, so a new colour here shows on them all.
    /// </summary>
    private static readonly Material coral = new("#ff8d8a") { Shade = "#a82a6c", Outline = "#a03a62" };
    private static readonly Material pearl = new("#fff0f6") { Shade = "#a878c8", Outline = "#8f62a8" };
    /// <summary>
    /// Read by both Far and Above, whose shapes lie along the same slanted edges. Far shifts a ray
    /// by Lean over the 600 units from -60 to 540 and widens it from 1 to 2.1 times Width. Above
    /// carries those lines on: at 60 the shift is 120/600 = .2 Lean and the width 1.22, at -510 it
    /// is -.75 Lean and about .18. Change the factors in one method and the edges no longer line up
    /// with the other.
    /// </summary>
    private static readonly (int X, int Width, int Lean, double Strength)[] rays = [(120, 70, 160, .3), (330, 110, 190, .4), (620, 50, 150, .3), (800, 100, 180, .36), (1080, 76, 170, .32)];

    protected override void Far(Drawing art)
    {
        art.Air((0, "#7fe6e4"), (.2, "#3fc0da"), (.5, "#2f93cc"), (.8, "#3f6cb8"), (1, "#4a4fa0"));
        foreach ((int x, int width, int lean, double strength) in rays)
            foreach (var at in Landscape.Across(x, 420))
                art.Dab($"M{at} -60H{at + width}L{at + width * 2.1 + lean} 540H{at + lean}Z", Blend.Down((0, "#f0fff8".Veil(strength * 1.8)), (1, "#c8fff4".Veil(0))), blur: 12);
        art.Hill(450, [(26, 2, 0), (14, 3, 1.3)], "#4fa6d0", "#4278be", 200);
        var palace = new Castle(art, haze: .5);
        // The towers go up in list order and the egg-shaped one follows, so it stands in front
        // wherever they overlap.
        foreach ((int x, int foot, int width, int height, string? roof) in new[] { (470, 486, 24, 104, "#6fb8f0"), (640, 486, 26, 128, "#a08cf0"), (700, 490, 20, 80, "#6fb8f0"), (420, 490, 18, 60, "#a08cf0") }) palace.RoundTower(x, foot, width, height, roof);
        palace.EggTower(555, 490, 60, 134, "#8ad8e8", Castle.Eggshell.Zigzag);
        // Laid over the finished palace but before the fish, so it tints the walls and leaves the
        // fish their full colour.
        art.SoftAcross(560, 420, 260, 190, "#3f9ccc", .42);
        // fish in the distance
        foreach ((int x, int y, double size) in new[] { (180, 250, 1), (220, 276, .8), (246, 240, .7), (900, 190, 1), (938, 214, .8), (966, 182, .9), (1010, 206, .7), (1180, 320, .8) })
            using (art.Place(x, y, scale: size)) art.Dab("M-15 0Q-2 -12 12 -1L22 -9Q19 0 22 9L12 1Q-2 12 -15 0Z", "#2f6cae", .55);
        // Comes last in this layer because the palace feet, at 486 to 490, lie close to its height
        // of 494 and should sink behind it.
        art.Hill(494, [(12, 1, 2), (10, 4, 0)], "#4a8cc8", "#4560ac", 180);
    }

    protected override void Middle(Drawing art)
    {
        art.Hill(520, [(10, 1, 0), (7, 3, 1)], "#5f92cc", "#4a62b0", 150, "#a8d8f0");
        // The 110 given to Across is more than a coral's reach: 64 units plus half the stroke of
        // 15, times the largest size of 1.2, is about 86. Raise it along with a larger size.
        foreach ((int x, double size, string? color) in new[] { (110, 1.1, "#c878c8"), (400, .9, "#f08aa8"), (700, 1.2, "#a884e0"), (980, 1, "#f0909c"), (1200, .85, "#7f9cec") })
            foreach (var at in Landscape.Across(x, 110)) Branches(art, at, 528, size, color);
        // Kelp and bubbles are drawn once, at the x given, without Across. A leaf can reach 12 +
        // 30 = 42 units to the side of that x.
        foreach ((int x, int height) in new[] { (230, 250), (262, 190), (560, 220), (600, 160), (850, 260), (884, 200), (1090, 210), (1120, 150) }) Kelp(art, x, 536, height);
        foreach ((int x, int y, int size) in new[] { (300, 210, 10), (316, 176, 6), (760, 260, 9), (744, 224, 5), (1040, 160, 8), (60, 320, 7) }) Bubble(art, x, y, size);
    }

    protected override void Near(Drawing art)
    {
        var dice = new Dice(6);
        for (var x = 20; x < TILE; x += 106)
            foreach (var at in Landscape.Across(x, 80))
            {
                // seen through water: what lies in her way has the strong colours
                Color color = ((Color)new[] { "#e87aa8", "#8f7ae0", "#f0a07a", "#4fb8b8" }[x / 106 % 4]).Mix("#4a7cc8", .42);
                // Size, colour and shape all depend on x and not on at, so copies of one plant
                // stay identical. As x is 20 + 106k, x / 106 is k and x % 5 is k % 5: the scale
                // runs 1, 1.07 up to 1.28, while shapes repeat after three plants and colours
                // after four.
                using (art.Place(at, 594, scale: 1 + x % 5 * .07))
                    if (x / 106 % 3 == 0)
                    {
                        // Nine fingers fan out from the foot. The tip height -62 + 2i² makes a
                        // dome: -62 in the middle, -30 at both ends.
                        for (var i = -4; i <= 4; i++)
                            art.Line($"M{i * 7} 4Q{i * 10} -34 {i * 14 + 4} {-62 + i * i * 2}", 9, Blend.Between(0, -64, 0, 10, (0, color.Sunlit(.6)), (.4, color), (1, color.Shaded(.35))));
                    }
                    else if (x / 106 % 3 == 1)
                        art.Dab(Blob((-46, 8), (-48, -30), (-22, -56), (14, -54), (44, -34), (48, 6)), Blend.Round(.32, .22, .85, (0, color.Sunlit(.55)), (.5, color), (1, color.Shaded(.4))));
                    else
                        for (var i = 0; i < 5; i++)
                        {
                            // The remainder gives 0, 7, 14, 21 and 28, so the tops climb from -34
                            // to -62. Tubes are 22 wide but only 20 apart, so neighbours overlap
                            // by 2 and leave no gap.
                            double left = -40 + i * 20, top = -34 - (i * 37 % 30);
                            art.Dab(Box(left - 11, top, 22, 60, 11), Blend.Slant(0, 0, 1, .6, (0, color.Sunlit(.5)), (.5, color), (1, color.Shaded(.35))));
                            art.Dab(Oval(left, top + 8, 7, 4), color.Shaded(.6));
                        }
            }
        // Painted after the plants, which stand at 594, so that their feet fade into the ground.
        // It starts fully clear at 590 to avoid a hard edge.
        art.Dab($"M0 590H{TILE}V722H0Z", Blend.Down((0, "#4a5cac".Veil(0)), (.25, "#5a58a8"), (1, "#4a4494")));
    }

    /// <summary>
    /// The dice passed in are rolled in a fixed sequence by the scatter, the sand edge, the grains
    /// and the plants on top. An extra roll anywhere shifts the results of those that follow.
    /// </summary>
    protected override void Soil(Drawing art, int number, Dice dice)
    {
        art.Dab($"M-20 0H{CHUNK + 20}V200H-20Z", Blend.Between(0, 0, 0, 180, (0, "#d99a94"), (.45, "#a8719c"), (1, "#6a5298")));
        for (var i = 0; i < 10; i++)
        {
            // Slots are 74 apart and each item strays at most 14, so the centres of two neighbours
            // stay at least 46 apart.
            double x = 56 + i * 74 + dice.Between(-14, 14), y = dice.Between(74, 122);
            // One roll picks the kind: 0 is a starfish, 1 a shell, anything else a pebble. The
            // branches then use different numbers of rolls, so the kind also affects what comes
            // later.
            switch (dice.Between(0, 4))
            {
                case 0: art.Form(Star(x, y, 19, .48, 5, .4, dice.Between(0, 70)), coral, 2.2, Gloss(Oval(x - 4, y - 6, 4, 3), .8, 1)); break;
                case 1: Shell(art, x, y + 12, .62, dice.Pick(Apricot, Lilac, pearl)); break;
                default:
                    var size = dice.Between(12, 24);
                    art.Form(Oval(x, y, size, size * .66), new("#c490b4") { Shade = "#5a3a8c" }, 2, "#7a4a8c", Shade(Oval(x + size * .5, y + size * .4, size * .8, size * .5), .5, 4), Glint($"M{x - size * .6} {y - size * .2}Q{x - size * .2} {y - size * .5} {x + size * .3} {y - size * .45}", 3, .7, 1));
                    break;
            }
        }
        // Only strips 3 and 4 hold a chest, at x 330 tilted by -9 and at x 440 tilted by 7. It is
        // painted after the scatter and so covers any pebble in its place.
        if (number is 3 or 4)
            using (art.Place(number * 110, 122, number == 3 ? -9 : 7))
            {
                // buried treasure
                art.Form("M-44 -26C-44 -50 -26 -58 0 -58C26 -58 44 -50 44 -26Z", Honey, 2.8, Shade(Oval(34, -36, 16, 20), .45, 6), Glint("M-34 -38Q-26 -52 -4 -53", 4));
                art.Form(Box(-46, -28, 92, 34, 5), Honey, 2.8, Crease("M-46 4H46", 8));
                foreach (var x in new[] { -30, 22 }) art.Form(Box(x, -56, 9, 62, 3), Gold, 2.2);
                // Runs from -30 to -22 and hides the seam where the lid ends at -26 and the box
                // begins at -28.
                art.GoldBar(-48, -30, 96, 8, 2.2);
                art.Form(Heart(0, -22, 9), Raspberry, 2.2);
            }
        // Has Dice of its own, so its rolls do not disturb the shared sequence. It must come
        // before the sand, which then covers its upper part.
        art.Dab(Fringe(-4, 30, new Dice(number), 8, 22, 60), "#5f3a84", .4);
        art.Form(Fringe(-14, 24, dice, 6, 22, 58), new("#ffe2ae") { Paint = Blend.Between(0, -14, 0, 48, (0, "#fff4cc"), (.4, "#ffdfae"), (1, "#eaa886")) }, 2.6, "#a8607c",
            Dab($"M-20 -14H{CHUNK + 20}V5H-20Z", "#fffbe4", .6), Line(Ripples(), 2.6, "#e8b088", .7));
        for (var i = 0; i < 26; i++) art.Dab(Oval(dice.Between(20, 780), dice.Between(-8, 26), dice.Between(1.4, 2.6)), dice.Pick<Color>("#d08a7c", "#ffffff"), .7);
        for (var i = 0; i < number + 1; i++)
        {
            // Splits 680 units into number + 1 slots, the .0 keeping the fraction: strip 0 has one
            // slot, strip 3 has four of 170. The stray of up to 90 exceeds a slot from number 7 on
            // (680 / 8 = 85), where neighbours may swap places.
            var x = 70 + i * 680.0 / (number + 1) + dice.Between(0, 90);
            if (i % 2 == 0) Shell(art, x, -4, .7, dice.Pick(Apricot, Lilac, pearl));
            else
                foreach ((int lean, int height, string? color) in new[] { (-10, 30, "#4fc0a8"), (8, 40, "#3aa89c"), (20, 24, "#4fc0a8") })
                    art.Line($"M{x + lean * .4} -5Q{x + lean * 1.4} {-height * .5} {x + lean} {-height}", 6, color, .8);
        }

        Shape Ripples()
        {
            // Nine waves of 56 units start 84 apart, the last ending at 768. The remainder
            // scatters their heights between 4 and 16: 4, 9, 14, 5 and so on.
            Shape lines = "";
            for (var i = 0; i < 9; i++) lines += $"M{40 + i * 84} {4 + i * 5 % 14}q14 -6 28 0t28 0";
            return lines;
        }
    }

    /// <summary>A round fish.</summary>
    protected override void Flyer(Drawing art)
    {
        Material scales = new("#ffc24c") { Shade = "#d0562c" };
        // Tail and back fin come before the body so that it covers their roots; the side fin comes
        // after it and lies on top.
        art.Form("M26 0L58 -26Q50 0 58 26Z", coral, 2.8, Line("M34 0L52 -14M34 0L52 14", 2.6, "#a82a6c", .5));
        art.Form("M-10 -26Q4 -52 24 -42Q20 -28 18 -18Z", coral, 2.8);
        art.Form(Blob((-42, 0), (-8, -32), (34, 0), (-8, 32)), scales, 3, Line("M-6 -34Q10 0 -6 34M14 -26Q26 0 14 26", 8, "#fff6dc", .85), Shade(Oval(0, 26, 40, 14), .4, 6), Gloss(Oval(-14, -18, 13, 5)));
        art.Form("M-2 6Q14 2 20 14Q8 24 -4 16Z", coral, 2.4);
        art.Dab(Oval(-25, -6, 7), White);
        // Set a little left of the white, so the fish looks the way it faces.
        art.Dab(Oval(-26.5, -5, 4.4), "#2c1440");
        art.Dab(Oval(-28, -7, 1.6), White);
        art.Line("M-38 8Q-32 12 -27 8", 2.6, "#8a2a4c");
    }

    /// <summary>Bubbles.</summary>
    protected override void Floater(Drawing art)
    {
        foreach ((double x, double y, double size) in new[] { (-12.0, 10.0, 30.0), (28, -16, 20), (-20, -38, 12), (34, 30, 9), (6, -52, 7) }) Bubble(art, x, y, size);
    }

    protected override void Above(Drawing art)
    {
        // Ends in the colour with which the air in Far begins, so change the two together. The
        // band runs on to 4, past the end of the blend, to overlap the join.
        art.Dab($"M0 {-ABOVE}H{TILE}V4H0Z", Blend.Between(0, -ABOVE, 0, 0, (0, "#d8fff4"), (.4, "#a8f4ec"), (1, "#7fe6e4")));
        // the rays of the far layer meet up here
        foreach ((int x, int width, int lean, double strength) in rays)
            foreach (var at in Landscape.Across(x, 420))
                art.Dab($"M{at - lean * .75} -510H{at + width * .18 - lean * .75}L{at + width * 1.22 + lean * .2} 60H{at + lean * .2}Z", Blend.Between(0, -510, 0, 0, (0, White.Veil(0)), (1, "#f0fff8".Veil(strength * 1.6))), blur: 12);
        Strew(5, 9, -860, -60, (x, y, dice) => Bubble(art, x, y, dice.Between(8, 26.0)));
    }

    protected override void Below(Drawing art)
    {
        // Begins with the colour in which the blend in Soil ends, so the earth carries on without
        // a step.
        art.Dab($"M0 0H{TILE}V{BELOW}H0Z", Blend.Between(0, 0, 0, BELOW, (0, "#6a5298"), (1, "#35306c")));
        Strew(9, 16, 50, BELOW - 50, (x, y, dice) =>
        {
            if (dice.Between(0, 3) == 0) Shell(art, x, y + 14, .8, new Material("#a884b8") { Shade = "#5a3a8c" });
            else art.Form(Oval(x, y, dice.Between(16, 32), dice.Between(12, 20)), new("#8a6cac") { Shade = "#4a2f7c" }, 2, "#523a80");
        });
    }

    protected override void Air(Drawing art, int number) => Bubble(art, 0, 0, number == 1 ? 15 : 11);

    protected override void Low(Drawing art)
    {
        art.ContactShadow(8, 4, 72, 10);
        art.Form("M-62 -34C-66 -80 -30 -104 0 -104C32 -104 66 -80 62 -34Q0 -52 -62 -34Z", Lilac, 3.2,
            Line("M0 -34V-104M-22 -34L-30 -98M22 -34L30 -98M-42 -30L-54 -82M42 -30L54 -82", 4, "#6a3fae", .5), Shade(Oval(52, -54, 30, 44), .45, 8), Gloss(Oval(-34, -82, 12, 9)));
        // The dark inside goes over the back shell, then the pearl, then the front shell, whose
        // wavy rim overlaps the pearl's lower edge.
        art.Dab("M-58 -34Q0 -58 58 -34Q40 -14 0 -14Q-40 -14 -58 -34Z", "#4a2478");
        art.Form(Oval(0, -36, 21), pearl, 2.8, Shade(Oval(9, -26, 16, 14), .4, 5), Gloss(Oval(-7, -44, 6, 5)));
        art.Form("M-66 -30Q-50 -10 -38 -24Q-26 -8 -13 -22Q0 -8 13 -22Q26 -8 38 -24Q50 -10 66 -30C66 -6 34 4 0 4C-34 4 -66 -6 -66 -30Z", Lilac, 3.2, Crease("M-60 0H60", 10), Glint("M-56 -16Q-46 -6 -30 -4", 4));
    }

    protected override void High(Drawing art)
    {
        // three jellyfish whose arms reach down to her head
        foreach ((int x, int y, double size, Material? color) in new[] { (-70, -232, .82, new Material("#8fd8f0") { Shade = "#3a5fb8" }), (72, -240, .86, new Material("#c8a4f8") { Shade = "#6a3fae" }), (0, -236, 1.1, new Material("#ff9cc0") { Shade = "#a82a78" }) })
            using (art.Place(x, y, scale: size))
            {
                // Drawing happens inside a scaled scope, so the distance down to DUCK is divided
                // by size to come out right after scaling. All three jellyfish thus reach about
                // the same height whatever their size, which must not be zero.
                var length = (DUCK - y) / size;
                for (var i = -2; i <= 2; i++)
                {
                    // The middle arm stops 4 units short of DUCK and the outermost 22, in scaled
                    // units: for size 1.1 that is 4.4 and 24.2.
                    var end = length - Abs(i) * 9 - 4;
                    art.Cord($"M{i * 15} 6C{i * 15 - 12} {end * .35} {i * 15 + 12} {end * .65} {i * 15} {end}", i % 2 == 0 ? 8 : 5, i % 2 == 0 ? color.Color.Sunlit(.5) : color.Color, i % 2 == 0 ? 12.5 : 9.5, color.Color.Outline);
                }
                // Painted after the arms, whose roots at 6 lie just inside the hem at 8 and are
                // hidden by it.
                art.Form("M-52 8C-58 -44 -30 -68 0 -68C30 -68 58 -44 52 8Q42 20 34 8Q26 20 17 8Q8 20 0 8Q-8 20 -17 8Q-26 20 -34 8Q-42 20 -52 8Z", color, 3.2,
                    Shade(Oval(44, -10, 26, 44), .45, 9), Gloss(Oval(-24, -46, 12, 9)), Dab(Oval(8, -44, 5), White, .6), Dab(Oval(24, -28, 4), White, .6), Dab(Oval(-6, -26, 4), White, .5));
                art.Form(Crown(0, -58, 28, 19), Gold, 2.6, Glint("M-12 -66H10", 3));
            }
    }

    protected override void Wide(Drawing art)
    {
        art.ContactShadow(6, 5, 158, 12);
        foreach ((int x, int turn, Material? color) in new[] { (-104, -12, coral), (104, 12, coral) })
            using (art.Place(x, -12, turn))
                foreach ((int dx, int height) in new[] { (-24, 46), (24, 50), (0, 68) })
                    art.Cord($"M0 0Q{dx * .2} {-height * .5} {dx} {-height}M{dx * .5} {-height * .6}L{dx * .5 + 12} {-height * .95}", 13, color.Color, 19, color.Outline);
        // Listed from back to front: the middle tube comes last and stands before its neighbours.
        foreach ((int x, int height) in new[] { (-62, 56), (-32, 74), (62, 58), (34, 70), (0, 60) })
        {
            // Only -32 and 0 divide evenly by 4, so those two are orange. For -62 the remainder is
            // -2, which is not zero either, so it stays lilac.
            Material tube = x % 4 == 0 ? new("#ffc069") { Shade = "#c4552c" } : Lilac;
            art.Form(Box(x - 17, -height, 34, height + 2, 14, 4), tube, 3, Crease($"M{x + 13} {-height}V0", 9), Glint($"M{x - 9} {-height + 18}V-10", 4));
            art.Form(Oval(x, -height + 7, 15, 7), tube.Color.Shaded(.5), 2.4, tube.Outline);
        }
        // Covers the lower ends of tubes and corals, so it has to follow them.
        art.Form("M-140 2C-142 -20 -110 -28 -94 -14C-80 -30 -50 -28 -42 -14C-26 -28 2 -28 12 -14C30 -28 58 -28 66 -14C84 -28 128 -24 142 2Q0 12 -140 2Z", new("#4fc0a8") { Shade = "#1f5a8c" }, 3, Gloss(Oval(-100, -12, 16, 4)));
        Shell(art, 22, 2, .7, pearl);
    }

    protected override void Moving(Drawing art)
    {
        art.ContactShadow(2, 4, 70, 9);
        // Holds legs, body, eyes and mouth; the claws have groups of their own and do not belong
        // to this one. The legs come first so that the body hides where they join.
        using (art.Group("ride", pivot: (0, -10)))
        {
            foreach (var side in Sides)
                foreach ((int x, int y) in new[] { (54, -4), (62, -16), (58, -28) })
                    art.Cord($"M{side * 34} {y - 8}Q{side * (x + 4)} {y - 18} {side * x} {y + 4}", 7, coral.Color, 12, coral.Outline);
            art.Form("M-56 -36C-58 -72 -30 -84 0 -84C30 -84 58 -72 56 -36C54 -10 -54 -10 -56 -36Z", coral, 3.4, Shade("M-60 -26Q0 -4 60 -30V0H-60Z", .5, 8), Gloss(Oval(-26, -68, 13, 7)), Dab(Oval(22, -62, 6), White, .5), Dab(Oval(36, -48, 4), White, .5), Dab(Oval(14, -74, 3), White, .5));
            foreach (var x in new[] { -18, 18 })
            {
                art.Cord($"M{x} -74V-92", 6, coral.Color, 11, coral.Outline);
                art.Form(Oval(x, -98, 13), White, 3, coral.Outline);
                // The shift to the left is the same for both eyes and not mirrored, so they look
                // in one direction.
                art.Dab(Oval(x - 3, -97, 6.5, 8), Ink);
                art.Dab(Oval(x - 5, -101, 2.4), White);
            }
            art.Line("M-12 -42Q0 -34 12 -42", 3.4, coral.Outline);
            foreach (var side in Sides) art.Soft(side * 28, -46, 10, 7, "#ffe0a0", .8);
        }
        // Each claw needs its own group name, chosen by the sign of side, and a pivot close to
        // where its arm leaves the body.
        foreach (var side in Sides)
            using (art.Group(side < 0 ? "turn" : "turn-2", pivot: (side * 50, -50)))
            {
                art.Cord($"M{side * 46} -46Q{side * 68} -50 {side * 66} -72", 9, coral.Color, 14, coral.Outline);
                // The claw is mirrored through side, but the gloss sits at a plain -10, so the
                // light falls from the left on both.
                art.Form($"M{side * 66} -70C{side * 46} -84 {side * 48} -112 {side * 66} -118L{side * 66} -98L{side * 80} -114C{side * 90} -96 {side * 84} -74 {side * 66} -70Z", coral, 3, Gloss(Oval(side * 66 - 10, -92, 4, 7)));
            }
    }

    protected override void Top(Drawing art)
    {
        art.ContactShadow(6, 5, 180, 12);
        Material marble = new("#e8eef8") { Shade = "#5a62b0", Outline = "#5a5a9c" };
        art.Form(Box(-158, -94, 316, 96, 8), marble, 3.2, Crease("M-160 -8H160", 16), Crease("M-160 -30H160M-160 -52H160M-160 -72H160", 5, .35, 1.6), Glint("M-150 -62H150M-150 -40H150", 3, .7, 1), Shade(Oval(180, -30, 90, 80), .42, 26));
        // With a width of 20 the bars centre on -154, 0 and 154, and they stand out above and
        // below the block, which spans -94 to 2.
        foreach (var x in new[] { -164, -10, 144 }) art.GoldBar(x, -98, 20, 102, 2.6);
        Shell(art, -84, -16, 1.1, Apricot);
        art.Form(Star(72, -44, 25, .48, 5, .4, -80), coral, 2.6, Gloss(Oval(66, -54, 5, 4), .9, 1), Dab(Oval(72, -44, 3), White, .7), Dab(Oval(72, -56, 2.4), White, .7), Dab(Oval(84, -46, 2.4), White, .7), Dab(Oval(62, -42, 2.4), White, .7));
        // Each scallop moves 68 to the left and ends at the height it began, so five cover the 340
        // from 170 back to -170. A different count needs a different step, or the hem misses the
        // corner.
        art.Form($"M-170 -104H170V-94{Repeat(5, "c0 30 -34 30 -34 4c0 18 -34 18 -34 -4")}Z", new("#4fc0a8") { Shade = "#1f5a8c" }, 3, Shade("M-170 -74H170V-96H-170Z", .3, 5));
        art.Form(Box(-174, -116, 348, 24, 12), new("#ffe2ae") { Shade = "#b8607c", Outline = "#a8607c" }, 3, Glint("M-158 -110H150", 5, .9, 1.4), Crease("M-174 -94H174", 5));
    }

    /// <summary>
    /// The point x, y is the hinge at the bottom and the fan rises about 50 units above it, times
    /// size. That is why callers who bury a shell add 12 or 14 to y. The scope ends with the method
    /// and gives the caller back its own placement.
    /// </summary>
    private static void Shell(Drawing art, double x, double y, double size, Material color)
    {
        using Drawing.Scope _ = art.Place(x, y, scale: size);
        art.Form("M-9 0Q-36 -14 -30 -34Q-24 -46 -14 -42Q-8 -52 0 -48Q8 -52 14 -42Q24 -46 30 -34Q36 -14 9 0Z", color, 2.8, Line("M-4 -2L-16 -38M0 -2V-46M4 -2L16 -38", 2.6, color.Outline, .5), Gloss(Oval(-16, -32, 5, 5), .9, 1.4));
        // Comes after the fan to cover the lower ends of the ribs.
        art.Form(Box(-10, -5, 20, 9, 3), color, 2.4);
    }

    private static void Branches(Drawing art, double x, double y, double size, Color color)
    {
        using Drawing.Scope _ = art.Place(x, y, scale: size);
        // One blend spans the whole coral, so the twigs share a single light from the upper left.
        Paint paint = Blend.Between(-60, -120, 60, 10, (0, color.Sunlit(.45)), (.4, color.Mix("#4a84c4", .2)), (1, color.Mix("#4a58ac", .6)));
        art.Line("M0 6Q-4 -30 -2 -64Q0 -96 -16 -122M-3 -40Q-34 -52 -44 -92M-34 -62Q-54 -68 -62 -88M0 -30Q34 -40 40 -84M32 -56Q54 -62 64 -80M2 -70Q18 -86 16 -112", 15, paint);
    }

    private static void Kelp(Drawing art, double x, double y, double height)
    {
        Paint paint = Blend.Between(0, y - height, 0, y, (0, "#7fe0c0"), (.5, "#3fa8b0"), (1, "#3f70b4"));
        for (var up = 0.0; up < height; up += 22)
        {
            // The stem below uses the same sway, 12 * Sin(up / 34), so leaves grow out of it;
            // change both together. Whole steps of 22 make the index 0, 1, 2 and so on, which
            // sends leaves right and left by turns.
            double at = x + 12 * Sin(up / 34), side = (int)(up / 22) % 2 == 0 ? 1 : -1;
            art.Dab($"M{at} {y - up}Q{at + side * 14} {y - up - 30} {at + side * 30} {y - up - 26}Q{at + side * 20} {y - up - 4} {at} {y - up}Z", paint);
        }
        // A point every 20 units: height 150 gives eight, up to 140, above the last leaf at 132.
        // The divisor is 34.0 because whole numbers would drop the fraction and make the stem
        // jagged.
        art.Line(Curve([.. Enumerable.Range(0, (int)(height / 20) + 1).Select(i => (x + 12 * Sin(i * 20 / 34.0), y - i * 20.0))]), 7, paint);
    }

    private static void Bubble(Drawing art, double x, double y, double size)
    {
        art.Dab(Oval(x, y, size), Blend.Round(.4, .35, .7, (0, "#ffffff".Veil(.1)), (.8, "#d8fbff".Veil(.35)), (1, "#ffffff".Veil(.75))));
        // The highlight's far edge lies about .75 of the radius from the centre, so it stays
        // within the bubble at any size.
        art.Dab(Oval(x - size * .35, y - size * .35, size * .25), White, .9);
    }
}
