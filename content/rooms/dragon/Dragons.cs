/*
 * Builds, from fixed coordinates, the separate drawings that make up a big dragon and a little
 * one, along with mouths, a berry and a puff. All is the way in: it calls the part methods, some
 * once per side or size, and returns the results in one array. A part method opens a named part
 * with its bounds on big or small, paints into it from back to front and returns it, so the order
 * of calls inside a method decides what covers what. The two creatures and three materials are
 * shared static fields, and Spike, TailTip and Mouths serve both dragons by taking a size.
 */
using static Animals.Creature;
using static Animals.Dye;
using static Animals.Strokes;
using static DrawingKit.Kit;

namespace Animals;

/// <summary>The big friendly dragon, who carries a rider and eats berries, and the little one that lives behind the book shelf.</summary>
static class Dragons
{
    /// <summary>
    /// Builds a new array of new drawings on each read, because this is a property with a body and
    /// not a stored value. The side and pose words choose both the variant painted and the name of
    /// the part, and an unexpected word raises no error in these methods: it falls into the else
    /// case.
    /// </summary>
    public static Drawing[] All =>
    [
        Body(), Neck(), Tail(), TailTip(big), Wing("near"), Wing("far"), Leg("fore", -46, 6), Leg("fore-far", -46, 6), Leg("hind", 116, 18), Leg("hind-far", 116, 18), Foot("plain"), Foot("far"), Head(), Horn("near"), Horn("far"), Ear(),
        Cushion(), .. Nostrils(), .. Mouths(big, 1), .. Berry(), Puff(), .. big.Basics(28, 50, 230), .. Eyes.Of("dragon", 32, 42, "coat", 12),
        SmallBody(), SmallHead(), SmallWing("near"), SmallWing("far"), SmallLimb("arm"), SmallLimb("leg"), SmallTail(), TailTip(small, .6), SmallHorns(), .. Mouths(small, .6), .. small.Basics(17, 10, 70), .. Eyes.Of("dragonling", 22, 28, "coat", 8),
    ];

    /// <summary>
    /// Both names appear again in the Eyes.Of calls in All, so renaming a creature means changing
    /// both places.
    /// </summary>
    private static readonly Creature big = new("dragon"), small = new("dragonling");
    /// <summary>
    /// Of belly just the Color is used, laid as a dab over skin; spike and horn are handed to Form
    /// as whole materials.
    /// </summary>
    private static readonly Material belly = Plain("belly"), spike = Coat("spike"), horn = Coat("horn");

    private static Drawing Body()
    {
        var art = big.Part("side/body/plain", -140, -330, 220, -70);
        // The spikes go down first so that the body, painted next, hides their broad feet. Their
        // turn falls from 56 to 8 as they move from the rump towards the neck, following the curve
        // of the back.
        foreach (var (x, y, turn) in new[] { (176.0, -250.0, 56.0), (146, -282, 28), (106, -298, 8) }) Spike(art, x, y, turn, 1);
        // The shading shapes reach past the outline, for instance to x 230 where the body ends
        // near 194, so they count on Form keeping its touches inside the shape.
        art.Form(Blob((-70, -294), (-20, -296), (40, -292), (100, -292), (160, -264), (194, -206), (182, -140), (130, -100), (50, -88), (-30, -92), (-90, -118), (-116, -174), (-108, -240)), Skin, 4.2,
            Shade(Blob((-110, -120), (0, -104), (110, -110), (180, -170), (230, -240), (220, -70), (-120, -70)), .9, 14),
            Shade(Blob((-130, -260), (-60, -252), (0, -280), (20, -330), (-140, -330)), .8, 12), Gloss(Oval(90, -278, 50, 9), .85, 5),
            Dab(Blob((-140, -262), (-96, -250), (-84, -200), (-82, -150), (-50, -116), (0, -106), (60, -100), (60, -70), (-130, -70)), belly.Color, 1, 3),
            Crease("M-130 -222Q-104 -222 -90 -214M-130 -192Q-104 -194 -86 -184M-118 -162Q-100 -164 -84 -154M-30 -98Q-6 -110 30 -105", 4, .85, .6, Dyed("belly-shade")),
            Dab(Oval(128, -212, 10), Dyed("marks"), .9), Dab(Oval(150, -186, 7), Dyed("marks"), .9), Dab(Oval(104, -194, 7), Dyed("marks"), .9), Dab(Oval(134, -238, 6), Dyed("marks"), .9));
        return art;
    }

