using KamoKIDS;

namespace Tests;

/// <summary>Has an ad for every place at once, and the next when that one is over. An ad ends when the test calls <see cref="AdService.AdCompleted"/>.</summary>
internal sealed class StandInNetwork : AdService
{
    /// <summary>It refuses to load, doesn't answer, or fails when it is to show an ad.</summary>
    public bool IsEmpty, IsSilent, IsBroken;
    public readonly List<int> AskedAt = [];

    public StandInNetwork() => service_id = SERVICE_TEST_ADS;

    /// <summary>Takes the place of the test network. The ads are ready a moment later.</summary>
    public void Start(GamePlay play)
    {
        AdServices.Register(this);
        AdServices.UsesTestNetwork = true;
        play.Step(3);
        AdServices.forced_ads_timeout = -1;
    }

    public override void Init() => state = STATE_ENABLED;
    public override void Update() { }

    public override bool LoadAd(AdData ad, AdPreferences preferences)
    {
        ad.SetStartedLoading();
        if (ad.type == AdData.TYPE_VIDEO) AskedAt.Add((int)Math.Round(Clock.RealTime));
        if (IsEmpty) ad.SetFailedToLoad();
        else if (!IsSilent) ad.SetLoaded();
        return true;
    }

    public override bool ShowAd(AdData ad)
    {
        if (IsBroken) throw new InvalidOperationException("no picture");
        base.ShowAd(ad);
        state = STATE_SHOWING_AD;
        UpdateSessionAdStats(EVENT_SHOW, ad.type);
        return true;
    }
}
