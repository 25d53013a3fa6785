using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Engine;
using SkiaSharp;
using Svg.Skia;

namespace ContentBuild.Skeletons;

/// <summary>A drawing in its colours. Equal ones exist once, whoever shows them.</summary>
/// <param name="IsAboutBone">Drawn around its bone, otherwise in its place on the figure.</param>
sealed class Picture(string path, string svg, bool isAboutBone)
{
    public string Path => path;
    public string Svg => svg;
    public bool IsAboutBone => isAboutBone;
    /// <summary>Its place in the store.</summary>
    public int Number { get; set; }
    /// <summary>Of its usual size, row by row. Few shapes need it.</summary>
    public Lazy<byte[]> Opacity { get; set; } = new([]);
    public StoredPicture Stored { get; set; }
    public byte[] Usual { get; set; } = [];
    public byte[] Large { get; set; } = [];
    /// <summary>Nothing of it can be seen.</summary>
    public bool IsEmpty => Stored.Width == 0;

    public Vector2 At(float x, float y) => new(float.Lerp(Stored.Left, Stored.Right, x), float.Lerp(Stored.Top, Stored.Bottom, y));
}

/// <summary>Finds drawings, puts colours in and paints them, each combination once.</summary>
/// <param name="drawings">SVG by path: "front/skirt/ball".</param>
/// <param name="scale">Pixels for a unit of the drawing, in the largest size.</param>
/// <param name="before">The last store: what has not changed is taken from it.</param>
/// <param name="hasLarge">Somebody shows it from near, so that it is kept in two sizes.</param>
sealed partial class PictureBook(IReadOnlyDictionary<string, string> drawings, float scale, PictureStore? before, bool hasLarge = true)
{
    private const int BARELY_SEEN = 2;

    /// <summary>How pictures are painted here and packed by the engine: what was made in another way is not taken over.</summary>
    public static readonly string FORMAT = Fingerprint.OfSource("content/build/skeletons/PictureBook.cs") + Fingerprint.OfSource("engine/skeletons/PictureStore.cs");

    private readonly Dictionary<string, Picture> pictures = [];
    private readonly List<Picture> different = [];
    private readonly Dictionary<string, (string[] Names, bool IsSingle)> dyes = [];

    /// <returns>The picture, and what to tint it with. A drawing in a single colour is kept white, once for all: lashes, plain brows, the shadow of hair.</returns>
    public (Picture Picture, uint Tint)? Find(string view, string art, string part, Palette palette)
    {
        foreach (string place in (string[])[view, "both", "any"])
        {
            string path = $"{place}/{art}/{part}";
            if (!drawings.TryGetValue(path, out string? drawing)) continue;
            if (!dyes.TryGetValue(path, out (string[] Names, bool IsSingle) dyed))
            {
                string[] names = [.. Variable().Matches(drawing).Select(match => match.Groups[1].Value).Distinct()];
                dyes[path] = dyed = (names, names.Length == 1 && !OwnColor().IsMatch(drawing));
            }
            string[] colors = [.. dyed.Names.Select(name => dyed.IsSingle ? "#ffffff" : palette[name])];
            string key = $"{path} {string.Join(' ', colors)}"; // only the colours it uses tell it from others
            if (!pictures.TryGetValue(key, out Picture? found))
            {
                string svg = Variable().Replace(drawing, match => colors[Array.IndexOf(dyed.Names, match.Groups[1].Value)]);
                pictures[key] = found = new Picture(path, svg, place == "any");
            }
            return (found, dyed.IsSingle ? RigBuild.Premultiplied(SKColor.Parse(palette[dyed.Names[0]])) : uint.MaxValue);
        }
        return null;
    }

    public Picture Add(string path, string svg) => pictures[path] = new Picture(path, svg, isAboutBone: true);

