/*
 * Plays through the places that offer something for an ad and checks what the player gets and what
 * it costs. The table of offers says for each place how to get there, how to ask, how to count the
 * gain and, for some, which signs show the price; the theories run over its keys, so a new entry
 * is tested without further code. With the setting "ads" at "test" the test decides how an ad
 * ends; without it coins must bring the same. The last tests look at single cases: a popup over a
 * scene, a scene left during an ad, and a board in the room.
 */
using KamoKIDS;

namespace Tests;

/// <summary>Every place that offers something for an ad, whichever way the ad ends.</summary>
public sealed class AdOfferTests
{
    /// <summary>
    /// The order matters: the endings are tried from first to last in one play, and Watched has to
    /// be the last because it alone raises the count.
    /// </summary>
    private enum Ending { NoneThere, Failed, BrokenOff, Watched }

    /// <param name="Open">Leads to the place.</param>
    /// <param name="Ask">Taps what the offer hangs on.</param>
    /// <param name="Count">How often the player has got what is offered.</param>
    /// <param name="IsFree">Without ads it is there from the start.</param>
    /// <param name="Signs">What says that it costs a film, and what says that it costs coins.</param>
    private sealed record Offer(Action<GamePlay> Open, Action<GamePlay> Ask, Func<GamePlay, int> Count, string Scene = "Meadow", bool IsFree = false, Func<GamePlay, (SceneObject Film, SceneObject Coins)>? Signs = null);

