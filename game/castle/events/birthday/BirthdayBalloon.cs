/// <summary>A balloon that floats about, sinks to the floor or flies away, and bursts at a touch.</summary>
public sealed class BirthdayBalloon : Touchable
{
    /// <summary>
    /// It is Idle while it rises, then floats, drops or flies out. After floating it drops or flies
    /// out, and both of these end in Exploding.
    /// </summary>
    public enum BalloonState { Idle = 0, FloatingInAir = 1, Dropping = 2, FlyingOut = 3, Exploding = 4 }

    private const float INITIAL_MOVE_DURATION = 2.5f, IDLE_MOVE_DURATION = 7, RANDOM_ROTATION_Z = 6, RANDOM_MIN_MOVE_DURATION = 8, RANDOM_MAX_MOVE_DURATION = 27;
    private const float RANDOM_X_POSITION = 3, MAX_Y_POSITION = 10, DROPPED_ROTATION = 48, STRING_LENGTH = 0.95f;
    private const int FLOAT_TWEEN_LOOP_MAX = 10;

    private static readonly IReadOnlyList<BalloonState> afterRising = [BalloonState.FloatingInAir, BalloonState.FlyingOut, BalloonState.Dropping];
    /// <summary>
    /// Floating is left out, so by itself a balloon floats for one spell only and then goes on
    /// towards its end.
    /// </summary>
    private static readonly IReadOnlyList<BalloonState> afterFloating = [BalloonState.Dropping, BalloonState.FlyingOut];

    public SpriteRenderer balloonRenderer = null!, stringRenderer = null!;
    public Collider2 circleCollider = null!;
    public ParticleSystem confettiEffect = null!;
    [NotData] public CelebrationSoundsController? soundController;

    /// <summary>Made once: twenty balloons change their minds all the time, and it must cost no memory.</summary>
    private readonly BezierPath path = new(new Vector3[4]);
    private readonly Action goOnAfterRising, goOnAfterFloating, goOnOnGround, explode;

    /// <summary>
    /// The first and the last are local to the parent, but groundPosition is in the world, like the
    /// path on which it drops.
    /// </summary>
    private Vector3 initialPosition, groundPosition, stringPosition;
    private float groundOffsetY;
    private Tween move, rotation;

    public BalloonState State { get; private set; }
    public override bool CameraMovementAllowed => false;

    public BirthdayBalloon()
    {
        goOnAfterRising = () => PickRandomState(afterRising);
        goOnAfterFloating = () => PickRandomState(afterFloating);
        (goOnOnGround, explode) = (DropOnGround, Explode);
    }

    public void SetGroundOffsetY(float y) => groundOffsetY = y;
    public void SetSprite(Sprite sprite) => balloonRenderer.sprite = sprite;

    public override void OnCreated()
    {
        // Kept because ShowString moves the string anew each time. Measured from its current
        // place, the shifts would add up.
        stringPosition = stringRenderer.Transform.LocalPosition;
        // The confetti ends the balloon's life: only when it has finished is the object switched
        // off, which leads to OnDisabled.
        confettiEffect.Finished += () => Object.Active = false;
    }

    public override void OnEnabled()
    {
        // The place in the bunch is read afresh from the Transform, which relies on OnDisabled
        // having put the balloon back there.
        initialPosition = Transform.LocalPosition;
        Transform.LocalPosition = initialPosition with { X = 0, Y = 0 }; // at its own depth, or it would change its place among the others as it rises
        Transform.LocalAngles = Vector3.Zero;
        State = BalloonState.Idle;
        balloonRenderer.Enabled = circleCollider.Enabled = true;
        confettiEffect.Object.Active = false;
        ShowString(isHidden: Chance.Happens(0.5f));
        // Each takes its own 1 to 2.5 seconds from the middle of the bunch to its place, and only
        // then picks what to do next.
        move = Tween.LocalPosition(Transform, initialPosition, Chance.Range(1, INITIAL_MOVE_DURATION)).With(Ease.OutSine).OnComplete(goOnAfterRising);
    }

    public override void OnDisabled()
    {
        // The offset holds for one party. The next one that sets none must find 0.
        groundOffsetY = 0;
        StopMoving();
        // It may have ended on the floor or high up, and the next OnEnabled would take that for
        // its place in the bunch.
        Transform.LocalPosition = initialPosition;
    }

    private void StopMoving()
    {
        move.Cancel();
        rotation.Cancel();
    }

    private void ShowString(bool isHidden)
    {
        stringRenderer.Enabled = !isHidden;
        if (isHidden) return;
        float size = Chance.Range(0.7f, 1);
        // A negative width mirrors the string, so that the strings do not all curl the same way.
        stringRenderer.Transform.LocalScale = new Vector3(Chance.Happens(0.5f) ? size : -size, size, 1);
        // A shorter string is moved up to stay at the balloon: size 0.7 shifts it by 0.25, size 1
        // by -0.05.
        stringRenderer.Transform.LocalPosition = stringPosition + new Vector3(0, STRING_LENGTH - size, 0);
    }

