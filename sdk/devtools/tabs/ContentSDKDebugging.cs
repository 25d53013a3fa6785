/*
 * Gives each debug service a row with its switch. Init copies a row for the services already
 * activated and then subscribes to SDKDebug.Registered, so that a service announced later gets one
 * too. The living instance is kept in the per-run state.
 */
namespace KamoKIDS;

/// <summary>A switch for every service of the SDK: it puts the service into test mode and shows what it writes.</summary>
public sealed class ContentSDKDebugging : Component
{
    private sealed class State
    {
        public ContentSDKDebugging? Instance;
    }

    private static readonly PerRun<State> state = new();

    public Template entryTemplate = null!;
    public RectTransform tList = null!;
    public ScrollView scroll_rect = null!;

    public static ContentSDKDebugging? instance => state.Value.Instance.OrNone;

    public void Init()
    {
        // A second instance leaves before it subscribes, or services would get rows from both.
        if (instance.IsAlive)
        {
            Destroy();
            return;
        }
        state.Value.Instance = this;
        foreach (SDKDebug.ServiceName service in SDKDebug.activated_debug_services) InitDebugService(service);
        SDKDebug.Registered += InitDebugService;
    }

    public override void OnEnabled() => scroll_rect.NormalizedPosition = scroll_rect.NormalizedPosition with { X = 0 };

    private void InitDebugService(SDKDebug.ServiceName _service_name) => entryTemplate.Copy(tList).GetComponent<SDKDebuggingEntry>()!.Init(_service_name);
}
