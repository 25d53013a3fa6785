/*
 * Drives the debug console the way a tester does, by taps, typed lines and resized windows, and
 * checks what its tabs show and what its buttons change in the game. Start prepares a game with
 * the console's code and templates; Enter, ShowTab and LinesOf then work the input field, the menu
 * and the log entries. The interface catches up over frames, so the helpers step the game before a
 * test looks. Tests about remembered state start further games on one data folder, in which
 * nothing but the saved data carries over.
 */
using System.Security.Cryptography;
using System.Text;
using KamoKIDS;
using KamoKIDS.PerformanceMonitor;
using KamoKIDS.Utils;

namespace Tests;

public sealed class ConsoleTests
{
    private const string CODE = "open the doors";

    /// <summary>
    /// The settings receive only the lower-case hex SHA-512 of the code, so a typed line can be
    /// compared only by its hash. The two templates are copied once the console has its log
    /// listener and script lines.
    /// </summary>
    private static GamePlay Start(string? data = null, DateTimeOffset? now = null, (int, int)? size = null) => GamePlay.Start(data: data, now: now, size: size,
        settings: new Dictionary<string, string> { ["debug_console_key"] = Convert.ToHexStringLower(SHA512.HashData(Encoding.UTF8.GetBytes(CODE))) },
        begin: static () =>
        {
            DebugConsole.RegisterLogs();
            DebugConsole.AddScriptLines();
            foreach (string name in (string[])["core/Services", "core/Tools"]) Assets.Load<Template>(name)!.Copy();
        });

    private static void TapHiddenPlace(GamePlay play, int times)
    {
        for (; times > 0; times--) play.Do("tap 820 15");
    }

    /// <summary>
    /// The field must be on screen already, since it gets its focus from a tap. ENTER sends the
    /// line, and two frames let its effects show.
    /// </summary>
    private static void Enter(GamePlay play, string line)
    {
        play.Tap("Input/Field");
        Touches.Type(line + Key.ENTER);
        play.Step(2);
    }

    /// <summary>
    /// Entries are looked up without asking for inactive ones, so callers show the tab first. They
    /// come oldest first, which lets tests take the newest from the end.
    /// </summary>
    private static string[] LinesOf(GamePlay play, string tab) => [.. play.Object($"Tab-{tab}").GetComponentsInChildren<LogEntry>().Select(static line => line.full_text)];

    private static void ShowTab(GamePlay play, string tab)
    {
        // Menu is tapped only while no menu button is alive, so a test can go from tab to tab
        // without knowing whether the menu is still open.
        if (!play.Object("Navigation/Buttons").GetComponentInChildren<ConsoleButton>().IsAlive) play.Tap("Console/Menu");
        play.Tap($"Button-{tab}");
        play.Step(2);
    }

