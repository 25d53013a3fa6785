/// <summary>
/// The row of dishes before her. It shows a few of them; a swipe to either side or an arrow turns it by one. It also has the shows of
/// the dishes, and counts what was bought and eaten in a visit.
/// </summary>
public sealed partial class FeedingItemManager : Component, IDrag
{
    private const string SAVED_DATA_SUFIX = "_food";
    private const string EATING_ACTIVITY_ITEM_IDENTIFIER_SUFFIX = "_EatingActivityItem";
    /// <summary>A finger that has gone so far to the side, and hardly up, turns the row.</summary>
    private const float SWIPE_X = 0.3f, SWIPE_Y = 0.4f;
    /// <summary>Seconds after which it turns under a finger that is not lifted.</summary>
    private const float LONG_DRAG = 1;
    /// <summary>Seconds in which the table comes and goes.</summary>
    private const float SLIDE_TIME = 0.8f;
    /// <summary>The whole row with its prices. In an upright window it is smaller, so that nothing of it is out of sight.</summary>
    private const float WIDTH = 11.2f;

    /// <summary>From right to left: a swipe takes the row along with the finger.</summary>
    public List<Vector3> pagePositions = [];
    /// <summary>Seconds in which it turns.</summary>
    public float animateTime = 0.45f;
    public Template slotTemplate = null!;
    /// <summary>The buttons that turn it.</summary>
    public SceneObject arrows = null!;
    /// <summary>In the order of the row.</summary>
    public List<FeedingItemData> data = [];

    private readonly List<EatingActivityBaseItem> eatingActivityBaseItemPool = [];
    private FeedingItem[] currentItems = [];
    private EatingActivityBaseItem? running;
    private FeedingItem? currentDraggedItem;
    private Action<FeedingItem> onItemDragged = static _ => { };
    private Action onEaten = static () => { }, onShown = static () => { };
    private Routine? changing;
    private int currentStartIndex;
    private bool isShowingAd;
    private float timeHasBeenDraggingFor;
    /// <summary>Where the finger is that took a dish.</summary>
    private Vector2 touchPos;

    public bool IsDragging { get; private set; }
    /// <summary>The row turned under the finger that is still down: it carries nothing any more.</summary>
    public bool HasRotatedThroughTheList { get; private set; }
    public Vector2 TouchStartPos { get; private set; }
    public bool IsAnimating { get; private set; }
    public IReadOnlyList<FeedingItem> Items => currentItems;

    private static CoinsBar CoinsBar => RoomBase.Instance.UiManager.CoinsBar;

    // ---- a visit

    /// <param name="onItemDragged">Told which dish was let go.</param>
    /// <param name="onEaten">Told of each dish that she has eaten.</param>
    /// <param name="onShown">Told when a show is over.</param>
    public void Initialize(Action<FeedingItem> onItemDragged, Action onEaten, Action onShown)
    {
        (this.onItemDragged, this.onEaten, this.onShown) = (onItemDragged, onEaten, onShown);
        currentStartIndex = 0;
        IsAnimating = IsDragging = HasRotatedThroughTheList = false;
        currentDraggedItem = null;
        ForgetTallies();
        if (currentItems.Length == 0) currentItems = [.. pagePositions.Select((_, place) => MakeSlot(place))];
        for (int i = 0; i < currentItems.Length; i++) currentItems[i].Initialize(DataAt(i), this, pagePositions[i]);
    }

    private FeedingItem MakeSlot(int place)
    {
        SceneObject slot = slotTemplate.Copy(Position, Quaternion.Identity, Transform);
        slot.Name += place + 1;
        return slot.GetComponent<FeedingItem>()!;
    }

    public void Enable(bool state)
    {
        Touches.IsSingle = state;
        arrows.Active = false;
        changing?.Stop();
        if (state) Object.Active = true;
        if (Object.ActiveInHierarchy) changing = StartRoutine(state ? ShowArrowsLater() : HideLater());
        EnableDragging(state);
    }

    private IEnumerator<Wait> ShowArrowsLater()
    {
        yield return Wait.Seconds(SLIDE_TIME);
        arrows.Active = true;
    }

