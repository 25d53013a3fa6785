/// <summary>Tells in the next frame that a tween has stopped, whether it arrived or was cancelled.</summary>
public sealed class CustomTweenManager : Component
{
    private readonly List<(Tween Tween, Action Then)> activeTweens = [];

    public void AddTween(Tween tween, Action onCancelCallback)
    {
        for (int i = activeTweens.Count - 1; i >= 0; i--)
            if (activeTweens[i].Tween.Id == tween.Id) activeTweens.RemoveAt(i);
        activeTweens.Add((tween, onCancelCallback));
    }

    public override void OnFrame()
    {
        for (int i = activeTweens.Count - 1; i >= 0; i--)
        {
            (Tween tween, Action then) = activeTweens[i];
            if (tween.IsRunning) continue;
            activeTweens.RemoveAt(i); // first: it may ask for the next one
            then();
        }
    }
}
