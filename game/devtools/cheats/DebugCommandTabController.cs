/// <summary>The console's page of cheats: each button gives its command the line that a tester would type. Some are used up by it.</summary>
public sealed class DebugCommandTabController : Component
{
    /// <summary>
    /// The buttons have to be assigned before OnStarted, since On reaches into each of them; a null
    /// one would stop the set-up there and leave the later buttons without a command.
    /// </summary>
    public Button addCoinsSmallButton = null!, addCoinsMediumButton = null!, addCoinsLargeButton = null!, removeCoinsButton = null!, unlockAllContentButton = null!,
        deleteSavedDataButton = null!, enablePerformanceOverlayButton = null!;
    public Button getAllEggsButton = null!, getCoinLockedEggsButton = null!, getRunnerRewardEggsButton = null!, getPortalJumperRewardEggButton = null!,
        removeEggLocksButton = null!, removeEggTimersButton = null!, wakeUpPrincessesButton = null!, clearAvatarCustomizationDataButton = null!,
        clearDressUpDataButton = null!, clearMakeUpDataButton = null!;
    public Button spawnTrashButton = null!, removeTrashButton = null!, getJumperGift1Button = null!, getJumperGiftsAllButton = null!, getJumperItemsAllButton = null!,
        unlockPrincessesForAvatarButton = null!, unlockPrincessesForRanchButton = null!, unlockPrincessesForPortalButton = null!;
    public Button winJumperButton = null!, skipJumperRows5Button = null!, skipJumperRows50Button = null!, skipJumperRows200Button = null!,
        hideItemLockButtonsButton = null!, resetItemLockButtonsButton = null!, winRunnerButton = null!, getRunnerPointsButton = null!;

    private DebugCommandsController commandsController = null!;

    public override void OnStarted()
    {
        // Without the controller no button gets a handler, so the page shows but its buttons send
        // nothing.
        if (!DebugCommandsController.InstanceExists)
        {
            Log.Warning("DebugCommandsController is missing!");
            return;
        }
        // Has to come before the four set-up methods: they bind the controller's methods at once,
        // not when a button is pressed.
        commandsController = DebugCommandsController.Instance;
        SetUpGeneralSectionButtons();
        SetUpPrincessesAndEggsSectionButtons();
        SetUpMapSectionButtons();
        SetUpMinigamesSectionButtons();
    }

    private void SetUpGeneralSectionButtons()
    {
        // The amount travels as text within the line, so that a button takes the same way through
        // the handler as a typed command.
        On(addCoinsSmallButton, commandsController.AddCoins, "add_coins 100");
        On(addCoinsMediumButton, commandsController.AddCoins, "add_coins 1000");
        On(addCoinsLargeButton, commandsController.AddCoins, "add_coins 10000");
        On(removeCoinsButton, commandsController.RemoveAllCoins, "remove_coins");
        // Greys out its own button, the four egg buttons and the three jumper ones, without asking
        // for the minigame level as TryDisableJumperGiftButtons does.
        On(unlockAllContentButton, commandsController.UnlockAll, "unlock_all", () =>
        {
            Disable(unlockAllContentButton);
            DisableAllEggButtons();
            DisableJumperGiftButtons();
        });
        On(deleteSavedDataButton, commandsController.DeleteAllSavedData, "delete_saved_all");
        Once(enablePerformanceOverlayButton, commandsController.EnableFPSOverlay, "enable_fps_overlay");
    }

    private void SetUpPrincessesAndEggsSectionButtons()
    {
        // GetAllEggs lays all that GetBuyableEggs would, and calls the runner and portal commands
        // itself, so the three narrower buttons have nothing left to do after it.
        On(getAllEggsButton, commandsController.GetAllEggs, "get_eggs_all", DisableAllEggButtons);
        // Greys out only itself: the button for all eggs stays useful, as it lays whatever is
        // still missing.
        Once(getCoinLockedEggsButton, commandsController.GetBuyableEggs, "get_eggs_buyable");
        Once(getRunnerRewardEggsButton, commandsController.GetRunnerEggs, "get_eggs_runner");
        Once(getPortalJumperRewardEggButton, commandsController.GetPortalEgg, "get_eggs_portal");
        // This and the next two can be pressed again, since more eggs and sleepers may come later.
        On(removeEggTimersButton, commandsController.CompleteHatching, "skip_hatching_all");
        On(removeEggLocksButton, commandsController.RemoveEggLocks, "remove_egg_locks_all");
        On(wakeUpPrincessesButton, commandsController.WakeUp, "wake_up_all");
        Once(clearAvatarCustomizationDataButton, commandsController.ClearAvatarCustomizations, "clear_avatar");
        Once(clearDressUpDataButton, commandsController.ClearDressUp, "clear_dressup_all");
        Once(clearMakeUpDataButton, commandsController.ClearMakeUp, "clear_makeup_all");
    }

