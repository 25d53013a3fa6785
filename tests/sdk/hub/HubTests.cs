/*
 * Plays the subscription hub as a user would, through taps, waits and scripted commands sent to a
 * GamePlay session, then checks the hub's static state and the objects in the scene. Most hub
 * tests begin with OpenHub, which starts a scene, subscribes to the hub's events and opens it
 * without a tab; others start a scene themselves and call Listen when they need the events. What
 * the hub raises lands in one list, whose order is compared as well as its content. Waits are in
 * game seconds and are chosen to fall just before or after a moment the test is about, so changing
 * an animation or time limit means revisiting them.
 */
using System.Text.Json;
using KamoKIDS.IABrowser;
using KamoKIDS.Indicators;
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.UI;
using KamoKIDS.Subscription.Views;

namespace Tests;

/// <summary>
/// xUnit creates a new instance for each test case, so the list of events starts empty every time,
/// also between the rows of a theory.
/// </summary>
public sealed class HubTests
{
    /// <summary>
    /// Stands for services that are configured but do not answer. With it a tab goes through its
    /// full loading time, whereas "none" brings the unavailable page at once.
    /// </summary>
    private const string NOBODY = "http://127.0.0.1:9/";

    private readonly List<string> heard = [];

    /// <summary>A meadow with the hub over it.</summary>
    private GamePlay OpenHub(int framesPerSecond = 60, string? log = null, string services = "none")
    {
        GamePlay play = GamePlay.Start(scene: "Meadow", framesPerSecond: framesPerSecond, log: log, services: services);
        play.Step(5);
        // Subscribing comes before opening, so nothing the hub raises from then on is missed.
        Listen();
        SubscriptionRoot.Open(ContentTabType.None);
        return play;
    }

    /// <summary>
    /// Call this once per test: a second call would add a second pair of handlers, and each event
    /// would then be noted twice.
    /// </summary>
    private void Listen()
    {
        SubscriptionRoot.OnClosed += () => heard.Add("closed");
        SubscriptionRoot.PlayButtonClicked += () => heard.Add("play");
    }

    [Fact]
    public void A_tap_on_Play_closes_the_hub_and_leads_to_the_main_room()
    {
        using GamePlay play = GamePlay.Start(scene: "IntroScene");
        play.Until("scene IntroScene", within: 20);
        play.Wait(1);
        Listen();
        play.Tap("PlayButton");
        play.Until("scene MainRoom", within: 20);
        // The order matters: the hub reports that it has closed before it reports Play.
        Assert.Equal(["closed", "play"], heard);
        Assert.False(SubscriptionRoot.IsOpen);
    }

    [Fact]
    public void Sizes_lie_between_those_for_the_narrowest_and_the_widest_screen()
    {
        using GamePlay play = OpenHub();
        // The size moves between 185 and 300 with the proportions of the screen, not its pixels. A
        // square screen gives the lower end and 2.8 to 1 the upper; 1.9874 to 1 gives 242.5,
        // exactly half way (185 + 115 / 2), and 16 to 9 about 36 % of the way. Of these the square
        // one alone counts as a tablet.
        foreach ((int width, int height, float size, bool isTablet) in new[] { (1280, 720, 226.18f, false), (19874, 10000, 242.5f, false), (2800, 1000, 300f, false), (1000, 1000, 185f, true) })
        {
            Screen.Resize(width, height);
            Assert.Equal(size, SubscriptionRoot.GetDynamicSize(185, 300), 0.01f);
            Assert.Equal(isTablet, SubscriptionRoot.TabletMode);
        }
    }

    [Fact]
    public void The_words_of_the_bar_answer_where_they_can_be_read()
    {
        using GamePlay play = OpenHub();
        play.Wait(1);
        play.Do("tap 1040 345"); // beside the bar, where the great Play button's own word would be
        // A tap beside the bar closes the hub but does not count as Play, hence no "play" here.
        // The hub must be opened again before the next tap.
        Assert.Equal(["closed"], heard);
        SubscriptionRoot.Open(ContentTabType.None);
        play.Wait(1);
        play.Tap("GamesButton/Scaler/Holder/Text");
        play.Step(2);
        play.Find<TabUnavailableView>(); // at once, where there are no services
    }

