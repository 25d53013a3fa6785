using System.Text.RegularExpressions;

namespace ContentBuild.Pictures;

/// <summary>Tells which code a drawing program draws with: its own file and, from there on, every file with a type that is named. So a changed drawing leaves the others as they are.</summary>
internal sealed partial class DrawingCode
{
    private readonly string[] hashes;
    private readonly int[][] named;
    private readonly ILookup<string, int> declared;
    private readonly string shared;

    public DrawingCode(string content)
    {
        string[] files = [.. Directory.EnumerateDirectories(content).Where(static folder => Path.GetFileName(folder) is not ("build" or "built"))
            .SelectMany(static folder => Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories)).Order(StringComparer.Ordinal)], texts = [.. files.Select(File.ReadAllText)];
        hashes = [.. files.AsParallel().AsOrdered().Select(Fingerprint.OfSource)];
        declared = texts.Index().SelectMany(static file => Declaration().Matches(file.Item).Select(type => (Name: type.Groups[1].Value, file.Index))).ToLookup(static one => one.Name, static one => one.Index);
        named = [.. texts.AsParallel().AsOrdered().Select(text => Word().Matches(text).Select(static word => word.Value).Distinct().SelectMany(word => declared[word]).Distinct().ToArray())];
        // what adds to the types of others is used without being named
        shared = string.Concat(hashes.Where((_, file) => Extension().IsMatch(texts[file])));
    }

    /// <summary>Changes with everything on which the type's drawings depend.</summary>
    public string VersionOf(Type type)
    {
        HashSet<int> files = [];
        Reach(declared[type.Name]);
        return BuildMemory.Hash(shared + type.FullName + string.Concat(files.Order().Select(file => hashes[file])));

        void Reach(IEnumerable<int> more)
        {
            foreach (int file in more.Where(files.Add)) Reach(named[file]);
        }
    }

    [GeneratedRegex(@"\b(?:class|struct|record|interface|enum|delegate [\w<>(), ]+?) (?:struct |class )?(\w+)")] private static partial Regex Declaration();
    [GeneratedRegex(@"\b[A-Z]\w*")] private static partial Regex Word();
    [GeneratedRegex(@"\bextension\(|\b(?:public|internal) .*\(this ")] private static partial Regex Extension();
}
