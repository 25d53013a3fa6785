/*
 * Draws small scenes on a real graphics device and compares single pixels with the colours
 * expected there. The constructor begins a run through Offscreen and sets up the main camera;
 * tests then place objects with Square and call Look, which draws a frame into a texture and reads
 * it back. Some tests go round Look and use a DrawList, a second camera or Drawing.DrawFrame
 * directly. World points count Y upwards from the middle, while the pixels that At reads count
 * rows from the top.
 */
namespace Tests;

/// <summary>Small scenes, drawn for real: one world unit is 16 pixels, the middle of the picture is (0, 0).</summary>
public sealed class DrawingTests
{
    /// <summary>
    /// The camera's size of 2 is half the height of its view, so 64 pixels show 4 units. The width
    /// shows 5.375 units, and points to look at must stay within 2.68 of the middle.
    /// </summary>
    private const int WIDTH = 86, HEIGHT = 64;

    private static readonly Color RED = new(1, 0, 0), GREEN = new(0, 1, 0), BLUE = new(0, 0, 1);

    private readonly Camera camera;

    public DrawingTests()
    {
        Offscreen.Begin(WIDTH, HEIGHT);
        camera = Eye("Camera", size: 2);
        camera.background = Color.Black;
    }

    [Fact]
    public void What_belongs_together_is_drawn_together()
    {
        // A bather between the back and the front of her tub; both tubs overlap, and the nearer one covers all of the other.
        foreach ((string name, float depth, float x) in new[] { ("Far", 5f, 0f), ("Near", 1f, 0.5f) })
        {
            SceneObject tub = new(name);
            tub.Transform.LocalPosition = new Vector3(x, 0, depth);
            // Without the group the far bather, at a depth of 5 - 4.5 = 0.5, would come before the
            // near tub's back at 1. With it each tub is sorted as a whole, and depth and order
            // count only among its own parts.
            tub.AddComponent<SortingGroup>();
            Square(BLUE, new Vector3(0, 0, 0), 2, tub).sortingOrder = -1;
            Square(name == "Far" ? RED : GREEN, new Vector3(0, 0, -4.5f), 1, tub); // nearer than the other tub's back
            // Lies deepest in the tub, yet is drawn last of its parts: the sorting order outweighs
            // depth.
            Square(Color.White, new Vector3(0, -0.75f, 3), 0.5f, tub).sortingOrder = 1;
        }
        Look(("bather of the near tub", 0.5f, 0, GREEN), ("covered bather", -0.4f, 0, BLUE), ("front", 0.5f, -0.6f, Color.White), ("far tub", -0.8f, 0, BLUE));

        // The layer outweighs depth between the groups too, so the farther tub is now drawn over
        // the nearer one.
        SceneObject.Find("Near")!.GetComponent<SortingGroup>()!.sortingLayer = -1;
        Look(("now the far one covers it", 0.4f, 0, RED));
    }

    [Fact]
    public void Shapes_confine_what_is_drawn_and_nest()
    {
        SceneObject window = new("Window");
        SpriteMask mask = window.AddComponent<SpriteMask>();
        mask.sprite = White(2);
        Square(RED, Vector3.Zero, 4).mask = mask;
        Look(("inside", 0.8f, 0.8f, RED), ("outside", 1.2f, 0, Color.Black));

        // The shape now covers X from 0 to 2. The point at -0.5 was inside before and must have
        // become empty, while the green square has no mask and shows outside the shape.
        window.Transform.LocalPosition = new Vector3(1, 0, 0);
        Square(GREEN, new Vector3(-1.5f, 0, 0), 1);
        Look(("the mask moved", 1.5f, 0, RED), ("others do not care", -1.5f, 0, GREEN), ("left behind", -0.5f, 0.8f, Color.Black));

        // A sheet seen through a shape that lies in a clipped rectangle.
        DrawList list = new();
        list.Begin(null);
        Material plain = White(1).Texture.Plain;
        // The clip keeps X below 32 and the shape covers 16 to 48 both ways, so green may remain
        // only from 16 to 32. Of the four pixels below, one lies left of the shape, one in both,
        // one beyond the clip and one above the shape.
        list.Clip = new Rect(0, 0, 32, 64);
        list.OpenLayer();
        Fill(list.AddQuad(plain, null, 0, 0, 0), new Rect(0, 0, 64, 64), GREEN);
        Fill(list.CloseLayer(White(1).Texture, 0, 0, 0), new Rect(16, 16, 32, 32), Color.White);
        RenderTexture picture = new(WIDTH, HEIGHT);
        Drawing.Painter.BeginScreen(picture);
        Drawing.Painter.Draw(list, null);
        Drawing.Painter.EndScreen();
        byte[] pixels = picture.ReadPixels();
        Assert.Equal([Color.Black, GREEN, Color.Black, Color.Black], new[] { (8, 32), (24, 32), (40, 32), (24, 8) }.Select(at => At(pixels, at.Item1, at.Item2)));
    }

