/*
 * Feeds an OpenAL source from the mixer on two background threads that run from construction to
 * Dispose. The player thread opens a device, keeps its buffers filled, and once it is gone closes
 * it and looks for another. Each buffer is rendered just before it is queued, so the device's
 * appetite paces the audio clock. The decoder thread sleeps until ClipWaiting is set, then opens
 * the started clips. Device handles, source and sample arrays are used by the player thread alone;
 * hasDevice tells the frame step who moves the clock.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Plays the mixer's samples on the sound device, through the OpenAL library that the window framework ships. A thread
/// of its own keeps the device's queue filled, so that a long frame never makes the music stop; a second one decodes
/// what was started.
/// </summary>
[OutsideGame]
internal sealed partial class AudioOutput : IDisposable
{
    /// <summary>
    /// 480 frames last 10 ms at 48000 Hz, so six chunks hold 60 ms: the player thread may be held
    /// up that long before the sound breaks off.
    /// </summary>
    private const int CHUNK_FRAMES = 480, CHUNKS = 6;
    private const int STEREO16 = 0x1103, SOURCE_STATE = 0x1010, PLAYING = 0x1012, BUFFERS_PROCESSED = 0x1016, CONNECTED = 0x313;
    private static readonly TimeSpan lookAgain = TimeSpan.FromMilliseconds(4), changeOver = TimeSpan.FromSeconds(2), tryAgain = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan chunkTime = TimeSpan.FromSeconds(CHUNK_FRAMES / (double)AudioMixer.SAMPLE_RATE);
    /// <summary>A device that takes nothing for this long is left behind: the audio clock goes on without it.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(0.25), standstill = TimeSpan.FromSeconds(2);

    private readonly AudioMixer mixer;
    private readonly SoundFile? recording;
    private readonly float[] mixed = new float[CHUNK_FRAMES * 2];
    private readonly short[] samples = new short[CHUNK_FRAMES * 2];
    private readonly ManualResetEvent closing = new(false);
    private readonly Thread player, decoder;
    private volatile bool hasDevice;
    private nint device, context;
    private uint source;

    public AudioOutput(AudioMixer mixer, SoundFile? recording)
    {
        this.mixer = mixer;
        this.recording = recording;
        player = new Thread(Play) { IsBackground = true, Name = "Sound", Priority = ThreadPriority.Highest };
        decoder = new Thread(Decode) { IsBackground = true, Name = "Sound decoder" };
        player.Start();
        decoder.Start();
    }

    /// <summary>The device moves the audio clock. Otherwise somebody else has to.</summary>
    public bool HasDevice => hasDevice;

    public void Dispose()
    {
        // Closing has to be set before the decoder is woken: the other way round it could use up
        // the wake-up, find closing unset and wait for good. After both joins neither thread
        // touches the mixer or the recording.
        closing.Set();
        mixer.ClipWaiting.Set();
        player.Join();
        decoder.Join();
    }

    private void Decode()
    {
        while (!closing.WaitOne(0))
        {
            // The event remembers a set that comes during decoding, and OpenStarted goes on until
            // no unopened voice is left, so several sets may melt into one pass.
            mixer.ClipWaiting.WaitOne();
            try { mixer.OpenStarted(); }
            catch (Exception exception) { Log.Exception(exception, "a sound that cannot be decoded"); }
        }
    }

    private void Play()
    {
        try
        {
            Quieten();
            // Starting as true makes the very first failure warn. Further failures in a row stay
            // quiet until a device has been found and lost again.
            bool isThere = true;
            do
            {
                bool wasThere = isThere;
                isThere = hasDevice = TryOpen();
                if (isThere)
                {
                    KeepFilled();
                    // Cleared before closing, so that the frame step moves the clock while no
                    // device does.
                    hasDevice = false;
                    Close();
                }
                else if (wasThere) Log.Warning("There is no sound device. The game looks for one every half minute.");
            }
            while (!closing.WaitOne(isThere ? changeOver : tryAgain)); // who pulls out a plug puts in another
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException)
        {
            // Without the library another try cannot help, so the thread ends and leaves the clock
            // to the frame step.
            hasDevice = false;
            Log.Warning($"There will be no sound: {exception.Message}");
        }
    }

    /// <summary>For each device that is not there, Linux's sound library writes eight lines of its own to the error stream. The game says it in one.</summary>
    private static unsafe void Quieten()
    {
        // Where the library or its export is missing there is nothing to silence. This runs before
        // the first TryOpen, which is what would provoke the lines.
        if (!NativeLibrary.TryLoad("libasound.so.2", out nint library) || !NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler)) return;
        _ = ((delegate* unmanaged<delegate* unmanaged<nint, int, nint, int, nint, void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly]
    private static void Ignore(nint file, int line, nint function, int error, nint text) { }

    private bool TryOpen()
    {
        device = OpenDevice(null);
        if (device == 0) return false;
        context = CreateContext(device, 0);
        if (context == 0 || !MakeContextCurrent(context))
        {
            CloseDevice(device);
            return false;
        }
        GenSources(1, out source);
        // The whole queue is filled before playing starts. Each Send renders, so the audio clock
        // runs up to 60 ms ahead of what is heard.
        for (int i = 0; i < CHUNKS; i++)
        {
            GenBuffers(1, out uint buffer);
            Send(buffer);
        }
        SourcePlay(source);
        return true;
    }

    private void Close()
    {
        // OpenAL wants this order: a context must not be current when it is destroyed, and has to
        // be gone before its device closes.
        MakeContextCurrent(0);
        DestroyContext(context);
        CloseDevice(device);
    }

    /// <summary>Until the device is unplugged or the program ends.</summary>
    private void KeepFilled()
    {
        long lastTaken = Stopwatch.GetTimestamp();
        while (!closing.WaitOne(lookAgain))
        {
            GetDevice(device, CONNECTED, 1, out int connected);
            if (connected == 0) return;
            if (Refill())
            {
                lastTaken = Stopwatch.GetTimestamp();
                continue;
            }
            // While this thread runs, the loop below holds the gap near a quarter of a second. A
            // gap above two seconds means that the thread itself stood still, and that time is not
            // made up.
            if (Stopwatch.GetElapsedTime(lastTaken) > standstill) lastTaken = Stopwatch.GetTimestamp(); // the machine slept: nobody missed anything
            // Chunks are rendered for nobody until the gap is back within patience, each taking 10
            // ms off it: at 0.275 s three are rendered and 0.245 s remain. The clock thus keeps
            // real time beside a stuck device.
            while (Stopwatch.GetElapsedTime(lastTaken) > patience)
            {
                Render();
                lastTaken += (long)(chunkTime.TotalSeconds * Stopwatch.Frequency);
            }
        }
    }

    /// <summary>Refills what the device has played. False when that is nothing.</summary>
    private bool Refill()
    {
        GetSource(source, BUFFERS_PROCESSED, out int free);
        if (free == 0) return false;
        for (; free > 0; free--)
        {
            UnqueueBuffers(source, 1, out uint buffer);
            Send(buffer);
        }
        // A source that has used up its queue stops, and queueing more buffers does not start it
        // again.
        GetSource(source, SOURCE_STATE, out int state);
        if (state != PLAYING) SourcePlay(source); // it ran dry
        return true;
    }

    private void Render()
    {
        // The mixer is not asked, so its clock stands still and sounds resume where they were. The
        // device still gets silence, and nothing is recorded.
        if (GameLoop.IsMinimised) mixed.AsSpan().Clear();
        else
        {
            mixer.Render(mixed);
            recording?.Write(mixed);
        }
    }

    private void Send(uint buffer)
    {
        Render();
        for (int i = 0; i < mixed.Length; i++) samples[i] = (short)MathF.Round(mixed[i] * short.MaxValue);
        BufferData(buffer, STEREO16, samples, samples.Length * sizeof(short), AudioMixer.SAMPLE_RATE);
        QueueBuffers(source, 1, in buffer);
    }

    [LibraryImport("openal", EntryPoint = "alcOpenDevice", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint OpenDevice(string? name);

    /// <summary>
    /// OpenAL's boolean is a single byte, which I1 makes the marshaller read.
    /// </summary>
    [LibraryImport("openal", EntryPoint = "alcCloseDevice")]
    [return: MarshalAs(UnmanagedType.I1)]
    private static partial bool CloseDevice(nint device);

    [LibraryImport("openal", EntryPoint = "alcCreateContext")]
    private static partial nint CreateContext(nint device, nint attributes);

    [LibraryImport("openal", EntryPoint = "alcDestroyContext")]
    private static partial void DestroyContext(nint context);

    [LibraryImport("openal", EntryPoint = "alcMakeContextCurrent")]
    [return: MarshalAs(UnmanagedType.I1)]
    private static partial bool MakeContextCurrent(nint context);

    [LibraryImport("openal", EntryPoint = "alcGetIntegerv")]
    private static partial void GetDevice(nint device, int property, int size, out int value);

    [LibraryImport("openal", EntryPoint = "alGenSources")]
    private static partial void GenSources(int count, out uint source);

    [LibraryImport("openal", EntryPoint = "alGenBuffers")]
    private static partial void GenBuffers(int count, out uint buffer);

    [LibraryImport("openal", EntryPoint = "alBufferData")]
    private static partial void BufferData(uint buffer, int format, short[] data, int bytes, int rate);

    [LibraryImport("openal", EntryPoint = "alSourceQueueBuffers")]
    private static partial void QueueBuffers(uint source, int count, in uint buffer);

    [LibraryImport("openal", EntryPoint = "alSourceUnqueueBuffers")]
    private static partial void UnqueueBuffers(uint source, int count, out uint buffer);

    [LibraryImport("openal", EntryPoint = "alSourcePlay")]
    private static partial void SourcePlay(uint source);

    [LibraryImport("openal", EntryPoint = "alGetSourcei")]
    private static partial void GetSource(uint source, int property, out int value);
}
