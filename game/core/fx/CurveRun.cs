/// <summary>How far something is on its way along a curve.</summary>
public struct CurveRun
{
    private const string CURVES = "ui/Curves";
    /// <summary>Seconds by which what is seen lags behind the curve, so that its corners are round.</summary>
    private const float SMOOTH_TIME = 0.02f;

    private Curve? selected;
    private float time, value, velocity;

    public readonly bool IsOver => time >= 1;
    /// <summary>It has not begun, or has come all the way back.</summary>
    public readonly bool IsAtStart => time <= 0 && value == 0;

    /// <summary>Goes on by a frame.</summary>
    /// <param name="speed">Runs a second.</param>
    /// <param name="isBack">It goes home, in the manner in which it came.</param>
    public float Step(AnimationCurves curve, float speed, bool isBack = false)
    {
        selected ??= Assets.Load<AnimationCurvesAsset>(CURVES)!.GetCurveByType(curve);
        time = Math.Clamp(time + Clock.FrameTime * (isBack ? -speed : speed), 0, 1);
        return value = Smooth.Follow(value, isBack ? 1 - selected.At(1 - time) : selected.At(time), ref velocity, SMOOTH_TIME);
    }

    public void Restart() => time = 0;
}
