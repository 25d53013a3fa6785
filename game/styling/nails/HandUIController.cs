public enum HandUIState { ShowingHand = 0, ShowingFinger = 1 }

/// <summary>The hand in the salon, or one finger of it from near. It knows what the hand wears and changes it.</summary>
public sealed class HandUIController : Component
{
    private const float CHANGE_DELAY = 0.05f, COVER_TIME = 0.15f, COVERED_TIME = 0.75f, PICK_SIZE = 0.8f;
    /// <summary>The finger comes nearer and the hand goes farther away: from this size, and in this time.</summary>
    private const float FINGER_FROM = 0.72f, HAND_FROM = 1.3f, APPROACH_TIME = 0.3f;
    /// <summary>What is put on lands from this size.</summary>
    private const float LANDING_SIZE = 1.6f, LANDING_TIME = 0.3f;

    /// <summary>As seen from the nail's root. There the tray hides the finger's end.</summary>
    private static readonly Vector2 fingerEnd = new(0, -400);

    public NailImageSetter hand = null!;
    public NailDrawingController drawing = null!;
    public SceneObject handParent = null!, fingerParent = null!;
    /// <summary>Of the finger, all that is seen.</summary>
    public RectTransform fingerView = null!;
    /// <summary>Lies round what can be chosen.</summary>
    public Template pickTemplate = null!;
    /// <summary>Lie over the hand.</summary>
    public RectTransform nailFingerSelectionParent = null!, ringSelectionParent = null!;
    public UIParticleSpawner nailCoverParticles = null!;

    private readonly Button[] ringPlaces = new Button[HandItemData.FINGER_COUNT];
    private RingData? selectedRing;
    private Routine? changing;
    private int updateFingerIndex = -1;

    public HandItemData Wears { get; } = new();
    public HandUIState CurrentHandState { get; private set; }
    public int SelectedFinger { get; private set; }
    public bool CanChooseNail { get; private set; }
    /// <summary>A ring on a finger can be taken off with a tap.</summary>
    [NotData] public bool areRingsLoose;

    public event Action<int>? OnFingerSelected;
    /// <summary>The hand wears something else than before.</summary>
    public event Action? Changed;

    private FingerItemData Finger => Wears.FingerItemData[SelectedFinger];

    public void InitHandUI(SkinColorType skin)
    {
        hand.ShowHand(skin);
        ShowAll();
        drawing.Changed += () =>
        {
            updateFingerIndex = SelectedFinger;
            Changed?.Invoke();
        };
        for (int i = 0; i < HandItemData.FINGER_COUNT; i++)
        {
            int finger = i;
            AddPick(nailFingerSelectionParent, hand.MiddleOfNail(i), 1).Clicked.Add(() => SetSelectedFinger(finger));
            ringPlaces[i] = AddPick(ringSelectionParent, hand.PlaceOfRing(i), PICK_SIZE);
            ringPlaces[i].Clicked.Add(() => OnRingPlaceClick(finger));
        }
        CloseRingSelection();
        fingerParent.Active = false;
    }

    private Button AddPick(RectTransform parent, Vector2 place, float size)
    {
        SceneObject pick = pickTemplate.Copy(parent);
        ((RectTransform)pick.Transform).AnchoredPosition = place;
        pick.Transform.LocalScale = new Vector3(size);
        return pick.GetComponent<Button>()!;
    }

    private void ShowAll() => hand.ShowAll(Wears, drawing.PaintOf);

    // ---- hand or finger

    public void TrySetHandUIState(HandUIState state, bool showFingerSelection)
    {
        CloseRingSelection();
        LetChooseNail(showFingerSelection);
        if (state == CurrentHandState) return;
        CurrentHandState = state;
        changing?.Stop();
        changing = StartRoutine(state == HandUIState.ShowingFinger ? ShowFinger() : ShowHand());
    }

    /// <summary>While a changed nail is still on its way to the hand, this is seen a little later.</summary>
    public void LetChooseNail(bool isAllowed)
    {
        CanChooseNail = isAllowed;
        if (updateFingerIndex < 0 || !isAllowed) nailFingerSelectionParent.Object.Active = isAllowed;
    }

    private IEnumerator<Wait> ShowFinger()
    {
        yield return Wait.Seconds(CHANGE_DELAY);
        nailFingerSelectionParent.Object.Active = handParent.Active = false;
        fingerParent.Active = true;
        Approach(fingerView, FINGER_FROM, fingerEnd);
    }

    /// <summary>From another size to its own, while one point stays where it is.</summary>
    private static void Approach(RectTransform view, float from, Vector2 point)
    {
        Tween.CancelAll(view);
        Tween.Value(from, 1, APPROACH_TIME, size =>
        {
            view.LocalScale = new Vector3(size);
            view.AnchoredPosition = point * (1 - size);
        }, view).With(Ease.OutCubic);
    }

