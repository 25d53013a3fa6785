/// <summary>Puts obstacles, powers and things to pick up on her way, and the chest and the portal at its end.</summary>
public sealed class RunnerLevelGenerator : GenericComponentSingleton<RunnerLevelGenerator>
{
    private const float SPAWN_FREQUENCY = 0.03f, DISABLE_ITEMS_X_OFFSET = 20;
    private const int MIN_COLLECTIBLE_X_LOCATION = 10, MIN_OBSTACLE_X_LOCATION = 40, MIN_POWERUP_X_LOCATION = 30, INITIAL_SPAWN_LENGTH = 30,
        STOP_ITEM_SPAWN_AFTER_DISTANCE_OFFSET = 80, END_CHEST_OFFSET = 36, END_PORTAL_OFFSET = 46, POWERUP_LEVEL_END_SPAWN_CUTOFF = 100, COPIES = 4;

    public RunnerController runnerController = null!;
    public RunnerCharacterMovement runnerCharacterMovement = null!;
    public RunnerChunkGenerator runnerChunkGenerator = null!;
    /// <summary>Parents of what is made. Things lie as high as these do.</summary>
    public Transform obstacleTransformParent = null!, collectibleTransformParent = null!, endChestTransformParent = null!, endPortalTransformParent = null!;
    public int minDistanceBetweenObstacles = 8, maxDistanceBetweenObstacles = 13, minDistanceBetweenCollectibles = 3, minDistanceBetweenPowerUps = 70;

    private readonly List<RunnerSingleObstacle> obstaclePool = [];
    private readonly List<RunnerSingleCollectible> collectiblePool = [];
    private readonly List<RunnerSinglePowerUp> powerUpPool = [];
    /// <summary>
    /// Scratch list that PlaceObstacles hands to each obstacle and reads straight afterwards.
    /// </summary>
    private readonly List<RunnerSingleCollectible> rewards = [];
    private SceneObject chest = null!, portal = null!;
    private Draw draw = null!;
    private SpawnData tables = null!;
    /// <summary>
    /// canSpawnCollectible is false while a due obstacle waits for the last group of collectibles
    /// to end.
    /// </summary>
    private bool isPrincessRewardsUnlocked, canSpawnCollectible;
    /// <summary>
    /// A kind may come once x is beyond its next value. The min values hold back only its first
    /// appearance and are set to 0 after that.
    /// </summary>
    private int nextObstacleDistance, nextCollectibleDistance, nextPowerUpDistance, minObstacleSpawnXLocation, minCollectibleSpawnXLocation, minPowerUpSpawnXLocation;
    /// <summary>
    /// totalItemSpawnDistance counts from 0 in the game loop, while spawnXLocation has already
    /// reached 29 in Initialize, so the two stay 29 apart.
    /// </summary>
    private int maximumItemSpawnDistance, currentLevelDistance, totalItemSpawnDistance, spawnXLocation, lastObstacleLength;
    private float accumulatedDeltaTimePassed;

    public IReadOnlyList<RunnerSingleObstacle> ObstaclePool => obstaclePool;
    public IReadOnlyList<RunnerSingleCollectible> CollectiblePool => collectiblePool;
    public IReadOnlyList<RunnerSinglePowerUp> PowerUpPool => powerUpPool;
    public SceneObject? SpawnedRunnerLevelFinishedChest { get; private set; }
    public SceneObject? SpawnedRunnerLevelFinishedPortal { get; private set; }

    /// <param name="isPrincessRewardsUnlocked">All princesses are won: things look different.</param>
    public void Initialize(bool isPrincessRewardsUnlocked)
    {
        this.isPrincessRewardsUnlocked = isPrincessRewardsUnlocked;
        draw = new Draw();
        // Comes from the controller, which must have chosen the level by now; Prepare and every
        // draw use it.
        tables = runnerController.CurrentSpawnData;
        canSpawnCollectible = true;
        minPowerUpSpawnXLocation = MIN_POWERUP_X_LOCATION;
        nextObstacleDistance = minObstacleSpawnXLocation = MIN_OBSTACLE_X_LOCATION;
        nextCollectibleDistance = minCollectibleSpawnXLocation = MIN_COLLECTIBLE_X_LOCATION;
        // Comes before the first placing, so that this already takes its things from the pools.
        Prepare();
        // Only collectibles can appear in this stretch, from 11 on: powers wait until 31 and
        // obstacles until 41.
        for (int x = 0; x < INITIAL_SPAWN_LENGTH; x++) PlaceAt(spawnXLocation = x);
    }

