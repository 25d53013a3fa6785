/// <summary>The finger that picks her up, carries her and lets her go, and what she falls on.</summary>
public sealed partial class PrincessBehaviour
{
    /// <summary>Caught in these, she also forgets which toys she has just left.</summary>
    private static readonly CreatureStates caughtStates = new(CreatureState.MidAir, CreatureState.TransitioningWalkState);
    private static readonly CreatureStates busyStates = new(CreatureState.Talking, CreatureState.InToy, CreatureState.InPod, CreatureState.PhysicsTakeOver,
        CreatureState.MidAir, CreatureState.InBed);

    /// <summary>The child has tapped the bubble that asked for it.</summary>
    public bool CanGrow { get; private set; }
    public override bool CanInteract => !mindBubble.IsShowing && !busyStates.Contains(State);

    public override void OnTouch(KamoTouch touch)
    {
        if (IsMachineWorking()) return;
        if (mindBubble.IsShowing && mindBubble.CanGrowUp)
        {
            CanGrow = true;
            mindBubble.Hide();
            return;
        }
        if (State == CreatureState.InToy)
        {
            Touch = touch;
            if (toy.IsAlive && toy.CanTransferPrincessTouchToToy) toy.OnTouch(touch);
        }
        CreatureState before = State;
        if (caughtStates.Contains(before))
        {
            CoolDownTimer.Reset();
            BeginDrag(touch);
        }
        else base.OnTouch(touch);
        if (State != CreatureState.Dragging || before == CreatureState.Dragging) return;
        mindBubble.Hide(); // while it shows, no toy would take her
        PrincessBalancer.Instance.UpdatePrincessUse(PrincessType);
    }

    /// <summary>Gives her to the thing that swells for her, or else to whatever lies under the finger that has just let her go.</summary>
    public void OnPrincessRelease(bool checkEquip)
    {
        if (!checkEquip || !CanInteract || Touch is null || InputManager.Instance is not { } input) return;
        SceneObject? below = HoverFeedbackController.Instance.OrNone?.FindFor(this).OrNone?.Object;
        if (below.IsAlive) CoolDownTimer.Reset(); // it has promised to take her
        else
        {
            collideableCollider.Enabled = false;
            below = input.GetCollisionObject(Touch.Pos.X, Touch.Pos.Y);
            collideableCollider.Enabled = true;
        }
        if (below.IsAlive && below.GetComponent<Collideable>() is { } thing) TryEquipItem(thing);
    }

    public void TryEquipItem(Collideable collideable)
    {
        if (collideable.Touchable is ToyBase below) below.EquipToy(this, equippedByDraggingPrincess: true);
    }

    public override bool CanUseObject(SceneObject obj, bool ignoreCooldown) => ignoreCooldown || CoolDownTimer.IsCooldownCompleteForObject(obj);
}
