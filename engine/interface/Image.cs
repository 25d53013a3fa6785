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

    private static readonly ushort[] fan = [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6];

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
        SpritePatch patch = new(list, Transform.World, color.Premultiplied, Material.OrNone ?? Picture.Plain, Picture, Shown);
        if (KeepsAspect && Shown.IsAlive)
        {
            float scale = MathF.Min(area.Width / Shown.Size.X, area.Height / Shown.Size.Y);
            area = Rect.Between(area.Center - Shown.Size * scale / 2, area.Center + Shown.Size * scale / 2);
        }
        switch (Kind)
        {
            case ImageKind.NinePart when Shown.IsAlive: patch.NineParts(area, UnitsPerPixel * BorderScale); break;
            case ImageKind.Tiled when Shown.IsAlive: patch.Tiles(area, UnitsPerPixel * BorderScale); break;
            case ImageKind.Filled when FillFrom >= FillFrom.ClockwiseFromTop: DrawClock(patch, area); break;
            case ImageKind.Filled: DrawBar(patch, area); break;
            default: patch.Quad(area.Min, area.Max, Vector2.Zero, Vector2.One); break;
        }
    }

    private void DrawBar(in SpritePatch patch, Rect area)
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
    private void DrawClock(in SpritePatch patch, Rect area)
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

        static Vertex Share(in SpritePatch patch, Rect area, Vector2 share) => patch.At(area.Min + area.Size * share, share);
    }
}
