/*
 * Sets one side of a rectangle from the other, or both from the parent's size, so that width
 * divided by height equals a ratio. Fit leaves the size alone for a ratio of zero or less.
 */
namespace Engine;

public enum AspectFit { HeightFollowsWidth, WidthFollowsHeight, InsideParent, AroundParent }

/// <summary>Keeps its rectangle in proportion.</summary>
public sealed class AspectFitter : Component
{
    /// <summary>Width to height.</summary>
    public float ratio = 1;
    public AspectFit fit;

    public override void OnEnabled() => Layouts.Add(this);
    public override void OnDisabled() => Layouts.Remove(this);

    /// <returns>Whether anything had to change.</returns>
    internal bool Fit()
    {
        if (ratio <= 0 || Transform is not RectTransform rect) return false;
        Vector2 before = rect.Size;
        if (fit == AspectFit.HeightFollowsWidth) rect.SetSize(1, before.X / ratio);
        else if (fit == AspectFit.WidthFollowsHeight) rect.SetSize(0, before.Y * ratio);
        else if (rect.Parent is RectTransform parent)
        {
            Vector2 room = parent.Size;
            // Inside takes the parent's width only if the resulting height fits, around only if it
            // does not: in 200 by 100 with ratio 1, inside gives 100 by 100, around 200 by 200.
            bool isAsWide = room.X / ratio <= room.Y == (fit == AspectFit.InsideParent);
            rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f, 0.5f);
            rect.SizeDelta = isAsWide ? new Vector2(room.X, room.X / ratio) : new Vector2(room.Y * ratio, room.Y);
        }
        return rect.Size != before;
    }
}