    /// <summary>
    /// The same seconds must lead to the same places at each frame rate, so the slide has to follow
    /// elapsed time and not a count of frames.
    /// </summary>
    [Theory, InlineData(30), InlineData(60), InlineData(144)]
    public void The_bar_slides_in_within_half_a_second(int framesPerSecond)
    {
        using GamePlay play = OpenHub(framesPerSecond);
        RectTransform holder = play.Find<BaseNavigationBar>().holder;
        play.Wait(0.3f);
        // The first check catches the bar still on its way, so a bar that jumped into place would
        // fail. The second, 0.55 seconds after opening, wants exactly zero, so the slide must end
        // on its target and not merely near it.
        Assert.InRange(holder.AnchoredPosition.X, 1, 300);
        play.Wait(0.25f);
        Assert.Equal(Vector2.Zero, holder.AnchoredPosition);
    }

    [Fact]
    public void A_change_of_tab_that_is_interrupted_goes_on_from_where_it_stood()
    {
        using GamePlay play = OpenHub();
        play.Wait(1);
        BaseNavigationBar bar = play.Find<BaseNavigationBar>();
        SubscriptionNavigationBarButton profile = play.Find<SubscriptionNavigationBarButton>("ProfileButton");
        bar.SwitchToButton(ContentTabType.Profile);
        play.Wait(0.05f);
        (float place, float size) = (bar.mask.Position.Y, profile.scaler.LocalScale.X);
        // Makes sure the change is really under way: at 1, or at its full size, the button would
        // give the comparison below nothing to prove.
        Assert.InRange(size, 1.05f, 1.25f);
        bar.SwitchToButton(ContentTabType.Play);
        // One frame after the reversal the mask and the button may have moved by no more than the
        // small tolerances; a restart from either end of the animation would leap further.
        play.Step();
        Assert.Equal(place, bar.mask.Position.Y, 1f);
        Assert.Equal(size, profile.scaler.LocalScale.X, 0.01f);
        play.Wait(0.5f);
        Assert.Equal(1, profile.scaler.LocalScale.X);
        Assert.Equal(play.Find<SubscriptionNavigationBarButton>("PlayButton").Position.Y, bar.mask.Position.Y, 0.5f);
    }

    [Fact]
    public void While_no_service_answers_a_parent_waits_seven_seconds_for_the_profile_and_is_told_then()
    {
        using GamePlay play = OpenHub(services: NOBODY);
        play.Wait(1);
        play.Tap("ProfileButton");
        // The gate takes no taps while it is still coming in, so the digits have to wait.
        play.Wait(0.5f);
        foreach (char digit in "1986") play.Tap($"Key{digit}");
        // The loading time starts once the gate is passed. After 6.8 seconds the tab is still
        // loading, and 0.6 seconds later it has been given up, which brackets the seven seconds.
        play.Wait(6.8f);
        Assert.Equal(ContentTabType.Profile, SubscriptionRoot.LoadingTab);
        Assert.True(play.Find<LoadingIndicatorController>().IsEffective);
        play.Wait(0.6f);
        Assert.Equal(ContentTabType.None, SubscriptionRoot.LoadingTab);
        Assert.True(SubscriptionRoot.IsOpen);
        play.Wait(0.5f);
        play.Find<TabUnavailableView>();
        Assert.Empty(SceneObject.FindAll<LoadingIndicatorController>());

        // Play must also work from the unavailable page: it closes the hub and takes the page away
        // with it.
        play.Tap("PlayButton");
        play.Wait(0.5f);
        Assert.Empty(SceneObject.FindAll<TabUnavailableView>());
        Assert.Equal(["closed", "play"], heard);
    }

    [Fact]
    public void The_title_menu_turns_with_the_window_behind_a_message()
    {
        using GamePlay play = OpenHub();
        play.Wait(1);
        play.Tap("KamoJamButton");
        play.Wait(1);
        play.Do("resize 600x1000");
        play.Wait(0.5f);
        play.Find<SubscriptionPortraitNavigationBar>();
        RectTransform room = play.Find<TabUnavailableView>().Object.GetComponentInChildren<DynamicContainer>()!.GetComponent<RectTransform>()!;
        // The lower inset equals the thickness of the bar and the right one is zero, so the page
        // has to recompute both edges when the window turns, even though it was opened before.
        Assert.Equal((BaseNavigationBar.Size, 0), (room.OffsetMin.Y, room.OffsetMax.X)); // the bar lies below it now
    }

