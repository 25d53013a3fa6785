/// <summary>How make-up comes onto a face.</summary>
public enum MakeUpApplyMode
{
    /// <summary>Where the brush passes.</summary>
    Paint = 0,
    /// <summary>The same, with strokes that go up.</summary>
    EyelashesPaint = 1,
    /// <summary>All of it, a little more with each swipe.</summary>
    FadeIn = 2,
    BlushPaint = 3,
}

public enum FaceDirection { Left = 0, Right = 1, Front = 2 }

/// <summary>
/// A part of the face that is being made up. Its mask lies in the picture and moves with the face: a brush in the world is followed to
/// the place of the picture that it touches.
/// </summary>
public sealed class MakeUpPaintArea
{
    private const float INIT_MATERIAL_TRANSPARENCY = 0.35f, SWIPE_SHARE = 1 / 6f, SWIPE_START = 0.4f;
    private const int ALPHA_THRESHOLD = 245, PIXELS_PER_UNIT = 100;
    /// <summary>How thick a brush is for what it paints, and that for lashes; never thinner than a number of pixels.</summary>
    private const float BRUSH_SHARE = 0.5f, LASH_BRUSH_SHARE = 0.8f, SMALLEST_BRUSH = 48;
    /// <summary>The area is complete when less than this share of its mask is still transparent.</summary>
    private const float COMPLETION_SHARE = 0.5f;
    /// <summary>Little has happened since the last look when more than this share of it is left.</summary>
    private const float PROGRESS = 0.9f;

    private readonly SkeletonRenderer figure;
    private readonly int slot;
    private readonly List<Material> materials = [];
    private readonly List<Texture> pictures = [];
    private RenderTexture? mask;
    private byte[]? colors;
    private int swipeCount, initTransparentPixels, lastTransparent;
    private float lastAlpha;

    public MakeUpPaintArea(SkeletonRenderer figure, string slot, FaceDirection side, MakeUpApplyMode mode) =>
        (this.figure, this.slot, AreaSide, Mode) = (figure, figure.data.Slot(slot), side, mode);

    public FaceDirection AreaSide { get; }
    public MakeUpApplyMode Mode { get; }
    public bool IsCompleted { get; private set; }
    /// <summary>Of its mask, as of the last count.</summary>
    public int TransparentPixels { get; private set; }
    public int CompletionThreshold { get; private set; }
    public RenderTexture? RenderTex => mask;
    /// <summary>Something was painted.</summary>
    public bool IsDrawn
    {
        get
        {
            Count();
            return !mask.IsAlive ? swipeCount > 0 : TransparentPixels < initTransparentPixels;
        }
    }
    /// <summary>How solid make-up is that fades in.</summary>
    public float Alpha => materials.Count > 0 ? materials[0].Color.A : 0;
    /// <summary>Its middle in the world, as the face is held now.</summary>
    public Vector3 PaintPosition => figure.FromPicture(slot, new Vector2(0.5f)) ?? figure.Position;
    /// <summary>From its middle to its sides, in world units.</summary>
    public Vector2 HalfSize => figure.FromPicture(slot, Vector2.One) is { } corner ? Vector2.Abs(new Vector2(corner.X, corner.Y) - new Vector2(PaintPosition.X, PaintPosition.Y)) : Vector2.Zero;

