/// <summary>How the camera turns to a new egg.</summary>
public enum CameraMoveTypesOnSpawn { None = 0, Instant = 1, Animated = 2 }

/// <summary>The eggs of the room.</summary>
public sealed partial class PrincessManager
{
    private const float EGG_GAP = 1;

    private static readonly PrincessLifeType[] eggs = [PrincessLifeType.Egg];

    /// <summary>Galleries without eggs begin with a grown-up princess.</summary>
    public Template? princessEggPrefab;
    public EggSpawnPositionsData? eggPositions;

    private readonly List<AnimalBabyBehaviour> eggPrincesses = [];

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<AnimalBabyBehaviour> EggPrincesses => eggPrincesses;
    /// <summary>Eggs that are still to be earned. Others keep their distance from them.</summary>
    public List<LockedEggController> LockedNewborns { get; } = [];
    public int SpawnedEggPrincessesCount => eggPrincesses.Count;
    /// <summary>The wand has something to open.</summary>
    public bool HasEggWithLock => eggPrincesses.Exists(static egg => egg.EggState == PrincessEggState.LockLocked);

    public AnimalBabyBehaviour? FindEggPrincessByType(PrincessType type) => eggPrincesses.Find(egg => egg.princessType == type);

    /// <summary>A new game begins with one egg.</summary>
    public void InitFirstPrincess()
    {
        PrincessDataManager household = PrincessDataManager.Instance;
        if (household.PrincessExists(PrincessType.baroque)) return;
        PrincessLifeType life = princessEggPrefab.IsAlive ? PrincessLifeType.Egg : PrincessLifeType.Adult;
        household.AddNewPrincessData(PrincessType.baroque, new PrincessData(PlayerDataManager.Instance.GlobalPrincessId++, PrincessType.baroque, life));
        if (life == PrincessLifeType.Adult) PrincessBalancer.Instance.AddNewAvailablePrincess(PrincessType.baroque);
    }

    /// <summary>A new princess comes to the player, as an egg.</summary>
    /// <param name="specialSpawn">She was won: her egg comes with stars and takes her own time.</param>
    public void SpawnNewPrincess(PrincessType type, bool specialSpawn, CameraMoveTypesOnSpawn cameraMoveType)
    {
        RoomBase room = RoomBase.Instance;
        Vector3 position = GetEggSpawnPosition();
        if (specialSpawn)
        {
            room.StarFXPrefab.Copy(position, Quaternion.Identity, room.GameParent);
            PrincessSounds.AnimalEggAppear.Play();
        }
        else UISounds.Buy.Play();
        LayEgg(specialSpawn ? GetSpecialSpawnId(type) : PlayerDataManager.Instance.GlobalPrincessId++, type, position);
        if (cameraMoveType == CameraMoveTypesOnSpawn.Instant) room.CameraMovement.SetPosition(position.X, clamp: true);
        else if (cameraMoveType == CameraMoveTypesOnSpawn.Animated) room.CameraMovement.MoveCameraTo(position.X);
    }

    /// <summary>Two others have brought her.</summary>
    public AnimalBabyBehaviour SpawnMatchedPrincess(PrincessType type) => LayEgg(PlayerDataManager.Instance.GlobalPrincessId++, type, GetEggSpawnPosition());

    private AnimalBabyBehaviour LayEgg(int id, PrincessType type, Vector3 position)
    {
        PrincessData data = new(id, type, PrincessLifeType.Egg);
        PrincessDataManager.Instance.AddNewPrincessData(type, data);
        TrackingManager.TrackNewPrincess(type, isTrackedAsHatched: false);
        AnimalBabyBehaviour egg = InstantiateEggPrincess(data, position);
        foreach (PrincessBehaviour princess in princesses)
            if (princess.IsIdling && IsAtEgg(princess.PlaceToBe)) princess.StrollElsewhere();
        RoomBase.Instance.itemsDisplay.OrNone?.MatchingMachine.OrNone?.Reconsider();
        return egg;
    }

    /// <summary>While nobody lives here yet, the first view belongs to the egg. In the middle half of the picture it is seen well enough.</summary>
    public void LookAtFirstEgg()
    {
        if (princesses.Count > 0 || eggPrincesses is not [{ IsDestroyed: false } egg, ..]) return;
        CameraMovement camera = RoomBase.Instance.CameraMovement;
        if (MathF.Abs(egg.Position.X - camera.CameraToMove.Position.X) >= camera.CameraHalfWidth / 2) RoomBase.Instance.SetCameraX(egg.Position.X, clamp: true);
    }

    public static int GetSpecialSpawnId(PrincessType type) => (int)type - 1;

