/*
 * Takes a name for a snapshot and hands it on through ConfirmedEvent, then closes. Judge runs at
 * each change and lets the confirm button work only for a name that is neither blank nor holds a
 * forbidden character.
 */
namespace KamoKIDS;

/// <summary>Asks for a snapshot's name. It must be good for a file.</summary>
public sealed class CreateSnapshotPopup : Component
{
    /// <summary>
    /// The platform's list differs: on Unix-like systems it lacks the backslash, so that is added
    /// for all.
    /// </summary>
    private static readonly char[] invalid_chars = [.. Path.GetInvalidFileNameChars(), '\\'];

    public Button cancel_button = null!, confirm_button = null!;
    public TextInput input_field = null!;

    public event Action<string>? ConfirmedEvent;

    public override void OnCreated()
    {
        cancel_button.Clicked.Add(Leave);
        confirm_button.Clicked.Add(() =>
        {
            ConfirmedEvent?.Invoke(input_field.Text);
            Leave();
        });
        input_field.Changed.Add(Judge);
    }

    public override void OnEnabled()
    {
        input_field.Text = "";
        // Called directly, so the button is right whether or not the assignment above raises
        // Changed.
        Judge("");
    }

    /// <summary>For the next game to keep.</summary>
    public void Open() => Object.Active = true;

    private void Judge(string text) => confirm_button.Interactable = !string.IsNullOrWhiteSpace(text) && text.IndexOfAny(invalid_chars) < 0;

    private void Leave() => Object.Active = false;
}
