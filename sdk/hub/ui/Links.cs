/*
 * Decides where a link opens and gives the privacy policy its button. The button does not go
 * through LinkOpener but asks PrivacyPolicyController.
 */
using KamoKIDS.IABrowser;
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>Opens links: inside the game where parents go on playing, outside for shops.</summary>
public static class LinkOpener
{
    /// <summary>
    /// Neither checks the link nor reports failure, so callers must check first, as ImageContent
    /// does. IsEditorCondition answers false here, which leaves the choice to forceOpenExternally.
    /// </summary>
    public static void TryOpen(string link, bool forceOpenExternally)
    {
        if (forceOpenExternally || IsEditorCondition.GetValue()) KamoURLHandler.OpenAppStore(link);
        else KamoInAppBrowser.instance.OpenURL(link);
    }
}

/// <summary>Shows the privacy policy.</summary>
public sealed class PrivacyPolicyButton : Component, IPointerDown, IPointerUp, IPointerClick
{
    public ClickScaleAnimation clickScaleAnimation = null!;

    public void OnPointerDown(Pointer pointer) => clickScaleAnimation.isClicked = true;
    public void OnPointerUp(Pointer pointer) => clickScaleAnimation.isClicked = false;

    public void OnPointerClick(Pointer pointer)
    {
        PrivacyPolicyController.Show();
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
    }
}
