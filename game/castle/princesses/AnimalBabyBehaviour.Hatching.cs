using Analytics;

/// <summary>The last tap: a princess steps out.</summary>
public sealed partial class AnimalBabyBehaviour
{
    private const float SHELL_TIME = 2.1f;
    /// <summary>First she pops up out of the lower half of the shell; when she has looked around she steps out and is as tall as the others.</summary>
    private const float SMALL = 0.3f, IN_SHELL = 0.66f, POP_TIME = 0.45f, LOOK_TIME = 1, GROW_TIME = 0.5f;
    /// <summary>Between the far side of the shell and the near one.</summary>
    private const float BEHIND_HER = 0.05f;
    /// <summary>Seconds that belong to her alone; then come coins, then presents and the buttons that lead on.</summary>
    private const float COINS_DELAY = 2, PRESENTS_DELAY = 3;

    private void Hatch()
    {
        LifeType = PrincessLifeType.Adult;
        Household.SetPrincessLifeType(princessType, PrincessLifeType.Adult);
        RoomBase room = RoomBase.Instance;
        room.giftsManager.OrNone?.HoldBack(PRESENTS_DELAY);
        if (!SavedDataHelper.GetBool(MainRoom.GAMES_UNLOCKED_STRING, false)) GiveFirstToys(room);
        SpawnPrincess(room);
        Celebrate(room);
        room.AddHatchReward(eggCenterTransform.WorldPosition, COINS_DELAY);
        room.giftsManager.OrNone?.TryCreateFirstCoinsGift();
        room.TryActivateFoodUI();
        TrackingManager.TrackNewPrincess(princessType, isTrackedAsHatched: true);
        AnalyticsTrackerPersistentData.ResetAdsWatchCountForEgg(princessType);
        Object.Destroy();
    }

    /// <summary>With the first princess of a game come her first toys, and the way to the games.</summary>
    private static void GiveFirstToys(RoomBase room)
    {
        SavedDataHelper.SetBool(MainRoom.GAMES_UNLOCKED_STRING, true);
        room.GiveFirstToys();
    }

    private void SpawnPrincess(RoomBase room)
    {
        PrincessBalancer.Instance.AddNewAvailablePrincess(princessType);
        room.PrincessesManager.SpawnExistingPrincess(princessType, Position, forceSpawn: true);
        if (room.PrincessesManager.FindPrincessByType(princessType) is { } princess)
        {
            princess.Transform.LocalScale = new Vector3(SMALL);
            Tween.Scale(princess.Transform, IN_SHELL, POP_TIME).With(Ease.OutBack);
            Tween.Scale(princess.Transform, 1, GROW_TIME).After(LOOK_TIME).With(Ease.OutBack);
        }
        room.gamesManager.OrNone?.RefreshUnlockedGameCount();
        room.DelayAction(PRESENTS_DELAY, () => room.UiManager.ToggleAllButtons(true));
        room.OnPrincessHatched(princessType);
    }

    private void Celebrate(RoomBase room)
    {
        PrincessSounds.AnimalBirthday.Play();
        MinigameSounds.MinigamePrincessHappy.Play();
        SpawnEffect(fxGlassBurstPrefab, eggCenterTransform.WorldPosition);
        // The shell stays behind for as long as it flies apart.
        animations.PlayAnimation(eggOpening, loop: false);
        eggSpine.Transform.SetParent(room.GameParent);
        eggSpine.Position += new Vector3(0, 0, BEHIND_HER);
        eggSpine.Object.Destroy(SHELL_TIME);
    }
}