    private IEnumerator<Wait> HideLater()
    {
        yield return Wait.Seconds(SLIDE_TIME);
        Object.Active = false;
    }

    public void EnableDragging(bool state)
    {
        foreach (FeedingItem item in currentItems) item.Enable(state);
    }

    public override void OnDisabled()
    {
        Touches.IsSingle = false;
        SendTallies();
    }

    // ---- turning

    public void NextPage() => Turn(true);
    public void PreviousPage() => Turn(false);

    private void Turn(bool forward)
    {
        if (!IsAnimating && !IsDragging && !currentDraggedItem.IsAlive) Animate(forward);
    }

    private FeedingItemData DataAt(int slot) => data[(currentStartIndex + slot) % data.Count];

    /// <summary>Every dish moves on by one place; the one at the end shrinks away and comes back at the other end as another dish.</summary>
    private void Animate(bool forward)
    {
        IsAnimating = true;
        UISounds.EatingItemSwipe.Play();
        int last = currentItems.Length - 1, step = forward ? -1 : 1, leaving = forward ? 0 : last, arriving = last - leaving;
        FeedingItem moved = currentItems[leaving];
        for (int i = 0; i < currentItems.Length; i++)
            if (i != leaving) Tween.LocalPosition(currentItems[i].Transform, pagePositions[i + step], animateTime).With(Ease.OutBack, 0.9f);
        moved.Transform.LocalPosition = pagePositions[leaving] + new Vector3(0, 0, 0.01f);
        Tween.Scale(moved.Transform, 0, animateTime / 2).With(Ease.OutExpo).OnComplete(() =>
        {
            if (forward) Array.Copy(currentItems, 1, currentItems, 0, last);
            else Array.Copy(currentItems, 0, currentItems, 1, last);
            currentItems[arriving] = moved;
            moved.Transform.LocalPosition = pagePositions[arriving];
            currentStartIndex = (currentStartIndex - step + data.Count) % data.Count;
            for (int i = 0; i < currentItems.Length; i++) currentItems[i].Refresh(DataAt(i), pagePositions[i]);
            Tween.Scale(moved.Transform, moved.InitialItemScale, animateTime / 2).With(Ease.OutBack).OnComplete(() => IsAnimating = false);
        });
    }

    // ---- the finger

    /// <summary>One dish at a time.</summary>
    internal bool TryBeginDrag(FeedingItem item, Vector2 point)
    {
        if (IsDragging || currentDraggedItem.IsAlive) return false;
        running.OrNone?.TrySetParticlesState(false);
        (currentDraggedItem, IsDragging, TouchStartPos, touchPos) = (item, true, point, point);
        timeHasBeenDraggingFor = 0;
        return true;
    }

    /// <returns>Whether it still has the dish in hand.</returns>
    internal bool Follow(FeedingItem item, Vector2 point)
    {
        touchPos = point;
        return IsDragging && IsCurrent(item);
    }

    internal bool IsCurrent(FeedingItem item) => ReferenceEquals(currentDraggedItem, item);

    /// <summary>It is back in its place.</summary>
    internal void Reset(FeedingItem item)
    {
        if (IsCurrent(item)) currentDraggedItem = null;
    }

    internal void EndDrag(FeedingItem item, Vector2 point)
    {
        IsDragging = false;
        bool hasTurned = HasRotatedThroughTheList;
        HasRotatedThroughTheList = false;
        if (hasTurned) return;
        running.OrNone?.TrySetParticlesState(true);
        onItemDragged(item);
        if (!IsSwipe(point)) return;
        item.StopFlight();
        TurnAfter(point);
    }

    public void OnDrag(Pointer pointer) { }

    /// <summary>The table itself, or a dish that cannot be taken, was swiped.</summary>
    public void OnDragEnd(Pointer pointer)
    {
        if (IsDragging || currentDraggedItem.IsAlive || Camera.Main is not { } eye) return;
        Vector3 from = eye.ScreenToWorld(pointer.PressPosition, 0), to = eye.ScreenToWorld(pointer.Position, 0);
        TouchStartPos = new Vector2(from.X, from.Y);
        Vector2 point = new(to.X, to.Y);
        if (IsSwipe(point)) TurnAfter(point);
    }

