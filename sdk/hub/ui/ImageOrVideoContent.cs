namespace KamoKIDS.Subscription.UI;

/// <summary>The place of a picture or a film on a page.</summary>
public sealed class ImageOrVideoContent : Component
{
    public VideoContent videoContentController = null!;
    public ImageContent imageContentController = null!;

    /// <param name="image">Shown and kept only where it is one.</param>
    public void Setup(bool isImage, string videoURL, Texture? image, string imageClickLink)
    {
        videoContentController.Object.Active = !isImage;
        imageContentController.Object.Active = isImage;
        Dispose();
        if (!isImage) videoContentController.Setup(videoURL);
        else if (image.IsAlive) imageContentController.Setup(image, imageClickLink, dynamicSize: true);
    }

    public void Dispose()
    {
        videoContentController.Dispose();
        imageContentController.Dispose();
    }
}