    /// <summary>Sparkles lie over a nail that has changed, until it is seen on the hand.</summary>
    private IEnumerator<Wait> ShowHand()
    {
        yield return Wait.Seconds(CHANGE_DELAY);
        fingerParent.Active = false;
        handParent.Active = true;
        ShowAll();
        Approach((RectTransform)handParent.Transform, HAND_FROM, hand.MiddleOfNail(SelectedFinger));
        if (updateFingerIndex >= 0)
        {
            yield return Wait.Seconds(COVER_TIME);
            Sparkle(hand.Transform.ToWorld(new Vector3(hand.MiddleOfNail(updateFingerIndex), 0)));
            updateFingerIndex = -1;
            yield return Wait.Seconds(COVERED_TIME);
        }
        nailFingerSelectionParent.Object.Active = CanChooseNail;
    }

    public void SetSelectedFinger(int finger)
    {
        SelectedFinger = finger;
        drawing.SetUpNail(finger, Finger);
        TrySetHandUIState(HandUIState.ShowingFinger, showFingerSelection: false);
        OnFingerSelected?.Invoke(finger);
    }

    // ---- what it wears

    public bool IsItemApplied(NailActivityItemData item) => item switch
    {
        TattooData => Wears.TattooName == item.Name,
        NailPatternData => Finger.PatternName == item.Name,
        NailGemData => Finger.GemName == item.Name,
        _ => false,
    };

    public void ApplyItem(NailActivityItemData item) => Put(item.ItemType, item.Name);

    public void RemoveItem(NailActivitySelectableItemType type)
    {
        if (type == NailActivitySelectableItemType.NailColors) drawing.Clean();
        else if (type == NailActivitySelectableItemType.Nails) RemoveAllItems();
        else Put(type, HandItemData.NO_ITEM_STRING);
    }

    private void RemoveAllItems()
    {
        drawing.CleanAll();
        foreach (FingerItemData finger in Wears.FingerItemData) finger.PatternName = finger.GemName = HandItemData.NO_ITEM_STRING;
        Array.Fill(Wears.RingNames, HandItemData.NO_ITEM_STRING);
        Wears.TattooName = HandItemData.NO_ITEM_STRING;
        ShowAll();
        Changed?.Invoke();
    }

    private void Put(NailActivitySelectableItemType type, string name)
    {
        bool isPattern = type == NailActivitySelectableItemType.NailPatterns, isTattoo = type == NailActivitySelectableItemType.Tattoos;
        if (isTattoo) hand.SetTattoo(Wears.TattooName = name);
        else
        {
            if (isPattern) Finger.PatternName = name;
            else Finger.GemName = name;
            drawing.Show(Finger);
            updateFingerIndex = SelectedFinger;
        }
        if (name != HandItemData.NO_ITEM_STRING)
        {
            if (!isPattern) Land(isTattoo ? hand.Tattoo : drawing.Nail.Gem); // a pattern would reach beyond its nail
            Sparkle(isTattoo ? hand.Tattoo.WorldPosition : drawing.Nail.Gem.WorldPosition);
        }
        Changed?.Invoke();
    }

    private static void Land(Transform thing)
    {
        Tween.CancelAll(thing);
        thing.LocalScale = new Vector3(LANDING_SIZE);
        Tween.Scale(thing, 1, LANDING_TIME).With(Ease.OutBack);
    }

    private void Sparkle(Vector3 place) => nailCoverParticles.SpawnParticlesAtLocation(place, Color.White);

    // ---- rings

    /// <summary>One ring can go on every finger that has none.</summary>
    public void OpenRingSelection(RingData ring)
    {
        selectedRing = ring;
        ShowRingPlaces();
    }

    public void CloseRingSelection()
    {
        selectedRing = null;
        ShowRingPlaces();
    }

    /// <summary>A free place shows its mark while a ring waits for it; over a ring lies a mark that nobody sees.</summary>
    private void ShowRingPlaces()
    {
        for (int i = 0; i < ringPlaces.Length; i++)
        {
            bool hasRing = Wears.HasRing(i);
            ringPlaces[i].Object.Active = hasRing ? areRingsLoose : selectedRing is not null;
            ringPlaces[i].graphic!.Color = Color.White.WithAlpha(hasRing ? 0 : 1);
        }
    }

    private void OnRingPlaceClick(int finger)
    {
        bool isTakenOff = Wears.HasRing(finger);
        if (Pointers.IsHasty || !isTakenOff && selectedRing is null) return;
        Wears.RingNames[finger] = isTakenOff ? HandItemData.NO_ITEM_STRING : selectedRing!.Name;
        hand.SetRing(finger, Wears.RingNames[finger]);
        if (!isTakenOff)
        {
            Land(hand.RingOn(finger));
            Sparkle(hand.RingOn(finger).WorldPosition);
        }
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ButtonClick, _customPitch: isTakenOff ? 1 : 1.2f);
        ShowRingPlaces();
        Changed?.Invoke();
    }
}
