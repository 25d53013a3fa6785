/// <summary>A pooled place for sounds that stand in the room or loop.</summary>
public sealed class SoundSource : Component
{
    public AudioSource source = null!;

    public AudioSource AudioSource => source;
    /// <summary>The pool lets go of it.</summary>
    public bool IsBeingDestroyed { get; set; }
    /// <summary>What the caller asked for, before the master factor.</summary>
    public float InitialVolume { get; set; }

    /// <summary>Falls silent and is free for the next sound.</summary>
    public void Stop()
    {
        source.Volume = 0;
        source.Stop();
        source.Clip = null;
        InitialVolume = 0;
        Object.Active = false;
    }
}
