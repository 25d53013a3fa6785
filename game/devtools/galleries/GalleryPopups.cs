/// <summary>Opens every popup of the gallery as the game would.</summary>
public sealed class GalleryPopups : Component
{
    private const int GIFT = 100, CONTINUE_COST = 40, COINS_AT_ONCE = 3;

    public PopupsManager popupsManager = null!;
    public CoinsBar coinsBar = null!;
    public WatchAdPopup watchAdPopup = null!;
    public SimpleAdPopup continuePopup = null!;
    public AnimalBabyBehaviour egg = null!;
    public PopupBase bubble = null!;

    public int Landed { get; private set; }
    /// <summary>What the popup that lets the player go on has answered.</summary>
    public int Continued { get; private set; }
    public int Refused { get; private set; }

    public override void OnStarted()
    {
        coinsBar.onCoinsAdded += () => Landed++;
        coinsBar.OnCoinsBarClick!.Add(ShowWatchAd);
        // The lambda must give back a value, so the discard takes the result of whichever counter
        // was raised; the old count it yields is not used.
        continuePopup.Initialize(isGoingOn => _ = isGoingOn ? Continued++ : Refused++, CONTINUE_COST);
        // The two moments lie 300 minutes apart, with now ten minutes after the earlier one, so
        // the egg is shown partly hatched rather than fresh or ready.
        egg.timer.SetTime(Clock.Now.DateTime.AddMinutes(290), Clock.Now.DateTime.AddMinutes(-10));
    }

    public void ShowGift()
    {
        // The gift is added and saved before the popup is tried, so a popup that does not open
        // still leaves the saved gift behind.
        GiftsDataManager.Instance.AddOrIncreaseCoinsGift(GIFT, out GiftData gift, out _).SaveGifts();
        if (popupsManager.TryShowPopup(Popups.BonusCoins, out CoinGiftPopup? popup)) popup.SetReward(gift);
    }

    public void ShowWatchAd() => watchAdPopup.TryShow();
    public void ShowContinue() => continuePopup.TryShow();

    public void ShowSkipEgg()
    {
        if (popupsManager.TryShowPopup(Popups.AdSkipEggHatching, out SkipEggTimePopup? popup)) popup.Init(egg);
    }

    public void ShowBreak() => popupsManager.ShowPopup(Popups.TakePhotoReminder);

    public void ShowResult() => popupsManager.ShowPopup(Popups.Win)!.InitPopupData(new RewardData { score = 128, highscore = 214, coinsCollected = 35 });

    public void ShowBubble() => bubble.Show();

    public void EarnCoins()
    {
        // Three calls bring 1, 2 and 3 coins, 6 in all, starting at 25, 50 and 75 % of the
        // screen's width and 40 % of its height.
        for (int i = 1; i <= COINS_AT_ONCE; i++) coinsBar.AddCoins(i, new Vector3(Screen.Size * new Vector2(0.25f * i, 0.4f), 0));
    }

    public void SpendTooMuch() => coinsBar.CoinsNotEnough();
}
