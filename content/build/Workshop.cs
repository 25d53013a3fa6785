using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using ContentBuild.Checks;
using ContentBuild.Scenes;
using ContentBuild.Stills;
using Engine;

namespace ContentBuild;

/// <summary>The tool's commands, over the sources in one folder.</summary>
internal sealed class Workshop(string content, Func<IReadOnlyDictionary<string, WrittenText>> draw, IReadOnlyList<IContentMaker> makers, IReadOnlyList<IContentCheck> checks, IReadOnlyList<IObjectCheck> objectChecks, Crew? crew = null)
{
    private const int SETTLING = 50; // milliseconds

    private string Built => Path.Combine(content, "built");

    /// <summary>Makes what changed since last time. Answers with the mistakes; without any, the game can load everything.</summary>
    public IReadOnlyList<string> Build()
    {
        Stopwatch watch = Stopwatch.StartNew();
        BuildMemory memory = new(Built);
        string fingerprint = Fingerprint.Of(content);
        if (memory.Fingerprint == fingerprint) return [];

        Run.Begin(new RunOptions { IsStepped = true, ContentFolder = Built });
        ContentTree tree = new(content, draw());
        Builder builder = new(tree, memory, maker => Fingerprint.OfMaker(content, maker));
        builder.Run(makers, crew);
        if (!builder.Errors.Any()) builder.Run([new StillMaker([.. builder.Built])]);
        if (!builder.Errors.Any()) builder.Run([new SceneMaker(builder.Built)]); // what is missing would only be named again
        BundleMaker bundles = new([.. builder.Built]);
        if (!builder.Errors.Any()) builder.Run([bundles]);
        List<string> mistakes = [.. builder.Errors.Select(error => $"content/{(error.File is { } file ? tree.SourceOf(file) + error.Message[file.Length..] : error.Message)}")];
        if (mistakes.Count == 0)
        {
            builder.Finish(output => !bundles.Holds(output));
            BuildMemory.WriteWhole(Path.Combine(Built, SceneSchema.FILE), Encoding.UTF8.GetBytes(SceneSchema.Write()));
            Assets.Renew();
            mistakes.AddRange(Look(tree, builder.Built, memory, isThorough: false));
        }
        memory.Save(builder.Built, mistakes.Count == 0 ? fingerprint : "");
        Console.WriteLine($"Content: {builder.Made} of {builder.Built.Count} files made in {watch.Elapsed.TotalSeconds:0.0} s{(mistakes.Count > 0 ? $", {mistakes.Count} mistakes" : "")}");
        return mistakes;
    }

    /// <summary>Makes what another process of this program asks for.</summary>
    public void Help()
    {
        Run.Begin(new RunOptions { IsStepped = true, ContentFolder = Built });
        Crew.Help(new ContentTree(content, draw()), makers);
    }

    /// <summary>Builds, then tells what is missing and what nobody uses.</summary>
    public IReadOnlyList<string> Check()
    {
        IReadOnlyList<string> mistakes = Build();
        if (mistakes.Count > 0) return mistakes;
        Run.Begin(new RunOptions { IsStepped = true, ContentFolder = Built });
        ContentTree tree = new(content, draw());
        BuildMemory memory = new(Built);
        mistakes = Look(tree, memory.All, memory, isThorough: true);
        Console.WriteLine($"The game names {string.Join(", ", checks.SelectMany(static check => check.Scope))}: {mistakes.Count} missing or wrong");
        foreach (IGrouping<string, string> folder in Unused.Find(tree, memory.All).GroupBy(static file => string.Join('/', file.Split('/').SkipLast(1).Take(2))))
            Console.WriteLine($"Nobody uses {folder.Key}/: {string.Join(", ", folder.Select(Path.GetFileName))}");
        return mistakes;
    }

    /// <summary>
    /// Builds whenever a source is saved. A running game takes the new content in by itself. What drawing programs draw is known only to
    /// a new build of this program, so a process of its own does the work for them.
    /// </summary>
    /// <param name="buildAnew">Builds this program again and has it build the content.</param>
    public void Watch(Action buildAnew)
    {
        using FileSystemWatcher watcher = new(content) { IncludeSubdirectories = true, EnableRaisingEvents = true };
        string last = "", programs = Programs();
        while (true)
        {
            try
            {
                string now = Fingerprint.Of(content);
                if (now == last)
                {
                    watcher.WaitForChanged(WatcherChangeTypes.All);
                    Thread.Sleep(SETTLING);
                    continue;
                }
                last = now;
                if (programs != (programs = Programs())) buildAnew();
                else
                    foreach (string mistake in Build()) Console.Error.WriteLine(mistake);
            }
            catch (FileNotFoundException) { Thread.Sleep(SETTLING); } // an editor saves through files that are gone again
        }

        string Programs() => BuildMemory.Hash(string.Concat(ContentTree.FilesBelow(content).Where(static file => file.EndsWith(".cs", StringComparison.Ordinal)).Order(StringComparer.Ordinal)
            .Select(file => File.ReadAllText(Path.Combine(content, file)))));
    }

    private IReadOnlyList<string> Look(ContentTree tree, IReadOnlyList<BuiltFile> built, BuildMemory memory, bool isThorough)
    {
        foreach (string bundle in tree.WithEnding(Bundle.ENDING)) Bundle.Load(Bundle.PathOf(Path.GetFileNameWithoutExtension(bundle)));
        return [.. LookAtObjects(tree, built, memory).Concat(checks.Where(check => isThorough || !check.IsThorough).SelectMany(check => check.Find(tree))).Select(static gap => $"{gap.File}({gap.Line}): {gap.Sentence}")];
    }

    /// <summary>Makes the objects of scenes and templates as the game does, where they or something that they name changed.</summary>
    private IEnumerable<Gap> LookAtObjects(ContentTree tree, IReadOnlyList<BuiltFile> built, BuildMemory memory)
    {
        string version = Fingerprint.OfChecks(content);
        ILookup<string, string> keys = built.SelectMany(static one => one.Assets!.Select(asset => (asset.Path, one.Key))).ToLookup(static one => one.Path, static one => one.Key);
        return tree.Objects.AsParallel().AsOrdered().Select(file => (File: file, Bytes: File.ReadAllBytes(Path.Combine(Built, file)))).Select(static one => (one.File, one.Bytes, Data: new BuiltData(one.Bytes)))
            .Where(one => Array.Exists(one.Data.Types, type => objectChecks.Any(check => check.Concerns(type.Type)))).AsSequential()
            .SelectMany(one => memory.Look($"{version}{Convert.ToHexString(SHA256.HashData(one.Bytes))}{string.Concat(one.Data.References.SelectMany(reference => keys[reference.Path]))}", () =>
            {
                SceneObject[] objects = [.. new SceneData(one.Bytes).Make().SelectMany(static root => root.GetComponentsInChildren<Transform>(withInactive: true)).Select(static part => part.Object)];
                return objectChecks.SelectMany(check => check.Find(one.File, tree.ReadText(one.File), objects));
            }));
    }
}
