namespace Engine;

/// <summary>A rectangle of a texture, with the point it is held by.</summary>
public sealed class Sprite(Texture texture, Vector2 corner, Vector2 size) : Asset
{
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
}
