using KamoKIDS.Indicators;
using KamoKIDS.Subscription;

/// <summary>The title: opens the menu over the picture of the castle and starts the game when the child presses Play.</summary>
public sealed class StartMenuManager : AspectRatioManager
{
    private const string TUTORIAL_MODE = "tutorialMode";
    /// <summary>From the middle of the princess at the left to the edge of the picture, at least.</summary>
    private const float SPACE_AT_THE_LEFT = 1.5f;
    /// <summary>Width divided by height: from the first on the logo has its full size, at the second it is smallest.</summary>
    private const float WIDE = 16f / 9, NARROW = 4f / 3;
    /// <summary>In a narrow window the logo is this large and this much lower: it stays clear of the buttons beside it.</summary>
    private const float NARROW_LOGO_SCALE = 0.86f, NARROW_LOGO_DROP = 55;

    public Transform leftPrincess = null!;
    /// <summary>What holds the logo.</summary>
    public RectTransform logo = null!;

    private float leftPrincessX;
    private Vector2 logoPosition;

    public override void OnCreated()
    {
        base.OnCreated();
        leftPrincessX = leftPrincess.Position.X;
        logoPosition = logo.AnchoredPosition;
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
        AssetBundleLoader.Instance!.onInitComplete -= PlayIntroMusic;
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
        if (AssetBundleLoader.Instance!.InitComplete) PlayIntroMusic();
        else AssetBundleLoader.Instance.onInitComplete += PlayIntroMusic;
    }

    /// <summary>In a narrow window the princess at the left comes closer to the castle, and the logo makes room for the buttons.</summary>
    public override void UpdateAssets()
    {
        base.UpdateAssets();
        float edge = mainCamera.ScreenToWorld(default, 0).X;
        leftPrincess.Position = leftPrincess.Position with { X = MathF.Max(leftPrincessX, edge + SPACE_AT_THE_LEFT) };
        float narrowness = Math.Clamp((WIDE - mainCamera.Aspect) / (WIDE - NARROW), 0, 1);
        logo.LocalScale = Vector3.One * float.Lerp(1, NARROW_LOGO_SCALE, narrowness);
        logo.AnchoredPosition = logoPosition - new Vector2(0, NARROW_LOGO_DROP * narrowness);
    }

    public void StartGame()
    {
        SceneTransitionController transition = SceneTransitionController.instance;
        if (transition.FadeActive) return; // the child pressed twice
        SoundController.Instance!.PlayUISound(UISounds.ButtonClick);
        if (SavedData.GetInt(TUTORIAL_MODE, 0) == 0) TempDataManager.Instance.TutorialMode = true;
        transition.OnScreenShown += LoadGameScene;
        transition.ShowLoadingScreen(true, 0, Scenes.None);
        MusicController.Instance!.StopCurrentTrack();
    }

    public void LoadGameScene()
    {
        SceneTransitionController.instance.OnScreenShown -= LoadGameScene;
        SceneTransitionController.instance.StartSceneLoad(Scenes.MainRoom, Scenes.None);
    }

    public void ToggleMusic(bool isOn) => MusicController.Instance!.SetMusicEnabled(isOn);
    public void ToggleSFX(bool isOn) => SoundController.Instance!.SetSFXEnabled(isOn);

    private static void PlayIntroMusic() => MusicController.Instance!.PlayMusic(Track.Intro);
}
