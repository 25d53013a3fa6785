/*
 * Draws the things a horse can wear: saddles with stirrups, rugs, halters, shoes, and ornaments
 * for chest, back, head and tail. All joins the groups, and each group method yields finished
 * drawings whose boxes come from Part. Side items use the coordinates of the horse itself, so they
 * lie in place on it, while shoes are drawn around an origin of their own as the hoof is. An item
 * that covers two places is yielded as two drawings with the same last name. Blossom and Bow are
 * shared ornaments, drawn onto whatever drawing they are given.
 */
using static Animals.Dye;
using static DrawingKit.Kit;

namespace Animals;

/// <summary>What horses wear. An item has the same name in every place it covers: Saddle2 is a seat and a stirrup.</summary>
static class HorseItems
{
    /// <summary>
    /// The groups are iterators and do no work until they are spread into this array, which happens
    /// again on each read.
    /// </summary>
    public static Drawing[] All =>
    [
        .. Saddles(), .. Rugs(), .. Halters(), .. Shoes(), .. Accessories(), .. HeadAccessories(), .. TailAccessories(),
    ];

    private static readonly Material leather = new("#d98a52") { Shade = "#8a2f44", Light = "#ffe2b4" };
    /// <summary>
    /// Shared by the seat of the first saddle and the straps of the first halter, so a change here
    /// recolours both.
    /// </summary>
    private static readonly Material pink = new("#ff8fb4") { Shade = "#a82a68", Light = "#fff0f0" };
    private static readonly Material cloud = new("#ffffff") { Shade = "#a58ad8", Outline = "#8a70b8", Paint = "#ffffff" };

    /// <summary>
    /// Takes the four edges and turns them into the size and corner that Drawing wants: 30, -350,
    /// 180, -90 becomes 150 wide and 260 high, placed at (30, -350).
    /// </summary>
    private static Drawing Part(string name, double left, double top, double right, double bottom) =>
        new($"horse/parts/{name}", right - left, bottom - top, name, left, top);

