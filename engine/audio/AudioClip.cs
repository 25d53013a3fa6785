using System.Buffers.Binary;
using NVorbis;

namespace Engine;

/// <summary>
/// One sound or piece of music. Its file is read when somebody first asks for its length or hears it, and kept compressed; effects are
/// decoded whole then, music while it plays.
/// </summary>
public sealed class AudioClip : Asset
{
    public const string EFFECT_ENDING = ".sound", TUNED_ENDING = ".tune", MUSIC_ENDING = ".music";

    private readonly Lazy<byte[]>? file;
    private readonly Lazy<long> frameCount;
    private volatile short[]? samples;

    private AudioClip(Lazy<byte[]>? file, bool isStreamed, Lazy<long> frameCount, short[]? samples = null)
    {
        this.file = file;
        IsStreamed = isStreamed;
        this.frameCount = frameCount;
        this.samples = samples;
    }

    /// <summary>Music: it is never decoded whole.</summary>
    public bool IsStreamed { get; }
    /// <summary>Music, and effects that play notes: higher or lower, they would be out of tune with the rest.</summary>
    public bool IsTuned { get; private init; }
    /// <summary>0 as long as its file cannot be read.</summary>
    public long FrameCount
    {
        get
        {
            try { return frameCount.Value; }
            catch (Exception exception) when (exception is InvalidDataException || SafeFile.IsTrouble(exception)) { return 0; }
        }
    }

    /// <summary>In seconds.</summary>
    public double Length => FrameCount / (double)AudioMixer.SAMPLE_RATE;

    /// <summary>Memory taken by what is decoded, in bytes.</summary>
    internal int DecodedSize => (samples?.Length ?? 0) * sizeof(short);
    /// <summary>When the mixer last started it, on the audio clock.</summary>
    internal long LastPlayed { get; set; }

    /// <summary>A sound made by the program itself, of interleaved samples.</summary>
    public static AudioClip FromSamples(string name, int channels, short[] samples) =>
        new(null, isStreamed: false, new Lazy<long>(samples.Length / channels), channels == 1 ? samples : Fold(samples)) { Name = name, Path = name };

    internal static AudioClip Open(string path, Func<byte[]> read, bool isStreamed, bool isTuned = false)
    {
        Lazy<byte[]> file = new(read, LazyThreadSafetyMode.PublicationOnly); // a file that somebody holds now may be free the next time
        return new AudioClip(file, isStreamed, new Lazy<long>(() => CountFrames(path, file.Value), LazyThreadSafetyMode.PublicationOnly)) { IsTuned = isTuned };
    }

    /// <summary>The samples of an effect: one channel, or two interleaved ones.</summary>
    internal short[] Samples => samples ??= Decode();

    /// <summary>Gives back the decoded samples. Who still plays them keeps them until then.</summary>
    internal void Forget()
    {
        if (file is not null) samples = null;
    }

    /// <summary>Throws an error that says what is wrong with its file.</summary>
    internal void Check() => _ = frameCount.Value;

    internal VorbisReader OpenStream() => new(new MemoryStream(file!.Value, writable: false), closeOnDispose: true);

    /// <summary>All of it as interleaved stereo, for looking at it.</summary>
    internal float[] DecodeStereo()
    {
        using VorbisReader reader = OpenStream();
        float[] all = new float[frameCount.Value * reader.Channels];
        int total = 0;
        for (int read; total < all.Length && (read = reader.ReadSamples(all, total, Math.Min(8192, all.Length - total))) > 0;) total += read;
        return all;
    }

    private short[] Decode()
    {
        using VorbisReader reader = OpenStream();
        short[] decoded = new short[frameCount.Value * reader.Channels];
        float[] block = new float[4096 * reader.Channels];
        int written = 0;
        for (int read; written < decoded.Length && (read = reader.ReadSamples(block, 0, Math.Min(block.Length, decoded.Length - written))) > 0;)
            for (int i = 0; i < read; i++) decoded[written++] = (short)MathF.Round(Math.Clamp(block[i], -1, 1) * short.MaxValue);
        return reader.Channels == 2 ? Fold(decoded) : decoded;
    }

    /// <summary>Files are always stereo, most effects are not: folded into one channel they take half the memory.</summary>
    private static short[] Fold(short[] stereo)
    {
        for (int i = 0; i < stereo.Length; i += 2)
            if (stereo[i] != stereo[i + 1]) return stereo;
        short[] mono = new short[stereo.Length / 2];
        for (int i = 0; i < mono.Length; i++) mono[i] = stereo[i * 2];
        return mono;
    }

    /// <summary>The length stands on the file's last page, the rate on its first: nothing needs to be decoded for them.</summary>
    private static long CountFrames(string path, byte[] file)
    {
        const int POSITION_IN_PAGE = 6, RATE_IN_FILE = 40;
        int lastPage = file.AsSpan().LastIndexOf("OggS"u8);
        if (lastPage < RATE_IN_FILE + sizeof(int) || lastPage + POSITION_IN_PAGE + sizeof(long) > file.Length)
            throw new InvalidDataException($"{path} is no sound file or was cut short");
        int rate = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(RATE_IN_FILE));
        if (rate != AudioMixer.SAMPLE_RATE) throw new InvalidDataException($"{path} has {rate} samples a second instead of {AudioMixer.SAMPLE_RATE}");
        return Math.Max(0, BinaryPrimitives.ReadInt64LittleEndian(file.AsSpan(lastPage + POSITION_IN_PAGE)));
    }
}
