/// <summary>Makes what horses look like: coat, hair and all that they wear. Whoever shows a horse shows the same skin.</summary>
public sealed class HorseSkinsManager
{
    private const string HORSE_SKIN_PREFIX = "horse/", HAIR_SKIN_SUFFIX = " hair", ITEM_SKIN_PREFIX = "items/";

    private static readonly PerRun<HorseSkinsManager> instance = new();

    private readonly Dictionary<HorseType, Skin> horseSkinCustomizationCache = [];
    private SkeletonData? data;

    public static HorseSkinsManager Instance => instance.Value;

    public static string GetSkinName(HorseType type) => HORSE_SKIN_PREFIX + type;

    public void SetCustomizationSkin(HorseType type, SkeletonRenderer skeleton)
    {
        data = data.OrNone ?? skeleton.data;
        if (!horseSkinCustomizationCache.ContainsKey(type)) RefreshCustomizationSkin(type);
        skeleton.Wear(horseSkinCustomizationCache[type]);
    }

    /// <summary>Puts on what the horse wears now. Every figure that shows it changes at once.</summary>
    public void RefreshCustomizationSkin(HorseType type)
    {
        if (!horseSkinCustomizationCache.TryGetValue(type, out Skin? skin)) horseSkinCustomizationCache[type] = skin = new Skin($"{type}_Customization");
        skin.Clear();
        Add(GetSkinName(type));
        Add(GetSkinName(type) + HAIR_SKIN_SUFFIX);
        foreach (string item in PlayerDataManager.Instance.GetHorseClothing(type).Values)
            if (!Add(ITEM_SKIN_PREFIX + item)) Log.Warning($"Item data not found: {item}. Animal: {type}. Ignoring.");

        bool Add(string name)
        {
            if (data.OrNone?.FindSkin(name) is not { } part) return false;
            skin.Add(part);
            return true;
        }
    }
}
