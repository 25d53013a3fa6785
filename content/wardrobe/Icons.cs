using System.Text.Json.Nodes;
using DrawingKit;
using static DrawingKit.Blend;
using static Princesses.Dyes;
using static Princesses.Fabrics;
using static Princesses.Locks;
using static Princesses.Ornaments;
using static Princesses.Outlines;
using static Princesses.Stroke;
using static System.Math;

namespace Princesses;

/// <summary>What a list shows for an item that has several parts: all of them put together, with nobody inside. Coloured like the parts.</summary>
static class Icons
{
    // in the order they lie on each other
    private static readonly string[]
        entries =
        [
            "back", "hat-back", "hair-back", "tail", "leg", "shoe", "hem", "shorts", "skirt", "bodice", "glove", "long", "sleeve", "collar", "shawl", "head",
            "paint", "eye", "iris", "lash", "mouth", "hair-front", "earring", "brow", "glasses", "crown",
        ],
        pairs = ["tail", "leg", "shoe", "hem", "glove", "long", "sleeve", "earring"],
        worn = ["skirt", "bodice"];

    /// <summary>The icons that the wardrobe names and nobody has drawn.</summary>
    public static IEnumerable<Part> Of(string wardrobeFile, IReadOnlyCollection<Part> parts)
    {
        var drawn = parts.ToDictionary(part => part.Name);
        var folder = Path.GetDirectoryName(wardrobeFile)!;
        var kinds = JsonNode.Parse(File.ReadAllText(Path.Combine(folder, "kinds.json")))!["kinds"]!.AsArray();
        var wardrobe = JsonNode.Parse(File.ReadAllText(wardrobeFile))!;
        HashSet<string> known = [.. drawn.Keys];
        foreach (var item in wardrobe["items"]!.AsArray())
        {
            var name = (string)item!["icon"]!;
            if (!known.Add(name)) continue;
            var look = item["kind"] is { } kind ? kinds.First(k => (string)k!["name"]! == (string)kind!)!["look"]! : item["parts"]!;
            var taken = wardrobe["slots"]![(string)item["type"]!]!.AsArray().Select(entry => (string)entry!);
            yield return Compose(name, taken.Where(entry => look[entry] != null).ToDictionary(entry => entry, entry => (string)look[entry]!), drawn);
        }
    }

    private static Part Compose(string name, Dictionary<string, string> look, Dictionary<string, Part> drawn)
    {
        // hair and face paint need a head to be seen on, an eye its white and its lashes
        if (look.TryGetValue("hair", out var hair)) (look["hair-back"], look["hair-front"], look["tail"], look["head"]) = (hair, hair, hair, "plain");
        if (look.ContainsKey("paint")) (look["head"], look["lash"], look["mouth"]) = ("plain", "closed", "smile");
        if (look.ContainsKey("iris")) (look["eye"], look["lash"]) = ("open", "open");
        if (look.TryGetValue("crown", out var crown)) look["hat-back"] = crown;
        if (look.TryGetValue("glove", out var glove)) look["glove"] = glove + "/open";

        var icon = new Part(name);
        foreach (var entry in entries)
        {
            if (!look.TryGetValue(entry, out var part)) continue;
            var found = new[] { "front", "both", "any" }
                .Select(place => drawn.GetValueOrDefault($"{place}/{entry}/{part}")).FirstOrDefault(strokes => strokes != null);
            if (found == null) continue;
            var (x, y) = Place(entry, look, found.Name.StartsWith("any/"));
            var strokes = found.Select(stroke => stroke.Moved(x, y)).ToArray();
            // the lining of a hood would be all one sees
            if (entry == "hat-back" && strokes[0].Box is var back && back.Bottom - back.Top > 200) continue;
            icon.Add(strokes);
            if (pairs.Contains(entry) || look.ContainsKey("paint") && entry == "lash") icon.Add(strokes.Select(stroke => stroke.Mirrored()));
        }
        return icon;
    }

    /// <summary>
    /// Where something lies that is not drawn in its place. With a dress, what belongs on the head comes down to it; alone, pairs move together.
    /// </summary>
    private static (double X, double Y) Place(string entry, Dictionary<string, string> look, bool isAboutItsBone)
    {
        var isDressed = look.Keys.Any(worn.Contains);
        return entry switch
        {
            "crown" or "hat-back" when isDressed && isAboutItsBone => (0, -404),
            "glasses" when isDressed => (0, 64),
            "earring" => (-66, -352),
            "lash" when look.ContainsKey("paint") => (-51, -449),
            "mouth" => (0, -387),
            _ => (0, 0),
        };
    }
}
