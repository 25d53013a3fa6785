/// <summary>Brings the stretches of the background as the room grows. What lies beyond the walls costs nothing until then.</summary>
public sealed class RoomBackgroundLoader : Component
{
    /// <summary>A stretch that was brought stays, should the room become smaller again.</summary>
    public void CheckForLoad(RoomBase room)
    {
        foreach (RoomBackgroundPart part in GetComponentsInChildren<RoomBackgroundPart>(withInactive: true))
            if (part.IsInside(room)) part.Object.Active = true;
    }
}