    /// <summary>
    /// Draws one spike with its foot around x, y. Place scales what is painted inside it, so the
    /// outline is divided by size to come out at 3.8 on each spike: at size .5 it is drawn 7.6 wide
    /// and shrinks back to 3.8. The glint is not divided and gets thinner along with the spike. The
    /// division rules out a size of zero.
    /// </summary>
    private static void Spike(Drawing art, double x, double y, double turn, double size)
    {
        using (art.Place(x, y, turn, size))
            art.Form("M-20 12C-18 -10 -8 -30 4 -34C14 -24 20 -6 20 12Z", spike, 3.8 / size, Glint("M-10 0Q-6 -18 2 -26", 4, .8, 1.4));
    }

    private static Drawing Neck()
    {
        var art = big.Part("side/neck/plain", -200, -470, 60, -200);
        foreach (var (x, y, turn) in new[] { (0.0, -300.0, 62.0), (-30, -342, 66), (-48, -388, 78) }) Spike(art, x, y, turn, .9);
        // A band through four points that narrows from 112 at the chest to 78 under the head.
        Shape neck = Along(112, 78, (-52, -236), (-72, -290), (-98, -350), (-108, -420));
        // The belly strip goes from fully veiled at y -232 to full colour at y -262, so it fades
        // out over 30 units where the neck runs into the body and leaves no hard edge. The body
        // reaches up to about y -296, so the whole fade lies in the overlap.
        Limb(art, neck, -236, -286, Skin, 4.2, Shade(Along(30, 22, (6, -240), (-16, -300), (-52, -356), (-66, -420)), .7, 8),
            Dab(Along(64, 34, (-118, -220), (-118, -290), (-136, -350), (-142, -424)), Blend.Between(0, -232, 0, -262, (0, belly.Color.Veil(0)), (1, belly.Color)), 1, 3),
            Crease("M-140 -270Q-110 -272 -92 -262M-146 -306Q-118 -310 -98 -300M-156 -342Q-130 -346 -110 -338M-160 -378Q-136 -382 -116 -374", 4, .85, .6, Dyed("belly-shade")));
        return art;
    }

    private static Drawing Tail()
    {
        var art = big.Part("side/tail/plain", 120, -260, 420, -60);
        // Sizes drop from .9 to .62 because the tail narrows from 104 to 26, and the last spike
        // leans the other way where the tail curls up.
        foreach (var (x, y, turn, size) in new[] { (232.0, -190.0, 30.0, .9), (276, -166, 20, .75), (318, -162, -4, .62) }) Spike(art, x, y, turn, size);
        art.Form(Along(104, 26, (150, -176), (206, -142), (268, -128), (326, -146), (370, -188)), Skin, 4.2, Shade(Along(30, 14, (150, -126), (206, -104), (272, -106), (338, -128), (384, -180)), .9, 7));
        return art;
    }

    /// <summary>The heart at the end of a dragon's tail.</summary>
    private static Drawing TailTip(Creature creature, double size = 1)
    {
        // Multiplies the numbers itself instead of using Place, so that the outline can follow its
        // own rule: 4 * Sqrt(size) gives 4 for the big heart and about 3.1 at size .6, where plain
        // scaling would give 2.4. A new touch must be multiplied by size as well, or it slips off
        // the small heart.
        var art = creature.Part("any/tail-tip/heart", -44 * size, -50 * size, 44 * size, 40 * size);
        art.Form(Heart(0, -4 * size, 30 * size), spike, 4 * Sqrt(size), Shade(Oval(14 * size, 6 * size, 18 * size, 18 * size), .5, 5 * size), Gloss(Oval(-14 * size, -18 * size, 7 * size, 5 * size), .9, 2));
        return art;
    }

