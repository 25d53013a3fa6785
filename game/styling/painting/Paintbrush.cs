/// <summary>
/// Paints into textures, in colours or patterns. Places on a texture go from its lower left (0, 0) to its upper right (1, 1).
/// A bucket of paint spreads for a moment; whoever wants to see the result calls <see cref="Finish"/> first.
/// </summary>
public sealed class Paintbrush : Component
{
    /// <summary>Of all layers of objects, only the brush's own camera looks at this one.</summary>
    private const int BRUSH_LAYER = 31;
    /// <summary>To a world unit of the brush's camera.</summary>
    private const float PIXELS = 100;
    private const float SPREAD_TIME = 0.25f, SPREAD_SIZE = 45 * 128;

    private Brush brush = null!;
    private Vector3 spreadFrom;
    private float spreadFor = SPREAD_TIME;

    /// <summary>Of a stroke, in pixels of the texture.</summary>
    public float Width { get => brush.width; set => brush.width = value; }
    public bool IsPainting => brush.IsPainting;
    private bool IsSpreading => spreadFor < SPREAD_TIME;

    /// <summary>A pattern to dip into. It meets its own next tile without a seam.</summary>
    public static Material MakePattern(Sprite tile)
    {
        Material pattern = new(tile.Name, Effect.Patterned) { Tiling = new Vector2(PIXELS) / tile.Size };
        pattern.SetTexture("_PatternTex", tile.Alone);
        return pattern;
    }

    public override void OnCreated()
    {
        Camera camera = new SceneObject("BrushCamera", Transform).AddComponent<Camera>();
        (camera.layers, camera.Enabled) = (1 << BRUSH_LAYER, false);
        camera.Position = new Vector3(0, 0, -5);
        brush = (Brush)camera.Object.AddComponent(new Brush { camera = camera, circle = BrushStamps.MakeDab(), bar = BrushStamps.MakeBand() });
    }

    public override void OnFrame()
    {
        if (!IsSpreading) return;
        spreadFor += Clock.FrameTime;
        brush.Dab(spreadFrom, SPREAD_SIZE * MathF.Min(1, spreadFor / SPREAD_TIME));
    }

    /// <summary>What it paints with next.</summary>
    public void Dip(Color color, Material? pattern = null)
    {
        Finish();
        (brush.color, brush.material) = (color, pattern);
    }

    /// <summary>What it paints on next.</summary>
    public void Aim(RenderTexture texture)
    {
        Finish();
        brush.End();
        (brush.camera.target, brush.camera.size) = (texture, texture.Height / PIXELS / 2);
    }

    public void PaintTo(Vector2 place) => brush.PaintTo(PointOf(place));

    /// <summary>The stroke is over.</summary>
    public void Lift() => brush.End();

    /// <summary>Fills the whole texture, from here to its edges.</summary>
    public void Spread(Vector2 place)
    {
        Finish();
        (spreadFrom, spreadFor) = (PointOf(place), 0);
    }

    /// <summary>Paint that still spreads is everywhere at once.</summary>
    public void Finish()
    {
        if (!IsSpreading) return;
        spreadFor = SPREAD_TIME;
        brush.Dab(spreadFrom, SPREAD_SIZE);
    }

    private Vector3 PointOf(Vector2 place) => new((place - new Vector2(0.5f)) * brush.camera.target!.Size / PIXELS, 0);
}