    private static IEnumerable<Drawing> Saddles()
    {
        // Yields two drawings per round, the saddle and then its stirrup.
        for (var n = 1; n <= 4; n++)
        {
            // The colours are chosen once per round because strap is used twice, for the girth and
            // for the stirrup leather, which have to match. The fourth saddle is the default case.
            var (seat, flap, strap) = n switch
            {
                1 => (pink, new Material("#f7c46c") { Shade = "#b8503c" }, Cream),
                2 => (new Material("#b8683c") { Shade = "#6a2438", Light = "#ffd9a0" }, leather, new Material("#8a4a3a")),
                3 => (cloud, Sky, new Material("#ffb0cc") { Shade = "#a84a8a" }),
                _ => (new Material("#7a52c8") { Shade = "#3a1f7a", Light = "#e4d0ff" }, new("#a98aec") { Shade = "#5a34a0" }, Gold),
            };
            var art = Part($"side/saddle/Saddle{n}", 30, -350, 180, -90);
            // it follows the belly and goes on behind it
            Shape girth = "M62 -256C67 -200 67 -146 61 -110Q73 -108 86 -111C91 -146 91 -200 86 -256Z";
            // Drawn in the horse's own coordinates and before the flap, which then covers its
            // upper end. The shade at the bottom darkens it where it passes under the belly.
            art.Form(girth, strap, 3.2, Crease("M86 -240C93 -190 93 -146 87 -106", 8), Shade(Oval(74, -104, 22, 16), .7, 6), Glint("M69 -196C72 -170 72 -150 70 -132", 3.6));
            // behind the mane
            using (art.Place(46, -50.6, scale: .84))
            {
                Shape side = "M20 -290C10 -252 14 -216 34 -198C50 -186 80 -186 94 -200C110 -218 112 -254 104 -288Z";
                // The flap goes first, then its stitching and fringe, and the seat last, so that
                // the seat hides the flap's upper edge.
                art.Form(side, flap, 3.6, Shade(Oval(104, -220, 22, 50), .5, 8), Crease("M10 -262Q60 -250 116 -264", 12, .45, 5), Glint("M22 -268C18 -240 24 -216 38 -204", 5, .8, 2));
                art.Line("M26 -262C22 -236 28 -214 42 -204C56 -196 76 -196 88 -206C100 -220 103 -240 100 -262", 2.4, n == 3 ? "#ffffff" : "#fff0c8", stitches: "6 5");
                if (n == 2) foreach (var x in new[] { 30, 44, 58, 72, 86 }) art.Form($"M{x} -206L{x - 3} -172L{x + 5} -168L{x + 10} -206Z", leather, 2.8);

                if (n == 3)
                {
                    // The third saddle has a cloud for a seat. Its paint runs from white at the
                    // top to lilac below, at heights measured in the placed coordinates, so the
                    // blend has to move with the cushion.
                    var puff = new Material("#ffffff") { Shade = "#a58ad8", Outline = "#8a78c0", Paint = Blend.Between(0, -340, 0, -262, (0, "#ffffff"), (.55, "#fbf4ff"), (1, "#d9c8f4")) };
                    Shape cushion = Blob((-8, -296), (-4, -324), (18, -334), (34, -316), (48, -304), (62, -302), (78, -308), (90, -326), (112, -332), (126, -312), (124, -288), (104, -272), (82, -274), (62, -266), (40, -272), (20, -268), (2, -276));
                    art.Form(cushion, puff, 4, Gloss(Oval(12, -320, 12, 6), 1, 3), Gloss(Oval(104, -318, 11, 6), 1, 3), Crease("M22 -282Q34 -276 40 -286M66 -280Q76 -274 84 -284", 3.4, .5, 1));
                    // Three bands 6 units apart and 5 wide hang below the cloud as a rainbow, with
                    // a thin gap between them.
                    art.Line("M30 -262C36 -246 84 -246 92 -264", 5, "#ff9fc4"); art.Line("M32 -256C40 -240 82 -240 92 -258", 5, "#ffe08a"); art.Line("M34 -250C44 -234 80 -234 90 -252", 5, "#8fdccb");
                }
                else
                {
                    // The horn of the second saddle comes before the cushion, which covers its
                    // foot.
                    if (n == 2) art.Form("M2 -316C-2 -332 2 -342 12 -342Q22 -340 18 -328L22 -308Z", seat, 3.4, Glint("M8 -334L10 -320", 4));
                    Shape cushion = "M-6 -300C-10 -324 6 -336 22 -328C34 -320 36 -306 52 -302C70 -298 84 -302 94 -316C104 -332 128 -326 128 -304C128 -284 112 -272 92 -269C62 -264 24 -266 8 -275C-2 -281 -6 -290 -6 -300Z";
                    art.Form(cushion, seat, 4, Shade(Oval(116, -284, 26, 20), .55, 7), Crease("M-10 -276Q56 -254 120 -276", 11, .5, 4), Glint("M4 -306C4 -320 14 -324 20 -318C30 -308 36 -298 54 -294C74 -290 92 -296 102 -310", 6, .9, 2));
                    // The piping follows the lower edge of the cushion by hand; a new cushion
                    // shape needs a new path here.
                    art.Cord("M2 -280C12 -272 36 -268 58 -268C82 -268 104 -272 118 -284", 3.4, Gold, 7, Gold.Outline);
                    if (n == 4) foreach (var (x, y) in new[] { (24, -290.0), (58, -284), (92, -290) }) art.Dab(Star(x, y, 7), "#ffe08a");
                    if (n == 1) art.Jewel(58, -284, 8, "#6fb7f2");
                }
                if (n == 4) art.Form(Crown(114, -318, 26, 20, 2), Gold, 2.8, Glint("M106 -322H120", 3));
            }
            yield return art;

            var stirrup = Part($"side/stirrup/Saddle{n}", 70, -275, 140, -150);
            // The same placement as for the saddle, so the strap hangs from the right spot on the
            // flap. Change both together.
            using (stirrup.Place(46, -50.6, scale: .84))
            {
                stirrup.Form("M55 -254H67L66 -172H57Z", strap, 3, Glint("M59 -250V-180", 3), Crease("M67 -250V-170", 4, .5, 2));
                Shape bow = "M61 -178C44 -174 40 -152 38 -134H84C82 -152 78 -174 61 -178Z";
                // Cutting the inner shape out of the outer one leaves a ring to see through. It is
                // drawn after the strap and covers its lower end, since the strap reaches -172 and
                // the ring begins at -178.
                stirrup.Form(bow.Without("M61 -167C53 -163 50 -152 49 -144H73C72 -152 69 -163 61 -167Z"), Gold, 3, Glint("M43 -138C45 -156 50 -168 60 -172", 4));
            }
            yield return stirrup;
        }
    }

