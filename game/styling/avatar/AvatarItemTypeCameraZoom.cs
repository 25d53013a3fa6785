/// <summary>From where things of one kind are seen best.</summary>
public sealed class AvatarItemTypeCameraZoom
{
    public AvatarCustomizationItemType type;
    public float fieldOffView;
    public Vector3 cameraPos;
}
