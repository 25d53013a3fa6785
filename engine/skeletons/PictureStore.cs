using System.IO.Compression;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// The file with every picture that skeletons of a rig can show, each once, in two sizes. Pixels are premultiplied,
/// each row noted as its difference from the row above, and deflated. It can be read on any thread.
/// </summary>
public sealed class PictureStore : IDisposable
{
    /// <summary>Pixels for a unit of the world in close-ups; everywhere else it is half of that.</summary>
    public const int LARGE_SCALE = 240;

    private readonly Lazy<(SafeFileHandle File, StoredPicture[] Pictures)> opened;

    /// <param name="path">The file is opened when somebody wants a picture.</param>
    public PictureStore(string path) => opened = new(() => Open(path));

    private static (SafeFileHandle File, StoredPicture[] Pictures) Open(string path)
    {
        SafeFileHandle file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete, options: FileOptions.RandomAccess);
        Span<int> count = stackalloc int[1];
        Fill(file, MemoryMarshal.AsBytes(count), 0);
        StoredPicture[] pictures = new StoredPicture[count[0]];
        Fill(file, MemoryMarshal.AsBytes(pictures.AsSpan()), sizeof(int));
        return (file, pictures);
    }

    public StoredPicture[] Pictures => opened.Value.Pictures;

    /// <summary>The pixels of a picture, row by row.</summary>
    public void Read(int number, bool isLarge, Span<uint> pixels)
    {
        StoredPicture picture = Pictures[number];
        byte[] packed = ReadPacked(number, isLarge && picture.LargeLength > 0);
        Span<byte> bytes = MemoryMarshal.AsBytes(pixels);
        using (DeflateStream unpacked = new(new MemoryStream(packed), CompressionMode.Decompress)) unpacked.ReadExactly(bytes);
        int row = picture.SizeOf(isLarge).Width * sizeof(uint);
        for (int at = row; at < bytes.Length; at += row) Add(bytes.Slice(at - row, row), bytes.Slice(at, row));
    }

    /// <summary>The bytes as they lie in the file.</summary>
    public byte[] ReadPacked(int number, bool isLarge)
    {
        StoredPicture picture = Pictures[number];
        byte[] packed = new byte[isLarge ? picture.LargeLength : picture.Length];
        Fill(opened.Value.File, packed, isLarge ? picture.Start + picture.Length : picture.Start);
        return packed;
    }

    public static byte[] Pack(ReadOnlySpan<uint> pixels, int width)
    {
        byte[] differences = MemoryMarshal.AsBytes(pixels).ToArray();
        int row = width * sizeof(uint);
        for (int i = differences.Length - 1; i >= row; i--) differences[i] -= differences[i - row];
        MemoryStream packed = new();
        using (DeflateStream packer = new(packed, CompressionLevel.Optimal)) packer.Write(differences);
        return packed.ToArray();
    }

    /// <summary>Writes a whole store; the places in the file are worked out here.</summary>
    public static void Write(Stream to, IReadOnlyList<(StoredPicture Picture, byte[] Usual, byte[] Large)> pictures)
    {
        StoredPicture[] table = new StoredPicture[pictures.Count];
        long start = sizeof(int) + (long)table.Length * Marshal.SizeOf<StoredPicture>();
        for (int i = 0; i < table.Length; i++)
        {
            table[i] = pictures[i].Picture with { Start = start, Length = pictures[i].Usual.Length, LargeLength = pictures[i].Large.Length };
            start += pictures[i].Usual.Length + pictures[i].Large.Length;
        }
        to.Write(BitConverter.GetBytes(table.Length));
        to.Write(MemoryMarshal.AsBytes(table.AsSpan()));
        foreach ((_, byte[] usual, byte[] large) in pictures)
        {
            to.Write(usual);
            to.Write(large);
        }
    }

    public void Dispose()
    {
        if (opened.IsValueCreated) opened.Value.File.Dispose();
    }

    private static void Fill(SafeFileHandle file, Span<byte> bytes, long from)
    {
        while (bytes.Length > 0)
        {
            int count = RandomAccess.Read(file, bytes, from);
            if (count == 0) throw new EndOfStreamException("The pictures of a skeleton are cut short: build the content again");
            bytes = bytes[count..];
            from += count;
        }
    }

    private static void Add(ReadOnlySpan<byte> above, Span<byte> row)
    {
        int i = 0;
        for (; i <= row.Length - Vector<byte>.Count; i += Vector<byte>.Count)
            (new Vector<byte>(above[i..]) + new Vector<byte>(row[i..])).CopyTo(row[i..]);
        for (; i < row.Length; i++) row[i] += above[i];
    }
}

/// <summary>Where a picture lies in its store.</summary>
/// <param name="Mark">Tells whether it was drawn from the same source.</param>
/// <param name="Left">The place it covers, in units of the drawing.</param>
/// <param name="Width">In pixels of its usual size; the large one, if there is one, has twice as many each way.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct StoredPicture(ulong Mark, float Left, float Top, float Right, float Bottom, int Width, int Height, long Start = 0, int Length = 0, int LargeLength = 0)
{
    public (int Width, int Height) SizeOf(bool isLarge) => isLarge && LargeLength > 0 ? (Width * 2, Height * 2) : (Width, Height);
}
