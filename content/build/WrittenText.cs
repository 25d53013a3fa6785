using System.IO.Compression;
using System.Text;

namespace ContentBuild;

/// <summary>A source that a program writes. Most are drawings, of which a build needs few: they stay packed until somebody reads them.</summary>
public sealed class WrittenText
{
    private readonly Lazy<string> text;

    public WrittenText(string text) => (Hash, this.text) = (BuildMemory.Hash(text), new Lazy<string>(text));
    private WrittenText(string hash, byte[] packed) => (Hash, text) = (hash, new Lazy<string>(() => Unpack(packed)));

    public string Text => text.Value;
    /// <summary>Tells it from any other text.</summary>
    public string Hash { get; }

    /// <summary>Texts at their names, as a file keeps them.</summary>
    public static void Write(BinaryWriter to, IReadOnlyDictionary<string, WrittenText> texts)
    {
        to.Write(texts.Count);
        foreach ((string name, WrittenText one, byte[] packed) in texts.AsParallel().AsOrdered().Select(static one => (one.Key, one.Value, Pack(one.Value.Text))))
        {
            to.Write(name);
            to.Write(one.Hash);
            to.Write(packed.Length);
            to.Write(packed);
        }
    }

    public static Dictionary<string, WrittenText> Read(BinaryReader from) =>
        Enumerable.Range(0, from.ReadInt32()).Select(_ => KeyValuePair.Create(from.ReadString(), new WrittenText(from.ReadString(), from.ReadBytes(from.ReadInt32())))).ToDictionary();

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
