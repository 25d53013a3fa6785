namespace KamoKIDS.IABrowser;

/// <summary>What a page may do.</summary>
/// <param name="navigation_enabled">Links lead on to other pages.</param>
/// <param name="input_html_tags_enabled">Forms can be filled in.</param>
public readonly record struct DisplayOptions(bool navigation_enabled, bool input_html_tags_enabled)
{
    public static DisplayOptions GetDefaultOptions() => new(AppConfig.settings?.allow_webview_navigation ?? false, false);
}

/// <summary>A browser inside the game's window: one full page, and one view that the game places itself.</summary>
public interface IKamoInAppBrowser
{
    void OpenURL(string _url, DisplayOptions _options);
    void OpenLocalFile(string _path, DisplayOptions _options);
    void LoadHTML(string _html, DisplayOptions _options);
    void CloseBrowser();
    void ExecuteJS(string _js_command);
    void ClearCache();
    void SetDisplayOptions(DisplayOptions _options);
    bool IsInAppBrowserOpened();
    /// <summary>Margins are pixels from the edges of the screen.</summary>
    void ShowSubview(int _top, int _bottom, int _left, int _right);
    void OpenSubviewUrl(string _url);
    void OpenSubviewHtml(string _html);
    void ResizeSubview(int _top, int _bottom, int _left, int _right);
    void HideSubView(bool _clearCache);
}

/// <summary>Hears from the browser, on whatever thread it uses.</summary>
public interface IKamoInAppBrowserListener
{
    void OnBrowserJSCallback(string callback);
    void OnBrowserFinishedLoading(string _url);
    void OnBrowserStartedLoading(string _url);
    void OnBrowserHttpResponse(string _url, string _status_code);
    void OnBrowserFinishedLoadingWithError(string _url, string _error);
    void OnBrowserClosed();
}