    private static IEnumerable<Drawing> Rugs()
    {
        // One outline for all three rugs. It is used again below for the border, which therefore
        // follows any change to it.
        Shape edge = "M-12 -300C30 -284 90 -286 150 -300C182 -294 200 -272 206 -240C210 -206 208 -176 200 -156C186 -142 172 -150 158 -146C140 -140 126 -148 110 -144C92 -138 76 -146 60 -142C42 -138 26 -146 8 -142C-10 -138 -24 -146 -40 -146C-50 -180 -48 -224 -36 -258C-30 -274 -22 -290 -12 -300Z";
        for (var n = 1; n <= 3; n++)
        {
            var art = Part($"side/rug/StableRug{n}", -150, -320, 230, -120);
            var cloth = n switch
            {
                1 => new Material("#9db4ff") { Shade = "#5a3fa8", Light = "#f2f4ff" },
                2 => new Material("#ffd9e4") { Shade = "#b8548a" },
                _ => new Material("#e8487c") { Shade = "#8a1f5c", Light = "#ffd0dc" },
            };
            // The patterns are made larger than the rug and rely on being touches of its Form. In
            // the first, each repeat draws a slanted line and moves back to 30 units right of its
            // start; twelve lines each way cross into diamonds, with stars over them.
            Touch[] pattern = n switch
            {
                1 => [Crease($"M-160 -330{Repeat(12, "l130 190m-100 -190")}M-60 -140{Repeat(12, "l130 -190m-100 190")}", 2.6, .32, .4), .. Scatter(7, (x, y) => Dab(Star(x, y, 11), "#ffe9a8"))],
                2 => [.. Patches()],
                _ => [.. Scatter(9, (x, y) => Dab(Heart(x, y, 9), "#ffc4d4")), Line("M-60 -168Q70 -150 220 -172", 5, "#ffe08a", .9)],
            };
            // Order matters: the pattern first, then a border 24 wide, then one 17 wide on top of
            // it, which leaves 3.5 units of the darker colour along its inner side. Shade and
            // gloss come last so that they fall on the border too.
            art.Form(edge, cloth, 4, [.. pattern, Line(edge, 24, n == 1 ? Gold : n == 2 ? Teal : Gold), Line(edge, 17, n == 2 ? "#a8ead6" : "#fff0d8"),
                Shade(Blob((150, -310), (230, -300), (230, -120), (120, -120), (176, -190)), .5, 14), Crease("M-50 -148Q70 -128 210 -156", 14, .45, 6),
                Gloss(Oval(118, -276, 50, 10), .6, 6), Glint("M-30 -250C-38 -220 -40 -190 -36 -166", 5, .8, 2)]);
            if (n == 1) { art.Form(Crown(160, -178, 44, 30, 3), Gold, 3, Glint("M144 -182H172", 4)); art.Dab(Heart(160, -188, 4.6), "#ff5d92"); }
            // the strap across the chest
            art.Form("M-40 -232C-70 -226 -100 -224 -134 -226L-132 -206C-100 -204 -70 -206 -42 -210Z", n == 2 ? Teal : Gold, 3.2, Glint("M-126 -220Q-80 -218 -44 -226", 3.6));
            art.Knob(-66, -217, 7);
            yield return art;
        }

        // Places 28 motifs in four rows of seven, with every second row shifted by half a column
        // and each motif moved by up to 3 units. Row 1, column 2 lies around (66, -242). The dice
        // give x before y, so drawing another value in between would move all the motifs that
        // follow.
        static IEnumerable<Touch> Scatter(int seed, Func<double, double, Touch> draw)
        {
            var dice = new Dice(seed);
            for (var row = 0; row < 4; row++)
                for (var column = 0; column < 7; column++)
                    yield return draw(-34 + column * 40 + row % 2 * 20 + dice.Between(-3.0, 3.0), -276 + row * 34 + dice.Between(-3.0, 3.0));
        }

        // Lays 40 squares of 36 by 38 from (-60, -320) to (228, -130), which covers the whole
        // outline of the rug.
        static IEnumerable<Touch> Patches()
        {
            Color[] colors = ["#ffb0cc", "#ffe3a0", "#a8ead6", "#a9c8ff", "#d9bcff"];
            for (var row = 0; row < 5; row++)
                for (var column = 0; column < 8; column++)
                {
                    double x = -60 + column * 36, y = -320 + row * 38;
                    // Moving on two colours per row keeps equal colours from touching along a
                    // side. Row 2, column 3 gets (3 + 4) % 5 = 2, the third colour, and a star,
                    // since 3 + 2 is odd. The motif is yielded after its square so that it lies on
                    // it.
                    yield return Dab(Box(x, y, 36, 38, 0), colors[(column + row * 2) % 5]);
                    yield return (column + row) % 2 == 0 ? Dab(Heart(x + 18, y + 18, 7), "#ffffff", .85) : Dab(Star(x + 18, y + 19, 8), "#ffffff", .85);
                }
            yield return Line($"M-60 -320{Repeat(8, "v220m36 -220")}M-60 -320{Repeat(6, "h300m-300 38")}", 2.4, "#ffffff", .7, stitches: "5 4");
        }
    }

