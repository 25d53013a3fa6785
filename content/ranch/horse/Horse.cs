/*
 * Draws the body parts of a horse seen from the side and facing left. All gathers them: each
 * method opens a Drawing through the shared horse creature, giving it a path-like name and the
 * left, top, right and bottom of its box, then lays shapes on it from back to front. Parts named
 * side/ share one set of coordinates, in which y grows downward and the feet end just above zero,
 * so body, legs, head and ears meet where they are drawn. Parts named any/ are drawn around an
 * origin of their own instead.
 */
using static Animals.Dye;
using static DrawingKit.Kit;

namespace Animals;

/// <summary>The ponies of the ranch: round, with a large head, feathered hooves and room for a rider.</summary>
static class Horse
{
    /// <summary>
    /// Evaluated afresh on each read, so every read runs all the drawing methods again; keep the
    /// array if it is needed twice. It has to stay a property as long as it stands above the
    /// fields: static initialisers run in textual order, and a field initialised here would call
    /// Body while horse is still null.
    /// </summary>
    public static Drawing[] All =>
    [
        Body(), ForeLeg(), HindLeg(), FarLeg("fore", -80), FarLeg("hind", 148), Hoof(), Head(), Ear("near"), Ear("far"),
        .. Marks(), Nose(), .. Mouths(), .. Mud(), .. Food(), .. horse.Basics(30, 30, 210), .. Eyes.Of("horse", 34, 46, "coat", 15),
    ];

    private static readonly Creature horse = new("horse");
    private static readonly Material skin = Creature.Skin;
    private static readonly Color coat = Dyed("coat"), shade = Creature.Shade, line = Creature.Outline;

    private static Drawing Body()
    {
        var art = horse.Part("side/body/plain", -170, -520, 230, -90);
        // The outline starts at the top of the neck, runs down to the back, around the rump, along
        // the belly and up the chest. The shades overshoot it, reaching x 260 where the rump ends
        // near 208, so that their soft outer edge does not show as a pale rim inside the coat.
        art.Form(Blob((-130, -500), (-84, -488), (-50, -420), (-34, -352), (0, -306), (50, -287), (98, -289), (146, -298), (186, -280), (208, -234), (206, -184),
            (176, -138), (110, -114), (30, -106), (-40, -114), (-92, -136), (-126, -178), (-136, -232), (-130, -290), (-136, -340), (-160, -385), (-172, -440)), skin, 4.2,
            Shade(Blob((-150, -150), (-60, -136), (40, -132), (130, -140), (180, -180), (206, -250), (260, -250), (250, -80), (-150, -80)), .9, 14),
            Shade(Blob((-180, -400), (-120, -334), (-60, -346), (-30, -400), (-60, -540), (-190, -520)), .8, 16),
            Gloss(Blob((74, -278), (130, -285), (172, -264), (122, -264)), .85, 5), Gloss(Oval(-110, -236, 11, 34), .8, 6));
        return art;
    }

    /// <summary>
    /// The leg reaches up to -225 although the belly above it lies near -130, so it overlaps the
    /// body by almost a hundred units. Its foot is centred on x -80, the value All also gives the
    /// far fore leg; move both together.
    /// </summary>
    private static Drawing ForeLeg()
    {
        var art = horse.Part("side/fore/plain", -140, -240, -20, -10);
        Creature.Limb(art, Blob((-80, -225), (-40, -196), (-38, -150), (-47, -108), (-52, -72), (-46, -24), (-80, -16), (-113, -24), (-108, -72), (-110, -108), (-118, -150), (-118, -196)), -210, -130, skin, 4.2,
            Shade(Blob((-56, -120), (-30, -130), (-30, -10), (-90, -10), (-86, -36), (-66, -66)), .85, 8, shade));
        return art;
    }

