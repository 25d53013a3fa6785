using System.Collections.ObjectModel;

namespace Engine;

/// <summary>A rectangle of a texture, with the point it is held by.</summary>
public sealed class Sprite(Texture texture, Vector2 corner, Vector2 size) : Asset
{
    private Texture? alone;

    /// <summary>The whole of a texture.</summary>
    public Sprite(Texture texture) : this(texture, Vector2.Zero, texture.Size) { }

    public Texture Texture => texture;
    /// <summary>Upper left corner, in pixels of the texture.</summary>
    public Vector2 Corner => corner;
    /// <summary>In pixels of the texture.</summary>
    public Vector2 Size => size;
    /// <summary>From the lower left (0, 0) to the upper right (1, 1).</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);
    public float PixelsPerUnit { get; init; } = 80;
    /// <summary>Left, bottom, right and top of what a nine-part picture does not stretch, in pixels.</summary>
    public Vector4 Border { get; init; }
    /// <summary>Where others belong on it, by name: a seat, the middle of a mirror. In world units from the pivot.</summary>
    public IReadOnlyDictionary<string, Vector2> Places { get; init; } = ReadOnlyDictionary<string, Vector2>.Empty;

    /// <summary>This picture alone, as a texture of its own: for masks, colouring and whatever else works on whole textures.</summary>
    public Texture Alone => alone.OrNone ?? (alone = size == texture.Size ? texture : Drawing.IsOn ? new CutTexture(this) : CutTexture.ByHand(this));

    /// <summary>Its place around the point it is held by, in world units.</summary>
    public Rect Area => new(-Pivot.X * size.X / PixelsPerUnit, -Pivot.Y * size.Y / PixelsPerUnit, size.X / PixelsPerUnit, size.Y / PixelsPerUnit);

    /// <summary>Writes its corners as <see cref="DrawList.AddQuad"/> wants them.</summary>
    internal void Write(Span<Vertex> points, in Matrix4x4 place, uint color, bool flipX = false, bool flipY = false)
    {
        Rect area = Area;
        Vector2 low = area.Min, high = area.Max;
        if (flipX) (low.X, high.X) = (-low.X, -high.X);
        if (flipY) (low.Y, high.Y) = (-low.Y, -high.Y);
        Vector2 from = corner / texture.Size, to = from + size / texture.Size;
        points[0] = new Vertex(Vector3.Transform(new Vector3(low, 0), place), color, new Vector2(from.X, to.Y), new Vector2(0, 1));
        points[1] = new Vertex(Vector3.Transform(new Vector3(low.X, high.Y, 0), place), color, from, Vector2.Zero);
        points[2] = new Vertex(Vector3.Transform(new Vector3(high, 0), place), color, new Vector2(to.X, from.Y), new Vector2(1, 0));
        points[3] = new Vertex(Vector3.Transform(new Vector3(high.X, low.Y, 0), place), color, to, Vector2.One);
    }
}
