/*
 * Shows the privacy seal when the display settings allow it, and gives the links to the privacy
 * policy and the terms their sound and pulse. The seal follows two signals, a changed setting and
 * loaded data, and both end in SetVisibility.
 */
using KamoKIDS.IABrowser;
using KamoKIDS.Subscription.Assets;

namespace KamoKIDS.Subscription.UI;

/// <summary>The seal of those who look after children's privacy. A tap tells what it vouches for.</summary>
public sealed class PrivoMark : Component, IPointerDown, IPointerUp
{
    private static string PRIVO_LINK => Settings.Text("hub.seal");

    public override void OnCreated()
    {
        // Listens from creation to destruction, not just while enabled: SetVisibility turns off
        // the seal's own object, and a hidden seal must still hear the signal that brings it back.
        SubscriptionDisplaySettings.PrivoDisplayChanged += SetVisibility;
        SubscriptionDataConfig.onLoad += UpdateVisibility;
        UpdateVisibility();
    }

    public override void OnDestroyed()
    {
        SubscriptionDisplaySettings.PrivoDisplayChanged -= SetVisibility;
        SubscriptionDataConfig.onLoad -= UpdateVisibility;
    }

    public void UpdateVisibility() => SetVisibility(SubscriptionDisplaySettings.DisplayGamePrivoAssets);
    public void SetVisibility(bool show) => Object.Active = show;

    public void OnPointerDown(Pointer pointer) { }

    public void OnPointerUp(Pointer pointer)
    {
        if (pointer.IsCanceled) return;
        // With an empty link no browser opens, but the tap still gets its click sound.
        if (PRIVO_LINK.Length > 0) KamoInAppBrowser.instance.OpenURL(PRIVO_LINK);
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
    }
}

/// <summary>The ways to the privacy policy and the terms of use.</summary>
public sealed class TermsAndPrivacy : Component
{
    public PulseEffect pulseEffect = null!;
    public SoundSO buttonclickSound = null!;

    public void OpenPrivacyPolicyLink()
    {
        Answer();
        PrivacyPolicyController.Show();
    }

    public void OpenTermsOfServiceLink()
    {
        Answer();
        TermsController.OpenTermsOfServicePage();
    }

    private void Answer()
    {
        buttonclickSound.Play();
        pulseEffect.DoPulseEffect();
    }
}
