namespace KamoKIDS;

/// <summary>One line of a log. A tap shows all of it, and how often it came is counted.</summary>
public sealed class LogEntry : Component
{
    private const int SHORT_LENGTH = 100;
    private const float MARGIN = 10, PORTRAIT_FONT_SIZE = 12;

    private sealed class State
    {
        public readonly List<LogEntry> Instances = [];
    }

    private static readonly PerRun<State> state = new();

    public Button button = null!;
    public Label copy_button_text = null!, text = null!;
    public Label? counter_text;

    [NotData] public bool is_debug_log;

    private string short_text = "";
    private bool show_full;
    private int counter = 1;
    /// <summary>For which it has its height.</summary>
    private float width;
    private float usualFontSize;

    /// <summary>Those of all views, in the order in which they came.</summary>
    public static IReadOnlyList<LogEntry> instances => state.Value.Instances;
    public string full_text { get; private set; } = "";

    public void Init(string _text, Color _color)
    {
        state.Value.Instances.Add(this);
        full_text = _text;
        int end = _text.IndexOf('\n');
        short_text = end > 0 ? _text[..end] : _text;
        if (short_text.Length >= SHORT_LENGTH) short_text = short_text[..SHORT_LENGTH] + "...";
        usualFontSize = text.FontSize;
        FitLetters();
        (text.Text, text.Color) = (short_text, _color);
        button.Clicked.Add(ShowMoreOrLess);
    }

    /// <summary>Its view lets go of it.</summary>
    internal void Leave() => state.Value.Instances.Remove(this);

    public override void OnFrame()
    {
        if (text.RectTransform.Size.X != width) FitHeight();
    }

    private void ShowMoreOrLess()
    {
        show_full = !show_full;
        text.Text = show_full ? full_text : short_text;
        FitHeight();
    }

    private void FitLetters() => text.FontSize = Screen.Width < Screen.Height ? PORTRAIT_FONT_SIZE : usualFontSize;

    internal void FitHeight()
    {
        FitLetters();
        width = text.RectTransform.Size.X;
        ((RectTransform)Transform).SetSize(1, text.PreferredHeight + MARGIN);
    }

    public void IncreaseCounter()
    {
        if (!counter_text.IsAlive) return;
        counter_text.SetNumber(++counter);
        counter_text.Object.Active = true;
    }

    public void UpdateText(string _text)
    {
        full_text = _text;
        if (show_full) text.Text = _text;
    }

    public void CopyToClipboard() => StartRoutine(ClipboardNote.Copy(full_text, copy_button_text, "Coppied!", "Copy"));
}

/// <summary>Copies a text and says so on the button for a while.</summary>
internal static class ClipboardNote
{
    private const float SECONDS = 3;

    public static IEnumerator<Wait> Copy(string text, Label label, string done, string usual)
    {
        label.Text = done;
        Device.Clipboard = text;
        try { yield return Wait.Seconds(SECONDS); }
        finally { label.Text = usual; } // also when its tab is left meanwhile
    }
}
