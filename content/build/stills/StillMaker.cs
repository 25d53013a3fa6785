using System.Numerics;
using System.Runtime.InteropServices;
using ContentBuild.Pictures;
using ContentBuild.Skeletons;
using Engine;
using SkiaSharp;
using Material = Engine.Material;
using Piece = ContentBuild.Pictures.Piece;

namespace ContentBuild.Stills;

/// <summary>
/// Paints figures as their clips show them at one moment, for lists in which many stand side by side: NAME.stills becomes NAME.sprites.
/// It comes after the skeletons.
/// </summary>
internal sealed class StillMaker(IReadOnlyList<BuiltFile> others) : IContentMaker
{
    private const string ENDING = ".stills", DRESSED = PrincessSkins.DRESSED;
    private const float STEP = 1f / 60;
    /// <summary>Painted larger and reduced, so that edges are smooth.</summary>
    private const int FINER = 3;

    /// <summary>The game draws figures one after the other, in one place of memory.</summary>
    private static readonly Lock drawing = new();

    public IEnumerable<BuildStep> Plan(ContentTree tree)
    {
        foreach (string file in tree.WithEnding(ENDING))
        {
            StillSheet sheet = Json.Read<StillSheet>(tree, file);
            string skeleton = sheet.Skeleton + SkeletonFile.ENDING;
            BuiltFile figure = others.FirstOrDefault(one => one.Output == skeleton) ?? throw tree.Mistake(file, sheet.Skeleton, $"there is no skeleton '{sheet.Skeleton}'.{Nearest.Hint(sheet.Skeleton, others.Select(static one => Path.ChangeExtension(one.Output, null)))}");
            yield return new BuildStep(file[..^ENDING.Length] + SpritePage.ENDING, [file], () => Make(tree, file, sheet), figure.Key);
        }
    }

    private static byte[] Make(ContentTree tree, string file, StillSheet sheet)
    {
        string path = Path.Combine(tree.Built, sheet.Skeleton);
        byte[] skeleton = File.ReadAllBytes(path + SkeletonFile.ENDING);
        int painters = sheet.Pictures.Any(static still => still.Name is null) ? Environment.ProcessorCount : 1; // some paint a whole household
        Piece[][] shares = new Piece[painters][];
        Parallel.For(0, painters, painter =>
        {
            // Each has a figure of its own: painting changes where its pictures lie.
            using PictureStore pictures = new(path + SkeletonFile.PICTURES_ENDING);
            SkeletonData data = SkeletonFile.Read(skeleton, pictures);
            shares[painter] = [.. sheet.Pictures.SelectMany(still => Who(data, still).Select(who => (still, who.Name, who.Skins))).Where((_, i) => i % painters == painter).Select(one =>
            {
                using SKBitmap bitmap = Paint(Pose(tree, file, data, one.Skins, one.still), one.still);
                return Piece.Of($"{file[..^ENDING.Length]}/{one.Name}", bitmap, one.still.Scale);
            })];
        });
        return PageMaker.Write([.. Enumerable.Range(0, shares.Sum(static share => share.Length)).Select(i => shares[i % painters][i / painters])]);
    }

    private static IEnumerable<(string Name, string Skins)> Who(SkeletonData data, Still still) => still.Name is not null ? [(still.Name, still.Skin)]
        : data.Skins.Keys.Where(name => name.StartsWith(still.Skin, StringComparison.Ordinal) && !name.EndsWith(DRESSED, StringComparison.Ordinal)).Order(StringComparer.Ordinal)
            .Select(name => (name[still.Skin.Length..].Replace(' ', '_'), $"{name}, {name}{DRESSED}"));

