/// <summary>On the gate's skeleton: its wings begin to fall shut, and a moment later that is heard.</summary>
public sealed class PortalCloseSound : Component
{
    private const float DELAY = 0.1f;
    private const string CLOSED = "close";

    public override void OnStarted() => Object.GetComponent<SkeletonRenderer>()!.Tracks.Happened += moment =>
    {
        if (moment == CLOSED) OnAnimationEvent();
    };

    public void OnAnimationEvent() => StartRoutine(Sound());

    private static IEnumerator<Wait> Sound()
    {
        yield return Wait.Seconds(DELAY);
        MinigameSounds.JumperPortalClose.Play();
    }
}
