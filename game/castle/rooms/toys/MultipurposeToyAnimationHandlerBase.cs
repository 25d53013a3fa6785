/// <summary>What creatures of one kind do in a toy for several.</summary>
public abstract class MultipurposeToyAnimationHandlerBase : Component
{
    /// <summary>Where they do it, if not at the toy's own place.</summary>
    public Transform? snapPosition;

    /// <summary>Chooses what the next guest will do.</summary>
    /// <param name="isFirst">It was dropped here; otherwise the toy has fetched it.</param>
    /// <returns>Where; none for the toy's own place.</returns>
    public virtual Transform? TryHandleAnimationSelection(bool isFirst) => snapPosition.OrNone;

    /// <param name="onComplete">Ends the visit of all.</param>
    public abstract IEnumerator<Wait> PlayAnimations(CreatureBehaviourBase creature, bool isFirst, Action onComplete);

    /// <summary>However the visit ends, everything is as it was before.</summary>
    public virtual void TryCancelAnimations() { }
}

public abstract class CreatureMultipurposeToyHandler<T> : MultipurposeToyAnimationHandlerBase where T : CreatureBehaviourBase
{
    public sealed override IEnumerator<Wait> PlayAnimations(CreatureBehaviourBase creature, bool isFirst, Action onComplete) => PlayAnimations((T)creature, isFirst, onComplete);

    protected abstract IEnumerator<Wait> PlayAnimations(T creature, bool isFirst, Action onComplete);
}

/// <summary>How a toy takes creatures of one kind.</summary>
public sealed class CreatureTypeAnimationHandler
{
    public CreatureType creatureType;
    /// <summary>Without one they just sit there.</summary>
    public MultipurposeToyAnimationHandlerBase? animationHandler;
    /// <summary>Dropped there, it gets company of the other kind.</summary>
    public bool useAdditionalAnimationHandler;
    /// <summary>Dropped there, it shrinks to nothing on the way in.</summary>
    public bool scaleToZero;
    /// <summary>Fetched, it is simply there. Otherwise it grows out of nothing.</summary>
    public bool ignoreDefaultScaling;
    public Direction defaultDirection;
}

/// <summary>A place of its own for each guest.</summary>
public sealed class TransformAndDirectionCreatureType
{
    public Transform newTransform = null!;
    public Direction newDirection;
}
