using Analytics;

/// <summary>Shows how many coins the player has. Earned coins fly there; the way to more begins at its plus.</summary>
public sealed class CoinsBar : Component
{
    /// <summary>Seconds a coin flies, and seconds from one to the next where many set off together.</summary>
    private const float FLIGHT_TIME = 0.5f, COIN_GAP = 0.06f;
    private const float POP_TIME = 0.3f;
    /// <summary>Seconds that fingers must have been off before a tap that pays: a quicker one is the second or third of a small child. So long a price must have stood there, too.</summary>
    private const float CALM_BEFORE_PAYING = 0.5f;
    /// <summary>How many fly for a large sum, and how far around their place they start, in canvas units.</summary>
    private const int MOST_COINS = 6;
    private const float SPREAD = 130;
    /// <summary>How high a coin's way is arched, for its length.</summary>
    private const float ARCH = 0.12f;
    /// <summary>How the bar shakes its head: degrees, times and seconds.</summary>
    private const float SHAKE_ANGLE = 7, SHAKES = 3, SHAKE_TIME = 0.45f;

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
    /// <summary>Burst where a coin lands.</summary>
    public UIParticleSpawner sparkles = null!;
    public Color sparkleColor = Color.White;

    private readonly List<Coin> coins = [];
    /// <summary>Have landed and fly again.</summary>
    private readonly Stack<Coin> spares = new();
    private Tween shaking;
    private Sprite? previousCoinBarSprite;
    private Sprite adsCoinBar = null!;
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

    public override void OnCreated() => adsCoinBar = coinBarDisplay.Sprite!;

    public override void OnEnabled()
    {
        AdServices.OnRewardedAdsChange += UpdateBarDisplay;
        UpdateBarDisplay();
    }

    public override void OnDisabled() => AdServices.OnRewardedAdsChange -= UpdateBarDisplay;

    public override void OnStarted() => SetCoins(Balance);

    public override void OnFrame()
    {
        for (int i = 0; i < coins.Count; i++)
        {
            Coin coin = coins[i];
            float passed = (float)(Clock.ExactGameTime - coin.time);
            if (coin.IsAlive) coin.Transform.WorldPosition = OnWay(coin.origin, EndPoint, Math.Clamp(passed / FLIGHT_TIME, 0, 1));
            if (passed < FLIGHT_TIME) continue;
            coins.RemoveAt(i--);
            if (coin.IsAlive)
            {
                coin.Object.Active = false;
                spares.Push(coin);
            }
            Land(isHeard: true);
        }
        if (coins.Count == 0 && shownCoins != Balance) SetCoins(Balance); // paid or earned elsewhere
    }

    /// <summary>Where coins come one after the other: makes what flies and sparkles while a cover hides the game.</summary>
    public void Prepare()
    {
        sparkles.Prepare();
        for (int i = 0; i < MOST_COINS; i++)
        {
            Coin coin = coinTemplate.Copy(Transform).GetComponent<Coin>()!;
            coin.Object.Active = false;
            spares.Push(coin);
        }
    }

    public void SetCoins(int _coins) => text.SetNumber(shownCoins = _coins);

    /// <summary>A coin flies to the bar. What it carries is the player's at once, whatever becomes of the scene meanwhile.</summary>
    /// <param name="_pos">Where it was earned, on the canvas.</param>
    /// <param name="_parent">What it flies with; the bar unless given.</param>
    public void AddCoins(int _amount, Vector3 _pos, Transform? _parent = null) => Launch(_amount, _pos, _parent, 0);

    /// <summary>A large sum: several coins pop up there and set off one after the other.</summary>
    /// <param name="_wait">Seconds before they are seen. They are the player's at once.</param>
    public void ShowerCoins(int _amount, Vector3 _pos, float _wait = 0)
    {
        float spread = SPREAD * Transform.WorldScale.X;
        int left = _amount, count = Math.Min(MOST_COINS, _amount);
        for (int i = 0; i < count; i++)
        {
            int share = left / (count - i);
            left -= share;
            Coin coin = Launch(share, _pos + new Vector3(Chance.Range(-spread, spread), Chance.Range(-spread, spread), 0), null, _wait + POP_TIME + i * COIN_GAP);
            coin.Transform.LocalScale = Vector3.Zero;
            Tween.Scale(coin.Transform, 1, POP_TIME).With(Ease.OutBack).After(_wait + i * COIN_GAP / 2);
        }
    }

