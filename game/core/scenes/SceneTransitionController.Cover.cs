/// <summary>The cover that hides every change of scene: a shape that grows over the screen, with a text, a turning crown, dots and sparkles on it.</summary>
public sealed partial class SceneTransitionController
{
    /// <summary>The mask's size when nothing of the scene is left to see.</summary>
    public const float MASK_SCALE = 15500;
    /// <summary>The loading text with some room beside it.</summary>
    private const float GREETING_WIDTH = 1500;
    /// <summary>Width divided by height of the widest window that the fully grown mask covers; for others it grows further.</summary>
    private const float WIDEST = 2.6f;

    public Canvas raycaster = null!;
    /// <summary>Swallows all touches while a transition runs.</summary>
    public Image raycastBlock = null!;
    public RectTransform mask = null!;
    public SceneObject screenParent = null!;
    /// <summary>All that is written and moves on the cover.</summary>
    public RectTransform greeting = null!;
    public Image loadingText = null!;
    public LoadingScreenRotatingImage loadingScreenRotatingCrown = null!;
    public UIParticleOpacityHandler particleOpacityHandler = null!;
    public List<Image> loadingDotImages = [];
    public Animator loadingDotsAnimator = null!;
    /// <summary>Seconds that covering takes, and uncovering.</summary>
    public float transitionTime = 1;
    public AudioClip transitionStart = null!, transitionEnd = null!;

    private AudioSource source = null!;
    private bool isSceneLoading, loadingTextState;
    private Tween growth;
    private Routine? uncovering;

    public Canvas Raycaster => raycaster;
    public Image RaycastBlock => raycastBlock;
    /// <summary>From the beginning of a cover to the end of the uncovering that follows.</summary>
    public bool FadeActive { get; set; }

    /// <summary>The screen is covered: now the scene can be changed.</summary>
    public event Action? OnScreenShown;
    /// <summary>The new scene is fully seen.</summary>
    public event Action? OnScreenHidden;

    /// <summary>Covers the screen and then raises <see cref="OnScreenShown"/>.</summary>
    /// <param name="_showProgress">Lets the dots move once it is covered.</param>
    public void ShowLoadingScreen(bool _showProgress, float _delay, Scenes _sceneAssetBundlesToUnload)
    {
        if (isSceneOnItsWay) return; // it is covered already
        isSceneLoading = true;
        foreach (Scene scene in SceneTree.Scenes)
            if (scene != SceneTree.Lasting) Tween.CancelAll(scene);
        growth.Cancel();
        uncovering?.Stop();
        FadeActive = true;
        raycastBlock.isHit = true;
        screenParent.Active = true;
        SoundController.Instance.OrNone?.FadeOutSFX();
        if (GlobalMessage.IsActive()) GlobalMessage.Instance!.HideMessage();
        source.PlayOneShot(transitionStart);
        growth = Tween.Value(mask.SizeDelta.X, MASK_SCALE, transitionTime, Grow, this).With(Ease.InQuart).After(_delay).OnComplete(() =>
        {
            Assets.IsScreenCovered = true;
            TryUnloadAssetBundles(_sceneAssetBundlesToUnload);
            if (_showProgress) loadingDotsAnimator.Enabled = true;
            Tell(OnScreenShown);
        });

        void Grow(float size)
        {
            if (size > MASK_SCALE / 2) ShowLoadingText();
            mask.SizeDelta = new Vector2(size);
        }
    }

    /// <summary>Uncovers the scene that has just appeared. Whatever else wanted to leave the one before is over with it.</summary>
    public void HideLoadingScreen(float _delay, bool _fadeInSFX)
    {
        OnScreenShown = null;
        isSceneStarting = false;
        TrackingManager.instance.OrNone?.SaveSessionTrackingData();
        if (_fadeInSFX) SoundController.Instance.OrNone?.FadeInSFX();
        growth.Cancel();
        uncovering?.Stop();
        uncovering = StartRoutine(Uncover(_delay));
    }

    private IEnumerator<Wait> Uncover(float delay)
    {
        double opening = Clock.ExactGameTime + delay;
        yield return Wait.For(Drawing.Settle());
        source.PlayOneShot(transitionEnd);
        growth = Tween.Value(mask.SizeDelta.X, 0, transitionTime, size => mask.SizeDelta = new Vector2(size), this).With(Ease.InSine).After(MathF.Max(0, (float)(opening - Clock.ExactGameTime)))
            .OnStart(Open).OnComplete(() =>
            {
                Tell(OnScreenHidden);
                Hide();
            });

        void Open()
        {
            Assets.IsScreenCovered = false;
            HideLoadingText();
        }
    }

    /// <summary>In a narrow window crown and text become smaller, so that they can be seen whole.</summary>
    private void FitScreen()
    {
        float growth = MathF.Max(1, Screen.Aspect / WIDEST);
        mask.LocalScale = new Vector3(growth);
        greeting.LocalScale = new Vector3(MathF.Min(1, Screen.Aspect * raycaster.referenceSize.Y / GREETING_WIDTH) / growth);
    }

    private void Hide()
    {
        isSceneLoading = FadeActive = raycastBlock.isHit = screenParent.Active = false;
        if (!loadingTextState) Show(0);
    }

    private void ShowLoadingText()
    {
        if (loadingTextState) return;
        loadingTextState = true;
        loadingScreenRotatingCrown.BeginAnew();
        FadeText(1, 0.4f, Ease.OutCubic).OnComplete(loadingScreenRotatingCrown.EnableRotation);
    }

    private void HideLoadingText()
    {
        if (!loadingTextState) return;
        loadingTextState = false;
        loadingDotsAnimator.Enabled = false;
        FadeText(0, 0.6f, Ease.InSine);
    }

    private Tween FadeText(float alpha, float seconds, Ease ease)
    {
        Tween.CancelAll(loadingText);
        return Tween.Value(loadingText.Alpha, alpha, seconds, Show, loadingText).With(ease);
    }

    private void Show(float alpha)
    {
        Color newColor = Color.White.WithAlpha(alpha);
        foreach (Image dot in loadingDotImages) dot.Color = newColor;
        loadingText.Color = loadingScreenRotatingCrown.RotatingImage.Color = newColor;
        particleOpacityHandler.UpdateParticleVisibility(newColor);
    }

    /// <summary>A listener that fails must not leave the player behind the cover.</summary>
    private static void Tell(Action? listeners)
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(); }
            catch (Exception exception) { Log.Exception(exception, listener.Target); }
        }
    }
}
