/// <summary>Brings the horses to the ranch and remembers where they stand.</summary>
public sealed class HorseManager : Component
{
    private const float FRONT = -4, BACK = 0, FIRST_DISTANCE = 3, FIRST_DEPTH = -2;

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
        bool isKnown = HorseDataManager.Instance.TryGetSavedHorsePosition(type, out Vector3 position);
        position = isKnown ? position with { Z = Math.Clamp(position.Z, FRONT, BACK) } : new Vector3(FirstPlace(type), 0, FIRST_DEPTH);
        if (RoomBase.Instance.IsInRestrictedArea(position, out RestricedArea? area) && !area.IsOnlyAppliedToTrash) position.Z = area.ZPos;
        SceneObject copy = horseTemplate.Copy(RoomBase.OnFloor(position), Quaternion.Identity, RoomBase.Instance.GameParent);
        copy.Name = "Horse_" + type;
        HorseBehaviour horse = copy.GetComponent<HorseBehaviour>()!;
        horse.Init(type);
        if (!isKnown) horse.ChangeDirection(Direction.Left, forceDirectionChange: true);
        horses.Add(horse);
    }

    /// <summary>The first time they stand side by side before the princesses, who look over their backs: the player sees every face.</summary>
    private float FirstPlace(HorseType type)
    {
        const float HEAD = 1.1f, SHOULDERS = 1.8f, HORSE_SHARE = 0.6f, REACH = 4, STEP = 0.25f;
        float x = type switch { HorseType.purple => FIRST_DISTANCE, HorseType.rainbow => -FIRST_DISTANCE, _ => 0 }, place = x, widest = -1;
        for (float way = 0; way <= REACH && widest < SHOULDERS; way = way > 0 ? -way : STEP - way)
        {
            float width = SHOULDERS;
            foreach (PrincessBehaviour princess in RoomBase.Instance.PrincessesManager.Princesses) width = MathF.Min(width, MathF.Abs(x + way - HEAD - princess.Position.X));
            foreach (HorseBehaviour horse in horses) width = MathF.Min(width, MathF.Abs(x + way - horse.Position.X) * HORSE_SHARE);
            if (width > widest) (place, widest) = (x + way, width);
        }
        return place;
    }

    /// <summary>Brings it before the player's eyes, in front of everybody else.</summary>
    public void MoveHorseOnScreen(HorseType type)
    {
        if (FindHorseBehaviourByType(type) is { } horse) horse.Position = RoomBase.OnFloor(RoomBase.Instance.GameCamera.Position.X, FRONT);
    }

    public void SaveAllHorsePositions()
    {
        foreach (HorseBehaviour horse in horses)
            if (horse.IsAlive) HorseDataManager.Instance.SaveHorsePosition(horse.HorseType, horse.Position);
    }
}
