using System.Text;

namespace Engine;

/// <summary>Reads built data: texts, assets and objects stand in tables and are named by their numbers.</summary>
internal sealed class DataReader(byte[] data, int start, int length) : BinaryReader(new MemoryStream(data, start, length), Encoding.UTF8)
{
    public DataReader(byte[] data) : this(data, 0, data.Length) { }

    public IReadOnlyList<string> Texts { get; set; } = [];
    public IReadOnlyList<Asset?> Assets { get; set; } = [];
    public IReadOnlyList<SceneObject> Objects { get; set; } = [];

    public int ReadCount() => Read7BitEncodedInt();
    public string ReadText() => Texts[ReadCount()];

    public Asset? ReadAsset()
    {
        int number = ReadCount();
        return number < Assets.Count ? Assets[number] : null;
    }

    public SceneObject? ReadObject()
    {
        int number = ReadCount();
        return number < Objects.Count ? Objects[number] : null;
    }
}