    /// <summary>
    /// Any side but "near" gets the far look: the same outlines in shade colours. The with
    /// expressions copy a material and swap its paint, so the shared Skin stays as it is.
    /// </summary>
    private static Drawing Wing(string side)
    {
        var art = big.Part($"side/wing/{side}", 50, -530, 360, -210);
        var skin = side == "near" ? Plain("wing") : Plain("wing") with { Paint = Dyed("wing-shade") };
        var arm = side == "near" ? Skin : Skin with { Paint = Creature.Shade };
        // The three creases fan out from the wrist at 156, -460 and end exactly on the corners of
        // the lower edge: 254, -350, then 206, -308, then 162, -264. Move a corner and its crease
        // must move too.
        art.Form("M84 -270C96 -340 120 -420 160 -468C210 -500 280 -500 340 -470C318 -446 304 -420 300 -390C276 -392 260 -376 254 -350C230 -352 212 -336 206 -308C184 -306 168 -290 162 -264C140 -256 110 -252 84 -270Z", skin, 4,
            Shade("M100 -250C150 -290 200 -350 340 -450V-380L200 -250Z", .5, 14), Crease("M156 -460C190 -430 226 -390 254 -350M156 -460C176 -410 194 -360 206 -308M156 -460C160 -390 164 -320 162 -264", 4.4, .7, .6), Gloss("M180 -470C220 -484 270 -484 316 -466C280 -466 230 -462 190 -446Z", .6, 5));
        // The arm covers the front edge of the membrane, and the knob drawn after it covers the
        // end of the arm at 160, -464.
        art.Form(Along(34, 17, (92, -262), (108, -340), (132, -410), (160, -464)), arm, 4, Glint(Curve((84, -290), (100, -350), (128, -418)), 5, .8, 1.6, Dyed("coat-light")));
        art.Form(Oval(160, -466, 13), horn, 3.6);
        return art;
    }

    /// <summary>
    /// The name gives the part: "fore-far" becomes side/fore/far and "hind" becomes
    /// side/hind/plain. x is the middle of the leg and thigh the extra half-width at the top: with
    /// 18 the hind leg reaches x + 60 at y -146, 40 percent of the extra is left at y -100, and
    /// none from y -60 down. The left bound is x - 80, so a thigh over 39 would put an outline
    /// point outside it.
    /// </summary>
    private static Drawing Leg(string name, double x, double thigh)
    {
        var far = name.EndsWith("far");
        var art = big.Part($"side/{name.Replace("-far", "")}/{(far ? "far" : "plain")}", x - 80, -220, x + 84, -10);
        Shape leg = Blob((x, -208), (x + 36 + thigh, -190), (x + 42 + thigh, -146), (x + 34 + thigh * .4, -100), (x + 30, -60), (x + 32, -18), (x, -12), (x - 32, -18), (x - 29, -60), (x - 33 - thigh * .4, -100), (x - 41 - thigh, -146), (x - 36 - thigh, -190));
        // The far leg is already painted in the shade colour, so shading in that same colour would
        // not show; it takes coat-dark instead, at a weaker .3.
        Touch[] touches = [Shade(Blob((x + 16, -110), (x + 80, -140), (x + 70, 0), (x - 10, 0), (x + 8, -60)), far ? .3 : .85, 8, far ? Dyed("coat-dark") : Creature.Shade)];
        if (far) art.Form(leg, Skin with { Paint = Creature.Shade }, 4.2, touches);
        else Limb(art, leg, -206, -116, Skin, 4.2, touches);
        return art;
    }

