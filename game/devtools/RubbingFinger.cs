/// <summary>Rubs its picture free with a brush, over and over, as a child would with a finger.</summary>
public sealed class RubbingFinger : Component
{
    private const int ROUND = 128, MASK = 200;
    private const float SECONDS = 4;

    private Brush brush = null!;
    private RenderTexture mask = null!;
    private float time;

    public override void OnCreated()
    {
        mask = new RenderTexture(MASK, MASK);
        Image picture = GetComponent<Image>()!;
        picture.Material = new Material("Rubbed", Effect.Masked);
        picture.Material.SetTexture("_MaskTex", mask);

        SceneObject eye = new("Mask camera");
        eye.Transform.LocalPosition = new Vector3(0, 0, -5);
        brush = new Brush { camera = eye.AddComponent<Camera>(), circle = Shape(isRound: true), bar = Shape(isRound: false), width = 36 };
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
            brush.End();
            mask.Clear(Color.Clear);
        }
        float share = time / SECONDS;
        brush.PaintTo(new Vector3(MathF.Sin(share * 60) * 0.8f, 0.9f - 1.8f * share, 0));
    }

    private static Sprite Shape(bool isRound)
    {
        byte[] white = new byte[ROUND * ROUND * 4];
        for (int i = 0; i < white.Length; i++)
        {
            Vector2 place = new Vector2(i / 4 % ROUND, i / 4 / ROUND) - new Vector2(ROUND / 2f - 0.5f);
            white[i] = (byte)(isRound ? Math.Clamp(ROUND / 2f - place.Length(), 0, 1) * 255 : 255);
        }
        return new Sprite(Texture.Of(ROUND, ROUND, white)) { PixelsPerUnit = 100, Pivot = new Vector2(isRound ? 0.5f : 0, 0.5f) };
    }
}
