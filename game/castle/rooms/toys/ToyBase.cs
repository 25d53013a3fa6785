public enum EquippableMapObjectState { Empty = 0, Equipping = 1, Equipped = 2, Removing = 3, Removed = 4 }
public enum CreatureJumpState { Start = 0, InAir = 1, End = 2, Neutral = 3 }
public enum EquipType { Auto = 0, Force = 1 }

/// <summary>
/// A toy for one princess. She jumps on when she is dropped there or walks into it, stays a while and jumps back to where she came
/// from. Each toy adds its show by overriding the steps of her stay.
/// </summary>
public abstract class ToyBase : UnlockableItem
{
    /// <summary>A jump takes two thirds of a second.</summary>
    private const float JUMP_SPEED = 1.5f;
    /// <summary>After a stay, and at its start, nothing takes her for a moment.</summary>
    protected const float COOLDOWN = 0.3f;
    /// <summary>Parts of a jump: at its top she takes her new place in the drawing order, and almost there she gets ready to sit.</summary>
    private const float TOP = 0.5f, ALMOST_THERE = 2 / 3f;
    /// <summary>How much flatter she gets where she lands, and when she is touched.</summary>
    private const float LANDING = 0.12f, TOUCHED = 0.1f;

    /// <summary>Where she sits; its turn is hers.</summary>
    public Transform toySnapPosition = null!;
    public float jumpHeight = 2;
    public float timeInToy = 5;
    /// <summary>She sits upright, however the seat is turned.</summary>
    public bool freezeRotation;
    /// <summary>How softly she turns in a jump, in seconds.</summary>
    public float smoothTime = 0.1f;
    public bool shouldHideHatWhileInUse;
    /// <summary>Appears above her when the toy is tapped; stars, if a toy has nothing of its own.</summary>
    public Template? toyInteractFXPrefab;
    public bool shouldDisableCollideableWhileInUse = true;
    public bool animalCanBeRemovedManually = true;
    public bool animalCanBeTeleportedOut = true;
    public bool animalCanBeTeleportedOutForActivity = true;
    /// <summary>Touching her touches the toy, and she answers. Otherwise she minds no finger.</summary>
    public bool transferAnimalTouch = true;
    public bool dropOtherDraggingAnimalsOnEquip;
    /// <summary>She is drawn as one figure, not with parts of the toy between hers.</summary>
    public bool usingSortingGroup = true;
    public Vector3 animalPosOffset;
    public bool disableShadowOnEquip = true;

    protected PrincessBehaviour? princess;
    protected EquippableMapObjectState state;
    protected CreatureJumpState jumpState = CreatureJumpState.InAir;
    protected float equipedTimer;
    /// <summary>Where she lands when she leaves.</summary>
    protected Vector3 beginPos;
    private Vector3 startPos, jumpEndPosition;
    private float jumpTime, smoothAngleVelocity;

    public EquippableMapObjectState State => state;
    public PrincessBehaviour? Princess => princess.OrNone;
    public EquipType EquipType { get; private set; }
    public override bool IsFree => state == EquippableMapObjectState.Empty;
    /// <summary>How much of the present jump is done.</summary>
    protected float JumpShare => Math.Clamp(jumpTime, 0, 1);
    public override bool CameraMovementAllowed => true;
    public virtual bool PrincessCanBeRemovedManually => animalCanBeRemovedManually;
    public virtual bool PrincessCanBeTeleportedOut => animalCanBeTeleportedOut;
    public virtual bool PrincessCanBeTeleportedOutForActivity => animalCanBeTeleportedOut && animalCanBeTeleportedOutForActivity;
    public virtual bool CanInteractWithParts => true;
    public bool CanTransferPrincessTouchToToy => transferAnimalTouch;
    public bool UsingSortingGroup => usingSortingGroup;

    public override void Init()
    {
        base.Init();
        SetEmpty();
        jumpState = CreatureJumpState.InAir;
    }