    [Fact]
    public void A_parent_who_asked_for_two_tabs_in_vain_is_told_on_one_page()
    {
        using GamePlay play = OpenHub(services: NOBODY);
        play.Wait(1);
        play.Tap("KamoJamButton");
        play.Wait(3);
        play.Tap("ProfileButton"); // the first answer comes while the gate is open
        // With the 3 seconds before, 8 have passed since KamoJam was tapped, more than its seven,
        // so its failure is reported while the gate still waits for a year.
        play.Wait(5);
        play.Find<TabUnavailableView>();
        foreach (char digit in "1986") play.Tap($"Key{digit}");
        // Long enough for the profile to fail too. The second failure must not put another page on
        // top of the first, or a single "back" would not clear the screen.
        play.Wait(8);
        Assert.Single(SceneObject.FindAll<TabUnavailableView>());
        play.Do("back");
        play.Wait(0.5f);
        Assert.Empty(SceneObject.FindAll<TabUnavailableView>());
    }

    [Fact]
    public void Whoever_comes_back_to_a_tab_waits_for_it_anew()
    {
        using GamePlay play = OpenHub(services: NOBODY);
        play.Wait(1);
        // The second visit to Games begins 6 seconds after the first. Three seconds in the loop
        // and three after it make 12 since the first tap but 6 since the last, so a wait left over
        // from either earlier visit would already have shown the page. Two more seconds bring the
        // last wait to 8, past its limit.
        foreach (string button in new[] { "GamesButton", "KamoJamButton", "GamesButton" })
        {
            play.Tap(button);
            play.Wait(3);
        }
        play.Wait(3);
        Assert.Empty(SceneObject.FindAll<TabUnavailableView>());
        play.Wait(2);
        Assert.Single(SceneObject.FindAll<TabUnavailableView>());
    }

    [Fact]
    public void Over_a_room_the_hub_is_dark_behind_and_a_tap_there_closes_it_without_playing()
    {
        using GamePlay play = GamePlay.Start(scene: "MainRoom");
        play.Until("scene MainRoom", within: 20);
        Listen();
        play.Tap("HomeButton");
        play.Wait(1);
        Assert.Equal(1, play.Find<CanvasGroup>("BackgroundOverlay").alpha);
        // The open hub covers the room, so its button cannot be reached and the tap fails. The
        // same tap succeeds further down, once the hub has closed.
        Assert.Throws<PlayFailed>(() => play.Tap("HomeButton"));

        // With a page open, one tap on the dark background must close both the page and the hub.
        TabUnavailableView.Open();
        play.Wait(0.5f);
        play.Do("tap 150 400");
        play.Wait(1);
        Assert.Equal(["closed"], heard);
        Assert.Empty(SceneObject.FindAll<TabUnavailableView>());
        Assert.False(SubscriptionRoot.IsOpen);
        Assert.True(play.Find<BaseNavigationBar>().IsClosed);
        play.Tap("HomeButton");
        Assert.True(SubscriptionRoot.IsOpen);

        play.Wait(1);
        play.Tap("NavigationBar/Holder/CloseButton");
        // The list still holds the "closed" from the background tap. The close button adds
        // "closed" and "play", so over a room it counts as Play while the background does not.
        Assert.Equal(["closed", "closed", "play"], heard);
        play.Wait(1);
        Assert.True(play.Find<BaseNavigationBar>().IsClosed);
    }

    [Fact]
    public void Whoever_presses_Play_plays_whatever_other_fingers_press()
    {
        using GamePlay play = OpenHub();
        play.Wait(1);
        // Press and release are sent apart so that the two fingers overlap: Play goes down first
        // and comes up first, while the second finger still holds Games. Its later release must
        // not open a tab; without services that would show as an unavailable page.
        play.Do("press PlayButton");
        play.Do("finger 2 press GamesButton");
        play.Do("release");
        play.Do("finger 2 release");
        play.Wait(1);
        Assert.False(SubscriptionRoot.IsOpen);
        Assert.Empty(SceneObject.FindAll<TabUnavailableView>());
    }

    [Fact]
    public void Over_the_title_only_its_pages_can_be_closed()
    {
        using GamePlay play = OpenHub();
        SubscriptionRoot.BackgroundOverlayEnabled = false;
        play.Wait(1);
        // Without the background overlay the close button cannot be tapped until a page is open.
        // Once one is, the button closes the whole hub and not just the page.
        Assert.Throws<PlayFailed>(() => play.Tap("NavigationBar/Holder/CloseButton"));
        SignInKamoclubView.Open();
        play.Wait(1);
        play.Tap("NavigationBar/Holder/CloseButton");
        Assert.False(SubscriptionRoot.IsOpen);
    }

