/*
 * Plays the popup gallery and checks what popups do to the fade, the coins and the saved game.
 * Each test gets a running scene from Open, drives it by taps, commands or direct calls to the
 * manager and the gallery, and lets game time pass before it looks at the outcome. Tests that need
 * a saved game run two plays on one temporary folder, and the first is disposed before the second
 * starts. The last test needs no scene and checks only how a time span is written.
 */
using KamoKIDS;

namespace Tests;

public sealed class PopupTests
{
    /// <summary>
    /// Returns once CoinsBar exists, so callers can look it up at once. The caller disposes the
    /// play. Tests that read the saved game back pass a folder of their own as data.
    /// </summary>
    private static GamePlay Open(string? data = null)
    {
        GamePlay play = GamePlay.Start(scene: "GalleryPopups", data: data);
        play.Until("object CoinsBar");
        play.Wait(0.2f);
        return play;
    }

    /// <summary>
    /// Seven ways of closing with one gift each must end at 700, so a gift counts for 100, and one
    /// that is lost or paid twice shows in the sum.
    /// </summary>
    [Fact]
    public void However_popups_close_their_coins_arrive_once_on_screen_and_on_disk_and_the_scene_lights_up()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        string total;
        using (GamePlay play = Open(folder))
        {
            PopupsManager manager = play.Find<PopupsManager>();
            Action[] ways =
            [
                () => play.Tap("CoinGiftPopup/CloseButton"),
                () => play.Tap("CollectButton"),
                () => play.Do("back"),
                manager.CloseActivePopup,
                manager.HideAll,
                () => manager.ShowPopup(Popups.Settings),
                () => manager.TryShowPopup(Popups.Settings, out PopupController? _),
            ];
            foreach (Action close in ways)
            {
                play.Tap("ShowGift");
                play.Wait(0.5f);
                close();
                // The last two ways leave Settings open in the gift's place, so without this call
                // IsBlocking would still be true below. After the other ways it also shows that
                // hiding again pays nothing more.
                manager.HideAll();
                play.Wait(1);
                Assert.False(manager.IsBlocking);
                Assert.False(play.Find<Fade>().bg.Enabled);
            }
            foreach (string opener in new[] { "ShowContinue", "ShowSkipEgg", "ShowBreak", "ShowResult" })
            {
                // The third way lets Settings replace the open popup and then closes Settings, so
                // the first popup is closed only by being replaced.
                foreach (Action<PopupController> close in new Action<PopupController>[]
                    { open => play.Tap($"{open.Name}/CloseButton"), _ => manager.HideAll(), _ => manager.ShowPopup(Popups.Settings)!.Close() })
                {
                    play.Tap(opener);
                    play.Wait(0.5f);
                    // Looked up before closing, because the same object is asked afterwards
                    // whether it is still open.
                    PopupController open = SceneObject.FindFirst<PopupController>()!;
                    Assert.True(manager.IsBlocking);
                    close(open);
                    play.Wait(0.3f);
                    Assert.False(open.IsOpen);
                    Assert.False(manager.IsBlocking);
                }
            }
            total = play.Find<CoinsBar>().text.Text;
            Assert.Equal("700", total);
            Assert.Empty(GiftsDataManager.Instance.Gifts);
            Assert.DoesNotContain(play.Messages, static line => line.Level >= LogLevel.Warning);
        }
        // A fresh play on the same folder has only the saved data to go by, so this proves that
        // the coins reached the disk and not just the bar.
        using (GamePlay play = Open(folder)) Assert.Equal((total, 700), (play.Find<CoinsBar>().text.Text, PlayerDataManager.Instance.Coins));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_popup_takes_the_place_of_another_and_closing_twice_is_closing_once()
    {
        using GamePlay play = Open();
        PopupsManager manager = play.Find<PopupsManager>();
        (int shown, int hidden) = (0, 0);
        manager.OnShow += () => shown++;
        manager.OnHide += () => hidden++;
        PopupController first = manager.ShowPopup(Popups.Win)!, second = manager.ShowPopup(Popups.Settings)!;
        // Opening the second popup hides the first, hence two shows and one hide. No time has
        // passed yet, so the second still has scale zero.
        Assert.Equal((2, 1, false, true), (shown, hidden, first.IsOpen, second.IsOpen));
        Assert.Equal(Vector3.Zero, second.Transform.LocalScale);
        play.Wait(0.7f);
        Assert.Equal(Vector3.One, second.Transform.LocalScale);
        // The fade must lie directly beneath the open popup in sibling order.
        Assert.Equal(second.Transform.SiblingIndex - 1, play.Find<Fade>().Transform.SiblingIndex);

        second.Close();
        second.Close();
        // Hides go from 1 to 2 and not to 3, because the second Close raises no event.
        Assert.Equal((2, 2), (shown, hidden));
        Assert.Null(manager.ShowPopup(Popups.Shop));
        Assert.False(manager.IsBlocking);
    }

