/*
 * Turns selection, show and press changes into the look of one tab button, from progress values
 * that its caller supplies. For a change of selection, CaptureTransitionableValues must run first.
 * UpdateTransitionValues then blends from that snapshot towards the wanted look, through ShowPlay
 * or ShowDisc. Apart from this, OnFrame drives the pulse from allowPulsing, which the transition
 * sets, and isClicked, which the pointer handlers set. Refresh and UpdateKamoJamButton bring in
 * outside state, by events while the button is enabled and once on enabling.
 */
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>A tab's button in the hub's bar. Selected, it grows and lets go of its label; Play becomes big and pulses until it is pressed.</summary>
public sealed class SubscriptionNavigationBarButton : Component, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>
    /// Values of KamojamNavigationButtonDisplay. Every one but NO_DISPLAY lights the outline; LIVE
    /// and NEW each add their badge to it.
    /// </summary>
    private const int NO_DISPLAY = -1, OUTLINE = 0, LIVE = 1, NEW = 2;
    /// <summary>Parts of its slot that it starts away.</summary>
    private const float HIDDEN_DISTANCE = 0.69f;
    /// <summary>What a selected button needs along the bar more than the others.</summary>
    private const float SELECTED_LENGTH = 25, SELECTED_PLAY_LENGTH = 115, SELECTED_PLAY_LENGTH_NARROW = 146, SELECTED_PLAY_LENGTH_WIDE = 220;
    private const float PRESS_TIME = 0.05f, CALM_TIME = 0.1f;

    /// <summary>
    /// White with no alpha, so a blend between it and white changes only the opacity.
    /// </summary>
    private static readonly Color invisible = Color.White.WithAlpha(0);

    /// <summary>
    /// The last* fields are the snapshot that each blend starts from. They stay fixed during a
    /// change, so the look depends on the progress alone and not on how many frames it took.
    /// </summary>
    private Color lastComingSoonImageColor, lastBackgroundColor, lastIconColor, lastTextColor;
    private float lastLocalScale = 1, lastPreferredLength, lastShare, lastSmallAlpha, pulsingTimer, pulsingTimerDecreaseVelocity;
    private Vector2 lastLocalPosition;
    /// <summary>
    /// allowPulsing is true only after a selection has fully arrived; isClicked is true while an
    /// enabled button is held.
    /// </summary>
    private bool allowPulsing, isClicked;

    public ContentTabType type;
    /// <summary>Its slot in the bar.</summary>
    public RectTransform root = null!;
    /// <summary>Grows with the selection and slides in with the bar.</summary>
    public RectTransform scaler = null!;
    /// <summary>Moves with the selection.</summary>
    public RectTransform holder = null!;
    /// <summary>Pulses.</summary>
    public RectTransform button = null!;
    public ClickScaleAnimation clickScaleAnimation = null!;
    public LayoutElement layoutElement = null!;
    public Label text = null!;
    public Color mainTint = Color.White;

    // Play alone has two looks and a glow.
    public bool playButton;
    public CanvasGroup? small, big;
    public Image? blurImage;

    // The others have a disc and an icon.
    public Image? background, icon;

    public Vector2 normalButtonSelectedOffset = new(0, -20), playButtonSelectedOffset = new(-31, -20);
    public float narrowestNormalScale = 1, widestNormalScale = 1.5f, narrowestSelectedScale = 1.1f, widestSelectedScale = 1.6f;
    public float narrowestSelectedPlayScale = 1.8f, widestSelectedPlayScale = 2.3f;
    /// <summary>While it is selected, it gets as much of the bar's free room as so many others.</summary>
    public float selectedShare = 1;
    public Curve pulsingCurve = new((0, 0), (1, 0));
    public float pulsingSpeed = 1, pulsingIntensity = 1;

    /// <summary>It can be switched off for the whole program.</summary>
    public bool subscriptionLocked;
    public Color disabledBackgroundColor = Color.White, disabledLockedIconColor = Color.White;
    public bool comingSoon;
    public Color comingSoonBackgroundColor = Color.White, comingSoonIconColor = Color.White;
    public Image? comingSoonImage, backgroundOutline;
    public CanvasGroup? newImage, liveImage;

    public Signal<SubscriptionNavigationBarButton> OnClick { get; } = new();
    public bool IsDisabled { get; private set; }
    /// <summary>
    /// Needs all three: the button's own flag, no setting that enables KamoJam (settings that are
    /// null count as not enabled), and no display index in force.
    /// </summary>
    public bool ComingSoon => comingSoon && SubscriptionDataConfig.settings is not { kamojam_enabled: true }
        && SubscriptionDisplaySettings.KamojamNavigationButtonDisplay == NO_DISPLAY;

    /// <summary>
    /// Index of the bar's axis in a vector: x in portrait, y in landscape. 1 - Along is the axis
    /// across the bar.
    /// </summary>
    private int Along => SubscriptionRoot.PortraitMode ? 0 : 1;
    /// <summary>
    /// Width or height, whichever runs along the bar. A negative stored value reads as 0, so that a
    /// blend never starts below zero.
    /// </summary>
    private float PreferredLength
    {
        get => MathF.Max(0, SubscriptionRoot.PortraitMode ? layoutElement.PreferredWidth : layoutElement.PreferredHeight);
        set
        {
            if (SubscriptionRoot.PortraitMode) layoutElement.PreferredWidth = value;
            else layoutElement.PreferredHeight = value;
        }
    }

    private float Share
    {
        get => SubscriptionRoot.PortraitMode ? layoutElement.FlexibleWidth : layoutElement.FlexibleHeight;
        set
        {
            if (SubscriptionRoot.PortraitMode) layoutElement.FlexibleWidth = value;
            else layoutElement.FlexibleHeight = value;
        }
    }

    public override void OnEnabled()
    {
        // Clears what an earlier pulse or press left behind. Pulsing begins again only when
        // UpdateTransitionValues reports a finished selection.
        button.LocalScale = Vector3.One;
        pulsingTimer = pulsingTimerDecreaseVelocity = 0;
        allowPulsing = isClicked = false;
        SubscriptionDataConfig.onLoad += Refresh;
        SubscriptionRoot.TabEnabledUpdated += Refresh;
        SubscriptionDisplaySettings.KamojamNavigationButtonDisplayChanged += UpdateKamoJamButton;
        // Events raised while it was disabled were not heard, so the present state is read here.
        Refresh();
    }

    public override void OnDisabled()
    {
        SubscriptionDataConfig.onLoad -= Refresh;
        SubscriptionRoot.TabEnabledUpdated -= Refresh;
        SubscriptionDisplaySettings.KamojamNavigationButtonDisplayChanged -= UpdateKamoJamButton;
    }

    private void Refresh()
    {
        if (type is ContentTabType.Play or ContentTabType.Profile or ContentTabType.Games)
            text.Text = SubscriptionLocalizationManager.GetUIValue(type switch { ContentTabType.Play => "btn_play", ContentTabType.Profile => "btn_profile", _ => "btn_games" });
        // Without subscriptionLocked, IsDisabled is left as it is. This has to come before
        // UpdateKamoJamButton, which reads IsDisabled both directly and for the marks.
        if (subscriptionLocked) IsDisabled = type == ContentTabType.KamoJam ? SubscriptionRoot.KamoJamTabDisabled : SubscriptionRoot.GamesTabDisabled;
        UpdateKamoJamButton(SubscriptionDisplaySettings.KamojamNavigationButtonDisplay);
    }

    public void UpdateKamoJamButton(int displayIndex)
    {
        // Stands before the type check, so it serves any button that has such an image.
        if (comingSoonImage.IsAlive) comingSoonImage.Object.Active = ComingSoon;
        if (type != ContentTabType.KamoJam || !backgroundOutline.IsAlive || !liveImage.IsAlive || !newImage.IsAlive) return;
        bool isMarked = displayIndex != NO_DISPLAY && !IsDisabled;
        backgroundOutline.Enabled = isMarked;
        // NO_DISPLAY has already been ruled out by isMarked. For an index such as 3 the outline is
        // lit, a warning is logged and both badges keep their alpha.
        if (isMarked && displayIndex is < OUTLINE or > NEW)
        {
            KamoLogger.LogWarning($"Incorrect KamojamNavigationButtonDisplay index, current {displayIndex}");
            return;
        }
        liveImage.alpha = isMarked && displayIndex == LIVE ? 1 : 0;
        newImage.alpha = isMarked && displayIndex == NEW ? 1 : 0;
    }

    // ---- selection

    /// <summary>A change begins: whatever it looks like now is where the change starts from.</summary>
    public void CaptureTransitionableValues()
    {
        // Reads the live values, not the targets, so a change that interrupts another goes on from
        // the half-way look without a jump.
        lastTextColor = text.Color;
        (lastPreferredLength, lastShare) = (PreferredLength, Share);
        lastLocalScale = scaler.LocalScale.X;
        lastLocalPosition = holder.AnchoredPosition;
        if (small.IsAlive) lastSmallAlpha = small.alpha;
        if (background.IsAlive) lastBackgroundColor = background.Color;
        if (icon.IsAlive) lastIconColor = icon.Color;
        if (comingSoonImage.IsAlive) lastComingSoonImageColor = comingSoonImage.Color;
    }

    /// <summary>
    /// Progress may run past 0 and 1, as the blends use a clamped copy. selectedIsPlay matters only
    /// for the length of a selected button.
    /// </summary>
    public void UpdateTransitionValues(float transitionProgress, bool selected, bool selectedIsPlay)
    {
        float way = Math.Clamp(transitionProgress, 0, 1);
        // Has to be set before ShowPlay, which copies this scale to the blur image.
        scaler.LocalScale = new Vector3(float.Lerp(lastLocalScale, WantedScale(selected), way));
        if (playButton) ShowPlay(way, selected);
        else ShowDisc(way, selected);
        text.Color = Color.Lerp(lastTextColor, selected ? invisible : Color.White, way);
        text.isHit = !selected; // the great Play button's unseen word would lie far beyond the bar
        // For example, from 0 to a selected button's 25, half way gives 12.5.
        PreferredLength = float.Lerp(lastPreferredLength, WantedLength(selected, selectedIsPlay), way);
        Share = float.Lerp(lastShare, selected ? selectedShare : 1, way);
        holder.AnchoredPosition = Vector2.Lerp(lastLocalPosition, !selected ? Vector2.Zero : playButton ? playButtonSelectedOffset : normalButtonSelectedOffset, way);
        // The first step of a new change, with progress below 1, stops the pulse, and OnFrame then
        // lets it die down.
        allowPulsing = transitionProgress >= 1 && selected;
    }

    private float WantedScale(bool selected) => !selected ? SubscriptionRoot.GetDynamicSize(narrowestNormalScale, widestNormalScale)
        : playButton ? SubscriptionRoot.GetDynamicSize(narrowestSelectedPlayScale, widestSelectedPlayScale)
        : SubscriptionRoot.GetDynamicSize(narrowestSelectedScale, widestSelectedScale);

    /// <summary>
    /// The extra length is 0 for an unselected button. In portrait, Play's length depends on the
    /// screen; in landscape it is fixed.
    /// </summary>
    private static float WantedLength(bool selected, bool selectedIsPlay) => !selected ? 0 : !selectedIsPlay ? SELECTED_LENGTH
        : SubscriptionRoot.PortraitMode ? SubscriptionRoot.GetDynamicSize(SELECTED_PLAY_LENGTH_NARROW, SELECTED_PLAY_LENGTH_WIDE) : SELECTED_PLAY_LENGTH;

    private void ShowPlay(float way, bool selected)
    {
        if (!small.IsAlive || !big.IsAlive) return;
        small.alpha = float.Lerp(lastSmallAlpha, selected ? 0 : 1, way);
        // Big starts at what small lacked, so the two alphas add up to 1 throughout. If small was
        // 0.25, selecting gives 0.125 and 0.875 half way.
        big.alpha = float.Lerp(1 - lastSmallAlpha, selected ? 1 : 0, way);
        if (!blurImage.IsAlive) return;
        blurImage.Transform.LocalScale = scaler.LocalScale;
        blurImage.Color = Color.White.WithAlpha(Math.Clamp(big.alpha, 0, 1));
    }

    private void ShowDisc(float way, bool selected)
    {
        if (!background.IsAlive || !icon.IsAlive) return;
        bool isSoon = ComingSoon && !IsDisabled;
        // Selected outranks disabled, which outranks coming soon. Selecting an ordinary button
        // swaps its colours: a white disc with a tinted icon becomes a tinted disc with a white
        // icon.
        Color disc = selected ? mainTint : IsDisabled ? disabledBackgroundColor : isSoon ? comingSoonBackgroundColor : Color.White;
        Color sign = selected ? Color.White : IsDisabled ? disabledLockedIconColor : isSoon ? comingSoonIconColor : mainTint;
        background.Color = Color.Lerp(lastBackgroundColor, disc, way);
        icon.Color = Color.Lerp(lastIconColor, sign, way);
        if (ComingSoon && comingSoonImage.IsAlive) comingSoonImage.Color = Color.Lerp(lastComingSoonImageColor, selected || IsDisabled ? invisible : Color.White, way);

        int display = SubscriptionDisplaySettings.KamojamNavigationButtonDisplay;
        if (type != ContentTabType.KamoJam || IsDisabled || display == NO_DISPLAY) return;
        // The outline switches at once, while the badge below fades out with the selection: 0.7 at
        // way 0.3. On deselection the badge is back in full at the first step.
        if (backgroundOutline.IsAlive) backgroundOutline.Enabled = !selected;
        if ((display == LIVE ? liveImage : display == NEW ? newImage : null).OrNone is { } badge) badge.alpha = selected ? 1 - way : 1;
    }

    /// <summary>Slides it in from behind the edge: 0 is away, 1 in its place.</summary>
    public void UpdateShowHidePos(float transitionProgress)
    {
        Vector2 place = scaler.AnchoredPosition;
        // Writes only the axis across the bar: down in portrait, to the right in landscape. With a
        // root 100 high in portrait, progress 0.5 gives -34.5.
        place[1 - Along] = HIDDEN_DISTANCE * root.Size[1 - Along] * (1 - transitionProgress) * (SubscriptionRoot.PortraitMode ? -1 : 1);
        scaler.AnchoredPosition = place;
    }

    // ---- pulse and press

    public override void OnFrame()
    {
        if (!playButton) return;
        // When not allowed, the timer eases back to 0, the start of the curve. While pressed it
        // eases to half a period and holds there; otherwise it runs freely.
        if (!allowPulsing) pulsingTimer = Smooth.Follow(pulsingTimer, 0, ref pulsingTimerDecreaseVelocity, CALM_TIME);
        else if (isClicked) pulsingTimer = Smooth.Follow(pulsingTimer, pulsingSpeed / 2, ref pulsingTimerDecreaseVelocity, PRESS_TIME);
        else pulsingTimer += Clock.FrameTime;
        if (pulsingTimer >= pulsingSpeed) pulsingTimer -= pulsingSpeed;
        // pulsingSpeed is the length of one period, so a larger value pulses more slowly, and it
        // must be above 0. With period 2, timer 0.5 reads the curve at 0.25.
        button.LocalScale = new Vector3(1 + pulsingIntensity * pulsingCurve.At(pulsingTimer / pulsingSpeed));
    }

    /// <summary>
    /// A press on a disabled button passes false, so it neither holds the pulse nor starts the
    /// click animation.
    /// </summary>
    public void OnPointerDown(Pointer pointer) => Press(!IsDisabled);
    /// <summary>
    /// Releases without asking for IsDisabled, so a button that is disabled while held does not
    /// stay pressed.
    /// </summary>
    public void OnPointerUp(Pointer pointer) => Press(false);

    private void Press(bool isPressed)
    {
        isClicked = isPressed;
        clickScaleAnimation.isClicked = isPressed;
    }

    public void OnPointerClick(Pointer pointer)
    {
        // Pointer down and click arrive separately, so the click needs its own check before the
        // sound and the signal.
        if (IsDisabled) return;
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
        OnClick.Raise(this);
    }
}
