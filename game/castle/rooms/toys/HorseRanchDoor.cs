/// <summary>The way to the ranch. Each of its two locks falls when the princess to whom it belongs has grown up.</summary>
public sealed class HorseRanchDoor : PassageToy
{
    /// <summary>
    /// Times are in seconds. SPELL_TIME and UNLOCK_TIME run one after the other, so the key stays
    /// up for 0.91 + 2.983 = 3.893 seconds before it shrinks. KEY_RISE is added to its resting
    /// height, KEY_SWELL to its full scale of 1.
    /// </summary>
    private const float MAP_EXTEND_POSITION = 40, WALK_SPEED = 7, HATCHING_TIME = 2, SPELL_TIME = 0.91f, UNLOCK_TIME = 2.983f, KEY_TIME = 1, KEY_END_TIME = 0.6f, KEY_RISE = 0.5f, KEY_SWELL = 0.15f;

    public HorseRanchDoorSo horseRanchDoorData = null!;
    public SkeletonRenderer skeletonAnimation = null!;
    public SpriteRenderer keySpriteRenderer = null!;
    public Template keyFxTemplate = null!;
    /// <summary>Before the door, where she opens a lock.</summary>
    public Transform princessMovePosition = null!;

    /// <summary>
    /// Filled by HandleDoorRecheck and emptied by OpenLocks, in order of arrival. Which lock is
    /// meant is settled on entry, so the routine need not ask again.
    /// </summary>
    private readonly Queue<(PrincessBehaviour Princess, bool IsFirst)> waiting = new();
    private SpineAnimationsController animationController = null!;
    /// <summary>
    /// A lock's flag turns true when its princess's turn comes, before she walks, so the flags run
    /// ahead of what the door shows.
    /// </summary>
    private bool isFirstLockUnlocked, isSecondLockUnlocked, unlockSequenceInProgress;
    private float originalKeyY;

    public bool IsBothLocksUnlocked => isFirstLockUnlocked && isSecondLockUnlocked;
    public bool IsAnyLocksUnlocked => isFirstLockUnlocked || isSecondLockUnlocked;
    protected override Scenes Destination => Scenes.HorseRanch;

    public override void Init()
    {
        base.Init();
        animationController = new SpineAnimationsController(skeletonAnimation.Skeleton);
        // The door stores nothing about its locks. Both flags are worked out anew from the
        // princess data, so a lock whose princess is already unlocked is open from the start, with
        // no walk and no key.
        isFirstLockUnlocked = PrincessDataManager.Instance.PrincessExistsAndIsUnlocked(horseRanchDoorData.FirstLockPrincessType);
        isSecondLockUnlocked = PrincessDataManager.Instance.PrincessExistsAndIsUnlocked(horseRanchDoorData.SecondLockPrincessType);
        // Must be read before ShowKey first moves the key, since every later showing starts from
        // this height.
        originalKeyY = keySpriteRenderer.Transform.LocalPosition.Y;
        keySpriteRenderer.Object.Active = false;
        if (isFirstLockUnlocked) animationController.Loop(horseRanchDoorData.FlowerOff);
        if (isSecondLockUnlocked) animationController.Loop(horseRanchDoorData.SwanOff);
        animationController.Loop(IsBothLocksUnlocked ? horseRanchDoorData.ActiveIdle : horseRanchDoorData.LockedIdle);
        // One open lock is enough to extend the room.
        if (IsAnyLocksUnlocked) RoomBase.Instance.CreatePermanentExtension(MAP_EXTEND_POSITION);
    }

    /// <summary>Locked, it takes nobody.</summary>
    public override bool IsFree => IsBothLocksUnlocked && !unlockSequenceInProgress && base.IsFree;

    /// <summary>
    /// IsFree is asked here too, so a caller who did not check it gets false and the base never
    /// starts to seat her.
    /// </summary>
    public override bool EquipToy(PrincessBehaviour princess, bool selfEquipped = false, bool equippedByMovingPrincess = false, bool fixPrincessYPositionInToy = false, bool equippedByDraggingPrincess = false) =>
        IsFree && base.EquipToy(princess, selfEquipped, equippedByMovingPrincess, fixPrincessYPositionInToy, equippedByDraggingPrincess);