    public AnimalBabyBehaviour InstantiateEggPrincess(PrincessData data, Vector3 position)
    {
        SceneObject copy = princessEggPrefab!.Copy(position, Quaternion.Identity, RoomBase.Instance.GameParent);
        copy.Name = "princessEgg_" + data.Type;
        AnimalBabyBehaviour egg = copy.GetComponent<AnimalBabyBehaviour>()!;
        egg.SetPrincessData(data);
        PrincessLooks.Prepare(data.Type);
        eggPrincesses.Add(egg);
        egg.OnPrincessDestroy = gone => eggPrincesses.Remove(gone);
        PrincessDataManager.Instance.SavePrincessPosition(data.Type, position);
        RoomBase.Instance.ExtendRoom(true);
        return egg;
    }

    private bool SpawnExistingEgg(PrincessType type)
    {
        PrincessDataManager household = PrincessDataManager.Instance;
        if (!princessEggPrefab.IsAlive || !household.PrincessExists(type, PrincessLifeType.Egg)) return false;
        Vector3 position = GetEggSpawnPosition();
        if (household.TryGetSavedPrincessPosition(type, out Vector3 saved))
        {
            float depth = Math.Clamp(saved.Z, eggPositions!.MinZ, eggPositions.MaxZ);
            position = RoomBase.OnFloor(saved.X, depth);
        }
        if (!FindEggPrincessByType(type).IsAlive) InstantiateEggPrincess(household.GetPrincessData(type)!, position);
        return true;
    }

    /// <summary>The first free place, or the middle if there is none.</summary>
    public Vector3 GetEggSpawnPosition()
    {
        float depth = Chance.Range(eggPositions!.MinZ, eggPositions.MaxZ);
        return RoomBase.OnFloor(eggPositions.PositionsX.FirstOrDefault(IsEggSpaceEmpty), depth);
    }

    private bool IsEggSpaceEmpty(float x) => !RoomBase.Instance.IsBeforePreview(x) && !IsEggAround(x, EGG_GAP) && RoomBase.Instance.giftsManager.OrNone?.FindGiftDepth(x) is null;

    /// <summary>An egg lies nearer than this, or will as soon as the room has those back who live here.</summary>
    public bool IsEggAround(float x, float distance) =>
        PrincessDataManager.Instance.IsPrincessPositionOccupied(x, eggs, distance) || LockedNewborns.Exists(egg => egg.IsAlive && MathF.Abs(egg.Position.X - x) < distance);

    /// <summary>Whoever stood here would hide an egg, or be hidden by it.</summary>
    private bool IsAtEgg(float x)
    {
        const float EGG_WIDTH = 1.3f;
        foreach (AnimalBabyBehaviour egg in eggPrincesses)
            if (MathF.Abs(egg.Position.X - x) < EGG_WIDTH) return true;
        foreach (LockedEggController egg in LockedNewborns)
            if (egg.IsAlive && MathF.Abs(egg.Position.X - x) < EGG_WIDTH) return true;
        return false;
    }

    /// <summary>The same place, or the nearest one where no egg lies.</summary>
    private float BesideEggs(float x)
    {
        const float STEP = 0.25f, FURTHEST = 6;
        RoomBase room = RoomBase.Instance;
        for (float way = 0; way <= FURTHEST; way += STEP)
        {
            if (x + way <= room.RoomWidthRightWithoutExt && !IsAtEgg(x + way)) return x + way;
            if (x - way >= -room.RoomWidthLeftWithoutExt && !IsAtEgg(x - way)) return x - way;
        }
        return x;
    }

    /// <summary>Eggs have come into the room after those who live here.</summary>
    public void StepAsideFromEggs()
    {
        foreach (PrincessBehaviour princess in princesses)
            if (princess.IsIdling && IsAtEgg(princess.Position.X)) princess.Position = OnFreeFloor(princess.Position);
    }

    /// <summary>From where to where eggs lie, the room's middle included.</summary>
    public (float Min, float Max) GetEggPrincessMinMax()
    {
        (float min, float max) = (0, 0);
        foreach (AnimalBabyBehaviour egg in eggPrincesses) (min, max) = (MathF.Min(min, egg.eggCenterTransform.WorldPosition.X), MathF.Max(max, egg.eggCenterTransform.WorldPosition.X));
        return (min, max);
    }

    public void ToggleEggPrincesses(bool active)
    {
        foreach (AnimalBabyBehaviour egg in eggPrincesses) egg.Object.Active = active;
        foreach (LockedEggController egg in LockedNewborns) egg.Object.Active = active;
    }

    /// <summary>Off, things that are dragged find whoever stands behind the eggs.</summary>
    public void SetPrincessEggCollidersActive(bool isActive)
    {
        foreach (AnimalBabyBehaviour egg in eggPrincesses) egg.CircleCollider.Enabled = isActive;
    }
}
