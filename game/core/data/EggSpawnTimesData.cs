/// <summary>How long the eggs take to hatch, in the order in which they come to the player.</summary>
public sealed class EggSpawnTimesData : Asset
{
    /// <summary>Seconds for eggs beyond the end of the list: two days.</summary>
    private const float LONGEST_TIME = 172800;

    public required IReadOnlyList<float> HatchTimes { get; init; }

    /// <summary>Seconds that this egg takes.</summary>
    /// <param name="spawnId">The how-manieth creature of the household she is.</param>
    public static float GetHatchTime(PrincessType princess, int spawnId)
    {
        if (Assets.Load<SpecialEggSpawnTimesData>("princesses/SpecialEggTimes").OrNone?.SpecialEggTimes.TryGetValue(princess, out float special) == true) return special;
        return Assets.Load<EggSpawnTimesData>("princesses/EggTimes").OrNone?.HatchTimes is { } times && spawnId >= 0 && spawnId < times.Count ? times[spawnId] : LONGEST_TIME;
    }
}