    private static Drawing HindLeg()
    {
        var art = horse.Part("side/hind/plain", 60, -290, 220, -10);
        // The thigh begins at -276, high on the rump, and narrows to a foot centred on x 148,
        // which is also the x of the far hind leg. Its box and the heights passed to Limb have to
        // follow if the thigh is moved.
        Creature.Limb(art, Blob((134, -276), (180, -262), (200, -214), (200, -168), (186, -128), (180, -98), (176, -64), (181, -24), (148, -16), (115, -24), (120, -64), (116, -98), (98, -134), (82, -184), (90, -244)), -250, -130, skin, 4.2,
            Shade(Blob((164, -108), (200, -130), (196, -10), (124, -10), (146, -36), (158, -66)), .85, 8, shade));
        return art;
    }

    /// <summary>The legs on the far side begin behind the body.</summary>
    private static Drawing FarLeg(string name, double x)
    {
        // The box and all points are offsets from x, so one outline serves both far legs: -80
        // gives a box from -140 to -20, and 148 one from 88 to 208. The name goes only into the
        // path.
        var art = horse.Part($"side/{name}/far", x - 60, -220, x + 60, -10);
        // The top at -212 lies well above the belly, which hides it once the body is drawn over
        // the leg. The with expression makes a changed copy of skin, so the near parts keep their
        // own paint while this leg is painted in the shade colour.
        art.Form(Blob((x, -212), (x + 36, -190), (x + 38, -146), (x + 31, -104), (x + 27, -72), (x + 34, -24), (x, -16), (x - 34, -24), (x - 28, -72), (x - 31, -104), (x - 38, -146), (x - 36, -190)), skin with { Paint = shade }, 4.2,
            Shade(Blob((x - 60, -210), (x + 60, -210), (x + 60, -130), (x + 16, -110), (x + 20, -30), (x + 50, -10), (x - 20, -10), (x, -110), (x - 60, -120)), .45, 8, Dyed("coat-dark")));
        return art;
    }

    private static Drawing Hoof()
    {
        var art = horse.Part("any/hoof/plain", -56, -44, 56, 40);
        art.Form("M-33 -6L-43 22Q-45 30 -36 30H38Q47 30 44 22L34 -6Z", Coat("hoof"), 4, Glint("M-31 6L-36 20", 7, .9, 2), Crease("M-50 28H50", 8, .5, 3));
        // The tuft comes after the hoof because it has to cover the join: the hoof starts at -6,
        // while the scalloped lower edge of the tuft hangs down to 15.
        art.Form(Blob((-33, -30), (-12, -36), (12, -36), (33, -30), (44, -8), (40, 9), (27, 4), (15, 15), (1, 6), (-14, 15), (-27, 4), (-41, 8), (-45, -8)),
            Creature.Plain("sock"), 3.8,
            Shade(Blob((-20, 20), (10, 0), (30, -20), (60, -20), (50, 24)), .8, 5), Crease("M-14 -14L-17 -2M10 -14L12 -3", 3, .5, .6));
        return art;
    }

    private static Drawing Head()
    {
        var art = horse.Part("side/head/plain", -330, -590, -40, -300);
        // The touches are ordered: the nose colour goes over the muzzle first and its own shade
        // follows, or the colour would cover that shade. The nose patch starts at x -330, outside
        // the outline at -308, so that it fills the muzzle right to the edge.
        art.Form(Blob((-176, -566), (-118, -556), (-74, -516), (-55, -458), (-66, -402), (-102, -360), (-150, -338), (-206, -322), (-250, -316), (-288, -328), (-308, -358), (-304, -392), (-286, -418), (-278, -452), (-276, -500), (-238, -548)), skin, 4.2,
            Shade(Blob((-50, -560), (-30, -400), (-90, -320), (-200, -296), (-196, -330), (-124, -360), (-84, -408), (-72, -470)), .9, 10),
            Dab(Blob((-330, -390), (-292, -410), (-256, -412), (-222, -390), (-206, -352), (-214, -310), (-330, -300)), Dyed("nose"), 1, 7),
            Shade(Blob((-310, -322), (-250, -312), (-196, -322), (-200, -290), (-330, -290)), .8, 6, Dyed("nose-shade")),
            Gloss(Oval(-190, -546, 40, 9), .9, 5), Gloss(Oval(-276, -398, 16, 6), .8, 3, White));
        return art;
    }

