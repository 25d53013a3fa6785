/*
 * Animates a bar of tab buttons from OnFrame: OpenOrClose moves the timers, the bar and its
 * buttons, ChangeSelection moves the highlight, and UpdateHolderSize publishes the bar's
 * thickness. openCloseTimer follows the hub, while openCloseBarTimer also needs the bar's visual
 * to be shown, so a hub can be open with its bar slid out. A click is only raised as
 * OnButtonClicked; the selection changes when SwitchToButton is called. The size lives in the
 * per-run state, and subclasses supply the axis and the two resting positions.
 */
using KamoKIDS.Subscription.UI;

namespace KamoKIDS.Subscription;

/// <summary>
/// The hub's bar of tabs. It slides in while the hub opens; a highlight travels to the selected button, swells round Play and hugs the others.
/// </summary>
public abstract class BaseNavigationBar : Component
{
    /// <summary>
    /// Seconds a single frame may add to the opening. After a hitch of 0.4 the bar moves on by 0.05
    /// instead of leaping almost to the end.
    /// </summary>
    private const float LONGEST_STEP = 0.05f;
    /// <summary>A button comes in this part of the whole time after its neighbour.</summary>
    private const float BUTTON_DELAY = 0.05f;

    private sealed class State
    {
        public float Size;
        public readonly Signal SizeChanged = new();
    }

    private static readonly PerRun<State> state = new();

    private SubscriptionNavigationBarButton[] buttons = [];
    private SubscriptionNavigationBarButton? selected;
    /// <summary>
    /// hasHugged is set once the highlight has reached its shape round an ordinary button. From
    /// then on it keeps that shape between ordinary buttons, until Play is selected.
    /// </summary>
    private bool hasHugged, showsVisual = true;
    private float transitionTimer, openCloseTimer, openCloseBarTimer, openCloseBarTransition, startingMaskLength, startingMaskPlace;

    public RectTransform holder = null!;
    public Image backgroundBlur = null!;
    /// <summary>The highlight.</summary>
    public Image mask = null!;
    public CanvasGroup buttonGroup = null!;
    /// <summary>The highlight's shapes, from the one round Play to the one round the others.</summary>
    public List<Sprite> maskSprites = [];
    public List<SceneObject> itemsToChangeBarVisual = [];
    public float transitionTime = 0.3f, openCloseTimeBackground = 0.5f, openCloseTimeTotal = 0.5f;
    // Each twice, for the narrowest and the widest screen.
    public float normalButtonMaskHeight_narrow = 185, normalButtonMaskHeight_wide = 300, playButtonMaskHeight_narrow = 300, playButtonMaskHeight_wide = 450;
    public float holderWidth_narrow = 300, holderWidth_wide = 193, hiddenHolderXPos_narrow, hiddenHolderXPos_wide;

    /// <summary>How much of the screen the bar takes.</summary>
    public static float Size => state.Value.Size;
    public static event Action OnSizeChange { add => state.Value.SizeChanged.Add(value); remove => state.Value.SizeChanged.Remove(value); }

    public Signal<ContentTabType> OnButtonClicked { get; } = new();
    /// <summary>The hub is closed.</summary>
    public bool ShouldClose { get; set; } = true;
    /// <summary>How far the hub is open.</summary>
    public float OpenCloseTransition { get; private set; }
    public bool IsClosed => openCloseTimer <= 0;
    public ContentTabType Selected => selected.IsAlive ? selected.type : ContentTabType.None;

    /// <summary>Distance by which it is out of sight.</summary>
    protected float HiddenDistance => SubscriptionRoot.GetDynamicSize(hiddenHolderXPos_narrow, hiddenHolderXPos_wide);
    /// <summary>What lies between the bar and the edge of the screen.</summary>
    protected virtual float Notch => 0;
    /// <summary>The axis along which the buttons stand.</summary>
    protected abstract int Along { get; }
    protected abstract Vector2 AppearedAnchoredPos();
    protected abstract Vector2 DisappearedAnchoredPos();

