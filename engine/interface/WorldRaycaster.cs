namespace Engine;

/// <summary>
/// Finds the things of the world that want to be told of fingers: those with a collider and something that listens on the same
/// object or above it. The camera that draws last is asked first.
/// </summary>
internal sealed class WorldRaycaster : IRaycaster
{
    private readonly Collider2[] flat = new Collider2[32];

    public void Raycast(Vector2 pixel, List<Hit> hits)
    {
        List<Camera> cameras = Drawing.Cameras;
        for (int i = cameras.Count - 1; i >= 0 && hits.Count == 0; i--)
            if (!cameras[i].target.IsAlive && cameras[i].PixelArea.Contains(pixel)) Look(cameras[i], pixel, hits);
    }

    private void Look(Camera camera, Vector2 pixel, List<Hit> hits)
    {
        Vector3 near = camera.ScreenToWorld(pixel, camera.near), way = Vector3.Normalize(camera.ScreenToWorld(pixel, camera.near + 1) - near);
        if (MathF.Abs(way.Z) > 1e-6f)
        {
            Vector3 point = near - way * (near.Z / way.Z);
            int count = Math.Min(flat.Length, World2.QueryPoint(new Vector2(point.X, point.Y), camera.layers, flat));
            for (int i = 0; i < count; i++)
                if (IsListening(flat[i])) hits.Insert(PlaceOf(flat[i].Transform, hits), new Hit(flat[i].Object, point with { Z = flat[i].Position.Z }));
            Array.Clear(flat);
        }
        if (hits.Count > 0) return;
        Collider3? solid = World3.CastRay(near, way, camera.layers, out float distance, withTriggers: true);
        if (solid.IsAlive && distance < camera.far && IsListening(solid)) hits.Add(new Hit(solid.Object, near + way * distance));
    }

    /// <summary>Children come before their parents, as on canvases: what lies at the back of a tray is taken, not the tray.</summary>
    private static int PlaceOf(Transform thing, List<Hit> hits)
    {
        for (int i = 0; i < hits.Count; i++)
            if (Carries(hits[i].Object.Transform, thing)) return i;
        return hits.Count;
    }

    private static bool Carries(Transform parent, Transform thing) => thing.Parent.IsAlive && (thing.Parent == parent || Carries(parent, thing.Parent));

    private static bool IsListening(Component thing) =>
        Pointers.Find<IPointerDown>(thing.Object).IsAlive || Pointers.Find<IPointerClick>(thing.Object).IsAlive || Pointers.Find<IDrag>(thing.Object).IsAlive || Pointers.Find<IScroll>(thing.Object).IsAlive;
}