    [Fact]
    public void The_title_switches_music_and_sounds()
    {
        using GamePlay play = OpenHub();
        play.Wait(1);
        play.Tap("MusicButton");
        Assert.False(IndicatorManager.GetController(IndicatorType.Music).Value);
        // Music and sounds are separate switches: turning one off must leave the other alone. The
        // test counts on both being on at the start.
        Assert.True(IndicatorManager.GetController(IndicatorType.Sounds).Value);
        Assert.Equal("ui/icon-music-off", play.Find<SubscriptionAudioButton>("MusicButton").image.Override!.Path);
        play.Tap("MusicButton");
        Assert.True(IndicatorManager.GetController(IndicatorType.Music).Value);
    }

    /// <summary>
    /// The years sit on both sides of each limit: 1906 and 2008 pass, 1905 and 2009 do not. The
    /// other two lie far outside the range.
    /// </summary>
    [Theory]
    [InlineData("2008", true), InlineData("1906", true), InlineData("2009", false), InlineData("1905", false), InlineData("3000", false), InlineData("0000", false)]
    public void Only_grown_ups_pass_the_gate(string year, bool passes)
    {
        using GamePlay play = OpenHub();
        List<bool> answers = [];
        SubscriptionParentalGatePopup.Open(answers.Add);
        play.Wait(0.5f);
        foreach (char digit in year) play.Tap($"Key{digit}");
        play.Wait(1);
        // Comparing the whole list also shows that the callback ran exactly once. The fourth digit
        // settles the matter, with no key to confirm.
        Assert.Equal([passes], answers);
        Assert.Empty(SceneObject.FindAll<SubscriptionParentalGatePopup>());
    }

    [Fact]
    public void A_gate_that_is_closed_half_way_lets_nobody_pass()
    {
        using GamePlay play = OpenHub();
        List<bool> answers = [];
        SubscriptionParentalGatePopup.Open(answers.Add);
        // Chosen to fall within the gate's entrance, when a tap on its close button has no effect:
        // the list stays empty even half a second later. Once the gate has arrived, closing it
        // after two of four digits answers false, once.
        play.Wait(0.28f);
        play.Tap("SubscriptionParentalGatePopup/Holder/Popup/CloseButton"); // still on its way in
        play.Wait(0.5f);
        Assert.Empty(answers);
        play.Tap("Key1");
        play.Tap("Key9");
        play.Tap("SubscriptionParentalGatePopup/Holder/Popup/CloseButton");
        play.Wait(1);
        Assert.Equal([false], answers);
    }

    [Fact]
    public void A_game_can_close_a_tab_mark_another_and_hide_the_bar()
    {
        using GamePlay play = OpenHub();
        play.Wait(1);
        SubscriptionRoot.GamesTabDisabled = true;
        play.Tap("GamesButton");
        play.Wait(0.2f);
        Assert.Equal(ContentTabType.None, SubscriptionRoot.LoadingTab);

        SubscriptionNavigationBarButton jam = play.Find<SubscriptionNavigationBarButton>("KamoJamButton");
        // The display value picks the badge: 0 gives the outline alone, 1 adds the live image, 2
        // the new image, and -1 removes everything. The button must follow the setting while the
        // hub is open.
        foreach ((int display, bool isOutlined, float live, float fresh) in new[] { (0, true, 0f, 0f), (1, true, 1f, 0f), (2, true, 0f, 1f), (-1, false, 0f, 0f) })
        {
            SubscriptionDisplaySettings.KamojamNavigationButtonDisplay = display;
            play.Wait(0.1f);
            Assert.Equal((isOutlined, live, fresh), (jam.backgroundOutline!.Enabled, jam.liveImage!.alpha, jam.newImage!.alpha));
        }

        RectTransform holder = play.Find<BaseNavigationBar>().holder;
        SubscriptionDisplaySettings.ShowNavigationBarVisual = false;
        play.Wait(0.6f);
        // Hiding the bar moves it aside but leaves the hub open, so the setting must not be taken
        // for closing.
        Assert.True(SubscriptionRoot.IsOpen && holder.AnchoredPosition.X > 600);
        SubscriptionDisplaySettings.ShowNavigationBarVisual = true;
        play.Wait(0.6f);
        Assert.Equal(0, holder.AnchoredPosition.X);
    }

