/// <summary>Lives on when the scene changes.</summary>
public sealed class DontDestroy : Component
{
    public override void OnStarted() => Object.SurviveScenes();
}