    private static Drawing Foot(string side)
    {
        var art = big.Part($"any/foot/{side}", -60, -34, 50, 30);
        art.Form(Blob((-34, -14), (-14, -24), (14, -24), (34, -14), (40, 8), (28, 20), (-24, 21), (-48, 14), (-46, -2)), side == "far" ? Skin with { Paint = Creature.Shade } : Skin, 4, Shade(Oval(18, 18, 36, 12), .8, 5));
        // Each claw is 18 wide, from x - 9 to x + 9, so the first two meet at -33 and the third
        // starts at -13. They come after the foot to lie on top of it.
        foreach (var x in new[] { -42.0, -24, -4 }) art.Form($"M{x - 9} 20Q{x - 10} 6 {x} 5Q{x + 10} 6 {x + 9} 20Z", horn, 3);
        return art;
    }

    /// <summary>
    /// Eyes, nostrils, mouths and horns are parts of their own in All, so a mouth can change while
    /// the head stays one drawing.
    /// </summary>
    private static Drawing Head()
    {
        var art = big.Part("side/head/plain", -310, -580, -20, -350);
        art.Form(Blob((-130, -566), (-76, -552), (-44, -510), (-44, -456), (-70, -412), (-120, -388), (-180, -374), (-236, -372), (-280, -388), (-294, -422), (-280, -452), (-246, -466), (-230, -490), (-224, -524), (-186, -556)), Skin, 4.2,
            Shade(Blob((-40, -540), (-10, -440), (-90, -370), (-280, -350), (-240, -376), (-130, -392), (-78, -424), (-60, -480)), .9, 10),
            Dab(Blob((-310, -410), (-270, -408), (-210, -402), (-150, -398), (-130, -370), (-310, -350)), belly.Color, 1, 4), Gloss(Oval(-140, -550, 36, 8), .85, 5), Gloss(Oval(-262, -452, 16, 5), .8, 3),
            Dab(Oval(-92, -520, 7), Dyed("marks"), .9), Dab(Oval(-76, -500, 5), Dyed("marks"), .9), Dab(Oval(-106, -536, 4.5), Dyed("marks"), .9));
        return art;
    }

    /// <summary>
    /// The two horns have separate outlines, so four choices hang on the side: bounds, shape,
    /// crease and glint. Change them together, or the marks of one horn land beside it.
    /// </summary>
    private static Drawing Horn(string side)
    {
        var near = side == "near";
        var art = near ? big.Part("side/horn/near", -110, -640, 0, -520) : big.Part("side/horn/far", -210, -640, -120, -530);
        Shape shape = near ? "M-92 -546C-88 -590 -66 -622 -30 -628C-38 -604 -42 -576 -52 -532Q-72 -528 -92 -546Z" : "M-178 -548C-180 -590 -166 -620 -136 -630C-142 -604 -142 -578 -142 -548Q-160 -538 -178 -548Z";
        art.Form(shape, horn, 3.8, Crease(near ? "M-88 -566Q-68 -560 -48 -566M-76 -592Q-60 -586 -42 -592" : "M-178 -570Q-160 -564 -144 -570M-170 -594Q-156 -590 -142 -596", 4, .55, .8), Glint(near ? "M-80 -560Q-72 -594 -52 -612" : "M-168 -560Q-166 -592 -150 -614", 5, .9, 1.4));
        return art;
    }

    /// <summary>Where a princess sits, between neck and wings.</summary>
    private static Drawing Cushion()
    {
        var art = big.Part("side/saddle/cushion", -40, -340, 140, -70);
        // The strap is painted before the cushion and its trim, which cover its top end at y -268.
        art.Cord("M46 -268C40 -200 42 -140 50 -94", 12, Gold, 19, Gold.Outline);
        art.Line("M43 -260C38 -200 40 -140 47 -98", 3, "#fff6c4", .9);
        art.Form("M-8 -286C-16 -312 6 -322 24 -312C42 -304 62 -304 80 -312C100 -322 118 -308 108 -284C100 -262 0 -262 -8 -286Z", Raspberry, 4,
            Shade(Oval(96, -278, 24, 18), .5, 6), Gloss(Oval(14, -306, 12, 5), .95, 2), Crease("M-8 -272Q50 -254 110 -274", 7, .5, 3));
        art.Cord("M-8 -282C10 -266 90 -266 108 -282", 4, Gold, 8, Gold.Outline);
        art.Jewel(50, -286, 9, "#6fb7f2");
        return art;
    }