    protected override void GoThrough(PrincessType traveller) => TakeAlong(traveller, ActivityEntryType.FromMainRoom);

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        if (force) return;
        SoundController.Instance.OrNone?.PlayMainRoomToySound(MainRoomToysSounds.HorseRanchDoorClick, 1, true, Position.X);
        // While a lock is being opened, the click clip would cut into the clips that OpenLock
        // plays on this same controller.
        if (IsBothLocksUnlocked || unlockSequenceInProgress) return;
        animationController.PlayAnimation(horseRanchDoorData.LockedClick, loop: false);
        animationController.AddToPlaySequence(horseRanchDoorData.LockedIdle, loop: true);
    }

    // ---- opening a lock

    /// <summary>She has just hatched: if a lock is hers, she comes and opens it.</summary>
    public void HandleDoorRecheck(PrincessBehaviour princess)
    {
        // The lock must be hers and still shut. If the first lock is already open and its princess
        // comes again, isFirst is false, and the next line sends her away unless the second lock
        // is hers too and shut.
        bool isFirst = princess.PrincessType == horseRanchDoorData.FirstLockPrincessType && !isFirstLockUnlocked;
        if (!isFirst && (princess.PrincessType != horseRanchDoorData.SecondLockPrincessType || isSecondLockUnlocked)) return;
        waiting.Enqueue((princess, isFirst));
        // A running routine finds her in the queue by itself. A second one beside it would fight
        // over the one key and the camera.
        if (!unlockSequenceInProgress) StartRoutine(OpenLocks());
    }

    /// <summary>One lock after the other, should two princesses hatch at once.</summary>
    private IEnumerator<Wait> OpenLocks()
    {
        // Set before the first wait, so that a princess who hatches within those 2 seconds is only
        // queued and does not start another routine.
        unlockSequenceInProgress = true;
        yield return Wait.Seconds(HATCHING_TIME); // her birth comes first
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
        SetInput(false);
        // The queue is asked again after each lock, so whoever joins meanwhile is served in the
        // same run, without a second hatching wait. With both princesses queued, the first turn
        // leaves one flag true and the second turn both, and only then does the door activate.
        while (waiting.TryDequeue(out (PrincessBehaviour Princess, bool IsFirst) next))
        {
            if (next.IsFirst) isFirstLockUnlocked = true;
            else isSecondLockUnlocked = true;
            // If she is gone by now, only the walk is left out; her lock still opens.
            if (next.Princess.IsAlive) yield return Wait.For(WalkToDoor(next.Princess));
            yield return Wait.For(OpenLock(next.Princess, next.IsFirst));
        }
        SetInput(true);
        unlockSequenceInProgress = false;
    }

    /// <summary>
    /// Takes her out of her own control for the whole scene: component and collider off, body
    /// kinematic so that the tween alone moves her. OpenLock gives all three back at its end.
    /// </summary>
    private IEnumerator<Wait> WalkToDoor(PrincessBehaviour princess)
    {
        princess.SetState(CreatureState.InToy);
        princess.Enabled = false; // her states would lead her elsewhere
        princess.sphereCollider.Enabled = false;
        princess.rigidBody.isKinematic = true;
        princess.ResetTrack(AnimationTrack.Emotion);
        Vector3 goal = princessMovePosition.WorldPosition;
        goal.Y = RoomBase.GetYFromZ(goal.Z);
        princess.PlayWalkingAnimation(new Vector2(goal.X - princess.Position.X, 0));
        // Speed is constant, so 14 units take 2 seconds. The camera gets the same time and arrives
        // together with her.
        float time = Vector3.Distance(princess.Position, goal) / WALK_SPEED;
        CameraMovement camera = RoomBase.Instance.CameraMovement;
        Tween.X(camera.CameraToMove.Transform, camera.ClampX(goal.X), time).With(Ease.InOutSine);
        yield return Wait.For(Tween.Position(princess.Transform, goal, time));
    }

    private IEnumerator<Wait> OpenLock(PrincessBehaviour princess, bool isFirst)
    {
        HorseRanchDoorSo door = horseRanchDoorData;
        // Asked anew because she may have vanished during the walk. The key and the door go on
        // without her.
        if (princess.IsAlive)
        {
            princess.PlayAnimation(princess.AnimationsData.TransitionWandStart.Right, loop: false);
            princess.AddToPlaySequence(princess.AnimationsData.PortalBoxMagicWandRight, loop: false);
            princess.AddToPlaySequence(princess.AnimationsData.TransitionWandEnd.Right, loop: false);
        }
        SoundController sounds = SoundController.Instance!;
        sounds.PlayPrincessSound(PrincessSounds.AnimalHappy);
        ShowKey(isFirst ? door.FirstKeySprite : door.SecondKeySprite);
        yield return Wait.Seconds(SPELL_TIME);
        animationController.PlayAnimation(isFirst ? door.FlowerUnlock : door.SwanUnlock, loop: false);
        animationController.AddToPlaySequence(isFirst ? door.FlowerOff : door.SwanOff, loop: true);
        yield return Wait.Seconds(UNLOCK_TIME);
        sounds.PlayMainRoomToySound(isFirst ? MainRoomToysSounds.HorseRanchDoorUnlock : MainRoomToysSounds.HorseRanchDoorActivate);
        RoomBase.Instance.SpawnStarParticles(keySpriteRenderer.Position);
        // OpenLocks has already set this lock's flag, so this holds for whichever lock is opened
        // last, the first or the second.
        if (IsBothLocksUnlocked)
        {
            sounds.PlayInteractionSound(InteractionSounds.GiftAppear);
            animationController.PlayAnimation(door.Activate, loop: false);
            animationController.AddToPlaySequence(door.ActiveIdle, loop: true);
        }
        // Comes before the shrinking, because the swelling begun in ShowKey drives the same scale.
        Tween.CancelAll(keySpriteRenderer);
        yield return Wait.For(Tween.Scale(keySpriteRenderer.Transform, 0, KEY_END_TIME).With(Ease.InBack));
        keySpriteRenderer.Object.Active = false;
        if (!princess.IsAlive) yield break;
        princess.Enabled = princess.sphereCollider.Enabled = true;
        princess.rigidBody.isKinematic = false;
        princess.SetWalkState();
    }

    private void ShowKey(Sprite? sprite)
    {
        Transform key = keySpriteRenderer.Transform;
        keySpriteRenderer.sprite = sprite;
        keySpriteRenderer.Object.Active = true;
        // The last showing was broken off in mid-movement, so height and scale are set back before
        // the new tweens start from them.
        key.LocalPosition = key.LocalPosition with { Y = originalKeyY };
        key.LocalScale = Vector3.Zero;
        // The key grows to 1 in one second, and only when that is done swells towards 1.15 and
        // back, 2 seconds each way, so the two never drive the scale together.
        Tween.Scale(key, 1, KEY_TIME).With(Ease.OutBack).OnComplete(() => Tween.Scale(key, 1 + KEY_SWELL, KEY_TIME * 2).With(Ease.InOutSine).PingPong());
        Tween.LocalY(key, originalKeyY + KEY_RISE, KEY_TIME).With(Ease.InOutSine).PingPong();
        keyFxTemplate.Copy(key.WorldPosition, Quaternion.Identity, Transform);
    }
}

