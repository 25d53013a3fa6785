namespace Engine;

/// <summary>Lets an object be heard. It falls silent when it is switched off or goes.</summary>
public sealed class AudioSource : Component
{
    private readonly AudioEmitter emitter;

    /// <summary>Starts by itself whenever it becomes effective.</summary>
    public bool playsWhenEnabled;

    public AudioSource() => emitter = new AudioEmitter(AudioMixer.Main) { Owner = this };

    [Data] public AudioClip? Clip { get => emitter.Clip; set => emitter.Clip = value; }
    /// <summary>From 0 to 4.</summary>
    [Data] public float Volume { get => emitter.Volume; set => emitter.Volume = value; }
    /// <summary>Speed and pitch together, from 0.25 to 4.</summary>
    [Data] public float Pitch { get => emitter.Pitch; set => emitter.Pitch = value; }
    [Data] public bool Loop { get => emitter.Loop; set => emitter.Loop = value; }
    /// <summary>The volume parameter of the mixer that it obeys.</summary>
    [Data] public string Bus { get => emitter.Bus; set => emitter.Bus = value; }
    /// <summary>It is heard from where its object is.</summary>
    [Data] public bool IsSpatial { get => emitter.IsSpatial; set => emitter.IsSpatial = value; }
    [Data] public float MaxDistance { get => emitter.MaxDistance; set => emitter.MaxDistance = value; }

    /// <summary>From the play call on, also during a delay, until its sounds end or are stopped.</summary>
    public bool IsPlaying => emitter.IsPlaying;
    /// <summary>Seconds that its clip has played; set it to jump.</summary>
    public double Time { get => emitter.Time; set => emitter.Time = value; }

    public SoundTicket Play() => CanPlay() ? emitter.Play() : default;
    public SoundTicket PlayDelayed(double seconds) => CanPlay() ? emitter.PlayDelayed(seconds) : default;
    /// <summary>Starts at an exact time of the audio clock (<see cref="AudioMixer.Time"/>).</summary>
    public SoundTicket PlayScheduled(double time) => CanPlay() ? emitter.PlayScheduled(time) : default;
    public void SetScheduledEnd(double time) => emitter.SetScheduledEnd(time);
    /// <summary>Plays a clip over whatever sounds here already.</summary>
    /// <inheritdoc cref="AudioEmitter.PlayOneShot"/>
    public SoundTicket PlayOneShot(AudioClip clip, float volume = 1, float pitch = 1, double delay = 0, double length = double.PositiveInfinity) =>
        CanPlay() ? emitter.PlayOneShot(clip, volume, pitch, delay, length) : default;
    public void Stop(double fadeSeconds = 0) => emitter.Stop(fadeSeconds);

    public override void OnEnabled()
    {
        if (playsWhenEnabled) Play();
    }

    public override void OnDisabled() => Stop();

    internal void Follow() => emitter.X = Position.X;

    private bool CanPlay()
    {
        if (!IsEffective && !(Enabled && Object.ActiveInHierarchy)) return false;
        Follow();
        return true;
    }
}

/// <summary>Where the player listens from: it stands on the camera.</summary>
public sealed class AudioListener : Component
{
    /// <summary>What is farther away is not heard at all. A stage that hides a room also hides what sounds there.</summary>
    public float reach = float.PositiveInfinity;

    public override void OnEnabled() => Listen();
    public override void OnLateFrame() => Listen();

    private void Listen() => (AudioMixer.Main.ListenerX, AudioMixer.Main.ListenerReach) = (Position.X, reach);
}
