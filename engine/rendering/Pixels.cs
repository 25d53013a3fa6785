using System.Buffers.Binary;
using System.IO.Compression;
using StbImageSharp;

namespace Engine;

/// <summary>Work on pictures as bytes: red, green, blue and opacity, rows from the top.</summary>
internal static class Pixels
{
    private static readonly byte[] signature = [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];
    private static readonly uint[] checkSums = [.. Enumerable.Range(0, 256).Select(CheckSumOf)];

    /// <summary>The pixels of a PNG or JPEG file, multiplied with their opacity.</summary>
    public static byte[] Decode(byte[] file)
    {
        using PictureFile stream = new(file);
        byte[] pixels = ImageResult.FromStream(stream, ColorComponents.RedGreenBlueAlpha).Data;
        Multiply(pixels);
        return pixels;
    }

    public static void Multiply(Span<byte> pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int a = pixels[i + 3];
            if (a == 255) continue;
            for (int part = i; part < i + 3; part++) pixels[part] = (byte)(pixels[part] * a / 255);
        }
    }

    /// <summary>Undoes <see cref="Multiply"/>. Rounding up cancels its rounding down, so that a painting does not darken each time it is saved.</summary>
    public static void Divide(Span<byte> pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int a = pixels[i + 3];
            if (a is 0 or 255) continue;
            for (int part = i; part < i + 3; part++) pixels[part] = (byte)Math.Min(255, (pixels[part] * 255 + a - 1) / a);
        }
    }

    /// <summary>Leaves only how bright each pixel looks.</summary>
    public static void TakeColour(Span<byte> pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
            pixels[i] = pixels[i + 1] = pixels[i + 2] = (byte)((pixels[i] * 77 + pixels[i + 1] * 151 + pixels[i + 2] * 28) >> 8);
    }

    /// <summary>Half as wide and high, down to one pixel.</summary>
    /// <param name="width">Of the whole picture.</param>
    public static void Halve(ReadOnlySpan<uint> from, int width, Span<uint> half, int halfWidth, int halfHeight)
    {
        int right = width > 1 ? 1 : 0;
        for (int y = 0; y < halfHeight; y++)
        {
            ReadOnlySpan<uint> upper = from.Slice(y * 2 * width, width), lower = from.Length >= (y * 2 + 2) * width ? from.Slice((y * 2 + 1) * width, width) : upper;
            Span<uint> row = half.Slice(y * halfWidth, halfWidth);
            for (int x = 0; x < row.Length; x++) row[x] = Mean(Mean(upper[x * 2], upper[x * 2 + right]), Mean(lower[x * 2], lower[x * 2 + right]));
        }

        // all four parts at once: what both have, and half of where they differ
        static uint Mean(uint a, uint b) => (a & b) + (((a ^ b) & 0xFEFEFEFE) >> 1);
    }

    /// <summary>A PNG file of pixels that are not multiplied with their opacity.</summary>
    public static byte[] Encode(int width, int height, byte[] pixels)
    {
        using MemoryStream file = new();
        file.Write(signature);
        Span<byte> header = stackalloc byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], height);
        header[8] = 8; // bits for each part
        header[9] = 6; // red, green, blue, opacity
        WriteChunk(file, "IHDR"u8, header);
        WriteChunk(file, "IDAT"u8, Deflate(width, height, pixels));
        WriteChunk(file, "IEND"u8, []);
        return file.ToArray();
    }

    private static byte[] Deflate(int width, int height, byte[] pixels)
    {
        using MemoryStream packed = new();
        using (ZLibStream zip = new(packed, CompressionLevel.Fastest))
        {
            byte[] row = new byte[width * 4 + 1];
            row[0] = 2; // each byte is the difference to the one above
            for (int y = 0; y < height; y++)
            {
                int at = y * width * 4;
                for (int i = 0; i < width * 4; i++) row[i + 1] = (byte)(pixels[at + i] - (y > 0 ? pixels[at + i - width * 4] : 0));
                zip.Write(row);
            }
        }
        return packed.ToArray();
    }

    private static void WriteChunk(MemoryStream file, ReadOnlySpan<byte> kind, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        file.Write(kind);
        file.Write(data);
        BinaryPrimitives.WriteUInt32BigEndian(number, ~CheckSum(CheckSum(uint.MaxValue, kind), data));
        file.Write(number);
    }

    private static uint CheckSum(uint sum, ReadOnlySpan<byte> data)
    {
        foreach (byte next in data) sum = checkSums[(byte)(sum ^ next)] ^ sum >> 8;
        return sum;
    }

    private static uint CheckSumOf(int value)
    {
        uint sum = (uint)value;
        for (int bit = 0; bit < 8; bit++) sum = (sum & 1) != 0 ? 0xEDB88320 ^ sum >> 1 : sum >> 1;
        return sum;
    }
}
