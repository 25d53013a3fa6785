namespace Engine;

/// <summary>
/// A place that sounds come from: one main clip with a position and a loop, and any number of sounds that overlap it.
/// It needs no scene; <see cref="AudioSource"/> puts one on an object.
/// </summary>
public sealed class AudioEmitter(AudioMixer mixer)
{
    /// <summary>Sounds keep their full volume this near to the listener, in world units.</summary>
    public const float FULL_VOLUME_DISTANCE = 4;
    /// <summary>From this far to the side on, a sound is panned as far as it goes.</summary>
    public const float PAN_DISTANCE = 10;
    public const float USUAL_DISTANCE = 20;
    private const float WIDEST_PAN = 0.7f, LOUDEST = 4, SLOWEST = 0.25f, FASTEST = 4;

    private readonly List<Voice> voices = [];
    private Voice? main;

    /// <summary>The component on whose object it sits, if any.</summary>
    internal AudioSource? Owner { get; init; }

    /// <summary>What <see cref="Play"/> starts.</summary>
    public AudioClip? Clip { get; set; }
    /// <summary>From 0 to 4.</summary>
    public float Volume { get; set; } = 1;
    /// <summary>Speed and pitch together, from 0.25 to 4.</summary>
    public float Pitch { get; set; } = 1;
    public bool Loop { get; set; }
    /// <summary>The mixer's volume parameter it obeys.</summary>
    public string Bus { get; set; } = AudioMixer.EFFECTS;
    /// <summary>It is heard from <see cref="X"/>; otherwise equally from everywhere.</summary>
    public bool IsSpatial { get; set; }
    public float X { get; set; }
    /// <summary>From here on it cannot be heard.</summary>
    public float MaxDistance { get; set; } = USUAL_DISTANCE;

    /// <summary>From the play call on, also during a delay, until the end of all its sounds or a stop.</summary>
    public bool IsPlaying
    {
        get
        {
            lock (mixer.Gate)
            {
                foreach (Voice voice in voices)
                    if (!voice.IsReleased) return true;
                return false;
            }
        }
    }

    /// <summary>Seconds that the main clip has played. Set it to jump, without a click.</summary>
    public double Time
    {
        get
        {
            lock (mixer.Gate) return (main?.Position ?? 0) / AudioMixer.SAMPLE_RATE;
        }
        set
        {
            lock (mixer.Gate)
            {
                if (main is { } old) Start(old.Clip, mixer.ClockFrames, AudioMixer.ToFrames(value));
            }
            mixer.ClipWaiting.Set();
        }
    }

    public SoundTicket Play() => Start(mixer.ClockFrames);
    public SoundTicket PlayDelayed(double seconds) => Start(mixer.ClockFrames + AudioMixer.ToFrames(seconds));
    /// <summary>Starts at an exact time of the audio clock; a time already past means now.</summary>
    public SoundTicket PlayScheduled(double time) => Start(Math.Max(mixer.ClockFrames, AudioMixer.ToFrames(time)));

    /// <summary>Ends the main clip at an exact time of the audio clock.</summary>
    public void SetScheduledEnd(double time)
    {
        lock (mixer.Gate) main?.EndAt(AudioMixer.ToFrames(time));
    }

    /// <summary>Plays a clip without disturbing what already sounds here.</summary>
    /// <param name="delay">Seconds until it begins.</param>
    /// <param name="length">Seconds after which it ends, if not by itself.</param>
    public SoundTicket PlayOneShot(AudioClip clip, float volume = 1, float pitch = 1, double delay = 0, double length = double.PositiveInfinity)
    {
        SoundTicket ticket;
        lock (mixer.Gate)
        {
            long start = mixer.ClockFrames + AudioMixer.ToFrames(delay);
            ticket = Add(clip, start, 0, loop: false, volume, pitch);
            if (double.IsFinite(length)) ticket.Voice!.EndAt(start + AudioMixer.ToFrames(length));
        }
        mixer.Tell(this, clip);
        return ticket;
    }

