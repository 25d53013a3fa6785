using NVorbis;

namespace Engine;

/// <summary>
/// One sounding clip: reads its frames, changes their speed by cubic interpolation and adds them to the mix. The mixer
/// uses voices again and again; its lock guards everything in here.
/// </summary>
internal sealed class Voice
{
    /// <summary>Frames before and after the play position that the interpolation looks at.</summary>
    private const int LEAD = 1, TRAIL = 2;

    private readonly float[] window = new float[(AudioMixer.BLOCK_FRAMES * 4 + 8) * 2];
    private AudioClip clip = null!;
    private short[]? samples;
    private VorbisReader? stream;
    private int channels, nextSample;
    private long startFrame, endFrame, fadeFrames;
    private int windowFrames;
    private double offset, consumed;
    private float volume, leftGain, rightGain;
    private bool isSounding, isBehind;

    /// <summary>Changes with every use, so that an old ticket no longer fits.</summary>
    public int Number { get; private set; }
    public AudioClip Clip => clip;
    public bool Loop { get; set; }
    /// <summary>A stop was asked for, though it may still be dying away.</summary>
    public bool IsReleased { get; private set; }
    /// <summary>Its clip is decoded or open. Until then it waits, and only time without sound can pass.</summary>
    public bool IsOpen => samples is not null || stream is not null;
    /// <summary>Its own speed, on top of that of its place.</summary>
    public float Pitch { get; private set; }
    /// <summary>Position inside the clip, in frames.</summary>
    public double Position => clip.FrameCount == 0 ? 0 : consumed % clip.FrameCount;

    /// <param name="startFrame">On the audio clock.</param>
    /// <param name="from">First frame of the clip to be played.</param>
    public void Begin(AudioClip clip, long startFrame, long from, bool loop, float volume, float pitch)
    {
        this.clip = clip;
        this.startFrame = startFrame;
        this.volume = volume;
        Pitch = pitch;
        Loop = loop;
        endFrame = long.MaxValue;
        fadeFrames = AudioMixer.BLOCK_FRAMES;
        isSounding = IsReleased = false;
        consumed = from <= 0 ? 0 : Math.Min(from, clip.FrameCount); // from its beginning, a clip whose file nobody has read yet need not be read now
        isBehind = true;
    }

    /// <summary>Gives it what its clip sounds of.</summary>
    public void Open(short[]? decoded, VorbisReader? opened)
    {
        samples = decoded;
        stream = opened;
        channels = opened?.Channels ?? (decoded!.Length > clip.FrameCount ? 2 : 1);
        isBehind = true;
    }

    /// <summary>After its end: free for the next clip.</summary>
    public void Clear()
    {
        Number++;
        stream?.Dispose();
        (samples, stream) = (null, null);
    }

    /// <summary>Ends it at an exact frame of the audio clock; it fades over the 5 ms before that.</summary>
    public void EndAt(long frame) => endFrame = Math.Min(endFrame, frame);

    public void Release(long clock, long frames)
    {
        IsReleased = true;
        fadeFrames = Math.Max(frames, AudioMixer.BLOCK_FRAMES);
        endFrame = isSounding ? Math.Min(endFrame, clock + fadeFrames) : clock;
    }

    /// <summary>
    /// Plays the next <paramref name="frames"/> from <paramref name="clock"/> on and adds them to the block; without a
    /// block only time passes. False once the clip has ended.
    /// </summary>
    public bool Play(Span<float> block, int frames, long clock, double pitch, float left, float right)
    {
        if (!block.IsEmpty && !IsOpen) startFrame = Math.Max(startFrame, clock + frames);
        int first = (int)Math.Clamp(startFrame - clock, 0, frames), last = (int)Math.Clamp(endFrame - clock, 0, frames);
        if (first >= last) return endFrame > clock;

        if (!isSounding)
        {
            // A clip's own beginning is soft; in its middle it needs a fade.
            isSounding = true;
            float level = consumed > 0 ? 0 : Level(clock + first);
            (leftGain, rightGain) = (left * level, right * level);
        }
        int played = last - first;
        float end = Level(clock + last);
        if (block.IsEmpty)
        {
            isBehind = true;
            (leftGain, rightGain) = (left * end, right * end);
        }
        else
        {
            try
            {
                if (isBehind) CatchUp();
                Fill((int)(offset + played * pitch) + TRAIL + 1);
            }
            catch (Exception exception) // the decoder has no end of words for a damaged file
            {
                Log.Exception(exception, clip);
                return false;
            }
            Interpolate(block.Slice(first * 2, played * 2), pitch, left * end, right * end);
            Drop();
        }
        consumed += played * pitch;
        return clock + last < endFrame && (Loop || consumed < clip.FrameCount);
    }