    public void SetEmpty() => state = EquippableMapObjectState.Empty;

    /// <summary>For toys that no display of the room brings.</summary>
    public bool AddHoverFeedbackManually()
    {
        if (Hover is not { } hover) return false;
        HoverFeedbackController.Instance.OrNone?.AddNewHoverFeedback(hover);
        return true;
    }

    // ---- getting in

    public override void OnTriggerEntered(Collider3 other)
    {
        if (state != EquippableMapObjectState.Empty || other.Object.GetComponent<PrincessBehaviour>() is not { } visitor) return;
        if (visitor.State is CreatureState.Dragging or CreatureState.Talking or CreatureState.InToy or CreatureState.InPod or CreatureState.ShowAffection
            or CreatureState.InBed or CreatureState.WaitingForFood or CreatureState.MovingToToy or CreatureState.AwaitMoveToToyState) return;
        if (!visitor.CoolDownTimer.IsCooldownCompleteForObject(Object) || visitor.InteractType == InteractionTypes.StrongSwipe) return;
        EquipToy(visitor, selfEquipped: true);
    }

    public override void OnContactBegun(Contact contact)
    {
        if (contact.Other is Collider3 other) OnTriggerEntered(other);
    }

    /// <summary>Takes her, if it is free and she may come.</summary>
    public virtual bool EquipToy(PrincessBehaviour princess, bool selfEquipped = false, bool equippedByMovingPrincess = false,
        bool fixPrincessYPositionInToy = false, bool equippedByDraggingPrincess = false)
    {
        if (state != EquippableMapObjectState.Empty || !princess.IsAlive || !princess.CanInteract || !princess.CanUseObject(Object, ignoreCooldown: false)) return false;
        EquipType = princess.State == CreatureState.GetBackUp ? EquipType.Force : EquipType.Auto;
        princess.UseToy(this);
        BeginEquip(princess);
        return true;
    }

    protected virtual void BeginEquip(PrincessBehaviour princess)
    {
        this.princess = princess;
        princess.Transform.WorldRotation = Quaternion.Identity;
        princess.rigidBody.isKinematic = true;
        princess.DisableRagdoll();
        princess.toy = this;
        beginPos = PlaceBefore(princess.Position.X, princess.Position.Z);
        BeginJump(EquippableMapObjectState.Equipping);
        if (Hover is { } hover)
        {
            hover.CanHover = false;
            HoverFeedbackController.Instance.OrNone?.StopActiveHover();
        }
        if (dropOtherDraggingAnimalsOnEquip) StartRoutine(DropAnyDraggingPrincesses());
    }

    private static IEnumerator<Wait> DropAnyDraggingPrincesses()
    {
        yield return Wait.NextFrame;
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
    }

    private void BeginJump(EquippableMapObjectState next)
    {
        startPos = princess!.Position;
        jumpTime = 0;
        jumpState = CreatureJumpState.Start;
        state = next;
    }

    // ---- the steps of her stay

    public override void OnFixedStep()
    {
        CheckForTouchEnd();
        if (state is EquippableMapObjectState.Equipping or EquippableMapObjectState.Equipped or EquippableMapObjectState.Removing && !princess.IsAlive)
        {
            EndRemove();
            return;
        }
        switch (state)
        {
            case EquippableMapObjectState.Equipping: Equiping(); break;
            case EquippableMapObjectState.Equipped: EquipedUpdate(); break;
            case EquippableMapObjectState.Removing: Removing(); break;
            case EquippableMapObjectState.Removed: RemovedUpdate(); break;
        }
    }

    /// <summary>Shows a jump evenly between the fixed steps that decide on it.</summary>
    public override void OnFrame()
    {
        if (jumpTime is <= 0 or >= 1 || jumpState != CreatureJumpState.InAir || Princess is not { } flying) return;
        flying.Position = Parabola(startPos, state == EquippableMapObjectState.Equipping ? jumpEndPosition : beginPos, jumpTime + Clock.Unspent * JUMP_SPEED);
    }

