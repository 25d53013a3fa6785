/*
 * Takes the calls of IKamoInAppBrowser and does nothing with them, so that KamoInAppBrowser can
 * forward to its browser without asking whether a library was found. It is given no listener and
 * so raises no events, and IsInAppBrowserOpened stays false even after OpenURL.
 */
namespace KamoKIDS.IABrowser;

/// <summary>Where there is no browser library: no page ever opens.</summary>
public sealed class KamoInAppBrowserDummy : IKamoInAppBrowser
{
    public void OpenURL(string _url, DisplayOptions _options) { }
    public void OpenLocalFile(string _path, DisplayOptions _options) { }
    public void LoadHTML(string _html, DisplayOptions _options) { }
    public void CloseBrowser() { }
    public void ExecuteJS(string _js_command) { }
    public void ClearCache() { }
    public void SetDisplayOptions(DisplayOptions _options) { }
    public bool IsInAppBrowserOpened() => false;
    public void ShowSubview(int _top, int _bottom, int _left, int _right) { }
    public void OpenSubviewUrl(string _url) { }
    public void OpenSubviewHtml(string _html) { }
    public void ResizeSubview(int _top, int _bottom, int _left, int _right) { }
    public void HideSubView(bool _clearCache) { }
}
