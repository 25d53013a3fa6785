/// <summary>Flies about with whoever sits on it, bobbing, and is home again when she gets off.</summary>
public sealed class ToyFlyingCarpet : RovingToy
{
    public SpineAni rideCarpetEasyAnim = null!, rideCarpetHardAnim = null!;

    private Vector3 spawnedToyInitialLocation;
    /// <summary>
    /// Easy rides left before a wild one. It starts at 1, so the first ride is easy and the second
    /// wild.
    /// </summary>
    private int playsTillSpecialAnim = 1;

    public override void Init()
    {
        base.Init();
        spawnedToyInitialLocation = Position;
    }

    protected override void TakePose()
    {
        bool isWild = playsTillSpecialAnim < 1;
        // A wild ride draws 2 or 3 and takes off 1, so one or two easy rides follow it.
        playsTillSpecialAnim = isWild ? Chance.Range(2, 4) - 1 : playsTillSpecialAnim - 1;
        poses = [isWild ? rideCarpetHardAnim : rideCarpetEasyAnim];
        base.TakePose();
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        UpdateAction(resetTimer: false);
    }

    protected override void UpdateAction(bool resetTimer)
    {
        base.UpdateAction(resetTimer);
        Show.Play(MainRoomToysSounds.FlyingCarpet_DirectionChange);
    }

    protected override void SetOut(WalkingState way)
    {
        base.SetOut(way);
        LookAhead(way == WalkingState.Right);
    }

    private void LookAhead(bool isRight)
    {
        // Looks for the ride under the easy pose's index even when the wild one was chosen, so
        // both need the same index to be mirrored. An empty track is passed over.
        if (princess!.skeletonAnimation.Tracks[rideCarpetEasyAnim.Ind] is { } ride) ride.IsMirrored = isRight;
    }

    protected override void EquipedUpdate()
    {
        // Read before the base class moves the carpet, because the way home is reckoned from here
        // and replaces that move.
        float before = Position.X, home = spawnedToyInitialLocation.X;
        base.EquipedUpdate();
        // Time left times speed is the way it can still make. At speed 2 with 3 seconds left, it
        // turns home once it is 6 or more away.
        bool isTimeToLand = MathF.Abs(before - home) >= (timeInToy - equipedTimer) * walkingSpeed;
        if (state != EquippableMapObjectState.Equipped || !isTimeToLand) return;
        // One step at most, and no further than home, so it does not swing past it.
        Position = Position with { X = before + Math.Clamp(home - before, -walkingSpeed * Clock.FIXED_STEP, walkingSpeed * Clock.FIXED_STEP) };
        if (before != home) LookAhead(before < home);
    }

    protected override void Rest()
    {
        base.Rest();
        Position = spawnedToyInitialLocation;
    }
}
