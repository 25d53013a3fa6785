/// <summary>Waits to be picked up. A magnet draws it to her.</summary>
public class RunnerSingleCollectible : RunnerCollectible
{
    private const string PULSATE_ANIMATION_NAME = "Pulsate", NO_ANIMATION_NAME = "None";
    /// <summary>
    /// The pull runs at 8 units a second for the first second of following, then at 8 * 4 = 32.
    /// </summary>
    private const float MAGNET_ON_SPEED = 8, MAGNET_SPEED_UP_MODIFIER = 4, MAGNET_ACTIVATION_DISTANCE = 10, SLOW_TIME = 1;

    public CollectibleType type;
    public int collectibleLength = 1, collectibleRewardAmount = 1;
    public Animator animator = null!;
    public SpriteRenderer collectibleSpriteRenderer = null!;
    /// <summary>Its looks while princesses can be won, and afterwards.</summary>
    public List<Sprite> storyUnlockSprites = [], endlessSprites = [];

    /// <summary>
    /// Taken straight from a template's root, not from a copy, so whoever receives it from
    /// GetCollectible holds the template's own component.
    /// </summary>
    private RunnerSingleCollectible? rareCollectible;
    private bool isNamed, isMagnetOn, isFollowingPlayer, hasReceivedPlayerPositionData;
    private Vector3 currentPlayerPosition;
    private float accumulatedTimeMagnetIsOn;

    public CollectibleType Type => type;
    public int CollectibleLength => collectibleLength;
    /// <summary>It can be picked up.</summary>
    public bool IsActive { get; set; } = true;
    public bool IsMagnetOn { get => isMagnetOn; set => isMagnetOn = value; }
    /// <summary>The power it gives, if it is one.</summary>
    public virtual PowerUpType PowerUp => PowerUpType.None;

    public override void OnEnabled() => SetAnimation(true);

    public override void OnFixedStep()
    {
        // While DisableAfterXDistance is null, as SetData leaves it, this comparison is false and
        // the collectible stays whatever its position.
        if (Position.X < DisableAfterXDistance)
        {
            isFollowingPlayer = false;
            Object.Active = false;
            return;
        }
        // HandleMagnet's position serves one fixed step. When no new one came, a follower asks for
        // her position itself, so the chase goes on after the calls stop.
        if (isFollowingPlayer && !hasReceivedPlayerPositionData) currentPlayerPosition = RunnerCharacterMovement.Instance.GetCurrentPlayerPosition();
        hasReceivedPlayerPositionData = false;
        // Following latches: once within 10 units it lasts until LetGo or the limit above ends it,
        // even if she gets further away.
        if (isMagnetOn && !isFollowingPlayer && Vector3.Distance(Position, currentPlayerPosition) < MAGNET_ACTIVATION_DISTANCE) isFollowingPlayer = true;
    }

    public override void OnFrame()
    {
        if (!isFollowingPlayer) return;
        accumulatedTimeMagnetIsOn += Clock.FrameTime;
        float speed = MAGNET_ON_SPEED * (accumulatedTimeMagnetIsOn > SLOW_TIME ? MAGNET_SPEED_UP_MODIFIER : 1), step = speed * Clock.FrameTime;
        Vector3 way = currentPlayerPosition - Position;
        float left = way.Length();
        // The last step lands exactly on her instead of overshooting. It also covers a distance of
        // zero, which would otherwise be a divisor.
        Position = left <= step ? currentPlayerPosition : Position + way * (step / left);
    }

    public override void OnTriggerEntered(Collider2 other)
    {
        if (!IsActive || other.Tag != RunnerSingleObstacle.PLAYER_TAG_NAME) return;
        LetGo();
        // Cleared before the controller is told, so another trigger during that call is turned
        // away by the check above.
        IsActive = false;
        RunnerController.Instance.HandleCollectibleCollision(this, collectibleRewardAmount);
        Object.Active = false;
    }

    public override void Initialize()
    {
        rareCollectible = null;
        isNamed = false;
    }

    public override int GetTotalLength() => collectibleLength;

    /// <summary>Itself, or the rare thing that takes its place.</summary>
    public override RunnerSingleCollectible? GetCollectible()
    {
        // Calls alternate: the first gives the collectible, the second null to end the group, a
        // third would give it again. Initialize makes the next call a first one.
        isNamed = !isNamed;
        return isNamed ? rareCollectible.OrNone ?? this : null;
    }

    public void TrySpawnRareCollectible(IReadOnlyList<Template> rares, float odds, Draw draw)
    {
        // Call it after Initialize, which clears the choice, and before GetCollectible. With no
        // rares nothing is drawn; a failed draw leaves the earlier choice as it is.
        if (rares.Count > 0 && odds > draw.Share) rareCollectible = rares[draw.Range(0, rares.Count)].Root.GetComponent<RunnerSingleCollectible>();
    }

    /// <summary>It lies there as new.</summary>
    public void SetData(bool isEndless, Draw draw)
    {
        LetGo();
        IsActive = true;
        DisableAfterXDistance = null;
        List<Sprite> looks = isEndless ? endlessSprites : storyUnlockSprites;
        // An empty list keeps the present sprite and uses up no draw.
        if (looks.Count > 0) collectibleSpriteRenderer.sprite = looks[draw.Range(0, looks.Count)];
    }

    public Sprite? GetCurrentSprite() => collectibleSpriteRenderer.sprite;
    public void SetAnimation(bool pulsates) => animator.Play(pulsates ? PULSATE_ANIMATION_NAME : NO_ANIMATION_NAME);

    public void HandleMagnet(Vector3 playerPosition)
    {
        currentPlayerPosition = playerPosition;
        hasReceivedPlayerPositionData = isMagnetOn = true;
    }

    private void LetGo()
    {
        isMagnetOn = isFollowingPlayer = false;
        accumulatedTimeMagnetIsOn = 0;
    }
}
