/// <summary>A page to colour: a tap fills an area with the chosen colour, and a small copy hangs beside it.</summary>
public sealed class GalleryColouring : Component, IPointerDown
{
    /// <summary>
    /// ChooseWay casts a plain int to this, so the numbers must stay as they are.
    /// </summary>
    public enum Ways { Lines = 0, SameColour = 1, Ink = 2 }

    /// <summary>Darker than this is a line.</summary>
    private const float LIGHTEST_LINE = 0.55f;
    private const int SMALLER = 3;

    public Sprite picture = null!;
    public RawImage small = null!;
    public List<Color> colors = [];
    /// <summary>What its lines are drawn with.</summary>
    public Color ink;

    private RawImage page = null!;
    private Color color;
    private Ways way;

    public override void OnCreated()
    {
        page = GetComponent<RawImage>()!;
        Texture whole = picture.Alone;
        // A copy in full size, so that colouring does not change the sprite's own texture and
        // OnDestroyed may release it.
        page.Texture = whole.ScaleTexture(whole.Width, whole.Height);
        color = colors[0];
        Hang();
    }

    public override void OnDestroyed()
    {
        page.Texture.OrNone?.Release();
        small.Texture.OrNone?.Release();
    }

    public void ChooseColor(int index) => color = colors[index];
    public void ChooseWay(int chosen) => way = (Ways)chosen;

    public void OnPointerDown(Pointer pointer)
    {
        Rect area = page.RectTransform.Rect;
        Vector3 point = Transform.ToLocal(new Vector3(pointer.Position, 0));
        Texture paper = page.Texture!;
        // Scales the point to the paper's pixels: in an area from -200 to 200, x = 100 lies at
        // three quarters, pixel 600 of 800. Local y grows upwards but rows are counted from the
        // top, hence the subtraction from Max.Y.
        int x = (int)((point.X - area.Min.X) / area.Width * paper.Width), y = (int)((area.Max.Y - point.Y) / area.Height * paper.Height);
        switch (way)
        {
            case Ways.Lines: paper.FloodFillBorderGrayScale(x, y, color, LIGHTEST_LINE, out _); break;
            case Ways.SameColour: paper.FloodFillArea(x, y, color); break;
            case Ways.Ink: paper.FloodFillBorder(x, y, color, ink); break;
        }
        Hang();
    }

    /// <summary>
    /// The small picture is a copy, so it must be made anew after each fill; the old one is
    /// released first, or each tap would leave a texture behind.
    /// </summary>
    private void Hang()
    {
        small.Texture.OrNone?.Release();
        Texture whole = page.Texture!;
        small.Texture = whole.ScaleTexture(whole.Width / SMALLER, whole.Height / SMALLER);
    }
}
