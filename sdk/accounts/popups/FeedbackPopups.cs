/*
 * Collects an e-mail address together with consent to be written to, and thanks the parent once it
 * is stored. Submitting needs a valid address and a ticked box; what is missing turns red,
 * otherwise the address is sent and FeedbackEmailCallback handles the answer.
 */
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription.Popups;

/// <summary>Takes an address to which the maker may write, to hear what the parent thinks.</summary>
public sealed class FeedbackEmailPopup : SubscriptionPopup
{
    private static readonly Color wrongColor = new(1, 0, 0);

    /// <summary>
    /// The box's normal colours, read in Show before a failed submit can redden them, and put back
    /// when the box is ticked.
    /// </summary>
    private Color checkBoxColor, checkBoxTextColor;

    public Toggle checkbox = null!;
    public TextInput inputField = null!;
    public Image checkboxBackground = null!;
    public Label checkBoxText = null!;

    public static void Open() => AccountPages.OpenPopup<FeedbackEmailPopup>();

    public override void Show()
    {
        base.Show();
        (checkBoxColor, checkBoxTextColor) = (checkboxBackground.Color, checkBoxText.Color);
    }

    public bool EmailValid() => SubscriptionUtils.IsEmailValid(inputField.Text);

    public void SubmitButtonClicked()
    {
        if (checkbox.IsOn && EmailValid())
        {
            LoadingPopup.Open();
            DatabaseConnector.AddFeedbackEmail(inputField.Text, FeedbackEmailCallback);
            return;
        }
        // Both conditions are looked at separately, so one click can mark the address and the box
        // together.
        if (!EmailValid())
        {
            inputField.label.Color = wrongColor;
            if (inputField.placeholder.IsAlive) inputField.placeholder.Color = wrongColor;
            inputField.GetComponent<InputOnFocusUpdate>().OrNone?.SetFailedVisual(); // an empty field has no text that could turn red
        }
        if (!checkbox.IsOn) checkboxBackground.Color = checkBoxText.Color = wrongColor;
    }

    public void OnToggleValueChanged()
    {
        // Only ticking restores the colours; unticking leaves them as they are.
        if (checkbox.IsOn) (checkboxBackground.Color, checkBoxText.Color) = (checkBoxColor, checkBoxTextColor);
    }

    public void FeedbackEmailCallback(bool success)
    {
        LoadingPopup.Disable();
        if (!success)
        {
            WarningHeaderPopup.Tell(this, HeaderVisual.Fail, AccountPages.Say("something_went_wrong"));
            // After a failure the popup stays open with the address in it, ready to be sent again.
            return;
        }
        FeedbackEmailConfirmedPopup.Open();
        AuthenticationData.email_added = true;
        // The parent may have closed it while waiting; the address still counts as added.
        if (!IsDestroyed) Close();
    }
}

/// <summary>Says thank you.</summary>
public sealed class FeedbackEmailConfirmedPopup : SubscriptionPopup
{
    public static void Open() => AccountPages.OpenPopup<FeedbackEmailConfirmedPopup>();
}
