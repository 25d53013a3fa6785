using NVorbis;

namespace Engine;

/// <summary>
/// Mixes every sound into stereo samples. It knows no sound device: whoever calls <see cref="Render"/> or
/// <see cref="Skip"/> moves the audio clock, be it the device's thread, the frame step or a test.
/// </summary>
public sealed class AudioMixer
{
    public const int SAMPLE_RATE = 48000;
    /// <summary>Volume parameters of the game's mixer.</summary>
    public const string EFFECTS = "SFXVolume", MUSIC = "MusicVolume", COVER = "CoverVolume";
    public const float SILENT_DECIBELS = -80;
    /// <summary>Gains move to new values over one such block (5 ms), so that no change clicks.</summary>
    internal const int BLOCK_FRAMES = 240;
    /// <summary>Decoded effects may take this much memory; those not heard for longest are given back first.</summary>
    private const int DECODED_BYTES = 32 << 20;
    /// <summary>As many sounds at once as a full room makes cost no memory when they begin.</summary>
    private const int VOICES = 24;

    private sealed class State
    {
        public readonly AudioMixer Main = new(EFFECTS, MUSIC, COVER);
        public State() => GameLoop.AddMotion(new AudioSystem(Main));
    }

    private static readonly PerRun<State> state = new();

    private readonly Dictionary<string, Bus> buses = [];
    private readonly List<AudioEmitter> emitters = [];
    private readonly Stack<Voice> spare = [];
    private AudioMixer? over;
    private readonly List<AudioClip> decoded = [];
    private float listenerGain = 1;
    private long clockFrames;

    public AudioMixer(params ReadOnlySpan<string> volumeParameters)
    {
        foreach (string parameter in volumeParameters) buses.Add(parameter, new Bus());
        for (int i = 0; i < VOICES; i++) spare.Push(new Voice());
    }

    /// <summary>The mixer whose sound the player hears.</summary>
    public static AudioMixer Main => state.Value.Main;
    /// <summary>Heard over the main one, and also while that is paused.</summary>
    public static AudioMixer Films => Main.over ??= new AudioMixer(EFFECTS) { ClipWaiting = Main.ClipWaiting };

    /// <summary>A clip starts, or will after its delay. Raised inside the play call.</summary>
    public event Action<AudioEmitter, AudioClip>? Started;

    /// <summary>Held while samples are mixed and while something that sounds is changed.</summary>
    internal Lock Gate { get; } = new();
    internal long ClockFrames => Volatile.Read(ref clockFrames);
    /// <summary>Set when a clip was started that may have to be decoded first.</summary>
    internal AutoResetEvent ClipWaiting { get; private init; } = new(false);

    /// <summary>Seconds of sound mixed so far; stands still while <see cref="IsPaused"/>.</summary>
    public double Time => ClockFrames / (double)SAMPLE_RATE;
    public bool IsPaused { get; set; }
    public float ListenerVolume { get; set; } = 1;
    public float ListenerX { get; set; }
    public float ListenerReach { get; set; } = float.PositiveInfinity;

    /// <summary>Sets a volume parameter in decibels; −80 and less is silence. False when there is no such parameter.</summary>
    public bool SetParameter(string name, float decibels)
    {
        if (!buses.TryGetValue(name, out Bus? bus)) return false;
        bus.Decibels = decibels;
        bus.Gain = decibels <= SILENT_DECIBELS ? 0 : MathF.Pow(10, decibels / 20);
        return true;
    }

    /// <summary>Mixes the next frames as interleaved stereo and moves the clock on by as many.</summary>
    public void Render(Span<float> stereo)
    {
        stereo.Clear();
        for (int done = 0; done < stereo.Length && !IsPaused; done += BLOCK_FRAMES * 2)
        {
            Span<float> block = stereo.Slice(done, Math.Min(BLOCK_FRAMES * 2, stereo.Length - done));
            Mix(block, block.Length / 2);
            Finish(block);
        }
        if (over is null) return;
        over.ListenerVolume = ListenerVolume;
        Span<float> part = stackalloc float[BLOCK_FRAMES * 2];
        for (int done = 0; done < stereo.Length && over.emitters.Count > 0; done += part.Length)
        {
            Span<float> block = stereo.Slice(done, Math.Min(part.Length, stereo.Length - done));
            over.Render(part[..block.Length]);
            for (int i = 0; i < block.Length; i++) block[i] += part[i];
        }
    }

