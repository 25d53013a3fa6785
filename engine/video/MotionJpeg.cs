/*
 * Walks the chunks of the file once, in the constructor, and notes where each picture and each
 * piece of sound lies in the bytes, which stay in memory. The sound is joined into one clip at
 * once, while a picture is decoded anew whenever Decode is asked for it. Nothing is changed after
 * construction.
 */
using System.Buffers.Binary;
using System.Text;

namespace Engine;

/// <summary>A film as it is stored: an AVI file of single pictures, and sound that is not compressed.</summary>
internal sealed class MotionJpeg
{
    private const int LARGEST_SIDE = 4096, UNCOMPRESSED = 1;

    private readonly byte[] file;
    /// <summary>
    /// Offsets into the file. Length 0 stands for a picture equal to the one before.
    /// </summary>
    private readonly List<(int Start, int Length)> pictures = [];
    private readonly List<(int Start, int Length)> sounds = [];
    /// <summary>
    /// Kind of the stream header read last; it tells whether the format chunk after it describes
    /// sound.
    /// </summary>
    private string stream = "";
    private int channels, soundRate, bits;

    /// <exception cref="InvalidDataException">This is no such film, or it is damaged.</exception>
    public MotionJpeg(byte[] file)
    {
        this.file = file;
        if (file.Length < 12 || NameAt(0) != "RIFF" || NameAt(8) != "AVI ") throw new InvalidDataException("This is no AVI film");
        Read(12, file.Length);
        if (pictures.Count == 0 || Width is <= 0 or > LARGEST_SIDE || Height is <= 0 or > LARGEST_SIDE || !(FrameTime > 0)) throw new InvalidDataException("This film has no pictures");
        // Other sound formats leave Sound null, and the film is silent. The clip is given no rate,
        // so whoever plays it must apply SoundPitch.
        if (sounds.Count > 0 && channels is 1 or 2 && bits == 16 && soundRate > 0) Sound = AudioClip.FromSamples("film", channels, JoinSound());
    }

    public int Width { get; private set; }
    public int Height { get; private set; }
    /// <summary>Seconds that a picture stands.</summary>
    public double FrameTime { get; private set; }
    public int Count => pictures.Count;
    public double Length => Count * FrameTime;
    public AudioClip? Sound { get; }
    /// <summary>By how much faster the mixer's clock runs than this sound's.</summary>
    public float SoundPitch => soundRate / (float)AudioMixer.SAMPLE_RATE;

    /// <summary>The pixels of a picture, ready for a texture. Called on any thread.</summary>
    public byte[] Decode(int number)
    {
        while (number > 0 && pictures[number].Length == 0) number--; // nothing has changed since the one before
        (int start, int length) = pictures[number];
        byte[] pixels = Pixels.Decode(file.AsSpan(start, length).ToArray());
        // Callers size the texture by Width and Height from the film's header, so four bytes for
        // each of those pixels must come out.
        return pixels.Length == Width * Height * 4 ? pixels : throw new InvalidDataException("A picture of this film has another size");
    }

    private void Read(int at, int end)
    {
        while (at + 8 <= end)
        {
            string name = NameAt(at);
            int length = Number(at + 4), start = at + 8;
            // With end 1000 and start 900, a stated length of 300 becomes 100. A size beyond int
            // reads as negative and is cut likewise.
            if (length < 0 || length > end - start) length = end - start; // the film was cut off
            // A list's content begins with its own four-letter type, so its chunks start four
            // bytes later. The minimum lengths below keep each field read inside its chunk.
            if (name == "LIST" && length >= 4) Read(start + 4, start + length);
            else if (name == "avih" && length >= 40) (FrameTime, Width, Height) = (Number(start) / 1e6, Number(start + 32), Number(start + 36));
            else if (name == "strh" && length >= 4) stream = NameAt(start);
            else if (name == "strf" && stream == "auds" && length >= 16 && Short(start) == UNCOMPRESSED) (channels, soundRate, bits) = (Short(start + 2), Number(start + 4), Short(start + 14));
            else if (name.EndsWith("dc", StringComparison.Ordinal) || name.EndsWith("db", StringComparison.Ordinal)) pictures.Add((start, length));
            else if (name.EndsWith("wb", StringComparison.Ordinal)) sounds.Add((start, length));
            // Chunks begin at even distances: content at 100 with length 7 is followed by a chunk
            // at 108.
            at = start + length + (length & 1);
        }
    }

    private short[] JoinSound()
    {
        // Halved for each part, as the loop below drops an odd last byte: 5 bytes give 2 samples.
        short[] samples = new short[sounds.Sum(static part => part.Length / 2)];
        int at = 0;
        foreach ((int start, int length) in sounds)
            for (int i = 0; i + 1 < length; i += 2) samples[at++] = (short)Short(start + i);
        return samples;
    }

    /// <summary>
    /// Latin1 turns any byte into one character, so damaged names still compare without failing.
    /// </summary>
    private string NameAt(int at) => Encoding.Latin1.GetString(file, at, 4);
    private int Number(int at) => BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(at));
    private int Short(int at) => BinaryPrimitives.ReadInt16LittleEndian(file.AsSpan(at));
}
