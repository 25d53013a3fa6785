using System.Net;

namespace KamoKIDS.IABrowser;

/// <summary>Shows one page after another: what there is to read on it, and pictures. It is no full browser: nothing on a page runs or can be filled in.</summary>
[StepOrder(-800)]
public sealed class PageReader : Component
{
    /// <summary>A link that begins so tells the game the rest of it.</summary>
    internal const string MESSAGE = "message:";
    /// <summary>Where the pages lie that came with the game.</summary>
    internal const string ASSETS = "file:///android_asset/";
    private const string BLANK = "about:blank", FAILED_PAGE = "browser/Failed.html";
    private const float PATIENCE = 20; // seconds
    /// <summary>Between frame and window, at both sides together.</summary>
    private const float MARGIN = 40;
    /// <summary>Units that the window always has across: on less a line would have room for three words.</summary>
    private const float NARROWEST = 1000;
    private const int LARGEST_PICTURE = 4096;
    /// <summary>Of all pictures of a page together.</summary>
    private const int MOST_BYTES = 20 * 1024 * 1024;
    /// <summary>Pixels that all pictures of a page may have together.</summary>
    private const int MOST_PIXELS = 16 * 1024 * 1024;

    private readonly List<SceneObject> shown = [];
    private Action<string, string[]> tell = static (_, _) => { };
    private IReadOnlyList<string> links = [];
    private int visit, pixels;
    private string address = "";
    private Vector2 frameSize;

    public ScrollView scroll = null!;
    /// <summary>The column of all that can be read.</summary>
    public RectTransform column = null!;
    /// <summary>Turns while a page is on its way.</summary>
    public SceneObject waiting = null!;
    public Template heading = null!, subheading = null!, text = null!, item = null!, picture = null!, button = null!;
    /// <summary>Only a full page has a title and a way out.</summary>
    public Label? title;
    public Button? outside;
    /// <summary>What surrounds a full page, and the ribbon on it. In an upright window they are as narrow as that.</summary>
    public RectTransform? frame, ribbon;
    /// <summary>A full page is closed with the back key too.</summary>
    public bool isClosable;

    internal DisplayOptions Options { get; set; }

    internal static PageReader Create(string template, DisplayOptions options, Action<string, string[]> tell)
    {
        SceneObject made = Assets.Load<Template>(template)!.Copy();
        made.SurviveScenes();
        PageReader reader = made.GetComponent<PageReader>()!;
        (reader.Options, reader.tell) = (options, tell);
        return reader;
    }

    /// <summary>Takes the place so many pixels from the edges of the screen.</summary>
    internal void Place(int top, int bottom, int left, int right)
    {
        float unit = 1 / GetComponent<Canvas>()!.Scale;
        scroll.RectTransform.Fill(left * unit, bottom * unit, right * unit, top * unit);
    }

    /// <summary>Goes to a page of the web, or to one that came with the game.</summary>
    internal async void Visit(string target)
    {
        int mine = Begin(target);
        tell("onBrowserStartedLoading", [target]);
        if (target.StartsWith(ASSETS, StringComparison.Ordinal))
        {
            if (await Show(ReadBuiltIn(target[ASSETS.Length..]), mine)) tell("onBrowserFinishedLoading", [target]);
            return;
        }
        double begun = Clock.RealTime;
        WebCall call = await WebCall.Get(target, PATIENCE).Send();
        if (mine != visit) return;
        if (call.Result == WebResult.ConnectionError)
        {
            string error = !Device.IsOnline ? "net::ERR_INTERNET_DISCONNECTED" : Clock.RealTime - begun >= PATIENCE ? "net::ERR_CONNECTION_TIMED_OUT" : "net::ERR_CONNECTION_ABORTED";
            if (await ShowFailure(mine)) tell("onBrowserFinishedLoadingWithError", [target, error]);
            return;
        }
        tell("onBrowserHttpResponse", [target, call.Status.ToString(System.Globalization.CultureInfo.InvariantCulture)]);
        bool isShown = await Show(call.Text, mine);
        if (isShown && shown.Count == 0 && call.Result != WebResult.Success) isShown = await ShowFailure(mine);
        if (isShown) tell("onBrowserFinishedLoading", [target]);
    }

    /// <summary>The page did not come, or has nothing to say for itself. It can be tried again, wherever its links may lead.</summary>
    private Task<bool> ShowFailure(int mine) => Show(ReadBuiltIn($"{FAILED_PAGE}?address={Uri.EscapeDataString(address)}"), mine, hasLinks: true);

    internal async void ShowHtml(string html)
    {
        int mine = Begin(BLANK);
        if (await Show(html, mine)) tell("onBrowserFinishedLoading", [BLANK]);
    }

