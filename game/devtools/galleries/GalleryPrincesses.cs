/// <summary>Opens the gallery in which princesses live among themselves.</summary>
public sealed class GalleryPrincesses : Component
{
    public override void OnStarted()
    {
        RoomBase room = RoomBase.Instance;
        room.PrincessesManager.InitFirstPrincess();
        PrincessBalancer.Instance.OnMovedToNewRoom(room.RoomID);
        StartRoutine(room.PrincessesManager.LoadPrincesses());
    }
}
