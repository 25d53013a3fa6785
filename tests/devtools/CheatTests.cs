/*
 * Sends console cheat commands to a running game and checks what they leave in player data,
 * princess data, gifts, files and the message log. Each test starts a GamePlay in a chosen scene,
 * passes command text to play.Do, lets frames or seconds go by where the result needs them, then
 * reads singletons such as PrincessDataManager.Instance. Refusals are checked through WarningsOf,
 * which returns the warnings of a single command. Commands that bring the room up again are
 * followed by a wait for the scene, because the next command or check needs the finished room.
 */
using KamoKIDS;

namespace Tests;

public sealed class CheatTests
{
    /// <summary>
    /// Asks for the instance at each use instead of storing it, so no test holds on to one from an
    /// earlier game.
    /// </summary>
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// Compared as text with a message's level in the test that taps the cheats; nameof ties the
    /// strings to the enum members.
    /// </summary>
    private static readonly string[] trouble = [nameof(LogLevel.Error), nameof(LogLevel.Exception)];

    /// <summary>
    /// Clears the log before running the command, so warnings from the start or from earlier
    /// commands don't count. A test that still needs older messages must read them before calling
    /// this.
    /// </summary>
    private static string[] WarningsOf(GamePlay play, string line)
    {
        play.Messages.Clear();
        play.Do("run " + line);
        return [.. play.Messages.Where(static message => message.Level == LogLevel.Warning).Select(static message => message.Text)];
    }

    /// <summary>
    /// The balance stays between 0 and 100,000: 0 plus 250,000 ends at 100,000, and remove_coins
    /// without an amount takes 500 down to 0. A negative or unreadable amount leaves 500 as it was.
    /// The first row needs the default gift to be at least 5,000.
    /// </summary>
    [Theory]
    [InlineData(95_000, "add_coins", 100_000)]
    [InlineData(500, "add_coins -5", 500)]
    [InlineData(0, "add_coins 250000", 100_000)]
    [InlineData(500, "add_coins many", 500)]
    [InlineData(500, "remove_coins", 0)]
    public void Coins_stay_in_their_limits(int before, string line, int after)
    {
        using GamePlay play = GamePlay.Start("Meadow");
        // Set after the start, so the command meets the row's number whatever balance the game
        // began with.
        Player.Coins = before;
        play.Do("run " + line);
        Assert.Equal(after, Player.Coins);
    }

    /// <summary>
    /// The name in brackets is the cheat's own and can differ from the typed command: skip_rows
    /// reports SkipJumperRows. The last row has null because toggle_ui warns about a missing
    /// argument but stays silent about one it can't read.
    /// </summary>
    [Theory]
    [InlineData("skip_rows many", "Cheat (SkipJumperRows) failed: Not in Jumper or Portal jumper minigame")]
    [InlineData("win_runner", "Cheat (WinRunnerLevel) failed: Not in Runner minigame")]
    [InlineData("toggle_ui", "Cheat (ToggleUI) failed: No arguments (on/off) given")]
    [InlineData("toggle_item_locks OFF", "Cheat (ToggleAdLocks) failed: No item locks found in scene Meadow")]
    [InlineData("set_xmas_date", "Cheat (SetInitialChristmasEventDate) failed: Missing date argument, e.g.: set_xmas_date 12-01")]
    [InlineData("toggle_ui perhaps", null)]
    public void A_command_tells_why_it_does_nothing(string line, string? warning)
    {
        using GamePlay play = GamePlay.Start("Meadow");
        // Compares whole lists: a text demands exactly that one warning, while null demands none.
        Assert.Equal(warning is null ? [] : [warning], WarningsOf(play, line));
    }

