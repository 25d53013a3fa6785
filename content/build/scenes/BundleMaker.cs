using Engine;

namespace ContentBuild.Scenes;

/// <summary>
/// Lists the assets of bundles. <c>NAME.bundle</c> lists what goes in, as paths or beginnings of paths:
/// <c>["runner/", "rooms/MainRoom.scene"]</c>. The game finds these things only while the bundle is loaded.
/// </summary>
internal sealed class BundleMaker(IReadOnlyList<BuiltFile> files) : IContentMaker
{
    private readonly Dictionary<string, string> bundleOf = [];

    /// <summary>Whether a built file is part of a bundle.</summary>
    public bool Holds(string output) => bundleOf.ContainsKey(output);

    public IEnumerable<BuildStep> Plan(ContentTree tree)
    {
        foreach (string file in tree.WithEnding(Bundle.ENDING))
        {
            List<BuiltFile> inside = [];
            foreach (DataText entry in DataText.Parse(file, tree.ReadText(file)).Items)
            {
                string start = entry.AsText();
                BuiltFile[] found = [.. files.Where(one => one.Output.StartsWith(start, StringComparison.Ordinal) && !inside.Contains(one))];
                if (found.Length == 0) throw entry.Error($"nothing is built at '{start}'.{Nearest.Hint(start, files.Select(static one => one.Output))}");
                foreach (BuiltFile one in found)
                    if (!bundleOf.TryAdd(one.Output, file)) throw entry.Error($"'{one.Output}' is already in {bundleOf[one.Output]}");
                inside.AddRange(found);
            }
            string index = Builder.Index(inside);
            yield return new BuildStep($"{Bundle.FOLDER}/{Path.GetFileName(file)}", [file], () => Bundle.Write(index), index);
        }
    }
}
