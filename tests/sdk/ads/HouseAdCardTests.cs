/*
 * Plays the game with its "ads" setting on "house" and looks at the cards and the title panel that
 * come of it. Start begins a scene on the player folder of this test and hands the running game
 * over once a coin reward is ready, or when its patience ends. The tests then go through
 * AdServices as the game does, or straight to KamoAds as a tester does, and let time pass between
 * the steps, because ads load, run and close only while the game runs. The last test measures on
 * the screen what the panel and the buttons of the title may cover.
 */
using KamoKIDS;
using KamoKIDS.Ads;
using KamoKIDS.Subscription;

namespace Tests;

/// <summary>The maker's other games as ads, out of the catalogue that lies on the device.</summary>
public sealed class HouseAdCardTests : WithServices
{
    private GamePlay Start(string scene, (int, int)? size = null, string notches = "")
    {
        GamePlay play = GamePlay.Start(scene, services: Services.Address, data: Path.Combine(Folder, "player"), size: size,
            settings: new Dictionary<string, string> { ["ads"] = "house", ["screen.notches"] = notches });
        // Loading takes game time, so this waits in steps of 0.5, at most 60 of them, 30 seconds
        // in all. If no ad comes by then the game is returned all the same, and the test fails at
        // its own assertion instead of hanging here.
        for (int wait = 0; wait < 60 && !AdServices.CanShowAd(AdLocation.KEYWORD_REWARD_COINS, false); wait++) play.Wait(0.5f);
        return play;
    }

    [Fact]
    public void A_film_is_over_before_the_game_gives_it_up_and_a_picture_can_be_closed()
    {
        using GamePlay play = Start("GalleryPopups");
        List<bool> answers = [];
        Assert.True(AdServices.ShowAd(AdLocation.KEYWORD_REWARD_COINS, answers.Add));
        play.Wait(1);
        string title = play.Find<HouseAdCard>().view.title.Text;
        Assert.False(play.Find<HouseAdCard>().closeButton.Object.Active);
        // This is 4.5 seconds after the start. The answer has to be there by now, and a second
        // later the card has to be gone as well.
        play.Wait(3.5f);
        Assert.Equal([true], answers);
        play.Wait(1);
        Assert.Empty(SceneObject.FindAll<HouseAdCard>());

        AdServices.forced_ads_timeout = -1;
        Assert.True(AdServices.ShowAd(AdLocation.KEYWORD_BRANCH_START_END, answers.Add));
        play.Wait(1);
        // The picture must advertise another game than the film did.
        Assert.NotEqual(title, play.Find<HouseAdCard>().view.title.Text);
        play.Tap("HouseAdCard/Close");
        play.Wait(0.2f);
        Assert.Equal((2, AdServices.STATE_ENABLED), (answers.Count, AdServices.state));
    }

    [Fact]
    public void A_film_that_a_tester_has_looked_at_is_not_missing_to_the_player()
    {
        using GamePlay play = Start("GalleryPopups");
        // This goes past AdServices, which gets no ShowAd call for the film. The five seconds let
        // it end, since a film has answered after 4.5 seconds and its card is gone after 5.5.
        KamoAds.ShowCachedRewardedVideo();
        play.Wait(5);
        List<bool> answers = [];
        Assert.True(AdServices.ShowAd(AdLocation.KEYWORD_REWARD_COINS, answers.Add));
        play.Wait(5);
        // One answer only: the film the tester watched must not report to the player's callback.
        Assert.Equal([true], answers);
    }

    [Fact]
    public void An_ad_that_takes_the_place_of_one_that_was_seen_does_not_count_as_slow()
    {
        using GamePlay play = Start("GalleryPopups");
        AdData film = AdServices.unique_ads.Single(static ad => ad.type == AdData.TYPE_VIDEO);
        int time = film.load_time;
        // These two seconds make a mistake visible: a time still counted from the first request
        // would grow by them when the next film arrives.
        play.Wait(2);
        KamoAds.ShowCachedRewardedVideo();
        play.Wait(1);
        Assert.Equal(time, film.load_time);
    }

