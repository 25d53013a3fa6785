/// <summary>Remembers how far the player is in the merging game.</summary>
public sealed class MergeDataManager
{
    /// <summary>
    /// The names, taken with nameof, are the keys in the saved data, so renaming a member loses
    /// what was saved under it.
    /// </summary>
    public enum MergeDataKeys { MergeMinigameLevel = 0, MergesHighscores = 1 }

    private static readonly PerRun<MergeDataManager> instance = new();

    public static MergeDataManager Instance => instance.Value;

    /// <summary>
    /// The first value goes straight into the backing field without the setter, so loading writes
    /// nothing; each later change sets the field and saves in one go.
    /// </summary>
    public int MergeGameLevel
    {
        get;
        set => SavedData.SetInt(nameof(MergeDataKeys.MergeMinigameLevel), field = value);
    } = SavedData.GetInt(nameof(MergeDataKeys.MergeMinigameLevel), 0);

    public int MergesHighscore
    {
        get;
        set => SavedData.SetInt(nameof(MergeDataKeys.MergesHighscores), field = value);
    } = SavedData.GetInt(nameof(MergeDataKeys.MergesHighscores), 0);
}
