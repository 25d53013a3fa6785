/// <summary>The way to the ranch. Each of its two locks falls when the princess to whom it belongs has grown up.</summary>
public sealed class HorseRanchDoor : LockedPassage
{
    private const float MAP_EXTEND_POSITION = 40, UNLOCK_TIME = 2.983f;

    public HorseRanchDoorSo horseRanchDoorData = null!;
    public SkeletonRenderer skeletonAnimation = null!;

    private SpineAnimationsController animationController = null!;

    protected override Scenes Destination => Scenes.HorseRanch;

    public override void Init()
    {
        base.Init();
        // Base.Init has to come first: it finds out which princesses have grown up and fills in
        // the lock states that are asked for from here on.
        animationController = new SpineAnimationsController(skeletonAnimation.Skeleton);
        if (IsLockOpen(0)) animationController.Loop(horseRanchDoorData.FlowerOff);
        if (IsLockOpen(1)) animationController.Loop(horseRanchDoorData.SwanOff);
        animationController.Loop(IsBothLocksUnlocked ? horseRanchDoorData.ActiveIdle : horseRanchDoorData.LockedIdle);
        // One open lock is enough to extend the room, even while the door itself still shows
        // LockedIdle.
        if (IsAnyLocksUnlocked) RoomBase.Instance.CreatePermanentExtension(MAP_EXTEND_POSITION);
    }

    /// <summary>
    /// She moves house rather than visiting for an activity, so TakeAlong is used: it marks her as
    /// the one who changes rooms and leaves the music alone.
    /// </summary>
    protected override void GoThrough(PrincessType traveller) => TakeAlong(traveller, ActivityEntryType.FromMainRoom);

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        // An open door at rest does not answer a tap. While a spell is running it still clicks,
        // even if the second lock has just fallen: both locks then count as open, but IsOpening is
        // true until KeySpell is done.
        if (force || IsBothLocksUnlocked && !IsOpening) return;
        MainRoomToysSounds.HorseRanchDoorClick.PlayAt(Position.X);
        // Only the sound is played during a spell, as the clips below would cut into those of
        // OpenLock.
        if (IsOpening) return;
        animationController.PlayAnimation(horseRanchDoorData.LockedClick, loop: false);
        animationController.AddToPlaySequence(horseRanchDoorData.LockedIdle, loop: true);
    }

    // ---- opening a lock

    /// <summary>She has just hatched: if a lock is hers, she comes and opens it.</summary>
    public void HandleDoorRecheck(PrincessBehaviour princess) => LetOpen(princess);

    /// <summary>
    /// Lock 0 is the flower and lock 1 the swan, here as in Init and OpenLock.
    /// </summary>
    protected override PrincessType GetKeeper(int which) => which == 0 ? horseRanchDoorData.FirstLockPrincessType : horseRanchDoorData.SecondLockPrincessType;

    protected override IEnumerator<Wait> OpenLock(int which)
    {
        HorseRanchDoorSo door = horseRanchDoorData;
        animationController.PlayAnimation(which == 0 ? door.FlowerUnlock : door.SwanUnlock, loop: false);
        animationController.AddToPlaySequence(which == 0 ? door.FlowerOff : door.SwanOff, loop: true);
        yield return Wait.Seconds(UNLOCK_TIME);
        (which == 0 ? MainRoomToysSounds.HorseRanchDoorUnlock : MainRoomToysSounds.HorseRanchDoorActivate).Play();
        // LetOpen marks the lock as open before it calls this routine, so the one falling now is
        // already counted. With the swan gone earlier, the flower's turn gets past here and wakes
        // the door; the first of two locks stops here and the door stays in its locked idle.
        if (!IsBothLocksUnlocked) yield break;
        InteractionSounds.GiftAppear.Play();
        // Nobody waits for this clip: the routine ends at once, and KeySpell puts the key away
        // while the door comes to life.
        animationController.PlayAnimation(door.Activate, loop: false);
        animationController.AddToPlaySequence(door.ActiveIdle, loop: true);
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
    public required AniTrackRef SwanUnlock { get; init; }
    public required AniTrackRef SwanOff { get; init; }
    public required AniTrackRef FlowerUnlock { get; init; }
    public required AniTrackRef FlowerOff { get; init; }
}
