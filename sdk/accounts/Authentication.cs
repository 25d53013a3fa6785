using KamoKIDS.Utils;

namespace KamoKIDS.Subscription;

/// <summary>
/// Signs a parent in and out, whatever provider vouches for them. Pages hear of it here, and what is known of the account stands in
/// <see cref="AuthenticationData"/>.
/// </summary>
public sealed class Authentication : Component
{
    public const string AMAZON_DEVICE_ID_KEY = "subscription_amazon_device_id";

    /// <summary>As the account service numbers them. The local ones say on which store's device a parent is signed in.</summary>
    public enum Providers { NONE = 0, GOOGLE = 1, APPLE = 2, LOCAL_GOOGLE_PLAY = 3, LOCAL_APPLE = 4, AMAZON = 5, LOCAL_AMAZON = 6, ANONYMOUS = 8, EMAIL_PASS = 9 }

    private sealed class State
    {
        public Authentication? Instance;
        public string? DeviceID;
        public bool IsInit;
        public readonly Signal<(string, UserData)> SignedIn = new();
        public readonly Signal<string> SignInFailed = new(), SignedOut = new(), SignOutFailed = new();
        public readonly Signal<bool> Deleted = new();
        public readonly Signal<List<DeviceData>> DevicesReceived = new();
    }

    private static readonly PerRun<State> state = new();

    public static Authentication? instance => state.Value.Instance;
    /// <summary>None until the device has answered.</summary>
    public static string? DeviceID { get => state.Value.DeviceID; set => state.Value.DeviceID = value; }

    public static event Action<(string Message, UserData Data)> UserSignedInSuccessfully { add => state.Value.SignedIn.Add(value); remove => state.Value.SignedIn.Remove(value); }
    public static event Action<string> UserSignedInFailed { add => state.Value.SignInFailed.Add(value); remove => state.Value.SignInFailed.Remove(value); }
    /// <summary>The provider has forgotten the parent. It also does so at every start, while the account stays: <see cref="AuthenticationData.signed_in"/> tells.</summary>
    public static event Action<string> UserSignedOutSuccessfully { add => state.Value.SignedOut.Add(value); remove => state.Value.SignedOut.Remove(value); }
    public static event Action<string> UserSignedOutFailed { add => state.Value.SignOutFailed.Add(value); remove => state.Value.SignOutFailed.Remove(value); }
    public static event Action<bool> OnUserAccountDeletion { add => state.Value.Deleted.Add(value); remove => state.Value.Deleted.Remove(value); }
    public static event Action<List<DeviceData>> OnDeviceListReceived { add => state.Value.DevicesReceived.Add(value); remove => state.Value.DevicesReceived.Remove(value); }

    // ---- its life

    public override void OnCreated()
    {
        if (instance.IsAlive)
        {
            Object.Destroy();
            return;
        }
        Transform.SetParent(null);
        Object.SurviveScenes();
        state.Value.Instance = this;
        ExcecuteOnPlatform(RequestDeviceId, RequestDeviceId, () => KamoTools.GetValueAsync(AMAZON_DEVICE_ID_KEY, static id =>
        {
            if (id.Length > 0) TakeDeviceId(id);
            else RequestDeviceId();
        }, ""));
    }

    public override void OnFrame()
    {
        if (state.Value.IsInit || !SubscriptionDataConfig.isLoadedFromServer) return;
        KamoLogger.Log("Init Authentication");
        state.Value.IsInit = true;
        ExcecuteOnPlatform(GoogleSignInWrapper.Init, SignInWithAppleWrapper.Init, LoginWithAmazonWrapper.Init);
    }

    private static void RequestDeviceId()
    {
        KamoTools.onReceivedDeviceAppSetId += TakeDeviceId;
        KamoTools.RequestDeviceId();
    }

    private static void TakeDeviceId(string id)
    {
        KamoTools.onReceivedDeviceAppSetId -= TakeDeviceId;
        KamoLogger.Log("Device ID: " + id);
        DeviceID = id;
        ExcecuteOnPlatform(null, null, () => KamoTools.SetValueAsync(AMAZON_DEVICE_ID_KEY, id));
    }

    /// <summary>Does what belongs to the store for which the program was built.</summary>
    public static void ExcecuteOnPlatform(Action? android, Action? apple, Action? amazon)
    {
        switch (GetPlatform())
        {
            case Providers.LOCAL_GOOGLE_PLAY: android?.Invoke(); break;
            case Providers.LOCAL_APPLE: apple?.Invoke(); break;
            case Providers.LOCAL_AMAZON: amazon?.Invoke(); break;
        }
    }

    /// <summary>What belongs to another store goes at once.</summary>
    internal static void KeepOnlyOn(Providers platform, Component part)
    {
        part.Transform.SetParent(null);
        if (GetPlatform() == platform) part.Object.SurviveScenes();
        else part.Object.Destroy();
    }

