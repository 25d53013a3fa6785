/*
 * Checks the browser in which a parent reads pages, and PageText, which turns HTML into blocks to
 * show. The browser tests start a game against a service address, open a page through the privacy
 * or terms controller, step until it has come, and compare the words on screen with the events
 * collected in one list. Failures set for a path of the service last until they are cleared, which
 * lets a test fail first and then try again. The PageText tests need no running game.
 */
using KamoKIDS;
using KamoKIDS.IABrowser;
using Services;

namespace Tests;

public sealed class BrowserTests : WithServices
{
    private readonly List<string> heard = [];

    /// <summary>
    /// The handlers are attached while the game begins, before a test opens a page, so the first
    /// "started" is heard too. Addresses are cut to the part after the last slash, which keeps the
    /// service's own address out of the expected texts.
    /// </summary>
    private GamePlay Start(string address) => GamePlay.Start(services: address, begin: () =>
    {
        KamoInAppBrowser browser = KamoInAppBrowser.instance;
        browser.BrowserStartedLoadingEvent += url => heard.Add($"started {Last(url)}");
        browser.BrowserHttpResponseEvent += (url, status) => heard.Add($"{status} {Last(url)}");
        browser.BrowserFinishedLoadingEvent += url => heard.Add($"finished {Last(url)}");
        browser.BrowserFinishedLoadingWithErrorEvent += (_, error) => heard.Add(error);
        browser.BrowserJSCallbackEvent += text => heard.Add($"message {text}");
        browser.BrowserClosedEvent += () => heard.Add("closed");

        static string Last(string url) => url[(url.LastIndexOf('/') + 1)..];
    });

    /// <summary>
    /// A part without words gives null, which Join writes as an empty piece between the bars.
    /// </summary>
    private static string Words => string.Join('|', SceneObject.FindAll<PagePart>().Select(static part => part.words.OrNone?.Text));

    [Fact]
    public void A_parent_reads_one_page_at_a_time_and_closes_it()
    {
        using GamePlay play = Start(Services.Address);
        PrivacyPolicyController.Show();
        // This call must be ignored: the events compared below are those of the privacy page
        // alone.
        TermsController.OpenTermsOfServicePage(); // one is open already
        Assert.Equal("", SceneObject.FindFirst<PageReader>()!.title!.Text); // not that of some other popup
        play.Step(20);
        Assert.Equal(["started privacy-kamokids", "200 privacy-kamokids", "finished privacy-kamokids"], heard);
        Assert.Contains("KamoKIDS and your privacy", Words);
        Assert.Contains("<b>cannot</b>", Words);

        play.Tap("CloseButton");
        play.Step(5);
        // Once the page is closed another may be opened, which the next call relies on.
        Assert.Equal("closed", heard[^1]);
        Assert.False(KamoInAppBrowser.instance.IsInAppBrowserOpened());
        TermsController.OpenTermsOfServicePage();
        play.Step(20);
        Assert.Contains("Terms of use", Words);

        play.Do("resize 600x450");
        play.Do("tap Popup/CloseButton"); // within the narrow window
        play.Wait(0.5f);
        Assert.Null(SceneObject.FindFirst<PageReader>());
    }

    [Fact]
    public void Without_internet_a_page_of_the_game_says_so_and_tries_the_wanted_one_again()
    {
        Services.Failures.Set("/pages", Failure.Half);
        using GamePlay play = Start(Services.Address);
        PrivacyPolicyController.Show();
        play.Step(20);
        Assert.Contains("There is no internet right now", Words);
        // The wanted address travels inside another query, so it is escaped: "?" becomes %3F and
        // the space %20. Otherwise its own query would mix with the outer one.
        Assert.Equal("PrivacyPolicy/PrivacyPolicyNoWifi.html?redirectUrl=https%3A%2F%2Fa.b%2Fc%3Fd%20e", UrlOpener.GetNoWifiUrl("https://a.b/c?d e"));

        Services.Failures.Clear();
        // Follow takes the number of a link as text, counted from 0 in the order of the page. Here
        // link 0 leads back to the page that was wanted.
        SceneObject.FindFirst<PageReader>()!.Follow("0");
        play.Step(20);
        Assert.Contains("KamoKIDS and your privacy", Words);
        Assert.DoesNotContain("<link", Words); // the maker allows none, so none is shown
        Assert.Equal(["net::ERR_CONNECTION_ABORTED", "finished privacy-kamokids"], heard.Where(static what => what.StartsWith("net") || what == "finished privacy-kamokids"));
        Assert.DoesNotContain("closed", heard);
    }

