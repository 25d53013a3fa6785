/*
 * Asks for a child's age group and records the outcome. A tapped AgeSelectionButton raises its
 * signal, Choose marks it as the one selected, and submitting makes that button report its answer.
 * Every way out ends in End, which saves either the current session number or DONE and closes the
 * popup. The count of showings is saved as well and is sent along with the answer.
 */
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.UI;
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription.Popups;

/// <summary>Asks parents for the age of their child, and remembers how often it has asked and when it was put away.</summary>
public sealed class ChildAgeFeedbackPopup : SubscriptionPopup
{
    public const string X_BUTTON = "x_button", BACKGROUND = "background", ANSWER_REFUSAL = "answer_refusal_button", SUBMIT = "submit_button";
    private const string COUNT_KEY = "subscription_age_feedBack_popup_showed_count", SESSION_KEY = "subscription_age_feedBack_popup_session";
    /// <summary>In place of a session: it need not be asked again.</summary>
    private const int DONE = -1;

    private AgeSelectionButton? selectedButton;
    private int showedCount;

    public List<AgeSelectionButton> ageAnswerButtons = [];
    public SceneObject errorToast = null!;

    public static ChildAgeFeedbackPopup Open() => AccountPages.OpenPopup<ChildAgeFeedbackPopup>();

    public override void OnStarted()
    {
        // This showing is included: with nothing saved yet the count becomes 1, and that number is
        // reported with the answer.
        showedCount = SavedData.GetInt(COUNT_KEY, 0) + 1;
        SavedData.SetInt(COUNT_KEY, showedCount);
        foreach (AgeSelectionButton button in ageAnswerButtons) button.OnButtonClicked.Add(Choose);
    }

    public override void OnClickClose()
    {
        // Ignored until the popup has fully opened. Saving the session number instead of DONE
        // records when it was put away, not that it was answered.
        if (fullyOpened) End(SavedData.session_num);
    }

    public void BackgroundClose() => PutAway(BACKGROUND);
    public void XButtonClose() => PutAway(X_BUTTON);

    public void OnAnswerRefusal()
    {
        if (!fullyOpened) return;
        SubscriptionKamoPulseAnalytics.TrackKamoClubAgeFeedbackClose(ANSWER_REFUSAL);
        // A refusal is final like an answer: both save DONE.
        End(DONE);
    }

    public void OnAnswerSubmit()
    {
        // Without a choice the popup stays open and shows the toast, which Choose hides again.
        if (!selectedButton.IsAlive)
        {
            errorToast.Active = true;
            return;
        }
        // The answer is reported before the closing, and both before End, which closes the popup.
        selectedButton.ConfirmButtonAnswer(showedCount);
        SubscriptionKamoPulseAnalytics.TrackKamoClubAgeFeedbackClose(SUBMIT);
        End(DONE);
    }

    private void PutAway(string way)
    {
        SubscriptionKamoPulseAnalytics.TrackKamoClubAgeFeedbackClose(way);
        OnClickClose();
    }

    private void End(int session)
    {
        // Saved before closing. Put away in session 12, the key holds 12; after an answer or a
        // refusal it holds -1.
        SavedData.SetInt(SESSION_KEY, session);
        Close();
    }

    private void Choose(AgeSelectionButton chosen)
    {
        selectedButton = chosen;
        errorToast.Active = false;
        // Going through all buttons clears the former choice, so at most one is marked.
        foreach (AgeSelectionButton button in ageAnswerButtons) button.SetSelected(button == chosen);
    }
}

/// <summary>An age group.</summary>
public sealed class AgeSelectionButton : Component, IPointerDown, IPointerUp
{
    /// <summary>
    /// Whether this button is the chosen one. Tapping it again does nothing, so a choice can be
    /// changed but not taken back.
    /// </summary>
    private bool selectedButton;

    /// <summary>How the group is reported.</summary>
    public string eventName = "";
    public ClickScaleAnimation clickScaleAnimation = null!;
    public Image background = null!;
    public Label buttonText = null!;
    public SceneObject? chosenMark;
    public Color originalButtonColor = new(253 / 255f, 101 / 255f, 206 / 255f), selectedButtonColor = new(224 / 255f, 224 / 255f, 224 / 255f), originalTextColor = new(1, 1, 1), selectedTextColor = new(123 / 255f, 123 / 255f, 123 / 255f);

    [Data] public Signal<AgeSelectionButton> OnButtonClicked { get; private set; } = new();

    public override void OnCreated() => SetSelected(false);

    public void SetSelected(bool selected)
    {
        selectedButton = selected;
        (background.Color, buttonText.Color) = selected ? (selectedButtonColor, selectedTextColor) : (originalButtonColor, originalTextColor);
        if (chosenMark.IsAlive) chosenMark.Active = selected;
    }

    public void OnPointerDown(Pointer pointer) => clickScaleAnimation.isClicked = true;

    public void OnPointerUp(Pointer pointer)
    {
        // Released before any return, so that a cancelled touch does not leave the button looking
        // pressed.
        clickScaleAnimation.isClicked = false;
        // Neither a chosen button nor a cancelled touch makes a sound or raises the signal.
        if (selectedButton || pointer.IsCanceled) return;
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
        OnButtonClicked.Raise(this);
    }

    public void ConfirmButtonAnswer(int showedCount) => SubscriptionKamoPulseAnalytics.TrackKamoClubAgeFeedback(eventName, showedCount);
}