    private static IEnumerable<Drawing> Halters()
    {
        // Both straps pass close to (-222, -357), where they join. The ring, or a flower on the
        // second halter, is placed there to cover the join.
        const string NOSE = "M-292 -404C-268 -396 -238 -380 -222 -356C-214 -344 -212 -334 -214 -322", CHEEK = "M-224 -362C-180 -374 -124 -372 -96 -420C-82 -460 -84 -510 -100 -552";
        for (var n = 1; n <= 3; n++)
        {
            var art = Part($"side/halter/Halter{n}", -320, -580, -60, -300);
            if (n == 2)
            {
                art.Cord(CHEEK, 6, "#6fc07a", 12, "#2f7a58");
                art.Cord(NOSE, 6, "#6fc07a", 12, "#2f7a58");
                // The flowers are set by hand along the two stems, so they have to be moved if
                // either path changes.
                foreach (var (x, y, color) in new[] { (-276, -400.0, "#ff9fc4"), (-244, -380, "#fff0a8"), (-222, -352, "#c4a4f4"), (-178, -374, "#fff4f0"), (-130, -376, "#ff9fc4"), (-98, -420, "#a9c8ff"), (-84, -470, "#fff0a8"), (-88, -520, "#ff9fc4") })
                    Blossom(art, x, y, 12, color);
            }
            else
            {
                var strap = n == 1 ? pink : Gold;
                // The outer width is 6 more than the inner one on both straps, which leaves 3
                // units of outline on each side. The lines that follow trace the same paths a
                // little higher up, as a highlight.
                art.Cord(CHEEK, 9, strap, 15, strap.Outline);
                art.Cord(NOSE, 10, strap, 16, strap.Outline);
                art.Line("M-226 -365C-180 -378 -128 -378 -101 -420C-88 -460 -88 -506 -102 -540", 2.6, strap.Light, .8);
                art.Line("M-288 -407C-264 -399 -238 -384 -222 -360", 2.8, strap.Light, .8);
                if (n == 3)
                    foreach (var (x, y, color) in new[] { (-266, -394.0, "#6fd6e0"), (-176, -373, "#ff7aa8"), (-134, -382, "#6fd6e0"), (-90, -440, "#ff7aa8"), (-86, -496, "#6fd6e0") }) art.Pearl(x, y, 7, color);
                else art.Form(Heart(-134, -380, 11), Gold, 2.8, Gloss(Oval(-138, -384, 3, 2), 1, .5));
                // The smaller oval is cut out to make a ring, set slightly off centre so that one
                // side is thicker. It is drawn after the straps to hide where they meet.
                art.Form(Oval(-222, -358, 13).Without(Oval(-224, -358, 6)), Gold, 3, Glint("M-232 -362Q-230 -369 -222 -369", 3));
            }
            yield return art;
        }
    }