    [Fact]
    public void Eggs_of_all_kinds_lie_in_the_room_and_hatch_at_once_if_asked()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("run get_eggs_all");
        // The scene is already called MainRoom when the command returns, so a few frames pass
        // first; otherwise the wait below could be met by the old room.
        play.Step(5);
        play.Until("scene MainRoom", 30);
        // 19 + 1 + 3 = 23 eggs are expected in all. A new egg from any of the three sources
        // changes its number here.
        const int SOLD = 19, OF_THE_PORTAL = 1, OF_THE_RUNNER = 3;
        Assert.Equal(SOLD + OF_THE_PORTAL + OF_THE_RUNNER, PrincessDataManager.Instance.GetPrincessesCount(PrincessLifeType.Egg));
        Assert.True(PrincessDataManager.Instance.PrincessExists(PrincessType.storm) && Player.GetUnlockedStickersCount(PrincessType.ocean) == 1);
        // The previous command already brought the buyable eggs, so asking for them again must be
        // refused with a reason.
        Assert.Contains("Cheat (GetBuyableEggs) failed: All buyable eggs or princesses already exist", WarningsOf(play, "get_eggs_buyable"));
        play.Do("run skip_hatching_all");
        play.Step(2);
        // The eggs are still listed as eggs here; what the command changes is that their timers
        // are past the target time.
        Assert.All(RoomBase.Instance.PrincessesManager.EggPrincesses, static egg => Assert.True(egg.timer.OverTargetTime));
    }

    [Fact]
    public void Toys_and_princesses_are_there_after_the_room_was_built_anew()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("run unlock_items_jumper 3");
        play.Until("scene MainRoom", 30);
        // The minigame level must rise along with the toys, so the two numbers are compared as a
        // pair.
        Assert.Equal((3, 3), (ItemsDisplayMainRoom.GetUnlockedToysCount(), Player.MinigameLevel));
        play.Do("run unlock_items_jumper_all");
        play.Do("run unlock_princesses_portal_jumper");
        play.Step(5);
        play.Until("scene MainRoom", 30);
        // Taken from the enum, so a new member raises the expected count of toys and the expected
        // level without a change here.
        int all = Enum.GetValues<UnlockableItemType>().Length;
        Assert.Equal((all, all), (ItemsDisplayMainRoom.GetUnlockedToysCount(), Player.MinigameLevel));
        Assert.Equal(["Cheat (GetJumperGift) failed: All jumper items already unlocked"], WarningsOf(play, "give_jumper_gifts 1"));
        // Sequences are compared in order, so this also fixes the order in which the unlocked
        // princesses are returned.
        Assert.Equal([PrincessType.baroque, PrincessType.ancient_greek, PrincessType.chinese], PrincessDataManager.Instance.GetUnlockedPrincesses());
        Assert.Equal(3, RoomBase.Instance.PrincessesManager.SpawnedPrincessCount);
    }

    [Fact]
    public void Princesses_come_into_the_kitchen_too_and_leave_no_egg_behind()
    {
        using GamePlay play = GamePlay.Start("SecondRoom");
        Player.CompletedTeleportingTutorial = true;
        // The eggs come first so that the unlocking meets a room that already has them; in the
        // other order the check for a leftover egg would prove little.
        play.Do("run get_eggs_buyable");
        play.Do("run unlock_princesses_portal_jumper");
        play.Wait(2);
        PrincessManager manager = RoomBase.Instance.PrincessesManager;
        Assert.True(manager.FindPrincessByType(PrincessType.ancient_greek).IsAlive);
        Assert.False(manager.FindEggPrincessByType(PrincessType.ancient_greek).IsAlive);
    }

    [Fact]
    public void A_box_comes_only_for_a_toy_that_the_room_has()
    {
        using GamePlay play = GamePlay.Start("Meadow");
        // Asks for more boxes than there are toys, so the number of gifts must stop at the number
        // of toy assets. If those ever exceed 50, this number has to grow too.
        play.Do("run give_jumper_gifts 50");
        Assert.Equal(Assets.PathsOf<JumperUnlockableToyData>().Count(), GiftsDataManager.Instance.Gifts.Count);
        Assert.Equal(["Cheat (GetJumperGift) failed: All jumper items already unlocked"], WarningsOf(play, "give_jumper_gifts 1"));
    }

    [Fact]
    public void Outfits_never_have_a_dress_over_a_skirt_unless_they_are_full()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        // Enum.GetValues sorts by value, so this leaves out the lowest member and welcomes the
        // next fifteen, which gives the rule many outfits to be tried on.
        foreach (PrincessType type in Enum.GetValues<PrincessType>().Skip(1).Take(15)) HouseholdScript.Welcome(type);
        play.Do("run dressup_all");
        // Without an argument, a dress excludes a top, a skirt and trousers. The outfits come from
        // saved player data, so they can be read before the room is ready; the wait below is for
        // the next command.
        Assert.All(Outfits(), static outfit => Assert.False(outfit.ContainsKey(ClothType.Dresses) && (outfit.ContainsKey(ClothType.Top) || outfit.ContainsKey(ClothType.Skirt) || outfit.ContainsKey(ClothType.Pants))));
        play.Step(5);
        play.Until("scene MainRoom", 30);
        // Capitals here and small letters in the next test: the argument works in both.
        play.Do("run dressup_all FULL");
        Assert.All(Outfits(), static outfit => Assert.True(outfit.ContainsKey(ClothType.Dresses) && outfit.ContainsKey(ClothType.Top)));

        static IEnumerable<IReadOnlyDictionary<ClothType, string>> Outfits() => PrincessDataManager.Instance.GetUnlockedPrincesses().Select(static princess => Player.GetPrincessClothing(princess));
    }

    [Fact]
    public void Whoever_loses_her_clothes_stands_in_her_own()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 2");
        play.Step(2);
        // Looks returns plain strings, so this snapshot stays as it is when the skin changes
        // later.
        string[] own = Looks();
        play.Do("run dressup_all full");
        play.Step(5);
        play.Until("scene MainRoom", 30);
        Assert.NotEqual(own, Looks());
        play.Do("run clear_dressup_all");
        Assert.Equal(own, Looks());

        static string[] Looks()
        {
            Skin skin = PrincessSkinsManager.Instance.GetPrincessCustomizationSkin(PrincessType.baroque)!;
            // Sorted, so two skins with the same attachments in the same slots are equal whatever
            // order they were filled in.
            return [.. Enumerable.Range(0, skin.Count).Select(i => $"{skin[i].Slot} {skin[i].Attachment.Name}").Order()];
        }
    }

    [Fact]
    public void After_everything_was_erased_the_next_start_is_the_first()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        // A block rather than a using declaration, because the first game must be closed before
        // the second starts on the same data folder.
        using (GamePlay play = GamePlay.Start("MainRoom", data: data))
        {
            play.Do("household 3");
            // The first two names must be erased and the third must survive. It begins with
            // "Picture" as well, so erasing by that prefix alone would fail the test.
            foreach (string name in (string[])["Picture12.png", "Hatfire.png", "Pictures of mine.png"]) File.WriteAllText(Path.Combine(Device.FilesFolder, name), "");
            string[] folders = [Path.Combine(Device.FilesFolder, "NailPhotos"), Path.Combine(Device.FilesFolder, "Unfinished", "egg")];
            foreach (string folder in folders) Directory.CreateDirectory(folder);
            play.Wait(2);
            play.Do("run delete_saved_all");
            Assert.DoesNotContain(folders, Directory.Exists);
        }
        using (GamePlay.Start("Meadow", data: data))
        {
            // Read in the second game, so it shows what was really left on disk and not just what
            // the first game had in memory.
            Assert.True(SavedData.first_run);
            Assert.Empty(PrincessDataManager.Instance.GetUnlockedPrincesses());
            Assert.Equal(["Pictures of mine.png"], Directory.GetFiles(Device.FilesFolder, "*.png").Select(Path.GetFileName));
        }
        Directory.Delete(data, recursive: true);
    }

    [Theory]
    [InlineData("DressUp")]
    [InlineData("MakeUp")]
    [InlineData("Drawing")]
    public void Locks_of_items_can_be_hidden_in_every_activity(string scene)
    {
        using GamePlay play = GamePlay.Start(scene);
        play.Wait(1);
        // An empty list means that the scene had locks to switch; in a scene without any, such as
        // Meadow, the same command warns.
        Assert.Empty(WarningsOf(play, "toggle_item_locks off"));
        Assert.False(IsAnyLockSeen());
        Assert.Empty(WarningsOf(play, "toggle_item_locks on"));
    }

    /// <summary>
    /// A lock or coin picture counts as seen while its world scale is above zero, so shrinking it
    /// or one of its parents to nothing counts as hiding it.
    /// </summary>
    private static bool IsAnyLockSeen() => SceneObject.FindAll<Image>().Exists(static image => image.Sprite is { Path: "ui/lock" or "ui/coin" } && image.Transform.WorldScale.X > 0);

    [Fact]
    public void Locks_stay_hidden_in_the_next_list_of_clothes_until_they_are_wanted_again()
    {
        using GamePlay play = GamePlay.Start("DressUp");
        foreach ((string command, bool isSeen) in new[] { ("toggle_item_locks off", false), ("toggle_item_locks on", true) })
        {
            play.Do($"run {command}");
            // Opens a different list in each round, Hat after "off" and Top after "on", so the
            // setting must reach items that are shown after the command was given.
            play.Find<ClothesPanelController>().OnClothTypeClick([isSeen ? ClothType.Top : ClothType.Hat]);
            play.Wait(1);
            Assert.Equal(isSeen, IsAnyLockSeen());
        }
    }

    [Fact]
    public void Prices_stay_hidden_when_another_tray_comes_in_the_salon()
    {
        using GamePlay play = GamePlay.Start("NailActivity");
        play.Tap("Rings");
        play.Wait(1);
        Assert.Empty(WarningsOf(play, "toggle_item_locks off"));
        play.Tap("Tattoos");
        play.Wait(1);
        NailActivityItemButton[] locked = [.. SceneObject.FindAll<NailActivityItemButton>().Where(static button => !button.IsUnlocked)];
        // Without this, the next check would also pass if the tray had no locked items at all.
        Assert.NotEmpty(locked);
        Assert.DoesNotContain(locked, static button => button.buttonBuy.Active && button.buttonBuy.Transform.WorldScale.X > 0);
    }

    [Fact]
    public void Every_cheat_can_be_tapped_without_an_error()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("console");
        play.Tap("Console/Menu");
        play.Tap("Button-Cheats");
        play.Step(2);
        SceneObject tab = play.Object("Tab-Cheats");
        // Opening the console and its tab may log messages too; from here on the log belongs to
        // the taps.
        play.Messages.Clear();
        int used = 0;
        // False sorts before true, so buttons with "All" in their name come last; earlier they
        // would use up the single cheats. Sorting also collects the buttons before the first tap.
        // DeleteSavedData is left out, as it would erase the state the others work on.
        foreach (Button button in tab.GetComponentsInChildren<Button>().Where(static button => button.Name != "DeleteSavedData").OrderBy(static button => button.Name.Contains("All")))
        {
            // Must be read before the tap, which can itself make the button unavailable.
            if (button.Interactable) used++; // others were used up by the one before
            play.Tap($"Sections/{button.Name}");
            play.Step(5);
            play.Until("scene MainRoom", 30);
        }
        Assert.DoesNotContain(play.Messages, static line => trouble.Contains($"{line.Level}"));
        Assert.InRange(used, 28, 32);
        // Ties the log to the taps: as many "Used cheats" lines with something between the
        // brackets as there were usable buttons. A cheat that runs unreported, or reports twice,
        // breaks the equality.
        Assert.Equal(used, play.Messages.Count(static line => line.Text.StartsWith("Used cheats: ") && !line.Text.EndsWith("()")));
        // Both have nothing left to give by now, so their buttons must be switched off.
        Assert.False(play.Find<Button>("Sections/GetJumperGiftsAll").Interactable || play.Find<Button>("Sections/GetAllEggs").Interactable);
    }

    [Fact]
    public void Testers_see_everything_of_a_room_that_answers_a_finger()
    {
        using GamePlay play = GamePlay.Start("MainRoom");
        play.Do("household 6");
        play.Wait(1);
        play.Do("console");
        play.Tap("Console/Menu");
        play.Tap("Button-General");
        play.Wait(0.5f);
        // Called directly instead of through a button. Afterwards each named object must hold
        // exactly one TapMark, and the console itself none.
        play.Find<ContentGeneral>().TryShowAllButtonsClickArea();
        foreach (string name in (string[])["HomeButton", "GamesButton", "ShopButton", "WandBox", "FoodBox", "DrinkBox"])
            Assert.Single(play.Object(name).GetComponentsInChildren<Image>(), static picture => picture.Name == "TapMark");
        Assert.DoesNotContain(play.Object("DebugConsole").GetComponentsInChildren<Image>(), static picture => picture.Name == "TapMark");
    }
}