    /// <summary>An ear grows out of the head: its foot has no outline.</summary>
    private static Drawing Ear(string side)
    {
        // Any side but near gets the far values. The width factor narrows the ear around x, while
        // slant moves the upper points sideways and leaves the foot in place. The near tip lies at
        // -108 + 4 + 12 = -92 and at height -530 - 106 = -636, inside a box that begins at -650.
        var (x, y, slant, width) = side == "near" ? (-108.0, -530.0, 12.0, 1.0) : (-212.0, -536.0, -6.0, .82);
        var art = horse.Part($"side/ear/{side}", x - 50, y - 120, x + 56, y + 20);
        Shape ear = Blob((x - 32 * width, y + 4), (x - 36 * width + slant * .2, y - 46), (x - 14 * width + slant, y - 90), (x + 4 + slant, y - 106), (x + 22 * width + slant, y - 76), (x + 31 * width + slant * .3, y - 36), (x + 22 * width, y + 10));
        // The fill is clear at the foot and reaches the full coat colour 24 units above y, so the
        // ear blends into the head without a seam.
        art.Dab(ear, Blend.Between(0, y + 12, 0, y - 24, (0, coat.Veil(0)), (1, coat)));
        // The inner ear and the shaded rim are kept within the ear's shape here; the outline has
        // to wait until this block has ended, or its outer half would be cut off.
        using (art.Inside(ear))
        {
            art.Dab(Blob((x - 14 * width, y), (x - 16 * width + slant * .4, y - 46), (x + 2 + slant * .9, y - 84), (x + 10 * width + slant * .6, y - 46), (x + 10 * width, y)),
                Blend.Between(0, y + 4, 0, y - 34, (0, Dyed("ear").Veil(0)), (1, Dyed("ear"))), 1, 2);
            art.Line(Curve((x + 22 * width + slant, y - 84), (x + 31 * width + slant * .3, y - 40), (x + 26 * width, y - 6)), 9, shade, .8, 3);
        }
        // The outline fades in between y - 18 and y - 44, higher up than the fill does, so no line
        // is seen where the ear meets the head.
        art.Line(ear, 4.2, Blend.Between(0, y - 18, 0, y - 44, (0, line.Veil(0)), (1, line)));
        return art;
    }

    /// <summary>What tells the kinds apart besides colour: speckles like an egg's, stars, hearts.</summary>
    private static IEnumerable<Drawing> Marks()
    {
        foreach (var kind in new[] { "speckles", "stars", "hearts" })
        {
            var art = horse.Part($"side/marks/{kind}", 60, -310, 220, -160);
            // One set of dice per kind, made outside the inner loop, so that the eight marks draw
            // successive values. Adding or moving a mark shifts the values of those after it.
            var dice = new Dice(kind);
            // All kinds share these places and sizes, and the kind picks shape and scale. Size 9
            // gives a star of 12.15, turned up to 20 degrees either way from -90, a heart of 9.45,
            // or a speckle 9 wide and between 7.2 and 9.9 high. Hearts take nothing from the dice.
            foreach (var (x, y, size) in new[] { (150.0, -262.0, 9.0), (178, -240, 7), (122, -250, 6), (166, -216, 8), (142, -228, 5), (186, -206, 5), (118, -272, 4.5), (162, -284, 5) })
                art.Dab(kind switch { "stars" => Star(x, y, size * 1.35, .5, turn: dice.Between(-110.0, -70.0)), "hearts" => Heart(x, y, size * 1.05), _ => Oval(x, y, size, size * dice.Between(.8, 1.1)) }, Dyed("marks"), .9);
            yield return art;
        }
    }

    private static Drawing Nose()
    {
        var nose = horse.Part("any/nose/plain", -34, -14, 34, 14);
        nose.Dab(Strokes.Brush((-17, -6), (-21, 0), (-15, 6), 4.6), Dyed("nose-dark"));
        nose.Dab(Strokes.Brush((16, -6), (21, 0), (14, 7), 5.4), Dyed("nose-dark"));
        return nose;
    }

