/// <summary>Seconds that the eggs of some princesses take, whenever they come.</summary>
public sealed class SpecialEggSpawnTimesData : Asset
{
    public required IReadOnlyDictionary<PrincessType, float> SpecialEggTimes { get; init; }
}
