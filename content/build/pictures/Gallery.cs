using System.IO.Compression;
using System.Reflection;
using System.Text.Json;
using DrawingKit;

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
        if (SharedStore.TryGet(FILE, key, file)) return Unpack(file);
        Dictionary<string, string> drawn = Families.AsParallel().SelectMany(static family => family()).ToDictionary(static drawing => drawing.Name + ".svg", static drawing => drawing.Svg);
        SharedStore.Keep(FILE, key, Pack(drawn));
        return drawn;
    }

    // SVG texts repeat themselves: packed, they take a tenth.
    private static byte[] Pack(Dictionary<string, string> drawn)
    {
        using MemoryStream packed = new();
        using (BrotliStream to = new(packed, CompressionLevel.Fastest)) JsonSerializer.Serialize(to, drawn);
        return packed.ToArray();
    }

    private static Dictionary<string, string> Unpack(string file)
    {
        using BrotliStream from = new(File.OpenRead(file), CompressionMode.Decompress);
        return JsonSerializer.Deserialize<Dictionary<string, string>>(from)!;
    }

    private static IEnumerable<Func<IEnumerable<Drawing>>> Families =>
        from type in typeof(Gallery).Assembly.GetTypes()
        let all = type.GetProperty("All", BindingFlags.Public | BindingFlags.Static | BindingFlags.Instance)
        where all?.PropertyType.IsAssignableTo(typeof(IEnumerable<Drawing>)) == true
        where all.GetMethod!.IsStatic || !type.IsAbstract && type.GetConstructor(Type.EmptyTypes) is not null
        select (Func<IEnumerable<Drawing>>)(() => (IEnumerable<Drawing>)all.GetValue(all.GetMethod!.IsStatic ? null : Activator.CreateInstance(type))!);
}