    private static IEnumerable<Drawing> Mouths()
    {
        var ink = Dyed("nose-line");
        foreach (var mouth in new[] { "smile", "open", "o", "chew", "chew-side", "sleep" })
        {
            var art = horse.Part($"any/mouth/{mouth}", -50, -26, 50, 40);
            // These two are holes with a tongue and a filled shape; the others are single strokes
            // of ink. A smile has no case of its own below and comes from the default, as would a
            // misspelt name.
            if (mouth is "open" or "o")
            {
                Shape hole = mouth == "open" ? "M-26 -6Q2 4 30 -10Q30 22 4 26Q-20 26 -26 -6Z" : "M-12 2Q-12 -9 2 -9Q15 -9 15 4Q15 18 2 18Q-12 18 -12 2Z";
                // The path M0 0 only moves the pen and so draws nothing. It stands for the teeth
                // of the o mouth, which has none, and lets both mouths share one call.
                art.Form(hole, new("#8f2a4a") { Paint = "#8f2a4a", Outline = ink }, 3.6, Dab(Oval(mouth == "open" ? 6 : 2, mouth == "open" ? 24 : 18, 17, 11), "#ff8fa2"),
                    Dab(mouth == "open" ? "M-30 -12L34 -16L32 -4Q4 6 -26 0Z" : "M0 0", "#ffffff"));
            }
            else
                art.Line(mouth switch
                {
                    "chew" => "M-20 4Q-6 -4 4 2T26 -2", "chew-side" => "M-22 0Q-12 8 0 2T24 4", "sleep" => "M-12 2Q2 10 18 0", _ => "M-24 -3Q-4 12 22 -6M20 -11Q25 -6 24 0",
                }, 4.2, ink);
            yield return art;
        }
    }

    /// <summary>Splashes of mud, each on a bone of its own, so that they can shrink away one by one.</summary>
    private static IEnumerable<Drawing> Mud()
    {
        // One material for all the mud, so splashes, drops and drips match.
        var mud = new Material("#a8705c") { Shade = "#5f3048", Light = "#e8c0a4", Outline = "#6a3a4a", Paint = Blend.Slant(.2, 0, .8, 1, (0, "#c08a70"), (1, "#96604f")) };
        foreach (var (name, shape) in new (string, Shape)[]
        {
            ("splash", Blob((-40, -10), (-34, -30), (-10, -34), (6, -26), (28, -36), (44, -16), (38, 6), (44, 22), (30, 26), (20, 16), (14, 38), (2, 44), (-6, 22), (-20, 20), (-28, 32), (-38, 22), (-34, 6))),
            ("drops", Blob((-26, -8), (-12, -24), (12, -20), (28, -8), (24, 8), (16, 10), (12, 28), (4, 30), (0, 12), (-14, 14), (-26, 6))),
            ("spot", Blob((-16, -4), (-8, -14), (8, -13), (17, -2), (12, 11), (-4, 14), (-15, 8))),
        })
        {
            var art = horse.Part($"any/mud/{name}", -52, -46, 52, 52);
            art.Form(shape, mud, 3.6, Shade(Oval(20, 24, 34, 22), .5, 6), Gloss(Oval(-14, -16, 12, 6), .85, 2));
            // Two loose droplets at opposite corners belong to the splash alone. They are part of
            // the same drawing, so they shrink with it.
            if (name == "splash") { art.Form(Oval(-46, -32, 5), mud, 3); art.Form(Oval(48, 38, 4.4), mud, 3); }
            yield return art;
        }
        var drip = horse.Part("any/mud/drip", -12, -16, 12, 16);
        drip.Form("M0 -12C5 -4 9 0 9 5A9 9 0 0 1 -9 5C-9 0 -5 -4 0 -12Z", mud, 3, Gloss(Oval(-3, 3, 2, 3), .9, .6));
        yield return drip;
    }

