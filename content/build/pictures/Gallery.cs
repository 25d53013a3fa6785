using System.Reflection;

namespace ContentBuild.Pictures;

/// <summary>What drawing programs draw. Any type beside what it draws whose <c>All</c> lists drawings is one; the build treats its pictures like SVG files at their names.</summary>
internal static class Gallery
{
    /// <summary>What was drawn last, for as long as no drawing program changes.</summary>
    public const string FILE = "drawings";

    /// <summary>SVG texts by their paths below <c>content</c>.</summary>
    public static Dictionary<string, WrittenText> Drawn(string content)
    {
        string key = Fingerprint.OfSources([.. Directory.EnumerateDirectories(content).Where(static folder => Path.GetFileName(folder) is not ("build" or "built")), Path.Combine(content, "build/pictures")]);
        string file = Path.Combine(content, "built", FILE);
        return Read(file, key) ?? (SharedStore.TryGet(FILE, key, file) ? Read(file, key) : null) ?? DrawAll(file, key);
    }

    private static Dictionary<string, WrittenText> DrawAll(string file, string key)
    {
        Dictionary<string, WrittenText> drawn = Families.AsParallel().AsOrdered().SelectMany(static family => family().Select(static drawing => (drawing.Name, Text: new WrittenText(drawing.Svg))))
            .AsSequential().ToDictionary(static drawing => drawing.Name + ".svg", static drawing => drawing.Text);
        using MemoryStream whole = new();
        using BinaryWriter to = new(whole);
        to.Write(key);
        WrittenText.Write(to, drawn);
        BuildMemory.WriteWhole(file, whole.ToArray());
        SharedStore.Keep(FILE, key, whole.ToArray());
        return drawn;
    }

    /// <summary>What the file holds, if it was drawn by the same programs.</summary>
    private static Dictionary<string, WrittenText>? Read(string file, string key)
    {
        if (!File.Exists(file)) return null;
        using BinaryReader from = new(new MemoryStream(File.ReadAllBytes(file)));
        return from.ReadString() == key ? WrittenText.Read(from) : null;
    }

    private static IEnumerable<Func<IEnumerable<Drawing>>> Families =>
        from type in typeof(Gallery).Assembly.GetTypes()
        let all = type.GetProperty("All", BindingFlags.Public | BindingFlags.Static | BindingFlags.Instance)
        where all?.PropertyType.IsAssignableTo(typeof(IEnumerable<Drawing>)) == true
        where all.GetMethod!.IsStatic || !type.IsAbstract && type.GetConstructor(Type.EmptyTypes) is not null
        select (Func<IEnumerable<Drawing>>)(() => (IEnumerable<Drawing>)all.GetValue(all.GetMethod!.IsStatic ? null : Activator.CreateInstance(type))!);
}
