namespace Tests;

public sealed class PlayerClockTests
{
    private static readonly DateTimeOffset start = new(2026, 6, 1, 10, 0, 0, TimeSpan.Zero);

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
            Assert.InRange(PlayerDataManager.Instance.SecondsAway, 0, 30);
        }
        using (GamePlay play = GamePlay.Start(scene: "MainRoom", data: folder, now: start.AddDays(-9)))
        {
            play.Until("object princessEgg_baroque");
            Assert.Equal(PrincessEggState.LockLocked, Egg(play).EggState);
            DateTime now = PlayerClock.Now;
            play.Do("clock +3600");
            Assert.Equal(1, (PlayerClock.Now - now).TotalHours, 0.01); // and time away still counts
        }
        Directory.Delete(folder, recursive: true);

        static AnimalBabyBehaviour Egg(GamePlay play) => play.Find<AnimalBabyBehaviour>("princessEgg_baroque");
    }
}
