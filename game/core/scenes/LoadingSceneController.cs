/// <summary>Lives in the small scene between two others: lets the old one go with all that only it needed, then brings the new one.</summary>
public sealed class LoadingSceneController : Component
{
    private const float READY = 0.9f;

    public override void OnStarted() => StartRoutine(Change());

    private IEnumerator<Wait> Change()
    {
        foreach (Scene old in SceneTree.Scenes.ToArray())
            if (old != SceneTree.Lasting && old != Object.Scene) yield return Wait.For(SceneLoader.Unload(old));
        AudioListener ears = Object.AddComponent<AudioListener>();
        yield return Wait.For(Assets.ReleaseUnused());
        SceneTransitionController transition = SceneTransitionController.instance;
        string? inBundle = transition.AssetBundleSceneToLoad;
        SceneOperation loading = SceneLoader.LoadInBackground(string.IsNullOrWhiteSpace(inBundle) ? transition.SceneToLoad.ToString() : inBundle, mayActivate: false);
        while (loading.Progress < READY) yield return Wait.NextFrame;
        ears.Enabled = false;
        transition.Arrive();
        loading.MayActivate = true;
    }
}