    private float Level(long frame) => volume * Math.Clamp((endFrame - frame) / (float)fadeFrames, 0, 1);

    /// <summary>After time that passed unheard, reads on from where the voice has got to.</summary>
    private void CatchUp()
    {
        isBehind = false;
        Seek((long)Position);
        offset = LEAD + Position - Math.Floor(Position);
        windowFrames = LEAD;
        window.AsSpan(0, LEAD * channels).Clear();
    }

    private void Seek(long frame)
    {
        if (stream is null) nextSample = (int)frame * channels;
        else if (stream.SamplePosition != frame) stream.SeekTo(frame);
    }

    /// <summary>Answers how many samples there were before the clip's end.</summary>
    private int Read(Span<float> target)
    {
        int total = 0;
        if (samples is not null)
        {
            total = Math.Min(target.Length, samples.Length - nextSample);
            ReadOnlySpan<short> source = samples.AsSpan(nextSample, total);
            for (int i = 0; i < source.Length; i++) target[i] = source[i] * (1f / short.MaxValue);
            nextSample += total;
            return total;
        }
        for (int read; total < target.Length && (read = stream!.ReadSamples(target[total..])) > 0;) total += read;
        return total;
    }

    /// <summary>Reads on until the window holds this many frames, going round when looping.</summary>
    private void Fill(int frames)
    {
        bool wasEmpty = false;
        while (windowFrames < frames)
        {
            Span<float> wanted = window.AsSpan(windowFrames * channels, (frames - windowFrames) * channels);
            int read = Read(wanted) / channels;
            windowFrames += read;
            if (windowFrames >= frames) return;
            bool isSilent = wasEmpty && read == 0; // nothing from its beginning on either: a damaged file
            wasEmpty = read == 0;
            if (!Loop || isSilent)
            {
                wanted[(read * channels)..].Clear();
                windowFrames = frames;
                return;
            }
            Seek(0);
        }
    }

    private void Interpolate(Span<float> target, double pitch, float targetLeft, float targetRight)
    {
        int frames = target.Length / 2;
        float l = leftGain, r = rightGain, leftStep = (targetLeft - l) / frames, rightStep = (targetRight - r) / frames;
        double position = offset;
        ReadOnlySpan<float> data = window;
        for (int i = 0; i < target.Length; i += 2)
        {
            l += leftStep;
            r += rightStep;
            int index = (int)position;
            float t = (float)(position - index);
            position += pitch;
            if (channels == 2)
            {
                target[i] += l * Cubic(data, (index - 1) * 2, 2, t);
                target[i + 1] += r * Cubic(data, (index - 1) * 2 + 1, 2, t);
            }
            else
            {
                float sample = Cubic(data, index - 1, 1, t);
                target[i] += l * sample;
                target[i + 1] += r * sample;
            }
        }
        offset = position;
        (leftGain, rightGain) = (targetLeft, targetRight);
    }

    /// <summary>Keeps only the frames that the next block still looks at.</summary>
    private void Drop()
    {
        int drop = Math.Min((int)offset - LEAD, windowFrames);
        if (drop <= 0) return;
        window.AsSpan(drop * channels, (windowFrames - drop) * channels).CopyTo(window);
        windowFrames -= drop;
        offset -= drop;
    }

    /// <summary>Catmull-Rom curve through four neighbouring samples; at t = 0 it is exactly the second one.</summary>
    private static float Cubic(ReadOnlySpan<float> data, int at, int stride, float t)
    {
        float a = data[at], b = data[at + stride], c = data[at + 2 * stride], d = data[at + 3 * stride];
        return b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }
}
