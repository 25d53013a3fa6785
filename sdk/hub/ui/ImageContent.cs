/*
 * Shows one texture on a page and opens a link when it is tapped. Setup takes the texture over:
 * the next Setup, Dispose or destruction releases it, so the caller must not release it too.
 */
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>A picture on a page, which it owns. A tap opens its link.</summary>
public sealed class ImageContent : Component, IPointerClick, IPointerDown, IPointerUp
{
    private Texture? texture;

    public RectTransform root = null!;
    public Image image = null!;
    public string link = "";
    /// <summary>As high as the picture is in its width.</summary>
    public bool dynamicSize = true;

    public void Setup(Texture texture, string urlLink, bool dynamicSize)
    {
        // Has to come first, because the next step overwrites the only reference to the former
        // texture.
        Dispose();
        (this.texture, image.Sprite, link, this.dynamicSize) = (texture, new Sprite(texture), urlLink, dynamicSize);
    }

    public override void OnFrame()
    {
        // A root 400 wide with a texture of 800 by 600 becomes 300 high. Done every frame, so the
        // height follows a changing width.
        if (dynamicSize && texture.IsAlive) root.SetSize(1, root.Size.X / texture.Width * texture.Height);
    }

    public void Dispose()
    {
        texture.OrNone?.Release();
        (texture, image.Sprite) = (null, null);
    }

    public override void OnDestroyed() => Dispose();

    public void OnPointerClick(Pointer pointer)
    {
        // Only absolute web addresses pass; an empty, relative or otherwise schemed link is just
        // logged, without a sound.
        if (Uri.TryCreate(link, UriKind.Absolute, out Uri? address) && address.Scheme is "http" or "https")
        {
            LinkOpener.TryOpen(link, forceOpenExternally: false);
            SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
        }
        else KamoLogger.Log($"Image was clicked but url '{link}' was invalid.");
    }

    public void OnPointerDown(Pointer pointer) { }
    public void OnPointerUp(Pointer pointer) { }
}
