/*
 * Shrinks pictures for storage and restores them, with four bytes to a pixel. Unpack undoes Pack
 * only if it gets the same width, as that sets how far back the row above lies.
 */
using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Premultiplied pixels as the built content stores them: each row as what it adds to the row above, then compressed.</summary>
internal static class PackedPixels
{
    public static byte[] Pack(int width, int height, byte[] pixels)
    {
        byte[] rows = new byte[pixels.Length];
        int length = width * 4;
        for (int y = 0; y < height; y++)
        {
            ReadOnlySpan<byte> above = y == 0 ? new byte[length] : pixels.AsSpan((y - 1) * length, length), row = pixels.AsSpan(y * length, length);
            // The difference wraps round at 256 and Add wraps it back: 4 below 250 is stored as
            // 10, and 250 + 10 gives 4 again.
            for (int x = 0; x < length; x++) rows[y * length + x] = (byte)(row[x] - above[x]);
        }
        using MemoryStream packed = new();
        using (BrotliStream to = new(packed, new BrotliCompressionOptions { Quality = 6 })) to.Write(rows);
        return packed.ToArray();
    }

    public static void Unpack(int width, ReadOnlySpan<byte> packed, Span<byte> pixels)
    {
        if (!BrotliDecoder.TryDecompress(packed, pixels, out int written) || written != pixels.Length) throw new InvalidDataException("The picture is damaged");
        int length = width * 4;
        // Goes from the second row downwards, since the row above must already hold its full
        // values. The first row was stored against zeros and stands as it is.
        for (int at = length; at < pixels.Length; at += length) Add(pixels.Slice(at - length, length), pixels.Slice(at, length));
    }

    private static void Add(ReadOnlySpan<byte> above, Span<byte> row)
    {
        ReadOnlySpan<Vector<byte>> wide = MemoryMarshal.Cast<byte, Vector<byte>>(above);
        Span<Vector<byte>> sums = MemoryMarshal.Cast<byte, Vector<byte>>(row);
        for (int i = 0; i < sums.Length; i++) sums[i] += wide[i];
        for (int i = sums.Length * Vector<byte>.Count; i < row.Length; i++) row[i] += above[i];
    }
}
