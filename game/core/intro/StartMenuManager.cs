using KamoKIDS.Indicators;
using KamoKIDS.Subscription;

/// <summary>The title: opens the menu over the picture of the castle and starts the game when the child presses Play.</summary>
public sealed class StartMenuManager : AspectRatioManager
{
    private const string TUTORIAL_MODE = "tutorialMode";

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
