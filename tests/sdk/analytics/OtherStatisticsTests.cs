/*
 * Runs the game with recorders in place of the analytics and attribution libraries and compares,
 * entry by entry, what each was told. Both recorders append to the same list, so the expected
 * lists also fix the order of calls across the two libraries. A run's settings and country are
 * written into the service's folder before the game starts, and the recorders are installed in the
 * start callback ahead of the components that use them. The first test covers where collecting is
 * allowed, the second what is reported after saved data were moved, lost or damaged.
 */
using KamoKIDS;
using Services;

namespace Tests;

/// <summary>The other services' libraries, which write down what they are asked.</summary>
public sealed class OtherStatisticsTests : WithServices
{
    /// <summary>
    /// Shared by the recorders of each game a test starts, so a test with several runs has to clear
    /// it between them.
    /// </summary>
    private readonly List<string> heard = [];

    private sealed class Analytics(List<string> heard) : IFirebaseAnalytics
    {
        /// <summary>
        /// The task is already complete, so code awaiting it goes on at once. This question is not
        /// written down and therefore appears in no expected list.
        /// </summary>
        public Task<string> CheckAndFixDependencies() => Task.FromResult("Available");
        public void SetAnalyticsCollectionEnabled(bool isEnabled) => heard.Add($"collect {isEnabled}");
        /// <summary>
        /// Without parameters the join is empty and would leave "log ad_finished_20 " with a space
        /// at its end, which Trim takes off. An empty value inside stays visible, as in
        /// "ad_platform=".
        /// </summary>
        public void LogEvent(string name, params IReadOnlyList<KeyValuePair<string, object>> parameters) => heard.Add($"log {name} {string.Join(' ', parameters.Select(static pair => $"{pair.Key}={pair.Value}"))}".Trim());
    }

    private sealed class Attribution(List<string> heard) : ISingularSDK
    {
        /// <summary>
        /// Stays true even after ResumeAllTracking; the allowed case expects "resume" after the
        /// timeout.
        /// </summary>
        public bool IsAllTrackingStopped => true;
        public void StopAllTracking() => heard.Add("stop");
        public void ResumeAllTracking() => heard.Add("resume");
        public void SetSessionTimeout(int seconds) => heard.Add($"timeout {seconds}");
        public void SetGlobalProperty(string name, string value, bool overrideExisting) => heard.Add($"{name} {value}");
        public void LimitDataSharing(bool isLimited) => heard.Add($"limit {isLimited}");
        public void TrackingUnder13() => heard.Add("child");
        public void Initialize(string key, string secret) => heard.Add("begin");
        /// <summary>
        /// Only the name is kept, so the expected lists do not check the arguments passed here.
        /// </summary>
        public void Event(string name, params IReadOnlyList<KeyValuePair<string, string>> arguments) => heard.Add($"tell {name}");
        public void AdRevenue(ImpressionData data) => heard.Add($"revenue {data.currency}");
        public void SetCustomUserId(string id) => heard.Add($"user {id}");
        public void UnsetCustomUserId() => heard.Add("no user");
    }

