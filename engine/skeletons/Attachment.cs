namespace Engine;

/// <summary>A picture on a shape that moves with bones. The shape is shared; changing the picture never touches the motion.</summary>
/// <param name="Name">Its drawing: "hair-front/waves".</param>
/// <param name="Tint">Premultiplied. A drawing in a single colour is kept white and tinted.</param>
/// <param name="Shifts">Bones that it moves while it is shown: high hair lifts the crown.</param>
public sealed record Attachment(string Name, SkeletonMesh Mesh, SkeletonPicture Picture, uint Tint = uint.MaxValue, BoneShift[]? Shifts = null)
{
    /// <summary>The same shape with a sprite's picture, which fills the whole of it and brings its own material.</summary>
    public Attachment On(Sprite sprite, Material material) => this with { Picture = new SkeletonPicture(sprite, material), Tint = uint.MaxValue };
}

public readonly record struct BoneShift(int Bone, Vector2 By);

/// <summary>Points with up to three bones each. With a single bone they lie around it, otherwise in their place on the figure.</summary>
public sealed class SkeletonMesh
{
    public required Vector2[] Points { get; init; }
    /// <summary>From (0, 0) to (1, 1) within the picture, y down.</summary>
    public required Vector2[] Picture { get; init; }
    public required ushort[] Triangles { get; init; }
    /// <summary>The only bone, or -1.</summary>
    public required int Bone { get; init; }
    /// <summary>It stays where it is drawn when something shifts its bone.</summary>
    public required bool IsInPlace { get; init; }
    public required BoneWeights[] Weights { get; init; }

    /// <summary>From places in the picture to its points around the bone.</summary>
    internal Matrix3x2 Placing => field == default ? field = FindPlacing() : field;

    /// <summary>The picture lies flat on its points, so three of its corners tell where all of it is.</summary>
    private Matrix3x2 FindPlacing()
    {
        int corner = Farthest(-1, -1), right = Farthest(1, -1), below = Farthest(-1, 1);
        Matrix3x2 picture = Sides(Picture), points = Sides(Points);
        return Matrix3x2.Invert(picture, out Matrix3x2 inverse) ? inverse * points : points;

        int Farthest(float x, float y) => Array.IndexOf(Picture, Picture.MaxBy(place => place.X * x + place.Y * y));
        Matrix3x2 Sides(Vector2[] of) =>
            new(of[right].X - of[corner].X, of[right].Y - of[corner].Y, of[below].X - of[corner].X, of[below].Y - of[corner].Y, of[corner].X, of[corner].Y);
    }
}

/// <summary>The bones of a point, the strongest first. What the first two leave of 1 is the third one's.</summary>
public readonly record struct BoneWeights(byte A, byte B, byte C, float WeightA, float WeightB);
