/// <summary>What princesses, horses and the cat have in common: a body, a state, and a finger that may carry them.</summary>
public abstract class CreatureBehaviourBase : Touchable, IDragableCreature
{
    public Body3 rigidBody = null!;
    public SphereCollider sphereCollider = null!;
    /// <summary>Where a finger touches it.</summary>
    public Collider2 collideableCollider = null!;
    public CoolDownTimer coolDownTimer = null!;

    public CreatureState State { get; protected set; }
    public InteractionTypes InteractType { get; protected set; }
    public CoolDownTimer CoolDownTimer => coolDownTimer;
    public override bool CameraMovementAllowed => false;
    public virtual bool CanInteract => false;
    public virtual bool HasHoverFeedback => true;

    KamoTouch? IDragableCreature.Touch { get; set; }

    public virtual bool CanUseObject(SceneObject obj, bool ignoreCooldown) => false;
    public virtual void OnDragEnd(bool checkIfShouldEquip) { }
    public virtual void SetState(CreatureState state) => State = state;
    public virtual void SetWalkState() => SetState(CreatureState.Walking);
    public void DisableRagdoll() => rigidBody.isUpright = true;
    public virtual void EnableShadow(bool state) { }
    public abstract TrackEntry PlayAnimation(SpineAni spineAni, bool loop);
    public abstract void ResetTrack(AnimationTrack track);
}
