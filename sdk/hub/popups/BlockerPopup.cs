namespace KamoKIDS.Subscription.Popups;

/// <summary>Keeps all fingers away while the hub prepares something. There is one, which is used again.</summary>
public sealed class BlockerPopup : SubscriptionPopup
{
    private sealed class State
    {
        public BlockerPopup? Current;
    }

    private static readonly PerRun<State> state = new();

    public static bool IsOpened => state.Value.Current is { IsDestroyed: false, Object.Active: true };

    public static void Open()
    {
        if (state.Value.Current.IsAlive) state.Value.Current.Object.Active = true;
        else state.Value.Current = HubContent.Make("Popups/BlockerPopup")!.GetComponent<BlockerPopup>();
    }

    public static void Disable() => state.Value.Current.OrNone?.Close();

    public override void Show() { }
    public override void Close() => Object.Active = false;
}
