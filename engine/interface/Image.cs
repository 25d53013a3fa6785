namespace Engine;

public enum ImageKind
{
    /// <summary>The whole picture, stretched over the rectangle.</summary>
    Plain,
    /// <summary>The picture's border keeps its size, the rest stretches.</summary>
    NinePart,
    /// <summary>Repeated in its own size.</summary>
    Tiled,
    /// <summary>Only a share of it, as a bar or a clock hand uncovers it.</summary>
    Filled,
}

/// <summary>From where a filled image grows.</summary>
public enum FillFrom { Left, Right, Bottom, Top, ClockwiseFromTop, CounterclockwiseFromTop }

/// <summary>A picture on a canvas.</summary>
public sealed class Image : Graphic
{
    /// <summary>Canvas units that a pixel of the 1280 x 720 drawings takes.</summary>
    public const float DRAWN_PIXEL = 1536f / 720;

    private static readonly ushort[] nineParts = Grid(3, 3), fan = [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6];

    /// <summary>Without one it is a plain surface in its colour.</summary>
    [Data] public Sprite? Sprite { get; set; }
    /// <summary>Shown instead of its own picture, as long as there is one.</summary>
    public Sprite? Override { get; set; }
    [Data] public ImageKind Kind { get; set; }
    [Data] public FillFrom FillFrom { get; set; }
    /// <summary>From 0 to 1.</summary>
    [Data] public float FillAmount { get; set => field = Math.Clamp(value, 0, 1); } = 1;
    /// <summary>How much larger than drawn a border or tile is.</summary>
    [Data] public float BorderScale { get; set; } = 1;
    /// <summary>The picture stays in proportion and is centred in the rectangle.</summary>
    [Data] public bool KeepsAspect { get; set; }
    /// <summary>What it is drawn with, if not plainly.</summary>
    [Data] public Material? Material { get; set; }

    /// <summary>The size in which its picture was drawn, in canvas units.</summary>
    public Vector2 NativeSize => Shown.IsAlive ? Shown.Size * UnitsPerPixel : Vector2.Zero;

    private Sprite? Shown => Override.OrNone ?? Sprite;
    private Texture Picture => Shown.IsAlive ? Shown.Texture : GlyphAtlas.Current.White;
    private float UnitsPerPixel => 80 / Shown!.PixelsPerUnit * DRAWN_PIXEL;

    /// <summary>Takes the size in which its picture was drawn.</summary>
    public void SetNativeSize()
    {
        if (!Shown.IsAlive) return;
        RectTransform.SetSize(0, NativeSize.X);
        RectTransform.SetSize(1, NativeSize.Y);
    }

    public override Vector2 PreferredSize(float width) => NativeSize;

    public override void Draw(DrawList list, Color color)
    {
        Rect area = RectTransform.Rect;
        if (Shown is { IsDestroyed: true } || area.IsEmpty) return;
        Patch patch = new(list, Transform.World, color.Premultiplied, Material.OrNone ?? Picture.Plain, Picture, Shown);
        if (KeepsAspect && Shown.IsAlive)
        {
            float scale = MathF.Min(area.Width / Shown.Size.X, area.Height / Shown.Size.Y);
            area = Rect.Between(area.Center - Shown.Size * scale / 2, area.Center + Shown.Size * scale / 2);
        }
        switch (Kind)
        {
            case ImageKind.NinePart when Shown.IsAlive: DrawNineParts(patch, area); break;
            case ImageKind.Tiled when Shown.IsAlive: DrawTiles(patch, area); break;
            case ImageKind.Filled when FillFrom >= FillFrom.ClockwiseFromTop: DrawClock(patch, area); break;
            case ImageKind.Filled: DrawBar(patch, area); break;
            default: patch.Quad(area.Min, area.Max, Vector2.Zero, Vector2.One); break;
        }
    }

    private void DrawNineParts(in Patch patch, Rect area)
    {
        Vector4 border = Shown!.Border;
        float unit = UnitsPerPixel * BorderScale;
        Vector2 low = new Vector2(border.X, border.Y) * unit, high = new Vector2(border.Z, border.W) * unit;
        float fit = MathF.Min(1, MathF.Min(area.Width / MathF.Max(low.X + high.X, 1e-6f), area.Height / MathF.Max(low.Y + high.Y, 1e-6f))); // a small one gets smaller corners
        ReadOnlySpan<float> xs = [area.X, area.X + low.X * fit, area.Max.X - high.X * fit, area.Max.X], ys = [area.Y, area.Y + low.Y * fit, area.Max.Y - high.Y * fit, area.Max.Y];
        Vector2 size = Shown.Size;
        ReadOnlySpan<float> us = [0, border.X / size.X, 1 - border.Z / size.X, 1], vs = [0, border.Y / size.Y, 1 - border.W / size.Y, 1];
        Span<Vertex> points = patch.Points(16, nineParts);
        for (int i = 0; i < 16; i++) points[i] = patch.At(new Vector2(xs[i % 4], ys[i / 4]), new Vector2(us[i % 4], vs[i / 4]));
    }

