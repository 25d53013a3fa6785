/// <summary>Something that hangs and swings like a pendulum.</summary>
public sealed class Swinger : Component
{
    public Transform myPivotTransform = null!;
    /// <summary>How far to either side, in degrees.</summary>
    public float maxAngleDeflection = 5;
    /// <summary>In radians a second.</summary>
    public float speedOfPendulum = 1;
    /// <summary>So that several do not swing in step.</summary>
    public float initialSwingDelay;

    private float time;

    public override void OnStarted() => time = initialSwingDelay;

    public override void OnFrame()
    {
        time += Clock.FrameTime;
        myPivotTransform.LocalAngles = new Vector3(0, 0, maxAngleDeflection * MathF.Sin(time * speedOfPendulum));
    }
}