    private static IEnumerable<Drawing> Shoes()
    {
        for (var n = 1; n <= 3; n++)
        {
            // The box is a little larger than that of the hoof, and the shoes reach down to 32
            // where the hoof ends at 30, so that a shoe covers the hoof when both share an origin.
            var art = Part($"any/shoe/Shoes{n}", -60, -70, 60, 40);
            switch (n)
            {
                case 1: // golden slippers with a heart
                    art.Form("M-37 -14Q-50 8 -50 22Q-50 32 -38 32H40Q52 32 50 20Q48 4 37 -14Q0 4 -37 -14Z", Gold, 3.8, Shade(Oval(40, 24, 30, 14), .5, 5), Glint("M-40 0Q-44 12 -44 20", 6));
                    art.Jewel(-6, 10, 10, "#ff5d92");
                    break;
                case 2: // rubber boots
                    art.Form("M-38 -56H38L44 10Q48 32 36 32H-40Q-52 32 -49 14Z", new("#4fc4c0") { Shade = "#1f6a8a" }, 4, Shade(Oval(40, -10, 22, 50), .5, 8), Glint("M-32 -40L-38 4", 8), Crease("M-50 26H50", 10, .5, 3),
                        Dab(Oval(-8, -18, 7), "#fff4c8"), Dab(Oval(14, 0, 6), "#fff4c8"), Dab(Oval(-22, 8, 6), "#fff4c8"), Dab(Oval(20, -34, 6), "#fff4c8"));
                    // The cuff spans -62 to -45 and so hides the top edge of the boot, which lies
                    // at -56.
                    art.Form(Box(-44, -62, 88, 17, 8), new("#ffe08a") { Shade = "#c4752c" }, 3.6, Glint("M-34 -56H20", 4));
                    break;
                default: // striped socks and a bow
                    // The stripes are 10 thick and 22 apart, and run past the sock on both sides.
                    // The sock ends at -4, below the top of the shoe at -10, so the shoe drawn
                    // next covers its hem.
                    art.Form("M-34 -58H34L37 -4H-37Z", new("#fff6f8") { Shade = "#a87ac0", Paint = "#fff6f8" }, 3.8, Line("M-44 -46H44M-44 -24H44M-44 -2H44", 10, "#ff8fb4"), Shade(Oval(34, -30, 16, 40), .5, 6));
                    art.Form("M-37 -10Q-49 8 -49 22Q-49 32 -38 32H40Q50 32 48 20Q46 6 37 -10Z", new("#8a5fd8") { Shade = "#4a2a9a" }, 3.8, Glint("M-40 2Q-43 12 -43 18", 6));
                    Bow(art, -4, -6, 20, "#ffd45c");
                    break;
            }
            yield return art;
        }
    }

