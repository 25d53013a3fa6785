namespace KamoKIDS.Subscription;

/// <summary>Signs a parent in with an address and a password.</summary>
public static class AWSCognitoWrapper
{
    /// <param name="_callback">True once the parent is signed in.</param>
    public static void Login(string _username, string _password, Action<bool>? _callback) => RequestToken(_username, _password, (token, error) =>
    {
        if (!string.IsNullOrEmpty(token))
        {
            SignInAsync(token, _username, _callback);
            return;
        }
        _callback?.Invoke(false);
        Authentication.SignedInFailedCallback(Authentication.Providers.EMAIL_PASS, error);
    });

    /// <summary>Proves the password.</summary>
    /// <param name="_callback">Gets a key to the account, or what went wrong.</param>
    public static void RequestToken(string _username, string _password, Action<string?, string?> _callback) => CognitoManager.InitiateAuth(_username, _password, answer =>
    {
        if (answer.Successfull) _callback(answer.Data?.AccessToken, null);
        else _callback(null, answer.error);
    });

    public static void SignInAsync(string _token, string _email, Action<bool>? _callback) => TokenSignIn.Start(AuthenticationConfig.email_pass_sign_in_url, () => TokenSignIn.MakeForm(_token),
        Authentication.Providers.EMAIL_PASS, nameof(AWSCognitoWrapper), loginEvent: "login_email", email: _email, callback: _callback);
}
