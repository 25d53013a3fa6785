/// <summary>A later day, the next one, one that can be opened, and one that is open.</summary>
public enum AdventDayState { Locked = 0, Pending = 1, Available = 2, Unlocked = 3 }

/// <summary>A door of the advent calendar.</summary>
public sealed class AdventDay : Component
{
    private const float CELL_WIDTH = 277.5f, CELL_HEIGHT = 205, LEAST_COVER = 35, LIGHT_EFFECT_ALPHA = 0.45f, LIGHT_EFFECT_SCALE = 1.15f;
    private const float LOCKED_CELL_SPARKLES_ALPHA = 0.55f, UNLOCKED_CELL_SPARKLES_ALPHA = 0.65f, CELL_SCALE = 1.02f, GIFT_ICON_SCALE = 2.55f, BUTTON_SCALE = 1.03f;

    public Button button = null!;
    public Image highlight = null!, locked = null!, progress = null!, giftIcon = null!, lockedCellSparkles = null!, unlockedCellSparkles = null!, lightEffect = null!;
    public Image treeIcon = null!, coinIcon = null!, clothIcon = null!, decorationIcon = null!;
    public SnowflakeParticles snowflakeParticles = null!;
    /// <summary>There an opened gift is shown big.</summary>
    public RectTransform popupIconParent = null!;

    private AdventDayState currentState;
    private ChristmasGiftDataBase data = null!;

    public event Action<int, ChristmasGiftDataBase>? OnAdventDayUnlock;
    /// <summary>Its gift has been seen.</summary>
    public event Action? OnUnlockAnimationComplete;

    /// <summary>Its gift is there, big enough to be seen.</summary>
    public bool IsPopupShown { get; private set; }
    /// <summary>
    /// Set by a skip and not reset, which is enough because a door's gift is shown once.
    /// </summary>
    public bool IsPopupSkipped { get; private set; }
    public ChristmasGiftDataBase GiftData => data;
    public AdventDayState CurrentState => currentState;
    public bool IsUnlocked => currentState == AdventDayState.Unlocked;
    public bool IsAvailable => currentState == AdventDayState.Available;
    /// <summary>
    /// Read from the objects themselves: DisableComponents destroys icon and light. So it is also
    /// true for a door that was already open when the calendar was set up.
    /// </summary>
    private bool HasPlayedUnlockAnimation => !giftIcon.IsAlive || !lightEffect.IsAlive;

    public void SetData(ChristmasGiftDataBase gift)
    {
        data = gift;
        // The icon must still exist, so the gift has to be set before the state: SetState destroys
        // the icon of a door that is already open.
        giftIcon.Sprite = gift.Icon;
        treeIcon.Object.Active = gift.Type == ChristmasGiftType.ChristmasTree;
        coinIcon.Object.Active = gift.Type == ChristmasGiftType.Coins;
        clothIcon.Object.Active = gift.Type == ChristmasGiftType.Cloth;
        decorationIcon.Object.Active = gift.Type == ChristmasGiftType.Decoration;
    }

    public void SetState(AdventDayState state, bool playUnlockAnimation = false, bool enableSnowflakeEffect = false)
    {
        Tween.CancelAll(this);
        // The pulse of an available door can be cut off at any size, so the other states start
        // again from 1.
        if (state != AdventDayState.Unlocked) Transform.LocalScale = Vector3.One;
        currentState = state;
        highlight.Object.Active = state == AdventDayState.Available;
        locked.Object.Active = state == AdventDayState.Locked;
        progress.Object.Active = state == AdventDayState.Pending;
        switch (state)
        {
            case AdventDayState.Pending:
                float hours = (float)ChristmasEventDataManager.Instance.CurrentDate.TimeOfDay.TotalHours;
                // The cover shrinks as the day passes: 205 high at midnight, 102.5 at noon, 51.25
                // at 18:00. From about 19:54 it stays at 35, so that some of it is left.
                progress.RectTransform.SizeDelta = new Vector2(CELL_WIDTH, MathF.Max(CELL_HEIGHT - CELL_HEIGHT * hours / 24, LEAST_COVER));
                if (enableSnowflakeEffect) snowflakeParticles.Play();
                break;
            case AdventDayState.Available:
                Tween.Scale(Transform, CELL_SCALE, 0.95f).PingPong();
                break;
            // Only a door tapped just now comes here. Doors opened earlier take the next case and
            // are emptied without animation.
            case AdventDayState.Unlocked when playUnlockAnimation:
                PlayGiftUnlockAnimation();
                break;
            case AdventDayState.Unlocked:
                DisableComponents();
                break;
        }
    }

