/// <summary>Everything on the runner's screen that is not the run: counters, the way so far, buttons and popups.</summary>
public sealed class RunnerUIController : GenericComponentSingleton<RunnerUIController>
{
    public Camera view = null!;
    /// <summary>What was picked up in this run.</summary>
    public Label distanceTraveledLabel = null!;
    public SimpleAdPopup watchAdPopUp = null!;
    public SimpleRunnerPopUp winPopUp = null!, losePopUp = null!;
    public SceneObject buttonJump = null!, buttonCrouch = null!, levelProgressBar = null!;
    public CoinsBar coinsBar = null!;
    public PopupFigures figures = null!;
    public PointProgressBar princessPointProgressBar = null!, coinPointProgressBar = null!;
    /// <summary>The strip's picture in each act.</summary>
    public Dictionary<ActType, Sprite> actSpritePairs = [];
    public Image chunkArtImage = null!;
    /// <summary>On the strip: where she is, and where she wants to be.</summary>
    public Transform crownTransform = null!, finishTransform = null!;
    public Template imageVisualObjectRunner = null!;
    public Transform movingUICollectibleItemsTransformParent = null!;
    public Sprite coinSprite = null!;

    private const int ICONS = 12;

    /// <summary>
    /// Grows when needed and is not trimmed here. An icon counts as free when its object is
    /// inactive, so whatever ends a flight has to switch the icon off.
    /// </summary>
    private readonly List<ImageVisualObjectRunner> imageVisualObjectPool = [];
    /// <summary>
    /// Read once in OnCreated, before OnFrame first moves the crown. Each position is worked out
    /// from this start and not from the previous frame, so no error adds up.
    /// </summary>
    private float originalCrownPositionX;

    public event Action? OnRestart, OnBack, OnWatchAdPopupClose;

    public SimpleAdPopup WatchAdPopup => watchAdPopUp;
    public CoinsBar CoinsBar => coinsBar;
    public PopupFigures Figures => figures;
    public PointProgressBar PrincessPointProgressBar => princessPointProgressBar;
    public PointProgressBar CoinPointProgressBar => coinPointProgressBar;
    public Sprite CoinSprite => coinSprite;
    public float DistanceTraveled { get; set; }
    public float TotalLevelDistance { get; set; }

    public override void OnCreated()
    {
        base.OnCreated();
        originalCrownPositionX = crownTransform.LocalPosition.X;
        watchAdPopUp.OnPopupClose += AdPopupClose;
    }

    /// <summary>
    /// Tops the pool up to ICONS, counting what is already in it, and switches each new icon off so
    /// that it is found as free.
    /// </summary>
    public override void OnStarted()
    {
        coinsBar.Prepare();
        while (imageVisualObjectPool.Count < ICONS) MakeIcon().Object.Active = false;
    }

    public override void OnFrame()
    {
        // Without a length the share is 2, which avoids a division by zero and fails the test
        // below, so the crown stays put. With 30 of 120 the share is 0.25 and the crown stands a
        // quarter of the way to the finish; beyond 1 it stays where it was last.
        float share = TotalLevelDistance > 0 ? DistanceTraveled / TotalLevelDistance : 2;
        if (share <= 1) crownTransform.LocalPosition = crownTransform.LocalPosition with { X = float.Lerp(originalCrownPositionX, finishTransform.LocalPosition.X, share) };
    }

    public void UpdateDistanceBarArt(ActType act)
    {
        // An act without a picture keeps the strip that is already shown.
        if (actSpritePairs.TryGetValue(act, out Sprite? strip)) chunkArtImage.Sprite = strip;
    }

    public void SetDisplayOfCommonRewardAmount(int amount) => distanceTraveledLabel.SetNumber(amount);

    public void SetMovementButtonStatus(bool status) => buttonJump.Active = buttonCrouch.Active = status;

    // ---- popups

    public void Restart() => Leave(OnRestart);
    public void Back() => Leave(OnBack);

    /// <summary>
    /// Switches the popup's object off directly. OnWatchAdPopupClose is raised in AdPopupClose,
    /// when the popup itself reports that it has closed.
    /// </summary>
    public void HideWatchAddPopUp()
    {
        EnablePopupCamera(false, PopupAnimState.Empty);
        watchAdPopUp.Object.Active = false;
        UISounds.ButtonClick.Play();
    }

    public void ForceCloseWatchAdPopUp() => watchAdPopUp.ForceClose();

    /// <summary>The princess beside the popups comes or goes.</summary>
    public void EnablePopupCamera(bool isEnabled, PopupAnimState type) => figures.Show(isEnabled, type);

    public void OnGameWin(RewardData data) => ShowResult(winPopUp, data);

    public void OnGameLost(RewardData data)
    {
        // Only losing calls up the figure from here; a win goes straight to ShowResult.
        EnablePopupCamera(true, PopupAnimState.Lose);
        ShowResult(losePopUp, data);
    }

    private void AdPopupClose()
    {
        EnablePopupCamera(false, PopupAnimState.Empty);
        OnWatchAdPopupClose?.Invoke();
    }

    private void ShowResult(SimpleRunnerPopUp popup, RewardData data)
    {
        RunnerRewardHandler rewards = RunnerRewardHandler.Instance;
        // Saving comes first, so the CurrentRewardData handed to the bar at the end is read after
        // it.
        rewards.SaveDataAfterLevel();
        princessPointProgressBar.Object.Active = coinPointProgressBar.Object.Active = levelProgressBar.Active = false;
        SetMovementButtonStatus(false);
        // The popup is switched on before it is filled, because AnimateProgressBar starts a
        // routine on it.
        popup.Object.Active = true;
        popup.InitPopupData(data);
        popup.AnimateProgressBar(rewards.CurrentRewardData);
    }

    private static void Leave(Action? way)
    {
        // The fade is dealt with before the listeners run, as they may leave the scene. Without a
        // Fade instance that step is skipped.
        Fade.Instance.OrNone?.InstantFade(false);
        way?.Invoke();
    }

    // ---- what flies to the counters

    /// <param name="from">On the canvas.</param>
    /// <param name="onComplete">Told the amount when it arrives.</param>
    public void HandleUIVisualObjectVisualItemMove(Sprite? sprite, Vector3 from, Transform to, Action<int>? onComplete, int amount)
    {
        // The loop does not stop at the first match, so the last free icon wins. If all twelve are
        // flying, icon stays null and a thirteenth is made, which then remains in the pool for
        // later use.
        ImageVisualObjectRunner? icon = null;
        foreach (ImageVisualObjectRunner free in imageVisualObjectPool)
            if (!free.Object.Active) icon = free;
        if (!icon.IsAlive) icon = MakeIcon();
        icon.Object.Active = true;
        icon.Fly(sprite, from, to, onComplete, amount);
    }

    /// <summary>
    /// Leaves the active state to the caller: OnStarted switches the copy off, a flight switches it
    /// on.
    /// </summary>
    private ImageVisualObjectRunner MakeIcon()
    {
        ImageVisualObjectRunner icon = imageVisualObjectRunner.Copy(movingUICollectibleItemsTransformParent).GetComponent<ImageVisualObjectRunner>()!;
        imageVisualObjectPool.Add(icon);
        return icon;
    }

    /// <summary>The run is over: nothing that was picked up may be lost.</summary>
    public void LandAll()
    {
        while (imageVisualObjectPool.Find(static icon => icon.IsOnItsWay) is { } icon) icon.Land(); // the last point of a bar sends its coins after it
    }
}
