/// <summary>Brings the horses to the ranch and remembers where they stand.</summary>
public sealed class HorseManager : Component
{
    private const float FRONT = -4, BACK = 0, FIRST_DISTANCE = 3;

    public Template horseTemplate = null!;

    private readonly List<HorseBehaviour> horses = [];

    public IReadOnlyList<HorseBehaviour> Horses => horses;

    /// <summary>The player has this horse from now on.</summary>
    public static void InitHorse(HorseType type)
    {
        if (HorseDataManager.Instance.HorseExists(type)) return;
        HorseDataManager.Instance.AddNewHorseData(type, new HorseData { SpawnId = PlayerDataManager.Instance.GlobalHorseId, Type = type, IsUnlocked = true });
        PlayerDataManager.Instance.GlobalHorseId++;
    }

    public HorseBehaviour? FindHorseBehaviourByType(HorseType type) => horses.Find(horse => horse.HorseType == type);

    public void TrySpawnExistingHorse(HorseType type)
    {
        if (FindHorseBehaviourByType(type).IsAlive || HorseDataManager.Instance.GetHorseData(type) is not { IsUnlocked: true }) return;
        Vector3 position = GetHorsePosition(type);
        if (RoomBase.Instance.IsInRestrictedArea(position, out RestricedArea? area) && !area.IsOnlyAppliedToTrash) position.Z = area.ZPos;
        SceneObject copy = horseTemplate.Copy(position with { Y = RoomBase.GetYFromZ(position.Z) }, Quaternion.Identity, RoomBase.Instance.GameParent);
        copy.Name = "Horse_" + type;
        HorseBehaviour horse = copy.GetComponent<HorseBehaviour>()!;
        horse.Init(type);
        horses.Add(horse);
    }

    private static Vector3 GetHorsePosition(HorseType type)
    {
        if (HorseDataManager.Instance.TryGetSavedHorsePosition(type, out Vector3 position)) return position with { Z = Math.Clamp(position.Z, FRONT, BACK) };
        // The first time they stand side by side, so that the player sees them all.
        return new Vector3(type switch { HorseType.purple => FIRST_DISTANCE, HorseType.rainbow => -FIRST_DISTANCE, _ => 0 }, 0, 0);
    }

    public void SaveAllHorsePositions()
    {
        foreach (HorseBehaviour horse in horses)
            if (horse.IsAlive) HorseDataManager.Instance.SaveHorsePosition(horse.HorseType, horse.Position);
    }
}
