/// <summary>Moves a camera with perspective softly to where something is seen best.</summary>
public sealed class ActivityCameraController : Component
{
    private const float CAMERA_ZOOM_THRESHOLD = 0.01f;
    /// <summary>Its speed is what a step of this length makes of it.</summary>
    private const float STEP = 1 / 60f;

    public Camera mainCamera = null!;
    public float zoomSpeed = 5;

    private float targetCameraFieldOfView;
    private Vector3 targetCameraPos;
    private bool isCameraZooming;

    public void ZoomCamera(float x, float y, float z, float targetCameraFieldOfView)
    {
        Vector3 place = new(x, y, z);
        if (place == targetCameraPos || targetCameraFieldOfView == this.targetCameraFieldOfView) return;
        (targetCameraPos, this.targetCameraFieldOfView, isCameraZooming) = (place, targetCameraFieldOfView, true);
    }

    public override void OnFrame()
    {
        if (!isCameraZooming) return;
        float step = Math.Clamp(STEP * zoomSpeed, 0, 1);
        // The same curve at every frame rate: what is left shrinks by the same share in the same time.
        float share = 1 - MathF.Pow(1 - step * step * (3 - 2 * step), Clock.FrameTime / STEP);
        mainCamera.fieldOfView = float.Lerp(mainCamera.fieldOfView, targetCameraFieldOfView, share);
        mainCamera.Position = Vector3.Lerp(mainCamera.Position, targetCameraPos, share);
        if (MathF.Abs(mainCamera.fieldOfView - targetCameraFieldOfView) > CAMERA_ZOOM_THRESHOLD) return;
        (mainCamera.fieldOfView, mainCamera.Position, isCameraZooming) = (targetCameraFieldOfView, targetCameraPos, false);
    }
}
