/*
 * Moves spatial sounds with their objects on each frame step, and drives the audio clock whenever
 * the output has no device to do so. Step then turns the frame's time into samples, which are
 * skipped, or rendered into the recording if there is one.
 */
namespace Engine;

/// <summary>
/// Ties the mixer to the game's frames: sounds follow their objects, and time passes for them even where no device
/// takes their samples.
/// </summary>
internal sealed class AudioSystem : IFrameSystem
{
    private readonly AudioMixer mixer;
    private readonly SoundFile? recording;
    private readonly AudioOutput? output;
    private readonly float[] rendered = new float[AudioMixer.BLOCK_FRAMES * 2];
    private double owed;

    public AudioSystem(AudioMixer mixer)
    {
        this.mixer = mixer;
        if (Run.Options.Recording is { } path) recording = new SoundFile(path);
        if (!Run.Options.IsStepped) output = new AudioOutput(mixer, recording);
        mixer.Started += Note;
    }

    public int Order => 400;

    public void Step()
    {
        mixer.Follow();
        if (output is { HasDevice: true }) return;
        // The fraction stays owed, so the clock does not drift: of 800.4 frames 800 are paid now
        // and 0.4 waits. The cap keeps a long hang from becoming a leap.
        owed += Math.Min(Clock.UnscaledFrameTime, Clock.LONGEST_FRAME) * AudioMixer.SAMPLE_RATE;
        long frames = (long)owed;
        owed -= frames;
        if (recording is null) mixer.Skip(frames);
        else Record(frames);
    }

    public void Finish()
    {
        // The output goes first, because its player thread may write to the recording until it is
        // joined.
        output?.Dispose();
        recording?.Dispose();
    }

    private static void Note(AudioEmitter emitter, AudioClip clip)
    {
        if (!EventLog.IsOpen) return;
        if (clip.IsStreamed) EventLog.Write("music", ("track", clip.Name));
        else EventLog.Write("sound", ("name", clip.Name), ("where", emitter.Owner.OrNone?.Object.Path));
    }

    private void Record(long frames)
    {
        mixer.OpenStarted();
        for (long left = frames; left > 0; left -= AudioMixer.BLOCK_FRAMES)
        {
            Span<float> block = rendered.AsSpan(0, (int)Math.Min(left, AudioMixer.BLOCK_FRAMES) * 2);
            mixer.Render(block);
            recording!.Write(block);
        }
    }
}
