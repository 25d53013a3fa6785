using KamoKIDS.AssetDeliveryPackage;
using KamoKIDS.Subscription;

/// <summary>
/// Every change of scene goes through it. Whoever wants to leave adds a handler to <see cref="OnScreenShown"/> and covers the screen;
/// the handler takes itself off and calls <see cref="StartSceneLoad"/>; the scene that appears uncovers the screen. It lives for the whole run.
/// </summary>
public sealed partial class SceneTransitionController : Component
{
    public const string ASSET_BUNDLE_MAINROOM_NAME = "mainroomnormal", ASSET_BUNDLE_JUMPER_NORMAL_NAME = "jumpernormal", ASSET_BUNDLE_JUMPER_PORTAL_NAME = "jumperportal",
        ASSET_BUNDLE_RUNNER_NAME = "runner", ASSET_BUNDLE_HORSE_RANCH_NAME = "horseranch", ASSET_BUNDLE_HORSE_WASH_NAME = "horsewash",
        ASSET_BUNDLE_HORSE_SALON_NAME = "horsesalon", ASSET_BUNDLE_HORSE_DRESS_UP_NAME = "horsedressup";
    private const string DEFAULT_SCENE_TRACKING_LABEL = "Unknown_";
    /// <summary>How far a scene comes that is ready and only waits to be let in.</summary>
    private const float READY = 0.9f;
    private const float BACK_DELAY = 0.15f;
    /// <summary>Seconds after something failed in a new scene until nobody expects any more that it still uncovers the screen.</summary>
    private const float PATIENCE = 5;

    /// <summary>More than one room leads there, and the way back is the way the player came.</summary>
    private static readonly IReadOnlySet<Scenes> BACK_TO_PREVIOUS_ROOM_SCENES = new HashSet<Scenes>
    {
        Scenes.DressUp, Scenes.Drawing, Scenes.MakeUp, Scenes.AvatarCustomization, Scenes.Jumper, Scenes.NailActivity, Scenes.Y2kDressUp,
    };
    private static readonly IReadOnlySet<Scenes> BACK_TO_MAINROOM_SCENES = new HashSet<Scenes> { Scenes.Runner, Scenes.PortalJumper, Scenes.SecondRoom };
    private static readonly IReadOnlySet<Scenes> BACK_TO_RANCH_SCENES = new HashSet<Scenes> { Scenes.HorseDressUp, Scenes.HorseRanchPrincessDressUp, Scenes.HorseSalon, Scenes.HorseWash };
    private static readonly IReadOnlySet<Scenes> BACK_TO_INTRO_SCENES = new HashSet<Scenes> { Scenes.MainRoom };

    private static readonly IReadOnlyDictionary<Scenes, string> SCENE_TRACKING_LABELS = new Dictionary<Scenes, string>
    {
        [Scenes.MainRoom] = "main_room", [Scenes.Jumper] = "jumper_activity", [Scenes.Drawing] = "drawing_minigame", [Scenes.PortalJumper] = "portal_jumper_minigame",
        [Scenes.DressUp] = "dress_up_activity", [Scenes.MakeUp] = "make_up_activity", [Scenes.LoadingScene] = "loading", [Scenes.SecondRoom] = "second_room",
        [Scenes.IntroScene] = "intro", [Scenes.Runner] = "runner_minigame", [Scenes.NailActivity] = "nail_activity", [Scenes.HorseRanch] = "horse_ranch",
        [Scenes.HorseWash] = "horse_wash", [Scenes.HorseSalon] = "horse_salon", [Scenes.HorseDressUp] = "horse_dress_up", [Scenes.AvatarCustomization] = "avatar_customization",
    };

    private sealed class State
    {
        public SceneTransitionController? Instance;
    }

    private static readonly PerRun<State> state = new();

    private SceneOperation? sceneLoadOperation;
    private Scenes loadedScene;
    private bool isSceneOnItsWay, isSceneStarting;
    private double failedAt;

