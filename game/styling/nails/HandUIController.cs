public enum HandUIState { ShowingHand = 0, ShowingFinger = 1 }

/// <summary>The hand in the salon, or one finger of it from near. It knows what the hand wears and changes it.</summary>
public sealed class HandUIController : Component
{
    private const float CHANGE_DELAY = 0.05f, COVER_TIME = 0.15f, COVERED_TIME = 0.75f, PICK_SIZE = 0.8f;
    /// <summary>From a nail's root to its middle, as drawn.</summary>
    private const float NAIL_MIDDLE = 42;

    public NailImageSetter hand = null!;
    public NailDrawingController drawing = null!;
    public SceneObject handParent = null!, fingerParent = null!;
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
            AddPick(nailFingerSelectionParent, hand.PlaceOfNail(i) + new Vector2(0, NAIL_MIDDLE * Image.DRAWN_PIXEL), 1).Clicked.Add(() => SetSelectedFinger(finger));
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
        if (updateFingerIndex < 0 || !showFingerSelection) nailFingerSelectionParent.Object.Active = showFingerSelection;
        if (state == CurrentHandState) return;
        CurrentHandState = state;
        changing?.Stop();
        changing = StartRoutine(state == HandUIState.ShowingFinger ? ShowFinger() : ShowHand(showFingerSelection));
    }

    private IEnumerator<Wait> ShowFinger()
    {
        yield return Wait.Seconds(CHANGE_DELAY);
        nailFingerSelectionParent.Object.Active = handParent.Active = false;
        fingerParent.Active = true;
    }

    /// <summary>Sparkles lie over a nail that has changed, until it is seen on the hand.</summary>
    private IEnumerator<Wait> ShowHand(bool showFingerSelection)
    {
        yield return Wait.Seconds(CHANGE_DELAY);
        fingerParent.Active = false;
        handParent.Active = true;
        ShowAll();
        if (updateFingerIndex >= 0)
        {
            nailCoverParticles.SpawnParticlesAtLocation(hand.Transform.ToWorld(new Vector3(hand.PlaceOfNail(updateFingerIndex), 0)), Color.White);
            updateFingerIndex = -1;
            yield return Wait.Seconds(COVER_TIME + COVERED_TIME);
        }
        nailFingerSelectionParent.Object.Active = showFingerSelection;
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
        foreach (FingerItemData finger in Wears.FingerItemData) finger.PatternName = finger.GemName = HandItemData.NO_ITEM_STRING;
        Array.Fill(Wears.RingNames, HandItemData.NO_ITEM_STRING);
        Wears.TattooName = HandItemData.NO_ITEM_STRING;
        ShowAll();
        Changed?.Invoke();
    }

    private void Put(NailActivitySelectableItemType type, string name)
    {
        if (type == NailActivitySelectableItemType.Tattoos) hand.SetTattoo(Wears.TattooName = name);
        else
        {
            if (type == NailActivitySelectableItemType.NailPatterns) Finger.PatternName = name;
            else Finger.GemName = name;
            drawing.Show(Finger);
            updateFingerIndex = SelectedFinger;
        }
        Changed?.Invoke();
    }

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
        if (!isTakenOff && selectedRing is null) return;
        Wears.RingNames[finger] = isTakenOff ? HandItemData.NO_ITEM_STRING : selectedRing!.Name;
        hand.SetRing(finger, Wears.RingNames[finger]);
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ButtonClick, _customPitch: isTakenOff ? 1 : 1.2f);
        ShowRingPlaces();
        Changed?.Invoke();
    }
}
