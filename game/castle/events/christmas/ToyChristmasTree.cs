/// <summary>The tree. Whoever is put there has a party with all her friends; under it lies what Christmas brings.</summary>
public sealed class ToyChristmasTree : ToyBase
{
    public ToyCalendar calendar = null!;
    public ToyChristmasGiftbox giftBox = null!;
    public Transform treeDecorations = null!;
    public SceneObject rug = null!;

    /// <summary>
    /// Given by SetReferences, which must have run before a princess is put on the tree.
    /// </summary>
    private ChristmasPartyController christmasPartyController = null!;

    public ToyCalendar Calendar => calendar;
    public ToyChristmasGiftbox GiftBox => giftBox;
    public Transform DecorationsParent => treeDecorations;
    public SceneObject Rug => rug;

    public void SetReferences(PopupsManager popupsManager, ChristmasPartyController partyController)
    {
        calendar.SetPopupManager(popupsManager);
        christmasPartyController = partyController;
    }

    /// <summary>The tree is there: it can be played with.</summary>
    public void ShowHover() => Hover!.Object.Active = true;

    protected override void BeginEquip(PrincessBehaviour princess)
    {
        base.BeginEquip(princess);
        // The calendar makes room while she is at the tree and comes back in EndRemove.
        calendar.Show(false);
    }

    protected override void EndEquip()
    {
        base.EndEquip();
        // Only now is she in her place, and the party is held where she stands.
        christmasPartyController.StartCelebration(princess!, CelebrationTypes.ChristmasParty);
    }

    /// <summary>She stays exactly as long as the party.</summary>
    protected override void EquipedUpdate()
    {
        // Nobody calls the tree when the party ends, so it asks at every update.
        if (!christmasPartyController.IsInProgress) BeginRemove();
    }

    protected override void EndRemove()
    {
        base.EndRemove();
        // Does nothing if the calendar was hidden permanently in the meantime or before.
        calendar.Show(true);
    }

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        // A tap on the empty tree opens the calendar as a tap on the calendar itself would. It
        // must be active, so nothing opens while it is still in its box or once it is finished.
        if (!force && state == EquippableMapObjectState.Empty && calendar.Object.Active) calendar.ShowAdventCalendar();
    }
}

/// <summary>Stands under the tree and opens the advent calendar.</summary>
public sealed class ToyCalendar : UnlockableItem
{
    private const float PULSE_SIZE = 1.1f;

    /// <summary>It rises from the one place and stands at the other.</summary>
    public Transform moveTransform = null!, afterUnlockTransform = null!;

    private PopupsManager? popupsManager;
    /// <summary>
    /// isDeactivated is never taken back: after it, Show and ShowAdventCalendar do nothing.
    /// isPulsateAnimEnabled is kept for later, since Show starts the pulse only on arrival.
    /// </summary>
    private bool isDeactivated, isPulsateAnimEnabled;

    public void SetPopupManager(PopupsManager manager) => popupsManager = manager;

    public void Show(bool isEnabled)
    {
        // The middle condition comes down to being asked to show what is active already: true !=
        // !true holds, and the call is ignored. Show(false) always gets past it.
        if (isDeactivated || isEnabled != !Object.Active && isEnabled || !ChristmasEventDataManager.Instance.IsAdventCalendarUnlocked) return;
        Tween.CancelAll(this);
        if (isEnabled)
        {
            Object.Active = true;
            Transform.LocalScale = Vector3.Zero;
            Transform.LocalPosition = moveTransform.LocalPosition;
            // The pulse starts after the full second of rising, when the scaling, at 0.6 seconds,
            // is long done.
            Tween.LocalPosition(Transform, afterUnlockTransform.LocalPosition, 1).With(Ease.OutBounce).OnComplete(PlayPulsateAnimation);
            Tween.Scale(Transform, 1, 0.6f).With(Ease.OutBounce);
            InteractionSounds.BoxDrop.Play();
            return;
        }
        // Switched off at 0.7 seconds, after the shrinking has ended at 0.5, so it does not vanish
        // while still visible.
        Tween.LocalPosition(Transform, moveTransform.LocalPosition, 0.7f).With(Ease.OutQuart).OnComplete(() => Object.Active = false);
        Tween.Scale(Transform, 0, 0.5f).With(Ease.OutQuart);
    }

    public void HidePermanently(bool playAnimation)
    {
        if (playAnimation) Show(false);
        else Object.Active = false;
        // Has to come after Show(false), which returns at once when this is set and would leave
        // the calendar standing.
        isDeactivated = true;
    }

    private void PlayPulsateAnimation()
    {
        // Ends a pulse that is still running, so that two do not work on one scale. The size goes
        // back to 1 first, as a pulse cut short may have left it anywhere up to 1.1.
        Tween.CancelAll(this);
        Transform.LocalScale = Vector3.One;
        if (isPulsateAnimEnabled) Tween.Scale(Transform, PULSE_SIZE, 2).With(Ease.InQuad).PingPong();
    }

    public void EnableIdleAnimation(bool isEnabled)
    {
        isPulsateAnimEnabled = isEnabled;
        PlayPulsateAnimation();
    }

    /// <summary>
    /// Used when the tree arrives, without the animation of Show.
    /// </summary>
    public void ApplyAfterUnlockPosition() => Transform.LocalPosition = afterUnlockTransform.LocalPosition;

    public void ShowAdventCalendar()
    {
        // Before SetPopupManager was called there is nothing to open the calendar with, and the
        // tap passes without a sound.
        if (isDeactivated || !popupsManager.IsAlive) return;
        popupsManager.ShowPopup(Popups.AdventCalendar);
        UISounds.ButtonClick.Play();
    }

    public override void OnFrame() => CheckForTouchEnd();

    public override void OnTouchEnd(bool force)
    {
        base.OnTouchEnd(force);
        if (!force) ShowAdventCalendar();
    }
}

/// <summary>A present under the tree, before anybody knows what is in it.</summary>
public sealed class ToyChristmasGiftbox : GiftboxBase
{
    public string look = "";

    public event Action? OnGiftBoxClick;

    protected override string ChooseLook() => look;

    protected override void GiveContent()
    {
        // Comes before Leave, because the listener brings the calendar out from the position of
        // this box's pivot.
        OnGiftBoxClick?.Invoke();
        Leave();
    }
}
