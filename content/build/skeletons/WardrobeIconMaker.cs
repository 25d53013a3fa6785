using System.Text.RegularExpressions;
using ContentBuild.Pictures;
using Engine;
using Princesses;
using Piece = ContentBuild.Pictures.Piece;

namespace ContentBuild.Skeletons;

/// <summary>
/// Makes what lists show for the things of the wardrobe, each in its own colours: <c>wardrobe/icons/Top1</c>. A list shows one type of
/// things, so each type has its page.
/// </summary>
sealed partial class WardrobeIconMaker : IContentMaker
{
    private const string WARDROBE = "wardrobe/wardrobe.json", KINDS = "princesses/kinds.json";
    public const string IN_HAND = "-in-hand";
    /// <summary>Pixels of a picture's longer side.</summary>
    private const float LONGEST = 200, LONGEST_WHOLE = 300;

    public IEnumerable<BuildStep> Plan(ContentTree tree)
    {
        if (!tree.Has(WARDROBE)) yield break;
        Wardrobe wardrobe = Json.Read<Wardrobe>(tree, WARDROBE);
        KindSheet kinds = Json.Read<KindSheet>(tree, KINDS);
        string[] inputs = [WARDROBE, KINDS, .. tree.WithEnding(".cs").Where(static path => path.StartsWith("wardrobe/", StringComparison.Ordinal) || path.StartsWith("princesses/drawings/", StringComparison.Ordinal) || path.StartsWith("shared/kit/", StringComparison.Ordinal))];
        foreach (IGrouping<string, Item> type in wardrobe.Items.Where(item => item.Icon is not null && WardrobeTables.IsType(wardrobe.Slots, item.Type)).GroupBy(static item => item.Type)) // the maker of the skins names wrong types
            yield return new BuildStep($"wardrobe/icons/{type.Key}{SpritePage.ENDING}", inputs, () => PageMaker.Write([.. type.AsParallel().AsOrdered().SelectMany(item => Paint(item, wardrobe, kinds))]));
    }

    /// <summary>The item; of some tools also what the child holds while it uses them.</summary>
    private static IEnumerable<Piece> Paint(Item item, Wardrobe wardrobe, KindSheet kinds)
    {
        Kind? kind = item.Kind is { } name ? kinds[name] : null;
        Palette colors = new(kinds.Defaults, kind?.Colors ?? item.Colors ?? [], item.Skin is { } skin ? kinds.Skins[skin] : []);
        if (!Parts.All.TryGetValue(item.Icon!, out string? drawing))
        {
            Dictionary<string, string> look = kind?.Look ?? item.Parts ?? [];
            Part worn = ItemPicture.Compose(item.Icon!, wardrobe.Slots[item.Type].Where(look.ContainsKey).ToDictionary(static entry => entry, entry => look[entry]));
            drawing = (IsWhole(item) ? ItemPicture.OnMannequin(worn) : worn).Svg;
        }
        yield return Make(item.Name, drawing);
        if (Tools.InHand(item.Icon!) is { } tool) yield return Make(item.Name + IN_HAND, Parts.All[tool]);

        Piece Make(string name, string svg)
        {
            SvgPicture picture = new(ColorName().Replace(svg, match => colors[match.Groups[1].Value]));
            return Piece.Paint($"wardrobe/icons/{name}", picture, (IsWhole(item) ? LONGEST_WHOLE : LONGEST) / MathF.Max(picture.Width, picture.Height), isCut: true);
        }
    }

    private static bool IsWhole(Item item) => item.Type is nameof(ClothType.Outfit) or nameof(ClothType.Costume);

    [GeneratedRegex(@"\{\{([\w-]+)\}\}")] private static partial Regex ColorName();
}
