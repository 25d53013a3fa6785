/// <summary>Shows a picture on a surface with four free corners.</summary>
public sealed class CustomMeshFilter : Component
{
    public MeshRenderer meshFilter = null!;
    public Vector3[] verts = [];
    public Vector2[] uvs = [];
    public int[] tris = [];

    public override void OnStarted() => meshFilter.mesh = new Mesh { Points = verts, Pictures = uvs, Triangles = [.. tris.Select(static point => (ushort)point)] };
}
