/*
 * Plays the parents' account pages with simulated taps, keys and waits, and checks what the pages
 * show, which requests reached the services and what sign-in state is left. Start leads most tests
 * through the parental gate to the profile page; Write, PassGate and PressAt do the recurring work
 * from there. Services is shared state: its mails supply confirmation links and reset codes, its
 * request list is counted, and a failure set on a path lasts until it is cleared, so the order of
 * these calls matters.
 */
using KamoKIDS;
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.UI;
using KamoKIDS.Subscription.Views;

namespace Tests;

/// <summary>Parents at work with their account.</summary>
public sealed class ProfileTabTests : WithServices
{
    private const string EMAIL = "jo.miller@post.example";

    /// <summary>
    /// Returns a play that stands on the profile page behind the gate; the caller disposes it. The
    /// settings object is the sign that the gate has opened, so a refused code ends in the Until
    /// here and not somewhere later in a test.
    /// </summary>
    private GamePlay Start(bool hasSilentServices = false)
    {
        GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"), hasSilentServices: hasSilentServices);
        play.Wait(1);
        SubscriptionRoot.Open(ContentTabType.Profile);
        play.Wait(1);
        PassGate(play);
        play.Until("object Content/Settings", within: hasSilentServices ? 120 : 10); // such a play runs ahead of the services
        return play;
    }

    /// <summary>
    /// Taps Key1, Key9, Key8 and Key4 in turn, so the gate must already be on the screen. Deleting
    /// an account brings the gate up once more, and tests call this again there.
    /// </summary>
    private static void PassGate(GamePlay play)
    {
        foreach (char digit in "1984") play.Tap($"Key{digit}");
        play.Wait(1);
    }

    /// <summary>
    /// The tap gives the field the keys, and the select-all in front makes the text replace what
    /// stands there: a second Write to Left/Password turns "abcdefgh" into "Abcdefg1" instead of
    /// adding to it.
    /// </summary>
    private static void Write(GamePlay play, string field, string text)
    {
        play.Tap(field);
        play.Do($"type \"{Key.SELECT_ALL}{text}\"");
    }

    /// <summary>
    /// Takes the text of the newest mail as the link to fetch. A sign-up must have sent that mail
    /// before, since Last throws on an empty list, and no other mail may have come after it.
    /// </summary>
    private void ConfirmAddress()
    {
        using HttpClient browser = new();
        browser.Send(new HttpRequestMessage(HttpMethod.Get, Services.Mails.Last().Text), TestContext.Current.CancellationToken).Dispose();
    }

    /// <summary>
    /// Looks at the start of the body, so service has to be its first field. The ampersand keeps
    /// SignUp from also counting a service whose name merely begins that way.
    /// </summary>
    private int CountOf(string service) => Services.Requests.Count(request => request.Body.StartsWith($"service={service}&", StringComparison.Ordinal));

