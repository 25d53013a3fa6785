/*
 * Draws two families of 64 x 64 glyphs. Icon takes a drawing action and runs it twice, first as a
 * faded dark copy set lower, then plain on top; MenuIcon takes finished shapes and lays them down
 * once in white without a shadow. Solid, Speaker, Note and Gear are the strokes and shapes that
 * the entries of All share. Castle, Icon and Solid are public, so a change to them reaches beyond
 * the icons listed here.
 */
using static DrawingKit.Kit;

namespace World;

/// <summary>64 x 64, one solid cream glyph with a soft dark copy below, so that it reads on any button.</summary>
static class Icons
{
    private static readonly Color glyph = "#fffaf0";

    /// <summary>Stands for the castle room, on buttons and on the signpost to it.</summary>
    public static Shape Castle => Polygon(2.5, (6, 56), (6, 24), (13, 24), (13, 30), (19, 30), (19, 24), (23, 24), (23, 10), (29, 10), (29, 16), (35, 16), (35, 10), (41, 10), (41, 24), (45, 24), (45, 30), (51, 30), (51, 24), (58, 24), (58, 56));

    /// <summary>
    /// A property with a body, not a stored list: each access draws the whole set anew.
    /// </summary>
    public static Drawing[] All =>
    [
        Icon("close", art => art.Line("M17 17L47 47M47 17L17 47", 11, glyph)),
        Icon("back", art => art.Line("M37 13L18 32L37 51", 11, glyph)),
        Icon("check", art => art.Line("M13 34L27 47L51 18", 11, glyph)),
        Icon("plus", art => art.Line("M32 14V50M14 32H50", 11, glyph)),
        Icon("pause", art => art.Line("M22 15V49M42 15V49", 11, glyph)),
        Icon("play", art => Solid(art, Polygon(9, (18, 10), (54, 32), (18, 54)), 4)),
        Icon("shield", art =>
        {
            // The shield is laid first and the tick over it; in the dark copy both merge into one
            // silhouette.
            Solid(art, "M32 6Q43 14 56 14V31C56 45 46 54 32 59C18 54 8 45 8 31V14Q21 14 32 6Z");
            art.Line("M21 32L29 40L44 24", 6.5, "#7a4ac0");
        }),
        Icon("film", art =>
        {
            Shape film = Box(5, 14, 54, 38, 8), holes = "";
            // Four pairs of holes, starting at x = 11, 23, 35 and 47. The last pair ends at 53,
            // inside the film's right edge at 59, so a fifth would break through it.
            for (var x = 0; x < 4; x++) holes += Box(11 + x * 12, 18, 6, 5, 1.5) + Box(11 + x * 12, 43, 6, 5, 1.5);
            // The arrow is cut out along with the holes, so the button shows through it instead of
            // a second colour.
            art.Dab(film.Without(holes).Without(Polygon(2, (26, 25), (26, 41), (41, 33))), glyph);
        }),
        Icon("heart", art => art.Dab(Heart(32, 31, 25), glyph)),
        Icon("home", art =>
        {
            Solid(art, Polygon(5, (32, 8), (58, 32), (50, 32), (50, 55), (14, 55), (14, 32), (6, 32)));
            art.Dab(Heart(32, 41, 8.5), "#e8508a");
        }),
        Icon("places", art =>
        {
            Solid(art, Castle);
            // The gate starts at y = 57, a little below the castle's foot at 56, so no cream
            // sliver stays under it.
            art.Dab("M24 57V45A8 8 0 0 1 40 45V57Z", "#e8508a");
        }),
        Icon("settings", art => art.Dab(Gear().Without(Oval(32, 32, 8.5)), glyph)),
        Icon("sound", art =>
        {
            Speaker(art);
            art.Line("M40 23Q46 32 40 41M48 15Q59 32 48 49", 6.5, glyph);
        }),
        Icon("sound-off", art =>
        {
            Speaker(art);
            art.Line("M42 25L55 39M55 25L42 39", 6.5, glyph);
        }),
        Icon("music", Note),
        Icon("music-off", art =>
        {
            // The using holds for the note alone; the bar that strikes it out comes after and
            // keeps its full strength.
            using (art.Fade(.6)) Note(art);
            art.Cord("M11 53L53 11", 6.5, White, 13, "#7a2f6c");
        }),
        Icon("replay", art =>
        {
            art.Line("M48 20A20 20 0 1 0 52 35", 8.5, glyph);
            Solid(art, Polygon(3, (54, 8), (54, 28), (35, 25)), 2);
        }),
        Icon("profile", art =>
        {
            // Crown and head are repeated with the same numbers in the menu bar's "profile" below.
            // Change both to keep the two alike.
            art.Dab(Crown(32, 20, 26, 15, 2.5), glyph);
            art.Dab(Oval(32, 31, 11.5), glyph);
            Solid(art, "M9 57C9 46 20 43 32 43C44 43 55 46 55 57Q32 61 9 57Z", 2);
        }),
        Icon("jam", art =>
        {
            art.Dab(Box(16, 8, 32, 10, 4), glyph);
            // The menu bar's "jam" repeats this jar and heart, but cuts the heart out where this
            // one paints it violet.
            art.Dab("M17 21H47C53 25 54 30 54 36V47Q54 56 45 56H19Q10 56 10 47V36C10 30 11 25 17 21Z", glyph);
            art.Dab(Heart(32, 38, 10.5), "#9a5ae0");
        }),
        Icon("games", art =>
        {
            art.Dab("M18 18H46C56 18 60 34 59 45C58 54 49 54 44 45H20C15 54 6 54 5 45C4 34 8 18 18 18Z", glyph);
            art.Line("M20 25V37M14 31H26", 5.5, "#ff8a2c");
            art.Dab(Oval(42, 27.5, 3.7) + Oval(48, 35, 3.7), "#ff8a2c");
        }),
        Icon("camera", art =>
        {
            Shape body = "M9 18H20L25 10H39L44 18H55Q60 18 60 23V47Q60 53 54 53H10Q4 53 4 47V23Q4 18 9 18Z";
            art.Dab(body.Without(Oval(32, 34, 11.5)), glyph);
            art.Dab(Oval(32, 34, 6), glyph);
        }),
        Icon("wardrobe", art =>
        {
            art.Line("M32 25V20C40 18 38 7 31 8Q26 9 26 14", 5.5, glyph);
            art.Line("M32 26L56 45Q58 51 51 51H13Q6 51 8 45Z", 6.5, glyph);
        }),
        MenuIcon("profile", Crown(32, 20, 26, 15, 2.5), Oval(32, 31, 11.5), Blob((9, 57), (13, 47), (32, 43), (51, 47), (55, 57), (32, 60))),
        MenuIcon("jam", Box(16, 8, 32, 10, 4), ((Shape)"M17 21H47C53 25 54 30 54 36V47Q54 56 45 56H19Q10 56 10 47V36C10 30 11 25 17 21Z").Without(Heart(32, 38, 10.5))),
        // other games stand side by side like toys on a shelf
        MenuIcon("games", Box(5, 6, 25, 25, 7).Without(Heart(17.5, 18.5, 8)), Box(34, 6, 25, 25, 7).Without(Oval(46.5, 18.5, 7)),
            Box(5, 35, 25, 25, 7).Without(Polygon(3, (17.5, 40), (25, 54), (10, 54))), Box(34, 35, 25, 25, 7).Without(Crown(46.5, 54, 17, 12, 2))),
    ];

