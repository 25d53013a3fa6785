/*
 * Checks the account forms and the calls behind them, from the exact body of a request to the
 * place of a field on its sheet. The games run in the small Meadow scene, where the forms are
 * opened directly. Calls return at once and answer through callbacks while the game is stepped, so
 * each test waits in game time before it looks at what was heard. What the service received is
 * read from the list of its requests.
 */
using KamoKIDS;
using KamoKIDS.IABrowser;
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.UI;
using KamoKIDS.Subscription.Views;

namespace Tests;

/// <summary>How the account service is asked, and what parents read of it.</summary>
public sealed class AccountFormTests : WithServices
{
    /// <summary>
    /// The second of waiting lets the game's own first requests pass before a test sends its own.
    /// </summary>
    private GamePlay Start()
    {
        GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"), hasSilentServices: true);
        play.Wait(1);
        return play;
    }

    [Fact]
    public void A_function_is_told_who_asks_and_asked_one_thing_at_a_time()
    {
        // Has to be written before the game starts and asks for it. Its country and key come back
        // below as "country=LT" and "publicKey=pk".
        string own = Path.Combine(Directory.CreateDirectory(Path.Combine(Services.Folder, "config")).FullName, "com.kamokids.app.crownlings.android.json");
        File.WriteAllText(own, """{"info": {"country": "LT"}, "settings": {"app_key": "pk"}}""");
        using GamePlay play = Start();
        Authentication.DeviceID = "dev-1";
        List<string> heard = [];
        // Counts the requests that have arrived when the first answer comes. One means that the
        // second call was held back until then, though both were made in the same frame.
        DatabaseConnector.AddFeedbackEmail("mum@example.org", _ => heard.Add($"first, then {Services.Requests.Count(static request => request.Path.EndsWith("addFeedbackEmail", StringComparison.Ordinal))}"));
        DatabaseConnector.AddFeedbackEmail("dad@example.org", _ => heard.Add("second"));
        DatabaseConnector.UpdateOmnisedContact(promotions: true, newsletter: true, null);
        play.Wait(1);
        Assert.Equal(["first, then 1", "second"], heard);
        // The body is form encoded: "@" becomes %40 and ";" becomes %3B.
        Assert.Equal($"emailToAdd=mum%40example.org&device_id_singular=dev-1&deviceId=dev-1&auth_provider=0&country=LT&platform=android&publicKey=pk&debug=False%3B%3BNONE%3B{KamoKidsSubscriptionPackageVersions.GetPackageVersion()}%3B983%3B{Device.AppVersion}",
            Services.Requests.First(static request => request.Path.EndsWith("addFeedbackEmail", StringComparison.Ordinal)).Body);
        // The two consents become one repeated field, contentTypes[], with a value for each.
        // Nobody is signed in, so id and address are empty.
        Assert.Equal("pseudoId=&email=&origin=app&contentTypes%5B%5D=kmc_promotional&contentTypes%5B%5D=kmc_newsletter",
            Services.Requests.Single(static request => request.Path.EndsWith("updateOmnisendContact", StringComparison.Ordinal)).Body);
    }

    [Fact]
    public void Nobody_waits_longer_than_half_a_minute_and_the_account_stays()
    {
        using GamePlay play = Start();
        (AuthenticationData.pseudo_id, AuthenticationData.signed_in) = ("4711", true);
        // Without a device id the call gets no success, yet its callback must still come, with
        // False, within the 31 seconds waited below.
        Authentication.DeviceID = null;
        List<string> heard = [];
        DatabaseConnector.AddFeedbackEmail("mum@example.org", isSent => heard.Add($"feedback {isSent}"));
        play.Wait(31);
        Assert.Equal(["feedback False"], heard);
        Authentication.DeviceID = "dev-1";
        // The service now answers with something that is not its own, and an answer alone must not
        // pass for success. The name needs global:: because Services is also a property here.
        Services.Failures.Set("/accounts", global::Services.Failure.Page);
        DatabaseConnector.AddFeedbackEmail("mum@example.org", isSent => heard.Add($"to a hotel's network {isSent}"));
        play.Wait(1);
        Assert.Equal("to a hotel's network False", heard[^1]);
        // A service in trouble says nothing about the account, so the parent stays signed in. Only
        // the clear answer further down, that the account is unknown, signs out and empties the
        // id.
        Services.Failures.Set("/accounts", global::Services.Failure.Error);
        Authentication.SignInSilently();
        play.Wait(1);
        Assert.True(AuthenticationData.signed_in);
        Services.Failures.Clear();
        Authentication.SignInSilently(); // the service does not know this account
        play.Wait(1);
        Assert.Equal((false, ""), (AuthenticationData.signed_in, AuthenticationData.pseudo_id));
    }

