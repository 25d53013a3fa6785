/*
 * Shows borrowed screenshots in a strip and brings one at a time to the middle. Setup takes a view
 * for each texture, LayOut sets sizes and places, and TryScrollTo moves the strip and changes the
 * scales with a tween. They share focusedViewID, which has to be a valid index into views whenever
 * there are any. OnFrame lays the strip out anew when the container's width changes. Hiding the
 * page leads to Dispose, which parks the views for the next Setup.
 */
namespace KamoKIDS.Subscription.UI;

/// <summary>A game's screenshots as large as the screen allows. The one in the middle is the largest; a swipe brings the next.</summary>
[StepOrder(-699)]
public sealed class GamesTabImageCarouselView : GamesTabSubView
{
    private readonly List<ImageCarouselChildView> views = [];
    private readonly Queue<ImageCarouselChildView> pooled = [];
    /// <summary>
    /// Kept so that a new layout, another move or clearing can stop it; a tween left running would
    /// go on writing positions from an old layout.
    /// </summary>
    private Tween moving;
    private int focusedViewID;
    /// <summary>For which the screenshots have their size.</summary>
    private float width;

    public Template childViewTemplate = null!;
    /// <summary>Its width bounds each screenshot.</summary>
    public RectTransform dynamicContainer = null!;
    /// <summary>The strip that moves.</summary>
    public RectTransform contentHolder = null!;
    public SwipeDetector swipeDetector = null!;
    /// <summary>One for each screenshot.</summary>
    public RectTransform dots = null!;
    public Template dotTemplate = null!;
    public BasicButton previousButton = null!, nextButton = null!;
    public float focusedViewScale = 1, unfocusedViewScale = 0.8f, spacing = 40, horizontalPadding = 150, animTime = 0.5f;

    public override bool IsSeenThrough => true;
    /// <summary>
    /// With 0 the page fades in on its place instead of sliding.
    /// </summary>
    protected override float Side => 0;

    public override void OnCreated()
    {
        base.OnCreated();
        previousButton.OnClick.Add(_ => TryScrollTo(focusedViewID - 1));
        nextButton.OnClick.Add(_ => TryScrollTo(focusedViewID + 1));
        swipeDetector.OnSwiped.Add(direction =>
        {
            if (direction == SwipeDirection.Left) TryScrollTo(focusedViewID - 1);
            else if (direction == SwipeDirection.Right) TryScrollTo(focusedViewID + 1);
        });
    }

    /// <summary>
    /// Expects initialIndex to lie within the list, as LayOut uses it unchecked, and views to be
    /// empty, as Dispose leaves it.
    /// </summary>
    public void Setup(List<Texture> screenshots, int initialIndex)
    {
        Object.Active = screenshots.Count > 0;
        if (screenshots.Count == 0) return;
        focusedViewID = initialIndex;
        foreach (Texture screenshot in screenshots)
        {
            ImageCarouselChildView view = pooled.TryDequeue(out ImageCarouselChildView? kept) ? kept : childViewTemplate.Copy(contentHolder).GetComponent<ImageCarouselChildView>()!;
            view.Object.Active = true;
            view.image.Texture = screenshot;
            views.Add(view);
        }
        LayOut();
        ShowWays();
    }

    public override void OnFrame()
    {
        base.OnFrame();
        // The base class may just have closed the page and emptied views, hence the count. LayOut
        // stores the width, so one change causes one new layout.
        if (views.Count > 0 && width != dynamicContainer.Size.X) LayOut();
    }

