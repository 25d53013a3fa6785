/*
 * Runs the litter feature in a started "MainRoom" game, checking the cap, coin payout, growth
 * during absence and reach by tap. The last two tests play two sessions in turn on one temporary
 * data folder: the first leaves a "TrashList" save, and the second must start from that folder to
 * load it.
 */
using KamoKIDS;

namespace Tests;

public sealed class TrashTests
{
    private static int Count => SceneObject.FindAll<TrashBehaviour>().Count;

    [Fact]
    public void Litter_gathers_up_to_a_limit_and_a_tap_turns_it_into_a_coin()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        TrashManager trash = play.Find<TrashManager>();
        // 28 + 5 asks for 33 pieces, but the count must stop at 30 and CanAddTrash turn false.
        trash.SpawnRandomTrash(28);
        trash.SpawnRandomTrash(5);
        Assert.Equal((30, false), (Count, trash.CanAddTrash));

        int coins = PlayerDataManager.Instance.Coins;
        TrashBehaviour piece = SceneObject.FindFirst<TrashBehaviour>()!;
        piece.OnTouch(new KamoTouch(default, RoomBase.Instance.GameCamera));
        // The piece and its coin are checked only after this wait, not straight after the touch.
        play.Wait(1.5f);
        Assert.Equal((29, coins + 1), (Count, PlayerDataManager.Instance.Coins));
        trash.CheatRemoveAllTrash();
        // The 29 pieces left pay one coin each on top of the tapped one, hence 30 + coins.
        Assert.Equal((30 + coins, 0), (PlayerDataManager.Instance.Coins, SavedDataHelper.GetFromJson<TrashList>("TrashList").list.Count));
    }

    [Fact]
    public void Two_princesses_leave_four_pieces_while_the_player_is_away_for_ten_minutes_and_what_nobody_knows_is_swept_away()
    {
        string data = Directory.CreateTempSubdirectory().FullName;
        DateTimeOffset now = new(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);
        using (GamePlay before = GamePlay.Start("MainRoom", data: data, now: now))
        {
            before.Do("household 2");
            before.Wait(0.5f);
            before.Do("clock +3600"); // an hour of play is no absence
            SavedData.SetJSON("TrashList", """{"list":[{"x":1,"z":-1,"y":0,"type":77,"coinAmount":1}]}""");
        }
        // The first session's clock ended at 60 minutes, so 70.2 leaves an absence of 10.2
        // minutes. Counting the played hour too would give more litter, and keeping the type 77
        // piece would make five.
        using (GamePlay play = GamePlay.Start("MainRoom", data: data, now: now.AddMinutes(70.2)))
        {
            play.Wait(0.5f);
            Assert.Equal(4, Count);
        }
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void A_finger_finds_what_fell_behind_toys()
    {
        string data = Directory.CreateTempSubdirectory().FullName;
        DateTimeOffset now = new(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);
        float[] places = [11, 33, 67, -42.9f, -73.9f, 78, -83.9f]; // behind bathtub, matching machine, nail stand, book shelf, fountain, shooting range and the swans of the stage
        using (GamePlay before = GamePlay.Start("MainRoom", data: data, now: now))
        {
            before.Do("toys 99");
            SavedDataHelper.SetAsJson("TrashList", new TrashList { list = [.. places.Select(static x => new TrashData { x = x, z = 0.9f, coinAmount = 1 })] });
        }
        // The same start time means no absence, so no new litter joins the seven saved pieces.
        using (GamePlay play = GamePlay.Start("MainRoom", data: data, now: now))
        {
            play.Wait(1);
            // ToArray takes a snapshot, since each tap removes a piece from the scene.
            foreach (TrashBehaviour piece in SceneObject.FindAll<TrashBehaviour>().ToArray())
            {
                RoomBase.Instance.SetCameraX(piece.Position.X, clamp: true);
                play.Step();
                Vector2 place = Inspect.ScreenMiddle(piece.touchArea.Object)!.Value;
                // The tap command counts Y from the opposite screen edge, so it is flipped;
                // invariant formatting keeps a decimal point under any culture.
                play.Do(FormattableString.Invariant($"tap {place.X} {Screen.Height - place.Y}"));
                Assert.False(piece.IsAlive, $"it still lies at {piece.Position}");
            }
        }
        Directory.Delete(data, recursive: true);
    }
}
