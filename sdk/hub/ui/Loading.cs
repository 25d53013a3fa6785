/*
 * Shows that something is loading, fading or playing. LoadingIndicatorController drives the ring
 * of dots: Enable fades its group in and starts the ring once it has grown, and Disable fades it
 * out and then deactivates the object. The ring is a loop of tweens in which each phase starts the
 * next until Stop cancels them. The shimmer, the spinning material, the colour fade and the
 * progress bar work independently of these.
 */
namespace KamoKIDS.Subscription.UI;

/// <summary>A ring of dots that opens, turns and closes again.</summary>
public sealed class CircularLoadingAnimation : Component
{
    private RectTransform[]? children;

    public RectTransform holder = null!;
    public float radius = 50, moveInOutTime = 0.15f, rotateTime = 0.15f, delay;
    /// <summary>In degrees.</summary>
    public float initialAngleOffset, rotateByDegrees = 180;

    public override void OnDisabled() => Stop();

    public void StartAnimation()
    {
        // The dots are collected at the first start and kept; ones added to the holder later do
        // not join in.
        children ??= [.. Enumerable.Range(0, holder.ChildCount).Select(i => (RectTransform)holder[i])];
        // Without this a second start would run two loops on the same dots.
        Stop();
        MoveOut();
    }

    private void Stop()
    {
        // The loop lives only in the tweens' completion calls, so those of the holder and of the
        // dots must all go to end it.
        Tween.CancelAll(holder);
        foreach (RectTransform dot in children ?? [])
        {
            Tween.CancelAll(dot);
            dot.LocalPosition = Vector3.Zero;
        }
    }

    /// <summary>
    /// Spreads the dots evenly round the circle: with 8 dots, no offset and a radius of 50, dot 0
    /// goes to (50, 0) and dot 2, at 90 degrees, to (0, 50). The delay recurs in each round, as
    /// MoveIn leads back here.
    /// </summary>
    private void MoveOut() => MoveAll(place =>
    {
        (float sine, float cosine) = MathF.SinCos((initialAngleOffset + place * 360f / children!.Length) * MathF.PI / 180);
        return new Vector3(cosine * radius, sine * radius, 0);
    }, delay, Rotate);

    private void Rotate() => Tween.Turn(holder, rotateByDegrees, rotateTime).With(Ease.InOutSine).OnComplete(MoveIn);
    private void MoveIn() => MoveAll(static _ => Vector3.Zero, 0, MoveOut);

    private void MoveAll(Func<int, Vector3> to, float after, Action next)
    {
        for (int i = 0; i < children!.Length; i++)
        {
            Tween tween = Tween.LocalPosition(children[i], to(i), moveInOutTime).With(Ease.InOutSine).After(after);
            // All the dots take equally long, so only the last one calls the next phase; otherwise
            // it would start once per dot. With no dots the loop ends here.
            if (i == children.Length - 1) tween.OnComplete(next);
        }
    }
}

/// <summary>Tells that something is on its way, and keeps fingers from what is not ready.</summary>
public sealed class LoadingIndicatorController : Component
{
    private const float FADE_TIME = 0.35f;

    /// <summary>
    /// The running fade-out. Enable cancels it, and Disable leaves it alone.
    /// </summary>
    private Tween disabling;

    public CanvasGroup rootCanvasGroup = null!;
    public CircularLoadingAnimation loadingAnim = null!;

    public bool IsDisabling => disabling.IsRunning;

    public override void OnEnabled()
    {
        rootCanvasGroup.alpha = 0;
        loadingAnim.Transform.LocalScale = Vector3.Zero;
    }

    public override void OnDisabled()
    {
        Tween.CancelAll(loadingAnim);
        Tween.CancelAll(rootCanvasGroup);
    }

    public void Enable()
    {
        // Must be read before the cancelling, after which the fade-out no longer counts as
        // running.
        bool wasLeaving = IsDisabling;
        disabling.Cancel();
        Block(true);
        // Already shown and staying, so the fade-in is not restarted; input has been blocked again
        // all the same.
        if (Object.Active && !wasLeaving) return;
        // Comes before the tweens because OnEnabled sets alpha and scale to 0. If it was only
        // leaving, it is still active and fades in from where it stands.
        Object.Active = true;
        Tween.Alpha(rootCanvasGroup, 1, FADE_TIME).With(Ease.InOutSine);
        Tween.Scale(loadingAnim.Transform, 1, FADE_TIME).With(Ease.InOutSine).OnComplete(loadingAnim.StartAnimation);
    }

    /// <param name="onComplete">Called once it is gone; not at all if it was going already.</param>
    public void Disable(Action? onComplete)
    {
        // An indicator already hidden is let through when there is a callback, so that the
        // callback is not dropped.
        if (IsDisabling || !Object.Active && onComplete is null) return;
        Block(false);
        FadeAway(onComplete); // apart, because the hub asks every frame
    }

