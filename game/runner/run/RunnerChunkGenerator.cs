/// <summary>Lays the ground out ahead of her and takes it away behind her.</summary>
public sealed class RunnerChunkGenerator : GenericComponentSingleton<RunnerChunkGenerator>
{
    /// <summary>
    /// Offsets are world units along x. SPAWN_FREQUENCY is the least time between two spawns, so a
    /// smaller value lays ground faster.
    /// </summary>
    private const float DISABLE_CHUNK_X_OFFSET = 70, SPAWN_FREQUENCY = 0.1f;
    private const int STOP_CHUNK_SPAWN_AFTER_DISTANCE_OFFSET = 80, CHUNK_SPAWN_DISTANCE_AMOUNT = 50, SPARES = 6;

    public RunnerController runnerController = null!;
    public RunnerCharacterMovement runnerCharacterMovement = null!;
    public Transform chunksTransform = null!;

    /// <summary>
    /// Holds the pieces in use and the spare ones. Make only adds to it; an inactive piece is free
    /// for Place to take again.
    /// </summary>
    private readonly List<RunnerChunk> chunkPool = [];
    private RunnerActChunkDataSO currentActChunkData = null!;
    private Draw draw = null!;
    private int spawnXLocation;
    private float accumulatedDeltaTimePassed;

    public IReadOnlyList<RunnerChunk> ChunkPool => chunkPool;

    public override void OnEnabled()
    {
        runnerController.OnRunnerStateChangeAction += FollowState;
        runnerCharacterMovement.OnLevelStartAction += FollowState;
    }

    public override void OnDisabled()
    {
        runnerController.OnRunnerStateChangeAction -= FollowState;
        runnerCharacterMovement.OnLevelStartAction -= FollowState;
    }

    /// <summary>
    /// Needs CurrentLevelChunkData, so the controller calls it only after choosing the level.
    /// </summary>
    public void HandleInitialDataSetup()
    {
        draw = new Draw();
        currentActChunkData = runnerController.CurrentLevelChunkData;
        int width = Place(currentActChunkData.StartingChunk.OrNone ?? Choose(), 0, 0).ChunkSize;
        for (int behind = 0, x = -width; behind < CHUNK_SPAWN_DISTANCE_AMOUNT;)
        {
            int size = Place(Choose(), x, 0).ChunkSize;
            behind += size;
            x -= size;
        }
        // From here spawnXLocation is the first x without ground. With a starting piece 20 wide,
        // pieces are added until that edge is at 70 or beyond.
        spawnXLocation = width;
        while (spawnXLocation < width + CHUNK_SPAWN_DISTANCE_AMOUNT) spawnXLocation += Place(Choose(), spawnXLocation, 0).ChunkSize;
        // These pieces were laid after the last state change, so they have to be told the present
        // state by hand.
        FollowState();
        // Spares come from Make and not from Place, which would find the inactive copy just made
        // and hand it out again, leaving one spare instead of six.
        foreach (ChunkData kind in currentActChunkData.ChunkData)
            for (int i = 0; i < SPARES; i++) Make(kind.RunnerChunk).Object.Active = false;
    }

    /// <summary>Behind the cover there is time for it; later pieces only have to be put in their places.</summary>
    private RunnerChunk Make(Template template)
    {
        RunnerChunk chunk = template.Copy(chunksTransform).GetComponent<RunnerChunk>()!;
        chunkPool.Add(chunk);
        return chunk;
    }

    public void HandleGameLoopChunkSpawning(float deltaTimePassed, float alwaysMovingGOPositionX)
    {
        // Waits while the edge is more than 80 ahead of her: at x 0 an edge at 90 waits, one at 80
        // goes on.
        if (alwaysMovingGOPositionX + STOP_CHUNK_SPAWN_AFTER_DISTANCE_OFFSET < spawnXLocation) return;
        accumulatedDeltaTimePassed += deltaTimePassed;
        if (accumulatedDeltaTimePassed < SPAWN_FREQUENCY) return;
        // Starts again from zero and keeps no remainder, so even a long frame lays one piece at
        // most.
        accumulatedDeltaTimePassed = 0;
        spawnXLocation += Place(Choose(), spawnXLocation, alwaysMovingGOPositionX).ChunkSize;
    }

    public void UpdateDisableAfterPosition(float alwaysMovingGOPositionX)
    {
        foreach (RunnerChunk chunk in chunkPool)
        {
            if (!chunk.Object.Active) continue;
            chunk.CurrentAlwaysMovingGOPositionX = alwaysMovingGOPositionX;
            // At x 100 the limit is 30, so ground stays for 70 units behind her.
            chunk.DisableAfterXDistance = alwaysMovingGOPositionX - DISABLE_CHUNK_X_OFFSET;
        }
    }

    /// <summary>The piece of ground at a place.</summary>
    public string? GetChunkAtAXPositionName(float x)
    {
        // Both borders belong to a piece; where two meet, the one earlier in the pool is named.
        foreach (RunnerChunk chunk in chunkPool)
            if (chunk.Object.Active && chunk.Position.X <= x && chunk.Position.X + chunk.ChunkSize >= x) return chunk.ChunkName;
        return null;
    }

    /// <summary>Nothing drifts before she runs.</summary>
    private void FollowState()
    {
        bool drifts = runnerController.CurrentRunnerState is not (RunnerState.Intro or RunnerState.Paused);
        foreach (RunnerChunk chunk in chunkPool)
            if (chunk.Object.Active) chunk.SetParallax(drifts);
    }

    /// <summary>
    /// Takes for granted that the table yields a piece, since the ground may have no holes.
    /// </summary>
    private Template Choose() => draw.Weighted(currentActChunkData.ChunkData, 0)!.RunnerChunk;

    private RunnerChunk Place(Template template, int x, float movingX)
    {
        string name = template.Root.GetComponent<RunnerChunk>()!.ChunkName;
        RunnerChunk? chunk = null;
        foreach (RunnerChunk old in chunkPool)
        {
            if (old.Object.Active || old.ChunkName != name) continue;
            chunk = old;
            chunk.Object.Active = true;
            // The limit from its last use means nothing at the new place;
            // UpdateDisableAfterPosition gives the next one.
            chunk.DisableAfterXDistance = null;
            chunk.ResetParallax();
            break;
        }
        // No spare of that name was free, so the pool grows by one.
        if (!chunk.IsAlive) chunk = Make(template);
        chunk.Position = new Vector3(x, 0, 0);
        if (runnerController.CurrentRunnerState != RunnerState.Intro) chunk.CurrentAlwaysMovingGOPositionX = movingX;
        return chunk;
    }
}
