using static DrawingKit.Kit;

namespace World;

/// <summary>Edges of round things, seen a little from above.</summary>
static class Rims
{
    extension(Drawing art)
    {
        /// <summary>The near half of a golden hoop; its ends lie at x - rx and x + rx, its middle ry lower.</summary>
        public void Hoop(double x, double y, double rx, double ry, double width)
        {
            art.Cord($"M{x - rx} {y}A{rx} {ry} 0 0 0 {x + rx} {y}", width, Gold, width + 5.8, "#8a4a2c");
            art.Line($"M{x - rx} {y + width * .28}A{rx} {ry} 0 0 0 {x + rx} {y + width * .28}", width * .3, Gold.Shade, .5, 1);
            art.Line($"M{x - rx} {y - width * .2}A{rx} {ry} 0 0 0 {x + rx} {y - width * .2}", width * .26, "#fff6c4", .95, .6);
        }
    }
}
