/// <summary>Lets its object swell and shrink again.</summary>
public sealed class LerpScale : BaseLerp
{
    /// <summary>The most by which a random size differs.</summary>
    private const float RANDOM = 0.2f;

    public float pulsateSpeed = 5, scaleIncrease = 0.05f;

    private Vector3 startScale, endScale;

    public override void OnCreated()
    {
        startScale = Transform.LocalScale;
        endScale = startScale + new Vector3(scaleIncrease);
    }

    public override void OnDisabled() => Transform.LocalScale = Vector3.One;

    public override void OnFrame()
    {
        if (lerpState == LerpState.Neutral || !HasWaited()) return;
        if (lerpState == LerpState.Delay) StartRandomScaleLerp();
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
}
