namespace KamoKIDS.IABrowser;

/// <summary>The game's way to pages inside its window. Its events come on the main thread, in the order in which things happened.</summary>
public sealed class KamoInAppBrowser : IKamoInAppBrowserListener
{
    private sealed class State
    {
        public KamoInAppBrowser? Instance;
    }

    private static readonly PerRun<State> state = new();

    private readonly IKamoInAppBrowser browser;

    private KamoInAppBrowser() => browser = KamoInAppBrowserAndroid.Connect(this) is { } found ? found : new KamoInAppBrowserDummy();

    /// <summary>Made at first use, on the main thread.</summary>
    public static KamoInAppBrowser instance => state.Value.Instance ??= new KamoInAppBrowser();

    public event Action? BrowserClosedEvent;
    public event Action<string>? BrowserStartedLoadingEvent, BrowserFinishedLoadingEvent;
    /// <summary>With the address and the error's name.</summary>
    public event Action<string, string>? BrowserFinishedLoadingWithErrorEvent;
    /// <summary>With the address and the service's answer in numbers.</summary>
    public event Action<string, string>? BrowserHttpResponseEvent;
    /// <summary>A page has something to tell the game.</summary>
    public event Action<string>? BrowserJSCallbackEvent;

    public void OpenURL(string _url, DisplayOptions? _options = null) => browser.OpenURL(_url, _options ?? DisplayOptions.GetDefaultOptions());
    /// <summary>Opens a page that came with the game.</summary>
    public void OpenLocalFile(string file_name, DisplayOptions? _options = null) => browser.OpenLocalFile(file_name, _options ?? DisplayOptions.GetDefaultOptions());
    public void LoadHTML(string html, DisplayOptions? _options = null) => browser.LoadHTML(html, _options ?? DisplayOptions.GetDefaultOptions());
    public void CloseBrowser() => browser.CloseBrowser();
    public void ExecuteJS(string js_command) => browser.ExecuteJS(js_command);
    public void ClearCache() => browser.ClearCache();
    public void SetDisplayOptions(DisplayOptions _options) => browser.SetDisplayOptions(_options);
    public bool IsInAppBrowserOpened() => browser.IsInAppBrowserOpened();

    /// <summary>Shows the view that the game places, so many pixels from the edges of the screen.</summary>
    public void Show(int _top, int _bottom, int _left, int _right) => browser.ShowSubview(_top, _bottom, _left, _right);
    public void Resize(int _top, int _bottom, int _left, int _right) => browser.ResizeSubview(_top, _bottom, _left, _right);
    public void Hide() => browser.HideSubView(false);
    public void OpenSubviewHtml(string html) => browser.OpenSubviewHtml(html);

    public void OpenSubviewUrl(string _url)
    {
        KamoLogger.Log(_url);
        browser.OpenSubviewUrl(_url);
    }

    void IKamoInAppBrowserListener.OnBrowserJSCallback(string callback) => MainThread.Post(() => BrowserJSCallbackEvent?.Invoke(callback));
    void IKamoInAppBrowserListener.OnBrowserFinishedLoading(string _url) => MainThread.Post(() => BrowserFinishedLoadingEvent?.Invoke(_url));
    void IKamoInAppBrowserListener.OnBrowserStartedLoading(string _url) => MainThread.Post(() => BrowserStartedLoadingEvent?.Invoke(_url));
    void IKamoInAppBrowserListener.OnBrowserHttpResponse(string _url, string _status_code) => MainThread.Post(() => BrowserHttpResponseEvent?.Invoke(_url, _status_code));
    void IKamoInAppBrowserListener.OnBrowserFinishedLoadingWithError(string _url, string _error) => MainThread.Post(() => BrowserFinishedLoadingWithErrorEvent?.Invoke(_url, _error));
    void IKamoInAppBrowserListener.OnBrowserClosed() => MainThread.Post(() => BrowserClosedEvent?.Invoke());
}