    [Fact]
    public void A_damaged_question_is_left_out_however_often_the_list_is_shown()
    {
        using GamePlay play = Start();
        // Three sections, of which the middle one has no mark between question and answer. It must
        // be dropped without taking its neighbours along, which leaves A and C.
        SubscriptionLocalizationManager.SetUIBindings(new Translations { faq_body_v4_android = "A?<question_end>a<section_end>B? b<section_end>C?<question_end>c<section_end>" });
        QuestionsView.Open();
        play.Wait(1);
        FAQGroup list = play.Find<FAQGroup>();
        // Switching the list off and on shows it a second time. Rows that were added again,
        // instead of replaced, would make the second comparison fail.
        for (int i = 0; i < 2; i++)
        {
            Assert.Equal(["A? a", "C? c"], list.childViewHolder.Object.GetComponentsInChildren<FAQChildView>().Select(static row => $"{row.header.Text} {row.body.Text}"));
            (list.Object.Active, list.Object.Active) = (false, true);
        }
    }

    [Theory, InlineData(1000, 950), InlineData(960, 1010)]
    public void The_forms_keep_to_their_sheet_in_nearly_square_windows(int width, int height)
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"), size: (width, height));
        SubscriptionRoot.Open(ContentTabType.None);
        play.Wait(1);
        CreateKamoClubAccountView.Open();
        play.Wait(1);
        Rect sheet = Canvases.PixelsOf((RectTransform)play.Object("Room/Sheet").Transform);
        // The part that sheet and buttons share must be empty, so the buttons may not overlap the
        // sheet at all.
        Assert.True(sheet.Cut(Canvases.PixelsOf((RectTransform)play.Object("Holder/Buttons").Transform)).IsEmpty);
        foreach (string part in new[] { "Left/Email", "Terms/Box", "Right/Create" })
        {
            Rect pixels = Canvases.PixelsOf((RectTransform)play.Object(part).Transform);
            // For upright rectangles, two opposite corners inside mean that the whole part is
            // inside.
            Assert.True(sheet.Contains(pixels.Min) && sheet.Contains(pixels.Max), part);
        }
    }

    [Fact]
    public void What_a_form_says_of_a_mistake_goes_once_something_else_is_typed()
    {
        using GamePlay play = Start();
        // Select runs lazily, so each form is opened only when the loop reaches it, after the one
        // before was closed. Turned into a list first, all four would be open at once.
        foreach ((HubPage form, string[] fields) in new (Func<HubPage>, string[])[]
        {
            (CreateKamoClubAccountView.Open, ["Left/Email"]),
            (ChangePasswordView.Open, ["Left/Current", "Left/New", "Left/Again"]),
            (ForgotPasswordPopup.Open, ["Paper/Email"]),
            (() => AccountPages.OpenPopup<DeleteAccountPasswordPopup>(), ["Paper/Password"]),
        }.Select(static row => (row.Item1(), row.Item2)))
        {
            play.Wait(1);
            ErrorMessage note = form.Object.GetComponentsInChildren<ErrorMessage>()[0];
            foreach (string field in fields)
            {
                // Shown anew for each field, since typing into the one before has hidden it.
                note.ShowError("Not like that");
                play.Tap(field);
                // Choosing a field is not yet a correction: the note stays after the tap and goes
                // with the first letter.
                Assert.True(note.IsShown);
                play.Do("type x");
                Assert.False(note.IsShown, $"{form.Object.Name} {field}");
            }
            form.Close();
            play.Wait(1);
        }
    }

    [Fact]
    public void The_words_beside_a_box_tick_it_and_their_links_open_pages()
    {
        using GamePlay play = Start();
        CreateKamoClubAccountView form = CreateKamoClubAccountView.Open();
        play.Wait(1);
        play.Tap("Newsletter/Text");
        play.Tap("Left/Terms/Text"); // and the
        Assert.True(form.newsletterConsentToggle.IsOn && form.termsAndConditionsToggle.IsOn);
        Label words = play.Find<Label>("Left/Terms/Text");
        Rect row = Canvases.PixelsOf(words.RectTransform);
        // Goes along the middle of the row, pixel by pixel, to the first that belongs to the link,
        // then 9 further in so that the tap does not land on its edge: found at 200, it taps at
        // 209.
        int link = Enumerable.Range((int)row.X, (int)row.Width).First(x => words.LinkAt(new Vector2(x, row.Center.Y)) == "terms") + 9;
        // The rectangle counts its height from the bottom and the tap from the top, so it is
        // turned over: 300 of 720 becomes 420.
        play.Do($"tap {link} {Screen.Height - (int)row.Center.Y}");
        play.Wait(1);
        // The box was ticked before, so a tap on the link that also reached the box would have
        // cleared it.
        Assert.True(form.termsAndConditionsToggle.IsOn);
        Assert.Single(SceneObject.FindAll<PageReader>());
    }
}
