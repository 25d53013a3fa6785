/*
 * Rasterises textured triangles on the CPU, straight into the bytes a texture keeps as its pixels.
 * Draw takes a filled draw list, in sorted order, through the camera to target pixels, and Cover
 * lays one picture over a whole texture. Both hand their triangles to a Sheet, which tests pixel
 * centres, samples picture and mask through Source, tints the sample and blends it in place.
 * Pixels are packed as four 8-bit channels with alpha on top, and the blending counts on
 * premultiplied colours.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Paints pixel by pixel where there is no window: brush strokes and plain pictures, so that what the game counts on a texture is the
/// same when nobody watches.
/// </summary>
internal static class HandPainter
{
    /// <summary>Draws what a camera sees into its texture. Shapes that confine are left away.</summary>
    public static void Draw(DrawList list, Camera camera)
    {
        // Drawing.Draw has already thrown if the target is not alive, and has filled the list for
        // this same camera.
        RenderTexture target = camera.target!;
        // Without a background the old pixels stay, so strokes add up from one call to the next.
        if (camera.background is { } background) target.Clear(background);
        Span<uint> pixels = MemoryMarshal.Cast<byte, uint>(target.OwnPixels.AsSpan());
        Matrix4x4 toView = camera.View * camera.Projection;
        foreach (int place in list.Sort())
        {
            ref readonly Piece piece = ref list.Pieces[place];
            Material material = piece.Material;
            Paint paint = material.Effect.Look(material, material.Texture.OrNone ?? piece.Picture);
            // Source reads the picture's pixels, so a piece whose effect yields no live picture is
            // passed over.
            if (!paint.Picture.IsAlive) continue;
            // Place rewrites the piece's points in the list, so it must run before Seen reads them
            // below.
            if (material.Effect.PlacesPoints) material.Effect.Place(material, list.PointsOf(piece), camera);
            Sheet sheet = new(pixels, target.Width, target.Height, paint);
            ReadOnlySpan<int> corners = list.Corners.AsSpan(piece.FirstCorner, piece.CornerCount);
            for (int i = 0; i < corners.Length; i += 3)
                sheet.Triangle(Seen(corners[i]), Seen(corners[i + 1]), Seen(corners[i + 2]));
        }

        Vertex Seen(int corner)
        {
            Vertex point = list.Points[corner];
            Vector4 seen = Vector4.Transform(point.Position, toView);
            Rect area = camera.PixelArea;
            // Dividing by W gives -1 to 1, which is spread over the camera's area. Y is turned
            // over because rows count from the top: with an area as high as a 100-pixel target, 1
            // lands on row 0 and -1 on row 100.
            point.Position = new Vector3(area.X + (seen.X / seen.W + 1) / 2 * area.Width, target.Height - area.Y - (seen.Y / seen.W + 1) / 2 * area.Height, 0);
            return point;
        }
    }

    /// <summary>Draws a picture over all of a texture.</summary>
    public static void Cover(Texture target, Texture picture, Color tint, Blend blend)
    {
        Sheet sheet = new(MemoryMarshal.Cast<byte, uint>(target.OwnPixels.AsSpan()), target.Width, target.Height, new Paint { Picture = picture, Tint = tint, Blend = blend });
        Vertex upperLeft = new(Vector3.Zero, uint.MaxValue, Vector2.Zero, default), lowerRight = new(new Vector3(target.Size, 0), uint.MaxValue, Vector2.One, default);
        Vertex upperRight = new(new Vector3(target.Width, 0, 0), uint.MaxValue, Vector2.UnitX, default), lowerLeft = new(new Vector3(0, target.Height, 0), uint.MaxValue, Vector2.UnitY, default);
        // Both triangles share the diagonal. IsInside gives a pixel centre on it to just one of
        // them, so nothing is blended twice there.
        sheet.Triangle(upperLeft, upperRight, lowerRight);
        sheet.Triangle(upperLeft, lowerRight, lowerLeft);
    }

    /// <summary>A picture on its way to a texture. Both count their rows from the top.</summary>
    private readonly ref struct Sheet(Span<uint> target, int width, int height, in Paint paint)
    {
        private readonly Span<uint> target = target;
        /// <summary>
        /// A default Source has width 0, which IsThere reports as no mask.
        /// </summary>
        private readonly Source picture = new(paint.Picture!, paint.IsTiled), mask = paint.Mask.IsAlive ? new Source(paint.Mask, isTiled: false) : default;
        private readonly uint tint = paint.Tint.Premultiplied;
        private readonly Blend blend = paint.Blend;

        public void Triangle(Vertex a, Vertex b, Vertex c)
        {
            float area = Side(a, b, c.Position.X, c.Position.Y);
            // A triangle without area covers nothing, and the weights below are divided by the
            // area.
            if (area == 0) return;
            // Swapping two corners turns the triangle round, so that Side is positive inside
            // whichever way it was wound.
            if (area < 0) (b, c, area) = (c, b, -area);
            Vector3 low = Vector3.Min(Vector3.Min(a.Position, b.Position), c.Position), high = Vector3.Max(Vector3.Max(a.Position, b.Position), c.Position);
            // The first corner's colour serves the whole triangle; colours are not blended between
            // corners.
            uint shade = Multiply(a.Color, tint);
            for (int y = Math.Max(0, (int)low.Y); y < Math.Min(height, high.Y); y++)
                for (int x = Math.Max(0, (int)low.X); x < Math.Min(width, high.X); x++)
                {
                    // Each value weighs the corner opposite its edge, and the three add up to the
                    // area. For corners (0,0), (4,0), (0,4) the area is 16, and pixel (0,0) gets
                    // 12, 2 and 2: shares of 0.75, 0.125 and 0.125.
                    float px = x + 0.5f, py = y + 0.5f, toA = Side(b, c, px, py), toB = Side(c, a, px, py), toC = Side(a, b, px, py);
                    if (!IsInside(toA, b, c) || !IsInside(toB, c, a) || !IsInside(toC, a, b)) continue;
                    uint above = Multiply(picture.At((a.Picture * toA + b.Picture * toB + c.Picture * toC) / area), shade);
                    if (mask.IsThere) above = Multiply(above, mask.At((a.Mask * toA + b.Mask * toB + c.Mask * toC) / area));
                    ref uint pixel = ref target[y * width + x];
                    pixel = Mix(pixel, above);
                }
        }

        private uint Mix(uint below, uint above)
        {
            // The multiplication copies the remaining alpha into all four bytes: alpha 64 leaves
            // 191, or 0xBFBFBFBF. Blend.Multiply below changes only the colour and keeps the alpha
            // that was there.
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
            // Adding 127 rounds to the nearest step, so 255 leaves the other factor unchanged.
            for (int shift = 0; shift < 32; shift += 8) product |= ((a >> shift & 255) * (b >> shift & 255) + 127) / 255 << shift;
            return product;
        }

        private static uint Add(uint a, uint b)
        {
            uint sum = 0;
            // Each channel stops at 255, as 200 + 100 does; a carry would spill into the next
            // channel.
            for (int shift = 0; shift < 32; shift += 8) sum |= Math.Min(255, (a >> shift & 255) + (b >> shift & 255)) << shift;
            return sum;
        }
    }

    /// <summary>The pixels of a texture, by shares of its size.</summary>
    private readonly ref struct Source(Texture texture, bool isTiled)
    {
        private readonly ReadOnlySpan<uint> pixels = MemoryMarshal.Cast<byte, uint>(texture.OwnPixels);
        private readonly int width = texture.Width, height = texture.Height;

        public bool IsThere => width > 0;

        public uint At(Vector2 share)
        {
            // Keeps only the fraction, also below zero: -0.25 becomes 0.75.
            if (isTiled) share -= new Vector2(MathF.Floor(share.X), MathF.Floor(share.Y));
            // A share of 1 would fall one past the last pixel, so it is held at the edge, as is
            // whatever lies outside an untiled picture.
            return pixels[Math.Clamp((int)(share.Y * height), 0, height - 1) * width + Math.Clamp((int)(share.X * width), 0, width - 1)];
        }
    }
}
