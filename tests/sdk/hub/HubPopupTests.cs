/*
 * Checks the hub's popups, strips, toasts and fullscreen films with simulated time. The tests open
 * them through their static methods and then look just before and just after the moment at which
 * something should happen, so the waits within one test add up and cannot be changed singly. Some
 * tests also compare screen rectangles, to prove that a strip covers no button, or
 * AudioMixer.Main, which a film pauses while it can be heard.
 */
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.UI;

namespace Tests;

public sealed class HubPopupTests
{
    [Fact]
    public void Later_popups_lie_higher_and_the_back_key_closes_the_uppermost_once_it_has_arrived()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        play.Step(2);
        // The popups are gathered in the order of opening, so the last entry is the uppermost.
        List<SubscriptionPopup> opened = [];
        SubscriptionPopup.OnAnyPopupOpened += opened.Add;
        for (int i = 0; i < 3; i++) GalleryHubDialog.Open();
        play.Wait(0.3f);
        // At 0.3 seconds the popup is still arriving and ignores the click. The back key at 0.4
        // seconds finds it in place and closes it alone.
        opened[2].OnClickClose();
        Assert.DoesNotContain(opened, static popup => popup.IsClosing);
        play.Wait(0.1f);
        play.Do("back");
        play.Wait(0.1f);
        Assert.Equal([false, false, true], opened.Select(static popup => popup.IsClosing));
        int closed = 0;
        opened[0].OnClosed.Add(() => closed++);
        opened[0].Close();
        // Closing a second time must not tell OnClosed again.
        opened[0].Close();
        play.Wait(0.4f);
        Assert.True(opened[0].IsDestroyed);
        Assert.Equal(1, closed);
        GalleryHubDialog.Open();
        // Only the second and the fourth popup are really measured; 200 and 202 are written in to
        // complete the row. The new popup gets 203 although two of the first three were closed, so
        // it surely lies above the one at 201.
        Assert.Equal([200, 201, 202, 203], (int[])[200, opened[1].rootCanvas.Order, 202, opened[3].rootCanvas.Order]);
    }

    [Fact]
    public void The_waiting_popup_goes_when_its_time_is_over_or_what_it_waits_for_is_there()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        play.Step(2);
        // The condition never comes true, so only the limit of two seconds can end it: open at
        // 1.9, gone at 2.5.
        LoadingPopup.Open(static () => false, maxLoadTime: 2);
        play.Wait(1.9f);
        Assert.True(LoadingPopup.IsOpened);
        play.Wait(0.6f);
        Assert.False(LoadingPopup.IsOpened);
        // With neither condition nor limit it stays until Disable is called.
        LoadingPopup.Open();
        play.Wait(3);
        Assert.True(LoadingPopup.IsOpened);
        LoadingPopup.Disable();
        play.Wait(0.1f);
        bool isLoaded = false;
        // The fading of the earlier popup must not take this new one with it. It then goes soon
        // after its condition holds, long before the nine seconds are over.
        LoadingPopup.Open(() => isLoaded, maxLoadTime: 9); // while it fades
        play.Wait(1);
        Assert.True(LoadingPopup.IsOpened);
        isLoaded = true;
        play.Wait(0.5f);
        Assert.False(LoadingPopup.IsOpened);
    }

    [Fact]
    public void A_strip_can_be_read_for_three_seconds_and_leaves_by_itself_whatever_it_says()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        play.Step(2);
        int clicks = 0;
        WarningHeaderPopup strip = WarningHeaderPopup.Open((HeaderVisual)9, string.Join(' ', Enumerable.Repeat("Something went wrong with the account.", 8)), "Try again", () => clicks++, showClose: true, enabledDynamicContainer: true);
        Assert.Equal(new Color(1, 0, 0), strip.headerImage.Color);
        play.Wait(0.5f);
        // At least 100 high means that the words really fill several lines, and still they must
        // fit into their area. The small addition allows for rounding.
        Assert.InRange(strip.mainText.PreferredHeight, 100, strip.textArea.Size.Y + 0.01f);
        play.Tap("Words/Link");
        Assert.Equal(1, clicks);
        // At 3.2 seconds the strip is still there and at 3.8 it is gone: three seconds for
        // reading, besides the time it takes to arrive and leave. The click on its link does not
        // end it early.
        play.Wait(2.7f);
        Assert.False(strip.IsDestroyed);
        play.Wait(0.6f);
        Assert.True(strip.IsDestroyed);
    }

    [Fact]
    public void A_strip_that_answers_a_tall_dialog_leaves_its_close_button_free_and_holds_its_words_in_a_turned_window()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        play.Step(2);
        FeedbackEmailPopup.Open();
        play.Wait(1);
        // The failure is reported by hand, so the strip appears without any service being asked.
        play.Find<FeedbackEmailPopup>().FeedbackEmailCallback(success: false);
        play.Wait(0.5f);
        WarningHeaderPopup popup = play.Find<WarningHeaderPopup>();
        RectTransform button = (RectTransform)play.Object("FeedbackEmailPopup/Holder/Paper/CloseButton").Transform;
        for (int width = 1280; width <= 1600; width += 320)
        {
            Screen.Resize(width, 720);
            play.Step(5);
            Rect strip = Canvases.PixelsOf(popup.headerImage.RectTransform), close = Canvases.PixelsOf(button);
            // The two do not overlap if the strip ends left of the button or starts beyond its
            // largest Y; one of these is enough.
            Assert.True(strip.Max.X <= close.Min.X || strip.Min.Y >= close.Max.Y, $"{strip} {close}");
        }
        Screen.Resize(600, 1000);
        play.Step(5);
        // The lower bound of 1 rules out a text without any size, which would fit everywhere.
        Assert.InRange(popup.mainText.RectTransform.Size.X, 1, popup.textArea.Size.X);
        Assert.InRange(popup.mainText.PreferredHeight, 1, popup.textArea.Size.Y + 0.01f);
    }

    [Fact]
    public void A_strip_that_answers_a_dialog_in_an_upright_window_leaves_its_buttons_free()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow", size: (960, 1040));
        play.Step(2);
        SubscriptionRoot.Open(ContentTabType.None);
        FeedbackEmailPopup.Open();
        play.Wait(1);
        play.Find<FeedbackEmailPopup>().FeedbackEmailCallback(success: false);
        play.Wait(0.5f);
        Rect strip = Canvases.PixelsOf(play.Find<WarningHeaderPopup>().headerImage.RectTransform), send = Canvases.PixelsOf((RectTransform)play.Object("FeedbackEmailPopup/Holder/Paper/MainButton").Transform);
        // The strip has to end before the main button begins.
        Assert.InRange(strip.Max.Y, 0, send.Min.Y);
    }

    [Fact]
    public void A_new_toast_takes_the_place_of_the_last_and_fades_after_three_seconds()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        play.Step(2);
        SubscriptionRoot.Open(ContentTabType.None);
        ToastSystem.Show("Copied");
        play.Wait(1);
        ToastSystem.Show("Copied again");
        // No step lies between showing and counting, so the earlier toast must be gone at once and
        // not fade beside the new one.
        Assert.Equal("Copied again", Assert.Single(SceneObject.FindAll<ToastMessageView>()).text.MessageText);
        play.Wait(1);
        Assert.Equal(Screen.Height, Canvases.PixelsOf(play.Find<ToastMessageView>().toastRect).Max.Y, 1f);
        play.Wait(1.9f);
        // 2.9 seconds after the second toast it is still there, though the first one's three
        // seconds ended long ago: each toast has its own time. At 3.1 seconds it is gone.
        Assert.Single(SceneObject.FindAll<ToastMessageView>());
        play.Wait(0.2f);
        Assert.Empty(SceneObject.FindAll<ToastMessageView>());
    }

    [Fact]
    public void A_film_silences_the_game_while_it_can_be_heard_and_closes_at_its_end()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        play.Step(2);
        string file = Path.Combine(Device.FilesFolder, "film.avi");
        File.WriteAllBytes(file, TestFilm.Make(seconds: 5));
        FullscreenVideoPopup popup = FullscreenVideoPopup.Open(file);
        play.Wait(1.5f);
        // Seconds are cut off and not rounded: about 1.5 is shown as 00:01.
        Assert.Equal("00:01 / 00:05", popup.timeText.Text);
        Assert.True(AudioMixer.Main.IsPaused);
        popup.ToggleMuteAudio();
        // A muted film leaves the game its sound, and sounding again it takes it back.
        Assert.False(AudioMixer.Main.IsPaused);
        popup.ToggleMuteAudio();
        byte[] before = popup.videoPlayer.Texture!.ReadPixels();
        play.Wait(2.5f);
        Assert.False(popup.videoControlsBar.Shown);
        Assert.NotEqual(before, popup.videoPlayer.Texture.ReadPixels());
        popup.PauseVideo();
        play.Wait(2);
        // While the film is paused the controls stay, although two seconds have passed and they
        // had been hidden before.
        Assert.True(popup.videoControlsBar.Shown);
        Assert.False(AudioMixer.Main.IsPaused);
        popup.PlayVideo();
        play.Wait(2);
        // About four of the five seconds had been played before the pause, so two more reach the
        // end and the popup closes by itself.
        Assert.True(popup.IsDestroyed);
        Assert.False(AudioMixer.Main.IsPaused);

        popup = FullscreenVideoPopup.Open(file);
        play.Wait(0.15f);
        play.Do("back"); // still on its way in
        play.Wait(0.3f);
        // Neither may be true: the popup still exists at this moment, but its film does not play.
        Assert.False(popup.IsDestroyed || popup.videoPlayer.IsPlaying);
        play.Wait(0.2f);

        // Only the first letters of a film file followed by three bytes, so it cannot be played.
        // The popup must then close by itself instead of waiting on.
        File.WriteAllBytes(file, [.. "RIFF"u8, 1, 2, 3]);
        popup = FullscreenVideoPopup.Open(file);
        play.Wait(1);
        Assert.True(popup.IsDestroyed);
    }

    [Fact]
    public void A_film_that_plays_already_goes_on_at_once_over_the_whole_hub()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        play.Step(2);
        VideoPlayer player = new SceneObject("Film").AddComponent<VideoPlayer>();
        player.Address = Path.Combine(Device.FilesFolder, "film.avi");
        File.WriteAllBytes(player.Address, TestFilm.Make(seconds: 5));
        player.Play();
        play.Wait(1.5f);
        FullscreenVideoPopup popup = FullscreenVideoPopup.Open(player);
        play.Step();
        // One step is enough: a film already under way is shown without fading in or a loading
        // sign, and goes on from its 1.5 seconds instead of from the start.
        Assert.Equal((1f, false, true), (popup.rootCanvasGroup!.alpha, popup.loadingIndicatorController.Object.Active, AudioMixer.Main.IsPaused));
        Assert.Equal("00:01 / 00:05", popup.timeText.Text);
        popup.ToggleFullscreen();
        play.Wait(0.5f);
        // Leaving the full screen must give the game its sound back.
        Assert.False(AudioMixer.Main.IsPaused);
    }
}
