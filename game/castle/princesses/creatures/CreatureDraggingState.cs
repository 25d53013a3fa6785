namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>It hangs on a finger and follows it; near the edge of the screen the room comes along.</summary>
public abstract class CreatureDraggingState<T> : ICreatureStateBehaviour<T> where T : CreatureBehaviour<T>
{
    /// <summary>Pixels from the edge of the screen.</summary>
    private const float SCROLL_START_THRESHOLD = 128;
    private const float VELOCITY_MODIFIER = 20;

    public T CreatureBehaviour { get; private set; } = null!;

    /// <summary>How high above its feet the finger holds it.</summary>
    protected abstract float Grip { get; }

    public virtual void OnStateEnter(T creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.TakeOff();
        creatureBehaviour.ShowInFront(true);
        (creatureBehaviour.rigidBody.usesGravity, creatureBehaviour.rigidBody.isKinematic) = (false, false);
    }

    public void UpdateState()
    {
        if (CreatureBehaviour.Touch is { Active: true } finger && HoverFeedbackController.Instance is not { IsDestroyed: false, IsOffering: true })
            CameraMovement.Instance.OrNone?.ScrollAtEdge(finger, SCROLL_START_THRESHOLD);
    }

    public void FixedUpdateState()
    {
        if (CreatureBehaviour.Touch is { } finger) CreatureBehaviour.rigidBody.Velocity = VELOCITY_MODIFIER * WayTo(finger);
    }

    private Vector3 WayTo(KamoTouch finger)
    {
        if (Camera.Main is not { } eye) return default;
        Vector3 way = eye.ScreenToWorld(finger.ScreenPos, 0) - CreatureBehaviour.Position;
        return new Vector3(way.X, way.Y - Grip, 0);
    }

    public virtual void OnStateExit(CreatureState creatureState) { }

    public void OnDragEnd(bool checkIfShouldEquip)
    {
        if (CreatureBehaviour.Touch is { HasCarried: false } finger) CreatureBehaviour.rigidBody.Velocity = Hop(finger);
        CreatureBehaviour.Fall();
        CreatureBehaviour.SetState(CreatureState.GetBackUp);
        CreatureBehaviour.OnRelease(checkIfShouldEquip);
        InputManager.Instance.OrNone?.OnCreatureDragEnd(CreatureBehaviour);
        CreatureBehaviour.Touch = null;
    }

    /// <summary>Whoever was only tapped is not thrown by its haste to the finger: it hops as high as it would have hung there.</summary>
    private Vector3 Hop(KamoTouch finger) => new(0, MathF.Sqrt(2 * -World3.Gravity.Y * MathF.Max(WayTo(finger).Y, 0)), 0);
}