    public void AddCoinsInstantly(int _amount, bool _isSoundEffectEnabled = true)
    {
        Earn(_amount);
        Land(_isSoundEffectEnabled);
    }

    /// <summary>Whoever sells something hands it over if this is true; too few coins are seen and heard. A hasty tap pays nothing.</summary>
    public bool TryPay(int price)
    {
        if (Pointers.CalmBeforePress < CALM_BEFORE_PAYING || AdServices.RewardedAdsKnownFor < CALM_BEFORE_PAYING) return false;
        if (Balance < price)
        {
            UISounds.NotEnough.Play();
            CoinsNotEnough();
            return false;
        }
        RemoveCoins(price);
        return true;
    }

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
        shaking.Cancel();
        shaking = Tween.Value(1, 0, SHAKE_TIME, left => Transform.LocalAngles = new Vector3(0, 0, SHAKE_ANGLE * left * MathF.Sin(left * SHAKES * MathF.Tau)), this);
    }

    /// <summary>Only ads lead to more coins: without them there is no plus.</summary>
    public void UpdateBarDisplay()
    {
        bool hasAds = AdServices.RewardedAdsEnabled(), keepsLooks = hasAds || overWriteNoAdsImage;
        text.RectTransform.AnchoredPosition = new Vector2(keepsLooks ? adsTextPos : noAdsTextPos, 0);
        coinBarDisplay.Sprite = keepsLooks ? adsCoinBar : noAdsCoinBar;
        if (addCoinsButton.IsAlive) addCoinsButton.Object.Active = hasAds;
    }

    /// <summary>Makes the bar small, without a way to more coins, or as it was before.</summary>
    public void SetCoinsButtonState(bool _isActive)
    {
        if (!_isActive) (previousCoinBarSprite, coinBarDisplay.Sprite) = (previousCoinBarSprite.OrNone ?? coinBarDisplay.Sprite, coinsBarSmall);
        else if (previousCoinBarSprite.IsAlive) (previousCoinBarSprite, coinBarDisplay.Sprite) = (null, previousCoinBarSprite);
        if (addCoinsButton.IsAlive) addCoinsButton.Object.Active = _isActive && AdServices.RewardedAdsEnabled();
    }

    private Coin Launch(int _amount, Vector3 _pos, Transform? _parent, float delay)
    {
        if (RoomBase.InstanceExists) RoomBase.Instance.coinsCollected += _amount;
        Earn(_amount);
        Coin coin = TakeCoin(_parent.OrNone ?? Transform);
        coin.Transform.LocalScale = Vector3.One;
        coin.Position = _pos;
        (coin.amount, coin.origin, coin.time) = (_amount, coin.Position, Clock.ExactGameTime + delay);
        coins.Add(coin);
        return coin;
    }

    private Coin TakeCoin(Transform parent)
    {
        while (spares.TryPop(out Coin? spare))
        {
            if (!spare.IsAlive) continue; // gone with what it flew with
            if (!ReferenceEquals(spare.Transform.Parent, parent)) spare.Transform.SetParent(parent, keepsPlace: false);
            spare.Object.Active = true;
            return spare;
        }
        return coinTemplate.Copy(parent).GetComponent<Coin>()!;
    }

    /// <summary>Without anything to see.</summary>
    public static void Earn(int amount)
    {
        Balance += amount;
        AnalyticsTrackerPersistentData.AddEarnedCoins(SceneTree.Active.Name, amount);
    }

    private static Vector3 OnWay(Vector3 from, Vector3 to, float share)
    {
        Vector3 way = to - from;
        return from + share * way + ARCH * MathF.Sin(share * MathF.PI) * new Vector3(way.Y, -way.X, 0);
    }

    private void Land(bool isHeard)
    {
        SetCoins(Balance);
        sparkles.SpawnParticlesAtLocation(EndPoint, sparkleColor);
        pulsateEffect.Pulsate();
        if (isHeard) SoundController.Instance.OrNone?.PlayUISound(UISounds.EarnCoin); // each of them, also when several land together
        onCoinsAdded?.Invoke();
    }
}
