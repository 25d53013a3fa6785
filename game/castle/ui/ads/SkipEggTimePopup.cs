/*
 * Shortens the wait for one egg in exchange for a watched ad or coins. Init must hand over the egg
 * first; from then on each frame passes its timer to the display, or closes the popup once the
 * time is over. A successful payment adds minutes to that timer, saves the new total and closes.
 */
using Analytics;

/// <summary>Lets an egg hatch sooner.</summary>
public sealed class SkipEggTimePopup : SimpleAdPopup
{
    public RewardsData rewardsData = null!;
    public SpeedUpTimer speedUp = null!;
    /// <summary>The egg as it is and as it will be.</summary>
    public Image egg1 = null!, egg2 = null!;

    private AnimalBabyBehaviour? abb;

    public override void OnCreated()
    {
        base.OnCreated();
        Initialize(OnRewardComplete, rewardsData.EggTimeSkipCost);
    }

    public void Init(AnimalBabyBehaviour _egg)
    {
        abb = _egg;
        egg1.Sprite = egg2.Sprite = ShopController.GetPrincessEggSprite(_egg.princessType);
        speedUp.Init(_egg.timer);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (!abb.IsAlive) return;
        if (abb.timer.OverTargetTime) ForceClose(); // it hatches by itself now
        else speedUp.Init(abb.timer);
    }

    private void OnRewardComplete(bool _isSuccess)
    {
        if (!_isSuccess || !abb.IsAlive) return;
        if (Payments.FilmOrCoins == Payment.Film) AnalyticsTrackerPersistentData.AddWatchedAdForEggHatching(abb.princessType);
        abb.timer.AddToSkipMinutes(rewardsData.SkipEggMinutes);
        PrincessDataManager.Instance.SetEggSkipMinutes(abb.princessType, abb.timer.SkipMinutes);
        // Letting go of the egg before closing makes a further frame or reward return early.
        abb = null;
        Close();
    }
}