    private void Equiping()
    {
        switch (jumpState)
        {
            case CreatureJumpState.Start: TakeOff(); break;
            case CreatureJumpState.InAir: FlyToSeat(); break;
            case CreatureJumpState.End: EndEquip(); break;
        }
    }

    private void FlyToSeat()
    {
        float before = jumpTime;
        UpdateInAir();
        if (before < TOP && jumpTime >= TOP)
        {
            princess!.ShowInFront(false);
            princess.SetSortingGroup(usingSortingGroup);
        }
        if (before < ALMOST_THERE && jumpTime >= ALMOST_THERE) TakePose();
    }

    /// <summary>Still in the air she turns and draws up her legs as she is going to sit.</summary>
    protected virtual void TakePose()
    {
        princess!.Loop(princess.AnimationsData.Neutral);
        princess.Loop(princess.AnimationsData.Idle);
    }

    private void TakeOff()
    {
        princess!.TakeOff();
        jumpState = CreatureJumpState.InAir;
    }

    protected virtual void UpdateInAir()
    {
        if (jumpTime == 0) jumpEndPosition = toySnapPosition.WorldPosition + animalPosOffset;
        if (!AnimateFromTo(jumpEndPosition, toySnapPosition.WorldAngles.Z)) return;
        princess!.Position = jumpEndPosition;
        jumpState = CreatureJumpState.End;
        JumpEnded();
    }

    /// <summary>She has landed on the seat.</summary>
    protected virtual void JumpEnded() { }

