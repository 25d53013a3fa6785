/// <summary>A house with a door for each day until Christmas. When all are open, an egg waits there.</summary>
public sealed class AdventCalendar : PopupController
{
    private const float FADE_EFFECT_ALPHA = 0.68f, FADE_IN_DELAY = 1, LABEL_POP_IN_DELAY = 1.3f, PARTICLES_POP_IN_DELAY = 1.1f;
    private const float LABEL_PULSE = 1.03f, PARTICLES_SIZE = 2.15f, PARTICLES_PULSE = 2.27f, SKIPPED_TIME = 0.2f, SKIPPED_PULSE = 0.3f;

    /// <summary>House and egg beside each other, and in an upright window the house with the egg below.</summary>
    private const float WIDTH = 2700, UPRIGHT_WIDTH = 2330, BELOW_HOUSE = -980;

    /// <summary>All of it: in a narrow window it is smaller.</summary>
    public Transform contents = null!;
    /// <summary>
    /// The place in this list is the day's index: the gifts, the opened flags and the check of the
    /// date all use it, and each gift's DayIndex has to agree with it.
    /// </summary>
    public List<AdventDay> adventDays = [];
    public SceneObject daysContainer = null!;
    public ChristmasEgg christmasEgg = null!;
    /// <summary>Lie behind and round an opened gift.</summary>
    public Image fadeEffect = null!, popupLabel = null!;
    public RectTransform particles = null!;

    private Vector3 besideHouse;
    private bool[] unlockedGifts = [];
    private bool isInitiated;

    /// <summary>A door was opened, or the egg was taken out.</summary>
    public event Action<ChristmasGiftDataBase>? OnGiftUnlock;
    public event Action? OnCalendarClose;

    public IEnumerable<AdventDay> UnlockedAdventDays => adventDays.Where(static day => day.IsUnlocked);
    public bool IsComplete => christmasEgg.IsSpawned;
    /// <summary>
    /// Either a door can be opened now, or the egg is unlocked and has not been taken out yet.
    /// </summary>
    public bool IsAnyDayAvailable => !IsAllAvailableDayCollected || christmasEgg.IsUnlocked && !christmasEgg.IsSpawned;
    /// <summary>
    /// A door whose gift is still shown big does not count. The door clears that flag before it
    /// reports that its gift was seen, so the check made on that report can succeed for the last
    /// door.
    /// </summary>
    public bool IsAllDaysUnlocked => adventDays.TrueForAll(static day => day is { IsUnlocked: true, IsPopupShown: false });
    public bool IsAllAvailableDayCollected => !adventDays.Exists(static day => day.IsAvailable);
    /// <summary>
    /// The fade image doubles as the flag. It stays true while the popup fades out, until HideNow.
    /// </summary>
    public bool IsPopupShown => fadeEffect.Object.Active;

    public override void OnCreated()
    {
        base.OnCreated();
        // OnFrame overwrites this position in an upright window, so the one from the scene is kept
        // to go back to.
        besideHouse = christmasEgg.Transform.LocalPosition;
    }

    /// <summary>
    /// To be called once, since each call adds handlers to the doors and the egg. The gifts must
    /// include one for the egg, or First throws.
    /// </summary>
    public void Init(IReadOnlyList<ChristmasGiftDataBase> giftsData, IReadOnlyList<bool> opened)
    {
        unlockedGifts = [.. adventDays.Select((_, day) => day < opened.Count && opened[day])]; // an older calendar may have had fewer doors
        for (int day = 0; day < Math.Min(adventDays.Count, giftsData.Count); day++) adventDays[day].SetData(giftsData[day]);
        foreach (AdventDay day in adventDays)
        {
            day.OnAdventDayUnlock += UnlockGift;
            day.OnUnlockAnimationComplete += () => UnlockChristmasEggOrClosePopup(hasUnlockedGift: true);
        }
        christmasEgg.SetData(giftsData.OfType<ChristmasEggGiftData>().First());
        christmasEgg.OnEggSpawned += gift => OnGiftUnlock?.Invoke(gift);
        isInitiated = true;
        RefreshAdventDaysState(isOpen: false);
        // The doors need their states first, because whether the egg is due is read from them.
        // Passing false means that nothing moves and the calendar is not closed.
        UnlockChristmasEggOrClosePopup(hasUnlockedGift: false);
    }

    /// <param name="isOpen">Snow falls behind the next door.</param>
    private void RefreshAdventDaysState(bool isOpen)
    {
        // Of the doors neither opened nor available, the first becomes Pending and the rest
        // Locked. With doors 0 to 2 opened and 3 available, 4 is Pending and 5 onwards are Locked.
        bool isNextFound = false;
        for (int day = 0; day < adventDays.Count; day++)
        {
            if (unlockedGifts[day]) adventDays[day].SetState(AdventDayState.Unlocked); // also when the clock was set back since
            else if (ChristmasEventDataManager.Instance.IsAdventDayAvailable(day)) adventDays[day].SetState(AdventDayState.Available);
            else if (isNextFound) adventDays[day].SetState(AdventDayState.Locked);
            else
            {
                adventDays[day].SetState(AdventDayState.Pending, enableSnowflakeEffect: isOpen);
                isNextFound = true;
            }
        }
    }

