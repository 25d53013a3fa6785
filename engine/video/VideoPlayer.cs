namespace Engine;

/// <summary>
/// Plays a film into a texture. Its pictures are decoded beside the game; one that comes too late is left out. Its sound is heard
/// also while the game's own is paused.
/// </summary>
public sealed class VideoPlayer : Component
{
    private const double LARGEST_DRIFT = 0.15;
    private const long LARGEST_FILM = 200 * 1024 * 1024; // bytes

    private readonly AudioEmitter sound = new(AudioMixer.Films);
    private MotionJpeg? film;
    private string loaded = "";
    private bool isLoading, isDecoding, isWanted;
    private int shown = -1;

    /// <summary>A web address or a file.</summary>
    [Data] public string Address { get; set; } = "";
    /// <summary>The first picture is there, after each start.</summary>
    [Data] public Signal Started { get; private set; } = new();
    /// <summary>It has played to its end, or cannot be played.</summary>
    [Data] public Signal Ended { get; private set; } = new();
    /// <summary>It cannot be played, and why.</summary>
    [Data] public Signal<string> Failed { get; private set; } = new();
    /// <summary>It begins again instead of ending.</summary>
    public bool isLooping;

    public bool IsPrepared => film is not null;
    public bool IsPlaying { get; private set; }
    /// <summary>Seconds.</summary>
    public double Time { get; private set; }
    public double Length => film?.Length ?? 0;
    /// <summary>None before the first picture.</summary>
    public Texture? Texture { get; private set; }

    public bool IsMuted
    {
        get;
        set
        {
            field = value;
            sound.Volume = value ? 0 : 1;
        }
    }

    /// <summary>Fetches the film and shows its first picture.</summary>
    public void Prepare()
    {
        if (loaded == Address && (isLoading || IsPrepared)) return;
        Stop();
        (film, isLoading, loaded) = (null, true, Address);
        _ = Load(Address);
    }

    public void Play()
    {
        Prepare();
        isWanted = true; // after Prepare, which stops the film before
        if (IsPrepared && !IsPlaying && Texture.IsAlive) Begin();
    }

    public void Pause()
    {
        isWanted = IsPlaying = false;
        sound.Stop();
    }

    /// <summary>The next start begins at the beginning.</summary>
    public void Stop()
    {
        Pause();
        Time = 0;
    }

    public override void OnDisabled() => Pause();
    public override void OnDestroyed() => Texture.OrNone?.Release();

    public override void OnFrame()
    {
        if (!IsPlaying) return;
        Time += Math.Min(Clock.UnscaledFrameTime, Clock.LONGEST_FRAME); // while the window is away the film waits
        if (Time >= Length)
        {
            Stop();
            if (isLooping) Play();
            else Ended.Raise();
            return;
        }
        if (film!.Sound.IsAlive && Math.Abs(sound.Time / film.SoundPitch - Time) > LARGEST_DRIFT && sound.IsPlaying) sound.Time = Time * film.SoundPitch;
        int number = Math.Min((int)(Time / film.FrameTime), film.Count - 1);
        if (number != shown && !isDecoding) _ = Show(film, number);
    }

    private void Begin()
    {
        IsPlaying = true;
        if (film!.Sound.OrNone is { } clip)
        {
            (sound.Clip, sound.Pitch) = (clip, film.SoundPitch);
            sound.Play();
            sound.Time = Time * film.SoundPitch;
        }
        Started.Raise();
    }

    private async Task Load(string address)
    {
        try
        {
            byte[] file = await Fetch(address);
            MotionJpeg made = await MainThread.RunBeside(() => new MotionJpeg(file));
            if (IsForgotten()) return;
            film = made;
            await Show(made, 0);
        }
        catch (Exception exception) when (exception is InvalidDataException or InvalidOperationException or ArgumentException || SafeFile.IsTrouble(exception))
        {
            Log.Warning($"The film {address.Split('?')[0]} cannot be played: {exception.Message}");
            if (IsForgotten()) return;
            Failed.Raise(exception.Message);
            Ended.Raise();
        }
        finally { if (!IsForgotten()) isLoading = false; }
        if (!IsForgotten() && isWanted && !IsPlaying && IsPrepared) Begin();

        bool IsForgotten() => IsDestroyed || loaded != address; // another film may have been asked for meanwhile
    }

    private static async Task<byte[]> Fetch(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? place) || place.IsFile) return await MainThread.RunBeside(() => File.ReadAllBytes(place?.LocalPath ?? address));
        WebCall call = await WebCall.Get(address).Within(new WebAllowance(LARGEST_FILM)).Send();
        return call.Result == WebResult.Success ? call.Bytes : throw new IOException(call.Error);
    }

    private async Task Show(MotionJpeg from, int number)
    {
        isDecoding = true;
        try
        {
            byte[] pixels = await MainThread.RunBeside(() => from.Decode(number), isPatient: false);
            if (IsDestroyed || film != from) return;
            if (Texture.IsAlive && Texture.Size == new Vector2(from.Width, from.Height)) Texture.Write(0, 0, from.Width, from.Height, pixels);
            else
            {
                Texture.OrNone?.Release();
                Texture = Texture.Of(from.Width, from.Height, pixels);
            }
            shown = number;
        }
        finally { isDecoding = false; }
    }
}
