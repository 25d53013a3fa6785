/// <summary>Counts taps in the gallery of widgets.</summary>
public sealed class GalleryCounter : Component
{
    public int Taps { get; private set; }

    public override void OnCreated() => Show();

    public void Count()
    {
        Taps++;
        Show();
    }

    /// <summary>
    /// It must run after each change of Taps, as the label does not follow the counter by itself;
    /// OnCreated calls it too, so the label begins with "tapped 0 times".
    /// </summary>
    private void Show() => GetComponent<Label>()!.Text = Taps == 1 ? "tapped once" : $"tapped {Taps} times";
}

/// <summary>A line of the gallery's list.</summary>
public sealed class GalleryCell : Component, IListCell
{
    public Label text = null!;
    [NotData] public int item;
}

/// <summary>Many items of three heights.</summary>
public sealed class GalleryList : Component, IListSource
{
    public int count = 60;

    public override void OnStarted() => GetComponent<RecyclingList>()!.Initialize(this);

    public float GetInitialContentSize() => 0;
    public int GetItemCount() => count;
    public bool UseOldLogic() => false;

    public float SetCell(IListCell cell, int index)
    {
        GalleryCell line = (GalleryCell)cell;
        // The heights repeat as 120, 170, 220 by index. The one chosen is both set on the cell and
        // returned, so the list reckons with what is drawn.
        float height = 120 + index % 3 * 50;
        line.item = index;
        line.text.Text = $"Princess number {index + 1}";
        ((RectTransform)line.Transform).SetSize(1, height);
        return height;
    }
}
