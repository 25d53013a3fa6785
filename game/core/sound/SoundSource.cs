/// <summary>A pooled place for sounds that stand in the room or loop.</summary>
public sealed class SoundSource : Component
{
    public AudioSource source = null!;

    public AudioSource AudioSource => source;
    /// <summary>The pool lets go of it.</summary>
    public bool IsBeingDestroyed { get; set; }
    /// <summary>What the caller asked for, before the master factor.</summary>
    public float InitialVolume { get; set; }

    /// <summary>How many sounds it has played to their end.</summary>
    public int Finished { get; private set; }

    /// <summary>Falls silent and is free for the next sound.</summary>
    public void Stop()
    {
        Finished++;
        source.Volume = 0;
        source.Stop();
        source.Clip = null;
        InitialVolume = 0;
        Object.Active = false;
    }
}

/// <summary>One playing of a sound. Once it is over its source may play somebody else's, and this no longer reaches it.</summary>
public readonly struct PlayedSound
{
    private readonly AudioSource source;
    private readonly SoundSource? pooled;
    private readonly int number;

    /// <summary>A plain sound, on the source that all of them share.</summary>
    public PlayedSound(AudioSource shared) => source = shared;
    public PlayedSound(SoundSource pooled) => (source, this.pooled, number) = (pooled.source, pooled, pooled.Finished);

    /// <summary>None once the sound is over.</summary>
    public AudioSource? Source => source.IsAlive && (pooled.OrNone?.Finished ?? number) == number ? source : null;
}
