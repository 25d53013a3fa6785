/// <summary>Offers to go on, or to wait less: for an ad, or for coins where there are no ads.</summary>
public class SimpleAdPopup : AdPopupBase
{
    public Button btnWatchAd = null!;
    public Image adsTitle = null!;
    /// <summary>Does the same as the other button, where the player pays.</summary>
    public Button btnPay = null!;
    public Label priceLabel = null!;

    private Action<bool>? onAdComplete;
    private int cost;
    private Sprite? payPicture;

    /// <param name="_onRewardComplete">Told whether the player gets what the popup offers.</param>
    /// <param name="_cost">Coins, while there are no ads.</param>
    public void Initialize(Action<bool>? _onRewardComplete, int _cost) => (onAdComplete, cost) = (_onRewardComplete, _cost);

    private static bool IsForFilm => Payments.FilmOrCoins == Payment.Film;

    /// <summary>Without ads only coins get what it offers.</summary>
    public bool IsWithinReach => IsForFilm || PlayerDataManager.Instance.Coins >= cost;

    /// <summary>Opens it if it has something to offer now.</summary>
    public bool TryShow()
    {
        bool isOffered = IsWithinReach && (!IsForFilm || AdServices.CanShowAd(AdLocationKeyword, true));
        if (isOffered) Object.Active = true;
        else ForceClose();
        return isOffered;
    }

    public override void OnEnabled()
    {
        base.OnEnabled();
        AdServices.OnRewardedAdsChange += ShowPayment;
        ShowPayment();
    }

    public override void OnDisabled()
    {
        AdServices.OnRewardedAdsChange -= ShowPayment;
        base.OnDisabled();
    }

    private void ShowPayment()
    {
        btnWatchAd.Object.Active = adsTitle.Object.Active = IsForFilm;
        btnPay.Object.Active = !IsForFilm;
        if (coinsBar.IsAlive) coinsBar.Object.Active = !IsForFilm;
        priceLabel.SetNumber(cost);
        ShowWhetherPlayerCanPay();
    }

    public override void OnButtonClick()
    {
        if (IsForFilm) base.OnButtonClick();
        else if (TrySpendCoins(cost))
        {
            UISounds.Buy.Play();
            OnAdFinish(true);
        }
    }

    /// <summary>Too dear, it looks disabled; pressed all the same, it shows why.</summary>
    private void ShowWhetherPlayerCanPay()
    {
        Image picture = btnPay.GetComponent<Image>()!;
        payPicture ??= picture.Sprite;
        picture.Sprite = IsWithinReach ? payPicture : btnPay.disabledPicture;
    }

    protected override void OnAdShowed()
    {
        if (!IsDestroyed) onAdComplete?.Invoke(true); // a link may have led elsewhere: nobody is there to go on
    }

    protected override void OnAdFailed() => onAdComplete?.Invoke(false);
}
