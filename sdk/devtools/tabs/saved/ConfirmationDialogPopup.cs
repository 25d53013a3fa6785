/*
 * Shows a question with two answers and runs the callback that belongs to the chosen one, if there
 * is one.
 */
namespace KamoKIDS;

/// <summary>Asks before something is done for good.</summary>
public sealed class ConfirmationDialogPopup : Component
{
    public Label label = null!, cancel_label = null!, confirm_label = null!;

    private Action? on_cancel, on_confirm;

    public void Present(string _question, string _cancel, string _confirm, Action? _on_cancel, Action? _on_confirm)
    {
        (label.Text, cancel_label.Text, confirm_label.Text) = (_question, _cancel, _confirm);
        (on_cancel, on_confirm) = (_on_cancel, _on_confirm);
        Object.Active = true;
    }

    public void Cancel() => Answer(on_cancel);
    public void Confirm() => Answer(on_confirm);

    private void Answer(Action? action)
    {
        // Cleared and hidden before the callback runs, so that the callback may call Present again
        // without its new question being wiped away.
        on_cancel = on_confirm = null;
        Object.Active = false;
        action?.Invoke();
    }
}
