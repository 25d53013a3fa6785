using System.Text.Json;
using KamoKIDS.Tools;
using KamoKIDS.Utils;

namespace KamoKIDS.Subscription;

// What Amazon's library answers.
public sealed class AuthorizationResult
{
    public string access_token = "";
    public User? user;

    /// <summary>Without the key to the account: this is for logs.</summary>
    public override string ToString() => $"{user}";
}

public sealed class User
{
    public string email = "", user_id = "", user_name = "";
    public override string ToString() => $"email: {email} user_id:{user_id} user_name: {user_name}";
}

public sealed class AuthCancellation
{
    public string description = "";
    public override string ToString() => $"description: {description}";
}

public sealed class AuthError
{
    public string error_type = "", error_category = "";
    public override string ToString() => $"Type: {error_type}, Category: {error_category}";
}

/// <summary>Speaks with Amazon's library, whose answers arrive as messages to this object. Each question is answered once.</summary>
public sealed class AmazonLoginBridge : Component
{
    public const string ANDROID_NATIVE_BRIDGE_CLASS = "com.kamokids.amazon.AmazonLoginWrapper";

    private sealed class State
    {
        public AmazonLoginBridge? Instance;
        public Action<AuthorizationResult>? LoginSuccess;
        public Action<AuthCancellation>? LoginCancel;
        public Action<AuthError>? LoginError, LogoutError;
        public Action? LogoutSuccess;
    }

    private static readonly PerRun<State> state = new();

    private NativeClass? nativeBridge;

    public static bool Initialized => state.Value.Instance.IsAlive;
    public static AmazonLoginBridge Instance => state.Value.Instance.OrNone ?? new SceneObject(nameof(AmazonLoginBridge)).AddComponent<AmazonLoginBridge>();

    public override void OnCreated()
    {
        if (Initialized)
        {
            Destroy();
            return;
        }
        Transform.SetParent(null);
        Object.SurviveScenes();
        state.Value.Instance = this;
    }

    public static void Init()
    {
        AmazonLoginBridge bridge = Instance;
        if (bridge.nativeBridge is not null || NativeClasses.Find(ANDROID_NATIVE_BRIDGE_CLASS) is not { } library) return;
        bridge.nativeBridge = library;
        library.Call("initWrapper", null, bridge.Name);
        library.Call("setLoginCallbackNames", nameof(OnAmazonLoginSuccess), nameof(OnAmazonLoginCancel), nameof(OnAmazonLoginError));
        library.Call("setLogoutCallbackNames", nameof(OnAmazonLogoutSuccess), nameof(OnAmazonLogoutError));
    }

    public static void Login(Action<AuthorizationResult>? _on_success, Action<AuthCancellation>? _on_cancel, Action<AuthError>? _on_error)
    {
        (state.Value.LoginSuccess, state.Value.LoginCancel, state.Value.LoginError) = (_on_success, _on_cancel, _on_error);
        Call("login");
    }

    public static void Logout(Action? _on_success, Action<AuthError>? _on_error)
    {
        (state.Value.LogoutSuccess, state.Value.LogoutError) = (_on_success, _on_error);
        Call("logout");
    }

    private static void Call(string method)
    {
        Init();
        try { Instance.nativeBridge?.Call(method); }
        catch (Exception exception) { KamoLogger.LogError(exception.Message); }
    }

    // ---- its messages

    public void OnAmazonLoginSuccess(string json) => AnswerLogin(state.Value.LoginSuccess, json);
    public void OnAmazonLoginCancel(string json) => AnswerLogin(state.Value.LoginCancel, json);
    public void OnAmazonLoginError(string json) => AnswerLogin(state.Value.LoginError, json);

    public void OnAmazonLogoutSuccess(string text)
    {
        Action? handler = state.Value.LogoutSuccess;
        (state.Value.LogoutSuccess, state.Value.LogoutError) = (null, null);
        handler?.Invoke();
    }

    public void OnAmazonLogoutError(string json)
    {
        Action<AuthError>? handler = state.Value.LogoutError;
        (state.Value.LogoutSuccess, state.Value.LogoutError) = (null, null);
        handler?.Invoke(Read<AuthError>(json));
    }

    private static void AnswerLogin<T>(Action<T>? handler, string json) where T : new()
    {
        (state.Value.LoginSuccess, state.Value.LoginCancel, state.Value.LoginError) = (null, null, null);
        handler?.Invoke(Read<T>(json));
    }

    private static T Read<T>(string json) where T : new()
    {
        try { return FieldJson.Read<T>(json) ?? new T(); }
        catch (JsonException) { return new T(); }
    }
}
