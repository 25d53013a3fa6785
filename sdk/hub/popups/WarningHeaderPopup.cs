using KamoKIDS.Subscription.UI;

namespace KamoKIDS.Subscription.Popups;

public enum HeaderVisual { Success = 0, Fail = 1, Information = 2, Information_v2 = 3 }

/// <summary>What was often told in the same words.</summary>
public enum TabHeader { AccSuccess = 0, AccFail = 1 }

/// <summary>A strip that tells parents how something went. It slides in at the edge, keeps nobody from going on and leaves by itself.</summary>
public sealed class WarningHeaderPopup : SubscriptionPopup
{
    private const float SLIDE_TIME = 0.35f, DISTANCE_TO_BAR = 50, SPACE_BEFORE_LINK = 28;
    /// <summary>So much higher a dialog's title stays free.</summary>
    private const float ABOVE_DIALOGS = 170;
    /// <summary>So far inside a dialog's right edge begins its close button.</summary>
    private const float CLOSE_BUTTON = 170;

    private Tween motion;
    /// <summary>Of the holder with one line of text, and from its right edge to the strip's.</summary>
    private float lowest, widest;
    private HubPage? page;
    private bool belongsToPage;

    public Image headerImage = null!, leftIcon = null!, leftIconSign = null!;
    public Label mainText = null!, clickableText = null!;
    public BasicButton clickableButton = null!;
    public SceneObject closeButton = null!;
    public DynamicContainer dynamicContainer = null!;
    /// <summary>Takes the texts; it grows with them.</summary>
    public RectTransform textArea = null!;
    public Color greenIconColor = new(0, 0.5686275f, 0.4509804f), redIconColor = new(0.8745098f, 0.09803922f, 0.3764706f), blueIconColor = new(0.18431373f, 0.05490196f, 0.4117647f);
    public Sprite checkmarkSprite = null!, exclamationSprite = null!;
    /// <summary>Seconds to read it.</summary>
    public float closeAfter = 3;

    protected override bool IsModal => false;
    private RectTransform Strip => (RectTransform)headerImage.Transform.Parent!;
    private bool ComesFromBelow => holder!.Pivot.Y == 0;
    private Vector2 PlaceOutside => new(0, ComesFromBelow ? -holder!.Size.Y : SafeAreaHelper.TopNotchSize(rootCanvas) + holder!.Size.Y);

    /// <summary>Something went wrong.</summary>
    public static WarningHeaderPopup Open(string message, bool enabledDynamicContainer) =>
        Open(HeaderVisual.Fail, message, "", null, showClose: false, enabledDynamicContainer);

    public static WarningHeaderPopup Open(TabHeader headerPreset, bool enabledDynamicContainer)
    {
        (HeaderVisual visual, string key) = headerPreset == TabHeader.AccSuccess
            ? (HeaderVisual.Success, "profile_tab_notif_acc_deletion_success")
            : (HeaderVisual.Fail, "profile_tab_notif_acc_deletion_failed");
        return Open(visual, SubscriptionLocalizationManager.GetUIValue(key), "", null, showClose: false, enabledDynamicContainer);
    }

    /// <param name="clickableText">Words to tap behind the others; none if empty.</param>
    /// <param name="enabledDynamicContainer">It keeps clear of notches and the hub's bar.</param>
    public static WarningHeaderPopup Open(HeaderVisual visual, string mainText, string clickableText, Action? clickEvent, bool showClose, bool enabledDynamicContainer)
    {
        WarningHeaderPopup popup = HubContent.Make("Popups/" + GetPopupName(nameof(WarningHeaderPopup)))!.GetComponent<WarningHeaderPopup>()!;
        popup.SetVisual(visual);
        popup.closeButton.Active = showClose;
        popup.dynamicContainer.Enabled = enabledDynamicContainer;
        if (!enabledDynamicContainer) ((RectTransform)popup.dynamicContainer.Transform).Fill();
        popup.SetTexts(mainText, clickableText, clickEvent);
        popup.Show();
        return popup;
    }

    /// <summary>Tells how something went on a page. The strip takes the place of the page's last one, and goes with the page.</summary>
    public static void Tell(HubPage page, HeaderVisual visual, string message)
    {
        Forget(page);
        WarningHeaderPopup popup = Open(visual, message, "", null, showClose: true, enabledDynamicContainer: true);
        (popup.page, popup.belongsToPage) = (page, true);
        if (page is not SubscriptionPopup) return;
        popup.FitTexts();
        popup.SlideIn();
    }