    [Fact]
    public void Every_button_clicks_and_the_gate_says_what_is_wrong()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName, log = Path.Combine(folder, "log");
        // The session ends with this block, before the log is read, so that it is complete by
        // then.
        using (GamePlay play = OpenHub(log: log))
        {
            play.Wait(1);
            play.Tap("MusicButton");
            play.Tap("ProfileButton");
            play.Wait(0.5f);
            foreach (char digit in "3000") play.Tap($"Key{digit}");
            play.Wait(1);
            SubscriptionParentalGatePopup.Open(null);
            play.Wait(0.5f);
            // The stray 2 has to be deleted, or the four digits taken would be 2199 and the gate
            // would refuse them.
            play.Tap("Key2");
            play.Tap("DeleteKey");
            foreach (char digit in "1990") play.Tap($"Key{digit}");
            play.Wait(1);
            play.Tap("SoundButton"); // off: its own click is not heard any more
            play.Tap("SoundButton");
            play.Tap("NavigationBar/Holder/CloseButton");
            play.Wait(0.1f);
        }
        // The name is cut down to its last path segment and to what stands before the first
        // hyphen, so variants of one sound that differ in such a suffix count as the same. The
        // spread reads all lines into the array at once; ReadLines is lazy, and the folder is
        // deleted next.
        string[] sounds = [.. File.ReadLines(log).Where(static line => line.Contains("\"sound\"", StringComparison.Ordinal))
            .Select(static line => JsonDocument.Parse(line).RootElement.GetProperty("name").GetString()!.Split('/')[^1].Split('-')[0])];
        Directory.Delete(folder, recursive: true);
        // Fifteen taps give fourteen clicks, as switching the sounds off is silent. Before the
        // refusal come music, profile and three digits (2 + 3); the fourth digit's click follows
        // "NotEnough". After it come Key2 and DeleteKey (2), the four digits of 1990 (3 + 1),
        // switching the sounds on (1) and closing (1).
        Assert.Equal([.. Clicks(2 + 3), "NotEnough", .. Clicks(1 + 2 + 3 + 1 + 1 + 1)], sounds);

