using KamoKIDS.Subscription;
using KamoKIDS.Subscription.UI;

/// <summary>Fills a page of the hub with a film, and with pictures that lead to a page for parents.</summary>
public sealed class GalleryMedia : Component
{
    public ImageOrVideoContent film = null!;
    public ImageOrVideoContent[] pictures = [];
    public Sprite[] shown = [];

    public override void OnStarted()
    {
        film.Setup(isImage: false, TestFilm.Save(seconds: 8), null, "");
        foreach ((ImageOrVideoContent picture, Sprite sprite) in pictures.Zip(shown)) picture.Setup(isImage: true, "", sprite.Alone, PrivacyPolicyController.GetPrivacyPolicyURL());
    }
}