    /// <summary>The door was tapped.</summary>
    public void Open()
    {
        if (IsAvailable)
        {
            // The state changes before anybody is told, so listeners already see the door as open,
            // and another tap on it does nothing.
            SetState(AdventDayState.Unlocked, playUnlockAnimation: true);
            OnAdventDayUnlock?.Invoke(data.DayIndex, data);
            UISounds.ButtonClick.Play();
        }
        else if (!IsUnlocked)
        {
            // Asked before ShowSparkles switches them on. Tapping on while they glow repeats
            // neither sound nor sparkles.
            if (!lockedCellSparkles.Object.Active) UISounds.NotEnough.Play();
            ShowSparkles(lockedCellSparkles, LOCKED_CELL_SPARKLES_ALPHA, 2);
        }
    }

    private static void ShowSparkles(Image sparkles, float toAlpha, float animDuration)
    {
        // The object's active flag marks sparkles that are still playing. It is cleared when the
        // tween completes, or by OnDisabled for the locked cell's.
        if (sparkles.Object.Active) return;
        sparkles.Color = sparkles.Color.WithAlpha(0);
        sparkles.Object.Active = true;
        Tween.Alpha(sparkles, toAlpha, animDuration).PingPong(1).OnComplete(() => sparkles.Object.Active = false);
    }

    private void PlayGiftUnlockAnimation()
    {
        if (HasPlayedUnlockAnimation) return;
        giftIcon.Transform.LocalScale = Vector3.Zero; // behind the door until that is open
        giftIcon.Object.Active = lightEffect.Object.Active = true;
        lightEffect.Color = lightEffect.Color.WithAlpha(0);
        Tween.Alpha(lightEffect, LIGHT_EFFECT_ALPHA, 0.35f);
        // The door swells a little and returns, then folds to zero width like a door seen edge on.
        // Only then does the gift come out.
        Tween.Scale(button.Transform, BUTTON_SCALE, 0.15f).PingPong(1)
            .OnComplete(() => Tween.Scale(button.Transform, new Vector3(0, 1, 1), 0.35f).With(Ease.InQuad).OnComplete(PlayPopupAnimation));
        ShowSparkles(unlockedCellSparkles, UNLOCKED_CELL_SPARKLES_ALPHA, 0.35f);
    }

    private void PlayPopupAnimation()
    {
        Tween.Scale(giftIcon.Transform, 1, 0.6f).With(Ease.OutBounce).OnComplete(() =>
        {
            // Under the new parent, the local position zero that both move to is the popup's place
            // and no longer the cell's.
            lightEffect.Transform.SetParent(popupIconParent);
            giftIcon.Transform.SetParent(popupIconParent);
            // The light ends at 1.15 * 2.55, about 2.93, and so reaches beyond the icon at 2.55.
            Tween.Scale(lightEffect.Transform, LIGHT_EFFECT_SCALE * GIFT_ICON_SCALE, 0.5f).With(Ease.OutQuad);
            Tween.LocalPosition(lightEffect.Transform, Vector3.Zero, 0.5f).With(Ease.OutQuad);
            PlayGiftPulsateAnimation(0.8f, isSkipped: false);
            // From here on Skip finds this door, and the calendar does not count it as done until
            // StopAnimation.
            IsPopupShown = true;
            if (data.Type == ChristmasGiftType.Coins) UISounds.EarnCoin.Play();
            PrincessSounds.AnimalBirthday.Play();
        });
    }

