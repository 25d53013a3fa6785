using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text;
using ContentBuild.Scenes;
using Engine;

namespace ContentBuild;

/// <summary>Turns all sources into what the game loads. It makes only what changed, on all cores, and names every mistake it finds.</summary>
internal sealed class Builder(ContentTree tree, BuildMemory memory, Func<IContentMaker, string> versionOf)
{
    private readonly List<BuiltFile> built = [];
    private readonly ConcurrentBag<ContentError> errors = [];
    private int made;

    /// <summary>Every built file, in a stable order.</summary>
    public IReadOnlyList<BuiltFile> Built => built;
    public IEnumerable<ContentError> Errors => errors.DistinctBy(static error => error.Message).OrderBy(static error => error.File, StringComparer.Ordinal).ThenBy(static error => error.Line);
    /// <summary>How many files this build had to make.</summary>
    public int Made => made;

    /// <summary>Runs makers that need nothing of each other.</summary>
    /// <param name="crew">Helps where there is much to do.</param>
    public void Run(IEnumerable<IContentMaker> makers, Crew? crew = null)
    {
        (BuildStep Step, string Version)[] steps = [.. makers.AsParallel().AsOrdered().SelectMany(maker =>
        {
            string version = versionOf(maker);
            return Plan(maker).Select(step => (step, version));
        })];
        HashSet<string> outputs = [.. built.Select(static one => one.Output)];
        foreach ((BuildStep step, _) in steps)
            if (!outputs.Add(step.Output)) errors.Add(new ContentError(step.Inputs.FirstOrDefault() ?? step.Output, 1, $"something else is built to '{step.Output}' too: rename one of them"));
        BuiltFile[] files = [.. steps.AsParallel().AsOrdered().Select(one => new BuiltFile(one.Step.Output, KeyOf(one.Step, one.Version), null))];
        memory.Forget(files);
        BuiltFile?[] results = new BuiltFile?[steps.Length];
        Parallel.For(0, steps.Length, i => results[i] = Keep(files[i]));
        MakeMissing([.. steps.Select(static one => one.Step)], files, results, crew);
        Parallel.For(0, steps.Length, i => results[i] = results[i] is { } one ? Look(one, steps[i].Step) : null); // some lean on others of this round
        built.AddRange(results.OfType<BuiltFile>().OrderBy(static one => one.Output, StringComparer.Ordinal));
    }

    /// <summary>Removes what no source makes any more and writes the game's list of assets.</summary>
    /// <param name="isListed">Whether the game may load a file by itself; the others come with a bundle.</param>
    public void Finish(Func<string, bool> isListed)
    {
        SharedStore.TidyUp();
        HashSet<string> current = [.. built.Select(static one => one.Output), Assets.INDEX, BuildMemory.FILE, SceneSchema.FILE, Pictures.Gallery.FILE];
        foreach (string file in Directory.EnumerateFiles(tree.Built, "*", SearchOption.AllDirectories))
            if (!current.Contains(Path.GetRelativePath(tree.Built, file).Replace('\\', '/'))) File.Delete(file);
        BuildMemory.WriteWhole(Path.Combine(tree.Built, Assets.INDEX), Encoding.UTF8.GetBytes(Index(built.Where(one => isListed(one.Output)))));
    }

    /// <summary>The assets of some files as the game reads them: a line each, in the order of their paths.</summary>
    public static string Index(IEnumerable<BuiltFile> files) => string.Concat(files
        .SelectMany(static one => one.Assets!.Select(asset => (asset.Path, Line: $"{asset.Type}\t{asset.Path}\t{one.Output}\n")))
        .OrderBy(static entry => entry.Path, StringComparer.Ordinal).Select(static entry => entry.Line));

    private IEnumerable<BuildStep> Plan(IContentMaker maker)
    {
        try { return [.. maker.Plan(tree)]; }
        catch (ContentError error)
        {
            errors.Add(error);
            return [];
        }
    }

