namespace KamoKIDS.Subscription;

/// <summary>Signs a parent in with an Amazon account, where the program comes from Amazon's store.</summary>
public sealed class LoginWithAmazonWrapper : Component
{
    public override void OnCreated() => Authentication.KeepOnlyOn(Authentication.Providers.LOCAL_AMAZON, this);

    public static void Init() => AmazonLoginBridge.Init();

    public static void SignIn() => AmazonLoginBridge.Login(OnLoginSuccess, OnLoginCancel, OnLoginError);

    /// <param name="callback">Gets a key to the Amazon account, or none.</param>
    public static void RequestToken(Action<string?> callback) => AmazonLoginBridge.Login(result => callback(result.access_token), _ => callback(null), _ => callback(null));

    public static void SignOut() => AmazonLoginBridge.Logout(static () => Authentication.SignedOutSuccessfullyCallback("Amazon successfully signed out."), static error =>
    {
        KamoLogger.Log(error);
        Authentication.SignedOutFailedCallback($"Amazon sign out error: {error}");
    });

    private static void OnLoginSuccess(AuthorizationResult result) => TokenSignIn.Start(AuthenticationConfig.amazon_sign_in_url, () =>
    {
        WebForm form = new();
        form.TryAddField("token", result.access_token);
        form.AddField("device_id_singular", Authentication.DeviceID);
        form.AddField("project_id", AuthenticationConfig.google_api_project_id);
        form.AddField("deviceId", Authentication.DeviceID);
        form.AddField("country", AppConfig.info?.country);
        return form;
    }, Authentication.Providers.AMAZON, nameof(LoginWithAmazonWrapper), loginEvent: "login_amazon");

    private static void OnLoginCancel(AuthCancellation cancellation) =>
        Authentication.SignedInFailedCallback(Authentication.Providers.AMAZON, "LoginWithAmazonWrapper - sign in canceled.");

    private static void OnLoginError(AuthError error)
    {
        KamoLogger.Log($"Amazon OnLoginError\n{error}");
        Authentication.SignedInFailedCallback(Authentication.Providers.AMAZON, $"Error: LoginWithAmazonWrapper - {error}");
    }
}
