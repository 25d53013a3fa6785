/// <summary>Opens the gallery in which princesses live among themselves.</summary>
public sealed class GalleryPrincesses : Component
{
    public override void OnStarted() => RoomBase.Instance.PrincessesManager.LoadPrincesses();
}
