using static Princesses.Outlines;
using static Princesses.Stroke;

namespace Princesses;

/// <summary>What a list shows for an item that has several parts: all of them put together, with nobody inside. Coloured like the parts.</summary>
static class ItemPicture
{
    /// <summary>In the order in which they lie on each other.</summary>
    public static string[] Entries { get; } =
    [
        "back", "hat-back", "hair-back", "tail", "leg", "shoe", "hem", "shorts", "skirt", "bodice", "glove", "long", "sleeve", "collar", "shawl", "head",
        "paint", "eye", "iris", "lash", "mouth", "hair-front", "earring", "brow", "glasses", "crown",
    ];
    private static readonly string[] pairs = ["tail", "leg", "shoe", "hem", "glove", "long", "sleeve", "earring"], worn = ["skirt", "bodice"];

    /// <summary>Where there is no head, hats reach down to here at most.</summary>
    private const double SHOULDERS = -344;

    /// <param name="look">The item's parts by the entries they fill.</param>
    /// <param name="only">Leaves all other entries away: what is worn with it may have other colours.</param>
    public static Part Compose(string name, Dictionary<string, string> look, string? only = null)
    {
        // hair needs a head to be seen on, face paint a face, an eye its white and its lashes
        if (look.TryGetValue("hair", out var hair)) (look["hair-back"], look["hair-front"], look["tail"], look["head"]) = (hair, hair, hair, "plain");
        if (look.TryGetValue("paint", out string? paint) && FacePaint.AreaOf(paint).Wide > 60) (look["lash"], look["mouth"]) = ("closed", "smile");
        if (look.ContainsKey("iris")) (look["eye"], look["lash"]) = ("open", "open");
        if (look.TryGetValue("crown", out var crown)) look["hat-back"] = crown;
        if (look.TryGetValue("glove", out var glove)) look["glove"] = glove + "/open";

        Part picture = new(name);
        foreach (string entry in Entries)
        {
            if (only is not null && entry != only) continue;
            if (!look.TryGetValue(entry, out var part)) continue;
            var found = new[] { "front", "both", "any" }.Select(place => Parts.Drawn.GetValueOrDefault($"{place}/{entry}/{part}")).FirstOrDefault(drawn => drawn != null);
            if (found == null) continue;
            var (x, y) = Place(entry, look, found.Name.StartsWith("any/", StringComparison.Ordinal));
            Stroke[] strokes = [.. found.Select(stroke => stroke.Moved(x, y))];
            // the lining of a hood would be all one sees
            if (entry == "hat-back" && strokes[0].Box is var back && back.Bottom - back.Top > 200) continue;
            picture.Add(strokes);
            if (pairs.Contains(entry) || (look.ContainsKey("paint") && entry == "lash")) picture.Add(strokes.Select(stroke => stroke.Mirrored()));
        }
        return paint is not null ? OnSkin(picture, FacePaint.AreaOf(paint)) : picture;
    }

    /// <summary>Face paint from near, on as much of a face as it needs.</summary>
    private static Part OnSkin(Part paint, (double X, double Y, double Wide) area)
    {
        (double x, double y, double w) = area;
        double h = w * .92, corner = .75;
        return new(paint.Name)
        {
            Form(Blob((x, y - h), (x + w * corner, y - h * corner), (x + w, y), (x + w * corner, y + h * corner), (x, y + h), (x - w * corner, y + h * corner), (x - w, y), (x - w * corner, y - h * corner)),
                Dyes.Skin, w * .032, [Tint(Blend.Around(x - w * .2, y - h * .25, w * 1.3, h * 1.3, (0, Dyes.Skin.Veil(0)), (.6, Dyes.Skin.Veil(0)), (1, Dyes.Skin.Shade.Veil(.7)))), .. paint]),
        };
    }

    /// <summary>A whole outfit hangs on a mannequin, which has its body but no head.</summary>
    public static Part OnMannequin(Part outfit)
    {
        Paint gold = "#f7b53c", goldLine = "#8a4a1c", cloth = "#fbe6d8", clothLine = "#8a4f86";
        return new(outfit.Name)
        {
            Form(Facet((-6, -215), (6, -215), (6, 44), (-6, 44)), gold, goldLine, 3.5),
            Form(Blob((-66, 46), (-34, 33), (0, 28), (34, 33), (66, 46), (0, 56)), gold, goldLine, 3.5, Brush("#ffe9a8", .9, (-44, 43, 1), (-10, 36, 4), (26, 38, 1))),
            Form(Even((0, -386), (15, -384), (15, -354), (30, -344), (44, -332), (42, -305), (31, -272), (34, -245), (41, -216), (37, -204), (0, -198)), cloth, clothLine, 3.5,
                Brush("#d9a9b8", .6, (0, -384, 2), (0, -300, 2.5), (0, -204, 2)), Brush("#b8709c", .3, (40, -320, 8), (28, -268, 9), (38, -210, 8))),
            Form(Oval(0, -388, 17, 8), gold, goldLine, 3.5, Dab(Oval(-5, -391, 6, 2.5), "#fff3c8", .9)),
            outfit,
        };
    }

    /// <summary>
    /// Where something lies that is not drawn in its place. With a dress, what belongs on the head comes down to it; alone, pairs move together.
    /// </summary>
    private static (double X, double Y) Place(string entry, Dictionary<string, string> look, bool isAboutItsBone)
    {
        var isDressed = look.Keys.Any(worn.Contains);
        return entry switch
        {
            "crown" or "hat-back" when isDressed && isAboutItsBone => (0, Math.Min(-404, SHOULDERS - Parts.Drawn[$"any/crown/{look["crown"]}"].Max(static stroke => stroke.Box.Bottom))),
            "glasses" when isDressed => (0, 64),
            "earring" => (-66, -352),
            "lash" when look.ContainsKey("paint") => (-51, -449),
            "mouth" => (0, -387),
            _ => (0, 0),
        };
    }
}
