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
        if (CreatureBehaviour.Touch is not { } finger || Camera.Main is not { } eye) return;
        Vector3 hand = eye.ScreenToWorld(finger.ScreenPos, 0), way = hand - CreatureBehaviour.Position;
        CreatureBehaviour.rigidBody.Velocity = VELOCITY_MODIFIER * new Vector3(way.X, way.Y - Grip, 0);
    }

    public virtual void OnStateExit(CreatureState creatureState) { }

    public void OnDragEnd(bool checkIfShouldEquip)
    {
        CreatureBehaviour.Fall();
        CreatureBehaviour.SetState(CreatureState.GetBackUp);
        CreatureBehaviour.OnRelease(checkIfShouldEquip);
        InputManager.Instance.OrNone?.OnCreatureDragEnd(CreatureBehaviour);
        CreatureBehaviour.Touch = null;
    }
}