/// <summary>Whose the ranch door's locks are, and how it moves.</summary>
public sealed class HorseRanchDoorSo : Asset
{
    public required PrincessType FirstLockPrincessType { get; init; }
    public required PrincessType SecondLockPrincessType { get; init; }
    public required AniTrackRef ActiveIdle { get; init; }
    public required AniTrackRef LockedIdle { get; init; }
    public required AniTrackRef LockedClick { get; init; }
    public required AniTrackRef Activate { get; init; }
    /// <summary>
    /// The swan clips go with the second lock and the flower clips with the first, in Init as in
    /// OpenLock.
    /// </summary>
    public required AniTrackRef SwanUnlock { get; init; }
    public required AniTrackRef SwanOff { get; init; }
    public required AniTrackRef FlowerUnlock { get; init; }
    public required AniTrackRef FlowerOff { get; init; }

    // As everywhere, a key is named after the princess to whom it belongs.
    public Sprite? FirstKeySprite => KeyOf(FirstLockPrincessType);
    public Sprite? SecondKeySprite => KeyOf(SecondLockPrincessType);

    /// <summary>
    /// The path is built from the enum member's name, so renaming a member also changes which
    /// picture is looked for.
    /// </summary>
    private static Sprite? KeyOf(PrincessType princess) => Assets.Load<Sprite>($"princesses/key/{princess}");
}