    /// <summary>A fin in place of an ear.</summary>
    private static Drawing Ear()
    {
        var art = big.Part("any/ear/fin", -20, -60, 80, 40);
        art.Form("M-10 10C4 -30 34 -48 66 -46C58 -32 58 -24 62 -14C50 -12 46 -4 48 8C36 8 30 14 28 24Q4 30 -10 10Z", Plain("wing"), 3.8, Crease("M0 8Q26 -18 52 -34M4 12Q28 0 48 0", 3.4, .7, .6), Glint("M4 -8Q22 -32 48 -40", 4, .7, 1.4));
        return art;
    }

    /// <summary>
    /// Yields a single drawing, as a sequence that All can spread in like the mouths.
    /// </summary>
    private static IEnumerable<Drawing> Nostrils()
    {
        var art = big.Part("any/nose/plain", -30, -12, 30, 12);
        art.Dab(Oval(-15, 0, 4.4, 6), Dyed("coat-line"), .8);
        art.Dab(Oval(13, 0, 5.4, 6.4), Dyed("coat-line"), .8);
        yield return art;
    }

    /// <summary>
    /// The mouths are drawn in the big dragon's units and Place shrinks them for the little one;
    /// the bounds lie outside Place and are scaled by hand. Line widths are divided by Sqrt(size),
    /// so they end up as width * Sqrt(size): at .6 the lip line of 4.4 is drawn 5.7 wide and comes
    /// out at 3.4, in step with the outline of TailTip.
    /// </summary>
    private static IEnumerable<Drawing> Mouths(Creature creature, double size)
    {
        var ink = Dyed("coat-line");
        foreach (var mouth in new[] { "smile", "open", "o", "chew", "sleep" })
        {
            var art = creature.Part($"any/mouth/{mouth}", -70 * size, -22 * size, 70 * size, 54 * size);
            using (art.Place(0, 0, 0, size))
            {
                // The cases share pieces: "o" gets just the hole, "open" gets hole, teeth and lip,
                // "smile" teeth and lip, while "chew" and "sleep" have one line of their own.
                if (mouth is "open" or "o")
                {
                    Shape hole = mouth == "o" ? Oval(-8, 10, 14, 15) : "M-50 -6Q-4 12 52 -12Q46 32 4 40Q-40 36 -50 -6Z";
                    // The tongue spans y 23 to 57 and relies on being cut off by the hole. The
                    // round mouth ends at y 25, so a mere 2 units of tongue show there.
                    art.Form(hole, new("#8f2a4a") { Paint = "#8f2a4a", Outline = ink }, 4 / Sqrt(size), Dab(Oval(4, 40, 30, 17), "#ff8fa2"));
                }
                // The teeth have uneven feet to suit the slope of the lip, and they come before
                // the lip line so that it lies over their upper edges.
                if (mouth is "smile" or "open") foreach (var x in new[] { -32.0, 30 }) art.Form($"M{x - 8} {(x < 0 ? 0 : -2)}L{x} {(x < 0 ? 14 : 12)}L{x + 8} {(x < 0 ? 3 : -4)}Z", new("#ffffff") { Paint = "#ffffff", Outline = ink }, 2.6 / Sqrt(size));
                // The default case serves smile and open. Its first curve repeats the upper edge
                // of the open hole, so change the two together.
                if (mouth != "o") art.Line(mouth switch { "sleep" => "M-34 2Q-8 12 30 -2", "chew" => "M-40 4Q-20 -6 0 4T42 -4", _ => "M-50 -6Q-4 12 52 -12M48 -18Q58 -12 56 -4" }, 4.4 / Sqrt(size), ink);
            }
            yield return art;
        }
    }