    [Fact]
    public void A_parent_signs_up_confirms_the_address_signs_in_and_deletes_the_account()
    {
        using GamePlay play = Start();
        play.Tap("NoAccount/Create");
        play.Tap("NoAccount/Create");
        play.Wait(1);
        Assert.Single(SceneObject.FindAll<CreateKamoClubAccountView>());
        Write(play, "Left/Email", EMAIL);
        // Eight small letters are refused by the page itself. The terms are ticked and both
        // entries agree, so the kind of password is all that is left to object to, and no SignUp
        // request may go out. "Abcdefg1", just as long but with a capital and a digit, is accepted
        // below.
        Write(play, "Left/Password", "abcdefgh");
        Write(play, "Left/Again", "abcdefgh");
        play.Tap("Terms/Box");
        play.Tap("Right/Create");
        play.Wait(0.5f);
        Assert.Equal(0, CountOf("SignUp"));
        Write(play, "Left/Password", "Abcdefg1");
        Write(play, "Left/Again", "Abcdefg1");
        play.Tap("Right/Create");
        play.Until("object SuccessfulRegistrationPopup");
        play.Wait(1);
        Assert.Equal(1, CountOf("SignUp"));

        play.Tap("Paper/MainButton"); // not confirmed yet
        play.Until("object FailedRegistrationPopup");
        play.Wait(1);
        // The address is confirmed outside the game while the popup is open. Its button then has
        // to find that out and close the whole sign-up page.
        ConfirmAddress();
        play.Tap("FailedRegistrationPopup/Holder/Paper/MainButton");
        play.Until("gone CreateKamoClubAccountView");
        play.Wait(1);
        Assert.Equal(EMAIL, play.Find<Label>("Email/Value").Text);
        Assert.Equal("1", SavedData.GetString("subscription_signed_in_with_email", null));

        play.Tap("Footer/Delete");
        play.Wait(1);
        play.Tap("DeleteAccountPopup/Holder/Paper/MainButton");
        play.Wait(1);
        PassGate(play);
        Write(play, "Paper/Password", "Abcdefg2");
        play.Tap("DeleteAccountPasswordPopup/Holder/Paper/MainButton");
        play.Wait(1);
        Assert.True(play.Object("Errors/Note").Active);
        Write(play, "Paper/Password", "Abcdefg1");
        play.Tap("DeleteAccountPasswordPopup/Holder/Paper/MainButton");
        play.Until("object WarningHeaderPopup");
        Assert.Equal(SubscriptionLocalizationManager.GetUIValue("profile_tab_notif_acc_deletion_success"), play.Find<WarningHeaderPopup>().mainText.Text);
        Assert.False(AuthenticationData.signed_in);
        Assert.True(play.Object("Content/NoAccount").Active);
    }

    /// <summary>The whole way of an account. Each tap that asks the account service is tried while that fails, and then again.</summary>
    [Theory, InlineData(null), InlineData(global::Services.Failure.Error), InlineData(global::Services.Failure.Silence), InlineData(global::Services.Failure.Away)]
    public void Every_tap_on_the_way_through_an_account_leads_on_or_is_answered_with_a_sentence(global::Services.Failure? failure)
    {
        // The message in sentence is both the answer to a failure and the proper result of some
        // buttons, so Ask has to tell an old one from a new one.
        const string welcome = "SuccessfulRegistrationPopup/Holder/Paper/", almost = "FailedRegistrationPopup/Holder/Paper/", sentence = "object WarningHeaderPopup";
        using GamePlay play = Start(hasSilentServices: failure == global::Services.Failure.Silence);
        play.Tap("NoAccount/Create");
        play.Wait(1);
        Fill(("Left/Email", EMAIL), ("Left/Password", "Abcdefg1"), ("Left/Again", "Abcdefg1"));
        play.Tap("Terms/Box");
        Ask("Right/Create", "object SuccessfulRegistrationPopup");
        Ask(welcome + "OtherButton", sentence);
        Ask(welcome + "MainButton", "object FailedRegistrationPopup");
        Ask(almost + "OtherButton", sentence);
        Ask(almost + "MainButton", sentence);
        ConfirmAddress();
        Ask(almost + "MainButton", "gone CreateKamoClubAccountView");

        play.Tap("Right/Password/Action");
        play.Wait(1);
        Fill(("Left/Current", "Abcdefg1"), ("Left/New", "Abcdefg2"), ("Left/Again", "Abcdefg2"));
        Ask("Right/Save", "object ChangesSavedPopup");
        play.Tap("ChangesSavedPopup/Holder/Paper/MainButton");
        play.Until("gone ChangePasswordView");

        play.Tap("Footer/SignOut");
        play.Wait(0.5f);
        play.Tap("NoAccount/SignIn");
        play.Wait(1);
        play.Tap("Left/Forgot");
        play.Wait(1);
        Fill(("Paper/Email", EMAIL));
        Ask("ForgotPasswordPopup/Holder/Paper/MainButton", "object ResetPasswordPopup");
        // The newest mail now holds the reset code, and its text is typed as it is, whereas
        // ConfirmAddress takes the text of a mail as a link.
        Fill(("Code/Typed", Services.Mails.Last().Text), ("Paper/New", "Abcdefg3"), ("Paper/Again", "Abcdefg3"));
        Ask("ResetPasswordPopup/Holder/Paper/MainButton", "gone ResetPasswordPopup");
        Fill(("Left/Email", EMAIL), ("Left/Password", "Abcdefg3"));
        Ask("Left/SignIn", "gone SignInKamoclubView");

        play.Tap("Footer/Delete");
        play.Wait(1);
        play.Tap("DeleteAccountPopup/Holder/Paper/MainButton");
        play.Wait(1);
        PassGate(play);
        Fill(("Paper/Password", "Abcdefg3"));
        Ask("DeleteAccountPasswordPopup/Holder/Paper/MainButton", "gone DeleteAccountPasswordPopup");
        play.Until(sentence);
        Assert.False(AuthenticationData.signed_in);

        void Fill(params (string Field, string Text)[] form)
        {
            foreach ((string field, string text) in form) Write(play, field, text);
        }

        // Taps a button and waits for what next describes. With a failure given, it first taps
        // while /accounts fails, steps until the loading popup is gone and demands a message or a
        // shown error note; then it clears the failure and taps again. With null just the second
        // half runs, so that case walks the way without trouble.
        void Ask(string button, string next)
        {
            if (failure is { } trouble)
            {
                // A message left by the step before would satisfy the check below even if this
                // button said nothing.
                play.Until("gone WarningHeaderPopup");
                Services.Failures.Set("/accounts", trouble);
                play.Tap(button);
                while (LoadingPopup.IsOpened) play.Step();
                Assert.True(SceneObject.FindAll<WarningHeaderPopup>().Any() || SceneObject.FindAll<ErrorMessage>().Any(static note => note.IsShown), $"{button} says nothing");
                Services.Failures.Clear();
            }
            // Where next is itself a message, the one from the failed try would end the Until at
            // once, before the second tap was answered.
            play.Until("gone WarningHeaderPopup");
            play.Tap(button);
            play.Until(next, within: 60);
            play.Wait(1);
        }
    }

