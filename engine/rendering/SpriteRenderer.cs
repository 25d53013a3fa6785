namespace Engine;

/// <summary>Shows a sprite in the world.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Sprite? sprite;
    public Color color = Color.White;
    public bool flipX, flipY;
    /// <summary>It goes on at both sides as if mirrored there, in views wider than it is. Its bounds stay its own.</summary>
    public bool hasMirroredSides;
    /// <summary>Adds its light to what lies behind instead of covering it.</summary>
    public bool isGlowing;
    /// <summary>What it is drawn with, if not plainly.</summary>
    public Material? material;
    /// <summary>How the sprite fills <see cref="size"/>.</summary>
    public ImageKind kind;
    /// <summary>In world units; a part that is 0 leaves the sprite its own size.</summary>
    public Vector2 size;

    public float Alpha
    {
        get => color.A;
        set => color = color.WithAlpha(value);
    }

    public override Bounds? Bounds
    {
        get
        {
            if (!sprite.IsAlive) return new Bounds(Position, Position);
            Rect area = Area(sprite);
            Vector3 low = new(flipX ? -area.Max.X : area.X, flipY ? -area.Max.Y : area.Y, 0);
            return new Bounds(low, low + new Vector3(area.Size, 0)).In(Transform.World);
        }
    }

    public override void Draw(DrawList list)
    {
        if (!sprite.IsAlive || color.A <= 0) return;
        Matrix4x4 world = Transform.World;
        float depth = list.Depth(world.Translation);
        uint shade = isGlowing ? color.Premultiplied & 0xFFFFFF : color.Premultiplied;
        Material shown = material.OrNone ?? sprite.Texture.Plain;
        if (size == Vector2.Zero)
        {
            sprite.Write(list.AddQuad(shown, sprite.Texture, sortingLayer, sortingOrder, depth), world, shade, flipX, flipY);
            if (!hasMirroredSides) return;
            foreach (float edge in (ReadOnlySpan<float>)[sprite.Area.X, sprite.Area.Max.X])
                sprite.Write(list.AddQuad(shown, sprite.Texture, sortingLayer, sortingOrder, depth), Matrix4x4.CreateTranslation(flipX ? -2 * edge : 2 * edge, 0, 0) * world, shade, !flipX, flipY);
            return;
        }
        if (flipX || flipY) world = Matrix4x4.CreateScale(flipX ? -1 : 1, flipY ? -1 : 1, 1) * world;
        SpritePatch patch = new(list, world, shade, shown, sprite.Texture, sprite) { Layer = sortingLayer, Order = sortingOrder, Depth = depth };
        Rect area = Area(sprite);
        if (kind == ImageKind.NinePart) patch.NineParts(area, 1 / sprite.PixelsPerUnit);
        else if (kind == ImageKind.Tiled) patch.Tiles(area, 1 / sprite.PixelsPerUnit);
        else patch.Quad(area.Min, area.Max, Vector2.Zero, Vector2.One);
    }

    private Rect Area(Sprite shown)
    {
        Vector2 whole = new(size.X > 0 ? size.X : shown.Area.Width, size.Y > 0 ? size.Y : shown.Area.Height);
        return Rect.Between(-shown.Pivot * whole, (Vector2.One - shown.Pivot) * whole);
    }
}
