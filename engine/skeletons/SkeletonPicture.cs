namespace Engine;

/// <summary>What is painted on a shape: a picture of the rig's store, which lies on a page while somebody shows it, or a sprite.</summary>
public sealed class SkeletonPicture
{
    private readonly PictureStore? store;
    private PicturePlace usual, large;
    private bool isUsualAsked, isLargeAsked;

    /// <summary>A picture from a store.</summary>
    public SkeletonPicture(PictureStore? store, int number) => (this.store, Number) = (store, number);

    /// <summary>The whole of a sprite, with a material of its own.</summary>
    public SkeletonPicture(Sprite sprite, Material material)
    {
        Vector2 sheet = new(sprite.Texture.Width, sprite.Texture.Height);
        Number = -1;
        usual = large = new PicturePlace(material, sprite.Corner / sheet, sprite.Size / sheet);
    }

    internal int Number { get; }
    internal PictureStore? Store => store;
    /// <summary>What it is drawn with, as long as it lies on a page.</summary>
    public Material? Material => usual.Material.OrNone ?? large.Material;

    internal ref PicturePlace Place(bool isLarge) => ref isLarge ? ref large : ref usual;

    /// <summary>It lies on a page of this scene, or will soon.</summary>
    internal bool IsAsked(bool isLarge) => isLarge ? isLargeAsked : isUsualAsked;

    internal void SetAsked(bool isLarge, bool isAsked)
    {
        if (isLarge) isLargeAsked = isAsked;
        else isUsualAsked = isAsked;
    }
}

/// <summary>A rectangle of a material's texture, in parts of the whole.</summary>
internal readonly record struct PicturePlace(Material? Material, Vector2 Corner, Vector2 Size);
