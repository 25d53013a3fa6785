/*
 * Gathers the parts of the listed families into one dictionary by name, and turns each of them
 * into SVG once, on demand. Drawn only builds the parts; All needs them first and then reads the
 * Svg of each, so both have the same keys. Both results are kept after the first read.
 */
namespace Princesses;

/// <summary>Everything that is drawn of princesses and of what they wear.</summary>
static class Parts
{
    /// <summary>
    /// The families run in parallel, so none can count on another having run before it. A name such
    /// as "front/leg/long" also yields "front/leg/long-seated". Two parts with one name make
    /// ToDictionary throw.
    /// </summary>
    private static readonly Lazy<IReadOnlyDictionary<string, Part>> drawn = new(() => new Func<IEnumerable<Part>>[]
    {
        static () => Faces.All, static () => Eyes.All, static () => Mouths.All, static () => Hairstyles.All, static () => Bodies.All, static () => Skirts.All, static () => Bodices.All, static () => Collars.All, static () => Sleeves.All,
        static () => Crowns.All, static () => Wings.All, static () => Jewellery.All, static () => Shoes.All, static () => Props.All, static () => Foods.All, static () => Sparks.All,

        static () => Tops.All, static () => Trousers.All, static () => SkirtRack.All, static () => Dresses.All, static () => NightWear.All, static () => Footwear.All, static () => Headwear.All, static () => PartyHats.All, static () => Trinkets.All, static () => Gloves.All,
        static () => BackWear.All, static () => Costumes.All, static () => FeastWear.All, static () => MakeUp.All, static () => FacePaint.All, static () => Tools.All, static () => AvatarFaces.All, static () => AvatarHair.All,
    }.AsParallel().AsOrdered().SelectMany(family => family()).SelectMany(part => part.Name.Split('/') is ["both" or "front", "leg" or "hem", _] ? [part, part.SeatedLeg()] : new[] { part }).ToDictionary(part => part.Name));

    /// <summary>
    /// Drawing waits until the first read of All, so whoever needs just Drawn does not pay for it.
    /// </summary>
    private static readonly Lazy<IReadOnlyDictionary<string, string>> all = new(() => drawn.Value.Values.AsParallel().ToDictionary(part => part.Name, part => part.Svg));

    /// <summary>By place, art and part: "front/skirt/ball".</summary>
    public static IReadOnlyDictionary<string, Part> Drawn => drawn.Value;

    /// <summary>The same as SVG. Names of colours stand for what a style sheet fills in.</summary>
    public static IReadOnlyDictionary<string, string> All => all.Value;
}