    /// <summary>What the horse holds in its mouth, whole and bitten.</summary>
    private static IEnumerable<Drawing> Food()
    {
        var apple = new Material("#f2455c") { Shade = "#8a1640", Light = "#ffe0d0" };
        var cabbage = new Material("#9fdc7c") { Shade = "#2f8a5c", Light = "#f4ffd8" };
        var corn = new Material("#ffd24c") { Shade = "#c8702c", Light = "#fffbe0" };
        // Each round yields an apple, a cabbage and a corn cob, six drawings in all. The variable
        // art is given a new Drawing after each yield, so the one already handed out is not drawn
        // on again.
        foreach (var bitten in new[] { false, true })
        {
            var end = bitten ? "-bitten" : "";
            var art = horse.Part("any/food/apple" + end, -40, -44, 40, 40);
            Shape fruit = bitten ? "M6 -20C20 -28 32 -16 30 2C28 20 14 32 2 28C-6 26 -8 18 -4 14Q-12 10 -8 2Q-14 -6 -4 -12Q0 -18 6 -20Z"
                : "M0 -18C12 -28 32 -20 30 2C28 22 12 32 0 27C-12 32 -28 22 -30 2C-32 -20 -12 -28 0 -18Z";
            art.Cord("M0 -18Q2 -28 8 -32", 4, "#8a5a3c", 8, "#4b2146");
            art.Form("M6 -26Q16 -40 28 -34Q24 -22 6 -26Z", cabbage, 3);
            // The bite is taken from the left side, so the gloss moves to the right when bitten,
            // and a pale line follows the bitten edge as flesh. A change to the bite in fruit
            // needs the same change in that line. The whole apple gets the empty path M0 0.
            art.Form(fruit, apple, 3.6, Shade(Oval(18, 16, 22, 18), .5, 5), Gloss(bitten ? Oval(14, -10, 7, 4) : Oval(-12, -8, 8, 6), .95, 2), Line(bitten ? "M2 -18C-8 -12 -12 -6 -8 2Q-12 10 -4 14C-8 20 -4 26 4 28" : "M0 0", 9, "#fff4d8"));
            yield return art;

            art = horse.Part("any/food/cabbage" + end, -46, -42, 46, 42);
            // Only the whole cabbage has this outer layer; the bitten one shows just the paler
            // heart drawn next.
            if (!bitten) art.Form(Blob((-36, -6), (-30, -26), (-6, -34), (20, -30), (36, -12), (38, 10), (24, 28), (0, 34), (-26, 28), (-38, 12)), cabbage, 3.8, Shade(Oval(20, 20, 30, 20), .45, 6), Crease("M0 34C-6 10 -20 -8 -30 -10M0 34C4 8 18 -10 30 -10M0 34V-26", 3.4, .5, .6), Gloss(Oval(-16, -20, 10, 5), .9, 2));
            art.Form(Blob((-26, 4), (-16, -14), (4, -20), (24, -10), (34, 8), (26, 26), (4, 32), (-18, 24)), new("#c4f09c") { Shade = "#4f9a5c", Light = "#ffffff" }, 3.6, Crease("M4 32C4 14 10 0 20 -6M4 32C0 16 -8 6 -18 2", 3.4, .5, .6), Gloss(Oval(0, -8, 9, 4), .9, 2));
            yield return art;

            art = horse.Part("any/food/corn" + end, -60, -30, 60, 30);
            Shape cob = bitten ? Blob((4, -15), (30, -15), (46, 0), (30, 15), (4, 15), (-2, 8), (4, 2), (-4, -6)) : Blob((-40, 0), (-26, -14), (0, -17), (30, -15), (46, 0), (30, 15), (0, 17), (-26, 14));
            // Three rows crossed by seven upright lines, 10 apart from -32 to 28, mark the
            // kernels. The same grid serves the bitten cob, which begins near x -4 instead of -40.
            art.Form(cob, corn, 3.6, Crease($"M-50 -7H50M-50 3H50M-50 12H50{Repeat(1, "M-32 -20V20M-22 -20V20M-12 -20V20M-2 -20V20M8 -20V20M18 -20V20M28 -20V20")}", 2.2, .42, .3), Shade(Oval(6, 14, 46, 8), .5, 4), Gloss(Oval(bitten ? 20 : -8, -10, 14, 3), .9, 1.4));
            // The husk comes last, to cover the right end of the cob in both states.
            art.Form("M56 0C44 -18 24 -20 14 -14C26 -8 28 8 14 14C26 20 46 18 56 0Z", cabbage, 3.4, Glint("M20 -14Q36 -16 48 -6", 3));
            yield return art;
        }
    }
}
