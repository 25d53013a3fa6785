/*
 * Turns each .page file into build steps whose result is a binary file: first the packed pixels of
 * the pages, then a table of the sprites on them. Plan reads the page descriptions, Make paints
 * the drawings in parallel, and Write packs them and writes everything. Packer.Pack sets the page
 * and place of each piece, so it must run before Lay and before the table is written. The order
 * and width of the numbers are the file's format.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Engine;

namespace ContentBuild.Pictures;

/// <summary>Paints drawings and puts those that are seen together on pages: NAME.page becomes NAME.sprites.</summary>
public sealed class PageMaker : IContentMaker
{
    public IEnumerable<BuildStep> Plan(ContentTree tree)
    {
        foreach (string file in tree.WithEnding(".page"))
        {
            // The description is read and its drawings are looked up while planning, so a wrong
            // name is reported before anything is painted.
            PageSource source = PageSource.Read(tree, file);
            // A drawing named both by itself and through its folder comes once.
            string[] drawings = [.. source.Find(tree, file).Distinct()];
            if (!source.OneEach) yield return Page(file[..^5], drawings);
            else
                foreach (string drawing in drawings) yield return Page(drawing, [drawing]);

            // The page file is an input beside the drawings, so that a new scale, for example,
            // also counts as a change.
            BuildStep Page(string path, string[] drawings) =>
                new(path + SpritePage.ENDING, [file, .. drawings.Select(static drawing => drawing + ".svg")], () => Make(tree, file, source, drawings));
        }
    }

    /// <summary>
    /// AsOrdered keeps the sprites in the order of the drawings, whichever is painted first.
    /// </summary>
    private static byte[] Make(ContentTree tree, string file, PageSource source, string[] drawings) =>
        Write([.. drawings.AsParallel().AsOrdered().SelectMany(path => Paint(tree, file, source, path))]);

    /// <summary>The drawing and those of its groups that stand apart.</summary>
    private static IEnumerable<Piece> Paint(ContentTree tree, string file, PageSource source, string path)
    {
        SvgPicture picture = new(tree.ReadText(path + ".svg"));
        // A drawing without an entry has no groups apart and stays whole.
        string[] apart = source.Apart.GetValueOrDefault(path, []);
        Piece whole = Piece.Paint(path, picture.Without(apart), source.Scale, !source.KeepsEdges);
        foreach (Piece piece in source.Islands ? whole.Split() : [whole]) yield return piece;
        foreach (string group in apart)
        {
            SvgPicture part = picture.Part(group) ?? throw tree.Mistake(file, group, $"{path} has no group '{group}'");
            // A group is cut even where the page keeps its edges. Its pivot is worked out anew for
            // the cut, so it still fits the drawing it came from.
            yield return Piece.Paint($"{path}/{group}", part, source.Scale, isCut: true);
        }
    }

    /// <summary>Puts painted pictures on pages.</summary>
    public static byte[] Write(Piece[] pieces)
    {
        IReadOnlyList<(int Width, int Height)> sizes = Packer.Pack(pieces);
        using MemoryStream whole = new();
        using BinaryWriter to = new(whole, Encoding.UTF8);
        // The number of pages, and below the page of each sprite, take one byte each, which holds
        // up to 255.
        to.Write((byte)sizes.Count);
        for (int page = 0; page < sizes.Count; page++)
        {
            (int width, int height) = sizes[page];
            byte[] packed = PackedPixels.Pack(width, height, Lay(pieces.Where(piece => piece.Page == page), width, height));
            to.Write((ushort)width);
            to.Write((ushort)height);
            to.Write(packed.Length);
            to.Write(packed);
        }
        to.Write(pieces.Length);
        foreach (Piece piece in pieces)
        {
            to.Write(piece.Path);
            to.Write((byte)piece.Page);
            // X and Y point at the picture itself, inside its repeated edge. Packer keeps pages
            // within 4096 pixels, so places and sizes fit into 16 bits.
            foreach (int number in (ReadOnlySpan<int>)[piece.X, piece.Y, piece.Width, piece.Height]) to.Write((ushort)number);
            foreach (float number in (ReadOnlySpan<float>)[piece.Pivot.X, piece.Pivot.Y, piece.PixelsPerUnit]) to.Write(number);
            // Left, bottom, right, top. Halves round to the even number: 4.5 becomes 4.
            for (int side = 0; side < 4; side++) to.Write((ushort)MathF.Round(piece.Border[side]));
            to.Write((ushort)piece.Places.Count);
            foreach ((string name, Vector2 at) in piece.Places)
            {
                to.Write(name);
                to.Write(at.X);
                to.Write(at.Y);
            }
        }
        return whole.ToArray();
    }

    /// <summary>Copies the pictures to their places, each with its edge repeated around it.</summary>
    private static byte[] Lay(IEnumerable<Piece> pieces, int width, int height)
    {
        byte[] pixels = new byte[width * height * 4];
        Span<uint> page = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        foreach (Piece piece in pieces)
            for (int y = -Packer.ROOM; y < piece.Height + Packer.ROOM; y++)
            {
                // Rows outside the picture repeat the nearest one: with a height of 10, rows -4 to
                // -1 take row 0, and rows 10 to 13 take row 9.
                Span<uint> row = MemoryMarshal.Cast<byte, uint>(piece.Pixels.AsSpan()).Slice(Math.Clamp(y, 0, piece.Height - 1) * piece.Width, piece.Width);
                // Packer has already added the room to X and Y, so going back by it stays on the
                // page: a piece at (4, 4) starts at index 0 when y is -4.
                Span<uint> to = page.Slice((piece.Y + y) * width + piece.X - Packer.ROOM, piece.Width + 2 * Packer.ROOM);
                // Needs a picture at least one pixel wide, which Piece.Paint provides even for an
                // empty drawing.
                to[..Packer.ROOM].Fill(row[0]);
                row.CopyTo(to[Packer.ROOM..]);
                to[^Packer.ROOM..].Fill(row[^1]);
            }
        return pixels;
    }
}
