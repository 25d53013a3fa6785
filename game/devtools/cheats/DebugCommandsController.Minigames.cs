/// <summary>Commands for the mini-games and the toys that they bring.</summary>
public sealed partial class DebugCommandsController
{
    /// <summary>
    /// The highest number of toys that the commands here ask the main room to unlock.
    /// </summary>
    private static readonly int toysCount = Enum.GetValues<UnlockableItemType>().Length;

    // ---- jumper

    public void WinJumperLevel(string line)
    {
        Tell(line);
        if (FindJumper() is { } jumper) jumper.DebugEndLevel();
        else Warn(NO_JUMPER);
    }

    public void SkipJumperRows(string line)
    {
        Tell(line);
        // The scene is checked before the number is read, so outside the jumper even a malformed
        // line gets the warning about the scene.
        if (FindJumper() is not { } jumper) Warn(NO_JUMPER);
        else if (TryReadNumber(line, 240, out int rows)) jumper.AddProgress(rows);
    }

    private const string NO_JUMPER = "Not in Jumper or Portal jumper minigame", NO_RUNNER = "Not in Runner minigame", NO_TOYS = "All jumper items already unlocked";

    /// <summary>
    /// Null outside both jumper scenes, and also inside them while no controller is found; callers
    /// give the same warning for either.
    /// </summary>
    private static JumperControllerV2? FindJumper() => IsIn(Scenes.Jumper, Scenes.PortalJumper) ? SceneObject.FindFirst<JumperControllerV2>() : null;

    // ---- what the jumper brings

    public void UnlockAllJumperItems(string line)
    {
        Tell(line);
        if (ItemsDisplayMainRoom.GetUnlockedToysCount() == toysCount)
        {
            Warn(NO_TOYS);
            return;
        }
        ItemsDisplayMainRoom.UnlockToys(toysCount);
        Player.MinigameLevel = toysCount;
        ReloadMainRoom();
    }

    public void UnlockJumperItems(string line)
    {
        Tell(line);
        if (!TryReadNumber(line, 1, out int count)) return;
        int first = ItemsDisplayMainRoom.GetUnlockedToysCount();
        if (first == toysCount)
        {
            Warn(NO_TOYS);
            return;
        }
        // UnlockToys takes a total, not an increase. With 10 types, 8 of them unlocked and 5 asked
        // for, count becomes 2 and the total 10; a negative count becomes 0.
        count = Math.Clamp(count, 0, toysCount - first);
        ItemsDisplayMainRoom.UnlockToys(first + count);
        Player.MinigameLevel += count;
        ReloadMainRoom();
    }

    public void GetJumperGift(string line)
    {
        Tell(line);
        if (!TryReadNumber(line, 1, out int count)) return;
        GiftsDataManager gifts = GiftsDataManager.Instance;
        // Counts the toys from LevelGiftIndex on that are not won. With 10 toys, index 6 and one
        // of the last four won, 3 are left: asking for 50 lays 3 gifts.
        int left = Enumerable.Range(0, Assets.PathsOf<JumperUnlockableToyData>().Count()).Count(toy => toy >= gifts.LevelGiftIndex && !ToyOrder.IsWon(toy));
        if (left == 0)
        {
            Warn(NO_TOYS);
            return;
        }
        for (int i = 0; i < Math.Min(count, left); i++) gifts.AddLevelItemGift(RoomID.Main, 0); // the room has no place for more
        gifts.SaveGifts();
        // Rises by the number asked for, not by the gifts laid; a negative number leaves it as it
        // is.
        Player.MinigameLevel += Math.Max(0, count);
        ReloadMainRoom();
    }

    // ---- runner

    public void WinRunnerLevel(string line)
    {
        Tell(line);
        if (!IsIn(Scenes.Runner)) Warn(NO_RUNNER);
        else if (SceneObject.FindFirst<RunnerController>() is { } runner)
        {
            runner.HandleLevelEndTransition();
            runner.HandleLevelEnd();
        }
    }

    public void GetRunnerPrincessPoints(string line)
    {
        Tell(line);
        // The points are added within this condition; false from the handler means that no
        // princess was left to unlock.
        if (!IsIn(Scenes.Runner)) Warn(NO_RUNNER);
        else if (SceneObject.FindFirst<RunnerRewardHandler>() is { } rewards && !rewards.CheatAddPointsToUnlock()) Warn("No Runner princess to unlock");
    }
}
