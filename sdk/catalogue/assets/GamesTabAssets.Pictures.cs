/*
 * Shares the catalogue's pictures among views by counting claims on each full path. The public
 * methods turn a page into pairs of game and picture type; TryLoadAsset adds a claim for each
 * pair, and starts a reading only for a path not yet known. Take receives the texture, hands it to
 * the waiting games and ends the common task when the last reading is done. Each load needs one
 * unload of the same list, or the counts no longer match the views.
 */
using System.Text.Json.Serialization;

namespace KamoKIDS.Subscription.Assets;

// Pictures are read when a view asks for them, shared by all who do, and gone when the last one has released them.
public sealed partial class GamesTabAssets
{
    private sealed class Picture
    {
        /// <summary>None while it is being read, and when there is no such picture.</summary>
        public Texture? Texture;
        /// <summary>How many requests hold it.</summary>
        public int Count;
        /// <summary>
        /// True from the start. Until Take clears it, new claims queue in WantedBy and an unload
        /// leaves the entry in place.
        /// </summary>
        public bool IsLoading = true;
        /// <summary>They get it as soon as it is there.</summary>
        public readonly List<(GamesTabGame Game, GamesTabAssetType Type)> WantedBy = [];
    }

    /// <summary>By their full paths.</summary>
    private readonly Dictionary<string, Picture> references = [];
    /// <summary>
    /// Made only when a caller has to wait, and shared by all who wait at the same time.
    /// </summary>
    private TaskCompletionSource? allLoaded;
    /// <summary>
    /// Counts readings, not claims: two requests for one path add 1.
    /// </summary>
    private int loading;

    /// <summary>One of its pictures is still on its way.</summary>
    [JsonIgnore] public bool IsLoading => loading > 0;

    // Each of these ends when no picture at all is on its way any more.

    public Task LoadMainPageAssets() => Load(MainPage);
    public void UnloadMainPageAssets() => Unload(MainPage);

    /// <summary>
    /// The returned task covers the pictures only; the screenshot archive comes separately and is
    /// not waited for.
    /// </summary>
    public Task LoadGameDetailsViewAssets(GamesTabGame game)
    {
        ScreenshotAssets?.LoadScreenshotZipFile(game);
        return Load(DetailsOf(game));
    }

    public void UnloadGameDetailsViewAssets(GamesTabGame game) => Unload(DetailsOf(game));
    public Task LoadMoreGamesViewAssets(GamesTabGroupType type) => Load(ListOf(type));
    public void UnloadMoreGamesViewAssets(GamesTabGroupType type) => Unload(ListOf(type));
    public Task LoadPromotionAssets(GamesTabGame game) => Load(PromotionOf(game));
    public void UnloadPromotionAssets(GamesTabGame game) => Unload(PromotionOf(game));
    public Task LoadSearchViewGameAssets() => Load(AllIcons);
    public void UnloadSearchViewGameAssets() => Unload(AllIcons);

    /// <summary>
    /// A game in several groups is listed once for each. One in both the top and the new games has
    /// its icon claimed twice, and unloading walks the same list to give both claims back.
    /// </summary>
    private IEnumerable<(GamesTabGame, GamesTabAssetType)> MainPage =>
    [
        .. Of(all_kamoclub_games_short, GamesTabAssetType.Icon), .. Of(recommended_for_you_short, GamesTabAssetType.Icon, GamesTabAssetType.Top),
        .. Of(new_content, GamesTabAssetType.Icon, GamesTabAssetType.Updated), .. Of(top_games_short, GamesTabAssetType.Icon, GamesTabAssetType.Top),
        .. Of(new_games_short, GamesTabAssetType.Icon, GamesTabAssetType.New),
    ];

    private static IEnumerable<(GamesTabGame, GamesTabAssetType)> PromotionOf(GamesTabGame game) => [(game, GamesTabAssetType.Icon), (game, GamesTabAssetType.Top)];
    private IEnumerable<(GamesTabGame, GamesTabAssetType)> AllIcons => apps.Select(static game => (game, GamesTabAssetType.Icon));

    private IEnumerable<(GamesTabGame, GamesTabAssetType)> DetailsOf(GamesTabGame game) =>
        [(game, GamesTabAssetType.Icon), (game, GamesTabAssetType.Updated), .. Of(game.similar_games, GamesTabAssetType.Icon, GamesTabAssetType.Top)];

    private IEnumerable<(GamesTabGame, GamesTabAssetType)> ListOf(GamesTabGroupType type)
    {
        // The full list is used here, while the main page claims the short ones.
        IReadOnlyList<int> ids = GetGameIDsForGroupType(type, fullList: true);
        return type switch
        {
            GamesTabGroupType.Top or GamesTabGroupType.Recommended => Of(ids, GamesTabAssetType.Icon, GamesTabAssetType.Top),
            GamesTabGroupType.New => Of(ids, GamesTabAssetType.Icon, GamesTabAssetType.New),
            GamesTabGroupType.Updated => Of(ids, GamesTabAssetType.Icon, GamesTabAssetType.Updated),
            _ => Of(ids, GamesTabAssetType.Icon),
        };
    }

