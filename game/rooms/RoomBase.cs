/// <summary>The room in which the player is.</summary>
public class RoomBase : SingleInstanceComponentSingleton<RoomBase>
{
    public RoomID roomID;

    /// <summary>The main room while no room is there.</summary>
    public static RoomID CurrentID => InstanceExists ? Instance.roomID : RoomID.Main;
}
