/// <summary>Moves a camera softly to where something is seen best. In a narrow window it turns to whoever would stand outside the picture.</summary>
public sealed class ActivityCameraController : Component
{
    private const float CAMERA_ZOOM_THRESHOLD = 0.01f;
    /// <summary>Its speed is what a step of this length makes of it.</summary>
    private const float STEP = 1 / 60f;
    /// <summary>From the left edge, compared with the middle of the picture: on the right lie the lists.</summary>
    private const float FAR_ENOUGH = 0.7f;

    public Camera mainCamera = null!;
    public float zoomSpeed = 5;
    /// <summary>Must be seen in any window, with so much room to the left, in world units. There may be nobody.</summary>
    public Transform? subject;
    public float subjectRoom = 1.9f;

    /// <summary>Where the camera is in a wide window.</summary>
    private Vector3 place;
    private float targetCameraFieldOfView;
    private Vector3 targetCameraPos;
    private bool isCameraZooming;

    public void ZoomCamera(float x, float y, float z, float targetCameraFieldOfView)
    {
        Vector3 target = new(x, y, z);
        if (target == targetCameraPos || targetCameraFieldOfView == this.targetCameraFieldOfView) return;
        (targetCameraPos, this.targetCameraFieldOfView, isCameraZooming) = (target, targetCameraFieldOfView, true);
    }

    public override void OnCreated() => place = mainCamera.Position;

    public override void OnFrame()
    {
        if (isCameraZooming) Zoom();
        mainCamera.Position = place;
        if (!subject.IsAlive) return;
        Vector3 seen = subject.WorldPosition;
        float halfWidth = mainCamera.HalfHeight(seen.Z - place.Z) * mainCamera.Aspect;
        mainCamera.Position = place with { X = MathF.Min(place.X, seen.X - MathF.Min(subjectRoom, halfWidth * FAR_ENOUGH) + halfWidth) };
    }

    private void Zoom()
    {
        float step = Math.Clamp(STEP * zoomSpeed, 0, 1);
        // The same curve at every frame rate: what is left shrinks by the same share in the same time.
        float share = 1 - MathF.Pow(1 - step * step * (3 - 2 * step), Clock.FrameTime / STEP);
        mainCamera.fieldOfView = float.Lerp(mainCamera.fieldOfView, targetCameraFieldOfView, share);
        place = Vector3.Lerp(place, targetCameraPos, share);
        if (MathF.Abs(mainCamera.fieldOfView - targetCameraFieldOfView) > CAMERA_ZOOM_THRESHOLD) return;
        (mainCamera.fieldOfView, place, isCameraZooming) = (targetCameraFieldOfView, targetCameraPos, false);
    }
}
