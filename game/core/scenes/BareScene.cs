/// <summary>Uncovers a scene in which nothing lives yet, and leads back.</summary>
public sealed class BareScene : Component
{
    public float uncoverDelay;
    public bool fadesInSounds = true;

    public override void OnStarted() => SceneTransitionController.instance.HideLoadingScreen(uncoverDelay, fadesInSounds);

    /// <summary>The button back does what the back key does.</summary>
    public void GoBack() => SceneTransitionController.instance.GoBack();
}