    private static Providers GetPlatform() => PlatformUtils.GetCurrentPlatformName("") switch
    {
        "android" => Providers.LOCAL_GOOGLE_PLAY,
        "ios" => Providers.LOCAL_APPLE,
        "amazon" => Providers.LOCAL_AMAZON,
        _ => Providers.NONE,
    };

    // ---- what parents ask for

    public static Providers AuthenticationProvider => GetCurrentAuthProvider();
    public static Providers GetCurrentAuthProvider() => AuthenticationData.pseudo_id.Length == 0 ? Providers.NONE : GetPlatform();

    /// <summary>With the provider of this kind of device.</summary>
    public static void SignIn() => ExcecuteOnPlatform(GoogleSignInWrapper.SignIn, SignInWithAppleWrapper.SignIn, LoginWithAmazonWrapper.SignIn);

    /// <summary>Whether the parent who was signed in last time still is, asked once a run.</summary>
    public static void SignInSilently() => Routines.Start(SignInSilentlyAsync());

    private static IEnumerator<Wait> SignInSilentlyAsync()
    {
        while (AuthenticationDataStringValue.IsAnyValueLoading) yield return Wait.NextFrame;
        bool isKnown = IsAllDataSet();
        SignOut(_called_from_init: isKnown);
        if (!isKnown) yield break;
        string account = AuthenticationData.pseudo_id;
        DatabaseConnector.SignInSilently(answer =>
        {
            if (AuthenticationData.pseudo_id == account) OnSilentSignIn(answer); // else the parent has signed in with another one meanwhile
        });
    }

    public static bool IsAllDataSet()
    {
        KamoLogger.Log($"Signed in: {AuthenticationData.signed_in}, pseudo id: {AuthenticationData.pseudo_id}");
        return AuthenticationData.signed_in && AuthenticationData.pseudo_id.Length > 0;
    }

    /// <summary>Only a clear no signs a parent out.</summary>
    private static void OnSilentSignIn(SilentSignInData? answer)
    {
        if (answer is null) return;
        answer.Print();
        if (!answer.canLogin) SignOut(_called_from_init: false);
        if (!AuthenticationData.signed_in) return;
        SingularWrapper.SetCustomUserId(AuthenticationData.pseudo_id);
        Take(answer);
        TryAddCurrentDevice(answer.devices);
    }

    /// <param name="_called_from_init">Only the provider forgets the parent; the account stays.</param>
    public static void SignOut(bool _called_from_init)
    {
        if (!_called_from_init)
        {
            SingularWrapper.UnsetCustomUserId();
            AuthenticationData.Clear();
        }
        ExcecuteOnPlatform(GoogleSignInWrapper.SignOut, SignInWithAppleWrapper.SignOut, LoginWithAmazonWrapper.SignOut);
    }

    // ---- what providers report

    /// <param name="email">The address with which the parent signed in, if it was one.</param>
    public static void SignedInSuccessfullyCallback(string message, UserData? data, string? email)
    {
        if (data is null) return;
        data.Print();
        SingularWrapper.SetCustomUserId(data.pseudoId);
        AuthenticationData.pseudo_id = data.pseudoId;
        Take(data);
        AuthenticationData.display_email = email ?? "";
        AuthenticationData.signed_in_using_email = !string.IsNullOrEmpty(email);
        AuthenticationData.signed_in = true; // last: whoever hears of it finds the rest
        TryAddCurrentDevice(data.devices);
        state.Value.SignedIn.Raise((message, data));
    }

    public static void SignedInFailedCallback(Providers provider, string? message)
    {
        if (provider is not (Providers.GOOGLE or Providers.APPLE or Providers.AMAZON or Providers.EMAIL_PASS)) return;
        state.Value.SignInFailed.Raise(message ?? "");
        KamoLogger.Log(message);
    }

    public static void SignedOutSuccessfullyCallback(string message)
    {
        SingularWrapper.UnsetCustomUserId();
        state.Value.SignedOut.Raise(message);
    }

    public static void SignedOutFailedCallback(string message) => state.Value.SignOutFailed.Raise(message);
    public static void UserAccountDeletionCallback(bool deleted) => state.Value.Deleted.Raise(deleted);

    private static void Take(AccountAnswer answer)
    {
        AuthenticationData.anonymous_user = answer.anonymousUser;
        AuthenticationData.email_added = answer.emailAdded;
        AuthenticationData.promotions_consent = answer.promotionsConsent;
        AuthenticationData.newsletter_consent = answer.newsletterConsent;
    }

    private static void TryAddCurrentDevice(List<DeviceData> devices)
    {
        devices.RemoveAll(static device => device is null); // a forgotten one can leave a gap
        if (devices.Exists(static device => device.id == DeviceID))
        {
            state.Value.DevicesReceived.Raise(devices);
            return;
        }
        DatabaseConnector.AddDevice(_ =>
        {
            devices.Add(new DeviceData { id = DeviceID ?? "", name = Device.Model, isCurrent = true });
            state.Value.DevicesReceived.Raise(devices);
        });
    }
}
