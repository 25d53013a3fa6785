/// <summary>An opened gift box with coins. However it closes, the coins are the player's.</summary>
public sealed class CoinGiftPopup : CoinsPopupBase
{
    public Label txtCoinsLabel = null!;
    public Image box = null!;

    private GiftData? giftData;

    public void SetReward(GiftData _giftData)
    {
        giftData = _giftData;
        txtCoinsLabel.SetNumber(_giftData.coinAmount);
    }

    public override void OnButtonClick() => CloseAfterClick();

    public override void OnClose()
    {
        if (giftData is { } gift)
        {
            giftData = null;
            GiftsDataManager.Instance.RemoveGiftAndSave(gift);
            AddCoins(gift.coinAmount);
        }
        base.OnClose();
    }
}
