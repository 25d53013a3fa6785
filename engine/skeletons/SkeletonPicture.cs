using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What is painted on a shape: a picture of the rig's store, which lies on a page while somebody shows it, or a sprite.</summary>
public sealed class SkeletonPicture
{
    private readonly PictureStore? store;
    private PicturePlace[] usual = [], large = [];
    private bool isUsualAsked, isLargeAsked;

    /// <summary>A picture from a store.</summary>
    public SkeletonPicture(PictureStore? store, int number) => (this.store, Number) = (store, number);

    /// <summary>The whole of a sprite, with a material of its own.</summary>
    public SkeletonPicture(Sprite sprite, Material material)
    {
        Vector2 sheet = new(sprite.Texture.Width, sprite.Texture.Height);
        Number = -1;
        usual = large = [new PicturePlace(material, sprite.Corner / sheet, sprite.Size / sheet)];
    }

    /// <summary>The picture on a texture of its own, as fine as it was drawn. None where nothing is drawn.</summary>
    public Texture? ToTexture()
    {
        if (store is null || Number < 0) return null;
        (int width, int height) = store.Pictures[Number].SizeOf(isLarge: true);
        return Texture.Of(width, height, into => store.Read(Number, isLarge: true, MemoryMarshal.Cast<byte, uint>(into)));
    }

    internal int Number { get; }
    internal PictureStore? Store => store;

    /// <summary>Where it lies: with this material if it can, since figures on several sheets may share it. Without a material while it lies nowhere.</summary>
    internal PicturePlace Place(bool isLarge, Material? wanted = null)
    {
        PicturePlace[] places = isLarge ? large : usual;
        for (int i = 1; i < places.Length; i++)
            if (ReferenceEquals(places[i].Material, wanted)) return places[i];
        return places.Length > 0 ? places[0] : default;
    }

    internal void AddPlace(bool isLarge, PicturePlace place)
    {
        if (isLarge) large = [.. large, place];
        else usual = [.. usual, place];
    }

    /// <summary>It lies on a page of this scene, or will soon.</summary>
    internal bool IsAsked(bool isLarge) => isLarge ? isLargeAsked : isUsualAsked;

    internal void SetAsked(bool isLarge)
    {
        if (isLarge) isLargeAsked = true;
        else isUsualAsked = true;
    }

    /// <summary>Its page is emptied.</summary>
    internal void Forget(bool isLarge)
    {
        if (isLarge) (large, isLargeAsked) = ([], false);
        else (usual, isUsualAsked) = ([], false);
    }
}

/// <summary>A rectangle of a material's texture, in parts of the whole.</summary>
internal readonly record struct PicturePlace(Material? Material, Vector2 Corner, Vector2 Size);
