/// <summary>Brings the pictures of the background as the room grows. What lies beyond the walls costs nothing until then.</summary>
public sealed class RoomBackgroundLoader : Component
{
    private RoomBackgroundPart[] parts = [];
    private bool isSnowUnlocked;

    public override void OnCreated() => parts = [.. GetComponentsInChildren<RoomBackgroundPart>()];

    public override void OnStarted()
    {
        if (RoomBase.InstanceExists && ReferenceEquals(RoomBase.Instance.backgroundLoader, this))
        {
            RoomBase.Instance.itemsDisplay.OrNone?.DecorativeItemsInScene.AddRange(GetComponentsInChildren<DecorativeItemLoader>());
            return;
        }
        // In a gallery no room grows.
        foreach (RoomBackgroundPart part in parts) part.LoadBackground(isSnowUnlocked);
    }

    /// <summary>A part that was brought stays, should the room become smaller again.</summary>
    /// <param name="forceLoad">Also those that are there already: they may look different now.</param>
    public void CheckForLoad(bool forceLoad)
    {
        foreach (RoomBackgroundPart part in parts)
            if (part.IsInside(RoomBase.Instance) && (forceLoad || !part.IsAskedFor)) part.LoadBackground(isSnowUnlocked);
    }

    /// <summary>It is winter in the room and before its windows.</summary>
    public void LoadCustomBackground()
    {
        isSnowUnlocked = true;
        CheckForLoad(forceLoad: true);
    }
}
