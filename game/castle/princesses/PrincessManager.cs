/// <summary>Owns the princesses of a room: brings in those who live there, moves them, and remembers where they stand.</summary>
public sealed partial class PrincessManager : Component
{
    /// <summary>Seconds after which somebody who is seldom played with makes place for one who lives elsewhere.</summary>
    private const float PRINCESS_AUTO_REPLACEMENT_TIME = 120;
    private const float SPAWN_POS_RIGHT_BOUND_OFFSET = 1, FRONT = -4, BACK = 0, USUAL_DEPTH = -1, FALL = 3;

    /// <summary>Who stands closer to another than this hides her, or is hidden.</summary>
    public const float FREE_WIDTH = 2;
    /// <summary>Who comes into view stands no further from its middle than this share of the way to its edge.</summary>
    public const float SHARE_OF_VIEW = 0.6f;

    public Template princessPrefab = null!;
    /// <summary>How many may live here, whatever the device could show.</summary>
    public int activeMaxPrincessCount = 39;

    private readonly List<PrincessBehaviour> princesses = [];
    private Routine? princessReplacementRoutine, company;
    /// <summary>Counts those who are given a new place because theirs lies outside the room.</summary>
    private int spawnedPrincessOrder = 1;

    public IReadOnlyList<PrincessBehaviour> Princesses => princesses;
    public int SpawnedPrincessCount => princesses.Count;
    public int AllowedPrincessesInRoom => activeMaxPrincessCount;

    public PrincessBehaviour? FindPrincessByType(PrincessType type)
    {
        foreach (PrincessBehaviour princess in princesses)
            if (princess.PrincessType == type) return princess;
        return null;
    }

    /// <summary>How far from a place the next egg lies, or the next face of a princess or horse is or will be when she has arrived.</summary>
    public float GetFreeWidth(float x, CreatureBehaviourBase? except = null)
    {
        if (IsAtEgg(x)) return 0;
        float width = MathF.Min(GetDistance(RoomBase.Instance.GetCreaturesAbleToParticipate(CreatureType.Horse)), GetDistance(princesses));
        foreach (AnimalBabyBehaviour egg in eggPrincesses) width = MathF.Min(width, MathF.Abs(egg.Position.X - x));
        return width;

        float GetDistance(IReadOnlyList<CreatureBehaviourBase> all)
        {
            float nearest = float.MaxValue;
            for (int i = 0; i < all.Count; i++)
                if (!ReferenceEquals(all[i], except)) nearest = MathF.Min(nearest, MathF.Abs(all[i].PlaceToBe + all[i].FaceOffset - x));
            return nearest;
        }
    }

    public int CountAround(float x, float distance, PrincessBehaviour except)
    {
        int count = 0;
        foreach (PrincessBehaviour princess in princesses)
            if (!ReferenceEquals(princess, except) && MathF.Abs(princess.PlaceToBe - x) < distance) count++;
        return count;
    }

    /// <summary>Everybody who belongs to the room comes in.</summary>
    public IEnumerator<Wait> LoadPrincesses()
    {
        ClothSkinsManager.Instance.InitializePrincessesItemSkins(PrincessBalancer.Instance.PrincessesInRoom);
        MakeUpSkinsManager.Instance.InitializePrincessesItemSkins(PrincessBalancer.Instance.PrincessesInRoom);
        foreach (PrincessType type in Enum.GetValues<PrincessType>())
        {
            if (type == PrincessType.None || PrincessDataManager.Instance.GetPrincessRoomID(type) != TempDataManager.Instance.CurrentRoom) continue;
            if (!SpawnExistingEgg(type)) SpawnExistingPrincess(type);
            yield return Wait.Breath;
        }
        spawnedPrincessOrder = 1;
        StopPrincessReplacement();
        princessReplacementRoutine = StartRoutine(ReplacePrincesses());
        company?.Stop();
        company = StartRoutine(KeepCompany());
    }

    // ---- coming

    /// <summary>She comes in where she stood last.</summary>
    public bool SpawnExistingPrincess(PrincessType type, bool forceSpawn = false)
    {
        if (!PrincessDataManager.Instance.TryGetSavedPrincessPosition(type, out Vector3 position)) position = new Vector3(FreePlace(), 0, USUAL_DEPTH);
        return SpawnExistingPrincess(type, OnFreeFloor(position with { Z = Math.Clamp(position.Z, FRONT, BACK) }), forceSpawn);
    }

