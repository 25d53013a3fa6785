/// <summary>Keeps a small picture at the end of a text that changes.</summary>
public sealed class UITextImageMover : Component
{
    public Label labelText = null!;
    public RectTransform rectToMove = null!;
    public float rectToMoveOffset;

    private float previousWidth = -1;

    public override void OnFixedStep()
    {
        float width = labelText.PreferredWidth;
        if (width == previousWidth) return;
        previousWidth = width;
        rectToMove.AnchoredPosition = new Vector2(width + rectToMove.Size.X + rectToMoveOffset, 0);
    }
}
