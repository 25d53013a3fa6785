/// <summary>Flies straight on.</summary>
public sealed class SpaceProjectile : Component
{
    private const float LIFETIME = 12;

    public float moveSpeed = 2;

    /// <summary>
    /// The end is set at birth, hit or not: at the default speed it comes after 24 units.
    /// </summary>
    public override void OnCreated() => Object.Destroy(LIFETIME);

    public override void OnFrame() => Position += Vector3.Transform(Vector3.UnitX, Transform.WorldRotation) * (Clock.FrameTime * moveSpeed);
}
