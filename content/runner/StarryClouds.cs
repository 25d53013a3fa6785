/*
 * Paints a night above the clouds for a runner: the layers of sky, the ground with the strips
 * above and below it, and the things that fly, float or stand in the way. The overridden methods
 * add shapes to the Drawing they are given, except Sights, which makes its own. Shared materials
 * keep cloud, star and storm alike wherever they turn up, and Sulk puts the same cross face on the
 * storm clouds and the rolling stone. Neighbouring pieces join unseen because their colours and
 * edges agree, so these have to be changed in pairs.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>A way over the clouds, when the moon is up and the horizon still glows.</summary>
sealed class StarryClouds() : Act("starry-clouds")
{
    private static readonly Material fluff = new("#fff2f8") { Shade = "#a488dc", Outline = "#8a6cc0", Dusk = .2 };
    private static readonly Material star = new("#ffd257") { Shade = "#d0602c", Light = "#fffbe0" };
    /// <summary>Of what hurts: it is dull, while all that glows may be picked up.</summary>
    private static readonly Material storm = new("#8a80cc") { Shade = "#33246e", Light = "#e0dcff", Outline = "#3a2a74" }, rain = new("#a8c4ee") { Shade = "#4a5ab0", Outline = "#3a3a86" };

    protected override void Far(Drawing art)
    {
        art.Air((0, "#2f2a7c"), (.25, "#5a44a8"), (.45, "#9a68c8"), (.6, "#e892c0"), (.74, "#ffc4b4"));
        // One dice serves both loops in turn, so an extra throw in the first would shift all the
        // twinkles of the second.
        var dice = new Dice(30);
        for (var i = 0; i < 90; i++) art.Dab(Oval(dice.Between(4, 1276), dice.Between(4, 330), dice.Between(1, 2.8)), "#fff6d8", dice.Between(.4, 1));
        for (var i = 0; i < 14; i++) art.Twinkle(dice.Between(20, 1260), dice.Between(20, 280), dice.Between(6, 12), "#fff3c0");
        // a ring of bows far away
        foreach ((int reach, string? color) in new[] { (214, "#ff9cb4"), (200, "#ffc48a"), (186, "#fff0a8"), (172, "#a8f0cc"), (158, "#9cc8ff") })
            art.Line($"M{330 - reach} 470A{reach} {reach} 0 0 1 {330 + reach} 470", 14.5, color, .42);
        art.Bank(470, 50, 110, 7, "#d8a8e0", "#c888c8", "#ffe4ec", .4);
        new Castle(art, haze: .3).Draw(650, 452, .42);
        art.Bank(500, 40, 80, 15, "#ecb4dc", "#c490d4", "#fff2ee", .25);
    }

    /// <summary>Goes along with her, as moons do. 0,0 is its middle.</summary>
    protected override IEnumerable<Drawing> Sights
    {
        // An iterator: the moon is painted when someone enumerates, and again for each new
        // enumeration.
        get
        {
            var art = new Drawing("runner/starry-clouds/moon", 480, 480, left: -240, top: -240);
            art.Soft(0, 0, 240, 240, "#ffe9b8", .55);
            art.Dab(Oval(0, 0, 74), Blend.Round(.35, .3, .8, (0, "#fffdf0"), (.6, "#fff0b8"), (1, "#f5b89a")));
            foreach ((int x, int y, int size) in new[] { (-22, -20, 12), (22, 26, 16), (30, -30, 8), (-16, 34, 7) }) art.Dab(Oval(x, y, size, size * .85), "#e8a890", .35);
            yield return art;
        }
    }

    protected override void Middle(Drawing art)
    {
        foreach ((int x, int y, double size) in new[] { (170, 260, .8), (560, 180, .6), (1010, 300, .9) })
        {
            // Strings and stars first, then the cloud over their upper ends. Offsets and lengths
            // scale with the cloud: at 560, 180 and .6 the first string hangs at 530 down to
            // 219.6, and its star sits at 226.8.
            foreach ((int dx, int length) in new[] { (-50, 66), (0, 96), (46, 58) })
            {
                art.Line($"M{x + dx * size} {y}V{y + length * size}", 2.4, "#ffe9b8", .8);
                art.Dab(Star(x + dx * size, y + (length + 12) * size, 15 * size), Blend.Round(.35, .3, .8, (0, "#fffbe0"), (1, "#ffc04a")));
            }
            art.Cloud(x, y, size, "#fff0f6", "#c49ae4");
        }
        art.Bank(556, 40, 84, 11, "#e0b8f0", "#a880d8", "#fff4fa", .35);
    }

    protected override void Near(Drawing art)
    {
        art.Bank(598, 30, 56, 4, "#cfb4f6", "#8a6cd0", "#fff2ff", .35);
        var dice = new Dice(2);
        for (var i = 0; i < 16; i++)
        {
            // The throws for a star happen before the inner loop, so that it looks the same at
            // each place where it is painted.
            double x = 30 + i * 80 + dice.Between(-20, 20), y = dice.Between(556, 600);
            double size = dice.Between(8, 13), turn = dice.Between(-110, -70);
            foreach (var at in Landscape.Across(x, 30))
            {
                art.Soft(at, y, 26, 26, "#fff0a8", .7);
                art.Dab(Star(at, y, size, turn: turn), Blend.Round(.35, .3, .8, (0, "#fffbe0"), (1, "#ffb83a")));
            }
        }
    }

    protected override void Soil(Drawing art, int number, Dice dice)
    {
        // Runs 20 past the chunk on both sides, as rim and cushions do, so that neighbours overlap
        // and no gap shows.
        art.Dab($"M-20 0H{CHUNK + 20}V200H-20Z", Blend.Between(0, 0, 0, 180, (0, "#b8a0f0"), (.5, "#8f78dc"), (1, "#5f4cb4")));
        // balls melt into one bank; its ends are the same everywhere
        Paint under = Blend.Between(0, 30, 0, 180, (0, "#cdb8f8"), (.5, "#9c84e4"), (1, "#6a55bc"));
        for (var i = 0; i <= 10; i++)
        {
            double size = i is 0 or 10 ? 46 : dice.Between(34, 60), y = i is 0 or 10 ? 92 : dice.Between(76, 112);
            // This gradient is laid over the drawing's height from 30 to 180 and not over the
            // single ball, so overlapping balls blend into one mass. The second coat then rounds
            // them one by one.
            art.Dab(Oval(i * 80, y, size + 12), under);
            art.Dab(Oval(i * 80, y, size + 12), Blend.Round(.34, .24, .8, (0, "#f0e4ff".Veil(.75)), (.5, "#b8a0f0".Veil(.2)), (1, "#5a44b0".Veil(.45))));
        }
        for (var i = 0; i < 7; i++)
        {
            double x = 70 + i * 104 + dice.Between(-20, 20), y = dice.Between(76, 122);
            if (i % 2 == 0) art.Form(Star(x, y, dice.Between(11, 19), turn: dice.Between(-120, -60)), star, 2.3, Gloss(Oval(x - 4, y - 5, 3, 2.4), .9, .8));
            else art.Twinkle(x, y, dice.Between(6, 11), "#fff3c0", .9);
        }
        if (number == 3)
        {
            art.Glow(440, 96, 56, "#fff6c4", "#ffd98a", .6);
            art.Form("M446 62A34 34 0 1 0 470 112A28 28 0 0 1 446 62Z", star, 2.8, Gloss(Oval(420, 90, 5, 11)));
            art.Line("M418 104Q422 108 427 104M434 114Q439 118 444 114", 2.8, star.Outline);
        }
        // The lower edge goes from right to left. One repeat steps back 52 and then 48 and returns
        // to its height, so eight cover 800; a chunk of another length needs another count.
        Shape cushions = $"M-20 -14H{CHUNK + 20}V20H{CHUNK}{Repeat(8, "c0 34 -52 34 -52 6c-4 22 -44 22 -48 -6")}H-20Z";
        using (art.Place(0, 9)) art.Dab(cushions, "#4f3ca0", .3);
        art.Form(cushions, new("#fff4fa") { Paint = Blend.Between(0, -14, 0, 52, (0, "#ffffff"), (.45, "#fdeefc"), (1, "#cdaef4")) }, 2.8, "#8460c4", Shade($"M-20 9H{CHUNK + 20}V15H-20Z", .2, 4, "#a488dc"));
        // the gilded rim is the way
        art.Form(Box(-20, -14, CHUNK + 40, 12, 0), Gold with { Paint = Blend.Down((0, "#ffdc7a"), (.5, "#f7b63a"), (1, "#d9783a")) }, 2.4, Glint($"M-20 -10H{CHUNK + 20}", 3.4, .95, .8));
        // The puffs share 600 evenly: with number 3 they start from 110, 310 and 510 and move on
        // by up to 110. With 0 the loop does not run, so nothing is divided by it. Their flat base
        // at -12 lies within the rim, which goes from -14 to -2.
        for (var i = 0; i < number; i++)
        {
            var x = 110 + i * 600.0 / number + dice.Between(0, 110);
            art.Form($"M{x - 38} -12C{x - 44} -30 {x - 24} -38 {x - 14} -32C{x - 8} -48 {x + 18} -46 {x + 20} -32C{x + 38} -36 {x + 44} -20 {x + 36} -12Z", fluff, 2.4, Gloss(Oval(x - 6, -34, 9, 4)));
        }
    }

    /// <summary>A shooting star.</summary>
    protected override void Flyer(Drawing art)
    {
        // The tails fan out to the right and fade away by 62: they start at -8.4, 0 and 8.4 and
        // end at -40, -22 and -4. The star comes later and covers their beginnings.
        foreach ((double bend, string color) in new[] { (-12.0, "#ff9ec4"), (0, "#ffe27a"), (12, "#8fe0ec") })
            art.Line($"M-6 {bend * .7}Q28 {bend - 10} 62 {bend * 1.5 - 22}", 8, Blend.Between(0, 0, 62, 0, (0, color), (1, ((Color)color).Veil(0))));
        art.Glow(-16, 2, 48, "#fff6c4", "#ffd257", .7);
        using (art.Place(-16, 2, -10))
        {
            art.Form(Star(0, 0, 34, .54, 5, .36), star, 3, Shade(Oval(14, 16, 24, 18), .45, 6), Gloss(Oval(-9, -13, 6, 7)));
            art.Dab(Oval(-8, 0, 3.2), "#5c2a48");
            art.Dab(Oval(7, 0, 3.2), "#5c2a48");
            art.Line("M-5 7Q0 12 5 7", 2.6, "#5c2a48");
        }
    }

    /// <summary>A lantern on a little cloud.</summary>
    protected override void Floater(Drawing art)
    {
        art.Glow(0, 22, 46, "#fff3b0", "#ffd257", .8);
        art.Line("M0 -10V10", 3, "#8a6cc0");
        art.Form("M-17 10Q0 2 17 10Q23 26 15 42Q0 48 -15 42Q-23 26 -17 10Z", star, 2.8, Line("M-7 8Q-11 26 -6 44M7 8Q11 26 6 44", 2.6, "#d0602c", .5), Gloss(Oval(-9, 20, 3, 8)));
        // Last, so that the cloud covers the upper end of the string.
        Puff(art, -18, 1.9, fluff);
    }

    protected override void Above(Drawing art)
    {
        // The lower colour is the one Far's sky begins with at the top, so the two join unseen;
        // change both together. The strip goes 4 below 0 to overlap.
        art.Dab($"M0 {-ABOVE}H{TILE}V4H0Z", Blend.Between(0, -ABOVE, 0, 0, (0, "#1c1a58"), (1, "#2f2a7c")));
        Strew(5, 110, -ABOVE + 10, -20, (x, y, dice) => art.Dab(Oval(x, y, dice.Between(1.6, 3.6)), "#fff6d8", dice.Between(.4, 1)));
        Strew(6, 14, -ABOVE + 40, -40, (x, y, dice) => art.Twinkle(x, y, dice.Between(9, 18), "#fff3c0"));
        Strew(7, 3, -760, -200, (x, y, dice) => art.Cloud(x, y, dice.Between(.6, .9), "#d8c4f4", "#8a6cc8", .8));
    }

    protected override void Below(Drawing art)
    {
        // Starts with the colour in which Soil's background ends, so that this seam does not show
        // either.
        art.Dab($"M0 0H{TILE}V{BELOW}H0Z", Blend.Between(0, 0, 0, BELOW, (0, "#5f4cb4"), (1, "#332a80")));
        Strew(9, 14, 60, BELOW - 60, (x, y, dice) => art.Dab(Oval(x, y, dice.Between(60, 100)), Blend.Round(.34, .24, .8, (0, "#c8b0ff".Veil(.3)), (.6, "#8f78dc".Veil(.12)), (1, "#5a44b0".Veil(0)))));
        Strew(11, 9, 50, BELOW - 50, (x, y, dice) => art.Form(Star(x, y, dice.Between(12, 22), turn: dice.Between(-120, -60)), new Material("#d8a868") { Shade = "#8a4a7c" }, 2.3));
    }

    /// <summary>Star dust.</summary>
    protected override void Air(Drawing art, int number)
    {
        art.Dab(Oval(0, 0, 16), Blend.Round((0, "#fff6c4".Veil(.7)), (1, "#ffd98a".Veil(0))));
        if (number == 1) art.Twinkle(0, 0, 15, "#fffbe0");
        else art.Dab(Star(0, 0, 10), "#ffe28a");
    }

    /// <summary>A sulking little thundercloud.</summary>
    protected override void Low(Drawing art)
    {
        art.ContactShadow(8, 4, 66, 10);
        art.Form("M-52 2C-76 2 -78 -30 -56 -36C-62 -66 -34 -80 -16 -70C-6 -98 38 -96 44 -66C68 -68 78 -38 62 -26C76 -10 66 4 48 2Q0 10 -52 2Z", storm, 3.4,
            Shade("M-70 8H70V-18Q0 4 -70 -18Z", .45, 8), Shade(Oval(62, -30, 24, 34), .35, 8), Gloss(Oval(-34, -62, 13, 6)), Gloss(Oval(12, -80, 11, 5), .8));
        Sulk(art, -4, -34, 1);
    }

    /// <summary>
    /// Paints the face about x, y over whatever is already there, so the body has to come first.
    /// The scope lasts to the end of the method, and the numbers inside are relative to the face.
    /// </summary>
    private static void Sulk(Drawing art, double x, double y, double size)
    {
        using Drawing.Scope _ = art.Place(x, y, scale: size);
        foreach (var side in Sides)
        {
            art.Dab(Oval(side * 15, 1, 5.6, 7.4), "#2c1440");
            // The glints are shifted by -2 and 1.6 without regard to side, so both eyes catch the
            // light from the same direction and are not mirrored.
            art.Dab(Oval(side * 15 - 2, -2, 2.4) + Oval(side * 15 + 1.6, 4, 1.3), White);
            // The brow's inner end at -10 is lower than its outer end at -13, which makes the
            // frown. The mouth below bends up to a control point at 10 from ends at 15, so its
            // corners hang.
            art.Line($"M{side * 22} -13Q{side * 15} -14 {side * 9} -10", 3.6, "#2c1440");
            art.Dab(Oval(side * 28, 10, 9, 6), "#ff9cc8", .8, 1.6);
        }
        art.Line("M-5 15Q0 10 5 15", 3.6, "#2c1440");
    }

    /// <summary>It rains into her way.</summary>
    protected override void High(Drawing art)
    {
        // length is how far below the cloud's edge at -236 a drop is placed: the middle one is
        // centred at -156 and, with 22 * 1.2 below that, reaches down to about -130. This is the
        // lowest point of the picture.
        foreach ((int x, int length, double size) in new[] { (-80, 44, .9), (-42, 66, 1.1), (0, 80, 1.2), (42, 62, 1), (80, 46, .9) })
            using (art.Place(x, -236 + length, scale: size))
                art.Form("M0 -26Q16 -4 16 6A16 16 0 0 1 -16 6Q-16 -4 0 -26Z", rain, 2.8, Shade(Oval(9, 12, 10, 12), .4, 4), Gloss(Oval(-6, 4, 3, 5)));
        art.Form("M-108 -236C-132 -246 -126 -284 -98 -282C-92 -308 -54 -314 -42 -296C-28 -324 26 -324 36 -296C50 -312 92 -306 96 -280C126 -282 130 -246 108 -236Q90 -224 72 -236Q54 -222 36 -236Q18 -222 0 -236Q-18 -222 -36 -236Q-54 -222 -72 -236Q-90 -224 -108 -236Z",
            storm, 3.4, Shade("M-120 -232H120V-256Q0 -236 -120 -256Z", .45, 8), Shade(Oval(96, -262, 34, 40), .35, 9), Gloss(Oval(-66, -288, 22, 9)), Gloss(Oval(-8, -308, 18, 5), .8));
        Sulk(art, 0, -268, 1);
    }

    protected override void Wide(Drawing art)
    {
        art.ContactShadow(6, 5, 158, 12);
        foreach ((int x, int turn) in new[] { (-84, -14), (84, 14), (0, 0) })
            using (art.Place(x, -44, turn))
                art.Form("M-6 -52H20L10 -28H26L-10 18L-2 -14H-18Z", rain, 3, Glint("M-2 -46L-11 -20", 3.6));
        art.Form("M-136 2C-160 -4 -154 -42 -124 -38C-116 -62 -76 -62 -66 -44C-50 -70 -6 -70 4 -46C22 -70 64 -64 72 -42C94 -60 128 -50 126 -32C154 -34 158 -4 136 2Q0 10 -136 2Z", storm, 3.4,
            Shade("M-150 6H150V-18Q0 2 -150 -18Z", .5, 8), Gloss(Oval(-94, -44, 18, 6)), Gloss(Oval(-30, -54, 20, 5), .8), Gloss(Oval(40, -50, 16, 5), .7));
        foreach (var x in new[] { -88, 0, 88 }) Sulk(art, x, -22, .8);
    }

    /// <summary>A stone that fell off the moon and rolls along.</summary>
    protected override void Moving(Drawing art)
    {
        art.ContactShadow(0, 4, 50, 8);
        // The dust is only in ride, so it goes along with the stone but does not spin; stone,
        // craters and face are in turn as well. The shadow is in neither.
        using (art.Group("ride", pivot: (0, -56)))
        {
            foreach ((int x, int y, int size) in new[] { (62, -16, 13), (78, -30, 8), (74, -8, 7) }) art.Dab(Oval(x, y, size), "#d8d0ee", .75, 2);
            // The stone spans -58 to 52 across and -108 to 0 in height, so its middle is near -3,
            // -54; with the pivot about there it rolls without wobbling.
            using (art.Group("turn", pivot: (-4, -54)))
            {
                art.Form(Blob((-58, -54), (-48, -88), (-18, -108), (18, -106), (46, -84), (52, -48), (38, -16), (4, 0), (-30, -6), (-52, -26)), new("#b8b2cc") { Shade = "#4f437e", Light = "#f6f2ff", Outline = "#3a2a74" }, 3.4,
                    Shade(Oval(30, -24, 44, 36), .45, 11), Gloss(Oval(-30, -88, 13, 7)));
                foreach ((int x, int y, double size) in new[] { (24, -90, 11), (-42, -34, 7.5), (36, -34, 9), (-2, -12, 7) })
                {
                    art.Dab(Oval(x, y, size, size * .8), "#8a80a8", .85);
                    art.Dab(Oval(x + 1, y + size * .25, size * .8, size * .5), "#a89fc4");
                }
                Sulk(art, -8, -58, .95);
            }
        }
    }

    protected override void Top(Drawing art)
    {
        art.ContactShadow(6, 5, 180, 12);
        art.Form("M-150 2C-178 -6 -174 -46 -152 -50C-172 -70 -156 -104 -130 -102H130C158 -104 172 -70 152 -50C176 -46 178 -6 150 2Q110 14 76 0Q38 14 0 0Q-38 14 -76 0Q-110 14 -150 2Z", fluff, 3.2,
            Shade("M-170 8H170V-20Q0 4 -170 -20Z", .4, 9), Shade(Oval(156, -46, 44, 60), .35, 12), Dab(Oval(-84, -50, 44, 26), White, .8, 8), Dab(Oval(20, -44, 50, 24), White, .7, 8));
        foreach ((int x, int y, int size) in new[] { (-100, -40, 16), (-20, -30, 12), (70, -46, 18), (118, -24, 10) }) art.Form(Star(x, y, size, turn: -80), rain, 2.5, Gloss(Oval(x - size * .25, y - size * .3, 3, 2.4), .9, .8));
        // The board runs from -116 to -94 and so covers the cloud's flat top at -102; the jewels
        // sit at about its middle height.
        art.Form(Box(-172, -116, 344, 22, 11), Gold, 3, Glint("M-158 -110H150", 5, .95, 1.2), Crease("M-172 -96H172", 5));
        foreach (var x in new[] { -110, 0, 110 }) art.Jewel(x, -104, 8, "#ff7aa8");
    }
}
