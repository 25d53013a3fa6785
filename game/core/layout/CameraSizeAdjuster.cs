/// <summary>Moves a camera back, so to say, until it sees at least a certain width and height.</summary>
public sealed class CameraSizeAdjuster : Component
{
    /// <summary>World units that must always be seen.</summary>
    public float minX, minY;

    private Camera cam = null!;
    private float defaultSize;

    /// <summary>It sees more or less than before.</summary>
    public event Action? OnCameraChanged;

    public override void OnCreated()
    {
        cam = GetComponent<Camera>()!;
        defaultSize = cam.size;
        AspectRatioListener.OnAspectRatioChanged += UpdateCameraSize;
        UpdateCameraSize(cam.Aspect);
    }

    public override void OnDestroyed() => AspectRatioListener.OnAspectRatioChanged -= UpdateCameraSize;

    public void UpdateCameraSize(float aspect)
    {
        cam.size = MathF.Max(defaultSize, MathF.Max(minY / 2, minX / (2 * aspect)));
        OnCameraChanged?.Invoke();
    }
}