    /// <summary>
    /// The lambda captures onComplete, for which C# creates an object on entering the method;
    /// inside Disable that would happen even on an early return. The object goes inactive before
    /// the callback, so a callback that calls Enable is not undone.
    /// </summary>
    private void FadeAway(Action? onComplete) => disabling = Tween.Alpha(rootCanvasGroup, 0, FADE_TIME).With(Ease.InOutSine).OnComplete(() =>
    {
        Object.Active = false;
        onComplete?.Invoke();
    });

    public void InstantDisable()
    {
        Tween.CancelAll(Object);
        Block(false);
        Object.Active = false;
    }

    private void Block(bool isBlocking) => rootCanvasGroup.interactable = rootCanvasGroup.blocksInput = isBlocking;
}

/// <summary>A shimmer runs over the place of something that is still loading.</summary>
public sealed class ImageGradientLoadingAnimation : Component
{
    private float gradientOffset, animTimer;

    public RectTransform root = null!, gradient = null!;
    public float animTime = 1, delay = 1;

    public override void OnEnabled()
    {
        Vector2 size = gradient.Size;
        // How far from the centre the shimmer starts and ends: its extent across plus half the
        // root. A gradient of 100 by 300 counts as 100 unturned, 200 at 45 degrees and 300 from 90
        // on; a root 400 wide adds 200. Measured only on enabling.
        gradientOffset = float.Lerp(size.X, size.Y, MathF.Min(MathF.Abs(gradient.LocalAngles.Z / 90), 1)) + root.Size.X / 2;
        animTimer = 0;
    }

    public override void OnFrame()
    {
        animTimer += Clock.FrameTime;
        // Drops the timer below 0 for the pause: with both times at 1, it goes from just over 1 to
        // just over -1 and needs a second to reach 0 again.
        if (animTimer > animTime) animTimer -= animTime + delay;
        gradient.AnchoredPosition = new Vector2(float.Lerp(-gradientOffset, gradientOffset, Ease.InOutSine.At(animTimer / animTime)), 0);
    }
}

/// <summary>Turns the picture of a material round and round.</summary>
public sealed class ImageGradientSpin : Component
{
    private const string TIME_FACTOR = "_TimeFactor";
    private const float WHOLE_TURN = 4;
    private float timeFactor;

    public Material gradientMaterial = null!;
    /// <summary>Seconds for a quarter of a turn.</summary>
    public float spinDuration = 5;

    public override void OnFrame()
    {
        timeFactor += Clock.FrameTime / spinDuration;
        // Subtracting keeps the excess, so the turning does not jerk. At a spinDuration of 5 a
        // whole turn takes 20 seconds.
        if (timeFactor > WHOLE_TURN) timeFactor -= WHOLE_TURN;
        gradientMaterial.SetFloat(TIME_FACTOR, timeFactor);
    }

    /// <summary>
    /// Only the material goes back to 0; timeFactor is kept, and the turning resumes from there.
    /// </summary>
    public override void OnDisabled() => gradientMaterial.SetFloat(TIME_FACTOR, 0);
}

/// <summary>Fades a picture from one colour to another.</summary>
public sealed class FadeRTEffect : Component
{
    private Tween animation;

    public RectTransform objectToFade = null!;
    public float initialDelay = 0.25f, overTime = 0.5f;
    public Curve fadeCurve = Curve.Linear;
    public Color startingColor = new(0, 0, 0, 0), endingColor = Color.Black;

    public override void OnDisabled() => Cancel();

    public void PerformFade() => PerformFade(startingColor, endingColor, overTime, initialDelay);
    public void PerformInverseFade(float time, float after) => PerformFade(endingColor, startingColor, time, after);
    public void Cancel() => animation.Cancel();

    public void PerformFade(Color starting, Color ending, float time, float after)
    {
        Cancel();
        // Without a living graphic nothing new starts, though an earlier fade has been cancelled
        // by now.
        if (objectToFade.Object.GetComponent<Graphic>() is not { IsDestroyed: false } graphic) return;
        // Set at once, so the starting colour already shows during the delay.
        graphic.Color = starting;
        animation = Tween.Color(graphic, ending, time).After(after).With(fadeCurve);
    }
}

/// <summary>How far a video has played.</summary>
public sealed class ProgressBarView : Component
{
    public Image backgroundImage = null!, fillImage = null!;

    /// <summary>
    /// Takes a fraction, not a percentage: 0.25 on a background 200 wide gives 50. The width is
    /// read at each call, so a resized background counts from the next call on.
    /// </summary>
    public void SetFillPercent(float percent) => fillImage.RectTransform.SetSize(0, Math.Clamp(percent, 0, 1) * backgroundImage.RectTransform.Size.X);
}
