/*
 * Serves interstitials and rewarded videos through the Kidoz library. SetData picks the two keys,
 * Init needs both of them to start the library, and LoadAd and ShowAd pass requests on by the ad's
 * type. The library answers through one callback, which is moved to the main thread and handled in
 * OnEvent; there the impression starts the ad, the reward marks it as completed and the close ends
 * it.
 */
namespace KamoKIDS;

/// <summary>
/// WordsOf splits these names for the log, so FailedToLoad is written as "failed to load".
/// </summary>
public enum KidozEvent { Loaded, FailedToLoad, FailedToShow, Impression, Shown, RewardReceived, Closed }

/// <summary>What the program asks of the Kidoz library. Types are "interstitial" and "video".</summary>
public interface IKidozSDK
{
    /// <param name="report">An ad's type, what became of it, and the library's own text.</param>
    void Init(string developerID, string securityToken, Action<string, KidozEvent, string> report);
    void Load(string type);
    bool IsLoaded(string type);
    void Show(string type);
}

public sealed class KidozWrapper : OutsideAdService
{
    private readonly IKidozSDK library;
    private string dev_id = "", token = "";

    public KidozWrapper(IKidozSDK library) : base(SDKDebug.ServiceName.Kidoz) => (this.library, service_id) = (library, SERVICE_KIDOZ);

    public override void SetData(AppConfigAdNetwork data)
    {
        base.SetData(data);
        dev_id = KeyFor(data.settings.key1, data.settings.key1_no_comp);
        token = KeyFor(data.settings.key2, data.settings.key2_no_comp);
    }

    public override void Init()
    {
        base.Init();
        if (dev_id.Length == 0 || token.Length == 0) return;
        library.Init(dev_id, token, (type, news, text) => OnMainThread(() => OnEvent(type, news, text)));
        Write("Kidoz: Init");
        // Enabled as soon as the call returns, because the library has no report for the end of
        // its start.
        state = STATE_ENABLED;
    }

    public override bool LoadAd(AdData ad, AdPreferences preferences)
    {
        try
        {
            if (ad.state != AdData.STATE_EMPTY || !IsFullScreen(ad.type)) return false;
            Write($"Kidoz: Load {ad.type} ad");
            // Stores the ad first, so that the report of this load can find its time and attempt.
            BeginLoad(ad);
            library.Load(ad.type);
            return true;
        }
        catch (Exception exception) { return Failed("Kidoz", exception); }
    }

    public override bool ShowAd(AdData ad)
    {
        try
        {
            base.ShowAd(ad);
            if (!IsFullScreen(ad.type) || !library.IsLoaded(ad.type)) return false;
            Write($"Kidoz: Show {ad.type} ad");
            // The ad is used up once shown. It is emptied here because the Closed event doesn't do
            // it.
            ad.SetEmpty();
            library.Show(ad.type);
            state = STATE_SHOWING_AD;
            return true;
        }
        catch (Exception exception) { return Failed("Kidoz", exception); }
    }

    private void OnEvent(string type, KidozEvent news, string text)
    {
        // The library's text is left out for two interstitial events: a close logs just "Kidoz:
        // Interstitial ad closed".
        bool isFilm = type == AdData.TYPE_VIDEO, hasText = isFilm || news is not (KidozEvent.FailedToLoad or KidozEvent.Closed);
        string ad = !isFilm ? "Interstitial ad" : news is KidozEvent.Loaded or KidozEvent.FailedToLoad or KidozEvent.Impression ? "Rewarded video" : "Rewarded video ad";
        Write($"Kidoz: {ad} {WordsOf(news)}{(hasText ? $" {text}" : "")}");
        switch (news)
        {
            case KidozEvent.Loaded: OnLoaded(type); break;
            case KidozEvent.FailedToLoad: OnLoadFailed(type, "failedToLoad"); break;
            case KidozEvent.FailedToShow: OnShowFailed(type); break;
            case KidozEvent.Impression:
                AdStarted();
                // An interstitial is completed once seen; a video stays uncompleted until
                // RewardReceived.
                completed = type == AdData.TYPE_INTERSTITIAL;
                // The reports carry no earnings, so the impression comes from GetRatedImpression
                // instead.
                Track(EVENT_SHOW, type, GetRatedImpression("Kidoz", type));
                break;
            case KidozEvent.RewardReceived: completed = true; break;
            case KidozEvent.Closed:
                // A close that comes when this type is not on the screen is tracked but completes
                // nothing.
                if (IsOnScreen(type)) AdCompleted(completed);
                Track(EVENT_FINISHED, type);
                break;
        }
    }
}
