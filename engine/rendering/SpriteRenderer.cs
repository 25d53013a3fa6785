namespace Engine;

/// <summary>Shows a sprite in the world.</summary>
public sealed class SpriteRenderer : Renderer, IColored
{
    public Sprite? sprite;
    public Color color = Color.White;
    public bool flipX, flipY;
    /// <summary>Adds its light to what lies behind instead of covering it.</summary>
    public bool isGlowing;
    /// <summary>What it is drawn with, if not plainly.</summary>
    public Material? material;

    Color IColored.Color
    {
        get => color;
        set => color = value;
    }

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
            Rect area = sprite.Area;
            Vector3 low = new(flipX ? -area.Max.X : area.X, flipY ? -area.Max.Y : area.Y, 0);
            return new Bounds(low, low + new Vector3(area.Size, 0)).In(Transform.World);
        }
    }

    public override void Draw(DrawList list)
    {
        if (!sprite.IsAlive || color.A <= 0) return;
        Matrix4x4 world = Transform.World;
        Span<Vertex> corners = list.AddQuad(material.OrNone ?? sprite.Texture.Plain, sprite.Texture, sortingLayer, sortingOrder, list.Depth(world.Translation));
        sprite.Write(corners, world, isGlowing ? color.Premultiplied & 0xFFFFFF : color.Premultiplied, flipX, flipY);
    }
}
