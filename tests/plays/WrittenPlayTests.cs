namespace Tests;

/// <summary>Plays of this folder that look for themselves whether all is well.</summary>
public sealed class WrittenPlayTests
{
    [Theory]
    [InlineData("back", "IntroScene")]
    public void A_written_play_goes_through(string name, string scene)
    {
        using GamePlay play = GamePlay.Start(scene: scene);
        play.DoFile(name);
    }
}
