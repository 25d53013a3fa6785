/*
 * Plays a looping film and fits its frame, sound, controls and loading sign to the player's state.
 * OnFrame works all of this out anew each frame, so the button handlers and Setup only change the
 * player or a flag. OnEnabled and OnDisabled borrow and give back the game's sound.
 */
using KamoKIDS.Indicators;

namespace KamoKIDS.Subscription.UI;

/// <summary>A film on a page, over and over. The game is silent while it can be heard.</summary>
public sealed class VideoContent : Component
{
    private bool audioListenerPausedFromGame, mutedManually;

    public RectTransform root = null!;
    public VideoPlayer videoPlayer = null!;
    public GamePicture videoRawImage = null!;
    /// <summary>Whether the film is muted.</summary>
    public ToggleSprite centerButtonToggleSprite = null!;
    public VideoControlsBar videoControlsBar = null!;
    public LoadingIndicatorController loadingIndicator = null!;
    public float hideVideoControlsBarAfter = 3;
    /// <summary>Until the film's own size is known.</summary>
    public float defaultMobileHeight = 500, defaultTabletHeight = 500;

    public override void OnCreated() => videoPlayer.isLooping = true;

    public override void OnEnabled()
    {
        // Remembered before OnFrame first writes the pause, so that OnDisabled can restore what
        // the game had chosen.
        audioListenerPausedFromGame = AudioMixer.Main.IsPaused;
        // Sounds switched off mute the film, but sounds switched on do not lift an earlier mute; a
        // tap does that.
        mutedManually |= !IndicatorManager.GetController(IndicatorType.Sounds).Value;
        videoPlayer.Failed.Add(LogError);
        videoControlsBar.ShowFor(hideVideoControlsBarAfter);
        OnFrame();
        // Without an address there is nothing to play yet, and Setup starts the film later.
        if (videoPlayer.Address.Length > 0) videoPlayer.Play();
    }

    public override void OnDisabled()
    {
        videoPlayer.Stop();
        videoPlayer.Failed.Remove(LogError);
        loadingIndicator.InstantDisable(); // half faded in, it would stay unseen the next time
        AudioMixer.Main.IsPaused = audioListenerPausedFromGame;
    }

    public void Setup(string videoURL)
    {
        // The same address again does not restart the film.
        if (videoURL == videoPlayer.Address) return;
        videoPlayer.Address = videoURL;
        // Until it is effective only the address is stored, and OnEnabled starts the film.
        if (!IsEffective) return;
        videoPlayer.Play();
        OnFrame();
    }

    /// <summary>The picture itself belongs to the player.</summary>
    public void Dispose() => videoRawImage.Texture = null;

    public override void OnFrame()
    {
        // Scrolled out of sight, the film falls silent without touching mutedManually, so its
        // sound returns with it.
        bool isPlaying = videoPlayer.IsPlaying, isMuted = mutedManually || !videoRawImage.RectTransform.IsPartiallyVisible();
        if (videoPlayer.IsMuted != isMuted) videoPlayer.IsMuted = isMuted;
        // A pause made by the game holds even when the film is muted or stopped.
        AudioMixer.Main.IsPaused = audioListenerPausedFromGame || isPlaying && !isMuted;

        Vector2 size = videoPlayer.IsPrepared ? videoPlayer.Texture.OrNone?.Size ?? default : default;
        // Keeps the film's proportions at the root's width: 400 wide with a 1920 by 1080 film
        // gives 225. An unprepared film has size 0 and takes a default height.
        root.SetSize(1, size.X > 0 ? root.Size.X / size.X * size.Y : SubscriptionRoot.TabletMode ? defaultTabletHeight : defaultMobileHeight);
        videoRawImage.Texture = videoPlayer.Texture;
        videoRawImage.Enabled = centerButtonToggleSprite.Object.Active = isPlaying;
        centerButtonToggleSprite.SetState(mutedManually);

        videoControlsBar.Follow(isPlaying, hideVideoControlsBarAfter);

        // The sign should be active exactly when the film is not playing, so unequal values mean
        // that it is already right.
        if (loadingIndicator.Object.Active != isPlaying) return;
        if (!isPlaying) loadingIndicator.Enable();
        else if (!loadingIndicator.IsDisabling) loadingIndicator.InstantDisable();
    }

    private static void LogError(string message) => KamoLogger.LogError($"Video player received error: {message}");

    // ---- its buttons

    public void OnClickableAreaClicked()
    {
        videoControlsBar.ShowFor(hideVideoControlsBarAfter);
        // The mute and the sprite follow in the next OnFrame.
        mutedManually = !mutedManually;
    }

    public void TogglePlayVideo()
    {
        if (videoPlayer.IsPlaying) videoPlayer.Pause();
        else videoPlayer.Play();
    }
}
