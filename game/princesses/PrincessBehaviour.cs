/// <summary>A grown-up princess who lives in a room.</summary>
public sealed class PrincessBehaviour : CreatureBehaviourBase
{
    public SkeletonRenderer skeletonAnimation = null!;
    public PrincessAnimationsData animationsData = null!;

    /// <summary>The toy that has her.</summary>
    [NotData] public ToyBase? toy;

    public PrincessType PrincessType { get; private set; }
    public PrincessAnimationsData AnimationsData => animationsData;
    public override bool CanInteract => State is not (CreatureState.Talking or CreatureState.InToy or CreatureState.InPod or CreatureState.PhysicsTakeOver
        or CreatureState.MidAir or CreatureState.InBed);

    public override bool CanUseObject(SceneObject obj, bool ignoreCooldown) => ignoreCooldown || CoolDownTimer.IsCooldownCompleteForObject(obj);

    /// <summary>A toy takes her.</summary>
    public void UseToy(ToyBase toy)
    {
        this.toy = toy;
        Transform.WorldRotation = Quaternion.Identity;
        rigidBody.usesGravity = false;
        rigidBody.Velocity = default;
        SetState(CreatureState.InToy);
    }

    /// <summary>Draws her as one figure, or lets parts of a toy come between hers.</summary>
    public void SetSortingGroup(bool enable) { }

    public bool HideClothType(ClothType type, bool removeItemFromCache) => false;
    public bool ShowHiddenClothType(ClothType type) => false;

    public override TrackEntry PlayAnimation(SpineAni spineAni, bool loop) => skeletonAnimation.Tracks.Set(spineAni.Ind, spineAni.RefAni, loop);
    public override void ResetTrack(AnimationTrack track) => skeletonAnimation.Tracks.Clear((int)track);
}