    public void Close()
    {
        if (IsDestroyed) return;
        visit++;
        Object.DestroyNow();
        tell("onBrowserClosed", []);
    }

    public void OpenOutside() => Device.OpenOutside(address);

    internal void Follow(string link)
    {
        if (!int.TryParse(link, out int number) || number >= links.Count) return;
        if (links[number].StartsWith(MESSAGE, StringComparison.Ordinal)) tell("onBrowserJSCallback", [Uri.UnescapeDataString(links[number][MESSAGE.Length..])]);
        else if (Options.navigation_enabled || links[number] == address) Visit(links[number]);
    }

    public override void OnCreated()
    {
        frameSize = frame.OrNone?.SizeDelta ?? default;
        FitFrame();
    }

    public override void OnEnabled() => Screen.Resized += FitFrame;
    public override void OnDisabled() => Screen.Resized -= FitFrame;

    private void FitFrame()
    {
        if (!frame.IsAlive || !ribbon.IsAlive) return;
        Canvas canvas = GetComponent<Canvas>()!;
        canvas.SmallestSize = new Vector2(NARROWEST, canvas.referenceSize.Y);
        float width = MathF.Min(frameSize.X, Screen.Width / canvas.Scale - MARGIN);
        frame.SizeDelta = new Vector2(width, frameSize.Y + Screen.Height / canvas.Scale - canvas.referenceSize.Y);
        ribbon.LocalScale = new Vector3(MathF.Min(1, width / ribbon.SizeDelta.X));
    }

    public override void OnFrame()
    {
        if (waiting.Active) waiting.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -(float)Clock.RealTime * 3);
        if (isClosable && Touches.TakeBack()) Close();
    }

    private int Begin(string target)
    {
        address = target;
        if (outside.IsAlive) outside.Object.Active = target.StartsWith("http", StringComparison.Ordinal);
        foreach (SceneObject old in shown) old.DestroyNow(); // it may say that the page cannot be shown
        shown.Clear();
        if (title.IsAlive) title.Text = "";
        waiting.Active = true;
        return ++visit;
    }

    /// <summary>A page of the game's own. Where it says {name}, the value behind the question mark with that name comes in.</summary>
    private static string ReadBuiltIn(string path)
    {
        string[] parts = path.Split('?', 2);
        string html = Assets.Load<TextAsset>("core/" + parts[0]).OrNone?.Text ?? "";
        foreach (string value in parts.ElementAtOrDefault(1)?.Split('&') ?? [])
            if (value.Split('=', 2) is [var name, var given]) html = html.Replace($"{{{name}}}", WebUtility.HtmlEncode(Uri.UnescapeDataString(given)));
        return html;
    }

    /// <summary>False when the reader went elsewhere or was closed meanwhile.</summary>
    private async Task<bool> Show(string html, int mine, bool hasLinks = false)
    {
        (string from, bool hasNavigation) = (address, hasLinks || Options.navigation_enabled);
        PageText page = await MainThread.RunBeside(() => PageText.Read(html, from, hasNavigation));
        if (mine != visit) return false;
        waiting.Active = false;
        links = page.Links;
        if (title.IsAlive) title.Text = page.Title;
        pixels = 0;
        WebAllowance allowance = new(MOST_BYTES);
        foreach (PageBlock block in page.Blocks)
        {
            Template kind = block.Kind switch
            {
                PageBlockKind.Heading => heading,
                PageBlockKind.Subheading => subheading,
                PageBlockKind.Item => item,
                PageBlockKind.Picture => picture,
                PageBlockKind.Button => button,
                _ => text,
            };
            PagePart part = kind.Copy(column).GetComponent<PagePart>()!;
            shown.Add(part.Object);
            if (block.Kind == PageBlockKind.Picture) Fetch(block.Text, part, allowance, mine);
            else part.Write(this, block);
        }
        scroll.NormalizedPosition = new Vector2(0, 1);
        return true;
    }

    private async void Fetch(string from, PagePart part, WebAllowance allowance, int mine)
    {
        WebCall call = await WebCall.Get(from, PATIENCE).Within(allowance).Send();
        if (mine != visit || call.Result != WebResult.Success) return;
        try
        {
            Texture picture = Texture.Of(call.Bytes, LARGEST_PICTURE);
            if ((pixels += picture.Width * picture.Height) <= MOST_PIXELS) part.Show(picture);
            else picture.Release();
        }
        catch (InvalidDataException exception) { KamoLogger.LogWarning($"A picture of a page cannot be shown: {exception.Message}"); }
    }
}
