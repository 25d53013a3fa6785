/*
 * Puts the switches for sound, music and vibration on the title menu and ties each to its
 * indicator. SubscriptionAudioButton turns a finished tap into its OnClick signal;
 * SubscriptionAudioButtonGroup listens, flips the indicator's value and redraws the buttons from
 * the indicators. The group's base class, SlidingGroup, runs the opening and closing each frame,
 * asks the group for size and positions, and reports progress through OnSlid, which moves the
 * buttons one by one.
 */
using KamoKIDS.Indicators;
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

public enum SubscriptionAudioType { Sound = 0, Music = 1, Vibrations = 2 }

/// <summary>Shows one of the parents' switches on the title menu, and flips it.</summary>
public sealed class SubscriptionAudioButton : Component, IPointerDown, IPointerUp
{
    /// <summary>Widths of the group that it starts away.</summary>
    private const float HIDDEN_DISTANCE = 3;

    public SubscriptionAudioType type;
    public RectTransform root = null!, holder = null!;
    public Image image = null!;
    public Sprite enabledSprite = null!, disabledSprite = null!;
    public ClickScaleAnimation clickScaleAnimation = null!;

    public SubscriptionAudioType Type => type;
    public Signal<SubscriptionAudioType> OnClick { get; } = new();
    /// <summary>
    /// Looked up anew on each use. Any type other than Sound and Music leads to the vibration
    /// indicator.
    /// </summary>
    public IndicatorController Indicator => IndicatorManager.GetController(type switch
    {
        SubscriptionAudioType.Sound => IndicatorType.Sounds,
        SubscriptionAudioType.Music => IndicatorType.Music,
        _ => IndicatorType.Vibration,
    });

    public override void OnCreated()
    {
        if (type != SubscriptionAudioType.Vibrations) return;
        // Bound to creation and destruction, not to enabling: Offer switches off this very object,
        // and a subscription dropped on disabling would miss the call that brings it back.
        Indicator.OnEnabledChanged += Offer;
        // The event only tells of later changes, so the present state is applied by hand.
        Offer(Indicator.Enabled);
    }

    public override void OnDestroyed()
    {
        if (type == SubscriptionAudioType.Vibrations) Indicator.OnEnabledChanged -= Offer;
    }

    public void OnPointerDown(Pointer pointer) => clickScaleAnimation.isClicked = true;

    public void OnPointerUp(Pointer pointer)
    {
        // Before the test for a cancelled touch, since otherwise the button would stay pressed
        // after one.
        clickScaleAnimation.isClicked = false;
        if (pointer.IsCanceled) return;
        // The listeners go first, so the group has already written the new value when the sound is
        // asked for.
        OnClick.Raise(type);
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
    }

    public void SetState(bool state) => image.Override = state ? enabledSprite : disabledSprite;

    /// <summary>0 is away to the left, 1 in its place.</summary>
    public void UpdateShowHidePos(float transitionProgress) =>
        holder.AnchoredPosition = holder.AnchoredPosition with { X = -HIDDEN_DISTANCE * root.Size.X * (1 - transitionProgress) };

    private void Offer(bool isOffered) => Object.Active = isOffered;
}

/// <summary>The switches for sound, music and vibration beside the title.</summary>
public sealed class SubscriptionAudioButtonGroup : SlidingGroup
{
    /// <summary>A button comes in this part of the whole time after its neighbour.</summary>
    private const float BUTTON_DELAY = 0.05f;

    private SubscriptionAudioButton[] buttons = [];

    // Each twice, for the narrowest and the widest screen.
    public float hiddenHolderXPos_narrow, hiddenHolderXPos_wide, holderExtraHeightWithButtonGroup_narrow, holderExtraHeightWithButtonGroup_wide;
    /// <summary>Room for the invitation to sign in, which stands below.</summary>
    public float signIn_height_narrow, signIn_height_wide;
    public Vector2 holderSize2Items_narrow, holderSize2Items_wide, holderSize3Items_narrow, holderSize3Items_wide;
    public Vector2 startingAnchoredPosition;

    protected override Vector2 AppearedPosition => new(FreeCorner, HeightAbove(
        !AuthenticationData.signed_in || AuthenticationData.anonymous_user && SubscriptionDisplaySettings.DisplaySignInIntroButton));

    /// <summary>
    /// The left notch is taken off as well, which puts the hidden group farther out by the width of
    /// the notch.
    /// </summary>
    protected override Vector2 DisappearedPosition => new(Dynamic(hiddenHolderXPos_narrow, hiddenHolderXPos_wide) - SafeAreaHelper.LeftNotchSize(canvas),
        HeightAbove(!AuthenticationData.signed_in && SubscriptionDisplaySettings.DisplaySignInIntroButton));

    protected override Vector2 WantedSize
    {
        get
        {
            int offered = 0;
            // Counted each time, because the vibration button can be offered or withdrawn after
            // buttons was filled. Any count other than 2 gets the size for three.
            foreach (SubscriptionAudioButton button in buttons)
                if (button.Object.Active) offered++;
            return offered == 2 ? Dynamic(holderSize2Items_narrow, holderSize2Items_wide) : Dynamic(holderSize3Items_narrow, holderSize3Items_wide);
        }
    }

    public override void OnCreated()
    {
        // Finds children even under a hidden holder, then drops those that are switched off
        // themselves. It runs before the base method, which hides the holder.
        buttons = [.. holder.GetComponentsInChildren<SubscriptionAudioButton>(withInactive: true).Where(static button => button.Object.Active)];
        foreach (SubscriptionAudioButton button in buttons) button.OnClick.Add(_ => Flip(button));
        base.OnCreated();
    }

    protected override void OnAppearing()
    {
        // Reads the indicators instead of remembering states, so changes made while the group was
        // hidden show up when it appears.
        foreach (SubscriptionAudioButton button in buttons) button.SetState(button.Indicator.Value);
    }

    protected override void OnSlid(float share)
    {
        // The last button starts first. With three buttons it moves from share 0.05 to 0.9, the
        // middle one from 0.1 to 0.95 and the first from 0.15 to 1, so each takes 0.85 of the
        // time. OutBack carries a button a little past its place before it settles.
        for (int i = 0; i < buttons.Length; i++)
            buttons[i].UpdateShowHidePos(Ease.OutBack.At((share - BUTTON_DELAY * (buttons.Length - i)) / (1 - BUTTON_DELAY * buttons.Length), overshoot: 1));
    }

    private float HeightAbove(bool isInvitedToSignIn)
    {
        // Upright, the height is that of the group itself, downwards; the other fields here count
        // only for a lying screen.
        if (SubscriptionRoot.PortraitMode) return -root.Size.Y;
        if (!IsGroupingEnabled) return startingAnchoredPosition.Y;
        // If the start is 20, the extra height 60 and the sign-in height 80, the result is 160
        // with the invitation and 80 without it.
        return startingAnchoredPosition.Y + Dynamic(holderExtraHeightWithButtonGroup_narrow, holderExtraHeightWithButtonGroup_wide)
            + (isInvitedToSignIn ? Dynamic(signIn_height_narrow, signIn_height_wide) : 0);
    }

    private void Flip(SubscriptionAudioButton button)
    {
        button.Indicator.Value = !button.Indicator.Value;
        // Redraws all buttons from the stored values, so the picture shows what the indicator has
        // really taken on.
        OnAppearing();
    }
}