    /// <summary>Puts a tool's make-up there, not to be seen yet. Every shape of an eye or a mouth is seen through the same mask.</summary>
    /// <param name="tool">What the tool puts on a face.</param>
    /// <param name="painted">Gets what belongs to this area.</param>
    public void Bind(Skin tool, Skin painted)
    {
        Release();
        IsCompleted = false;
        swipeCount = 0;
        List<(SkinEntry Entry, Texture Picture)> shapes = [];
        for (int i = 0; i < tool.Count; i++)
            if (tool[i].Slot == slot && tool[i].Attachment.Picture.ToTexture() is { } picture) shapes.Add((tool[i], picture));
        if (shapes.Count == 0) return;
        Texture largest = shapes.MaxBy(static shape => shape.Picture.Width * shape.Picture.Height).Picture;
        if (Mode != MakeUpApplyMode.FadeIn) mask = new RenderTexture(largest.Width, largest.Height);
        foreach ((SkinEntry entry, Texture picture) in shapes)
        {
            Material material = new(entry.Attachment.Name, !mask.IsAlive ? Effect.Plain : Effect.Masked);
            material.SetTexture("_MainTex", picture);
            if (!mask.IsAlive) material.SetColor("_Color", Color.White.WithAlpha(INIT_MATERIAL_TRANSPARENCY));
            else material.SetTexture("_MaskTex", mask);
            materials.Add(material);
            pictures.Add(picture);
            painted.Set(entry.Slot, entry.Name, entry.Attachment.On(new Sprite(picture), material) with { Tint = entry.Attachment.Tint });
        }
        Count();
        initTransparentPixels = lastTransparent = TransparentPixels;
        CompletionThreshold = (int)(TransparentPixels * COMPLETION_SHARE);
    }

    // ---- the brush

    /// <summary>Follows the brush. What it paints beside the picture is lost.</summary>
    /// <returns>Whether it is on the picture.</returns>
    public bool PaintTo(Brush brush, Vector3 point)
    {
        if (!mask.IsAlive || figure.ToPicture(slot, point) is not { } place) return false;
        brush.camera.target = mask;
        brush.camera.size = mask.Height / 2f / PIXELS_PER_UNIT;
        Vector2 size = mask.Size / PIXELS_PER_UNIT;
        brush.camera.Transform.LocalPosition = new Vector3(size / 2, -5);
        brush.width = MathF.Max(SMALLEST_BRUSH, mask.Height * (Mode == MakeUpApplyMode.EyelashesPaint ? LASH_BRUSH_SHARE : BRUSH_SHARE));
        brush.PaintTo(brush.camera.Transform.Parent!.ToWorld(new Vector3(place.X * size.X, (1 - place.Y) * size.Y, 0)));
        return Covers(place);
    }

    public bool Covers(Vector3 point) => figure.ToPicture(slot, point) is { } place && Covers(place);
    private static bool Covers(Vector2 place) => place is { X: > -0.2f and < 1.2f, Y: > -0.2f and < 1.2f };

    /// <summary>Make-up that fades in gets more solid.</summary>
    public void Swipe()
    {
        float alpha = MathF.Min(1, (++swipeCount) * SWIPE_SHARE + SWIPE_START);
        foreach (Material material in materials) material.SetColor("_Color", Color.White.WithAlpha(alpha));
    }

    // ---- how far it is

    public bool CheckIfAreaIsCompleted()
    {
        Count();
        if (!mask.IsAlive ? Alpha < 1 : TransparentPixels >= CompletionThreshold) return false;
        CompleteArea();
        return true;
    }

    /// <returns>Nothing much has happened since this was last asked.</returns>
    public bool CheckLastFrameProgress()
    {
        bool isStuck = !mask.IsAlive ? Alpha <= lastAlpha : TransparentPixels >= (int)(lastTransparent * PROGRESS);
        (lastAlpha, lastTransparent) = (Alpha, TransparentPixels);
        return isStuck;
    }

    /// <summary>All of the make-up is seen.</summary>
    public void CompleteArea()
    {
        IsCompleted = true;
        mask.OrNone?.Clear(Color.White);
    }

    private void Count()
    {
        if (!mask.IsAlive) return;
        colors = mask.ReadPixels(colors);
        int transparent = 0;
        for (int i = 3; i < colors.Length; i += 4)
            if (colors[i] < ALPHA_THRESHOLD) transparent++;
        TransparentPixels = transparent;
    }

    /// <summary>Its make-up is worn like any other by now, or gone.</summary>
    public void Release()
    {
        mask.OrNone?.Release();
        mask = null;
        foreach (Texture picture in pictures) picture.Release();
        pictures.Clear();
        materials.Clear();
    }
}
