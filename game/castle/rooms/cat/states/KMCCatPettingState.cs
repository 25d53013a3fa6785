/*
 * Runs one play between the cat and the princess that TryBeginPlay has picked. Entering starts the
 * Play routine, which brings both to their places, has Answer start her half, and waits for the
 * cat's animation before the cat walks on. UpdateState ends the play early once she leaves
 * Petting, and OnStateExit cleans up either way.
 */
namespace CreatureStateMachine.CreatureStateBehaviour;

/// <summary>The cat plays with a princess, and no play comes three times in a row.</summary>
public sealed class KMCCatPettingState : ICreatureStateBehaviour<KMCCatBehaviour>
{
    public enum CatInteractionWithPrincessType { Petting = 0, LegRub = 1, PlaysWithYamBall = 2, SitsDownLicksAndStandsUp = 3, PlaysWithPrincessToy = 4 }

    private const float TWEEN_TIME = 0.15f, BESIDE = 1.6f, IN_FRONT = 0.5f, AT_HER_FEET = 0.16f;
    private static readonly CatInteractionWithPrincessType[] plays = Enum.GetValues<CatInteractionWithPrincessType>();

    private CatInteractionWithPrincessType? last, beforeLast;
    private Routine? play;
    private PlayedSound? princessAudioSource, catAudioSource;

    public KMCCatBehaviour CreatureBehaviour { get; private set; } = null!;

    /// <summary>
    /// The princess must be set and already be in Petting before the cat enters, as TryBeginPlay
    /// sees to; otherwise UpdateState would end the play at once.
    /// </summary>
    public void OnStateEnter(KMCCatBehaviour cat)
    {
        CreatureBehaviour = cat;
        cat.rigidBody.isKinematic = true;
        play = cat.StartRoutine(Play(cat, cat.PrincessInteractionBehaviour!));
    }

    /// <summary>Others may have called her away.</summary>
    public void UpdateState()
    {
        if (CreatureBehaviour.PrincessInteractionBehaviour is not { IsDestroyed: false, State: CreatureState.Petting }) CreatureBehaviour.SetWalkState();
    }

    private IEnumerator<Wait> Play(KMCCatBehaviour cat, PrincessBehaviour princess)
    {
        bool isLeft = cat.Position.X < princess.Position.X;
        cat.ChangeDirection(isLeft ? Direction.Right : Direction.Left, forceDirectionChange: true);
        princess.Loop(princess.AnimationsData.Idle);
        CatInteractionWithPrincessType type = GetRandomEnum();
        Vector3 floor = RoomBase.OnFloor(princess.Position); // she may just have been dropped
        Tween.Position(princess.Transform, floor, TWEEN_TIME).With(Ease.OutQuart);
        // Both slide for the same time, so waiting for the cat's tween covers hers too.
        yield return Wait.For(Tween.Position(cat.Transform, SetInteractionPos(floor, isLeft ? -1 : 1, type), TWEEN_TIME).With(Ease.OutQuart));

        if (princess.IsAlive) Answer(princess, isLeft ? Direction.Left : Direction.Right, type);
        KMCCatAnimationsData all = cat.KMCCatAnimationsData;
        if (type == CatInteractionWithPrincessType.LegRub)
        {
            cat.Say(KMCCatSounds.Land);
            yield return Wait.For(cat.PlayAnimation(all.Land, loop: false));
        }
        catAudioSource = cat.Say(KMCCatSounds.PrincessInteraction1);
        // The list begins with the leg rub and then petting, the other way round from the enum:
        // LegRub (1) plays entry 0, Petting (0) entry 1, and 2 to 4 match.
        yield return Wait.For(cat.PlayAnimation(all.PrincessInteractions[type switch
        {
            CatInteractionWithPrincessType.LegRub => 0,
            CatInteractionWithPrincessType.Petting => 1,
            _ => (int)type,
        }], loop: false));
        cat.SetWalkState();
    }

    private void Answer(PrincessBehaviour princess, Direction side, CatInteractionWithPrincessType type)
    {
        PrincessAnimationsData all = princess.AnimationsData;
        princess.PlayAnimation(type switch
        {
            CatInteractionWithPrincessType.Petting => all.CatInteraction.GetDirectionAnimation(side),
            CatInteractionWithPrincessType.PlaysWithPrincessToy => all.CatInteractionPlay.GetDirectionAnimation(side),
            _ => all.CatForwardInteraction,
        }, loop: false);
        princess.AddToPlaySequence(all.Idle, loop: true);
        princessAudioSource = SoundController.Instance.OrNone?.PlayPrincessSound(
            type == CatInteractionWithPrincessType.LegRub ? PrincessSounds.InteractionWithCat1 : PrincessSounds.InteractionWithCat2, 1, true, CreatureBehaviour.Position.X);
    }

    private CatInteractionWithPrincessType GetRandomEnum()
    {
        CatInteractionWithPrincessType next;
        // Draws again only if both plays before were this one: after LegRub, LegRub a third is
        // refused, after Petting, LegRub it may come.
        do next = Chance.Pick(plays);
        while (next == last && next == beforeLast);
        (beforeLast, last) = (last, next);
        return next;
    }

    /// <summary>
    /// The side is -1 with the cat at her left. With her at x 4, y 0, petting from there puts it at
    /// 2.4, -0.5 and a leg rub at 4, -0.66; both take the depth of y -0.5.
    /// </summary>
    private static Vector3 SetInteractionPos(Vector3 princess, int side, CatInteractionWithPrincessType type)
    {
        float y = princess.Y - IN_FRONT, z = RoomBase.GetZFromY(y);
        return type is CatInteractionWithPrincessType.Petting or CatInteractionWithPrincessType.PlaysWithPrincessToy
            ? new Vector3(princess.X + side * BESIDE, y, z)
            : new Vector3(princess.X, y - AT_HER_FEET, z);
    }

    public void OnStateExit(CreatureState creatureState)
    {
        // Left running, the routine would later call SetWalkState and pull the cat out of its new
        // state.
        play?.Stop();
        SoundController.Instance.OrNone?.StopAudioSource(princessAudioSource);
        SoundController.Instance.OrNone?.StopAudioSource(catAudioSource);
        // Sends her walking only if she is still in Petting; a princess called away keeps her new
        // state.
        CreatureBehaviour.LetPrincessGo();
        CreatureBehaviour.ResetInteractionCooldown();
    }
}
