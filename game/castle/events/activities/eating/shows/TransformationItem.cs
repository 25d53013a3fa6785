/// <summary>She turns into somebody else for a while: a puff, and a creature comes flying or jumping in her place.</summary>
public abstract class TransformationItem : EatingActivityBaseItem
{
    private const float SHRINK_TIME = 0.5f, FADE_TIME = 1, LEAVE_TIME = 0.5f;

    public List<SpriteRenderer> backgroundSpritesToAnimate = [], foregroundSpritesToAnimate = [];
    /// <summary>How much of the table's room the background hides.</summary>
    public float backgroundOpacity = 0.65f;
    /// <summary>Who she becomes. In the scene the creature stands where it comes to.</summary>
    public SkeletonRenderer creature = null!;
    /// <summary>Where it waits off the stage.</summary>
    public Transform moveFromPosition = null!;
    public ClipReference creatureAnimation = null!;
    public float arrivalTime = 1;
    /// <summary>How often it moves before it leaves.</summary>
    public int rounds = 1;
    /// <summary>The puff in which she disappears and comes back.</summary>
    public Template cloudPoof = null!;

    private SceneObject? cloud;
    private Vector3 stagePosition;

    /// <summary>Seconds for which the creature stays.</summary>
    protected virtual float StayTime => creatureAnimation.Duration * rounds;

    public override void OnCreated()
    {
        stagePosition = creature.Transform.LocalPosition;
        base.OnCreated();
    }

    protected override IEnumerator<Wait> TellShow()
    {
        yield return Wait.Seconds(Eat());
        Puff();
        Keep(Tween.Scale(PrincessVisuals, 0, SHRINK_TIME));
        creature.Object.Active = true;
        creature.Tracks.Loop(creatureAnimation);
        Move();
        Keep(Tween.LocalPosition(creature.Transform, stagePosition, arrivalTime).With(Ease.OutBack, 0.8f));
        AnimateSpritesOpacityChange(foregroundSpritesToAnimate, 1, FADE_TIME);
        AnimateSpritesOpacityChange(backgroundSpritesToAnimate, backgroundOpacity, FADE_TIME);
        yield return Wait.Seconds(StayTime);
        Puff();
        BeginReturn();
        Keep(Tween.LocalPosition(creature.Transform, moveFromPosition.LocalPosition, LEAVE_TIME).OnComplete(() => creature.Object.Active = false));
        AnimateSpritesOpacityChange(foregroundSpritesToAnimate, 0, FADE_TIME);
        AnimateSpritesOpacityChange(backgroundSpritesToAnimate, 0, FADE_TIME);
        Keep(Tween.Scale(PrincessVisuals, 1, SHRINK_TIME).With(Ease.OutBack));
    }

    protected virtual void BeginReturn() { }

    private void Puff()
    {
        cloud.OrNone?.Destroy();
        cloud = cloudPoof.Copy(Transform);
    }

    protected override void Rest()
    {
        cloud.OrNone?.Destroy();
        creature.Transform.LocalPosition = moveFromPosition.LocalPosition;
        creature.Object.Active = false;
        SetSpriteOpacity(backgroundSpritesToAnimate, 0);
        SetSpriteOpacity(foregroundSpritesToAnimate, 0);
    }
}
