/// <summary>Counts stars or stickers for a princess who waits in a locked egg.</summary>
public sealed class StarsBar : Component
{
    private const float SHOW_TIME = 0.5f, PULSE = 1.2f, PULSE_TIME = 0.25f;

    public Label starCountText = null!;
    public Image starsBar = null!;
    public LerpColor flash = null!;
    public Button barButton = null!;

    /// <summary>
    /// True while the bar opens, closes or flashes; Flash does nothing meanwhile.
    /// </summary>
    private bool isAnimationPlaying;
    private Sprite starIcon = null!;

    public PrincessType LockedAnimal { get; set; }
    public Signal OnBarClick => barButton.Clicked;
    public bool Interactable { get => barButton.Interactable; set => barButton.Interactable = value; }

    /// <summary>
    /// Keeps the star picture before Show can replace it with a sticker; Show falls back on it when
    /// no sticker icon is given.
    /// </summary>
    public override void OnCreated() => starIcon = starsBar.Sprite!;

    /// <param name="stickerIcon">What it counts, if not stars.</param>
    public void Show(int starsCount, PrincessType lockedAnimal, Sprite? stickerIcon = null)
    {
        Object.Active = isAnimationPlaying = true;
        starsBar.Sprite = stickerIcon.OrNone ?? starIcon;
        starCountText.SetNumber(starsCount);
        LockedAnimal = lockedAnimal;
        Tween.CancelAll(this);
        Transform.LocalScale = Vector3.Zero;
        Tween.Scale(Transform, 1, SHOW_TIME).With(Ease.OutBack).OnComplete(() => isAnimationPlaying = false);
    }

    public void Hide()
    {
        isAnimationPlaying = true;
        Tween.CancelAll(this);
        // The object stays active until it has shrunk, as the chained assignment sets both to
        // false only at the end.
        Tween.Scale(Transform, 0, SHOW_TIME).OnComplete(() => Object.Active = isAnimationPlaying = false);
    }

    /// <returns>A beat of the bar, for whoever wants to know its end.</returns>
    public Tween ChangeStars(int starsCount)
    {
        Tween.CancelAll(this);
        // The cancelled tween may have been the one whose callback clears the flag, and may have
        // left the bar half grown. Flag and size are therefore set by hand, or Flash could stay
        // blocked and the beat start from a wrong size.
        isAnimationPlaying = false;
        Transform.LocalScale = Vector3.One;
        starCountText.SetNumber(starsCount);
        return Tween.Scale(Transform, PULSE, PULSE_TIME).PingPong(1);
    }

    /// <summary>Points at what it counts.</summary>
    public void Flash()
    {
        if (isAnimationPlaying || !IsEffective) return;
        isAnimationPlaying = true;
        flash.StartLerp();
        Tween.Scale(starsBar.Transform, PULSE, PULSE_TIME).PingPong(2).OnComplete(() => isAnimationPlaying = false);
    }
}
