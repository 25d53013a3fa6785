using KamoKIDS.Utils;

namespace KamoKIDS.AssetDeliveryPackage;

/// <summary>Brings the game its bundles by name, however the store it came from delivers them.</summary>
public static class AssetDelivery
{
    private sealed class State
    {
        public readonly IAssetDeliveryImplementation Implementation = PlatformUtils.GetCurrentPlatformName("android") switch
        {
            "ios" => new AssetBundleDataLoader<IOSAssetBundleData>(),
            "android" => new AssetBundleDataLoader<AndroidAssetBundleData>(),
            "amazon" => new AssetBundleDataLoader<AmazonStreamingAssetsBundleData>(),
            _ => new AssetBundleDataLoader<StreamingAssetsBundleData>(),
        };
        public bool LoggingEnabled;
    }

    private static readonly PerRun<State> state = new();

    public static bool LoggingEnabled { get => state.Value.LoggingEnabled; set => state.Value.LoggingEnabled = value; }

    /// <param name="_onLoaded">Hears whether the bundle is there.</param>
    public static void PreloadAsset(string _name, Action<bool>? _onLoaded) => Asked(nameof(PreloadAsset), _name).PreloadAsset(_name, _onLoaded);

    /// <summary>Answers inside the call when the bundle is loaded already. Whoever asks for the same one shares it.</summary>
    /// <param name="_onLoaded">Gets none when it could not be brought.</param>
    public static void GetAssetBundle(string _name, Action<Bundle?>? _onLoaded) => Asked(nameof(GetAssetBundle), _name).GetAssetBundle(_name, _onLoaded);

    /// <summary>Lets go of a bundle and of everything loaded from it.</summary>
    public static void UnloadAsset(string _name) => Asked(nameof(UnloadAsset), _name).UnloadAsset(_name);

    /// <summary>Whether it could be loaded without a network.</summary>
    public static void CheckIfAvailableLocally(string _name, Action<bool>? _callback) =>
        Asked(nameof(CheckIfAvailableLocally), _name).CheckIfAvailableLocally(_name, _callback);

    public static bool IsLoading(string _name) => Asked(nameof(IsLoading), _name).IsLoading(_name);

    /// <summary>From 0 to 1.</summary>
    public static float GetDownloadProgress(string _name) => Asked(nameof(GetDownloadProgress), _name).GetDownloadProgress(_name);

    public static bool Loaded(string _name) => Asked(nameof(Loaded), _name).GetDownloadProgress(_name) >= 1;

    private static IAssetDeliveryImplementation Asked(string operation, string name)
    {
        if (LoggingEnabled) KamoLogger.Log($"AssetDelivery::{operation}, {name}");
        return state.Value.Implementation;
    }
}
