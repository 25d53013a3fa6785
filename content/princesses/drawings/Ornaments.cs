/*
 * Builds small decorations as strokes or outlines that other drawings put in place. Most take a
 * position and a size and work out their points as shares of that size, so they keep their
 * proportions at any scale. Forms made of several pieces, such as the petals of a flower or the
 * loops of a bow, are first added up into one Outline and then drawn once, so that no lines show
 * where the pieces overlap. Strokes come from back to front, and callers must keep that order.
 */
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>Small things that many pictures share.</summary>
static class Ornaments
{
    /// <summary>Lies at the waist, where skirt and bodice meet.</summary>
    public static Stroke[] Belt(Dye? color = null, double width = 6) => Band("M-34 -244C-12 -234 12 -234 34 -244", width, color ?? Deco);

    /// <summary>A jewel in a setting.</summary>
    public static Stroke[] Jewel(double x, double y, double radius, Dye? stone = null, Dye? setting = null) =>
    [
        Form(Oval(x, y, radius, radius * 1.15), setting ?? Deco, 2.6),
        Dab(Oval(x, y, radius * .7, radius * .82), stone ?? Gem),
        Dab(Oval(x - radius * .2, y - radius * .28, radius * .26, radius * .3), (stone ?? Gem).Light),
    ];

    /// <summary>A bright spot on something round, upper left.</summary>
    public static Stroke Glint(double x, double y, double rx, double ry, double turn = 0, double opacity = .9) => Dab(Oval(x, y, rx, ry, turn), WHITE, opacity);

    /// <summary>Small stars on cloth.</summary>
    public static IEnumerable<Stroke> Stars(double turn, params (double X, double Y, double Size)[] spots) =>
        spots.SelectMany(spot => Ornament(spot.X, spot.Y, Dab(Star(0, 0, spot.Size, spot.Size * .46, turn), Deco)));

    /// <summary>A ribbon bow of half the width size.</summary>
    public static IEnumerable<Stroke> Bow(double x, double y, double size, Dye? ribbon = null, bool hasEnds = true)
    {
        // The order builds the bow up: the ends in the shade colour, the loops over them, folds
        // and lights on the loops, and last the knot, which hides where everything meets.
        var color = ribbon ?? Deco;
        if (hasEnds)
            yield return Form(Ribbon((0, 0), (-.35, .5), Corner(-.62, 1.2), Corner(-.3, 1.05), Corner(-.12, 1.25), (0, .5)) +
                Ribbon((0, 0), (.35, .5), Corner(.62, 1.2), Corner(.3, 1.05), Corner(.12, 1.25), (0, .5)), color.Shade, color.Line, 3);
        yield return Form(Ribbon((0, 0), (-.5, -.5), (-1, -.52), (-1.05, 0), (-1, .45), (-.5, .42)) +
            Ribbon((0, 0), (.5, -.5), (1, -.52), (1.05, 0), (1, .45), (.5, .42)), color, 3);
        foreach (var s in Sides)
        {
            yield return Brush(color.Shade, 1, (x + s * .2 * size, y, .5), (x + s * .55 * size, y - .08 * size, .16 * size),
                (x + s * .85 * size, y - .2 * size, .5));
            yield return Brush(color.Light, .9, (x + s * .5 * size, y - .36 * size, .5), (x + s * .78 * size, y - .4 * size, .13 * size),
                (x + s * .92 * size, y - .2 * size, .5));
        }
        yield return Form(Oval(x, y, .24 * size, .27 * size), color, 3);

        // Points are given for a bow of size 1 about 0, 0, scaled there and then moved. With size
        // 20 at x = 100 the loop's 1.05 lands at 121.
        Outline Ribbon(params Knot[] points) => Blob(points).Scaled(size).Moved(x, y);
    }

    /// <param name="turn">Where it points, in degrees; 90 is down.</param>
    public static Stroke Leaf(double x, double y, double length, double width, double turn, Dye color, bool hasVein = true)
    {
        // Gives places along the leaf first and across it second, so the shape below is written as
        // if it lay flat.
        var at = Along(x, y, turn);
        Knot root = Corner(at(0, 0)), tip = Corner(at(length, 0));
        // The shaded half bulges to .6 of the width where the leaf's own edge lies at .48, so no
        // unshaded strip is left along that side.
        List<Stroke> inside = [Dab(Blob(root, tip, at(length * .65, width * .5), at(length * .3, width * .6)), color.Shade, .75)];
        // The vein is at least 1 thick in the middle, however narrow the leaf: a width of 20 gives
        // 20 * .07 + 1 = 2.4.
        if (hasVein) inside.Add(
            Brush(color.Light, .85, at.Thick(length * .05, 0, 1), at.Thick(length * .5, 0, width * .07 + 1), at.Thick(length * .92, 0, .5)));
        return Form(Blob(root, at(length * .3, -width * .48), at(length * .65, -width * .4), tip, at(length * .65, width * .4), at(length * .3, width * .48)),
            color, 3.2, inside);
    }

