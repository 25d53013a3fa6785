/*
 * Handles presses on the hub's buttons. A button passes finger down and up to its
 * ClickScaleAnimation, which moves the target's scale over the following frames, while the click
 * itself raises a signal or closes the hub, and plays a sound. The close button can also enter
 * late, growing after a delay; a flag shared by its instances records that this has begun, and
 * closing the hub clears it. A small helper copies a label's text to the clipboard.
 */
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>Lets something give way under a finger.</summary>
public sealed class ClickScaleAnimation : Component
{
    /// <summary>
    /// Seconds into the press, from 0 to clickTime. It runs backwards after release, so a finger
    /// lifted after 0.1 seconds needs 0.1 seconds to restore the target, with no jump.
    /// </summary>
    private float clickTimer;

    public Transform target = null!;
    public Vector3 clickedScale = new(0.9f, 0.9f, 1);
    public float clickTime = 0.25f;

    public bool isClicked { get; set; }

    public void SetClicked(bool clicked) => isClicked = clicked;

    /// <summary>Whoever held it when it went hears nothing of letting it go.</summary>
    public override void OnEnabled() => (isClicked, clickTimer, target.LocalScale) = (false, 0, Vector3.One);

    public override void OnFrame()
    {
        float before = clickTimer;
        clickTimer = Math.Clamp(clickTimer + (isClicked ? Clock.FrameTime : -Clock.FrameTime), 0, clickTime);
        // The scale is written only while the timer moves, so at rest other code may set it.
        if (clickTimer != before) target.LocalScale = Vector3.Lerp(Vector3.One, clickedScale, Ease.InOutQuart.At(clickTimer / clickTime));
    }
}

/// <summary>The hub's ordinary button: it gives way, does its work and clicks.</summary>
public sealed class BasicButton : Component, IPointerDown, IPointerUp, IPointerClick
{
    public ClickScaleAnimation clickScaleAnimation = null!;

    [Data] public Signal<BasicButton> OnClick { get; private set; } = new();

    public void OnPointerDown(Pointer pointer) => clickScaleAnimation.isClicked = true;
    public void OnPointerUp(Pointer pointer) => clickScaleAnimation.isClicked = false;

    public void OnPointerClick(Pointer pointer)
    {
        OnClick.Raise(this);
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
    }
}

/// <summary>Closes the hub, and the child plays on.</summary>
public sealed class NavigationBarCloseButton : Component, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>Seconds until it lets itself be seen, and in which it grows, where it comes later than the bar.</summary>
    private const float DELAY = 5, GROW_TIME = 1.5f;

    private sealed class State
    {
        public bool StartedAnimation;
    }

    private static readonly PerRun<State> state = new();

    public ClickScaleAnimation clickScaleAnimation = null!;

    /// <summary>
    /// Listens from creation to destruction, not just while enabled, so that closing the hub also
    /// resets a button that is inactive.
    /// </summary>
    public override void OnCreated() => SubscriptionRoot.OnClosed += Hide;
    public override void OnDestroyed() => SubscriptionRoot.OnClosed -= Hide;

    public override void OnEnabled()
    {
        // Once the entrance has started, enabling it again shows it at full size at once instead
        // of repeating the delay.
        if (!SubscriptionDisplaySettings.DisplayNavigationBarCloseButton) Object.Active = false;
        else if (!SubscriptionFunctionalitySettings.DelayedNavigationBarCloseButton || state.Value.StartedAnimation) Transform.LocalScale = Vector3.One;
        else
        {
            Transform.LocalScale = Vector3.Zero;
            Tween.Scale(Transform, 1, GROW_TIME).With(Ease.OutBack).After(DELAY).OnStart(static () => state.Value.StartedAnimation = true);
        }
    }

    public override void OnDisabled()
    {
        // Disabled before its entrance has started, it drops the waiting tween, and the next
        // enabling begins the whole delay anew.
        if (!state.Value.StartedAnimation) Hide();
    }

    public void OnPointerDown(Pointer pointer) => clickScaleAnimation.isClicked = true;
    public void OnPointerUp(Pointer pointer) => clickScaleAnimation.isClicked = false;

    public void OnPointerClick(Pointer pointer)
    {
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
        SubscriptionRoot.Close("close_button", sendPlayButtonEvent: true);
    }

    private void Hide()
    {
        Tween.CancelAll(Object);
        state.Value.StartedAnimation = false;
        Transform.LocalScale = Vector3.Zero;
    }
}

public sealed class CopyToClipboardUtility : Component
{
    public Label textField = null!;

    public void CopyCodeToClipboard() => Device.Clipboard = textField.Text;
}
