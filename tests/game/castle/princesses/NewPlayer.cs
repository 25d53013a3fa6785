using KamoKIDS;

namespace Tests;

/// <summary>A child who comes to the castle again and again. What was done on one visit is there at the next.</summary>
public sealed class NewPlayer : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;

    /// <summary>When the next visit begins.</summary>
    public DateTimeOffset Now { get; set; } = new(2031, 5, 1, 10, 0, 0, TimeSpan.Zero);

    public int FramesPerSecond { get; init; } = 60;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>One visit, from the logo on. The next one is a minute later.</summary>
    public void Visit(Action<GamePlay> visit)
    {
        using GamePlay play = GamePlay.Start(data: folder, now: Now, framesPerSecond: FramesPerSecond);
        play.Do("until scene IntroScene within 15");
        play.Tap("PlayButton");
        play.Do("until scene MainRoom within 10");
        play.Wait(1);
        visit(play);
        SavedData.Save();
        Now += TimeSpan.FromMinutes(1);
    }

    public static void TapEgg(GamePlay play, PrincessType princess = PrincessType.baroque)
    {
        play.Tap($"princessEgg_{princess}/Body");
        play.Wait(0.7f);
    }

    public static void WaveWand(GamePlay play, PrincessType princess = PrincessType.baroque)
    {
        play.Until($"princessEgg_{princess}.AnimalBabyBehaviour.EggState == LockLocked", 30);
        play.Wait(8); // until the locks glow, and the wand has flown to its place
        play.Press("WandBox");
        play.MoveTo($"princessEgg_{princess}/Body", 0.4f);
        play.Wait(0.55f);
        play.Release();
        play.Wait(5);
    }

    /// <summary>Opens a present or an egg, or else buys one.</summary>
    /// <returns>False when there is nothing of it to do.</returns>
    public static bool DoNext(GamePlay play)
    {
        if (GiftsDataManager.Instance.Gifts.FirstOrDefault(static gift => gift.go.IsAlive) is { } gift) Open(play, gift);
        else if (RoomBase.Instance.PrincessesManager.EggPrincesses.FirstOrDefault(static egg => egg.EggState != PrincessEggState.TimerLocked || egg.timer.OverTargetTime) is { } egg) Hatch(play, egg);
        else if (FindOffer() is { } offer) Buy(play, offer);
        else return false;
        return true;
    }

    private static EntitySpawnData? FindOffer() => PlayerDataManager.Instance.princessesEntityData!.AllEntitySpawnData.FirstOrDefault(static one =>
        ShopController.IsPurchasable(one) && !ShopController.IsPrincessUnlocked(one.PrincessType) && one.Price <= PlayerDataManager.Instance.Coins);

    private static void Open(GamePlay play, GiftData gift)
    {
        gift.go!.GetComponent<GiftboxBase>()!.OnTouch(null!);
        play.Wait(2);
        if (gift.Type == GiftboxType.Coins) play.Tap("CollectButton");
    }

    private static void Hatch(GamePlay play, AnimalBabyBehaviour egg)
    {
        RoomBase.Instance.SetCameraX(egg.Position.X, clamp: true);
        if (egg.EggState != PrincessEggState.CanCrack) WaveWand(play, egg.princessType);
        Assert.Equal(PrincessEggState.CanCrack, egg.EggState);
        while (egg.IsAlive) TapEgg(play, egg.princessType);
        play.Wait(3); // her coins
    }

    private static void Buy(GamePlay play, EntitySpawnData offer)
    {
        play.Tap("ShopButton");
        play.Wait(1);
        RoomBase.Instance.shopController!.OnBuy(offer.PrincessType);
    }
}
