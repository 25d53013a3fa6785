using static Tests.NewPlayer;

namespace Tests;

/// <summary>How soon the household grows for a child who opens presents, hatches eggs and plays no games.</summary>
public sealed class FirstWeekTests
{
    [Fact]
    public void The_third_princess_comes_in_the_first_half_hour_and_the_tenth_in_a_week_of_short_visits()
    {
        using NewPlayer player = new();
        DateTimeOffset start = player.Now;
        List<int> grownUp = []; // after each visit
        for (int day = 0; day < 7; day++)
            foreach (int hour in (ReadOnlySpan<int>)[0, 8])
            {
                player.Now = start + TimeSpan.FromHours(24 * day + hour);
                DateTimeOffset end = player.Now + TimeSpan.FromMinutes(grownUp.Count == 0 ? 30 : 10);
                player.Visit(play =>
                {
                    PlayUntil(play, end);
                    grownUp.Add(PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Adult));
                });
            }
        Assert.Equal((3, 10), (grownUp[0], grownUp[^1]));
        Assert.InRange(grownUp[6], 5, 8); // something is left to look forward to
    }

    /// <summary>Does whatever there is to do: opens presents and eggs and spends all coins.</summary>
    private static void PlayUntil(GamePlay play, DateTimeOffset end)
    {
        RoomBase room = RoomBase.Instance;
        while (Clock.Now < end)
        {
            if (GiftsDataManager.Instance.Gifts.FirstOrDefault(static gift => gift.go.IsAlive) is { } gift) Open(play, gift);
            else if (room.PrincessesManager.EggPrincesses.FirstOrDefault(static egg => egg.EggState != PrincessEggState.TimerLocked || egg.timer.OverTargetTime) is { } egg) Hatch(play, egg);
            else if (FindOffer() is { } offer) Buy(play, offer);
            else play.Do("clock +60");
            play.Wait(1);
        }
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
        if (egg.EggState != PrincessEggState.CanCrack) WaveWand(play, egg.princessType);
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
