namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She hangs on a finger and follows it; near the edge of the screen the room comes along.</summary>
public sealed class PrincessDraggingState : ICreatureStateBehaviour<PrincessBehaviour>
{
    /// <summary>Pixels from the edge of the screen.</summary>
    private const float SCROLL_START_THRESHOLD = 128;
    private const float VELOCITY_MODIFIER = 20;
    /// <summary>The finger holds her by the waist.</summary>
    private const float WAIST = 1.6f;
    /// <summary>How much longer and thinner she is at first when she is pulled off the floor.</summary>
    private const float PULL = 0.1f;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalPickup, 2);
        creatureBehaviour.SpineAnimationsController.PlayRandomAnimation(creatureBehaviour.animList.DraggedEmotions, loop: true);
        creatureBehaviour.IgnoreCollisionTimer = 0;
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.InTheAir);
        creatureBehaviour.Squash(-PULL);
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
        CreatureBehaviour.rigidBody.Velocity = VELOCITY_MODIFIER * new Vector3(way.X, way.Y - WAIST, 0);
    }

    public void OnDragEnd(bool checkIfShouldEquip)
    {
        CreatureBehaviour.Fall();
        CreatureBehaviour.SetState(CreatureState.GetBackUp);
        CreatureBehaviour.OnPrincessRelease(checkIfShouldEquip);
        InputManager.Instance.OrNone?.OnCreatureDragEnd(CreatureBehaviour);
        CreatureBehaviour.Touch = null;
    }
}
