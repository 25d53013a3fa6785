/*
 * Turns the texts of scenes, templates and data tables into build steps. Plan first gathers the
 * assets of the other makers, the templates and the tables in one Names object, which the writers
 * ask while they build. Each step carries a hash of what its quoted words stand for, so the hash
 * changes when a named type or asset does, even if the text stays the same. Plan is an iterator:
 * the other makers' files are read when its first step is asked for, so that list must be complete
 * by then.
 */
using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Engine;

namespace ContentBuild.Scenes;

/// <summary>Builds scenes, templates and data tables, and checks everything they name. It comes after all other makers, whose assets it looks for.</summary>
internal sealed partial class SceneMaker(IEnumerable<BuiltFile> others) : IContentMaker
{
    private const string SCENE = ".scene", TEMPLATE = SceneText.TEMPLATE_ENDING, DATA = ".data";

    private readonly ConcurrentDictionary<string, string[]> words = [];

    public IEnumerable<BuildStep> Plan(ContentTree tree)
    {
        string[] templates = [.. tree.WithEnding(TEMPLATE)], tables = [.. tree.WithEnding(DATA)];
        HashSet<string> templateNames = [.. templates.Select(AssetReaders.PathOf)];
        Names names = new(tree, others.SelectMany(static one => one.Assets ?? [])
            .Concat(templateNames.Select(static path => (NameOf(typeof(Template)), path)))
            .Concat(tables.Select(file => (DataFile.TypeOf(file, tree.ReadText(file)), AssetReaders.PathOf(file)))));
        // Goes first into the hash of each step, so a change in these engine sources changes the
        // settings of all scenes, templates and tables.
        string format = Fingerprint.OfSources(Path.Combine(tree.Root, "../engine/data"), Path.Combine(tree.Root, "../engine/scenes"));

        foreach (string file in tree.WithEnding(SCENE).Concat(templates))
        {
            // The templates go in as inputs because their text becomes part of what is built here:
            // a changed template must remake the scenes that use it, also through other templates.
            string[] needed = Needed(file);
            yield return new BuildStep(file, needed, () => Checked(SceneWriter.Build(file, tree.ReadText(file), names.ReadTemplate, names)), Settings(needed));
        }
        foreach (string file in tables)
            yield return new BuildStep(file, [file], () => Checked(DataFile.Build(file, tree.ReadText(file), names)), Settings([file])) { AssetType = DataFile.TypeOf(file, tree.ReadText(file)) };

        // A file is made again when something changes that it names: a type as data sees it, or an asset.
        string Settings(string[] files) => BuildMemory.Hash(string.Join('\n', files.SelectMany(WordsOf).Distinct().Order(StringComparer.Ordinal).Select(word => names.Tell(word) + TypeSurface.Of(word)).Prepend(format)));

        // Keeps words as they are written, with escapes not decoded, and keys as well as values. A
        // word that names neither a type nor an asset adds nothing but an empty line to the hash.
        string[] WordsOf(string file) => words.GetOrAdd(file, one => [.. Quoted().Matches(tree.ReadText(one)).Select(static match => match.Groups[1].Value).Where(static word => word.Length > 0).Distinct()]);

        string[] Needed(string file)
        {
            List<string> all = [file];
            // The list grows while it is walked, which a foreach would not allow. If a scene names
            // template A and A names B, the result is the scene, A, B; the Contains test ends
            // circles.
            for (int i = 0; i < all.Count; i++)
            {
                foreach (string word in WordsOf(all[i]))
                    if (templateNames.Contains(word) && !all.Contains(word + TEMPLATE)) all.Add(word + TEMPLATE);
            }
            return [.. all];
        }
    }

    /// <summary>
    /// Throws all errors of a file together, so that one build shows them all.
    /// </summary>
    private static byte[] Checked((byte[] Built, IReadOnlyList<ContentError> Errors) result) =>
        result.Errors.Count == 0 ? result.Built : throw new AggregateException(result.Errors);

    /// <summary>
    /// This form, without a version, is one that Type.GetType can read back, which Names.Of relies
    /// on.
    /// </summary>
    private static string NameOf(Type type) => $"{type.FullName}, {type.Assembly.GetName().Name}";

    [GeneratedRegex("\"((?:[^\"\\\\]|\\\\.)*)\"")] // empty texts, too: or else what stands between two texts would count as one
    private static partial Regex Quoted();

    private sealed class Names(ContentTree tree, IEnumerable<(string Type, string Path)> assets) : IAssetNames
    {
        /// <summary>
        /// A copy, so that Of does not run the lazy sequence again and read the tables once more.
        /// </summary>
        private readonly (string Type, string Path)[] assets = [.. assets];
        private readonly ILookup<string, string> types = assets.ToLookup(static one => one.Path, static one => one.Type);
        private readonly ConcurrentDictionary<Type, IReadOnlySet<string>> byType = [];
        private readonly ConcurrentDictionary<string, IReadOnlyList<Type>> roots = [];

        /// <summary>
        /// Takes in assets of derived types, too. A type name that cannot be loaded gives null and
        /// its assets are left out.
        /// </summary>
        public IReadOnlySet<string> Of(Type type) => byType.GetOrAdd(type, wanted => assets.GroupBy(static one => one.Type)
            .Where(group => Type.GetType(group.Key)?.IsAssignableTo(wanted) == true).SelectMany(static group => group.Select(static one => one.Path)).ToHashSet());

        /// <summary>
        /// Looks at the first object of the template only, its transform type before the other
        /// components; a template without objects has none.
        /// </summary>
        public IReadOnlyList<Type> ComponentsOf(string template) => roots.GetOrAdd(template, path =>
        {
            ObjectText? root = new SceneText(ReadTemplate).Read(DataText.Parse(path + TEMPLATE, ReadTemplate(path)!), path).FirstOrDefault();
            return root is null ? [] : [root.Transform.Type, .. root.Components.Select(static component => component.Type)];
        });

        public string? ReadTemplate(string path) => tree.Has(path + TEMPLATE) ? tree.ReadText(path + TEMPLATE) : null;

        /// <summary>What kinds of asset have this name.</summary>
        public string Tell(string path) => types.Contains(path) ? $"{path} {string.Join(' ', types[path].Order(StringComparer.Ordinal))}" : "";
    }
}
