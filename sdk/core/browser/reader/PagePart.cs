namespace KamoKIDS.IABrowser;

/// <summary>A heading, a paragraph, an item of a list or a picture of a page. Tapping a link in it leads on.</summary>
public sealed class PagePart : Component, IPointerClick
{
    private PageReader? reader;
    private string? link;
    /// <summary>The room for which a picture has its size.</summary>
    private float room;

    public Label? words, mark;
    public RawImage? picture;
    /// <summary>All of it leads on, not only words in it.</summary>
    public bool isButton;

    internal void Write(PageReader reader, PageBlock block)
    {
        this.reader = reader;
        if (isButton) link = block.Mark;
        words!.Text = block.Text;
        if (mark.IsAlive) mark.Text = block.Mark;
    }

    internal void Show(Texture texture)
    {
        picture!.Texture = texture;
        Fit();
    }

    /// <summary>A page that is hidden while its pictures come has no room for them yet.</summary>
    public override void OnFrame()
    {
        if (room != ((RectTransform)Transform).Size.X) Fit();
        if (isButton && words!.Transform.Parent is RectTransform paper) paper.LocalScale = new Vector3(MathF.Min(1, room / paper.Size.X)); // long words stay on a narrow page
    }

    /// <summary>As large as on a page of 1280 pixels, or as wide as there is room.</summary>
    private void Fit()
    {
        room = ((RectTransform)Transform).Size.X;
        if (picture.OrNone?.Texture.OrNone is not { } texture) return;
        Vector2 size = new(texture.Width, texture.Height);
        size *= Math.Min(Image.DRAWN_PIXEL, room / size.X);
        picture!.RectTransform.SizeDelta = size;
        GetComponent<LayoutElement>()!.PreferredHeight = size.Y;
    }

    /// <summary>Nobody else knows the picture.</summary>
    public override void OnDestroyed() => picture.OrNone?.Texture.OrNone?.Release();

    public void OnPointerClick(Pointer pointer)
    {
        if ((link ?? words.OrNone?.LinkAt(pointer.Position)) is { } target) reader.OrNone?.Follow(target);
    }
}
