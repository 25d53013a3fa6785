/*
 * Gives the debug console the versions of the ad networks' adapters and libraries, with one class
 * for each network that hands over its fixed list when OnPackageVersionAdd is called. The lists
 * are written by hand and nothing here asks a library for its version, so they have to be changed
 * together with the packages.
 */
namespace KamoKIDS;

// The versions of each network's adapter and of the libraries that it is written for.

public sealed class IronSourceMediationPackageVersions : IOnPackageVersionAdd
{
    /// <summary>
    /// Each network behind the mediation has two entries, its SDK and its IS adapter. In each list
    /// of these classes the first entry is the program's own adapter, the only one with a date.
    /// </summary>
    private static readonly PackageVersion[] packageVersions =
    [
        new("KamoKIDS IronSourceMediation", "2.4.2-preview.1", new DateOnly(2026, 5, 25)), new("IronSource SDK", "9.4.0"), new("AdMob SDK", "25.2.0"), new("IS AdMob Adapter", "5.8.0"),
        new("GamehostAds SDK", "4.17.0"), new("IS GamehostAds Adapter", "5.6.0"), new("Vungle SDK", "7.7.2"), new("IS Vungle Adapter", "5.7.0"),
    ];

    public void OnPackageVersionAdd() => DebugConsole.AddSDKVersion(packageVersions);
}

public sealed class KidozPackageVersions : IOnPackageVersionAdd
{
    private static readonly PackageVersion[] packageVersions = [new("KamoKIDS Kidoz", "2.1.0", new DateOnly(2025, 3, 5)), new("Kidoz SDK", "9.1.2"), new("Green Robot Event Bus", "3.3.1")];

    public void OnPackageVersionAdd() => DebugConsole.AddSDKVersion(packageVersions);
}

public sealed class SuperAwesomePackageVersions : IOnPackageVersionAdd
{
    private static readonly PackageVersion[] packageVersions =
        [new("KamoKIDS SuperAwesome", "2.1.3", new DateOnly(2025, 10, 31)), new("SuperAwesome (Gamehost) SDK", "9.4.0"), new("SuperAwesome (Android) SDK", "9.4.0")];

    public void OnPackageVersionAdd() => DebugConsole.AddSDKVersion(packageVersions);
}

public sealed class GadsmePackageVersions : IOnPackageVersionAdd
{
    private static readonly PackageVersion[] packageVersions = [new("KamoKIDS Gadsme", "1.2.1", new DateOnly(2026, 3, 16))];

    public void OnPackageVersionAdd() => DebugConsole.AddSDKVersion(packageVersions);
}
