/*
 * Carries a princess on a horse from mounting to getting off. OnStateEnter takes the rider from
 * the horse, and after 0.35 seconds UpdateState sends the horse walking, but the rider field lives
 * on. HorseBehaviour therefore calls Ride in each frame to count the time and CarryRider late in
 * the frame to put her on its back. The ride ends through GetOff when the time is up, or through
 * FallOff when it is cancelled; both call Release, which frees the pair for new meetings.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A princess mounts it. Then it goes its way with her on its back, until she has had enough.</summary>
public sealed class HorsePrincessRidingState : ICreatureStateBehaviour<HorseBehaviour>
{
    private const float MOUNT_TIME = 0.35f, CLIMB_TIME = 0.15f, RIDE_TIME = 10, NEAREST = 2, FURTHEST = 3, WALL_DISTANCE = 1.5f;
    private const float DEPTH_AFTER_FALL = -1;

    private PrincessBehaviour? rider;
    private Vector3 climbsFrom;
    private float rideTime;

    public HorseBehaviour CreatureBehaviour { get; private set; } = null!;

    public void OnStateEnter(HorseBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        creatureBehaviour.rigidBody.isKinematic = true;
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.MapIdle1);
        creatureBehaviour.RunningInteractionHandlers.Add(FallOff);
        rider = creatureBehaviour.PrincessInteractionBehaviour.OrNone;
        rideTime = 0;
        if (!rider.IsAlive) return;
        climbsFrom = rider.Position;
        Tween.Position(creatureBehaviour.Transform, RoomBase.OnFloor(creatureBehaviour.Position), CLIMB_TIME).With(Ease.OutQuart).OnComplete(rider.PlayLanding); // it may have been dropped on her
        rider.SetAllColliders(false);
        // If the horse came to her she is seen sitting down first; if she came to it, she goes
        // straight to the riding loop.
        if (!creatureBehaviour.HasPrincessInitiatedInteraction)
        {
            rider.PlayAnimation(rider.AnimationsData.HorseCarrySitDown, loop: false); // as long as a ride
            rider.AddToPlaySequence(rider.AnimationsData.HorseCarryWalk, loop: true);
        }
        else rider.Loop(rider.AnimationsData.HorseCarryWalk);
    }

    public void UpdateState()
    {
        // The count is advanced by Ride and not here, so this waits for the mounting without a
        // timer of its own.
        if (rideTime >= MOUNT_TIME) CreatureBehaviour.SetWalkState();
    }

    /// <summary>Counts the ride, whatever the horse does meanwhile.</summary>
    public void Ride()
    {
        if (!rider.IsAlive) return;
        rideTime += Clock.FrameTime;
        // The ride is over after 10.35 seconds, but a horse held by a finger keeps her until it is
        // let go.
        if (rideTime >= RIDE_TIME + MOUNT_TIME && CreatureBehaviour.State != CreatureState.Dragging) GetOff(rider);
    }

    public void CarryRider()
    {
        if (!rider.IsAlive) return;
        // The horse's facing lies in the sign of its X scale, so she turns with it; Release sets
        // her scale back.
        rider.Transform.LocalScale = new Vector3(CreatureBehaviour.Transform.LocalScale.X, 1, 1);
        rider.sortingGroup.sortingOrder = CreatureBehaviour.sortingGroup.sortingOrder;
        // She climbs for 0.15 seconds: at 0.075 she is halfway between her old place and the back.
        // From then on the factor stays 1 and she is fixed to riderPlace.
        rider.Position = Vector3.Lerp(climbsFrom, CreatureBehaviour.riderPlace.WorldPosition, MathF.Min(rideTime / CLIMB_TIME, 1));
    }

    /// <summary>She hops down beside the horse.</summary>
    private void GetOff(PrincessBehaviour princess)
    {
        // The rider must be cleared first, or CarryRider would pull her back onto the horse during
        // the hop.
        Release();
        RoomBase room = RoomBase.Instance;
        Vector3 horse = CreatureBehaviour.Position;
        float aside = Chance.Range(NEAREST, FURTHEST) * (Chance.Happens(0.5f) ? 1 : -1);
        // With 10 to the right wall the limit is 8.5: from 7, a hop of 2.5 would end at 9.5, so
        // she lands at 4.5 instead.
        if (horse.X + aside < WALL_DISTANCE - room.RoomWidthLeft || horse.X + aside > room.RoomWidthRight - WALL_DISTANCE) aside = -aside;
        Vector3 floor = RoomBase.OnFloor(horse.X + aside, horse.Z);
        Tween.Position(princess.Transform, floor, CLIMB_TIME).With(Ease.OutQuart).OnComplete(() =>
        {
            princess.PlayLanding();
            // She walks only once she has landed, as walking earlier could disturb the hop.
            princess.SetWalkState();
        });
    }

    /// <summary>The horse is needed elsewhere: she stands where it was.</summary>
    private void FallOff()
    {
        if (!rider.IsAlive) return;
        // Release empties the field, so she is kept here to be set down afterwards.
        PrincessBehaviour princess = rider;
        Release();
        princess.Position = RoomBase.OnFloor(CreatureBehaviour.Position.X, DEPTH_AFTER_FALL);
        princess.SetWalkState();
    }

    private void Release()
    {
        if (rider.IsAlive) rider.Transform.LocalScale = Vector3.One;
        rider = null;
        CreatureBehaviour.PrincessInteractionBehaviour = null;
        // GetOff ends a ride without a cancellation, so FallOff would otherwise stay registered
        // into the next meeting.
        CreatureBehaviour.RunningInteractionHandlers.Clear();
    }
}