    public float GetSizeY() => AppearedAnchoredPos().Y;

    public override void OnCreated()
    {
        buttons = [.. buttonGroup.GetComponentsInChildren<SubscriptionNavigationBarButton>(withInactive: true)];
        foreach (SubscriptionNavigationBarButton button in buttons) button.OnClick.Add(clicked => OnButtonClicked.Raise(clicked.type));
        ChangeBarVisual(SubscriptionDisplaySettings.ShowNavigationBarVisual);
        state.Value.Size = 0; // it may lie at another edge than the last one: whoever keeps clear of it looks again
        // Selected without a transition. With no Play button this is null: Selected gives None and
        // the highlight rests until SwitchToButton finds a button.
        selected = Array.Find(buttons, static button => button.type == ContentTabType.Play);
        // False only while an opening is still under way; a bar that is closing or not in effect
        // holds nothing up.
        Script.AddReadiness(() => !IsEffective || ShouldClose || OpenCloseTransition >= 1);
    }

    public override void OnEnabled()
    {
        SafeAreaHelper.OnSafeAreaChanged += MoveToPlace;
        SubscriptionDisplaySettings.NavigationBarVisualChanged += ChangeBarVisual;
        Setup();
    }

    public override void OnDisabled()
    {
        SafeAreaHelper.OnSafeAreaChanged -= MoveToPlace;
        SubscriptionDisplaySettings.NavigationBarVisualChanged -= ChangeBarVisual;
    }

    public override void OnFrame()
    {
        OpenOrClose(MathF.Min(Clock.FrameTime, LONGEST_STEP));
        ChangeSelection();
        UpdateHolderSize();
    }

    public void SwitchToButton(ContentTabType type)
    {
        SubscriptionNavigationBarButton? next = Array.Find(buttons, button => button.type == type);
        // An unknown type or the button already selected changes nothing, so a running transition
        // is not started again.
        if (!next.IsAlive || next == selected) return;
        if (next.playButton) hasHugged = false;
        selected = next;
        // Buttons and highlight note where they are now, so a switch in the middle of a transition
        // goes on from there without a jump.
        foreach (SubscriptionNavigationBarButton button in buttons) button.CaptureTransitionableValues();
        transitionTimer = 0;
        startingMaskLength = mask.RectTransform.Size[Along];
        startingMaskPlace = mask.Position[Along];
    }

    public void ChangeBarVisual(bool show)
    {
        foreach (SceneObject item in itemsToChangeBarVisual) item.Active = show;
        showsVisual = show;
    }

    public void ChangeBackgroundBlurColor(Color color) => backgroundBlur.Color = color;

    private void Setup()
    {
        openCloseTimer = openCloseBarTimer = OpenCloseTransition = openCloseBarTransition = 0;
        // A full timer means progress 1: the highlight sits on the selected button at once, and
        // the starting values have no influence.
        transitionTimer = transitionTime;
        holder.AnchoredPosition = DisappearedAnchoredPos();
    }

    private void MoveToPlace() => holder.AnchoredPosition = AppearedAnchoredPos();

