/*
 * Draws the night clothes as strokes and hands them out as Parts, each under a path such as
 * "skirt/night-bunny" or "any/crown/curlers". All calls a builder for each kind of garment;
 * patterned ones also get a Fabric, which fills an Outline, or a Print, which draws one picture of
 * a given size. Strokes are listed from back to front, so their order decides what covers what. A
 * suit from Onesie and its head from Hood are separate items that share only their name.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Prints;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Nightgowns, pyjamas, and what the head wears in bed.</summary>
static class NightWear
{
    /// <summary>
    /// Builds the parts anew on each read. Nightgown's last number is the size of the picture on
    /// the front; the bunny gown's fabric returns no strokes, so its cloth stays plain. Onesie and
    /// Hood compare their name with literals, so the spelling here matters.
    /// </summary>
    public static IEnumerable<Part> All =>
    [
        .. Nightgown("bunny", _ => [], Bunny, 24), .. Nightgown("moon", Strewn(StarPrint, 7, 44, .5), MoonPrint, 17),
        .. Nightgown("sheep", Strewn(Cloud, 13, 46, .6), Sheep, 22),
        .. Nightgown("hearts", Strewn(size => [Dab(Heart(0, 0, size), Gem)], 8, 34, .46), HeartPrint, 14),
        .. Pyjamas("stripes", Banded(8, 10, Trim), Banded(8, 10, Trim)), .. Pyjamas("stars", Strewn(StarPrint, 6, 30, .56), Strewn(StarPrint, 6, 32, .9)),
        .. Pyjamas("berries", Strewn(Strawberry, 8, 34, .62), Strewn(Strawberry, 8, 38, 1)),
        .. Onesie("dino", Scallop), .. Onesie("panda", Plain), SleepMask(), NightCap(), Curlers(), .. Hood("dino"), .. Hood("panda"),
    ];

    /// <summary>
    /// Fits Print, so Nightgown can call it with a size. The legs come first and start inside the
    /// wool, which then hides their upper ends; the face is last.
    /// </summary>
    private static IEnumerable<Stroke> Sheep(double size)
    {
        // Adds nine puffs to the middle oval, 40 degrees apart, which closes the ring at 360. X is
        // taken from a circle of .62 and Y from one of .46, so they sit on a flat ellipse: at size
        // 22 its radii are 13.6 and 10.1, with puffs of radius 5.7.
        var wool = Enumerable.Range(0, 9).Aggregate(Oval(0, 0, size * .62, size * .5),
            (edge, i) => edge + Oval(Around(0, 0, size * .62, i * 40).X, Around(0, 0, size * .46, i * 40).Y, size * .26));
        return
        [
            Line(Straight(-size * .3, size * .5, -size * .3, size * .9) + Straight(size * .3, size * .5, size * .3, size * .9), size * .16, "#6a5a78"),
            Form(wool, WHITE, "#a08ab8", size * .09),
            Form(Oval(-size * .52, -size * .1, size * .3, size * .36), "#8a7a98", "#5a4a68", size * .07,
                Dab(Oval(-size * .62, -size * .14, size * .06, size * .09), WHITE), Dab(Oval(-size * .42, -size * .14, size * .06, size * .09), WHITE)),
        ];
    }

    /// <summary>Loose from the shoulders, with a frill at the hem.</summary>
    private static IEnumerable<Part> Nightgown(string name, Fabric fabric, Print print, double size)
    {
        // Cut and Scallops both get 86 and -74, because the hem has to start and end where the
        // sides come down. Change them together.
        var gown = Skirts.Cut(86, -74, Skirts.Scallops(86, -74, 8, 9, 10), .42, 50);
        var cut = Bodices.Cut(Bodices.RoundNeck);
        return
        [
            .. new Part($"skirt/night-{name}")
            {
                Form(gown, Main, 4.5,
                [
                    Tint(Between(0, -246, 0, -60, (0, Main.Veil(0)), (1, Main.Light.Veil(.6)))), .. fabric(gown), .. Shadow(gown, Main),
                    Line("M-92 -92C-40 -76 40 -76 92 -92", 5, Trim),
                ]),
                Ornament(0, -168, print(size)),
            }.Skirt(gown),
            .. new Part($"bodice/night-{name}")
            {
                Form(cut, Main, 3.5, [.. Tops.Body(), .. from y in new[] { -306, -288 } select Dot(0, y, 3.4, Deco)])
                    .OpenBut(
                        Curve((33, -252), (32, -270), (40, -290), (46, -330), (28, -344)) +
                            Curve((-33, -252), (-32, -270), (-40, -290), (-46, -330), (-28, -344))),
                Sides.Select(s => Form(Blob((s * 1, -328), (s * 20, -342), (s * 40, -334), (s * 36, -316), (s * 16, -310)), Trim, 3)), Bow(0, -262, 12, Gem),
            }.Bodice(cut),
        ];
    }

    /// <summary>A shirt with a collar and a pocket, and trousers of the same cloth.</summary>
    private static IEnumerable<Part> Pyjamas(string name, Fabric body, Fabric limbs)
    {
        // The points on the left mirror those on the right, so an edit needs its twin. The body
        // fabric fills this shirt and the seat of the trousers, limbs the legs and sleeves.
        var cut = Blob((-46, -331), Corner(-27, -345), (0, -322), Corner(27, -345), (46, -331), (43, -302), (39, -272), Corner(47, -220), (0, -210),
            Corner(-47, -220), (-39, -272), (-43, -302));
        // The leg lies left of the middle, so limbs gets it moved 22 to the right and the strokes
        // are moved 22 back: a mark made at x 0 lands at -22. The two shifts must cancel, or the
        // pattern misses the leg. The sleeve does the same with 62.
        var leg = Trousers.Leg(6, 7);
        var sleeve = Tops.Arm;
        // Each button is a pair: a dot of 5 in the line colour, then one of 3.6 on it, leaving a
        // rim of 1.4.
        return
        [
            .. new Part($"bodice/pyjama-{name}")
            {
                Form(cut, Main, 3.5,
                [
                    .. Tops.Body(Main, body(cut)), Line("M0 -324L0 -208", 2.4, Main.Line, .7), Line("M-48 -224C-20 -214 20 -214 48 -224", 5, Gem),
                ]),
                Sides.Select(s => Form(Blob(Corner(0, -318), Corner(s * 26, -348), Corner(s * 36, -330), Corner(s * 16, -306)), Gem, 3)),
                from y in new[] { -296, -272, -248 } from stroke in new[] { Dot(0, y, 5, Deco.Line), Dot(0, y, 3.6, Deco) } select stroke,
                Form(Blob(.6, Corner(13, -292), Corner(32, -294), Corner(32, -274), (22, -270), Corner(13, -274)), Main, 2.4, Line("M8 -289L38 -291", 4, Gem)),
            }.Bodice(cut, behind: Tops.Hips),
            new($"both/leg/pyjama-{name}")
            {
                Trousers.LegForm(leg, Main, limbs(leg.Moved(22, 0)).Select(stroke => stroke.Moved(-22, 0))), Band("M-40 -24C-28 -18 -16 -18 -4 -24", 7, Gem, 2),
            },
            .. Trousers.Waist($"pyjama-{name}", Gem, body(Trousers.Seat()), []),
            new($"both/long/pyjama-{name}")
            {
                Form(sleeve, Main, 3.5, Tops.ArmShade(Main, limbs(sleeve.Moved(62, 0)).Select(stroke => stroke.Moved(-62, 0)))),
                Band("M-97 -222C-89 -211 -80 -210 -72 -216", 8, Gem, 1.8),
            },
        ];
    }

    /// <summary>
    /// Ignores the outline it gets: the four rows suit only the belly oval at 0, -262 with radii 26
    /// and 40. At the lowest row, y -232, that oval reaches 26 * sqrt(1 - .75 * .75), about 17.2,
    /// to each side, so ends at 17 just fit. Move the oval and the rows must follow.
    /// </summary>
    private static IEnumerable<Stroke> Scallop(Outline cut) =>
        from y in new[] { -286, -268, -250, -232 } select Line($"M-17 {y}Q0 {y + 9} 17 {y}", 2.4, Trim.Shade);

    /// <summary>Soft all over, with a light belly. Its hood is another item.</summary>
    private static IEnumerable<Part> Onesie(string name, Fabric belly)
    {
        var cut = Blob((-46, -331), Corner(-27, -345), (0, -334), Corner(27, -345), (46, -331), (44, -302), (41, -272), (47, -226), Corner(47, -199), (0, -192),
            Corner(-47, -199), (-47, -226), (-41, -272), (-44, -302));
        // Colours legs, feet and sleeves. This asks for panda but the toes ask for dino, so a
        // third name would get limbs in Main with the panda's toe pads.
        var limb = name == "panda" ? Gem : Main;
        return
        [
            .. new Part($"bodice/{name}")
            {
                Form(cut, Main, 3.5, [.. Tops.Body(), Form(Oval(0, -262, 26, 40), Trim, 0, belly(cut)), Line("M0 -340L0 -300", 3, Main.Line, .6)]),
            }.Bodice(cut, behind: Tops.Hips),
            new($"both/leg/{name}") { Trousers.LegForm(Trousers.Leg(9, 10, -16), limb) },
            .. Footwear.Feet(name,
            [
                Form(Blob((-44, -26), (-48, -8), (-45, 4), (-24, 8), (-3, 4), (0, -8), (-4, -26), (-24, -32)), limb, 3.6,
                    Dab(Oval(-34, -12, 6, 8, 20), limb.Light, .6), Brush(limb.Shade, .8, (-2, -22, 6), (-3, 0, 7), (-20, 8, 4)))
                    .OpenBut(Curve((-43, -24), (-48, -8), (-45, 4), (-24, 8), (-3, 4), (0, -8), (-5, -24))),
                .. name == "dino"
                    ? from x in new[] { -38, -24, -10 } select Form(Blob(Corner(x - 6, 2), Corner(x, 10), Corner(x + 6, 2), (x, -3)), Deco, 2.2)
                    : [Dab(Oval(-24, 0, 10, 5), Deco, .8)],
            ]),
            .. Trousers.Waist(name, Main, [], []),
            new($"both/long/{name}") { Form(Tops.Arm, limb, 3.5, Tops.ArmShade(limb)), Line("M-97 -222C-89 -211 -80 -210 -72 -216", 6, limb.Shade) },
        ];
    }

    /// <summary>Pushed up over the fringe: two sleeping eyes.</summary>
    private static Part SleepMask() => new("any/crown/sleep-mask")
    {
        Line("M-104 46C-70 10 70 10 104 46", 15, Main.Line), Line("M-104 46C-70 10 70 10 104 46", 9.5, Deco),
        Form(Blob((0, 18), (-26, 4), (-56, 10), (-70, 34), (-56, 62), (-28, 68), (0, 52), (28, 68), (56, 62), (70, 34), (56, 10), (26, 4)), Main, 4,
            Tint(Between(0, 0, 0, 70, (0, Main.Light.Veil(.7)), (.6, Main.Veil(0)), (1, Main.Shade.Veil(.8))))),
        Sides.SelectMany<int, Stroke>(s =>
        [
            Line($"M{s * 16} 34Q{s * 34} 50 {s * 52} 32", 4.4, Main.Line),
            Line($"M{s * 24} 42L{s * 20} 50M{s * 36} 45L{s * 36} 54M{s * 47} 39L{s * 52} 47", 3.4, Main.Line),
            Form(Blob(Corner(s * 34, 12), Corner(s * 58, -18), Corner(s * 66, 22)), Main, 3.6),
            Dab(Blob(Corner(s * 44, 8), Corner(s * 57, -6), Corner(s * 60, 16)), Gem),
        ]),
    };

    /// <summary>
    /// The fur edge is eleven balls 19.2 apart, and a radius of 15 makes them overlap. Their y, 46
    /// - 34 * Sin(PI * i / 10), is 46 at both ends and 12 at i = 5, which follows the cap's lower
    /// edge. The 10 is the count less one, so count, step and divisor change together.
    /// </summary>
    private static Part NightCap() => new("any/crown/night-cap")
    {
        Form(Blob(Corner(-96, 42), (-92, -10), (-60, -64), (0, -84), (56, -74), (108, -40), (142, 20), Corner(150, 62), Corner(132, 70), (112, 34), (92, 18),
            Corner(96, 42), (0, 16)), Main, 4.2,
            [
                .. from i in Enumerable.Range(0, 7) select Line(Curve((-120 + i * 40, 60), (-90 + i * 40, -20), (-40 + i * 40, -100)), 13, Trim),
                Tint(Between(-96, 0, 140, 0, (0, Main.Shade.Veil(.7)), (.3, Main.Veil(0)), (1, Main.Shade.Veil(.7)))),
            ]),
        Form(Oval(140, 78, 17), Deco, 3.8, Dab(Oval(135, 72, 7, 5), Deco.Light)),
        Form(Enumerable.Range(0, 11).Aggregate(new Outline(), (edge, i) => edge + Oval(-96 + i * 19.2, 46 - 34 * Sin(PI * i / 10), 15)), WHITE, Trim.Line, 3.8,
            from i in Enumerable.Range(0, 11) select Dab(Oval(-94 + i * 19.2, 54 - 34 * Sin(PI * i / 10), 11, 7), "#e4dcf4", .9)),
    };

    /// <summary>For curls tomorrow.</summary>
    private static Part Curlers() => new("any/crown/curlers")
    {
        from curler in Spots((-82, 24, -52), (-50, -8, -28), (0, -20, 0), (50, -8, 28), (82, 24, 52))
            .Select((spot, i) => (spot, Color: i % 2 == 0 ? Main : Gem))
        from stroke in new[]
        {
            Form(Blob(.5, (-20, -14), (20, -14), (23, 0), (20, 14), (-20, 14), (-23, 0)).Turned(curler.spot.Size).Moved(curler.spot.X, curler.spot.Y),
                curler.Color, 3.6,
                [
                    .. from x in new[] { -12, 0, 12 }
                       select Line(Straight(x, -16, x, 16).Turned(curler.spot.Size).Moved(curler.spot.X, curler.spot.Y), 3, curler.Color.Shade),
                    Dab(Oval(0, -7, 14, 3).Turned(curler.spot.Size).Moved(curler.spot.X, curler.spot.Y), curler.Color.Light, .8),
                ]),
        }
        select stroke,
        Form(Heart(0, 12, 11), Deco, 3),
    };

    /// <summary>The head of the animal whose suit she wears. Its back half lies behind her hair.</summary>
    private static IEnumerable<Part> Hood(string name)
    {
        // Any other name is drawn as the panda.
        var isDino = name == "dino";
        var ears = isDino ? [] : Sides.SelectMany<int, Stroke>(s => [Form(Oval(s * 84, -26, 27), Gem, 4), Dab(Oval(s * 84, -22, 13), Gem.Light, .5)]);
        // The third number of a spot is used as an angle here. A spike is drawn around 0,0, turned
        // there and only then moved to its place.
        var spikes = isDino
            ? from spike in Spots((-48, -40, -24), (0, -58, 0), (48, -40, 24)) select Form(
                Blob(Corner(-19, 14), Corner(0, -28), Corner(19, 14)).Turned(spike.Size).Moved(spike.X, spike.Y), Deco, 3.8)
            : [];
        yield return new($"any/hat-back/{name}")
        {
            Form(Blob((0, -50), (100, -20), (142, 70), (140, 170), (106, 236), (0, 250), (-106, 236), (-140, 170), (-142, 70), (-100, -20)), Main.Shade,
                Main.Line, 4.5),
        };
        // The side view has its own range of y, about -634 to -340, where the part above runs from
        // -50 to 250, so points can't be carried over.
        yield return new($"side/hat-back/{name}")
        {
            Form(Blob((-20, -634), (70, -632), (138, -580), (164, -490), (152, -396), (98, -340), (30, -344), (0, -480)), Main.Shade, Main.Line, 4.5),
        };
        // Ears and spikes come first so that the hood hides their lower ends: the middle spike
        // goes down to -44, and the hood's top is at -56. One of the two lists is always empty.
        yield return new($"any/crown/{name}")
        {
            ears, spikes,
            Form(
                Blob(Corner(-132, 96), (-134, 30), (-104, -28), (-50, -52), (0, -56), (50, -52), (104, -28), (134, 30), Corner(132, 96), (112, 52), (70, 22),
                    (0, 8), (-70, 22), (-112, 52)),
                Main, 4.4, Tint(Between(-130, 0, 130, 0, (0, Main.Shade.Veil(.7)), (.3, Main.Light.Veil(.4)), (.6, Main.Veil(0)), (1, Main.Shade.Veil(.9))))),
            Sides.SelectMany<int, Stroke>(
                s => isDino ? [Form(Oval(s * 46, -24, 12, 13), WHITE, Main.Line, 3), Dab(Oval(s * 44, -22, 6, 8), "#4a2a4a"), Glint(s * 42, -26, 2.4, 2.4)] :
                [
                    Dab(Oval(s * 38, -20, 15, 17, s * 20), Gem), Dab(Oval(s * 36, -20, 5.4, 6.4), WHITE),
                ]),
            isDino ? Sides.Select(s => Dab(Oval(s * 12, -8, 3, 4), Main.Line)) : [Dab(Oval(0, -6, 8, 6), Gem)],
        };
    }
}
