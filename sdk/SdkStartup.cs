/*
 * Wires up the service packages in two steps around the first scene. The step before it registers
 * log capture and the console's script lines, then starts sign-in data, connectors, ad trackers
 * and the ad wrapper. The step after it starts the main-thread executor, the subscription root and
 * the default event tracking. The script lines are only registered here; their bodies run when a
 * script calls them, and they read and write SavedData or open pages.
 */
using System.Text.Json;
using KamoKIDS.Ads;
using KamoKIDS.AssetDeliveryPackage;
using KamoKIDS.KamoPulsePackage;
using KamoKIDS.Subscription;
using KamoKIDS.Subscription.Popups;
using KamoKIDS.Subscription.Testing;
using KamoKIDS.Subscription.UI;
using KamoKIDS.Tools;
using HubConnector = KamoKIDS.Subscription.BasePackageConnector;
using PulseConnector = KamoKIDS.KamoPulsePackage.BasePackageConnector;

namespace KamoKIDS;

/// <summary>What the service layer's packages do when the program is loaded, in this order, before and after the first scene.</summary>
public static class SdkStartup
{
    public static void BeforeFirstScene()
    {
        DebugConsole.RegisterLogs();
        DebugConsole.AddScriptLines();
        // Serialized as JSON so that a missing value prints as null and differs from an empty one,
        // which prints as "".
        Script.Add("print saved", static line => Script.Print(JsonSerializer.Serialize(SavedData.GetString(line.Rest(), null))));
        Script.Add("save", static line => SavedData.SetString(line[0], line.Rest(1)));
        Script.Add("expect saved", static line =>
        {
            string? found = SavedData.GetString(line[0], null);
            // The second word is the comparison and the rest is the expected value; a mismatch
            // ends the script with PlayFailed.
            if (!Inspect.Compare(found, line[1], line.Rest(2))) throw new PlayFailed($"it is {found ?? "not there"}");
        });
        Script.Add("page", static line =>
        {
            if (line[0] == "privacy") PrivacyPolicyController.Show();
            else if (line[0] == "terms") TermsController.OpenTermsOfServicePage();
            else if (line[0] == "invitation") SuggestSignInPopup.Open();
            else if (line[0] == "age") ChildAgeFeedbackPopup.Open();
            else UrlOpener.Show(line[0]);
        });
        AssetPacks.AddScriptLines();
        SubscriptionLocalizationManager.AutoInit();
        AuthenticationData.Init();
        HubConnector.Init();
        PulseConnector.Init();
        KamoPulseAdTracker.Init();
        FirebaseAdTrackingListener.Init();
        SingularAdTracking.Init();
        SingularWrapper.AddInitEvent();
        FPSTrackerListener.Init();
        NativeClasses.Register(KamoAds.ANDROID_NATIVE_BRIDGE_CLASS, static () => new HouseAds());
        AdServices.Register(new KamoAdsWrapper());
        SubscriptionABTesting.AutoInit();
        SafeAreaHelper.AutoInit();
    }

    public static void AfterFirstScene()
    {
        MainThreadExecutor.Init();
        SubscriptionRoot.AutoInit();
        DefaultEventsTracker.Init();
    }
}
