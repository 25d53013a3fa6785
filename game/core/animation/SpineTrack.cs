/// <summary>One track of a figure and the speed at which everything on it goes.</summary>
public sealed class SpineTrack(Tracks tracks, int index)
{
    private float timeScale = 1;

    public int Index => index;
    /// <summary>What plays there now.</summary>
    public TrackEntry? Track => tracks[index];

    /// <summary>Holds for what plays now and for all that is played there later.</summary>
    public float TimeScale
    {
        get => timeScale;
        set
        {
            timeScale = value;
            Continue();
        }
    }

    public void Pause() => SetSpeed(0);
    public void Continue() => SetSpeed(timeScale);

    private void SetSpeed(float speed)
    {
        if (Track is { } entry) entry.TimeScale = speed;
    }
}
