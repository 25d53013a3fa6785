/*
 * Draws small emblems into a Drawing, each from a place and a size, with colours that can often be
 * swapped. They are built in one of two ways. Some open a Place scope whose scale is size divided
 * by the half width the path was drawn for, and then use fixed numbers; others work size into each
 * coordinate and keep thin strokes visible with a lower bound. In both, the order of the calls is
 * the stacking order, so later strokes cover earlier ones.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>Small signs that recur: on the tips of eggs, on keys, boxes and litter. Size is half the width.</summary>
static class Ornaments
{
    /// <summary>
    /// The fallback for Leaf, built once and shared by its calls. Its outline also colours the
    /// vein.
    /// </summary>
    private static readonly Material leafGreen = new("#6fc257") { Shade = "#1f6a5c", Outline = "#2f5f3c" };

    extension(Drawing art)
    {
        /// <summary>Grows from x, y towards turn; 0 points right.</summary>
        public void Leaf(double x, double y, double length, double turn, Material? green = null)
        {
            using Drawing.Scope _ = art.Place(x, y, turn);
            // Two mirrored curves from root to tip. Their control points lie half a length off the
            // axis, but such a curve goes only half as far: a leaf of length 20 is 5 wide on each
            // side. The outline never gets thinner than 1.6, which holds up to length 16.
            art.Form($"M0 0Q{length * .4} {-length * .5} {length} 0Q{length * .4} {length * .5} 0 0Z", green ?? leafGreen, Max(1.6, length * .1),
                Line($"M0 0H{length * .72}", Max(1, length * .06), (green ?? leafGreen).Outline, .6));
        }

        public void Blossom(double x, double y, double size, Color petal, Color middle, int petals = 5)
        {
            // Collects the petals into one shape, so that they share one outline and one blend
            // across the whole flower.
            Shape flower = "";
            // The first petal points up and the others follow at equal angles. The 360.0 keeps the
            // division from being cut to whole degrees, as with 7 petals.
            for (var i = 0; i < petals; i++)
            {
                (double px, double py) = Around(x, y, size * .58, -90 + i * 360.0 / petals);
                flower += Oval(px, py, size * .46);
            }
            // The outline goes under the fill, which hides its inner half and the lines between
            // petals. At size 10 the stroke is 3.6 wide and 1.8 of it shows.
            art.Line(flower, Max(2.6, size * .36), petal.Outline);
            // The extra disc of half the size closes the gaps where the petals meet.
            art.Dab(flower + Oval(x, y, size * .5),
                Blend.Between(x - size, y - size, x + size, y + size, (0, petal.Sunlit(.5)), (.5, petal), (1, petal.Shaded(.3))));
            art.Flat(Oval(x, y, size * .3), middle, Max(1.2, size * .1), middle.Outline);
        }

        // Drawn for a half width of about 14, so size 14 gives scale 1 and size 28 doubles it.
        public void RoseHead(double x, double y, double size, Material petal)
        {
            using Drawing.Scope _ = art.Place(x, y, 0, size / 14);
            art.Form("M-15 -1C-17 -10 -8 -17 0 -14C9 -18 18 -9 15 1C16 10 7 16 0 14C-8 17 -17 9 -15 -1Z", petal, 2.8, Shade(Oval(7, 9, 11, 8), .5, 3),
                Gloss(Oval(-7, -8, 5, 3), .75, 1.5));
            // The curls lie on the finished head and would vanish if drawn before it.
            art.Line("M3 -3C2 -6 -5 -6 -5 -1C-5 5 5 6 8 0C10 -7 1 -11 -5 -9M-10 0C-10 8 -2 12 6 9", 2.3, petal.Outline);
        }

        // A tint replaces the base colour alone; shade and outline stay violet.
        public void Cloudlet(double x, double y, double size, Color? tint = null)
        {
            using Drawing.Scope _ = art.Place(x, y, 0, size / 20);
            art.Form("M-12 9C-23 9 -23 -4 -14 -5C-13 -17 3 -18 6 -9C13 -13 21 -6 18 0C23 5 19 9 13 9Z",
                new(tint ?? "#ffffff") { Shade = "#9a80d8", Outline = "#7f6cb0", Dusk = .2 }, 3, Shade(Oval(6, 11, 18, 6), .4, 2.5),
                Gloss(Oval(-6, -8, 5, 3), .9, 1.5));
        }

        public void Rainbow(double x, double foot, double radius, params ReadOnlySpan<Color> colors)
        {
            // Called without colours, it falls back to these five, which also keeps the division
            // below from meeting zero.
            if (colors.Length == 0) colors = ["#ff7a9a", "#ffb85c", "#ffe98a", "#8fe0b0", "#8fc4ff"];
            // The steps share .6 of the radius. With radius 50 and five colours each is 6, so the
            // arches have radii 50, 44, 38, 32 and 26.
            var wide = radius * .6 / colors.Length;
            // A slightly larger arch underneath leaves a border of 2.4.
            art.Dab(Arch(radius + 2.4), "#9a5a94");
            // Arches are filled half discs, so they must go from large to small. Each leaves a
            // band of the one before, and the last colour fills the rest.
            for (var i = 0; i < colors.Length; i++) art.Dab(Arch(radius - i * wide), colors[i]);

            // The arc runs from left to right over the top, and Z closes it along the foot.
            Shape Arch(double r) => $"M{x - r} {foot}A{r} {r} 0 0 1 {x + r} {foot}Z";
        }

        // The first curve swings out to about .84 of size left of x, the second comes back about
        // .11 left of it. That leaves a crescent some .73 of size thick, open to the right.
        public void Moon(double x, double y, double size, Material? gold = null) => art.Form(
            $"M{x + size * .45} {y - size}C{x - size * 1.3} {y - size * 1.1} {x - size * 1.3} {y + size * 1.1} {x + size * .6} {y + size * .9}" +
            $"C{x - size * .3} {y + size * .5} {x - size * .35} {y - size * .5} {x + size * .45} {y - size}Z",
            gold ?? Gold, Max(1.8, size * .15),
                Glint($"M{x - size * .75} {y - size * .4}Q{x - size * .95} {y + size * .1} {x - size * .5} {y + size * .6}", size * .16, .9,
                    size * .06));

        // The turn goes into the star's shape, not into a Place, so the gloss stays at the upper
        // left however the star is turned.
        public void GoldStar(double x, double y, double size, Material? gold = null, double turn = 0) => art.Form(
            Star(x, y, size, .54, turn: turn - 90), gold ?? new("#ffd25a") { Shade = "#d9603a", Outline = "#9a4a2a" }, Max(1.6, size * .16),
            Gloss(Oval(x - size * .25, y - size * .3, size * .28, size * .2), .95, size * .08, "#fffdf0"));

        // The arms stand at 30, 90 and so on to 330, so one points straight down and one straight
        // up.
        public void Snowflake(double x, double y, double size, Paint paint, double width)
        {
            Shape flake = "";
            for (var i = 0; i < 6; i++)
            {
                var turn = 30 + i * 60;
                ((double X, double Y) tip, (double X, double Y) knot) = (Around(x, y, size, turn), Around(x, y, size * .55, turn));
                ((double X, double Y) left, (double X, double Y) right) = (Around(knot.X, knot.Y, size * .36, turn - 50), Around(knot.X, knot.Y, size * .36, turn + 50));
                // Adds an arm and its two barbs, which meet at the knot, .55 of the way out. The
                // barbs end at about .55 + .36 * Cos(50°) = .78 of size, short of the tip.
                flake += $"M{x} {y}L{tip.X} {tip.Y}M{left.X} {left.Y}L{knot.X} {knot.Y}L{right.X} {right.Y}";
            }
            // One stroke for the whole flake, so that a translucent paint doesn't darken where the
            // arms cross.
            art.Line(flake, width, paint);
        }

        /// <summary>A ribbon tied to a bow; its knot is at x, y.</summary>
        public void Bow(double x, double y, double size, Material silk, Material? knot = null)
        {
            using Drawing.Scope _ = art.Place(x, y, 0, size / 20);
            // side mirrors one loop to the other; both start at 0, 0.
            foreach (var side in Sides)
                art.Form($"M0 0C{side * 4} -12 {side * 15} -15 {side * 20} -11C{side * 23} -5 {side * 23} 6 {side * 20} 11" +
                    $"C{side * 15} 14 {side * 5} 11 0 0Z",
                    silk, 2.8, Crease($"M{side * 3} 1Q{side * 10} 0 {side * 14} 1M0 3Q{side * 10} 13 {side * 20} 11", 3, .5, 1),
                    Glint($"M{side * 5} -7Q{side * 12} -13 {side * 18} -9", 2.4, .8, .8));
            // The knot comes last to cover the point where the loops meet. Without a material of
            // its own it takes the silk's.
            art.Form(Box(-5.5, -6, 11, 12, 4.5), knot ?? silk, 2.6, Gloss(Oval(-1.5, -3, 2.4, 1.8), .95, .5));
        }

        /// <summary>A scallop shell, open side down.</summary>
        public void Scallop(double x, double y, double size, Material shell)
        {
            using Drawing.Scope _ = art.Place(x, y, 0, size / 12);
            art.Form("M-3 10H3L12 0Q13 -5 8 -7Q7 -12 2.5 -10.5Q0 -13 -2.5 -10.5Q-7 -12 -8 -7Q-13 -5 -12 0Z", shell, 2.2,
                Gloss(Oval(-4, -5, 4, 3), .7, 1.4));
            // The ribs fan out from the narrow foot towards the wavy upper edge.
            art.Line("M0 8V-8M-2.4 7.5L-6 -6M2.4 7.5L6 -6", 1.5, shell.Outline, .75);
        }

        // Size 12 gives scale 1, where the bolt runs from -16 to 16: it is taller than its size.
        public void Bolt(double x, double y, double size, Material? gold = null)
        {
            using Drawing.Scope _ = art.Place(x, y, 0, size / 12);
            art.Form(Polygon(1.4, (3, -16), (-9, 3), (-1, 3), (-5, 16), (9, -3), (1, -3), (8, -16)),
                gold ?? new("#ffe04a") { Shade = "#e0802c", Outline = "#7a4a2a" }, 2.4, Glint("M2 -13L-5 1", 2, .9, .6));
        }

        public void Cherries(double x, double y, double size)
        {
            using Drawing.Scope _ = art.Place(x, y, 0, size / 16);
            // The stalks go in first, so that the fruits cover their lower ends. The leaf sits
            // where both stalks start and scales with them.
            art.Cord("M2 -14Q-8 -6 -8 2M2 -14Q8 -6 8 4", 2, "#8fc25a", 4.8, "#2f5f3c");
            art.Leaf(2, -14, 14, -14);
            foreach ((int cx, int cy) in new[] { (-8, 6), (8, 8) })
                art.Form(Oval(cx, cy, 8.4), new("#f03a52") { Shade = "#7a0f3c" }, 2.4, Gloss(Oval(cx - 3, cy - 3.4, 2.8, 2.2), .95, .4));
        }

        public void Flame(double x, double y, double size)
        {
            using Drawing.Scope _ = art.Place(x, y, 0, size / 14);
            // Three flames lie on each other, red, orange and pale yellow, each smaller than the
            // last; any other order would hide the inner ones.
            art.Form("M0 16C-14 16 -17 3 -10 -5C-10 0 -7 2 -6 1C-7 -8 -2 -13 3 -19C3 -12 7 -10 10 -5C16 4 12 16 0 16Z",
                new("#ff5a2c") { Shade = "#b01f3c", Outline = "#8a1f2c", Sun = .1 }, 2.6);
            art.Dab("M0 14C-8 14 -10 6 -6 1C-4 5 -2 4 -2 1C-2 -4 1 -7 3 -9C3 -4 8 0 8 5C8 11 5 14 0 14Z", "#ffb02c");
            art.Dab("M0 14C-5 14 -5 8 -2 6C-1 8 1 6 1 3C5 6 5 14 0 14Z", "#fff0a0");
        }

        public void Lotus(double x, double y, double size)
        {
            using Drawing.Scope _ = art.Place(x, y, 0, size / 14);
            Material petal = new("#ff9fb8") { Shade = "#c03a6c", Outline = "#94284c", Dusk = .2 };
            // The low outer petals come first, then the steeper pair, then the middle one, so that
            // each layer hides the roots of the one before. x, y is the root, and the flower rises
            // 25 above it at scale 1.
            foreach (var side in Sides)
                art.Form($"M0 0C{side * 10} 2 {side * 20} -4 {side * 22} -12C{side * 14} -13 {side * 6} -10 0 0Z", petal, 2.4);
            foreach (var side in Sides)
                art.Form($"M0 0C{side * 10} -2 {side * 15} -12 {side * 13} -20C{side * 6} -18 {side * 1} -12 0 0Z", petal, 2.4);
            art.Form("M0 1C-9 -6 -7 -19 0 -25C7 -19 9 -6 0 1Z", petal, 2.4, Gloss(Oval(-2, -14, 2, 5), .7, 1));
        }

        public void Paw(double x, double y, double size, Paint paint)
        {
            var s = size;
            // Pad and toes form one shape, so a translucent paint stays even where they overlap.
            // The outer toes end at .72 + .26 = .98 of size from the middle.
            Shape paw = Oval(x, y + s * .3, s * .6, s * .5);
            foreach ((double dx, double dy) in new[] { (-.72, -.2), (-.27, -.68), (.27, -.68), (.72, -.2) })
                paw += Oval(x + s * dx, y + s * dy, s * .26, s * .32);
            art.Dab(paw, paint);
        }

        /// <summary>A peacock's feather, from its root up to its eye.</summary>
        public void Plume(double root, double eye, double size)
        {
            // There is no x: the plume stands on the line x = 0, and the caller must place it. eye
            // has to be the smaller y, as the tip lies 1.3 sizes above it.
            art.Form($"M-3 {root}C{-size * 1.2} {eye + size} {-size * 1.1} {eye - size * 1.2} 0 {eye - size * 1.3}" +
                $"C{size * 1.1} {eye - size * 1.2} {size * 1.2} {eye + size} 3 {root}Z",
                new("#2fae72") { Shade = "#0c5a6c", Outline = "#0c4a50" }, Max(2, size * .2));
            // The three ovals shrink from .66 to .28 of size and slip downwards, so each leaves a
            // ring that is wider at the top.
            art.Dab(Oval(0, eye, size * .66, size * .74), "#f3c24a");
            art.Dab(Oval(0, eye + size * .06, size * .46, size * .52), "#2fb8d8");
            art.Dab(Oval(0, eye + size * .14, size * .28, size * .32), "#1f2f8c");
        }
    }
}
