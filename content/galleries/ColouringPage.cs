/*
 * Draws one page of closed shapes, an egg with face and crown among clouds, a hill and flowers.
 * Area fills a shape white before it outlines it, so a later shape hides the lines beneath it and
 * the calls must run from back to front.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>A page to colour: white within dark lines. Every area is closed.</summary>
static class ColouringPage
{
    private const double LINE = 7;

    public static Drawing[] All => [Egg()];

    private static Drawing Egg()
    {
        var art = new Drawing("galleries/colouring-page", 480, 480, "An egg princess to colour");
        art.Dab("M0 0H480V480H0Z", White);
        Area(Oval(96, 92, 46));
        foreach ((int x, int y) in new[] { (330, 96), (366, 76), (404, 98) }) Area(Oval(x, y, 30, 26));
        // The hill runs 10 beyond the page at the sides and below, so its outline there is not
        // seen.
        Area("M-10 400Q120 330 240 352Q360 330 490 400V490H-10Z");
        Area("M240 96C316 96 366 196 366 276C366 350 312 396 240 396C168 396 114 350 114 276C114 196 164 96 240 96Z");
        Area("M116 250L152 284L188 250L224 284L260 250L296 284L332 250L364 280L360 318L332 290L296 324L260 290L224 324L188 290L152 324L118 298Z");
        Area("M180 132L170 60L208 92L240 46L272 92L310 60L300 132Q240 112 180 132Z");
        foreach (int x in new[] { 206, 274 }) Area(Oval(x, 196, 18, 22));
        Area("M214 232Q240 258 266 232Q240 240 214 232Z");
        foreach ((int x, int y) in new[] { (66, 420), (414, 424) })
        {
            for (int i = 0; i < 5; i++)
            {
                (double X, double Y) petal = Around(x, y, 26, i * 72 - 90);
                Area(Oval(petal.X, petal.Y, 17));
            }
            // Comes last because the petals reach under it: 26 − 17 leaves 9, and its radius is
            // 15.
            Area(Oval(x, y, 15));
        }
        return art;

        void Area(Shape shape)
        {
            art.Dab(shape, White);
            art.Line(shape, LINE, Ink);
        }
    }
}