    // ---- its life

    private void PickRandomState(IReadOnlyList<BalloonState> states) => ChangeState(Chance.Pick(states));

    public void ChangeState(BalloonState state)
    {
        // The old tweens go first, or two of them would pull at the same Transform. The new state
        // then sets its own.
        StopMoving();
        State = state;
        switch (state)
        {
            case BalloonState.FloatingInAir: FloatInAir(); break;
            case BalloonState.Dropping: Drop(); break;
            case BalloonState.FlyingOut:
                // Goes by world position, up to a height of 10 and at most 3 units sideways, and
                // bursts there after 7 seconds.
                move = Tween.Position(Transform, new Vector3(Position.X + Sideways(), MAX_Y_POSITION, Position.Z), IDLE_MOVE_DURATION).OnComplete(explode);
                break;
            case BalloonState.Exploding: Explode(); break;
        }
    }

    private static float Sideways() => Chance.Range(-RANDOM_X_POSITION, RANDOM_X_POSITION);
    private static float LongTime() => Chance.Range(RANDOM_MIN_MOVE_DURATION, RANDOM_MAX_MOVE_DURATION);

    private void FloatInAir()
    {
        float depth = Transform.LocalPosition.Z, seconds = LongTime();
        // The curve starts and ends at the balloon's place in the bunch, so it can be repeated
        // without a jump. The offset lifts only the two points between: with 3.75 the first lies
        // between 2.8 and 4.2 high.
        path.Bend(initialPosition, new Vector3(Chance.Range(0, 0.6f), Chance.Range(-0.95f, 0.45f) + groundOffsetY, depth),
            new Vector3(Chance.Range(-0.15f, 0.23f), Chance.Range(-1f, 0) + groundOffsetY, depth), initialPosition);
        // Swings to and fro with no end of its own, until StopMoving cancels it at the next change
        // of state.
        rotation = Tween.Angle(Transform, Chance.Range(-RANDOM_ROTATION_Z, RANDOM_ROTATION_Z), seconds).PingPong();
        move = Tween.Along(Transform, path, seconds, isLocal: true).Repeat(Chance.Range(1, FLOAT_TWEEN_LOOP_MAX)).OnComplete(goOnAfterFloating);
    }

    private void Drop()
    {
        ShowString(isHidden: true);
        float depth = Chance.Range(-1.2f, -0.55f) + RoomBase.GetYFromZ(groundOffsetY);
        groundPosition = RoomBase.OnFloor(Position.X + Sideways(), depth);
        rotation = Tween.Turn(Transform, Chance.Range(-DROPPED_ROTATION, DROPPED_ROTATION), IDLE_MOVE_DURATION);
        // With the depth left out of the way, the two middle points keep the balloon's present
        // depth and only the last has that of the floor. Half way through the curve just an eighth
        // of the change in depth is done.
        Vector3 way = (groundPosition - Position) with { Z = 0 }; // it comes forward at the end, or it would hide faces on its way
        path.Bend(Position, Position + way / 3, Position + way * 2 / 3, groundPosition);
        move = Tween.Along(Transform, path, IDLE_MOVE_DURATION).OnComplete(goOnOnGround);
    }

    /// <summary>
    /// The state stays Dropping while it hops about on the floor, so a princess can still burst it.
    /// </summary>
    private void DropOnGround()
    {
        Vector3 ground = groundPosition;
        // Both middle points lie above the floor, so each round lifts it a little and sets it down
        // where it started.
        path.Bend(ground, ground + new Vector3(Chance.Range(0, 0.8f), Chance.Range(0.09f, 0.84f), 0), ground + new Vector3(Chance.Range(-0.9f, 1.4f), Chance.Range(0.16f, 1.3f), 0), ground);
        move = Tween.Along(Transform, path, LongTime()).Repeat(Chance.Range(1, FLOAT_TWEEN_LOOP_MAX)).OnComplete(explode);
    }

    // ---- its end

    public void Explode()
    {
        // Popping a whole bunch also reaches balloons that burst earlier and are switched off.
        // They must not sound again.
        if (!Object.ActiveInHierarchy) return;
        soundController.OrNone?.PlaySound(CelebrationSounds.BalloonPop, Position.X, playRandom: true);
        State = BalloonState.Exploding;
        StopMoving();
        confettiEffect.Object.Active = true;
        confettiEffect.Play();
        // Only the pictures and the collider go at once. The object has to stay active, or the
        // confetti below it would not be seen.
        balloonRenderer.Enabled = stringRenderer.Enabled = circleCollider.Enabled = false;
    }

    public override void OnTouch(KamoTouch touch) => Explode();

    /// <summary>A princess walks into it. While it still rises it passes whoever stands there: a whole bunch would burst unseen.</summary>
    public override void OnTriggerEntered(Collider3 other)
    {
        if (other.Tag == CreatureBehaviourBase.TAG_FILTER && State is not (BalloonState.Idle or BalloonState.Exploding)) Explode();
    }
}
