/*
 * Serves interstitials and videos through the SuperAwesome library, where an ad is found by a
 * placement number taken from the ad's own key. LoadAd asks for one placement at random, and
 * ShowAd looks for whichever of them has an ad. The library's reports reach OnEvent on the main
 * thread, which drops late ones and sets states, rewards and statistics. An interstitial's
 * impression is split: some trackers get it on loading, with the location kept in intLocation, and
 * the rest when it is shown.
 */
using System.Globalization;

namespace KamoKIDS;

/// <summary>
/// WordsOf turns these into log text, so adFailedToShow is written as "ad failed to show".
/// </summary>
public enum SAEvent { adLoaded, adEmpty, adFailedToLoad, adAlreadyLoaded, adShown, adFailedToShow, adClicked, adEnded, adClosed, adPaused, adPlaying }

/// <summary>What the program asks of the SuperAwesome library. Types are "interstitial" and "video".</summary>
public interface ISuperAwesomeSDK
{
    /// <param name="canSkip">Films have a button that closes them, with a warning.</param>
    /// <param name="report">An ad's type, its placement, and what became of it.</param>
    void Init(bool isPortrait, bool canSkip, Action<string, int, SAEvent> report);
    void Load(string type, int placementId);
    bool HasAdAvailable(string type, int placementId);
    void Play(string type, int placementId);
}

public sealed class SuperAwesomeWrapper : OutsideAdService
{
    private const string PLATFORM = "SuperAwesome";

    private readonly ISuperAwesomeSDK library;
    private string app_key = "";
    /// <summary>For which the last picture was loaded.</summary>
    private AdLocation? intLocation;

    public SuperAwesomeWrapper(ISuperAwesomeSDK library) : base(SDKDebug.ServiceName.SuperAwesome) => (this.library, service_id) = (library, SERVICE_SUPER_AWESOME);

    public override void SetData(AppConfigAdNetwork data)
    {
        base.SetData(data);
        app_key = KeyFor(data.settings.key1, data.settings.key1_no_comp);
    }

    public override void Init()
    {
        base.Init();
        Write("SuperAwesome: Init");
        // The key is only checked for being there; the library isn't given it and works by
        // placement numbers.
        if (app_key.Length == 0) return;
        // A square screen counts as landscape, and missing settings count as not skippable. Both
        // are read only once, here.
        library.Init(Screen.Size.X < Screen.Size.Y, AppConfig.settings is { super_awesome_skipable_ads: true }, (type, placement, news) => OnMainThread(() => OnEvent(type, placement, news)));
        state = STATE_ENABLED;
    }

    private static string NameOf(string type) => type == AdData.TYPE_VIDEO ? "Video" : "Interstitial";

    /// <summary>An ad's key lists the placements that can serve it.</summary>
    private static int[] PlacementsOf(AdData ad) =>
        [.. KeyFor(ad.key, ad.key_no_comp).Split(';').Select(static one => int.TryParse(one, CultureInfo.InvariantCulture, out int id) ? id : 0)];

    public override bool LoadAd(AdData ad, AdPreferences preferences)
    {
        try
        {
            if (ad.state != AdData.STATE_EMPTY || !IsFullScreen(ad.type)) return false;
            // A key "101;202;x" gives 101, 202 and 0, as text that is no number becomes 0. Split
            // returns at least one piece, so there is something to choose from.
            int[] placements = PlacementsOf(ad);
            int id = placements[Chance.Range(0, placements.Length)];
            Write($"SuperAwesome: Load {NameOf(ad.type)} ad with key: {id}");
            BeginLoad(ad);
            // Kept for the adLoaded event, which counts the impression before the ad is shown and
            // so before location_showing can be its own.
            if (ad.type == AdData.TYPE_INTERSTITIAL) intLocation = ad.ad_location;
            library.Load(ad.type, id);
            return true;
        }
        catch (Exception exception) { return Failed("SuperAwesome:", exception); }
    }

