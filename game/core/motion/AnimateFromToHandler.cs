/// <summary>Moves a creature or a thing in a hop from one place to another, and turns or shrinks it on the way if asked.</summary>
public sealed class AnimateFromToHandler(Transform target, Component? sequenceOwner, bool freezeRotation)
{
    private const float JUMP_HEIGHT = 2, SMOOTH_TIME = 0.1f, SLOWEST_SCALING = 0.1f;
    /// <summary>Hops in a second.</summary>
    private const float ANIMATION_SPEED = 1.5f;

    private Vector3 startPos, endPos;
    private float jumpTime, rotation, smoothAngleVelocity, initialScale = 1, scaleSpeed = 1;
    private bool shouldScale, scaleOnly, reverseScale;
    private Routine? sequence;

    public bool IsAnimating { get; private set; }

    /// <param name="rotation">Degrees about the line of sight at the end.</param>
    /// <param name="scaleOnly">It stays where it is.</param>
    /// <param name="scaleSpeed">1 takes the whole hop, 2 half of it.</param>
    /// <param name="reverseScale">It grows instead of shrinking.</param>
    public void Set(Vector3 startPos, Vector3 endPos, float rotation = 0, bool shouldScale = false, bool scaleOnly = false, float scaleSpeed = 1, bool reverseScale = false)
    {
        Stop(); // two hops at once would end each other
        (this.startPos, this.endPos, this.rotation) = (startPos, endPos, rotation);
        (this.shouldScale, this.scaleOnly, this.reverseScale) = (shouldScale, scaleOnly, reverseScale);
        this.scaleSpeed = MathF.Max(scaleSpeed, SLOWEST_SCALING);
        if (shouldScale) initialScale = target.LocalScale.X;
        jumpTime = 0;
        IsAnimating = true;
    }

    /// <summary>Takes it on by a frame. For owners that do so themselves.</summary>
    /// <returns>It has arrived.</returns>
    public bool Animate()
    {
        if (!IsAnimating) return false;
        UpdateAnimation(Clock.FrameTime * ANIMATION_SPEED);
        return jumpTime >= 1;
    }

    /// <summary>Makes the whole hop by itself.</summary>
    public Routine? StartAnimationSequence()
    {
        if (sequenceOwner.IsAlive) return sequence = sequenceOwner.StartRoutine(Jump());
        Log.Error("The owner of a hop is missing", target);
        return null;
    }

    private IEnumerator<Wait> Jump()
    {
        (IsAnimating, jumpTime) = (true, 0);
        while (jumpTime < 1)
        {
            UpdateAnimation(Clock.FrameTime * ANIMATION_SPEED);
            yield return Wait.NextFrame;
        }
        IsAnimating = false;
        if (!scaleOnly) target.WorldPosition = endPos;
    }

    public void Stop()
    {
        sequence?.Stop();
        sequence = null;
        IsAnimating = false;
    }

    public void StopAndReset()
    {
        (jumpTime, smoothAngleVelocity) = (0, 0);
        Stop();
    }

    /// <param name="step">The part of the whole hop.</param>
    public void UpdateAnimation(float step)
    {
        jumpTime += step;
        if (!scaleOnly)
        {
            target.WorldPosition = MathHelper.Parabola(startPos, endPos, JUMP_HEIGHT, MathF.Min(jumpTime, 1));
            if (!freezeRotation) target.LocalAngles = new Vector3(0, 0, Smooth.FollowAngle(target.LocalAngles.Z, rotation, ref smoothAngleVelocity, SMOOTH_TIME));
        }
        if (!shouldScale) return;
        float part = Math.Clamp(jumpTime * scaleSpeed, 0, 1), size = initialScale * (reverseScale ? part : 1 - part);
        target.LocalScale = new Vector3(size, MathF.Abs(size), reverseScale ? 1 : MathF.Abs(size)); // whoever looks to the right is mirrored
    }
}
