/*
 * Shows ads on surfaces inside the game, through a library that the wrapper reaches only by
 * IGadsmeSDK. SetData has to come before Init, which reads the key, passes on the camera and the
 * privacy answers and then enables the service. Each surface gets one placement when it is added
 * and loses it when it is removed; adUnitPlacements ties the two together. ShowInGameAd only
 * switches an existing placement on, and clicks go back to the library through the unit's own
 * event.
 */
using KamoKIDS.InGameAds;

namespace KamoKIDS;

/// <summary>What the program asks of the library that draws ads onto surfaces in the game.</summary>
public interface IGadsmeSDK
{
    void SetGdprConsent(bool hasConsented);
    void SetCoppa(bool isChild);
    void SetAllowConsentDialog(bool isAllowed);
    void SetMainCamera(Camera? camera);
    /// <param name="displayed">An ad can be seen.</param>
    void Init(Action displayed);
    /// <summary>A place for ads on a surface, hidden at first.</summary>
    IGadsmePlacement Place(string template, InGameAdUnit unit);
}

public interface IGadsmePlacement
{
    bool IsActive { get; set; }
    void Interact();
    void Remove();
}

public sealed class GadsmeWrapper : OutsideAdService
{
    /// <summary>
    /// Ratio is width over height, so 728 by 90 gives about 8.09 and 160 by 600 about 0.27. The f
    /// keeps the division from being cut to a whole number.
    /// </summary>
    private static readonly IReadOnlyList<(float Ratio, string Template)>
        BANNER_PREFABS = [(300f / 250, "Prefabs/Banner_300_250"), (728f / 90, "Prefabs/Banner_728_90"), (160f / 600, "Prefabs/Banner_160_600"), (300f / 600, "Prefabs/Banner_300_600")],
        VIDEO_PREFABS = [(4f / 3, "Prefabs/Video_4_3"), (16f / 9, "Prefabs/Video_16_9")];

    private readonly IGadsmeSDK library;
    /// <summary>
    /// A unit is a key here for exactly as long as OnAdUnitInteract is subscribed to it; add and
    /// remove both together.
    /// </summary>
    private readonly Dictionary<InGameAdUnit, IGadsmePlacement> adUnitPlacements = [];
    private string API_KEY = "";

    public GadsmeWrapper(IGadsmeSDK library) : base(SDKDebug.ServiceName.Gadsme) => (this.library, service_id) = (library, SERVICE_GADSME);

    public override void SetData(AppConfigAdNetwork data)
    {
        base.SetData(data);
        API_KEY = KeyFor(data.settings.key1, data.settings.key1_no_comp);
    }

    public override void Init()
    {
        base.Init();
        if (API_KEY.Length == 0)
        {
            Write("[Gadsme] Failed initializing wrapper, API_KEY is empty");
            return;
        }
        Write("[Gadsme] initializing wrapper");
        // The event tells only of later changes, so the camera of the moment is passed on by hand
        // right after.
        AdServices.OnCameraChange += SetCamera;
        SetCamera(AdServices.MainCamera);
        bool isChild = !PrivacySettings.age_over_kids_protection_limit;
        // A child counts as not consenting even if consent_to_collect_data is true.
        library.SetGdprConsent(!isChild && PrivacySettings.consent_to_collect_data);
        library.SetCoppa(isChild); // age alone, whatever was consented to
        library.SetAllowConsentDialog(false);
        library.Init(() => OnMainThread(OnAdDisplayed));
        state = STATE_ENABLED;
    }

    public void SetCamera(Camera? camera)
    {
        if (!camera.IsAlive) Write("[Gadsme] SetCamera failed: camera is null");
        library.SetMainCamera(camera.OrNone ?? Camera.Main);
    }

    private void OnAdDisplayed()
    {
        Write("[Gadsme] Ad displayed.");
        // The library's signal names no unit, so each registered one is told. The keys are copied
        // because a handler may add or remove units meanwhile.
        foreach (InGameAdUnit unit in adUnitPlacements.Keys.ToArray()) unit.InvokeAdDisplayed();
    }

    public override bool LoadAd(AdData ad, AdPreferences preferences)
    {
        // Nothing is requested here, so the ad counts as loaded at once.
        ad.SetLoaded();
        return true;
    }

    /// <summary>The template whose shape is nearest to the surface's.</summary>
    public static string GetAdPrefab(RenderType type, float width, float height) =>
        (type == RenderType.Video ? VIDEO_PREFABS : BANNER_PREFABS).MinBy(one => Math.Abs(one.Ratio - Math.Abs(width / height))).Template;

    public override void OnAddInGameAdUnit(InGameAdUnit unit)
    {
        if (state == STATE_ENABLED) SetCamera(AdServices.MainCamera); // each scene brings its own
        // A unit added twice refreshes the camera but gets no second placement and no second click
        // handler.
        if (adUnitPlacements.ContainsKey(unit)) return;
        Vector3 scale = unit.Transform.WorldScale;
        // A surface of 3.2 by 0.4 has the ratio 8 and gets the 728 by 90 banner; one of 1 by 1
        // gets 300 by 250, only 0.2 away. A mirrored, negative scale counts as positive.
        adUnitPlacements[unit] = library.Place(GetAdPrefab(unit.AdRenderType, scale.X, scale.Y), unit);
        unit.InteractEvent += OnAdUnitInteract;
    }

    public override void OnRemoveInGameAdUnit(InGameAdUnit unit)
    {
        if (!adUnitPlacements.Remove(unit, out IGadsmePlacement? placement)) return;
        placement.Remove();
        unit.InteractEvent -= OnAdUnitInteract;
    }

    private void OnAdUnitInteract(InGameAdUnit unit)
    {
        // Clicks count only after ShowInGameAd has switched the placement on.
        if (!adUnitPlacements.TryGetValue(unit, out IGadsmePlacement? placement) || !placement.IsActive) return;
        Track(EVENT_CLICK, AdData.TYPE_IN_GAME);
        placement.Interact();
    }

    public override bool ShowInGameAd(AdData ad, AdShowParameters parameters)
    {
        if (parameters.in_game_ad_unit.OrNone is not { } unit) return Refuse("Passed null in-game ad unit with parameters.");
        if (adUnitPlacements.Count == 0) return Refuse("No placements available.");
        if (!adUnitPlacements.TryGetValue(unit, out IGadsmePlacement? placement)) return Refuse($"In-game ad unit '{unit.Object.Name}' doesn't exist.");
        Write($"[Gadsme] Showing ad for unit '{unit}'.");
        placement.IsActive = true;
        unit.SetShowing(this);
        return true;

        bool Refuse(string reason)
        {
            Write($"[Gadsme] Failed showing ad. {reason}");
            return false;
        }
    }
}
