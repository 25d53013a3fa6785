using System.Diagnostics;
using ContentBuild;
using ContentBuild.Checks;
using ContentBuild.Icons;
using ContentBuild.Pictures;
using ContentBuild.Scenes;
using ContentBuild.Skeletons;
using ContentBuild.Sound;
using Engine;

// Every kind of content has a maker; add yours here. What takes long comes first, so that nothing is waited for in the end.
IContentMaker[] makers = [new SkeletonMaker(), new MusicMaker(), new PageMaker(), new CatalogueMaker(), new WardrobeIconMaker(), new LookPictureMaker(), new EffectMaker(), new IconMaker(), new CopyMaker()];

// What the game can name must be there; add what holds for your kind of content.
IContentCheck[] checks = [new SceneCheck(), new EnumerationCheck<BackgroundSprite, Sprite>(RoomBackgroundPart.PathOf), new SkinCheck(), new TagCheck(), new MaterialCheck(), new HouseholdCheck(), new ListCheck(), new HubTextCheck(), new SoundTableCheck(), new SoundQualityCheck()];

// Some sources are written by programs.
Func<string, IEnumerable<KeyValuePair<string, WrittenText>>>[] writers = [Gallery.Drawn, SoundTables.Write, WardrobeTables.Write];

// What holds for the objects of each scene and template.
IObjectCheck[] objectChecks = [new AnimatorCheck(), new FigureCheck()];

string project = AppContext.BaseDirectory;
while (!File.Exists(Path.Combine(project, "Crownlings.slnx"))) project = Path.GetDirectoryName(project) ?? throw new DirectoryNotFoundException("Run this inside the project");
string content = Path.Combine(project, "content");
Workshop workshop = new(content, () => writers.AsParallel().SelectMany(write => write(content)).ToDictionary(), makers, checks, objectChecks, new Crew(static () => Process.Start(new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "ContentBuild.dll"), Crew.HELP])
{
    RedirectStandardInput = true,
    RedirectStandardOutput = true,
    Environment =
    {
        ["DOTNET_PROCESSOR_COUNT"] = "2", // there is one for each core
        ["DOTNET_GCHeapHardLimit"] = "28000000", // hexadecimal: each collects early, or together they would fill the machine's memory
    },
})!));

switch (args.FirstOrDefault() ?? "build")
{
    case "build": return Tell(workshop.Build());
    case "check": return Tell(workshop.Check());
    case Crew.HELP:
        workshop.Help();
        return 0;
    case "watch":
        // Its own files are built anew while it runs, so it runs from a copy.
        string here = AppContext.BaseDirectory, copy = Path.Combine(project, "artifacts", "watch");
        if (!here.StartsWith(copy, StringComparison.Ordinal))
        {
            Directory.CreateDirectory(copy);
            foreach (string file in Directory.EnumerateFiles(here, "*", SearchOption.AllDirectories))
            {
                string to = Path.Combine(copy, Path.GetRelativePath(here, file));
                Directory.CreateDirectory(Path.GetDirectoryName(to)!);
                File.Copy(file, to, overwrite: true);
            }
            return Start(Path.Combine(copy, "ContentBuild.dll"), "watch");
        }
        workshop.Watch(() =>
        {
            string tool = Path.Combine(content, "build");
            if (Start("build", tool, "-c", "Release", "-v", "quiet", "--no-restore") == 0) Start(Path.Combine(tool, "bin/Release/net10.0/ContentBuild.dll"), "build");
        });
        return 0;
    case "sheet":
        string sheet = args.ElementAtOrDefault(2) ?? Path.Combine(Directory.CreateDirectory(Path.Combine(project, "artifacts")).FullName, "sheet.png");
        string[] sheets = [.. ContactSheet.Write(new ContentTree(content, Gallery.Drawn(content)), args.ElementAtOrDefault(1) ?? "", sheet)];
        Console.WriteLine(sheets.Length > 0 ? string.Join('\n', sheets) : $"there is no drawing at '{args[1]}'");
        return sheets.Length > 0 ? 0 : 1;
    default:
        Console.Error.WriteLine("build | check | sheet FOLDER | watch");
        return 2;
}

static int Start(params string[] arguments)
{
    using Process process = Process.Start("dotnet", arguments);
    process.WaitForExit();
    return process.ExitCode;
}

static int Tell(IReadOnlyList<string> mistakes)
{
    foreach (string mistake in mistakes) Console.Error.WriteLine(mistake);
    return mistakes.Count == 0 ? 0 : 1;
}
