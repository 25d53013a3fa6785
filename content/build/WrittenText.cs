using System.IO.Compression;
using System.Text;

namespace ContentBuild;

/// <summary>A source that a program writes. Most are drawings, of which a build needs few: from a file, they stay packed until somebody reads them.</summary>
public sealed class WrittenText
{
    private readonly byte[] packed;
    private string? text;

    public WrittenText(string text) => (this.text, Hash, packed) = (text, BuildMemory.Hash(text), Pack(text));
    public WrittenText(BinaryReader from) => (Hash, packed) = (from.ReadString(), from.ReadBytes(from.ReadInt32()));

    public string Text => text ??= Unpack(packed);
    /// <summary>Tells it from any other text.</summary>
    public string Hash { get; }

    public void Write(BinaryWriter to)
    {
        to.Write(Hash);
        to.Write(packed.Length);
        to.Write(packed);
    }

    private static byte[] Pack(string text)
    {
        byte[] plain = Encoding.UTF8.GetBytes(text), packed = new byte[BrotliEncoder.GetMaxCompressedLength(plain.Length)];
        BrotliEncoder.TryCompress(plain, packed, out int length, quality: 1, window: 22);
        return packed[..length];
    }

    private static string Unpack(byte[] packed)
    {
        using StreamReader text = new(new BrotliStream(new MemoryStream(packed), CompressionMode.Decompress));
        return text.ReadToEnd();
    }
}