    public override void OnFrame()
    {
        if (Camera.Main is { } eye) Transform.LocalScale = new Vector3(MathF.Min(1, 2 * eye.size * eye.Aspect / WIDTH));
        TurnUnderLongDrag();
    }

    /// <summary>Whoever holds a dish to one side without lifting it wants to see what comes next, and what comes after that.</summary>
    private void TurnUnderLongDrag()
    {
        if (!IsDragging) return;
        timeHasBeenDraggingFor += Clock.FrameTime;
        if (timeHasBeenDraggingFor < LONG_DRAG) return;
        timeHasBeenDraggingFor = 0;
        if (!IsSwipe(touchPos)) return;
        if (currentDraggedItem is { } item)
        {
            HasRotatedThroughTheList = true;
            running.OrNone?.TrySetParticlesState(true);
            item.StopFlight();
        }
        TurnAfter(touchPos);
    }

    private bool IsSwipe(Vector2 point) => MathF.Abs(point.X - TouchStartPos.X) >= SWIPE_X && point.Y - TouchStartPos.Y <= SWIPE_Y;

    private void TurnAfter(Vector2 point)
    {
        currentDraggedItem = null;
        if (!IsAnimating) Animate(point.X > TouchStartPos.X);
    }

    // ---- the shows

    /// <summary>The show of a dish. It is made when the dish first comes into view, and waits.</summary>
    public EatingActivityBaseItem TryGetEatingActivityItem(FeedingItemData data)
    {
        string name = data.FoodType + EATING_ACTIVITY_ITEM_IDENTIFIER_SUFFIX;
        EatingActivityBaseItem? item = eatingActivityBaseItemPool.Find(one => one.Name == name);
        if (item.IsAlive) return item;
        item = data.EatingActivityBaseItem.Copy(Transform.Parent).GetComponent<EatingActivityBaseItem>()!;
        item.Object.Name = name;
        item.Object.Active = false;
        item.Eaten += () => onEaten();
        item.WorkCompleted += () => onShown();
        item.CanceledEarly += () =>
        {
            IncrementValue(DictionaryType.RefundedItem, data.FoodType, 1);
            AddAmount(data, 1);
        };
        eatingActivityBaseItemPool.Add(item);
        return item;
    }

    /// <summary>A new show begins, whatever becomes of the last one.</summary>
    public void SetActiveEatingActivityItem(EatingActivityBaseItem item)
    {
        Interrupt(canRefund: true);
        item.Object.Active = true;
        running = item;
    }

    public void Interrupt(bool canRefund)
    {
        if (!running.IsAlive) return;
        running.InterruptItemConsume(canRefund);
        running.Object.Active = false;
        running = null;
    }

    public void DestroyTemplatePool()
    {
        Interrupt(canRefund: false);
        foreach (EatingActivityBaseItem item in eatingActivityBaseItemPool) item.Object.Destroy();
        eatingActivityBaseItemPool.Clear();
    }

    // ---- portions

    public static int GetAmount(FeedingItemData data) => Math.Max(0, SavedData.GetInt(data.FoodType + SAVED_DATA_SUFIX, 0));

    /// <summary>What is free is not counted.</summary>
    public void AddAmount(FeedingItemData data, int amountToAdd)
    {
        if (data.LockType == CustomizationItemUnlockType.Unlocked) return;
        SavedData.SetInt(data.FoodType + SAVED_DATA_SUFIX, GetAmount(data) + amountToAdd);
        foreach (FeedingItem item in currentItems)
            if (item.Data == data) item.RefreshUI();
    }

    public bool TryBuyWithCoins(FeedingItemData data)
    {
        if (!CoinsBar.TryPay(data.Price)) return false;
        UISounds.ClothBuy.Play();
        return true;
    }

    public void TryShowAd(FeedingItemData data, Action<bool> onAdFinished)
    {
        if (isShowingAd) return;
        isShowingAd = true;
        AdViewer.TryPlayAdRewarded(AdLocation.KEYWORD_TOOL_UNLOCK, success =>
        {
            isShowingAd = false;
            onAdFinished(success);
        }, "eating", data.FoodType.ToString());
    }
}
