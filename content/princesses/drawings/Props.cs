/*
 * Builds the pictures of things held in a hand, each as a Part named "any/prop/" and its own name.
 * The grip is at 0,0 and y grows downwards, so what rises above her hand has negative y. Strokes
 * are painted in the order they are added: handles and stems mostly come early, and heads, knobs
 * and ties then cover their ends. Some props take their colours from the shared dyes, others have
 * fixed ones. The methods share no changing state; All calls them and Parts collects the result.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>What she carries. Her hand holds it at 0,0; it stands upright.</summary>
static class Props
{
    /// <summary>
    /// Each read builds all the parts anew; Parts keeps the ones it gets. A new prop has to be
    /// listed here to be found, under a name that no other part uses.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        StarWand(), FlameWand(), Lollipop(), SnowSceptre(), ShellMirror(), Fan(), Parasol(), Acorn(), Lotus(), RoseStem(), Lasso(), Broom(), Balloon(),
        HeartWand(), BoltProp(), Lyre(), Club(), Microphone(), GemProp(), Yarn(),
        Pillow(), Book(), BowAndArrow(false), BowAndArrow(true), Magnet(), Carrot(), Towel(), FaceTowel(), Paintbrush(),
    ];

    /// <summary>
    /// A handle centred on x 0. As y grows downwards, foot is the larger number: 26 and -62 give a
    /// stick 88 long that shows above and below the hand.
    /// </summary>
    private static Stroke Stick(double foot, double top, double width = 7, Dye? wood = null)
    {
        // Without a dye of its own a stick takes Deco, as most wands do.
        var color = wood ?? Deco;
        double w = width / 2;
        // The light strip covers the left 40 percent: at width 7 it runs from -3.5 to -0.7.
        return Form(Facet((-w, foot), (-w, top), (w, top), (w, foot)), color, 3.2,
            Dab(Facet((-w, foot), (-w, top), (-width * .1, top), (-width * .1, foot)), color.Light, .8));
    }

    /// <summary>
    /// The first tip of the star points straight up, at -84 - 31 = -115. The tint runs from light
    /// at the upper left to shade at the lower right, as if lit from there.
    /// </summary>
    private static Part StarWand() => new("any/prop/star-wand")
    {
        Stick(26, -62), Form(Star(0, -84, 31, 16), Deco, 4, Tint(Between(-18, -108, 16, -62, (0, Deco.Light.Veil(.95)), (1, Deco.Shade.Veil(.7))))),
        Glint(-7, -93, 6, 3.6, -40),
    };

    /// <summary>
    /// Handle, collar and hair meet at -50 and -66, so moving one of these heights means changing
    /// both neighbours.
    /// </summary>
    private static Part Paintbrush() => new("any/prop/paintbrush")
    {
        Stick(34, -50, 8), Form("M-7 -50H7L9 -66H-9Z", Deco, 3.2),
        Form("M-9 -66H9C16 -82 8 -94 0 -106C-8 -94 -16 -82 -9 -66Z", Gem, 3.6, Dab("M-6 -70C-10 -82 -4 -90 0 -98C0 -88 -2 -78 -6 -70Z", Gem.Light)),
    };

    private static Part FlameWand()
    {
        // Kept apart because it is used twice: as the flame and, smaller, as its bright core.
        Outline fire = "M-18 -60C-32 -82 -16 -96 -16 -118C-4 -108 0 -100 2 -90C8 -98 8 -106 6 -114C26 -98 30 -78 18 -60C10 -52 -10 -52 -18 -60Z";
        // Scaling to .55 pulls the core towards 0,0, not towards the middle of the flame: its foot
        // goes from -60 to -33. Moving it by -22 brings it back to -55, near the foot of the
        // flame. The cup comes last and hides the top of the stick, at -56, together with the foot
        // of the fire.
        return new("any/prop/flame-wand")
        {
            Stick(28, -56, 8, Shoe),
            Form(fire, Deco, Main.Line, 3.8, Tint(Between(0, -118, 0, -54, (0, Main), (.5, Deco), (1, Gem.Light))),
                Dab(fire.Scaled(.55).Moved(0, -22), Gem.Light)),
            Form("M-15 -60L15 -60L9 -46L-9 -46Z", Gem, Deco.Line, 3.2),
        };
    }

    private static Part Lollipop()
    {
        // The sweet has radius 34 round 0,-80; the swirls below repeat this centre and stay just
        // within that radius, so all three must change together.
        var part = new Part("any/prop/lollipop") { Stick(34, -50, 6, Trim), Form(Oval(0, -80, 34), Main, 4) };
        Paint[] colors = [WHITE, Deco, WHITE, Trim];
        // Four equal arms, a quarter turn apart. The two white ones lie opposite each other.
        for (var i = 0; i < 4; i++)
        {
            // Writes a point as path text. The arm's own turn is in degrees, but ahead is in
            // radians and is converted: .95 lies about 54 degrees further round.
            string At(double radius, double ahead) =>
                $"{Around(0, -80, radius, i * 90 + ahead * 180 / PI).X} {Around(0, -80, radius, i * 90 + ahead * 180 / PI).Y}";
            // An arm leaves the centre, bends round to the rim at .95, follows it to 1.5 and
            // returns. That is .55 radians, about 32 of its 90 degrees, so Main shows between the
            // arms.
            part.Add(
                Dab($"M0 -80C{At(10, 0)} {At(20, .15)} {At(33.5, .95)}C{At(33.9, 1.1)} {At(33.9, 1.3)} {At(33.5, 1.5)}C{At(24, 1)} {At(12, .9)} 0 -80Z",
                    colors[i], .95));
        }
        // Added after the loop, so that the shine lies over the swirls.
        part.Add(Glint(-12, -98, 10, 5, -30, .8));
        return part;
    }

    /// <summary>
    /// The flake is drawn twice, first 13 wide and dark, then 6.5 wide and pale, which leaves a
    /// dark edge of 3.25 on either side. The gem comes last and covers the crossing of the arms.
    /// </summary>
    private static Part SnowSceptre() => new("any/prop/snow-sceptre")
    {
        Stick(44, -60, 7, Main), Line(Flake(0, -88, 35), 13, Main.Line), Line(Flake(0, -88, 34), 6.5, "#f4fcff"), Form(Oval(0, -88, 9), Gem, Main.Line, 3),
    };

    /// <summary>
    /// The glass is 8.5 smaller than the frame in both radii, so the rim looks equally wide all
    /// round.
    /// </summary>
    private static Part ShellMirror() => new("any/prop/shell-mirror")
    {
        Stick(36, -40, 9), Form(Oval(0, -70, 31, 35), Deco, 4), Dab(Oval(0, -70, 22.5, 26.5), "#bfeef7"),
        Dab(Blob((-14, -84), (-4, -92), (10, -68), (2, -56)), WHITE, .75), Form(Star(0, -108, 13, 7, isSoft: true), Gem, 3),
    };

    private static Part Fan()
    {
        var part = new Part("any/prop/fan");
        // Seven blades of 20 degrees reach from -150 to -10. Straight up is -90, so the open fan
        // leans 10 degrees to the right.
        for (var i = 0; i < 7; i++)
        {
            double from = -150 + i * 20, to = from + 20;
            string At(double radius, double turn) => $"{Around(0, 4, radius, turn).X} {Around(0, 4, radius, turn).Y}";
            // The outer edge bulges because its control points lie at 72 and its ends at 62. Even
            // blades are Trim, so both outermost blades match.
            part.Add(Form($"M0 4L{At(62, from)}C{At(72, from + 6.9)} {At(72, to - 6.9)} {At(62, to)}Z", i % 2 == 1 ? Main : Trim, Main.Line, 3));
        }
        // Seven blades have eight edges, hence one rib more than blades. The start of -150 and the
        // step of 20 must stay the same as in the loop above.
        part.Add(from i in Enumerable.Range(0, 8)
                 let tip = Around(0, 4, 44, -150 + i * 20)
                 select Line(Straight(0, 4, tip.X, tip.Y), 3.4, Deco));
        // The knob covers the point where blades and ribs meet, so it has to come after them.
        part.Add(Form(Oval(0, 4, 6), Deco, 2.8));
        return part;
    }

    /// <summary>A cloud on a stick; it rains sweets.</summary>
    private static Part Parasol()
    {
        // Centre and radius of each puff. They serve twice, for the cloud's outline and for the
        // shade on it, so the two cannot drift apart.
        var puffs = Spots((-52, -92, 17), (-28, -106, 22), (0, -114, 26), (28, -106, 22), (52, -92, 17), (-20, -90, 20), (20, -90, 20), (0, -90, 20));
        // The puffs are joined into one outline and filled as one cloud, which hides the top of
        // the stick at -84. The sweets come afterwards and start at -74, over its lower edge.
        return new("any/prop/parasol")
        {
            Stick(30, -84, 6, Gem),
            Form(puffs.Aggregate(new Outline(), (edge, puff) => edge + Oval(puff.X, puff.Y, puff.Size)), Main, 4,
                puffs.Select(puff => Dab(Oval(puff.X, puff.Y + 9, puff.Size), Trim, .5))),
            new[] { -40, -14, 14, 40 }.Select(
                (x, i) => Form(Blob(Corner(x, -74), (x + 6, -60), (x, -54), (x - 6, -60)), i % 2 == 0 ? Deco : Gem, Main.Line, 2.8)),
        };
    }

    /// <summary>
    /// The nut goes before its cup, which covers the nut's lower end. The leaves at 20 and 160
    /// degrees mirror each other.
    /// </summary>
    private static Part Acorn() => new("any/prop/acorn")
    {
        Stick(44, -52, 9, Shoe),
        Form(Blob((-17, -54), (-15, -74), Corner(0, -88), (15, -74), (17, -54)), Gem, Shoe.Line, 3.6, Dab(Oval(-6, -72, 4, 8, 15), Gem.Light, .9)),
        Form(Blob((-23, -54), (-20, -42), (0, -38), (20, -42), (23, -54), (0, -60)), Shoe, 3.6), Leaf(3, -38, 36, 18, 20, Main),
        Leaf(-3, -38, 34, 18, 160, Trim),
    };

    /// <summary>
    /// Petals go from the outside in, so the upright one lies on top; the base then covers their
    /// common foot at -42. The query yields several strokes, which the initializer passes to the
    /// Add that takes a sequence.
    /// </summary>
    private static Part Lotus() => new("any/prop/lotus")
    {
        Stick(46, -44, 8), from turn in new[] { -46, 46, -24, 24, 0 } select Leaf(0, -42, 52, 25, -90 + turn, Abs(turn) == 24 ? Gem : Trim, false),
        Form("M-16 -46L16 -46L10 -34L-10 -34Z", Deco, 3.2),
    };

    /// <summary>
    /// The stem is 5 wide at both ends; a Strand runs to a point just where its end is thinner than
    /// 1, so this one stays blunt.
    /// </summary>
    private static Part RoseStem() => new("any/prop/rose")
    {
        Form(Strand((0, 40, 5), (3, 0, 5), (0, -52, 5)), Deco, 2.8), Leaf(2, -14, 30, 16, -30, Deco), Leaf(0, -26, 28, 15, -150, Deco), Rose(0, -68, 27),
    };

    /// <summary>
    /// Both loops are in one outline, so all of the dark line lies under all of the light one and
    /// no dark edge cuts across where they cross.
    /// </summary>
    private static Part Lasso() => new("any/prop/lasso")
    {
        Line(Oval(0, 26, 25, 31) + Oval(0, 33, 25, 31), 11, Deco.Line), Line(Oval(0, 26, 25, 31) + Oval(0, 33, 25, 31), 5.5, Deco.Light),
    };

    /// <summary>
    /// The straws fan out from the tie: the one for -22 starts at x -6.6, passes -19.8 and ends at
    /// -22. The tie is drawn last, across their lower ends.
    /// </summary>
    private static Part Broom() => new("any/prop/broom")
    {
        Stick(74, -78, 8),
        Form("M-9 -76C-30 -92 -34 -124 -28 -150C-20 -142 -16 -142 -13 -156C-6 -144 -2 -144 0 -160" +
            "C4 -144 8 -144 13 -156C16 -142 20 -142 28 -150C34 -124 30 -92 9 -76Z", Deco, 3.8,
            from x in new[] { -22, -10, 2, 13, 23 } select Brush(Deco.Shade, 1, (x * .3, -76, 1), (x * .9, -110, 3), (x, -150, 1))),
        Line("M-14 -84L14 -84", 7, Trim),
    };

    /// <summary>
    /// The string begins at 10, so that a bit of it hangs out below her hand.
    /// </summary>
    private static Part Balloon() => new("any/prop/balloon")
    {
        Dab(Strand((0, 10, 2), (5, -40, 2), (0, -92, 2)), Main.Line),
        Form(Star(0, -130, 46, 27, isSoft: true), Gem, 4, Tint(Between(-30, -160, 20, -96, (0, Gem.Light.Veil(.9)), (1, Trim.Veil(.95))))),
        Glint(-13, -144, 9, 5, -35),
    };

    /// <summary>
    /// The heart's point lies at -80 + .95 * 28 = -53.4, lower than the stick's top at -56, so the
    /// two overlap. A smaller heart needs a longer stick.
    /// </summary>
    private static Part HeartWand() => new("any/prop/heart-wand")
    {
        Stick(28, -56), Form(Heart(0, -80, 28), Gem, 4, Tint(Between(-20, -104, 14, -52, (0, Gem.Light.Veil(.9)), (.6, Gem.Veil(0)), (1, Gem.Shade.Veil(.9))))),
        Glint(-12, -94, 6, 3.6, -35, .95),
    };

    /// <summary>
    /// With no stick, the bolt itself reaches the hand: it runs from -110 to 2. The light copy is
    /// shifted up and left, so the base colour remains as an edge at the lower right.
    /// </summary>
    private static Part BoltProp() => new("any/prop/bolt") { Form(Bolt(0, -54, 56), Deco, 4.4, Dab(Bolt(-7, -58, 56), Deco.Light, .8)) };

    private static Part Lyre()
    {
        Outline arms = "M-10 2C-46 -20 -34 -56 -30 -82M10 2C46 -20 34 -56 30 -82";
        // The strings draw together downwards, from x 12 to 8.4. Crossbar and body come after them
        // and hide their ends.
        return new("any/prop/lyre")
        {
            Band(arms, 8.5, Deco, 3.25), from x in new[] { -12, -4, 4, 12 } select Line(Straight(x, -74, x * .7, -6), 2, Deco.Line),
            Band("M-34 -74L34 -74", 6.5, Deco, 2.75), Form(Oval(0, 0, 19, 11), Deco, 3.4),
        };
    }

    private static Part Club() => new("any/prop/club")
    {
        Form(Blob((-6, 26), (-8, -20), (-23, -66), (-20, -98), (0, -110), (20, -98), (23, -66), (8, -20), (6, 26)), "#b07a48", "#56361f", 4,
            Brush("#8a5a33", 1, (14, -96, 8), (12, -50, 8), (2, 20, 5)), Brush("#d8a870", 1, (-10, -88, .5), (-11, -64, 5), (-5, -34, .5))),
        from knot in Places((-13, -78), (8, -88), (6, -56)) select Form(Oval(knot.X, knot.Y, 4.6), "#fff0d8", "#56361f", 2.4),
    };

    /// <summary>
    /// The mesh runs past the round head, to -26 and 26 against a radius of 21, and counts on Form
    /// to keep inner strokes inside the outline. The band covers the joint with the handle at -34.
    /// </summary>
    private static Part Microphone() => new("any/prop/microphone")
    {
        Stick(24, -34, 13, Main),
        Form(Oval(0, -50, 21), Gem, Main.Line, 3.8,
            from i in Enumerable.Range(0, 6) select Line($"M{-24 + i * 9} -80L{-24 + i * 9} -20M-26 {-74 + i * 9}L26 {-74 + i * 9}", 2, Gem.Shade)),
        Line("M-15 -34L15 -34", 6, Deco), Glint(-7, -58, 5, 3.4, -30),
    };

    /// <summary>
    /// The facets share the corners -8,-34 and 9,-34; move one in all of them or gaps appear. The
    /// lower middle and the upper right facet have no Dab and show plain Gem.
    /// </summary>
    private static Part GemProp() => new("any/prop/gem")
    {
        Form(Facet((-26, -34), (-14, -52), (14, -52), (26, -34), (0, 2)), Gem, 3.8,
            Dab(Facet((-26, -34), (-14, -52), (-8, -34)), Gem.Light, .9), Dab(Facet((-14, -52), (14, -52), (9, -34), (-8, -34)), Gem.Light, .55),
            Dab(Facet((9, -34), (26, -34), (0, 2)), Gem.Shade, .95), Dab(Facet((-26, -34), (-8, -34), (0, 2)), Gem.Shade, .4)),
        Line("M-26 -34L26 -34", 2.2, Gem.Line),
    };

    /// <summary>
    /// The loose thread comes first and starts inside the ball, which then hides its beginning.
    /// </summary>
    private static Part Yarn() => new("any/prop/yarn")
    {
        Form(Strand((8, -14, 3), (34, 6, 3), (20, 26, 3), (44, 44, 3)), Gem, 2.4),
        Form(Oval(0, -26, 26), Gem, 3.8,
        [
            .. from i in Enumerable.Range(0, 4) let y = i * 11 select Line($"M-30 {y - 40}C-10 {y - 52} 14 {y - 44} 30 {y - 24}", 3, Gem.Shade),
            .. from i in Enumerable.Range(0, 3) let x = i * 12 select Line($"M{x - 22} -54C{x - 4} -40 {x - 2} -20 {x - 16} 2", 2.6, Gem.Light),
        ]),
    };

    private static Part Pillow() => new("any/prop/pillow")
    {
        Form(Blob((-46, -36), (-20, -32), (0, -34), (22, -32), (47, -37), (43, -14), (46, 12), (20, 8), (0, 10), (-20, 8), (-46, 12), (-42, -12)), "#fff2f8",
            "#a86a9a", 4,
            Tint(Around(-10, -22, 66, 66, (0, WHITE), (.5, "#fff2f8".Veil(0)), (1, "#e6b8dc".Veil(.95)))), Dab(Heart(0, -11, 13), "#ff9fc0"),
            Brush("#e6b8dc", 1, (-44, -34, .5), (-30, -24, 4), (-22, -20, .5)), Brush("#e6b8dc", 1, (44, 10, .5), (32, 0, 4), (24, -4, .5))),
    };

    /// <summary>
    /// One page is written for the right and mirrored by s: 40 becomes -40 on the left. Both meet
    /// at x 0, so the spine needs no stroke of its own.
    /// </summary>
    private static Part Book() => new("any/prop/book")
    {
        Sides.Select(s => Form($"M0 -34C{s * 12} -42 {s * 28} -42 {s * 40} -37L{s * 40} 13C{s * 28} 8 {s * 12} 8 0 16Z", "#8a6cf0", "#43309a", 3.6,
            Dab($"M0 -34L{s * 6} -38L{s * 6} 12L0 16Z", "#6a4ad0"), Line($"M{s * 12} -30C{s * 20} -33 {s * 28} -33 {s * 34} -30L{s * 34} 4", 2.6, "#c9b8ff"))),
        Dab(Star(-22, -13, 9, 4.2), "#ffd95e"), Dab(Heart(22, -13, 8), "#ff9fc0"),
    };

    /// <summary>The far hand holds the bow; arrow and string reach back to the near one.</summary>
    private static Part BowAndArrow(bool isDrawn)
    {
        (double X, double Y, double Width)[] limb = isDrawn
            ? [(20, -66, 5), (-4, -48, 7), (-16, -24, 8), (-14, 0, 9), (-16, 24, 8), (-4, 48, 7), (20, 66, 5)]
            : [(10, -74, 5), (-8, -52, 7), (-16, -26, 8), (-14, 0, 9), (-16, 26, 8), (-8, 52, 7), (10, 74, 5)];
        // Drawn, the string is pulled to 20 + 94 = 114; at rest it is at 9, just beside the tips
        // at 10 and so nearly straight.
        double end = limb[0].X, hand = isDrawn ? end + 94 : end - 1;
        // Takes the x of the first point for both ends, so the limb has to begin and end with its
        // tips, at the same x.
        Outline cord = $"M{end} {limb[0].Y}L{hand} 0L{end} {limb[^1].Y}";
        var part = new Part(isDrawn ? "any/prop/bow-drawn" : "any/prop/bow") { Line(cord, 4.4, "#8f87b0"), Line(cord, 2, WHITE) };
        // The arrow goes in before the limb, so its shaft passes behind the bow. Its tail is
        // measured from hand and follows the string, while the head stays at -52.
        if (isDrawn)
            part.Add(
            [
                Line(Straight(hand, 0, -46, 0), 7, "#6a3f1e"), Line(Straight(hand, 0, -46, 0), 3, "#f0cf9a"),
                Form(Heart(-52, 0, 10, 90), "#ff6f9c", "#a82a5e", 2.8),
                Form(Facet((hand - 2, 0), (hand + 8, -9), (hand - 10, -9), (hand - 20, 0), (hand - 10, 9), (hand + 8, 9)), "#ff9fc0", "#a82a5e", 2.6),
            ]);
        part.Add([Form(Strand(limb), "#f7c64e", "#8f5a1c", 3.4), Line("M-16 -9L-16 9", 12, "#a8446f"), Line("M-16 -9L-16 9", 7, "#ff8fb8")]);
        return part;
    }

    /// <summary>
    /// The pole bands are wider than the magnet and are cut to its shape by Form, so they need no
    /// outline of their own.
    /// </summary>
    private static Part Magnet() => new("any/prop/magnet")
    {
        Form("M-26 -62L-26 -34C-26 2 26 2 26 -34L26 -62L10 -62L10 -34C10 -18 -10 -18 -10 -34L-10 -62Z", "#f0405a", "#7a1630", 3.8,
            Dab("M-40 -70L40 -70L40 -49L-40 -49Z", "#eef2fb"), Dab("M-40 -52L40 -52L40 -49L-40 -49Z", "#b0b8d0"),
            Brush("#ff9fae", 1, (-20, -46, .5), (-19, -30, 4), (-10, -16, .5))),
    };

    /// <summary>
    /// The greens come first, so that the root covers their feet at -34. The sine spreads them: at
    /// 22 degrees a tip lies about 9.7 to the side.
    /// </summary>
    private static Part Carrot() => new("any/prop/carrot")
    {
        from turn in new[] { -22, 0, 22 }
        let x = Sin(turn * PI / 180)
        select Form(Blob((0, -34), (x * 16 - 5, -52), (x * 26, -64), (x * 16 + 5, -50)), "#6db84c", "#2f6a2a", 2.8),
        Foods.Shiny(Blob((-12, -34), (0, -39), (12, -34), (8, -6), Corner(0, 22), (-8, -6)), new("#ff8f3a", "#ffc07a", "#d9601c", "#8a3a12"), -4, -26, 34, 3.4,
            from y in new[] { -24, -10 } select Brush("#c9541a", 1, (-12, y, 2.6), (-2, y + 2, .5))),
    };

    /// <summary>
    /// Hangs from the hand, from -14 down to 47, with creases that run to a point at both ends.
    /// </summary>
    private static Part Towel() => new("any/prop/towel")
    {
        Form(Blob((-16, -8), (0, -14), (17, -8), (22, 22), (18, 46), (4, 42), (-10, 47), (-20, 42), (-21, 18)), "#9fdcff", "#3f7fb8", 3.6,
            Dab("M-40 30L40 30L40 37L-40 37Z", WHITE), Brush("#6fb8e6", .8, (-4, -8, .5), (-8, 16, 5), (-4, 40, .5)),
            Brush("#d6f2ff", .9, (9, -6, .5), (11, 14, 5), (9, 40, .5))),
    };

    /// <summary>Covers her whole face. One hand holds it at the lower left, the other lies on the right.</summary>
    private static Part FaceTowel() => new("any/prop/face-towel")
    {
        Form(Blob((-44, -146), (-8, -152), (56, -148), (112, -152), (154, -144), (160, -70), (156, 20), (120, 14), (86, 22), (54, 15), (18, 22), (-12, 14), (-47, 20), (-51, -70)), "#9fdcff", "#3f7fb8", 4,
            Dab("M-80 -8L180 -8L180 3L-80 3Z", WHITE), Brush("#6fb8e6", .8, (-24, -140, .5), (-18, -66, 9), (-30, 10, .5)), Brush("#6fb8e6", .8, (80, -142, .5), (90, -56, 9), (82, 12, .5)),
            Brush("#d6f2ff", .9, (22, -138, .5), (28, -66, 10), (20, 10, .5)), Brush("#d6f2ff", .9, (124, -138, .5), (128, -66, 7), (122, 8, .5))),
    };
}
