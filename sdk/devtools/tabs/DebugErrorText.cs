/*
 * Draws one line of error text at the top of the safe area, frame by frame, while its component is
 * enabled. Show reuses the component kept in the per-run state or adds one to the root; Close only
 * disables it, so the next Show finds it again.
 */
using KamoKIDS.Utils;

namespace KamoKIDS;

/// <summary>Calls a tester to the console, in large red letters over everything.</summary>
public sealed class DebugErrorText : Component
{
    private sealed class State
    {
        public DebugErrorText? Instance;
        public string LabelError = "Check console for errors!";
    }

    private static readonly PerRun<State> state = new();
    private static readonly GUIStyle labelStyle = new(48, new Color(1, 0, 0));

    /// <summary>Does nothing while no tester looks.</summary>
    public static void Show(string? _text = null)
    {
        if (!DebugConsole.console_open || KamoKIDS.instance.OrNone is not { } root) return;
        State now = state.Value;
        // Null keeps the text of the call before, or the default if none was given yet.
        now.LabelError = _text ?? now.LabelError;
        now.Instance = now.Instance.OrNone ?? root.AddComponent<DebugErrorText>();
        now.Instance.Enabled = true;
    }

    public static void Close()
    {
        if (state.Value.Instance.OrNone is { } shown) shown.Enabled = false;
    }

    public override void OnFrame()
    {
        Rect area = Device.SafeArea;
        GUIUtils.OutlinedLabel(new Rect(area.X, area.Y, area.Width, labelStyle.Size * 1.5f), state.Value.LabelError, labelStyle, Color.Black);
    }
}
