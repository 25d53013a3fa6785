namespace KamoKIDS.IABrowser;

/// <summary>A heading, a paragraph, an item of a list or a picture of a page. Tapping a link in it leads on.</summary>
public sealed class PagePart : Component, IPointerClick
{
    private PageReader? reader;

    public Label? words, mark;
    public RawImage? picture;

    internal void Write(PageReader reader, PageBlock block)
    {
        this.reader = reader;
        words!.Text = block.Text;
        if (mark.IsAlive) mark.Text = block.Mark;
    }

    /// <summary>As large as it is, or as wide as the page at most.</summary>
    internal void Show(Texture texture)
    {
        Vector2 size = new(texture.Width, texture.Height);
        size *= Math.Min(1, ((RectTransform)Transform).Size.X / size.X);
        picture!.Texture = texture;
        picture.RectTransform.SizeDelta = size;
        GetComponent<LayoutElement>()!.PreferredHeight = size.Y;
    }

    /// <summary>Nobody else knows the picture.</summary>
    public override void OnDestroyed() => picture.OrNone?.Texture.OrNone?.Release();

    public void OnPointerClick(Pointer pointer)
    {
        if (words.OrNone?.LinkAt(pointer.Position) is { } link) reader.OrNone?.Follow(link);
    }
}