    public bool SpawnExistingPrincess(PrincessType type, Vector3 position, bool forceSpawn = false)
    {
        if (FindPrincessByType(type).IsAlive || !PrincessDataManager.Instance.PrincessExists(type, PrincessLifeType.Adult)) return false;
        if (!forceSpawn && !CanPrincessBeSpawnedInThisRoom(type)) return false;
        RoomBase room = RoomBase.Instance;
        float left = room.RoomWidthLeftWithoutExt, right = room.RoomWidthRightWithoutExt;
        if (position.X < -left || position.X > right)
            position = position with { X = (left + right) / activeMaxPrincessCount * spawnedPrincessOrder++ - left, Y = position.Y + 1 };
        position.X = Math.Clamp(position.X, -left, right - SPAWN_POS_RIGHT_BOUND_OFFSET);

        SceneObject copy = princessPrefab.Copy(position, Quaternion.Identity, room.GameParent);
        copy.Name = "princess_" + type;
        PrincessBehaviour princess = copy.GetComponent<PrincessBehaviour>()!;
        princess.Init(type);
        AddNewPrincess(princess);
        return true;
    }

    public void AddNewPrincess(PrincessBehaviour princess)
    {
        princesses.Add(princess);
        RoomBase.Instance.shopController.OrNone?.TryNotifyIfCanPurchaseNewEgg();
        RoomBase.Instance.gamesManager.OrNone?.TryShowNotification();
        RoomBase.Instance.itemsDisplay.OrNone?.MatchingMachine.OrNone?.Reconsider();
    }

    public bool CanPrincessBeSpawnedInThisRoom(PrincessType type) => PrincessBalancer.Instance.PrincessCountInRoom == 0 || PrincessBalancer.Instance.IsPrincessInRoom(type);

    /// <summary>Somewhere in view, further out the more are there already.</summary>
    private float FreePlace()
    {
        const float FURTHER = 0.25f;
        const int TRIES = 40;
        RoomBase room = RoomBase.Instance;
        float seen = room.GameCamera.Position.X, near = room.CameraMovement.CameraHalfWidth * SHARE_OF_VIEW, x = seen;
        for (int i = 0; i < TRIES; i++)
        {
            float reach = near + i * FURTHER;
            x = Chance.Range(MathF.Max(seen - reach, -room.RoomWidthLeftWithoutExt), MathF.Min(seen + reach, room.RoomWidthRightWithoutExt));
            if (GetFreeWidth(x) >= FREE_WIDTH) break;
        }
        return x;
    }

    /// <summary>Where the player looks, or beside that if she would hide an egg or somebody else there.</summary>
    private float FreePlaceInView(PrincessBehaviour? newcomer)
    {
        RoomBase room = RoomBase.Instance;
        return FreePlaceNear(room.GameCamera.Position.X, room.CameraMovement.CameraHalfWidth * SHARE_OF_VIEW, newcomer);
    }

    /// <summary>The nearest place where no face hides another, or the one where they are furthest apart.</summary>
    public float FreePlaceNear(float x, float reach, CreatureBehaviourBase? newcomer)
    {
        const float STEP = 0.5f;
        float place = x, widest = -1, face = newcomer.OrNone?.FaceOffset ?? 0;
        for (float way = 0; way <= reach && widest < FREE_WIDTH; way = way > 0 ? -way : STEP - way)
        {
            float width = GetFreeWidth(x + way + face, newcomer);
            if (width > widest) (place, widest) = (x + way, width);
        }
        return place;
    }

    /// <summary>The same place on the floor, beside an egg, before the toys there but behind a present, or behind what stands in the way.</summary>
    private Vector3 OnFreeFloor(Vector3 position)
    {
        const float BEHIND_PRESENT = 0.2f;
        RoomBase room = RoomBase.Instance;
        position.X = BesideEggs(position.X);
        if (room.IsInRestrictedArea(position, out RestricedArea? area) && !area.IsOnlyAppliedToTrash) position.Z = area.ZPos;
        else position.Z = MathF.Min(position.Z, MathF.Max(FRONT, room.GetDepthBeforeToys(position.X)));
        if (room.giftsManager.OrNone?.FindGiftDepth(position.X) is { } present) position.Z = MathF.Max(position.Z, present + BEHIND_PRESENT);
        return RoomBase.OnFloor(position);
    }

    /// <summary>The place where she is dropped into the room.</summary>
    private Vector3 AboveFloor(float x, float depth = USUAL_DEPTH) => OnFreeFloor(new Vector3(x, 0, depth)) + new Vector3(0, FALL, 0);

    // ---- moving

