/// <summary>The chained chest in which the portal waits. Two princesses open its locks once they have grown up; then a tap opens it.</summary>
public sealed class PortalBox : UnlockableItem
{
    /// <summary>What moves by itself on the chest.</summary>
    public enum BoxTrack { FireLock = 0, RoseLock = 1, Main = 2 }

    private const float JUMP_HEIGHT = 1, JUMP_TIME = 0.4f, JUMP_COOLDOWN = 1, KEY_OFFSET = -15, LEAP_HEIGHT = 8, LEAP_TIME = 0.6f, FALL_TIME = 0.7f, UNLOCK_TIME = 2.983f;

    public SkeletonRenderer figure = null!;
    /// <summary>In the order of the tracks.</summary>
    public List<BoxAnimationList> animations = [];
    /// <summary>It opens in the air.</summary>
    public ClipReference openAnim = null!;
    public SkeletonRenderer fireLock = null!, roseLock = null!;
    public ClipReference lockFallsAnim = null!;
    /// <summary>Tells whose key is missing.</summary>
    public NewItemNotification newItemNotification = null!;
    public KeySpell keySpell = null!;
    /// <summary>Where a princess stands, seen from her lock.</summary>
    public Vector3 keeperOffset = new(-2, 0, -1.8f);
    public Template starFxPrefab = null!;
    public PortalData portalData = null!;
    public float minTimeBetweenIdle = 2.5f, maxTimeBetweenIdle = 6;

    private bool isFirstUnlocked, isSecondUnlocked, isOpening;
    private float jumpCooldown, idlePause, restingHeight;
    private TrackEntry? idle;
    private SpineAnimationsController? animationController;

    public bool IsUnlocked => isFirstUnlocked && isSecondUnlocked;
    /// <summary>Whoever has opened its last lock still stands in front of it.</summary>
    public override bool ComesFirst => IsUnlocked;
    /// <summary>It stirs by itself just now.</summary>
    public bool IsPlayingIdle => idle is { IsDone: false };
    /// <summary>It has leapt up, out of sight.</summary>
    public Action? OnBoxOpen { get; set; }

    public void Init(bool _isFirstUnlocked, bool _isSecondUnlocked)
    {
        (isFirstUnlocked, isSecondUnlocked) = (_isFirstUnlocked, _isSecondUnlocked);
        Object.Active = true;
        if (animationController is not null) ShowLocks();
    }

    public override void OnStarted()
    {
        animationController = new SpineAnimationsController(figure.Skeleton);
        restingHeight = figure.Transform.LocalPosition.Y;
        ShowLocks();
    }

    private void ShowLocks()
    {
        ShowLock(BoxTrack.FireLock, fireLock, isFirstUnlocked);
        ShowLock(BoxTrack.RoseLock, roseLock, isSecondUnlocked);
        PlayIdle();
    }

    private void ShowLock(BoxTrack track, SkeletonRenderer padlock, bool isUnlocked)
    {
        padlock.Object.Active = !isUnlocked;
        if (isUnlocked) animationController!.PlayAnimation(animations[(int)track].UnchainedAnim, (int)track, loop: true);
    }

    private void PlayIdle()
    {
        BoxAnimationList main = animations[(int)BoxTrack.Main];
        idle = animationController!.PlayAnimation(IsUnlocked ? main.UnchainedAnim : main.IdleAnim!, (int)BoxTrack.Main, loop: false);
        idlePause = Chance.Range(minTimeBetweenIdle, maxTimeBetweenIdle);
    }

    public override void OnFrame()
    {
        CheckForTouchEnd();
        jumpCooldown -= Clock.FrameTime;
        if (!isOpening && !IsPlayingIdle && (idlePause -= Clock.FrameTime) <= 0) PlayIdle();
    }

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        if (force || isOpening || keySpell.IsInProgress) return;
        if (IsUnlocked)
        {
            Open();
            return;
        }
        InteractionSounds.BoxRattle.Play();
        if (newItemNotification.State != NotificationState.Enabled && KeySpell.KeyOf(isFirstUnlocked ? portalData.UnlockAfterPrincess2 : portalData.UnlockAfterPrincess1) is { } key)
            newItemNotification.Show(ButtonNotificationType.Key, key, KEY_OFFSET);
        if (jumpCooldown > 0 || IsPlayingIdle) return;
        jumpCooldown = JUMP_COOLDOWN;
        Tween.LocalY(figure.Transform, restingHeight + JUMP_HEIGHT, JUMP_TIME).With(Ease.InOutQuint).PingPong(2);
    }

    // ---- its locks

    /// <summary>She has grown up, and comes to open the lock that is hers.</summary>
    public void UnlockLock(bool isFirst, PrincessBehaviour princess)
    {
        if (isFirst ? isFirstUnlocked : isSecondUnlocked) return;
        newItemNotification.Hide(instant: false);
        (BoxTrack track, SkeletonRenderer padlock) = isFirst ? (BoxTrack.FireLock, fireLock) : (BoxTrack.RoseLock, roseLock);
        Vector3 place = (padlock.Position with { Z = Position.Z }) + keeperOffset;
        keySpell.Open(new LockToOpen(princess, place, () => OpenLock(track, padlock)));
    }

    private IEnumerator<Wait> OpenLock(BoxTrack track, SkeletonRenderer padlock)
    {
        if (track == BoxTrack.FireLock) isFirstUnlocked = true;
        else isSecondUnlocked = true;
        BoxAnimationList animation = animations[(int)track];
        animationController!.PlayAnimation(animation.UnlockAnim!, (int)track, loop: false);
        padlock.Tracks.Play(lockFallsAnim);
        (track == BoxTrack.FireLock ? MainRoomToysSounds.AvatarMachine_UnlockLock1 : MainRoomToysSounds.AvatarMachine_UnlockLock2).PlayAt(padlock.Position.X);
        yield return Wait.Seconds(UNLOCK_TIME);
        padlock.Object.Active = false;
        if (IsUnlocked) InteractionSounds.GiftAppear.Play();
        ShowLocks();
    }

    // ---- it opens

    private void Open()
    {
        isOpening = true;
        AnalyticsWrapper.TryTrackRoomItemUnlocked("main_room", "JumperPortalUnlocked");
        InteractionSounds.BoxOpen.Play();
        animationController!.PlayAnimation(openAnim, (int)BoxTrack.Main, loop: false);
        Tween.LocalY(figure.Transform, restingHeight + LEAP_HEIGHT, LEAP_TIME).With(Ease.InBack).OnComplete(() => OnBoxOpen?.Invoke());
    }

    /// <summary>Comes down again where the portal will stand.</summary>
    public Tween FallTo(Vector3 place)
    {
        Position = Position with { X = place.X, Z = place.Z };
        return Tween.LocalY(figure.Transform, restingHeight, FALL_TIME).With(Ease.InQuart);
    }

    public void PlayFx(Vector3 position) => starFxPrefab.Copy(position, Quaternion.Identity, RoomBase.Instance.GameParent);
}

/// <summary>How the chest, or one of its locks, moves.</summary>
public sealed class BoxAnimationList
{
    public PortalBox.BoxTrack track;
    /// <summary>A lock that is closed has none: it hangs there.</summary>
    public ClipReference? idleAnim, unlockAnim;
    public ClipReference unchainedAnim = null!;

    public ClipReference? IdleAnim => idleAnim;
    public ClipReference? UnlockAnim => unlockAnim;
    public ClipReference UnchainedAnim => unchainedAnim;
}
