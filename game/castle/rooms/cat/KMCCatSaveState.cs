/// <summary>Where the cat is, as saved games hold it.</summary>
public sealed class KMCCatSaveState
{
    public float x, y, z;

    public string? SleepStartTime { get; set; }
    public string? SleepEndTime { get; set; }
}
