using KamoKIDS.IABrowser;

namespace KamoKIDS;

/// <summary>Opens one page for parents at a time. Without a connection a page that came with the game says so and offers to try again.</summary>
public static class UrlOpener
{
    private const string NO_WIFI_PAGE = "PrivacyPolicy/PrivacyPolicyNoWifi.html";

    private static readonly string[] lostConnections =
        ["net::ERR_INTERNET_DISCONNECTED", "net::ERR_NAME_NOT_RESOLVED", "net::ERR_CONNECTION_TIMED_OUT", "net::ERR_CONNECTION_ABORTED"];
    private static readonly DisplayOptions options_navigation_enabled = new(true, false), options_navigation_disabled = new(false, false);

    private sealed class State
    {
        public bool IsShowing;
        public Uri? Wanted;
    }

    private static readonly PerRun<State> current = new();

    /// <summary>A page that it opened is showing: others are refused until it is closed.</summary>
    public static bool state => current.Value.IsShowing;

    /// <param name="_builtInPage">Came with the game and says the same: for a game without connection, or without such a service.</param>
    public static void Show(string _url, string? _builtInPage = null)
    {
        if (state) return;
        current.Value.IsShowing = true;
        bool isOfWeb = Uri.TryCreate(_url, UriKind.Absolute, out current.Value.Wanted);
        KamoInAppBrowser browser = KamoInAppBrowser.instance;
        StopListening(browser);
        browser.BrowserStartedLoadingEvent += OnBrowserStartedLoading;
        browser.BrowserFinishedLoadingWithErrorEvent += OnBrowserFinishedLoadingWithError;
        browser.BrowserFinishedLoadingEvent += OnBrowserFinishedLoading;
        browser.BrowserClosedEvent += OnBrowserClosed;
        if (_builtInPage is not null && (!Device.IsOnline || !isOfWeb)) browser.OpenLocalFile(_builtInPage, options_navigation_enabled);
        else if (Device.IsOnline) browser.OpenURL(_url);
        else browser.OpenLocalFile(GetNoWifiUrl(_url), options_navigation_enabled);
    }

    /// <param name="redirectUrl">The page that was wanted.</param>
    public static string GetNoWifiUrl(string redirectUrl) => $"{NO_WIFI_PAGE}?redirectUrl={Uri.EscapeDataString(redirectUrl)}";

    /// <summary>The page did not come because there is no way to it.</summary>
    public static bool IsLostConnection(string error) => lostConnections.Contains(error);

    /// <summary>A page of the game's own may lead to the wanted one. That shows only such links as will work on it.</summary>
    private static void OnBrowserStartedLoading(string url)
    {
        if (IsWanted(url)) KamoInAppBrowser.instance.SetDisplayOptions(AppConfig.settings?.allow_webview_navigation == true ? options_navigation_enabled : options_navigation_disabled);
    }

    private static void OnBrowserFinishedLoading(string url)
    {
        KamoLogger.Log("~~~~~~~~~~~~~~~~~~~~~~~OnBrowserFinishedLoading");
        if (!IsWanted(url)) return;
        KamoInAppBrowser browser = KamoInAppBrowser.instance;
        browser.BrowserStartedLoadingEvent -= OnBrowserStartedLoading;
        browser.BrowserFinishedLoadingWithErrorEvent -= OnBrowserFinishedLoadingWithError;
        browser.BrowserFinishedLoadingEvent -= OnBrowserFinishedLoading;
    }

    /// <summary>The browser tells of the game's own pages too, and of those in the view that the game places.</summary>
    private static bool IsWanted(string url) => Uri.TryCreate(url, UriKind.Absolute, out Uri? address) && address == current.Value.Wanted;

    private static void OnBrowserFinishedLoadingWithError(string url, string error)
    {
        KamoLogger.Log("~~~~~~~~~~~~~~~~~~~~~~~OnBrowserFinishedLoadingWithError");
        if (!IsLostConnection(error) || !IsWanted(url)) return;
        KamoLogger.Log($"URL: {url}\n{error}");
        // It takes the place of the failed page. Closing that first would make the browser count as closed.
        KamoInAppBrowser.instance.OpenLocalFile(GetNoWifiUrl(url), options_navigation_enabled);
    }

    private static void OnBrowserClosed()
    {
        KamoLogger.Log("~~~~~~~~~~~~~~~~~~~~~~~OnBrowserClosed");
        StopListening(KamoInAppBrowser.instance);
        current.Value.IsShowing = false;
    }

    private static void StopListening(KamoInAppBrowser browser)
    {
        browser.BrowserStartedLoadingEvent -= OnBrowserStartedLoading;
        browser.BrowserFinishedLoadingWithErrorEvent -= OnBrowserFinishedLoadingWithError;
        browser.BrowserFinishedLoadingEvent -= OnBrowserFinishedLoading;
        browser.BrowserClosedEvent -= OnBrowserClosed;
    }
}

/// <summary>Leaves the game for an address outside.</summary>
public static class KamoURLHandler
{
    /// <summary>Opens a shop's or another page in the system's browser; anything else that an address could start is refused.</summary>
    public static void OpenAppStore(string _url) => Device.OpenOutside(_url);
}
