/// <summary>How something glides to its target. Scene data holds these names.</summary>
public enum GoToType { SMOOTH_DAMP = 0, LERP = 1 }

/// <summary>Glides towards something that may move itself, and tells when it is there.</summary>
public sealed class GoToTarget : Component
{
    /// <summary>At this rate a share of the remaining way was meant to be gone each frame.</summary>
    private const float FRAMES_PER_SECOND = 60;

    public GoToType goToType;
    public Transform? target;
    /// <summary>Seconds, or the share of the way it goes in a sixtieth of a second.</summary>
    public float smoothTime = 0.3f;
    /// <summary>Seconds before it sets off.</summary>
    public float delay;
    /// <summary>The square of how near is near enough.</summary>
    public float distanceThreshold = 0.01f;
    public bool snapToPosOnComplete = true;
    /// <summary>The target stands in the world and this on the window.</summary>
    public bool targetToScreenSpace;

    private bool completed;
    private Vector3 velocity;

    /// <summary>It has arrived.</summary>
    [Data] public Signal action { get; private set; } = new();

    public override void OnLateFrame()
    {
        if (!target.IsAlive || completed) return;
        if (delay > 0)
        {
            delay -= Clock.FrameTime;
            return;
        }
        Vector3 goal = targetToScreenSpace && Camera.Main is { } camera ? camera.WorldToScreen(target.WorldPosition) with { Z = Position.Z } : target.WorldPosition;
        Position = goToType == GoToType.SMOOTH_DAMP
            ? Smooth.Follow(Position, goal, ref velocity, smoothTime)
            : Vector3.Lerp(Position, goal, 1 - MathF.Pow(1 - Math.Clamp(smoothTime, 0, 1), Clock.FrameTime * FRAMES_PER_SECOND));
        if (Vector3.DistanceSquared(Position, goal) >= distanceThreshold) return;
        completed = true;
        if (snapToPosOnComplete) Position = goal;
        action.Raise();
    }

    /// <summary>Gives it a way to go. It sets off once it is enabled.</summary>
    public void Init(Transform _target, float _delay, bool _targetToScreenSpace)
    {
        (target, delay, targetToScreenSpace, completed, velocity) = (_target, _delay, _targetToScreenSpace, false, default);
        Disable();
    }

    public void Enable() => Enabled = true;
    public void Disable() => Enabled = false;
    public void SetTarget(Transform _target) => target = _target;

    public void Clear()
    {
        (target, completed) = (null, false);
        Disable();
    }

    public void DestroyGO() => Object.Destroy();
}
