/*
 * Checks that the player's own time passes sensibly when the device's clock jumps between visits
 * or during one. A visit is a new game on the same folder, so what it learned about the time
 * reaches the next through the saved data. Gifts and the egg's state show from outside how much
 * time was counted.
 */
namespace Tests;

public sealed class PlayerClockTests
{
    private static readonly DateTimeOffset start = new(2026, 6, 1, 10, 0, 0, TimeSpan.Zero);

    [Fact]
    public void A_device_clock_that_is_years_off_for_one_visit_costs_no_box_of_coins()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        foreach ((string when, DateTimeOffset at, bool hasBox) in new[]
        {
            ("the first visit", start, false),
            ("woken up long ago", start.AddYears(-16), false),
            ("two hours later", start.AddHours(2), true),
            ("set to a later year", start.AddYears(14), true),
            ("and back", start.AddHours(3), false),
            ("two hours after that", start.AddHours(5), true),
        })
        {
            using GamePlay play = GamePlay.Start(scene: "MainRoom", data: folder, now: at);
            // Two hours bring a box even after a visit that was 16 years off. Coming back from the
            // later year brings none, since no time away can be told from such a jump.
            Assert.True(hasBox == GiftsDataManager.Instance.HasCoinsGift, when);
            // The box is taken away so that one found on a later visit must be new.
            if (hasBox) GiftsDataManager.Instance.RemoveGiftAndSave(GiftsDataManager.Instance.Gifts.Single(static gift => gift.Type == GiftboxType.Coins));
            // By now the player's clock agrees with the device's again, to within six minutes.
            if (when == "two hours later") Assert.Equal(0, (PlayerClock.Now - Clock.Now.DateTime).TotalHours, 0.1);
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void However_the_clock_is_turned_an_egg_takes_its_own_time_and_what_was_ready_stays_ready()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = GamePlay.Start(scene: "MainRoom", data: folder, now: start))
        {
            play.Until("object princessEgg_baroque");
            Assert.Equal(PrincessEggState.TimerLocked, Egg(play).EggState);
            play.Do("clock -86400");
            play.Wait(3);
        }
        using (GamePlay play = GamePlay.Start(scene: "MainRoom", data: folder, now: start.AddDays(-3)))
        {
            play.Until("object princessEgg_baroque");
            play.Until("princessEgg_baroque.AnimalBabyBehaviour.EggState == LockLocked", within: 12);
            play.Wait(2);
            // Starting three days back must count as hardly any time away, neither negative nor
            // days long.
            Assert.InRange(PlayerDataManager.Instance.SecondsAway, 0, 30);
        }
        using (GamePlay play = GamePlay.Start(scene: "MainRoom", data: folder, now: start.AddDays(-9)))
        {
            play.Until("object princessEgg_baroque");
            // No waiting here: the egg was ready last time and must be so at once, though the
            // clock now stands nine days back.
            Assert.Equal(PrincessEggState.LockLocked, Egg(play).EggState);
            DateTime now = PlayerClock.Now;
            play.Do("clock +3600");
            Assert.Equal(1, (PlayerClock.Now - now).TotalHours, 0.01); // and time away still counts
        }
        Directory.Delete(folder, recursive: true);

        static AnimalBabyBehaviour Egg(GamePlay play) => play.Find<AnimalBabyBehaviour>("princessEgg_baroque");
    }
}
