using KamoKIDS.Subscription.Popups;

namespace KamoKIDS.Subscription;

/// <summary>Stands in for Google's library where there is none: the parent picks one of the accounts that the services beside the game know.</summary>
public sealed class AccountChooser : IGoogleSignIn
{
    public void Configure(string webClientId) { }
    public void SignOut() { }

    public async Task<string?> SignIn()
    {
        if (await AccountChooserPopup.Open() is not { } account) return null;
        string service = ServiceAddress.Of("provider") ?? throw new InvalidOperationException("there is no provider to ask");
        WebForm form = new();
        form.AddField("account", account);
        WebCall call = await WebCall.Post(service + "code", form.Body, "application/x-www-form-urlencoded", Request.PATIENCE).Send();
        return call.Result == WebResult.Success ? call.Text : throw new InvalidOperationException(call.Error);
    }
}

/// <summary>Asks which account it is to be.</summary>
public sealed class AccountChooserPopup : SubscriptionPopup
{
    private readonly TaskCompletionSource<string?> answer = new();

    /// <returns>The address of the account, or none if the popup was closed.</returns>
    public static Task<string?> Open()
    {
        AccountChooserPopup popup = HubContent.Make("Popups/" + GetPopupName(nameof(AccountChooserPopup)))!.GetComponent<AccountChooserPopup>()!;
        popup.Show();
        return popup.answer.Task;
    }

    public void Choose(string account)
    {
        answer.TrySetResult(account);
        Close();
    }

    public override void Close()
    {
        answer.TrySetResult(null);
        base.Close();
    }

    public override void OnDisabled()
    {
        base.OnDisabled();
        answer.TrySetResult(null);
    }
}
