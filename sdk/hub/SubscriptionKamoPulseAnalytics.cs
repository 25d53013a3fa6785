/*
 * Turns what happens in the hub into events with a panel, an action, a category and a label. The
 * small methods choose these words and pass them to SendEvent or SendEventA, which add the current
 * placement, hand the event to DefaultEvents and write the same fields to the log through Note.
 * The placement is read at the moment of sending, so an event has to be sent before
 * SubscriptionPlacement is cleared, as SubscriptionRoot does when it closes its tabs. The one
 * thing remembered between calls is the group of the last opened game card, which ClickedDownload
 * writes into the install tracker.
 */
using System.Globalization;
using System.Text.Json;
using KamoKIDS.KamoPulsePackage;
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription;

/// <summary>Reports what parents do in the hub, and from where it was opened.</summary>
public static class SubscriptionKamoPulseAnalytics
{
    /// <summary>
    /// The first two serve as the action and also as the beginning of the category, as in
    /// "parents_tab_sign_in_button".
    /// </summary>
    private const string SIGN_IN = "parents_tab_sign_in", CREATE_ACCOUNT = "parents_tab_create_account", SUGGESTION = "sign_in_suggest_popup", GAMES = "Games";

    private sealed class State
    {
        /// <summary>The group of the catalogue in which a game was last opened.</summary>
        public string? LastClickTabName;
    }

    private static readonly PerRun<State> state = new();

    /// <summary>
    /// None is the answer both when no tab is open and when there is no hub; both give "Direct".
    /// Otherwise the enum member's name is the text, so renaming a member changes it.
    /// </summary>
    public static string CurrentTabString => SubscriptionRoot.CurrentlyOpenTab is var tab && tab == ContentTabType.None ? "Direct" : tab.ToString();

    // ---- the hub

    public static void TabOpened(ContentTabType tab) => SendEventA(null, "tab_opened", tab.ToString(), null);

    public static void NavigationBarClosed(ContentTabType tab, string? closedWith)
    {
        // Without the close button nothing is sent, whatever closed the hub, the Play button
        // included.
        if (SubscriptionDisplaySettings.DisplayNavigationBarCloseButton) SendEvent(null, "nav_bar_closed", tab.ToString(), closedWith);
    }

    public static void TabScrolled(ContentTabType tab, string scrolledAmount)
    {
        if (SubscriptionDisplaySettings.DisplayNavigationBarCloseButton) SendEventA(null, "tab_scrolled_percentage", tab.ToString(), scrolledAmount);
    }

    /// <summary>
    /// The action is the lower-case name of the object's runtime class, so renaming a view's class
    /// changes what is reported.
    /// </summary>
    public static void ViewBasicEvent(SubscriptionView subscriptionView, string category) => SendEvent("view", NameOf(subscriptionView), category, null);
    public static void PopupBasicEvent(SubscriptionPopup subscriptionPopup, string category) => SendEvent("popup", NameOf(subscriptionPopup), category, null);
    /// <summary>
    /// The number travels as the label; without one the label is an empty text, not null.
    /// </summary>
    public static void KamojamTabSimple(string action, int? value = null) => SendEvent("KamoJam", action, null, Write(value));
    public static void ParentalGateSuccess() => SendEventA(null, "parental_gate_success", null, null);
    public static void ParentalGateFailed() => SendEventA(null, "parental_gate_failed", null, null);

    // ---- the catalogue

    public static void GamesTabSimple(string action) => SendEvent(GAMES, action, null, null);
    public static void CategorySelected(string selectedCategory) => SendEventA(GAMES, "category_selected", selectedCategory, null);
    public static void CloesGameView(string closedFrom) => SendEvent(GAMES, "closed_games_sub_view", closedFrom, null);
    public static void TrackGameInstall(string bundle_id) => SendEvent(null, "game_installed", bundle_id, null);

    public static void OpenedGameCard(string appId, string tabName)
    {
        // Stays until another card is opened, so a later download is credited to this group.
        state.Value.LastClickTabName = tabName;
        SendEvent(GAMES, "opened_game_card", appId, null);
    }

