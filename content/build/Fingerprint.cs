using System.Globalization;
using System.Text;
using Engine;

namespace ContentBuild;

/// <summary>Short texts that change when something the build depends on does.</summary>
internal static class Fingerprint
{
    /// <summary>Of all sources, by size and time, and of the programs: the same as last time means there is nothing to do.</summary>
    public static string Of(string content)
    {
        StringBuilder all = new();
        foreach (string file in ContentTree.FilesBelow(content).Order(StringComparer.Ordinal))
        {
            FileInfo info = new(Path.Combine(content, file));
            if (info.Exists) all.Append(CultureInfo.InvariantCulture, $"{file} {info.Length} {info.LastWriteTimeUtc.Ticks}\n");
        }
        return BuildMemory.Hash(all.Append(OfPrograms()).ToString());
    }

    /// <summary>Of the game and of this tool.</summary>
    public static string OfPrograms() => string.Concat(TypeNames.Assemblies.Select(static part => part.ManifestModule.ModuleVersionId));

    /// <summary>Of a maker's own code: the folder of the tool that is called like its namespace, without its checks.</summary>
    public static string OfMaker(string content, IContentMaker maker)
    {
        string folder = Path.Combine(content, "build", maker.GetType().Namespace!.Split('.')[^1].ToLowerInvariant());
        return OfSources(folder);
    }

    /// <summary>Of the code in some folders, without checks.</summary>
    public static string OfSources(params string[] folders) => BuildMemory.Hash(string.Concat(folders.Where(Directory.Exists).SelectMany(static folder => Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories))
        .Where(static file => !file.Contains("Check", StringComparison.OrdinalIgnoreCase)).Order(StringComparer.Ordinal).Select(File.ReadAllText)));
}
