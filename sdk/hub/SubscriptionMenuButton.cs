/*
 * Slides the button out of the room's view while SubscriptionRoot says the hub is open and back in
 * when it has closed, and opens the hub's bar when a press on it ends without being canceled.
 */
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.UI;

namespace KamoKIDS.Subscription;

/// <summary>Opens the hub from a room. It makes way while the hub is open.</summary>
public sealed class SubscriptionMenuButton : Component, IPointerDown, IPointerUp
{
    private float openCloseTimer;

    public RectTransform root = null!;
    public ClickScaleAnimation clickScaleAnimation = null!;
    public bool animate = true;
    public float animationTime = 0.4f;
    public Vector2 appearedAnchoredPos, disappearedAnchoredPos;

    /// <summary>Before the hub opens.</summary>
    [Data] public Signal<SubscriptionMenuButton> OnClick { get; private set; } = new();

    public override void OnFrame()
    {
        if (!animate) return;
        // The timer runs back from where it stands, so a hub closed after 0.1 seconds has the
        // button back 0.1 seconds later.
        openCloseTimer = Math.Clamp(openCloseTimer + (SubscriptionRoot.IsOpen ? Clock.FrameTime : -Clock.FrameTime), 0, animationTime);
        float way = Ease.InOutBack.At(openCloseTimer / animationTime);
        // The share is not clamped, so the curve's swing beyond 0 and 1 carries the button past
        // both ends.
        root.AnchoredPosition = appearedAnchoredPos + (disappearedAnchoredPos - appearedAnchoredPos) * way;
    }

    public void OnPointerDown(Pointer pointer) => clickScaleAnimation.isClicked = true;

    public void OnPointerUp(Pointer pointer)
    {
        // Comes before the check, so a canceled press lets go of the button too.
        clickScaleAnimation.isClicked = false;
        if (pointer.IsCanceled) return;
        SubscriptionRoot.BackgroundOverlayEnabled = true;
        OnClick.Raise(this);
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
        SubscriptionRoot.Open(ContentTabType.None, SubscriptionButtonPlacement.intro, "rootButton");
    }
}