    [Fact]
    public void Three_coins_at_once_land_three_times_and_make_one_sum()
    {
        using GamePlay play = Open();
        CoinsBar bar = play.Find<CoinsBar>();
        play.Find<GalleryPopups>().EarnCoins();
        PlayerDataManager.Instance.Coins += 10; // somebody else pays in meanwhile
        // The player's coins rise at once, 6 from the gallery and 10 from here, while the bar
        // waits for the flying coins to land.
        Assert.Equal(("0", 16), (bar.text.Text, PlayerDataManager.Instance.Coins));
        play.Wait(0.6f);
        Assert.Equal((3, "16"), (play.Find<GalleryPopups>().Landed, bar.text.Text));
        Assert.Empty(SceneObject.FindAll<Coin>());
        // Only the 6 coins earned through the gallery are counted, under the scene's name. The 10
        // added directly to the player's data are not.
        Assert.Equal(6, Analytics.AnalyticsTrackerPersistentData.LoadedData.GetCoinsEarned()["GalleryPopups"]);
    }

    [Fact]
    public void Without_ads_coins_pay_for_what_an_ad_would_bring()
    {
        using GamePlay play = Open();
        GalleryPopups gallery = play.Find<GalleryPopups>();
        Assert.False(play.Find<CoinsBar>().addCoinsButton!.Object.Active);
        gallery.ShowWatchAd();
        Assert.False(gallery.watchAdPopup.IsOpen);

        gallery.ShowContinue();
        Assert.False(gallery.continuePopup.IsOpen); // the coins do not reach for it

        // 140 coins cover both purchases below: 40 go for continuing, which leaves 100, and these
        // go for the egg's 240 minutes, which leaves 0.
        play.Find<CoinsBar>().AddCoinsInstantly(140);
        gallery.ShowContinue();
        play.Wait(0.5f);
        play.Tap("ContinuePopup/Content/PriceButton");
        play.Wait(0.2f);
        Assert.Equal((false, 1, 100), (gallery.continuePopup.IsOpen, gallery.Continued, PlayerDataManager.Instance.Coins));

        gallery.ShowSkipEgg();
        play.Wait(0.5f);
        Assert.StartsWith("49:", play.Find<SpeedUpTimer>().timerSpeedUp.timeLeft.Text); // it promises what it brings
        play.Tap("SkipEggTimePopup/Content/PriceButton");
        Assert.Equal((240, 0), (gallery.egg.timer.SkipMinutes, PlayerDataManager.Instance.Coins));

        gallery.ShowSkipEgg();
        play.Wait(0.5f);
        Assert.True(gallery.popupsManager.IsBlocking);
        gallery.egg.timer.AddToSkipMinutes(60);
        // A single step is enough, with no tap and no wait: the popup closes by itself.
        play.Step();
        Assert.False(gallery.popupsManager.IsBlocking); // its time has come: there is nothing left to pay for
    }

    [Fact]
    public void The_gallery_opens_too_where_the_princess_of_its_egg_lives_already()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName;
        using (GamePlay play = GamePlay.Start("MainRoom", data: folder)) play.Do("household 9");
        using (GamePlay play = Open(folder)) Assert.DoesNotContain(play.Messages, static line => line.Level >= LogLevel.Warning);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Parts of a second round up, so 299.2 reads as 300 seconds, 05:00, and 3599.5 becomes a full
    /// hour and gains the hours field. Negative time reads as zero.
    /// </summary>
    [Theory]
    [InlineData(299.2, "05:00")]
    [InlineData(3723, "01:02:03")]
    [InlineData(3599.5, "01:00:00")]
    [InlineData(-5, "00:00")]
    public void The_time_left_reads_like_a_clock(double seconds, string text)
    {
        // Write returns how many characters it has put into the buffer, and only that slice is
        // compared. The longest case here needs 8 of the 16.
        Span<char> shown = stackalloc char[16];
        Assert.Equal(text, shown[..TimerCanvas.Write(TimeSpan.FromSeconds(seconds), shown)].ToString());
    }
}
