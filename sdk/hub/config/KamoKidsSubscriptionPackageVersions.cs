namespace KamoKIDS.Subscription;

/// <summary>The versions of the hub and of the store's library it was made for.</summary>
public sealed class KamoKidsSubscriptionPackageVersions : IOnPackageVersionAdd
{
    private static readonly PackageVersion[] packageVersions =
        [new("KamoKIDS Subscription", "3.1.228-preview.3", new DateOnly(2026, 5, 15)), new("Google Play Services", "18.0.0")];

    public static string GetPackageVersion() => packageVersions[0].version;

    public void OnPackageVersionAdd() => DebugConsole.AddSDKVersion(packageVersions);
}
