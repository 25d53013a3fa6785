/// <summary>Prepares the title while the maker's logo dances, then fills the bar and brings it.</summary>
public sealed class Loader : Component
{
    private const float READY = 0.9f;
    /// <summary>The bar's way was tuned at this many frames a second.</summary>
    private const float TUNED_FRAMES = 60;

    public SceneObject progressBarHolder = null!;
    public ProgressBar progressBar = null!;
    public Scenes sceneToLoad = Scenes.IntroScene;
    public Animator animator = null!;
    /// <summary>The state in which the logo still dances.</summary>
    public string animName = "logo_full_4";

    private float progressValue, timer;

    /// <summary>The title on its way.</summary>
    public SceneOperation? Preparation { get; private set; }

    public override void OnCreated()
    {
        progressBar.Value = 0;
        progressBarHolder.Active = false;
        StartRoutine(LoadMap());
    }

    public override void OnFrame()
    {
        if (!animator.IsIn(animName) && !progressBarHolder.Active) ShowLoader();
        if (!progressBarHolder.Active) return;
        timer += Clock.FrameTime;
        progressBar.Value = float.Lerp(progressValue, progressBar.Value, MathF.Pow(1 - MathF.Min(timer, 1), Clock.FrameTime * TUNED_FRAMES));
    }

    /// <summary>A link leads elsewhere while the logo dances.</summary>
    public override void OnDestroyed() => Preparation?.Cancel();

    public void ShowLoader()
    {
        progressBarHolder.Active = true;
        progressBar.Done.Add(OnProgressBarDone);
    }

    public void OnProgressBarDone() => Preparation!.MayActivate = true;

    private IEnumerator<Wait> LoadMap()
    {
        yield return Wait.NextFrame;
        Preparation = SceneLoader.LoadInBackground(sceneToLoad.ToString(), mayActivate: false);
        while (!Preparation.IsDone)
        {
            progressValue = MathF.Min(1, Preparation.Progress / READY);
            if (progressValue < 1) timer = 0;
            yield return Wait.NextFrame;
        }
    }
}