    public void MovePrincessToPos(PrincessBehaviour princess, Vector3 position, bool playParticles, bool soundsEnabled)
    {
        RoomBase room = RoomBase.Instance;
        position.X = Math.Clamp(position.X, -room.RoomWidthLeft, room.RoomWidthRight);
        princess.Position = position;
        princess.SetState(CreatureState.Teleported);
        if (!playParticles) return;
        room.StarFXPrefab.Copy(position, Quaternion.Identity, room.GameParent);
        if (soundsEnabled) InteractionSounds.PrincessTeleported.Play();
    }

    /// <summary>Brings her before the player's eyes and everybody else, wherever she is. Not if something holds her, or if she is still an egg.</summary>
    public bool MovePrincessOnScreen(PrincessType type, bool playParticles)
    {
        PrincessBehaviour? princess = FindPrincessByType(type);
        Vector3 place = AboveFloor(FreePlaceInView(princess), FRONT);
        if (princess.IsAlive)
        {
            if (!princess.CanBeTeleported || princess.State == CreatureState.InPod && !princess.TryForceRemove()) return false;
            MovePrincessToPos(princess, place, playParticles, soundsEnabled: true);
            return true;
        }
        if (!PrincessDataManager.Instance.PrincessExists(type, PrincessLifeType.Adult)) return false;
        SpawnInAvailablePrincess(type, place, playSpawnParticles: true, PrincessType.None);
        return true;
    }

    /// <summary>The player asks for her by name: whatever has her here lets her go.</summary>
    /// <returns>False while she cannot leave yet.</returns>
    public bool CallAway(PrincessType type) => FindPrincessByType(type) is not { } princess || princess.BreakOff();

    /// <summary>Fetches her from another room or out of a bed there.</summary>
    /// <param name="replacedPrincessType">Who goes if the room is full; None for whoever is used least.</param>
    public void SpawnInAvailablePrincess(PrincessType type, Vector3 position, bool playSpawnParticles, PrincessType replacedPrincessType)
    {
        Wake(type);
        if (!SpawnExistingPrincess(type, forceSpawn: true)) return;
        MovePrincessToPos(FindPrincessByType(type)!, position, playSpawnParticles, soundsEnabled: true);
        ReplacePrincessInBalancer(type, replacedPrincessType);
    }

    public static void Wake(PrincessType type)
    {
        if (!BedDataManager.Instance.IsPrincessSleepingAnywhere(type, out BedData? bed, out BedType bedType)) return;
        foreach (BedSeatSaveData seat in bed.Seats)
            if (seat.IsActive && seat.AnimalType == type) (seat.SleepEndTime, seat.IsActive) = (SavedDataHelper.DateToString(PlayerClock.Now), false);
        BedDataManager.Instance.SaveBedData(bedType);
    }

    private void ReplacePrincessInBalancer(PrincessType type, PrincessType replaced)
    {
        PrincessBalancer balancer = PrincessBalancer.Instance;
        bool isReplaced = replaced == PrincessType.None ? balancer.TryReplaceRarelyUsedPrincess(type, out replaced) : balancer.ReplaceSpecificPrincess(type, replaced);
        if (isReplaced) DespawnPrincess(replaced);
        else balancer.TryToAddToRoomPrincesses(type);
    }

    // ---- going

    public bool DespawnPrincess(PrincessType type)
    {
        if (FindPrincessByType(type) is not { } princess) return false;
        if (princess.CanBeTeleported) princess.TryForceRemove();
        princess.Object.Active = false;
        princesses.Remove(princess);
        princess.Object.Destroy();
        ClothSkinsManager.Instance.TryUnloadAllPrincessItemAssets(type);
        MakeUpSkinsManager.Instance.TryUnloadAllPrincessItemAssets(type);
        if (type == PrincessType.avatar) AvatarSkinsManager.Instance.TryUnloadAllPrincessItemAssets(type);
        PrincessSkinsManager.Instance.RemoveCustomSkinFromCache(type);
        return true;
    }

    private IEnumerator<Wait> ReplacePrincesses()
    {
        while (true)
        {
            yield return Wait.Seconds(PRINCESS_AUTO_REPLACEMENT_TIME);
            if (PrincessBalancer.Instance.FindAvailablePrincessNotInRoom() is var newcomer and not PrincessType.None) BringInUnseen(newcomer);
        }
    }

