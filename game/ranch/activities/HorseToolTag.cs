/// <summary>Hangs on a tool and says what it costs, or how often it can still be used.</summary>
public sealed class HorseToolTag : Component
{
    private const float LOCK_TIME = 0.25f, LOCK_SIZE = 1.4f;

    public SceneObject coinsBuyButton = null!, adWatchButton = null!, amount = null!;
    public Transform coinsLock = null!;
    public Label priceText = null!, amountText = null!;

    public void Show(HorseToolBase tool, bool isAtHome)
    {
        coinsBuyButton.Active = !tool.IsUsable && tool.Data.Payment == Payment.Coins;
        adWatchButton.Active = !tool.IsUsable && tool.Data.Payment == Payment.Film;
        amount.Active = isAtHome && tool.UnlockedAmount > 0;
        priceText.SetNumber(tool.Data.Price);
        amountText.Text = $"x{tool.UnlockedAmount}";
    }

    /// <summary>It stays locked.</summary>
    public void PlayCoinLockAnimation()
    {
        Tween.CancelAll(coinsLock.Object);
        coinsLock.LocalScale = Vector3.One;
        Tween.Scale(coinsLock, LOCK_SIZE, LOCK_TIME).PingPong(1);
    }
}
