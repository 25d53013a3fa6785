/*
 * Sizes and places interface elements by what they contain, and tests what the window shows.
 * SimpleLayout does the work for rows and columns: each frame Place measures the active children,
 * gives the total length to the followers and then sets the children's positions, while its
 * subclasses supply only axis, paddings and followers. DynamicLayoutText sizes a box from its
 * label, and RendererExtensions counts the corners of a rectangle that lie inside the window.
 */
namespace KamoKIDS.Subscription.UI;

/// <summary>Puts its active children one after another and tells others how long that has become.</summary>
public abstract class SimpleLayout : Component
{
    public float spacing;

    /// <summary>0 for a row, 1 for a column.</summary>
    protected abstract int Along { get; }
    /// <summary>Before the first and after the last child.</summary>
    protected abstract (float Start, float End) Paddings { get; }
    /// <summary>They become as long as the layout.</summary>
    protected abstract List<RectTransform> Followers { get; }
    protected virtual void OnSized() { }

    public override void OnEnabled() => Place();
    public override void OnFrame() => Place();

    private void Place()
    {
        (float start, float end) = Paddings;
        float at = start;
        for (int i = 0; i < Transform.ChildCount; i++)
            if (Find(i) is { } child) at += child.Size[Along] + spacing;
        // The loop adds spacing after the last child too, so one is taken off again. Paddings of
        // 10, children of 100 and 50 and a spacing of 5 bring at to 170, and the length is 170 - 5
        // + 10 = 175. With no children the sum can fall below 0, which Abs prevents, and Min keeps
        // an infinite length out.
        bool hasChanged = Resize(MathF.Min(MathF.Abs(at - spacing + end), float.MaxValue));

        at = start;
        for (int i = 0; i < Transform.ChildCount; i++)
        {
            if (Find(i) is not { } child) continue;
            Vector3 place = child.LocalPosition;
            // The second axis points up, so a column goes down into negative values.
            place[Along] = Along == 0 ? at : -at;
            if (child.LocalPosition != place) child.LocalPosition = place;
            at += child.Size[Along] + spacing;
        }
        // Told last, so that listeners find both the new lengths and the children in their new
        // places.
        if (hasChanged) OnSized();
    }

    /// <summary>
    /// Both passes in Place choose children through this test, so what is measured is also what is
    /// placed. A size that is not a number would spoil the sum and all places after it.
    /// </summary>
    private RectTransform? Find(int index) => Transform[index] is RectTransform { Object.Active: true } child && !float.IsNaN(child.Size[Along]) ? child : null;

    private bool Resize(float total)
    {
        bool hasChanged = false;
        foreach (RectTransform follower in Followers)
        {
            // Followers that already have the length are skipped, so an unchanged layout reports
            // no change and OnSized stays quiet.
            if (!follower.IsAlive || follower.Size[Along] == total) continue;
            follower.SetSize(Along, total);
            hasChanged = true;
        }
        return hasChanged;
    }
}

/// <summary>A row. Its children are held at their left edges.</summary>
public sealed class SimpleHorizontalLayout : SimpleLayout
{
    public float leftPadding, rightPadding;
    public List<RectTransform> updateWidth = [];

    protected override int Along => 0;
    protected override (float, float) Paddings => (leftPadding, rightPadding);
    protected override List<RectTransform> Followers => updateWidth;
}

/// <summary>A column. Its children are held at their upper edges.</summary>
public sealed class SimpleVerticalLayout : SimpleLayout
{
    public float topPadding, botPadding;
    public List<RectTransform> updateHeight = [];

    [Data] public Signal OnSizeChanged { get; private set; } = new();

    protected override int Along => 1;
    protected override (float, float) Paddings => (topPadding, botPadding);
    protected override List<RectTransform> Followers => updateHeight;
    protected override void OnSized() => OnSizeChanged.Raise();
}

/// <summary>A box as large as its text: one line while that is short enough, else as many as it takes.</summary>
public sealed class DynamicLayoutText : Component
{
    private bool sizeUpdated;

    public RectTransform? textRect;
    public Label? text;
    public float maxWidth = 650, minHeight = 65;
    public Vector2 padding;

    public RectTransform? TextRect => textRect;
    public Label? Text => text;
    public string MessageText => text.OrNone?.Text ?? "";

    public void SetText(string message)
    {
        if (text.IsAlive) text.Text = message;
        // The box is measured now and once more in the next OnFrame, which then sets the flag
        // again.
        sizeUpdated = false;
        UpdateLayout();
    }

    public Color GetColor() => text.OrNone?.Color ?? default;

    public void SetColor(Color color)
    {
        if (text.IsAlive) text.Color = color;
    }

    public Vector2 GetPreferredSizeDelta()
    {
        if (!text.IsAlive) return default;
        float width = MathF.Ceiling(text.PreferredWidth) + padding.X;
        // With the default maxWidth and a padding of 20, a text 300.4 wide gives 301 + 20 = 321
        // and stays on one line at minHeight. One of 640 would need 660, so the box becomes 650
        // wide and the height is that of the text wrapped at 630. A width of exactly maxWidth is
        // wrapped too.
        return width < maxWidth ? new Vector2(width, minHeight + padding.Y) : new Vector2(maxWidth, text.PreferredSize(maxWidth - padding.X).Y + padding.Y);
    }

    public void UpdateLayout()
    {
        if (textRect.IsAlive && text.IsAlive) textRect.SizeDelta = GetPreferredSizeDelta();
    }

    public override void OnFrame()
    {
        if (sizeUpdated) return;
        UpdateLayout();
        sizeUpdated = true;
    }
}

/// <summary>What of something can be seen in the window.</summary>
public static class RendererExtensions
{
    public static bool IsFullyVisible(this RectTransform rectangle) => rectangle.Object.ActiveInHierarchy && rectangle.CountCornersVisibleFrom() == 4;
    public static bool IsPartiallyVisible(this RectTransform rectangle) => rectangle.Object.ActiveInHierarchy && rectangle.CountCornersVisibleFrom() > 0;

    public static int CountCornersVisibleFrom(this RectTransform rectangle)
    {
        // A rectangle without a living canvas has no visible corners, so both tests above answer
        // false.
        if (Canvases.Of(rectangle) is not { IsDestroyed: false } canvas) return 0;
        Span<Vector3> corners = stackalloc Vector3[4];
        rectangle.GetWorldCorners(corners);
        int count = 0;
        foreach (Vector3 corner in corners)
        {
            Vector2 pixel = canvas.ToPixel(corner);
            // The lower bounds belong to the window and the upper ones do not: pixel 0 counts,
            // pixel Screen.Width does not.
            if (pixel.X >= 0 && pixel.X < Screen.Width && pixel.Y >= 0 && pixel.Y < Screen.Height) count++;
        }
        return count;
    }
}
