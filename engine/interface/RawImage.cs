namespace Engine;

/// <summary>A whole texture on a canvas: a painting, a photo, the picture of a second camera.</summary>
public sealed class RawImage : Graphic
{
    private Texture? texture;
    private Rect part = new(0, 0, 1, 1);

    [Data] public Texture? Texture { get => texture; set => texture = value; }
    /// <summary>The part of the texture that is shown, from the lower left (0, 0) to the upper right (1, 1).</summary>
    [Data] public Rect Part { get => part; set => part = value; }
}