    /// <summary>
    /// "ru" has to match the "RU" of the list despite its case, and an empty list of countries
    /// allows collecting nowhere, not everywhere.
    /// </summary>
    [Theory]
    [InlineData("""{"ga_disabled_countries": "CN;RU", "singular_api_key": "k", "singular_api_secret": "s"}""", "us", true)]
    [InlineData("""{"ga_disabled_countries": "CN;RU", "singular_api_key": "k", "singular_api_secret": "s"}""", "ru", false)]
    [InlineData("""{"ga_disabled_countries": "", "singular_api_key": "k", "singular_api_secret": "s"}""", "us", false)]
    public void Where_collecting_is_not_allowed_nobody_hears_of_a_child(string settings, string country, bool isAllowed)
    {
        SetConfiguration(settings, country);
        using GamePlay play = GamePlay.Start(services: Services.Address, begin: () =>
        {
            (FirebaseWrapper.Library, SingularWrapper.Library) = (new Analytics(heard), new Attribution(heard));
            // Both Library fields hold the recorders by now, so whatever is told from here on
            // lands in heard.
            FirebaseAdTrackingListener.Init();
            SingularAdTracking.Init();
            SingularWrapper.AddInitEvent();
            new SceneObject("KamoKIDS").AddComponent<SdkRoot>();
            SceneObject statistics = new("OtherStatistics");
            statistics.AddComponent<FirebaseWrapper>();
            statistics.AddComponent<SingularWrapper>();
        });
        // Sent before the game has run on. The allowed case expects it after "collect True", so it
        // has to be held until then; the others expect it to be dropped.
        FirebaseWrapper.TrackEvent("early", "a", "b", 1);
        play.Wait(2);
        // The time since the first opening becomes negative here, yet the list below still wants
        // day=0 and the 24h event.
        Clock.MoveWall(TimeSpan.FromMinutes(-10)); // it was fast when the game was first opened
        // Twenty impressions give finished_count=20 and reach the mark that adds the
        // ad_finished_20 events.
        for (int ads = 0; ads < 20; ads++) AnalyticsHelper.IncreaseAdImpressionCounter();
        AnalyticsHelper.TrackAdImpressions("net", "show", new AdLocation { keyword = AdLocation.KEYWORD_START_PANEL }, "video", new ImpressionData { currency = "eur", value = 0.5 }, AnalyticsHelper.ALL_TRACKERS);
        play.Wait(6);
        Assert.Equal(!isAllowed ? ["stop", "collect False"] :
        [
            "timeout 43200", "resume", "ram 8", "limit True", "child", "begin", "tell app_open", "collect True", "log custom_event category=early action=a label=b value=1",
            "log ad_finished ad_network=net ad_type=video finished_count=20 ad_platform= ad_source= ad_unit_name= ad_format= currency=USD revenue=0.5", "log ad_finished_20",
            "log ad_impression ad_platform= ad_source= ad_unit_name= ad_format= currency=EUR value=0.5", "tell ad_finished", "tell ad_finished_20", "revenue eur",
            "log ad_impression_day day=0", "log ad_finished_24h_20", "tell ad_finished_24h_20", "tell first_open",
        ], heard);
    }

    [Fact]
    public void A_players_data_that_were_moved_or_lost_their_file_are_told_of()
    {
        SetConfiguration("""{"ga_disabled_countries": "CN;RU"}""", "us");
        string before = Path.Combine(Folder, "before"), after = Path.Combine(Folder, "after");
        // A first run leaves saved data that belong to this path; what it reports is cleared
        // below.
        Start(before).Dispose();
        Directory.Move(before, after);
        string file = Path.Combine(after, "files", "saved_data.json");
        File.Delete(file);
        heard.Clear();
        using (GamePlay play = Start(after)) play.Wait(2);
        Assert.Equal(["collect True", "log saved_data_recovered error_cause=data_path_changed", "log saved_data_recovered error_cause=file_does_not_exist"], heard);

        // The run that just ended must have written saved_data.json again, or this copy would
        // throw.
        File.Copy(file, Path.Combine(after, "files", "saved_data_temp.json")); // beside a damaged file its new text stands in, and nothing is lost
        File.WriteAllText(file, "{");
        heard.Clear();
        using (GamePlay play = Start(after)) play.Wait(2);
        Assert.Equal(["collect True"], heard);

        GamePlay Start(string folder) => GamePlay.Start(data: folder, services: Services.Address, begin: () =>
        {
            FirebaseWrapper.Library = new Analytics(heard);
            new SceneObject("KamoKIDS").AddComponent<SdkRoot>();
            new SceneObject("OtherStatistics").AddComponent<FirebaseWrapper>();
        });
    }

    /// <summary>
    /// Must be called before a game starts. The settings go in as a bare JSON object, the country
    /// as a quoted string; with two dollar signs, single braces are plain text.
    /// </summary>
    private void SetConfiguration(string settings, string country)
    {
        string own = Path.Combine(Services.Folder, "config", "com.kamokids.app.crownlings.android.json");
        Directory.CreateDirectory(Path.GetDirectoryName(own)!);
        File.WriteAllText(own, $$"""{"info": {"country": "{{country}}"}, "settings": {{settings}}}""");
    }
}
