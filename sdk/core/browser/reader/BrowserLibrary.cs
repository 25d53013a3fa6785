/*
 * Answers the method names that KamoInAppBrowserAndroid calls, using two PageReaders: a full page,
 * made anew after it was closed, and a subview that is only hidden and shown again. Both report
 * through Tell, which queues each event for the delegate.
 */
using KamoKIDS.Tools;
using KamoKIDS.Utils;

namespace KamoKIDS.IABrowser;

/// <summary>
/// The browser library on a desktop: simple pages inside the game's window. It speaks from a thread of its own and tells what
/// happened in order.
/// </summary>
internal sealed class BrowserLibrary : NativeClass
{
    private const string PAGE = "core/browser/Page", SUBVIEW = "core/browser/Subview";

    private readonly BackgroundQueue thread = new();
    private NativeClass? listener;
    private PageReader? page, subview;

    public BrowserLibrary()
    {
        Add("setDelegate", arguments => listener = (NativeClass?)arguments[0]);
        // Open sets the options before Visit starts, because the reader consults them when it
        // decides which links to show.
        Add("openURL", arguments => Open((DisplayOptions)arguments[1]!).Visit((string)arguments[0]!));
        Add("loadHTML", arguments => Open((DisplayOptions)arguments[1]!).ShowHtml((string)arguments[0]!));
        Add("closeBrowser", _ => page.OrNone?.Close());
        Add("executeJS", static arguments => EventLog.Write("script", ("text", arguments[0]))); // pages here run no scripts
        Add("clearCache", static _ => { });
        Add("setDisplayOptions", arguments =>
        {
            if (page.IsAlive) page.Options = (DisplayOptions)arguments[0]!;
        });
        // Only the full page counts; a visible subview leaves this false.
        Add("isInAppBrowserOpened", _ => page.IsAlive);

        Add("showSubview", arguments =>
        {
            Subview.Object.Active = true;
            Subview.Place((int)arguments[0]!, (int)arguments[1]!, (int)arguments[2]!, (int)arguments[3]!);
        });
        Add("resizeSubview", arguments => Subview.Place((int)arguments[0]!, (int)arguments[1]!, (int)arguments[2]!, (int)arguments[3]!));
        Add("loadSubviewUrl", arguments => Subview.Visit((string)arguments[0]!));
        Add("loadSubviewHtml", arguments => Subview.ShowHtml((string)arguments[0]!));
        Add("hideSubview", _ =>
        {
            // Keeps the reader and its page for the next showSubview, and makes none just to hide
            // it. The argument about the cache is not used.
            if (subview.IsAlive) subview.Object.Active = false;
        });
    }

    /// <summary>
    /// Made by whichever call needs it first, so content may be loaded before the view is placed.
    /// </summary>
    private PageReader Subview => subview.OrNone ?? (subview = PageReader.Create(SUBVIEW, new DisplayOptions(true, false), Tell));

    /// <summary>The one full page; another takes its place in it.</summary>
    private PageReader Open(DisplayOptions options)
    {
        // A closed page is destroyed but still referenced, hence the test for being alive rather
        // than for null.
        if (!page.IsAlive) page = PageReader.Create(PAGE, options, Tell);
        page.Options = options;
        return page;
    }

    /// <summary>
    /// The listener is looked up when the queued call runs, not when the event happens. Events do
    /// not say which of the two readers sent them.
    /// </summary>
    private void Tell(string what, string[] texts) => thread.Add(() => listener?.Call(what, texts));
}
