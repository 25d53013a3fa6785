/// <summary>A gift with the egg of a princess. Locked, it waits at the side; then it flies to its place, and a tap opens it.</summary>
public sealed class EggGiftBox : Component, IPointerClick
{
    /// <summary>
    /// Available means that a tap opens the box. Locked also stands for a box still in flight and
    /// for one that has just been opened.
    /// </summary>
    public enum GiftBoxState { Locked = 0, Available = 1 }

    /// <summary>
    /// ARRIVED is compared with a squared distance, so it means 0.00001 units; NO_WAY is compared
    /// with a plain length.
    /// </summary>
    private const float HIDE_ANIM_DURATION = 0.4f, ARRIVED = 1e-10f, NO_WAY = 1e-5f;
    private const float FLIGHT_DELAY = 1.25f, FLIGHT_TIME = 1, BOUNCE = 35, BOUNCE_TIME = 0.28f, LID_DELAY = 0.07f;

    public HoldButton giftHoldButton = null!;
    public Image eggImage = null!, giftBoxTop = null!, giftBoxFront = null!, giftBoxBack = null!, lockImage = null!;
    /// <summary>Carries the box before all that changes behind it.</summary>
    public Image cloud = null!;
    public Template fxTemplate = null!;
    /// <summary>Follows the egg on its way out.</summary>
    public TrailRenderer trail = null!;
    /// <summary>Where the locked box waits.</summary>
    public RectTransform lockedPosition = null!;
    public Vector3 eggImageMovePos = new(10.3f, 130, 0), eggImageExitPos = new(10.3f, 200, 0), eggImageScalePos = new(0.8f, 1, 0);
    public Vector3 giftBoxTopMovePos = new(4.4f, 157, 0), giftBoxTopExitPos = new(-116, 156, 0), giftBoxFrontScale = new(1.2f, 1.1f, 0);

    private Transform homeButton = null!;
    private Vector3 initialPosition;
    private BezierPath moveToInitPosPath = null!;
    private GiftBoxState currentState;

    /// <summary>The player opens it.</summary>
    public event Action<PrincessType, EggGiftBox>? OnGiftBoxClick;
    /// <summary>The egg has left the screen by the button that leads home.</summary>
    public event Action? OnHomeButtonReach;

    public LockedEggRewardPrincess LockedEggAnimal { get; private set; } = null!;

    /// <summary>
    /// Home must be read before Init moves a locked box aside. The path joins the local positions
    /// of lockedPosition and of the box, so both must be measured in the same parent space.
    /// </summary>
    public override void OnCreated()
    {
        initialPosition = Transform.LocalPosition;
        moveToInitPosPath = new BezierPath(lockedPosition.LocalPosition, new Vector3(100, 250, 0), new Vector3(800, 400, 0), initialPosition);
    }

    /// <summary>
    /// An unlocked box stays at home and begins to stir; a locked one is put at the side and keeps
    /// still until Unlock.
    /// </summary>
    public void Init(LockedEggRewardPrincess lockedAnimal, bool isUnlocked, Transform homeBtnTransform)
    {
        (LockedEggAnimal, homeButton) = (lockedAnimal, homeBtnTransform);
        eggImage.Sprite = lockedAnimal.AnimalEgg;
        lockImage.Object.Active = !isUnlocked;
        currentState = isUnlocked ? GiftBoxState.Available : GiftBoxState.Locked;
        if (isUnlocked) PlayIdleAnimation();
        else Transform.WorldPosition = lockedPosition.WorldPosition;
    }

    public void PlayIdleAnimation()
    {
        Tween.LocalPosition(eggImage.Transform, eggImageMovePos, 1).With(Ease.InBounce).PingPong();
        Tween.Scale(eggImage.Transform, eggImageScalePos, 1).With(Ease.InBounce).PingPong();
        // The lid follows the egg 0.07 seconds late. These swings have no end of their own;
        // PlayUnlockAnimation cancels them.
        Tween.LocalPosition(giftBoxTop.Transform, giftBoxTopMovePos, 1).With(Ease.InBounce).PingPong().After(LID_DELAY);
    }

    public void Unlock()
    {
        // Does nothing if the box is hidden, already available, or its egg is marked as unlocked
        // in the player's data, so it must be called before that mark is set.
        if (!Object.Active || currentState != GiftBoxState.Locked || PlayerDataManager.Instance.EggRewardPrincessesData[LockedEggAnimal.Type].IsEggUnlocked) return;
        giftHoldButton.Enabled = false;
        // The state stays Locked during the flight, so a tap on the way gets only the refusing
        // sound.
        MoveToInitialPosition();
        PlayIdleAnimation();
        lockImage.Object.Active = false;
    }

