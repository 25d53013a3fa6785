/*
 * Checks that figures and tools answer a touch with sound, in two ways. The first test notes the
 * game time before and after a touch and later looks for a logged sound within that span; the
 * second counts the sources that are playing after quick taps.
 */
using System.Text.Json;

namespace Tests;

public sealed class TouchedFigureTests
{
    [Fact]
    public void Whoever_stands_in_the_middle_of_an_activity_answers_a_finger_and_so_does_a_tool_that_has_to_be_paid_for()
    {
        string log = Path.GetTempFileName();
        List<(string What, double From, double To)> touches = [];
        // The game has to end before its log is read, hence the block.
        using (GamePlay play = GamePlay.Start("HorseRanch", log: log))
        {
            foreach ((string scene, string touch) in (ReadOnlySpan<(string, string)>)
            [
                ("DressUp", "tap Princess"), ("MakeUp", "tap Princess"), ("MakeUp", "drag Tool8 to Princess in 0.1"), ("NailActivity", "tap Princess"),
                ("HorseWash", "tap Horse"), ("HorseWash", "drag Sponge1 to Horse in 0.1"), ("HorseSalon", "tap Horse"), ("HorseDressUp", "tap Horse"),
            ])
            {
                // Rows that share a scene follow one another, so the scene is entered once and the
                // later touch meets it as the earlier one left it.
                if (SceneTree.Active.Name != scene) play.Do($"go {scene}");
                play.Until($"scene {scene}", 30);
                play.Wait(4);
                double from = Clock.ExactGameTime;
                play.Do(touch);
                touches.Add(($"{scene}: {touch}", from, Clock.ExactGameTime));
            }
        }
        double[] heard = [.. File.ReadLines(log).Where(static line => line.Contains("\"kind\":\"sound\"")).Select(static line => JsonElement.Parse(line).GetProperty("t").GetDouble())];
        // A sound may come up to 0.05 seconds late: a touch from 10.0 to 10.1 accepts one at
        // 10.15, but not at 10.2.
        Assert.All(touches, touch => Assert.True(heard.Any(time => time >= touch.From && time <= touch.To + 0.05), $"{touch.What} is not heard"));
        File.Delete(log);
    }

    [Fact]
    public void Whoever_is_touched_again_and_again_has_but_one_voice()
    {
        using GamePlay play = GamePlay.Start("HorseRanch");
        foreach ((string scene, string figure) in (ReadOnlySpan<(string, string)>)[("DressUp", "Princess"), ("MakeUp", "Princess"), ("NailActivity", "Princess"), ("HorseSalon", "Horse")])
        {
            play.Do($"go {scene}");
            play.Until($"scene {scene}", 30);
            play.Wait(4);
            for (int i = 0; i < 3; i++)
            {
                play.Do($"tap {figure}");
                play.Wait(0.1f);
            }
            // Exactly one short sound must be playing, so silence fails just as two voices do.
            // Streamed clips are left out.
            Assert.Single(SceneObject.FindAll<SoundSource>(), static one => one.source is { IsPlaying: true, Clip.IsStreamed: false }); // music may go on
        }
    }
}