    private static IEnumerable<Drawing> Berry()
    {
        foreach (var bitten in new[] { false, true })
        {
            var art = big.Part("any/food/berry" + (bitten ? "-bitten" : ""), -50, -56, 50, 54);
            Shape fruit = bitten ? "M0 -28C30 -36 44 -12 36 12C30 30 16 42 0 46C-4 36 -12 34 -16 24C-22 20 -20 8 -12 6C-18 -4 -14 -20 0 -28Z" : "M0 -28C34 -40 50 -10 36 14C28 32 14 44 0 48C-14 44 -28 32 -36 14C-50 -10 -34 -40 0 -28Z";
            // The bite is on the left, so the bitten berry has its gloss moved from x -16 to 12
            // and its two left seeds painted at strength 0, which lets one list of touches do for
            // both fruits.
            art.Form(fruit, new("#f2455c") { Shade = "#8a1640", Light = "#ffe0d0" }, 4, Shade(Oval(22, 20, 24, 28), .5, 6), Gloss(Oval(bitten ? 12 : -16, -14, 9, 6), .95, 2),
                Dab(Oval(6, -6, 2.6, 4), "#ffe08a"), Dab(Oval(22, 4, 2.6, 4), "#ffe08a"), Dab(Oval(8, 16, 2.6, 4), "#ffe08a"), Dab(Oval(-14, 6, 2.6, 4), "#ffe08a", bitten ? 0 : 1), Dab(Oval(-4, 30, 2.6, 4), "#ffe08a", bitten ? 0 : 1));
            art.Form("M0 -26C-14 -20 -28 -24 -34 -34C-22 -34 -16 -38 -10 -46C-4 -40 4 -40 10 -46C14 -38 22 -34 34 -34C28 -24 14 -20 0 -26Z", new("#8fdc7c") { Shade = "#2f8a5c" }, 3.4);
            yield return art;
        }
    }

    /// <summary>A little cloud out of the nose: dragons snore in hearts.</summary>
    private static Drawing Puff()
    {
        var art = big.Part("any/puff/heart", -26, -26, 26, 26);
        art.Form(Heart(0, 0, 18), new("#ffd0de") { Paint = "#ffd9e6", Outline = "#d0749c" }, 3, Gloss(Oval(-8, -7, 5, 3), .95, 1));
        return art;
    }

    /// <summary>
    /// Unlike the tail tip and the mouths, this is no scaled copy of the big part: it has its own
    /// coordinates, with its lowest point at y 0.
    /// </summary>
    private static Drawing SmallBody()
    {
        var art = small.Part("side/body/plain", -60, -120, 80, 10);
        art.Form(Blob((-14, -108), (20, -104), (48, -78), (58, -44), (44, -12), (10, 0), (-24, -6), (-44, -32), (-46, -68), (-34, -96)), Skin, 3.6, Shade(Blob((-40, -14), (10, -10), (44, -40), (50, -90), (90, -80), (60, 20), (-50, 20)), .9, 7),
            Dab(Blob((-60, -84), (-26, -86), (-8, -56), (-12, -20), (-30, 4), (-60, 0)), belly.Color, 1, 3), Crease("M-52 -70Q-30 -72 -16 -64M-54 -50Q-30 -52 -10 -44M-50 -30Q-30 -32 -12 -24", 3, .85, .5, Dyed("belly-shade")));
        return art;
    }

