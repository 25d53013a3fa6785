namespace KamoKIDS.AssetDeliveryPackage;

/// <summary>Covers the screen while a bundle arrives; when it does not, the player may try again, and after the second time go back.</summary>
public sealed class AssetLoaderPopup : Component
{
    /// <summary>Seconds it stays at least: a popup that only flashes frightens.</summary>
    public const float FAKE_LOAD_TIME = 1;
    private const float HOPS_PER_SECOND = 1.2f;
    private const string TEMPLATE = "core/AssetDeliveryLoaderPopup";

    private float loadTime = FAKE_LOAD_TIME;
    private bool loading;
    private int failures;
    private string assetBundleName = "";
    private Action<Bundle?>? onLoaded;
    private Bundle? assetBundle;

    public SceneObject loadingParent = null!, failedParent = null!, wayBack = null!;
    public ProgressBar progressBar = null!;
    /// <summary>Hops while the player waits.</summary>
    public Transform crown = null!;

    /// <summary>Brings a bundle. Nothing is shown when it is loaded already.</summary>
    /// <param name="onLoaded">Gets none when the player chose to go back instead.</param>
    public static void LoadBundle(string _name, Action<Bundle?>? onLoaded)
    {
        KamoLogger.Log("AssetLoaderPopup::LoadBundle");
        if (AssetDelivery.Loaded(_name))
        {
            AssetDelivery.GetAssetBundle(_name, onLoaded);
            return;
        }
        AssetLoaderPopup popup = Assets.Load<Template>(TEMPLATE)!.Copy().GetComponent<AssetLoaderPopup>()!;
        popup.assetBundleName = _name;
        popup.onLoaded = onLoaded;
        popup.Init();
    }

    private void Init()
    {
        KamoLogger.Log("AssetLoaderPopup::Init");
        Canvas canvas = GetComponent<Canvas>()!;
        canvas.SmallestSize = canvas.referenceSize; // an upright window shows the whole panel
        Request();
    }

    /// <summary>The button under the failure.</summary>
    public void OnTryAgainPressed() => Request();

    public void OnWayBackPressed() => Close();

    public override void OnFrame()
    {
        loadTime -= Clock.UnscaledFrameTime; // also while the game's own time stands still
        float hop = MathF.Abs(MathF.Sin((float)Clock.RealTime * HOPS_PER_SECOND * MathF.PI));
        crown.LocalScale = new Vector3(1 - 0.04f * hop, 0.94f + 0.1f * hop, 1);
        if (!loading && assetBundle is null) return;
        // what lies on the disk is there at once, yet the bar fills for as long as the popup stays
        progressBar.Value = MathF.Min(AssetDelivery.GetDownloadProgress(assetBundleName), 1 - loadTime / FAKE_LOAD_TIME);
    }

    private void Request()
    {
        Show(isLoading: true);
        loadTime = FAKE_LOAD_TIME;
        AssetDelivery.GetAssetBundle(assetBundleName, OnAssetBundleLoaded);
    }

    private void OnAssetBundleLoaded(Bundle? _bundle)
    {
        if (IsDestroyed) return;
        assetBundle = _bundle;
        loading = false;
        if (loadTime > 0) StartRoutine(FinishInTime());
        else Finish();
    }

    private IEnumerator<Wait> FinishInTime()
    {
        while (loadTime > 0) yield return Wait.NextFrame;
        Finish();
    }

    private void Finish()
    {
        if (assetBundle is not null)
        {
            Close();
            return;
        }
        Show(isLoading: false);
        wayBack.Active = ++failures > 1;
    }

    private void Show(bool isLoading)
    {
        loading = isLoading;
        loadingParent.Active = isLoading;
        failedParent.Active = !isLoading;
    }

    private void Close()
    {
        Object.Destroy();
        onLoaded?.Invoke(assetBundle);
    }
}
