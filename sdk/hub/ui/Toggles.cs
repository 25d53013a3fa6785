/*
 * Holds three independent two-state controls: a sliding switch, a folding height and a picture
 * with two sprites. The first two store their state and animate towards it, while the third reads
 * its state back from the image.
 */
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>An on and off switch whose knob slides.</summary>
public sealed class ToggleButton : Component, IPointerClick
{
    private float enabledX, disabledX;

    public bool value;
    public Image background = null!, knob = null!;
    public Color enabledColorBackground = Color.White, disabledColorBackground = Color.White, enabledColorKnob = Color.White, disabledColorKnob = Color.White;
    public float animationDuration = 0.25f;

    /// <summary>Without any sign of it; the parent's own switching is <see cref="SwitchValue"/>.</summary>
    public bool Value { get => value; set => this.value = value; }
    [Data] public Signal<bool> OnValueChanged { get; private set; } = new();

    public override void OnEnabled()
    {
        // The knob's centre stops half its width from either end: a background of 100 and a knob
        // of 40 give 20 and 80. SwitchValue relies on these stops, which are measured only here.
        disabledX = knob.RectTransform.Size.X / 2;
        enabledX = background.RectTransform.Size.X - disabledX;
        knob.Transform.LocalPosition = knob.Transform.LocalPosition with { X = value ? enabledX : disabledX };
        knob.Color = value ? enabledColorKnob : disabledColorKnob;
        background.Color = value ? enabledColorBackground : disabledColorBackground;
    }

    public void OnPointerClick(Pointer pointer) => SwitchValue();

    public void SwitchValue()
    {
        value = !value;
        // Raised after the flip, so listeners see the new value. The tweens below read the field
        // afterwards, so a listener that sets Value also decides where the knob goes.
        OnValueChanged.Raise(value);
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
        Tween.LocalX(knob.Transform, value ? enabledX : disabledX, animationDuration);
        Tween.Color(knob, value ? enabledColorKnob : disabledColorKnob, animationDuration);
        Tween.Color(background, value ? enabledColorBackground : disabledColorBackground, animationDuration);
    }
}

/// <summary>Opens and folds something by its height.</summary>
public sealed class ToggleHeight : Component
{
    private Tween animation;

    public RectTransform target = null!;
    public float time = 0.35f;
    /// <summary>The template says the heights, not the code.</summary>
    public bool predefinedHeights;
    /// <summary>
    /// Used when predefinedHeights is set; otherwise GetHeight takes the two properties below,
    /// which code fills in.
    /// </summary>
    public float contractedHeight, expandedHeight;
    public bool expanded;

    public float Time => time;
    public bool Expanded => expanded;
    public float ContractedHeight { get; set; }
    public float ExpandedHeight { get; set; }
    public Signal<bool> ExpandStateChangeStarted { get; } = new();
    public Signal<bool> ExpandStateChangeEnded { get; } = new();

    public void Toggle() => InnerExpand(!expanded);
    /// <summary>
    /// Runs the animation to the present state once more, which brings the target to a height that
    /// has changed meanwhile. The signals are raised as for a real change.
    /// </summary>
    public void Refresh() => InnerExpand(expanded);
    public float GetHeight(bool isExpanded) => predefinedHeights ? isExpanded ? expandedHeight : contractedHeight : isExpanded ? ExpandedHeight : ContractedHeight;
    public void SetTargetHeight(float height) => target.SizeDelta = target.SizeDelta with { Y = height };

    public void Expand(bool isExpanded)
    {
        // Asking for the state it already has, or is moving to, does nothing and raises no signal.
        if (isExpanded != expanded) InnerExpand(isExpanded);
    }

    /// <summary>At once.</summary>
    public void SetExpanded(bool isExpanded)
    {
        // Height and flag are set before the signals, so listeners find the finished state; start
        // and end follow each other directly.
        SetTargetHeight(GetHeight(isExpanded));
        expanded = isExpanded;
        ExpandStateChangeStarted.Raise(isExpanded);
        ExpandStateChangeEnded.Raise(isExpanded);
    }

    private void InnerExpand(bool isExpanded)
    {
        // Otherwise two tweens would pull at the same size.
        animation.Cancel();
        // Set at the start, so during the animation it tells the destination. A Toggle half way
        // therefore turns back.
        expanded = isExpanded;
        ExpandStateChangeStarted.Raise(isExpanded);
        // Starts from the present size, so a half open target goes on from there, and its width is
        // kept.
        animation = Tween.Size(target, target.SizeDelta with { Y = GetHeight(isExpanded) }, time).With(Ease.InOutQuad)
            .OnComplete(() => ExpandStateChangeEnded.Raise(isExpanded));
    }
}

/// <summary>A picture with two faces.</summary>
public sealed class ToggleSprite : Component
{
    public Image image = null!;
    public Sprite offSprite = null!, onSprite = null!;
    public bool defaultState;

    /// <summary>
    /// The image's override is the only record of the state, so a sprite set from elsewhere counts
    /// too.
    /// </summary>
    public bool On => image.Override == onSprite;

    public override void OnCreated() => SetState(defaultState);
    public void SetState(bool on) => image.Override = on ? onSprite : offSprite;
    public void Toggle() => SetState(!On);
}
