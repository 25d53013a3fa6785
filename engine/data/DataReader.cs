/*
 * Walks forward through a byte array, each read moving the position past what it took. Fixed
 * numbers are little-endian; counts, lengths and table numbers use the short form of ReadWhole.
 * The tables start empty and must be set before anything is read by number.
 */
using System.Buffers.Binary;
using System.Text;

namespace Engine;

/// <summary>Reads built data: texts, assets and objects stand in tables and are named by their numbers.</summary>
internal sealed class DataReader(byte[] data, int start = 0)
{
    private int at = start;

    public IReadOnlyList<string> Texts { get; set; } = [];
    public IReadOnlyList<Asset?> Assets { get; set; } = [];
    public IReadOnlyList<SceneObject> Objects { get; set; } = [];
    public int Position => at;

    public byte ReadByte() => data[at++];
    public bool ReadBoolean() => data[at++] != 0;
    public float ReadSingle() => BinaryPrimitives.ReadSingleLittleEndian(Take(4));
    public double ReadDouble() => BinaryPrimitives.ReadDoubleLittleEndian(Take(8));
    public int ReadInt32() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));
    public int ReadCount() => (int)ReadWhole();
    /// <summary>
    /// The length counts bytes, not characters.
    /// </summary>
    public string ReadString() => Encoding.UTF8.GetString(Take(ReadCount()));
    public string ReadText() => Texts[ReadCount()];

    /// <summary>A whole number that takes only the bytes it needs.</summary>
    public long ReadWhole()
    {
        // Seven bits a byte, lowest first, and a byte below 128 ends it: 172, 2 gives 44 + (2 <<
        // 7) = 300. The loop takes ten bytes at most.
        ulong number = 0;
        for (int shift = 0; shift < 64; shift += 7)
        {
            byte next = data[at++];
            number |= (ulong)(next & 127) << shift;
            if (next < 128) break;
        }
        return (long)number;
    }

    public Asset? ReadAsset()
    {
        int number = ReadCount();
        // A number at or past the table's end gives null, whereas ReadText throws.
        return number < Assets.Count ? Assets[number] : null;
    }

    public SceneObject? ReadObject()
    {
        int number = ReadCount();
        return number < Objects.Count ? Objects[number] : null;
    }

    private ReadOnlySpan<byte> Take(int count)
    {
        at += count;
        return data.AsSpan(at - count, count);
    }
}