    public override void OnEnabled()
    {
        if (!isInitiated) return;
        base.OnEnabled();
        HideNow();
        UnlockChristmasEggOrClosePopup(hasUnlockedGift: false);
        // Asked after the call above, which may just have unlocked the egg and hidden the doors;
        // then there is nothing left to refresh.
        if (!christmasEgg.IsUnlocked) RefreshAdventDaysState(isOpen: true);
        ShowBarsUI(false);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        Vector2 window = ((RectTransform)Transform.Parent!).Size;
        bool isUpright = window.Y > window.X;
        // Never larger than 1. A window 1350 wide and 1000 high gives 1350 / 2700 = 0.5; an
        // upright one 1165 wide also gives 0.5.
        contents.LocalScale = new Vector3(MathF.Min(1, window.X / (isUpright ? UPRIGHT_WIDTH : WIDTH)));
        // Once the egg is unlocked its position is left alone, so this does not undo its move
        // frame by frame.
        if (!christmasEgg.IsUnlocked) christmasEgg.Transform.LocalPosition = isUpright ? new Vector3(0, BELOW_HOUSE, 0) : besideHouse;
    }

    public override void OnDisabled()
    {
        if (!isInitiated) return;
        base.OnDisabled();
        HideNow();
        ShowBarsUI(true);
    }

    /// <summary>The house needs the whole height.</summary>
    private static void ShowBarsUI(bool isEnabled)
    {
        if (RoomUIManager.Instance.OrNone is { } hud) hud.TopUIBar.Active = isEnabled;
    }

    public override void OnClose()
    {
        base.OnClose();
        OnCalendarClose?.Invoke();
    }

    // ---- an opened door

    private void UnlockGift(int index, ChristmasGiftDataBase gift)
    {
        ShowGiftUnlockPopup();
        // The door is already in its Unlocked state here. This flag keeps it so when the states
        // are next refreshed.
        unlockedGifts[index] = true;
        ChristmasEventDataManager.Instance.UnlockedChristmasGifts = [.. unlockedGifts]; // first, so that nothing is given twice
        OnGiftUnlock?.Invoke(gift);
    }

    private void ShowGiftUnlockPopup()
    {
        // Tweens left from an earlier gift write the same alpha and scales, and the end of a
        // fade-out would hide the new popup.
        StopTweens();
        fadeEffect.Object.Active = popupLabel.Object.Active = particles.Object.Active = true;
        fadeEffect.Color = fadeEffect.Color.WithAlpha(0);
        popupLabel.Transform.LocalScale = particles.LocalScale = Vector3.Zero;
        Tween.Alpha(fadeEffect, FADE_EFFECT_ALPHA, 0.45f).After(FADE_IN_DELAY);
        // The pulse starts when the pop-in is done, because both set the same scale.
        Tween.Scale(popupLabel.Transform, 1, 0.75f).With(Ease.OutBounce).After(LABEL_POP_IN_DELAY).OnComplete(() => Tween.Scale(popupLabel.Transform, LABEL_PULSE, 0.5f).With(Ease.OutQuad).PingPong());
        Tween.Scale(particles, PARTICLES_SIZE, 0.45f).With(Ease.OutQuad).After(PARTICLES_POP_IN_DELAY).OnComplete(() => Tween.Scale(particles, PARTICLES_PULSE, 0.55f).PingPong());
    }

    private void StopTweens()
    {
        Tween.CancelAll(fadeEffect);
        Tween.CancelAll(popupLabel);
        Tween.CancelAll(particles);
    }

    private void HideNow()
    {
        StopTweens();
        fadeEffect.Object.Active = popupLabel.Object.Active = particles.Object.Active = false;
    }

    private void HideGiftUnlockPopup(bool isCalendarClosed)
    {
        // With no popup up, the calendar is not closed either: closing happens only at the end of
        // the fade below.
        if (!IsPopupShown) return;
        StopTweens();
        Tween.Alpha(fadeEffect, 0, 0.3f).OnComplete(() =>
        {
            HideNow();
            if (isCalendarClosed) OnClose();
        });
        Tween.Scale(popupLabel.Transform, 0, 0.2f);
        Tween.Scale(particles, 0, 0.25f);
    }

    private void UnlockChristmasEggOrClosePopup(bool hasUnlockedGift)
    {
        // After a gift was seen there are three outcomes. If the egg is due, the calendar stays
        // open for it; if another door can be opened, only the popup goes; otherwise the calendar
        // closes after the fade.
        bool isEggDue = IsAllDaysUnlocked && !christmasEgg.IsSpawned;
        if (isEggDue && !christmasEgg.IsUnlocked)
        {
            // The egg moves only when the last gift has just been seen. When the calendar is
            // opened later, it is unlocked without the move.
            christmasEgg.Unlock(playMoveAnimation: hasUnlockedGift);
            daysContainer.Active = false;
        }
        HideGiftUnlockPopup(isCalendarClosed: hasUnlockedGift && !isEggDue && IsAllAvailableDayCollected);
    }

    /// <summary>Who has seen enough of a gift taps anywhere.</summary>
    public void Skip()
    {
        // Taps count only once the gift has left its cell and is shown big, and only the first
        // one, since skipping marks the door as skipped.
        if (!IsPopupShown || adventDays.Find(static day => day is { IsPopupShown: true, IsPopupSkipped: false }) is not { } shown) return;
        shown.PlayGiftPulsateAnimation(SKIPPED_PULSE, isSkipped: true);
        // Also drops a pop-in that is still waiting for its delay, so label and particles come up
        // at once, without the pulse.
        Tween.CancelAll(popupLabel);
        Tween.CancelAll(particles);
        Tween.Scale(popupLabel.Transform, 1, SKIPPED_TIME).With(Ease.OutBounce);
        Tween.Scale(particles, PARTICLES_SIZE, SKIPPED_TIME);
    }
}