    private static IEnumerable<Drawing> Accessories()
    {
        var garland = Part("side/accessory/Accessory1", -170, -330, 0, -160);
        garland.Line("M-142 -296C-134 -250 -110 -222 -76 -228C-44 -236 -26 -276 -20 -318", 8, "#5fae6c");
        // Listed from the two upper ends down to the middle, with sizes growing from 16 to 22, so
        // the largest flower hangs lowest and lies over its neighbours.
        foreach (var (x, y, size, color) in new[] { (-24, -300.0, 16.0, "#c4a4f4"), (-142, -290, 16, "#ffd98a"), (-36, -268, 18, "#ff9fc4"), (-134, -258, 18, "#a9c8ff"), (-54, -242, 19, "#fff4f0"), (-116, -234, 20, "#ff8fb4"), (-86, -224, 22, "#ffe08a") })
            Blossom(garland, x, y, size, color);
        yield return garland;

        var bell = Part("side/accessory/Accessory2", -180, -330, 0, -170);
        bell.Cord("M-142 -292C-132 -256 -108 -240 -78 -244C-48 -250 -30 -282 -22 -316", 13, Teal, 20, Teal.Outline);
        bell.Line("M-138 -292C-128 -260 -106 -246 -80 -249C-54 -254 -36 -282 -28 -312", 3, "#c8f4ec", .85);
        bell.Form("M-112 -206C-112 -226 -102 -238 -90 -238C-78 -238 -68 -226 -68 -206Q-62 -198 -66 -194H-114Q-118 -198 -112 -206Z", Gold, 3.6, Shade(Oval(-72, -204, 12, 24), .5, 5), Glint("M-104 -208Q-104 -224 -96 -230", 5));
        // The clapper is drawn over the rim of the bell and shows a full circle.
        bell.Form(Oval(-90, -191, 7), Gold, 3);
        yield return bell;

        // One item with two drawings, so that the horse's body can come between the wings. The far
        // wing has the same shape but a flat, darker paint and weaker glints, and goes without the
        // star.
        foreach (var far in new[] { true, false })
        {
            var wing = Part(far ? "side/wing-far/Accessory3" : "side/wing/Accessory3", -60, -500, 220, -190);
            var feather = new Material("#ffffff") { Shade = "#a58ad8", Outline = far ? "#9a86c4" : "#8a70b8", Paint = far ? "#e4d6f6" : Blend.Slant(0, .2, 1, .9, (0, "#ffffff"), (.6, "#fff4fa"), (1, "#e0ccf8")) };
            // The feathers fan out around the shoulder. Subtracting 40 turns the whole fan at
            // once: the listed 62 to -10 become 22 to -50 degrees. The later ones are longer and
            // lie on top. Only the length is stretched in the path, so all feathers keep the same
            // thickness.
            foreach (var (x, y, turn, length) in new[] { (20, -262.0, 62.0, 112.0), (20, -270, 44, 142), (18, -278, 26, 168), (14, -286, 8, 186), (8, -292, -10, 190) })
                using (wing.Place(x, y, turn - 40))
                    wing.Form($"M-10 14C{length * .3} 26 {length * .8} 22 {length} -4C{length * .9} -26 {length * .4} -26 -10 -16Z", feather, 3.6, Shade($"M0 20H{length}V6H0Z", .45, 5), Glint($"M{length * .3} -14Q{length * .6} -17 {length * .86} -10", 4, far ? .3 : 1));
            // Covers the roots of the feathers, so it has to follow them.
            wing.Form(Blob((-16, -250), (-22, -280), (-6, -308), (24, -320), (52, -312), (56, -290), (38, -272), (20, -252), (2, -242)), feather, 3.6, Shade(Oval(30, -260, 40, 20), .5, 7), Crease("M8 -272Q20 -266 24 -276M26 -290Q38 -286 42 -296", 3.2, .5, .8));
            if (!far) wing.Form(Star(0, -276, 13), Gold, 2.8);
            yield return wing;
        }
    }

