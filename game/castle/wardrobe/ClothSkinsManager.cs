/// <summary>Puts single items of clothing on princesses and takes them off.</summary>
public sealed class ClothSkinsManager
{
    private static readonly PerRun<ClothSkinsManager> instance = new();

    public static ClothSkinsManager Instance => instance.Value;

    /// <summary>Takes off what she wears of a type. Nobody wears any items yet.</summary>
    public IReadOnlyList<(ClothType Type, string Name)> RemoveAndGetSlotItems(PrincessType princess, ClothType type) => [];

    public bool TryAddClothToCustomSkinFromCache(Skin skin, string itemName) => false;
}
