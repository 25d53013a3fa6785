/// <summary>Goes after a while.</summary>
public sealed class DestroySelf : Component
{
    /// <summary>Seconds; below 0 it stays.</summary>
    public float timer = 1;

    public override void OnFrame()
    {
        if (timer < 0) return;
        timer -= Clock.FrameTime;
        if (timer <= 0) Object.Destroy();
    }
}