    /// <summary>She comes in the place of somebody out of view. If the player sees all who are left in the castle, she comes beside the view.</summary>
    private void BringInUnseen(PrincessType newcomer)
    {
        RoomBase room = RoomBase.Instance;
        foreach (PrincessType type in PrincessBalancer.Instance.GetSortedByUsagePrincessesInRoom())
        {
            if (FindPrincessByType(type) is not { CanMakePlace: true } princess || room.ObjIsInCameraArea(princess.Object, 1)) continue;
            SpawnInAvailablePrincess(newcomer, AboveFloor(princess.Position.X), playSpawnParticles: false, type);
            return;
        }
        if (room.RoomID != RoomID.Main || PrincessBalancer.Instance.IsRoomFull) return;
        float seen = room.GameCamera.Position.X, beside = room.CameraMovement.CameraHalfWidth + BESIDE_VIEW;
        float x = seen + beside < room.RoomWidthRightWithoutExt ? seen + beside : seen - beside;
        SpawnInAvailablePrincess(newcomer, AboveFloor(x), playSpawnParticles: false, PrincessType.None);
    }

    public void StopPrincessReplacement() => princessReplacementRoutine?.Stop();

    /// <summary>Everybody's place, when the room is left. Who goes along to another room gets hers there.</summary>
    public void SaveAllPrincessPositions()
    {
        foreach (PrincessBehaviour princess in princesses)
            if (princess.PrincessType != TempDataManager.Instance.PrincessSelectedForMovingBetweenRooms) PrincessDataManager.Instance.SavePrincessPosition(princess.PrincessType, princess.Position);
    }

    // ---- making room for an activity

    /// <summary>Sends away who stands between two places, except one.</summary>
    public void RemovePrincessesFromArea(Vector2 noWalkZoneBounds, PrincessType princess, bool instant)
    {
        if (!instant)
        {
            StartRoutine(RemoveOneByOne(noWalkZoneBounds, princess));
            return;
        }
        foreach (PrincessBehaviour each in princesses)
            if (TryTakeOut(each, noWalkZoneBounds, princess)) MovePrincessToPos(each, AboveFloor(0), playParticles: false, soundsEnabled: false);
    }

    private IEnumerator<Wait> RemoveOneByOne(Vector2 noWalkZoneBounds, PrincessType princess)
    {
        const float PAUSE = 0.1f;
        foreach (PrincessBehaviour each in princesses.ToArray())
        {
            // Whoever is smaller than usual is shrinking away already, or has just hatched.
            if (!each.IsAlive || each.Transform.LocalScale != Vector3.One || !TryTakeOut(each, noWalkZoneBounds, princess)) continue;
            GradualMovePrincessToPos(each, AboveFloor(0));
            yield return Wait.Seconds(PAUSE);
        }
    }

    /// <summary>She shrinks away and stands elsewhere, unless a toy or somebody else has got hold of her meanwhile.</summary>
    private void GradualMovePrincessToPos(PrincessBehaviour princess, Vector3 position)
    {
        const float SHRINK_TIME = 0.5f;
        Tween.Scale(princess.Transform, 0, SHRINK_TIME).With(Ease.InOutCubic).OnComplete(() =>
        {
            princess.Transform.LocalScale = Vector3.One;
            if (princess.CanBeTeleported) MovePrincessToPos(princess, position, playParticles: false, soundsEnabled: false);
        });
    }

    private static bool TryTakeOut(PrincessBehaviour princess, Vector2 bounds, PrincessType except)
    {
        if (princess.PrincessType == except || !princess.CanBeTeleported || !InBounds(princess, bounds)) return false;
        if (princess.State == CreatureState.InPod && !princess.TryForceRemove()) return false;
        RoomBase room = RoomBase.Instance;
        room.PrincessDissapearFXPrefab.Copy(princess.Position, Quaternion.Identity, room.GameParent);
        return true;
    }

    public static bool InBounds(PrincessBehaviour princess, Vector2 noWalkZoneBounds) => noWalkZoneBounds.X < princess.Position.X && princess.Position.X < noWalkZoneBounds.Y;

    // ---- all of them

    public void TryInitSkins() => princesses.ForEach(static princess => princess.TryInitSkin());
    public void HideAllPrincessClothesOfType(ClothType type) => princesses.ForEach(princess => princess.HideClothType(type));
    public void RemoveAllMakeUpOfType(MakeUpType type) => princesses.ForEach(princess => princess.RemoveMakeupOfType(type));

    /// <summary>How much litter gathered while the player was away.</summary>
    public int GetTrashCount()
    {
        const double PERIOD = 300;
        int most = princesses.Count switch { 2 => 8, 3 => 10, >= 4 => princesses.Count + 8, _ => 5 };
        int periods = (int)Math.Clamp((PlayerClock.Now - PlayerDataManager.Instance.LastTime).TotalSeconds / PERIOD, 0, most);
        return Math.Min(most, princesses.Count * periods);
    }
}
