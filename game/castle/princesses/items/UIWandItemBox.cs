/// <summary>The magic wand, which opens the locks of eggs.</summary>
public sealed class UIWandItemBox : ItemBehaviour
{
    private const string TUTORIAL_SAVE_STRING = "tutorialMode";
    /// <summary>Seconds over an egg after which it works by itself.</summary>
    private const float HOLD_TIME = 0.5f;
    private const float GROW_TIME = 1, FLIGHT_TIME = 2, FLYING_SIZE = 2;
    /// <summary>The wand that flew in stays until the one in the box is seen.</summary>
    private const float COVER_TIME = 0.05f;

    /// <summary>Swings over the egg.</summary>
    public Template wandAnimator = null!;
    /// <summary>Brings the wand to its place when a new player first needs it.</summary>
    public Template fakeWandGO = null!;
    /// <summary>Follows the wand through the room.</summary>
    public Template particles = null!;
    public SkeletonGraphic image = null!;
    /// <summary>Plays once for a new player.</summary>
    public SpineAni attentionAnim = null!, idleAnim = null!;
    /// <summary>It glows on the finger.</summary>
    public SpineAni heldAnim = null!;
    /// <summary>The wand that flew in folds its wings.</summary>
    public SpineAni landAnim = null!;
    /// <summary>Seconds before a new player meets it.</summary>
    public float delay = 4;

    private Routine? appearing;
    private SceneObject? sparkles;
    private PlayedSound? wandHold;
    /// <summary>
    /// Seconds that an egg has been under the wand without a break; one frame without an egg sets
    /// it back to 0.
    /// </summary>
    private float holdTimer;
    private SpineAnimationsController? animations;

    /// <summary>
    /// True from the first frame of dragging, not from the touch itself, until EndHolding.
    /// </summary>
    public bool IsHoldingWand { get; private set; }

    private SpineAnimationsController Animations => animations ??= new SpineAnimationsController(image.Skeleton);
    /// <summary>
    /// The saved mark or the unlocked princess is enough here, while ShowTutorial asks for the mark
    /// alone: who is known only by the princess skips the flight but still gets the attention
    /// animation once.
    /// </summary>
    private static bool IsKnown => SavedData.GetInt(TUTORIAL_SAVE_STRING, 0) != 0 || PrincessDataManager.Instance.PrincessExistsAndIsUnlocked(PrincessType.baroque);

    public override void Show()
    {
        base.Show();
        image.Enabled = true;
        Animations.Loop(idleAnim);
        // Comes after the idle loop, because for a new player its own animation has to replace
        // that one.
        ShowTutorial();
    }

    public override void Hide()
    {
        // Without this a wand still on its way would call Show later and bring the box back after
        // it was hidden.
        appearing?.Stop();
        appearing = null;
        EndHolding();
        base.Hide();
    }

    /// <summary>At once to those who know it.</summary>
    public void ShowWithDelay()
    {
        if (IsKnown)
        {
            Show();
            return;
        }
        Object.Active = true;
        // The object is active so that the routine can run, but with the picture off OnTouch and
        // ShowWayTo turn back at once: nobody can use the wand before it has landed.
        image.Enabled = false;
        appearing?.Stop();
        appearing = StartRoutine(Appear());
    }

    /// <summary>
    /// Each wait ends before the next step begins. With a delay of 4 the box shows itself after
    /// about 8 seconds: 4 of waiting, 1 of growing, 2 of flight and 1 of shrinking to normal size.
    /// </summary>
    private IEnumerator<Wait> Appear()
    {
        yield return Wait.Seconds(delay);
        SceneObject flying = fakeWandGO.Copy(Transform.Parent!.WorldPosition, Quaternion.Identity, Transform.Parent);
        flying.Transform.LocalScale = Vector3.Zero;
        yield return Wait.For(Tween.Scale(flying.Transform, FLYING_SIZE, GROW_TIME).With(Ease.OutBack));
        yield return Wait.For(Tween.Position(flying.Transform, SlotPlace, FLIGHT_TIME).With(Ease.OutQuad));
        new SpineAnimationsController(flying.GetComponentInChildren<SkeletonGraphic>()!.Skeleton).PlayAnimation(landAnim, loop: false);
        yield return Wait.For(Tween.Scale(flying.Transform, 1, GROW_TIME).With(Ease.InBack));
        Show();
        yield return Wait.Seconds(COVER_TIME);
        flying.Destroy();
    }

