namespace KamoKIDS.Subscription;

/// <summary>The last step of every sign-in: the account service is shown what a provider gave, and says which account that is.</summary>
internal static class TokenSignIn
{
    /// <param name="makeForm">Called once the device is known.</param>
    /// <param name="name">Who asks, for the messages.</param>
    /// <param name="isGood">What the answer must fulfil besides naming an account.</param>
    /// <param name="loginEvent">How a success is reported; none if it has been.</param>
    /// <param name="email">The address with which the parent signs in, if it is one.</param>
    public static void Start(string url, Func<WebForm> makeForm, Authentication.Providers provider, string name, Func<UserData, bool>? isGood = null, string? loginEvent = null,
        string? email = null, Action<bool>? callback = null) => Routines.Start(Run(url, makeForm, provider, name, isGood, loginEvent, email, callback));

    public static WebForm MakeForm(string token, string? projectId = null)
    {
        WebForm form = new();
        form.AddField("device_id_singular", Authentication.DeviceID);
        form.AddField("token", token);
        if (projectId is not null) form.AddField("project_id", projectId);
        form.AddField("deviceId", Authentication.DeviceID);
        form.AddField("country", AppConfig.info?.country);
        form.TryAddField("anonymous_user_id", AuthenticationData.pseudo_id);
        return form;
    }

    private static IEnumerator<Wait> Run(string url, Func<WebForm> makeForm, Authentication.Providers provider, string name, Func<UserData, bool>? isGood, string? loginEvent,
        string? email, Action<bool>? callback)
    {
        double end = Clock.RealTime + Request.PATIENCE;
        while (string.IsNullOrEmpty(Authentication.DeviceID) && Clock.RealTime < end) yield return Wait.NextFrame;
        if (string.IsNullOrEmpty(Authentication.DeviceID)) Answer(null);
        else Request.Post<UserData>(url, makeForm(), Answer, (float)(end - Clock.RealTime));

        void Answer(UserData? data)
        {
            bool isSuccess = data is { pseudoId.Length: > 0 } && isGood?.Invoke(data) != false; // an answer without an account signs nobody in
            if (isSuccess)
            {
                Authentication.SignedInSuccessfullyCallback($"{name} - signed in successfully.", data, email);
                if (loginEvent is not null) SubscriptionKamoPulseAnalytics.AccountBasicEvent(loginEvent);
            }
            else Authentication.SignedInFailedCallback(provider, $"Error: {name} - failed to sign in.");
            callback?.Invoke(isSuccess);
        }
    }
}
