/*
 * Starts a film of 2 s and, with no frame in between, one of 4 s on the same player; a second
 * later the player must be playing the longer one.
 */
namespace Tests;

public sealed class VideoPlayerTests
{
    [Fact]
    public void A_film_that_is_asked_for_while_another_one_comes_is_the_one_that_plays()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        VideoPlayer player = new SceneObject("Film").AddComponent<VideoPlayer>();
        foreach (int seconds in (int[])[2, 4])
        {
            player.Address = Path.Combine(Device.FilesFolder, $"{seconds}.avi");
            File.WriteAllBytes(player.Address, TestFilm.Make(seconds));
            player.Play();
        }
        play.Wait(1);
        Assert.Equal((true, 4), (player.IsPlaying, (int)Math.Round(player.Length)));
    }
}