    public void MoveToInitialPosition()
    {
        // A box that is already at home skips flight and bounce and can be opened at once.
        if (Vector3.DistanceSquared(Transform.LocalPosition, initialPosition) < ARRIVED)
        {
            currentState = GiftBoxState.Available;
            return;
        }
        // The burst and the opening sound wait for the delay of 1.25 seconds, as they belong to
        // the start of the flight and not to this call.
        Tween.Along(Transform, moveToInitPosPath, FLIGHT_TIME, isLocal: true).After(FLIGHT_DELAY).OnStart(() =>
        {
            fxTemplate.Copy(lockedPosition.WorldPosition - new Vector3(0, 0, 0.5f), Quaternion.Identity, lockedPosition);
            InteractionSounds.BoxOpen.Play();
        }).OnComplete(() =>
        {
            InteractionSounds.BoxDrop.Play();
            // Only the end of the bounce makes the box available, about 2.25 seconds and the
            // bounce after the call.
            Tween.LocalY(Transform, initialPosition.Y + BOUNCE, BOUNCE_TIME).With(Ease.OutSine).PingPong(1).OnComplete(() => currentState = GiftBoxState.Available);
        });
    }

    public void OnPointerClick(Pointer pointer)
    {
        // Read once, so that the sound and the decision rest on the same state.
        bool isAvailable = currentState == GiftBoxState.Available;
        (isAvailable ? UISounds.ButtonClick : UISounds.NotEnough).Play();
        if (!isAvailable) return;
        currentState = GiftBoxState.Locked; // it opens once
        OnGiftBoxClick?.Invoke(LockedEggAnimal.Type, this);
    }

    public void PlayUnlockAnimation()
    {
        // The idle swings are ended first, or they would pull egg and lid back against the new
        // movements.
        Tween.CancelAll(eggImage);
        Tween.CancelAll(giftBoxTop);
        InteractionSounds.BoxOpen.Play();
        Burst(Transform.WorldPosition);
        Tween.Scale(eggImage.Transform, 1, 0.5f);
        Tween.Scale(giftBoxBack.Transform, giftBoxFrontScale, 1);
        Tween.Scale(giftBoxFront.Transform, giftBoxFrontScale, 1);
        Tween.Angle(giftBoxTop.Transform, 45, 0.8f);
        // Once the lid has flown off after 0.8 seconds, the box and its cloud fade; the egg is
        // left out, as it still has its way to go.
        Tween.LocalPosition(giftBoxTop.Transform, giftBoxTopExitPos, 0.8f).With(Ease.OutElastic).OnComplete(() =>
        {
            foreach (Image part in (ReadOnlySpan<Image>)[giftBoxTop, giftBoxBack, giftBoxFront, cloud]) Tween.Alpha(part, 0, HIDE_ANIM_DURATION);
        });
        // Runs beside the lid's movement and takes 1 second; its end, not the fading, sends the
        // egg on.
        Tween.LocalPosition(eggImage.Transform, eggImageExitPos, 1).With(Ease.OutSine).OnComplete(SendEggHome);
    }

    private void SendEggHome()
    {
        trail.Object.Active = true;
        Vector3 homeBtnPosition = homeButton.WorldPosition, way = homeBtnPosition - eggImage.Transform.WorldPosition;
        // A way too short to have a direction is set to zero, for which Atan2 gives 0, so the egg
        // turns to -90.
        if (way.Length() <= NO_WAY) way = Vector3.Zero;
        // Taking off 90 measures the angle from straight up: a button right above gives 90 - 90 =
        // 0, one to the left 180 - 90 = 90.
        Tween.Angle(eggImage.Transform, MathF.Atan2(way.Y, way.X) * (180 / MathF.PI) - 90, 0.5f).With(Ease.InExpo);
        Tween.Position(eggImage.Transform, homeBtnPosition, 1).With(Ease.InExpo).OnComplete(() =>
        {
            Burst(homeBtnPosition);
            Tween.Alpha(eggImage, 0, HIDE_ANIM_DURATION).OnComplete(() => Object.Active = false);
            // Told on arrival, while the egg is still fading; the box is switched off only 0.4
            // seconds later.
            OnHomeButtonReach?.Invoke();
        });
    }

    private void Burst(Vector3 place) => fxTemplate.Copy(place, Quaternion.Identity, lockedPosition);
}
