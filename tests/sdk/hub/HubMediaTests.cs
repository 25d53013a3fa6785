/*
 * Checks how the archive with the hub's games is fetched, unpacked into the player's folder and
 * exchanged for a newer one. Keep lays out what an earlier run left behind and Serve puts an
 * archive and the configuration naming it on the service; both must come before Play. Play runs
 * the game for two seconds, returns the folders that remain and leaves the title it loaded in a
 * field. Since every Play starts a new game on the same player folder, calling it twice tests a
 * restart.
 */
using System.IO.Compression;
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Assets;
using Services;

namespace Tests;

public sealed class HubMediaTests : WithServices
{
    private const string CATALOGUE = """{"apps": [{"id": 7, "title": "Bear's Mail"}]}""";

    /// <summary>
    /// An empty name gives the folder of all media, and a name starting with ../ leads to a folder
    /// beside it.
    /// </summary>
    private string Media(string name) => Path.Combine(Folder, "player", "files", "subscription", "games", name);

    /// <summary>
    /// Null leaves the folder without a catalogue, while an empty text writes a catalogue that
    /// cannot be read.
    /// </summary>
    private void Keep(string name, string? catalogue)
    {
        Directory.CreateDirectory(Media(name));
        if (catalogue is not null) File.WriteAllText(Path.Combine(Media(name), "config.json"), catalogue);
    }

    /// <summary>An archive on the service, and a configuration that names it.</summary>
    private void Serve(string address, string name, string fileInside)
    {
        string folder = Directory.CreateDirectory(Path.Combine(Services.Folder, "hub", "media")).FullName;
        // Create mode refuses a file that exists, so a test can serve each archive name only once.
        using (ZipArchive archive = ZipFile.Open(Path.Combine(folder, name), ZipArchiveMode.Create))
        using (StreamWriter writer = new(archive.CreateEntry(fileInside).Open())) writer.Write(CATALOGUE);
        // The space between the last two braces is needed, because in this kind of string a
        // doubled brace would be taken for the end of an inserted value.
        File.WriteAllText(Path.Combine(Services.Folder, "hub", "games_data.json"), $$"""{"version": "9.0", "media_files": {"app_assets": "{{Services.Address}}{{address}}"} }""");
    }

    private string[] Play()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"));
        play.Wait(2);
        title = SubscriptionAssets.gamesTab?.apps[0].title;
        return [.. Directory.GetDirectories(Media("")).Select(static folder => Path.GetFileName(folder)).Order()];
    }

    /// <summary>
    /// Overwritten by each Play, and null when the game loaded no catalogue.
    /// </summary>
    private string? title;

    [Fact]
    public void A_newer_archive_takes_the_place_of_all_others()
    {
        Keep("media_3", """{"apps": [{"title": "Old"}]}""");
        // Its number is higher than that of the archive served, but without a catalogue it must
        // not count as the newest.
        Keep("media_5", null);
        string unfinished = Media("../unpacking/media_2");
        Keep("../unpacking/media_2", ""); // the game was ended while it unpacked
        // The name and version come from the path, 4, and not from the 9 in the query.
        Serve("hub/media/media_4.zip?for=media_9", "media_4.zip", "config.json");
        Assert.Equal(["media_4"], Play());
        Assert.Equal("Bear's Mail", title);
        Assert.False(Directory.Exists(unfinished));
        int asked = Services.Requests.Count(static request => request.Path.EndsWith(".zip", StringComparison.Ordinal));
        Assert.Equal(["media_4"], Play());
        Assert.Equal("Bear's Mail", title);
        // An equal count proves that the second start used the folder it had and did not download
        // again.
        Assert.Equal(asked, Services.Requests.Count(static request => request.Path.EndsWith(".zip", StringComparison.Ordinal)));
    }

    /// <summary>
    /// The archive has no config.json, or does not exist, or its escaped name decodes to ../../.zip
    /// and would lead out of the media folder. In each case the older media must stay and still be
    /// loaded.
    /// </summary>
    [Theory, InlineData("hub/media/media_4.zip"), InlineData("hub/media/missing_4.zip"), InlineData("hub/media/..%2F..%2F.zip")]
    public void What_holds_no_catalogue_replaces_nothing(string address)
    {
        Keep("media_3", CATALOGUE);
        Serve(address, "media_4.zip", "readme.txt");
        Assert.Equal(["media_3"], Play());
        Assert.Equal("Bear's Mail", title);
    }

    /// <summary>
    /// The folder has the same version as the archive, so a comparison of numbers alone would keep
    /// it. It is the missing or empty catalogue that has to cause the download.
    /// </summary>
    [Theory, InlineData(null), InlineData("")]
    public void A_copy_that_was_damaged_is_fetched_anew(string? catalogue)
    {
        Keep("media_4", catalogue);
        File.WriteAllText(Path.Combine(Media("media_4"), "icon.png"), "");
        Serve("hub/media/media_4.zip", "media_4.zip", "config.json");
        Assert.Equal(["media_4"], Play());
        Assert.Equal("Bear's Mail", title);
    }

    [Theory, InlineData(Failure.Error), InlineData(Failure.Silence)]
    public void Who_asks_for_the_games_again_gets_what_did_not_come_at_first(Failure failure)
    {
        Services.Failures.Set("/hub/media", failure);
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"), hasSilentServices: failure == Failure.Silence);
        // The first attempt has to be over and without result before the service recovers, so that
        // only opening the tab can bring the games.
        play.Wait(22);
        Assert.Null(SubscriptionAssets.gamesTab);
        Services.Failures.Clear();
        SubscriptionRoot.Open(ContentTabType.Games);
        play.Wait(3);
        Assert.Equal(ContentTabType.Games, SubscriptionRoot.CurrentlyOpenTab);
    }

    /// <summary>
    /// A number counts only as a part of its own between underscores or before the extension, so
    /// v12 gives none. Without such a number the result is -1.
    /// </summary>
    [Theory, InlineData("games_media_12", 12), InlineData("12_media.zip", 12), InlineData("media_v12", -1), InlineData("media", -1)]
    public void The_first_number_of_a_name_is_its_version(string name, int version) => Assert.Equal(version, SubscriptionAssets.GetFileVersion(name));
}