    /// <summary>
    /// Numbers without a game drop out. Games 7 and 9 with Icon and Top give four pairs: both
    /// pictures of 7, then both of 9.
    /// </summary>
    private IEnumerable<(GamesTabGame, GamesTabAssetType)> Of(IEnumerable<int> ids, params GamesTabAssetType[] types) =>
        GetGamesFromIDs(ids).SelectMany(game => types.Select(type => (game, type)));

    private Task Load(IEnumerable<(GamesTabGame, GamesTabAssetType)> pictures)
    {
        foreach ((GamesTabGame game, GamesTabAssetType type) in pictures) TryLoadAsset(game, type);
        // Decided after all requests are made, so pictures that are already there cost no wait
        // unless some other reading is still under way.
        return IsLoading ? (allLoaded ??= new TaskCompletionSource()).Task : Task.CompletedTask;
    }

    private void Unload(IEnumerable<(GamesTabGame, GamesTabAssetType)> pictures)
    {
        foreach ((GamesTabGame game, GamesTabAssetType type) in pictures) TryUnloadAsset(game, type);
    }

    private void TryLoadAsset(GamesTabGame game, GamesTabAssetType type)
    {
        // Without a path no claim is made; TryUnloadAsset skips the same pairs, so the counts stay
        // even.
        if (PathOf(game, type) is not { } path) return;
        if (references.TryGetValue(path, out Picture? known))
        {
            // A picture that could not be read is claimed too. It is not tried again until all its
            // claims are gone and its entry with them.
            known.Count++;
            if (known.IsLoading) known.WantedBy.Add((game, type));
            else if (known.Texture.IsAlive) game.SetAssetForType(type, known.Texture);
            return;
        }
        Picture picture = new() { Count = 1, WantedBy = { (game, type) } };
        // The entry and the count must stand before the reading starts, because Take relies on
        // both.
        references.Add(path, picture);
        loading++;
        SubscriptionAssetLoader.LoadTextureAsync(path, texture => Take(path, picture, texture));
    }

    private void Take(string path, Picture picture, Texture? texture)
    {
        (picture.Texture, picture.IsLoading) = (texture, false);
        if (texture.IsAlive)
            foreach ((GamesTabGame game, GamesTabAssetType type) in picture.WantedBy) game.SetAssetForType(type, texture);
        picture.WantedBy.Clear();
        // A load and an unload during the reading bring Count from 1 to 0 but keep the entry, and
        // it is dropped here. A further load before that raises Count to 1 again and uses the same
        // reading.
        if (picture.Count == 0) Forget(path, picture); // released while it was being read
        if (--loading > 0) return;
        TaskCompletionSource? told = allLoaded;
        // Cleared before SetResult, which can run waiting code at once. If that code loads more
        // pictures, it must get a new task and not the finished one.
        allLoaded = null;
        told?.SetResult();
    }

    private void TryUnloadAsset(GamesTabGame game, GamesTabAssetType type)
    {
        if (PathOf(game, type) is not { } path) return;
        // An entry with a Count of 0 is still being read and has been released by all, so the
        // count never falls below zero.
        if (!references.TryGetValue(path, out Picture? picture) || picture.Count == 0)
            KamoLogger.Log($"[GAMES TAB ASSETS] Tried unloading asset '{path}' which is not in references list. Aborting...");
        else if (--picture.Count == 0 && !picture.IsLoading) Forget(path, picture);
    }

    /// <summary>
    /// With the entry gone, the next request reads the file anew. There is no texture to release if
    /// the reading failed.
    /// </summary>
    private void Forget(string path, Picture picture)
    {
        references.Remove(path);
        picture.Texture.OrNone?.Release();
    }

    /// <summary>None without a picture, and for a path that leads out of the catalogue's folder.</summary>
    private string? PathOf(GamesTabGame game, GamesTabAssetType type)
    {
        string path = game.GetAssetPathForType(type);
        if (string.IsNullOrWhiteSpace(path)) return null;
        // The separator at the end keeps out neighbours with a similar name: below /data/cat/, the
        // path ../cat2/a.png becomes /data/cat2/a.png and does not match. Combine returns a rooted
        // path unchanged, so that is compared too.
        string root = Path.GetFullPath(DataRootPath) + Path.DirectorySeparatorChar, full = Path.GetFullPath(Path.Combine(root, path));
        if (full.StartsWith(root, StringComparison.Ordinal)) return full;
        KamoLogger.Log($"[GAMES TAB ASSETS] '{path}' lies outside the catalogue and is left out");
        return null;
    }
}
