/*
 * Runs the game against a service that answers from a local folder, and checks how the hub takes
 * its configuration, opens and closes tabs, shares the sound with the scene and finds its texts. A
 * test first puts games_data.json into the service's folder, or a cached copy into the player's,
 * and only then starts the game, because loading begins with the start. Waiting on the running
 * play gives the download its time. The results are then read from static classes such as
 * SubscriptionDataConfig and SubscriptionRoot, so they mean something only while that play runs.
 */
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.Views;

namespace Tests;

public sealed class HubConfigurationTests : WithServices
{
    /// <summary>
    /// CreateDirectory also accepts a folder that exists and WriteAllText overwrites, so a test may
    /// serve a second text while the game runs.
    /// </summary>
    private void Serve(string text) => File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(Services.Folder, "hub")).FullName, "games_data.json"), text);

    [Fact]
    public void What_cannot_be_read_changes_nothing_and_is_asked_for_again()
    {
        // A network that wants a sign-in answers with a page instead of JSON, so an answer did
        // arrive but cannot be parsed.
        Serve("<html>Sign in to the hotel's network</html>");
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address);
        play.Wait(1);
        // The configuration counts as loaded even though the download was of no use.
        // isCurrentlyLoading must be false again, or the second attempt below could not begin.
        Assert.True(SubscriptionDataConfig.isLoaded);
        Assert.False(SubscriptionDataConfig.isLoadedFromServer);
        Assert.False(SubscriptionDataConfig.isCurrentlyLoading);
        Assert.Equal("Play", SubscriptionLocalizationManager.GetUIValue("btn_play"));
        // The second text does not name this address, so it has to survive the merge unchanged.
        string before = AuthenticationConfig.google_api_sign_in_url;

        // The text starts with a byte order mark and an empty line, which the reader has to get
        // past. It names one translation and one endpoint only; all else must keep its earlier
        // value, as btn_profile shows below.
        Serve("\uFEFF\n" + """{"version": "9.1", "translations": {"btn_play": "Spielen"}, "firebase_endpoints": {"add_device": "https://example.com/add"}}""");
        SubscriptionDataConfig.TryLoadingConfig();
        play.Wait(1);
        Assert.True(SubscriptionDataConfig.isLoadedFromServer);
        Assert.Equal("Spielen", SubscriptionLocalizationManager.GetUIValue("btn_play"));
        Assert.Equal("Profile", SubscriptionLocalizationManager.GetUIValue("btn_profile"));
        Assert.Equal("https://example.com/add", AuthenticationConfig.db_connector_add_device_url);
        Assert.Equal(before, AuthenticationConfig.google_api_sign_in_url);
    }

    [Fact]
    public void It_holds_whole_also_where_nothing_can_be_saved()
    {
        Serve("""{"version": "9.1", "firebase_endpoints": {"add_device": "https://example.com/add"}}""");
        string data = Path.Combine(Folder, "player");
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(data, "files")).FullName, "subscription"), ""); // no folder can stand there
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: data);
        play.Wait(1);
        Assert.Equal("https://example.com/add", AuthenticationConfig.db_connector_add_device_url);
        // Only exceptions are ruled out; a failed save may still be reported at a lower level.
        Assert.DoesNotContain(play.Messages, static line => line.Level == LogLevel.Exception);
    }

    /// <summary>
    /// Three versions compete: the cached, the downloaded and the one the game has without either,
    /// which is 1.0 here. With 0.5 and 0.4 neither file wins. On a tie the download wins, both over
    /// the cache (2.0 and 2.0) and over the game's own (1.0 in the last row, where the cached
    /// version is no number).
    /// </summary>
    [Theory]
    [InlineData("4.0", "3.0", "4.0"), InlineData("0.5", "0.4", "1.0"), InlineData("2.0", "2.0", "2.0 new"), InlineData("{damaged", "1.0", "1.0 new")]
    public void The_highest_version_holds(string cached, string downloaded, string chosen)
    {
        string data = Directory.CreateDirectory(Path.Combine(Folder, "player")).FullName, cache = Path.Combine(data, "files", "games_data.json");
        Directory.CreateDirectory(Path.GetDirectoryName(cache)!);
        // The version doubles as the country, and the download adds " new", so that two files of
        // equal version can still be told apart.
        File.WriteAllText(cache, Write(cached, cached));
        Serve(Write(downloaded, downloaded + " new"));
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: data);
        play.Wait(1);
        // The game's own configuration has an empty country, so "1.0" without "new" is expected as
        // an empty text.
        Assert.Equal(chosen == "1.0" ? "" : chosen, SubscriptionDataConfig.country);
        // The cache is replaced only when the download wins. In the row 0.5 and 0.4 it must still
        // hold 0.5, although that file was not chosen either.
        Assert.Contains(chosen.EndsWith("new", StringComparison.Ordinal) ? "new" : cached, File.ReadAllText(cache));

        // With two dollar signs a single brace is plain JSON and only doubled braces insert a
        // value.
        static string Write(string version, string mark) => $$"""{"version": "{{version}}", "country": "{{mark}}"}""";
    }

    [Fact]
    public void Of_two_tabs_the_one_asked_for_last_opens_and_stays_until_the_child_plays()
    {
        // The global:: prefix is needed because inside this class Services means the inherited
        // member, not the namespace.
        Services.Failures.Set("/hub/media", global::Services.Failure.Error);
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address);
        // Bare objects stand in for the prefabs of both tabs, given before the hub is opened and
        // asks for them.
        foreach (string name in new[] { "KamojamTab", "GamesTab" })
            Assets.Give($"hub/Prefabs/Landscape/{name}", new Template(SceneObject.Draft(name, new RectTransform())));
        play.Wait(1);
        // One list takes all three events, so the comparison at the end also proves their order
        // and that the games tab never opened.
        List<string> heard = [];
        SubscriptionRoot.TabOpened += tab => heard.Add($"{tab}");
        SubscriptionRoot.OnClosed += () => heard.Add("closed");
        SubscriptionRoot.PlayButtonClicked += () => heard.Add("play");
        SubscriptionRoot.Open(ContentTabType.None);
        play.Wait(1);
        play.Tap("GamesButton"); // its media never come
        play.Wait(1);
        play.Tap("KamoJamButton");
        // Eight seconds are enough for the games to be given up, as the next test shows with its
        // TabUnavailableView. Here that late failure must neither replace the tab chosen
        // afterwards nor lay its view over it.
        play.Wait(8);
        Assert.Equal(ContentTabType.KamoJam, SubscriptionRoot.CurrentlyOpenTab);
        Assert.Equal(ContentTabType.KamoJam, play.Find<BaseNavigationBar>().Selected);
        Assert.Empty(SceneObject.FindAll<TabUnavailableView>());

        play.Do("tap 300 400"); // nothing happens beside an open tab
        play.Tap("PlayButton");
        play.Wait(1);
        // The hub reports its closing before the wish to play, and each just once.
        Assert.Equal(["KamoJam", "closed", "play"], heard);
        Assert.Equal(ContentTabType.None, SubscriptionRoot.CurrentlyOpenTab);
    }

    [Fact]
    public void The_back_key_closes_a_tab_from_which_another_could_not_be_reached()
    {
        Services.Failures.Set("/hub/media", global::Services.Failure.Error);
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address);
        play.Wait(1);
        SubscriptionRoot.BackgroundOverlayEnabled = false;
        SubscriptionRoot.Open(ContentTabType.KamoJam);
        play.Wait(1);
        play.Tap("GamesButton");
        play.Wait(8);
        play.Find<TabUnavailableView>();
        // The first press removes only the notice that the games are unavailable; the tab below it
        // stays open.
        play.Do("back");
        play.Wait(0.5f);
        Assert.Equal(ContentTabType.KamoJam, SubscriptionRoot.CurrentlyOpenTab);
        // The second press closes the tab but not the hub: IsOpen remains true while no tab is
        // open.
        play.Do("back");
        play.Wait(0.5f);
        Assert.Equal((ContentTabType.None, true), (SubscriptionRoot.CurrentlyOpenTab, SubscriptionRoot.IsOpen));
    }

    [Fact]
    public void The_scene_falls_silent_under_a_page_that_hides_it_but_the_page_is_heard()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address);
        play.Wait(1);
        SubscriptionRoot.Open(ContentTabType.KamoJam);
        play.Wait(1);
        Assert.Equal(ContentTabType.KamoJam, SubscriptionRoot.CurrentlyOpenTab);
        PrincessSounds.AnimalBirthday.Play();
        // Silence is measured before the hub plays its own sound, which would otherwise be heard
        // in the same measurement.
        Assert.Equal(0, SoundPlayerTests.Loudest());
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
        Assert.True(SoundPlayerTests.Loudest() > 0.01f);
        SubscriptionRoot.Close(null, sendPlayButtonEvent: false);
        play.Step(2);
        PrincessSounds.AnimalBirthday.Play();
        Assert.True(SoundPlayerTests.Loudest() > 0.01f);
    }

    [Fact]
    public void Every_text_of_the_hub_is_there_without_a_service()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        // The number is exact, so whoever adds or removes a key has to change it here too.
        Assert.Equal(218, SubscriptionLocalizationManager.element_binding_keys.Length);
        Assert.DoesNotContain(SubscriptionLocalizationManager.element_bindings, static text => string.IsNullOrWhiteSpace(text.Value));
    }
}
