/// <summary>A ball of the pit. If it strays, it comes back.</summary>
public sealed class BallPitBall : Component
{
    private const float RETURN_TIME = 3, RETURN_DISTANCE = 2;
    /// <summary>Where it falls in again, seen from the pit's middle.</summary>
    private const float ASIDE = 0.3f, ABOVE = 1, BEHIND = 0.75f;

    public Body3 rb = null!;
    /// <summary>The middle of the pit.</summary>
    public Transform pit = null!;
    public SpriteRenderer mr = null!;
    /// <summary>It gets one of these colours.</summary>
    public List<Sprite> mats = [];

    private float returnTimer = RETURN_TIME;

    /// <summary>Balls and the walls that hold them are among themselves: nobody stumbles over them.</summary>
    public override void OnCreated() => Responses.Set(BallPitLayer.BallPit, CreatureLayer.Creature, Response.Ignore);

    public override void OnStarted() => mr.sprite = Chance.Pick(mats);

    public void Throw(Vector3 velocity) => rb.AddForce(velocity, ForceKind.VelocityChange);

    public override void OnFrame()
    {
        if (Vector3.DistanceSquared(Position, pit.WorldPosition) <= RETURN_DISTANCE * RETURN_DISTANCE || (returnTimer -= Clock.FrameTime) > 0) return;
        returnTimer = RETURN_TIME;
        rb.Velocity = default;
        Position = pit.WorldPosition + new Vector3(Chance.Range(-ASIDE, ASIDE), ABOVE, BEHIND);
    }
}

[ObjectLayers]
public enum BallPitLayer { BallPit = 7 }
