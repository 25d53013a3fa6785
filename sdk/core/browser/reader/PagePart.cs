namespace KamoKIDS.IABrowser;

/// <summary>A heading, a paragraph, an item of a list or a picture of a page. Tapping a link in it leads on.</summary>
public sealed class PagePart : Component, IPointerClick
{
    private PageReader? reader;
    private string? link;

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

    /// <summary>As large as on a page of 1280 pixels, or as wide as there is room.</summary>
    internal void Show(Texture texture)
    {
        Vector2 size = new(texture.Width, texture.Height);
        size *= Math.Min(Image.DRAWN_PIXEL, ((RectTransform)Transform).Size.X / size.X);
        picture!.Texture = texture;
        picture.RectTransform.SizeDelta = size;
        GetComponent<LayoutElement>()!.PreferredHeight = size.Y;
    }

    /// <summary>Nobody else knows the picture.</summary>
    public override void OnDestroyed() => picture.OrNone?.Texture.OrNone?.Release();

    public void OnPointerClick(Pointer pointer)
    {
        if ((link ?? words.OrNone?.LinkAt(pointer.Position)) is { } target) reader.OrNone?.Follow(target);
    }
}