    [Fact]
    public void The_page_is_covered_until_the_provider_has_said_whose_account_is_to_go()
    {
        using GamePlay play = Start();
        AuthenticationData.signed_in = true;
        DeleteAccountPopup.RequestToken(parentalGateSuccess: true);
        play.Until("object AccountChooserPopup");
        play.Wait(1);
        Assert.True(LoadingPopup.IsOpened);
        // Backing out of the chooser counts as an answer too: it must bring a message and take the
        // loading popup away, or the page would stay covered.
        play.Do("back");
        play.Until("object WarningHeaderPopup");
        play.Wait(1);
        Assert.False(LoadingPopup.IsOpened);
    }

    [Fact]
    public void Who_backs_out_of_deleting_the_account_cannot_press_enter_for_it_any_more()
    {
        using GamePlay play = Start();
        DeleteAccountPasswordPopup.Open(static _ => { });
        play.Wait(1);
        Write(play, "Paper/Password", "Abcdefg1");
        play.Do("back");
        // No wait stands between back and enter, so the key arrives while the popup may still be
        // closing. If the popup took it, an InitiateAuth request would show in the count.
        Touches.Type($"{Key.ENTER}");
        play.Wait(1);
        Assert.Equal(0, CountOf("InitiateAuth"));
    }

    [Fact]
    public void Whoever_signs_in_before_confirming_the_address_can_go_on_once_it_is_confirmed()
    {
        using GamePlay play = Start();
        // Makes the unconfirmed account without the sign-up page, so that the sign-in page is the
        // one to meet the unconfirmed address.
        CognitoManager.SignUp(EMAIL, "Abcdefg1", promotions: false, newsletter: false, static _ => { });
        play.Tap("NoAccount/SignIn");
        play.Wait(1);
        Write(play, "Left/Email", EMAIL);
        Write(play, "Left/Password", "Abcdefg1");
        play.Tap("Left/SignIn");
        play.Until("object FailedRegistrationPopup");
        play.Wait(1);
        play.Tap("FailedRegistrationPopup/Holder/Paper/MainButton");
        play.Wait(1);
        Assert.Single(SceneObject.FindAll<FailedRegistrationPopup>());
        ConfirmAddress();
        play.Tap("FailedRegistrationPopup/Holder/Paper/MainButton");
        play.Until("gone SignInKamoclubView");
        Assert.True(AuthenticationData.signed_in);
    }

