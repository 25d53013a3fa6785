/*
 * Shows a tester the player's number, their share and one entry for each event rule, and lets the
 * share be typed over. Refresh does the drawing: it runs when the tab is enabled, when the service
 * becomes initialized while the tab is enabled, and after a new share is stored. A typed share
 * goes to KamoPulseWrapper and is read back from there, so the field shows what was stored and not
 * what was typed.
 */
using System.Globalization;
using System.Text;
using KamoKIDS.Utils;

namespace KamoKIDS.KamoPulsePackage;

/// <summary>The event service in the testers' console: who this player is to it, and under which rules events are sent.</summary>
public sealed class KamoPulseTabController : Component
{
    private const int PERCENTAGE_LENGTH = 10;

    public TextInput percentageInputField = null!;
    public Template eventEntry = null!;
    public RectTransform eventContentsParent = null!;
    public Label userIDText = null!;

    /// <summary>
    /// Set once the rules are listed, so that later calls of Refresh do not copy the same entries
    /// again.
    /// </summary>
    private bool eventsAdded;

    private static string UserId => KamoPulseWrapper.UserID.ToString(CultureInfo.InvariantCulture);

    public override void OnCreated() => percentageInputField.Ended.Add(_ => SetCurrentValue());

    public override void OnEnabled()
    {
        Refresh();
        KamoPulseWrapper.OnInitialized += Refresh;
    }

    public override void OnDisabled() => KamoPulseWrapper.OnInitialized -= Refresh;

    private void Refresh()
    {
        userIDText.Text = $"User ID: {UserId}";
        string percentage = KamoPulseWrapper.UserPercentageString;
        // The text can have twelve characters, two more than are shown: 0.1234567891 appears as
        // 0.12345678.
        percentageInputField.SetQuietly(percentage[..Math.Min(percentage.Length, PERCENTAGE_LENGTH)]);
        // Before the service is initialized nothing is listed and the flag stays unset;
        // OnInitialized then calls Refresh again.
        if (eventsAdded || !KamoPulseWrapper.IsInitialized || KamoPulseWrapper.Config is not { } config) return;
        eventsAdded = true;
        foreach (EventConfig rule in (config.defaultEvents ?? []).Concat(config.customEvents)) eventEntry.Copy(eventContentsParent).GetComponent<LogEntry>()!.Init(Describe(rule), Color.White);
    }

    internal static string Describe(EventConfig rule)
    {
        StringBuilder text = new();
        // A negative limit means that there is none.
        text.Append(CultureInfo.InvariantCulture, $"{rule.ev}\nEnabled: {rule.en}\nMaximum times event can be tracked: {(rule.mts < 0 ? "infinite" : rule.mts)}\n");
        text.Append(CultureInfo.InvariantCulture, $"Maximum amount of additional parameters: {rule.mp}\nPercentage of events tracked: {rule.p}\n");
        if (rule.pr.Count > 0) text.Append("Custom Parameters: \n");
        foreach (EventConfig.KeyValue pair in rule.pr) text.Append(CultureInfo.InvariantCulture, $"  '{pair.k}': '{pair.v}'\n");
        return text.ToString();
    }

    public void OnClickUserId() => StartRoutine(CopyUserId());

    private IEnumerator<Wait> CopyUserId()
    {
        Device.Clipboard = UserId;
        userIDText.Text = "User ID copied";
        yield return Wait.RealSeconds(1);
        userIDText.Text = $"User ID: {UserId}";
    }

    /// <summary>Which events are sent from now on: those whose share is larger.</summary>
    public void SetCurrentValue()
    {
        // The wrapper clamps the number to the range from 0 to 1, so 1.5 is stored as 1.
        KamoPulseWrapper.SetUserEventsPercentage(MathUtils.ParseDouble(percentageInputField.Text, 0));
        Refresh();
    }
}
