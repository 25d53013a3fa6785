using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Engine;
using Princesses;

namespace ContentBuild.Skeletons;

/// <summary>
/// Writes what the game knows of each thing of the wardrobe, as data that the build then checks like any other:
/// <c>wardrobe/clothes/Top/Top1.data</c>, in a folder for each bundle.
/// </summary>
internal static class WardrobeTables
{
    private const string WARDROBE = "wardrobe/wardrobe.json", FOLDER = "wardrobe";

    private sealed record Set(string Name, string[] Items);
    [JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)] // the skins read the rest
    private sealed record Sheet(Dictionary<string, string[]> Slots, Dictionary<string, string[]> Removes, Item[] Items, Set[] Sets);

    public static IEnumerable<KeyValuePair<string, WrittenText>> Write(string content)
    {
        string file = Path.Combine(content, WARDROBE);
        if (!File.Exists(file)) return [];
        Sheet sheet;
        try { sheet = JsonSerializer.Deserialize<Sheet>(File.ReadAllText(file), Json.Options)!; }
        catch (JsonException) { return []; } // the maker of the skins names it
        if (!sheet.Items.All(item => IsType(sheet.Slots, item.Type))) return []; // and that too
        return [.. sheet.Items.Where(static item => item.Icon is not null).Select((item, order) => Thing(sheet, item, order)), .. Removals(sheet), .. AvatarCostumes(sheet), .. sheet.Sets.Select((set, order) => Look(sheet, set, order)), Places(sheet)];
    }

    /// <summary>Something takes a place on a body, is make-up, or is part of the avatar.</summary>
    public static bool IsType(IReadOnlyDictionary<string, string[]> slots, string type) =>
        slots.ContainsKey(type) || Enum.TryParse<MakeUpType>(type, out _) || Enum.TryParse<AvatarCustomizationItemType>(type, out _);

    private static KeyValuePair<string, WrittenText> Thing(Sheet sheet, Item item, int order)
    {
        string bundle = BundleOf(item.Type, item.Name), icon = $"{FOLDER}/icons/{item.Name}";
        JsonObject data = new() { ["Type"] = item.Type, ["Order"] = order, ["Icon"] = icon };
        if (item.Price > 0) (data["UnlockType"], data["Price"]) = (IsForAd(sheet, item) ? nameof(CustomizationItemUnlockType.Ad) : nameof(CustomizationItemUnlockType.Coins), item.Price);
        if (Tools.InHand(item.Icon!) is not null) data["InHand"] = icon + WardrobeIconMaker.IN_HAND;
        if (item.Type == nameof(MakeUpType.Facepaint)) data["IconCustomMaxSize"] = new JsonArray(182, 176);
        if (bundle == nameof(AssetBundleType.makeup)) return Table(bundle, item.Type, item.Name, "MakeUpToolData", data);
        if (bundle == nameof(AssetBundleType.avatarcustomizations))
        {
            if (item.Skin is not null) data["Skin"] = item.Skin;
            return Table(bundle, item.Type, item.Name, item.Skin is null ? nameof(AvatarCustomizationItemData) : nameof(AvatarSkinData), data);
        }
        string[] taken = sheet.Slots[item.Type];
        if (item.Type == nameof(ClothType.ChristmasSet)) (data["UnlockType"], data["IsChristmasParticlesEnabled"]) = (nameof(CustomizationItemUnlockType.Special), true);
        if (item.Kind is not null) data["PrincessType"] = item.Kind;
        if (item.Type is nameof(ClothType.Outfit) or nameof(ClothType.Costume) or nameof(ClothType.ChristmasSet)) (data["FrontIcon"], data["ItemButtonType"]) = (icon, nameof(CustomizationItemButtonType.OutfitButton));
        else if (taken.Contains("skirt") && taken.Contains("bodice")) data["ItemButtonType"] = nameof(CustomizationItemButtonType.SemiLongButton);
        data["ItemsToRemoveOnEquip"] = List(Rivals(sheet, item.Type));
        return Table(bundle, item.Type, item.Name, nameof(ClothData), data);
    }

    /// <summary>The last thing of each kind, of those that belong to no look: looks are bought with coins. Where there are no ads, it costs its price too.</summary>
    private static bool IsForAd(Sheet sheet, Item item) => item == sheet.Items.LastOrDefault(other => other.Price > 0 && other.Type == item.Type
        && BundleOf(other.Type, other.Name) == BundleOf(item.Type, item.Name) && !sheet.Sets.Any(set => set.Items.Contains(other.Name)));

    /// <summary>The first entry of a list takes off what belongs to the list.</summary>
    private static IEnumerable<KeyValuePair<string, WrittenText>> Removals(Sheet sheet) =>
        from removal in sheet.Removes
        from ending in (string[])["", "Ranch", "Y2000"]
        let type = removal.Value[0]
        let bundle = BundleOf(type, ending)
        where (ending.Length == 0 || type != nameof(ClothType.Outfit)) && sheet.Items.Any(item => removal.Value.Contains(item.Type) && BundleOf(item.Type, item.Name) == bundle)
        select Table(bundle, type, removal.Key + ending, nameof(ClothData),
            new() { ["Type"] = type, ["Order"] = -1, ["IsRemoveEntry"] = true, ["Icon"] = "ui/items/none", ["ItemsToRemoveOnEquip"] = List(removal.Value) });

    /// <summary>The costumes of the castle are there for the avatar too, and she has a way out of them and of her hair.</summary>
    private static IEnumerable<KeyValuePair<string, WrittenText>> AvatarCostumes(Sheet sheet)
    {
        const string HAIR = nameof(AvatarCustomizationItemType.Hair), COSTUMES = nameof(AvatarCustomizationItemType.Costumes), BUNDLE = nameof(AssetBundleType.avatarcustomizations);
        yield return Table(BUNDLE, HAIR, "HairRemove", nameof(AvatarCustomizationItemData), new() { ["Type"] = HAIR, ["Order"] = -1, ["IsRemoveEntry"] = true, ["Icon"] = "ui/items/no-hair" });
        yield return Table(BUNDLE, COSTUMES, "CostumesRemove", nameof(AvatarCostumeData), new() { ["Type"] = COSTUMES, ["Order"] = -1, ["IsRemoveEntry"] = true, ["Icon"] = "ui/items/none" });
        foreach ((int order, Item item) in sheet.Items.Where(static item => item.Type == nameof(ClothType.Costume)).Index())
            yield return Table(BUNDLE, COSTUMES, item.Name, nameof(AvatarCostumeData), new()
            {
                ["Type"] = COSTUMES, ["Order"] = order, ["FrontIcon"] = $"{FOLDER}/icons/{item.Name}", ["ItemButtonType"] = nameof(CustomizationItemButtonType.OutfitButton),
                ["ClothDataUsedInFusion"] = List([PathOf(item)]), ["ClothesToRemoveOnEquip"] = List(Rivals(sheet, item.Type)),
            });
    }

    private static KeyValuePair<string, WrittenText> Look(Sheet sheet, Set set, int order) => Table(BundleOf("", set.Name), "Sets", set.Name, nameof(ClothSetData), new()
    {
        ["Sprite"] = $"{FOLDER}/looks/{set.Name}", ["Order"] = order, ["MaxIconSize"] = 370,
        ["SetParts"] = List(set.Items.Select(name => sheet.Items.First(item => item.Name == name)).Select(PathOf)),
    });

    /// <summary>What takes the same places cannot be worn together. Only an outfit lies under everything, and single things go with a costume.</summary>
    private static IEnumerable<string> Rivals(Sheet sheet, string type)
    {
        ClothType own = Enum.Parse<ClothType>(type);
        string[] taken = sheet.Slots[type];
        return sheet.Slots.Where(other => other.Key != type && Enum.TryParse(other.Key, out ClothType rival) && rival != ClothType.Outfit && own != ClothType.Outfit
            && (rival.Layer == own.Layer ? other.Value.Intersect(taken) : SlotsOf(other.Value).Intersect(SlotsOf(taken))).Any()).Select(static other => other.Key);
    }

    private static string PathOf(Item item) => $"{FOLDER}/{BundleOf(item.Type, item.Name)}/{item.Type}/{item.Name}";

    /// <summary>Where on a body each type is worn.</summary>
    private static KeyValuePair<string, WrittenText> Places(Sheet sheet) => new($"{FOLDER}/ClothSlots.data", new(new JsonObject
    {
        [nameof(SlotAttachmentsData)] = new JsonObject
        {
            [nameof(SlotAttachmentsData.Attachments)] = new JsonArray([.. sheet.Slots.Where(static slot => Enum.TryParse<ClothType>(slot.Key, out _)).Select(static slot => new JsonObject
            {
                ["Type"] = slot.Key, ["RemovesMask"] = slot.Value.Contains("glasses") || slot.Value.Contains("crown"),
                ["Slots"] = List(SlotsOf(slot.Value)),
            })]),
        },
    }.ToJsonString()));

    /// <summary>A whole look leaves the head free: hats go over what it has there.</summary>
    private static IEnumerable<string> SlotsOf(string[] taken)
    {
        if (taken.Contains("skirt")) yield return nameof(ClothingSlot.Legs);
        if (taken.Contains("bodice")) yield return nameof(ClothingSlot.TorsoShirtNoSleeves);
        else if (taken.Contains("crown")) yield return nameof(ClothingSlot.Head);
    }

    /// <summary>Where the game looks for something is decided by its type and its name.</summary>
    private static string BundleOf(string type, string name) => (Enum.TryParse<MakeUpType>(type, out _) ? AssetBundleType.makeup
        : Enum.TryParse<AvatarCustomizationItemType>(type, out _) ? AssetBundleType.avatarcustomizations
        : type == nameof(ClothType.Outfit) ? AssetBundleType.outfit
        : name.Contains("Ranch", StringComparison.Ordinal) ? AssetBundleType.ranchprincessclothes
        : name.Contains("2000", StringComparison.Ordinal) ? AssetBundleType.clothesyear2000 : AssetBundleType.clothes).ToString();

    private static JsonArray List(IEnumerable<string> texts) => [.. texts.Select(static text => JsonValue.Create(text))];

    private static KeyValuePair<string, WrittenText> Table(string bundle, string type, string name, string kind, JsonObject data) =>
        new($"{FOLDER}/{bundle}/{type}/{name}.data", new(new JsonObject { [kind] = data }.ToJsonString()));
}
