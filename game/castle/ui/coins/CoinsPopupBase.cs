/// <summary>A popup in which coins are earned or spent.</summary>
public abstract class CoinsPopupBase : PopupController
{
    /// <summary>That of the scene unless set.</summary>
    public CoinsBar? coinsBar;

    private CoinsBar Bar => (coinsBar.OrNone ?? SceneObject.FindFirst<CoinsBar>())!;

    public void AddCoins(int _coins) => Bar.ShowerCoins(_coins, Position);

    /// <returns>False when the player has too few; then the bar shows it.</returns>
    public bool TrySpendCoins(int _coins)
    {
        if (PlayerDataManager.Instance.Coins < _coins)
        {
            Bar.CoinsNotEnough();
            return false;
        }
        Bar.RemoveCoins(_coins);
        return true;
    }
}