    /// <summary>Moves her on by one step of a jump and says whether she has landed.</summary>
    private bool AnimateFromTo(Vector3 end, float rotation)
    {
        if (jumpTime <= 0) SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalJump, 2, true, Position.X);
        jumpTime += Clock.FIXED_STEP * JUMP_SPEED;
        princess!.Position = Parabola(startPos, end, jumpTime);
        float angle = Angles.Between(0, princess.Transform.WorldAngles.Z);
        angle = Smooth.Follow(angle, angle + Angles.Between(angle, freezeRotation ? 0 : rotation), ref smoothAngleVelocity, smoothTime, Clock.FIXED_STEP);
        princess.Transform.WorldAngles = new Vector3(0, 0, angle);
        if (jumpTime < 1) return false;
        (state == EquippableMapObjectState.Equipping ? Landing : PrincessSounds.AnimalDrop).PlayAt(Position.X);
        return true;
    }

    /// <summary>What is heard as she lands on the seat.</summary>
    protected virtual PrincessSounds Landing => PrincessSounds.AnimalDrop;

    /// <summary>From the floor and back she jumps high above the seat. There she changes her place in depth at once, so that she passes through no rim.</summary>
    private Vector3 Parabola(Vector3 start, Vector3 end, float time)
    {
        float climb = state == EquippableMapObjectState.Equipping ? end.Y - start.Y : start.Y - end.Y;
        return MathHelper.Parabola(start, end, jumpHeight + MathF.Max(climb, 0) / 2, MathF.Min(time, 1)) with { Z = time < TOP ? start.Z : end.Z };
    }

    /// <summary>She sits: her stay begins.</summary>
    protected virtual void EndEquip()
    {
        ToggleCollideable(!shouldDisableCollideableWhileInUse);
        if (freezeRotation) princess!.Transform.WorldRotation = Quaternion.Identity;
        princess!.Squash(LANDING);
        state = EquippableMapObjectState.Equipped;
        princess.CoolDownTimer.StartTimer(Object, COOLDOWN, false);
        if (disableShadowOnEquip) princess.EnableShadow(false);
        if (shouldHideHatWhileInUse) TryHideHat();
        equipedTimer = 0;
    }

    protected virtual void EquipedUpdate()
    {
        equipedTimer += Clock.FIXED_STEP;
        if (equipedTimer < timeInToy) return;
        BeginRemove();
        equipedTimer = 0;
    }

    // ---- getting out

    public virtual void BeginRemove()
    {
        princess!.SetSortingGroup(true);
        princess.ResetTrack(AnimationTrack.Emotion);
        princess.ResetTrack(AnimationTrack.Movement);
        BeginJump(EquippableMapObjectState.Removing);
    }

    protected virtual void Removing()
    {
        switch (jumpState)
        {
            case CreatureJumpState.Start:
                princess!.LoopInTheAir();
                jumpState = CreatureJumpState.InAir;
                break;
            case CreatureJumpState.InAir when AnimateFromTo(beginPos, 0):
                princess!.Position = beginPos;
                princess.Squash(LANDING);
                jumpState = CreatureJumpState.End;
                break;
            case CreatureJumpState.End:
                EndRemove();
                break;
        }
    }

    /// <summary>Her stay is over, however it ended: everything is as it was before.</summary>
    protected virtual void EndRemove()
    {
        ToggleCollideable(true);
        state = EquippableMapObjectState.Removed;
        if (Hover is { } hover) hover.CanHover = true;
        PrincessBehaviour? leaving = Princess;
        princess = null;
        if (!leaving.IsAlive) return;
        if (shouldHideHatWhileInUse) leaving.ShowHiddenClothType(ClothType.HeadAccessories);
        leaving.toy = null;
        leaving.SetSortingGroup(true);
        leaving.CoolDownTimer.StartTimer(Object, COOLDOWN, false);
        leaving.Transform.WorldRotation = Quaternion.Identity;
        leaving.sphereCollider.Enabled = true;
        leaving.rigidBody.usesGravity = true;
        leaving.rigidBody.isKinematic = false;
        leaving.EnableShadow(true);
        leaving.SetWalkState();
    }

    protected virtual void RemovedUpdate() => SetEmpty();

    /// <summary>She is taken out at once, to be elsewhere.</summary>
    public void TryForceRemove()
    {
        if (state is EquippableMapObjectState.Equipping or EquippableMapObjectState.Equipped or EquippableMapObjectState.Removing) EndRemove();
    }

    /// <summary>She was taken out while her show was running.</summary>
    public virtual void CancelAnimations() { }

    public override void OnDisabled()
    {
        if (Princess is not { State: CreatureState.InToy } guest) return;
        guest.Position = beginPos;
        EndRemove();
    }

    // ---- fingers and hats

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        if (!Princess.IsAlive) Hover.OrNone?.HoverFor(touch);
        else if (transferAnimalTouch) Stir();
    }

    /// <summary>What is heard of her when she is touched.</summary>
    protected virtual PrincessSounds Answer => PrincessSounds.AnimalLaugh;

    /// <summary>She answers a finger.</summary>
    public void Stir()
    {
        if (Princess is not { } guest) return;
        if (toyInteractFXPrefab.IsAlive) toyInteractFXPrefab.Copy(guest.Position + new Vector3(0, 0.6f, 0), Quaternion.Identity, RoomBase.Current.OrNone?.GameParent);
        else if (RoomBase.Current is { IsDestroyed: false } room) room.StarFXPrefab.Copy(guest.Position + new Vector3(0, 2 * guest.Transform.LocalScale.Y, -1), Quaternion.Identity, room.GameParent);
        guest.Squash(TOUCHED);
        Answer.PlayAt(Position.X);
    }

    protected virtual void TryHideHat() => Princess.OrNone?.HideClothType(ClothType.HeadAccessories);

    /// <summary>While she sits there, fingers meet her and not the toy behind her.</summary>
    private void ToggleCollideable(bool isOn)
    {
        if (shouldDisableCollideableWhileInUse && Hover.OrNone?.GetComponent<Collider2>() is { } area) area.Enabled = isOn;
    }
}