    private void LayOut()
    {
        moving.Cancel();
        width = dynamicContainer.Size.X;
        float x = 0;
        foreach ((int i, ImageCarouselChildView view) in views.Index())
        {
            view.Setup(view.image.Texture!, contentHolder.Size.Y, width - 2 * horizontalPadding);
            // Half of this view and half of the gap, added before and after its centre. Widths 600
            // and 400 with spacing 40 give halves of 320 and 220, so the centres lie at 0 and 540
            // and the gap is 40 before scaling.
            float half = (view.Root.Size.X + spacing) / 2;
            if (i > 0) x += half;
            view.Root.LocalPosition = new Vector3(x, 0, 0);
            x += half;
        }
        SetScales(focusedViewID, focusedViewID, 1);
        // The strip moves against the view's own place: a view at 540 stands in the middle when
        // the strip is at -540.
        contentHolder.LocalPosition = contentHolder.LocalPosition with { X = -views[focusedViewID].Root.LocalPosition.X };
    }

    public void TryScrollTo(int newIndex)
    {
        // Ends are held: one step past the last view gives the last again, and the next line
        // leaves. Needs at least one view, since Math.Clamp throws for an upper bound of -1.
        newIndex = Math.Clamp(newIndex, 0, views.Count - 1);
        if (newIndex == focusedViewID) return;
        (int previous, focusedViewID) = (focusedViewID, newIndex);
        moving.Cancel();
        // Starts from where the strip is now, so a tap during a move goes on without a jump. The
        // focused index has already changed, so that tap counts from the new target.
        float start = contentHolder.LocalPosition.X, target = -views[newIndex].Root.LocalPosition.X;
        moving = Tween.Value(0, 1, animTime, share =>
        {
            contentHolder.LocalPosition = contentHolder.LocalPosition with { X = float.Lerp(start, target, Ease.InOutCubic.At(share)) };
            SetScales(previous, newIndex, share);
        }, this);
        ShowWays();
    }

    public override void Dispose()
    {
        moving.Cancel();
        foreach (ImageCarouselChildView view in views)
        {
            view.Dispose();
            view.Object.Active = false;
            pooled.Enqueue(view);
        }
        views.Clear();
        // Last, when no view shows the lent textures any more and the lender may release them.
        base.Dispose();
    }

    private void SetScales(int from, int to, float share)
    {
        for (int i = 0; i < views.Count; i++)
        {
            // The target is asked for first, so from and to may be the same view, as in LayOut.
            // With scales 0.8 and 1, a share of 0.25 gives the target 0.85, the view left behind
            // 0.95 and the others 0.8.
            float focus = i == to ? share : i == from ? 1 - share : 0, scale = float.Lerp(unfocusedViewScale, focusedViewScale, focus);
            views[i].Root.LocalScale = new Vector3(scale, scale, 1);
        }
    }

    private void ShowWays()
    {
        (previousButton.Object.Active, nextButton.Object.Active) = (focusedViewID > 0, focusedViewID < views.Count - 1);
        while (dots.ChildCount < views.Count) dotTemplate.Copy(dots);
        // Dots are added but not removed: after 5 screenshots, a set of 3 leaves two dots hidden.
        for (int i = 0; i < dots.ChildCount; i++)
        {
            dots[i].Object.Active = i < views.Count;
            dots[i].Object.GetComponent<ToggleSprite>()!.SetState(i == focusedViewID);
        }
    }
}

/// <summary>One picture of the strip. It belongs to somebody else.</summary>
public sealed class ImageCarouselChildView : Component
{
    public RectTransform root = null!;
    public GamePicture image = null!;

    public RectTransform Root => root;

    /// <summary>As high as wanted, unless that makes it too wide.</summary>
    public void Setup(Texture texture, float preferredHeight, float maxWidth)
    {
        image.Texture = texture;
        // A 1600 x 900 texture at height 600 would be about 1067 wide; with a limit of 900 it
        // becomes 900 wide and 506.25 high, so its shape is kept.
        float aspect = texture.Size.X / texture.Size.Y, width = MathF.Min(aspect * preferredHeight, maxWidth);
        root.SizeDelta = new Vector2(width, width / aspect);
    }

    public void Dispose()
    {
        image.Texture = null;
        root.LocalScale = Vector3.One;
    }
}
