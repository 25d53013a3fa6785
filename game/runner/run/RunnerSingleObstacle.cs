/// <summary>
/// Stands in her way in the look of its act. Touched, it ends the run, or breaks if a power protects her. Its picture brings its own shadow.
/// </summary>
public sealed class RunnerSingleObstacle : RunnerObstacle
{
    public const string SHIELD_TAG_NAME = "PowerUpCollider", PLAYER_TAG_NAME = "Player";
    private const float RANDOM_ODDS_TO_SPAWN_ALL_REWARDS = 0.2f, VANISH_TIME = 0.3f, THROW_LEAD = 1.5f, THROW_HEIGHT = 1.6f, THROW_TURN = -40;

    /// <summary>Things to pick up that belong together: over it, behind it.</summary>
    public sealed class RewardGroups
    {
        public List<RunnerSingleCollectible> runnerSingleCollectibles = [];
    }

    /// <summary>How it looks in an act.</summary>
    public sealed class GeneralObstacleData
    {
        public ActType act;
        public List<SingleObstacleData> obstacleSprites = [];
    }

    public sealed class SingleObstacleData
    {
        /// <summary>Only on these pieces of ground; on any without them.</summary>
        public List<string> chunkNames = [];
        public bool flipSpriteX;
        /// <summary>Its skin.</summary>
        public string obstacle = "";
    }

    public ObstacleType type;
    public List<RunnerCollisionDetector> collisions = [];
    /// <summary>Solid tops that carry her.</summary>
    public List<RectCollider> collidersToStandOn = [];
    public List<RewardGroups> rewardGroups = [];
    public SkeletonRenderer mainObstacleSpriteRenderer = null!;
    public List<GeneralObstacleData> obstacleData = [];
    public int obstacleLength = 2;
    public SceneObject disappearPoofParticles = null!;

    private bool isNamed, hasCollided;
    private Vector3 originalSpriteScale, originalSpritePosition;

    public ObstacleType Type => type;
    public int ObstacleLength => obstacleLength;
    /// <summary>Where it stands in its group.</summary>
    public Vector3 PlaceInGroup { get; set; }

    public override void OnCreated()
    {
        originalSpriteScale = mainObstacleSpriteRenderer.Transform.LocalScale;
        originalSpritePosition = mainObstacleSpriteRenderer.Transform.LocalPosition;
        string[] tags = type is ObstacleType.SmallSquareObstacle or ObstacleType.PoolObstacle ? [SHIELD_TAG_NAME, PLAYER_TAG_NAME] : [PLAYER_TAG_NAME];
        foreach (RunnerCollisionDetector detector in collisions)
        {
            detector.CollisionTags = tags;
            detector.OnCollisionEvent += HandleTouch;
        }
    }

    public override void OnFixedStep()
    {
        if (Position.X < DisableAfterXDistance) Object.Active = false;
    }

    public override void Initialize() => isNamed = false;
    public override int GetTotalLength() => obstacleLength;
    public override RunnerSingleObstacle? GetObstacle() => isNamed ? null : (isNamed = true, this).Item2;

    /// <summary>It stands there as new.</summary>
    /// <param name="chunkName">The piece of ground under it.</param>
    public void SetData(ActType runnerAct, string? chunkName, Draw draw)
    {
        hasCollided = false;
        disappearPoofParticles.Active = false;
        Tween.CancelAll(mainObstacleSpriteRenderer);
        mainObstacleSpriteRenderer.Transform.LocalScale = originalSpriteScale;
        mainObstacleSpriteRenderer.Transform.LocalPosition = originalSpritePosition;
        mainObstacleSpriteRenderer.Transform.LocalAngles = default;
        foreach (RectCollider top in collidersToStandOn) top.Enabled = true;
        if (LooksIn(runnerAct) is not { } looks)
        {
            Object.Active = false;
            return;
        }
        if (looks.obstacleSprites.Count == 0) return;
        SingleObstacleData look = looks.obstacleSprites[draw.Range(0, looks.obstacleSprites.Count)];
        foreach (SingleObstacleData each in looks.obstacleSprites)
            if (chunkName is not null && each.chunkNames.Contains(chunkName)) look = each;
        mainObstacleSpriteRenderer.Wear(mainObstacleSpriteRenderer.data.FindSkin(look.obstacle));
        if (look.flipSpriteX) mainObstacleSpriteRenderer.Transform.LocalScale = originalSpriteScale with { X = -originalSpriteScale.X };
    }

    private GeneralObstacleData? LooksIn(ActType act)
    {
        foreach (GeneralObstacleData each in obstacleData)
            if (each.act == act) return each;
        return null;
    }

    /// <summary>What can be earned on it this time: one group, now and then all.</summary>
    public void GetSingleCollectibleRewards(Draw draw, List<RunnerSingleCollectible> found)
    {
        found.Clear();
        if (rewardGroups.Count == 0) return;
        if (draw.Share >= RANDOM_ODDS_TO_SPAWN_ALL_REWARDS) found.AddRange(rewardGroups[draw.Range(0, rewardGroups.Count)].runnerSingleCollectibles);
        else
            foreach (RewardGroups group in rewardGroups) found.AddRange(group.runnerSingleCollectibles);
    }

    /// <summary>It is gone before she comes.</summary>
    public void GiveWay()
    {
        if (hasCollided) return;
        hasCollided = true;
        Disappear();
    }

    public void Disappear()
    {
        Tween.Scale(mainObstacleSpriteRenderer.Transform, 0, VANISH_TIME).With(Ease.InExpo);
        disappearPoofParticles.Active = true;
        foreach (RectCollider top in collidersToStandOn) top.Enabled = false;
    }

    public void PlayImpact() => (type switch
    {
        ObstacleType.SmallSquareObstacle => MinigameSounds.RunnerObstacleImpact,
        ObstacleType.PoolObstacle => MinigameSounds.RunnerObstacleFallWater,
        _ => MinigameSounds.RunnerObstacleFall,
    }).Play();

    private void HandleTouch()
    {
        if (hasCollided) return;
        hasCollided = true;
        bool isProtected = RunnerController.Instance.IsInvulnerable;
        RunnerController.Instance.HandleObstacleCollision(this);
        if (type == ObstacleType.PoolObstacle && !isProtected) return; // she lies in it
        PlayImpact();
        Disappear();
        if (isProtected) FlyAhead();
    }

    /// <summary>Who is protected throws it out of her way: she does not run through it.</summary>
    private void FlyAhead()
    {
        Transform picture = mainObstacleSpriteRenderer.Transform;
        Tween.LocalX(picture, originalSpritePosition.X + RunnerController.Instance.GameSpeed * VANISH_TIME + THROW_LEAD, VANISH_TIME).With(Ease.OutQuad);
        Tween.LocalY(picture, originalSpritePosition.Y + THROW_HEIGHT, VANISH_TIME).With(Ease.OutQuad);
        Tween.Turn(picture, THROW_TURN, VANISH_TIME);
    }
}
