/*
 * Plans zip archives from the SVG drawings and the config.json below hub/catalogue/: one of the
 * catalogue with its pictures, then one for each game listed in it. Plan sorts the drawings by
 * name and gives each step a closure. When the step runs, Pack pulls the files one at a time, so
 * Paint makes each PNG just before it is stored. Film moves a view over the same screenshots and
 * hands its JPEG pictures to FilmFile.
 */
using System.IO.Compression;
using System.Text.Json;
using Engine;
using SkiaSharp;

namespace ContentBuild.Pictures;

/// <summary>
/// Packs what parents see of the maker's other games. It does not come with the game but from the maker's services: an archive of the
/// catalogue with its pictures, and one with the screenshots of each game, named by the game's number and a version.
/// </summary>
internal sealed class CatalogueMaker : IContentMaker
{
    private const string FOLDER = "hub/catalogue/", CATALOGUE = FOLDER + "config.json", SCREENSHOT = "screenshot-";
    /// <summary>
    /// 36 pictures at 12 a second let each scene last three seconds. The film is twice as wide as
    /// high, and Film counts on that when it halves the width of its view.
    /// </summary>
    private const int VERSION = 1, FILM_WIDTH = 720, FILM_HEIGHT = 360, PICTURES_A_SECOND = 12, SCENE_PICTURES = 36;

    public IEnumerable<BuildStep> Plan(ContentTree tree)
    {
        // Ordinal order also sets the order of the scenes in the film: "screenshot-10" comes
        // before "screenshot-2".
        string[] pictures = [.. tree.WithEnding(".svg").Where(static file => file.StartsWith(FOLDER, StringComparison.Ordinal)).Order(StringComparer.Ordinal)];
        string[] shots = [.. pictures.Where(static file => file.Contains(SCREENSHOT, StringComparison.Ordinal))], others = [.. pictures.Except(shots)];
        yield return new BuildStep($"{FOLDER}games_{VERSION}.zip", [CATALOGUE, .. others],
            () => Pack(others.Select(file => (NameOf(file, FOLDER), Paint(tree, file))).Prepend(("config.json", tree.ReadBytes(CATALOGUE)))));
        using JsonDocument catalogue = JsonDocument.Parse(tree.ReadText(CATALOGUE));
        // The closures below hold only strings and the tree, because the JSON document is disposed
        // once the steps have been listed.
        foreach (JsonElement game in catalogue.RootElement.GetProperty("apps").EnumerateArray())
        {
            // The first part of the icon's path names the game's folder: "abc/icon.png" gives
            // "hub/catalogue/abc/". The slash at the end keeps out a folder "abcd".
            string folder = FOLDER + game.GetProperty("large_icon").GetString()!.Split('/')[0] + "/";
            string[] own = [.. shots.Where(file => file.StartsWith(folder, StringComparison.Ordinal))];
            yield return new BuildStep($"{FOLDER}{game.GetProperty("id").GetInt32()}_{VERSION}.zip", own, () => Pack(own.Select(file => (NameOf(file, folder), Paint(tree, file))).Append(("film.avi", Film(tree, own)))));
        }
    }

    private static string NameOf(string file, string folder) => Path.ChangeExtension(file[folder.Length..], ".png");

    private static byte[] Paint(ContentTree tree, string file)
    {
        using SKBitmap bitmap = new SvgPicture(tree.ReadText(file)).Paint(1);
        using SKData png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    /// <summary>The camera goes slowly through one scene after the other.</summary>
    private static byte[] Film(ContentTree tree, string[] scenes)
    {
        List<byte[]> pictures = [];
        using SKBitmap frame = new(FILM_WIDTH, FILM_HEIGHT);
        using SKCanvas canvas = new(frame);
        foreach ((int scene, string file) in scenes.Index())
        {
            using SKBitmap painted = new SvgPicture(tree.ReadText(file)).Paint(1);
            using SKImage image = SKImage.FromBitmap(painted);
            for (int i = 0; i < SCENE_PICTURES; i++)
            {
                // Dividing by 35 lets share run from 0 to exactly 1. The curve starts and ends
                // gently: a share of 0.25 gives a way of about 0.16. The first scene widens its
                // view from 640 to 960, and later ones narrow it from 960 to 640.
                float share = i / (SCENE_PICTURES - 1f), way = share * share * (3 - 2 * share), width = float.Lerp(640, 960, scene == 0 ? way : 1 - way), height = width / 2;
                // The view slides from a tenth to nine tenths of the spare width. In a drawing
                // 1280 wide, the first scene starts at 64 and ends at 288.
                float left = (painted.Width - width) * float.Lerp(0.1f, 0.9f, way), top = (painted.Height - height) * 0.75f;
                canvas.DrawImage(image, new SKRect(left, top, left + width, top + height), new SKRect(0, 0, FILM_WIDTH, FILM_HEIGHT), new SKSamplingOptions(SKCubicResampler.Mitchell));
                using SKData picture = frame.Encode(SKEncodedImageFormat.Jpeg, 80);
                pictures.Add(picture.ToArray());
            }
        }
        return FilmFile.Write(FILM_WIDTH, FILM_HEIGHT, PICTURES_A_SECOND, pictures);
    }

    private static byte[] Pack(IEnumerable<(string Name, byte[] Bytes)> files)
    {
        using MemoryStream packed = new();
        // The archive writes its directory when it is disposed, so this block must end before the
        // bytes are taken; leaveOpen keeps the stream usable until then.
        using (ZipArchive archive = new(packed, ZipArchiveMode.Create, leaveOpen: true))
            foreach ((string name, byte[] bytes) in files)
            {
                // PNG and JPEG are compressed already.
                ZipArchiveEntry entry = archive.CreateEntry(name, CompressionLevel.NoCompression);
                entry.LastWriteTime = new DateTime(2020, 1, 1); // the same pictures, the same archive
                using Stream to = entry.Open();
                to.Write(bytes);
            }
        return packed.ToArray();
    }
}
