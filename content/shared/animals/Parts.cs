namespace Animals;

/// <summary>Everything that is drawn of animals and of what they wear.</summary>
static class Parts
{
    private static readonly Lazy<ILookup<string, (string Name, string Svg)>> all = new(() =>
        new Drawing[][] { Horse.All, [.. HorseHair.All], [.. HorseItems.All], [.. Cat.All], [.. Bunny.All], [.. Sheep.All], [.. Deer.All], [.. Birds.All], [.. Dragons.All] }
            .SelectMany(family => family)
            .ToLookup(part => part.Name[..part.Name.IndexOf('/')], part => (part.Name[(part.Name.IndexOf("/parts/", StringComparison.Ordinal) + "/parts/".Length)..], Dye.WithNames(part.Svg))));

    /// <summary>SVG by place, art and part: "side/head/plain". Names of colours stand for what a style sheet fills in.</summary>
    /// <param name="folder">Where the animal lies; the last part is its name.</param>
    public static IReadOnlyDictionary<string, string> Of(string folder) =>
        all.Value[folder[(folder.LastIndexOf('/') + 1)..]].ToDictionary(part => part.Name, part => part.Svg);
}
