/*
 * Answers the game's ad calls, which the constructor registers by name, with cards made from the
 * catalogue, and reports what happens through KamoAds.SendMessage. A load call chooses a game,
 * waits for its pictures and puts a Promotion on the shelf for its kind. A show call takes it off
 * again, so one load serves at most one showing. A Promotion holds a counted claim on its
 * pictures, which the card's end, HidePanel or a later load gives back. The panel stays up until
 * it is hidden or replaced, so it is kept in a field together with its Promotion.
 */
using KamoKIDS.Ads;
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Tools;

namespace KamoKIDS.Subscription;

/// <summary>
/// The library of the maker's own ads on a desktop: cards with other games of the catalogue, which lies on the device already. It fetches
/// nothing, counts nobody, and has no use for most settings. Without a catalogue there is no ad.
/// </summary>
internal sealed class HouseAds : NativeClass
{
    /// <summary>
    /// The kinds are parts of the names of calls and messages: "Panel" gives loadPanel and
    /// OnPanelShowCallback. Changing one changes what the game has to call and listen to.
    /// </summary>
    private const string CARD = "ads/HouseAdCard", PANEL_KIND = "Panel", PICTURE_KIND = "Interstitial";

    /// <summary>
    /// The constructor gives each of these names a handler that does nothing, so the call is
    /// accepted without effect.
    /// </summary>
    private static readonly IReadOnlyList<string> unneeded =
    [
        "init", "setStaticEvents", "setVideoInterstitialEvents", "setVideoEvents", "setPlayableEvents", "setPanelEvents", "setProductionAppIdRequest", "setConversionModelUpdate", "setLoggedMessageEvent",
        "setDebugMode", "setCacheIdleTimeout", "setCacheFailedTimeout", "setCacheHandleTimeout", "setConnectionTimeout", "setVastUrl", "setCacheStaticLimit", "setCacheVideoLimit", "setCachePanelLimit",
        "setCachedAdsQueueLimit", "setAutoCacheStaticState", "setAutoCacheVideoState", "setAutoCachePanelState", "setCachedAdsQueueState", "interstitialVideoDuration", "setCampaignCappingState",
        "setCreativeCappingState", "setGameCappingState", "setCampaignInRowCappingState", "setCreativeInRowCappingState", "setGameInRowCappingState", "setCampaignMaxLoadsCappingState",
        "setCreativeMaxLoadsCappingState", "setGameMaxLoadsCappingState", "setCampaignsCappedByAdType", "setCreativeCappedByAdType", "setGamesCappedByAdType", "setCampaignsInRowLimit", "setCreativeInRowLimit",
        "setGameInRowLimit", "setCappingPerCampaign", "setCappingPerCreative", "setCappingPerGame", "setInstallAppTracking", "setInstallTrackingUrl", "setSingularEnabled",
    ];

    private enum Shelf { Picture, Film, Panel }

    /// <summary>A game whose pictures are there.</summary>
    private sealed record Promotion(GamesTabAssets Catalogue, GamesTabGame Game)
    {
        /// <summary>
        /// Gives back the one claim that LoadPromotionAssets made, so it belongs to each Promotion
        /// once. The pictures stay as long as others hold them.
        /// </summary>
        public void Release() => Catalogue.UnloadPromotionAssets(Game);
    }

    /// <summary>Those that wait to be shown. A film that is there for one kind of ad is there for the other.</summary>
    private readonly Dictionary<Shelf, Promotion> loaded = [];
    /// <summary>Identifiers of games that are not to be advertised.</summary>
    private readonly List<string> filters = [];
    /// <summary>
    /// A bundle_id that narrows the choice to one game. When its length is zero, Choose does not
    /// narrow by it.
    /// </summary>
    private string campaign = "";
    /// <summary>
    /// Read when a film is shown, not when it is loaded, so a change also counts for a film that
    /// already waits.
    /// </summary>
    private bool areFilmsCloseable;
    /// <summary>
    /// Counts the choices made for all kinds of ads together.
    /// </summary>
    private int turn;
    /// <summary>
    /// The panel that is up, with the claim on its pictures that HidePanel has to give back.
    /// </summary>
    private (HouseAdPanel Object, Promotion Promotion)? panel;

    public HouseAds()
    {
        foreach (string name in unneeded) Add(name, static _ => { });
        Add("setCloseableVideo", arguments => areFilmsCloseable = (bool)arguments[0]!);
        foreach (string kind in (string[])[PICTURE_KIND, "InterstitialVideo", "RewardedVideo"])
        {
            // The call returns without waiting; the game learns the outcome from the Loaded or
            // NoFill message.
            Add($"load{kind}", arguments => _ = Load(kind));
            Add($"show{kind}", _ => Show(kind));
            Add($"showCached{kind}", arguments =>
            {
                Show(kind);
                _ = Load(kind, isAsked: false); // a tester has looked at what waited for a player
            });
        }
        Add("loadPlayable", static _ => Tell("Playable", "NoFill"));
        foreach (string show in (string[])["showPlayable", "showCachedPlayable"]) Add(show, static _ => Tell("Playable", "Error", "no playable ads"));
        Add("loadPanel", arguments => _ = Load(PANEL_KIND));
        Add("showPanel", arguments => ShowPanel((bool)arguments[0]!, (AdOffset)arguments[1]!));
        Add("hidePanel", arguments => HidePanel((bool)arguments[0]!));
        Add("addFilter", arguments => filters.Add((string)arguments[0]!));
        Add("removeFilter", arguments => filters.Remove((string)arguments[0]!));
        Add("getFilters", _ => filters.ToArray());
        Add("setTargetAdCampaign", arguments => campaign = (string)arguments[0]!);
        Add("getTargetAdCampaign", _ => campaign);
        Add("getConversionModelJson", static _ => null);
    }

