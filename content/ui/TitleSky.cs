using DrawingKit;
using static System.Math;
using static DrawingKit.Palette;
using static DrawingKit.Shapes;
using static DrawingKit.Touch;

namespace World;

/// <summary>What moves over the title's meadow.</summary>
static class TitleSky
{
    private const int BUTTERFLY_FRAMES = 8, BUTTERFLY_COLUMNS = 4, CELL_WIDTH = 60, CELL_HEIGHT = 52;

    public static Drawing[] All =>
        [Cloud(), Sunbeams(), Balloon("pink", "#ff6f96"), Balloon("blue", "#5f9bf0"), Butterfly("violet", "#a07cf0", "#ffcf6a"), Butterfly("orange", "#ff9a4a", "#fff0b0"), Bubble()];

    private static Drawing Cloud()
    {
        var art = new Drawing("ui/title/cloud", 260, 140, "Title: a cloud", left: -130, top: -100);
        Outdoors.Cloud(art, 0, 0, 1, 1, White, "#f0b4d4");
        return art;
    }

    /// <summary>The sun and its beams. Soft enough to be shown much larger: they reach over the whole sky.</summary>
    private static Drawing Sunbeams()
    {
        const int reach = 190;
        var art = new Drawing("ui/title/sunbeams", 2 * reach, 2 * reach, "Title: beams of the sun", left: -reach, top: -reach);
        art.Dab(Oval(0, 0, 82), Blend.Around(0, 0, 82, 82, (0, "#fff8d0"), (.35, "#fff0b8".Veil(.7)), (1, "#fff0b8".Veil(0))));
        using Drawing.Scope faded = art.Fade(.28);
        for (var i = 0; i < 14; i++)
        {
            ((double X, double Y) from, (double X, double Y) to) = (Around(0, 0, reach, i * 360 / 14.0), Around(0, 0, reach, i * 360 / 14.0 + 11));
            art.Dab($"M0 0L{from.X} {from.Y}L{to.X} {to.Y}Z", Blend.Around(0, 0, reach, reach, (0, "#fffbe0".Veil(.95)), (.6, "#fffbe0".Veil(.4)), (1, "#fffbe0".Veil(0))));
        }
        return art;
    }

    private static Drawing Balloon(string name, Color color)
    {
        var art = new Drawing($"ui/title/balloon-{name}", 70, 118, $"Title: {name} balloon", left: -35, top: -44);
        using Drawing.Scope _ = art.Place(0, 0);
        Outdoors.Balloon(art, 0, 0, 1, color);
        return art;
    }

    /// <summary>A sheet of frames, row by row: the wings close and open again.</summary>
    private static Drawing Butterfly(string name, Color wing, Color spot)
    {
        var art = new Drawing($"ui/title/butterfly-{name}", CELL_WIDTH * BUTTERFLY_COLUMNS, CELL_HEIGHT * BUTTERFLY_FRAMES / BUTTERFLY_COLUMNS, $"Title: {name} butterfly, {BUTTERFLY_FRAMES} frames");
        for (var frame = 0; frame < BUTTERFLY_FRAMES; frame++)
        {
            double open = .34 + .66 * (.5 + .5 * Cos(frame * 2 * PI / BUTTERFLY_FRAMES));
            using Drawing.Scope cell = art.Place((frame % BUTTERFLY_COLUMNS + .5) * CELL_WIDTH, (frame / BUTTERFLY_COLUMNS + .5) * CELL_HEIGHT, turn: 12);
            foreach (int side in Sides)
            {
                using Drawing.Scope half = art.Place(0, 0, scale: side * open, scaleY: 1);
                art.Form("M1 -2C6 -22 24 -24 25 -12C26 -3 14 3 1 2Z", wing, 2, Ink, Dab(Oval(16, -12, 5, 4), spot), Gloss(Oval(9, -13, 4, 3), .6, 2));
                art.Form("M1 1C14 2 21 8 17 15C12 21 4 15 1 5Z", wing, 2, Ink, Dab(Oval(11, 10, 3, 3), spot));
            }
            art.Dab(Oval(0, 0, 2.4, 10), Ink);
            art.Line("M-1 -9Q-3 -16 -7 -18M1 -9Q3 -16 7 -18", 1.4, Ink);
        }
        return art;
    }

    private static Drawing Bubble()
    {
        var art = new Drawing("ui/title/bubble", 56, 56, "Title: a soap bubble to pop", left: -28, top: -28);
        art.Dab(Oval(0, 0, 25), Blend.Round((0, "#ffffff".Veil(.05)), (.72, "#d8f4ff".Veil(.16)), (.9, "#ffc4ec".Veil(.55)), (1, "#b9a4ff".Veil(.75))));
        art.Line("M-17 -6Q-14 -16 -5 -19", 4, White, .95, .6);
        art.Dab(Oval(12, 12, 4, 3), White, .7, 1);
        return art;
    }
}
