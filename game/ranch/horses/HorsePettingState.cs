/*
 * Leads a horse and a princess through one cuddle. OnStateEnter places them face to face and
 * registers End as the handler for a cancellation; UpdateState waits for the approach, starts the
 * cuddle once, waits for its clip and then lets the horse walk. Leaving the state, for whatever
 * reason, settles the figure and calls TryRemovePrincessFromHorse, which runs End. So the sound
 * and the bond between the two are undone in one place, whether the cuddle was finished or broken
 * off.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>A princess pets it. They stand face to face, and it nuzzles her.</summary>
public sealed class HorsePettingState : ICreatureStateBehaviour<HorseBehaviour>
{
    private const float TWEEN_TIME = 0.15f, PETTING_OFFSET = 4, WALL_DISTANCE = 2, BEFORE = 0.1f;
    /// <summary>It stretches its neck over so much of the way between them.</summary>
    private const float REACH = 0.9f;

    private PlayedSound? selectedHorseSound;
    private float timeLeft;
    private bool hasBegun;

    public HorseBehaviour CreatureBehaviour { get; private set; } = null!;

    private PrincessBehaviour? Princess => CreatureBehaviour.PrincessInteractionBehaviour.OrNone;
    private Transform Figure => CreatureBehaviour.skeletonAnimation.Transform;

    public void OnStateEnter(HorseBehaviour creatureBehaviour)
    {
        CreatureBehaviour = creatureBehaviour;
        (creatureBehaviour.rigidBody.isKinematic, hasBegun, timeLeft) = (true, false, TWEEN_TIME);
        creatureBehaviour.Loop(creatureBehaviour.AnimationsData.MapIdle1);
        // Without this the princess would stay bound to the horse after the petting.
        creatureBehaviour.RunningInteractionHandlers.Add(End);
        if (Princess is not { } princess) return;
        princess.Loop(princess.AnimationsData.Idle);
        (CreatureBehaviourBase comes, CreatureBehaviourBase stays) = (creatureBehaviour, princess);
        // The one who had the idea does the walking; the other keeps its X.
        if (creatureBehaviour.HasPrincessInitiatedInteraction) (comes, stays) = (stays, comes);
        RoomBase room = RoomBase.Instance;
        // The comer stops on the side it comes from: from 3 towards one at 10, side is -1 and x is
        // 6, and it looks right.
        float side = comes.Position.X < stays.Position.X ? -1 : 1, x = stays.Position.X + side * PETTING_OFFSET;
        // Too near a wall, the other side is taken. With 10 to the left wall the limit is -8: for
        // one who stays at -5, x = -9 becomes -1. Both new values are worked out from the old
        // side.
        if (x < WALL_DISTANCE - room.RoomWidthLeft || x > room.RoomWidthRight - WALL_DISTANCE) (side, x) = (-side, stays.Position.X - side * PETTING_OFFSET);
        Face(comes, side);
        Face(stays, -side);
        // Smaller depth is nearer to the player, so she ends up 0.1 in front of the horse whoever
        // comes.
        float depth = stays.Position.Z + (ReferenceEquals(comes, princess) ? -BEFORE : BEFORE); // her face and arms are seen
        Tween.Position(comes.Transform, RoomBase.OnFloor(x, depth), TWEEN_TIME).With(Ease.OutQuart);
        Tween.Position(stays.Transform, RoomBase.OnFloor(stays.Position), TWEEN_TIME).With(Ease.OutQuart); // both may have been dropped
        // Only the figure moves inside the horse, not the horse itself; OnStateExit has to turn
        // this into a real position.
        Tween.LocalX(Figure, -REACH, TWEEN_TIME).With(Ease.OutQuart);
    }

    /// <param name="side">Where it stands beside the other; it looks back from there.</param>
    private static void Face(CreatureBehaviourBase creature, float side) => creature.ChangeDirection(side < 0 ? Direction.Right : Direction.Left, forceDirectionChange: true);

    public void UpdateState()
    {
        timeLeft -= Clock.FrameTime;
        if (timeLeft > 0) return;
        // The timer runs out twice: first after the approach, when the cuddle begins, then after
        // the clip. If she is gone by the first time, the horse walks off at once.
        if (!hasBegun && Princess is { } princess) Cuddle(princess);
        else CreatureBehaviour.SetWalkState();
    }

    private void Cuddle(PrincessBehaviour princess)
    {
        hasBegun = true;
        AniTrackRef cuddle = CreatureBehaviour.horseAnimationsList.GetRandomCuddleAnimation();
        CreatureBehaviour.PlayAnimation(cuddle, loop: false);
        timeLeft = cuddle.RefAni.Duration;
        princess.PlayAnimation(princess.animList.GetRandomHorsePettingAnimation(princess.CurrentDirection), loop: false);
        selectedHorseSound = SoundController.Instance.OrNone?.PlayMainHorseSound(HorseRanchSoundType.PrincessCuddle, _isSpatial: true, _positionX: CreatureBehaviour.Position.X, _customPitch: 1, _isLooping: true);
    }

    public void OnStateExit(CreatureState creatureState)
    {
        // It goes on from where it is seen.
        Tween.CancelAll(CreatureBehaviour.skeletonAnimation);
        // The figure's shift is added to the horse and then taken from the figure, so nothing
        // jumps. At -0.9 the horse moves by -0.9 with scale 1 and by 0.9 with scale -1.
        CreatureBehaviour.Position += new Vector3(Figure.LocalPosition.X * CreatureBehaviour.Transform.LocalScale.X, 0, 0);
        Figure.LocalPosition = Figure.LocalPosition with { X = 0 };
        CreatureBehaviour.TryRemovePrincessFromHorse();
    }

    private void End()
    {
        // The cuddle sound loops, so it would go on after the petting if it were not stopped here.
        SoundController.Instance.OrNone?.StopAudioSource(selectedHorseSound);
        selectedHorseSound = null;
        // Princess reads the field cleared on the next line, so she is kept here first.
        PrincessBehaviour? princess = Princess;
        CreatureBehaviour.PrincessInteractionBehaviour = null;
        // If something else has already given her another state, that one must not be overwritten.
        if (princess.IsAlive && princess.State == CreatureState.Petting) princess.SetWalkState();
    }
}
