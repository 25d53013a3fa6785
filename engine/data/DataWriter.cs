using System.Text;

namespace Engine;

/// <summary>Writes built data. It also knows what a text may point at, and collects the mistakes found on the way.</summary>
internal sealed class DataWriter(IAssetNames assets) : BinaryWriter(new MemoryStream(), Encoding.UTF8)
{
    private readonly Dictionary<string, int> texts = [];
    private readonly List<string> textList = [];
    private readonly Dictionary<(Type, string), int> references = [];

    public List<ContentError> Errors { get; } = [];
    /// <summary>The objects that references may lead to; none in data outside scenes and templates.</summary>
    public IObjectNames? Objects { get; init; }
    public IReadOnlyList<string> Texts => textList;
    public IEnumerable<(Type Type, string Path)> References => references.Keys;
    public byte[] Bytes => ((MemoryStream)BaseStream).ToArray();

    public void WriteCount(int count) => Write7BitEncodedInt(count);

    /// <summary>A text that stands in the data only once.</summary>
    public void WriteText(string text)
    {
        int number = Number(texts, text);
        if (number == textList.Count) textList.Add(text);
        WriteCount(number);
    }

    /// <summary>What the game will read from here on, with nothing in place of assets and objects.</summary>
    public object? ReadBack(long start, DataKind kind)
    {
        Flush();
        return kind.Read(new DataReader(((MemoryStream)BaseStream).GetBuffer(), (int)start) { Texts = Texts });
    }

    /// <summary>An asset; the text must be the path of one.</summary>
    public void WriteAsset(Type type, DataText text)
    {
        string path = text.AsText();
        if (!HasAsset(type, path)) throw text.Error($"there is no {type.Name} '{path}'.{Nearest.Hint(path, AssetsOf(type))}");
        WriteCount(Number(references, (type, path)));
    }

    public bool HasAsset(Type type, string path) => assets.Of(type).Contains(path);
    public IReadOnlyList<Type> ComponentsOf(string template) => assets.ComponentsOf(template);
    public IEnumerable<string> AssetsOf(Type type) => assets.Of(type);

    /// <summary>Goes on after a mistake, so that one build names them all.</summary>
    public void Try(DataText text, Action write)
    {
        try { write(); }
        catch (ContentError error) { Errors.Add(error.File is null ? text.Error(error.Message) : error); }
    }

    private static int Number<T>(Dictionary<T, int> table, T entry) where T : notnull
    {
        if (!table.TryGetValue(entry, out int number)) table.Add(entry, number = table.Count);
        return number;
    }
}

/// <summary>What is known of the assets while scenes are built.</summary>
internal interface IAssetNames
{
    /// <summary>The paths of all assets of a type.</summary>
    IReadOnlySet<string> Of(Type type);
    /// <summary>The component types on a template's root.</summary>
    IReadOnlyList<Type> ComponentsOf(string template);
}

/// <summary>The objects of a scene while it is built.</summary>
internal interface IObjectNames
{
    /// <summary>The object meant by a path, as its number in the scene.</summary>
    int Find(DataText path);
    bool Has(DataText path);
    IEnumerable<string> Names { get; }
    /// <summary>The place of the first component of a type on an object; below 0 without one.</summary>
    int FindComponent(int place, Type type);
    IReadOnlyList<Type> ComponentsOf(int place);
    /// <summary>The object whose data is being written.</summary>
    int Current { get; }
}
