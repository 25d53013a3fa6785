namespace Princesses;

/// <summary>Everything that is drawn of princesses and of what they wear.</summary>
static class Parts
{
    private static readonly Lazy<IReadOnlyDictionary<string, Part>> drawn = new(() => new Part[][]
    {
        [.. Faces.All], [.. Eyes.All], [.. Mouths.All], [.. Hairstyles.All], [.. Bodies.All], [.. Skirts.All], [.. Bodices.All], [.. Collars.All], [.. Sleeves.All],
        [.. Crowns.All], [.. Wings.All], [.. Jewellery.All], [.. Shoes.All], [.. Props.All], [.. Foods.All], [.. Sparks.All],

        [.. Tops.All], [.. Trousers.All], [.. SkirtRack.All], [.. Dresses.All], [.. NightWear.All], [.. Footwear.All], [.. Headwear.All], [.. PartyHats.All], [.. Trinkets.All], [.. Gloves.All],
        [.. BackWear.All], [.. Costumes.All], [.. FeastWear.All], [.. MakeUp.All], [.. FacePaint.All], [.. Tools.All], [.. AvatarFaces.All], [.. AvatarHair.All],
    }.SelectMany(family => family).SelectMany(part => part.Name.StartsWith("both/leg/", StringComparison.Ordinal) ? [part, part.SeatedLeg()] : new[] { part }).ToDictionary(part => part.Name));

    private static readonly Lazy<IReadOnlyDictionary<string, string>> all = new(() => drawn.Value.Values.AsParallel().ToDictionary(part => part.Name, part => part.Svg));

    /// <summary>By place, art and part: "front/skirt/ball".</summary>
    public static IReadOnlyDictionary<string, Part> Drawn => drawn.Value;

    /// <summary>The same as SVG. Names of colours stand for what a style sheet fills in.</summary>
    public static IReadOnlyDictionary<string, string> All => all.Value;
}
