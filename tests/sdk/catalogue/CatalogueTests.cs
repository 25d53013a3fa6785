/*
 * Builds small catalogues from JSON text and checks the order of search results, the lifetime of
 * shared pictures and the replacement of screenshot folders. Loading only moves on while a
 * GamePlay is stepped, so the tests start a load, check the state in between, let frames pass and
 * look again. Pictures are read from the test's own folder, while screenshot archives are placed
 * in the service's folder and fetched by request.
 */
using System.IO.Compression;
using System.Text.Json;
using KamoKIDS.Subscription.Assets;

namespace Tests;

/// <summary>The games catalogue, its pictures and its search, without any page.</summary>
public sealed class CatalogueTests : WithServices
{
    private GamesTabAssets Read(string json) => GamesTabAssets.ManualConstructor(Folder, json, null);

    /// <summary>
    /// Game 2 comes before the exact title of game 5 because its subtitle has "hair" as well. For
    /// "Hair", game 3 passes game 5 as it is listed in top_games_full. A hyphen does not part
    /// words, and the "a" in "big salon a" brings in neither game 3 nor 6.
    /// </summary>
    [Theory]
    [InlineData("hair salon", "2,5,1,3,4"), InlineData("Hair", "2,3,5,1"), InlineData("HAIR", "2,3,5,1"), InlineData("hair-salon", ""), InlineData("big salon a", "2,5,1,4"), InlineData("it is", "")]
    public void The_search_knows_which_game_is_meant_most_likely(string query, string expected)
    {
        using GamePlay play = GamePlay.Start();
        System.Globalization.CultureInfo before = System.Globalization.CultureInfo.CurrentCulture;
        // Lowered by Turkish rules, "HAIR" gets a dotless i and no longer equals "hair"; the query
        // still has to give 2,3,5,1.
        System.Globalization.CultureInfo.CurrentCulture = new("tr-TR"); // there, I and i are two letters
        List<GamesTabGame> found = Read("""
            {"top_games_full": [3], "apps": [
              {"id": 1, "title": "Sunny Salon", "subtitle": "hair and nails"}, {"id": 2, "title": "Hair Salon Deluxe", "subtitle": "big hair fun"},
              {"id": 3, "title": "Puppy Hair", "subtitle": "dog spa"}, {"id": 4, "title": "Cake Shop", "subtitle": "salon for cakes"},
              {"id": 5, "title": "hair salon", "subtitle": "try it"}, {"id": 6, "title": "Robot Race", "subtitle": "go"}]}
            """).GetSearchedGameResults(query);
        // Put back before the assertion, because a failed assertion throws and would skip this
        // line.
        System.Globalization.CultureInfo.CurrentCulture = before;
        Assert.Equal(expected, string.Join(',', found.Select(static game => game.id)));
    }

    [Fact]
    public void Pictures_are_shared_and_go_with_the_last_who_needs_them()
    {
        using GamePlay play = GamePlay.Start();
        File.WriteAllBytes(Path.Combine(Folder, "icon.png"), Texture.Of(1, 1, [1, 2, 3, 255]).ToPng());
        // A real picture lies outside the folder, so the null expected for game 3 comes from its
        // path and not from a missing file. Overwriting lets the copy succeed when one is already
        // there.
        File.Copy(Path.Combine(Folder, "icon.png"), Path.Combine(Path.GetDirectoryName(Folder)!, "outside.png"), overwrite: true);
        GamesTabAssets catalogue = Read("""
            {"apps": [{"id": 1, "large_icon": "icon.png", "similar_games": [2]}, {"id": 2, "large_icon": "icon.png"}, {"id": 3, "large_icon": "../outside.png"}, {"id": 4, "large_icon": "none.png"}]}
            """);
        (GamesTabGame first, GamesTabGame second) = (catalogue.apps[0], catalogue.apps[1]);
        // Both views ask for the same icon before any frame has passed: the search for all games,
        // the details for game 1 and its similar game 2.
        Task search = catalogue.LoadSearchViewGameAssets(), details = catalogue.LoadGameDetailsViewAssets(first);
        Assert.True(catalogue.IsLoading);
        play.Step(3);
        Assert.True(search.IsCompletedSuccessfully && details.IsCompletedSuccessfully && !catalogue.IsLoading);
        Assert.True(first.IconTexture.IsAlive);
        Assert.Same(first.IconTexture, second.IconTexture);
        Assert.Null(catalogue.apps[2].IconTexture);
        Assert.Null(catalogue.apps[3].IconTexture);

        // The details view still needs the icon, so it must outlive this call and go with the next
        // one.
        catalogue.UnloadSearchViewGameAssets();
        Assert.True(first.IconTexture.IsAlive);
        catalogue.UnloadGameDetailsViewAssets(first);
        Assert.False(second.IconTexture.IsAlive);

        // The picture must not come to life after its only user has already gone.
        _ = catalogue.LoadSearchViewGameAssets();
        catalogue.UnloadSearchViewGameAssets(); // before they are there
        play.Step(3);
        Assert.False(first.IconTexture.IsAlive || catalogue.IsLoading);
    }

    /// <summary>
    /// Numbers are compared as numbers, so 12_10 is newer than 12_9. 12_3_1 is malformed and 1_4
    /// belongs to game 1, so neither is requested. 12_7 is requested but is no archive, so 12_3
    /// stays.
    /// </summary>
    [Theory]
    [InlineData("12_3", "12_4", "12_4", 1), InlineData("12_5", "12_4", "12_5", 0), InlineData("12_3", "12_3", "12_3", 0), InlineData("12_10", "12_9", "12_10", 0)]
    [InlineData("12_3", "12_3_1", "12_3", 0), InlineData("12_3", "1_4", "12_3", 0), InlineData("12_3", "12_7", "12_3", 1)]
    public void Newer_screenshots_take_the_place_of_older_ones(string saved, string listed, string expected, int requests)
    {
        string folder = Path.Combine(Folder, "screenshots"), media = Directory.CreateDirectory(Path.Combine(Services.Folder, "hub", "media")).FullName;
        Directory.CreateDirectory(Path.Combine(folder, saved));
        using (ZipArchive archive = ZipFile.Open(Path.Combine(media, "12_4.zip"), ZipArchiveMode.Create)) archive.CreateEntry("a.png").Open().Dispose();
        File.WriteAllText(Path.Combine(media, "12_7.zip"), "no archive");
        using GamePlay play = GamePlay.Start(services: Services.Address, data: Path.Combine(Folder, "player"));
        GameScreenshotAssets store = new(folder, Services.Address + "hub/link", [listed]);
        GamesTabGame game = new() { id = 12 };
        store.LoadScreenshotZipFile(game);
        // The second call comes while the first may still be loading, and must not cause a second
        // request.
        store.LoadScreenshotZipFile(game);
        Assert.Equal(requests > 0, game.ScreenshotZipLoading);
        play.Wait(0.5f);
        Assert.False(game.ScreenshotZipLoading);
        // Exactly one folder may remain: after 12_4 has arrived, 12_3 must be gone.
        Assert.Equal([expected], Directory.GetDirectories(folder).Select(static path => Path.GetFileName(path)));
        Assert.Equal(requests, Services.Requests.Count(request => request.Path == "/hub/link" && request.Query["file"] == listed));
    }
}