    /// <summary>There from the first scene on.</summary>
    public static SceneTransitionController instance => state.Value.Instance!;

    public Scenes SceneToLoad { get; set; }
    /// <summary>The scene that is being left.</summary>
    public Scenes SceneToUnload { get; set; }
    /// <summary>The player comes from one of the ranch's own rooms, so that the visit there goes on.</summary>
    public bool IsBackOnRanch => BACK_TO_RANCH_SCENES.Contains(SceneToUnload);
    /// <summary>Where the next scene lies in its bundle, if it comes with one.</summary>
    public string? AssetBundleSceneToLoad { get; set; }
    public bool SceneLoadInProgress => sceneLoadOperation is not null;
    /// <summary>It is on its way, or not fully seen yet.</summary>
    public bool IsComing(Scenes _scene) => SceneToLoad == _scene && FadeActive && OnScreenShown is null;

    /// <summary>The back key leaves the scene, which is covered by now: it saves what it saves on its own way out.</summary>
    public Signal OnLeavingByBackKey { get; } = new();

    public override void OnCreated()
    {
        if (state.Value.Instance.IsAlive)
        {
            Object.Destroy();
            return;
        }
        state.Value.Instance = this;
        Object.SurviveScenes();
        source = GetComponent<AudioSource>()!;
        Hide();
        loadedScene = Scenes.IntroScene;
        TrackIntroScene();
        StartRoutine(PrepareFigures());
        Log.Written += NoteFailure;
        Script.AddReadiness(() => !isSceneLoading && !SceneLoadInProgress);
        Script.Add("go", line => ChangeScene(Enum.TryParse(line[0], out Scenes scene) ? scene : throw new PlayFailed($"there is no scene '{line[0]}'")));
    }

