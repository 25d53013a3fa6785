/*
 * Shows a film with its controls, using its own player or one taken over from elsewhere. Both Open
 * methods call Setup first, because it stores the player that the other methods use and listens to
 * its signals. A film that stands still is prepared, faded in and played, and its Started signal
 * brings up the picture; a running one gets its picture at once. Changes to playing or muting end
 * in ShowState, which sets the icons and the pause of the game's sound.
 */
using KamoKIDS.Subscription.UI;

namespace KamoKIDS.Subscription.Popups;

/// <summary>Plays a film over the whole hub. The game is silent while the film can be heard.</summary>
public sealed class FullscreenVideoPopup : SubscriptionPopup
{
    private const float FADE_TIME = 0.35f;

    /// <summary>
    /// MinValue makes ShowTime write the text at its next call, whatever the clock says.
    /// </summary>
    private TimeSpan previousTime = TimeSpan.MinValue;
    /// <summary>
    /// Whether the game's sound was paused before the popup came; such a pause is kept during the
    /// film and put back at the end.
    /// </summary>
    private bool audioListenerPausedFromGame;

    public VideoPlayer videoPlayer = null!;
    public RawImage videoRawImage = null!;
    public AspectFitter videoRawImageFitter = null!;
    public Label timeText = null!;
    public ToggleSprite playButtonToggleSprite = null!, soundButtonToggleSprite = null!, fullscreenButtonToggleSprite = null!, centerPlayButtonToggleSprite = null!;
    public ProgressBarView progressBarView = null!;
    public VideoControlsBar videoControlsBar = null!;
    public LoadingIndicatorController loadingIndicatorController = null!;
    public float hideVideoControlsBarAfter = 3;

    public static FullscreenVideoPopup Open(string videoURL)
    {
        FullscreenVideoPopup popup = Make();
        // Must be set before FadeIn, which prepares the player.
        popup.videoPlayer.Address = videoURL;
        popup.Setup(popup.videoPlayer);
        popup.FadeIn();
        return popup;
    }

    /// <param name="existingPlayer">It may be playing already, and goes on into its own picture.</param>
    public static FullscreenVideoPopup Open(VideoPlayer existingPlayer)
    {
        FullscreenVideoPopup popup = Make();
        popup.Setup(existingPlayer);
        // A running player may have started before Setup listened for it, so the picture is
        // brought up by hand.
        if (existingPlayer.IsPlaying) popup.ShowPicture();
        else popup.FadeIn();
        return popup;
    }

    private static FullscreenVideoPopup Make() => HubContent.Make("Popups/" + GetPopupName(nameof(FullscreenVideoPopup)))!.GetComponent<FullscreenVideoPopup>()!;

    public override void OnCreated() => audioListenerPausedFromGame = AudioMixer.Main.IsPaused;
    public override void OnDestroyed() => AudioMixer.Main.IsPaused = audioListenerPausedFromGame;

    public override void OnDisabled()
    {
        base.OnDisabled();
        // A player that was taken over can outlive the popup, and would go on calling it.
        videoPlayer.Started.Remove(ShowPicture);
        videoPlayer.Ended.Remove(ToggleFullscreen);
    }

    private void Setup(VideoPlayer player)
    {
        videoPlayer = player;
        player.Started.Add(ShowPicture);
        player.Ended.Add(ToggleFullscreen);
        player.IsMuted = false;
        videoControlsBar.ShowFor(hideVideoControlsBarAfter);
        videoRawImage.Object.Active = centerPlayButtonToggleSprite.Object.Active = false;
        loadingIndicatorController.Enable();
        ShowState();
        ShowTime();
    }

    private void FadeIn()
    {
        videoPlayer.Prepare();
        rootCanvasGroup!.alpha = 0;
        // PlayVideo does nothing on a closing popup, so one that is left during the fade does not
        // start its film afterwards.
        Tween.Alpha(rootCanvasGroup, 1, FADE_TIME).With(Ease.InOutSine).OnComplete(PlayVideo);
    }

    private void ShowPicture()
    {
        videoRawImage.Texture = videoPlayer.Texture;
        videoRawImageFitter.ratio = videoPlayer.Texture!.Size.X / videoPlayer.Texture.Size.Y;
        videoRawImage.Object.Active = centerPlayButtonToggleSprite.Object.Active = true;
        previousTime = TimeSpan.MinValue; // the film's length has become known
        loadingIndicatorController.InstantDisable();
        ShowState();
    }

    public override void OnFrame()
    {
        // While closing, the back key is not even asked for, so the press is not taken here.
        if (!IsClosing && Touches.TakeBack()) ToggleFullscreen();
        if (!IsClosing) ShowTime(); // also of a film that stands still: the window may have turned
        videoControlsBar.Follow(videoPlayer.IsPlaying, hideVideoControlsBarAfter);
    }

    private void ShowTime()
    {
        TimeSpan now = TimeSpan.FromSeconds(videoPlayer.Time);
        // The length can still be 0, which would spoil the division; the bar then stays empty.
        progressBarView.SetFillPercent(videoPlayer.Length > 0 ? (float)(videoPlayer.Time / videoPlayer.Length) : 0);
        if (previousTime != TimeSpan.MinValue && !TimeFormatter.ShouldUpdateTimeString(previousTime, now)) return;
        previousTime = now;
        // Rounding to tenths turns a length of 59.96 seconds into 01:00 where cutting would give
        // 00:59. Minutes run on past the hour: 3725 seconds read 62:05.
        timeText.Text = $"{Write(now)} / {Write(TimeSpan.FromSeconds(Math.Round(videoPlayer.Length, 1)))}"; // a film tells the time of a picture a little too short

        static string Write(TimeSpan time) => $"{(int)time.TotalMinutes:00}:{time.Seconds:00}";
    }

    private void ShowState()
    {
        playButtonToggleSprite.SetState(videoPlayer.IsPlaying);
        centerPlayButtonToggleSprite.SetState(videoPlayer.IsPlaying);
        soundButtonToggleSprite.SetState(videoPlayer.IsMuted);
        fullscreenButtonToggleSprite.SetState(true);
        // A film playing with sound pauses the game's audio. Muted or stopped it does not, unless
        // the game had paused its audio itself.
        AudioMixer.Main.IsPaused = audioListenerPausedFromGame || videoPlayer.IsPlaying && !videoPlayer.IsMuted;
    }

    // ---- its buttons

    public void OnClickableAreaClicked()
    {
        // With the controls hidden, a tap only brings them back; the next one, while they are
        // open, plays or pauses.
        if (videoControlsBar.IsOpen) TogglePlayVideo();
        else videoControlsBar.ShowFor(hideVideoControlsBarAfter);
    }

    public void TogglePlayVideo()
    {
        if (videoPlayer.IsPlaying) PauseVideo();
        else PlayVideo();
    }

    public void PlayVideo()
    {
        if (videoPlayer.IsPlaying || IsClosing) return;
        videoPlayer.Play();
        ShowState();
    }

    public void PauseVideo()
    {
        if (!videoPlayer.IsPlaying) return;
        videoPlayer.Pause();
        ShowState();
    }

    public void ToggleMuteAudio()
    {
        videoPlayer.IsMuted = !videoPlayer.IsMuted;
        ShowState();
    }

    /// <summary>Back to the hub; so does the end of the film.</summary>
    public void ToggleFullscreen()
    {
        // Stopped before ShowState, so that the game's sound returns as the popup begins to close
        // and not only when it is destroyed.
        videoPlayer.Stop();
        ShowState();
        Close();
    }
}
