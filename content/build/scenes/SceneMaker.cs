using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Engine;

namespace ContentBuild.Scenes;

/// <summary>Builds scenes, templates and data tables, and checks everything they name. It comes after all other makers, whose assets it looks for.</summary>
internal sealed partial class SceneMaker(IEnumerable<BuiltFile> others) : IContentMaker
{
    private const string SCENE = ".scene", TEMPLATE = SceneText.TEMPLATE_ENDING, DATA = ".data";

    /// <summary>Components and records may have changed with the program.</summary>
    private static readonly string programs = string.Join(' ', TypeNames.Assemblies.Select(static part => part.ManifestModule.ModuleVersionId));

    private readonly ConcurrentDictionary<string, string[]> mentioned = [];

    public IEnumerable<BuildStep> Plan(ContentTree tree)
    {
        string[] templates = [.. tree.WithEnding(TEMPLATE)], tables = [.. tree.WithEnding(DATA)];
        HashSet<string> templateNames = [.. templates.Select(AssetReaders.PathOf)];
        Names names = new(tree, others.SelectMany(static one => one.Assets ?? [])
            .Concat(templateNames.Select(static path => (NameOf(typeof(Template)), path)))
            .Concat(tables.Select(file => (DataFile.TypeOf(file, tree.ReadText(file)), AssetReaders.PathOf(file)))));
        string settings = $"{programs} {BuildMemory.Hash(names.ToString())}";

        foreach (string file in tree.WithEnding(SCENE).Concat(templates))
            yield return new BuildStep(file, Needed(file), () => Checked(SceneWriter.Build(file, tree.ReadText(file), names.ReadTemplate, names)), settings);
        foreach (string file in tables)
            yield return new BuildStep(file, [file], () => Checked(DataFile.Build(file, tree.ReadText(file), names)), settings) { AssetType = DataFile.TypeOf(file, tree.ReadText(file)) };

        string[] Needed(string file)
        {
            List<string> all = [file];
            for (int i = 0; i < all.Count; i++)
            {
                foreach (string other in mentioned.GetOrAdd(all[i], one => [.. Quoted().Matches(tree.ReadText(one)).Select(static match => match.Groups[1].Value)
                    .Where(templateNames.Contains).Distinct().Select(static path => path + TEMPLATE)]))
                    if (!all.Contains(other)) all.Add(other);
            }
            return [.. all];
        }
    }

    private static byte[] Checked((byte[] Built, IReadOnlyList<ContentError> Errors) result) =>
        result.Errors.Count == 0 ? result.Built : throw new AggregateException(result.Errors);

    private static string NameOf(Type type) => $"{type.FullName}, {type.Assembly.GetName().Name}";

    [GeneratedRegex("\"([^\"\\\\]+)\"")]
    private static partial Regex Quoted();

    private sealed class Names(ContentTree tree, IEnumerable<(string Type, string Path)> assets) : IAssetNames
    {
        private readonly (string Type, string Path)[] assets = [.. assets];
        private readonly ConcurrentDictionary<Type, IReadOnlySet<string>> byType = [];
        private readonly ConcurrentDictionary<string, IReadOnlyList<Type>> roots = [];

        public IReadOnlySet<string> Of(Type type) => byType.GetOrAdd(type, wanted => assets.GroupBy(static one => one.Type)
            .Where(group => Type.GetType(group.Key)?.IsAssignableTo(wanted) == true).SelectMany(static group => group.Select(static one => one.Path)).ToHashSet());

        public IReadOnlyList<Type> ComponentsOf(string template) => roots.GetOrAdd(template, path =>
        {
            ObjectText? root = new SceneText(ReadTemplate).Read(DataText.Parse(path + TEMPLATE, ReadTemplate(path)!), path).FirstOrDefault();
            return root is null ? [] : [root.Transform.Type, .. root.Components.Select(static component => component.Type)];
        });

        public string? ReadTemplate(string path) => tree.Has(path + TEMPLATE) ? tree.ReadText(path + TEMPLATE) : null;
        public override string ToString() => string.Join('\n', assets.Order());
    }
}
