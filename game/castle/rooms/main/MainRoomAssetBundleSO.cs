/// <summary>What only the main room needs and therefore comes with its bundle.</summary>
public sealed class MainRoomAssetBundleSO : PlaceData
{
    /// <summary>The toys that the jumper's gifts bring.</summary>
    public IReadOnlyList<ToyPrefab> ToyPrefabs { get; init; } = [];

    /// <summary>Made by <see cref="Init"/>.</summary>
    public Dictionary<UnlockableItemType, Template> ToyPrefabDictionary { get; private set; } = [];

    public void Init()
    {
        ToyPrefabDictionary = [];
        foreach (ToyPrefab toy in ToyPrefabs)
            if (!ToyPrefabDictionary.TryAdd(toy.UnlockableItemType, toy.UnlockableItemPrefab)) Log.Warning($"Duplicate key found for unlockableItemType: {toy.UnlockableItemType}. Skipping entry.");
    }
}

public sealed record ToyPrefab
{
    public required UnlockableItemType UnlockableItemType { get; init; }
    public required Template UnlockableItemPrefab { get; init; }
}
