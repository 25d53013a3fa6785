using System.Text.Json.Serialization;

/// <summary>Where the cat is, as saved games hold it.</summary>
public sealed class KMCCatSaveState
{
    public float x, y, z;

    // After the place, as saved games have them.
    [JsonPropertyOrder(1)] public string? SleepStartTime { get; set; }
    [JsonPropertyOrder(1)] public string? SleepEndTime { get; set; }
}
