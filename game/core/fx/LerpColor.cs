/// <summary>Flashes a picture in another colour.</summary>
public sealed class LerpColor : BaseLerp
{
    /// <summary>
    /// Ways in a second: at 5, with a lerpDuration of 1, there and back takes about 0.4 seconds.
    /// </summary>
    public float lerpSpeed = 5;
    public Color startColor = Color.White, endColor = new(1, 0, 0);
    public Image? image;
    public SpriteRenderer? sprite;

    public override void OnStarted()
    {
        if (lerpState == LerpState.Lerp) StartLerp();
    }

    public override void OnFrame()
    {
        if (lerpState == LerpState.Delay && HasWaited()) StartLerp();
        else if (lerpState == LerpState.Lerp)
        {
            if (Step(lerpSpeed, out float way, out _)) ApplyColor(Color.Lerp(startColor, endColor, way));
            else EndLerp();
        }
    }

    /// <summary>
    /// Calling it again starts the wait anew; until that is over, the picture keeps the colour it
    /// has.
    /// </summary>
    public void StartLerp(float delay) => (delayTime, delayTimer, lerpTimer, lerpState) = (delay, 0, defaultTimer, LerpState.Delay);

    public override void EndLerp()
    {
        // Resets lerpCounter; otherwise the next flash would end at its first step.
        base.EndLerp();
        // The last step drawn may have stopped short of startColor.
        ApplyColor(startColor);
    }

    public void ApplyColor(Color _color)
    {
        if (image.IsAlive) image.Color = _color;
        if (sprite.IsAlive) sprite.color = _color;
    }
}
