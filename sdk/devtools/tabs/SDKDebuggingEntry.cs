/*
 * Switches a service's test mode and keeps the console in step with it. A press on the row's
 * button flips the mode in SDKDebug, redraws the row and then lets the log lines that carry an
 * SDKDebuggingLogEntry decide anew whether they are seen.
 */
namespace KamoKIDS;

/// <summary>The switch of one service.</summary>
public sealed class SDKDebuggingEntry : Component
{
    private static readonly Color green = new(0, 1, 0), red = new(1, 0, 0);

    public Label textTitle = null!, textButton = null!;
    public Button btn = null!;
    public Image img = null!;

    private SDKDebug.ServiceName filter;

    public void Init(SDKDebug.ServiceName _filter)
    {
        // Must be set before Show, which asks for the state of this service.
        filter = _filter;
        textTitle.Text = _filter.ToString();
        btn.Clicked.Add(Switch);
        Show();
    }

    private void Switch()
    {
        SDKDebug.SetServiceInTestMode(filter, !SDKDebug.IsServiceInTestMode(filter));
        Show();
        foreach (LogEntry line in LogEntry.instances) line.GetComponent<SDKDebuggingLogEntry>().OrNone?.Show();
    }

    private void Show()
    {
        bool isEnabled = SDKDebug.IsServiceInTestMode(filter);
        textButton.Text = isEnabled ? "Enabled" : "Disabled";
        img.Color = isEnabled ? green : red;
    }
}

/// <summary>A service's line is seen only while the service is in test mode.</summary>
public sealed class SDKDebuggingLogEntry : Component
{
    private SDKDebug.ServiceName filter;

    public void Init(int _filter)
    {
        filter = (SDKDebug.ServiceName)_filter;
        Show();
    }

    /// <summary>
    /// The service must be activated as well as in test mode. The line is only made inactive, not
    /// destroyed, so a later Show can bring it back.
    /// </summary>
    public void Show() => Object.Active = SDKDebug.activated_debug_services.Contains(filter) && SDKDebug.IsServiceInTestMode(filter);
}