    /// <summary>Behind the cover there is time to make as many of everything as can be there together; later they only have to be put in their places.</summary>
    private void Prepare()
    {
        // Nothing is switched off between the rounds. Place reuses only inactive things, so each
        // round has to make new copies; switching off earlier would leave fewer than COPIES.
        for (int copy = 0; copy < COPIES; copy++)
        {
            foreach (ObstacleData chosen in tables.ObstaclesData)
            {
                PlaceObstacles(chosen, 0);
                foreach (Template rare in chosen.RunnerRareSingleCollectibles) Place(rare.Root.GetComponent<RunnerSingleCollectible>()!, Vector3.Zero);
            }
            foreach (CollectibleData chosen in tables.CollectibleData) PlaceCollectibles(chosen, 0);
        }
        // Outside the rounds, since powers lie at least minDistanceBetweenPowerUps apart and one
        // placing of each entry will do.
        foreach (PowerUpData chosen in tables.PowerUpData) PlacePowerUp(chosen, 0);
        // Only now does everything become free to be taken by the Place methods.
        foreach (RunnerSingleObstacle obstacle in obstaclePool) obstacle.Object.Active = false;
        foreach (RunnerSingleCollectible collectible in collectiblePool) collectible.Object.Active = false;
        foreach (RunnerSinglePowerUp power in powerUpPool) power.Object.Active = false;
        chest = PrepareEnd(runnerController.RunnerData.RunnerChestTemplate, endChestTransformParent);
        portal = PrepareEnd(runnerController.RunnerData.RunnerPortalTemplate, endPortalTransformParent);
    }

    private static SceneObject PrepareEnd(Template template, Transform parent)
    {
        SceneObject end = template.Copy(parent);
        end.GetComponentInChildren<SkeletonRenderer>()!.Prepare();
        end.Active = false;
        return end;
    }

    /// <summary>
    /// For a level of 300 the controller passes 300 and 270. The first places the chest and bounds
    /// the powers, the second ends the items.
    /// </summary>
    public void UpdateCurrentLevelDistances(int currentLevelDistance, int maximumItemSpawnDistance) =>
        (this.currentLevelDistance, this.maximumItemSpawnDistance) = (currentLevelDistance, maximumItemSpawnDistance);

    /// <summary>Goes on by one world unit at most.</summary>
    public void HandleGameLoopItemSpawning(float deltaTimePassed, float alwaysMovingGOTowardsPositionX)
    {
        // Stays about 80 units ahead of her and rests while it is further on.
        if (alwaysMovingGOTowardsPositionX + STOP_ITEM_SPAWN_AFTER_DISTANCE_OFFSET < spawnXLocation) return;
        accumulatedDeltaTimePassed += deltaTimePassed;
        // At most about 33 units a second, which is more than the 16 she runs with a boost, so the
        // lead is not used up.
        if (accumulatedDeltaTimePassed < SPAWN_FREQUENCY) return;
        accumulatedDeltaTimePassed = 0;
        // Items come first, then an empty stretch, then the end. The sum meets its value exactly
        // once because it grows by one; with a level of 300 and a last obstacle of 4 that is at
        // 304.
        if (totalItemSpawnDistance < maximumItemSpawnDistance) PlaceAt(spawnXLocation);
        else if (totalItemSpawnDistance == currentLevelDistance + lastObstacleLength) PlaceEnd();
        // Both counters go on even where nothing was placed, or the way would stand still at an
        // empty place.
        spawnXLocation++;
        totalItemSpawnDistance++;
    }

    public void UpdateDisableAfterPosition(float alwaysMovingGOPositionX)
    {
        // At x 100 the limit is 80: things go sooner than the ground, which stays for 70 units.
        float behind = alwaysMovingGOPositionX - DISABLE_ITEMS_X_OFFSET;
        ApplyDisableAfterXDistance(obstaclePool, behind);
        ApplyDisableAfterXDistance(powerUpPool, behind);
        ApplyDisableAfterXDistance(collectiblePool, behind);
    }

    public static void ApplyDisableAfterXDistance<T>(List<T> pool, float disableAfterXDistance) where T : IGenericItemSettings
    {
        foreach (T item in pool)
            if (item.IsObjectActiveSelf()) item.DisableAfterXDistance = disableAfterXDistance;
    }

    public void ClearWay(float from, float to)
    {
        // Only the obstacle's own position counts, and the borders are left out; one that begins
        // before the stretch and reaches into it stays.
        foreach (RunnerSingleObstacle obstacle in obstaclePool)
            if (obstacle.Object.Active && obstacle.Position.X > from && obstacle.Position.X < to) obstacle.GiveWay();
    }

    public void HandleMagnet()
    {
        Vector3 princess = runnerCharacterMovement.GetCurrentPlayerPosition();
        foreach (RunnerSingleCollectible collectible in collectiblePool)
            if (collectible.IsActive) collectible.HandleMagnet(princess);
    }

