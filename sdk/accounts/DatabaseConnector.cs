/*
 * Builds a form for each function of the account service, posts it and passes the answer to the
 * caller's callback. The public methods fill in their own fields and end in PostRequest, which
 * starts PostRequestAsync as a routine. That routine waits until no request to the same address is
 * running, enters the address in the shared list, waits for the device and country if they are to
 * be sent, and then posts. The address leaves the list before the callback is told, and failure to
 * get a turn is answered with the default value.
 */
using KamoKIDS.Utils;

namespace KamoKIDS.Subscription;

/// <summary>
/// The functions of the account service. Each answers its caller once, after half a minute at the latest, and changes nothing that is
/// known of the account. One function is asked one thing at a time.
/// </summary>
public static class DatabaseConnector
{
    private sealed class State
    {
        public readonly CurrentlyRunningRequestsList CurrentRequests = new();
    }

    private static readonly PerRun<State> state = new();

    public static CurrentlyRunningRequestsList currentRequests => state.Value.CurrentRequests;

    /// <summary>
    /// Already true while the request still waits for country and device, because the address is
    /// listed before that wait.
    /// </summary>
    public static bool SilentSignInRunning => currentRequests.Contains(AuthenticationConfig.db_connector_silent_sign_in);

    public static event Action<bool> OnSilentSignInRunningValueChanged
    {
        // The handler is filed under the address that holds at this moment, and removing it looks
        // under the address that holds then.
        add => currentRequests.AddEvent(AuthenticationConfig.db_connector_silent_sign_in, value);
        remove => currentRequests.RemoveEvent(AuthenticationConfig.db_connector_silent_sign_in, value);
    }

    // ---- the functions

    public static void SignInSilently(Action<SilentSignInData?>? callback) => PostRequest(AuthenticationConfig.db_connector_silent_sign_in, new WebForm(), callback, addAuthParams: true);

    public static void AddDevice(Action<bool>? callback)
    {
        WebForm form = new();
        form.AddField("device_id", Authentication.DeviceID);
        form.AddField("device_name", Device.Model);
        PostRequest(AuthenticationConfig.db_connector_add_device_url, form, callback, addAuthParams: true);
    }

    public static void SetEmailConsent(bool promotions, bool newsletter, Action<bool>? callback)
    {
        WebForm form = new();
        form.AddField("promotions", promotions);
        form.AddField("newsletter", newsletter);
        PostRequest(AuthenticationConfig.set_contact_by_email_consent, form, callback, addAuthParams: true);
    }

    public static void UpdateOmnisedContact(bool promotions, bool newsletter, Action<bool>? callback)
    {
        WebForm form = new();
        form.AddField("pseudoId", AuthenticationData.pseudo_id);
        form.AddField("email", AuthenticationData.display_email);
        form.AddField("origin", "app");
        // The same field name is used for each kind, so two consents send two fields and no
        // consent sends none.
        if (promotions) form.AddField("contentTypes[]", "kmc_promotional");
        if (newsletter) form.AddField("contentTypes[]", "kmc_newsletter");
        // Goes out without waiting for country or device, which is why the pseudo id is added by
        // hand above.
        PostRequest(AuthenticationConfig.db_connector_update_omnisend_contact, form, callback, addAuthParams: false);
    }

    /// <summary>
    /// Needs the project beside the token, so it cannot use the one-field Post below.
    /// </summary>
    public static void DeleteGoogleAccount(string token, Action<bool>? callback)
    {
        WebForm form = new();
        form.AddField("token", token);
        form.AddField("project_id", AuthenticationConfig.google_api_project_id);
        PostRequest(AuthenticationConfig.google_delete_account_url, form, callback, addAuthParams: true);
    }

