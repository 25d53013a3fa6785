using System.Text.Json;

namespace Tests;

public sealed class TouchedFigureTests
{
    [Fact]
    public void Whoever_stands_in_the_middle_of_an_activity_answers_a_finger()
    {
        string log = Path.GetTempFileName();
        List<(string Scene, float Touched)> touches = [];
        using (GamePlay play = GamePlay.Start("HorseRanch", log: log))
        {
            foreach (string scene in (string[])["DressUp", "MakeUp", "NailActivity", "HorseWash", "HorseSalon", "HorseDressUp"])
            {
                play.Do($"go {scene}");
                play.Until($"scene {scene}", 30);
                play.Wait(4);
                play.Tap(scene.StartsWith("Horse") ? "Horse" : "Princess");
                touches.Add((scene, Clock.GameTime));
                play.Wait(0.5f);
            }
        }
        JsonElement[] heard = [.. File.ReadLines(log).Where(static line => line.Contains("\"kind\":\"sound\"")).Select(static line => JsonElement.Parse(line))];
        Assert.All(touches, touch => Assert.Contains(heard, sound => MathF.Abs((float)sound.GetProperty("t").GetDouble() - touch.Touched) < 0.1f));
        File.Delete(log);
    }
}
