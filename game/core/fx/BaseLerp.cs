/// <summary>Moves one thing of its object there and back, a number of times or for ever.</summary>
public abstract class BaseLerp : Component
{
    /// <summary>There and back.</summary>
    private const float PING_PONG = 2;

    public LerpState lerpState;
    /// <summary>How often; 0 for ever.</summary>
    public int lerpCount = 1;
    public float defaultTimer = -0.01f, lerpDuration = 1, delayTime;

    protected float lerpTimer, delayTimer;
    protected int lerpCounter;

    public virtual void StartLerp() => (lerpState, lerpTimer) = (LerpState.Lerp, defaultTimer);
    public virtual void EndLerp() => (lerpState, lerpTimer, lerpCounter) = (LerpState.Neutral, defaultTimer, 0);

    /// <param name="speed">How many ways it goes in a second.</param>
    /// <param name="way">0 at the start, 1 at the far end.</param>
    /// <param name="isRoundOver">It came back in this step.</param>
    /// <returns>False once it went as often as it should.</returns>
    protected bool Step(float speed, out float way, out bool isRoundOver)
    {
        lerpTimer += Clock.FrameTime * speed;
        isRoundOver = lerpTimer > lerpDuration * PING_PONG;
        if (isRoundOver)
        {
            lerpTimer = defaultTimer;
            lerpCounter++;
        }
        float round = lerpTimer - PING_PONG * MathF.Floor(lerpTimer / PING_PONG);
        way = 1 - MathF.Abs(round - 1);
        return lerpCount == 0 || lerpCounter < lerpCount;
    }

    /// <returns>True once it has waited long enough.</returns>
    protected bool HasWaited()
    {
        if (delayTimer < delayTime) delayTimer += Clock.FrameTime;
        return delayTimer >= delayTime;
    }
}