    public static void DeleteAppleAccount(string token, Action<bool>? callback) => Post(AuthenticationConfig.apple_delete_account_url, "token", token, callback);
    public static void DeleteAmazonAccount(string token, Action<bool>? callback) => Post(AuthenticationConfig.amazon_delete_account_url, "token", token, callback);
    public static void DeleteEmailPassAccount(string token, Action<bool>? callback) => Post(AuthenticationConfig.email_pass_delete_account_url, "token", token, callback);
    public static void AddFeedbackEmail(string email, Action<bool>? callback) => Post(AuthenticationConfig.db_connector_add_feedback_email, "emailToAdd", email, callback);

    private static void Post(string url, string field, string value, Action<bool>? callback)
    {
        WebForm form = new();
        form.AddField(field, value);
        PostRequest(url, form, callback, addAuthParams: true);
    }

    // ---- how they are asked

    /// <param name="addAuthParams">The service is to know device, country, program and account.</param>
    public static void PostRequest<T>(string? url, WebForm form, Action<T?>? callback, bool addAuthParams) => Routines.Start(PostRequestAsync(url, form, callback, addAuthParams));

    private static IEnumerator<Wait> PostRequestAsync<T>(string? url, WebForm form, Action<T?>? callback, bool addAuthParams)
    {
        // An address that is switched off is answered at once with the default: false for a bool,
        // null for SilentSignInData.
        if (string.IsNullOrEmpty(url))
        {
            callback?.Invoke(default);
            yield break;
        }
        // One deadline covers both waits and the request itself. With a patience of 30 seconds, 12
        // spent on the turn and 3 on the details leave 15 for the answer.
        double end = Clock.RealTime + Request.PATIENCE;
        while (currentRequests.Contains(url) && Clock.RealTime < end) yield return Wait.NextFrame;
        // The loop also ends when the time is over, so the list has to be asked again.
        bool isFree = !currentRequests.Contains(url);
        if (isFree)
        {
            // Listed before the second wait, so that later calls to this address queue behind this
            // one. No yield lies between the check and this line.
            currentRequests.Add(url);
            while (addAuthParams && !IsKnown && Clock.RealTime < end) yield return Wait.NextFrame;
        }
        // Only a routine that got its turn has listed the address. One that did not must leave the
        // entry alone, since it belongs to the request still running.
        if (!isFree || addAuthParams && !IsKnown)
        {
            KamoLogger.LogWarning($"Nothing was asked of {url}: the time was over before its turn came");
            if (isFree) currentRequests.Remove(url);
            callback?.Invoke(default);
            yield break;
        }
        // Added only now, so that the account fields show the state at sending and not at the
        // call.
        if (addAuthParams) AddAuthenticationParams(form);
        Request.Post<T>(url, form, answer =>
        {
            currentRequests.Remove(url); // whoever hears the answer may ask again at once
            callback?.Invoke(answer);
        }, (float)(end - Clock.RealTime));
    }

    private static bool IsKnown => !string.IsNullOrEmpty(AppConfig.info?.country) && !string.IsNullOrEmpty(Authentication.DeviceID);

    /// <summary>
    /// Call it only once IsKnown holds: the country is read without a null check.
    /// </summary>
    private static void AddAuthenticationParams(WebForm form)
    {
        Authentication.Providers provider = Authentication.GetCurrentAuthProvider();
        form.AddField("device_id_singular", Authentication.DeviceID);
        form.AddField("deviceId", Authentication.DeviceID);
        // Sent as the provider's number, while the debug text below carries its name.
        form.AddField("auth_provider", provider.ToString("D"));
        form.AddField("country", AppConfig.info!.country);
        form.AddField("platform", AppConfig.platform_name);
        form.TryAddField("publicKey", AppConfig.settings?.app_key, printError: true);
        form.TryAddField("pseudoId", AuthenticationData.pseudo_id);
        form.AddField("debug", $"{AuthenticationData.signed_in};{AuthenticationData.pseudo_id};{provider};{KamoKidsSubscriptionPackageVersions.GetPackageVersion()};{AppConfig.app_id};{Device.AppVersion}");
        if (DebugConsole.console_open) form.AddField("print_logs", true);
    }
}
