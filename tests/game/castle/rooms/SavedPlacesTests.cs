/*
 * Checks that places and the time of leaving are on disk before a game ends. One game runs under a
 * fixed clock and its data folder is copied while it still runs; a second game starts on the copy
 * 61 minutes later and must read the same values.
 */
using KamoKIDS;

namespace Tests;

public sealed class SavedPlacesTests
{
    [Theory, InlineData("wait 7"), InlineData("focus off")]
    public void A_game_that_ends_without_a_word_has_kept_everybodys_place_and_when_the_player_went(string before)
    {
        DateTimeOffset start = new(2026, 6, 1, 10, 0, 0, TimeSpan.Zero);
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName, later = Path.Combine(folder, "later");
        string[] keys = ["baroquex", "baroquez", "baroqueRoomID", "tKMCCatSaveState"];
        string?[] places;
        using (GamePlay play = GamePlay.Start("MainRoom", data: Path.Combine(folder, "now"), now: start))
        {
            play.Do("household 3");
            play.Until("scene MainRoom", 20);
            // Whatever is found under these keys later was written after this line, by the wait or
            // by the loss of focus.
            foreach (string key in keys) SavedData.DeleteKey(key);
            play.Do(before);
            play.Step(2);
            places = [.. keys.Select(static key => SavedData.GetJSON(key, null))];
            // Copying inside the using block keeps out anything that is written when the game is
            // disposed.
            foreach (string file in Directory.GetFiles(play.DataFolder, "*", SearchOption.AllDirectories)) // what a cut of the power leaves
            {
                string copy = Path.Combine(later, Path.GetRelativePath(play.DataFolder, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
        }
        Assert.All(places, Assert.NotNull);
        using (GamePlay play = GamePlay.Start("Meadow", data: later, now: start.AddMinutes(61)))
        {
            Assert.Equal(places, keys.Select(static key => SavedData.GetJSON(key, null)));
            // 61 minutes are 3660 seconds, less what the first game ran before it noted the time.
            Assert.InRange(PlayerDataManager.Instance.SecondsAway, 3600, 3660);
        }
        Directory.Delete(folder, recursive: true);
    }
}
