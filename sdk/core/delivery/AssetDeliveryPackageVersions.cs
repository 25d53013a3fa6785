namespace KamoKIDS.AssetDeliveryPackage;

/// <summary>The versions of the asset delivery and of the store's library behind it.</summary>
public sealed class AssetDeliveryPackageVersions : IOnPackageVersionAdd
{
    private const string ASSET_DELIVERY_VERSION = "2.2.1";

    private static readonly PackageVersion[] packageVersions =
    [
        new("KamoKIDS AssetDelivery", "1.1.14", new DateOnly(2026, 1, 22)),
        new("Asset Delivery", ASSET_DELIVERY_VERSION),
    ];

    public void OnPackageVersionAdd() => DebugConsole.AddSDKVersion(packageVersions);
}
