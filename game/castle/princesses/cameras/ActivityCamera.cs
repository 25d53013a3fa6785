/// <summary>Takes over from the room's camera while something special is played in the room: it moves in close, and back again.</summary>
public sealed class ActivityCamera : Component
{
    public Camera mainCamera = null!;
    public Camera activityCamera = null!;

    private Vector3 previousMainCameraPosition;

    private static CameraMovement RoomCamera => CameraMovement.Instance.OrNone ?? throw new InvalidOperationException("there is no room camera to take over from");

    public void ZoomAndMoveIn(float x, float y, float zoomAmount, float activityZoomTime)
    {
        if (!activityCamera.Object.Active) // or it is there already and only looks closer
        {
            activityCamera.Position = previousMainCameraPosition = mainCamera.Position;
            activityCamera.size = RoomCamera.InitialCamSize;
            activityCamera.Object.Active = true;
            mainCamera.Object.Active = false;
        }
        Move(new Vector2(x, y), RoomCamera.InitialCamSize * zoomAmount, activityZoomTime);
    }

    /// <param name="zoomOutToOriginalPosition">The room is seen again from where it was; otherwise from here.</param>
    public void ZoomOut(float time, bool zoomOutToOriginalPosition)
    {
        mainCamera.Position = zoomOutToOriginalPosition ? previousMainCameraPosition : mainCamera.Position with { X = activityCamera.Position.X };
        Move(new Vector2(RoomCamera.ClampX(activityCamera.Position.X), RoomCamera.InitialPosY), RoomCamera.InitialCamSize, time).OnComplete(() =>
        {
            mainCamera.Object.Active = true;
            activityCamera.Object.Active = false;
        });
    }

    private Tween Move(Vector2 place, float size, float time)
    {
        Tween.CancelAll(activityCamera);
        Tween.Change(activityCamera, size, time, static camera => camera.size, static (camera, now) => camera.size = now).With(Ease.InOutCubic);
        return Tween.Position(activityCamera.Transform, new Vector3(place, activityCamera.Position.Z), time).With(Ease.InOutCubic);
    }
}
