/*
 * Ties the browser's single subview to a rectangle of the game's interface. Enabling claims the
 * view, shows it at the rectangle's margins and subscribes to messages from pages; each late frame
 * follows the rectangle, and disabling gives all of it back. The claim lies in a static state
 * shared by the instances, while SetLink and SetHtml load content without needing an instance.
 */
namespace KamoKIDS.IABrowser;

/// <summary>A place on a canvas where the browser's view is shown. There is one view, so one such place at a time.</summary>
public sealed class UIWebView : Component
{
    private sealed class State
    {
        public UIWebView? CurrentInstance;
    }

    private static readonly PerRun<State> state = new();

    private (int Top, int Bottom, int Left, int Right) margins;

    /// <summary>The page has something to tell.</summary>
    public event Action<string>? OnJsValueReceived;

    public static void SetLink(string _url) => KamoInAppBrowser.instance.OpenSubviewUrl(_url);
    public static void SetHtml(string html) => KamoInAppBrowser.instance.OpenSubviewHtml(html);

    public override void OnEnabled()
    {
        // The claim is made only after this check, so a refused instance never becomes
        // CurrentInstance and the view stays with the first.
        if (state.Value.CurrentInstance.IsAlive)
        {
            KamoLogger.LogWarning("Only one instance can be active at the time. Disabling latest...");
            Object.Active = false;
            return;
        }
        state.Value.CurrentInstance = this;
        margins = Margins;
        KamoInAppBrowser.instance.Show(margins.Top, margins.Bottom, margins.Left, margins.Right);
        KamoInAppBrowser.instance.BrowserJSCallbackEvent += Tell;
    }

    public override void OnLateFrame()
    {
        // Both sides are whole pixels, so movement within a pixel causes no call to the library.
        if (margins == Margins) return;
        margins = Margins;
        KamoInAppBrowser.instance.Resize(margins.Top, margins.Bottom, margins.Left, margins.Right);
    }

    public override void OnDisabled()
    {
        // A refused instance has neither shown the view nor subscribed; without this line,
        // disabling it would hide the view of the one that holds the claim.
        if (!ReferenceEquals(state.Value.CurrentInstance, this)) return;
        KamoInAppBrowser.instance.BrowserJSCallbackEvent -= Tell;
        KamoInAppBrowser.instance.Hide();
        state.Value.CurrentInstance = null;
    }

    private void Tell(string text) => OnJsValueReceived?.Invoke(text);

    /// <summary>Whole pixels from the edges of the screen.</summary>
    private (int Top, int Bottom, int Left, int Right) Margins
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            ((RectTransform)Transform).GetWorldCorners(corners);
            (Vector3 lowerLeft, Vector3 upperRight) = (corners[0], corners[2]);
            // World corners count from the lower left, margins from each edge. On a 1920 by 1080
            // screen, corners (100, 200) and (1500, 980) give top 100, bottom 200, left 100, right
            // 420.
            return ((int)(Screen.Height - upperRight.Y), (int)lowerLeft.Y, (int)lowerLeft.X, (int)(Screen.Width - upperRight.X));
        }
    }
}