    [Fact]
    public void The_great_play_button_makes_room_for_a_page_over_the_title_menu()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"));
        SubscriptionRoot.Open(ContentTabType.None);
        play.Wait(1);
        BaseNavigationBar bar = play.Find<BaseNavigationBar>();
        SignInKamoclubView.Open();
        play.Wait(1);
        play.Tap("Content/Create"); // one page takes the other's place
        play.Wait(1);
        // The sign-in and sign-up pages belong to the Profile tab, and a page laid in front does
        // not change that. So the first back leaves Profile selected, and the second, which closes
        // the account page, returns the bar to Play.
        Assert.Equal(ContentTabType.Profile, bar.Selected);
        TabUnavailableView.Open();
        play.Wait(1);
        play.Do("back"); // closes what lies in front
        play.Wait(1);
        Assert.Empty(SceneObject.FindAll<TabUnavailableView>());
        Assert.Equal(ContentTabType.Profile, bar.Selected);
        play.Do("back");
        play.Wait(1);
        Assert.Equal(ContentTabType.Play, bar.Selected);
    }

    /// <summary>
    /// One window is a little taller than wide (960 / 1010 is about 0.95), the other a little wider
    /// than tall (1000 / 950 is about 1.05), so the layout is tried on both sides of square.
    /// </summary>
    [Theory, InlineData(960, 1010), InlineData(1000, 950)]
    public void The_invitation_lies_beside_the_hubs_bar_in_nearly_square_windows(int width, int height)
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"), size: (width, height));
        SubscriptionRoot.Open(ContentTabType.None);
        play.Until("object SignInGroup/Holder");
        play.Wait(1);
        Assert.True(Canvases.PixelsOf((RectTransform)play.Object("SignInGroup/Holder").Transform)
            .Cut(Canvases.PixelsOf((RectTransform)play.Object("PlayButton/Scaler/Holder/Button").Transform)).IsEmpty);
        play.Tap("SignInGroup/Holder/SignIn");
        play.Until("object SubscriptionParentalGatePopup");
    }

    [Fact]
    public void A_wrong_code_for_a_new_password_is_told()
    {
        using GamePlay play = Start();
        ResetPasswordPopup popup = ResetPasswordPopup.Open(EMAIL);
        Assert.Contains(EMAIL, popup.descriptionText.Text, StringComparison.Ordinal);
        play.Wait(1);
        Write(play, "Code/Typed", "000000");
        // Typing starts at the tapped box and overwrites: 078 put into 000000 from the third box
        // on gives 00, 078 and 0. The drag from the sixth box back to the first selects them all,
        // so the next six digits replace everything.
        play.Tap("Code/Box3");
        play.Do("type 078");
        Assert.Equal("000780", popup.codeInput.Text);
        play.Do("drag Code/Box6 to Code/Box1");
        play.Do("type 123456");
        Assert.Equal("123456", popup.codeInput.Text);
        Write(play, "Paper/New", "Abcdefg1");
        Write(play, "Paper/Again", "Abcdefg1");
        play.Tap("ResetPasswordPopup/Holder/Paper/MainButton");
        play.Until("object WarningHeaderPopup");
        Assert.NotEmpty(play.Find<WarningHeaderPopup>().mainText.Text);
    }

    [Fact]
    public void A_parent_signs_up_by_keyboard_alone()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"));
        play.Wait(1);
        SubscriptionRoot.Open(ContentTabType.Profile);
        play.Wait(1);
        play.Do("type 1984");
        play.Until("object Content/Settings");
        play.Wait(1);
        PressAt(play, "NoAccount/Create", Key.ENTER);
        play.Wait(1);
        foreach ((string field, string text) in new[] { ("Left/Email", EMAIL), ("Left/Password", "Abcdefg1"), ("Left/Again", "Abcdefg1") }) PressAt(play, field, text);
        PressAt(play, "Newsletter/Box", ' ');
        PressAt(play, "Terms/Box", ' ', isBack: true);
        PressAt(play, "Right/Create", Key.ENTER);
        play.Step();
        Touches.Type($"{Key.ENTER}"); // the page waits behind the loading popup: nothing is sent twice
        play.Until("object SuccessfulRegistrationPopup");
        play.Wait(1);
        Assert.Equal(1, CountOf("SignUp"));
        PressAt(play, "SuccessfulRegistrationPopup/Holder/Paper/MainButton", ' ');
        play.Until("object FailedRegistrationPopup"); // the address is not confirmed yet
    }

    [Theory, InlineData(1280, 720), InlineData(1024, 768), InlineData(1600, 720), InlineData(768, 1024), InlineData(400, 860)]
    public void The_parents_page_shows_long_addresses_and_the_services_own_texts_whole(int width, int height)
    {
        const string address = "annabelle.konstantinopoulos-winterfeld@postfach.example";
        // The hub fails while the game starts, so the texts in element_bindings do not come from
        // it. They are read, lengthened and written to the hub's file before the failure is
        // cleared, so that its first good answer already holds the changed ones.
        Services.Failures.Set("/hub", global::Services.Failure.Error);
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"), size: (width, height));
        play.Wait(1);
        // Each text gets an Ü in front and its first quarter again at the end: "Password" becomes
        // "ÜPasswordPa". The Ü marks a text as the hub's, and the added length tries the room. The
        // division drops the remainder, so a text under four characters gets just the Ü.
        Dictionary<string, string> foreign = SubscriptionLocalizationManager.element_bindings.ToDictionary(static text => text.Key, static text => $"Ü{text.Value}{text.Value[..(text.Value.Length / 4)]}");
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(Services.Folder, "hub")).FullName, "games_data.json"),
            System.Text.Json.JsonSerializer.Serialize(new { version = "9.1", translations = foreign }));
        Services.Failures.Clear();
        SubscriptionRoot.Open(ContentTabType.Profile);
        play.Wait(1);
        PassGate(play);
        play.Until("object Content/Settings");
        (AuthenticationData.display_email, AuthenticationData.pseudo_id, AuthenticationData.signed_in_using_email, AuthenticationData.signed_in) = (address, "087607530460", true, true);
        play.Wait(1);

        List<(string Text, Rect Ink)> seen = [];
        foreach (Label label in play.Object("SubscriptionRoot").GetComponentsInChildren<Label>().Where(static label => label is { IsEffective: true, Color.A: > 0, LetterCount: > 0 }))
        {
            // A label passes if it bears the mark, is the address, or has no letter after its
            // first character, as with numbers. Anything else is a text that did not come from the
            // hub.
            Assert.True(label.Text[0] == 'Ü' || label.Text is address || !label.Text[1..].Any(char.IsLetter), $"{label.Object.Path} says '{label.Text}'");
            Rect ink = InkOf(label), room = Canvases.PixelsOf(label.RectTransform);
            // The letters may stick out of their label by less than two pixels to the left or
            // right; the height is not compared.
            Assert.True(ink.X > room.X - 2 && ink.Max.X < room.Max.X + 2, $"{label.Object.Path} needs more room for '{label.Text}'");
            // Compares with the labels seen so far and adds this one afterwards, so each pair is
            // compared once and no label with itself.
            Assert.All(seen, other => Assert.True(other.Ink.Cut(ink).IsEmpty, $"'{other.Text}' and '{label.Text}' cover each other"));
            seen.Add((label.Text, ink));
        }
        Assert.Contains(seen, static one => one.Text == address);

        // Gives the rectangle around the letters that are seen. The bounds start inside out, at
        // the largest and smallest float, so that the first letter sets both. Corners 0 and 2 lie
        // opposite each other and are enough for an upright letter.
        static Rect InkOf(Label label)
        {
            Vector2 min = new(float.MaxValue), max = new(float.MinValue);
            Span<Vector2> corners = stackalloc Vector2[4];
            for (int i = 0; i < label.LetterCount; i++)
            {
                if (!label.IsLetterSeen(i)) continue;
                label.GetCorners(i, corners);
                Vector3 low = label.Transform.ToWorld(new Vector3(corners[0], 0)), high = label.Transform.ToWorld(new Vector3(corners[2], 0));
                (min, max) = (Vector2.Min(min, new Vector2(low.X, low.Y)), Vector2.Max(max, new Vector2(high.X, high.Y)));
            }
            return Rect.Between(min, max);
        }
    }

    [Theory, InlineData("720x1280"), InlineData("960x1280"), InlineData("1024x768")]
    public void The_first_and_the_last_thing_of_a_form_are_in_reach_in_a_narrow_window(string size)
    {
        using GamePlay play = Start();
        play.Do("resize " + size);
        play.Wait(1);
        CreateKamoClubAccountView.Open();
        play.Wait(1);
        Write(play, "Left/Email", EMAIL);
        // The window goes wide and narrow again while the page is open: the layout may change, but
        // what was typed has to survive.
        play.Do("resize 1280x720");
        play.Wait(1);
        play.Do("resize " + size);
        Assert.Equal(EMAIL, play.Find<TextInput>("Left/Email").Text);
        play.Tap("Right/SignIn");
        play.Until("object SignInKamoclubView");
    }

    /// <summary>Goes on with the tab key, or back, until something has the keys, and types.</summary>
    private static void PressAt(GamePlay play, string name, object keys, bool isBack = false)
    {
        SceneObject wanted = play.Object(name);
        // Steps after each tab so that the focus can move before it is looked at again. The limits
        // of 20 forward and 3 back end a search that leads nowhere, and the Assert below then
        // fails instead of the loop running on.
        for (int i = 0; i < (isBack ? 3 : 20) && (Interface.Focus as Component)?.Object != wanted; i++)
        {
            Touches.Type($"{(isBack ? Key.BACK_TAB : Key.TAB)}");
            play.Step();
        }
        Assert.Same(wanted, (Interface.Focus as Component)?.Object);
        Touches.Type($"{keys}");
        play.Step();
    }

    [Theory]
    [InlineData(global::Services.Failure.Error), InlineData(global::Services.Failure.Silence), InlineData(global::Services.Failure.Page)]
    public void A_sign_in_that_nobody_answers_ends_with_one_message_and_the_way_back(global::Services.Failure failure)
    {
        using GamePlay play = Start(hasSilentServices: true);
        Services.Failures.Set("/accounts", failure);
        play.Tap("NoAccount/SignIn");
        play.Wait(1);
        Write(play, "Left/Email", EMAIL);
        Write(play, "Left/Password", "Abcdefg1");
        play.Tap("Left/SignIn");
        // Under silence no answer comes at all, so the game itself has to give up waiting, and it
        // must do so within these 32 seconds.
        play.Until("object WarningHeaderPopup", within: 32);
        play.Wait(0.6f);
        Assert.False(LoadingPopup.IsOpened);
        Assert.Single(SceneObject.FindAll<WarningHeaderPopup>());
        Assert.Equal(SubscriptionLocalizationManager.GetUIValue("something_went_wrong"), play.Find<WarningHeaderPopup>().mainText.Text); // it is not the password
        play.Tap("Left/SignIn");
        // Under silence the second request is still waiting after 0.6 seconds. With the other
        // failures its own new message may already be there, so the check would not hold.
        if (failure == global::Services.Failure.Silence)
        {
            play.Wait(0.6f);
            Assert.Empty(SceneObject.FindAll<WarningHeaderPopup>()); // the next try takes the old message away
        }
        play.Until("gone LoadingPopup", within: 32);
        play.Wait(0.6f);
        Assert.Single(SceneObject.FindAll<WarningHeaderPopup>());
        play.Do("back");
        play.Wait(1);
        Assert.Empty(SceneObject.FindAll<SignInKamoclubView>());
    }

    [Fact]
    public void A_page_that_goes_before_its_answer_comes_leaves_nobody_waiting()
    {
        using GamePlay play = Start(hasSilentServices: true);
        Services.Failures.Set("/accounts", global::Services.Failure.Silence);
        play.Tap("NoAccount/SignIn");
        play.Wait(1);
        Write(play, "Left/Email", EMAIL);
        Write(play, "Left/Password", "Abcdefg1");
        play.Tap("Left/SignIn");
        play.Wait(0.5f);
        // Shows that the request is under way; without this the same check at the end would prove
        // nothing.
        Assert.True(LoadingPopup.IsOpened);
        SubscriptionRoot.Open(ContentTabType.KamoJam); // which closes the page
        play.Until("gone SignInKamoclubView");
        play.Wait(0.5f);
        Assert.False(LoadingPopup.IsOpened);
    }
}
