/// <summary>Rubs its picture free with a brush, over and over, as a child would with a finger.</summary>
public sealed class RubbingFinger : Component
{
    private const int MASK = 200;
    private const float SECONDS = 4;

    private Brush brush = null!;
    private RenderTexture mask = null!;
    /// <summary>
    /// Seconds into the present round, from 0 to SECONDS; the brush's place depends on it alone.
    /// </summary>
    private float time;

    public override void OnCreated()
    {
        mask = new RenderTexture(MASK, MASK);
        Image picture = GetComponent<Image>()!;
        picture.Material = new Material("Rubbed", Effect.Masked);
        picture.Material.SetTexture("_MaskTex", mask);

        SceneObject eye = new("Mask camera");
        eye.Transform.LocalPosition = new Vector3(0, 0, -5);
        brush = new Brush { camera = eye.AddComponent<Camera>(), circle = BrushStamps.MakeDab(), bar = BrushStamps.MakeBand(), width = 36 };
        brush.camera.Enabled = false;
        (brush.camera.target, brush.camera.size, brush.camera.layers) = (mask, MASK / 200f, 1 << 30);
        eye.AddComponent(brush);
    }

    public override void OnFrame()
    {
        time += Clock.FrameTime;
        if (time > SECONDS)
        {
            time = 0;
            // The stroke ends before the path jumps from the bottom back to the top, and the new
            // round starts on an empty mask.
            brush.End();
            mask.Clear(Color.Clear);
        }
        float share = time / SECONDS;
        // The path falls from y 0.9 to -0.9 while x swings between -0.8 and 0.8. Halfway, share is
        // 0.5, so y is 0 and x is sin(30) * 0.8, about -0.79.
        brush.PaintTo(new Vector3(MathF.Sin(share * 60) * 0.8f, 0.9f - 1.8f * share, 0));
    }
}
