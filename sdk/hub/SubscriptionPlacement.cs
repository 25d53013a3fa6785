namespace KamoKIDS.Subscription;

/// <summary>The kinds of buttons that open the hub. Their names are sent with its events.</summary>
public enum SubscriptionButtonPlacement { none = 0, intro = 1, special_content = 2 }

/// <summary>From where the hub was opened, until it closes.</summary>
public static class SubscriptionPlacement
{
    private sealed class State
    {
        public SubscriptionButtonPlacement Placement;
        public string? SubPlacement;
    }

    private static readonly PerRun<State> state = new();

    public static SubscriptionButtonPlacement Placement { get => state.Value.Placement; set => state.Value.Placement = value; }
    public static string? SubPlacement { get => state.Value.SubPlacement; set => state.Value.SubPlacement = value; }

    public static void SetPlacements(SubscriptionButtonPlacement placement, string? subplacement) => (Placement, SubPlacement) = (placement, subplacement);
    public static void ClearPlacements() => SetPlacements(SubscriptionButtonPlacement.none, null);
}
