/// <summary>Keeps buttons away from notches and rounded corners.</summary>
public sealed class CanvasHelper : Component
{
    /// <summary>What lies within the safe part of the screen.</summary>
    public RectTransform safeAreaTransform = null!;

    public override void OnEnabled()
    {
        Screen.Resized += UpdateSafeArea;
        UpdateSafeArea();
    }

    public override void OnDisabled() => Screen.Resized -= UpdateSafeArea;

    public void UpdateSafeArea()
    {
        Rect safe = Device.SafeArea;
        safeAreaTransform.AnchorMin = safe.Min / Screen.Size;
        safeAreaTransform.AnchorMax = safe.Max / Screen.Size;
    }
}
