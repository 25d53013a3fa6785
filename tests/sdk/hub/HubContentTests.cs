/*
 * Checks three kinds of content on the hub's pages: films, pictures with a link and colour
 * gradients. Films and pictures are tried in the scene GalleryMedia with simulated time, taps and
 * scrolling, while the gradient is drawn offscreen and read back as pixels. The film and the game
 * share AudioMixer.Main, whose pause tells whether the game has been silenced.
 */
using KamoKIDS.IABrowser;
using KamoKIDS.Indicators;
using KamoKIDS.Subscription.UI;

namespace Tests;

public sealed class HubContentTests
{
    [Fact]
    public void A_film_on_a_page_silences_the_game_only_while_it_can_be_seen_and_heard()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryMedia");
        play.Until("object Film/Video/Controls/CenterButton"); // it plays
        VideoContent film = play.Find<VideoContent>("Film/Video");
        play.Wait(2.9f);
        // The controls are still usable after 2.9 seconds and gone at 3.4, so they hide about
        // three seconds after the film began.
        Assert.Equal((true, true), (AudioMixer.Main.IsPaused, film.videoControlsBar.canvasGroup.interactable));
        play.Wait(0.5f);
        Assert.False(film.videoControlsBar.Shown);

        // Setting up the same address again must not restart the film: its time stays beyond three
        // seconds.
        film.Setup(film.videoPlayer.Address);
        play.Step();
        Assert.True(film.videoPlayer.IsPlaying && film.videoPlayer.Time > 3);

        ScrollView page = play.Find<ScrollView>();
        // This end of the page moves the film out of sight. It plays on, but muted, and the game
        // is heard again until the page is scrolled back.
        page.NormalizedPosition = Vector2.Zero;
        play.Step(2);
        Assert.Equal((false, true), (AudioMixer.Main.IsPaused, film.videoPlayer.IsMuted));
        page.NormalizedPosition = Vector2.One;
        play.Step(2);
        Assert.Equal((true, false), (AudioMixer.Main.IsPaused, film.videoPlayer.IsMuted));

        play.Wait(5);
        // More than eight seconds have been played, so a time below three means that the film
        // started over.
        Assert.True(film.videoPlayer.IsPlaying && film.videoPlayer.Time < 3); // once more
        film.TogglePlayVideo();
        play.Step(2);
        Assert.Equal((false, true), (AudioMixer.Main.IsPaused, film.videoControlsBar.Shown));

        film.Object.Active = false;
        // The mixer is paused here by the test and not by the film. With sounds switched off the
        // film starts muted, and it must leave a pause alone that it did not set.
        AudioMixer.Main.IsPaused = true;
        IndicatorManager.GetController(IndicatorType.Sounds).Value = false;
        film.Object.Active = true;
        play.Wait(4);
        Assert.Equal((true, true, true, false), (film.videoPlayer.IsPlaying, film.videoPlayer.IsMuted, AudioMixer.Main.IsPaused, film.videoControlsBar.Shown));
        play.Tap("Film/Video");
        play.Step(2);
        Assert.Equal((false, true), (film.videoPlayer.IsMuted, film.videoControlsBar.Shown));
        Assert.DoesNotContain(play.Messages, static line => line.Level >= LogLevel.Warning);
    }

    /// <summary>
    /// Being an absolute address is not enough: on Unix .NET reads /etc/hosts as a file address,
    /// and mailto is absolute too. The refusal must be logged with exactly this wording.
    /// </summary>
    [Theory, InlineData("mailto:parent@example.org", false), InlineData("pages/help", false), InlineData("/etc/hosts", false), InlineData("https://kamokids.example/help", true)]
    public void A_picture_opens_only_pages_of_the_web(string link, bool isOpened)
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryMedia");
        play.Wait(0.5f);
        play.Find<ImageContent>("Picture1/Picture").link = link;
        play.Tap("Picture1/Picture");
        play.Step();
        Assert.Equal(isOpened, KamoInAppBrowser.instance.IsInAppBrowserOpened());
        Assert.Equal(!isOpened, play.Messages.Exists(line => line.Text == $"Image was clicked but url '{link}' was invalid."));
    }

    [Fact]
    public void A_gradient_gives_each_corner_its_colour_and_fades_with_its_group()
    {
        Offscreen.Begin();
        CanvasGroup group = Canvas.Create("Page").Transform.Add<CanvasGroup>("Group", 0, 0, 1536, 1536);
        ImageGradient gradient = group.Transform.Add<Image>("Picture", 0, 0, 1536, 1536).Object.AddComponent<ImageGradient>();
        (gradient.topLeftColor, gradient.topRightColor, gradient.bottomLeftColor, gradient.bottomRightColor) = (new(1, 0, 0), new(0, 1, 0), new(0, 0, 1), Color.White);
        Assert.Equal(["F00", "0F0", "00F", "FFF"], Corners());
        group.alpha = 0;
        Assert.Equal(["000", "000", "000", "000"], Corners());

        // Returns the corners in the order top left, top right, bottom left, bottom right, one
        // hexadecimal digit for each of red, green and blue.
        static string[] Corners()
        {
            GameLoop.Step(0.02);
            RenderTexture picture = new(64, 64);
            Drawing.DrawFrame(picture);
            byte[] pixels = picture.ReadPixels();
            // The picks are pixels 0, 63, 4032 and 4095, each four bytes long. Dividing by 16
            // turns 240 to 255 into F, which absorbs the slight blending at a pixel that lies just
            // inside the corner.
            return [.. new[] { 0, 63, 63 * 64, 64 * 64 - 1 }.Select(pixel => $"{pixels[pixel * 4] / 16:X}{pixels[pixel * 4 + 1] / 16:X}{pixels[pixel * 4 + 2] / 16:X}")];
        }
    }
}
