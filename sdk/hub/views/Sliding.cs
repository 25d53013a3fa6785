namespace KamoKIDS.Subscription;

/// <summary>How the hub's pages and popups come and go.</summary>
internal static class Sliding
{
    private const float TIME = 0.35f;
    /// <summary>Screens that they start away.</summary>
    private const float DISTANCE = 2.1f;

    /// <summary>Slides a page to its place.</summary>
    /// <param name="from">The side it comes from.</param>
    public static Tween In(RectTransform? holder, Vector2 from)
    {
        if (!holder.IsAlive) return default;
        Vector2 screen = Canvases.Of(holder).OrNone?.Root.RectTransform.Size ?? Screen.Size;
        holder.AnchoredPosition = from * screen * DISTANCE;
        return Tween.AnchoredPosition(holder, Vector2.Zero, TIME).With(Ease.InOutSine);
    }

    /// <summary>Locks a page, fades it and destroys it.</summary>
    public static Tween FadeAway(CanvasGroup group, SceneObject page)
    {
        group.interactable = group.blocksInput = false;
        return Tween.Alpha(group, 0, TIME).With(Ease.InOutSine).OnComplete(page.Destroy);
    }
}
