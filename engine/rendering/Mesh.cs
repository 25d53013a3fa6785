namespace Engine;

/// <summary>Triangles made in code or by the content build.</summary>
public sealed class Mesh
{
    /// <summary>A square of one unit around its middle.</summary>
    public static readonly Mesh Quad = new()
    {
        Points = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0)],
        Pictures = [new(0, 1), new(0, 0), new(1, 0), new(1, 1)],
        Triangles = [0, 1, 2, 0, 2, 3],
    };

    public required Vector3[] Points { get; init; }
    /// <summary>Where each point lies on the texture, from its upper left (0, 0) to its lower right (1, 1).</summary>
    public required Vector2[] Pictures { get; init; }
    /// <summary>Three points each.</summary>
    public required ushort[] Triangles { get; init; }
    /// <summary>One for each point; white if there are none.</summary>
    public Color[]? Colors { get; init; }

    public Bounds Bounds
    {
        get
        {
            Bounds box = new(Points[0], Points[0]);
            foreach (Vector3 point in Points) box = box.With(point);
            return box;
        }
    }
}
