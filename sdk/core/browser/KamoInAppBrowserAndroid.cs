/*
 * Passes the game's calls to the browser library as method names with arguments, and brings the
 * library's events back the same way. Connect looks for the library and gives null without it,
 * upon which KamoInAppBrowser takes the dummy instead. The constructor hands the library a proxy,
 * whose handlers turn named events into calls of the listener. Nothing about pages is remembered
 * here, so the question whether one is open goes to the library too.
 */
using KamoKIDS.Tools;

namespace KamoKIDS.IABrowser;

/// <summary>Speaks with the browser library by the names of its methods.</summary>
public sealed class KamoInAppBrowserAndroid : IKamoInAppBrowser
{
    public const string ANDROID_BRIDGE_CLASS = "com.kamokids.inappbrowser.gamehost.GamehostBridge";
    /// <summary>
    /// Has to match PageReader.ASSETS letter for letter: by this beginning the reader tells a page
    /// of the game's own from one that it must request from the web.
    /// </summary>
    private const string ASSETS = "file:///android_asset/";

    private readonly NativeClass bridge_class;

    private KamoInAppBrowserAndroid(NativeClass bridge_class, IKamoInAppBrowserListener listener)
    {
        this.bridge_class = bridge_class;
        // Done while constructing, so that the listener is in place before a caller can open a
        // page and miss its first events.
        bridge_class.Call("setDelegate", new KamoInAppBrowserListenerProxy(listener));
    }

    /// <summary>None where the library is missing.</summary>
    public static KamoInAppBrowserAndroid? Connect(IKamoInAppBrowserListener listener) =>
        NativeClasses.Find(ANDROID_BRIDGE_CLASS) is { } library ? new KamoInAppBrowserAndroid(library, listener) : null;

    public void OpenURL(string _url, DisplayOptions _options) => bridge_class.Call("openURL", _url, _options);
    /// <summary>
    /// The library has no call of its own for local files. The path is relative and begins without
    /// a slash, since ASSETS ends with one; a query behind a question mark goes along unchanged.
    /// </summary>
    public void OpenLocalFile(string _path, DisplayOptions _options) => bridge_class.Call("openURL", ASSETS + _path, _options);
    public void LoadHTML(string _html, DisplayOptions _options) => bridge_class.Call("loadHTML", _html, _options);
    public void CloseBrowser() => bridge_class.Call("closeBrowser");
    public void ExecuteJS(string _js_command) => bridge_class.Call("executeJS", _js_command);
    public void ClearCache() => bridge_class.Call("clearCache");
    public void SetDisplayOptions(DisplayOptions _options) => bridge_class.Call("setDisplayOptions", _options);
    public bool IsInAppBrowserOpened() => bridge_class.Call<bool>("isInAppBrowserOpened");
    public void ShowSubview(int _top, int _bottom, int _left, int _right) => bridge_class.Call("showSubview", _top, _bottom, _left, _right);
    public void OpenSubviewUrl(string _url) => bridge_class.Call("loadSubviewUrl", _url);
    public void OpenSubviewHtml(string _html) => bridge_class.Call("loadSubviewHtml", _html);
    public void ResizeSubview(int _top, int _bottom, int _left, int _right) => bridge_class.Call("resizeSubview", _top, _bottom, _left, _right);
    public void HideSubView(bool _clearCache) => bridge_class.Call("hideSubview", _clearCache);

    /// <summary>What the library calls, by the names of its own methods.</summary>
    private sealed class KamoInAppBrowserListenerProxy : NativeClass
    {
        public KamoInAppBrowserListenerProxy(IKamoInAppBrowserListener listener)
        {
            Add("onBrowserJSCallback", texts => listener.OnBrowserJSCallback((string)texts[0]!));
            Add("onBrowserFinishedLoading", texts => listener.OnBrowserFinishedLoading((string)texts[0]!));
            Add("onBrowserStartedLoading", texts => listener.OnBrowserStartedLoading((string)texts[0]!));
            // The address comes first and the status second, both as strings. A sender that
            // changes their order swaps them unnoticed; one that sends fewer makes the index fail.
            Add("onBrowserHttpResponse", texts => listener.OnBrowserHttpResponse((string)texts[0]!, (string)texts[1]!));
            Add("onBrowserFinishedLoadingWithError", texts => listener.OnBrowserFinishedLoadingWithError((string)texts[0]!, (string)texts[1]!));
            Add("onBrowserClosed", _ => listener.OnBrowserClosed());
        }
    }
}
