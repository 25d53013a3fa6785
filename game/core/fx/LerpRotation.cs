/// <summary>Rocks its object from side to side, or turns it along a curve.</summary>
public sealed class LerpRotation : BaseLerp
{
    public float pulsateSpeed = 5;
    /// <summary>In degrees.</summary>
    public Vector3 startRot, endRot;
    public AnimationCurves curve;
    /// <summary>Runs of the curve in a second.</summary>
    public float animationSpeed = 2;
    /// <summary>The curve has come to its end.</summary>
    [Data] public Signal OnComplete { get; private set; } = new();

    private CurveRun run;

    public override void OnFrame()
    {
        if (lerpState == LerpState.Neutral || !HasWaited()) return;
        if (lerpState >= LerpState.ScaleToCurve) FollowCurve();
        else if (Step(pulsateSpeed, out float way, out _)) Transform.LocalAngles = Vector3.Lerp(startRot, endRot, way);
        else EndLerp();
    }

    public void StartCustomlerp(Vector3 start, Vector3 end, float delay) =>
        (startRot, endRot, delayTime, delayTimer, run, lerpState) = (start, end, delay, 0, default, LerpState.ScaleToCurve);

    private void FollowCurve()
    {
        Transform.LocalAngles = Vector3.Lerp(startRot, endRot, run.Step(curve, animationSpeed));
        if (!run.IsOver) return;
        if (lerpState == LerpState.LoopToCurve) run.Restart();
        else
        {
            EndLerp();
            OnComplete.Raise();
        }
    }
}
