/// <summary>Moves closer to the face while it is painted.</summary>
public sealed class MakeUpCamera : Component
{
    private const float ZOOM_TIME = 0.5f;

    public Camera mainCamera = null!;
    /// <summary>Half the height that is seen while painting, and where.</summary>
    public float closeSize = 3.4f, closeY = 2.7f;

    private float size, y;

    public override void OnStarted() => (size, y) = (mainCamera.size, mainCamera.Position.Y);

    public void CameraZoom(bool isClose)
    {
        Tween.CancelAll(mainCamera);
        float fromSize = mainCamera.size, fromY = mainCamera.Position.Y, toSize = isClose ? closeSize : size, toY = isClose ? closeY : y;
        Tween.Value(0, 1, ZOOM_TIME, share =>
        {
            mainCamera.size = float.Lerp(fromSize, toSize, share);
            mainCamera.Position = mainCamera.Position with { Y = float.Lerp(fromY, toY, share) };
        }, mainCamera).With(Ease.OutSine);
    }
}
