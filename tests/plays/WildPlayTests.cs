/*
 * Sends 500 random commands to a running game and fails at the first message that is a warning or
 * worse. The seed drives both the game and the choice of commands, so a failing row can be played
 * again. Afterwards the game is led back to the room, where coins, princesses and their places
 * must still agree with the saved data.
 */
using KamoKIDS;

namespace Tests;

/// <summary>Small children press everything, with the whole hand and all at once.</summary>
public sealed class WildPlayTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_a_child_presses_the_game_goes_on_and_nobody_is_lost(int seed)
    {
        using GamePlay play = GamePlay.Start("MainRoom", seed: seed);
        play.Do("household 6");
        play.Do("toys 99");
        PlayerDataManager.Instance.Coins = 500;
        Random random = new(seed);
        for (int i = 0; i < 500; i++)
        {
            try { play.Do(Choose()); }
            catch (PlayFailed) { } // it is not there just now
            string wrong = string.Join('\n', play.Messages.Where(static line => line.Level >= LogLevel.Warning));
            Assert.True(wrong.Length == 0, wrong);
        }

        // The last random commands may have left the game without focus, in an odd size or in
        // another scene, so all that is undone before the checks.
        play.Do("focus on");
        play.Do("resize 1280x720");
        play.Wait(3);
        if (SceneTree.Active.Name != nameof(Scenes.MainRoom)) SceneTransitionController.instance.ChangeScene(Scenes.MainRoom);
        play.Do("until scene MainRoom within 20");
        RoomBase room = RoomBase.Instance;
        if (room.PopupsManager.IsBlocking) play.Do("back");
        play.Wait(3);
        Assert.False(room.PopupsManager.IsBlocking);
        Assert.Equal($"{PlayerDataManager.Instance.Coins}", room.UiManager.CoinsBar.text.Text);
        Assert.Equal(PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Adult), room.PrincessesManager.SpawnedPrincessCount);
        Assert.All(room.PrincessesManager.Princesses, princess => Assert.InRange(princess.Position.X, -room.RoomWidthLeft, room.RoomWidthRight));

        // One number from 0 to 39 picks the first arm that fits: 3 to 13 drag, which is 11 in 40,
        // 18 to 27 tap, which is 10 in 40.
        string Choose() => random.Next(40) switch
        {
            0 => SceneTree.Active.Name == nameof(Scenes.IntroScene) ? "tap PlayButton" : "back",
            1 => $"focus {(random.Next(2) == 0 ? "off" : "on")}",
            2 => $"resize {random.Next(300, 1700)}x{random.Next(300, 1000)}",
            < 14 => $"drag {Place()} to {Place()} in 0.{random.Next(1, 9)}",
            < 18 => $"finger 2 tap {Place()}",
            < 28 => $"tap {Place()}",
            < 34 => $"drag princess_{(PrincessType)random.Next(1, 8)} to {Place()} in 0.3",
            _ => $"wait 0.{random.Next(1, 9)}",
        };
        // Reads the screen's size at each call, so places stay within the window after a resize.
        string Place() => $"{random.Next(Screen.Width)} {random.Next(Screen.Height)}";
    }
}
