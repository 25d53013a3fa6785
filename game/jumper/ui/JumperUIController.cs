/// <summary>Everything on the jumper's screen that is not the climb: arrows, score, the way to the gift and the popups.</summary>
public sealed class JumperUIController : Component
{
    /// <summary>
    /// Units of the bar per second.
    /// </summary>
    private const float MARKER_SPEED = 100;

    /// <summary>On each popup that tells how it went.</summary>
    public List<SceneObject> retryBtn = [];
    /// <summary>In their place where the gate rests first.</summary>
    public SceneObject restSign = null!;
    public SceneObject btnLeft = null!, btnRight = null!;
    public PopupController winPopUp = null!, losePopUp = null!;
    public SimpleAdPopup watchAdPopUp = null!;
    /// <summary>Says what to do until she jumps.</summary>
    public SceneObject textStartGame = null!;
    /// <summary>Taps the arrow that leads on, for those who cannot read.</summary>
    public RectTransform hand = null!;
    public Label textScore = null!;
    public SceneObject backButton = null!;
    public CoinsBar coinsBar = null!;
    public SceneObject uiProgress = null!;
    public RectTransform rectProgress = null!, rectAnimal = null!, rectGiftBox = null!;
    public PopupFigures figures = null!;

    public event Action? OnRestart, OnBack, OnRightButtonPress, OnLeftButtonPress, OnWatchAdPopupClose;

    public SimpleAdPopup WatchAdPopup => watchAdPopUp;
    public CoinsBar CoinsBar => coinsBar;
    public PopupFigures Figures => figures;

    /// <summary>
    /// To be called once: a second call would subscribe again, and each closing would then be
    /// reported twice.
    /// </summary>
    public void Init() => watchAdPopUp.OnPopupClose += AdPopupClose;

    // ---- buttons

    public void Restart() => Leave(OnRestart);
    public void Back() => Leave(OnBack);
    public void LeftButtonPress() => OnLeftButtonPress?.Invoke();
    public void RightButtonPress() => OnRightButtonPress?.Invoke();

    public void SetJumpButtonStatus(bool isShown) => btnLeft.Active = btnRight.Active = isShown;
    
    /// <summary>
    /// The buttons and the rest sign exclude each other, so one call settles both.
    /// </summary>
    public void SetRetryButtonState(bool isShown)
    {
        foreach (SceneObject button in retryBtn) button.Active = isShown;
        restSign.Active = !isShown;
    }

    public void SetBackButtonState(bool isShown) => backButton.Active = isShown;

    private static void Leave(Action? way)
    {
        // The fade comes before the listeners run. Where there is no Fade, only the fade is left
        // out.
        Fade.Instance.OrNone?.InstantFade(false);
        way?.Invoke();
    }

    // ---- popups

    public void HideWatchAddPopUp()
    {
        // Puts the popup away directly; this method does not itself raise OnWatchAdPopupClose, as
        // AdPopupClose does.
        EnablePopupCamera(false, PopupAnimState.Empty);
        watchAdPopUp.Object.Active = false;
        UISounds.ButtonClick.Play();
    }

    /// <summary>The princess beside the popups comes or goes.</summary>
    public void EnablePopupCamera(bool isEnabled, PopupAnimState type) => figures.Show(isEnabled, type);

    /// <summary>
    /// Unlike OnGameLost it leaves the figures alone, so a caller who wants the princess beside
    /// this popup has to call EnablePopupCamera.
    /// </summary>
    public void OnGameWin(RewardData result) => Show(winPopUp, result);

    public void OnGameLost(RewardData result)
    {
        EnablePopupCamera(true, PopupAnimState.Lose);
        Show(losePopUp, result);
    }

    private void AdPopupClose()
    {
        // The figures go before the event is raised, so a listener that shows them again is not
        // undone.
        EnablePopupCamera(false, PopupAnimState.Empty);
        OnWatchAdPopupClose?.Invoke();
    }

    private static void Show(PopupController popup, RewardData result)
    {
        popup.Object.Active = true;
        popup.InitPopupData(result);
    }

    // ---- how far she is

    public void TryRemoveStartText()
    {
        // Both are checked first, so this can be called at every jump and changes something only
        // while they are shown.
        if (textStartGame.Active) textStartGame.Active = false;
        if (hand.Object.Active) hand.Object.Active = false;
    }

    public void PointAt(bool isLeft)
    {
        // The parent is set first because AnchoredPosition counts from it: zero then puts the hand
        // on the chosen arrow.
        hand.SetParent((isLeft ? btnLeft : btnRight).Transform);
        hand.AnchoredPosition = default;
        hand.Object.Active = true;
    }

    public void SetScoreText(int score) => textScore.SetNumber(score);
    public void SetGiftboxVisibility(bool isShown) => rectGiftBox.Object.Active = isShown;

    /// <summary>
    /// The box moves over the bar less its own height, so that the last level's box still fits.
    /// With a bar of 500, a box of 100 and level top 20 of 80 it stands at 100 plus the offset. The
    /// cast prevents a whole-number division, which would give 0 here; lastLevelTop must not be 0.
    /// </summary>
    public void SetUpProgressUI(int levelTop, int lastLevelTop, float offset) =>
        rectGiftBox.AnchoredPosition = new Vector2(0, (float)levelTop / lastLevelTop * (rectProgress.Size.Y - rectGiftBox.Size.Y) + offset);

    /// <summary>She glides up the bar.</summary>
    public void UpdatePrincessPosUI(int gridTopIndex, int scoreModif, int lastLevelTop)
    {
        float bar = rectProgress.Size.Y, now = rectAnimal.AnchoredPosition.Y, most = MARKER_SPEED * Clock.FrameTime;
        // The same scale as the gift box, without its offset: with a bar of 500 and a box of 100,
        // row 30 less a scoreModif of 10, out of 80, gives 100. The bar's height is the upper
        // limit.
        float target = MathF.Min(bar, (bar - rectGiftBox.Size.Y) * (gridTopIndex - scoreModif) / lastLevelTop);
        // One call moves her by one frame's share at most, up or down, so she reaches the target
        // only if this is called frame after frame. At 60 frames a second that is about 1.7 units
        // a call.
        rectAnimal.AnchoredPosition = new Vector2(0, now + Math.Clamp(target - now, -most, most));
    }

    public void DisableProgressUI()
    {
        uiProgress.Active = false;
        // The box has its own switch, so showing uiProgress again does not bring it back.
        SetGiftboxVisibility(false);
    }
}
