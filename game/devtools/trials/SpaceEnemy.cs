/// <summary>Flies to the left in waves, until it is hit.</summary>
public sealed class SpaceEnemy : Component
{
    /// <summary>To the left of all that can be seen.</summary>
    private const float GONE = -18;

    public float moveSpeed = 3, yFreq = 2, yAmplitude = 1.5f;

    private float startY, timer;

    public override void OnCreated() => startY = Position.Y;

    public override void OnFrame()
    {
        timer += Clock.FrameTime;
        Position = new Vector3(Position.X - Clock.FrameTime * moveSpeed, startY + yAmplitude * MathF.Sin(timer * yFreq) - yAmplitude / 2, Position.Z);
        if (Position.X < GONE) Object.Destroy();
    }

    public override void OnTriggerEntered(Collider2 other)
    {
        if (other.Tag == "Projectile") Object.Destroy();
    }
}
