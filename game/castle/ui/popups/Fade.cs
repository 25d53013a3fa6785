/// <summary>Darkens the scene behind the foremost popup and keeps fingers from it, until no popup is open any more. The back key is that popup's.</summary>
[StepOrder(-600)] // the back key is an open popup's before it is the scene's
public sealed class Fade : Component
{
    /// <summary>Covers any window, also over several screens.</summary>
    private const float SIZE = 9000;

    private static readonly Current<Fade> current = new();

    public Image bg = null!;
    /// <summary>Seconds from light to dark.</summary>
    public float fadeTime = 0.25f;
    public Color black = new(0.18f, 0.06f, 0.28f, 0.63f);

    private readonly List<PopupController> open = [];
    private float timer;
    private bool toBlack;

    public static Fade? Instance => current.Value;
    /// <summary>A popup is open that needs an answer first.</summary>
    public bool IsNeeded => open.Count > 0;

    public override void OnCreated()
    {
        current.Value = this;
        InstantFade(false);
        Show();
    }

    public override void OnFrame()
    {
        if (IsNeeded && Touches.TakeBack()) open[^1].GoBack();
        float wanted = toBlack ? fadeTime : 0;
        if (timer == wanted) return;
        timer = toBlack ? MathF.Min(fadeTime, timer + Clock.FrameTime) : MathF.Max(0, timer - Clock.FrameTime);
        Show();
    }

    /// <summary>A popup opens: everything behind it goes dark.</summary>
    public void Darken(PopupController popup)
    {
        open.Add(popup);
        PutBehind(popup);
        InstantFade(true);
    }

    /// <summary>It has closed: the one below it comes forward, or the scene lights up.</summary>
    public void Lighten(PopupController popup)
    {
        if (!open.Remove(popup)) return;
        if (IsNeeded) PutBehind(open[^1]);
        else InstantFade(false);
    }

    /// <summary>Puts it directly behind what stands at this place below a parent.</summary>
    public void SetParent(Transform _parent, int _index)
    {
        RectTransform rect = bg.RectTransform;
        rect.SetParent(_parent, keepsPlace: false);
        rect.SiblingIndex = rect.SiblingIndex < _index ? _index - 1 : _index;
        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f, 0.5f);
        rect.AnchoredPosition = Vector2.Zero;
        rect.SizeDelta = new Vector2(SIZE, SIZE);
    }

    /// <summary>Fingers are kept off, or let through, at once; the colour follows.</summary>
    public void InstantFade(bool _fadeIn) => toBlack = bg.isHit = _fadeIn;

    private void PutBehind(PopupController popup) => SetParent(popup.Transform.Parent!, popup.Transform.SiblingIndex);

    private void Show()
    {
        bg.Color = Color.Lerp(black.WithAlpha(0), black, fadeTime > 0 ? timer / fadeTime : toBlack ? 1 : 0);
        bg.Enabled = timer > 0 || toBlack;
    }
}
