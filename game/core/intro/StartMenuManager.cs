using KamoKIDS.Indicators;
using KamoKIDS.Subscription;

/// <summary>The title: opens the menu over the picture of the castle and starts the game when the child presses Play.</summary>
public sealed class StartMenuManager : AspectRatioManager
{
    private const string TUTORIAL_MODE = "tutorialMode";
    /// <summary>From the middle of a princess to the edge of the picture or to the menu's bar, at least.</summary>
    private const float SPACE_BESIDE = 1.5f;
    /// <summary>The share of a narrow window's width that the bar leaves free.</summary>
    private const float BESIDE_THE_BAR = 0.855f;
    /// <summary>Width divided by height: from the first on the logo has its place, at the second it is lowest, clear of the buttons beside it.</summary>
    private const float WIDE = 16f / 9, NARROW = 4f / 3;
    private const float NARROW_LOGO_DROP = 40;

    /// <summary>World units from one end of the hills to the other. A window that would show more sees them from nearer.</summary>
    private const float LANDSCAPE_WIDTH = 21;

    /// <summary>An upright window has the castle's gate in its middle and a smaller princess at each side; the menu's bar covers the ground below them.</summary>
    private static readonly Vector2 UPRIGHT_MIDDLE = new(-1.41f, 1.62f);
    private const float UPRIGHT_PRINCESS_SCALE = 0.84f, UPRIGHT_PRINCESS_DISTANCE = 1.27f, UPRIGHT_PRINCESS_Y = -1.1f;
    /// <summary>In a tall window the logo lies below the buttons, else between them; the towers begin close beneath, below the sky's share of the height.</summary>
    private const float SKY = 0.215f, TALL = 0.58f, TALL_LOGO_SCALE = 0.88f, TALL_LOGO_Y = -425, UPRIGHT_LOGO_SCALE = 0.65f, UPRIGHT_LOGO_Y = -195;

    public Transform leftPrincess = null!, rightPrincess = null!;
    /// <summary>What holds the logo.</summary>
    public RectTransform logo = null!;
    /// <summary>They greet the child who comes in.</summary>
    public ParticlesController fireworks = null!;
    public GradientBackground sky = null!;

    private Vector3 middle, leftPlace, rightPlace, princessScale, logoScale;
    private float farSize;
    private Vector2 logoPosition;

    public override void OnCreated()
    {
        base.OnCreated();
        (middle, leftPlace, rightPlace, princessScale) = (mainCamera.Position, leftPrincess.Position, rightPrincess.Position, leftPrincess.LocalScale);
        (logoPosition, logoScale) = (logo.AnchoredPosition, logo.LocalScale);
        farSize = mainCamera.size;
    }

    public override void OnEnabled()
    {
        base.OnEnabled();
        IndicatorManager.GetController(IndicatorType.Music).OnValueChanged += ToggleMusic;
        IndicatorManager.GetController(IndicatorType.Sounds).OnValueChanged += ToggleSFX;
        SubscriptionRoot.PlayButtonClicked += StartGame;
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        IndicatorManager.GetController(IndicatorType.Music).OnValueChanged -= ToggleMusic;
        IndicatorManager.GetController(IndicatorType.Sounds).OnValueChanged -= ToggleSFX;
        SubscriptionRoot.PlayButtonClicked -= StartGame;
    }

    public override void OnStarted()
    {
        SubscriptionRoot.BackgroundOverlayEnabled = false;
        SubscriptionRoot.Open(ContentTabType.None, SubscriptionButtonPlacement.intro, null);
        IndicatorManager.GetController(IndicatorType.Vibration).Enabled = false;
        SceneTransitionController transition = SceneTransitionController.instance;
        if (transition.FadeActive) transition.HideLoadingScreen(0, true);
        ToggleMusic(MusicController.IsMusicEnabled);
        ToggleSFX(SoundController.IsSFXEnabled);
        MusicController.Instance!.PlayMusic(Track.Intro);
        transition.RaycastBlock.isHit = false; // Play can be pressed while the cover still opens
    }

    public override void UpdateAssets()
    {
        base.UpdateAssets();
        mainCamera.size = MathF.Min(farSize, LANDSCAPE_WIDTH / (2 * mainCamera.Aspect));
        if (mainCamera.Aspect < 1) ShowUpright();
        else ShowWide();
        sky.UpdateSize(mainCamera.Aspect);
    }

    /// <summary>In a narrow window the princesses come closer to the castle, and the logo makes room for the buttons.</summary>
    private void ShowWide()
    {
        mainCamera.Transform.Position = middle - new Vector3(0, farSize - mainCamera.size, 0); // the ground stays in view
        float edge = mainCamera.ScreenToWorld(default, 0).X, bar = mainCamera.ScreenToWorld(new Vector2(BESIDE_THE_BAR * Screen.Width, 0), 0).X;
        leftPrincess.Position = leftPlace with { X = MathF.Max(leftPlace.X, edge + SPACE_BESIDE) };
        rightPrincess.Position = rightPlace with { X = MathF.Min(rightPlace.X, bar - SPACE_BESIDE) };
        leftPrincess.LocalScale = rightPrincess.LocalScale = princessScale;
        float narrowness = Math.Clamp(MathHelper.Remap(mainCamera.Aspect, WIDE, NARROW, 0, 1), 0, 1);
        logo.LocalScale = logoScale;
        logo.AnchoredPosition = logoPosition - new Vector2(0, NARROW_LOGO_DROP * narrowness);
    }

    private void ShowUpright()
    {
        mainCamera.Transform.Position = new Vector3(UPRIGHT_MIDDLE, middle.Z);
        leftPrincess.Position = new Vector3(UPRIGHT_MIDDLE.X - UPRIGHT_PRINCESS_DISTANCE, UPRIGHT_PRINCESS_Y, leftPlace.Z);
        rightPrincess.Position = new Vector3(UPRIGHT_MIDDLE.X + UPRIGHT_PRINCESS_DISTANCE, UPRIGHT_PRINCESS_Y, rightPlace.Z);
        leftPrincess.LocalScale = rightPrincess.LocalScale = new Vector3(UPRIGHT_PRINCESS_SCALE);
        float notch = Screen.Height - Device.SafeArea.Max.Y; // the logo hangs below it, the castle stays where it is
        bool isTall = Screen.Width / (Screen.Height - notch / SKY) < TALL;
        logo.LocalScale = new Vector3(isTall ? TALL_LOGO_SCALE : UPRIGHT_LOGO_SCALE);
        logo.AnchoredPosition = new Vector2(0, isTall ? TALL_LOGO_Y : UPRIGHT_LOGO_Y);
    }

    public void StartGame()
    {
        SceneTransitionController transition = SceneTransitionController.instance;
        if (transition.RaycastBlock.isHit) return; // the child pressed twice
        fireworks.Play();
        if (SavedData.GetInt(TUTORIAL_MODE, 0) == 0) TempDataManager.Instance.TutorialMode = true;
        transition.CoverAndThen(LoadGameScene);
        MusicController.Instance!.StopCurrentTrack();
    }

    public void LoadGameScene() => SceneTransitionController.instance.StartSceneLoad(Scenes.MainRoom, Scenes.None);

    public void ToggleMusic(bool isOn) => MusicController.Instance!.SetMusicEnabled(isOn);
    public void ToggleSFX(bool isOn) => SoundController.Instance!.SetSFXEnabled(isOn);
}
