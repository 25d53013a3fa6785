/*
 * Replays a week of two short visits a day, minute by minute, against the game's own prices,
 * recipes and rewards, and checks when the third and the tenth princess hatch. Each minute hatches
 * first, then buys, then combines, so the coins from an egg can pay for the next one at once. The
 * time between visits is skipped, so an egg due then hatches in the first minute of the next
 * visit.
 */
namespace Tests;

/// <summary>How soon the household grows for a child who opens presents, hatches eggs and plays no games.</summary>
public sealed class FirstWeekTests
{
    private const int VISIT = 10, FIRST_VISIT = 30, HOUR = 60, DAY = 24 * HOUR;

    [Fact]
    public void The_third_princess_comes_in_the_first_half_hour_and_the_tenth_in_a_week_of_short_visits()
    {
        using GamePlay play = GamePlay.Start("GalleryShop");
        EntitySpawnData[] shop = [.. PlayerDataManager.Instance.princessesEntityData!.AllEntitySpawnData.Where(static one => one.Purchase == PurchaseTypes.Shop)];
        MatchingSchemeData recipes = Assets.Load<MatchingSchemeData>("rooms/toys/Recipes")!;
        RewardsData rewards = Assets.Load<RewardsData>("rooms/Rewards")!;
        Dictionary<PrincessType, float> eggs = [];
        List<(PrincessType Type, int Minute)> grown = [];
        // Starting a day back makes the first visit earn a gift box too.
        int coins = 0, left = -DAY;
        Lay(PrincessType.baroque, 0);

        foreach ((int from, int length) in Enumerable.Range(0, 7).SelectMany(static day => new[] { (day * DAY, day == 0 ? FIRST_VISIT : VISIT), (day * DAY + 8 * HOUR, VISIT) }))
        {
            if (from - left >= HOUR) coins += rewards.GiftBoxCoins;
            for (int minute = from; minute < from + length; minute++)
            {
                foreach (PrincessType type in eggs.Where(egg => egg.Value <= minute).Select(static egg => egg.Key).ToArray())
                {
                    eggs.Remove(type);
                    grown.Add((type, minute));
                    coins += rewards.EggHatchRewardCoins;
                }
                // Offers are taken strictly in table order: a dear one is saved for, even when a
                // later one is affordable.
                if (shop.FirstOrDefault(offer => !IsHere(offer.PrincessType)) is { } next && next.Price <= coins)
                {
                    coins -= next.Price;
                    Lay(next.PrincessType, minute);
                }
                // Later the machine helps: it makes one of two.
                if (from > 0 && recipes.Combinations.FirstOrDefault(one => !IsHere(one.ResultType) && IsGrown(one.Type1) && IsGrown(one.Type2)) is { } recipe && eggs.Count < 2) Lay(recipe.ResultType, minute);
            }
            left = from + length;
        }
        Assert.InRange(grown[2].Minute, 10, FIRST_VISIT);
        // The last minute played is 9129, so a slower household has no tenth entry and the index
        // throws.
        Assert.InRange(grown[9].Minute, 2 * DAY, 7 * DAY);

        // The count is read before the new egg is stored, so the first egg gets 0 and the next one
        // 1.
        void Lay(PrincessType type, int minute) => eggs[type] = minute + EggSpawnTimesData.GetHatchTime(type, grown.Count + eggs.Count) / 60;
        bool IsGrown(PrincessType type) => grown.Exists(one => one.Type == type);
        bool IsHere(PrincessType type) => IsGrown(type) || eggs.ContainsKey(type);
    }
}
