/// <summary>Every creature that can live with the player, in the order of the egg shop.</summary>
public sealed class EntitySpawnDataHolder : Asset
{
    public required IReadOnlyList<EntitySpawnData> AllEntitySpawnData { get; init; }

    public int PrincessCount => AllEntitySpawnData.Count(static one => one.EntityType == EntityType.Princess);

    public EntitySpawnData? GetPrincessSpawnDataByType(PrincessType type) => AllEntitySpawnData.FirstOrDefault(one => one.PrincessType == type);
    public EntitySpawnData? GetHorseSpawnDataByType(HorseType type) => AllEntitySpawnData.FirstOrDefault(one => one.HorseType == type);
}