    private static IEnumerable<Drawing> HeadAccessories()
    {
        var horn = Part("side/head-accessory/HeadAccessory1", -260, -700, -110, -540);
        horn.Form("M-206 -566Q-222 -640 -226 -684Q-196 -640 -166 -572Q-186 -556 -206 -566Z", Gold, 3.8, Glint("M-204 -576Q-212 -620 -218 -652", 6),
            Crease("M-214 -588Q-192 -594 -176 -604M-218 -612Q-200 -616 -188 -626M-222 -636Q-208 -640 -200 -648", 4, .7, .6));
        // The flowers hide the foot of the horn, the middle one last and over the other two.
        foreach (var (x, y, color) in new[] { (-206, -566.0, "#ff9fc4"), (-164, -566, "#a9c8ff"), (-186, -558, "#fff0a8") }) Blossom(horn, x, y, 14, color);
        yield return horn;

        var crown = Part("side/head-accessory/HeadAccessory2", -240, -680, -90, -550);
        // Everything inside is tilted by 6 degrees together, so the jewel and pearls stay on the
        // crown.
        using (crown.Place(-160, -574, 6))
        {
            crown.Form(Crown(0, 6, 86, 62, 5), Gold, 4, Shade(Oval(34, -14, 22, 34), .5, 7), Glint("M-34 -28L-30 -4", 6), Crease("M-44 2H44", 8, .5, 3));
            crown.Jewel(0, -14, 11, "#ff5d92");
            // The outer pearls stand at half of the crown's 86 units to each side; a wider crown
            // needs them moved out.
            foreach (var (x, y) in new[] { (-43, -40.0), (0, -60), (43, -40) }) crown.Pearl(x, y, 6.5, "#fff4f8");
        }
        yield return crown;

        var bow = Part("side/head-accessory/HeadAccessory3", -170, -640, -30, -500);
        Bow(bow, -100, -560, 44, "#ff7aa8");
        yield return bow;

        var hat = Part("side/head-accessory/HeadAccessory4", -270, -680, -60, -530);
        var straw = new Material("#f8d488") { Shade = "#b8683c", Light = "#fff6d8" };
        using (hat.Place(-158, -574, 5))
        {
            // The brim goes first and the crown of the hat over it, with the ribbon as a touch of
            // the crown. The flower is placed inside the block too, so it tilts with the hat.
            hat.Form("M-92 4C-92 -14 -40 -22 0 -22S92 -14 92 4C92 18 40 14 0 14S-92 18 -92 4Z", straw, 3.8, Crease("M-90 10Q0 22 90 10", 8, .5, 3), Glint("M-80 -2Q-40 -14 10 -14", 5));
            hat.Form("M-52 -10C-54 -60 -34 -76 0 -76S54 -60 52 -10Q0 4 -52 -10Z", straw, 3.8, Shade(Oval(40, -30, 24, 40), .5, 8), Glint("M-40 -24Q-40 -56 -22 -64", 6), Line("M-60 -22Q0 -6 60 -22", 15, "#4fc4c0"), Crease("M-60 -14Q0 2 60 -14", 3, .5, .6));
            Blossom(hat, 30, -18, 16, "#ff9fc4");
        }
        yield return hat;
    }

