/*
 * Brings a princess in a straight line to the seat held in her toy field, with physics and
 * colliders off so that nothing stops her. Entry fixes the destination once, UpdateState steps
 * towards it, and arrival hands her to the seat's toy or to the InToy state. The toy field has to
 * be set before entry and survives the exit only if InToy follows.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>She hurries to the seat that a toy has given her.</summary>
public sealed class PrincessMovingToToyState : ICreatureStateBehaviour<PrincessBehaviour>
{
    private const float DEFAULT_MOVEMENT_SPEED = 7, SEAT_RADIUS = 0.05f;
    /// <summary>How much quicker her steps are than in a stroll.</summary>
    private const float HURRY = 2.5f;
    /// <summary>From further away she starts near the seat: the player waits for her there.</summary>
    private const float PRINCESS_TELEPORT_CLOSER_DISTANCE = 25, PRINCESS_TELEPORT_CLOSER_DISTANCE_RANDOM_PADDING_RANGE = 1;

    private Vector3 destination;

    public PrincessBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(PrincessBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.rigidBody.isKinematic = true;
        creatureBehaviour.SetAllColliders(false);
        creatureBehaviour.EnableShadow(true);
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.Neutral); // she may have been sad as she was called
        CalculateNewPrincessPositionGoal();
    }

    private void CalculateNewPrincessPositionGoal()
    {
        // Without a living toy her own place serves as the seat, so she has at most her depth to
        // correct.
        Vector3 seat = CreatureBehaviour.toy.OrNone?.Position ?? CreatureBehaviour.Position;
        destination = seat with { Z = RoomBase.GetZFromY(seat.Y) };
        float nearest = PRINCESS_TELEPORT_CLOSER_DISTANCE + Chance.Range(-1f, 1) * PRINCESS_TELEPORT_CLOSER_DISTANCE_RANDOM_PADDING_RANGE;
        // The limit lies between 24 and 26. With 25, a seat at X 30 and her at -10, she is 40 away
        // and is put at 5, on the side towards the middle of the room; the rest takes her about
        // 3.6 seconds.
        if (MathF.Abs(CreatureBehaviour.Position.X - seat.X) > nearest) CreatureBehaviour.Position = new Vector3(seat.X + (seat.X > 0 ? -nearest : nearest), 0, 0);
        CreatureBehaviour.PlayWalkingAnimation(new Vector2(destination.X - CreatureBehaviour.Position.X, 0));
        CreatureBehaviour.animList.TrackMovement.TimeScale = HURRY;
    }

    public void UpdateState()
    {
        Vector3 way = destination - CreatureBehaviour.Position;
        float step = DEFAULT_MOVEMENT_SPEED * Clock.FrameTime;
        // A last step that would reach or pass the seat snaps to it instead, so she cannot swing
        // back and forth around it. At 0.02 seconds a frame the step is 0.14; in very short frames
        // the radius of 0.05 decides.
        if (way.Length() > MathF.Max(step, SEAT_RADIUS)) CreatureBehaviour.Position += Vector3.Normalize(way) * step;
        else PutPrincessInSeat();
    }

    private void PutPrincessInSeat()
    {
        CreatureBehaviour.Position = destination;
        // A seat belongs to a larger toy, which does the seating itself; any other toy gets her by
        // the change of state.
        if (CreatureBehaviour.toy.OrNone is SeatBase seat) seat.toy.PutPrincessInSeat(CreatureBehaviour, seat);
        else CreatureBehaviour.SetState(CreatureState.InToy);
    }

    public void OnStateExit(CreatureState creatureState)
    {
        CreatureBehaviour.SetAllColliders(true);
        if (creatureState != CreatureState.InToy) CreatureBehaviour.toy = null; // she never got there
    }
}
