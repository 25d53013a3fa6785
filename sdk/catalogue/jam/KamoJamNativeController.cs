using System.Globalization;
using System.Text;
using System.Text.Json;
using KamoKIDS.IABrowser;
using KamoKIDS.KamoPulsePackage;
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.Views;
using KamoKIDS.Utils;

namespace KamoKIDS.Subscription.KamoJam;

/// <summary>Loads the KamoJam page into its place and does what it may ask for: show the other games, or one of them in the shop.</summary>
public sealed class KamoJamNativeController : Component
{
    private const string PLACEMENT = "KamoJam Tab";

    public UIWebView uiWebView = null!;

    public override void OnCreated()
    {
        uiWebView.OnJsValueReceived += OnJSCommandReceived;
        if (WriteAddress() is { } address) UIWebView.SetLink(address);
    }

    /// <summary>The page lies over everything else, so it gives way to a dialog, and while another tab is awaited or said to be out of reach.</summary>
    public override void OnFrame()
    {
        bool isInFront = !SubscriptionPopup.IsAnyOpen && !SubscriptionView.IsAnyOpen && SubscriptionRoot.LoadingTab == ContentTabType.KamoJam;
        if (uiWebView.Object.Active != isInFront) uiWebView.Object.Active = isInFront;
    }

    public override void OnDestroyed() => uiWebView.OnJsValueReceived -= OnJSCommandReceived;

    /// <summary>Tells the page something. The command's text reaches it as it is, whatever signs are in it.</summary>
    internal static void SendCommand(KamoJamCommand command) => KamoInAppBrowser.instance.ExecuteJS($"receivedEventFromGamehostAPI({JsonSerializer.Serialize(command.ToJson())})");

    /// <summary>The page's address tells it who is looking. None where there is no such service.</summary>
    private static string? WriteAddress()
    {
        if (ServiceAddress.Of("jam") is not { } site) return null;
        StringBuilder address = new($"{site}{PlatformUtils.GetCurrentPlatformName(AppConfig.PLATFORM_NAME_ANDROID)}?app_id={AppConfig.app_id}&country={AppConfig.info?.country}&orientation={(SubscriptionRoot.PortraitMode ? "portrait" : "landscape")}");
        if (KamoPulseWrapper.GetEmptyEvent() is not { } player) return address.ToString();
        Add("userID", player.userID);
        Add("installTimeStamp", player.installTimeStamp);
        Add("sessionNumber", player.sessionNumber);
        Add("appVersionCode", player.appVersionCode);
        AddGiven("installSourceName", player.installSourceName);
        AddGiven("installSourceMedium", player.installSourceMedium);
        AddGiven("installSourceSource", player.installSourceSource);
        if (player.abTestId is { } test) Add("abTestId", test);
        if (player.abTestVariantId is { } variant) Add("abTestVariantId", variant);
        Add("deviceID", player.deviceID);
        return address.ToString();

        void Add(string key, object? value) => address.Append(CultureInfo.InvariantCulture, $"&{key}={value}");

        void AddGiven(string key, string? value)
        {
            if (!string.IsNullOrEmpty(value)) Add(key, Uri.EscapeDataString(value));
        }
    }

    private static void OnJSCommandReceived(string text)
    {
        if (text.Length == 0 || KamoJamCommand.FromJson(text) is not { } command) return;
        if (command.Command == "open_games_tab") SubscriptionRoot.Open(ContentTabType.Games, SubscriptionButtonPlacement.special_content, PLACEMENT);
        else if (command.Command == "open_appstore" && command.GetArgument("url", null) is { Length: > 0 } link) GameShop.OpenLink(link);
    }
}
