/// <summary>Shows how many coins the player has. Earned coins fly there; the way to more begins at its plus.</summary>
public sealed class CoinsBar : Component
{
    /// <summary>Seconds.</summary>
    private const float FLIGHT_TIME = 0.5f;

    public Button? addCoinsButton;
    /// <summary>What the bar does when there are too few coins.</summary>
    public LerpColor lerpColor = null!;
    public LerpScale lerpScale = null!;
    public Label text = null!;
    public Template coinTemplate = null!;
    /// <summary>Where coins land.</summary>
    public RectTransform barRect = null!;
    public Image coinBarDisplay = null!;
    /// <summary>The bar where nothing leads to more coins, and the one for narrow places.</summary>
    public Sprite noAdsCoinBar = null!, coinsBarSmall = null!;
    /// <summary>Where the number stands without and with the plus.</summary>
    public float noAdsTextPos = -190, adsTextPos = -222.4f;
    /// <summary>It keeps its looks where nothing leads to more coins.</summary>
    public bool overWriteNoAdsImage;
    public PulsateEffect pulsateEffect = null!;

    private readonly List<Coin> coins = [];
    private Sprite? previousCoinBarSprite;
    private int shownCoins;

    public PulsateEffect PulsateEffect => pulsateEffect;
    /// <summary>Each time coins have arrived.</summary>
    public Action? onCoinsAdded { get; set; }
    public Signal? OnCoinsBarClick => addCoinsButton.OrNone?.Clicked;
    /// <summary>Coins in flight included.</summary>
    public int Value => Balance;
    /// <summary>Where other rewards fly to.</summary>
    public Transform CenterPointTransform => text.Transform;
    public Vector3 EndPoint => barRect.WorldPosition;

    private static int Balance
    {
        get => PlayerDataManager.Instance.Coins;
        set => PlayerDataManager.Instance.Coins = value;
    }

    public override void OnStarted()
    {
        SetCoins(Balance);
        UpdateBarDisplay();
    }

    public override void OnFrame()
    {
        for (int i = 0; i < coins.Count; i++)
        {
            Coin coin = coins[i];
            float passed = (float)(Clock.ExactGameTime - coin.time);
            if (coin.IsAlive) coin.Transform.WorldPosition = Vector3.Lerp(coin.origin, EndPoint, Math.Clamp(passed / FLIGHT_TIME, 0, 1));
            if (passed < FLIGHT_TIME) continue;
            coins.RemoveAt(i--);
            if (coin.IsAlive) coin.Object.Destroy();
            Land(isHeard: true);
        }
        if (coins.Count == 0 && shownCoins != Balance) SetCoins(Balance); // paid or earned elsewhere
    }

    public void SetCoins(int _coins) => text.SetNumber(shownCoins = _coins);

    /// <summary>A coin flies to the bar. What it carries is the player's at once, whatever becomes of the scene meanwhile.</summary>
    /// <param name="_pos">Where it was earned, on the canvas.</param>
    /// <param name="_parent">What it flies with; the bar unless given.</param>
    public void AddCoins(int _amount, Vector3 _pos, Transform? _parent = null)
    {
        if (RoomBase.InstanceExists) RoomBase.Instance.coinsCollected += _amount;
        Balance += _amount;
        Coin coin = coinTemplate.Copy(_pos, Quaternion.Identity, _parent.OrNone ?? Transform).GetComponent<Coin>()!;
        coin.Transform.LocalScale = Vector3.One;
        (coin.amount, coin.origin, coin.time) = (_amount, coin.Position, Clock.ExactGameTime);
        coins.Add(coin);
    }

    public void AddCoinsInstantly(int _amount, bool _isSoundEffectEnabled = true)
    {
        Balance += _amount;
        Land(_isSoundEffectEnabled);
    }

    /// <summary>Whoever sells something looks first whether the player can pay.</summary>
    public void RemoveCoins(int _amount)
    {
        Balance -= _amount;
        SetCoins(Balance);
    }

    /// <summary>Shows that the player cannot pay.</summary>
    public void CoinsNotEnough()
    {
        lerpColor.StartLerp();
        lerpScale.StartLerp();
    }

    /// <summary>Only ads lead to more coins: without them there is no plus.</summary>
    public void UpdateBarDisplay()
    {
        bool hasAds = AdServices.RewardedAdsEnabled();
        text.RectTransform.AnchoredPosition = new Vector2(hasAds || overWriteNoAdsImage ? adsTextPos : noAdsTextPos, 0);
        if (!hasAds && !overWriteNoAdsImage) coinBarDisplay.Sprite = noAdsCoinBar;
        if (addCoinsButton.IsAlive) addCoinsButton.Object.Active = hasAds;
    }

    /// <summary>Makes the bar small, without a way to more coins, or as it was before.</summary>
    public void SetCoinsButtonState(bool _isActive)
    {
        if (!_isActive) (previousCoinBarSprite, coinBarDisplay.Sprite) = (previousCoinBarSprite.OrNone ?? coinBarDisplay.Sprite, coinsBarSmall);
        else if (previousCoinBarSprite.IsAlive) (previousCoinBarSprite, coinBarDisplay.Sprite) = (null, previousCoinBarSprite);
        if (addCoinsButton.IsAlive) addCoinsButton.Object.Active = _isActive && AdServices.RewardedAdsEnabled();
    }

    private void Land(bool isHeard)
    {
        SetCoins(Balance);
        pulsateEffect.Pulsate();
        if (isHeard) SoundController.Instance.OrNone?.PlayUISound(UISounds.EarnCoin);
        onCoinsAdded?.Invoke();
    }
}