    private static IEnumerator<Wait> PrepareFigures()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.NextFrame; // the first picture comes first
        SkeletonPages.Prepare();
    }

    public override void OnStarted()
    {
        if (SoundController.Instance.IsAlive) SoundController.Instance.isSceneCovered = () => FadeActive;
    }

    public override void OnEnabled()
    {
        Screen.Resized += FitScreen;
        FitScreen();
    }

    public override void OnDisabled() => Screen.Resized -= FitScreen;

    public override void OnFrame()
    {
        if (Touches.IsBackPressed) GoBack();
        if (isSceneStarting && Clock.ExactGameTime - failedAt > PATIENCE) LeaveFailedScene();
    }

    private void NoteFailure(LogLine line)
    {
        if (isSceneStarting && line.Level == LogLevel.Exception) failedAt = Math.Min(failedAt, Clock.ExactGameTime);
    }

    /// <summary>A scene that fails as it starts must not leave the player behind the cover. Nothing of it is saved.</summary>
    private void LeaveFailedScene()
    {
        Log.Error($"{SceneToLoad} could not start");
        StartSceneLoad(SceneToLoad == Scenes.MainRoom ? Scenes.IntroScene : Scenes.MainRoom, Scenes.None);
    }

    /// <summary>The whole way to another scene, out of the title's menu, too: covers the screen, then loads it.</summary>
    public void ChangeScene(Scenes _scene, Scenes _sceneCalledFrom = Scenes.None, float _delay = 0)
    {
        if (SubscriptionRoot.IsOpen) SubscriptionRoot.Close(null, sendPlayButtonEvent: false);
        CoverAndThen(() => StartSceneLoad(_scene, _sceneCalledFrom), _delay);
    }

    /// <summary>The whole way to a scene for which nobody in the present one asked: that saves what it saves when the back key leaves it.</summary>
    /// <param name="_scene">Asked once nothing can come between any more.</param>
    public void LeaveFor(Func<Scenes> _scene)
    {
        CoverAndThen(() =>
        {
            Scenes next = _scene();
            OnLeavingByBackKey.Raise();
            StartSceneLoad(next, Scenes.None);
        });
        MusicController.Instance.OrNone?.StopCurrentTrack();
    }

    /// <summary>Loads a scene behind the cover. Of two ways out of a scene, such as its home button and then the back key, the first counts.</summary>
    /// <param name="_sceneCalledFrom">The scene that is being left, or none.</param>
    public void StartSceneLoad(Scenes _scene, Scenes _sceneCalledFrom)
    {
        if (isSceneOnItsWay) return;
        isSceneOnItsWay = true;
        isSceneStarting = false;
        Log.Info($"Started loading scene {_scene} from {_sceneCalledFrom}");
        if (loadedScene != _scene) TryUnloadAssetBundles(loadedScene); // whoever leaves by the back key names no scene
        SceneToLoad = loadedScene = _scene;
        AssetBundleSceneToLoad = null;
        if (IsArea(_scene) && IsArea(_sceneCalledFrom)) AnalyticsWrapper.TryTrackAreaMove(_sceneCalledFrom, _scene, TempDataManager.Instance.PrincessSelectedForMovingBetweenRooms);
        if (!TryLoadAssetBundles(_scene)) LoadLoadingScene();
    }

    /// <summary>The scene that was asked for begins.</summary>
    public void Arrive()
    {
        isSceneOnItsWay = false;
        isSceneStarting = true;
        failedAt = double.PositiveInfinity;
    }

    public void TrackIntroScene()
    {
        if (SceneToLoad != Scenes.KamoKIDSIntro) return;
        SceneToLoad = Scenes.IntroScene;
        TrackScene();
    }

    /// <summary>The player looks at another page from now on.</summary>
    public void TrackScene() =>
        AnalyticsWrapper.StartTrackingNewPage(SCENE_TRACKING_LABELS.GetValueOrDefault(SceneToLoad) ?? DEFAULT_SCENE_TRACKING_LABEL + SceneTree.Active.Name);

    private static bool IsArea(Scenes scene) => scene is Scenes.MainRoom or Scenes.HorseRanch;

    // ---- bundles

    private static void TryUnloadAssetBundles(Scenes left)
    {
        if (left != Scenes.Runner) return;
        AssetDelivery.UnloadAsset(ASSET_BUNDLE_RUNNER_NAME);
        AssetBundleDataHolder.Instance.TryRemoveReference(Scenes.Runner);
    }

    /// <returns>False when the scene needs nothing that is not there.</returns>
    private bool TryLoadAssetBundles(Scenes scene)
    {
        AssetBundleDataHolder holder = AssetBundleDataHolder.Instance;
        return scene switch
        {
            Scenes.MainRoom => LoadData(holder.MainRoomAssetBundleSO, ASSET_BUNDLE_MAINROOM_NAME, holder.SetMainRoomRoomData),
            Scenes.Jumper => LoadData(holder.JumperNormalPresetData, ASSET_BUNDLE_JUMPER_NORMAL_NAME, data => holder.SetJumperData(JumperPresetTypes.Normal, data)),
            Scenes.PortalJumper => LoadData(holder.JumperPortalPresetData, ASSET_BUNDLE_JUMPER_PORTAL_NAME, data => holder.SetJumperData(JumperPresetTypes.Portal, data)),
            Scenes.Runner => LoadData(holder.RunnerData, ASSET_BUNDLE_RUNNER_NAME, holder.SetRunnerData),
            Scenes.HorseRanch => LoadSceneBundle(scene, ASSET_BUNDLE_HORSE_RANCH_NAME),
            Scenes.HorseWash => LoadSceneBundle(scene, ASSET_BUNDLE_HORSE_WASH_NAME),
            Scenes.HorseSalon => LoadSceneBundle(scene, ASSET_BUNDLE_HORSE_SALON_NAME),
            Scenes.HorseDressUp => LoadSceneBundle(scene, ASSET_BUNDLE_HORSE_DRESS_UP_NAME),
            _ => false,
        };
    }

    private bool LoadData(PlaceData? known, string bundleName, Action<PlaceData?> keep)
    {
        if (known.IsAlive) return false;
        AssetLoaderPopup.LoadBundle(bundleName, bundle =>
        {
            if (bundle is null) GoBackInstead();
            else StartRoutine(Take(bundle));
        });
        return true;

        IEnumerator<Wait> Take(Bundle bundle)
        {
            Task<List<PlaceData>> loading = bundle.LoadAllBeside<PlaceData>();
            yield return Wait.Until(() => loading.IsCompleted);
            if (loading.IsFaulted) Log.Exception(loading.Exception!.InnerException!, this);
            keep(loading.IsCompletedSuccessfully ? loading.Result.FirstOrDefault() : null);
            LoadLoadingScene();
        }
    }

    private bool LoadSceneBundle(Scenes scene, string bundleName)
    {
        AssetLoaderPopup.LoadBundle(bundleName, bundle =>
        {
            if (bundle is null)
            {
                Log.Error("AssetBundle is null.");
                GoBackInstead();
                return;
            }
            AssetBundleSceneToLoad = bundle.ScenePaths.FirstOrDefault(path => Path.GetFileNameWithoutExtension(path) == scene.ToString());
            LoadLoadingScene();
        });
        return true;
    }

    /// <summary>The bundle does not come and the player does not want to wait: the scene that was left appears anew, or else the title, which needs none.</summary>
    private void GoBackInstead()
    {
        isSceneOnItsWay = false;
        Scenes missing = SceneToLoad;
        Scenes left = Enum.TryParse(SceneTree.Active.Name, out Scenes active) ? active : Scenes.IntroScene;
        StartSceneLoad(left == missing ? Scenes.IntroScene : left, Scenes.None);
    }

    // ---- the way through the loading scene

    private void LoadLoadingScene()
    {
        sceneLoadOperation = SceneLoader.LoadInBackground(nameof(Scenes.LoadingScene), isAdditive: true, mayActivate: false);
        SceneToUnload = Enum.TryParse(SceneTree.Active.Name, out Scenes active) ? active : Scenes.None;
        StartRoutine(CheckForLoadEnd(sceneLoadOperation));
    }

    private IEnumerator<Wait> CheckForLoadEnd(SceneOperation loading)
    {
        while (loading.Progress < READY) yield return Wait.NextFrame;
        loading.MayActivate = true;
        yield return Wait.For(loading);
        Log.Info($"Scene {SceneToUnload} loading complete");
        sceneLoadOperation = null;
        TrackScene();
    }

    // ---- the back key

    /// <summary>Leaves the scene as the back key does.</summary>
    public void GoBack()
    {
        if (isSceneLoading || loadedScene == Scenes.None) return;
        CoverAndThen(TransitionToScene, BACK_DELAY);
        MusicController.Instance.OrNone?.StopCurrentTrack();
    }

    /// <summary>Covers the screen and does something behind it, once: most often the way into another scene.</summary>
    public void CoverAndThen(Action change, float delay = 0)
    {
        OnScreenShown += Go;
        ShowLoadingScreen(true, delay, Scenes.None);

        void Go()
        {
            OnScreenShown -= Go;
            change();
        }
    }

    private void TransitionToScene()
    {
        OnLeavingByBackKey.Raise();
        if (loadedScene == Scenes.IntroScene)
        {
            GameLoop.Quit();
            return;
        }
        Scenes target = Scenes.MainRoom;
        if (BACK_TO_PREVIOUS_ROOM_SCENES.Contains(loadedScene)) target = TempDataManager.Instance.PreviousRoomScene;
        else if (BACK_TO_RANCH_SCENES.Contains(loadedScene)) target = Scenes.HorseRanch;
        else if (BACK_TO_INTRO_SCENES.Contains(loadedScene)) target = Scenes.IntroScene;
        else if (!BACK_TO_MAINROOM_SCENES.Contains(loadedScene)) Log.Warning($"No back navigation target defined for: {loadedScene}. Loading Mainroom instead");
        StartSceneLoad(target, Scenes.None);
    }
}
