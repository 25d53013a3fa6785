using ContentBuild;
using ContentBuild.Skeletons;

// Every kind of content has a maker; add yours here.
IContentMaker[] makers = [new SkeletonMaker()];

string root = AppContext.BaseDirectory;
while (!File.Exists(Path.Combine(root, "Crownlings.slnx"))) root = Path.GetDirectoryName(root) ?? throw new DirectoryNotFoundException("Run this inside the project");
ContentTree tree = new(Path.Combine(root, "content"));

switch (args.FirstOrDefault() ?? "build")
{
    case "build":
        Parallel.ForEach(makers.SelectMany(maker => maker.Plan(tree)), step =>
        {
            string path = Path.Combine(tree.Built, step.Output);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, step.Make());
        });
        return 0;
    default:
        Console.Error.WriteLine("build | check | sheet FOLDER|KIND|CLIP | watch");
        return 2;
}
