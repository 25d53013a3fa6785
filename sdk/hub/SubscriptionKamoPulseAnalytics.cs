namespace KamoKIDS.Subscription;

/// <summary>Reports what parents do in the hub, and from where it was opened.</summary>
public static class SubscriptionKamoPulseAnalytics
{
    public static void TabOpened(ContentTabType tab) => SendEventA(null, "tab_opened", tab.ToString(), null);

    public static void NavigationBarClosed(ContentTabType tab, string? closedWith)
    {
        if (SubscriptionDisplaySettings.DisplayNavigationBarCloseButton) SendEvent(null, "nav_bar_closed", tab.ToString(), closedWith);
    }

    public static void ParentalGateSuccess() => SendEventA(null, "parental_gate_success", null, null);
    public static void ParentalGateFailed() => SendEventA(null, "parental_gate_failed", null, null);

    public static void SendEvent(string? panelLocation, string? action, string? category, string? label) => Write("kmc", panelLocation, action, category, label);
    public static void SendEventA(string? panelLocation, string? action, string? category, string? label) => Write("kmc_a", panelLocation, action, category, label);

    private static void Write(string name, string? panelLocation, string? action, string? category, string? label) =>
        EventLog.Write("event", ("group", "hub"), ("name", name), ("category", category), ("action", action), ("label", label),
            ("panel", panelLocation), ("placement", SubscriptionPlacement.Placement.ToString()), ("subPlacement", SubscriptionPlacement.SubPlacement));
}
