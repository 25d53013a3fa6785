using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.Popups;

namespace KamoKIDS.Subscription;

/// <summary>Keeps children out of the parents' pages: it asks for a year of birth, and lets only grown-ups pass.</summary>
public sealed class SubscriptionParentalGatePopup : SubscriptionPopup
{
    private const int YEAR_LENGTH = 4;

    private Action<bool>? parentalGateComplete;
    private int currentYear;
    private string inputYear = "";

    public ParentalGateInputDisplayController inputDisplayController = null!;
    public int minimumAge = 18, maximumAge = 120;

    /// <param name="onCompleted">Told once: true when a grown-up has answered, false when not or when the gate was closed. A gate that goes with its scene tells nobody.</param>
    public static SubscriptionParentalGatePopup Open(Action<bool>? onCompleted)
    {
        BlockerPopup.Open();
        SubscriptionParentalGatePopup gate = HubContent.Make("Popups/" + GetPopupName(nameof(SubscriptionParentalGatePopup)))!.GetComponent<SubscriptionParentalGatePopup>()!;
        gate.parentalGateComplete = onCompleted;
        gate.Show();
        return gate;
    }

    public override void OnCreated()
    {
        BlockerPopup.Disable();
        // The service's date holds over the device's, which a child can change.
        currentYear = AppConfig.info is { } info && !string.IsNullOrWhiteSpace(info.updated_readable) ? SystemUtils.DateTimeParse(info.updated_readable).Year : Clock.Now.Year;
        inputDisplayController.DisplayInput(inputYear);
    }

    public override void OnEnabled()
    {
        base.OnEnabled();
        rootCanvas.Order = SubscriptionUtils.CanvasSortOrder++;
        Interface.SetFocus(null); // the digits are for the gate
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (IsClosing) return;
        foreach (char key in Touches.Typed)
            if (char.IsAsciiDigit(key)) NumberButtonClicked(key - '0');
            else if (key == Key.BACK) DeleteButtonClicked();
    }

    /// <summary>One of the ten digits.</summary>
    public void NumberButtonClicked(int number)
    {
        if (inputYear.Length >= YEAR_LENGTH) return;
        inputYear += (char)('0' + number);
        inputDisplayController.DisplayInput(inputYear);
        if (inputYear.Length == YEAR_LENGTH) Decide(int.Parse(inputYear, System.Globalization.CultureInfo.InvariantCulture));
    }

    public void DeleteButtonClicked()
    {
        if (inputYear.Length is 0 or YEAR_LENGTH) return;
        inputYear = inputYear[..^1];
        inputDisplayController.DisplayInput(inputYear);
    }

    public override void Close()
    {
        Answer(false);
        base.Close();
    }

    private void Decide(int year)
    {
        int age = currentYear - year;
        bool hasPassed = age >= minimumAge && age <= maximumAge;
        if (hasPassed) SubscriptionKamoPulseAnalytics.ParentalGateSuccess();
        else
        {
            SubscriptionKamoPulseAnalytics.ParentalGateFailed();
            SubscriptionSoundManager.PlaySound(SubscriptionSound.Wrong);
        }
        Answer(hasPassed);
        Close();
    }

    private void Answer(bool hasPassed)
    {
        Action<bool>? told = parentalGateComplete;
        parentalGateComplete = null;
        told?.Invoke(hasPassed);
    }
}

/// <summary>Shows how far a year has been typed.</summary>
public sealed class ParentalGateInputDisplayController : Component
{
    public List<ParentalGateInputDisplayView> views = [];

    public void DisplayInput(string input)
    {
        for (int i = 0; i < views.Count; i++) views[i].DisplayInput(i < input.Length ? input[i..(i + 1)] : "");
    }
}

/// <summary>The place of one digit: a dot until it is typed.</summary>
public sealed class ParentalGateInputDisplayView : Component
{
    public Image dot = null!;
    public Label text = null!;

    public void DisplayInput(string character)
    {
        dot.Object.Active = character.Length == 0;
        text.Text = character;
    }
}
