/*
 * Runs one place in the row: draws its dish with a portion badge or price, and passes pointer
 * events to the FeedingItemManager, which decides what may be dragged and when the row turns. A
 * drag goes from OnDragBegin through OnDrag to OnDragEnd, after which AnimateConsume or
 * AnimateMoveBack is called from outside. Both keep this dish the manager's current one until
 * their flight completes and calls manager.Reset, so no other can be taken meanwhile. Places are
 * reused for other dishes through Refresh, so work that ends later must keep the dish it began
 * with. Initialize comes first, because it sets the manager.
 */
using System.Globalization;
using static FeedingItemManager;

/// <summary>A place in the row of dishes: the dish itself, how many portions the player has, or what more of them cost. It is dragged to the princess.</summary>
public sealed class FeedingItem : Component, IPointerClick, IDrag
{
    private const float ANIMATION_TIME = 0.3f, ANIMATE_ITEM_MOVE_TIME_PADDING = 0.05f, CONSUME_TIME = 0.15f;
    private const float PULSE = 0.9f, PULSE_TIME = 0.15f, HOP = 0.28f, HOP_TIME = 0.16f;
    /// <summary>A dish in front looks larger than one at the back of the table: sizes for heights.</summary>
    private const float BACK_SIZE = 0.84f, FRONT_SIZE = 1.04f, DEPTH = 0.7f;
    private const int RESTING_ORDER = 12, LIFTED_ORDER = 30;

    public SortingGroup group = null!;
    /// <summary>The dish with its shadow, which grows towards the viewer.</summary>
    public Transform dish = null!;
    public SpriteRenderer spriteRenderer = null!, foodShadowSpriteRenderer = null!;
    /// <summary>What it stands on; it stays when the dish is taken away.</summary>
    public Transform stand = null!;
    public SceneObject coinsBuyButton = null!, adWatchButton = null!, amountBadge = null!;
    public Label priceText = null!, amountText = null!;
    /// <summary>Small copies of the dish that fly about when more of it was bought.</summary>
    public Template purchaseParticles = null!;

    private Vector3 startPos;
    private FeedingItemManager manager = null!;
    private EatingActivityBaseItem show = null!;
    private bool canBeDragged, isTaken;
    /// <summary>
    /// Shared by flying back, being eaten and growing again, so that starting or stopping one of
    /// them ends whichever was under way.
    /// </summary>
    private Tween flight;

    public FeedingItemData Data { get; private set; } = null!;
    public int Amount => GetAmount(Data);
    public Vector3 InitialItemScale => Vector3.One;

    private bool IsFree => Data.LockType == CustomizationItemUnlockType.Unlocked;
    private bool IsForFilm => Data.LockType.Payment == Payment.Film;
    /// <summary>
    /// The portion count matters only for a dish that is not free, since "and" binds before "or"
    /// here; a free dish can be dragged with an amount of 0.
    /// </summary>
    private bool IsInactive => !canBeDragged || manager.IsAnimating || !IsFree && Amount < 1;

    public override void OnEnabled() => AdServices.OnRewardedAdsChange += OnPaymentChanged;
    public override void OnDisabled() => AdServices.OnRewardedAdsChange -= OnPaymentChanged;

    private void OnPaymentChanged()
    {
        // The dish in hand is left out, because RefreshUI would bring back the badge that
        // DisableUI hid; it is refreshed when its flight ends or is stopped.
        if (!manager.IsCurrent(this)) RefreshUI();
    }

    // ---- which dish

    public void Initialize(FeedingItemData data, FeedingItemManager feedingItemManager, Vector3 pos)
    {
        manager = feedingItemManager;
        // Beside the dish instead of under it, the stand does not follow a drag, and both local
        // positions are measured from the same parent, as OnLateFrame needs.
        stand.SetParent(manager.Transform);
        Tween.CancelAll(Object);
        (Transform.LocalPosition, Transform.LocalScale) = (pos, InitialItemScale);
        Lift(false);
        Refresh(data, pos);
        // Nothing can be dragged until Enable(true) is called, so that call has to come after this
        // one.
        canBeDragged = isTaken = false;
    }

