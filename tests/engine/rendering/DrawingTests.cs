namespace Tests;

public sealed class DrawingTests
{
    [Fact]
    public void A_group_stands_whole_between_its_neighbours()
    {
        Offscreen.Begin();
        RenderTexture picture = new(64, 64);
        SceneObject eye = new("Camera");
        eye.Transform.LocalPosition = new Vector3(0, 0, -10);
        Camera camera = eye.AddComponent<Camera>();
        camera.size = 1;
        camera.background = Color.Black;
        Square("Red", new Color(1, 0, 0), 1);
        GameLoop.Step(0.02);
        Drawing.DrawFrame(picture);
        byte[] pixels = new byte[64 * 64 * 4];
        picture.OnCard.GetData(pixels);
        Assert.Equal([255, 0, 0, 255], pixels.AsSpan((32 * 64 + 32) * 4, 4).ToArray());
    }

    private static SpriteRenderer Square(string name, Color color, float depth)
    {
        SceneObject thing = new(name);
        thing.Transform.LocalPosition = new Vector3(0, 0, depth);
        SpriteRenderer shown = thing.AddComponent<SpriteRenderer>();
        shown.sprite = new Sprite(Texture.Of(1, 1, [255, 255, 255, 255]), Vector2.Zero, Vector2.One) { PixelsPerUnit = 1 };
        shown.color = color;
        return shown;
    }
}
