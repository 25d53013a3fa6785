namespace KamoKIDS.Subscription.Views;

/// <summary>Says what an account is good for, and leads back to where the parent asked.</summary>
public sealed class SignUpExplanationView : SubscriptionView
{
    public bool fromCreateView = true;

    public static SignUpExplanationView Open() => AccountPages.OpenView<SignUpExplanationView>();

    public void SetFromSignView() => fromCreateView = false;

    public override void OnClickClose()
    {
        if (IsClosing) return;
        if (fromCreateView) CreateKamoClubAccountView.Open();
        else SignInKamoclubView.Open();
        base.OnClickClose();
    }
}
