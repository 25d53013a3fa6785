/// <summary>The finger as a brush: where it goes over a picture, the picture is rubbed free, or scratched away.</summary>
public sealed class RevealTextureCollider : Component
{
    /// <summary>Of all layers of objects, only the brush's own camera looks at this one.</summary>
    private const int BRUSH_LAYER = 31;

    public List<EraseTextureInitialization> pictures = [];
    /// <summary>How thick it paints, in hundredths of a world unit.</summary>
    public float DRAW_SIZE = 48;
    /// <summary>It takes away what is seen, as a fingernail does with frost.</summary>
    public bool isErasing;

    private Brush brush = null!;
    private EraseTextureInitialization? touched;

    /// <summary>The finger paints.</summary>
    [Data] public bool RevealTextureEnabled { get; set; } = true;

    public override void OnCreated()
    {
        Camera camera = new SceneObject("BrushCamera", Transform).AddComponent<Camera>();
        (camera.layers, camera.Enabled) = (1 << BRUSH_LAYER, false);
        brush = new Brush { camera = camera, circle = BrushStamps.MakeDab(), bar = BrushStamps.MakeBand(), width = DRAW_SIZE };
        if (isErasing) brush.material = new Material($"{Name}_Eraser") { Blend = Blend.Erase };
        Object.AddComponent(brush);
    }

    public override void OnFrame()
    {
        if (!RevealTextureEnabled) return;
        if (!Touches.TryGetLeading(out Touch touch) || touch.IsOver || Camera.Main is not { } eye)
        {
            brush.End();
            return;
        }
        if (touch.Phase == TouchPhase.Began) brush.End();
        Vector3 point = eye.ScreenToWorld(touch.Position, 0);
        EraseTextureInitialization? under = pictures.Find(picture => picture.IsEffective && picture.Covers(point));
        if (under.IsAlive && !ReferenceEquals(under.GetRenderTexture, brush.camera.target)) Aim(under); // it has a new one each time it appears
        if (touched is { IsDestroyed: false, IsEffective: true }) brush.PaintTo(point with { Z = touched.Position.Z });
    }

    public override void OnDestroyed() => brush.material.OrNone?.Release();

    /// <summary>Lets the hidden camera see exactly what the picture covers.</summary>
    private void Aim(EraseTextureInitialization picture)
    {
        touched = picture;
        brush.End();
        Bounds bounds = picture.spriteToErase.Bounds!.Value;
        Vector3 middle = (bounds.Min + bounds.Max) / 2;
        brush.camera.target = picture.GetRenderTexture;
        brush.camera.size = (bounds.Max.Y - bounds.Min.Y) / 2;
        brush.camera.Transform.WorldPosition = middle with { Z = picture.Position.Z - 5 };
    }
}