    /// <summary>
    /// Open runs once, but Ask runs again for each ending, so it must work after an ad that brought
    /// nothing. Count has to give 0 until something is won and 1 after one win, which is why
    /// amounts are divided by what a single win gives.
    /// </summary>
    private static readonly IReadOnlyDictionary<string, Offer> offers = new Dictionary<string, Offer>
    {
        ["egg"] = new(static play => play.Wait(1), static play =>
        {
            play.Find<GalleryPopups>().ShowSkipEgg();
            Accept(play.Find<SkipEggTimePopup>(), play);
        }, static play => play.Find<GalleryPopups>().egg.timer.SkipMinutes / Assets.Load<RewardsData>("rooms/Rewards")!.SkipEggMinutes, "GalleryPopups", Signs: static play =>
        {
            // The buttons are looked at while the popup is open, so it is opened here as well as
            // in Ask.
            play.Find<GalleryPopups>().ShowSkipEgg();
            play.Wait(1);
            return (play.Find<SkipEggTimePopup>().btnWatchAd.Object, play.Find<SkipEggTimePopup>().btnPay.Object);
        }),
        ["portal"] = new(static play =>
        {
            play.Do("household 3");
            play.Do("toys 99");
            // Both are set before the room is entered, so that it comes up with the portal closed
            // and its timer there to be touched.
            PlayerDataManager.Instance.PortalState = PortalStates.SpawnEgg;
            TempDataManager.Instance.ClosePortal = true;
            Go(play, "MainRoom");
            play.Wait(3);
        }, static play =>
        {
            play.Find<PortalController>().timer.OnTouched!();
            Accept(play.Find<SimpleAdPopup>("SkipPortalTimePopup"), play);
        }, static play => play.Find<PortalController>().IsWaitingForPortal ? 0 : 1),
        ["dish"] = new(static play =>
        {
            play.Do("household 3");
            play.Do("toys 99");
            Go(play, "MainRoom");
            play.Do("use FoodTray");
            play.Wait(2.5f);
            // Turns the row until its third dish is one for an ad, with time for each turn to end.
            // Ask, Count and Signs rely on this and go straight to index 2.
            for (FeedingItemManager row = play.Find<FeedingItemManager>(); row.Items[2].Data.LockType != CustomizationItemUnlockType.Ad; play.Wait(0.6f)) play.Tap("Next");
        }, static play => play.Find<FeedingItemManager>().Items[2].TryBuy(), static play => play.Find<FeedingItemManager>().Items[2] is var dish ? dish.Amount / dish.Data.AmountToGet : 0,
            Signs: static play => (play.Find<FeedingItemManager>().Items[2].adWatchButton, play.Find<FeedingItemManager>().Items[2].coinsBuyButton)),
        ["dress"] = new(static play => Go(play, "DressUp"), static play => Find(play, play.Find<ClothItemScroll>()).cell.button.Click(), static play => Owned(Find(play, play.Find<ClothItemScroll>())),
            Signs: static play => Find(play, play.Find<ClothItemScroll>()).cell is var cell ? (cell.adButton.Object, cell.coinButton.Object) : default),
        ["make-up"] = new(static play =>
        {
            Go(play, "MakeUp");
            play.Find<MakeUpPanelController>().pageSwitchButton.Click();
            play.Wait(1);
        }, static play => Tool(play).cell.button.Click(), static play => Owned(Tool(play))),
        ["nails"] = new(static play =>
        {
            Go(play, "NailActivity");
            play.Tap("NailPicks/Pick");
            play.Wait(1);
        }, static play => Polish(play).button.Click(), static play => Polish(play).IsUnlocked ? 1 : 0, Signs: static play => (Polish(play).buttonAd, Polish(play).buttonBuy)),
        ["picture"] = new(static play => Go(play, "Drawing"), static play => play.Tap("butterfly"), static _ => PlayerDataManager.Instance.GetPictureLock(3) ? 0 : 1,
            Signs: static play => (play.Find<DrawingSelectButton>("butterfly").adLockIcon, play.Find<DrawingSelectButton>("butterfly").adCoinsIcon)),
        ["paints"] = new(static play =>
        {
            Go(play, "Drawing");
            play.Tap("egg");
            play.Wait(1);
            play.Find<ColoringUIController>().SelectEffectsTab();
        }, static play =>
        {
            // Without ads the paints are free and the button is not active, so asking does
            // nothing.
            if (play.Find<ColoringUIController>().adButton is { Object.Active: true } offer) offer.Click();
        }, static _ => SceneObject.FindAll<PaletteButton>(withInactive: true).Any(static paint => paint.IsLocked) ? 0 : 1, IsFree: true),
        ["avatar"] = new(static play =>
        {
            HouseholdScript.Welcome(PrincessType.avatar);
            SavedDataHelper.SetBool("FirstAvatarEntry", false); // she is out of her egg
            Go(play, "AvatarCustomization");
            // Opens the tab that holds the eyes; the search for an item for an ad then goes
            // through that list.
            play.Find<AvatarCustomizationItemTypeScroll>().TypeButtons.First(static tab => tab.Types.Contains(AvatarCustomizationItemType.Eyes)).button.Click();
            play.Wait(2);
        }, static play => Find(play, play.Find<AvatarCustomizationItemScroll>()).cell.button.Click(), static play => Owned(Find(play, play.Find<AvatarCustomizationItemScroll>()))),
        ["saddle"] = new(static play => Go(play, "HorseDressUp"), static play => Find(play, play.Find<HorseDressUpCustomizationItemScroll>()).cell.button.Click(),
            static play => Owned(Find(play, play.Find<HorseDressUpCustomizationItemScroll>()))),
        ["brush"] = new(static play => Go(play, "HorseSalon"), static play => play.Tap("AdBrush/Picture"), static play => Uses(play, "AdBrush"),
            Signs: static play => (play.Find<HorseToolBase>("AdBrush").tag.adWatchButton, play.Find<HorseToolBase>("AdBrush").tag.coinsBuyButton)),
        ["sponge"] = new(static play => Go(play, "HorseWash"), static play => play.Tap("Sponge2/Picture"), static play => Uses(play, "Sponge2")),
        ["run"] = new(static _ => { }, static play =>
        {
            // The offer comes after a lost run, so each ask needs a new one and Open has nothing
            // to do. Going by the main room leaves the runner of the ending before.
            Go(play, "MainRoom");
            Go(play, "Runner");
            new RunnerPlay(play) { Inattention = 1 }.Finish();
            play.Wait(3);
            Accept(play.Find<RunnerUIController>().WatchAdPopup, play);
        }, static play => play.Find<RunnerController>().CurrentRunnerState switch { RunnerState.InGameplay => 1, RunnerState.GameOver => 0, _ => -1 }),
        ["climb"] = new(static _ => { }, static play =>
        {
            // As with the run, the whole way is gone again for each ask. Count gives -1 in a state
            // that is neither playing nor lost, so it can pass for neither result.
            Go(play, "MainRoom");
            Go(play, "Jumper");
            JumperPlay climber = new(play);
            climber.Follow(3);
            // Falling ends the climb, and the popup that follows offers to go on.
            climber.Fall();
            play.Wait(2);
            Accept(play.Find<JumperUIController>().WatchAdPopup, play);
        }, static play => play.Find<JumperControllerV2>().CurrentState switch { JumperControllerV2.JumperState.GAMEPLAY => 1, JumperControllerV2.JumperState.GAMEOVER => 0, _ => -1 }),
    };

    public static TheoryData<string> Places => [.. offers.Keys];
    /// <summary>
    /// Places without signs are left out here and are tested by the other two theories alone.
    /// </summary>
    public static TheoryData<string> PlacesWithSigns => [.. offers.Where(static offer => offer.Value.Signs is not null).Select(static offer => offer.Key)];

