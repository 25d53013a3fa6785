/*
 * Checks that SavedData keeps its values over restarts, writes them at the right time and recovers
 * when files are damaged, missing or cannot be written. The main file is files/saved_data.json,
 * with a temp and a backup file beside it, and preferences.json in the data folder holds a further
 * copy. Each GamePlay is one session; its disposal also saves changes that still wait. Tests
 * therefore run a session, change the files while no game runs, and start again in the same folder
 * to see which copy is taken.
 */
using System.Text;
using KamoKIDS;

namespace Tests;

public sealed class SavedDataTests
{
    /// <summary>
    /// These must come back character for character, neither parsed nor tidied. The path holds a
    /// doubled backslash before "n" and "t", which unescaping in the wrong order would turn into a
    /// line break and a tab.
    /// </summary>
    private static readonly Dictionary<string, string> difficult = new()
    {
        ["array"] = """[{"type":1,"name":"x\"y\\z"}]""",
        ["record"] = """{"n":"a\"b","list":[1,2]}""",
        ["lines"] = "one\ntwo\t\\ three \"four\"",
        ["emoji"] = "👑 żółw ليلى",
        ["path"] = """ "C:\\new\\table\"" """,
        ["empty"] = "",
    };

    private static GamePlay Start(string? folder = null, DateTimeOffset? now = null) =>
        GamePlay.Start(data: folder, now: now, begin: () => new SceneObject("KamoKIDS").AddComponent<SdkRoot>());