    /// <summary>
    /// Three games share one folder: the first unlocks the console, the second finds it open and
    /// closes it, and the third finds it closed.
    /// </summary>
    [Fact]
    public void Seven_taps_in_the_hidden_place_and_the_code_open_the_console_for_good()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = Start(data))
        {
            SceneObject field = play.Object("DebugConsole/Input");
            TapHiddenPlace(play, 6);
            // A tap elsewhere starts the count again: twelve taps in the hidden place leave the
            // field closed because only six of them follow this one. The next makes seven.
            play.Do("tap 600 300");
            TapHiddenPlace(play, 6);
            Assert.False(field.Active);
            TapHiddenPlace(play, 1);
            Assert.True(field.Active);
            // The field still waits after 14.5 seconds and has gone by 15.5, so its time runs out
            // between the two.
            play.Wait(14.5f);
            Assert.True(field.Active);
            play.Wait(1);
            Assert.False(field.Active);

            TapHiddenPlace(play, 7);
            // A trailing space already makes the code wrong. A wrong line closes the field, so
            // seven new taps are needed before the next try.
            Enter(play, CODE + " ");
            Assert.False(DebugConsole.console_open || field.Active);
            TapHiddenPlace(play, 7);
            Enter(play, "performance"); // needs no code, and the field stays for one
            Assert.NotNull(play.Find<PerformancePopUp>());
            // Typed without new taps, which works because the accepted command before it left the
            // field open.
            Enter(play, CODE);
            Assert.True(DebugConsole.console_open);
        }
        using (GamePlay play = Start(data))
        {
            Assert.True(DebugConsole.console_open);
            // "close" both hides and locks the console, and the lock is saved, as the third game
            // shows.
            Enter(play, "close");
            Assert.False(DebugConsole.console_open || play.Object("DebugConsole/Input").Active || play.Object("DebugConsole/Container").Active);
        }
        using (Start(data)) Assert.False(DebugConsole.console_open);
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void The_red_notice_goes_with_the_console_and_comes_back_with_the_next_error()
    {
        using GamePlay play = Start();
        // The second round shows that closing the console only puts the notice away: Show brings
        // it back once the console is open again.
        foreach (int _ in Enumerable.Range(0, 2))
        {
            play.Do("console");
            DebugErrorText.Show();
            DebugErrorText notice = play.Find<DebugErrorText>();
            Assert.True(notice.Enabled);
            Enter(play, "close");
            Assert.False(notice.Enabled);
        }
    }

    [Fact]
    public void Commands_get_their_whole_line_and_are_listed_in_order()
    {
        using GamePlay play = Start();
        List<string> heard = [];
        // Barred from the locked console, the command still answers "run" on the next line, before
        // the console is opened.
        DebugConsole.AddCommand("greet", "Says hello", heard.Add, _enable_on_locked_console: false);
        play.Do("run greet everybody here");
        play.Do("console");
        // Both spaces must arrive: the callback gets the line as typed, not split into words and
        // joined again.
        Enter(play, "greet  you");
        // Adding a name a second time replaces its action and its description, so "greet" stands
        // once in the help and the first callback hears no more.
        DebugConsole.AddCommand("greet", "Says good day", _ => heard.Add("other"), _enable_on_locked_console: false);
        Enter(play, "greet");
        // Names are matched by case, so this one is reported as not found and no callback runs.
        Enter(play, "Greet");
        Enter(play, "help");
        Assert.Equal(["greet everybody here", "greet  you", "other"], heard);
        ShowTab(play, "Logs");
        // The whole help is one log entry. Commands stand in the order they were added, which is
        // why 'greet' comes after 'performance'.
        Assert.Equal(["Command 'Greet' not found, use 'help' to get all commands",
            "List of all available commands:\n'close' - Closes console\n'help' - List of all commands\n'performance' - Enables performance graph\n'greet' - Says good day"], LinesOf(play, "Logs")[^2..]);
    }

    [Fact]
    public void The_log_waits_for_its_reader_folds_repeats_and_keeps_the_newest_lines()
    {
        using GamePlay play = Start();
        Log.Warning("before anybody looked");
        play.Do("console");
        ConsoleButton button = DebugConsole.instance!.console.LogsConsoleButton!;
        // Green tells the two colours apart: a warning has more than 0.9 of it and an error none.
        // The tuple turns that into 1 or 0 to compare it in one go.
        Assert.Equal((true, 1f), (button.WarningEnabled, button.WarningColor.G > 0.9f ? 1f : 0f));
        for (int i = 0; i < 3; i++) Log.Error("broken");
        // A later warning must not repaint the button, or an error would go unnoticed.
        Log.Warning("a warning hides no error");
        Assert.Equal(0, button.WarningColor.G);
        ShowTab(play, "Logs");
        LogEntry[] lines = [.. play.Object("Tab-Logs").GetComponentsInChildren<LogEntry>()];
        // Equal messages in a row fold into one entry with a counter, so three errors take one
        // place and the entry before the last reads 3. Only first lines are compared, because
        // full_text can go on below the message.
        Assert.Equal(["before anybody looked", "broken", "a warning hides no error"], lines[^3..].Select(static line => line.full_text.Split('\n')[0]));
        Assert.Equal("3", lines[^2].counter_text!.Text);

        // The number in front keeps the messages different, so they do not fold. Of the sixty, the
        // last fifty remain.
        for (int i = 0; i < 60; i++) Log.Info($"{i} {new string('x', 99)}");
        play.Step(2);
        Assert.Equal(50, LinesOf(play, "Logs").Length);
        LogEntry last = play.Object("Tab-Logs").GetComponentsInChildren<LogEntry>()[^1];
        // The message has 102 characters, "59 " and 99 times x. The entry shows the first 100,
        // which leaves 97 times x, and then three dots.
        Assert.Equal($"59 {new string('x', 97)}...", last.text.Text);
        // A vertical position of 0 is the end of the list, so the view has followed the newest
        // line.
        Assert.Equal(0, last.GetComponentInParents<ScrollView>()!.NormalizedPosition.Y, 0.01f);

        play.Tap("Tools/Pause");
        // What is logged during a pause is dropped, not held back: it is still missing after the
        // second tap.
        Log.Info("nobody hears this");
        play.Tap("Tools/Pause");
        Assert.DoesNotContain("nobody hears this", ContentText.GetContentText(false));
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(0)] // at the end, from which the finger draws it a little
    public void News_leave_in_place_what_is_read_further_up(float position)
    {
        using GamePlay play = Start();
        play.Do("console");
        ShowTab(play, "Logs");
        // Sixty lines bring the log to its limit of fifty, so news can push old lines out at the
        // top while somebody reads.
        for (int i = 0; i < 60; i++) Log.Info($"old {i}");
        play.Step(5);
        play.Find<ScrollView>("Tab-Logs/List").NormalizedPosition = new Vector2(0, position);
        // Index 25 is the middle of fifty entries, far enough from the top that five dropped lines
        // would not take this one.
        RectTransform read = (RectTransform)play.Object("Tab-Logs").GetComponentsInChildren<LogEntry>()[25].Transform;
        play.Do("press 600 300");
        play.Do("move 600 340 in 0.2"); // and the finger stays on it
        // Measured after the drag and with the finger still down, so that later movement can only
        // come from the new lines.
        float place = Canvases.PixelsOf(read).Y;
        for (int i = 0; i < 5; i++)
        {
            Log.Info($"new {i}");
            play.Step(2);
        }
        Assert.Equal(place, Canvases.PixelsOf(read).Y, 1f);
        play.Do("move 600 350 in 0.1");
        // The finger goes on by ten pixels and the line goes with it by ten, without a jump;
        // PixelsOf counts Y the other way, hence the minus.
        Assert.Equal(place - 10, Canvases.PixelsOf(read).Y, 1f);
    }

    [Fact]
    public void Lines_of_the_log_never_lie_over_each_other()
    {
        using GamePlay play = Start(size: (600, 1000));
        // Nineteen words and their spaces make 94 characters, fewer than the hundred an entry
        // shows, so nothing is cut and the height depends on the window's width alone.
        Log.Info(string.Join(' ', Enumerable.Repeat("wide", 19)));
        play.Do("console");
        ShowTab(play, "Logs");
        // The window goes from upright to wide and back to upright, so the height of a line has to
        // be worked out anew each time, not just once. It must be the text's preferred height plus
        // 10, or neighbours would overlap.
        foreach (string size in (string[])["600x1000", "1280x720", "500x1000"])
        {
            play.Do($"resize {size}");
            play.Step(3);
            LogEntry line = play.Object("Tab-Logs").GetComponentsInChildren<LogEntry>()[^1];
            Assert.Equal(line.text.PreferredHeight + 10, ((RectTransform)line.Transform).Size.Y, 0.1f);
            Assert.Equal(size == "1280x720", line.text.FontSize > 12);
        }
    }

    [Fact]
    public void Logs_are_saved_under_the_time_of_day_and_only_a_written_file_is_reported()
    {
        using GamePlay play = Start(now: new DateTimeOffset(2026, 6, 1, 14, 5, 0, TimeSpan.Zero));
        play.Do("console");
        ShowTab(play, "Logs");
        // The fixed clock makes the name predictable. Windows allows no colon in file names, so
        // the time is written with a dot there.
        string path = Path.Combine(Device.FilesFolder, $"_com.kamokids.app.crownlings_14{(OperatingSystem.IsWindows() ? '.' : ':')}05_logs.txt");
        play.Tap("Tools/Save");
        play.Step(5);
        // The saved file holds the state of services as well as logged lines.
        Assert.Contains("AdServices.state: 0", File.ReadAllText(path));
        Assert.Contains(play.Messages, line => line.Text == "Logs were saved in: " + path);
        File.Delete(path);
        // A folder under the same name makes the write fail. With the messages cleared first, the
        // single Error shows that no success is reported beside it.
        Directory.CreateDirectory(path); // in the way
        play.Messages.Clear();
        play.Tap("Tools/Save");
        play.Step(5);
        Assert.Equal([LogLevel.Error], play.Messages.Select(static line => line.Level));
    }

    [Fact]
    public void A_service_in_test_mode_shows_what_it_writes()
    {
        using GamePlay play = Start();
        SDKDebug.InitDebugService(SDKDebug.ServiceName.Kidoz);
        // Written before test mode is on, these lines stay out of the tab but are kept: after the
        // click they appear in their order.
        for (int i = 0; i < 3; i++) SDKDebug.LogFormattedString(SDKDebug.ServiceName.Kidoz, "line {0}", i);
        play.Do("console");
        ShowTab(play, "SDK Debugging Logs");
        Assert.Empty(LinesOf(play, "SDK Debugging Logs"));
        ShowTab(play, "SDK Debugging");
        SceneObject own = play.Object("Tab-SDK Debugging").GetComponentsInChildren<SDKDebuggingEntry>().Find(static entry => entry.textTitle.Text == "Kidoz")!.Object;
        own.GetComponent<SDKDebuggingEntry>()!.btn.Click();
        Assert.True(SDKDebug.IsServiceInTestMode(SDKDebug.ServiceName.Kidoz));
        ShowTab(play, "SDK Debugging Logs");
        Assert.Equal(["line 0", "line 1", "line 2"], LinesOf(play, "SDK Debugging Logs").Select(static line => line.Split('\n')[0]));
    }

    /// <summary>
    /// Numbers are held between 0.25 and 5, and the field then shows the held value. A text that is
    /// no usable number, NaN included, leaves both the speed and the typed text as they are.
    /// </summary>
    [Theory]
    [InlineData("10", 5, "5")]
    [InlineData("0", 0.25f, "0.25")]
    [InlineData("fast", 1.5f, "fast")]
    [InlineData("NaN", 1.5f, "NaN")]
    public void The_games_speed_stays_in_its_limits(string typed, float speed, string shown)
    {
        using GamePlay play = Start();
        Clock.TimeScale = 1.5f;
        play.Do("console");
        ShowTab(play, "General");
        TextInput field = play.Find<TextInput>("Tab-General/Speed/Field");
        Assert.Equal("1.5", field.Text);
        // Emptied so that the typed text stands alone and is not joined to the 1.5 already there.
        field.SetQuietly("");
        play.Tap("Tab-General/Speed/Field");
        Touches.Type(typed + Key.ENTER);
        play.Step();
        Assert.Equal((speed, shown), (Clock.TimeScale, field.Text));
    }

    [Fact]
    public void The_figures_are_written_over_each_other_and_their_switch_is_remembered()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = Start(data))
        {
            play.Do("console");
            ShowTab(play, "General");
            play.Tap("Tab-General/Figures/Switch");
            // With the console closed, the figures in the next game can come only from the saved
            // switch.
            play.Do("run close");
        }
        using (GamePlay play = Start(data))
        {
            play.Step(2);
            PerformancePopUp figures = play.Find<PerformancePopUp>();
            // 256 of 8192 is 3.125 percent, written as 3.1. Blanks fill the unused places, so the
            // text keeps its width while the numbers change.
            Assert.Equal(("FPS:  60", "Memory:   256 MB /  8192 MB ( 3.1 %)"), (figures.frameIndicator.textLabel.Text, figures.memoryIndicator.textLabel.Text));
        }
        Directory.Delete(data, recursive: true);
    }

    /// <summary>
    /// The number is written with leading zeros to the length of the span, and up to "blanks" of
    /// those zeros become spaces: 5 in three places is 005, then " 05". Only zeros in front are
    /// blanked, and digits that do not fit are lost on the left, so 1234 leaves 234.
    /// </summary>
    [Theory]
    [InlineData(5, 3, 1, " 05")]
    [InlineData(1234, 3, 1, "234")]
    [InlineData(0, 5, 4, "    0")]
    [InlineData(123456, 5, 4, "23456")]
    public void A_number_fills_its_places(int number, int places, int blanks, string text)
    {
        Span<char> written = stackalloc char[places];
        PerformancePopUp.WriteNumber(written, number, blanks);
        Assert.Equal(text, written.ToString());
    }

    [Fact]
    public void A_tester_takes_part_in_any_test()
    {
        using GamePlay play = Start();
        // The null variant has to be passed over: the first variant line found below is number 2.
        // The second test has no variants and can be joined only as a whole, which gives variant 0
        // and no parameters.
        AppConfig.settings!.ab_tests.tests = [new() { test_id = 7, percentage = 0.25, enabled_countries = "ALL", variants = [null!, new() { variant_id = 2, parameters = "big" }] }, new() { test_id = 8 }];
        play.Do("console");
        ShowTab(play, "A/B");
        ABTestGroup[] groups = [.. play.Object("Tab-A/B").GetComponentsInChildren<ABTestGroup>()];
        groups[0].expand_button.Click();
        groups[0].GetComponentInChildren<ABTestVariantGroup>()!.assign_button.Click();
        Assert.Equal((7, 2, "big"), (ABTesting.test_id, ABTesting.variant_id, SavedData.GetString(ABTesting.KEY_AB_TEST_VARIANT_PARAMETERS, null)));
        groups[1].assign_test_button.Click();
        Assert.Equal((8, 0, ""), (ABTesting.test_id, ABTesting.variant_id, ABTesting.variant_parameters));
        play.Find<TextInput>("Own/OtherTest").Text = "12";
        play.Find<TextInput>("Own/OtherVariant").Text = "x";
        play.Step();
        play.Tap("Own/Assign");
        // The variant "x" is no number, so nothing is assigned, not even the valid test 12, and
        // test 8 from before stays.
        Assert.Equal(8, ABTesting.test_id);
        play.Find<TextInput>("Own/OtherVariant").Text = "3";
        play.Tap("Own/Assign");
        Assert.Equal((12, 3, "12"), (ABTesting.test_id, ABTesting.variant_id, play.Find<Label>("Own/Test").Text));
    }

    [Fact]
    public void A_tester_sees_how_far_every_ad_is_shows_it_and_switches_its_network()
    {
        using GamePlay play = Start();
        play.Do("console");
        ShowTab(play, "Ads");
        Assert.Equal("Ad services are disabled.", play.Object("Tab-Ads/List/Lines").GetComponentInChildren<Label>()!.Text);
        StandInNetwork network = new();
        // Starting a network replaces the notice in the open tab with one line for each entry of
        // unique_ads.
        network.Start(play);
        AdServiceData[] lines = [.. play.Object("Tab-Ads").GetComponentsInChildren<AdServiceData>()];
        Assert.Equal(AdServices.unique_ads.Count, lines.Length);

        AdData ad = AdServices.unique_ads[0];
        // Loads left are the most allowed minus the attempts made: 3 - 1 = 2, and 3 - 3 = 0 puts
        // the next load off to the next session. A most of -1 means no limit. A loaded ad with
        // attempt -1 has its 3 loads left and shows 0.00s, whatever its timeout says.
        foreach ((int state, int most, int attempt, string text) in new[]
        {
            (AdData.STATE_EMPTY, 3, 1, "max load attempts: 3, loads left: 2, next load: 2.5s."), (AdData.STATE_EMPTY, 3, 3, "max load attempts: 3, loads left: 0, next load: next session."),
            (AdData.STATE_EMPTY, -1, 9, "max load attempts: unlimited, loads left: unlimited, next load: 2.5s."), (AdData.STATE_LOADED, 3, -1, "max load attempts: 3, loads left: 3, next load: 0.00s."),
        })
        {
            (ad.state, ad.max_attempts, ad.attempt, ad.preload_timeout) = (state, most, attempt, 2.5);
            lines[0].Init(ad);
            Assert.EndsWith(text, lines[0].title_text.Text);
        }

        play.Tap("AdLine/Show");
        Assert.Equal((AdService.STATE_SHOWING_AD, ad, network), (network.state, network.ad_showing, AdServices.active_service));
        // A second ad asked for while one is showing must not take its place; the total of 1
        // further down shows that it was not counted either.
        lines[1].ShowAd();
        Assert.Same(ad, network.ad_showing);
        network.AdCompleted(true);
        Assert.EndsWith($"Ad type: {ad.type}\nReward given: True\n", play.Find<Label>("Tab-Ads/LastAd").Text);
        play.Tap("AdLine/Switch");
        Assert.Equal((AdService.STATE_DISABLED, "Enable"), (network.state, lines[0].disable_button_text.Text));

        AdServices.forced_ads_timeout = 0.5;
        ShowTab(play, "Stats");
        // Half a second was set, but the frames spent on changing tabs have already used some of
        // it, so only the first digit is compared. The format leaves out the zero before the
        // point.
        Assert.StartsWith("Forced Ads Timeout: .4", play.Find<Label>("Tab-Stats/List/Lines/Timeout").Text);
        Assert.Equal("Total Ads Shown: 1", play.Find<Label>("Tab-Stats/List/Lines/Total").Text);
    }

    /// <summary>
    /// Coins are kept, then removed, then the kept state is loaded. The 500 found by the next game
    /// can therefore come only from the snapshot.
    /// </summary>
    [Fact]
    public void A_kept_game_is_played_on_after_a_new_beginning()
    {
        string data = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = GamePlay.Start("MainRoom", data: data))
        {
            play.Do("run add_coins 500");
            play.Do("console");
            ShowTab(play, "Saved Data");
            play.Tap("Here/Tools/Keep");
            Button confirm = play.Find<Button>("Here/Name/Confirm");
            Assert.False(confirm.Interactable);
            // A name that would lead out of the folder keeps the button locked, just as no name
            // does. Spaces around a good name do no harm.
            play.Find<TextInput>("Here/Name/Field").Text = "../rich";
            Assert.False(confirm.Interactable);
            play.Find<TextInput>("Here/Name/Field").Text = " rich ";
            play.Tap("Here/Name/Confirm");
            play.Step(5);
            play.Do("run remove_coins");
            play.Find<SavedDataSnapshotEntry>().OnClickLoad();
            // The running game still writes its own coins before the restart. This 3 must not get
            // into the data just loaded.
            PlayerDataManager.Instance.Coins = 3; // the old game still runs for a moment
            Assert.True(GameLoop.IsRestarting);
        }
        using (GamePlay.Start("Meadow", data: data)) Assert.Equal(500, PlayerDataManager.Instance.Coins);
        Directory.Delete(data, recursive: true);
    }

    /// <summary>
    /// The console is opened in a window of one width and then resized to 600, so the layout has to
    /// be right both from the start and after shrinking from 1400.
    /// </summary>
    [Theory]
    [InlineData(600)]
    [InlineData(1400)]
    public void An_upright_window_has_room_for_kept_games_and_their_buttons(int widthBefore)
    {
        using GamePlay play = Start(size: (widthBefore, 1000));
        play.Do("console");
        DebugConsole.instance!.console.ShowCustomTab(play.Object("Tab-Saved Data"));
        play.Step(2);
        play.Do("resize 600x1000");
        play.Step(2);
        // A real tap, not a call to Click, so the button has to lie where a finger can reach it.
        // The restart proves that it was hit.
        play.Tap("Here/Tools/Reset");
        Assert.True(GameLoop.IsRestarting);
    }
}
