/// <summary>The horse goes into the room behind the gate.</summary>
public sealed class RanchMinigameEntranceToyHorseAnimationHandler : CreatureMultipurposeToyHandler<HorseBehaviour>
{
    private const float FAREWELL_TIME = 0.8f, WAITING_TIME = 1;

    /// <summary>Where it vanishes.</summary>
    public Transform middleSnapPosition = null!;

    public override Transform? TryHandleAnimationSelection(bool isFirst) => isFirst ? middleSnapPosition : base.TryHandleAnimationSelection(isFirst);

    protected override IEnumerator<Wait> PlayAnimations(HorseBehaviour creature, bool isFirst, Action onComplete)
    {
        if (!isFirst)
        {
            creature.Loop(creature.AnimationsData.MapIdle1);
            yield return Wait.Seconds(WAITING_TIME);
            creature.Loop(creature.AnimationsData.MapHover);
            creature.PlayLeap();
            creature.AnimateFromToHandler.Set(creature.Position, middleSnapPosition.WorldPosition, shouldScale: true);
            yield return Wait.For(creature.AnimateFromToHandler.StartAnimationSequence()!);
        }
        yield return Wait.Seconds(FAREWELL_TIME);
        if (RoomBase.Instance.IsLeaving) yield break; // another horse went first, through another gate
        TempDataManager journey = TempDataManager.Instance;
        (journey.HorseSelectedForActivity, journey.EntryTypeToActivity) = (creature.HorseType, ActivityEntryType.FromHorseRanch);
        onComplete();
    }
}

/// <summary>The princess opens the gate for her horse with a wave of her wand.</summary>
public sealed class RanchMinigameEntranceToyPrincessAnimationHandler : CreatureMultipurposeToyHandler<PrincessBehaviour>
{
    /// <summary>Seconds until stars fly from her wand.</summary>
    private const float MAGIC = 0.45f;

    protected override IEnumerator<Wait> PlayAnimations(PrincessBehaviour creature, bool isFirst, Action onComplete)
    {
        creature.PlayAnimation(creature.AnimationsData.WandPulse.Right, loop: false);
        SoundController.Instance.OrNone?.PlayInteractionSound(InteractionSounds.WandRelease, _isSpatial: true, _positionX: creature.Position.X, _delay: MAGIC);
        creature.AddToPlaySequence(creature.AnimationsData.IdleDirectional.Right, loop: true);
        yield break; // the horse says when they go
    }
}
