namespace KamoKIDS.Subscription;

/// <summary>What Apple's library answers.</summary>
/// <param name="userId">Apple's name for the parent.</param>
/// <param name="idToken">With which the account service can ask who it is.</param>
public sealed record AppleLogin(bool hasError, string userId = "", string email = "", string displayName = "", string idToken = "");

/// <summary>What the program asks of Apple's library.</summary>
public interface ISignInWithApple
{
    void Login(Action<AppleLogin> callback);
}

/// <summary>Signs a parent in with an Apple account, on Apple's devices.</summary>
public sealed class SignInWithAppleWrapper : Component
{
    public const string APPLE_UUID_KEY = "sign_in_with_apple_uuid";

    private sealed class State
    {
        public ISignInWithApple? Library;
        public bool LoginInProgress;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>None on this system.</summary>
    public static ISignInWithApple? Library { get => state.Value.Library; set => state.Value.Library = value; }

    public override void OnCreated() => Authentication.KeepOnlyOn(Authentication.Providers.LOCAL_APPLE, this);

    public static void Init() { }

    public static void SignIn()
    {
        KamoLogger.Log("Try sign in");
        Login(OnLogin);
    }

    /// <param name="callback">Gets a token of the Apple account, or none. Whoever asks while another waits is not answered.</param>
    public static void RequestToken(Action<string?> callback)
    {
        if (state.Value.LoginInProgress) return;
        state.Value.LoginInProgress = true;
        Login(answer =>
        {
            state.Value.LoginInProgress = false;
            callback(answer.hasError ? null : answer.idToken);
        });
    }

    public static void SignOut()
    {
        SavedData.SetString(APPLE_UUID_KEY, "");
        Authentication.SignedOutSuccessfullyCallback("SignInWithAppleWrapper - signed out successfully.");
    }

    private static void Login(Action<AppleLogin> callback)
    {
        if (Library is { } library) library.Login(callback);
        else callback(new AppleLogin(hasError: true));
    }

    private static void OnLogin(AppleLogin answer)
    {
        SavedData.SetString(APPLE_UUID_KEY, answer.hasError ? "" : answer.userId);
        if (answer.hasError)
        {
            Authentication.SignedInFailedCallback(Authentication.Providers.APPLE, "Error: SignInWithAppleWrapper - failed to sign in.");
            return;
        }
        SubscriptionKamoPulseAnalytics.AccountBasicEvent("login_apple");
        TokenSignIn.Start(AuthenticationConfig.apple_sign_in_url, () => TokenSignIn.MakeForm(answer.idToken), Authentication.Providers.APPLE, nameof(SignInWithAppleWrapper));
    }
}