    /// <summary>Lets time pass without making samples: everything starts, moves on and ends exactly as if it were heard.</summary>
    public void Skip(long frames)
    {
        for (long done = 0; done < frames && !IsPaused; done += BLOCK_FRAMES) Mix([], (int)Math.Min(BLOCK_FRAMES, frames - done));
        over?.Skip(frames);
    }

    /// <summary>
    /// Decodes or opens what was started since the last call. Whoever renders has it done before, or beside, if the
    /// samples must not wait.
    /// </summary>
    public void OpenStarted()
    {
        over?.OpenStarted();
        while (FindClosed() is ({ } voice, int number))
        {
            AudioClip clip = voice.Clip;
            VorbisReader? stream;
            short[]? samples;
            try { (stream, samples) = clip.IsStreamed ? (clip.OpenStream(), null) : ((VorbisReader?)null, clip.Samples); }
            catch (Exception exception) // the others must not wait for it
            {
                Log.Exception(exception, clip);
                lock (Gate)
                {
                    if (voice.Number == number && !voice.IsReleased) voice.Release(clockFrames, 0);
                }
                continue;
            }
            lock (Gate)
            {
                if (voice.Number == number && !voice.IsOpen) voice.Open(samples, stream);
                else stream?.Dispose();
                if (samples is not null) Keep(clip);
            }
        }
    }

    internal static long ToFrames(double seconds) => (long)Math.Round(seconds * SAMPLE_RATE);

    internal Voice Borrow() => spare.TryPop(out Voice? voice) ? voice : new Voice();

    internal void Return(Voice voice)
    {
        voice.Clear();
        spare.Push(voice);
    }

    internal void Join(AudioEmitter emitter)
    {
        if (!emitters.Contains(emitter)) emitters.Add(emitter);
    }

    internal void Tell(AudioEmitter emitter, AudioClip clip)
    {
        ClipWaiting.Set();
        Started?.Invoke(emitter, clip);
    }

    /// <summary>Sounds go where their objects have gone.</summary>
    internal void Follow()
    {
        lock (Gate)
        {
            foreach (AudioEmitter emitter in emitters)
                if (emitter is { IsSpatial: true, Owner: { IsDestroyed: false } source }) source.Follow();
        }
    }

    private (Voice Voice, int Number)? FindClosed()
    {
        lock (Gate)
        {
            foreach (AudioEmitter emitter in emitters)
                if (emitter.FindClosed() is { } voice) return (voice, voice.Number);
            return null;
        }
    }

    private void Keep(AudioClip clip)
    {
        if (!decoded.Contains(clip)) decoded.Add(clip);
        long size = 0;
        foreach (AudioClip one in decoded) size += one.DecodedSize;
        while (size > DECODED_BYTES && decoded.MinBy(static one => one.LastPlayed) is { } oldest && oldest != clip)
        {
            size -= oldest.DecodedSize;
            oldest.Forget();
            decoded.Remove(oldest);
        }
    }

    private void Mix(Span<float> block, int frames)
    {
        lock (Gate)
        {
            for (int i = emitters.Count - 1; i >= 0; i--)
            {
                float gain = buses.TryGetValue(emitters[i].Bus, out Bus? bus) ? bus.Gain : 1;
                if (!emitters[i].Mix(block, frames, clockFrames, gain)) emitters.RemoveAt(i);
            }
            Volatile.Write(ref clockFrames, clockFrames + frames);
        }
    }

    /// <summary>Applies the listener's volume and bends peaks above 0.7, so that a crowd of sounds never clips.</summary>
    private void Finish(Span<float> block)
    {
        float target = ListenerVolume, step = (target - listenerGain) / (block.Length / 2);
        for (int i = 0; i < block.Length; i += 2)
        {
            listenerGain += step;
            block[i] = Bend(block[i] * listenerGain);
            block[i + 1] = Bend(block[i + 1] * listenerGain);
        }
        listenerGain = target;
    }

    private static float Bend(float sample)
    {
        const float KNEE = 0.7f;
        float level = MathF.Abs(sample);
        return level <= KNEE ? sample : MathF.CopySign(KNEE + (1 - KNEE) * MathF.Tanh((level - KNEE) / (1 - KNEE)), sample);
    }

    private sealed class Bus
    {
        public float Decibels, Gain = 1;
    }
}
