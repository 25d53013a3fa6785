using System.Diagnostics;
using ContentBuild;
using ContentBuild.Pictures;
using ContentBuild.Scenes;
using ContentBuild.Skeletons;
using Engine;

// Every kind of content has a maker; add yours here.
IContentMaker[] makers = [new CopyMaker(), new PageMaker(), new SkeletonMaker()];

Stopwatch watch = Stopwatch.StartNew();
string project = AppContext.BaseDirectory;
while (!File.Exists(Path.Combine(project, "Crownlings.slnx"))) project = Path.GetDirectoryName(project) ?? throw new DirectoryNotFoundException("Run this inside the project");
string content = Path.Combine(project, "content");
Run.Begin(new RunOptions { IsStepped = true });

switch (args.FirstOrDefault() ?? "build")
{
    case "build": return Build();
    case "sheet":
        foreach (string sheet in ContactSheet.Write(new ContentTree(content, Gallery.Drawn), args.ElementAtOrDefault(1) ?? "", args.ElementAtOrDefault(2) ?? "sheet.png")) Console.WriteLine(sheet);
        return 0;
    default:
        Console.Error.WriteLine("build | check | sheet FOLDER|KIND|CLIP | watch");
        return 2;
}

int Build()
{
    BuildMemory memory = new(Path.Combine(content, "built"));
    string fingerprint = Fingerprint.Of(content);
    if (memory.Fingerprint == fingerprint) return 0;

    ContentTree tree = new(content, Gallery.Drawn);
    Builder builder = new(tree, memory, maker => Fingerprint.OfMaker(content, maker));
    builder.Run(makers);
    builder.Run([new SceneMaker(builder.Built)]);
    ContentError[] errors = [.. builder.Errors];
    foreach (ContentError error in errors) Console.Error.WriteLine($"content/{error.Message}");
    if (errors.Length == 0) builder.Finish(static _ => true);
    memory.Save(builder.Built, errors.Length == 0 ? fingerprint : "");
    Console.WriteLine(errors.Length == 0
        ? $"Content: {builder.Made} of {builder.Built.Count} files made in {watch.Elapsed.TotalSeconds:0.0} s"
        : $"Content: {errors.Length} mistakes");
    return errors.Length == 0 ? 0 : 1;
}
