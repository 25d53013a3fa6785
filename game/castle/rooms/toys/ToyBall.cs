/// <summary>A ball to drag and throw. Princesses who see it fly run after it and kick it.</summary>
public sealed class ToyBall : UnlockableItem
{
    private const float INTEREST_TIME = 5, FOLLOW_SPEED = 20, EDGE = 128, FRONT = -6, BACK = 1;
    /// <summary>How fast it must be to be heard, and from when on it is as loud as it gets.</summary>
    private const float QUIET_SPEED = 1, LOUD_SPEED = 7;
    /// <summary>Caught between two princesses, it rattles faster than this: that is one bump.</summary>
    private const float RATTLE_TIME = 0.15f;

    /// <summary>It is too small to hide anybody.</summary>
    public override float HidingWidth => 0;

    public Body3 rb = null!;
    public SphereCollider sphereCollider = null!;
    /// <summary>The part that rolls, held in its middle.</summary>
    public Transform rolling = null!;
    /// <summary>How hard a princess kicks it.</summary>
    public float impulse = 2;
    public float maxThrowVelocity = 12;
    /// <summary>One of them is heard whenever it meets something.</summary>
    public List<AudioClip> bounces = [];

    private float interestTimer, bounce;
    private double lastHeard;

    /// <summary>It is dragged, not the room.</summary>
    public override bool CameraMovementAllowed => false;

    public override void OnCreated()
    {
        base.OnCreated();
        bounce = sphereCollider.bounce;
    }

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        rb.usesGravity = false;
        sphereCollider.bounce = 0;
        interestTimer = INTEREST_TIME;
        LetPrincessesSee(Transform);
    }

    /// <summary>It flies, but not too fast.</summary>
    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        float speed = rb.Velocity.Length();
        if (speed > maxThrowVelocity) rb.Velocity *= maxThrowVelocity / speed;
        rb.usesGravity = true;
        sphereCollider.bounce = bounce;
    }

    private static void LetPrincessesSee(Transform? ball)
    {
        if (RoomBase.Current is not { IsDestroyed: false } room) return;
        foreach (PrincessBehaviour princess in room.PrincessesManager.Princesses) princess.Ball = ball;
    }

    public override void OnFixedStep()
    {
        if (activeTouch is { } finger)
        {
            Vector3 way = finger.Pos - Position - sphereCollider.Center;
            rb.Velocity = FOLLOW_SPEED * new Vector3(way.X, way.Y, 0);
        }
        else if (Position.Z is < FRONT or > BACK) Position = Position with { Z = Math.Clamp(Position.Z, FRONT, BACK) };
    }

    public override void OnContactBegun(Contact contact)
    {
        if (activeTouch is not null) return;
        if (contact.Other.Object.GetComponent<PrincessBehaviour>() is { } princess)
        {
            princess.PrincessCollision();
            if (interestTimer > 0) rb.AddForce(impulse * (contact.Normal + Vector3.UnitY / 2), ForceKind.Impulse);
        }
        // as fast as it leaves what it met: it may also roll over it
        Bounce(MathHelper.Remap(MathF.Abs(Vector3.Dot(rb.Velocity, contact.Normal)), QUIET_SPEED, LOUD_SPEED, 0, 1));
    }

    public override void OnFrame()
    {
        if (activeTouch is { Active: false }) OnTouchEnd(force: false);
        if (activeTouch is { } finger) RoomBase.Current.OrNone?.CameraMovement.ScrollAtEdge(finger, EDGE);
        else if (interestTimer > 0 && (interestTimer -= Clock.FrameTime) <= 0) LetPrincessesSee(null);
        rolling.LocalAngles -= new Vector3(0, 0, rb.Velocity.X * Clock.FrameTime / sphereCollider.Radius * (180 / MathF.PI));
    }

    private void Bounce(float volume)
    {
        if (volume <= 0 || Clock.ExactGameTime - lastHeard < RATTLE_TIME) return;
        lastHeard = Clock.ExactGameTime;
        SoundController.Instance.OrNone?.PlayAudioClip(Chance.Pick(bounces), MathF.Min(volume, 1), true, Position.X);
    }
}
