/*
 * Splits built content into its tables and its values, and joins the two again. The constructor
 * reads the mark, texts, references and types in exactly the order in which Join writes them, then
 * remembers where the values begin. Open starts a reader at that place and hands it the texts and
 * the loaded assets. Nothing in the bytes names the sections, so a change of layout must be made
 * in the constructor and in Join alike.
 */
namespace Engine;

/// <summary>
/// The built form of a scene, a template or a table: first its texts, the assets it refers to and the types it uses, each once,
/// then values that name them by number.
/// </summary>
internal sealed class BuiltData
{
    private const int MARK = 0x31525743; // CWR1

    private readonly byte[] data;
    private readonly int body;

    public BuiltData(byte[] data)
    {
        this.data = data;
        DataReader from = new(data);
        // The length is asked first, since ReadInt32 would fail on fewer than four bytes with a
        // less helpful exception.
        if (data.Length < 4 || from.ReadInt32() != MARK) throw new InvalidDataException("this is no built data of this version: run the content build");
        string[] texts = new string[from.ReadCount()];
        for (int i = 0; i < texts.Length; i++) texts[i] = from.ReadString();
        References = new (Type, string)[from.ReadCount()];
        for (int i = 0; i < References.Length; i++) References[i] = (FindType(from.ReadString()), from.ReadString());
        Types = new (Type, string[])[from.ReadCount()];
        for (int i = 0; i < Types.Length; i++)
        {
            Type type = FindType(from.ReadString());
            string[] members = new string[from.ReadCount()];
            for (int j = 0; j < members.Length; j++) members[j] = from.ReadString();
            Types[i] = (type, members);
        }
        body = from.Position;
        Texts = texts;
    }

    public IReadOnlyList<string> Texts { get; }
    public (Type Type, string Path)[] References { get; }
    /// <summary>The types it makes, with the members it sets on each.</summary>
    public (Type Type, string[] Members)[] Types { get; }

    /// <summary>
    /// Assets are loaded here and not in the constructor, so the tables can be looked at without
    /// loading anything. Each call gives a reader with a position of its own.
    /// </summary>
    public DataReader Open() => new(data, body) { Texts = Texts, Assets = [.. References.Select(static one => Assets.Load(one.Type, one.Path))] };

    public static byte[] Join(DataWriter values, IEnumerable<(Type Type, IReadOnlyList<string> Members)> types)
    {
        using MemoryStream whole = new();
        using BinaryWriter to = new(whole);
        // BinaryWriter puts down little-endian numbers and UTF-8 strings behind a 7-bit length,
        // which is the form DataReader takes apart.
        to.Write(MARK);
        to.Write7BitEncodedInt(values.Texts.Count);
        foreach (string text in values.Texts) to.Write(text);
        to.Write7BitEncodedInt(values.References.Count());
        foreach ((Type type, string path) in values.References)
        {
            to.Write(NameOf(type));
            to.Write(path);
        }
        (Type Type, IReadOnlyList<string> Members)[] all = [.. types];
        to.Write7BitEncodedInt(all.Length);
        foreach ((Type type, IReadOnlyList<string> members) in all)
        {
            to.Write(NameOf(type));
            to.Write7BitEncodedInt(members.Count);
            foreach (string member in members) to.Write(member);
        }
        to.Write(values.Bytes);
        return whole.ToArray();
    }

    /// <summary>
    /// The assembly must be named, because Type.GetType otherwise searches only the calling
    /// assembly and the core library. Its version is left out, so a new version number does not
    /// break the name.
    /// </summary>
    private static string NameOf(Type type) => $"{type.FullName}, {type.Assembly.GetName().Name}";
    private static Type FindType(string name) => Type.GetType(name) ?? throw new InvalidDataException($"the program has no {name}: run the content build");
}