    /// <summary>
    /// Changes the dish and the place it returns to, but does not move it: when the row turns, the
    /// manager's own animation does that.
    /// </summary>
    public void Refresh(FeedingItemData data, Vector3 pos)
    {
        Data = data;
        startPos = pos;
        spriteRenderer.sprite = data.Sprite;
        spriteRenderer.Transform.LocalPosition = new Vector3(data.SpriteOffset, 0);
        spriteRenderer.Transform.LocalScale = new Vector3(data.SpriteScale, 1);
        foodShadowSpriteRenderer.Transform.LocalPosition = data.ShadowOffset;
        foodShadowSpriteRenderer.Transform.LocalScale = data.ShadowScale;
        foodShadowSpriteRenderer.Alpha = data.ShadowOpacity;
        show = manager.TryGetEatingActivityItem(data);
        RefreshUI();
    }

    /// <summary>
    /// For a dish that is not free, 2 portions show the badge "x2" and no button; 0 portions show
    /// no badge and either the film or the coin button. A free dish shows none of them.
    /// </summary>
    public void RefreshUI()
    {
        int amount = Amount;
        bool isForSale = !IsFree && amount < 1;
        amountBadge.Active = !IsFree && amount > 0;
        amountText.Text = string.Create(CultureInfo.InvariantCulture, $"x{amount}");
        coinsBuyButton.Active = isForSale && !IsForFilm;
        adWatchButton.Active = isForSale && IsForFilm;
        priceText.Text = Data.Price.ToString(CultureInfo.InvariantCulture);
    }

    public void DisableUI() => amountBadge.Active = coinsBuyButton.Active = adWatchButton.Active = false;

    public void Enable(bool state) => canBeDragged = state;

    public override void OnLateFrame()
    {
        float size = SizeAt(Transform.LocalPosition.Y);
        dish.LocalScale = new Vector3(size, size, 1);
        if (manager.IsCurrent(this)) return; // the stand stays on the table
        stand.LocalPosition = Transform.LocalPosition;
        stand.LocalScale = Transform.LocalScale * size;
    }

    /// <summary>
    /// Height 0 or less gives 1.04 and 0.7 or more gives 0.84; halfway, at 0.35, it is 0.94.
    /// </summary>
    private static float SizeAt(float height) => float.Lerp(FRONT_SIZE, BACK_SIZE, Math.Clamp(height / DEPTH, 0, 1));

    // ---- the finger

    /// <summary>It hops: it wants to be carried to her. If it has to be paid for, its price answers too.</summary>
    public void OnPointerClick(Pointer pointer)
    {
        if (!canBeDragged || manager.IsAnimating || manager.IsCurrent(this)) return;
        UISounds.EatingItemPickUp.Play();
        Tween.CancelAll(dish.Object);
        // A hop cut short by another tap would leave the dish in the air, and the next one would
        // start from there.
        dish.LocalPosition = default;
        Tween.LocalY(dish, HOP, HOP_TIME).With(Ease.OutQuad).PingPong(1).OnComplete(static () => UISounds.EatingItemPlaceDown.Play());
        // Dragging is allowed and the row is still at this point, so only a dish that must be paid
        // for and has no portions left gets past here.
        if (!IsInactive) return;
        Pulse(coinsBuyButton.Transform);
        Pulse(adWatchButton.Transform);
    }

    public void OnDragBegin(Pointer pointer)
    {
        Vector3 point = Locate(pointer);
        if (IsInactive || !manager.TryBeginDrag(this, new Vector2(point.X, point.Y))) return;
        DisableUI();
        flight.Cancel();
        Lift(true);
        UISounds.EatingItemPickUp.Play();
    }

    public void OnDrag(Pointer pointer)
    {
        Vector3 point = Locate(pointer);
        if (manager.Follow(this, new Vector2(point.X, point.Y))) Position = point;
    }

    public void OnDragEnd(Pointer pointer)
    {
        Vector3 point = Locate(pointer);
        // A drag refused at its beginning ends here as a swipe over the table. When a long drag
        // has turned the row, IsDragging is still true, so EndDrag runs and clears the state for
        // the next drag.
        if (manager.IsDragging) manager.EndDrag(this, new Vector2(point.X, point.Y));
        else manager.OnDragEnd(pointer);
    }