    private static Skeleton Pose(ContentTree tree, string file, SkeletonData data, string skins, Still still)
    {
        Skin worn = new(skins);
        foreach (string skin in skins.Split(", ")) worn.Add(data.FindSkin(skin) ?? throw tree.Mistake(file, skins, $"there is no skin '{skin}'.{Nearest.Hint(skin, data.Skins.Keys)}"));
        Skeleton figure = new(data) { Skin = worn };
        foreach ((int track, string clip) in still.Clips.Index())
            figure.Tracks.Set(track, data.FindClip(clip) ?? throw tree.Mistake(file, clip, $"there is no clip '{clip}'.{Nearest.Hint(clip, data.Clips.Keys)}"), isLoop: true, isMirrored: still.IsMirrored);
        figure.Update(0);
        for (float time = 0; time < still.At; time += STEP) figure.Update(STEP); // hair and skirt need the way there
        return figure;
    }

    private static SKBitmap Paint(Skeleton figure, Still still)
    {
        DrawList list = new();
        list.Begin(null);
        Dictionary<Material, SkeletonPicture> shown = new(ReferenceEqualityComparer.Instance);
        for (int slot = figure.View.FirstSlot; slot < figure.View.FirstSlot + figure.View.SlotCount; slot++)
        {
            if (figure.Shown(slot)?.Picture is not { } picture) continue;
            Material material = new("still");
            picture.Forget(isLarge: true);
            picture.AddPlace(isLarge: true, new PicturePlace(material, Vector2.Zero, Vector2.One));
            shown[material] = picture;
        }
        lock (drawing) new SkeletonDrawing(figure).Draw(list, new SkeletonDrawing.Place(Matrix4x4.CreateScale(figure.Data.UnitsPerWorld), uint.MaxValue, true, 0, 0, 0));

        (float left, float top, float width, float height) = (still.Area[0], still.Area[1], still.Area[2], still.Area[3]);
        SKImageInfo size = new((int)MathF.Round(width * still.Scale), (int)MathF.Round(height * still.Scale), SKColorType.Rgba8888, SKAlphaType.Premul);
        using SKBitmap large = new(size.WithSize(size.Width * FINER, size.Height * FINER));
        using SKCanvas canvas = new(large);
        canvas.Clear();
        canvas.Scale(still.Scale * FINER);
        canvas.Translate(-left, -top);
        using SKRoundRect frame = new(new SKRect(left, top - width, left + width, top + height), width / 2);
        if (still.IsBust) canvas.ClipRoundRect(frame, antialias: true);
        foreach (Engine.Piece piece in list.Pieces) Draw(canvas, list, piece, shown[piece.Material]);
        SKBitmap bitmap = new(size);
        if (still.Silhouette is { } plain) FillIn(large, plain);
        large.ScalePixels(bitmap, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return bitmap;
    }

    /// <summary>The outline tells who it is; of all within it a shimmer is left.</summary>
    private static void FillIn(SKBitmap figure, Silhouette plain)
    {
        int inset = (int)MathF.Round(plain.Width * FINER);
        using SKBitmap shape = figure.Copy(), inner = new(figure.Info.WithSize(figure.Width + 2 * inset, figure.Height + 2 * inset)); // nothing is beyond its edges
        Stamp(figure, plain.Line, 0, 0);
        Stamp(inner, plain.Fill, plain.Shimmer, inset);
        Narrow(inner.GetPixelSpan(), inner.BytesPerPixel, inset);
        Narrow(inner.GetPixelSpan(), inner.RowBytes, inset);
        using SKCanvas canvas = new(figure);
        canvas.DrawBitmap(inner, -inset, -inset, new SKSamplingOptions(SKFilterMode.Nearest));

        void Stamp(SKBitmap to, string color, float shimmer, float at)
        {
            using SKCanvas canvas = new(to);
            canvas.Clear();
            SKColorF fill = SKColor.Parse(color);
            (float red, float green, float blue) = (0.3f * shimmer, 0.59f * shimmer, 0.11f * shimmer);
            using SKColorFilter tint = SKColorFilter.CreateColorMatrix(
            [
                red, green, blue, 0, fill.Red - shimmer / 2, red, green, blue, 0, fill.Green - shimmer / 2, red, green, blue, 0, fill.Blue - shimmer / 2, 0, 0, 0, 1, 0,
            ]);
            using SKPaint paint = new() { ColorFilter = tint };
            canvas.DrawBitmap(shape, at, at, new SKSamplingOptions(SKFilterMode.Nearest), paint);
        }
    }

    /// <summary>Leaves of each byte the smallest among its neighbours. The drawing library can do that too, twenty times slower.</summary>
    /// <param name="step">From one neighbour to the next.</param>
    private static void Narrow(Span<byte> pixels, int step, int reach)
    {
        ReadOnlySpan<byte> before = pixels.ToArray();
        for (int far = step; far <= reach * step; far += step)
        {
            Shrink(pixels[far..], before);
            Shrink(pixels, before[far..]);
        }

        static void Shrink(Span<byte> pixels, ReadOnlySpan<byte> others)
        {
            int count = Math.Min(pixels.Length, others.Length), i = 0;
            for (; i + Vector<byte>.Count <= count; i += Vector<byte>.Count) Vector.Min(new Vector<byte>(pixels[i..]), new Vector<byte>(others[i..])).CopyTo(pixels[i..]);
            for (; i < count; i++) pixels[i] = Math.Min(pixels[i], others[i]);
        }
    }

    private static void Draw(SKCanvas canvas, DrawList list, Engine.Piece piece, SkeletonPicture picture)
    {
        (int width, int height) = picture.Store!.Pictures[picture.Number].SizeOf(true);
        uint[] pixels = new uint[width * height];
        picture.Store.Read(picture.Number, isLarge: true, pixels);
        using SKImage image = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), MemoryMarshal.AsBytes(pixels.AsSpan()));
        ReadOnlySpan<Vertex> points = list.Points.AsSpan(piece.FirstPoint, piece.PointCount);
        SKPoint[] places = new SKPoint[points.Length], parts = new SKPoint[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            places[i] = new SKPoint(points[i].Position.X, -points[i].Position.Y);
            parts[i] = new SKPoint(points[i].Picture.X * width, points[i].Picture.Y * height);
        }
        ushort[] corners = [.. list.Corners.AsSpan(piece.FirstCorner, piece.CornerCount).ToArray().Select(corner => (ushort)(corner - piece.FirstPoint))];
        uint tint = points[0].Color;
        using SKColorFilter tinted = SKColorFilter.CreateColorMatrix(
        [
            (tint & 255) / 255f, 0, 0, 0, 0, 0, (tint >> 8 & 255) / 255f, 0, 0, 0, 0, 0, (tint >> 16 & 255) / 255f, 0, 0, 0, 0, 0, (tint >> 24) / 255f, 0,
        ]);
        using SKPaint paint = new() { Shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)), ColorFilter = tinted };
        using SKVertices mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, places, parts, null, corners);
        canvas.DrawVertices(mesh, SKBlendMode.SrcOver, paint);
    }
}

/// <summary>Pictures of the figures of one skeleton.</summary>
internal sealed record StillSheet(string Skeleton, Still[] Pictures);

/// <param name="Skin">One or several, each over the one before; without a name, where the skins of all begin who are painted.</param>
/// <param name="Clips">What plays, one on each track from the lowest.</param>
/// <param name="At">Seconds since they began.</param>
/// <param name="Area">What is seen: left, top, width and height in units of the figure, whose feet stand at (0, 0).</param>
/// <param name="Scale">Pixels for such a unit.</param>
/// <param name="IsBust">It ends below in a half circle, as wide as the area.</param>
/// <param name="Silhouette">Nothing but this is seen of it.</param>
internal sealed record Still(string Skin, string[] Clips, float[] Area, float Scale, float At = 0, string? Name = null, bool IsMirrored = false, bool IsBust = false, Silhouette? Silhouette = null);

/// <param name="Width">Of the line along its edge, in pixels.</param>
/// <param name="Shimmer">How much lighter white is than black, from 0 to 1.</param>
internal sealed record Silhouette(string Fill, string Line, float Width, float Shimmer);