    [Fact]
    public void They_are_back_alone_once_a_tester_has_restored_the_timers()
    {
        using GamePlay play = Start("GalleryPopups");
        ContentStats tab = Assets.Load<Template>("devtools/console/AdCounts")!.Copy().GetComponent<ContentStats>()!;
        // The same button is pressed twice. The first press puts the test network in front, the
        // second brings the house ads back, so the order of this list matters.
        foreach (int network in new[] { AdService.SERVICE_TEST_ADS, AdService.SERVICE_KAMOADS })
        {
            tab.SetInterstitialTimer();
            play.Wait(2);
            Assert.Equal(network, AdServices.SelectLocations("reward_coins")[0].ad.ad_network_id);
        }
    }

    [Fact]
    public void The_panel_on_the_title_leads_to_its_game_in_the_catalogue_and_goes_with_the_title()
    {
        using GamePlay play = Start("IntroScene");
        play.Until("object HouseAdPanel", 20);
        play.Wait(1);
        string title = play.Find<HouseAdPanel>().view.title.Text;
        play.Tap("HouseAdPanel/Card/BannerCard");
        play.Until("object Sheet/Title", 10);
        Assert.Equal(title, play.Find<Label>("Sheet/Title").Text);
        // The panel has to vanish with the object it belongs to, without being closed itself.
        play.Object("PromotionPanel").Destroy();
        play.Step(2);
        Assert.Empty(SceneObject.FindAll<HouseAdPanel>());
    }

    /// <summary>
    /// Sizes are width and height in pixels. A turned row starts with the two swapped, so 600 by
    /// 1000 begins as 1000 by 600 and gets its real size only when the panel already stands.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, ""), InlineData(1024, 768, ""), InlineData(768, 1024, ""), InlineData(960, 1040, ""), InlineData(400, 860, ""), InlineData(600, 1000, "")]
    [InlineData(1280, 720, "60 0 0 0"), InlineData(400, 860, "0 20 0 40")]
    [InlineData(600, 1000, "", true), InlineData(1280, 720, "", true)]
    public void Whatever_stands_beside_the_titles_menu_leaves_princesses_egg_name_and_notches_free(int width, int height, string notches, bool isTurned = false)
    {
        using GamePlay play = Start("IntroScene", isTurned ? (height, width) : (width, height), notches);
        SubscriptionDisplaySettings.DisplayGamePrivoAssets = true;
        play.Until("object HouseAdPanel", 20);
        if (isTurned) play.Do($"resize {width}x{height}");
        play.Wait(2);
        Camera eye = Camera.Main!;
        Transform name = play.Object("Logo").Transform;
        Vector2[] letters = [new(-600, 60), new(-320, 40), new(-130, 30), new(157, 110), new(353, 15), new(505, -235), new(700, 0), new(735, -90)];
        // Points of the logo are taken as pixels as they are and widened to squares of 2 by 2,
        // since a bare point has no area to cut. Princesses and egg stand in the world and go
        // through the camera first.
        Rect[] seen =
        [
            .. letters.Select(point => name.ToWorld(new Vector3(point, 0))).Select(static point => new Rect(point.X - 1, point.Y - 1, 2, 2)),
            .. new[] { "Cloud", "Unicorn" }.Select(princess => OnScreen(play.Object(princess).Transform.ToWorld(new Vector3(-0.95f, 0.1f, 0)), play.Object(princess).Transform.ToWorld(new Vector3(0.95f, 4.1f, 0)))),
            play.Find<SpriteRenderer>("ShyEgg/Egg").Bounds is { } egg ? OnScreen(egg.Min, egg.Max) : default,
        ];
        foreach (string thing in new[] { "SoundButton/Holder", "MusicButton/Holder", "PolicyGroup/Holder/Tag/Paper", "SignInGroup/Holder/SignIn/Paper", "PrivoMark/Holder/Seal", "HouseAdPanel/Card/BannerCard" })
        {
            Rect place = Canvases.PixelsOf((RectTransform)play.Object(thing).Transform);
            Assert.All(seen, one => Assert.True(place.Cut(one).IsEmpty, $"{thing} covers {one}"));
            // The panel is excused from the safe area, everything else must lie in it. Two
            // opposite corners are enough for a rectangle.
            Assert.True(thing.StartsWith("House", StringComparison.Ordinal) || Device.SafeArea.Contains(place.Min) && Device.SafeArea.Contains(place.Max), thing);
        }

        // Low must be the lower left corner and high the upper right one, or width and height turn
        // negative.
        Rect OnScreen(Vector3 low, Vector3 high)
        {
            Vector3 from = eye.WorldToScreen(low), to = eye.WorldToScreen(high);
            return new Rect(from.X, from.Y, to.X - from.X, to.Y - from.Y);
        }
    }
}
