/// <summary>Eyes, brows or hair of the avatar.</summary>
public sealed class AvatarCustomizationItemData : CustomizationItemDataBase<AvatarCustomizationItemType>;

/// <summary>A skin colour of the avatar. Its name says nothing about the colour.</summary>
public sealed class AvatarSkinData : CustomizationItemDataBase<AvatarCustomizationItemType>
{
    public required SkinColorType Skin { get; init; }
}
