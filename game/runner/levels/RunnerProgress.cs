/// <summary>Where the player is in the runner: first the story's sets of levels, then the endless ones in turn.</summary>
public readonly record struct RunnerProgress(bool IsStoryFinished, int SetIndex, int InSetIndex, int TotalLevel)
{
    /// <summary>The saved place, or the nearest there is: newer content may have fewer sets.</summary>
    public static RunnerProgress Load(RunnerLevelGeneratorDataSO data)
    {
        PlayerDataManager player = PlayerDataManager.Instance;
        int sets = player.RunnerStoryFinished ? data.EndlessLevelSetData.EndlessLevelSets.Count : data.StoryLevelSets.Count;
        return new RunnerProgress(player.RunnerStoryFinished, Math.Clamp(player.RunnerLevelSetIndex, 0, Math.Max(0, sets - 1)), player.RunnerLevelInSetIndex, Math.Max(0, player.RunnerTotalLevel));
    }

    /// <summary>One level further.</summary>
    public RunnerProgress Next(RunnerLevelGeneratorDataSO data)
    {
        RunnerProgress next = this with { TotalLevel = TotalLevel + 1, InSetIndex = InSetIndex + 1 };
        int amount = IsStoryFinished ? data.EndlessLevelSetData.EndlessLevelSets[SetIndex].LevelAmount : data.StoryLevelSets[SetIndex].LevelAmount;
        if (next.InSetIndex < amount) return next;
        next = next with { SetIndex = SetIndex + 1, InSetIndex = 0 };
        int sets = IsStoryFinished ? data.EndlessLevelSetData.EndlessLevelSets.Count : data.StoryLevelSets.Count;
        return next.SetIndex < sets ? next : next with { IsStoryFinished = true, SetIndex = 0 };
    }

    public void Save()
    {
        PlayerDataManager player = PlayerDataManager.Instance;
        player.RunnerStoryFinished = IsStoryFinished;
        player.RunnerLevelSetIndex = SetIndex;
        player.RunnerLevelInSetIndex = InSetIndex;
        player.RunnerTotalLevel = TotalLevel;
    }
}