    /// <summary>White, to be tinted, on the white discs of the menu bar; its holes show the disc.</summary>
    private static Drawing MenuIcon(string name, params ReadOnlySpan<Shape> shapes)
    {
        // The prefix "nav-" keeps these apart from the "icon-" drawings, since profile, jam and
        // games occur in both families.
        var art = new Drawing($"ui/nav-{name}", 64, 64);
        foreach (Shape shape in shapes) art.Dab(shape, White);
        return art;
    }

    /// <summary>
    /// Because draw runs twice on the same drawing, it must paint the same thing each time and keep
    /// no count or other state between the runs.
    /// </summary>
    public static Drawing Icon(string name, Action<Drawing> draw, string folder = "ui")
    {
        var art = new Drawing($"{folder}/icon-{name}", 64, 64);
        // The scopes stack over a single call of draw: moved down by 3, faded to .3, in one dark
        // tone. They close before the glyph's own group opens, so none of it reaches the plain
        // copy.
        using (art.Group("under"))
        using (art.Place(0, 3))
        using (art.Fade(.3))
        using (art.Silhouette("#3a1458")) draw(art);
        using (art.Group("glyph")) draw(art);
        return art;
    }

    /// <summary>
    /// The outline has the colour of the fill, so it adds to the glyph instead of framing it, and a
    /// larger softness makes the glyph fuller.
    /// </summary>
    public static void Solid(Drawing art, Shape shape, double softness = 3) => art.Flat(shape, glyph, softness, glyph);

    /// <summary>
    /// Ends at x = 31, which leaves the right half free for the waves or the cross that the callers
    /// add.
    /// </summary>
    private static void Speaker(Drawing art) => Solid(art, Polygon(4, (9, 24), (18, 24), (31, 12), (31, 52), (18, 40), (9, 40)));

    private static void Note(Drawing art)
    {
        // The stems stand at x = 23 and 49, and everything on the right sits 6 higher: stem 10
        // against 16, beam 8 against 14, head 41 against 47. Keep that slant when moving a part.
        art.Line("M23 46V16L49 10V40", 6.5, glyph);
        Solid(art, "M23 14L49 8V18L23 24Z");
        art.Dab(Oval(17, 47, 9, 7.4) + Oval(43, 41, 9, 7.4), glyph);
    }

    private static Shape Gear()
    {
        (double Turn, double Reach)[] tooth = [(-13, 20), (-8, 27), (8, 27), (13, 20)];
        // Eight teeth of four corners give 32 points in order of angle. Tooth 1 has its corners at
        // 32, 37, 53 and 58 degrees; the next starts at 77, so 19 degrees of valley lie between
        // them. Corners out of order would make the outline cross itself.
        return Polygon(3, [.. Enumerable.Range(0, 8).SelectMany(i => tooth.Select(corner => Around(32, 32, corner.Reach, i * 45 + corner.Turn)))]);
    }
}
