/// <summary>Uncovers a scene in which nothing lives yet, and leads back.</summary>
public sealed class BareScene : Component
{
    public float uncoverDelay;
    public bool fadesInSounds = true;
    public Camera sceneCamera = null!;
    /// <summary>Who waits there.</summary>
    public Transform host = null!;

    public override void OnStarted()
    {
        if (Screen.Aspect < 1) sceneCamera.Position = sceneCamera.Position with { X = host.WorldPosition.X }; // an upright window shows little else
        SceneTransitionController.instance.HideLoadingScreen(uncoverDelay, fadesInSounds);
    }

    /// <summary>The button back does what the back key does.</summary>
    public void GoBack() => SceneTransitionController.instance.GoBack();
}
