/// <summary>Goes some time after somebody said so.</summary>
public sealed class DestroyTimer : Component
{
    private float time, timer;
    private bool begin;

    /// <summary>
    /// A second call replaces the limit but keeps the seconds already counted, since timer is not
    /// set back.
    /// </summary>
    public void DestroyIn(float seconds) => (time, begin) = (seconds, true);

    public override void OnFrame()
    {
        if (!begin) return;
        timer += Clock.FrameTime;
        if (timer >= time) Object.Destroy();
    }
}