    /// <summary>What already flies to her still arrives.</summary>
    public void DisableMagnet()
    {
        // Inactive ones are included, so that none comes back from the pool with the magnet still
        // on.
        foreach (RunnerSingleCollectible collectible in collectiblePool) collectible.IsMagnetOn = false;
    }

    // ---- what comes at a place

    private void PlaceAt(int x)
    {
        // An obstacle is due. It is either put off until the last collectibles end or placed now.
        if (nextObstacleDistance < x && minObstacleSpawnXLocation < x)
        {
            minObstacleSpawnXLocation = 0;
            // Say an obstacle is due beyond 64, but a group placed at 64 keeps the way until 72.
            // At 65 the obstacle moves to 72 and collectibles are stopped; at 73 it is placed.
            // Without this it would stand in the middle of the group.
            if (canSpawnCollectible && nextObstacleDistance != nextCollectibleDistance)
            {
                nextObstacleDistance = nextCollectibleDistance;
                canSpawnCollectible = false;
                return;
            }
            canSpawnCollectible = true;
            int length = PlaceObstacles(x), gap = draw.Range(minDistanceBetweenObstacles, maxDistanceBetweenObstacles + 1);
            // If nothing is drawn, the gap alone is a small number that x has usually passed, so
            // the obstacle is tried again soon.
            nextObstacleDistance = gap;
            if (length > 0)
            {
                lastObstacleLength = length;
                // An obstacle of length 4 at 50 with a gap of 10 lets the next one come after 64,
                // and collectibles after 54.
                nextObstacleDistance = x + length + gap;
                nextCollectibleDistance = x + length;
            }
        }
        if (nextCollectibleDistance >= x || minCollectibleSpawnXLocation >= x || !canSpawnCollectible) return;
        // Powers are tried before collectibles and take their place. In a level of 300 none comes
        // from 200 on.
        if (nextPowerUpDistance < x && minPowerUpSpawnXLocation < x && x < currentLevelDistance - POWERUP_LEVEL_END_SPAWN_CUTOFF)
        {
            minPowerUpSpawnXLocation = 0;
            int length = PlacePowerUp(x);
            // A power of length 1 at 60 holds the next one back until 131. After an empty draw, 0
            // lets it try again at the next free place.
            nextPowerUpDistance = length > 0 ? x + length + minDistanceBetweenPowerUps : 0;
            if (length > 0)
            {
                // Leaves here so that no collectibles are laid over the power.
                nextCollectibleDistance = x + length;
                return;
            }
        }
        minCollectibleSpawnXLocation = 0;
        int group = PlaceCollectibles(x);
        // A group of length 5 at 50 gives 58. After an empty draw the value is 3, so the next
        // place tries again.
        nextCollectibleDistance = (group > 0 ? x + group : 0) + minDistanceBetweenCollectibles;
    }

    private void PlaceEnd()
    {
        // Both properties stay null until now, although the objects were made long before; that
        // tells others whether the end is there.
        SpawnedRunnerLevelFinishedChest = Put(chest, END_CHEST_OFFSET);
        SpawnedRunnerLevelFinishedPortal = Put(portal, END_PORTAL_OFFSET);

        SceneObject Put(SceneObject end, int offset)
        {
            // With the sum at 304 the chest stands at 340 and the portal at 350; height and depth
            // stay as they were.
            end.Transform.LocalPosition = end.Transform.LocalPosition with { X = totalItemSpawnDistance + offset };
            end.Active = true;
            return end;
        }
    }

    /// <returns>The length of what was placed, 0 for nothing.</returns>
    private int PlaceObstacles(int x) => draw.Weighted(tables.ObstaclesData, tables.ObstacleSpawnWeightingPadding) is { } chosen ? PlaceObstacles(chosen, x) : 0;

    private int PlaceObstacles(ObstacleData chosen, int x)
    {
        RunnerObstacle template = chosen.RunnerObstacle.Root.GetComponent<RunnerObstacle>()!;
        template.Initialize();
        // The parts of a group are placed about its middle: a group of length 6 at 50 has its
        // middle at 53, so it covers 50 to 56.
        Vector3 place = new Vector3(x, obstacleTransformParent.WorldPosition.Y, 0) + template.GetMiddlePoint();
        while (template.GetObstacle() is { } single)
        {
            RunnerSingleObstacle obstacle = Place(single, place);
            obstacle.GetSingleCollectibleRewards(draw, rewards);
            foreach (RunnerSingleCollectible reward in rewards)
            {
                reward.Initialize();
                reward.TrySpawnRareCollectible(chosen.RunnerRareSingleCollectibles, chosen.OddsToSpawnRareCollectible, draw);
                // Zero leaves the reward's own Position as its place.
                Place(reward, Vector3.Zero);
            }
        }
        return template.GetTotalLength();
    }

