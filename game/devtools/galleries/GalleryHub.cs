using KamoKIDS;
using KamoKIDS.Subscription;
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

    private float filmTime;

    public override void OnStarted()
    {
        CheckForm();
        FitAnswer();
    }

    public override void OnFrame()
    {
        film.Tracks.TimeScale = playButton.On ? 1 : 0;
        if (playButton.On) filmTime = (filmTime + Clock.FrameTime) % FILM_LENGTH;
        filmProgress.SetFillPercent(filmTime / FILM_LENGTH);
    }

    public void CheckForm()
    {
        if (mail.Text.Length > 0 && !SubscriptionUtils.IsEmailValid(mail.Text)) formErrors.ShowError(SubscriptionLocalizationManager.GetUIValue("email_is_not_valid"));
        else if (!SubscriptionUtils.IsPasswordValid(password.Text, out string message)) formErrors.ShowError(message);
        else formErrors.Hide();
    }

    public void OpenTerms() => TermsController.OpenTermsOfServicePage();
    public void OpenPrivacyPolicy() => LinkOpener.TryOpen(PrivacyPolicyController.GetPrivacyPolicyURL(), forceOpenExternally: false);

    /// <summary>In a wider window the answer takes fewer lines.</summary>
    public void FitAnswer()
    {
        answerFold.ContractedHeight = answerFold.contractedHeight;
        answerFold.ExpandedHeight = answerFold.contractedHeight + answer.PreferredHeight;
        answerFold.Refresh();
    }
}
