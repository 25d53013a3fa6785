/// <summary>Lets its object swell and shrink again, or grow along a curve.</summary>
public sealed class LerpScale : BaseLerp
{
    /// <summary>The most by which a random size differs.</summary>
    private const float RANDOM = 0.2f;

    public float pulsateSpeed = 5, scaleIncrease = 0.05f;
    public AnimationCurves curve;
    /// <summary>Runs of the curve in a second.</summary>
    public float animationSpeed = 2;
    /// <summary>What the curve's 1 adds to the size.</summary>
    public float amplitude = 1;
    /// <summary>Seconds in which it glides to a size of its own.</summary>
    public float customSpeed = 0.2f;
    /// <summary>The curve has come to its end.</summary>
    [Data] public Signal OnComplete { get; private set; } = new();

    private Vector3 startScale, endScale, velocity;
    private CurveRun run;
    private float lastScale;
    private bool isComplete;

    public override void OnCreated()
    {
        startScale = Transform.LocalScale;
        endScale = startScale + new Vector3(scaleIncrease);
    }

    public override void OnEnabled()
    {
        (run, lastScale, isComplete) = (default, 0, false);
        if (lerpState is LerpState.ScaleToCurve or LerpState.LoopToCurve) delayTimer = 0;
        if (lerpState == LerpState.ScaleToCurve) Transform.LocalScale = Vector3.Zero;
    }

    public override void OnDisabled() => Transform.LocalScale = Vector3.One;

    public override void OnFrame()
    {
        if (lerpState == LerpState.Neutral || !HasWaited()) return;
        if (lerpState == LerpState.Delay) StartRandomScaleLerp();
        else if (lerpState == LerpState.CustomScale) Glide();
        else if (lerpState >= LerpState.ScaleToCurve) FollowCurve();
        else if (!Step(pulsateSpeed, out float way, out bool isRoundOver)) EndLerp();
        else
        {
            Transform.LocalScale = Vector3.Lerp(startScale, endScale, way);
            if (isRoundOver && lerpState == LerpState.Random) endScale = (startScale + new Vector3(scaleIncrease)) * Chance.Range(-RANDOM, RANDOM);
        }
    }

    public void StartRandomScaleLerp() => (lerpState, lerpTimer) = (LerpState.Random, defaultTimer);

    /// <summary>Comes out of nothing after a while.</summary>
    public void StartLerp(float delay)
    {
        Transform.LocalScale = Vector3.Zero;
        (delayTime, delayTimer, lerpTimer, lerpState) = (delay, 0, defaultTimer, LerpState.Delay);
    }

    /// <param name="_pulsateCount">How often; 0 for ever.</param>
    public void StartCustomLerp(LerpState _lerpState, float _pulsateSpeed, int _pulsateCount, float _scaleIncrease, float _delay)
    {
        (lerpState, pulsateSpeed, lerpCount, scaleIncrease, delayTime, delayTimer) = (_lerpState, _pulsateSpeed, _pulsateCount, _scaleIncrease, _delay, 0);
        endScale = startScale + new Vector3(_scaleIncrease);
    }

    /// <summary>Glides from one size to another and stays there.</summary>
    public void StartCustomlerp(Vector3 start, Vector3 end, float delay)
    {
        (startScale, endScale, delayTime, velocity, lerpState) = (start, end, delay, Vector3.Zero, LerpState.CustomScale);
        Transform.LocalScale = start;
    }

    private void Glide()
    {
        Transform.LocalScale = Smooth.Follow(Transform.LocalScale, endScale, ref velocity, customSpeed);
        if (Transform.LocalScale == endScale) EndLerp();
    }

    /// <summary>The curve's size comes on top of what others make of the object's size.</summary>
    private void FollowCurve()
    {
        float scale = run.Step(curve, animationSpeed) * amplitude;
        Transform.LocalScale += new Vector3(scale - lastScale);
        lastScale = scale;
        if (!run.IsOver) return;
        if (lerpState == LerpState.LoopToCurve) run.Restart();
        else if (!isComplete)
        {
            isComplete = true;
            OnComplete.Raise();
        }
    }
}
