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

    /// <summary>Coat and hair alone, as for a bath.</summary>
    public static Skin CreateBareSkin(HorseType type, SkeletonData data)
    {
        Skin skin = new($"{type}_Bare");
        skin.Add(data.FindSkin(GetSkinName(type))!);
        skin.Add(data.FindSkin(GetSkinName(type) + HAIR_SKIN_SUFFIX)!);
        return skin;
    }

    /// <summary>Puts on what the horse wears now. Every figure that shows it changes at once.</summary>
    public void RefreshCustomizationSkin(HorseType type)
    {
        if (!horseSkinCustomizationCache.TryGetValue(type, out Skin? skin)) horseSkinCustomizationCache[type] = skin = new Skin($"{type}_Customization");
        skin.Clear();
        if (!data.IsAlive) return;
        skin.Add(CreateBareSkin(type, data));
        foreach (string item in PlayerDataManager.Instance.GetHorseClothing(type).Values)
        {
            if (data.FindSkin(ITEM_SKIN_PREFIX + item) is { } part) skin.Add(part);
            else Log.Warning($"Item data not found: {item}. Animal: {type}. Ignoring.");
        }
    }
}
