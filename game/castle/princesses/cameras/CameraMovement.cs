/// <summary>Pans and zooms the camera of a room, or of any wide scene, and keeps it between the walls.</summary>
[StepOrder(100)] // after everybody who carries something to the edge of the screen
public sealed class CameraMovement : Component
{
    /// <summary>How much of a finger's way the room goes with it.</summary>
    private const float PAN_SHARE = 2 / 3f;
    private const float EDGE_SCROLL_SPEED = 16;
    /// <summary>Seconds in which a finger can carry away what it has picked up at the edge of the screen, before the room comes along.</summary>
    private const float EDGE_GRACE = 0.8f;
    /// <summary>Seconds in which a led move passes all that the window shows, those in which it sets out and in which it arrives, and those that it takes at least.</summary>
    private const float TIME_PER_VIEW = 0.5f, SOFT_TIME = 0.4f, LEAST_TIME = 0.9f;

    private static readonly Current<CameraMovement> current = new();

    public Camera cameraToMove = null!;
    /// <summary>Rises and sinks from where it rests when the camera zooms.</summary>
    public Transform background = null!;
    /// <summary>How far the scene reaches from its middle. A room tells it whenever it grows.</summary>
    public float reachLeft = 7, reachRight = 7;

    private KamoTouch? touch;
    private float lastX, aspect, backgroundY;
    /// <summary>A move or zoom that others asked for is under way; the finger waits.</summary>
    private bool isMovingTransition;
    /// <summary>The way that a finger may end, and who is told then.</summary>
    private (Tween Move, Action OnTaken)? way;

    /// <summary>The one of the room that is played, or none.</summary>
    public static CameraMovement? Instance => current.Value;

    public Camera CameraToMove => cameraToMove;
    public float InitialCamSize { get; set; }
    public float InitialPosY { get; set; }
    /// <summary>Fingers may pan. Scenes that lead the camera switch it off meanwhile.</summary>
    public bool AllowMovement { get; set; } = true;
    public bool IsDragging => touch is not null;
    /// <summary>It is on a way of its own.</summary>
    public bool IsLed => isMovingTransition;
    /// <summary>Half the width that is seen without zoom.</summary>
    public float CameraHalfWidth => InitialCamSize * cameraToMove.Aspect;

    public override void OnCreated()
    {
        current.Value = this;
        InitialCamSize = cameraToMove.size;
        InitialPosY = Position.Y;
        backgroundY = background.LocalPosition.Y;
        aspect = cameraToMove.Aspect;
    }

    /// <summary>The player has something else in hand: a way that a finger may end is over.</summary>
    public void GiveWay()
    {
        if (way is not { } led) return;
        way = null;
        led.Move.Cancel();
        EndTransition();
        led.OnTaken();
    }

    public void BeginDragging(KamoTouch finger)
    {
        GiveWay();
        if (isMovingTransition || touch is not null) return;
        touch = finger;
        lastX = SeenX(finger);
    }

    public void ClearTouch() => touch = null;

    /// <summary>Something opens over the room, which stays where it is meanwhile.</summary>
    public void Stay()
    {
        GiveWay();
        ClearTouch();
    }

    /// <summary>Moves the camera between the walls, unless another one shows the room: it would jump when this one does again.</summary>
    /// <param name="instant">By the whole way; otherwise by the two thirds of it that a finger's way counts.</param>
    public float MovePosition(float moveDistance, bool instant)
    {
        if (isMovingTransition || !IsEffective) return 0;
        SetPosition(cameraToMove.Position.X + moveDistance * (instant ? 1 : PAN_SHARE), clamp: true);
        return moveDistance;
    }

    /// <summary>Something is carried near the edge of the screen: the room comes along, faster the further out it is.</summary>
    /// <param name="edge">Pixels from either side within which it does.</param>
    public void ScrollAtEdge(KamoTouch finger, float edge)
    {
        float screenX = finger.ScreenPos.X, fromRight = Screen.Width - screenX, depth = (edge - MathF.Min(screenX, fromRight)) / edge;
        finger.HasLeftEdge |= depth <= 0;
        if (depth > 0 && (finger.HasLeftEdge || finger.Age > EDGE_GRACE)) MovePosition(EDGE_SCROLL_SPEED * depth * Clock.FrameTime * (fromRight < screenX ? 1 : -1), instant: false);
    }

    /// <summary>In a room narrower than the view the left wall stays in place.</summary>
    public float ClampX(float x) => MathF.Max(MathF.Min(x, reachRight - CameraHalfWidth), CameraHalfWidth - reachLeft);

    public void SetPosition(float positionX, bool clamp) =>
        cameraToMove.Position = cameraToMove.Position with { X = clamp ? ClampX(positionX) : positionX };

