namespace KamoKIDS;

/// <summary>Somebody who has ads to show. The game brings none along.</summary>
public interface IAdNetwork
{
    bool HasAd(AdLocationKeyword _location);

    /// <param name="_onFinished">To be called once, when the ad has ended: whether it was watched to its reward.</param>
    void Show(AdLocationKeyword _location, Action<bool> _onFinished);
}