    /// <summary>
    /// Runs once when the gift comes out, and again with a shorter duration if the player skips.
    /// Whichever run finishes leads to StopAnimation.
    /// </summary>
    public void PlayGiftPulsateAnimation(float duration, bool isSkipped)
    {
        if (HasPlayedUnlockAnimation) return;
        Transform icon = giftIcon.Transform;
        if (isSkipped)
        {
            // The first run's tweens have to go, or they would fight over the scale and reach
            // StopAnimation as well.
            Tween.CancelAll(giftIcon);
            IsPopupSkipped = true;
        }
        else icon.LocalAngles = new Vector3(0, 0, -5);
        Tween.Turn(icon, 10, 1).PingPong();
        Tween.LocalPosition(icon, Vector3.Zero, 0.6f * duration).With(Ease.OutQuad);
        // Grows to 2.55, then pulses up to about 2.63. Normally growing takes 0.8 seconds and a
        // pulse step 0.4; after a skip it is 0.3 and 0.15, with fewer steps.
        Tween.Scale(icon, GIFT_ICON_SCALE, duration).With(Ease.OutBounce)
            .OnComplete(() => Tween.Scale(icon, GIFT_ICON_SCALE * BUTTON_SCALE, 0.5f * duration).With(Ease.InQuad).PingPong(isSkipped ? 1 : 2).OnComplete(StopAnimation));
    }

    private void StopAnimation()
    {
        // Ends the turning and any tween still setting scale or alpha, so that the shrinking below
        // has them to itself.
        Tween.CancelAll(giftIcon);
        Tween.CancelAll(lightEffect);
        Tween.Scale(giftIcon.Transform, 0, 0.3f).With(Ease.OutQuad).OnComplete(DisableComponents);
        Tween.Alpha(lightEffect, 0, 0.3f);
        // Cleared before the event, because the calendar's handler asks at once whether all days
        // are done, and a shown gift would make that false.
        IsPopupShown = false;
        OnUnlockAnimationComplete?.Invoke();
    }

    /// <summary>An open cell stays empty.</summary>
    private void DisableComponents()
    {
        // Checked because this can run more than once for a door, for example each time the
        // calendar refreshes a door that is already open.
        if (giftIcon.IsAlive) giftIcon.Object.Destroy();
        if (lightEffect.IsAlive) lightEffect.Object.Destroy();
        button.Object.Active = false;
    }

    public override void OnDisabled()
    {
        if (IsUnlocked && !HasPlayedUnlockAnimation) DisableComponents(); // the calendar was closed over it
        IsPopupShown = false;
        Tween.CancelAll(lockedCellSparkles);
        // The cancelled tween will not switch them off any more, and while they are active
        // ShowSparkles would refuse to play them again.
        lockedCellSparkles.Object.Active = false;
        snowflakeParticles.Stop();
    }
}

/// <summary>A little snow behind the next door.</summary>
public sealed class SnowflakeParticles : Component
{
    private const float INITIAL_POSITION_Y = 120, MOVE_POSITION_Y = -85, RANDOM_SIZE_DELTA_RANGE = 10, MIN_SIZE = 10, MAX_SIZE_DELTA = 60;

    public List<Image> snowflakes = [];

    public override void OnCreated() => Stop();

    public void Play()
    {
        // Puts the flakes back at the top and drops their old tweens, so a repeated call does not
        // run two falls on one flake.
        Stop();
        foreach (Image flake in snowflakes)
        {
            // Each flake waits its own random time of up to 18 seconds and then falls for 10, so
            // they do not come down in a row.
            Tween.LocalY(flake.Transform, MOVE_POSITION_Y, 10).Repeat().After(Chance.Range(0, 18f)).OnStart(() =>
            {
                // The size changes by at most 10 from what the flake has now and is held between
                // 10 and 60: 55 with 8 added becomes 60. The single value makes it square.
                flake.RectTransform.SizeDelta = new Vector2(Math.Clamp(flake.RectTransform.SizeDelta.X + Chance.Range(-RANDOM_SIZE_DELTA_RANGE, RANDOM_SIZE_DELTA_RANGE), MIN_SIZE, MAX_SIZE_DELTA));
                // Hidden until its own start, so that waiting flakes do not hang at the top.
                flake.Enabled = true;
                Tween.Turn(flake.Transform, -360, 20).Repeat();
                Tween.LocalX(flake.Transform, flake.Transform.LocalPosition.X + 8, 2).PingPong();
            });
        }
    }

    public void Stop()
    {
        foreach (Image flake in snowflakes)
        {
            Tween.CancelAll(flake);
            // The fall runs from wherever the flake is to a fixed height, so it has to be back at
            // the top before the next Play.
            flake.Transform.LocalPosition = flake.Transform.LocalPosition with { Y = INITIAL_POSITION_Y };
            flake.Enabled = false;
        }
    }
}
