/// <summary>What the developer console can do in the game.</summary>
public sealed class DebugCommandData : Asset
{
    /// <summary>
    /// Being required, each command has to be set where the asset is created, so a new one here
    /// stops the build of any initializer that leaves it out. The buttons of
    /// DebugCommandTabController carry their lines as texts of their own: a word changed here does
    /// not change what they send.
    /// </summary>
    public required DebugCommand AddCoinsCommand { get; init; }
    public required DebugCommand RemoveAllCoinsCommand { get; init; }
    public required DebugCommand DeleteSavedDataCommand { get; init; }
    public required DebugCommand WinJumperLevelCommand { get; init; }
    /// <summary>
    /// SkipJumperRows in the controller reads a number after the word and hands over 240 for a line
    /// without one.
    /// </summary>
    public required DebugCommand SkipJumperRowsCommand { get; init; }
    public required DebugCommand UnlockAllJumperItemsCommand { get; init; }
    /// <summary>
    /// UnlockJumperItems takes a count after the word, 1 if none is given, and cuts it to the toys
    /// still locked; UnlockAllJumperItems reads no number.
    /// </summary>
    public required DebugCommand UnlockJumperItemsCommand { get; init; }
    public required DebugCommand GetJumperGiftsCommand { get; init; }
    public required DebugCommand ToggleUICommand { get; init; }
    public required DebugCommand ToggleItemLocksCommand { get; init; }
    public required DebugCommand AddBirthdayCakeCommand { get; init; }
    public required DebugCommand EnablePerformanceOverlayCommand { get; init; }
    public required DebugCommand ClearChristmasEventDataCommand { get; init; }
    public required DebugCommand SkipChristmasDayCommand { get; init; }
    public required DebugCommand SetInitialXmasDataCommand { get; init; }
    public required DebugCommand ForceInitNotificationsCommand { get; init; }
    public required DebugCommand UnlockAllCommand { get; init; }
    public required DebugCommand WinRunnerCommand { get; init; }
    public required DebugCommand GetRunnerPrincessPointsCommand { get; init; }
    public required DebugCommand GetEggsAllCommand { get; init; }
    public required DebugCommand GetEggsBuyableCommand { get; init; }
    public required DebugCommand GetEggsRunnerCommand { get; init; }
    public required DebugCommand GetEggsPortalCommand { get; init; }
    /// <summary>
    /// CompleteHatching ends the waiting time of eggs, while RemoveEggLocks deals with those that
    /// still wait for the wand.
    /// </summary>
    public required DebugCommand CompleteHatchingCommand { get; init; }
    public required DebugCommand RemoveEggLocksCommand { get; init; }
    public required DebugCommand UnlockPrincessesForPortalJumperIOUnlockCommand { get; init; }
    public required DebugCommand UnlockPrincessesForRanchDoorUnlockCommand { get; init; }
    public required DebugCommand UnlockPrincessesForAvatarMachineUnlockCommand { get; init; }
    public required DebugCommand WakePrincessesUpCommand { get; init; }
    /// <summary>
    /// DressUpAll knows one argument, "full", which keeps a piece of each clothing type instead of
    /// thinning the outfit.
    /// </summary>
    public required DebugCommand DressUpAllCommand { get; init; }
    public required DebugCommand ClearDressUpCommand { get; init; }
    public required DebugCommand ApplyMakeUpToAllCommand { get; init; }
    public required DebugCommand ClearMakeUpCommand { get; init; }
    public required DebugCommand ClearAvatarCustomizationCommand { get; init; }
    public required DebugCommand SpawnTrashCommand { get; init; }
    public required DebugCommand CleanTrashCommand { get; init; }
}

/// <param name="Command">The word to type.</param>
public sealed record DebugCommand(string Command, string Description);
