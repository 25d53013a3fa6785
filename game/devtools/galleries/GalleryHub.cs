/*
 * Drives a page of sample widgets. OnStarted checks the form and fits the folding answer, and
 * OnFrame moves the film and its progress bar as long as the play button is on. The other public
 * methods take no arguments and each open one popup, page or notice, so they can be tried one by
 * one.
 */
using KamoKIDS;
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.UI;

/// <summary>Gives the pages with the hub's widgets something to say: a password that is too short, a film that plays.</summary>
public sealed class GalleryHub : Component
{
    private const float FILM_LENGTH = 12;

    public TextInput mail = null!, password = null!;
    public ErrorMessage formErrors = null!;
    public ToggleHeight answerFold = null!;
    public Label answer = null!;
    public ToggleSprite playButton = null!;
    public ProgressBarView filmProgress = null!;
    public SkeletonGraphic film = null!;

    /// <summary>
    /// Seconds, from 0 up to but not including FILM_LENGTH.
    /// </summary>
    private float filmTime;
    private int notices;

    public override void OnStarted()
    {
        CheckForm();
        FitAnswer();
    }

    public override void OnFrame()
    {
        // A time scale of 0 holds the film at its current picture, and filmTime stands still with
        // it, so playing goes on from there.
        film.Tracks.TimeScale = playButton.On ? 1 : 0;
        // The remainder starts the bar over without losing time: 11.9 + 0.2 becomes 0.1.
        if (playButton.On) filmTime = (filmTime + Clock.FrameTime) % FILM_LENGTH;
        filmProgress.SetFillPercent(filmTime / FILM_LENGTH);
    }

    public void CheckForm()
    {
        // One error is shown at a time, and the mail comes first. An empty mail field is no error,
        // so that an untouched form complains about the password only.
        if (mail.Text.Length > 0 && !SubscriptionUtils.IsEmailValid(mail.Text)) formErrors.ShowError(SubscriptionLocalizationManager.GetUIValue("email_is_not_valid"));
        else if (!SubscriptionUtils.IsPasswordValid(password.Text, out string message)) formErrors.ShowError(message);
        else formErrors.Hide();
    }

    public void OpenTerms() => TermsController.OpenTermsOfServicePage();
    public void OpenPrivacyPolicy() => LinkOpener.TryOpen(PrivacyPolicyController.GetPrivacyPolicyURL(), forceOpenExternally: false);

    /// <summary>Each looks different from the last.</summary>
    public void ShowNotice()
    {
        (HeaderVisual visual, string words, string link) = (notices++ % 4) switch
        {
            0 => (HeaderVisual.Success, "Your password has been changed.", ""),
            1 => (HeaderVisual.Fail, "Your account could not be deleted. Please try again in a moment.", ""),
            2 => (HeaderVisual.Information, "Please confirm your e-mail address first.", "Send it again"),
            _ => (HeaderVisual.Information_v2, "There is something new for parents.", "Have a look"),
        };
        // The four notices come in turn, the fifth being the first again. Only one with a link
        // text gets an action, and the failure has no button to close it.
        WarningHeaderPopup.Open(visual, words, link, link.Length > 0 ? ShowLoading : null, showClose: visual != HeaderVisual.Fail, enabledDynamicContainer: true);
    }

    public void ShowToast() => ToastSystem.Show(SubscriptionLocalizationManager.GetUIValue("toast_id_copy"));

    public void ShowFilm() => FullscreenVideoPopup.Open(TestFilm.Save(seconds: 8));

    /// <summary>With the hub's bar beside it.</summary>
    public void ShowPage()
    {
        // The hub is opened first, because its bar is looked up in the next step; without a bar
        // the page still opens.
        SubscriptionRoot.Open(ContentTabType.None);
        SceneObject.FindFirst<BaseNavigationBar>().OrNone?.SwitchToButton(ContentTabType.Profile);
        GalleryHubPage.Open();
    }

    public void ShowInvitation() => SuggestSignInPopup.Open();
    public void ShowAgeQuestion() => ChildAgeFeedbackPopup.Open();
    public void ShowLoading() => LoadingPopup.Open(null, maxLoadTime: 3);

    /// <summary>In a wider window the answer takes fewer lines.</summary>
    public void FitAnswer()
    {
        // The field holds the folded height, the property takes it over. Unfolded, the answer's
        // height is added: 60 and 140 give 200. Refresh comes last, after both heights are set.
        answerFold.ContractedHeight = answerFold.contractedHeight;
        answerFold.ExpandedHeight = answerFold.contractedHeight + answer.PreferredHeight;
        answerFold.Refresh();
    }
}
