namespace Engine;

/// <summary>Shows a sprite in the world.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Sprite? sprite;
    public Color color = Color.White;
    public bool flipX, flipY;
    /// <summary>Adds its light to what lies behind instead of covering it.</summary>
    public bool isGlowing;
    /// <summary>What it is drawn with, if not plainly.</summary>
    public Material? material;

    public float Alpha
    {
        get => color.A;
        set => color = color.WithAlpha(value);
    }

    public override void Draw(DrawList list)
    {
        if (!sprite.IsAlive || color.A <= 0) return;
        Matrix4x4 world = Transform.World;
        Span<Vertex> corners = list.AddQuad(material.OrNone ?? sprite.Texture.Plain, sprite.Texture, sortingLayer, sortingOrder, list.Depth(world.Translation));
        Vector2 size = sprite.Size / sprite.PixelsPerUnit, low = -sprite.Pivot * size, high = low + size;
        if (flipX) (low.X, high.X) = (-low.X, -high.X);
        if (flipY) (low.Y, high.Y) = (-low.Y, -high.Y);
        Vector2 from = sprite.Corner / sprite.Texture.Size, to = from + sprite.Size / sprite.Texture.Size;
        uint shade = isGlowing ? color.Premultiplied & 0xFFFFFF : color.Premultiplied;
        corners[0] = new Vertex(Vector3.Transform(new Vector3(low, 0), world), shade, new Vector2(from.X, to.Y), new Vector2(0, 1));
        corners[1] = new Vertex(Vector3.Transform(new Vector3(low.X, high.Y, 0), world), shade, from, Vector2.Zero);
        corners[2] = new Vertex(Vector3.Transform(new Vector3(high, 0), world), shade, new Vector2(to.X, from.Y), new Vector2(1, 0));
        corners[3] = new Vertex(Vector3.Transform(new Vector3(high.X, low.Y, 0), world), shade, to, Vector2.One);
    }
}
