/*
 * Paints the poster that hangs on three boards, and the ropes for one of them. Reading All builds
 * four new drawings: Castle runs once for each name, so the three posters show the same picture
 * and differ only in name, while Ropes adds a drawing of its own.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>What hangs on the boards of castle, ranch and beanstalk.</summary>
static class Posters
{
    /// <summary>One for each page of pictures that are seen together.</summary>
    public static Drawing[] All => [Castle("rooms/main/poster"), Castle("ranch/board/poster"), Castle("jumper/board/poster"), Ropes()];

    private static Drawing Ropes()
    {
        var art = new Drawing("jumper/board/ropes", 120, 60, "Ropes of a board under an airship", left: -60, top: -50);
        // The ropes lean together, from 46 out at y 4 to 14 out at y -44; the negative left and
        // top bring that range into the drawing.
        foreach (var side in Sides) art.Cord($"M{side * 46} 4L{side * 14} -44", 3, "#fff0e4", 5, "#8a5a9a");
        return art;
    }

    private static Drawing Castle(string name)
    {
        var art = new Drawing(name, 320, 290, "Poster of the castle in a golden frame");
        // The pivot is the middle of the frame, 12 + 296 / 2 = 160 and 26 + 248 / 2 = 150, and
        // must move along with it.
        using (art.Group("board", pivot: (160, 150)))
        {
            art.Dab(Box(22, 38, 286, 244, 20), "#5b2350", .2, 7);
            art.Form(Box(12, 26, 296, 248, 20), Gold, 3.5, Glint(Box(12, 26, 296, 248, 20), 10, .5, 2.5));
            art.Flat(Box(32, 46, 256, 208, 8), Blend.Down((0, "#8a6ae0"), (.6, "#ff9fc4"), (1, "#ffe0b0")), 2.6, "#8a4a2c");
            art.Dab(Oval(222, 104, 24), "#fff3c4", .9, 1);
            foreach ((double x, double y, double size) in new[] { (60d, 74d, 8d), (104, 60, 6), (262, 70, 7), (176, 66, 5), (70, 128, 5) }) art.Dab(Star(x, y, size, softness: .25), "#fff3dc");
            art.Dab("M33.500 206Q96 166 160 200T286.500 190V246Q286 252 280 252H40Q34 252 33.500 246Z", "#7fcf9a");
            // The walls end at 216 whatever their top, and the middle tower comes last, so it
            // stands in front.
            foreach ((double x, double top, double width) in new[] { (106d, 140d, 26d), (188, 140, 26), (142, 116, 36) })
            {
                art.Flat(Box(x, top, width, 216 - top, 2), "#fff0e4", 2.4, "#8a5a9a");
                art.Flat($"M{x - 6} {top + 2}L{x + width / 2} {top - 40}L{x + width + 6} {top + 2}Z", "#ff6f9f", 2.4, "#8a2f63");
                art.Dab(Box(x + width / 2 - 4, top + 14, 8, 15, 4), "#8a6ae0");
            }
            art.Flat(Box(128, 168, 64, 50, 2), "#ffe3d2", 2.4, "#8a5a9a");
            art.Flat("M146 218V196Q146 182 160 182Q174 182 174 196V218Z", "#a8603c", 2.4, "#6a3420");
            art.Dab("M33.500 226Q110 200 170 222T286.500 212V246Q286 252 280 252H40Q34 252 33.500 246Z", "#5fb86a");
            foreach ((double x, double y) in new[] { (64d, 234d), (112, 240), (214, 238), (256, 230) }) art.Dab(Heart(x, y, 6), "#ff8fae");
            art.Flat(Crown(160, 44, 62, 46, 5), "#ffd977", 3.4, "#8a4a2c");
        }
        return art;
    }
}
