/*
 * Shows the reports of the self-checks in a list and marks the console's tab when something is
 * wrong. UpdateTestResult takes one report, colours the tab's button by its first line and creates
 * or refreshes the entry for it. UpdateTimer writes the wait until the next attempt, or clears the
 * mark once everything has passed. The button's HasError carries over between reports, so that a
 * warning cannot cover an earlier failure.
 */
using System.Globalization;
using System.Text;
using static KamoKIDS.IntegrationTestResult;

namespace KamoKIDS;

/// <summary>What the self-checks found, a line for each that opens to its whole report.</summary>
public sealed class ContentIntegrationTest : Component
{
    private const string TAB = "Integration tests";
    /// <summary>
    /// A distance in the units of the content's height: with content 400 high, positions up to 0.1
    /// count as the end.
    /// </summary>
    private const float NEAR_END = 40;

    private static readonly Color COLOR_FAILED = new(1, 0, 0), COLOR_SUCCESS = new(0, 1, 0), COLOR_WARNING = new(1, 0.92f, 0.016f);

    public RectTransform transform_content_list = null!;
    public Template entryTemplate = null!;
    public ScrollView scrollRect = null!;
    public Label status = null!;
    public Label pause_text = null!;

    private const string WAITING = "Time till next attempt: ";

    private readonly List<IntegrationTestEntry> integration_test_entries = [];

    /// <summary>Off, the checks wait.</summary>
    public bool UpdateTestResult_State { get; private set; } = true;

    private static ConsoleButton? TabButton => DebugConsole.instance.OrNone?.console.GetButtonForTab(TAB);

    public override void OnEnabled() => ScrollDown();

    /// <summary>
    /// The report must have at least one line, since the first gives both the mark on the tab and
    /// the title of the entry.
    /// </summary>
    public void UpdateTestResult(IReadOnlyList<IntegrationTestResult> _report)
    {
        Mark(_report[0].result);
        // A test that reports again under the same title refreshes its entry; only a title not
        // found in any TestName gets a new copy of the template.
        if (integration_test_entries.Find(one => one.TestName.Contains(_report[0].text)) is not { } entry)
        {
            entry = entryTemplate.Copy(transform_content_list).GetComponent<IntegrationTestEntry>()!;
            integration_test_entries.Add(entry);
        }
        StringBuilder text = new(256);
        foreach (IntegrationTestResult line in _report) text.Append(CultureInfo.InvariantCulture, $"<color=#{Write(ColorOf(line.result))}>{line.text}</color>\n");
        entry.Init(text.ToString(), _report[0].text);
        // Follows the newest lines only if the view is already near the end, so a tester reading
        // further up keeps the place.
        if (IsEffective && scrollRect.NormalizedPosition.Y <= NEAR_END / transform_content_list.Size.Y) ScrollDown();
    }

    private static void Mark(Result result)
    {
        // A success leaves the mark as it is, because another test may have set it; a warning
        // changes nothing once HasError is set.
        if (TabButton.OrNone is not { } button || result == Result.Succeeded || result == Result.Warning && button.HasError) return;
        button.HasError |= result == Result.Failed;
        button.WarningColor = ColorOf(result);
        button.WarningEnabled = true;
    }

    public void UpdateTimer(float _seconds)
    {
        // Anything above -1 is shown as seconds; -1 or less means that no attempt is left to wait
        // for.
        if (_seconds > -1)
        {
            // The label takes 24 of the 50 characters, which leaves 26 for the number.
            Span<char> text = stackalloc char[50];
            WAITING.CopyTo(text);
            MathF.Round(_seconds, 2).TryFormat(text[WAITING.Length..], out int length, provider: CultureInfo.InvariantCulture); // in every frame: no number may be boxed
            status.SetText(text[..(WAITING.Length + length)]);
            return;
        }
        status.Text = "All integration tests passed";
        if (TabButton.OrNone is { } button) button.WarningEnabled = button.HasError = false;
    }

    public void TogglePause()
    {
        UpdateTestResult_State = !UpdateTestResult_State;
        pause_text.Text = UpdateTestResult_State ? "Pause" : "Continue";
    }

    public void ClearWarningIndicator()
    {
        // HasError stays set, so later warnings do not light the button again, but a new failure
        // does.
        if (TabButton.OrNone is { } button) button.WarningEnabled = false;
    }

    private void ScrollDown()
    {
        // The position depends on the content's height, so new entries must be laid out before the
        // jump to the end.
        Layouts.LayOutNow();
        scrollRect.NormalizedPosition = Vector2.Zero;
    }

    private static Color ColorOf(Result result) => result == Result.Failed ? COLOR_FAILED : result == Result.Warning ? COLOR_WARNING : COLOR_SUCCESS;

    /// <summary>
    /// Two hexadecimal digits each for red, green, blue and alpha. COLOR_WARNING has 0.92 * 255 =
    /// 234.6, rounded to 235 or EB, and gives FFEB04FF.
    /// </summary>
    private static string Write(Color color) => string.Concat(((ReadOnlySpan<float>)[color.R, color.G, color.B, color.A]).ToArray().Select(static part => ((int)MathF.Round(part * 255)).ToString("X2", CultureInfo.InvariantCulture)));
}