    public override bool ShowAd(AdData ad)
    {
        try
        {
            base.ShowAd(ad);
            if (!IsFullScreen(ad.type)) return false;
            // The ad doesn't remember which placement LoadAd chose, so all are asked in order.
            // With 101 and 202, and an ad only for 202, this gives 202; if none has one, Find
            // gives 0.
            int id = Array.Find(PlacementsOf(ad), id => library.HasAdAvailable(ad.type, id));
            // Tells a real find from the 0 of an empty search. The ad is then emptied so that it
            // can be loaded again.
            if (!library.HasAdAvailable(ad.type, id))
            {
                ad.SetEmpty();
                return false;
            }
            Write($"SuperAwesome: Show {NameOf(ad.type)} ad with key: {id}");
            library.Play(ad.type, id);
            state = STATE_SHOWING_AD;
            return true;
        }
        catch (Exception exception) { return Failed("SuperAwesome:", exception); }
    }

    /// <summary>The network pays for a picture once it is loaded: some statistics count it then, and the maker's own when it is seen.</summary>
    private void CountPicture(AdLocation? location, AnalyticsHelper.Trackers trackers)
    {
        // Without a location or a title nothing is counted.
        if (location is not null && title is not null)
            AnalyticsHelper.TrackAdImpressions(title, EVENT_SHOW, location, AdData.TYPE_INTERSTITIAL, GetRatedImpression(PLATFORM, AdData.TYPE_INTERSTITIAL), trackers);
    }

    private void OnEvent(string type, int placement_id, SAEvent news)
    {
        if (news is SAEvent.adPaused or SAEvent.adPlaying) return;
        // The pattern binds before &&, so the screen check holds for all three events. Without it
        // a second adClosed could complete an ad that is already over.
        if (news is SAEvent.adFailedToShow or SAEvent.adEnded or SAEvent.adClosed && !IsOnScreen(type)) return; // late, or told twice
        Write($"SuperAwesome: Event {NameOf(type)} {WordsOf(news)} with placement id: {placement_id}");
        switch (news)
        {
            case SAEvent.adLoaded:
                OnLoaded(type);
                // Firebase and Singular get the interstitial here and are left out at adShown, so
                // they don't count it twice.
                if (type == AdData.TYPE_INTERSTITIAL) CountPicture(intLocation, AnalyticsHelper.Trackers.firebase | AnalyticsHelper.Trackers.singular);
                break;
            // Only the state is set: no load is reported and no impression counted, unlike for
            // adLoaded.
            case SAEvent.adAlreadyLoaded: SetAdLoaded(null, type); break;
            case SAEvent.adEmpty: OnLoadFailed(type, "nofill"); break;
            case SAEvent.adFailedToLoad: OnLoadFailed(type, "failedToLoad"); break;
            case SAEvent.adShown:
                AdStarted();
                completed = type == AdData.TYPE_INTERSTITIAL;
                ImpressionData? impression = GetRatedImpression(PLATFORM, type);
                // Third parties get only videos here, as interstitials went to them on loading;
                // the next step gives the interstitial to Kamopulse.
                TrackEvent(EVENT_SHOW, location_showing, type, impression, track_to_third_parties: type != AdData.TYPE_INTERSTITIAL);
                if (type == AdData.TYPE_INTERSTITIAL) CountPicture(location_showing, AnalyticsHelper.Trackers.kamopulse);
                break;
            case SAEvent.adClicked: Track(EVENT_CLICK, type); break;
            case SAEvent.adFailedToShow: AdCompleted(false); break;
            case SAEvent.adEnded: completed = true; break;
            case SAEvent.adClosed:
                // A video closed before adEnded arrives here with completed still false, so it
                // earns no reward.
                AdCompleted(completed);
                Track(EVENT_FINISHED, type);
                SetAdEmpty(null, type);
                break;
        }
    }
}
