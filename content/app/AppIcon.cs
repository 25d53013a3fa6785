using static DrawingKit.Kit;

namespace World;

/// <summary>The game's face on the desktop: an egg that wears its crown. Each size has a drawing of its own, with as much on it as can be seen there.</summary>
static class AppIcon
{
    private const int MEASURE = 256;

    /// <summary>Pixels of its sides, as desktops ask for them.</summary>
    public static int[] Sizes { get; } = [16, 20, 24, 32, 40, 48, 64, 128, 256];

    public static Drawing[] All => [.. Sizes.Select(Draw)];

    private static Drawing Draw(int size)
    {
        bool isTiny = size < 32, isLarge = size > 48;
        double pixel = (double)MEASURE / size, outline = Math.Max(8, pixel), edge = outline / 2;
        Material shell = new("#ff7fae") { Shade = "#a82a78", Outline = "#5f1c58" }, gold = new("#ffc23d") { Light = "#fff6c4", Shade = "#d9602c", Outline = "#8a3a2a" };
        var art = new Drawing($"app/icon/{size}", MEASURE, MEASURE, "Crownlings");

        Shape hem = isTiny ? "M20 200L74 170L128 200L182 170L236 200" : "M8 204L38 178L68 204L98 178L128 204L158 178L188 204L218 178L248 204", egg = Egg(128, 46, 200 - outline, 210 - edge);
        art.Form(egg, shell, outline, Dab(hem + "V260H8Z", "#fff0d8"), Shade(Oval(226, 170, 44, 104), .4, 16), Gloss(Oval(58, 138, 11, 24), .9, isLarge ? 4 : 0, White));
        if (isLarge) using (art.Inside(egg)) art.Line(hem, 6, "#f7b63a");
        foreach (int side in Sides)
        {
            double x = 128 + side * (isTiny ? 2.5 * pixel : 34);
            art.Dab(isTiny ? Box(x - pixel / 2, (Math.Round(144 / pixel) - 1) * pixel, pixel, 2 * pixel, 0) : Oval(x, 146, 14, 19), "#4a1c46");
            if (!isTiny) art.Dab(Oval(x - 5, 138, 6), White);
            if (isLarge) art.Dab(Oval(128 + side * 62, 168, 15, 9), "#ff4f86", .55, 3);
        }
        if (!isTiny) art.Line("M116 168Q128 180 140 168", isLarge ? 6 : 8, "#4a1c46");

        // on few pixels only a broad crown without a dark edge has three points
        if (isTiny) art.Form(Crown(86, 3 * pixel / 8, 92), gold, pixel / 3, Crease("M50 92H206", pixel, 1, 0, "#e07a1c"));
        else art.Form(Crown(70, edge + (isLarge ? 10 : 0), 92), gold, outline, Shade(Oval(190, 80, 30, 40), .5, 10), Glint("M86 84L76 50", 7, .9, 2));
        if (isLarge)
        {
            art.Form(Heart(128, 74, 14), "#ff4f86", 4, Gloss(Oval(122, 69, 4, 3), .95, .5));
            foreach ((double x, double y) in new[] { (58, 32), (128, 14), (198, 32) }) art.Pearl(x, y, 9, "#7fd6ea");
        }
        return art;
    }

    /// <summary>Its middle point reaches up to the top; the others lean outwards.</summary>
    private static Shape Crown(double half, double top, double foot)
    {
        double left = 128 - half, right = 128 + half;
        return $"M{left + 20} {foot}L{left} {top + 20}L{left + half * .69} {foot - 38}L128 {top}L{right - half * .69} {foot - 38}L{right} {top + 20}L{right - 20} {foot}Q128 {foot + 16} {left + 20} {foot}Z";
    }
}