    private void ShowTutorial()
    {
        if (SavedData.GetInt(TUTORIAL_SAVE_STRING, 0) == 1) return;
        Animations.PlayAnimation(attentionAnim, loop: true);
        PlayAttentionEffect();
        UISounds.BottleShown.Play();
        // Saved as soon as it is shown, not when the wand is first used, so the next Show stays
        // with the idle animation.
        SavedData.SetInt(TUTORIAL_SAVE_STRING, 1);
    }

    /// <summary>It jumps and glows, and a hand takes it to the egg that needs it, if the player sees that.</summary>
    public void ShowWayTo(AnimalBabyBehaviour egg)
    {
        if (!image.Enabled || state == ItemState.Dragging || !RoomBase.Instance.ObjIsInCameraArea(egg.Object)) return;
        Animations.PlayAnimation(attentionAnim, loop: false);
        Animations.AddToPlaySequence(idleAnim, loop: true);
        ShowWayTo(egg.eggCenterTransform);
    }

    public override void OnTouch(KamoTouch touch)
    {
        // Leaving before the base method keeps the state from becoming Dragging.
        if (!image.Enabled) return;
        base.OnTouch(touch);
        Animations.Loop(heldAnim);
        holdTimer = 0;
        if (sparkles.IsAlive) return;
        sparkles = particles.Copy(WorldPoint, Quaternion.Identity, RoomBase.Instance.GameParent);
    }

    public override void CancelInteraction(bool force)
    {
        EndHolding();
        base.CancelInteraction(force);
    }

    private void EndHolding()
    {
        // The sparkles exist from the touch on, the sound only from the first Drag, so they are
        // removed ahead of the check. Hide comes through here too, and the check keeps it from
        // playing the release sound when nothing was held.
        if (sparkles.IsAlive) sparkles.Destroy();
        sparkles = null;
        if (!IsHoldingWand) return;
        IsHoldingWand = false;
        Animations.Loop(idleAnim);
        InteractionSounds.WandRelease.Play();
        SoundController.Instance.OrNone?.StopAudioSource(wandHold);
        wandHold = null;
    }

    protected override void Drag(bool isReleased)
    {
        // An egg whose lock can be opened wins over one that lies nearer; only if there is none
        // does any other egg count.
        AnimalBabyBehaviour? egg = FindUnderIt<AnimalBabyBehaviour>(static egg => egg.CanUnlockSingleLock()).OrNone ?? FindUnderIt<AnimalBabyBehaviour>(static _ => true);
        if (sparkles.IsAlive) sparkles.Transform.WorldPosition = WorldPoint;
        if (!IsHoldingWand)
        {
            IsHoldingWand = true;
            InteractionSounds.WandRelease.Play();
            wandHold = SoundController.Instance.OrNone?.PlayInteractionSound(InteractionSounds.WandHold, _isLooping: true);
        }
        // Called only for its effect: a princess walking under the wand stops, as she would for
        // food.
        if (!egg.IsAlive) FindEater();
        // With frames of 0.125 seconds the wand works by itself in the fourth frame over an egg,
        // at 0.5.
        holdTimer = egg.IsAlive ? holdTimer + Clock.FrameTime : 0;
        // Without an egg the timer is 0, so only a release gets past here and on to Refuse.
        if (!isReleased && holdTimer < HOLD_TIME) return;
        if (egg.IsAlive && egg.CanUnlockSingleLock()) Open(egg);
        if (egg.IsAlive)
        {
            // Ends the drag over any egg, opened or not, so no hand appears as it would after
            // Refuse. It also clears the touch, which keeps the next frame from opening the egg
            // again.
            CancelInteraction(false);
            return;
        }
        Refuse();
    }

    /// <summary>
    /// Eggs take the place of hungry princesses here. Refuse cancels the drag before calling this;
    /// otherwise ShowWayTo would turn back because of the Dragging state.
    /// </summary>
    protected override void ShowWay()
    {
        foreach (AnimalBabyBehaviour egg in RoomBase.Instance.PrincessesManager.EggPrincesses)
            if (egg.CanUnlockSingleLock()) ShowWayTo(egg);
    }

    private void Open(AnimalBabyBehaviour egg)
    {
        Vector3 middle = egg.eggCenterTransform.WorldPosition;
        PrincessSounds.EggHatchWandAppear.PlayAt(middle.X);
        wandAnimator.Copy(RoomBase.Instance.GameParent).GetComponent<WandAnimator>()!.Init(middle);
        egg.UnlockAllLocks();
        // The copy swings over the egg from now on, so the wand itself jumps home, and the return
        // that CancelInteraction starts has no way left to cover.
        MoveToSlot();
    }
}