    private void OpenOrClose(float passed)
    {
        bool isBarWanted = !ShouldClose && showsVisual;
        openCloseBarTimer = Math.Clamp(openCloseBarTimer + (isBarWanted ? passed : -passed), 0, openCloseTimeTotal);
        // With the default times a timer at 0.25 is half of 0.5, which the sine ease turns into
        // about 0.71.
        openCloseBarTransition = Ease.OutSine.At(openCloseBarTimer / openCloseTimeBackground);
        openCloseTimer = Math.Clamp(openCloseTimer + (ShouldClose ? -passed : passed), 0, openCloseTimeTotal);
        OpenCloseTransition = Ease.OutSine.At(openCloseTimer / openCloseTimeBackground);
        // The comparison with 0 binds first, so this asks whether the holder's activity differs
        // from "timer above 0". Setup sets the timers back to 0, which uses up the first step of
        // an opening; the next frame finds the holder active already and does not come here again.
        if (holder.Object.Active != openCloseTimer > 0)
        {
            holder.Object.Active = openCloseTimer > 0;
            Setup();
        }
        // A bar that is not wanted in an open hub goes on from here, so that it can slide out.
        if (!isBarWanted && openCloseTimer <= 0) return;

        // Taps count only once the hub is fully open.
        buttonGroup.answers = OpenCloseTransition >= 1;
        holder.AnchoredPosition = Vector2.Lerp(DisappearedAnchoredPos(), AppearedAnchoredPos(), openCloseBarTransition);
        float progress = openCloseBarTimer / openCloseTimeTotal;
        for (int i = 0; i < buttons.Length; i++)
        {
            // Later buttons lead. With 5 buttons the last starts at progress 0.05 and the first at
            // 0.25; each then takes 0.75, so the first arrives exactly at progress 1. Outside its
            // turn a button's value lies below 0 or above 1. There must be fewer than 20 buttons,
            // or the divisor is no longer positive.
            float own = (progress - BUTTON_DELAY * (buttons.Length - i)) / (1 - BUTTON_DELAY * buttons.Length);
            // The selected button is in place from the start and skips the staggered entrance.
            buttons[i].UpdateShowHidePos(buttons[i] == selected ? 1 : Ease.OutBack.At(own));
        }
    }

    private void ChangeSelection()
    {
        // While the hub closes, the highlight stands still on Play but goes on following any other
        // button.
        if (!selected.IsAlive || openCloseTimer <= 0 || ShouldClose && selected.playButton) return;
        float progress = Ease.OutQuart.At(transitionTimer / transitionTime);
        foreach (SubscriptionNavigationBarButton button in buttons) button.UpdateTransitionValues(progress, button == selected, selected.playButton);

        Vector3 place = mask.Position;
        place[Along] = float.Lerp(startingMaskPlace, selected.Position[Along], progress);
        mask.Position = place;
        float length = selected.playButton
            ? SubscriptionRoot.GetDynamicSize(playButtonMaskHeight_narrow, playButtonMaskHeight_wide)
            : SubscriptionRoot.GetDynamicSize(normalButtonMaskHeight_narrow, normalButtonMaskHeight_wide);
        mask.RectTransform.SetSize(Along, float.Lerp(startingMaskLength, length, progress));
        if (selected.playButton) ShowShape(1 - progress);
        else if (!hasHugged)
        {
            ShowShape(progress);
            hasHugged = progress >= 1;
        }
        // Counted after drawing, so the first frame of a switch shows the starting values. At the
        // end the timer stays full, and the highlight keeps to its button even if that moves.
        transitionTimer = Math.Clamp(transitionTimer + Clock.FrameTime, 0, transitionTime);
    }

    /// <summary>
    /// Rounded up, so the first shape is seen only at part 0: with 5 sprites 0.1 gives index 1 and
    /// 1 gives index 4. The list must not be empty, and part must stay from 0 to 1.
    /// </summary>
    private void ShowShape(float part) => mask.Override = mask.Sprite = maskSprites[(int)MathF.Ceiling((maskSprites.Count - 1) * part)];

    private void UpdateHolderSize()
    {
        if (openCloseTimer <= 0) return;
        // 1 - Along is the axis across the bar: 0 becomes 1 and 1 becomes 0.
        holder.SetSize(1 - Along, SubscriptionRoot.GetDynamicSize(holderWidth_narrow, holderWidth_wide));
        float size = holder.Size[1 - Along] + Notch;
        if (state.Value.Size == size) return;
        // Stored before the signal, so that listeners reading Size get the new value. An unchanged
        // size raises nothing.
        state.Value.Size = size;
        state.Value.SizeChanged.Raise();
    }
}
