/// <summary>A popup that offers something for watching an ad.</summary>
public abstract class AdPopupBase : CoinsPopupBase
{
    /// <summary>Where the ad is shown. Scene data holds these names.</summary>
    public enum AdLocationTypes { KeywordMovieTheater = 0, KeywordPurchaseTimeLimit = 1, KeywordPurchaseLive = 2 }

    /// <summary>What the statistics call it.</summary>
    public string trackEventLabel = "";
    public AdLocationTypes adLocation;

    public AdLocationKeyword AdLocationKeyword => adLocation switch
    {
        AdLocationTypes.KeywordMovieTheater => AdLocation.KEYWORD_MOVIE_THEATER,
        AdLocationTypes.KeywordPurchaseTimeLimit => AdLocation.KEYWORD_PURCHASE_TIME_LIMIT,
        AdLocationTypes.KeywordPurchaseLive => AdLocation.KEYWORD_PURCHASE_LIVE,
        _ => AdLocation.KEYWORD_DEBUG_CONSOLE,
    };

    public override void OnEnabled()
    {
        base.OnEnabled();
        TempDataManager.Instance.WatchAdPopupClickCounter++;
    }

    /// <summary>Two fingers can let go of the button at once: the second must not count as an ad that failed.</summary>
    public override void OnButtonClick()
    {
        if (AdServices.state != AdServices.STATE_SHOWING_AD) AdViewer.TryPlayAdRewarded(AdLocationKeyword, OnAdFinish, "ad_popup", trackEventLabel);
    }

    /// <summary>After a failed ad it stays open: the player can try again.</summary>
    public void OnAdFinish(bool _success)
    {
        if (!_success)
        {
            OnAdFailed();
            return;
        }
        OnAdShowed();
        Close();
    }

    protected abstract void OnAdShowed();
    protected abstract void OnAdFailed();
}
