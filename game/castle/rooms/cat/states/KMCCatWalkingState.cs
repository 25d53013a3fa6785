/*
 * Walks the cat to a random reachable place and matches the pace of its legs to its speed.
 * Arriving either ends the walk through the base class or enters the state again for another
 * stroll. Leaving restores the track's normal pace.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>The cat strolls to some place in the room, for reasons of its own.</summary>
public sealed class KMCCatWalkingState : CreatureWalkingState<KMCCatBehaviour>
{
    private const float WALL_DISTANCE = 2;
    /// <summary>At this speed its paws do not slide.</summary>
    private const float STRIDE_SPEED = 0.71f;
    private const int TRIES = 100;

    private SpineTrack Gait => CreatureBehaviour.SpineAnimationsController.GetTrackByIndex((int)AnimationTrack.Movement);

    public override void OnStateEnter(KMCCatBehaviour creatureBehaviour)
    {
        base.OnStateEnter(creatureBehaviour);
        creatureBehaviour.ChangeDirection(Way.X < 0 ? Direction.Left : Direction.Right, forceDirectionChange: true);
        creatureBehaviour.Loop(creatureBehaviour.KMCCatAnimationsData.Walk);
    }

    protected override Vector2 ChooseDestination()
    {
        RoomBase room = RoomBase.Instance;
        Vector2 here = new(CreatureBehaviour.Position.X, CreatureBehaviour.Position.Z);
        for (int i = 0; i < TRIES; i++)
        {
            // Picks a side by coin toss, then a point between the middle and 2 short of that wall:
            // with a left width of 10, x lies between 0 and -8.
            float x = Chance.Value * (Chance.Happens(0.5f) ? room.RoomWidthRightWithoutExt - WALL_DISTANCE : WALL_DISTANCE - room.RoomWidthLeftWithoutExt);
            if (room.TryFindStroll(here, x, out Vector2 place)) return place;
        }
        return room.GetWayOut(here);
    }

    /// <summary>
    /// A speed of 1.42 plays the walk at double pace.
    /// </summary>
    protected override void KeepStep(float speed) => Gait.TimeScale = speed / STRIDE_SPEED;

    protected override void Arrive()
    {
        if (Chance.Happens(0.5f)) base.Arrive();
        else OnStateEnter(CreatureBehaviour);
    }

    /// <summary>
    /// The track belongs to the cat's controller, so a changed pace would carry over into the next
    /// state's animation.
    /// </summary>
    public override void OnStateExit(CreatureState creatureState) => Gait.TimeScale = 1;
}