    private static void Go(GamePlay play, string scene)
    {
        play.Do($"go {scene}");
        play.Until($"scene {scene}", 30);
        // Other scenes get 5 s to settle. In these three the callers go on at once or add a wait
        // of their own, as the game there does not stand still.
        play.Wait(scene is "MainRoom" or "Runner" or "Jumper" ? 0 : 5);
    }

    /// <summary>A popup that has nothing to offer now did not open.</summary>
    private static void Accept(SimpleAdPopup popup, GamePlay play)
    {
        // Gives the popup time to open, so that IsOpen tells whether there was an offer.
        play.Wait(0.7f);
        if (popup.IsOpen) popup.ButtonPress();
    }

    /// <summary>
    /// Looks through the buttons the list has at the moment, scrolls on and lets a frame pass so
    /// that they can take up new items, up to 300 times. It goes by the way of unlocking and not by
    /// the lock, so Count comes back to the item that Ask has tapped.
    /// </summary>
    private static TButton Find<TItem, TButton>(GamePlay play, CustomizationItemScroll<TItem, TButton> list) where TItem : class, ICustomizationItem where TButton : CustomizationItemButton<TItem>
    {
        for (int i = 0; i < 300; i++)
        {
            if (list.Buttons.FirstOrDefault(static button => button.Data!.UnlockType == CustomizationItemUnlockType.Ad) is { } found) return found;
            list.OnScrollFurther();
            play.Step();
        }
        // Fails with a clear message, so a list without such an item is not mistaken for an offer
        // that brought nothing.
        throw new PlayFailed("nothing in the list is for an ad");
    }

    private static MakeUpTool Tool(GamePlay play) => play.Find<MakeUpPanelController>().makeupTools.First(static tool => tool.Object.Active && tool.Data!.UnlockType == CustomizationItemUnlockType.Ad);
    private static NailActivityItemButton Polish(GamePlay play) => play.Find<NailActivityScroll>().scrollRecyclable.Cells.Cast<NailActivityItemButton>().First(static thing => thing.Data.LockType == NailItemLockTypes.Ad);
    /// <summary>
    /// The lock mark on the button is what counts, so this checks what the player sees.
    /// </summary>
    private static int Owned<T>(CustomizationItemButton<T> button) where T : class, ICustomizationItem => button.cell.lockMark.Active ? 0 : 1;
    /// <summary>
    /// Counts wins, not tries: if one ad gave 3 tries, 3 unlocked would be 1 and 6 would be 2,
    /// which would show that an ad had paid twice.
    /// </summary>
    private static int Uses(GamePlay play, string tool) => play.Find<HorseToolBase>(tool) is var held ? held.UnlockedAmount / held.Data.TryAmounts : 0;

    [Theory, MemberData(nameof(Places))]
    public void Only_a_watched_ad_brings_what_was_offered_and_brings_it_once(string place)
    {
        Offer offer = offers[place];
        using GamePlay play = GamePlay.Start(offer.Scene, settings: new Dictionary<string, string> { ["ads"] = "test" });
        offer.Open(play);
        foreach (Ending ending in Enum.GetValues<Ending>())
        {
            // Empties each ad and puts off its next loading for good, so that none can become
            // ready while the offer is asked for.
            foreach (AdData ad in AdServices.unique_ads)
                if (ending == Ending.NoneThere) (ad.state, ad.preload_timeout) = (AdData.STATE_EMPTY, double.MaxValue);
            offer.Ask(play);
            play.Wait(0.3f);
            // With no ad there the service must stay ready and not hang in the showing state.
            Assert.Equal(ending == Ending.NoneThere ? AdServices.STATE_ENABLED : AdServices.STATE_SHOWING_AD, AdServices.state);
            // A failure has no button in the ad, so it is reported to the service directly; the
            // other two endings are tapped.
            if (ending == Ending.Failed) AdServices.active_service!.AdCompleted(false);
            else if (ending != Ending.NoneThere) play.Tap(ending == Ending.Watched ? "WatchToTheEnd" : "BreakOff");
            play.Wait(1);
            // The ending stands on both sides so that a failed test tells which one it was.
            Assert.Equal((ending, AdServices.STATE_ENABLED, ending == Ending.Watched ? 1 : 0), (ending, AdServices.state, offer.Count(play)));
            // Brings the loading put off above back to now: double.MaxValue becomes 0, and a time
            // already below 0 stays.
            foreach (AdData ad in AdServices.unique_ads) ad.preload_timeout = Math.Min(ad.preload_timeout, 0);
            play.Wait(1); // the next ad is ready
        }
    }

