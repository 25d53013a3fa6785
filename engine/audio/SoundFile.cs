/*
 * Turns float samples into little-endian 16-bit PCM behind a blank header and counts the bytes
 * written. The header needs sizes known only at the end, so Dispose goes back to fill it in, then
 * closes the stream, which therefore has to be seekable.
 */
using System.Buffers.Binary;

namespace Engine;

/// <summary>Writes a WAV file with 16-bit stereo samples while they are made.</summary>
public sealed class SoundFile : IDisposable
{
    private const int HEADER = 44, FRAME_BYTES = 4;

    private readonly Stream file;
    private readonly byte[] bytes = new byte[4096];
    private long written;

    public SoundFile(string path) : this(File.Create(path)) { }

    public SoundFile(Stream file)
    {
        this.file = file;
        file.Write(new byte[HEADER]);
    }

    /// <param name="stereo">Interleaved, from −1 to 1.</param>
    public void Write(ReadOnlySpan<float> stereo)
    {
        while (stereo.Length > 0)
        {
            // The buffer holds 2048 samples, so 5000 go out as 2048, 2048 and 904. Clamping below
            // keeps values beyond ±1 from overflowing the cast.
            int count = Math.Min(stereo.Length, bytes.Length / sizeof(short));
            for (int i = 0; i < count; i++)
                BinaryPrimitives.WriteInt16LittleEndian(bytes.AsSpan(i * sizeof(short)), (short)MathF.Round(Math.Clamp(stereo[i], -1, 1) * short.MaxValue));
            file.Write(bytes, 0, count * sizeof(short));
            written += count * sizeof(short);
            stereo = stereo[count..];
        }
    }

    public void Dispose()
    {
        Span<byte> header = stackalloc byte[HEADER];
        "RIFF"u8.CopyTo(header);
        // This size leaves out the tag and the field itself, 8 bytes: without samples it is 36.
        BinaryPrimitives.WriteInt32LittleEndian(header[4..], (int)(HEADER - 8 + written));
        "WAVEfmt "u8.CopyTo(header[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[16..], 16);
        // Format 1 is uncompressed PCM; the 2 after it is the number of channels.
        BinaryPrimitives.WriteInt16LittleEndian(header[20..], 1);
        BinaryPrimitives.WriteInt16LittleEndian(header[22..], 2);
        BinaryPrimitives.WriteInt32LittleEndian(header[24..], AudioMixer.SAMPLE_RATE);
        BinaryPrimitives.WriteInt32LittleEndian(header[28..], AudioMixer.SAMPLE_RATE * FRAME_BYTES);
        BinaryPrimitives.WriteInt16LittleEndian(header[32..], FRAME_BYTES);
        BinaryPrimitives.WriteInt16LittleEndian(header[34..], 16);
        "data"u8.CopyTo(header[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[40..], (int)written);
        file.Position = 0;
        file.Write(header);
        file.Dispose();
    }
}
