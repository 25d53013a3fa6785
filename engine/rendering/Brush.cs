namespace Engine;

/// <summary>
/// Paints strokes into a texture: a round dab at each new point and a band from the last one. It has a camera of its own that never
/// clears, so what it painted stays.
/// </summary>
public sealed class Brush : Component
{
    /// <summary>Pixels of both pictures, at 100 to a world unit. The band is held by its left end.</summary>
    private const float PICTURE = 128, PIXELS = 100;

    public Sprite circle = null!, bar = null!;
    /// <summary>Where it paints: what this camera sees lands in its texture.</summary>
    public Camera camera = null!;
    /// <summary>In pixels of the texture.</summary>
    public float width = 48;
    public Color color = Color.White;
    public Material? material;

    private SpriteRenderer? dab, band;
    private Vector3 last;

    /// <summary>A stroke is under way.</summary>
    public bool IsPainting { get; private set; }

    /// <summary>Paints up to a point of the world; the first one of a stroke is a single dab.</summary>
    public void PaintTo(Vector3 point)
    {
        if (IsPainting && Distance(last, point) * PIXELS <= 1) return; // too near to paint anew
        if (!IsPainting) last = point;
        Show(ref dab, circle, point, width / PICTURE);
        if (IsPainting)
        {
            Show(ref band, bar, last, width / PICTURE);
            Vector2 way = new(point.X - last.X, point.Y - last.Y);
            band!.Transform.LocalScale = new Vector3(way.Length() * PIXELS / PICTURE, width / PICTURE, 1);
            band.Transform.LocalAngles = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * (180 / MathF.PI));
        }
        Draw();
        last = point;
        IsPainting = true;
    }

    /// <summary>The finger is gone; the next point begins another stroke.</summary>
    public void End() => IsPainting = false;

    /// <summary>One dab of any width, for a bucket of paint that spreads.</summary>
    public void Dab(Vector3 point, float size)
    {
        Show(ref dab, circle, point, size / PICTURE);
        Draw();
    }

    public override void OnDisabled() => End();

    private void Draw()
    {
        camera.DrawNow();
        if (dab.IsAlive) dab.Enabled = false;
        if (band.IsAlive) band.Enabled = false;
    }

    private void Show(ref SpriteRenderer? shape, Sprite picture, Vector3 place, float scale)
    {
        if (!shape.IsAlive) shape = new SceneObject("Stroke", Transform).AddComponent<SpriteRenderer>();
        shape.Object.Layer = BitOperations.TrailingZeroCount(camera.layers); // only this camera sees it
        (shape.sprite, shape.color, shape.material) = (picture, color, material);
        shape.Transform.WorldPosition = place;
        shape.Transform.LocalScale = new Vector3(scale);
        shape.Enabled = true;
    }

    private static float Distance(Vector3 from, Vector3 to) => Vector2.Distance(new Vector2(from.X, from.Y), new Vector2(to.X, to.Y));
}