        static IEnumerable<string> Clicks(int count) => Enumerable.Repeat("ButtonClick", count);
    }

    [Theory]
    [InlineData(1200, 4)]
    [InlineData(1600, 3)]
    public void Upright_as_many_games_stand_in_a_row_as_the_screen_is_wide(int height, int columns)
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryGames", size: (900, height));
        SingleSelectionGroup group = play.Find<SingleSelectionGroup>();
        // An empty list is enough here, since the columns are worked out even when there is no
        // game to show. The width is 900 in both cases, so it is the proportions that decide: the
        // taller screen gets fewer columns.
        group.Setup([], "Games");
        Assert.Equal(columns, group.elementGridLayout.Columns);
    }

    [Fact]
    public void A_grid_of_games_leaves_out_what_it_cannot_show_and_colours_its_cards_in_turn()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryGames");
        SingleSelectionGroup group = play.Find<SingleSelectionGroup>();
        List<string> downloads = [];
        group.DownloadClicked.Add(card => downloads.Add(card.Game!.title));
        string[] titles = [.. Enumerable.Range(0, 9).Select(static i => $"Game {i}")];
        // Ten games go in and nine cards come out, in the same order: the one without large_icon
        // is dropped and leaves no gap.
        group.Setup([new GamesTabGame { title = "Without a picture" }, .. titles.Select(static title => new GamesTabGame { title = title, large_icon = "icon" })], "Games");
        OneSelectionGameView[] cards = [.. group.GetComponentsInChildren<OneSelectionGameView>()];
        Assert.Equal(titles, cards.Select(static card => card.title.Text));
        Assert.Equal(cards[0].background.Color, cards[8].background.Color);
        Assert.NotEqual(cards[0].background.Color, cards[1].background.Color);

        // The cards need a name of their own before a path can single one out for the tap.
        cards[3].Object.Name = "Fourth";
        play.Wait(0.5f);
        play.Tap("Fourth/Card/DownloadButton");
        Assert.Equal(["Game 3"], downloads);
        group.Setup([], "Games");
        Assert.False(group.Object.Active);
    }

    [Theory, InlineData(30), InlineData(144)]
    public void More_games_than_fit_roll_into_place_until_one_is_taken(int framesPerSecond)
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryGames", framesPerSecond: framesPerSecond);
        SingleSelectionGroup group = play.Find<SingleSelectionGroup>();
        RectTransform cards = group.scrollRect.Content!;
        group.Setup([.. Enumerable.Range(0, 20).Select(static i => new GamesTabGame { title = $"Game {i}", large_icon = "icon" })], "Games");
        play.Step(2);
        // The list starts far from its place, is about half way after 0.8 seconds and rests at
        // exactly zero after another second, at either frame rate.
        Assert.InRange(cards.AnchoredPosition.Y, 450, 500);
        play.Wait(0.8f);
        Assert.InRange(cards.AnchoredPosition.Y, 200, 300);
        play.Wait(1);
        Assert.Equal(0, cards.AnchoredPosition.Y);

        // Switching the group off and on starts the roll again, which gives the test a second one
        // to interrupt.
        group.Object.Active = false;
        group.Object.Active = true;
        play.Wait(0.8f);
        BaseGameView card = group.GetComponentsInChildren<OneSelectionGameView>().First();
        card.Clicked.Raise(card);
        float place = cards.AnchoredPosition.Y;
        play.Wait(0.2f);
        // The range shows that the roll was caught half way. Had it already ended, an unchanged
        // place would prove nothing about the click stopping it.
        Assert.InRange(place, 200, 300);
        Assert.Equal(place, cards.AnchoredPosition.Y);
    }

    /// <summary>
    /// A space is refused in a bare name but accepted inside quotes, and a domain without a dot is
    /// refused while a bracketed IP address passes.
    /// </summary>
    [Theory]
    [InlineData("", false), InlineData("a@b", false), InlineData("a b@example.org", false), InlineData("a.b@example.io", true), InlineData("a@[127.0.0.1]", true), InlineData("\"a b\"@example.org", true)]
    public void An_e_mail_address_looks_like_one(string address, bool isValid) => Assert.Equal(isValid, SubscriptionUtils.IsEmailValid(address));

    [Fact]
    public void The_hubs_widgets_do_what_their_pages_need()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryHub");
        play.Wait(1);
        play.Tap("Account/Id");
        Assert.Equal("4711 0815 2026", Device.Clipboard);
        play.Tap("Sounds/Switch");
        Assert.False(play.Find<ToggleButton>("Sounds/Switch").Value);

        Label errors = play.Find<Label>("Errors/Lines");
        // Each rule the empty password breaks is a line of its own ending in a line break, so
        // three breaks mean three unmet rules. "Castle99" meets them all and the label disappears.
        Assert.Equal(3, errors.Text.Count(static letter => letter == '\n'));
        play.Tap("Password");
        play.Do("type \"Castle99\"");
        Assert.False(errors.Object.Active);
        play.Tap("Mail");
        play.Do("type \"parent@home\"");
        Assert.Equal($"<sprite=0, tint=1>{SubscriptionLocalizationManager.GetUIValue("email_is_not_valid")}\n", errors.Text);
        play.Do("type \".org\"");
        Assert.False(errors.Object.Active);

        play.Tap("NewAccount/Code");
        play.Do("type \"42\"");
        play.Step(2);
        // The typed text is spread over six fields, one digit in each, and the remaining ones stay
        // empty.
        Assert.Equal(["4", "2", "", "", "", ""], play.Find<NumberInputController>().digitFields.Select(static digit => digit.Text));

        RadioButtonController ages = play.Find<RadioButtonController>();
        play.Tap("Age4");
        // Age4 is the fourth button, index 3; the marker must sit exactly at that button's cursor
        // position.
        Assert.Equal(("9+", ages.buttons[3].CursorPosition), (ages.CurrentlySelectedValue, ages.currentlySelected.Transform.WorldPosition));

        RectTransform answer = play.Find<ToggleHeight>().target, film = play.Find<ProgressBarView>().fillImage.RectTransform;
        float folded = play.Find<ToggleHeight>().ContractedHeight;
        Assert.True(answer.Size.Y > folded + 50);
        play.Tap("Faq/Question");
        play.Tap("Controls/PlayButton");
        play.Wait(0.5f);
        float seen = film.Size.X;
        play.Wait(0.5f);
        // The answer starts unfolded and must be back at its folded height after the tap. The
        // film's bar has the same width in two readings half a second apart, so it stands still
        // after its button was tapped.
        Assert.Equal((folded, seen), (answer.Size.Y, film.Size.X));
        Assert.DoesNotContain(play.Messages, static line => line.Level >= LogLevel.Warning);

        play.Do("tap 560 478"); // on the words "privacy policy"
        play.Step();
        Assert.True(KamoInAppBrowser.instance.IsInAppBrowserOpened());
    }
}