    /// <summary>
    /// Each row names an effect, its properties and the colour of a white square drawn with it. The
    /// cross-fade, for example, mixes blue and white to (0.5, 0.5, 1), and yellow then takes the
    /// blue away: (0.5, 0.5, 0).
    /// </summary>
    public static TheoryData<string, string, Color> Looks => new()
    {
        { nameof(Effect.Plain), "_Color=#FF0000", new Color(1, 0, 0) },
        { nameof(Effect.Masked), "_MaskTex=left", new Color(0, 0, 0) },
        { nameof(Effect.Masked), "_MaskTex=left _IsFlipped=1", new Color(1, 1, 1) },
        { nameof(Effect.Coloured), "_ColorTex=blue", new Color(0, 0, 1) },
        { nameof(Effect.Painted), "_ColorTex=blue", new Color(0, 0, 1) },
        { nameof(Effect.CrossFade), "_LerpTex1=blue _LerpTex2=white _Transition=0.5 _Color=#FFFF00", new Color(0.5f, 0.5f, 0) },
        { nameof(Effect.Sky), "_TopColor=#FF0000 _BottomColor=#0000FF _Middle=0.5", new Color(0.5f, 0, 0.5f) },
        { nameof(Effect.Towards), "_Towards=1 _TowardsColor=#00FF00", new Color(0, 1, 0) },
        { nameof(Effect.Patterned), "_PatternTex=blue", new Color(0, 0, 1) },
        { nameof(Effect.Grey), "_MainTex=blue", new Color(0.11f, 0.11f, 0.11f) },
    };

