using Engine;

namespace ContentBuild.Checks;

/// <summary>Toys and dishes that the child would never see, though they are there: the lists that bring them leave them out, and the box with the next toy would announce it for ever.</summary>
internal sealed class ListCheck : IContentCheck
{
    private const string TOYS = "rooms/main/MainRoomBundle", TABLE = "rooms/toys/FoodTray.template";

    public IEnumerable<Gap> Find(ContentTree tree)
    {
        // The scenes are joined into one text, since it does not matter which one lists a toy.
        string rooms = string.Concat(tree.WithEnding(".scene").Select(tree.ReadText)), table = tree.Has(TABLE) ? tree.ReadText(TABLE) : "";
        HashSet<string> templates = [.. Assets.PathsOf<Template>()];
        // If the bundle cannot be loaded the set is empty, and jumper toys without a LoadPath are
        // then reported.
        HashSet<UnlockableItemType> brought = [.. (Assets.Load<MainRoomAssetBundleSO>(TOYS).OrNone?.ToyPrefabs ?? []).Select(static toy => toy.UnlockableItemType)];
        foreach (string path in Assets.PathsOf<ToyDataBase>())
        {
            ToyDataBase toy = Assets.Load<ToyDataBase>(path)!;
            // The quotes belong to the search: without them "toys/ball" would count as listed
            // where only "toys/ball2" stands.
            if (!rooms.Contains($"\"{path}\"", StringComparison.Ordinal)) yield return Missing(path, "no room lists this toy: add it at the end of the list in its room's scene");
            if (toy.LoadPath.Length > 0 && !templates.Contains(toy.LoadPath)) yield return Missing(path, $"there is no template '{toy.LoadPath}'.{Nearest.Hint(toy.LoadPath, templates)}");
            if (toy is JumperUnlockableToyData { LoadPath: "", ToyType: var type } && !brought.Contains(type)) yield return Missing(path, $"nothing brings this toy: add {type} and its template to {TOYS}.data");
        }
        foreach (string path in Assets.PathsOf<FeedingItemData>().Where(path => !table.Contains($"\"{path}\"", StringComparison.Ordinal)))
            yield return Missing(path, $"nobody is served this dish: add it to the row in {TABLE}");
        // A group gives one gap, whatever its size: with three dishes of one type, the last is
        // reported and the first named.
        foreach (IGrouping<FeedingItemData.EatingActivityFoodType, string> same in Assets.PathsOf<FeedingItemData>().GroupBy(static path => Assets.Load<FeedingItemData>(path)!.FoodType).Where(static same => same.Count() > 1))
            yield return Missing(same.Last(), $"{same.First()} is the {same.Key}, too, and the game would take one for the other: give each a FoodType of its own");
    }

    private static Gap Missing(string path, string sentence) => new($"content/{path}.data", 1, sentence);
}
