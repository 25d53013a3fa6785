using System.IO.Compression;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace ContentBuild.Pictures;

/// <summary>What drawing programs draw. Any type beside what it draws whose <c>All</c> lists drawings is one; the build treats its pictures like SVG files at their names.</summary>
internal static class Gallery
{
    /// <summary>What was drawn last, for as long as no drawing program changes.</summary>
    public const string FILE = "drawings";

    /// <summary>SVG texts by their paths below <c>content</c>.</summary>
    public static IReadOnlyDictionary<string, string> Drawn(string content)
    {
        string key = Fingerprint.OfSources([.. Directory.EnumerateDirectories(content).Where(static folder => Path.GetFileName(folder) is not ("build" or "built")), Path.Combine(content, "build/pictures")]);
        string file = Path.Combine(content, "built", FILE);
        return Read(file, key) ?? (SharedStore.TryGet(FILE, key, file) ? Read(file, key) : null) ?? DrawAll(file, key);
    }

    private static Dictionary<string, string> DrawAll(string file, string key)
    {
        Dictionary<string, string> drawn = Families.AsParallel().AsOrdered().SelectMany(static family => family()).AsSequential().ToDictionary(static drawing => drawing.Name + ".svg", static drawing => drawing.Svg);
        using MemoryStream whole = new();
        whole.Write(Encoding.ASCII.GetBytes(key));
        using (BrotliStream packed = new(whole, CompressionLevel.Fastest, leaveOpen: true)) JsonSerializer.Serialize(packed, drawn); // SVG texts repeat themselves: packed, they take a tenth
        BuildMemory.WriteWhole(file, whole.ToArray());
        SharedStore.Keep(FILE, key, whole.ToArray());
        return drawn;
    }

    /// <summary>What the file holds, if it was drawn by the same programs.</summary>
    private static Dictionary<string, string>? Read(string file, string key)
    {
        if (!File.Exists(file)) return null;
        using FileStream whole = File.OpenRead(file);
        byte[] head = new byte[key.Length];
        if (whole.ReadAtLeast(head, head.Length, throwOnEndOfStream: false) < head.Length || Encoding.ASCII.GetString(head) != key) return null;
        using BrotliStream unpacked = new(whole, CompressionMode.Decompress);
        return JsonSerializer.Deserialize<Dictionary<string, string>>(unpacked);
    }

    private static IEnumerable<Func<IEnumerable<Drawing>>> Families =>
        from type in typeof(Gallery).Assembly.GetTypes()
        let all = type.GetProperty("All", BindingFlags.Public | BindingFlags.Static | BindingFlags.Instance)
        where all?.PropertyType.IsAssignableTo(typeof(IEnumerable<Drawing>)) == true
        where all.GetMethod!.IsStatic || !type.IsAbstract && type.GetConstructor(Type.EmptyTypes) is not null
        select (Func<IEnumerable<Drawing>>)(() => (IEnumerable<Drawing>)all.GetValue(all.GetMethod!.IsStatic ? null : Activator.CreateInstance(type))!);
}
