using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Paints pixel by pixel where there is no window: brush strokes and plain pictures, so that what the game counts on a texture is the
/// same when nobody watches.
/// </summary>
internal static class HandPainter
{
    /// <summary>Draws what a camera sees into its texture. Masks and effects are left away.</summary>
    public static void Draw(DrawList list, Camera camera)
    {
        RenderTexture target = camera.target!;
        if (camera.background is { } background) target.Clear(background);
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(target.OwnPixels.AsSpan());
        Matrix4x4 toView = camera.View * camera.Projection;
        foreach (int place in list.Sort())
        {
            ref readonly Piece piece = ref list.Pieces[place];
            if ((piece.Material.Texture.OrNone ?? piece.Picture) is not { } picture) continue;
            Sheet sheet = new(pixels, target.Width, target.Height, MemoryMarshal.Cast<byte, uint>(picture.OwnPixels), picture.Width, picture.Height, piece.Material.Color.Premultiplied, piece.Material.Blend);
            ReadOnlySpan<int> corners = list.Corners.AsSpan(piece.FirstCorner, piece.CornerCount);
            for (int i = 0; i < corners.Length; i += 3)
                sheet.Triangle(Seen(corners[i]), Seen(corners[i + 1]), Seen(corners[i + 2]));
        }

        Vertex Seen(int corner)
        {
            Vertex point = list.Points[corner];
            Vector4 seen = Vector4.Transform(point.Position, toView);
            Rect area = camera.PixelArea;
            point.Position = new Vector3(area.X + (seen.X / seen.W + 1) / 2 * area.Width, target.Height - area.Y - (seen.Y / seen.W + 1) / 2 * area.Height, 0);
            return point;
        }
    }

    /// <summary>Draws a picture over all of a texture.</summary>
    public static void Cover(Texture target, Texture picture, Color tint, Blend blend)
    {
        Sheet sheet = new(MemoryMarshal.Cast<byte, uint>(target.OwnPixels.AsSpan()), target.Width, target.Height, MemoryMarshal.Cast<byte, uint>(picture.OwnPixels), picture.Width, picture.Height, tint.Premultiplied, blend);
        Vertex upperLeft = new(Vector3.Zero, uint.MaxValue, Vector2.Zero, default), lowerRight = new(new Vector3(target.Size, 0), uint.MaxValue, Vector2.One, default);
        Vertex upperRight = new(new Vector3(target.Width, 0, 0), uint.MaxValue, Vector2.UnitX, default), lowerLeft = new(new Vector3(0, target.Height, 0), uint.MaxValue, Vector2.UnitY, default);
        sheet.Triangle(upperLeft, upperRight, lowerRight);
        sheet.Triangle(upperLeft, lowerRight, lowerLeft);
    }

    /// <summary>A picture on its way to a texture. Both count their rows from the top.</summary>
    private readonly ref struct Sheet(Span<uint> target, int width, int height, ReadOnlySpan<uint> picture, int pictureWidth, int pictureHeight, uint tint, Blend blend)
    {
        private readonly Span<uint> target = target;
        private readonly ReadOnlySpan<uint> picture = picture;

        public void Triangle(Vertex a, Vertex b, Vertex c)
        {
            float area = Side(a, b, c.Position.X, c.Position.Y);
            if (area == 0) return;
            if (area < 0) (b, c, area) = (c, b, -area);
            Vector3 low = Vector3.Min(Vector3.Min(a.Position, b.Position), c.Position), high = Vector3.Max(Vector3.Max(a.Position, b.Position), c.Position);
            uint shade = Multiply(a.Color, tint);
            for (int y = Math.Max(0, (int)low.Y); y < Math.Min(height, high.Y); y++)
                for (int x = Math.Max(0, (int)low.X); x < Math.Min(width, high.X); x++)
                {
                    float px = x + 0.5f, py = y + 0.5f, toA = Side(b, c, px, py), toB = Side(c, a, px, py), toC = Side(a, b, px, py);
                    if (!IsInside(toA, b, c) || !IsInside(toB, c, a) || !IsInside(toC, a, b)) continue;
                    Vector2 at = (a.Picture * toA + b.Picture * toB + c.Picture * toC) / area;
                    int column = Math.Clamp((int)(at.X * pictureWidth), 0, pictureWidth - 1), row = Math.Clamp((int)(at.Y * pictureHeight), 0, pictureHeight - 1);
                    ref uint pixel = ref target[y * width + x];
                    pixel = Mix(pixel, Multiply(picture[row * pictureWidth + column], shade));
                }
        }

        private uint Mix(uint below, uint above)
        {
            uint rest = Multiply(below, 0x01010101 * (255 - (above >> 24)));
            return blend switch
            {
                Blend.Erase => rest,
                Blend.Multiply => Add(Multiply(below, above), rest) & 0xFFFFFF | below & 0xFF000000,
                Blend.Sum => Add(below, above),
                _ => Add(rest, above),
            };
        }

        /// <summary>Twice the area between an edge and a point; positive on its inner side.</summary>
        private static float Side(in Vertex from, in Vertex to, float x, float y) =>
            (to.Position.X - from.Position.X) * (y - from.Position.Y) - (to.Position.Y - from.Position.Y) * (x - from.Position.X);

        /// <summary>A point right on an edge belongs to one of the two triangles that share it.</summary>
        private static bool IsInside(float side, in Vertex from, in Vertex to) =>
            side > 0 || side == 0 && (to.Position.Y > from.Position.Y || to.Position.Y == from.Position.Y && to.Position.X > from.Position.X);

        private static uint Multiply(uint a, uint b)
        {
            uint product = 0;
            for (int shift = 0; shift < 32; shift += 8) product |= ((a >> shift & 255) * (b >> shift & 255) + 127) / 255 << shift;
            return product;
        }

        private static uint Add(uint a, uint b)
        {
            uint sum = 0;
            for (int shift = 0; shift < 32; shift += 8) sum |= Math.Min(255, (a >> shift & 255) + (b >> shift & 255)) << shift;
            return sum;
        }
    }
}
