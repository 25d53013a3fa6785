/*
 * Draws a thought bubble, the small pictures that go with it and a set of emoji faces. Icon and
 * Emoji open a 60 by 60 sheet with (0, 0) near its middle and a group called "icon", then fill it:
 * Icon through a delegate, Emoji through Face. Face is also behind two of the icons; it paints the
 * head and leaves the look to Eye, called per side, and Lips, so eyes and mouths combine freely.
 * The bubble marks the spot for a picture as "at-icon".
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What floats over a head: the bubble, what somebody wants, and the faces they pull.</summary>
static class Thoughts
{
    private static readonly Color ink = "#6d2f5c";
    /// <summary>
    /// The eyelid in Eye is painted in a separate "#ffd27f", so a change of skin tone has to be
    /// carried over there by hand.
    /// </summary>
    private static readonly Material skin = new("#ffdf8f") { Shade = "#f08048", Outline = "#9a4e34", Dusk = .1, Sun = .5 };

    /// <summary>
    /// Redrawn on each read. The names happy, love and sleepy occur both as icon and as emoji; they
    /// don't collide because the two makers use different folders, so a name must be unique only
    /// within its own.
    /// </summary>
    public static Drawing[] All =>
    [
        Bubble(),
        Icon("hungry", Hungry), Icon("thirsty", Thirsty), Icon("sleepy", Sleepy), Icon("play", Play), Icon("love", Love), Icon("bored", Bored),
        Icon("dizzy", Dizzy), Icon("music", Music), Icon("idea", Idea),
        Icon("wand", WandSign), Icon("hatch", Hatch),
            Icon("heart", art => art.Form(Heart(0, 1, 22), new("#ff4f80") { Shade = "#8a0f5c" }, 3, Gloss(Oval(-9, -8, 6, 4.4), .95, 1.2))),
        Icon("happy", art => Face(art, Eyes.Arched, Mouth.Laugh)), Icon("picture", Picture), Icon("tidy", Tidy), Icon("lock", Lock), Icon("postcard", Postcard),
        Emoji("happy", Eyes.Open, Mouth.Smile), Emoji("laugh", Eyes.Arched, Mouth.Laugh), Emoji("love", Eyes.Hearts, Mouth.Open),
            Emoji("star", Eyes.Stars, Mouth.Open),
        Emoji("wink", Eyes.Wink, Mouth.Smile), Emoji("kiss", Eyes.Wink, Mouth.Kiss), Emoji("cheeky", Eyes.Open, Mouth.Tongue),
            Emoji("surprised", Eyes.Wide, Mouth.Round),
        Emoji("sad", Eyes.Worried, Mouth.Sad), Emoji("cry", Eyes.Tears, Mouth.SadOpen), Emoji("cross", Eyes.Cross, Mouth.Pout),
            Emoji("sleepy", Eyes.Closed, Mouth.Yawn),
    ];

    /// <summary>The icon sits on "at-icon"; the dots lead down to whoever thinks.</summary>
    private static Drawing Bubble()
    {
        var art = new Drawing("princesses/thoughts/bubble/bubble", 132, 138, "Thought bubble", left: -56, top: -130);
        Material mist = new("#fffdf8") { Shade = "#a88ae0", Outline = "#8f7cc4" };
        foreach ((string? name, int x, int y, int size) in new[] { ("dot-1", -40, -8, 6), ("dot-2", -28, -24, 9) })
            using (art.Group(name, pivot: (x, y))) art.Form(Oval(x, y, size), mist, 3, Shade(Oval(x + 3, y + 5, size, 4), .3, 1.6));
        using (art.Group("cloud", pivot: (-12, -46)))
        {
            (double X, double Y, double Size)[] balls = [(-22, -72, 26), (-12, -98, 24), (16, -102, 25), (42, -88, 25), (44, -62, 23), (18, -52, 25),
                (-8, -54, 22)];
            // The oval closes the hole that the balls leave in the middle: (12, -77), for one,
            // lies in none of them. The highest ball tops out at -127, and with 3 of outline the
            // cloud just touches the sheet's top at -130.
            Shape cloud = Oval(12, -76, 38, 30);
            foreach ((double x, double y, double size) in balls) cloud += Oval(x, y, size);
            using (art.Place(0, 4)) art.Dab(cloud, "#5b2350", .16, 3);
            // Outline before fill: the fill then covers the inner half of the 6 wide stroke, along
            // with anything it draws where balls overlap, and leaves a rim of 3 outside.
            art.Line(cloud, 6, mist.Outline);
            art.Dab(cloud, Blend.Between(0, -126, 20, -30, (0, White), (.6, "#fffaf4"), (1, "#eedcf5")));
            art.Line("M-38 -78C-40 -90 -34 -96 -28 -98", 4, White, .95);
        }
        // Close to the centre of the middle oval at (12, -76); icons are drawn around their own
        // origin, so they sit centred when placed here.
        art.Mark("at-icon", 12, -77);
        return art;
    }

    /// <summary>
    /// The delegate runs inside the open group, whose scope closes before the drawing is returned.
    /// It should keep within -30 to 30 on both axes. The name doubles as path and title.
    /// </summary>
    private static Drawing Icon(string name, Action<Drawing> draw)
    {
        var art = new Drawing($"princesses/thoughts/icon/{name}", 60, 60, name, left: -30, top: -30);
        using (art.Group("icon", pivot: (0, 0))) draw(art);
        return art;
    }

    /// <summary>
    /// The placement is a using declaration, so its tilt of -8 lasts to the end of the method and
    /// covers the whole card.
    /// </summary>
    private static void Postcard(Drawing art)
    {
        using Drawing.Scope _ = art.Place(0, 0, -8);
        art.Form(Box(-26, -18, 52, 37, 4), new("#fffaf0") { Outline = ink, Dusk = .14 }, 2.8);
        // The stops at .6 and .62 are nearly together, which turns the blend into a crisp horizon
        // between sky and grass instead of a slow fade.
        art.Dab(Box(-21, -13, 22, 27, 2), Blend.Down((0, "#8fd0f8"), (.6, "#d8f0ff"), (.62, "#8fd88a"), (1, "#6fc07a")));
        art.Form("M-15 8V-3L-10 -9L-5 -3V8Z", "#ff9dba", 1.6);
        art.Flat(Heart(15, -7, 6), "#ff5d92", 1.6, ink);
        art.Line("M6 5H21M6 12H17", 2.6, "#a88ac0");
    }

    // what somebody wants or feels

    private static void Hungry(Drawing art)
    {
        art.Form(Oval(0, 2, 17), new("#ffffff") { Shade = "#a08ad8", Outline = ink, Dusk = .14 }, 2.8);
        art.Form(Oval(0, 2, 11.5), new("#ffe3ec") { Outline = "#d99ab8", Dusk = .1 }, 1.8);
        art.Dab(Heart(0, 3, 7), "#ff5f8c");
        art.Cord("M-21 22V-2M-24.4 -22V-12Q-24.4 -4 -21 -4Q-17.6 -4 -17.6 -12V-22M-21 -22V-8", 2.6, "#f7b63a", 6, "#8a4a2a");
        art.Cord("M21.5 22V2", 2.8, "#f7b63a", 6.2, "#8a4a2a");
        art.Form(Oval(21.5, -11, 5.4, 9), Gold, 2.2);
    }

    private static void Thirsty(Drawing art)
    {
        Shape glass = "M-15 -14H13L9 23Q8.5 26 5.5 26H-7.5Q-10.5 26 -11 23Z";
        art.Cord("M-2 10L8 -24", 3, White, 7, "#a8305c");
        art.Dab(glass, "#f0fbff");
        // The water path is wider and deeper than the glass, so Inside cuts it to shape, and the
        // outline follows to cover the cut edge. The straw came before the glass, which hides its
        // lower part.
        using (art.Inside(glass)) art.Dab("M-20 -2Q-8 -7 0 -2T20 -2V30H-20Z", Blend.Down((0, "#7fd0ff"), (1, "#2f8fe8")));
        art.Line(glass, 3, "#2f5590");
        art.Line("M-9 2L-6.6 18", 3, White, .9);
        art.Form("M19 -26C13 -17 11 -13 12 -9C14 -4 24 -4 26 -9C27 -13 25 -17 19 -26Z", new("#6fc4ff") { Shade = "#1f4fb0" }, 2.6,
            Gloss(Oval(16.4, -11, 1.8, 2.6), .95, .4));
    }

    private static void Sleepy(Drawing art)
    {
        art.Moon(-3, 1, 23);
        art.Line("M-14 -1Q-10 3 -6 -1", 2.8, "#8a3f2c");
        art.Dab(Oval(-9, 7, 4, 2.8), "#ff8a6a", .7, .8);
        art.GoldStar(13, -8, 8, new("#a98af5") { Shade = "#4a2aa8" });
        art.GoldStar(18, 10, 6, new("#8fc4ff") { Shade = "#2f4fb0" });
    }

    private static void Play(Drawing art)
    {
        art.Form(Oval(0, 1, 23), "#fff2dc", 3, "#8a3a6c", Dab("M0 -24C-14 -16 -16 18 -2 25C-22 25 -28 8 -25 -4C-22 -18 -10 -24 0 -24Z", "#ff7f9f"),
            Dab("M1 -24C16 -18 17 18 0 25C18 26 28 10 25 -4C22 -18 10 -24 1 -24Z", "#43c1c4"), Shade(Oval(13, 16, 24, 15), .45, 6, "#5a1f7a"),
            Gloss(Oval(-9, -12, 8, 5), .9, 2));
        art.GoldStar(0, 2, 10);
    }

    private static void Love(Drawing art)
    {
        using (art.Place(9, -6, 10)) art.Form(Heart(0, 0, 14), new("#ff8fb0") { Shade = "#a0206c" }, 2.8, Gloss(Oval(-5, -6, 4, 3), .95, .8));
        using (art.Place(-6, 6, -9)) art.Form(Heart(0, 0, 18), new("#ff3f72") { Shade = "#7a0f54" }, 2.8, Gloss(Oval(-7, -7, 5, 3.6), .95, 1));
    }

    private static void Bored(Drawing art) => Face(art, Eyes.Half, Mouth.Flat);

    private static void Dizzy(Drawing art)
    {
        // A spiral of 22 points: each step turns 44 degrees and moves .86 outwards, from radius 2
        // to about 20. A full turn takes some 8.2 steps and gains 7, so the 4.6 wide purple keeps
        // 2.4 between its windings.
        var whirl = new (double, double)[22];
        for (var i = 0; i < whirl.Length; i++) whirl[i] = Around(0, 3, 2 + i * .86, i * 44);
        art.Cord(Curve(whirl), 4.6, "#a98af5", 9, "#4a2a94");
        art.GoldStar(-18, -17, 8);
        art.GoldStar(3, -22, 6, new("#ff9fc0") { Shade = "#a0206c" });
        art.GoldStar(20, -14, 7.4);
    }

    private static void Music(Drawing art)
    {
        Material note = new("#8f6cf0") { Shade = "#2f1488" };
        art.Cord("M-11 15V-15L14 -21V9", 4.8, note, 10, note.Outline);
        art.Form("M-13 -17L16 -24V-13L-13 -6Z", note, 2.6);
        // Each head sits 5 to the left of its stem, at x -11 and 14, and is painted after it to
        // hide the stem's foot.
        foreach ((int x, int y) in new[] { (-16, 16), (9, 10) })
            art.Form(Oval(x, y, 8.4, 7), note, 2.8, Gloss(Oval(x - 2.4, y - 2.4, 2.4, 1.8), .95, .5));
        art.Dab(Heart(21, -2, 5) + Oval(-22, -10, 2.4) + Oval(23, 18, 2.4), "#ff6f9c");
    }

    private static void Idea(Drawing art)
    {
        art.Line("M0 -27V-25M-22 -17L-20.4 -15.4M22 -17L20.4 -15.4M-26 2H-24M26 2H24", 4.4, "#ffae2b");
        art.Form("M-8 12C-8 6 -16 3 -16 -5C-16 -24 16 -24 16 -5C16 3 8 6 8 12Z", new("#ffe66a") { Shade = "#e0702c", Outline = "#94502c" }, 2.8,
            Gloss(Oval(-6, -11, 4, 4.6), .95, 1.2));
        art.Dab(Heart(1, -3, 6), "#ff7f5c");
        art.Form(Box(-8, 12, 16, 12, 5), new("#b8a5e4") { Shade = "#4a2a8a" }, 2.8, Line("M-10 17.6H10", 2, "#5a3a94"));
    }

    private static void WandSign(Drawing art)
    {
        art.Cord("M-3 4L-17 22", 5.4, "#fff6ea", 10.6, "#7a3f8c");
        art.Line("M-7 9L-16 20.6", 5, "#ff7fb0", 1, 0, "1 7");
        art.GoldStar(5, -6, 20);
        art.Dab(Heart(5, -5, 6), "#ff5f94");
        art.Dab(Star(-17, -15, 6, .36, 4, .1) + Star(20, 18, 6, .36, 4, .1), "#ff9fd0");
    }

    private static void Hatch(Drawing art)
    {
        art.Form(Egg(0, -26, 40, 51), new("#ffc3da") { Shade = "#b0508c" }, 3, Dab("M-24 8Q0 16 24 8V30H-24Z", "#ff94b8"),
            Line("M-24 8Q0 16 24 8", 3, "#ffe9a8"), Gloss(Oval(-8, -12, 4, 7), .9, 1.5));
        art.Line("M-2 -24L5 -14L-3 -6L6 1L16 -6M-3 -6L-13 0", 3, "#6a2450");
        art.Line("M-25 -17L-21 -13M25 -17L21 -13M-27 -2H-23.5M27 -2H23.5", 3.4, "#ffae2b");
    }

    private static void Picture(Drawing art)
    {
        art.Form(Box(-25, -20, 50, 41, 5), Gold, 2.8, Glint("M-20 -17H18", 2.6, .9, .8));
        art.Form(Box(-19, -14, 38, 29, 2.5), new("#d5f0ff") { Outline = "#94502c", Sun = 0, Dusk = 0 }, 2,
            Dab("M-20 9Q-6 0 4 8T22 5V20H-20Z", "#8fd070"), Dab(Oval(-10, -6, 4.4), "#ffc23a"));
        art.Dab(Heart(7, -1, 7), "#ff5f8c");
    }

    private static void Tidy(Drawing art)
    {
        art.Cord("M15 -24L-2 2", 4.4, "#f0b068", 9.4, "#7a3f34");
        art.Form("M-9 -3L7 7C6 16 0 25 -8 27C-12 22 -24 18 -25 14C-21 6 -16 -1 -9 -3Z", new("#ffd25a") { Shade = "#d0602c", Outline = "#8a4a2a" },
            2.8, Line("M-6 4L-18 17M-1 7L-8 24M-3 5L-13 21", 2.2, "#c8702c", .8));
        art.Line("M-8 -1L6 8", 4.4, "#ff6f9c");
        art.Dab(Star(16, 10, 8, .36, 4, .1) + Star(-18, -14, 7, .36, 4, .1) + Star(22, -5, 4.4, .36, 4, .1), "#8f74ee");
    }

    private static void Lock(Drawing art)
    {
        // The shackle's ends stop at y -3, and the heart body, painted next, hides them.
        art.Cord("M-9 -3V-11C-9 -25 9 -25 9 -11V-3", 5, "#d9c8ea", 10.6, "#5a3a78");
        art.Form(Heart(0, 8, 22), Gold, 3, "#8a3a2a", Glint("M-19 4Q-18 -7 -8 -7", 4, .95, 1.2, "#fffbe0"),
            Shade(Oval(9, 20, 14, 10), .55, 4, "#d9603a"));
        art.Dab(Oval(0, 5, 4.6) + "M-2 6H2L3.8 17H-3.8Z", "#6b2f5c");
    }

    // faces: big low eyes, a small mouth, rosy cheeks and always the crown

    private enum Eyes { Open, Arched, Hearts, Stars, Wink, Wide, Worried, Tears, Cross, Closed, Half }
    /// <summary>
    /// A new value needs a case in Lips, or the face gets no mouth and no error; a new value in
    /// Eyes falls through to the round open eye.
    /// </summary>
    private enum Mouth { Smile, Laugh, Open, Kiss, Tongue, Round, Sad, SadOpen, Pout, Yawn, Flat }

    /// <summary>
    /// The sheet starts one unit higher than an icon's and spans y -31 to 29. The group keeps the
    /// name "icon", so an emoji can be handled like an icon.
    /// </summary>
    private static Drawing Emoji(string name, Eyes eyes, Mouth mouth)
    {
        var art = new Drawing($"princesses/thoughts/emoji/{name}", 60, 60, name, left: -30, top: -31);
        using (art.Group("icon", pivot: (0, 0))) Face(art, eyes, mouth);
        return art;
    }

    private static void Face(Drawing art, Eyes eyes, Mouth mouth)
    {
        art.Form("M0 -18C16 -18 25 -7 25 5C25 18 14 26 0 26C-14 26 -25 18 -25 5C-25 -7 -16 -18 0 -18Z", skin, 2.8, Shade(Oval(12, 22, 22, 9), .4, 5),
            Gloss(Oval(-12, -8, 8, 4), .9, 2.4, "#fffdf0"));
        art.Form(Crown(0, -11, 31, 17, 2), new("#ff8fb4") { Shade = "#a0206c" }, 2.6, Glint("M-11 -14H10", 2.4, .8, .6));
        art.Dab(Oval(0, -15, 2.8), "#ffe27a");
        art.Dab(Oval(-17, 13, 5, 3.6) + Oval(17, 13, 5, 3.6), "#ff7a6a", .65, 1.2);
        foreach (var side in Sides) Eye(art, side * 10.5, 5, side, eyes);
        Lips(art, mouth);
    }

    /// <summary>
    /// The looks that replace the whole eye return from the switch; the others go on to the round
    /// eye and add to it. Wink matches only for a positive side, so the other eye falls through and
    /// stays open.
    /// </summary>
    private static void Eye(Drawing art, double x, double y, int side, Eyes look)
    {
        switch (look)
        {
            // A quadratic curve rises only half way to its control point: with y 5 the ends lie at
            // 8, the control at -3 and the top of the arch at 2.5.
            case Eyes.Arched: art.Line($"M{x - 6} {y + 3}Q{x} {y - 8} {x + 6} {y + 3}", 3.4, ink); return;
            case Eyes.Closed: art.Line($"M{x - 6} {y}Q{x} {y + 6} {x + 6} {y}M{x + side * 6} {y}l{side * 2.4} -1.6", 3.2, ink); return;
            case Eyes.Wink when side > 0: art.Line($"M{x - 6} {y + 1}Q{x} {y - 6} {x + 6} {y + 1}", 3.4, ink); return;
            case Eyes.Hearts: art.Form(Heart(x, y, 9), new("#ff3f6c") { Shade = "#8a0f4c" }, 2,
                Gloss(Oval(x - 3, y - 3.4, 2.2, 1.7), .95, .3)); return;
        }
        var size = look == Eyes.Wide ? 1.15 : 1;
        art.Dab(Oval(x, y, 7.2 * size, 9 * size), ink);
        art.Dab(Oval(x, y + 2.6, 5 * size, 5.4 * size), Blend.Down((0, ink), (1, "#b070d8")));
        if (look == Eyes.Stars) art.Dab(Star(x, y, 6.4, .5), "#ffe86a");
        else art.Dab(Oval(x - 2.2, y - 3.4, 2.9 * size, 3.3 * size) + Oval(x + 2.4, y + 4, 1.5 * size), White);
        if (look == Eyes.Half)
        {
            // The lid is clipped to an oval a little larger than the eye, 8.4 by 10.2 against 7.2
            // by 9, so no dark rim peeps out above. The box ends at y - 14 + 13.4 = y - .6, just
            // where the next stroke draws the lid's edge.
            using (art.Inside(Oval(x, y, 8.4, 10.2))) art.Dab(Box(x - 10, y - 14, 20, 13.4, 0), "#ffd27f");
            art.Line($"M{x - 7.6} {y - .6}H{x + 7.6}", 2.8, ink);
        }
        else art.Line($"M{x + side * 6.4} {y - 4}l{side * 2.6} -2", 2.4, ink);
        // Raises the inner end of the brow: for side 1 it runs from y - 14.6 near the nose to y -
        // 11.4 outside, and side -1 mirrors that.
        if (look is Eyes.Worried or Eyes.Tears) art.Line($"M{x - 5} {y - 13 - side * 1.6}L{x + 5} {y - 13 + side * 1.6}", 2.6, ink);
        // The opposite slant: the end near the nose sits 5 lower than the outer one.
        if (look == Eyes.Cross) art.Line($"M{x - side * 7} {y - 7}L{x + side * 6} {y - 12}", 3.4, ink);
        if (look == Eyes.Tears)
            art.Form($"M{x + side * 5} {y + 6}C{x + side * 9} {y + 13} {x + side * 9} {y + 19} {x + side * 5} {y + 19}" +
                $"C{x + side * 1} {y + 19} {x + side * 2} {y + 13} {x + side * 5} {y + 6}Z",
                new("#8fdcff") { Shade = "#2f6fd0" }, 1.8);
    }

    private static void Lips(Drawing art, Mouth mouth)
    {
        switch (mouth)
        {
            case Mouth.Smile: art.Line("M-5 16Q0 21 5 16", 3, ink); break;
            case Mouth.Laugh: Open("M-8 14H8C8 23 -8 23 -8 14Z", 20); break;
            case Mouth.Open: Open("M-6 15H6C6 22 -6 22 -6 15Z", 20); break;
            case Mouth.Kiss:
                art.Line("M-1 14Q4 15.4 0 17.4Q4 19.4 -1 21", 2.8, "#d0305c");
                art.Form(Heart(19, 17, 7), new("#ff4f80") { Shade = "#8a0f5c" }, 2);
                break;
            case Mouth.Tongue:
                art.Line("M-6 15Q0 19 6 15", 3, ink);
                art.Form("M-1 17.4H6C7 25 -1 26 -1 17.4Z", new("#ff7f9c") { Shade = "#b0305c" }, 2);
                break;
            case Mouth.Round: Open(Oval(0, 18.4, 4, 5), 22); break;
            case Mouth.Sad: art.Line("M-5 20Q0 14.6 5 20", 3, ink); break;
            case Mouth.SadOpen: Open("M-7 22C-7 13 7 13 7 22Q0 20 -7 22Z", 24); break;
            case Mouth.Pout: art.Line("M-5 19L-2 16.6L1 19L5 16.4", 3, ink); break;
            case Mouth.Yawn: Open(Oval(0, 18.4, 5, 4.4), 22); break;
            case Mouth.Flat: art.Line("M-5 18H5", 3, ink); break;
        }

        // The tongue's centre lies 1.4 below the number passed in. For Laugh 20 gives 21.4, and
        // with a half height of 3 its top is at 18.4, above the mouth's lowest point at 20.75.
        void Open(Shape lips, double tongue) => art.Form(lips, new("#94284c") { Sun = 0, Outline = ink }, 2.4,
            Dab(Oval(0, tongue + 1.4, 5, 3), "#ff8fa4"));
    }
}
