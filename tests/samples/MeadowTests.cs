/*
 * Runs the small Meadow scene to show that a tap moves the sheep and that a play can be repeated.
 * The same seed and frame rate must give the same log and place to the last digit, other frame
 * rates only nearly the same place.
 */
namespace Tests;

public class MeadowTests
{
    [Fact]
    public void The_sheep_comes_to_where_a_finger_touches_the_grass()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        play.Do("tap 240 600");
        play.Do("until Sheep.MeadowSheep.Position.X < -4.9 within 8");
        play.Wait(0.5f);
        Assert.Equal(-5, play.Find<MeadowSheep>().Position.X, 0.05f);
    }

    [Fact]
    public void The_same_play_writes_the_same_log_and_leads_to_the_same_place_at_any_frame_rate()
    {
        (string Log, Vector3 Place) first = Play(60), second = Play(60);
        Assert.Contains("Resting", first.Log);
        // Compares the log's text and the exact place at once.
        Assert.Equal(first, second);
        foreach (int framesPerSecond in (int[])[30, 144]) Assert.True(Vector3.Distance(first.Place, Play(framesPerSecond).Place) < 1e-3f);

        static (string Log, Vector3 Place) Play(int framesPerSecond)
        {
            string log = Path.GetTempFileName();
            Vector3 place;
            using (GamePlay play = GamePlay.Start(scene: "Meadow", seed: 5, framesPerSecond: framesPerSecond, log: log))
            {
                // Steps are frames, so each run lasts 20 seconds of game time: 600 steps at 30
                // frames, 2880 at 144.
                play.Step(20 * framesPerSecond);
                place = play.Find<MeadowSheep>().Position;
            }
            // Read only after the using has ended the game, so that the log is complete and its
            // file can be deleted.
            string told = File.ReadAllText(log);
            File.Delete(log);
            return (told, place);
        }
    }
}