    private RunnerSingleObstacle Place(RunnerSingleObstacle template, Vector3 place)
    {
        Vector3 offset = template.Transform.LocalPosition;
        RunnerSingleObstacle? obstacle = null;
        foreach (RunnerSingleObstacle old in obstaclePool)
        {
            // The place in the group has to match as well as the type, so a copy serves only the
            // same spot in a group.
            if (old.Object.Active || old.Type != template.Type || old.PlaceInGroup != offset) continue;
            obstacle = old;
            break;
        }
        if (!obstacle.IsAlive)
        {
            obstaclePool.Add(obstacle = template.Object.Copy(obstacleTransformParent).GetComponent<RunnerSingleObstacle>()!);
            // Remembered here, because the copy's own position changes with each use and could not
            // be compared later.
            obstacle.PlaceInGroup = offset;
        }
        obstacle.Object.Active = true;
        obstacle.DisableAfterXDistance = null;
        obstacle.Position = place + offset;
        // Comes after the position is set, because the ground is looked up by it; the name is null
        // where no ground lies.
        obstacle.SetData(runnerController.CurrentAct, runnerChunkGenerator.GetChunkAtAXPositionName(obstacle.Position.X), draw);
        return obstacle;
    }

    private int PlaceCollectibles(int x) => draw.Weighted(tables.CollectibleData, tables.CollectibleSpawnWeightingPadding) is { } chosen ? PlaceCollectibles(chosen, x) : 0;

    private int PlaceCollectibles(CollectibleData chosen, int x)
    {
        RunnerCollectible template = chosen.RunnerCollectible.Root.GetComponent<RunnerCollectible>()!;
        // A group counts on its template which member comes next. Without the reset, a second use
        // would find the count at its end and place nothing.
        template.Initialize();
        Vector3 place = new Vector3(x, collectibleTransformParent.WorldPosition.Y, 0) + template.GetMiddlePoint();
        // One alone is not walked through like a group, since Place asks it for its collectible
        // itself.
        if (template is RunnerSingleCollectible alone) PlaceOne(alone);
        else
            while (template.GetCollectible() is { } single) PlaceOne(single);
        return template.GetTotalLength();

        void PlaceOne(RunnerSingleCollectible single)
        {
            single.Initialize();
            // Comes before Place, which takes whatever GetCollectible then returns.
            single.TrySpawnRareCollectible(chosen.RunnerRareSingleCollectibles, chosen.OddsToSpawnRareCollectible, draw);
            Place(single, place);
        }
    }

    /// <param name="place">Where its group lies; its own place in the group is added.</param>
    private void Place(RunnerSingleCollectible template, Vector3 place)
    {
        // With nothing to give, the spot stays empty, though it still counts in the length of the
        // group.
        if (template.GetCollectible() is not { } wanted) return;
        RunnerSingleCollectible? collectible = null;
        foreach (RunnerSingleCollectible old in collectiblePool)
        {
            // Only the type has to match; unlike an obstacle, a collectible can serve at any spot
            // of any group.
            if (old.Object.Active || old.Type != wanted.Type) continue;
            collectible = old;
            break;
        }
        if (!collectible.IsAlive) collectiblePool.Add(collectible = wanted.Object.Copy(collectibleTransformParent).GetComponent<RunnerSingleCollectible>()!);
        collectible.SetData(isPrincessRewardsUnlocked, draw);
        // The place is the template's even if another collectible was wanted, so a rare one lies
        // where the common one would have been.
        collectible.Position = place + template.Position;
        collectible.Object.Active = true;
    }

    private int PlacePowerUp(int x) => draw.Weighted(tables.PowerUpData, tables.PowerUpSpawnWeightingPadding) is { } chosen ? PlacePowerUp(chosen, x) : 0;

    private int PlacePowerUp(PowerUpData chosen, int x)
    {
        RunnerSinglePowerUp template = chosen.RunnerSinglePowerUp.Root.GetComponent<RunnerSinglePowerUp>()!;
        RunnerSinglePowerUp? power = null;
        foreach (RunnerSinglePowerUp old in powerUpPool)
            if (!old.Object.Active && old.PowerUpType == template.PowerUpType) power = old;
        if (!power.IsAlive) powerUpPool.Add(power = template.Object.Copy(collectibleTransformParent).GetComponent<RunnerSinglePowerUp>()!);
        power.SetData(isEndless: false, draw);
        // Built like the place of a group: start, half the length, and the template's own offset.
        power.Position = new Vector3(x, collectibleTransformParent.WorldPosition.Y, 0) + template.GetMiddlePoint() + template.Transform.LocalPosition;
        power.Object.Active = true;
        return template.GetTotalLength();
    }
}