    /// <summary>What was told on a page does not hold any more.</summary>
    public static void Forget(HubPage page)
    {
        foreach (WarningHeaderPopup strip in SceneObject.FindAll<WarningHeaderPopup>())
            if (strip.belongsToPage && strip.page == page) strip.LeavePage();
    }

    public override void OnCreated() => (lowest, widest) = (holder!.Size.Y, Strip.OffsetMax.X);

    public override void OnFrame()
    {
        base.OnFrame();
        if (belongsToPage && (!page.IsAlive || page.IsClosing)) LeavePage();
    }

    private void LeavePage()
    {
        belongsToPage = false;
        OnClickClose();
    }

    public override void Show()
    {
        holder!.Object.Active = true;
        holder.AnchoredPosition = PlaceOutside;
        SlideIn();
    }

    /// <summary>Behind a dialog nobody needs the bar: its answer lies over that, clear of its buttons.</summary>
    private void SlideIn()
    {
        bool isOnDialog = page is SubscriptionPopup;
        float place = ComesFromBelow ? (SubscriptionRoot.IsOpen && !isOnDialog ? BaseNavigationBar.Size : 0) + SafeAreaHelper.BottomNotchSize(rootCanvas) + DISTANCE_TO_BAR
            : (isOnDialog ? ABOVE_DIALOGS : 0) - SafeAreaHelper.TopNotchSize(rootCanvas);
        Slide(new Vector2(0, place)).OnComplete(Close);
    }

    public override void OnClickClose()
    {
        IsClosing = true;
        Slide(PlaceOutside).OnComplete(Object.Destroy);
    }

    /// <summary>After the time to read it.</summary>
    public override void Close()
    {
        motion.Cancel();
        IsClosing = true;
        motion = Tween.Call(closeAfter, OnClickClose, this);
    }

    private Tween Slide(Vector2 to)
    {
        motion.Cancel();
        return motion = Tween.AnchoredPosition(holder!, to, SLIDE_TIME).With(Ease.InOutSine);
    }

    private void SetVisual(HeaderVisual visual)
    {
        (headerImage.Color, leftIcon.Color, leftIconSign.Sprite) = visual switch
        {
            HeaderVisual.Success => (new Color(0.87f, 0.953f, 0.941f), greenIconColor, checkmarkSprite),
            HeaderVisual.Fail => (new Color(1, 0.922f, 0.953f), redIconColor, exclamationSprite),
            HeaderVisual.Information => (new Color(0.8901961f, 0.9647059f, 0.99607843f), blueIconColor, exclamationSprite),
            HeaderVisual.Information_v2 => (new Color(0.8980392f, 0.84313726f, 1), blueIconColor, exclamationSprite),
            _ => (new Color(1, 0, 0), blueIconColor, exclamationSprite),
        };
    }

    private void SetTexts(string main, string clickable, Action? clickEvent)
    {
        mainText.Text = main;
        clickableText.Text = clickable;
        clickableButton.Object.Active = clickable.Length > 0;
        clickableButton.OnClick.RemoveAll();
        if (clickEvent is not null) clickableButton.OnClick.Add(_ => clickEvent());
        FitTexts();
    }

    /// <summary>Long texts take further lines, and the strip grows with them; so it does when the window gets narrower. It ends before the close button of a dialog, which may reach up to it.</summary>
    public void FitTexts()
    {
        if (page is SubscriptionPopup { IsDestroyed: false } && !ComesFromBelow && Canvases.TryLocate(Canvases.PixelsOf(page.holder!).Max, holder!, out Vector2 corner))
            Strip.OffsetMax = new Vector2(MathF.Min(widest, corner.X - CLOSE_BUTTON - holder!.Rect.Max.X), Strip.OffsetMax.Y);
        RectTransform link = (RectTransform)clickableButton.Transform;
        float linkWidth = clickableText.PreferredWidth, besides = link.Object.Active ? linkWidth + SPACE_BEFORE_LINK : 0;
        mainText.RectTransform.SetSize(0, MathF.Min(MathF.Ceiling(mainText.PreferredWidth), textArea.Size.X - besides));
        link.SetSize(0, linkWidth);
        link.AnchoredPosition = new Vector2(mainText.RectTransform.Size.X + SPACE_BEFORE_LINK, 0);
        holder!.SetSize(1, MathF.Max(lowest, holder.Size.Y + mainText.PreferredHeight - textArea.Size.Y));
    }
}
