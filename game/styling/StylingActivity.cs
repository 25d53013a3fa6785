/// <summary>What the places with a tray of things have in common: the dark behind which something changes, ads that pay for a thing, and the way home.</summary>
public abstract class StylingActivity : Component
{
    private const float AD_FADE_TIME = 0.35f;

    /// <summary>Covers everything, more or less black, and keeps fingers off meanwhile.</summary>
    public Image fade = null!;
    public CoinsBar coinsBar = null!;

    private bool isShowingAd;

    protected bool IsLeaving { get; set; }
    protected static SceneTransitionController Transition => SceneTransitionController.instance;
    protected virtual Scenes Home => TempDataManager.Instance.PreviousRoomScene;

    /// <summary>The child goes, by whatever way: what was made here stays.</summary>
    protected abstract void Save();

    protected void Fade(float alpha, float seconds, Action? then = null)
    {
        Tween.CancelAll(fade);
        fade.Object.Active = true;
        Tween.Alpha(fade, alpha, seconds).OnComplete(() =>
        {
            fade.Object.Active = alpha > 0;
            then?.Invoke();
        });
    }

    /// <summary>Offers an ad for a thing.</summary>
    /// <param name="own">Whoever watched the ad owns the thing, even if the scene is gone by then.</param>
    /// <param name="show">Shows that, where there is still something to see.</param>
    protected void TryShowAd(AdLocationKeyword place, string activity, string item, Action own, Action? show = null)
    {
        if (isShowingAd) return;
        isShowingAd = true;
        Fade(1, AD_FADE_TIME);
        AdViewer.TryPlayAdRewarded(place, wasWatched =>
        {
            isShowingAd = false;
            if (wasWatched) own();
            if (!this.IsAlive) return;
            if (wasWatched) show?.Invoke();
            Fade(0, AD_FADE_TIME);
        }, activity, item);
    }

    /// <summary>Nobody walks about in her slip: under a top alone, or under nothing, she has her own outfit on.</summary>
    protected static bool CoverSlip(PrincessType princess)
    {
        if (PrincessSkinsManager.Instance.PrincessContainsDefaultClothes(princess) || ClothSkinsManager.Instance.IsCovered(princess)) return false;
        PrincessSkinsManager.Instance.TryAddDefaultClothes(princess, force: true);
        return true;
    }

    /// <summary>Behind the cover everything is saved, an ad may come, and then the room.</summary>
    protected void GoHome(string from, float delay)
    {
        if (Transition.FadeActive) return; // the back key was faster, and saves as well
        Transition.CoverAndThen(() =>
        {
            Save();
            Scenes home = Home;
            AdViewer.TryPlayAdInterstitial(() => Transition.StartSceneLoad(home, Scenes.None), from, home.ToString());
        }, delay);
        MusicController.Instance.OrNone?.StopCurrentTrack();
    }
}