    private static IEnumerable<Drawing> TailAccessories()
    {
        var bow = Part("side/tail-accessory/TailAccessory1", 160, -330, 290, -190);
        // Centred on the tail close to its root, where the hair of every style is still narrow.
        Bow(bow, 222, -258, 34, "#ff7aa8");
        yield return bow;

        var wreath = Part("side/tail-accessory/TailAccessory2", 170, -320, 280, -200);
        foreach (var (x, y, color) in new[] { (204, -282.0, "#a9c8ff"), (236, -234, "#ffe08a"), (212, -258, "#ff8fb4"), (238, -262, "#fff4f0") }) Blossom(wreath, x, y, 18, color);
        yield return wreath;

        var star = Part("side/tail-accessory/TailAccessory3", 160, -330, 290, -190);
        // The cord is wound across the tail first, and the star then covers its middle.
        star.Cord("M206 -286Q232 -266 222 -232", 9, Lilac, 15, Lilac.Outline);
        star.Form(Star(222, -262, 30, .52), Gold, 3.6, Shade(Oval(236, -250, 18, 18), .5, 5), Gloss(Oval(212, -268, 7, 4), 1, 2));
        yield return star;
    }

    /// <summary>
    /// Draws a flower with five petals that reaches about .98 of size from its centre, plus some
    /// 2.5 units of outline; the box of the drawing has to leave room for that.
    /// </summary>
    private static void Blossom(Drawing art, double x, double y, double size, Color color)
    {
        Shape petals = "";
        for (var i = 0; i < 5; i++)
        {
            // Steps of 72 degrees share out the circle, and -90 puts the first petal at the top.
            // At size 20 the petals sit 10.4 from the centre with a radius of 9.2, so neighbours
            // overlap and leave no gaps.
            var (px, py) = Around(x, y, size * .52, i * 72 - 90);
            petals += Oval(px, py, size * .46);
        }
        // The outline of all petals has to come before their fill: the fill then covers the lines
        // where petals cross, and only the outer rim is left.
        art.Line(petals, 5, color.Outline);
        art.Dab(petals, color);
        art.Dab(Oval(x + size * .2, y + size * .34, size * .5, size * .3), color.Deep, .22, 2);
        art.Form(Oval(x, y, size * .3), Gold, 1.8);
    }

    /// <summary>
    /// Draws a bow around (x, y), with a loop and a hanging end on each side. Shapes grow with size
    /// but the outline widths stay fixed, so a small bow looks bolder. Loops reach about 1.24 of
    /// size sideways and the ends 1.2 of size down.
    /// </summary>
    private static void Bow(Drawing art, double x, double y, double size, Color color)
    {
        var ribbon = new Material(color);
        foreach (var side in Sides)
        {
            // The factor side is applied to horizontal offsets only, so the two passes mirror each
            // other. The hanging end goes before the loop, which covers its upper part.
            art.Form($"M{x} {y}C{x + side * size * .2} {y + size * .5} {x + side * size * .3} {y + size * .8} {x + side * size * .34} {y + size * 1.2}L{x + side * size * .58} {y + size * .94}L{x + side * size * .84} {y + size}C{x + side * size * .7} {y + size * .6} {x + side * size * .4} {y + size * .2} {x} {y}Z", ribbon, 3.4);
            art.Form($"M{x} {y}C{x + side * size * .4} {y - size * .9} {x + side * size * 1.3} {y - size * .8} {x + side * size * 1.2} {y - size * .1}C{x + side * size * 1.24} {y + size * .6} {x + side * size * .5} {y + size * .5} {x} {y}Z", ribbon, 3.6,
                Crease($"M{x + side * size * .2} {y}L{x + side * size * .8} {y - size * .06}", size * .12, .5, 2), Gloss(Oval(x + side * size * .7, y - size * .4, size * .26, size * .12), .9, 2));
        }
        // The knot comes after both sides because all four pieces run to a point at (x, y), and it
        // hides that point. At size 44 it is 17.6 wide and about 22.9 high.
        art.Form(Box(x - size * .2, y - size * .26, size * .4, size * .52, size * .14), ribbon, 3.4, Glint($"M{x - size * .08} {y - size * .14}V{y + size * .1}", 3));
    }
}
