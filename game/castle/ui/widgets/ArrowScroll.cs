/// <summary>An arrow beside a list that moves it on as long as it is held.</summary>
public sealed class ArrowScroll : Component, IPointerDown, IPointerUp
{
    public ScrollView scrollRect = null!;
    /// <summary>The list's whole length is 1.</summary>
    public Vector2 scrollSpeed;
    public float scaleSpeed = 1, minScale = 0.75f, maxScale = 1;
    public Transform arrowTransform = null!;

    private bool scroll;

    public override void OnDisabled() => scroll = false;
    public void OnPointerUp(Pointer pointer) => scroll = false;

    public void OnPointerDown(Pointer pointer)
    {
        scroll = true;
        UISounds.ButtonClick.Play();
    }

    public override void OnFrame()
    {
        if (scroll) scrollRect.NormalizedPosition = Vector2.Clamp(scrollRect.NormalizedPosition + scrollSpeed * Clock.FrameTime, Vector2.Zero, Vector2.One);
        float size = arrowTransform.LocalScale.X, wanted = Math.Clamp(size + (scroll ? -scaleSpeed : scaleSpeed) * Clock.FrameTime, minScale, maxScale);
        if (wanted != size) arrowTransform.LocalScale = new Vector3(wanted);
    }
}
