/*
 * Walks a horse to a chosen place on the ranch and keeps its clip and hoof sound in step with its
 * speed. OnStateEnter lets the base class begin, then turns the horse along Way and starts the
 * clip and a looping sound, which KeepStep retunes as the speed changes. ChooseDestination also
 * sets isInTheWay, on which Hurry depends. Arrive either leaves the ending to the base class or
 * exits and enters this same state again, so that the old sound stops before a new one starts.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>It strolls over the meadow, more often than not to where the player looks.</summary>
public sealed class HorseWalkingState : CreatureWalkingState<HorseBehaviour>
{
    /// <summary>The speed at which its feet do not slide.</summary>
    private const float STRIDE_SPEED = 0.75f;
    /// <summary>How many seconds of its clip pass in a second of its hooves' sound; and how fast that gets in a trot, when they come down in pairs.</summary>
    private const float HEARD_PACE = 2 / 1.4f, FASTEST_HEARD = 1.4f;
    private const float WALL_DISTANCE = 2, FRONT = -3.5f, BACK = -1, BEFORE_ALL = -4.2f, SOCIABLE = 0.75f, NEAR = 6, TROT = 2.5f;
    private const int TRIES_FOR_FREE_PLACE = 10;

    private PlayedSound? selectedHorseSound;
    private bool isInTheWay;

    protected override float Hurry => isInTheWay ? TROT : 1;

    public override void OnStateEnter(HorseBehaviour creatureBehaviour)
    {
        base.OnStateEnter(creatureBehaviour);
        creatureBehaviour.ChangeDirection(Way.X < 0 ? Direction.Left : Direction.Right, forceDirectionChange: true);
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.MapWalk1);
        selectedHorseSound = SoundController.Instance.OrNone?.PlayMainHorseSound(HorseRanchSoundType.MapWalk, _isSpatial: true, _positionX: creatureBehaviour.Position.X, _isLooping: true);
    }

    protected override Vector2 ChooseDestination()
    {
        RoomBase room = RoomBase.Instance;
        (float left, float right) = room.GetStroll(CreatureBehaviour, WALL_DISTANCE);
        // With a right limit of 7, a horse at X 9 counts as in the way, and Hurry gives 2.5
        // instead of 1 until a destination is next chosen.
        isInTheWay = CreatureBehaviour.Position.X < left || CreatureBehaviour.Position.X > right;
        float place = Math.Clamp(Chance.Range(0, Chance.Happens(0.5f) ? room.RoomWidthRightWithoutExt : -room.RoomWidthLeftWithoutExt), left, right);
        if (Chance.Happens(SOCIABLE))
        {
            // Starting at -1 lets the first try win even if it finds no free width at all. The
            // search ends early at a gap of FREE_WIDTH, and otherwise keeps the widest of its ten
            // tries.
            float widest = -1;
            for (int i = 0; i < TRIES_FOR_FREE_PLACE && widest < PrincessManager.FREE_WIDTH; i++)
            {
                float x = Math.Clamp(room.GameCamera.Position.X + Chance.Range(-NEAR, NEAR), left, right);
                // The gap is measured where the face will be, and that depends on the side from
                // which the horse arrives.
                float face = HorseBehaviour.FaceOffsetTowards(x < CreatureBehaviour.Position.X ? Direction.Left : Direction.Right);
                float width = room.PrincessesManager.GetFreeWidth(x + face, CreatureBehaviour);
                if (width > widest) (place, widest) = (x, width);
            }
        }
        // Nobody hides a rider.
        return new Vector2(place, CreatureBehaviour.PrincessInteractionBehaviour.IsAlive ? BEFORE_ALL : Chance.Range(FRONT, BACK));
    }

    protected override void KeepStep(float speed)
    {
        // At a speed of 1.5 the pace is 2: the clip runs twice as fast, and the pitch comes to 2 /
        // (2 / 1.4) = 1.4, just at its cap.
        float pace = speed / STRIDE_SPEED;
        CreatureBehaviour.SpineAnimationsController.GetTrackByIndex(CreatureBehaviour.AnimationsData.MapWalk1.Ind).TimeScale = pace;
        if (selectedHorseSound?.Source is not { } hooves) return;
        hooves.Position = hooves.Position with { X = CreatureBehaviour.Position.X };
        hooves.Pitch = MathF.Min(pace / HEARD_PACE, FASTEST_HEARD);
    }

    protected override void Arrive()
    {
        if (Chance.Happens(0.5f))
        {
            base.Arrive();
            return;
        }
        OnStateExit(CreatureState.Walking);
        OnStateEnter(CreatureBehaviour);
    }

    public override void OnStateExit(CreatureState creatureState)
    {
        // KeepStep leaves its own time scale on this track, so it is put back to 1 for whatever
        // plays there next.
        CreatureBehaviour.SpineAnimationsController.GetTrackByIndex(CreatureBehaviour.AnimationsData.MapWalk1.Ind).TimeScale = 1;
        SoundController.Instance.OrNone?.StopAudioSource(selectedHorseSound);
    }
}
