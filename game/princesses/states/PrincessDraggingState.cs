/*
 * Carries a princess for as long as a finger drags her. OnStateEnter stores her and readies her
 * body, and the other methods work on that reference, so it has to run first. UpdateState scrolls
 * the room when the finger nears a side of the screen, while FixedUpdateState steers her body
 * towards the finger through its velocity. OnDragEnd lets her fall, sends her to the next state
 * and gives up the touch.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She hangs on a finger and follows it; near the edge of the screen the room comes along.</summary>
public sealed class PrincessDraggingState : ICreatureStateBehaviour<PrincessBehaviour>
{
    private const float CAMERA_MOVEMENT_SPEED_MULTIPLIER = 16;
    /// <summary>Pixels from the edge of the screen.</summary>
    private const float SCROLL_START_THRESHOLD = 128;
    private const float VELOCITY_MODIFIER = 20;
    /// <summary>The finger holds her by the waist.</summary>
    private const float WAIST = 1.6f;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalPickup, 2);
        creatureBehaviour.SpineAnimationsController.PlayRandomAnimation(creatureBehaviour.animList.DraggedEmotions, loop: true);
        creatureBehaviour.IgnoreCollisionTimer = 0;
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.InTheAir);
        (creatureBehaviour.rigidBody.usesGravity, creatureBehaviour.rigidBody.isKinematic) = (false, false);
    }

    public void UpdateState()
    {
        if (CreatureBehaviour.Touch is not { Active: true } finger) return;
        float fromLeft = finger.ScreenPos.X, fromRight = Screen.Width - fromLeft;
        // Grows from 0 at 128 pixels from the nearer side to 1 at the very edge: 32 pixels give
        // 0.75. Further in it is negative, and the room stays still.
        float depth = (SCROLL_START_THRESHOLD - MathF.Min(fromLeft, fromRight)) / SCROLL_START_THRESHOLD;
        if (depth <= 0) return;
        // Positive at the right side, negative at the left: a depth of 0.75 gives 12 or -12 a
        // second.
        float speed = CAMERA_MOVEMENT_SPEED_MULTIPLIER * depth * (fromRight < fromLeft ? 1 : -1);
        RoomBase.Instance.CameraMovement.MovePosition(speed * Clock.FrameTime, instant: false);
    }

    public void FixedUpdateState()
    {
        if (CreatureBehaviour.Touch is not { } finger) return;
        Vector3 hand = RoomBase.Instance.GameCamera.ScreenToWorld(finger.ScreenPos, 0), way = hand - CreatureBehaviour.Position;
        // The speed is in proportion to the gap, so she slows down as she arrives: half a unit
        // away gives 10 units a second. Her position is drawn to a point 1.6 below the finger, and
        // she gets no speed in depth.
        CreatureBehaviour.rigidBody.Velocity = VELOCITY_MODIFIER * new Vector3(way.X, way.Y - WAIST, 0);
    }

    public void OnDragEnd(bool checkIfShouldEquip)
    {
        CreatureBehaviour.Fall();
        CreatureBehaviour.SetState(CreatureState.GetBackUp);
        CreatureBehaviour.OnPrincessRelease(checkIfShouldEquip);
        InputManager.Instance.OrNone?.OnCreatureDragEnd(CreatureBehaviour);
        // Cleared last, so this method does not take the finger away before the calls above have
        // run. Without it both updates return at once.
        CreatureBehaviour.Touch = null;
    }
}
