/// <summary>Keeps its rectangle as large as another one.</summary>
public sealed class MatchSizeDelta : Component
{
    public RectTransform? transformToMatch;
    public float sizeMultiplier = 1;

    public override void OnLateFrame()
    {
        if (!transformToMatch.IsAlive) return;
        // The cast throws unless this component sits on a RectTransform.
        RectTransform rect = (RectTransform)Transform;
        // With a multiplier of 0.5, a SizeDelta of 200 by 100 gives 100 by 50.
        Vector2 size = transformToMatch.SizeDelta * sizeMultiplier;
        if (rect.SizeDelta != size) rect.SizeDelta = size;
    }
}
