/*
 * Draws the test network's ads: a screen copied from a template, with buttons that close it as
 * completed or not, and a separate panel. The first controller created stays for all scenes and is
 * found through a shared state. A network opens the screen with ShowAd and becomes its owner; a
 * button leads through CloseAd to the callback that was set last.
 */
namespace KamoKIDS;

/// <summary>The labels of a test ad.</summary>
public sealed class TestAdsReferences : Component
{
    public Label textAdLocationName = null!, textAdTypeName = null!;
}

/// <summary>For the buttons of a test ad.</summary>
public sealed class TestAdsEvents : Component
{
    public void CloseCompleted() => TestAdsController.Needed.CloseAd(true);
    public void CloseNotCompleted() => TestAdsController.Needed.CloseAd(false);
}

/// <summary>Puts the ads of the test network on the screen.</summary>
public sealed class TestAdsController : Component
{
    private sealed class State
    {
        public TestAdsController? Instance;
    }

    private static readonly PerRun<State> state = new();

    public Template testAd = null!, testPanel = null!;

    /// <summary>
    /// There is one slot, so the latest network to set it gets the answer.
    /// </summary>
    private Action<bool>? close_callback;
    private TestAdsReferences? testAdsReferences;
    /// <summary>
    /// The network whose ad is on the screen, or null if there is none.
    /// </summary>
    private TestAdsWrapper? owner;
    private SceneObject? panel;

    public static TestAdsController? instance => state.Value.Instance;
    /// <summary>
    /// For callers that can't go on without a controller; those that can use instance and skip the
    /// call.
    /// </summary>
    internal static TestAdsController Needed => instance.OrNone ?? throw new InvalidOperationException("no scene has a TestAdsController");

    public override void OnCreated()
    {
        if (instance.IsAlive)
        {
            // A later scene may bring its own controller, which gives way to the one that is
            // already there.
            Destroy();
            return;
        }
        state.Value.Instance = this;
        Object.SurviveScenes();
    }

    public void SetCloseCallback(Action<bool> callback) => close_callback = callback;

    internal void ShowAd(string ad_type, string ad_location, TestAdsWrapper network)
    {
        owner = network;
        testAdsReferences = testAd.Copy(Transform).GetComponent<TestAdsReferences>()!;
        testAdsReferences.textAdLocationName.Text = ad_location;
        testAdsReferences.textAdTypeName.Text = ad_type;
    }

    public void CloseAd(bool completed)
    {
        // A second press finds no owner and is ignored, so the callback runs once for an ad.
        if (owner is not { } network) return;
        // Done before the callback, so that an ad started from there isn't removed.
        RemoveAd(network);
        close_callback?.Invoke(completed);
    }

    /// <summary>The network's ad is over without a button.</summary>
    internal void RemoveAd(TestAdsWrapper network)
    {
        // Each test network calls this from its Update, and must not take away another's ad.
        if (owner != network) return;
        owner = null;
        if (testAdsReferences.IsAlive) testAdsReferences.Object.Destroy();
    }

    public void ShowPanelAd() => panel = panel.OrNone ?? testPanel.Copy(Transform);
    public void HidePanelAd() => panel.OrNone?.Destroy();
}
