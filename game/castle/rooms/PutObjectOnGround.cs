/// <summary>Stands on the floor of a room: the nearer to the viewer, the lower.</summary>
public sealed class PutObjectOnGround : Component
{
    public override void OnStarted() => Position = RoomBase.OnFloor(Position);
}
