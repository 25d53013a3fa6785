namespace Tests;

/// <summary>Plays of this folder that look for themselves whether all is well.</summary>
public sealed class WrittenPlayTests
{
    [Theory]
    [InlineData("back", "IntroScene")]
    public void A_written_play_goes_through(string name, string scene)
    {
        using GamePlay play = GamePlay.Start(scene: scene);
        foreach (string line in File.ReadLines(Path.Combine(AppContext.BaseDirectory, "plays", name + ".play")))
            if (line.Length > 0 && line[0] != '#') play.Do(line);
    }
}
