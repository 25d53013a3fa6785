/// <summary>The wand and the food at the edge of the screen. Those that are there move together.</summary>
public sealed class FoodItemsManager : Component
{
    private const float GROW_TIME = 0.4f;

    /// <summary>The boxes in their order, and the places for them, which are seen while somebody has them.</summary>
    public ItemBehaviour[] itemBehaviours = [];
    public RectTransform[] uiSlots = [];
    public Template carryingHand = null!;

    private readonly Dictionary<ItemType, ItemBehaviour> items = [];
    private bool foodBoxIsShown;
    private CarryingHand? hand;

    public UIWandItemBox? UIWandItemBox { get; private set; }

    private static PrincessManager Princesses => RoomBase.Instance.PrincessesManager;

    public override void OnCreated()
    {
        foreach (ItemBehaviour box in itemBehaviours)
        {
            box.Init();
            items.Add(box.itemType, box);
        }
        UIWandItemBox = items.GetValueOrDefault(ItemType.Wand) as UIWandItemBox;
        AspectRatioListener.OnAspectRatioChanged += Repack;
    }

    public override void OnDestroyed() => AspectRatioListener.OnAspectRatioChanged -= Repack;

    /// <summary>The wand is there as soon as it can be used.</summary>
    public void ActivateWandUI()
    {
        if (!Princesses.HasEggWithLock && Princesses.SpawnedPrincessCount == 0)
        {
            HideItem(ItemType.Wand);
            return;
        }
        if (!UIWandItemBox.IsAlive || UIWandItemBox.Object.Active) return;
        UIWandItemBox.ShowWithDelay();
        UpdateItemInitialPos();
    }

    /// <summary>There is food as soon as somebody can eat it.</summary>
    /// <param name="force">Brings back what was hidden meanwhile.</param>
    public void ActivateFoodBoxUIElements(bool force)
    {
        bool isNeeded = Princesses.SpawnedPrincessCount > 0;
        if (isNeeded == foodBoxIsShown && !(isNeeded && force)) return;
        foodBoxIsShown = isNeeded;
        foreach (ItemType food in (ReadOnlySpan<ItemType>)[ItemType.FoodBox, ItemType.Drink])
        {
            if (isNeeded) ShowItem(food);
            else HideItem(food);
        }
    }

    /// <summary>Once a day there is a birthday cake for somebody, where one can be celebrated.</summary>
    public void TryUnlockCake()
    {
        if (Princesses.SpawnedPrincessCount > 0 && BirthdayController.IsCakeDue && RoomBase.Instance.bdayController is { IsDestroyed: false, IsInProgress: false }) ShowItem(ItemType.BirthdayCake);
    }

    public void ShowItem(ItemType _type)
    {
        if (!items.TryGetValue(_type, out ItemBehaviour? box) || box.Object.Active) return;
        Grow(box.Transform);
        box.Show(); // the cake pulses instead
        UpdateItemInitialPos();
    }

    public void HideItem(ItemType _type)
    {
        if (!items.TryGetValue(_type, out ItemBehaviour? box) || !box.Object.Active) return;
        box.Hide();
        UpdateItemInitialPos();
    }

    /// <summary>A hand takes it there, for those who only tap. One hand is enough, and none can set out while the tools are hidden.</summary>
    public void ShowWay(ItemBehaviour box, Transform goal, float height)
    {
        if (hand.IsAlive || !IsEffective) return;
        hand = carryingHand.Copy(Transform).GetComponent<CarryingHand>()!;
        hand.Carry(box, goal, height);
    }

    /// <summary>She thinks of food, and the player wonders what to do about it.</summary>
    public void ShowFoodFor(PrincessBehaviour princess)
    {
        if (items.TryGetValue(ItemType.FoodBox, out ItemBehaviour? food) && food.IsEffective) food.ShowWayTo(princess);
    }

    /// <summary>Whatever is being dragged goes back.</summary>
    public void CancelInteraction()
    {
        foreach (ItemBehaviour box in itemBehaviours) box.CancelInteraction(false);
    }

    /// <summary>A popup or an activity takes over.</summary>
    public void DeactivateNoDecorateGroup() => CancelInteraction();

    /// <summary>The room is the player's again, and its buttons tell what is new.</summary>
    public void ActivateNoDecorateGroup()
    {
        RoomBase.Instance.shopController.OrNone?.TryNotifyIfCanPurchaseNewEgg();
        RoomBase.Instance.gamesManager.OrNone?.TryShowNotification();
    }

    private static void Grow(Transform tool)
    {
        tool.LocalScale = Vector3.Zero;
        Tween.Scale(tool, 1, GROW_TIME).With(Ease.OutBack);
    }

    private void Repack(float aspectRatio) => UpdateItemInitialPos();

    private void UpdateItemInitialPos()
    {
        int place = 0;
        foreach (ItemBehaviour box in itemBehaviours)
        {
            if (!box.Object.Active) continue;
            if (!uiSlots[place].Object.Active) Grow(uiSlots[place]);
            uiSlots[place].Object.Active = true;
            box.SetSlot(uiSlots[place++]);
        }
        for (; place < uiSlots.Length; place++) uiSlots[place].Object.Active = false;
    }
}
