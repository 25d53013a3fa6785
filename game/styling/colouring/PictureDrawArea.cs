/// <summary>The picture that is being coloured: its regions from back to front, and what of it takes no paint.</summary>
public sealed class PictureDrawArea : Component
{
    /// <summary>Pictures stand alone on this layer of objects, so that a camera can look at nothing else.</summary>
    public const int PICTURE_LAYER = 30;

    private const string TAKES_NO_PAINT = "-fixed";
    /// <summary>The map tells regions by colours, of which this many steps are told apart. Dark lines lie between them; so far around a point it is looked for a region.</summary>
    private const int STEPS = 8, STEP = 36, TOLERANCE = 3, REACH = 11;

    /// <summary>In its own units; it hangs by its middle.</summary>
    public Vector2 size = new(9, 6.75f);
    /// <summary>Of the map that says which region is where.</summary>
    public int mapWidth = 400;

    private readonly List<ColoringPart> parts = [];
    private readonly List<SpriteRenderer> fixedParts = [];
    private byte[]? map;

    public IReadOnlyList<ColoringPart> Parts => parts;
    public bool IsPainted => parts.Exists(static part => part.IsPainted);
    private int MapHeight => (int)(mapWidth * size.Y / size.X);

    /// <param name="pictures">Its regions, from back to front.</param>
    public void Show(IReadOnlyList<Sprite> pictures)
    {
        foreach (Sprite picture in pictures)
        {
            SceneObject region = new(picture.Name, Transform) { Layer = PICTURE_LAYER };
            region.Transform.LocalPosition = new Vector3(-size.X / 2, size.Y / 2, 0);
            region.Transform.LocalScale = Vector3.One;
            SpriteRenderer renderer = region.AddComponent<SpriteRenderer>();
            renderer.sortingOrder = parts.Count + fixedParts.Count + 1;
            renderer.sprite = picture;
            if (picture.Name.Contains(TAKES_NO_PAINT)) fixedParts.Add(renderer);
            else parts.Add((ColoringPart)region.AddComponent(new ColoringPart { sprite = picture, rend = renderer }));
        }
    }

    /// <summary>Finding regions needs a map of them. Some drivers take a tenth of a second for it: do this while nobody paints yet.</summary>
    public void PrepareMap() => map ??= MakeMap();

    /// <summary>The region under a point of the world; none beside the picture.</summary>
    public ColoringPart? PartAt(Vector3 point)
    {
        PrepareMap();
        Vector3 own = Transform.ToLocal(point);
        int x = (int)MathF.Floor((own.X / size.X + 0.5f) * mapWidth), y = (int)MathF.Floor((0.5f - own.Y / size.Y) * MapHeight);
        if (x < 0 || y < 0 || x >= mapWidth || y >= MapHeight) return null;
        for (int far = 0; far <= REACH; far++)
            for (int dy = -far; dy <= far; dy++)
                for (int dx = -far; dx <= far; dx += Math.Abs(dy) == far ? 1 : 2 * far)
                    if (PartOnMap(x + dx, y + dy) is { } part) return part;
        return null;
    }

    private ColoringPart? PartOnMap(int x, int y)
    {
        if (x < 0 || y < 0 || x >= mapWidth || y >= MapHeight) return null;
        ReadOnlySpan<byte> pixel = map.AsSpan((y * mapWidth + x) * 4, 4);
        if (pixel[2] < 255 - TOLERANCE) return null; // on a line
        int column = (pixel[0] + TOLERANCE) / STEP, row = (pixel[1] + TOLERANCE) / STEP, number = row * STEPS + column;
        return pixel[0] - column * STEP <= TOLERANCE && pixel[1] - row * STEP <= TOLERANCE && number < parts.Count ? parts[number] : null;
    }

    /// <summary>The picture once more, each region in a colour of its own.</summary>
    private byte[] MakeMap()
    {
        foreach (SpriteRenderer other in fixedParts) other.Enabled = false;
        Material?[] paints = [.. parts.Select(static part => part.rend.material)];
        for (int i = 0; i < parts.Count; i++) (parts[i].rend.material, parts[i].rend.color) = (null, new Color(i % STEPS * STEP / 255f, i / STEPS * STEP / 255f, 1));
        RenderTexture drawn = new(mapWidth, MapHeight);
        Camera camera = new SceneObject("Map camera").AddComponent<Camera>();
        camera.background = Color.Black;
        Draw(camera, drawn);
        camera.Object.DestroyNow();
        for (int i = 0; i < parts.Count; i++) (parts[i].rend.material, parts[i].rend.color) = (paints[i], Color.White);
        foreach (SpriteRenderer other in fixedParts) other.Enabled = true;
        byte[] pixels = drawn.ReadPixels();
        drawn.Release();
        return pixels;
    }

    /// <summary>Lets a camera draw the picture and nothing else over the whole of a texture.</summary>
    public void Draw(Camera camera, RenderTexture into)
    {
        (camera.Enabled, camera.layers, camera.target) = (false, 1 << PICTURE_LAYER, into);
        camera.size = size.Y / 2 * Transform.WorldScale.Y;
        camera.Position = Position with { Z = Position.Z - 20 };
        camera.DrawNow();
    }
}
