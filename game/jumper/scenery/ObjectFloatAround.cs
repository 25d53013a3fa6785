/// <summary>Floats about its place, as things do in the air.</summary>
public sealed class ObjectFloatAround : Component
{
    private const float WIDEST_TURN = 90;

    public float radiusToFloatAround = 0.3f, scaleMultiplier, speedMultiplier = 0.25f, angleMultiplier;
    public Curve m_animCurve = null!;
    /// <summary>How far it drifts in a second.</summary>
    public Vector2 positionMoveMultiplier;

    /// <summary>
    /// The resting values that all motion is added to. Only startPos changes later, by the drift.
    /// </summary>
    private Vector3 startEuler, startPos, startScale, first, second, third;
    private float transitionDeltaTime, angleStart, angleTarget;

    public override void OnCreated()
    {
        // A random point of the first way, so that objects created together do not move in step.
        transitionDeltaTime = Chance.Value;
        (first, second, third) = (DrawTarget(), DrawTarget(), DrawTarget());
        (startEuler, startPos, startScale) = (Transform.LocalAngles, Transform.LocalPosition, Transform.LocalScale);
    }

    public override void OnFrame()
    {
        // The drift alone does not keep it running: positionMoveMultiplier has an effect only
        // while the radius is not zero.
        if (angleMultiplier == 0 && scaleMultiplier == 0 && radiusToFloatAround == 0)
        {
            Enabled = false;
            return;
        }
        // At a speed of 0.25 one way takes four seconds.
        transitionDeltaTime = Math.Clamp(transitionDeltaTime + Clock.FrameTime * speedMultiplier, 0, 1);
        if (transitionDeltaTime >= 1)
        {
            // The old third point becomes the new first, and the old target angle the new start,
            // so nothing jumps if the curve runs from 0 to 1. Until the first renewal both angles
            // are 0 and it does not turn.
            transitionDeltaTime = 0;
            (first, second, third) = (third, DrawTarget(), DrawTarget());
            (angleStart, angleTarget) = (angleTarget, Chance.Range(-angleMultiplier, angleMultiplier) * WIDEST_TURN);
        }
        float way = Math.Clamp(m_animCurve.At(transitionDeltaTime), 0, 1);
        if (angleMultiplier != 0) Transform.LocalAngles = startEuler with { Z = float.Lerp(angleStart, angleTarget, way) };
        // Half a sine wave over the plain time, not the curve: nothing added at either end, the
        // full scaleMultiplier at 0.5.
        if (scaleMultiplier != 0) Transform.LocalScale = startScale + new Vector3(scaleMultiplier * MathF.Sin(transitionDeltaTime * MathF.PI));
        if (radiusToFloatAround == 0) return;
        startPos += new Vector3(positionMoveMultiplier, 0) * Clock.FrameTime;
        // A quadratic Bézier curve that bends towards the second point without reaching it:
        // halfway it is a quarter first, half second and a quarter third.
        Transform.LocalPosition = startPos + Vector3.Lerp(Vector3.Lerp(first, second, way), Vector3.Lerp(second, third, way), way);
    }

    private Vector3 DrawTarget() => new(Chance.Range(-radiusToFloatAround, radiusToFloatAround), Chance.Range(-radiusToFloatAround, radiusToFloatAround), 0);
}
