using System.Text;
using AngleSharp.Dom;
using AngleSharp.Html.Parser;

namespace KamoKIDS.IABrowser;

internal enum PageBlockKind { Heading, Subheading, Text, Item, Picture, Button }

/// <summary>A piece of a page that stands alone in its lines.</summary>
/// <param name="Text">As a label reads it; the address of a picture.</param>
/// <param name="Mark">What stands before the item of a list; the number of the link behind a button.</param>
internal sealed record PageBlock(PageBlockKind Kind, string Text, string Mark = "");

/// <summary>
/// What there is to read on a page of the web: titles, words, lists, pictures and links. Everything else that such a page can hold,
/// programs above all, is left out.
/// </summary>
internal sealed class PageText
{
    /// <summary>Pages from outside may be built to be too much.</summary>
    private const int MOST_BLOCKS = 400, LONGEST_BLOCK = 4000, DEEPEST = 150;

    private readonly Uri? address;
    private readonly bool hasNavigation;
    private readonly List<PageBlock> blocks = [];
    private readonly List<string> links = [];
    private readonly StringBuilder line = new();
    /// <summary>Tags that are open now, with what closes them: a new block begins with them again.</summary>
    private readonly List<(string Open, string Close)> open = [];
    private bool hasWords, endsWithSpace;
    /// <summary>Stands before the next block alone.</summary>
    private string mark = "";

    private PageText(Uri? address, bool hasNavigation) => (this.address, this.hasNavigation) = (address, hasNavigation);

    public string Title { get; private set; } = "";
    public IReadOnlyList<PageBlock> Blocks => blocks;
    /// <summary>Where the links in its texts lead, by their numbers there.</summary>
    public IReadOnlyList<string> Links => links;

    /// <param name="hasNavigation">Links to other pages are shown as such.</param>
    public static PageText Read(string html, string address, bool hasNavigation)
    {
        PageText page = new(Uri.TryCreate(address, UriKind.Absolute, out Uri? known) ? known : null, hasNavigation);
        using IDocument document = new HtmlParser().ParseDocument(html);
        page.Title = (document.Title ?? "").Trim();
        if (document.Body is { } body) page.ReadAll(body, PageBlockKind.Text, 0);
        page.EndBlock(PageBlockKind.Text);
        return page;
    }

    private void ReadAll(INode parent, PageBlockKind kind, int depth)
    {
        if (depth > DEEPEST) return;
        int number = 0;
        foreach (INode node in parent.ChildNodes)
        {
            if (blocks.Count >= MOST_BLOCKS) return;
            if (node is IText words) Add(words.Data);
            if (node is not IElement element) continue;
            switch (element.LocalName)
            {
                case "script" or "style" or "template" or "noscript" or "head" or "iframe" or "object" or "svg" or "math" or "form" or "select" or "textarea" or "button":
                    break;
                case "br":
                    line.Append('\n');
                    endsWithSpace = true;
                    break;
                case "img":
                    EndBlock(kind);
                    if (Resolve(element.GetAttribute("src")) is { } picture) blocks.Add(new PageBlock(PageBlockKind.Picture, picture));
                    break;
                case "a" when element.GetAttribute("href") is { } message && message.StartsWith(PageReader.MESSAGE, StringComparison.Ordinal):
                    EndBlock(kind);
                    links.Add(message);
                    Add(element.TextContent);
                    if (hasWords) blocks.Add(new PageBlock(PageBlockKind.Button, line.ToString().Trim(), $"{links.Count - 1}"));
                    BeginBlock();
                    break;
                case "a" when element.GetAttribute("href") is { } target && hasNavigation && Resolve(target) is { } link:
                    links.Add(link);
                    Within($"<link={links.Count - 1}><color=#8A3FD0>", "</color></link>", element, kind, depth);
                    break;
                case "b" or "strong":
                    Within("<b>", "</b>", element, kind, depth);
                    break;
                case "h1" or "h2":
                    Alone(element, PageBlockKind.Heading);
                    break;
                case "h3" or "h4" or "h5" or "h6" or "dt" or "th":
                    Alone(element, PageBlockKind.Subheading);
                    break;
                case "li":
                    EndBlock(kind);
                    mark = parent is IElement { LocalName: "ol" } ? $"{++number}." : "•";
                    Alone(element, PageBlockKind.Item);
                    break;
                case "a" or "span" or "i" or "em" or "u" or "small" or "font" or "code" or "sub" or "sup" or "label" or "abbr" or "mark" or "q" or "s" or "time" or "cite":
                    ReadAll(element, kind, depth + 1);
                    break;
                default:
                    Alone(element, kind);
                    break;
            }
        }

        void Alone(IElement element, PageBlockKind own)
        {
            EndBlock(kind);
            ReadAll(element, own, depth + 1);
            EndBlock(own);
        }
    }

    private void Within(string opening, string closing, IElement element, PageBlockKind kind, int depth)
    {
        open.Add((opening, closing));
        line.Append(opening);
        ReadAll(element, kind, depth + 1);
        line.Append(closing);
        open.RemoveAt(open.Count - 1);
        if (!hasWords) BeginBlock();
    }

    private void Add(string words)
    {
        foreach (char sign in words)
        {
            if (line.Length > LONGEST_BLOCK) return;
            if (char.IsWhiteSpace(sign) || char.IsControl(sign))
            {
                if (hasWords && !endsWithSpace) line.Append(' ');
                endsWithSpace = true;
                continue;
            }
            line.Append(sign);
            if (sign == '<') line.Append('\u200B'); // no tag of the label's
            hasWords = true;
            endsWithSpace = false;
        }
    }

    private void EndBlock(PageBlockKind kind)
    {
        if (hasWords)
        {
            for (int i = open.Count - 1; i >= 0; i--) line.Append(open[i].Close);
            blocks.Add(new PageBlock(kind, line.ToString().Trim(), mark));
            mark = "";
        }
        BeginBlock();
    }

    private void BeginBlock()
    {
        line.Clear();
        foreach ((string opening, _) in open) line.Append(opening);
        hasWords = endsWithSpace = false;
    }

    /// <summary>Only pages and pictures of the web. A page that came with the game may lead to others of its kind.</summary>
    private string? Resolve(string? target)
    {
        if (string.IsNullOrEmpty(target) || target.StartsWith('#')) return null;
        bool isWhole = address is null ? Uri.TryCreate(target, UriKind.Absolute, out Uri? whole) : Uri.TryCreate(address, target, out whole);
        return isWhole && (whole!.Scheme is "http" or "https" || (IsBuiltIn(whole) && IsBuiltIn(address))) ? whole.AbsoluteUri : null;

        static bool IsBuiltIn(Uri? page) => page?.AbsoluteUri.StartsWith(PageReader.ASSETS, StringComparison.Ordinal) == true;
    }
}
