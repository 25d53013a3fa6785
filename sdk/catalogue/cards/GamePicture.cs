namespace KamoKIDS.Subscription.UI;

/// <summary>A picture with round corners that fills its rectangle; what does not fit in proportion is cut off.</summary>
public sealed class GamePicture : Graphic
{
    private const int STEPS = 6, POINTS = 4 * (STEPS + 1);
    /// <summary>Half the width in which an edge fades.</summary>
    private const float SOFT = 1;

    private static readonly ushort[] triangles = Triangles();

    public float upperRadius = 40, lowerRadius = 40;

    [Data] public Texture? Texture { get; set; }

    public override void Draw(DrawList list, Color color)
    {
        Rect area = RectTransform.Rect;
        if (!Texture.IsAlive || area.IsEmpty) return;
        Vector2 seen = Vector2.Min(Vector2.One, new Vector2(Texture.Size.Y * area.Width / area.Height / Texture.Size.X, Texture.Size.X * area.Height / area.Width / Texture.Size.Y));
        Span<Vertex> points = list.Add(Texture.Plain, 1 + 2 * POINTS, triangles, 0, 0, 0, Texture);
        Matrix4x4 world = Transform.World;
        uint solid = color.Premultiplied;
        points[0] = At(area.Center, solid);
        for (int i = 0; i < POINTS; i++)
        {
            int corner = i / (STEPS + 1); // upper right, upper left, lower left, lower right
            (float sine, float cosine) = MathF.SinCos((corner + i % (STEPS + 1) / (float)STEPS) * MathF.PI / 2);
            float radius = corner < 2 ? upperRadius : lowerRadius;
            Vector2 way = new(cosine, sine), middle = new(corner is 0 or 3 ? area.Max.X - radius : area.X + radius, corner < 2 ? area.Max.Y - radius : area.Y + radius);
            points[1 + i] = At(middle + way * (radius - SOFT), solid);
            points[1 + POINTS + i] = At(middle + way * (radius + SOFT), 0);
        }

        Vertex At(Vector2 place, uint tint)
        {
            Vector2 share = (place - area.Min) / area.Size, part = new Vector2(0.5f) + (share - new Vector2(0.5f)) * seen;
            return new Vertex(Vector3.Transform(new Vector3(place, 0), world), tint, new Vector2(part.X, 1 - part.Y), share);
        }
    }

    /// <summary>A fan from the middle to the inner ring, and a band from there to the outer one.</summary>
    private static ushort[] Triangles()
    {
        List<ushort> all = [];
        for (int i = 0; i < POINTS; i++)
        {
            ushort inner = (ushort)(1 + i), next = (ushort)(1 + (i + 1) % POINTS), outer = (ushort)(inner + POINTS), nextOuter = (ushort)(next + POINTS);
            all.AddRange([0, next, inner, inner, next, outer, outer, next, nextOuter]);
        }
        return [.. all];
    }
}
