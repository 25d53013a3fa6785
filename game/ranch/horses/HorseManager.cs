/// <summary>Brings the horses to the ranch and remembers where they stand.</summary>
public sealed class HorseManager : Component
{
    /// <summary>
    /// Depth runs from -4 at the front to 0 at the back; smaller values are nearer to the player.
    /// </summary>
    private const float FRONT = -4, BACK = 0, FIRST_DISTANCE = 3, FIRST_DEPTH = -2, REACH = 4;

    public Template horseTemplate = null!;

    private readonly List<HorseBehaviour> horses = [];

    public IReadOnlyList<HorseBehaviour> Horses => horses;

    /// <summary>The player has this horse from now on.</summary>
    public static void InitHorse(HorseType type)
    {
        // A horse the player already has keeps its data and uses up no number.
        if (HorseDataManager.Instance.HorseExists(type)) return;
        HorseDataManager.Instance.AddNewHorseData(type, new HorseData { SpawnId = PlayerDataManager.Instance.GlobalHorseId, Type = type, IsUnlocked = true });
        // The counter moves on only after its value was given away, so the next horse gets the
        // following number.
        PlayerDataManager.Instance.GlobalHorseId++;
    }

    public HorseBehaviour? FindHorseBehaviourByType(HorseType type) => horses.Find(horse => horse.HorseType == type);

    public void TrySpawnExistingHorse(HorseType type)
    {
        // One living figure per type: a second call does nothing, and neither does a call for a
        // horse that is not unlocked.
        if (FindHorseBehaviourByType(type).IsAlive || HorseDataManager.Instance.GetHorseData(type) is not { IsUnlocked: true }) return;
        bool isKnown = HorseDataManager.Instance.TryGetSavedHorsePosition(type, out Vector3 position);
        // A saved depth of 1.5 becomes 0 and one of -6 becomes -4, while X is kept. Without a
        // saved place purple starts at 3, rainbow at -3 and the others in the middle, at depth -2.
        position = isKnown ? position with { Z = Math.Clamp(position.Z, FRONT, BACK) } : new Vector3(type switch { HorseType.purple => FIRST_DISTANCE, HorseType.rainbow => -FIRST_DISTANCE, _ => 0 }, 0, FIRST_DEPTH);
        // This comes after the clamp, so the depth of a restricted area wins; areas meant only for
        // trash do not move a horse.
        if (RoomBase.Instance.IsInRestrictedArea(position, out RestricedArea? area) && !area.IsOnlyAppliedToTrash) position.Z = area.ZPos;
        SceneObject copy = horseTemplate.Copy(RoomBase.OnFloor(position), Quaternion.Identity, RoomBase.Instance.GameParent);
        copy.Name = "Horse_" + type;
        HorseBehaviour horse = copy.GetComponent<HorseBehaviour>()!;
        horse.Init(type);
        // Init has just chosen a random direction, so this has to follow it to have an effect.
        if (!isKnown) horse.ChangeDirection(Direction.Left, forceDirectionChange: true);
        // Princesses look over its back: the player sees every face.
        horse.Position = horse.Position with { X = RoomBase.Instance.PrincessesManager.FreePlaceNear(position.X, REACH, horse) };
        horses.Add(horse);
    }

    /// <summary>Brings it before the player's eyes, in front of everybody else.</summary>
    public void MoveHorseOnScreen(HorseType type)
    {
        // Only X follows the camera; a horse that is not on the ranch is passed over.
        if (FindHorseBehaviourByType(type) is { } horse) horse.Position = RoomBase.OnFloor(RoomBase.Instance.GameCamera.Position.X, FRONT);
    }

    public void SaveAllHorsePositions()
    {
        // The list keeps horses whose figures are gone, and these have no position to save.
        foreach (HorseBehaviour horse in horses)
            if (horse.IsAlive) HorseDataManager.Instance.SaveHorsePosition(horse.HorseType, horse.Position);
    }
}
