using KamoKIDS.DeepLinking;
using KamoKIDS.Subscription;

/// <summary>Opens a scene for a link from outside: only those on its list, and through the ordinary change of scenes.</summary>
[DLController("mylink")]
public sealed class DeepLinkHandler : Component
{
    private Scenes wanted = Scenes.None;

    public List<Scenes> allowedScenes = [];

    [DLRoute]
    public void OpenScene(string? sceneName)
    {
        Log.Info($"Trying to load '{sceneName}'");
        if (!Enum.TryParse(sceneName, out Scenes scene) || !allowedScenes.Contains(scene)) return;
        bool isComing = SceneTransitionController.instance.OrNone?.IsComing(scene) == true; // the link was clicked again
        wanted = isComing ? Scenes.None : scene;
        Enabled = true;
    }

    /// <summary>A link may come before there is anything to change scenes with, or during a change. The title that follows the logo may come between: then it is tried again.</summary>
    public override void OnFrame()
    {
        if (!SceneTransitionController.instance.IsAlive || !Script.IsReadyForInput) return;
        if (wanted == Scenes.None)
        {
            Enabled = false;
            return;
        }
        SubscriptionRoot.Close(null, sendPlayButtonEvent: false);
        SceneTransitionController.instance.LeaveFor(TakeWanted);
    }

    /// <summary>Of several links that were clicked until the screen is covered, the last one counts.</summary>
    private Scenes TakeWanted()
    {
        Scenes next = wanted;
        wanted = Scenes.None;
        return next;
    }
}
