/// <summary>Plays the part of an ad network: a panel instead of an ad, to be watched to its end or broken off.</summary>
public sealed class GalleryAds : Component, IAdNetwork
{
    public SceneObject panel = null!;
    public CoinsBar coinsBar = null!;
    public bool hasAds = true;

    private Action<bool>? finished;

    public void Switch(bool isOn)
    {
        AdServices.Network = isOn ? this : null;
        coinsBar.UpdateBarDisplay();
    }

    public bool HasAd(AdLocationKeyword _location) => hasAds;

    public void Show(AdLocationKeyword _location, Action<bool> _onFinished)
    {
        finished = _onFinished;
        panel.Active = true;
    }

    public void WatchToTheEnd() => Finish(true);
    public void BreakOff() => Finish(false);

    private void Finish(bool isWatched)
    {
        panel.Active = false;
        finished?.Invoke(isWatched);
    }
}
