/// <summary>A box full of coins. They fly out, and a popup counts them.</summary>
public sealed class AnimatedCoinGiftBox : GiftboxBase
{
    private const float POPUP_DELAY = 0.85f, REST = 0.25f;

    /// <summary>By how much is in it, and the coins from which on each looks right.</summary>
    public List<string> looks = [];
    public List<int> amounts = [];
    /// <summary>The same boxes, for the popup.</summary>
    public List<Sprite> opened = [];

    /// <summary>It keeps its look when more coins are laid in.</summary>
    private int look;

    protected override string ChooseLook() => looks[look = Math.Max(0, amounts.FindLastIndex(amount => giftData.coinAmount >= amount))];

    protected override void GiveContent() => StartRoutine(PayOut());

    private IEnumerator<Wait> PayOut()
    {
        yield return Wait.Seconds(POPUP_DELAY);
        BurstStars();
        if (RoomBase.Instance.PopupsManager.TryShowPopup(Popups.BonusCoins, out CoinGiftPopup? popup))
        {
            popup.box.Sprite = opened[look];
            popup.SetReward(giftData); // pays when it closes
        }
        yield return Wait.Seconds(REST);
        Leave();
    }
}
