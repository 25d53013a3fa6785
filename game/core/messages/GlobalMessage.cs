/// <summary>Lies over every scene: shows a short text for a while, or dims the screen while the game waits for something.</summary>
public sealed class GlobalMessage : Component
{
    public const string AD_NOT_AVAILABLE_MESSAGE = "Ad not available";
    private const float DIMMED = 0.8f, FADE_TIME = 0.55f, PULSE = 0.9f, PULSE_TIME = 0.8f;

    private static readonly Current<GlobalMessage> current = new();

    public Label label = null!;
    /// <summary>The dimming layer.</summary>
    public Image fade = null!;
    public Label fadeLabel = null!;
    public SceneObject messagePanel = null!;
    /// <summary>Seconds that a text stays.</summary>
    public float visibleTime = 4;

    private float currentTime;
    private bool isDimmed;

    public static GlobalMessage? Instance => current.Value;
    public static bool IsActive() => Instance is { Object.ActiveInHierarchy: true };

    public override void OnCreated()
    {
        if (Instance is { } first)
        {
            first.Object.Active = false;
            Object.DestroyNow();
            return;
        }
        current.Value = this;
        Object.SurviveScenes();
        Tween.Scale(fadeLabel.Transform, PULSE, PULSE_TIME).PingPong();
        fade.Object.Active = messagePanel.Active = Object.Active = false;
    }

    public override void OnFrame()
    {
        currentTime += Clock.FrameTime;
        if (currentTime >= visibleTime) HideMessage();
    }

    /// <param name="message">An empty one shows the last text again.</param>
    public void Show(string message)
    {
        if (!string.IsNullOrWhiteSpace(message)) label.Text = message;
        Object.Active = messagePanel.Active = true;
        currentTime = 0;
    }

    public void HideMessage()
    {
        messagePanel.Active = false;
        if (!fade.Object.Active) Object.Active = false;
        currentTime = 0;
    }

    public void HideOnClick() => HideMessage();

    /// <summary>Dims the screen while the game waits, or lights it again.</summary>
    public void ToggleFade(bool isEnabled)
    {
        if (isDimmed == isEnabled) return;
        isDimmed = isEnabled;
        if (isEnabled && !fade.Object.Active) fade.Alpha = 0;
        if (isEnabled) Object.Active = fade.Object.Active = true;
        Tween.CancelAll(fade);
        Tween.Alpha(fade, isEnabled ? DIMMED : 0, FADE_TIME).OnComplete(() =>
        {
            if (isDimmed) return;
            fade.Object.Active = false;
            if (!messagePanel.Active) Object.Active = false;
        });
    }
}