    /// <summary>Paints everything that was asked for, on all cores.</summary>
    public void Paint()
    {
        Dictionary<ulong, int> known = [];
        foreach ((int number, StoredPicture picture) in before?.Pictures.Index() ?? []) known.TryAdd(picture.Mark, number);
        Parallel.ForEach(pictures.Values, picture =>
        {
            ulong mark = BitConverter.ToUInt64(SHA256.HashData(Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture, $"{FORMAT} {scale} {picture.Svg}"))));
            if (known.TryGetValue(mark, out int number)) TakeOver(picture, before!, number);
            else Paint(picture, mark);
        });
        // different drawings may look the same: the shadow under every egg
        Dictionary<string, int> numbers = [];
        foreach (Picture picture in pictures.Values)
        {
            string look = string.Create(CultureInfo.InvariantCulture, $"{picture.Stored.Left} {picture.Stored.Top} {Convert.ToHexString(SHA256.HashData(picture.Usual))}");
            if (!numbers.TryGetValue(look, out int number))
            {
                numbers[look] = number = different.Count;
                different.Add(picture);
            }
            picture.Number = number;
        }
    }

    public void Write(Stream to) => PictureStore.Write(to, [.. different.Select(picture => (picture.Stored, picture.Usual, picture.Large))]);

    private static void TakeOver(Picture picture, PictureStore before, int number)
    {
        picture.Stored = before.Pictures[number];
        (picture.Usual, picture.Large) = (before.ReadPacked(number, isLarge: false), before.ReadPacked(number, isLarge: true));
        picture.Opacity = new(() =>
        {
            uint[] pixels = new uint[picture.Stored.Width * picture.Stored.Height];
            if (pixels.Length > 0) before.Read(number, isLarge: false, pixels);
            return [.. pixels.Select(pixel => (byte)(pixel >> 24))];
        });
    }

    private void Paint(Picture picture, ulong mark)
    {
        float[] box = [.. ViewBox().Match(picture.Svg).Groups[1].Value.Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
        using SKSvg svg = new();
        svg.FromSvg(picture.Svg);
        SKImageInfo info = new((int)MathF.Ceiling(box[2] * scale) + 2, (int)MathF.Ceiling(box[3] * scale) + 2, SKColorType.Rgba8888, SKAlphaType.Premul);
        using SKSurface surface = SKSurface.Create(info);
        surface.Canvas.Translate(1, 1);
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(svg.Picture);
        using SKPixmap map = surface.PeekPixels();
        ReadOnlySpan<uint> all = MemoryMarshal.Cast<byte, uint>(map.GetPixelSpan());
        if (Seen(all, info) is not { } seen)
        {
            picture.Stored = new StoredPicture(mark, 0, 0, 0, 0, 0, 0);
            return;
        }
        // a clear edge all round, and in the large size an even number of pixels
        int factor = hasLarge ? 2 : 1, left = seen.Left - factor, top = seen.Top - factor;
        int width = (seen.Width + 3 * factor - 1) / factor, height = (seen.Height + 3 * factor - 1) / factor;
        uint[] full = new uint[width * height * factor * factor];
        for (int y = Math.Max(0, top); y < Math.Min(info.Height, top + height * factor); y++)
            for (int x = Math.Max(0, left); x < Math.Min(info.Width, left + width * factor); x++) full[(y - top) * width * factor + x - left] = all[y * info.Width + x];
        uint[] usual = hasLarge ? Half(full, width, height) : full;
        picture.Stored = new StoredPicture(mark, box[0] + (left - 1) / scale, box[1] + (top - 1) / scale, box[0] + (left - 1 + width * factor) / scale, box[1] + (top - 1 + height * factor) / scale, width, height);
        (picture.Usual, picture.Large) = (PictureStore.Pack(usual, width), hasLarge ? PictureStore.Pack(full, width * 2) : []);
        picture.Opacity = new([.. usual.Select(pixel => (byte)(pixel >> 24))]);
    }

    private static SKRectI? Seen(ReadOnlySpan<uint> pixels, SKImageInfo info)
    {
        int left = info.Width, top = info.Height, right = -1, bottom = -1;
        for (int y = 0; y < info.Height; y++)
            for (int x = 0; x < info.Width; x++)
                if (pixels[y * info.Width + x] >> 24 > BARELY_SEEN) (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x), Math.Max(bottom, y));
        return right < 0 ? null : new SKRectI(left, top, right + 1, bottom + 1);
    }

    private static uint[] Half(uint[] large, int width, int height)
    {
        uint[] half = new uint[width * height];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                int at = y * width * 4 + x * 2;
                uint a = large[at], b = large[at + 1], c = large[at + width * 2], d = large[at + width * 2 + 1], mixed = 0;
                for (int shift = 0; shift < 32; shift += 8) mixed |= ((a >> shift & 255) + (b >> shift & 255) + (c >> shift & 255) + (d >> shift & 255) + 2) / 4 << shift;
                half[y * width + x] = mixed;
            }
        return half;
    }

    [GeneratedRegex(@"\{\{([\w-]+)\}\}")] private static partial Regex Variable();
    [GeneratedRegex("(fill|stroke|stop-color)=\"(#[0-9a-f]|white|black)")] private static partial Regex OwnColor();
    [GeneratedRegex("viewBox=\"([^\"]+)\"")] private static partial Regex ViewBox();
}
