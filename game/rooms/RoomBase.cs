/// <summary>Owns a room: everything in it finds everything else here.</summary>
public partial class RoomBase : SingleInstanceComponentSingleton<RoomBase>
{
    public RoomID roomID;
    public Camera gameCamera = null!;
    public CameraMovement camMovement = null!;
    public HoverFeedbackController hoverFeedbackController = null!;
    /// <summary>Creatures, gift boxes and the cat live below it.</summary>
    public Transform gameParent = null!;
    /// <summary>The layers of objects on which creatures stand.</summary>
    public int groundMask = -1;
    /// <summary>Coins earned since the player came in.</summary>
    [NotData] public int coinsCollected;

    /// <summary>The main room while no room is there.</summary>
    public static RoomID CurrentID => InstanceExists ? Instance.roomID : RoomID.Main;

    public Camera GameCamera => gameCamera;
    public CameraMovement CameraMovement => camMovement;
    public HoverFeedbackController HoverFeedbackController => hoverFeedbackController;
    public Transform GameParent => gameParent;
    public int GroundMask => groundMask;

    /// <summary>Whether a thing is seen, or no further than this beside the view.</summary>
    public bool ObjIsInCameraArea(SceneObject thing, float padding = 0) =>
        MathF.Abs(thing.Transform.WorldPosition.X - gameCamera.Position.X) <= gameCamera.size * gameCamera.Aspect + padding;
}
