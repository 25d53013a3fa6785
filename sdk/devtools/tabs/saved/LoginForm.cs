/*
 * Signs a tester in through GameSnapshotController.Authenticate and shows the outcome. Success
 * raises LoggedInEvent, stays visible for a moment and then hides the form, which empties its
 * fields in OnDisabled. NotAuthenticatedActionEvent is heard from creation to destruction, not
 * just while the form is visible, so that a hidden form can bring itself back.
 */
using KamoKIDS.SavedDataManager;
using Message = KamoKIDS.SavedDataManager.GameSnapshotController.Message;

namespace KamoKIDS;

/// <summary>Testers say who they are before they share games. What they type is handed on and kept nowhere.</summary>
public sealed class LoginForm : Component
{
    /// <summary>Seconds for which success is seen.</summary>
    private const float GOODBYE_TIME = 0.5f;

    public TextInput username_input = null!, password_input = null!;
    public Button login_button = null!;
    public Label info_message = null!;

    public event Action? LoggedInEvent;

    public override void OnCreated()
    {
        login_button.Clicked.Add(() => _ = Login());
        GameSnapshotController.NotAuthenticatedActionEvent += Show;
    }

    public override void OnDestroyed() => GameSnapshotController.NotAuthenticatedActionEvent -= Show;
    public override void OnDisabled() => Clear();

    /// <summary>
    /// Null opens the form and leaves its message as it is.
    /// </summary>
    public void Show(Message? _message)
    {
        Object.Active = true;
        if (_message is not null) Tell(_message.text, _message.type);
    }

    private void Clear()
    {
        username_input.Text = password_input.Text = "";
        Tell("", Message.Type.Info);
    }

    /// <summary>
    /// Only blank input is refused here; whether the pair is right is for the service to say.
    /// </summary>
    public static bool ValidateInput(string _username, string _password) => !string.IsNullOrWhiteSpace(_username) && !string.IsNullOrWhiteSpace(_password);

    private async Task Login()
    {
        Tell("Authenticating...", Message.Type.Info);
        if (!ValidateInput(username_input.Text, password_input.Text))
        {
            Tell("Username/password cannot be empty.", Message.Type.Error);
            return;
        }
        LoginResponse? response = await GameSnapshotController.Authenticate(username_input.Text, password_input.Text);
        // The form may have been closed during the wait; then the answer is neither shown nor
        // passed on.
        if (!IsEffective) return;
        switch (response?.status)
        {
            // Covers a missing response too, since the switch reads the status through "?.". That
            // is why the default case may use response directly.
            case null: Tell("Failed communicating with server.", Message.Type.Error); break;
            case ResponseCodes.STATUS_SUCCESS:
                Tell("Authenticated successfully.", Message.Type.Success);
                // Raised before the goodbye, so listeners can start fetching while the success is
                // still being read.
                LoggedInEvent?.Invoke();
                StartRoutine(SayGoodbye());
                break;
            case ResponseCodes.STATUS_FAILED:
                // Only a refusal empties the fields. After a failed connection the input stays, so
                // the tester can press again.
                username_input.Text = password_input.Text = "";
                Tell("Authentication failed.", Message.Type.Error);
                break;
            default:
                Tell("Unhandled response from server.", Message.Type.Error);
                KamoLogger.LogWarning($"Unhandled login response with status: {response.status}");
                break;
        }
    }

    private IEnumerator<Wait> SayGoodbye()
    {
        // Real time, so the form also goes when the game's speed is set to 0.
        yield return Wait.RealSeconds(GOODBYE_TIME);
        Object.Active = false;
    }

    private void Tell(string text, Message.Type type) => (info_message.Text, info_message.Color) = (text, new Message(text, type).GetTextColor());
}