    /// <summary>Remembers the way to a game, too, so that it can be told apart when the game is installed.</summary>
    public static void ClickedDownload(GamesTabGame gameData, bool isStoreLink, bool isPlayButton)
    {
        SendEvent(GAMES, isPlayButton ? "play_button_click" : "clicked_download", Write(gameData.app_id), isStoreLink ? "store_link" : "ios_native");
        // The property names of this anonymous object become the JSON keys, so renaming one
        // changes the stored text. If no card was opened before, s is an empty text.
        string referrer = JsonSerializer.Serialize(new { t = "games_tab", s = state.Value.LastClickTabName ?? "", ab_test_id = ABTesting.test_id, ab_test_variant_id = ABTesting.variant_id });
        KamoTools.SaveInstallTracker(new InstallTrackerData("kmc_panel", gameData.bundle_id, referrer));
    }

    // ---- the account

    public static void AccountBasicEvent(string category) => SendEvent("account", "", category, null);
    public static void SignInPopup(string closeWay) => SendEvent(null, SUGGESTION, closeWay, null);
    public static void SignInPopupSignInCompleted() => SignInPopup("sign_in_completed");
    public static void SignInParentsTab() => SendEvent(null, SIGN_IN, SIGN_IN + "_button", null);
    public static void SignInThirdParty() => SendEvent(null, SIGN_IN, SIGN_IN + "_third_party", null);
    public static void SignInStart() => SendEvent(null, SIGN_IN, SIGN_IN + "_start", null);
    public static void CreateAccountEmailConfirmation() => SendEvent(null, CREATE_ACCOUNT, CREATE_ACCOUNT + "_email_confirmed", null);
    public static void CreateAccountTabEnter() => SendEvent(null, CREATE_ACCOUNT, CREATE_ACCOUNT + "_tab_enter", null);
    public static void CreateAccountStart() => SendEvent(null, CREATE_ACCOUNT, CREATE_ACCOUNT + "_start", null);
    public static void FAQQuestionClicked(int questionId) => SendEvent(null, "faq_question", Write(questionId), null);
    public static void TrackKamoClubAgeFeedbackClose(string closeWay) => SendEvent(null, "kamoclub_age_feedback", closeWay, null);

    /// <summary>
    /// Goes to DefaultEvents directly, so it carries no placement from here and leaves no note in
    /// the log.
    /// </summary>
    public static void TrackKamoClubAgeFeedback(string ageGroup, int answeredOnShowedCount) => DefaultEvents.TrackKamoClubAgeFeedback(ageGroup, answeredOnShowedCount);

    // ---- how they are sent

    public static void SendEvent(string? panelLocation, string? action, string? category, string? label)
    {
        // The enum member's name is sent, for example "intro", and "none" once the placements are
        // cleared.
        DefaultEvents.TrackKamoClubEvent(SubscriptionPlacement.Placement.ToString(), SubscriptionPlacement.SubPlacement, panelLocation, action, category, label);
        Note("kmc", panelLocation, action, category, label);
    }

    public static void SendEventA(string? panelLocation, string? action, string? category, string? label)
    {
        DefaultEvents.TrackKamoClubEventA(SubscriptionPlacement.Placement.ToString(), SubscriptionPlacement.SubPlacement, panelLocation, action, category, label);
        // The name "kmc_a" tells these events in the log from those of SendEvent, which are noted
        // as "kmc".
        Note("kmc_a", panelLocation, action, category, label);
    }

    private static string NameOf(Component page) => page.GetType().Name.ToLowerInvariant();
    /// <summary>
    /// The invariant culture keeps the digits and sign the same in whatever language the device is
    /// set to.
    /// </summary>
    private static string Write(int? number) => number?.ToString(CultureInfo.InvariantCulture) ?? "";

    private static void Note(string name, string? panelLocation, string? action, string? category, string? label) =>
        EventLog.Write("event", ("group", "hub"), ("name", name), ("category", category), ("action", action), ("label", label),
            ("panel", panelLocation), ("placement", SubscriptionPlacement.Placement.ToString()), ("subPlacement", SubscriptionPlacement.SubPlacement));
}
