/*
 * Finds the types of this assembly that list drawings and returns their SVG texts by path, drawing
 * again only the families whose code has changed. Drawn asks DrawingCode for a version of each
 * family, then looks in the local file, then in the shared store, and draws what is still missing.
 * Write and Read share one binary layout and must change together.
 */
using System.Reflection;

namespace ContentBuild.Pictures;

/// <summary>What drawing programs draw. Any type beside what it draws whose <c>All</c> lists drawings is one; the build treats its pictures like SVG files at their names.</summary>
internal static class Gallery
{
    /// <summary>What was drawn last, for as long as the programs stay the same.</summary>
    public const string FILE = "drawings";
    /// <summary>
    /// Stands at the head of the file and goes into the shared key. Raise it when the layout
    /// changes, so that Read passes over older files and the store is asked for another key.
    /// </summary>
    private const string FORMAT = "2";

    /// <summary>SVG texts by their paths below <c>content</c>.</summary>
    public static Dictionary<string, WrittenText> Drawn(string content)
    {
        DrawingCode code = new(content);
        (string Version, Func<IEnumerable<Drawing>> Draw)[] families = [.. Families.Select(family => (code.VersionOf(family.Type), family.Draw))];
        // The shared key covers all families at once, so one changed family already gives another
        // key.
        string file = Path.Combine(content, "built", FILE), all = BuildMemory.Hash(FORMAT + string.Concat(families.Select(static family => family.Version)));
        Dictionary<string, Dictionary<string, WrittenText>> known = Read(file);
        if (!IsWhole() && SharedStore.TryGet(FILE, all, file)) known = Read(file);
        if (!IsWhole())
        {
            // ToDictionary makes a lazy list draw here, inside the parallel work. Since the result
            // is built from the present families, versions no longer in use drop out of the file.
            known = families.AsParallel().Select(family => (family.Version, Drawings: known.GetValueOrDefault(family.Version) ?? family.Draw().ToDictionary(static drawing => drawing.Name + ".svg", static drawing => new WrittenText(drawing.Svg))))
                .ToDictionary(static family => family.Version, static family => family.Drawings);
            byte[] bytes = Write(known);
            BuildMemory.WriteWhole(file, bytes);
            SharedStore.Keep(FILE, all, bytes);
        }
        // Two families that draw the same path make this throw.
        return known.Values.SelectMany(static family => family).ToDictionary();

        // The count matters too: a version left over from an older program would otherwise bring
        // its drawings into the result.
        bool IsWhole() => known.Count == families.Length && families.All(family => known.ContainsKey(family.Version));
    }

    private static byte[] Write(Dictionary<string, Dictionary<string, WrittenText>> families)
    {
        using MemoryStream whole = new();
        using BinaryWriter to = new(whole);
        to.Write(FORMAT);
        to.Write(families.Count);
        foreach ((string version, Dictionary<string, WrittenText> drawings) in families)
        {
            to.Write(version);
            to.Write(drawings.Count);
            foreach ((string name, WrittenText svg) in drawings)
            {
                to.Write(name);
                svg.Write(to);
            }
        }
        return whole.ToArray();
    }

    private static Dictionary<string, Dictionary<string, WrittenText>> Read(string file)
    {
        // An empty result counts as nothing known, so a missing file or another format leads to
        // the store and then to drawing.
        if (!File.Exists(file)) return [];
        using BinaryReader from = new(new MemoryStream(File.ReadAllBytes(file)));
        if (from.ReadString() != FORMAT) return [];
        return Many(() => Many(() => new WrittenText(from)));

        // Reads a count, then each name before its value, just as Write puts them. ToDictionary
        // takes the pairs at once and in order, which the shared reader needs.
        Dictionary<string, T> Many<T>(Func<T> read) => Enumerable.Range(0, from.ReadInt32()).Select(_ => KeyValuePair.Create(from.ReadString(), read())).ToDictionary();
    }

    /// <summary>
    /// An instance property needs a type that can be made without arguments; a new object is made
    /// for each call of Draw. A static one is read without an object.
    /// </summary>
    private static IEnumerable<(Type Type, Func<IEnumerable<Drawing>> Draw)> Families =>
        from type in typeof(Gallery).Assembly.GetTypes()
        let all = type.GetProperty("All", BindingFlags.Public | BindingFlags.Static | BindingFlags.Instance)
        where all?.PropertyType.IsAssignableTo(typeof(IEnumerable<Drawing>)) == true
        where all.GetMethod!.IsStatic || !type.IsAbstract && type.GetConstructor(Type.EmptyTypes) is not null
        select (type, (Func<IEnumerable<Drawing>>)(() => (IEnumerable<Drawing>)all.GetValue(all.GetMethod!.IsStatic ? null : Activator.CreateInstance(type))!));
}