    private string KeyOf(BuildStep step, string version) =>
        BuildMemory.Hash(string.Join('\n', step.Inputs.Select(input => $"{input} {memory.HashOf(tree, input)}").Prepend(step.Settings).Prepend(version)));

    /// <summary>The file as an earlier build or another clone made it, if one did.</summary>
    private BuiltFile? Keep(BuiltFile file)
    {
        string path = Path.Combine(tree.Built, file.Output);
        if (memory.Find(file.Output, file.Key) is { } kept && File.Exists(path)) return kept;
        return SharedStore.TryGet(file.Output, file.Key, path) ? file : null;
    }

    private void MakeMissing(BuildStep[] steps, BuiltFile[] files, BuiltFile?[] results, Crew? crew)
    {
        // A skeleton and its pictures come from the same work: what differs only in its ending is one piece.
        int[][] pieces = [.. Enumerable.Range(0, steps.Length).Where(i => results[i] is null).GroupBy(i => Path.ChangeExtension(steps[i].Output, null)).Select(static piece => piece.ToArray())];
        using Progress progress = new("Making pictures, sounds and music", pieces.Length);
        bool[] isMade = pieces.Length >= Crew.LEAST && crew is not null ? crew.Make([.. pieces.Select(piece => piece.Select(i => files[i]).ToArray())], progress) : new bool[pieces.Length];
        Parallel.ForEach(Partitioner.Create(pieces.Index(), EnumerablePartitionerOptions.NoBuffering), piece =>
        {
            foreach (int i in piece.Item)
                if (isMade[piece.Index] || TryMake(steps[i], files[i].Key))
                {
                    results[i] = files[i];
                    Interlocked.Increment(ref made);
                }
            if (!isMade[piece.Index]) progress.Add();
        });
    }

    private bool TryMake(BuildStep step, string key)
    {
        try
        {
            Make(tree, step, key);
            return true;
        }
        catch (ContentError error) { errors.Add(error); }
        catch (AggregateException several) when (several.InnerExceptions.All(static one => one is ContentError))
        {
            foreach (ContentError error in several.InnerExceptions.Cast<ContentError>()) errors.Add(error);
        }
        catch (Exception failure) when (failure is not UnreachableException) { errors.Add(Failure(step, failure)); }
        return false;
    }

    /// <summary>Makes one file, for this clone and for others.</summary>
    public static void Make(ContentTree tree, BuildStep step, string key)
    {
        byte[] bytes = step.Make();
        BuildMemory.WriteWhole(Path.Combine(tree.Built, step.Output), bytes);
        SharedStore.Keep(step.Output, key, bytes);
    }

    /// <summary>Reads a new file as the game will: what does not load there fails here.</summary>
    private BuiltFile? Look(BuiltFile file, BuildStep step)
    {
        if (file.Assets is not null) return file;
        if (step.AssetType is { } type) return file with { Assets = [(type, AssetReaders.PathOf(file.Output))] };
        if (!AssetReaders.CanRead(file.Output)) return file with { Assets = [] };
        try
        {
            Asset whole = AssetReaders.Read(file.Output, () => File.ReadAllBytes(Path.Combine(tree.Built, file.Output)));
            if (whole is AudioClip sound) sound.Check();
            return file with
            {
                Assets = [.. (whole.Parts?.Values ?? Enumerable.Empty<Asset>()).Prepend(whole).Select(static asset => ($"{asset.GetType().FullName}, {asset.GetType().Assembly.GetName().Name}", asset.Path))],
            };
        }
        catch (Exception failure) when (failure is not UnreachableException)
        {
            errors.Add(Failure(step, failure));
            return null;
        }
    }

    private static ContentError Failure(BuildStep step, Exception failure) =>
        new(step.Inputs.FirstOrDefault() ?? step.Output, 1, $"'{step.Output}' cannot be made of this: {failure.GetType().Name}: {failure.Message}");
}
