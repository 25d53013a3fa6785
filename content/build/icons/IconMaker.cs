using System.Buffers.Binary;
using System.Text;
using ContentBuild.Pictures;
using SkiaSharp;
using World;

namespace ContentBuild.Icons;

/// <summary>Puts the game's face into the files in which Windows and macOS keep it in all its sizes, and into those that the window shows.</summary>
internal sealed class IconMaker : IContentMaker
{
    /// <summary>What macOS calls the sizes it asks for. The first two are for 16 and 32 points of fine screens: their plain kinds are shown wrongly in programs.</summary>
    private static readonly (string Kind, int Size)[] kinds = [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256)];

    private static readonly int[] shown = [32, 256];

    public IEnumerable<BuildStep> Plan(ContentTree tree)
    {
        string[] drawings = [.. tree.Below("app/icon")];
        if (drawings.Length == 0) yield break;
        yield return new BuildStep("app/icon.ico", drawings, () => ForWindows([.. AppIcon.Sizes.Select(size => (size, Paint(tree, size)))]));
        foreach (int size in shown) yield return new BuildStep($"app/icon/{size}.png", drawings, () => Paint(tree, size));
        yield return new BuildStep("app/icon.icns", drawings, () => ForMac([.. kinds.Select(one => (one.Kind, Paint(tree, one.Size)))]));
    }

    private static byte[] Paint(ContentTree tree, int size)
    {
        SvgPicture picture = new(tree.ReadText($"app/icon/{size}.svg"));
        using SKBitmap bitmap = picture.Paint(size / picture.Width);
        using SKData png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    /// <summary>A list of the pictures, then the pictures.</summary>
    private static byte[] ForWindows((int Size, byte[] Png)[] pictures)
    {
        using MemoryStream whole = new();
        using BinaryWriter to = new(whole);
        foreach (int number in (ReadOnlySpan<int>)[0, 1, pictures.Length]) to.Write((ushort)number);
        int start = 6 + 16 * pictures.Length;
        foreach ((int size, byte[] png) in pictures)
        {
            for (int side = 0; side < 2; side++) to.Write((byte)size); // 256 is written as 0
            foreach (int number in (ReadOnlySpan<int>)[0, 1, 32]) to.Write((ushort)number); // no palette, one plane, 32 bits
            to.Write(png.Length);
            to.Write(start);
            start += png.Length;
        }
        foreach ((_, byte[] png) in pictures) to.Write(png);
        return whole.ToArray();
    }

    private static byte[] ForMac((string Kind, byte[] Png)[] pictures)
    {
        using MemoryStream whole = new();
        Begin("icns", pictures.Sum(static one => one.Png.Length + 8));
        foreach ((string kind, byte[] png) in pictures)
        {
            Begin(kind, png.Length);
            whole.Write(png);
        }
        return whole.ToArray();

        void Begin(string kind, int length)
        {
            Span<byte> head = stackalloc byte[8];
            Encoding.ASCII.GetBytes(kind, head);
            BinaryPrimitives.WriteInt32BigEndian(head[4..], length + 8);
            whole.Write(head);
        }
    }
}
