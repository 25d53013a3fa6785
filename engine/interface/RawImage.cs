namespace Engine;

/// <summary>A whole texture on a canvas: a painting, a photo, the picture of a second camera.</summary>
public sealed class RawImage : Graphic
{
    [Data] public Texture? Texture { get; set; }
    /// <summary>The part of the texture that is shown, from the lower left (0, 0) to the upper right (1, 1).</summary>
    [Data] public Rect Part { get; set; } = new(0, 0, 1, 1);
    /// <summary>What it is drawn with, if not plainly.</summary>
    [Data] public Material? Material { get; set; }

    public override void Draw(DrawList list, Color color)
    {
        if (!Texture.IsAlive && !Material.IsAlive) return;
        Span<Vertex> points = list.AddQuad(Material.OrNone ?? Texture!.Plain, Texture, 0, 0, 0);
        Matrix4x4 world = Transform.World;
        Rect area = RectTransform.Rect;
        for (int i = 0; i < 4; i++)
        {
            Vector2 share = new(i / 2, i is 1 or 2 ? 1 : 0), seen = Part.Min + Part.Size * share;
            points[i] = new Vertex(Vector3.Transform(new Vector3(area.Min + area.Size * share, 0), world), color.Premultiplied, new Vector2(seen.X, 1 - seen.Y), new Vector2(share.X, 1 - share.Y));
        }
    }
}
