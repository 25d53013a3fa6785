using KamoKIDS.Utils;

namespace KamoKIDS;

/// <summary>The root of the service layer: starts its services in their order and drives them every frame. The first one lives for the whole run.</summary>
[StepOrder(-1000)]
public sealed class KamoKIDS : Component
{
    private const string AD_OVERLAY_NAME = "AdOverlay";

    private sealed class State
    {
        public KamoKIDS? Instance;
        public Transform? AdOverlay;
    }

    private static readonly PerRun<State> state = new();

    public static KamoKIDS? instance => state.Value.Instance;

    /// <summary>Covers the game while an ad plays.</summary>
    public static void SetOverlay(bool _active)
    {
        if (state.Value.AdOverlay.OrNone is { } overlay && overlay.Object.Active != _active) overlay.Object.Active = _active;
    }

    public override void OnCreated()
    {
        if (instance.IsAlive)
        {
            Object.DestroyNow();
            return;
        }
        state.Value.AdOverlay = Transform.FindChild(AD_OVERLAY_NAME);
        SetOverlay(false);
        state.Value.Instance = this;
        AddComponent<LastSave>();
        Transform.SetParent(null);
        Object.SurviveScenes();

        KamoLogger.Log($"Bundle ID: {SystemUtils.GetBundleID()}, platform: {Device.Platform}");
        SavedData.Init(false);
        ABTesting.Init(); // first: without a service the configuration is there at once, and it places the player in a test
        AppConfig.Init();
        AdServices.Init();
        AdsPerMinuteTracker.Init();
        FPSTrackerController.Init();
        SDKDebug.InitDebugService(SDKDebug.ServiceName.StatsTracker);
    }

    public override void OnFrame()
    {
        if (!ReferenceEquals(instance, this)) return;
        SavedData.Update();
        AppConfig.Update();
        AdServices.Update();
        AdsPerMinuteTracker.Update();
        FPSTrackerController.Update();
        TimeUtils.Update();
        bool isAdShown = AdServices.state == AdServices.STATE_SHOWING_AD;
        SetOverlay(isAdShown);
        if (isAdShown) Touches.TakeBack(); // nobody leaves the scene behind an ad
    }

    public override void OnPaused(bool isPaused)
    {
        if (!ReferenceEquals(instance, this)) return;
        AdsPerMinuteTracker.OnApplicationQuit();
        AdServices.OnApllicationPause(isPaused);
    }

    public override void OnQuitting()
    {
        if (ReferenceEquals(instance, this)) AdsPerMinuteTracker.OnApplicationQuit();
    }

    /// <summary>Writes the saved data when everybody else has said what is to be remembered.</summary>
    [StepOrder(int.MaxValue)]
    private sealed class LastSave : Component
    {
        public override void OnQuitting() => SavedData.Save();

        public override void OnPaused(bool isPaused)
        {
            if (isPaused) SavedData.Save(); // the frames that would do it stand still, and the game may be ended meanwhile
        }

        public override void OnFocused(bool hasFocus)
        {
            if (!hasFocus) SavedData.Save();
        }
    }
}
