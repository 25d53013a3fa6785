namespace Engine;

/// <summary>A button, card or line of a recycling list.</summary>
public interface IListCell;

/// <summary>What a recycling list shows.</summary>
public interface IListSource
{
    /// <summary>How long the content is before anything has been scrolled.</summary>
    float GetInitialContentSize();
    int GetItemCount();
    /// <summary>Fills a cell with the item of this number and answers with the height it takes then.</summary>
    float SetCell(IListCell cell, int index);
    /// <summary>In a horizontal list: the content is as long as all cells together, whatever <see cref="GetInitialContentSize"/> says.</summary>
    bool UseOldLogic();
}

/// <summary>
/// Shows any number of items with few cells: those that leave the window at one end come back at the other, as the next item. In a
/// column every cell may have a height of its own, which is known only once it has been filled.
/// </summary>
[StepOrder(10)] // after its scroll view has moved
public sealed class RecyclingList : Component
{
    /// <summary>How far beyond the window cells are kept ready, as a share of it.</summary>
    private const float MARGIN = 0.5f;

    private readonly List<IListCell> cells = [];
    private readonly List<RectTransform> rects = [];
    /// <summary>Where each item begins that has been shown so far, and the end of the last one.</summary>
    private readonly List<float> starts = [0];
    private IListSource? source;
    private int first;
    /// <summary>The source has other items than the cells show, until they are filled again.</summary>
    private bool isStale;

    public ScrollView scroll = null!;
    /// <summary>The object that is copied for each cell.</summary>
    public SceneObject cellTemplate = null!;
    public bool isVertical = true;
    /// <summary>There are never fewer cells than this, if there are as many items.</summary>
    public int minimumElementCount = 8;
    public float spacing;

    public bool IsInitialized { get; private set; }
    /// <summary>In the order of their items.</summary>
    public IReadOnlyList<IListCell> Cells => cells;

    private int Axis => isVertical ? 1 : 0;
    private RectTransform Content => scroll.Content!;
    private float Seen => ((RectTransform)scroll.Transform).Size[Axis];
    /// <summary>How far the content has been moved away from its start.</summary>
    private float Offset => isVertical ? Content.AnchoredPosition.Y : -Content.AnchoredPosition.X;

    /// <summary>Shows what the source has, from its beginning. The cells are there one frame later.</summary>
    public void Initialize(IListSource newSource)
    {
        (source, isStale) = (newSource, true);
        AnchorToStart();
        StartRoutine(Build());
    }

    /// <summary>The source has other items now.</summary>
    public void Reload()
    {
        if (source is not null) Initialize(source);
    }

    /// <summary>Lets its cells go, and with them what they show, until it is loaded again.</summary>
    public void Clear()
    {
        foreach (RectTransform rect in rects) rect.Object.DestroyNow();
        cells.Clear();
        rects.Clear();
        isStale = true;
    }

    private IEnumerator<Wait> Build()
    {
        yield return Wait.NextFrame;
        first = 0;
        starts.Clear();
        starts.Add(0);
        int count = source!.GetItemCount(), used = 0;
        for (; used < count && (used < minimumElementCount || starts[^1] < Seen * (1 + MARGIN)); used++)
        {
            if (used == cells.Count) AddCell(used, used);
            else Fill(used, used);
        }
        for (int i = cells.Count - 1; i >= used; i--)
        {
            rects[i].Object.DestroyNow();
            cells.RemoveAt(i);
            rects.RemoveAt(i);
        }
        Content.SetSize(Axis, !isVertical && source.UseOldLogic() ? starts[^1] : MathF.Max(source.GetInitialContentSize(), starts[^1]));
        AnchorToStart();
        (IsInitialized, isStale) = (true, false);
    }

    public override void OnLateFrame()
    {
        if (!IsInitialized || isStale || cells.Count == 0) return;
        int count = source!.GetItemCount();
        while (first + cells.Count < count && starts[first + cells.Count] < Offset + Seen * (1 + MARGIN))
        {
            if (starts[first + 1] <= Offset) Recycle(0, cells.Count - 1, first++ + cells.Count);
            else if (starts[first + cells.Count] < Offset + Seen) AddCell(cells.Count, first + cells.Count);
            else break;
        }
        while (first > 0 && starts[first] > Offset)
        {
            if (starts[first + cells.Count - 1] >= Offset + Seen) Recycle(cells.Count - 1, 0, --first);
            else AddCell(0, --first);
        }
        if (starts[^1] > Content.Size[Axis]) Content.SetSize(Axis, starts[^1]);
    }

    /// <summary>A cell leaves one end and comes back at the other with another item.</summary>
    private void Recycle(int from, int to, int item)
    {
        (IListCell cell, RectTransform rect) = (cells[from], rects[from]);
        cells.RemoveAt(from);
        rects.RemoveAt(from);
        cells.Insert(to, cell);
        rects.Insert(to, rect);
        Fill(to, item);
    }

    private void Fill(int place, int item)
    {
        float length = source!.SetCell(cells[place], item);
        RectTransform rect = rects[place];
        if (!isVertical) length = rect.Size.X;
        if (item + 1 == starts.Count) starts.Add(starts[item] + length + spacing);
        rect.AnchoredPosition = isVertical ? new Vector2(0, -starts[item]) : new Vector2(starts[item], 0);
    }

    private void AddCell(int place, int item)
    {
        SceneObject copy = cellTemplate.Copy(Content);
        RectTransform rect = (RectTransform)copy.Transform;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = isVertical ? new Vector2(0.5f, 1) : new Vector2(0, 0.5f);
        cells.Insert(place, copy.GetComponent<IListCell>() ?? throw new InvalidOperationException($"{cellTemplate.Path} has no part that is a list's cell"));
        rects.Insert(place, rect);
        copy.Active = true;
        Fill(place, item);
    }

    private void AnchorToStart()
    {
        Vector2 size = Content.Size, start = isVertical ? new Vector2(0.5f, 1) : new Vector2(0, 0.5f);
        Content.AnchorMin = Content.AnchorMax = Content.Pivot = start;
        Content.SizeDelta = size;
        Content.AnchoredPosition = Vector2.Zero;
        scroll.Stop();
    }
}