    private void DrawTiles(in Patch patch, Rect area)
    {
        Vector2 tile = Shown!.Size * (UnitsPerPixel * BorderScale);
        if (area.Width / tile.X * (area.Height / tile.Y) > 10000) return;
        for (float y = area.Y; y < area.Max.Y - 0.01f; y += tile.Y)
            for (float x = area.X; x < area.Max.X - 0.01f; x += tile.X)
            {
                Vector2 low = new(x, y), high = Vector2.Min(low + tile, area.Max);
                patch.Quad(low, high, Vector2.Zero, (high - low) / tile);
            }
    }

    private void DrawBar(in Patch patch, Rect area)
    {
        if (FillAmount <= 0) return;
        Vector2 low = Vector2.Zero, high = Vector2.One;
        if (FillFrom == FillFrom.Left) high.X = FillAmount;
        else if (FillFrom == FillFrom.Right) low.X = 1 - FillAmount;
        else if (FillFrom == FillFrom.Bottom) high.Y = FillAmount;
        else low.Y = 1 - FillAmount;
        patch.Quad(area.Min + area.Size * low, area.Min + area.Size * high, low, high);
    }

    /// <summary>A fan around the middle: the point above it, the corners that are passed, and where the hand stands.</summary>
    private void DrawClock(in Patch patch, Rect area)
    {
        if (FillAmount <= 0) return;
        float side = FillFrom == FillFrom.ClockwiseFromTop ? 1 : -1;
        int corners = Math.Min(4, (int)(FillAmount * 4 + 0.5f));
        Span<Vertex> points = patch.Points(corners + 3, fan.AsSpan(0, (corners + 1) * 3));
        points[0] = Share(patch, area, new Vector2(0.5f, 0.5f));
        for (int i = 0; i <= corners + 1; i++)
        {
            float turn = i == 0 ? 0 : i <= corners ? (i - 0.5f) / 4 : FillAmount;
            (float sine, float cosine) = MathF.SinCos(turn * MathF.Tau);
            Vector2 hand = new Vector2(sine * side, cosine) / MathF.Max(MathF.Abs(sine), MathF.Abs(cosine));
            points[i + 1] = Share(patch, area, new Vector2(0.5f) + hand / 2);
        }

        static Vertex Share(in Patch patch, Rect area, Vector2 share) => patch.At(area.Min + area.Size * share, share);
    }

    private static ushort[] Grid(int columns, int rows)
    {
        List<ushort> corners = [];
        for (int y = 0; y < rows; y++)
            for (int x = 0; x < columns; x++)
            {
                int low = y * (columns + 1) + x, high = low + columns + 1;
                corners.AddRange([(ushort)low, (ushort)high, (ushort)(high + 1), (ushort)low, (ushort)(high + 1), (ushort)(low + 1)]);
            }
        return [.. corners];
    }

    /// <summary>Writes points of this image: places in its rectangle, shares of its picture from the lower left.</summary>
    private readonly ref struct Patch(DrawList list, Matrix4x4 world, uint shade, Material material, Texture picture, Sprite? sprite)
    {
        private readonly Vector2 from = sprite.IsAlive ? (sprite.Corner + new Vector2(0, sprite.Size.Y)) / picture.Size : GlyphAtlas.WhitePoint;
        private readonly Vector2 size = sprite.IsAlive ? sprite.Size * new Vector2(1, -1) / picture.Size : Vector2.Zero;

        public Span<Vertex> Points(int count, ReadOnlySpan<ushort> triangles) => list.Add(material, count, triangles, 0, 0, 0, picture);

        public Vertex At(Vector2 place, Vector2 share) => new(Vector3.Transform(new Vector3(place, 0), world), shade, from + size * share, new Vector2(share.X, 1 - share.Y));

        public void Quad(Vector2 low, Vector2 high, Vector2 shareLow, Vector2 shareHigh)
        {
            Span<Vertex> points = list.AddQuad(material, picture, 0, 0, 0);
            points[0] = At(low, shareLow);
            points[1] = At(new Vector2(low.X, high.Y), new Vector2(shareLow.X, shareHigh.Y));
            points[2] = At(high, shareHigh);
            points[3] = At(new Vector2(high.X, low.Y), new Vector2(shareHigh.X, shareLow.Y));
        }
    }
}
