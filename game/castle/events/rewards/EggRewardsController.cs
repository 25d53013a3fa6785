/// <summary>Brings princesses who were won: at once as eggs, or locked while stickers are missing.</summary>
public sealed class EggRewardsController : Component
{
    private const float CLEAR_DISTANCE = 4, MOVED_DISTANCE = 3, WALL_DISTANCE = 2, FRONT = -3.3f, BACK = -1.2f;

    private static readonly CreatureStates movableStates = new(CreatureState.Walking, CreatureState.Waiting, CreatureState.Talking);

    public EggRewardsData rewardsData = null!;
    public Template lockedEggTemplate = null!;
    public EggRewardsCollectablesController collectablesController = null!;

    /// <summary>
    /// Set once CreateLockedEgg has sent the camera to a new egg, so that later eggs of the same
    /// Init do not pull it away. BringLockedEgg resets it, so that its egg is shown however many
    /// came before.
    /// </summary>
    private bool isCameraMoving;

    private static PlayerDataManager Player => PlayerDataManager.Instance;
    private static PrincessManager Princesses => RoomBase.Instance.PrincessesManager;

    /// <summary>The room's princesses are there.</summary>
    public void Init()
    {
        foreach ((PrincessType type, LockedEggRewardPrincess reward) in rewardsData.LockedPrincesses)
        {
            if (PrincessDataManager.Instance.PrincessExists(type)) continue;
            // Enough stickers bring her own egg even if IsEggUnlocked is not set; with fewer, only
            // that flag brings the locked one. With 5 required, a count of 5 spawns her, and a
            // count of 3 gives a locked egg or nothing.
            bool hasAll = Player.GetUnlockedStickersCount(type) >= reward.RequiredStickerCount;
            if (!hasAll && !Player.EggRewardPrincessesData[type].IsEggUnlocked) continue;
            Vector3 place = Princesses.GetEggSpawnPosition();
            MakeRoom(place.X);
            if (hasAll) Princesses.SpawnNewPrincess(type, specialSpawn: true, CameraMoveTypesOnSpawn.Animated);
            else CreateLockedEgg(reward, place);
        }
    }

    /// <summary>It was won a moment ago, in this room.</summary>
    public void BringLockedEgg(PrincessType type)
    {
        isCameraMoving = false;
        CreateLockedEgg(rewardsData.LockedPrincesses[type], Princesses.GetEggSpawnPosition());
    }

    /// <summary>Her last sticker was won in this room: the chain falls, and her own egg lies there.</summary>
    public void FreeEgg(PrincessType type)
    {
        // Clears the reward there, so DoesLockedEggExists turns false and the next CreateLockedEgg
        // can claim the bar.
        collectablesController.HideStickerBar();
        if (Princesses.LockedNewborns.Find(egg => egg.princessType == type) is { } locked)
        {
            Princesses.LockedNewborns.Remove(locked);
            locked.Object.Destroy();
        }
        Vector3 place = Princesses.GetEggSpawnPosition();
        MakeRoom(place.X);
        Princesses.SpawnNewPrincess(type, specialSpawn: true, CameraMoveTypesOnSpawn.Animated);
    }

    /// <summary>Whoever stands about there steps aside.</summary>
    private static void MakeRoom(float eggX)
    {
        RoomBase room = RoomBase.Instance;
        foreach (PrincessBehaviour princess in Princesses.Princesses)
        {
            if (!movableStates.Contains(princess.State) || MathF.Abs(princess.Position.X - eggX) >= CLEAR_DISTANCE) continue;
            // The sign of her X picks the side, and the left wall lies at minus RoomWidthLeft.
            // With the egg at 1, a princess at 3 is only 2 away and lands somewhere between 4 and
            // 2 short of the right wall.
            float x = princess.Position.X > 0 ? Chance.Range(eggX + MOVED_DISTANCE, room.RoomWidthRight - WALL_DISTANCE) : Chance.Range(WALL_DISTANCE - room.RoomWidthLeft, eggX - MOVED_DISTANCE);
            float depth = Chance.Range(FRONT, BACK);
            princess.Position = RoomBase.OnFloor(x, depth);
            princess.SetState(CreatureState.Waiting);
        }
    }

    private void CreateLockedEgg(LockedEggRewardPrincess reward, Vector3 place)
    {
        LockedEggController egg = lockedEggTemplate.Copy(place, Quaternion.Identity, RoomBase.Instance.GameParent).GetComponent<LockedEggController>()!;
        egg.SetAnimalType(reward.Type);
        egg.SetStars(reward.RequiredStickerCount);
        egg.SetLockIcon(reward.LockIcon!);
        egg.OnTouched += () => collectablesController.OnEggTouch(reward);
        Princesses.LockedNewborns.Add(egg);
        // The bar serves one princess at a time: the first locked egg claims it, and later ones
        // still answer a touch through OnEggTouch.
        if (!collectablesController.DoesLockedEggExists) collectablesController.Init(reward);
        // Effects and camera move belong to the first appearance only. The flag is set below, so
        // an egg that is made again at a later Init lies there quietly.
        if (Player.EggRewardPrincessesData[reward.Type].IsEggSpawned) return;
        egg.ShowAppearEffects();
        Player.SetEggRewardPrincessSpawned(reward.Type);
        if (!isCameraMoving) RoomBase.Instance.CameraMovement.MoveCameraTo(place.X, clamp: false);
        isCameraMoving = true;
    }
}