    [Fact]
    public void Values_stay_the_same_over_three_starts_whatever_they_hold()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        string id;
        using (GamePlay first = Start(folder))
        {
            id = SavedData.player_id;
            // Three digits and then thirteen digits or capitals, sixteen characters in all.
            Assert.Matches("^[0-9]{3}[0-9A-Z]{13}$", id);
            Assert.True(SavedData.first_run);
            foreach ((string key, string value) in difficult) SavedData.SetJSON(key, value);
        } // quit in the frame of the change
        for (int session = 2; session <= 4; session++)
        {
            using GamePlay play = Start(folder);
            Assert.Equal((session, id, false), (SavedData.session_num, SavedData.player_id, SavedData.first_run));
            foreach ((string key, string value) in difficult) Assert.Equal(value, SavedData.GetJSON(key, null));
            // Session 4 reads what sessions 2 and 3 have set, while session 2 has nothing to look
            // for yet.
            for (int before = 2; before < session; before++) Assert.Equal(before, SavedData.GetInt($"set in {before}", 0));
            SavedData.SetInt($"set in {session}", session);
            // Longer than the one second that a write waits, so these values are saved during the
            // run and not just at its end.
            play.Wait(1.1f);
        }
        string file = File.ReadAllText(Path.Combine(folder, "files/saved_data.json"));
        // The text has this exact length although the values are short. Length counts UTF-16
        // units, so the crown is two, and the size in bytes is larger.
        Assert.Equal(100_000, file.Length);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The hash covers the whole text, so a changed space, line break or order of fields already
    /// fails here.
    /// </summary>
    [Fact]
    public void The_empty_store_has_the_form_that_other_programs_read() =>
        Assert.Equal("2A02F7ED9C52D246116208E36BA653A3835EA635BBDD5479EAF4B41EA1A23DD0",
            Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(Encoding.UTF8.GetBytes(SavedData.GenerateJSON([])))));

    [Fact]
    public void Five_changes_make_one_write_a_second_after_the_first()
    {
        using GamePlay play = Start();
        // Lets the writes of the start finish, so that the text read next is a settled one.
        play.Wait(2);
        string file = Path.Combine(play.DataFolder, "files/saved_data.json");
        string before = File.ReadAllText(file);
        // The changes fall at 0 to 0.4 seconds and the loop ends at 0.5. At 0.9 nothing may be
        // written; at 1.1 the file must hold the last value, 5. A delay that began anew with each
        // change would end at 1.4 and fail the last check.
        for (int i = 1; i <= 5; i++)
        {
            SavedData.SetInt("coins", i);
            play.Wait(0.1f);
        }
        play.Wait(0.4f);
        Assert.Equal(before, File.ReadAllText(file));
        play.Wait(0.2f);
        Assert.Contains("\"k\":\"coins\",\n\t\t\t\"v\":\"5\"", File.ReadAllText(file));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void On_a_full_disk_the_older_copy_makes_room_and_never_the_only_good_one(bool isMainDamaged)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "only Linux has a device that is always full");
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName, main = Path.Combine(folder, "files/saved_data.json"), next = Path.Combine(folder, "files/saved_data_temp.json");
        using (GamePlay play = Start(folder))
        {
            for (int coins = 1; coins <= 5; coins++)
            {
                // The first two saves run normally, so that a main file and an older copy exist
                // before the disk is full.
                if (coins > 2)
                {
                    // A save may have removed or replaced the link, so it is made anew each time.
                    // Deleting it removes the link and not the device.
                    File.Delete(next);
                    File.CreateSymbolicLink(next, "/dev/full"); // a new file finds no room
                    // With the main file broken, the older copy must not be given up for room
                    // before something whole replaces it.
                    if (isMainDamaged) File.WriteAllText(main, "{");
                }
                SavedData.SetInt("coins", coins);
                play.Wait(1.5f);
                Assert.Contains($"\"k\":\"coins\",\n\t\t\t\"v\":\"{coins}\"", File.ReadAllText(main));
            }
        }
        // The copy in the preferences would also give 5. Without it the value must come from the
        // files folder.
        File.Delete(Path.Combine(folder, "preferences.json"));
        using (GamePlay play = Start(folder)) Assert.Equal(5, SavedData.GetInt("coins", 0));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_minimised_game_has_saved_what_was_done()
    {
        using GamePlay play = Start();
        play.Wait(2);
        SavedData.SetInt("coins", 9);
        // The pause itself has to save: two steps are far less than the second that a change
        // otherwise waits.
        play.Do("pause");
        play.Do("resume");
        play.Step(2);
        Assert.Contains("coins", File.ReadAllText(Path.Combine(play.DataFolder, "files/saved_data.json")));
    }

    [Theory]
    [InlineData("saved_data_temp.json")]
    [InlineData("saved_data_backup.json")]
    [InlineData(null)]
    public void A_damaged_file_costs_nothing(string? good)
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName, files = Path.Combine(folder, "files");
        using (Start(folder)) SavedData.SetInt("coins", 70);
        // Both other files go first, and the chosen one is then copied from the main file while
        // that is still whole. With null neither exists, and the values must come from
        // preferences.json.
        foreach (string name in (string[])["saved_data_temp.json", "saved_data_backup.json"]) File.Delete(Path.Combine(files, name));
        if (good is not null) File.Copy(Path.Combine(files, "saved_data.json"), Path.Combine(files, good));
        File.WriteAllText(Path.Combine(files, "saved_data.json"), "{\"pairs\":[{\"k\":\"coi");
        using (GamePlay play = Start(folder))
        {
            Assert.Equal(70, SavedData.GetInt("coins", 0));
            // The session count comes back with the values: a fresh store would say 1.
            Assert.Equal(2, SavedData.session_num);
            string report = play.Messages.Select(static line => line.Text).First(static text => text.StartsWith("SavedData::GetSavedData", StringComparison.Ordinal));
            Assert.StartsWith("SavedData::GetSavedData: Failed To read saved_data.json ", report); // without the folders above, which often hold a person's name
        }
        // The broken text is set aside under another name, so the new main file does not destroy
        // it.
        Assert.Equal("{\"pairs\":[{\"k\":\"coi", File.ReadAllText(Path.Combine(files, "saved_data.json.damaged")));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>The backup is a second older than the rest: whatever is lost, the last state comes back, and nothing of the one before.</summary>
    [Theory]
    [InlineData("damaged", true)]
    [InlineData("damaged", false)]
    [InlineData("gone", true)]
    [InlineData("gone", false)]
    [InlineData("killed before the exchange", true)]
    public void The_newest_whole_copy_counts_and_all_values_come_from_one_moment(string main, bool hasPreferences)
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName, file = Path.Combine(folder, "files", "saved_data.json"), preferences = Path.Combine(folder, "preferences.json");
        using (GamePlay play = Start(folder))
        {
            SavedData.SetInt("coins", 500);
            SavedData.SetInt("egg", 1);
            // Saves coins 500 with the egg. The changes below are saved when the session ends,
            // which leaves this older state in the backup.
            play.Wait(2);
            // A game killed before the exchange has old preferences too, so they are kept here and
            // put back below.
            if (main.StartsWith("killed", StringComparison.Ordinal)) File.Copy(preferences, preferences + ".old");
            SavedData.SetInt("coins", 10);
            SavedData.SetInt("princess", 1);
            SavedData.DeleteKey("egg");
        }
        if (main == "damaged") File.WriteAllText(file, "{\"pairs\":[{\"k\":\"coi");
        else if (main == "gone") File.Delete(file);
        else
        {
            // Rebuilds the disk as it is just before the exchange: the new state lies in the temp
            // file, the old one in the main file. The main file is whole but older, so being
            // readable is not enough for it to be chosen.
            File.Move(file, Path.Combine(folder, "files", "saved_data_temp.json"));
            File.Move(Path.Combine(folder, "files", "saved_data_backup.json"), file);
            File.Move(preferences + ".old", preferences, overwrite: true);
        }
        if (!hasPreferences) File.Delete(preferences);
        using (Start(folder))
        {
            (int, int, int) last = (10, 0, 1), before = (500, 1, 0);
            // The numbers are coins, egg and princess. Without preferences the backup decides and
            // the whole older state returns, (500, 1, 0). A mix such as (500, 0, 1) would mean
            // that values from two moments were joined.
            Assert.Equal(hasPreferences ? last : before, (SavedData.GetInt("coins", 0), SavedData.GetInt("egg", 0), SavedData.GetInt("princess", 0)));
            Assert.False(SavedData.first_run);
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Files_from_another_device_bring_its_player_and_nothing_remains_of_the_one_before()
    {
        string here = Directory.CreateTempSubdirectory("crownlings-").FullName, there = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (Start(there, new DateTimeOffset(2026, 6, 1, 10, 0, 0, 7, TimeSpan.Zero))) SavedData.SetInt("coins", 500); // a moment that gives another player's number
        for (int start = 0; start < 3; start++)
            using (Start(here)) SavedData.SetInt("princess", 1); // many more saves
        // Just the main file is exchanged. The other copies here belong to the former player and
        // come from more saves, so a choice by the number of saves alone would bring back the
        // princess.
        File.Copy(Path.Combine(there, "files", "saved_data.json"), Path.Combine(here, "files", "saved_data.json"), overwrite: true);
        using (Start(here)) Assert.Equal((500, 0), (SavedData.GetInt("coins", 0), SavedData.GetInt("princess", 0)));
        Directory.Delete(here, recursive: true);
        Directory.Delete(there, recursive: true);
    }

    [Fact]
    public void A_write_that_fails_is_tried_again()
    {
        using GamePlay play = Start();
        play.Wait(2);
        string temp = Path.Combine(play.DataFolder, "files/saved_data_temp.json");
        File.Delete(temp);
        Directory.CreateDirectory(temp); // nothing can be written there
        SavedData.SetInt("coins", 9);
        play.Wait(2);
        Assert.Contains(play.Messages, line => line.Text.StartsWith("The saved data could not be written", StringComparison.Ordinal));
        Directory.Delete(temp);
        // Nothing is changed again after the folder has gone, so the waiting value must be written
        // by a retry within these six seconds.
        play.Wait(6);
        Assert.Contains("coins", File.ReadAllText(Path.Combine(play.DataFolder, "files/saved_data.json")));
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_goes_on_without()
    {
        string file = Path.GetTempFileName();
        // The data folder would lie below an ordinary file, so it cannot be created. Values then
        // live in memory, and loading must still reach its end.
        using (GamePlay play = Start(Path.Combine(file, "data")))
        {
            SavedData.SetInt("coins", 9);
            play.Wait(2);
            Assert.Equal((9, AppConfig.STATE_LOADED), (SavedData.GetInt("coins", 0), AppConfig.state));
        }
        File.Delete(file);
    }

    /// <summary>On a new account no program has made the folder for such data yet. The game must not take the one from which it was started.</summary>
    [Fact]
    public void The_players_data_lie_in_one_place_wherever_the_game_is_started_from()
    {
        const string HOME = "XDG_DATA_HOME";
        string? before = Environment.GetEnvironmentVariable(HOME);
        // .NET can give no path for a system folder that does not exist, and a path built on that
        // would be relative to the working directory.
        Environment.SetEnvironmentVariable(HOME, "/nobody/was/here");
        try { Assert.True(Path.IsPathRooted(StartOptions.Read([]).Run.DataFolder)); }
        finally { Environment.SetEnvironmentVariable(HOME, before); }
    }

    [Theory]
    [InlineData("12", 12)]
    [InlineData("twelve", 5)]
    public void A_damaged_number_gives_the_default(string stored, int expected)
    {
        using GamePlay play = Start();
        // Numbers are stored as text, so a word can stand where GetInt expects one. It then gives
        // the default, 5.
        SavedData.SetString("n", stored);
        Assert.Equal(expected, SavedData.GetInt("n", 5));
    }
}
