/*
 * Animates scale and position through chains of tweens, where the completion callback of one step
 * starts the next. Each component keeps the running step in its animation field, so a single
 * Cancel when it is disabled ends the whole chain. PulseEffect plays three steps and stops,
 * LoopingPulseEffect swings between Grow and Shrink, and BounceUpAnimation alternates hops with a
 * wait. A PulseEffect that starts cancels a LoopingPulseEffect found on the same object, since
 * both write the same scale.
 */
namespace KamoKIDS.Subscription.UI;

/// <summary>Draws the eye to something once: it grows, shrinks and is itself again.</summary>
public sealed class PulseEffect : Component
{
    private const float SMALLEST_DEPTH = 0.01f;

    private Tween animation;
    private Vector3 initialScale;
    private LoopingPulseEffect? loopingPulseEffect;

    public Vector3 maxScaleOffset = new(0.05f, 0.05f, 0), minScaleOffset = new(0.05f, 0.05f, 0);
    public float scaleUpTimer = 0.1f, scaleDownTimer = 0.1f, resetScaleTimer = 0.1f;

    public bool Active => animation.IsRunning;
    public float ScaleUpTimer => scaleUpTimer;
    public float ScaleDownTimer => scaleDownTimer;
    public float ResetScaleTimer => resetScaleTimer;

    public override void OnCreated()
    {
        // Taken once, as the size that every later pulse is measured from and returns to. It has
        // to happen before OnEnabled, which writes initialScale back into the transform.
        initialScale = Transform.LocalScale;
        loopingPulseEffect = GetComponent<LoopingPulseEffect>();
    }

    public override void OnEnabled() => Transform.LocalScale = initialScale;

    public override void OnDisabled()
    {
        animation.Cancel();
        Transform.LocalScale = initialScale;
    }

    public override void OnFrame()
    {
        // A minScaleOffset whose Z is as large as the initial depth would bring Z to 0 or below
        // during the shrink, so the depth is lifted to 0.01 again each frame.
        if (Transform.LocalScale.Z <= 0) Transform.LocalScale = Transform.LocalScale with { Z = SMALLEST_DEPTH };
    }

    public void DoPulseEffect()
    {
        // A pulse that is still running is left to finish, and the new request is dropped.
        if (!IsEffective || Active) return;
        loopingPulseEffect.OrNone?.Cancel();
        // Each step starts in the callback of the one before. With a scale of 1 and the default
        // values it goes to 1.05, then 0.95, then 1, in 0.1 seconds each.
        ScaleTo(initialScale + maxScaleOffset, scaleUpTimer, () =>
            ScaleTo(initialScale - minScaleOffset, scaleDownTimer, () =>
                ScaleTo(initialScale, resetScaleTimer, static () => { })));
    }

    private void ScaleTo(Vector3 size, float seconds, Action next)
    {
        if (Object.ActiveInHierarchy) animation = Tween.Scale(Transform, size, seconds).With(Ease.InOutQuad).OnComplete(next);
    }
}

/// <summary>Draws the eye to something until it is used.</summary>
public sealed class LoopingPulseEffect : Component
{
    private Tween animation;

    public Vector3 maxScaleOffset = new(0.05f, 0.05f, 0), minScaleOffset = new(0.05f, 0.05f, 0), initialScale = Vector3.One;
    public float scaleUpTimer = 0.3f, scaleDownTimer = 0.2f;
    public bool startOnEnable;

    public bool Active => animation.IsRunning;

    public override void OnEnabled()
    {
        Transform.LocalScale = initialScale;
        if (startOnEnable) DoLoopingPulseEffect();
    }

    public override void OnDisabled()
    {
        Cancel();
        Transform.LocalScale = initialScale;
    }

    /// <summary>
    /// Only stores the values. A running tween keeps its old goal, and Grow and Shrink read the new
    /// ones when their next step begins.
    /// </summary>
    public void Setup(Vector3 _maxScaleOffset, Vector3 _minScaleOffset, float _scaleUpTimer, float _scaleDownTimer, Vector3 _initialScale) =>
        (maxScaleOffset, minScaleOffset, scaleUpTimer, scaleDownTimer, initialScale) = (_maxScaleOffset, _minScaleOffset, _scaleUpTimer, _scaleDownTimer, _initialScale);

    public void DoLoopingPulseEffect()
    {
        // Without this an older chain would run on beside the new one, and its handle would be
        // lost once Grow overwrites animation.
        Cancel();
        Grow();
    }

    public void Cancel() => animation.Cancel();

    /// <summary>
    /// Glides back to initialScale, whereas Cancel leaves the scale wherever the loop had brought
    /// it.
    /// </summary>
    public void Stop()
    {
        Cancel();
        animation = Tween.Scale(Transform, initialScale, scaleUpTimer).With(Ease.InOutSine);
    }

    private void Grow()
    {
        // If the component is not effective when a step ends, no further tween is made and the
        // loop ends there.
        if (IsEffective) animation = Tween.Scale(Transform, initialScale + maxScaleOffset, scaleUpTimer).With(Ease.InOutSine).OnComplete(Shrink);
    }

    private void Shrink()
    {
        if (IsEffective) animation = Tween.Scale(Transform, initialScale - minScaleOffset, scaleDownTimer).With(Ease.InOutSine).OnComplete(Grow);
    }
}

/// <summary>Hops now and then.</summary>
public sealed class BounceUpAnimation : Component
{
    private Tween animation;

    public Curve upCurve = new(Ease.OutQuad), downCurve = new(Ease.InQuad);
    public float upTime = 1, downTime = 1, cooldown = 7, initialDelay;
    public Vector2 upPosition, downPosition;

    private RectTransform Rect => (RectTransform)Transform;

    public override void OnEnabled()
    {
        Rect.AnchoredPosition = downPosition;
        animation = Tween.Call(initialDelay, Bounce, this);
    }

    public override void OnDisabled() => animation.Cancel();

    private void Bounce()
    {
        if (!IsEffective) return;
        // Each callback stores its follower in animation, so OnDisabled can cancel whichever of
        // the three steps is current. With the default times a round takes 1 + 1 + 7 = 9 seconds.
        animation = Tween.AnchoredPosition(Rect, upPosition, upTime).With(upCurve).OnComplete(() =>
            animation = Tween.AnchoredPosition(Rect, downPosition, downTime).With(downCurve).OnComplete(() =>
                animation = Tween.Call(cooldown, Bounce, this)));
    }
}