    private void SetUpMapSectionButtons()
    {
        On(spawnTrashButton, commandsController.SpawnTrash, "trash_spawn");
        On(removeTrashButton, commandsController.RemoveTrash, "trash_clean");
        On(getJumperGift1Button, commandsController.GetJumperGift, "give_jumper_gifts 1", TryDisableJumperGiftButtons);
        // GetJumperGift lays no more gifts than there are toys left, but raises the level by the
        // full 50 when any is left. The check afterwards looks at that level.
        On(getJumperGiftsAllButton, commandsController.GetJumperGift, "give_jumper_gifts 50", TryDisableJumperGiftButtons);
        On(getJumperItemsAllButton, commandsController.UnlockAllJumperItems, "unlock_items_jumper_all", TryDisableJumperGiftButtons);
        // Each of these three names a fixed set of princesses, so a second press would find them
        // there already.
        Once(unlockPrincessesForPortalButton, commandsController.GetPrincessesForPortalJumperIoUnlock, "unlock_princesses_portal_jumper");
        Once(unlockPrincessesForRanchButton, commandsController.GetPrincessesForRanchDoorUnlock, "unlock_princesses_horse_ranch");
        Once(unlockPrincessesForAvatarButton, commandsController.GetPrincessesForAvatarMachineUnlock, "unlock_princesses_avatar_machine");
    }

    private void SetUpMinigamesSectionButtons()
    {
        // These stay usable, as a level can be won or skipped through again and again.
        On(winJumperButton, commandsController.WinJumperLevel, "win_jumper");
        On(skipJumperRows5Button, commandsController.SkipJumperRows, "skip_rows 5");
        On(skipJumperRows50Button, commandsController.SkipJumperRows, "skip_rows 50");
        On(skipJumperRows200Button, commandsController.SkipJumperRows, "skip_rows 200");
        // One handler serves both buttons; the last word of the line tells it which way to switch.
        On(hideItemLockButtonsButton, commandsController.ToggleAdLocks, "_item_lock_buttons off");
        On(resetItemLockButtonsButton, commandsController.ToggleAdLocks, "_item_lock_buttons on");
        On(winRunnerButton, commandsController.WinRunnerLevel, "win_runner");
        On(getRunnerPointsButton, commandsController.GetRunnerPrincessPoints, "get_runner_princess_points");
    }

    /// <summary>
    /// The command runs first, so that what follows sees the data it changed, such as the new
    /// minigame level. If the command throws, the second step does not run and the button stays
    /// usable.
    /// </summary>
    private static void On(Button button, CommandCallback command, string line, Action? afterwards = null) => button.Clicked.Add(() =>
    {
        command(line);
        afterwards?.Invoke();
    });

    /// <summary>
    /// Greys out the button after the press even if the command only warned that there was nothing
    /// to do.
    /// </summary>
    private static void Once(Button button, CommandCallback command, string line) => On(button, command, line, () => Disable(button));

    /// <summary>It comes back with the next start.</summary>
    private static void Disable(Button button) => button.Interactable = false;

    private void DisableAllEggButtons()
    {
        // The buttons for egg locks and timers are not among these: eggs just laid may still need
        // them.
        foreach (Button button in (ReadOnlySpan<Button>)[getAllEggsButton, getCoinLockedEggsButton, getRunnerRewardEggsButton, getPortalJumperRewardEggButton]) Disable(button);
    }

    private void TryDisableJumperGiftButtons()
    {
        // The level is measured against the number of toy types: with 10 types the buttons still
        // work at level 9 and go grey at 10.
        if (PlayerDataManager.Instance.MinigameLevel >= Enum.GetValues<UnlockableItemType>().Length) DisableJumperGiftButtons();
    }

    private void DisableJumperGiftButtons()
    {
        foreach (Button button in (ReadOnlySpan<Button>)[getJumperGift1Button, getJumperGiftsAllButton, getJumperItemsAllButton]) Disable(button);
    }
}
