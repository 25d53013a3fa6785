using System.Text.Json;
using ContentBuild.Skeletons;
using Engine;

namespace ContentBuild.Pictures;

/// <summary>Says which drawings lie together on a page, because they are seen together.</summary>
public sealed record PageSource
{
    /// <summary>A world unit in the measures of the drawings, which are made for a view of 1280x720.</summary>
    public const float DRAWN_UNIT = 80;

    private static readonly JsonSerializerOptions form = new()
    {
        PropertyNameCaseInsensitive = true, ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true,
        UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
    };

    /// <summary>Folders and single drawings. A folder brings its drawings and those below it, but no moving things and nothing that has a page of its own.</summary>
    public required string[] Pictures { get; init; }
    /// <summary>Named groups that become sprites of their own, by drawing. The drawing then comes without them.</summary>
    public Dictionary<string, string[]> Apart { get; init; } = [];
    /// <summary>Pixels for one measure of the drawings; 1.5 fills a window of 1920x1080.</summary>
    public float Scale { get; init; } = 1.5f;
    /// <summary>Each drawing gets a page of its own, at its own path: for large pictures that come and go by themselves.</summary>
    public bool OneEach { get; init; }
    /// <summary>Empty edges stay on the page. Pictures of the interface need them to lie exactly over each other.</summary>
    public bool KeepsEdges { get; init; }
    /// <summary>What does not hang together becomes sprites of its own: "bowl/cherries" is "bowl/cherries.1" and "bowl/cherries.2" then.</summary>
    public bool Islands { get; init; }

    public static PageSource Read(ContentTree tree, string file)
    {
        try { return JsonSerializer.Deserialize<PageSource>(tree.ReadText(file), form)!; }
        catch (JsonException mistake) { throw Json.Mistake(file, mistake); }
    }

    /// <summary>The drawings of this page, without their ending.</summary>
    public IEnumerable<string> Find(ContentTree tree, string file)
    {
        HashSet<string> known = [.. tree.WithEnding(".svg").Select(static path => path[..^4])];
        foreach (string wanted in Pictures)
        {
            string[] found = known.Contains(wanted) ? [wanted]
                : [.. tree.Below(wanted).Where(static path => path.EndsWith(".svg", StringComparison.Ordinal)).Select(static path => path[..^4])
                    .Where(path => ContentTree.FolderOf(path) is var folder && (folder == wanted || !(MovesIn(tree, folder) || HasPage(tree, folder, wanted))))];
            if (found.Length == 0) throw tree.Mistake(file, wanted, $"there is no drawing and no folder '{wanted}'.{Nearest.Hint(wanted, known.Concat(known.Select(ContentTree.FolderOf)))}");
            foreach (string path in found) yield return path;
        }
        foreach (string path in Apart.Keys.Where(path => !known.Contains(path))) throw tree.Mistake(file, path, $"there is no drawing '{path}'.{Nearest.Hint(path, known)}");
    }

    private static bool HasPage(ContentTree tree, string folder, string above) => folder.Length > above.Length
        && (tree.Below(folder).Any(path => path.EndsWith(".page", StringComparison.Ordinal) && path.LastIndexOf('/') == folder.Length) || HasPage(tree, folder[..folder.LastIndexOf('/')], above));

    /// <summary>A folder with clips is a moving thing: its drawings are its looks.</summary>
    private static bool MovesIn(ContentTree tree, string folder) => tree.Below(folder)
        .Any(path => path.EndsWith(".json", StringComparison.Ordinal) && path.LastIndexOf('/') == folder.Length && tree.ReadText(path).Contains("\"track\"", StringComparison.Ordinal));
}