    /// <summary>Glides there, softly at both ends, and never so fast that what it passes cannot be seen.</summary>
    /// <param name="onTaken">Lets a finger take the room out of its way, and is told in place of <paramref name="onComplete"/>.</param>
    public void MoveCameraTo(float x, Action? onComplete = null, bool clamp = true, Action? onTaken = null)
    {
        if (isMovingTransition)
        {
            onComplete?.Invoke();
            return;
        }
        if (clamp) x = ClampX(x);
        const float ALMOST_THERE = 0.01f;
        float views = MathF.Abs(cameraToMove.Position.X - x) / (2 * MathF.Max(CameraHalfWidth, InitialCamSize));
        float time = views < ALMOST_THERE ? 0 : MathF.Max(views * TIME_PER_VIEW + SOFT_TIME, LEAST_TIME);
        isMovingTransition = true;
        Tween move = Tween.X(cameraToMove.Transform, x, time).With(Glide(SOFT_TIME / MathF.Max(time, LEAST_TIME))).OnComplete(() =>
        {
            way = null;
            EndTransition();
            onComplete?.Invoke();
        });
        if (onTaken is not null && isMovingTransition) way = (move, onTaken);
    }

    /// <summary>Gathers speed, keeps it, and slows down as evenly.</summary>
    /// <param name="soft">The part of the time that either end takes, less than half of it.</param>
    private static Curve Glide(float soft)
    {
        float speed = 1 / (1 - soft), rise = soft * speed / 2;
        return new Curve([new CurvePoint(0, 0, 0, 0), new CurvePoint(soft, rise, speed, speed), new CurvePoint(1 - soft, 1 - rise, speed, speed), new CurvePoint(1, 1, 0, 0)]);
    }

    public void ResetZoom(float time) => ZoomBack(time, Ease.Linear);

    public void ZoomOut(float time)
    {
        ZoomBack(time, Ease.InOutCubic);
        Tween.LocalY(background, backgroundY, time).With(Ease.InOutCubic);
    }

    private void ZoomBack(float time, Ease ease)
    {
        Tween.CancelAll(cameraToMove);
        isMovingTransition = true;
        MoveAndZoom(new Vector2(ClampX(cameraToMove.Position.X), InitialPosY), InitialCamSize, time, ease).OnComplete(() =>
        {
            ClearTouch();
            EndTransition();
        });
    }

    /// <summary>Moves close to what happens at a place; the background stays level with it.</summary>
    public void ZoomAndMoveIn(float x, float y, float zoomAmount, float activityZoomTime)
    {
        isMovingTransition = true;
        Tween.LocalY(background, backgroundY + cameraToMove.Position.Y - y, activityZoomTime).With(Ease.InOutCubic);
        cameraToMove.size = InitialCamSize;
        MoveAndZoom(new Vector2(x, y), InitialCamSize * zoomAmount, activityZoomTime, Ease.InOutCubic).OnComplete(EndTransition);
    }

    public void ZoomCameraTo(float x, float y, float camSize, float time)
    {
        if (isMovingTransition) return;
        isMovingTransition = true;
        MoveAndZoom(new Vector2(x, y), camSize, time, Ease.Linear).OnComplete(EndTransition);
    }

    /// <returns>The movement, for whoever wants to know its end.</returns>
    private Tween MoveAndZoom(Vector2 place, float size, float time, Ease ease)
    {
        way = null;
        Tween.Change(cameraToMove, size, time, static camera => camera.size, static (camera, now) => camera.size = now).With(ease);
        return Tween.Position(cameraToMove.Transform, new Vector3(place, cameraToMove.Position.Z), time).With(ease);
    }

    private void EndTransition()
    {
        isMovingTransition = false;
        TakeUpFinger();
    }

    /// <summary>Another camera has shown the room until now.</summary>
    public override void OnEnabled() => TakeUpFinger();

    /// <summary>It may have gone on meanwhile: the room must not jump after it.</summary>
    private void TakeUpFinger()
    {
        if (touch is not null) lastX = SeenX(touch);
    }

    public override void OnFrame()
    {
        if (cameraToMove.Aspect != aspect && !isMovingTransition)
        {
            aspect = cameraToMove.Aspect;
            SetPosition(cameraToMove.Position.X, clamp: true);
        }
        if (touch is null || !AllowMovement || isMovingTransition) return;
        float x = SeenX(touch);
        if (x != lastX) MovePosition(lastX - x, instant: false);
        lastX = x;
        if (!touch.Active) ClearTouch();
    }

    /// <summary>The finger's place beside the middle of the view, however the camera has moved since.</summary>
    private float SeenX(KamoTouch finger) => cameraToMove.ScreenToWorld(finger.ScreenPos, 0).X - cameraToMove.Position.X;
}
