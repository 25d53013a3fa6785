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
        while (Clock.Now < end)
        {
            if (!DoNext(play)) play.Do("clock +60");
            play.Wait(1);
        }
    }
}