    /// <summary>Stops everything here. It counts as stopped at once and dies away over the fade, at least 5 ms.</summary>
    public void Stop(double fadeSeconds = 0)
    {
        lock (mixer.Gate)
        {
            foreach (Voice voice in voices)
                if (!voice.IsReleased) voice.Release(mixer.ClockFrames, AudioMixer.ToFrames(fadeSeconds));
            main = null;
        }
    }

    private SoundTicket Start(long frame)
    {
        if (Clip.OrNone is not { } clip)
        {
            Stop();
            return default;
        }
        SoundTicket ticket;
        lock (mixer.Gate) ticket = Start(clip, frame, 0);
        mixer.Tell(this, clip);
        return ticket;
    }

    private SoundTicket Start(AudioClip clip, long frame, long from)
    {
        main?.Release(mixer.ClockFrames, 0);
        SoundTicket ticket = Add(clip, frame, from, Loop, 1, 1);
        main = ticket.Voice;
        return ticket;
    }

    private SoundTicket Add(AudioClip clip, long frame, long from, bool loop, float volume, float pitch)
    {
        Voice voice = mixer.Borrow();
        voice.Begin(clip, frame, from, loop, volume, pitch);
        clip.LastPlayed = mixer.ClockFrames;
        if (voices.Count == 0) mixer.Join(this);
        voices.Add(voice);
        return new SoundTicket(mixer, voice);
    }

    /// <summary>Adds the next frames of all its voices to the block. False once nothing sounds here any more.</summary>
    internal bool Mix(Span<float> block, int frames, long clock, float gain)
    {
        (float left, float right) = Gains(gain);
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            Voice voice = voices[i];
            if (voice == main) voice.Loop = Loop;
            if (voice.Play(block, frames, clock, Math.Clamp(Pitch * voice.Pitch, SLOWEST, FASTEST), left, right)) continue;
            if (voice == main) main = null;
            voices.RemoveAt(i);
            mixer.Return(voice);
        }
        return voices.Count > 0;
    }

    internal Voice? FindClosed()
    {
        foreach (Voice voice in voices)
            if (!voice.IsOpen && !voice.IsReleased) return voice;
        return null;
    }

    private (float Left, float Right) Gains(float busGain)
    {
        float gain = Math.Clamp(Volume, 0, LOUDEST) * busGain;
        if (!IsSpatial) return (gain, gain);
        float offset = X - mixer.ListenerX, reach = Math.Max(MaxDistance - FULL_VOLUME_DISTANCE, 0.001f);
        float near = MathF.Abs(offset) > mixer.ListenerReach ? 0 : 1 - Math.Clamp((MathF.Abs(offset) - FULL_VOLUME_DISTANCE) / reach, 0, 1);
        (float right, float left) = MathF.SinCos((1 + WIDEST_PAN * Math.Clamp(offset / PAN_DISTANCE, -1, 1)) * MathF.PI / 4);
        gain *= near * near * MathF.Sqrt(2);
        return (gain * left, gain * right);
    }
}

/// <summary>One play of one sound. Once that has ended, the ticket does nothing: it never reaches the next sound of its source.</summary>
public readonly struct SoundTicket
{
    private readonly AudioMixer? mixer;
    private readonly int number;

    internal SoundTicket(AudioMixer mixer, Voice voice)
    {
        this.mixer = mixer;
        Voice = voice;
        number = voice.Number;
    }

    internal Voice? Voice { get; }

    public bool IsPlaying
    {
        get
        {
            if (mixer is null) return false;
            lock (mixer.Gate) return Voice!.Number == number && !Voice.IsReleased;
        }
    }

    public void Stop(double fadeSeconds = 0)
    {
        if (mixer is null) return;
        lock (mixer.Gate)
        {
            if (Voice!.Number == number && !Voice.IsReleased) Voice.Release(mixer.ClockFrames, AudioMixer.ToFrames(fadeSeconds));
        }
    }
}
