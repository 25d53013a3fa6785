/// <summary>Greets the player once: a present in the snow that opens by itself or at a tap, and then the room.</summary>
public sealed class ChristmasScreenController : Component
{
    public enum GiftBoxStates { Idle = 0, Opening = 1, Opened = 2, Closed = 3, Finished = 4 }

    /// <summary>
    /// Seconds spent in Idle, Opening, Opened and Closed, in that order. Without a tap the whole
    /// greeting takes 6 + 2 + 2 + 3 = 13 seconds; a tap after one second makes it 8.
    /// </summary>
    private const float OPEN_BOX_TIMER = 6, DISAPPEAR_BOX_TIMER = 2, CLOSE_BOX_TIMER = 2, FINISHED_BOX_TIMER = 3, FASTER_SNOW = 1.5f;
    private const string SAVED_DATA_KEY = "CHRISTMAS_2023";
    private const int SAVE_DATA_HAS_WATCHED_VALUE = 1;

    public SkeletonGraphic giftBox = null!;
    public ClipReference openBox = null!, openedBox = null!;
    public ParticleSystem uIParticles = null!, backgroundSnowflakes = null!;
    public SceneObject picture = null!, collisionGO = null!;
    /// <summary>Snow, higher than the window and as far above it.</summary>
    public RectTransform curtain = null!;

    /// <summary>
    /// Seconds since the current State was entered, not since the start.
    /// </summary>
    private float timer;

    public GiftBoxStates State { get; private set; }

    /// <summary>
    /// A key never saved reads as 0, which counts as not yet watched.
    /// </summary>
    private static bool IsDue => SavedData.GetInt(SAVED_DATA_KEY, 0) != SAVE_DATA_HAS_WATCHED_VALUE && ChristmasEventDataManager.Instance.IsChristmasEventEnabled;

    public override void OnCreated()
    {
        if (!IsDue) Object.Destroy();
    }

    public override void OnStarted()
    {
        // Asked again, so that a screen given up in OnCreated does not take away the room's UI and
        // sound.
        if (!IsDue) return;
        // The UI comes back fully only when the state machine reaches Finished; the sound returns
        // earlier, halfway through DrawCurtain.
        RoomUIManager.Instance!.ToggleUINoDecorateAndSafeArea(false);
        LetRoomBeHeard(false);
    }

    /// <summary>Not while the picture hides it.</summary>
    private static void LetRoomBeHeard(bool isHeard)
    {
        // No distance is as small as -1, so nothing reaches the ears; with infinity everything
        // does. A camera without a listener is left as it is.
        if (RoomBase.Instance.GameCamera.GetComponent<AudioListener>() is { } ears) ears.reach = isHeard ? float.PositiveInfinity : -1;
    }

    /// <summary>The present was tapped.</summary>
    public void ClickBox()
    {
        // A second tap, or one after the box opened by itself, must not start the opening again or
        // be counted.
        if (State != GiftBoxStates.Idle) return;
        Track("clicked_box");
        StartBoxOpening();
    }

    private static void Track(string category) => AnalyticsWrapper.TryTrackEventOnce(AnalyticsEventGroups.Christmas, "christmas", category, false);

    private void StartBoxOpening()
    {
        Enter(GiftBoxStates.Opening);
        collisionGO.Active = false;
        giftBox.Tracks.Set(0, openBox);
        // Queued behind the opening clip, so the open box goes on moving until the picture is
        // hidden.
        giftBox.Tracks.Queue(0, openedBox, isLoop: true);
        uIParticles.Object.Active = true;
        InteractionSounds.BoxOpen.Play();
    }

    /// <summary>
    /// State and timer change together, since each limit in OnFrame counts from the entry into its
    /// state. What the timer ran over is dropped.
    /// </summary>
    private void Enter(GiftBoxStates state) => (State, timer) = (state, 0);

    public override void OnFrame()
    {
        // The timer stands still during the fade, so the player gets the full six seconds to tap.
        if (SceneTransitionController.instance.OrNone?.FadeActive == true) return; // nobody sees it yet
        timer += Clock.FrameTime;
        switch (State)
        {
            case GiftBoxStates.Idle when timer >= OPEN_BOX_TIMER:
                Track("didn't_click_box");
                StartBoxOpening();
                break;
            case GiftBoxStates.Opening when timer >= DISAPPEAR_BOX_TIMER:
                Enter(GiftBoxStates.Opened);
                // Saved as soon as the box has opened. Whoever leaves earlier is greeted again
                // next time, whoever leaves later is not.
                SavedData.SetInt(SAVED_DATA_KEY, SAVE_DATA_HAS_WATCHED_VALUE);
                break;
            case GiftBoxStates.Opened when timer >= CLOSE_BOX_TIMER:
                Enter(GiftBoxStates.Closed);
                // The curtain takes two halves of FINISHED_BOX_TIMER, 1.5 seconds each, which
                // fills the Closed state; the screen is destroyed only after that.
                DrawCurtain();
                backgroundSnowflakes.Stop();
                backgroundSnowflakes.speed = FASTER_SNOW;
                RoomUIManager.Instance!.ToggleUI(true);
                break;
            case GiftBoxStates.Closed when timer >= FINISHED_BOX_TIMER:
                Enter(GiftBoxStates.Finished);
                RoomUIManager.Instance!.ToggleUINoDecorateAndSafeArea(true);
                Object.Destroy();
                break;
        }
    }

    /// <summary>Snow comes down over the picture, and when it has passed the room is there.</summary>
    private void DrawCurtain()
    {
        // Read before the curtain moves, because the way out needs it. From 1000 it comes down to
        // 0, where it covers the picture and the picture can vanish unseen, and then goes on to
        // -1000.
        float above = curtain.LocalPosition.Y;
        Tween.LocalY(curtain, 0, FINISHED_BOX_TIMER / 2).OnComplete(() =>
        {
            picture.Active = false;
            LetRoomBeHeard(true);
            Tween.LocalY(curtain, -above, FINISHED_BOX_TIMER / 2);
        });
    }
}