    private Vector3 Locate(Pointer pointer) => Camera.Main is { } eye ? eye.ScreenToWorld(pointer.Position, 0) with { Z = Position.Z } : Position;

    private void Lift(bool isOn) => group.sortingOrder = isOn ? LIFTED_ORDER : RESTING_ORDER;

    // ---- afterwards

    public void AnimateMoveBack()
    {
        flight.Cancel();
        flight = Tween.LocalPosition(Transform, startPos, ANIMATION_TIME).After(ANIMATE_ITEM_MOVE_TIME_PADDING).With(Ease.InOutCubic).OnComplete(Settle);
    }

    /// <summary>The row turns: it goes along, though not out of her hands.</summary>
    internal void StopFlight()
    {
        flight.Cancel();
        // A dish being eaten jumps home, while one that was only held is carried on by the turning
        // row from where it is. The scale is restored below because a cancelled flight may have
        // left it half shrunk.
        if (isTaken) Transform.LocalPosition = startPos;
        isTaken = false;
        Transform.LocalScale = InitialItemScale;
        Lift(false);
        RefreshUI();
    }

    private void Settle()
    {
        Lift(false);
        RefreshUI();
        manager.Reset(this);
        UISounds.EatingItemPlaceDown.Play();
    }

    /// <summary>
    /// The portion is taken off at once, not when she has eaten; the manager gives it back if the
    /// show is cancelled early. AddAmount refreshes the badge of this place too, so DisableUI has
    /// to follow it.
    /// </summary>
    public void AnimateConsume()
    {
        manager.IncrementValue(DictionaryType.ConsumedItem, Data.FoodType, 1);
        manager.AddAmount(Data, -1);
        DisableUI();
        flight.Cancel();
        isTaken = true;
        flight = Tween.Scale(Transform, 0, CONSUME_TIME).With(Ease.InOutCubic).OnComplete(() =>
        {
            isTaken = false;
            Transform.LocalPosition = startPos;
            Lift(false);
            RefreshUI();
            // The row is released while the dish is still at scale 0, so the next one can be taken
            // before this one has grown back.
            manager.Reset(this);
            flight = Tween.Scale(Transform, InitialItemScale, CONSUME_TIME).With(Ease.OutBack);
        });
    }

    public void HandleEatingAnimations(PrincessBehaviour princess)
    {
        // This ends the show before it, with a refund if one is due, and switches the new show on
        // before it starts.
        manager.SetActiveEatingActivityItem(show);
        show.StartItemAnimations(princess);
    }

    // ---- buying

    public void TryBuy()
    {
        Pulse(coinsBuyButton.Transform);
        Pulse(adWatchButton.Transform);
        if (Amount > 0 || IsFree) return;
        FeedingItemData wanted = Data; // the row may turn before a film is over
        if (IsForFilm) manager.TryShowAd(wanted, success => OnAdFinished(wanted, success));
        else if (manager.TryBuyWithCoins(wanted)) Receive(wanted, DictionaryType.BoughtItemWithCoins);
    }

    private static void Pulse(Transform button)
    {
        Tween.CancelAll(button.Object);
        button.LocalScale = Vector3.One;
        Tween.Scale(button, PULSE, PULSE_TIME).OnComplete(() => Tween.Scale(button, 1, PULSE_TIME).With(Ease.OutBack));
    }

    private void OnAdFinished(FeedingItemData wanted, bool success)
    {
        (success ? UISounds.ClothBuy : UISounds.NotEnough).Play();
        if (success) Receive(wanted, DictionaryType.BoughtItemWithAd);
    }

    /// <summary>
    /// Uses the dish that was paid for, not Data, which may be another by now. AddAmount refreshes
    /// whichever places show it: 0 portions and an AmountToGet of 3 give "x3".
    /// </summary>
    private void Receive(FeedingItemData bought, DictionaryType way)
    {
        manager.IncrementValue(way, bought.FoodType, 1);
        manager.AddAmount(bought, bought.AmountToGet);
        purchaseParticles.Copy(dish.WorldPosition, Quaternion.Identity, Transform).GetComponent<ParticleSystem>()!.SetSprite(bought.Sprite);
    }
}