    [Theory, MemberData(nameof(Places))]
    public void Without_ads_coins_bring_the_same(string place)
    {
        Offer offer = offers[place];
        using GamePlay play = GamePlay.Start(offer.Scene);
        PlayerDataManager.Instance.Coins = 1000;
        offer.Open(play);
        offer.Ask(play);
        play.Wait(1);
        // Coins must have been spent, except where the offer is free without ads; there all 1000
        // must still be there.
        Assert.Equal((1, !offer.IsFree), (offer.Count(play), PlayerDataManager.Instance.Coins < 1000));
    }

    [Theory, MemberData(nameof(PlacesWithSigns))]
    public void Signs_follow_when_ads_come_and_go_and_nobody_pays_what_was_not_shown(string place)
    {
        Offer offer = offers[place];
        using GamePlay play = GamePlay.Start(offer.Scene);
        PlayerDataManager.Instance.Coins = 1000;
        offer.Open(play);
        (SceneObject film, SceneObject coins) = offer.Signs!(play);
        // Off, on and off again, so the signs have to change in both directions while the place
        // stays open.
        foreach (bool hasAds in new[] { false, true, false })
        {
            AdServices.UsesTestNetwork = hasAds;
            play.Step(3);
            // Exactly one of the two signs is up at a time.
            Assert.Equal((hasAds, !hasAds), (film.Active, coins.Active));
        }
        Assert.False(play.Find<CoinsBar>().TryPay(1)); // the finger was on its way to the film
        // After a second the price in coins has been on show long enough, and the same wish is now
        // paid for.
        play.Wait(1);
        offer.Ask(play);
        play.Wait(1);
        Assert.Equal((1, true), (offer.Count(play), PlayerDataManager.Instance.Coins < 1000));
    }

    [Theory]
    [InlineData("DressUp")]
    [InlineData("MakeUp")]
    [InlineData("NailActivity")]
    public void What_lies_behind_the_offer_of_coins_waits_until_it_is_closed(string scene)
    {
        using GamePlay play = GamePlay.Start(settings: new Dictionary<string, string> { ["ads"] = "test" });
        Go(play, scene);
        play.Tap("CoinsBar/More");
        play.Wait(1);
        // The home button lies behind the offer and must not take this tap; "back" then closes the
        // offer and nothing more. Had either reached the scene, it would be another one by now or
        // a fade would be running.
        play.Tap("HomeButton");
        play.Do("back");
        play.Wait(1);
        Assert.Empty(SceneObject.FindAll<WatchAdPopup>());
        Assert.Equal((scene, false), (SceneTree.Active.Name, SceneTransitionController.instance.FadeActive));
    }

    [Fact]
    public void Coins_for_an_ad_come_even_if_the_player_has_left_meanwhile()
    {
        using GamePlay play = GamePlay.Start("MainRoom", settings: new Dictionary<string, string> { ["ads"] = "test" });
        WatchAdPopup.Offer();
        play.Wait(1);
        play.Find<WatchAdPopup>().OnButtonClick();
        // The ad has to be up before the scene changes, since it is the change during the ad that
        // is tested.
        play.Wait(0.3f);
        Go(play, "IntroScene");
        // The scene that asked for the ad is gone, but the ad is still open and can be watched to
        // its end.
        play.Tap("WatchToTheEnd");
        play.Wait(1);
        Assert.Equal(50, PlayerDataManager.Instance.Coins);
    }

    [Fact]
    public void A_board_in_the_room_takes_taps_but_not_while_somebody_eats()
    {
        using GamePlay play = GamePlay.Start();
        play.Do("household 3");
        play.Do("toys 99");
        Go(play, "MainRoom");
        InGameAdUnit surface = play.Find<InGameAdUnit>("NurseryBoard/Surface");
        int taps = 0;
        surface.InteractEvent += _ => taps++;
        play.Do("use FoodTray");
        play.Wait(2.5f);
        // While the food tray is in use the board lets taps pass; it takes them again as soon as
        // the activity ends.
        Assert.False(surface.HandleClick);
        play.Find<ToyFoodTray>().EndActivity();
        Assert.True(surface.HandleClick);
        play.Wait(10); // the view has come to rest
        // The first round brings the one tap, the second must add none, so the count is 1 both
        // times.
        foreach (bool isTaken in new[] { true, false })
        {
            InGameAd.EnabledClick = isTaken;
            // Brings the board into view, as far as the room's edges allow, and the step lets the
            // camera get there before the tap.
            RoomBase.Instance.SetCameraX(surface.Position.X, clamp: true);
            play.Step();
            play.Tap("NurseryBoard/Poster");
            Assert.Equal(1, taps);
        }
    }
}
