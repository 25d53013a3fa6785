/*
 * Registers the console's cheat commands and carries them out. OnStarted puts up the tab and pairs
 * each entry of the command data with a handler, which gets the whole typed line, command word
 * included. A handler logs its use through Tell, reads the second word through ArgumentOf,
 * TryReadNumber or ReadSwitch, and then changes the player's data or the scene. Where objects on
 * screen would go on showing old data, a handler reloads the scene or quits the game after the
 * change. Handlers also call each other with an empty line, which counts as having no argument.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>What testers can do in the game by a word in the console or a button of its Cheats tab. Each command says in the log that it was used.</summary>
public sealed partial class DebugCommandsController : SingleInstanceComponentSingleton<DebugCommandsController>
{
    private const string TAB = "Cheats";
    /// <summary>
    /// Caps both what one use of AddCoins may add and the balance it may lead to.
    /// </summary>
    private const int MOST_COINS = 100_000;

    public DebugCommandData debugCommandData = null!;
    public Template cheatTab = null!;
    /// <summary>Off, the commands need no code either.</summary>
    public bool requireConsoleUnlock = true;

    /// <summary>
    /// Runs while locks are being hidden; null until the first "off".
    /// </summary>
    private Routine? hidingLocks;

    private static PlayerDataManager Player => PlayerDataManager.Instance;
    private static PrincessDataManager Princesses => PrincessDataManager.Instance;
    private static RoomBase? Room => RoomBase.Current;

    public override void OnStarted()
    {
        // Taken away first, so that a tab left from an earlier start does not stand beside the new
        // one.
        DebugConsole.RemoveTab(TAB);
        DebugConsole.AddTab(TAB, cheatTab);
        DebugCommandData data = debugCommandData;
        // A new command needs an entry in the data and a pair here; without the pair its handler
        // is not reachable from the console.
        foreach ((DebugCommand entry, CommandCallback handler) in new (DebugCommand, CommandCallback)[]
        {
            (data.AddCoinsCommand, AddCoins), (data.RemoveAllCoinsCommand, RemoveAllCoins), (data.CompleteHatchingCommand, CompleteHatching),
            (data.RemoveEggLocksCommand, RemoveEggLocks), (data.WakePrincessesUpCommand, WakeUp), (data.DeleteSavedDataCommand, DeleteAllSavedData),
            (data.WinJumperLevelCommand, WinJumperLevel), (data.SkipJumperRowsCommand, SkipJumperRows), (data.UnlockAllJumperItemsCommand, UnlockAllJumperItems),
            (data.UnlockJumperItemsCommand, UnlockJumperItems), (data.GetJumperGiftsCommand, GetJumperGift), (data.ToggleUICommand, ToggleUI),
            (data.ToggleItemLocksCommand, ToggleAdLocks), (data.AddBirthdayCakeCommand, AddBirthdayCake), (data.EnablePerformanceOverlayCommand, EnableFPSOverlay),
            (data.DressUpAllCommand, DressUpAll), (data.ApplyMakeUpToAllCommand, ApplyMakeUpToAll), (data.ClearDressUpCommand, ClearDressUp),
            (data.ClearMakeUpCommand, ClearMakeUp), (data.ClearAvatarCustomizationCommand, ClearAvatarCustomizations),
            (data.ClearChristmasEventDataCommand, ClearChristmasEventData), (data.SkipChristmasDayCommand, SkipChristmasDay),
            (data.SetInitialXmasDataCommand, SetInitialChristmasEventDate), (data.ForceInitNotificationsCommand, ForceInitNotifications),
            (data.WinRunnerCommand, WinRunnerLevel), (data.GetRunnerPrincessPointsCommand, GetRunnerPrincessPoints), (data.UnlockAllCommand, UnlockAll),
            (data.GetEggsAllCommand, GetAllEggs), (data.GetEggsBuyableCommand, GetBuyableEggs), (data.GetEggsRunnerCommand, GetRunnerEggs),
            (data.GetEggsPortalCommand, GetPortalEgg), (data.SpawnTrashCommand, SpawnTrash), (data.CleanTrashCommand, RemoveTrash),
            (data.UnlockPrincessesForPortalJumperIOUnlockCommand, GetPrincessesForPortalJumperIoUnlock),
            (data.UnlockPrincessesForRanchDoorUnlockCommand, GetPrincessesForRanchDoorUnlock),
            (data.UnlockPrincessesForAvatarMachineUnlockCommand, GetPrincessesForAvatarMachineUnlock),
        })
            DebugConsole.AddCommand(entry.Command, entry.Description, handler, !requireConsoleUnlock);
    }

    // ---- what all commands share

    private static void Tell(string line, [CallerMemberName] string handler = "") => Log.Info($"Used cheats: {handler} ({line})");
    /// <summary>
    /// The compiler fills in the caller's name. Helpers that warn for a handler must pass on the
    /// name they got, or the log would blame the helper.
    /// </summary>
    private static void Warn(string reason, [CallerMemberName] string handler = "") => Log.Warning($"Cheat ({handler}) failed: {reason}");

    /// <summary>
    /// The second word, or null if there is none: "coins 500 now" gives "500". Two spaces in a row
    /// give an empty word, which is not null and so counts as an argument.
    /// </summary>
    private static string? ArgumentOf(string line) => line.Split(' ') is { Length: > 1 } words ? words[1] : null;

    /// <summary>
    /// No argument is fine and gives the fallback; a word that is no int gives a warning and false.
    /// "-5" is read as a number, while "1,000", "2.5" and anything beyond the range of int are
    /// refused. After false the caller must not use the number, as the failed parse has overwritten
    /// the fallback.
    /// </summary>
    private static bool TryReadNumber(string line, int otherwise, out int number, [CallerMemberName] string handler = "")
    {
        number = otherwise;
        if (ArgumentOf(line) is not { } word || int.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number)) return true;
        Warn($"'{word}' is no whole number", handler);
        return false;
    }

    /// <returns>None for any other word.</returns>
    private static bool? ReadSwitch(string line, [CallerMemberName] string handler = "")
    {
        // Only a missing word is warned about; any other wrong word gives null silently. Case does
        // not matter, so "ON" works.
        string? word = ArgumentOf(line);
        if (word is null) Warn("No arguments (on/off) given", handler);
        return word?.ToLowerInvariant() switch { "on" => true, "off" => false, _ => null };
    }

    /// <summary>
    /// Compares the names of the enum's members with the active scene's name, so renaming either
    /// one breaks the match.
    /// </summary>
    private static bool IsIn(params ReadOnlySpan<Scenes> scenes)
    {
        foreach (Scenes scene in scenes)
            if (SceneTree.Active.Name == scene.ToString()) return true;
        return false;
    }

    /// <summary>The scene builds itself anew from what is saved.</summary>
    private static void ReloadScene() => SceneLoader.Load(SceneTree.Active.Name);

    /// <summary>
    /// In other scenes nothing is reloaded, so that a tester is not thrown out of a game by a
    /// command about the main room.
    /// </summary>
    private static void ReloadMainRoom()
    {
        if (IsIn(Scenes.MainRoom)) ReloadScene();
    }

    // ---- coins and the whole game

    public void AddCoins(string line)
    {
        Tell(line);
        // A balance at or above the limit is left alone; without this check the Math.Min below
        // would lower a larger one.
        if (!TryReadNumber(line, 10_000, out int coins) || Player.Coins >= MOST_COINS) return;
        // With 95,000 coins and no argument, 105,000 is cut to 100,000. A negative argument counts
        // as 0, so this command takes no coins away, and clamping before the sum keeps it from
        // overflowing.
        SetCoins(Math.Min(MOST_COINS, Player.Coins + Math.Clamp(coins, 0, MOST_COINS)));
    }

    public void RemoveAllCoins(string line)
    {
        Tell(line);
        SetCoins(0);
    }

    /// <summary>
    /// Changes the balance and then the bar that shows it; in a scene without a bar just the
    /// balance changes.
    /// </summary>
    private static void SetCoins(int coins)
    {
        Player.Coins = coins;
        SceneObject.FindFirst<CoinsBar>().OrNone?.SetCoins(coins);
    }

    public void UnlockAll(string line)
    {
        Tell(line);
        // The scene is reloaded after both unlocks, so that it is built from the new state.
        GetAllEggs("");
        UnlockAllJumperItems("");
        ReloadScene();
    }

    /// <summary>As if the game had never been played.</summary>
    public void DeleteAllSavedData(string line)
    {
        Tell(line);
        SavedData.Erase();
        // Looks at the top folder alone, and leaves PNG files there whose names IsOwnPicture does
        // not know.
        foreach (string picture in Directory.EnumerateFiles(Device.FilesFolder, "*.png"))
            if (IsOwnPicture(Path.GetFileNameWithoutExtension(picture))) File.Delete(picture);
        UnfinishedPicture.CheatForgetAll();
        HandItemDataController.CheatDeleteAllNailPhotos();
        GameLoop.Quit();
    }

    /// <summary>
    /// Takes the name without its extension. "Picture12" passes, "Picture" and "Picture-1" do not,
    /// since at least one digit and nothing but digits must follow. After "Hat" comes a
    /// PrincessType, by name or, as Enum.TryParse allows, by number.
    /// </summary>
    private static bool IsOwnPicture(string name) => name.StartsWith("Picture", StringComparison.Ordinal) && int.TryParse(name["Picture".Length..], NumberStyles.None, CultureInfo.InvariantCulture, out _)
        || name.StartsWith("Hat", StringComparison.Ordinal) && Enum.TryParse(name["Hat".Length..], out PrincessType _);

    public void EnableFPSOverlay(string line)
    {
        Tell(line);
        // This switches the figures over rather than on, so a second use of the command hides them
        // again.
        FPSLog.instance.OrNone?.EnableConsole();
    }

    /// <summary>For pictures of the game without its buttons.</summary>
    public void ToggleUI(string line)
    {
        Tell(line);
        if (ReadSwitch(line) is not { } isOn) return;
        // Inactive canvases are switched too, so that a window opened later stays hidden as well.
        // Canvases in the world and those of other scenes keep their state.
        foreach (Canvas canvas in SceneObject.FindAll<Canvas>(withInactive: true))
            if (canvas.Object.Scene == SceneTree.Active && !canvas.isInWorld) canvas.Enabled = isOn;
    }

    public void ToggleAdLocks(string line)
    {
        Tell(line);
        if (ReadSwitch(line) is not { } isOn) return;
        // The old routine must stop first: it would hide the locks again one frame after "on", and
        // a second "off" would leave two routines running.
        hidingLocks?.Stop();
        if (!ShowLocks(isOn)) Warn($"No item locks found in scene {SceneTree.Active.Name}");
        // Starts even if no lock was found, because buttons may still appear later.
        if (!isOn) hidingLocks = StartRoutine(HideLocks());
    }

    /// <summary>Lists make new buttons as they need them.</summary>
    private static IEnumerator<Wait> HideLocks()
    {
        // The routine ends by itself once another scene is active, so the command has to be given
        // again there.
        Scene scene = SceneTree.Active;
        while (SceneTree.Active == scene)
        {
            ShowLocks(false);
            yield return Wait.NextFrame;
        }
    }

    /// <returns>False without any.</returns>
    private static bool ShowLocks(bool isOn)
    {
        List<ILockedButton> buttons = SceneObject.FindAll<ILockedButton>();
        foreach (ILockedButton button in buttons) button.SetLockButtonVisibility(isOn);
        return buttons.Count > 0;
    }

    public void ForceInitNotifications(string line)
    {
        Tell(line);
        NotificationInitializer.Instance.OrNone?.InitNotifications();
        ReloadScene();
    }

    // ---- events

    public void AddBirthdayCake(string line)
    {
        Tell(line);
        // Comes before the check for a room, so the cake is baked even when the warning follows.
        BirthdayController.BakeAnother();
        if (Room.IsAlive) Room.UiManager.FoodItemsManager.OrNone?.TryUnlockCake();
        else Warn("No RoomBase.Instance found");
    }

    public void ClearChristmasEventData(string line)
    {
        Tell(line);
        WakeUp("");
        ChristmasEventDataManager.Instance.DebugClearGiftsData();
        GameLoop.Quit();
    }

    public void SkipChristmasDay(string line)
    {
        Tell(line);
        // One day without an argument. A word that is no number ends the command before anything
        // changes; a negative number is passed on as it is.
        if (!TryReadNumber(line, 1, out int days)) return;
        ChristmasEventDataManager.Instance.DebugSkipDays(days);
        ReloadMainRoom();
    }

    public void SetInitialChristmasEventDate(string line)
    {
        // Checked before Tell, so a use without a date leaves the warning but no line about a used
        // cheat. The warning repeats the typed line with a sample date behind it. The word itself
        // is passed on unread.
        if (ArgumentOf(line) is not { } date)
        {
            Warn($"Missing date argument, e.g.: {line} 12-01");
            return;
        }
        Tell(line);
        ChristmasEventDataManager.Instance.DebugSetInitialEventDate(date);
        ReloadMainRoom();
    }

    // ---- litter

    public void SpawnTrash(string line)
    {
        Tell(line);
        if (FindTrash() is { } trash) trash.CheatSpawnTrash();
    }

    public void RemoveTrash(string line)
    {
        Tell(line);
        if (FindTrash() is { } trash) trash.CheatRemoveAllTrash();
    }

    /// <summary>
    /// Takes the caller's name, so that the warning names the command and not this helper. Without
    /// a room or its manager the result is null and the callers do nothing.
    /// </summary>
    private static TrashManager? FindTrash([CallerMemberName] string handler = "")
    {
        TrashManager? trash = Room.OrNone?.trashManager.OrNone;
        if (!trash.IsAlive) Warn($"No litter lies about in scene {SceneTree.Active.Name}", handler);
        return trash;
    }
}
