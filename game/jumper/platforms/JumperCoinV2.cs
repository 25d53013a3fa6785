/// <summary>Turns about its upright axis.</summary>
public sealed class JumperCoinV2 : Component
{
    /// <summary>
    /// Radians per second, so a full turn takes about 1.6 seconds.
    /// </summary>
    private const float SPIN = 4;

    private Transform coinTransform = null!;

    public override void OnCreated() => coinTransform = Transform;
    /// <summary>
    /// The width swings between 1 and -1; negative values show the mirrored back.
    /// </summary>
    public override void OnFrame() => coinTransform.LocalScale = new Vector3(MathF.Sin(SPIN * Clock.GameTime), 1, 1);
}
