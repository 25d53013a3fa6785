/*
 * Counts purchases, meals and refunds for each kind of dish during a visit; SendTallies reports
 * the two kinds of purchase in groups of ten dishes when the row is disabled, then clears all
 * counts.
 */
using System.Globalization;
using static FeedingItemData;

/// <summary>What was bought and eaten in a visit, for the statistics.</summary>
public sealed partial class FeedingItemManager
{
    public enum DictionaryType { BoughtItemWithCoins, BoughtItemWithAd, ConsumedItem, RefundedItem }

    /// <summary>So many kinds of dishes share an event.</summary>
    private const int EATING_ACTIVITY_LIST_ITERATOR = 10;
    private const string EATING_EVENT_GROUP_NAME = "eating_activity", BOUGHT_ITEM_WITH_COINS_IDENTIFIER = "bought_item_with_coins", BOUGHT_ITEM_WITH_AD_IDENTIFIER = "bought_item_with_ad";

    private static readonly int kinds = Enum.GetValues<EatingActivityFoodType>().Length;

    /// <summary>
    /// One row for each DictionaryType and one column for each food. Enum values serve directly as
    /// indexes, so both enums must run from 0 without gaps.
    /// </summary>
    private readonly int[][] tallies = [.. Enum.GetValues<DictionaryType>().Select(static _ => new int[kinds])];

    public void IncrementValue(DictionaryType dictType, EatingActivityFoodType foodType, int incrementBy) => tallies[(int)dictType][(int)foodType] += incrementBy;
    public int GetValue(DictionaryType dictType, EatingActivityFoodType foodType) => tallies[(int)dictType][(int)foodType];

    private void ForgetTallies()
    {
        foreach (int[] tally in tallies) Array.Clear(tally);
    }

    private void SendTallies()
    {
        for (int from = 0; from < kinds; from += EATING_ACTIVITY_LIST_ITERATOR)
        {
            Send(DictionaryType.BoughtItemWithCoins, BOUGHT_ITEM_WITH_COINS_IDENTIFIER, from);
            Send(DictionaryType.BoughtItemWithAd, BOUGHT_ITEM_WITH_AD_IDENTIFIER, from);
        }
        ForgetTallies();
    }

    private void Send(DictionaryType type, string name, int from)
    {
        // With 18 kinds the groups start at 0 and 10; the second is cut to 8 entries, as a span of
        // 10 would run past the array and throw.
        ReadOnlySpan<int> tally = tallies[(int)type].AsSpan(from, Math.Min(EATING_ACTIVITY_LIST_ITERATOR, kinds - from));
        if (!tally.ContainsAnyExcept(0)) return;
        string text = "";
        for (int i = 0; i < tally.Length; i++) text += string.Create(CultureInfo.InvariantCulture, $"{from + i},{tally[i]};");
        // The upper number is exclusive and not cut to the number of kinds, so the second group
        // ends in "_from_10_to_20". Its text lists zeros too, as in "10,0;11,2;".
        AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.EatingActivity, EATING_EVENT_GROUP_NAME, string.Create(CultureInfo.InvariantCulture, $"{name}_from_{from}_to_{from + EATING_ACTIVITY_LIST_ITERATOR}"), text);
    }
}
