/// <summary>
/// A ball to drag and throw. Princesses who see it fly run after it and kick it, and whoever is put on it hops about.
/// </summary>
public sealed class ToyBall : PlainToy
{
    private const float INTEREST_TIME = 5, FOLLOW_SPEED = 20, EDGE = 128, FRONT = -6, BACK = 1;
    private const float HOP_TIME = 0.62f, HEIGHT = 0.55f, FALL_TIME = 0.35f;
    /// <summary>How flat it gets on the floor, and for which part of a hop.</summary>
    private const float SQUASH = 0.16f, FLOOR_SHARE = 0.3f;
    /// <summary>How fast it must be to be heard, and from when on it is as loud as it gets.</summary>
    private const float QUIET_SPEED = 1, LOUD_SPEED = 7;
    private const float HOP_VOLUME = 0.4f;
    /// <summary>Caught between two princesses, it rattles faster than this: that is one bump.</summary>
    private const float RATTLE_TIME = 0.15f;

    /// <summary>It is too small to hide anybody.</summary>
    public override float HidingWidth => 0;

    public Body3 rb = null!;
    public SphereCollider sphereCollider = null!;
    /// <summary>The part that hops, held at its foot, with the seat on it.</summary>
    public Transform bouncing = null!;
    /// <summary>The part that rolls, held in its middle.</summary>
    public Transform rolling = null!;
    /// <summary>How hard a princess kicks it.</summary>
    public float impulse = 2;
    public float maxThrowVelocity = 12;
    /// <summary>One of them is heard whenever it meets something.</summary>
    public List<AudioClip> bounces = [];

    private KamoTouch? finger;
    private float interestTimer, time, bounce;
    private double lastHeard;

    /// <summary>It is dragged, not the room.</summary>
    public override bool CameraMovementAllowed => false;

    private bool IsUsed => state is EquippableMapObjectState.Equipping or EquippableMapObjectState.Equipped;

    public override void OnCreated()
    {
        base.OnCreated();
        bounce = sphereCollider.bounce;
    }

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        if (IsUsed) return;
        finger = touch;
        rb.usesGravity = false;
        sphereCollider.bounce = 0;
        interestTimer = INTEREST_TIME;
        LetPrincessesSee(Transform);
    }

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        DisableDragging();
    }

    private void DisableDragging()
    {
        if (finger is null) return;
        finger = null;
        float speed = rb.Velocity.Length();
        if (speed > maxThrowVelocity) rb.Velocity *= maxThrowVelocity / speed;
        rb.usesGravity = true;
        sphereCollider.bounce = bounce;
    }

    /// <summary>Whoever is put on it in the air lands on the floor with it.</summary>
    protected override void BeginEquip(PrincessBehaviour princess)
    {
        DisableDragging();
        (Vector3 home, Vector3 high) = (rolling.LocalPosition, rolling.WorldPosition);
        (rb.Velocity, Position) = (default, RoomBase.OnFloor(Position));
        rolling.WorldPosition = high;
        Tween.LocalPosition(rolling, home, FALL_TIME).With(Ease.InQuad);
        base.BeginEquip(princess);
    }

    private static void LetPrincessesSee(Transform? ball)
    {
        if (RoomBase.Current is not { IsDestroyed: false } room) return;
        foreach (PrincessBehaviour princess in room.PrincessesManager.Princesses) princess.Ball = ball;
    }

    public override void OnFixedStep()
    {
        base.OnFixedStep();
        // lying on the floor, it would be pushed away by whoever is held over it
        rb.isKinematic = IsUsed || finger is null && Hover is { Hovering: true } && Position.Y < RoomBase.GetYFromZ(Position.Z) + 0.1f;
        if (finger is not null)
        {
            Vector3 way = finger.Pos - Position - sphereCollider.Center;
            rb.Velocity = FOLLOW_SPEED * new Vector3(way.X, way.Y, 0);
        }
        else if (Position.Z is < FRONT or > BACK) Position = Position with { Z = Math.Clamp(Position.Z, FRONT, BACK) };
    }

    public override void OnContactBegun(Contact contact)
    {
        if (finger is not null || IsUsed) return;
        // nobody sits down on it by herself: it would never be free to be thrown
        if (interestTimer > 0 && contact.Other.Object.GetComponent<PrincessBehaviour>() is { } princess)
        {
            princess.PrincessCollision();
            rb.AddForce(impulse * (contact.Normal + Vector3.UnitY / 2), ForceKind.Impulse);
        }
        // as fast as it leaves what it met: it may also roll over it
        Bounce(MathHelper.Remap(MathF.Abs(Vector3.Dot(rb.Velocity, contact.Normal)), QUIET_SPEED, LOUD_SPEED, 0, 1));
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (finger is { Active: false }) DisableDragging();
        if (finger is not null) RoomBase.Current.OrNone?.CameraMovement.ScrollAtEdge(finger, EDGE);
        else if (interestTimer > 0 && (interestTimer -= Clock.FrameTime) <= 0) LetPrincessesSee(null);
        if (!IsUsed) rolling.LocalAngles -= new Vector3(0, 0, rb.Velocity.X * Clock.FrameTime / sphereCollider.Radius * (180 / MathF.PI));
        Hop();
    }

    private void Bounce(float volume)
    {
        if (volume <= 0 || Clock.ExactGameTime - lastHeard < RATTLE_TIME) return;
        lastHeard = Clock.ExactGameTime;
        SoundController.Instance.OrNone?.PlayAudioClip(Chance.Pick(bounces), MathF.Min(volume, 1), true, Position.X);
    }

    private void Hop()
    {
        bool isHopping = state == EquippableMapObjectState.Equipped;
        if (!isHopping && time == 0) return;
        time += Clock.FrameTime / HOP_TIME;
        if (time >= 1)
        {
            time = isHopping ? time % 1 : 0; // it ends on the floor
            Bounce(HOP_VOLUME);
        }
        float onFloor = MathF.Min(time / FLOOR_SHARE, 1), inAir = MathF.Max((time - FLOOR_SHARE) / (1 - FLOOR_SHARE), 0);
        float flat = SQUASH * MathF.Sin(MathF.PI * onFloor);
        bouncing.LocalScale = new Vector3(1 + flat, 1 - flat, 1);
        bouncing.LocalPosition = new Vector3(0, 4 * HEIGHT * inAir * (1 - inAir), 0);
    }
}
