/// <summary>A popup in which coins are earned or spent.</summary>
public abstract class CoinsPopupBase : PopupController
{
    public CoinsBar coinsBar = null!;

    public void AddCoins(int _coins) => coinsBar.AddCoins(_coins, Position);

    /// <returns>False when the player has too few; then the bar shows it.</returns>
    public bool TrySpendCoins(int _coins)
    {
        if (PlayerDataManager.Instance.Coins < _coins)
        {
            coinsBar.CoinsNotEnough();
            return false;
        }
        coinsBar.RemoveCoins(_coins);
        return true;
    }
}