    /// <summary>Hangs from x, y; turn 0 is straight down.</summary>
    public static Stroke Petal(double x, double y, double width, double length, double turn, Dye color, double depth = .6)
    {
        double w = width, h = length;
        var at = Along(x, y, turn);
        // The tip's place after turning. The tint below needs it, since its direction is given in
        // the drawing's coordinates and must turn with the petal.
        var tip = at(0, h);
        // Runs from the narrow root, .56 of the width, past the widest place halfway down, 1.04,
        // to the tip. The dark tint at the root has faded out at .6 of the length, and depth sets
        // how strong it starts.
        return Form(Blob(at(-w * .28, 0), at(-w * .52, h * .5), at(-w * .42, h * .86), at(-w * .06, h), at(w * .1, h * .97), at(w * .44, h * .84),
            at(w * .52, h * .48), at(w * .28, 0)), color, 3.6,
            Tint(Between(x, y, tip.X, tip.Y, (0, color.Dark.Veil(depth)), (.6, color.Veil(0)), (1, color.Light.Veil(.75)))),
            Brush(color.Light, .9, at.Thick(-w * .3, h * .5, .5), at.Thick(-w * .22, h * .78, w * .1), at.Thick(0, h * .9, .5)));
    }

    public static IEnumerable<Stroke> Flower(double x, double y, double radius, Dye color)
    {
        var petals = new Outline();
        // Five petals, at -90, -18, 54, 126 and 198; 270 would repeat the first.
        for (var turn = -90; turn < 270; turn += 72)
        {
            var (px, py) = Around(x, y, radius * .55, turn);
            // Neighbouring centres lie about .65 of the radius apart and each petal is .46 in
            // radius, so they overlap and leave no gap. The flower reaches .55 + .46, just over
            // its radius.
            petals += Oval(px, py, radius * .46);
        }
        return [Form(petals, color, 2.8, Dab(Oval(x, y, radius * .6), color.Light, .7)), Dab(Oval(x, y, radius * .3), Deco)];
    }

    public static Stroke Rose(double x, double y, double r, Dye? petals = null)
    {
        var color = petals ?? Main;
        var edge = new Outline();
        // Five steps of 72 degrees, beginning with a petal straight down, as y grows downwards.
        foreach (var turn in new[] { 90, 162, 234, 306, 18 })
        {
            var (sin, cos) = SinCos(turn * PI / 180);
            edge += Oval(x + cos * r * .45, y + sin * r * .42, r * .62);
        }
        // One spiral from three curves, each starting where the last one ended: from the heart
        // down to .3 of r, up to .46 above, and round to .62 below.
        Outline curl = $"M{x - r * .1} {y}C{x + r * .2} {y - r * .25} {x + r * .35} {y + r * .2} {x} {y + r * .3}" +
            $"C{x - r * .5} {y + r * .3} {x - r * .5} {y - r * .4} {x} {y - r * .46}" +
            $"C{x + r * .6} {y - r * .5} {x + r * .8} {y + r * .3} {x + r * .2} {y + r * .62}";
        // Dark in the heart and light at the rim gives depth. The spiral stays 1.8 wide for any r
        // up to 15.
        return Form(edge, color, 3,
            Dab(Oval(x, y, r * 1.1, r), Around(x, y - r * .1, r * 1.15, r * 1.15, (0, color.Dark.Veil(.9)), (.45, color.Veil(.5)), (1, color.Light.Veil(.7)))),
            Line(curl, Max(1.8, r * .12), color.Line, .75));
    }

    /// <summary>Light that flashes on an edge, as a star of four long rays.</summary>
    public static Stroke Sparkle(double x, double y, double scale) =>
        Dab(((Outline)"M0 -19C2 -5 5 -2 17 0C5 2 2 5 0 19C-2 5 -5 2 -17 0C-5 -2 -2 -5 0 -19Z").Scaled(scale).Moved(x, y), WHITE);

    /// <summary>A snowflake, as lines.</summary>
    public static Outline Flake(double x, double y, double radius)
    {
        var flake = new Outline();
        // Six arms, from 30 to 330 degrees.
        for (var turn = 30; turn < 390; turn += 60)
        {
            var (tip, fork) = (Around(x, y, radius, turn), Around(x, y, radius * .55, turn));
            flake += Straight(x, y, tip.X, tip.Y);
            foreach (var s in Sides)
            {
                // The barbs leave the arm at .55 of the radius and end level with about .8 of it,
                // short of the tip.
                var barb = Around(fork.X, fork.Y, radius * .36, turn + s * 45.8);
                flake += Straight(fork.X, fork.Y, barb.X, barb.Y);
            }
        }
        return flake;
    }
}
