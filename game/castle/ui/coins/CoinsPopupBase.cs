/// <summary>A popup in which coins are earned or spent.</summary>
public abstract class CoinsPopupBase : PopupController
{
    /// <summary>That of the scene unless set.</summary>
    public CoinsBar? coinsBar;

    private CoinsBar? Bar => coinsBar.OrNone ?? SceneObject.FindFirst<CoinsBar>();

    /// <summary>They fly to the bar, if the scene still shows one: an ad can end after the player has left.</summary>
    public void AddCoins(int _coins)
    {
        if (Bar is { } bar) bar.ShowerCoins(_coins, Position);
        else CoinsBar.Earn(_coins);
    }

    /// <returns>False when the player has too few; then the bar shows it.</returns>
    public bool TrySpendCoins(int _coins) => Bar is { } bar && bar.TryPay(_coins);
}
