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

    /// <param name="zoomOutToOriginalPosition">It goes back to where the room was seen from before; otherwise it stays here.</param>
    public void ZoomOut(float time, bool zoomOutToOriginalPosition)
    {
        float x = RoomCamera.ClampX(zoomOutToOriginalPosition ? previousMainCameraPosition.X : activityCamera.Position.X);
        mainCamera.Position = mainCamera.Position with { X = x };
        Move(new Vector2(x, RoomCamera.InitialPosY), RoomCamera.InitialCamSize, time).OnComplete(() =>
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
