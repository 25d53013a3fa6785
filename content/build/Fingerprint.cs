using System.Globalization;
using System.Reflection;
using System.Reflection.Metadata;
using System.Text;
using Engine;

namespace ContentBuild;

/// <summary>Short texts that change when something the build depends on does.</summary>
internal static class Fingerprint
{
    private static readonly Lazy<Dictionary<string, string>> compiled = new(ReadCompiled);

    /// <summary>Of all sources, by size and time, and of the programs: the same as last time means there is nothing to do.</summary>
    public static string Of(string content)
    {
        StringBuilder all = new();
        foreach (string file in ContentTree.FilesBelow(content).Order(StringComparer.Ordinal))
        {
            FileInfo info = new(Path.Combine(content, file));
            if (info.Exists) all.Append(CultureInfo.InvariantCulture, $"{file} {info.Length} {info.LastWriteTimeUtc.Ticks}\n");
        }
        return BuildMemory.Hash(all.Append(Of(TypeNames.Assemblies)).ToString());
    }

    /// <summary>Of the game's programs and the checks: what they found right stays right.</summary>
    public static string OfChecks(string content) => Of(TypeNames.Assemblies.Where(static part => part != typeof(Fingerprint).Assembly)) + Of(CodeIn(Path.Combine(content, "build/checks")));

    /// <summary>Of a part of this program or the engine as it was when they were compiled: what has been saved since does nothing yet.</summary>
    public static string OfSource(string file) => compiled.Value.GetValueOrDefault(NameOf(file)) ?? BuildMemory.Hash(File.ReadAllText(file));

    /// <summary>Of a maker's own code: the folder of the tool that is called like its namespace, without its checks.</summary>
    public static string OfMaker(string content, IContentMaker maker)
    {
        string folder = Path.Combine(content, "build", maker.GetType().Namespace!.Split('.')[^1].ToLowerInvariant());
        return Directory.Exists(folder) ? OfSources(folder) : Of(TypeNames.Assemblies); // without the tool beside it, as in tests: anew with each compilation
    }

    /// <summary>Of the code in some folders, without checks. What lies above them does not count: a clone may be in a folder called 'checkout'.</summary>
    public static string OfSources(params string[] folders) => Of(folders.SelectMany(static folder => CodeIn(folder).Where(file => !Path.GetRelativePath(folder, file).Contains("Check", StringComparison.OrdinalIgnoreCase))));

    private static IEnumerable<string> CodeIn(string folder) => Directory.Exists(folder) ? Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories) : [];
    private static string Of(IEnumerable<string> files) => BuildMemory.Hash(string.Concat(files.Order(StringComparer.Ordinal).Select(OfSource)));
    private static string Of(IEnumerable<Assembly> programs) => string.Concat(programs.Select(static part => part.ManifestModule.ModuleVersionId));

    private static Dictionary<string, string> ReadCompiled() =>
        ((Assembly[])[typeof(Fingerprint).Assembly, typeof(Run).Assembly]).SelectMany(ReadCompiled).DistinctBy(static source => source.Key).ToDictionary();

    private static IEnumerable<KeyValuePair<string, string>> ReadCompiled(Assembly program)
    {
        string file = Path.ChangeExtension(program.Location, ".pdb");
        if (!File.Exists(file)) return [];
        using MetadataReaderProvider symbols = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(file));
        MetadataReader from = symbols.GetMetadataReader();
        return [.. from.Documents.Select(from.GetDocument).Select(source => KeyValuePair.Create(NameOf(from.GetString(source.Name)), Convert.ToHexString(from.GetBlobBytes(source.Hash))))];
    }

    /// <summary>The same in every clone, one of which may have compiled this program.</summary>
    private static string NameOf(string file) => file[Math.Max(0, Math.Max(file.LastIndexOf("content", StringComparison.Ordinal), file.LastIndexOf("engine", StringComparison.Ordinal)))..].Replace('\\', '/');
}
