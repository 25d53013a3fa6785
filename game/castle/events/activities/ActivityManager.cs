/// <summary>Turns a stretch of the room into a stage for one princess: the view goes there, everybody else leaves, and afterwards all is as before.</summary>
public sealed class ActivityManager : Component
{
    public enum ActivityType { Eating = 0, NailGalery = 1 }

    private const string EATING_LABEL = "eating_activity", OTHER_LABEL = "unknown_main_room_activity";
    /// <summary>At a table she is seen from higher up.</summary>
    private const float BELOW_CENTRE = 3;
    /// <summary>Whoever stands so close to the stage has to leave too.</summary>
    private const float MARGIN = 0.5f;
    /// <summary>Seconds after which those are sent away who came in meanwhile.</summary>
    private const float SECOND_LOOK = 1;

    private static readonly Current<ActivityManager> current = new();

    /// <summary>Seconds in which the view moves and things make room.</summary>
    public float animationTime = 0.8f;
    /// <summary>How far beside the stage its things wait.</summary>
    public float paddingX = 3;
    public ActivityUIManager uiManager = null!;
    /// <summary>Walls that keep others off the stage.</summary>
    public SceneObject boundaryLeft = null!, boundaryRight = null!;
    public ActivityCamera activityCamera = null!;

    /// <summary>Something that makes room, and where it belongs.</summary>
    private sealed class MovedItem(Transform thing)
    {
        public readonly Transform Thing = thing;
        public readonly Vector3 InitialPos = thing.WorldPosition;
        public Tween Move;
    }

    private readonly List<MovedItem> movedItems = [];
    private ActivityToyBase? activity;
    private Vector2 seenPlace;

    /// <summary>The one of the scene that is played, or none.</summary>
    public static ActivityManager? Instance => current.Value;
    public static bool IsAnyActive => Instance is { ActivityActive: true };

    public bool ActivityActive => activity.IsAlive;

    private static RoomBase Room => RoomBase.Instance;
    private static UnlockableItem? CastleBed => (Room.itemsDisplay.OrNone as ItemsDisplayMainRoom)?.GetJumperToyData(UnlockableItemType.CastleBed).OrNone;

    public override void OnCreated()
    {
        if (Instance.IsAlive)
        {
            Object.Destroy();
            return;
        }
        current.Value = this;
        if (SoundController.Instance.OrNone is { } sounds) sounds.isActivityRunning = static () => IsAnyActive;
    }

    public override void OnEnabled() => Screen.Resized += FitStage;
    public override void OnDisabled() => Screen.Resized -= FitStage;

    /// <summary>A window of another shape shows the stage from nearer or farther.</summary>
    private void FitStage()
    {
        if (activity.IsAlive) activityCamera.ZoomAndMoveIn(seenPlace.X, seenPlace.Y, activity.AdjustedZoomAmount, animationTime);
    }

    /// <param name="noWalkZoneBounds">The ends of the stage, from its centre.</param>
    public void StartActivity(ActivityToyBase activity, Vector2 activityCenterPos, Vector2 noWalkZoneBounds, float zoomAmount)
    {
        this.activity = activity;
        if (CastleBed is ToyCastleBed { IsInCompany: true } bed) bed.EndToyAnimations(); // nobody fights with pillows while the player looks elsewhere
        Room.trashManager.OrNone?.SetAllTrashVisibility(false);
        InputManager.SetRoomInput(false, this);
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
        seenPlace = activity.ActivityType == ActivityType.Eating ? activityCenterPos with { Y = activityCenterPos.Y - BELOW_CENTRE } : activityCenterPos;
        activityCamera.ZoomAndMoveIn(seenPlace.X, seenPlace.Y, zoomAmount, animationTime);
        Vector2 stage = new Vector2(activityCenterPos.X) + noWalkZoneBounds;
        MoveItemsOut(stage);
        Fence(stage);
        uiManager.Show(activity.EndActivity);
        Room.UiManager.FoodItemsManager.OrNone?.DeactivateNoDecorateGroup();
    }

    public void StopCurrentActivity()
    {
        StopRoutines();
        Room.trashManager.OrNone?.SetAllTrashVisibility(true);
        uiManager.Hide();
        foreach (MovedItem item in movedItems) Slide(item, item.InitialPos).OnComplete(() => movedItems.Remove(item));
        boundaryLeft.Active = boundaryRight.Active = false;
        bool isEating = activity!.ActivityType == ActivityType.Eating;
        AdViewer.TryPlayAdInterstitial(null, isEating ? EATING_LABEL : OTHER_LABEL, nameof(Scenes.MainRoom));
        activityCamera.ZoomOut(animationTime, zoomOutToOriginalPosition: isEating && !CastleBed.IsAlive);
        InputManager.SetRoomInput(true, this);
        activity = null;
    }

    // ---- room on the stage

    private void MoveItemsOut(Vector2 stage)
    {
        if (Room.itemsDisplay.OrNone is not { } display) return;
        foreach (Transform thing in display.GetItemsInBounds(stage, getDecorationsInBounds: true))
        {
            if (ReferenceEquals(thing, activity!.Transform)) continue;
            MovedItem? item = movedItems.Find(one => ReferenceEquals(one.Thing, thing)); // it may still be on its way back from the last time
            if (item is null) movedItems.Add(item = new MovedItem(thing));
            Slide(item, item.InitialPos with { X = GetClosestXPosOutOfBounds(item.InitialPos.X, stage) });
        }
    }

    private Tween Slide(MovedItem item, Vector3 place)
    {
        item.Move.Cancel();
        return item.Move = item.Thing.IsAlive ? Tween.Position(item.Thing, place, animationTime) : default;
    }

    public float GetClosestXPosOutOfBounds(float x, Vector2 bounds) =>
        MathF.Abs(bounds.X - x) < MathF.Abs(bounds.Y - x) ? bounds.X - paddingX : bounds.Y + paddingX;

    private void Fence(Vector2 stage)
    {
        SendOthersAway(stage);
        StartRoutine(LookAgain(stage));
        Vector3 wall = boundaryLeft.Transform.WorldPosition;
        boundaryLeft.Transform.WorldPosition = wall with { X = stage.X };
        boundaryRight.Transform.WorldPosition = wall with { X = stage.Y };
        boundaryLeft.Active = boundaryRight.Active = true;
    }

    private IEnumerator<Wait> LookAgain(Vector2 stage)
    {
        yield return Wait.Seconds(SECOND_LOOK);
        SendOthersAway(stage);
    }

    private void SendOthersAway(Vector2 stage)
    {
        Vector2 area = stage + new Vector2(-MARGIN, MARGIN);
        Room.TryMoveKMCCatToInitialPosition(area);
        Room.PrincessesManager.RemovePrincessesFromArea(area, activity!.Princess.OrNone?.PrincessType ?? PrincessType.None, instant: false);
    }
}