    /// <summary>
    /// Both kinds of film fall to the last case and share a shelf, so loading a RewardedVideo
    /// replaces an InterstitialVideo that still waits.
    /// </summary>
    private static Shelf ShelfOf(string kind) => kind switch { PANEL_KIND => Shelf.Panel, PICTURE_KIND => Shelf.Picture, _ => Shelf.Film };
    private static void Tell(string kind, string news, string text = "") => KamoAds.SendMessage($"On{kind}{news}Callback", text);

    /// <summary>Games take turns. Those that are here already need no ad.</summary>
    private GamesTabGame? Choose(GamesTabAssets catalogue)
    {
        // If this is null, no game is left out as installed.
        IReadOnlySet<string>? installed = GameShop.ReadInstalled();
        GamesTabGame[] games = [.. catalogue.apps.Where(game => installed?.Contains(game.bundle_id) != true && !filters.Contains(game.bundle_id) && (campaign.Length == 0 || game.bundle_id == campaign))];
        // With three games left, turns 0, 1, 2 and 3 give games 0, 1, 2 and 0. The number points
        // into the filtered list, so a changed filter can change whose turn it is.
        return games.Length == 0 ? null : games[turn++ % games.Length];
    }

    /// <param name="isAsked">Otherwise the game believes that there is one, and measures no time.</param>
    private async Task Load(string kind, bool isAsked = true)
    {
        if (SubscriptionAssets.gamesTab is not { } catalogue || Choose(catalogue) is not { } game)
        {
            Tell(kind, "NoFill");
            return;
        }
        await catalogue.LoadPromotionAssets(game);
        // The older promotion can still be shown during the wait above, and is released only now.
        // If the same game was chosen again, its claims go from 1 to 2 and back to 1, and its
        // pictures need not be read anew.
        if (loaded.Remove(ShelfOf(kind), out Promotion? before)) before.Release();
        loaded[ShelfOf(kind)] = new Promotion(catalogue, game);
        if (isAsked) Tell(kind, "Loaded");
    }

    private void Show(string kind)
    {
        if (!loaded.Remove(ShelfOf(kind), out Promotion? promotion) || HubContent.Make(CARD).OrNone?.GetComponent<HouseAdCard>() is not { } card)
        {
            Tell(kind, "Error", "nothing is loaded");
            return;
        }
        Tell(kind, "Opened");
        // A picture can be closed early in any case, a film only if the game has allowed it.
        bool isFilm = kind != PICTURE_KIND;
        card.Begin(promotion.Game, isCloseable: !isFilm || areFilmsCloseable, isWatched =>
        {
            promotion.Release();
            // Only a film seen to its end is Completed, and the game hears that before Closed. A
            // picture brings Closed alone.
            if (isFilm && isWatched) Tell(kind, "Completed");
            Tell(kind, "Closed");
        });
    }

    private void ShowPanel(bool isAnimated, AdOffset offset)
    {
        // The field has room for one panel, so the earlier one goes first and gives back its
        // pictures, even if nothing is loaded to follow it.
        HidePanel(false);
        if (!loaded.Remove(Shelf.Panel, out Promotion? promotion) || !PutUp(promotion, isAnimated, offset))
        {
            Tell(PANEL_KIND, "Error", "nothing is loaded");
            return;
        }
        Tell(PANEL_KIND, "Show");
        _ = Load(PANEL_KIND, isAsked: false); // for the next visit
    }

    /// <summary>
    /// Returns false, and leaves the panel field as it was, if no card can be made. The name is
    /// asked for at each call, so that a turned window can get its other panel.
    /// </summary>
    private bool PutUp(Promotion promotion, bool isAnimated, AdOffset offset)
    {
        if (HubContent.Make("ads/" + SubscriptionPopup.GetPopupName(nameof(HouseAdPanel))).OrNone?.GetComponent<HouseAdPanel>() is not { } shown) return false;
        panel = (shown, promotion);
        shown.Show(promotion.Game, isAnimated, offset, tapped: () =>
        {
            Tell(PANEL_KIND, "Click");
            SubscriptionRoot.OpenSpecificGameInGamesTab(SubscriptionButtonPlacement.special_content, "house_ad", promotion.Game.app_id);
        }, turned: () =>
        {
            if (panel?.Object != shown) return; // on its way out
            shown.Hide(false);
            // The new panel takes over the same promotion and its claim, so nothing is loaded or
            // released on a turn.
            PutUp(promotion, false, offset);
        });
        return true;
    }

    private void HidePanel(bool isAnimated)
    {
        if (panel is not { } now) return;
        // Cleared before hiding because a shrinking card lives on for 0.2 seconds. If the window
        // turns meanwhile, the turned handler sees that this card is no longer the current one and
        // puts up no other.
        panel = null;
        // The card is already gone if a turn hid it and no other could be made; its claim must
        // still be given back.
        if (now.Object.IsAlive) now.Object.Hide(isAnimated);
        now.Promotion.Release();
    }
}