    private static Drawing SmallHead()
    {
        var art = small.Part("side/head/plain", -140, -220, 60, -80);
        art.Form(Blob((-20, -208), (18, -198), (42, -168), (42, -132), (20, -106), (-20, -94), (-62, -90), (-98, -96), (-116, -114), (-108, -134), (-88, -146), (-84, -172), (-62, -198)), Skin, 3.6,
            Shade(Blob((46, -190), (60, -110), (0, -84), (-110, -80), (-60, -94), (10, -108), (34, -136), (32, -170)), .9, 6), Dab(Blob((-124, -112), (-84, -116), (-40, -106), (-30, -84), (-120, -84)), belly.Color, 1, 3), Gloss(Oval(-16, -196, 22, 5), .85, 3));
        art.Dab(Oval(-96, -122, 2.6, 3.4), Dyed("coat-line"), .8);
        art.Dab(Oval(-78, -122, 3, 3.6), Dyed("coat-line"), .8);
        return art;
    }

    private static Drawing SmallHorns()
    {
        var art = small.Part("side/horns/plain", -80, -250, 90, -130);
        // lean moves the tip while the foot stays at x - 13 to x + 13: the tips land at -46 and
        // 22.
        foreach (var (x, lean) in new[] { (-50.0, -4.0), (6, 8) }) art.Form($"M{x - 13} -194C{x - 12 + lean * .4} -216 {x - 2 + lean} -232 {x + 8 + lean} -236C{x + 12 + lean} -222 {x + 14} -206 {x + 13} -190Z", horn, 3.4, Glint($"M{x - 6} -202Q{x - 4 + lean * .5} -218 {x + 4 + lean} -226", 3.6, .9, 1));
        foreach (var (x, y, turn) in new[] { (38.0, -186.0, 44.0), (50, -156, 74) }) Spike(art, x, y, turn, .5);
        return art;
    }

    private static Drawing SmallWing(string side)
    {
        var art = small.Part($"side/wing/{side}", 10, -180, 150, -50);
        var skin = side == "near" ? Plain("wing") : Plain("wing") with { Paint = Dyed("wing-shade") };
        // As on the big wing, the creases end on corners of the lower edge, here 102, -100 and 80,
        // -80.
        art.Form("M26 -76C30 -112 46 -146 70 -162C94 -170 120 -166 140 -152C128 -142 124 -130 124 -118C112 -120 104 -112 102 -100C90 -100 82 -92 80 -80C64 -72 44 -70 26 -76Z", skin, 3.6, Crease("M66 -154C82 -140 94 -120 102 -100M66 -154C72 -130 78 -104 80 -80", 3.2, .7, .5), Gloss(Oval(96, -154, 22, 4), .6, 2.4));
        art.Form(Along(17, 9, (30, -76), (42, -118), (66, -154)), side == "near" ? Skin : Skin with { Paint = Creature.Shade }, 3.4);
        return art;
    }

    private static Drawing SmallLimb(string name)
    {
        var arm = name == "arm";
        var art = small.Part($"any/{name}/plain", -26, -22, 30, 52);
        art.Form(arm ? Along(22, 18, (0, -6), (-4, 12), (-10, 28)) : Along(30, 24, (0, -4), (-2, 14), (-6, 30)), Skin, 3.4, Shade(Oval(6, 22, 10, 22), .7, 3));
        // The -18.0 makes the first array one of doubles, and that in turn gives the bare list
        // beside it its type. Leg claws sit 7 lower because the leg is longer and thicker.
        foreach (var x in arm ? new[] { -18.0, -9 } : [-17, -6]) art.Form(Oval(x, arm ? 33 : 40, 4.4), horn, 2.4);
        return art;
    }

    private static Drawing SmallTail()
    {
        var art = small.Part("side/tail/plain", 20, -80, 170, 20);
        // The shading band follows the same bends further down, so it darkens the underside.
        art.Form(Along(46, 14, (36, -34), (66, -14), (100, -12), (128, -32), (140, -54)), Skin, 3.6, Shade(Along(14, 8, (36, -12), (70, 4), (106, 0), (138, -26), (150, -50)), .9, 4));
        return art;
    }
}
