namespace KamoKIDS.Subscription;

/// <summary>What the program asks of Google's library.</summary>
public interface IGoogleSignIn
{
    /// <param name="webClientId">For whom the code is made. It is to come with the address and an identity token.</param>
    void Configure(string webClientId);
    /// <summary>Lets the parent choose an account.</summary>
    /// <returns>A code with which the account service can ask once who it is; none if the parent changed their mind.</returns>
    Task<string?> SignIn();
    void SignOut();
}

/// <summary>Signs a parent in with a Google account.</summary>
public static class GoogleSignInWrapper
{
    private sealed class State
    {
        public IGoogleSignIn Library = new AccountChooser();
        public bool Initialized, IsRenewingAccessToken;
    }

    private static readonly PerRun<State> state = new();

    public static IGoogleSignIn Library { get => state.Value.Library; set => state.Value.Library = value; }
    public static bool IsRenewingAccessToken => state.Value.IsRenewingAccessToken;

    public static void Init()
    {
        Library.Configure(AuthenticationConfig.google_api_web_client_id);
        (state.Value.Initialized, state.Value.IsRenewingAccessToken) = (true, false);
    }

    public static void SignIn() => RequestToken(static token =>
    {
        if (token is null) Authentication.SignedInFailedCallback(Authentication.Providers.GOOGLE, "Error: GoogleSignInWrapper - failed to acquire access token.");
        else
            TokenSignIn.Start(AuthenticationConfig.google_api_sign_in_url, () => TokenSignIn.MakeForm(token, AuthenticationConfig.google_api_project_id),
                Authentication.Providers.GOOGLE, nameof(GoogleSignInWrapper), static data => data.status.Contains("OK", StringComparison.Ordinal), "login_android");
    });

    /// <param name="callback">Gets a token of the account service, or none.</param>
    public static void RequestToken(Action<string?> callback) => Routines.Start(RequestTokenAsync(callback));

    public static void SignOut()
    {
        if (!state.Value.Initialized)
        {
            Authentication.SignedOutFailedCallback("Error: GoogleSignInWrapper - is not initialized.");
            return;
        }
        state.Value.IsRenewingAccessToken = false;
        Library.SignOut();
        Authentication.SignedOutSuccessfullyCallback("GoogleSignInWrapper - signed out successfully.");
    }

    private static IEnumerator<Wait> RequestTokenAsync(Action<string?> callback)
    {
        if (!state.Value.Initialized)
        {
            callback(null);
            yield break;
        }
        Task<string?> login = LoginAsyncTask();
        while (!login.IsCompleted) yield return Wait.NextFrame;
        if (!login.IsCompletedSuccessfully || login.Result is not { } code)
        {
            callback(null);
            yield break;
        }
        WebForm form = new();
        form.AddField("code", code);
        form.AddField("project_id", AuthenticationConfig.google_api_project_id);
        form.AddField("deviceId", Authentication.DeviceID);
        state.Value.IsRenewingAccessToken = true;
        Request.Post(AuthenticationConfig.google_api_refresh_access_token_url, form, (isSuccess, token) =>
        {
            state.Value.IsRenewingAccessToken = false;
            callback(isSuccess && !string.IsNullOrEmpty(token) ? token : null);
        });
    }

    private static async Task<string?> LoginAsyncTask()
    {
        try { return await Library.SignIn(); }
        catch (Exception exception)
        {
            KamoLogger.LogError("GoogleSignInWrapper::Login: " + exception.Message);
            return null;
        }
    }
}
