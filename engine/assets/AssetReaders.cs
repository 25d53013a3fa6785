using System.Text;

namespace Engine;

/// <summary>Turns the bytes of a built file into an asset. Called on any thread: what needs the graphics card is done at first use.</summary>
public delegate Asset AssetReader(string path, byte[] data);

/// <summary>Knows by its ending how a built file is read.</summary>
internal static class AssetReaders
{
    private sealed class State
    {
        /// <summary>Every kind of asset of the engine has its line; upper layers register theirs.</summary>
        public readonly Dictionary<string, AssetReader> All = new()
        {
            [".scene"] = static (_, data) => new SceneFile(data),
            [".template"] = static (_, data) => new Template(new SceneData(data)),
            [".data"] = static (_, data) => DataFile.Read(data),
            [".txt"] = static (_, data) => new TextAsset(Encoding.UTF8.GetString(data)),
            [SpritePage.ENDING] = SpritePage.Read,
            [SkeletonFile.ENDING] = SkeletonFile.ReadAsset,
            [".ttf"] = static (_, data) => new Font(data),
        };
    }

    private static readonly PerRun<State> state = new();

    /// <summary>The path under which the game asks for the asset in a file: without its ending, other dots belong to the name.</summary>
    public static string PathOf(string file) => file[..^System.IO.Path.GetExtension(file).Length];

    public static bool CanRead(string file) => System.IO.Path.GetExtension(file) is var ending && (IsSound(ending) || state.Value.All.ContainsKey(ending));

    private static bool IsSound(string ending) => ending is AudioClip.EFFECT_ENDING or AudioClip.TUNED_ENDING or AudioClip.MUSIC_ENDING;

    /// <param name="data">Gives the file's bytes. Sounds ask for them later: there are hundreds, and few are heard.</param>
    public static Asset Read(string file, Func<byte[]> data)
    {
        string path = PathOf(file), ending = System.IO.Path.GetExtension(file);
        Asset whole = IsSound(ending) ? AudioClip.Open(path, data, isStreamed: ending == AudioClip.MUSIC_ENDING, isTuned: ending != AudioClip.EFFECT_ENDING)
            : state.Value.All.TryGetValue(ending, out AssetReader? reader) ? reader(path, data())
            : throw new InvalidDataException($"nothing here can read {file}");
        Name(whole, path);
        if (whole is not IAssetGroup group) return whole;
        whole.Parts = [];
        foreach ((string partPath, Asset part) in group.Parts)
        {
            Name(part, partPath);
            part.Home = whole;
            whole.Parts.Add(partPath, part);
        }
        return whole;

        static void Name(Asset asset, string path)
        {
            asset.Path = path;
            asset.Name = path[(path.LastIndexOf('/') + 1)..];
        }
    }
}

/// <summary>A text of the content, as it was written.</summary>
public sealed class TextAsset(string text) : Asset
{
    public string Text => text;
}