    [Fact]
    public void What_fails_in_the_view_that_the_game_places_leaves_a_parents_page_alone()
    {
        // Both pages fail, the subview's after the parent's. If they shared one remembered
        // address, link 0 on the parent's page would lead to the subview's page instead of the
        // privacy page.
        Services.Failures.Set("/pages", Failure.Half);
        Services.Failures.Set("/jam", Failure.Half);
        using GamePlay play = Start(Services.Address);
        PrivacyPolicyController.Show();
        play.Step(20);
        KamoInAppBrowser.instance.OpenSubviewUrl($"{Services.Address}jam/android");
        play.Step(20);
        Services.Failures.Clear();
        // The reader is taken by the name of its object, so the result does not depend on which
        // reader a search meets first.
        play.Object("Page").GetComponent<PageReader>()!.Follow("0");
        play.Step(20);
        Assert.Contains("KamoKIDS and your privacy", Words);
    }

    [Fact]
    public void Without_any_service_the_pages_that_came_with_the_game_are_read()
    {
        using GamePlay play = Start("none");
        // With "none" as the address no service answers, and the link from the privacy page to the
        // terms must work as well.
        PrivacyPolicyController.Show();
        play.Step(20);
        Assert.Contains("KamoKIDS and your privacy", Words);
        SceneObject.FindFirst<PageReader>()!.Follow("0");
        play.Step(20);
        Assert.Contains("Terms of use", Words);
    }

    [Fact]
    public void An_answer_without_words_says_so_and_can_be_tried_again()
    {
        Services.Failures.Set("/pages", Failure.Error);
        using GamePlay play = Start(Services.Address);
        PrivacyPolicyController.Show();
        play.Step(20);
        Assert.Contains("This page cannot be shown", Words);
        Services.Failures.Clear();
        PageReader reader = SceneObject.FindFirst<PageReader>()!;
        reader.Follow("0");
        // Compared before any step has run: Follow itself must clear the old title and words.
        Assert.Equal(("", ""), (reader.title!.Text, Words)); // only the star turns there until the answer has come
        play.Step(20);
        Assert.Contains("KamoKIDS and your privacy", Words);
    }

    /// <summary>
    /// Each expected block reads Kind:MarkText. A second paragraph in a list item gets no mark, and
    /// bold inside bold is written once. A link around two blocks is repeated in both with the same
    /// number, while javascript and file addresses lose the link but keep their words. The
    /// invisible space after "&lt;" stops the escaped "&lt;b&gt;" from being taken for a tag when
    /// shown.
    /// </summary>
    [Theory]
    [InlineData("<h1>A<br>b</h1><p> two \n words <b>bold <i>both</i></b></p>", "Heading:A\nb|Text:two words <b>bold both</b>")]
    [InlineData("<ol><li>one<li><p>two</p><p>more</p></ol><ul><li>a<li>b</ul>", "Item:1.one|Item:2.two|Item:more|Item:•a|Item:•b")]
    [InlineData("<a href='/x'>go<p>on</p></a><a href='javascript:alert(1)'>no</a><a href='file:///etc/passwd'>no</a>",
        "Text:<link=0><color=#8A3FD0>go</color></link>|Text:<link=0><color=#8A3FD0>on</color></link>|Text:nono")]
    [InlineData("<script>steal()</script><style>p{}</style><img src='a.png'><img src='file:///b.png'>1 &lt;b&gt; 2", "Picture:https://here.com/a.png|Text:1 <\u200Bb> 2")]
    public void Of_a_page_remains_what_there_is_to_read(string html, string expected)
    {
        PageText page = PageText.Read(html, "https://here.com/page", hasNavigation: true);
        Assert.Equal(expected, string.Join('|', page.Blocks.Select(static block => $"{block.Kind}:{block.Mark}{block.Text}")));
        // Assert.All passes on an empty list, so this line tests something just where the page has
        // links.
        Assert.All(page.Links, static link => Assert.Equal("https://here.com/x", link));
    }

    [Fact]
    public void A_page_that_is_built_to_be_too_much_does_no_harm()
    {
        // 60,000 nested tags would exhaust the stack of a reader that calls itself for each level,
        // and 5,000 paragraphs must be cut to fewer than 1,000 blocks.
        string html = string.Concat(Enumerable.Repeat("<div><b>", 30_000)) + "deep" + string.Concat(Enumerable.Repeat("<p>word</p>", 5_000));
        Assert.True(PageText.Read(html, "https://here.com/", true).Blocks.Count < 1000);
    }
}