    [Theory, MemberData(nameof(Looks))]
    public void Effects_show_what_their_properties_say(string effect, string properties, Color expected)
    {
        Dictionary<string, Texture> textures = new()
        {
            ["white"] = White(1).Texture,
            ["blue"] = Texture.Of(1, 1, [0, 0, 255, 255]),
            ["left"] = Texture.Of(2, 1, [255, 255, 255, 255, 0, 0, 0, 0]),
        };
        Material material = new("look", Effect.Named(effect));
        foreach (string[] property in properties.Split(' ').Select(text => text.Split('=')))
        {
            // A value is first looked up as a texture name, then read as a colour if it starts
            // with '#', and else must be a number. The fixed culture keeps 0.5 readable where a
            // comma is the decimal sign.
            if (textures.TryGetValue(property[1], out Texture? texture)) material.SetTexture(property[0], texture);
            else if (property[1].StartsWith('#')) material.SetColor(property[0], Color.Parse(property[1]));
            else material.SetFloat(property[0], float.Parse(property[1], System.Globalization.CultureInfo.InvariantCulture));
        }
        // The square wears a copy, so the properties also have to survive copying.
        Square(Color.White, new Vector3(-1, 0, 0), 4).material = material.Copy("copy");
        // The square reaches from -3 to 1, so X = 0.5 is seven eighths across it. That is in the
        // right half, where the "left" mask is empty.
        Look((effect, effect == "Sky" ? 0 : 0.5f, 0, expected));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Paint_stays_where_a_camera_left_it_and_survives_saving(bool hasWindow)
    {
        // Replaces the run that the constructor began, to check that painting and reading back
        // also work without a window.
        if (!hasWindow) Run.Begin(new RunOptions { IsStepped = true, HasWindow = false });
        RenderTexture paper = new(32, 32);
        Camera drawer = Eye("Drawer", size: 1);
        drawer.target = paper;
        drawer.layers = 1 << 5;
        // A disabled camera takes no part in ordinary frames; it draws only when DrawNow is
        // called.
        drawer.Enabled = false;
        SpriteRenderer brush = Square(new Color(1, 0.4f, 0.2f, 0.5f), new Vector3(-0.5f, 0, 0), 0.5f);
        brush.Object.Layer = 5;
        drawer.DrawNow();
        brush.Position = new Vector3(0.5f, 0, 0);
        drawer.DrawNow();

        byte[] painted = paper.ReadPixels();
        // 32 pixels show 2 units here, so the strokes at -0.5 and 0.5 are centred on columns 8 and
        // 24. Finding both means that the second drawing did not wipe out the first.
        foreach (int x in new[] { 8, 24 }) Assert.Equal(new Color(1, 0.4f, 0.2f, 0.5f).Premultiplied, At(painted, x, 16, 32).Premultiplied);
        // The alpha of the middle pixel, which lies between the strokes and must have stayed
        // empty.
        Assert.Equal(0, painted[(16 * 32 + 16) * 4 + 3]);
        byte[] again = painted;
        // Each round starts from the paper again and goes through PNG twice; not one byte may
        // change, the half transparent ones included.
        for (int i = 0; i < 5; i++) again = Texture.Of(Texture.Of(paper.ToPng()).ToPng()).ReadPixels();
        Assert.Equal(painted, again);

        paper.Resize(16, 16);
        Assert.Equal((16, 16), (paper.Width, paper.Height));
        // Resizing keeps the picture and scales it: column 4 of 16 is the old column 8, with an
        // alpha of about half of 255.
        Assert.InRange(paper.ReadPixels()[(8 * 16 + 4) * 4 + 3], 120, 135);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Cameras_find_the_same_point_on_the_screen_and_in_the_world(bool isPerspective)
    {
        camera.isPerspective = isPerspective;
        camera.area = new Rect(0.25f, 0, 0.75f, 0.5f);
        camera.Transform.LocalAngles = new Vector3(10, 20, 30);
        Vector3 point = camera.ScreenToWorld(new Vector2(40, 20), 7);
        Assert.True(Vector3.Distance(new Vector3(40, 20, 7), camera.WorldToScreen(point)) < 0.001f);

        Vector4 seen = Vector4.Transform(point, camera.View * camera.Projection); // what the graphics card makes of it
        // The camera's area begins at 21.5 and is 64.5 pixels wide, so X = 40 becomes -0.43 on the
        // scale from -1 to 1. Y = 20 of 32 becomes 0.25.
        Assert.Equal((40 - WIDTH * 0.25f) / (WIDTH * 0.75f) * 2 - 1, seen.X / seen.W, 0.001f);
        Assert.Equal(20 / 32f * 2 - 1, seen.Y / seen.W, 0.001f);
    }

    [Fact]
    public void Whoever_wants_to_know_hears_when_something_comes_into_view()
    {
        SpriteRenderer cloud = Square(RED, new Vector3(5, 0, 0), 1);
        List<bool> told = [];
        cloud.VisibilityChanged += told.Add;
        // The view ends at 2.69 and the square reaches half a unit further than its centre, so it
        // shows at 3.1 but not at -3.3. Only changes are told: nothing for the start outside,
        // nothing for going from 3.1 to 0.
        foreach (float x in new[] { 5, 3.1f, 0, -3.3f })
        {
            cloud.Position = new Vector3(x, 0, 0);
            Drawing.DrawFrame(new RenderTexture(WIDTH, HEIGHT));
        }
        Assert.Equal([true, false], told);
    }

    [Fact]
    public void A_covered_window_draws_nothing_but_the_game_goes_on()
    {
        Witness cloud = new SceneObject("Cloud").AddComponent<Witness>();
        List<bool> told = [];
        cloud.VisibilityChanged += told.Add;
        Drawing.IsCovered = true;
        try
        {
            Drawing.DrawFrame();
            // The cloud is told that it is visible although it was not asked to draw, so whatever
            // depends on visibility goes on.
            Assert.Equal((0, true), (cloud.Drawn, Assert.Single(told)));
            Drawing.DrawFrame(new RenderTexture(WIDTH, HEIGHT)); // a screenshot
            Assert.Equal(1, cloud.Drawn);
        }
        finally { Drawing.IsCovered = false; }
    }

    private sealed class Witness : Renderer
    {
        public int Drawn;
        public override void Draw(DrawList list) => Drawn++;
    }

    [Fact]
    public void Sketches_lie_over_everything_for_one_frame()
    {
        Square(BLUE, Vector3.Zero, 4);
        // Sketches count pixels from the bottom, so this fills the lower half, and the line at 48
        // lies one unit above the middle.
        Sketch.Fill(new Rect(0, 0, WIDTH, 32), GREEN);
        Sketch.Line(new Vector2(0, 48), new Vector2(WIDTH, 48), RED, 4);
        Sketch.Label("I", new Vector2(15, 0), Color.Black, 40, Color.White);
        Look(("surface", 1, -1, GREEN), ("line", 0, 1, RED), ("letter", -1.5f, -1, Color.Black), ("ground", 0, 0.5f, BLUE));
        // It is the next step of the game that clears the sketches.
        GameLoop.Step(1 / 60d);
        Look(("afterwards", 1, -1, BLUE));
    }

    [Fact]
    public void What_the_driver_prepares_changes_no_picture()
    {
        Square(BLUE, new Vector3(-1, 0, 0), 1.5f);
        int textures = Drawing.Textures.Count;
        // Twice, as a second rehearsal must not leave textures behind either.
        for (int i = 0; i < 2; i++) Drawing.Painter.Rehearse();
        Assert.Equal(textures, Drawing.Textures.Count);
        Look(("square", -1, 0, BLUE), ("ground", 1, 0, Color.Black));
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        for (int i = 0; i < 200; i++) Square(GREEN, new Vector3(i % 20 / 10f - 1, i / 20 / 5f - 1, i % 7), 0.2f);
        ParticleSystem sparks = new SceneObject("Sparks").AddComponent<ParticleSystem>();
        sparks.sprites.Add(White(1));
        sparks.trailShare = 0.5f;
        sparks.capacity = 20;
        sparks.rate = 100;
        RenderTexture picture = new(WIDTH, HEIGHT);
        // The first frames may still allocate, while buffers grow and the particles fill up; only
        // the 20 after them are measured.
        Play(100);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Play(20);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void Play(int frames)
        {
            for (; frames > 0; frames--)
            {
                GameLoop.Step(1 / 60.0);
                Drawing.DrawFrame(picture);
                GameLoop.End();
            }
        }
    }

    private static Camera Eye(string name, float size)
    {
        SceneObject eye = new(name);
        eye.Transform.LocalPosition = new Vector3(0, 0, -10);
        Camera camera = eye.AddComponent<Camera>();
        camera.size = size;
        return camera;
    }

    /// <summary>
    /// A single white pixel stretched to the given size in units, so that the renderer's colour
    /// alone decides what is seen.
    /// </summary>
    private static Sprite White(float size) => new(Texture.Of(1, 1, [255, 255, 255, 255])) { PixelsPerUnit = 1 / size };

    private static SpriteRenderer Square(Color color, Vector3 place, float size, SceneObject? parent = null)
    {
        SceneObject thing = new("Square", parent.OrNone?.Transform);
        thing.Transform.LocalPosition = place;
        SpriteRenderer shown = thing.AddComponent<SpriteRenderer>();
        shown.sprite = White(size);
        shown.color = color;
        return shown;
    }

    private static void Fill(Span<Vertex> corners, Rect area, Color color)
    {
        // The corners go round the edge, beginning at the smallest X and Y; the span must hold at
        // least four.
        Vector2[] places = [area.Min, new(area.X, area.Max.Y), area.Max, new(area.Max.X, area.Y)];
        // All corners point to the middle of the texture, so the quad has one flat colour. It is
        // premultiplied here because the vertices skip the renderer that would take a plain
        // colour.
        for (int i = 0; i < 4; i++) corners[i] = new Vertex(new Vector3(places[i], 0), color.Premultiplied, new Vector2(0.5f), new Vector2(0.5f));
    }

    /// <summary>
    /// Draws one whole frame into a new texture and checks it at the given points. The point (0.5,
    /// -0.6), for example, is the pixel in column 51 and row 41.
    /// </summary>
    private static void Look(params (string What, float X, float Y, Color Expected)[] places)
    {
        RenderTexture picture = new(WIDTH, HEIGHT);
        Drawing.DrawFrame(picture);
        byte[] pixels = picture.ReadPixels();
        foreach ((string what, float x, float y, Color expected) in places)
        {
            Color found = At(pixels, (int)(WIDTH / 2 + x * 16), (int)(HEIGHT / 2 - y * 16));
            // The three differences together may be about 7 of 255 steps, which allows for
            // rounding on the card; alpha is not compared.
            Assert.True(MathF.Abs(found.R - expected.R) + MathF.Abs(found.G - expected.G) + MathF.Abs(found.B - expected.B) < 0.03f, $"{what}: {found}, not {expected}");
        }
    }

    /// <summary>
    /// The width has to be given for pictures that are not as wide as the test screen, or the wrong
    /// row is read.
    /// </summary>
    private static Color At(byte[] pixels, int x, int y, int width = WIDTH)
    {
        Span<byte> pixel = pixels.AsSpan((y * width + x) * 4, 4);
        return new Color(pixel[0] / 255f, pixel[1] / 255f, pixel[2] / 255f, pixel[3] / 255f);
    }
}
